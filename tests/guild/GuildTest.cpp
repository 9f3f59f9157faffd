// A guild as its people live in it.
#include "core/Buffs.h"
#include "core/Castles.h"
#include "core/Dungeons.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "devtools/Finger.h"
#include "features/castle/CastleProcess.h"
#include "features/guild/GuildMessages.h"
#include "features/guild/MemberListCon.h"
#include "features/guild/MunpaInfoCon.h"
#include "features/guild/MunpaManagementCon.h"
#include "features/guild/buffs/Buffs.h"
#include "features/guild/buffs/MunpaBuffInfoCon.h"
#include "features/guild/raids/Control_MunpaRaid_Info.h"
#include "features/guild/worldbattle/UICon_WorldBangPa.h"
#include "net/packets/Player.h"
#include "net/packets/Quests.h"
#include "net/packets/Session.h"
#include "support/Field.h"
#include "ui/Reach.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

namespace {
using Class = MunpaMemberClass;

struct Guilds : Field {
  static constexpr uint32_t ours = 900, myself = 77, friendly = 78, other = 79;
  Guilds() {
    GameMain::SetServerTime(1'800'000'000);
    PlayData::_CharUnique = myself;
  }
  static MunpaList listed(uint32_t unique, const char* name, int setting) {
    return {
        .uMUnique = unique, .name = name, .masterName = "문주", .uMunpaInfo = 3u | 5u << 8 | uint32_t(setting) << 16};
  }
  void belong(Class rank) {
    joinGuild(ours, "청룡문", int(rank));
    members();
  }
  void members() {
    const auto member = [](CharId unique, const char* name, int rank, uint32_t week) {
      return MunpaMemberList{
          .uCUnique = unique, .name = name, .uMemberInfo = uint32_t(rank) | 1u << 4, .uWeeklyContribution = week};
    };
    receive(
        SP_Munpa_Member_List{.MunpaMemberList = {{member(myself, "나", int(guild::myClass()), 5),
                                                  member(friendly, "홍길동", 0, 20), member(other, "임꺽정", 0, 0)}}});
  }
  void inform(Class rank, bool attended = true, int donations = 5, int level = 3) {
    receive(SP_Munpa_Info{
        .uMyMunpaUnique = ours,
        .strName = "청룡문",
        .strMasterName = "홍길동",
        .strNotice = "어서 오세요.",
        .uMunpaInfo1 = 1u | 3u << 8 | 12u << 16 | 2u << 24,
        .uMunpaInfo2 = uint32_t(level) | uint32_t(rank) << 8 | uint32_t(attended) << 12 | uint32_t(donations) << 16,
        .uMunpaDia = 99,
        .uMunpaCoin = 250'000});
  }
  void yes() {
    frames(4);
    tap("RightBtn");
  }
};

TEST_F(Guilds, WhoHasNoneAppliesWithdrawsAndIsLetIn) {
  open<UICon_Munpa>();
  EXPECT_FALSE(shows("Text_MainTab4"));
  EXPECT_FALSE(shows("_Obj_ListNone")) << "only the server knows";
  receive(SP_Munpa_List{.iType = 3});
  receive(SP_Munpa_List{.iType = 1,
                        .MunpaList = {{listed(1, "백호문", 1), listed(2, "주작문", 0), listed(3, "현무문", 2)}}});
  EXPECT_EQ(text("Button_Type1_Munpa", row(0)), "가입 신청");
  EXPECT_FALSE(control("Button_Type1_Munpa", row(2))->touchable);

  NetworkMain::MunpaProcess(1, GuildAct::Join, 0, 0, "받아 주세요");
  NetworkMain::MunpaProcess(3, GuildAct::Join);
  receive(SP_Munpa{.iType = 102});
  receive(SP_Munpa{.iResult = 190, .iType = 102});
  EXPECT_EQ(text("Button_Type1_Munpa", row(0)), "신청 취소");
  EXPECT_FALSE(GameMain::dicApplyMunpaData.contains(3)) << "that one was refused";
  write("InputField_Search", "몰라문");
  click<MunpaListCon>("MunpaSearch");
  receive(SP_Munpa_List{.iResult = 208, .iType = 2});  // the list stays, and its buttons work
  click("ClickMunpaBtn", row(0));
  EXPECT_EQ(sent<CP_Munpa>().iType, 103);
  receive(SP_Munpa{.iType = 103});
  EXPECT_EQ(text("Button_Type1_Munpa", row(0)), "가입 신청");

  receive(SP_Munpa{.iType = 104, ._Munpa_Info = {.munpaUnique = ours, .munpaName = "청룡문"}});
  EXPECT_EQ(player::guild().MunpaName, "청룡문");
  EXPECT_EQ(text("Text_MainTab0"), "문파 정보");
  EXPECT_TRUE(shows("Text_MainTab4"));
}

TEST_F(Guilds, ExilesAndRanksConcernWhomTheyWereAskedFor) {
  belong(Class::Master);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 2);
  members();
  NetworkMain::MunpaProcess(friendly, GuildAct::Exile);
  receive(SP_Connected{});  // the line was lost with the answer
  NetworkMain::MunpaProcess(friendly, GuildAct::Exile);
  NetworkMain::MunpaProcess(other, GuildAct::Exile);
  receive(SP_Munpa{.iResult = 167, .iType = 105});
  receive(SP_Munpa{.iType = 115});
  EXPECT_TRUE(GameMain::dicMunpaMemberData.contains(friendly));
  EXPECT_FALSE(GameMain::dicMunpaMemberData.contains(other));

  NetworkMain::MunpaProcess(friendly, GuildAct::ChangeClass, int(Class::ViceMaster));
  receive(SP_Munpa{.iType = 4});
  EXPECT_TRUE(guild::master()) << "a master stays one when he names a deputy";
  NetworkMain::MunpaProcess(friendly, GuildAct::ChangeClass, int(Class::Master));
  joinGuild(ours, "청룡문", int(Class::Member));  // everybody around hears of it before the answer comes
  receive(SP_Munpa{.iType = 4});
  EXPECT_FALSE(guild::officer());
  EXPECT_EQ(GameMain::dicMunpaMemberData.at(friendly).mClass, int(Class::Master));
  EXPECT_EQ(GameMain::dicMunpaMemberData.at(myself).mClass, int(Class::Member)) << "a guild has one master";
}

TEST_F(Guilds, WhoThinksBetterOfARankChoosesAnother) {
  belong(Class::Master);
  open<UICon_Munpa>();
  inform(Class::Master);
  click<UICon_Munpa>("ClickMainTab", 2);
  members();
  auto& ranks = *known<UICon_Munpa>()->panel<MemberListCon>()->Control_ClassChange;
  ranks.Open(friendly);
  for (const char* answer : {"LeftBtn", "RightBtn"}) {
    EXPECT_TRUE(ranks.activeSelf());
    ranks.ListItem[1].ClickListItem();
    ranks.ClickConfirm();
    frames(4);
    tap(answer);
  }
  EXPECT_FALSE(ranks.activeSelf());
  EXPECT_EQ(sentCount<CP_Munpa>(), 1);

  ranks.Open(friendly);
  ranks.ListItem[0].ClickListItem();
  ranks.ClickConfirm();
  frames(4);
  EXPECT_TRUE(control("Button_Type1_Exile", row(2))->touchable);
  tap("RightBtn");
  EXPECT_FALSE(control("Button_Type1_Exile", row(2))->touchable) << "he has given his rank away";
}

TEST_F(Guilds, WhoFightsForACastleKeepsItsPeople) {
  belong(Class::Master);
  GameMain::dic_Castle[2].m_MunpaSimpleInfo_Challenge.uMUnique = ours;
  GameMain::CastleProcess.CastleState = enum_CastleState::War;  // about another castle
  NetworkMain::MunpaProcess(friendly, GuildAct::Exile);
  EXPECT_EQ(sent<CP_Munpa>().uUnique, friendly);
  GameMain::CastleProcess_StrongPoint.CastleState = enum_CastleState::MercenaryRecruit;
  NetworkMain::MunpaProcess(other, GuildAct::Exile);
  EXPECT_EQ(sent<CP_Munpa>().uUnique, friendly) << "nobody leaves once mercenaries are hired";
  NetworkMain::MunpaProcess(myself, GuildAct::Greet, 0, 0, "안녕");
  EXPECT_EQ(sent<CP_Munpa>().iType, int(GuildAct::Greet));
}

TEST_F(Guilds, ADeputyWhoNamesAnotherAsksWhatHeIsNow) {
  belong(Class::ViceMaster);
  NetworkMain::MunpaProcess(friendly, GuildAct::ChangeClass, int(Class::ViceMaster));
  receive(SP_Munpa{.iType = int(GuildAct::ChangeClass)});
  EXPECT_EQ(sent<CP_Munpa_Info>().iType, 0);
}

TEST_F(Guilds, WhoIsSentAwayBelongsToNone) {
  belong(Class::Elder);
  inform(Class::Elder);
  receive(SP_Munpa_AllianceInfo{.MunpaList_Enemy = {{{.uMUnique = 5, .name = "흑룡문"}}}});
  EXPECT_TRUE(GameMain::dicEnemyMunpaData.contains(5));
  receive(SP_Munpa{.iType = 105});  // with the screen closed
  EXPECT_FALSE(guild::mine());
  EXPECT_TRUE(GameMain::dicMunpaMemberData.empty());
  EXPECT_TRUE(GameMain::dicEnemyMunpaData.empty());
}

TEST_F(Guilds, AttendanceIsSentOnceForEachOpening) {
  belong(Class::Member);
  open<UICon_Munpa>();
  inform(Class::Member, false);
  EXPECT_EQ(sent<CP_Munpa>().iType, 1);
  receive(SP_Munpa{.iResult = 182, .iType = 1});
  inform(Class::Member, false);
  EXPECT_EQ(sentCount<CP_Munpa>(), 1);
  receive(SP_Munpa{.iType = 1});
  EXPECT_EQ(text("Text_Info_Attendance"), "오늘 출석 인원 3명");
}

TEST_F(Guilds, TheGuildBidsForAWeeksBuff) {
  using Data = GuildAuction_Data;
  const Data& auction = GameMain::guildAuction;
  belong(Class::Master);
  open<UICon_Munpa>();
  inform(Class::Master);
  click<UICon_Munpa>("ClickMainTab", 4);
  EXPECT_FALSE(shows("Text_SubTab3")) << "there is no auction";
  SP_BANGPA_AUCTION_BUFF_APPEAR week;
  week._stWeekCoinBuffList[0] = {
      ._strBangpaName = "백호문", ._i32BuffIndex = 1, ._i32Rank = 2, ._ui32BangpaBid = 60'000, ._i32IsActive = 1};
  receive(week);
  EXPECT_EQ(TextDataHolder::GetTextData_BangpaBuffInfo().m_dicApplyBuff_Auction.at(1).iValue, 6);
  tap("Text_SubTab3");
  frames(2);
  click("ClickListItem", row(0, in<Control_Auction>()));
  receive(SP_BANGPA_BUFF_BIDLIST_INFO{
      .st_BidListInfo = {._i32LockState = 2, ._i32BidUserCnt = 3, ._i32BidUsable = 1, ._ui32RemainTime = 60}});
  EXPECT_EQ(text("Text_Bid"), "입찰");
  EXPECT_EQ(auction.check(Data::least() - 1), Data::GuildAuction_Error_MinCoin);
  EXPECT_EQ(auction.check(250'001), Data::GuildAuction_Error_GuildCoin_Check);
  auction.AucitonBid(Data::least());
  EXPECT_EQ(sent<CP_BANGPA_BUFF_BID>()._ui32Bidbond, Data::least());
  receive(SP_BANGPA_BUFF_BIDLIST{.st_BidList = {{{._ui32Buff_Bidbond = Data::least(), ._i32Buff_Index = 1}}}});
  EXPECT_EQ(auction.check(Data::least()), Data::GuildAuction_Error_OverLap_BidList);
  advance(61);
  EXPECT_EQ(text("Text_LockRemainTime"), "경매 종료") << "nobody bids any more";
  receive(week);
  EXPECT_EQ(auction.check(Data::least()), Data::None) << "another week, another bid";
  receive(SP_BANGPA_AUCTION_BUFF_APPEAR{});
  EXPECT_FALSE(shows("Text_LockRemainTime"));
}

TEST_F(Guilds, TheWeeksRankingAndDonationsFollowTheState) {
  belong(Class::Member);
  GameMain::money = 120'000;
  open<UICon_Munpa>();
  inform(Class::Member);
  members();
  EXPECT_EQ(text("Text_Name", row(0)), "홍길동");
  EXPECT_EQ(text("Text_Info_BreakUp"), "탈퇴");
  EXPECT_FALSE(shows("Button_Notice_Modify"));

  GameMain::inventoryCnt = 100;
  click<MunpaInfoCon>("ClickDonate");
  EXPECT_EQ(text("Text_DonateTypeValue13"), "50000");
  click<Control_Donation>("Donate", 1);
  click<Control_Donation_Multy>("ClickMax");
  EXPECT_EQ(text("Text_CurValue"), "2") << "he can't pay for more";
  EXPECT_EQ(text("_Text_CurDonationValue"), "100,000");
  NetworkMain::MunpaProcess(0, GuildAct::DonateSeveral, 1, 2);
  receive(SP_Munpa{.iType = 7});
  EXPECT_EQ(GameMain::MyMunpa.iRemainDonateCnt, 3);
}

TEST_F(Guilds, WhoeverLooksAsANewDayBeginsAttendsAgain) {
  belong(Class::Member);
  open<UICon_Munpa>();
  inform(Class::Member);
  forgetSent();
  receive(SP_Quest_Init{.m_byInterval = 1});
  EXPECT_EQ(sentCount<CP_Munpa_Info>(), 1);
  inform(Class::Member, false);
  EXPECT_EQ(sent<CP_Munpa>().iType, int(GuildAct::Attend));
}

TEST_F(Guilds, TheBackKeyClosesTheFrontWindowFirst) {
  belong(Class::Member);
  GameMain::money = 120'000;
  GameMain::inventoryCnt = 100;
  open<UICon_Munpa>();
  inform(Class::Member);
  click<MunpaInfoCon>("ClickDonate");
  click<Control_Donation>("Donate", 1);
  for (const bool amountAsked : {true, false}) {
    EXPECT_EQ(amountAsked, Scenes::all<Control_Donation_Multy>(false).size() == 1);
    EXPECT_EQ(Scenes::all<Control_Donation>(false).size(), 1u);
    back();
  }
  EXPECT_TRUE(Scenes::all<Control_Donation>(false).empty());
  EXPECT_TRUE(shown<UICon_Munpa>());
  back();
  EXPECT_FALSE(shown<UICon_Munpa>());
}

TEST_F(Guilds, RequestsToJoinAreAnswered) {
  belong(Class::ViceMaster);
  inform(Class::ViceMaster);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 6);
  receive(SP_Munpa_Request_List{
      .MunpaRequestList = {
          {{.uCUnique = 5, .job = 1, .lv = 60, .name = "방랑객", .msg = "받아 주세요", .pcindex = 1}}}});
  EXPECT_TRUE(BadgeManager_New::_bBadge_Munpa_Request_Join);
  click<UICon_Munpa>("ClickMainTab", 2);
  click<MemberListCon>("SendMemberJoinRequest");
  EXPECT_EQ(text("Text_MemberName", row(0, in<MemberListCon>())), "방랑객");
  click("ClickBg", row(0, in<MemberListCon>()));
  EXPECT_EQ(text("Text_Member_Name", row(0, in<MunpaManagementCon>())), "방랑객");
  click<UICon_Munpa>("ClickMainTab", 2);
  click<MemberListCon>("SendMemberJoinRequest");
  click<MemberListCon>("SendMemberJoinRequest");
  EXPECT_NE(text("Text_MemberName", row(0, in<MemberListCon>())), "방랑객");
  click<UICon_Munpa>("ClickMainTab", 6);
  click<MunpaManagementCon>("ClickSubTab", 1);
  click("ClickConfirmOrCancel", 0, row(0, in<MunpaManagementCon>()));
  EXPECT_EQ(sent<CP_Munpa>().iType, 100);
  EXPECT_EQ(sent<CP_Munpa>().uUnique, 5u);
  receive(SP_Munpa{.iType = 100});
  EXPECT_TRUE(shows("Obj_NoneList"));
  EXPECT_FALSE(BadgeManager_New::_bBadge_Munpa_Request_Join);
}

TEST_F(Guilds, WhoTapsTwiceOnASlowLineAsksOnce) {
  belong(Class::ViceMaster);
  inform(Class::ViceMaster);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 6);
  click<MunpaManagementCon>("ClickSubTab", 1);
  receive(SP_Munpa_Request_List{
      .MunpaRequestList = {{{.uCUnique = 5, .name = "방랑객"}, {.uCUnique = 6, .name = "검객"}}}});
  Finger finger{[this] { frame(); }, 0.02};
  const auto accept = [&] {  // the first in the list
    for (const Control* one : row(0, in<MunpaManagementCon>()).object->allBelow<Control>())
      if (ui::isCalled(*one, "ClickConfirmOrCancel:0")) finger.tapAt(one->object().screenRect().center());
    return sentCount<CP_Munpa>();
  };
  const int before = sentCount<CP_Munpa>();
  for (int i = 0; i < 3; ++i) EXPECT_EQ(accept(), before + 1);
  advance(1);
  receive(SP_Munpa{.iType = 100});
  EXPECT_EQ(accept(), before + 1) << "the next one has come up under his finger";
  advance(0.5);
  EXPECT_EQ(accept(), before + 2);
  EXPECT_EQ(sent<CP_Munpa>().uUnique, 6u);

  for (int i = 0; i < 3; ++i) NetworkMain::MunpaBuffRent(1);
  EXPECT_EQ(sentCount<CP_BANGPA_BUFF>(), 1);
  receive(SP_BANGPA_BUFF{.iIndex = 1});
  NetworkMain::MunpaBuffRent(1);
  EXPECT_EQ(sentCount<CP_BANGPA_BUFF>(), 2) << "he wants it for longer";
}

TEST_F(Guilds, ItsCastleTellsHowLongPeaceLastsToTheLastMinute) {
  belong(Class::Master);
  inform(Class::Master);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 6);
  click<MunpaManagementCon>("ClickSubTab", 2);
  receive(SP_MUNPA_CASTLE_INFO{.ui32BattleStartTimeStmap = GameMain::GetTImestampNowRealTime() + 125,
                               .stSaveData = {._i32CastleIndex = 1}});
  EXPECT_EQ(text("Text_BattleTime"), "2분 5초 뒤 전투 시작");
  advance(6);
  EXPECT_EQ(text("Text_BattleTime"), "1분 59초 뒤 전투 시작");
}

TEST_F(Guilds, AlliancesFollowTheNews) {
  belong(Class::Master);
  receive(SP_Munpa_Alliance{.iType = 13, .uTargetUnique = 5, .name = "백호문"});
  EXPECT_TRUE(BadgeManager_New::_bBadge_Munpa_Request_Alliance);
  receive(SP_Munpa_Alliance{.iResult = 359, .iType = 2, .uTargetUnique = 5, .name = "백호문"});
  EXPECT_TRUE(GameMain::dicRequestMunpaData.contains(5)) << "a refusal changes nothing";
  receive(SP_Munpa_Alliance{.iType = 2, .uTargetUnique = 5, .name = "백호문"});
  EXPECT_TRUE(GameMain::dicAllianceMunpaData.contains(5));
  EXPECT_TRUE(GameMain::dicRequestMunpaData.empty());
  EXPECT_FALSE(BadgeManager_New::_bBadge_Munpa_Request_Alliance);
  receive(SP_Munpa_Alliance{.iType = 4, .uTargetUnique = 5, .broadcast = 1});
  EXPECT_TRUE(GameMain::dicAllianceMunpaData.empty());
}

TEST_F(Guilds, AnAllianceIsAskedForByNameAndAnsweredByItsButtons) {
  enum { Ask = 1, Accept, Refuse, Break, TakeBack = 12, Asked };
  enum { Allies = 1, Requests };
  joinGuild(ours, "청룡문");
  open<UICon_Munpa>();
  inform(Class::Master);
  const auto asks = [&](const char* guild) {
    const int before = sentCount<CP_Munpa_Alliance>();
    click<MunpaInfoCon>("ClickAllianceTab", Allies);
    click<MunpaInfoCon>("ClickAlliance");
    frames(4);
    write("InputField_Input", guild);
    tap("RightBtn");
    frames(4);
    return sentCount<CP_Munpa_Alliance>() > before;
  };
  EXPECT_FALSE(asks("문"));
  EXPECT_TRUE(asks("백호문"));
  EXPECT_EQ(sent<CP_Munpa_Alliance>().iType, int(Ask));
  EXPECT_EQ(sent<CP_Munpa_Alliance>().strName, "백호문");
  receive(SP_Munpa_Alliance{.iType = Ask, .uTargetUnique = 5, .name = "백호문"});
  receive(SP_Munpa_Alliance{.iType = Asked, .uTargetUnique = 6, .name = "주작문"});
  for (const char* waiting : {"백호문", "주작문"}) EXPECT_FALSE(asks(waiting)) << waiting;

  click<MunpaInfoCon>("ClickAllianceTab", Requests);
  frames(4);
  EXPECT_FALSE(shows("Button_Munpa", row(0))) << "that is theirs to answer";
  for (const auto& [place, button, act] : {std::tuple(0, "Button_Munpa_Cancel", TakeBack),
                                           {1, "Button_Munpa_Cancel", Refuse},
                                           {1, "Button_Munpa", Accept}}) {
    tap(button, row(place));
    EXPECT_EQ(sent<CP_Munpa_Alliance>().iType, int(act));
    EXPECT_EQ(sent<CP_Munpa_Alliance>().uTargetUnique, 5u + uint32_t(place));
  }
}

TEST_F(Guilds, ABuffHasTheLevelThatTheServerNames) {
  belong(Class::Master);
  inform(Class::Master);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 4);
  receive(SP_Munpa_Buff_Appear{.BangPaBuffInfo = {{{1, 2, 1, 0}}}, .iBuffActive = {{1}}});
  receive(SP_MUNPA_BUFF_UPGRADE{._i32BuffIndex = 1, ._i32BuffLevel = 2});
  EXPECT_EQ(GameMain::dicMunpaBuff.at(1).i32BuffLevel, 2) << "the news had come first";
  EXPECT_EQ(text("Button_Type1_Munpa", row(0)), "비급 강화");
  EXPECT_EQ(text("Button_Type1_Munpa", row(1)), "비급 구매");
}

TEST_F(Guilds, WhatTheGuildGivesGoesWithIt) {
  belong(Class::Member);
  inform(Class::Member);
  auto& buffs = TextDataHolder::GetTextData_BangpaBuffInfo();
  buffs.m_dicBangpaBuffInfo[1];
  int told = 0;
  const auto listening = PlayData::buffsChanged.add([&told] { ++told; });
  receive(SP_Munpa_Buff_Appear{.BangPaBuffInfo = {{{1, 2, 1, GameMain::GetTImestampNowRealTime() + 60}}},
                               .iBuffActive = {{1}}});
  EXPECT_EQ(told, 1);
  EXPECT_FALSE(buffs.m_dicApplyBuff.empty());
  receive(SP_Munpa_Info{.iResult = 7});
  EXPECT_EQ(told, 2);
  EXPECT_TRUE(buffs.m_dicApplyBuff.empty());
  PlayData::buffsChanged.stop(listening);
}

TEST_F(Guilds, OnlyWholeStepsAreOfferedToAStation) {
  belong(Class::Master);
  inform(Class::Master);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 6);
  receive(
      SP_STATION_LIST{._stStationInfoList = {{{._i32StationIndex = 1, ._wMunpaName = " ", ._i32StationGrade = 1}}}});
  EXPECT_EQ(text("Text_OwnMunpa", in<StationCon>()), "없음");
  click<StationCon>("ClickPay");
  click<Control_Pay>("ClickPay");
  click<Control_PayCount>("ClickMax");
  EXPECT_EQ(text("Text_CurValue"), "200,000");
  click<Control_PayCount>("Close");
  click<Control_Pay>("ClickPayGoods", 1);
  click<Control_Pay>("ClickPay");
  EXPECT_EQ(text("Text_CurValue"), "0") << "99 diamonds are less than a step";
  click<Control_PayCount>("ClickConfirm");
  frames(4);
  EXPECT_EQ(sentCount<CP_STATION_OBLATION>(), 0);
}

TEST_F(Guilds, WhoGivesToAStationGoesOnWithTheSame) {
  belong(Class::Master);
  inform(Class::Master);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 6);
  const SP_STATION_LIST stations{
      ._stStationInfoList = {{{._i32StationIndex = 1, ._wMunpaName = " ", ._i32StationGrade = 1},
                              {._i32StationIndex = 2, ._wMunpaName = "백호문", ._i32StationGrade = 1}}}};
  receive(stations);
  click("ClickStation", row(1));
  receive(SP_STATION_OBLATION{._i32AddPoint = 10});
  receive(stations);
  EXPECT_EQ(text("Text_OwnMunpa", in<StationCon>()), "백호문");
  receive(stations);
  EXPECT_EQ(text("Text_OwnMunpa", in<StationCon>()), "없음") << "any other new list begins with the first";
}

TEST_F(Guilds, ARaidShowsTheDifficultyThatWasChosenLast) {
  belong(Class::Master);
  UIManager::Confirm_MunpaRaidInfo(1, 0);
  frames(4);
  EXPECT_EQ(text("Text_SummonCnt"), "-회");
  EXPECT_EQ(text("Button_Enter"), "소환") << "nobody has said that it can't be";
  click<Control_MunpaRaid_Info>("ClickMunpaRaidFloor", 1);
  receive(SP_MUNPA_RAID_INFO{._i32BossIndex = 1, ._i32Raiddiff = 2, ._i32SummonCnt = 2, ._i32State = 1});
  receive(SP_MUNPA_RAID_INFO{._i32BossIndex = 1, ._i32Raiddiff = 1, ._i32SummonCnt = 1, ._i32State = 3});
  EXPECT_EQ(text("Text_SummonCnt"), "2회");
  EXPECT_EQ(text("Button_Enter"), "소환");
  receive(SP_BANGPA_RAID_PROCESS{._i32BossIndex = 1, ._i32Raiddiff = 2, ._i32Type = 2, ._ui32RemainTime = 60});
  EXPECT_EQ(GameMain::enteredDungeon.index, 1);
  receive(SP_BANGPA_RAID_PROCESS{._i32Type = 3, ._i32Result = 0});
  EXPECT_EQ(GameMain::enteredDungeon.index, 1);
  receive(SP_BANGPA_RAID_PROCESS{._i32Type = 3, ._i32Result = 1});
  EXPECT_EQ(GameMain::enteredDungeon.index, 0);
}

TEST_F(Guilds, WhoIsExiledNoLongerLooksAtItsRaid) {
  constexpr int raids = 5;
  belong(Class::Member);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", raids);
  UIManager::Confirm_MunpaRaidInfo(1, 0);
  frames(4);
  ASSERT_TRUE(shown<UICon_Munpa>() && shown<Control_MunpaRaid_Info>());
  receive(SP_Munpa{.iType = int(GuildAct::Exile)});
  EXPECT_FALSE(shown<Control_MunpaRaid_Info>());
}

TEST_F(Guilds, ARaidsRankingHasNoPlacesBeforeItsAnswer) {
  belong(Class::Master);
  UIManager::Confirm_MunpaRaidInfo(1, 0);
  frames(4);
  click<Control_MunpaRaid_Info>("ClickmunpaRanking");
  frames(4);
  receive(SP_MUNPA_RAID_INFO{._i32BossIndex = 1, ._i32Raiddiff = 1});
  EXPECT_FALSE(shows("Text_EarnScore"));
  receive(SP_MUNPA_RAID_RANK_INFO{._i3RaidIndex = 1, ._i32MyRank = 7, ._i32MyRankInfo = {._i32Point = 30}});
  EXPECT_EQ(text("Text_EarnScore", {&known<Control_MunpaRaid_Info>()->RankingCon->MyRanking->object()}), "30");
  for (int time = 1; time <= 2; ++time) {
    UIManager::Confirm_MunpaRaidInfo(2, 0);
    frames(4);
    click<Control_MunpaRaid_Info>("ClickmunpaRanking");
    frames(4);
    EXPECT_FALSE(shows("Text_EarnScore")) << "they are another raid's";
    receive(SP_MUNPA_RAID_RANK_INFO{._i32Result = 5});
    click<Control_RaidRanking>("ClickRankingSwap");
    EXPECT_FALSE(shows("Text_EarnScore")) << "and so are last season's";
  }
}

TEST_F(Guilds, AGuildWithoutMissionsReadsHowManyItMayHave) {
  belong(Class::Master);
  inform(Class::Master);
  open<UICon_Munpa>();
  click<UICon_Munpa>("ClickMainTab", 3);
  EXPECT_EQ(text("Text_MissionCount"), "진행 가능한 의뢰 수: (-/3)");
  receive(SP_MUNPA_MISSION_LIST{._i32ClearCount = 2});
  EXPECT_EQ(text("Text_MissionCount"), "진행 가능한 의뢰 수: (2/3)");
}

TEST_F(Guilds, TheContestGoesWithTheOtherWindowsWhateverIsOpenInIt) {
  open<UICon_WorldBangPa>();
  click<UICon_WorldBangPa>("ClickGradeCon");
  UIManager::AllUIClose(false);
  EXPECT_FALSE(shown<UICon_WorldBangPa>());
}

TEST_F(Guilds, TheContestOfAllServersIsAskedAboutOnceThoughTicketsWereUsedMeanwhile) {
  const auto hold = [](int tickets) {
    GameMain::inventoryItems_New.set(9, {.index = 416, .unique = 9, .qtx = tickets});
  };
  hold(2);
  open<UICon_WorldBangPa>().Close();
  hold(1);
  forgetSent();
  open<UICon_WorldBangPa>();
  EXPECT_EQ(sentCount<CP_WORLDBANGPA_OPEN>(), 1);
}

TEST_F(Guilds, TheContestSaysNothingThatOnlyTheServerKnowsAndKeepsWhatItWasTold) {
  auto& contest = open<UICon_WorldBangPa>();
  EXPECT_EQ(text("Text_Ranking"), "");
  receive(SP_WORLDBANGPA_OPEN{._i32Ranking = 3});
  const std::string told = text("Text_Ranking");
  click<UICon_WorldBangPa>("ClickRanking");
  EXPECT_FALSE(shows("_Obj_NoneList"));
  receive(SP_WORLDBANGPA_RANKING{});
  EXPECT_TRUE(shows("_Obj_NoneList"));
  contest.Close();
  open<UICon_WorldBangPa>();
  EXPECT_EQ(text("Text_Ranking"), told);
}

TEST_F(Guilds, WhoIsFirstInTheContestBearsItsTitleAlone) {
  receive(SP_WORLDBANGPA_RANK_BUFF{._i32BuffRank = 1});
  receive(SP_WORLDBANGPA_RANK_TITLE{._ui32FieldUnique = mine, ._i32BuffRank = 1});
  EXPECT_TRUE(me().plate->Image_Title.shown());
  EXPECT_FALSE(player(60, "달그림자", {12, 10}).plate->Image_Title.shown());
}
}  // namespace
