// Fights between players, revenge, villains and rankings, as a player meets them.
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "engine/content/ContentPackage.h"
#include "features/duels/UICon_PVPBook.h"
#include "features/rankings/UICon_AnarchyRanking.h"
#include "features/rankings/UICon_CastleRanking.h"
#include "features/rankings/UICon_Ranking.h"
#include "net/packets/Castles.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Rivals.h"
#include "startup/DataHolder.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "ui/hud/HudPanel.h"

namespace {
constexpr uint32_t now = 1'700'000'000;

class Duels : public Field {
 public:
  Duels() {
    GameMain::SetServerTime(now);
    GameMain::rubies = 500;
    GameMain::money = 10'000;
    PlayData::_CharUnique = 77;
  }
  static KillingBookRecord_New record(const char* name, CharId unique, uint32_t detail) {
    KillingBookRecord_New one{
        ._ui32DetailInfo = detail, ._ui32TimeStamp = now - unique.value, ._i32Point = -30, ._ui32Unique = unique};
    one.m_TargetName = name;
    return one;
  }
  static constexpr uint32_t used = 1, archer = 2 << 8, killed = 1 << 12;
  static SP_KillingBook_List page(uint32_t number, std::vector<KillingBookRecord_New> records) {
    SP_KillingBook_List list{.i32CurrentPage = number, .i32PageEnd = 1};
    for (size_t i = 0; i < records.size(); ++i) list.m_KillingBookList[i] = records[i];
    return list;
  }
  UICon_PVPBook& book() {
    auto& screen = open<UICon_PVPBook>();
    receive(page(0, {record("칼바람", 60, archer), record("들쥐", 61, archer | killed)}));
    return screen;
  }
  void pressYes(const char* button = "Button_Confirm") {
    frames(4);
    tap(button);
  }
};

TEST_F(Duels, ATapTurnsFightsWithOthersOn) {
  BaseScreenUI::build();
  frames(4);
  tap("Button_Pk");
  EXPECT_EQ(sent<CP_PK_MODE>().i32Mode, 1);
}

TEST_F(Duels, RevengeLeadsToTheKillerOnce) {
  book();
  EXPECT_EQ(text("Text_Name", in<PVPBookCon_TargetInfo>()), "칼바람");
  EXPECT_EQ(text("Text_Job", in<PVPBookCon_TargetInfo>()), "궁수");
  EXPECT_EQ(text("Text_Point", row(0)), "↓30");
  row(1).object->control->click();
  tap("Button_Revenge", row(0));
  EXPECT_EQ(text("Text_Name", in<PVPBookCon_TargetInfo>()), "칼바람") << "beside the question about him";
  row(1).object->control->click();  // the answer is about the first, whatever he looks at
  pressYes();
  EXPECT_EQ(sent<CP_Revenge>()._ui32RecordCharUnique, CharId(60));
  EXPECT_EQ(sent<CP_Revenge>()._ui32RecordTimestamp, now - 60);
  EXPECT_EQ(sent<CP_Revenge>()._i32Type, 0);
  receive(SP_Revenge{});
  EXPECT_FALSE(shows("Button_Revenge", row(0)));
  EXPECT_TRUE(shows("Button_Laugh", row(1))) << "that one is still open";
}

TEST_F(Duels, NobodyIsChasedFromWhereAQuestHoldsThePlayer) {
  book();
  const Asset held{.name = "MapInfo_0007",
                   .kind = "record",
                   .bytes = R"({"type":"MapInfo","InnerMapInfo":[{"_b_CanQuestWarp":0}]})"};
  DataHolder::Instance().AssetBundle_MapInfo = ContentPackage::open(ContentPackage::pack({held}));
  GameMain::MyMapIndex = 7;
  click("ClickRevenge", in<PVPBookCon_TargetInfo>());
  EXPECT_EQ(lastToast(), tr("SYSTEM.ERROR.Warp.4"));
}

TEST_F(Duels, ARefusedMockeryCanBeTriedAgain) {
  book();
  tap("Button_Laugh", row(1));
  EXPECT_EQ(text("Text_Name", in<PVPBookCon_TargetInfo>()), "들쥐");
  pressYes("RightBtn");
  EXPECT_EQ(sent<CP_Revenge>()._i32Type, 1);
  receive(SP_Revenge{.iResult = 1});
  EXPECT_TRUE(shows("Button_Laugh", row(1)));
  GameMain::money = 4999;
  tap("Button_Laugh", row(1));
  frames(4);
  EXPECT_EQ(sentCount<CP_Revenge>(), 1);
}

TEST_F(Duels, PagesComeOnceAndTheBookIsntAskedTooOften) {
  book();
  tap("_NextPageBtn");
  EXPECT_EQ(sent<CP_KillingBook_List>().i32Page, 1u);
  receive(page(1, {record("곰", 70, archer)}));
  EXPECT_EQ(text("Text_Name", row(0)), "곰");
  tap("_PrevPageBtn");
  EXPECT_EQ(text("Text_Name", row(0)), "칼바람");
  EXPECT_EQ(sentCount<CP_KillingBook_List>(), 2);
  known<UICon_PVPBook>()->Close();
  open<UICon_PVPBook>();
  EXPECT_EQ(sentCount<CP_KillingBook_List>(), 2);
  advance(31);
  known<UICon_PVPBook>()->Close();
  open<UICon_PVPBook>();
  EXPECT_EQ(sentCount<CP_KillingBook_List>(), 3);
}

TEST_F(Duels, MessagesThatAreLeftEmptyStay) {
  SP_KillingBook_List list = page(0, {});  // he needn't have fought
  list.strWinMsg = "이겼다";
  open<UICon_PVPBook>();
  receive(list);
  click("ClickMessage");
  write("InputBg_1", "졌다");
  click("ClickConfirm", in<PVPBookCon_Message>());
  const auto asked = sent<CP_KillingBook_Msg>();
  EXPECT_EQ(std::string(asked.strWinMsg), "이겼다");
  EXPECT_EQ(std::string(asked.strLoseMsg), "졌다");
  EXPECT_EQ(asked.m_dwMsgOnOff, 0u);
  receive(SP_KillingBook_Msg{});
  click("ClickMessage");
  tap("toggle_Check");
  UIManager::AllUIClose(false);  // he has fallen, say
  open<UICon_PVPBook>();
  EXPECT_FALSE(shows("toggle_Check"));
  click("ClickMessage");
  known<UICon_PVPBook>()->_pVPBookCon_Record->_Message->ClickOnOff(0);
  click("ClickConfirm", in<PVPBookCon_Message>());
  EXPECT_EQ(std::string(sent<CP_KillingBook_Msg>().strWinMsg), "이겼다") << "its switch only covers it";
  EXPECT_EQ(std::string(sent<CP_KillingBook_Msg>().strLoseMsg), "졌다");
  EXPECT_EQ(sent<CP_KillingBook_Msg>().m_dwMsgOnOff, 0u) << "he didn't apply that";
}

TEST_F(Duels, VillainsAreRankedAndCanBeHuntedWhileTheyPlay) {
  SP_VILLAIN_RANK_LIST list{._i32MyRank = 4};
  const auto villain = [&](size_t place, CharId unique, const char* name, bool here) {
    list._aVillainRankList[place] = {
        ._dwCharunique = unique, ._i32JobCode = 1, ._dwLastLoginTimeStamp = now - 5 * 3600, ._bIsPlay = here};
    list._aVillainRankList[place]._wUserNickName = name;
  };
  villain(1, 60, "칼바람", true);
  villain(3, 77, "홍길동", true);
  villain(4, 62, "들쥐", false);
  auto& screen = book();
  screen.ClickMainTab(1);
  EXPECT_EQ(sentCount<CP_VILLAIN_RANK_LIST>(), 1);
  EXPECT_FALSE(shows("_Obj_ListNone")) << "it still loads";
  receive(list);
  EXPECT_EQ(text("Text_Rank", row(0)), "2") << "empty places count";
  EXPECT_EQ(text("Text_Rank", Scope{&screen._pVPBookCon_Villain->_MyInfo->object()}), "4");
  EXPECT_FALSE(shows("Tracked_Button", row(1))) << "nobody hunts himself";
  EXPECT_FALSE(control("Tracked_Button", row(2))->touchable);
  tap("Tracked_Button", row(0));
  pressYes();
  EXPECT_EQ(sent<CP_VILLAIN_WARP>()._dwCharunique, CharId(60));
  receive(SP_VILLAIN_WARP{});
  receive(SP_VILLAIN_APPEAR{._i32Type = 1});
  EXPECT_EQ(sentCount<CP_VILLAIN_RANK_LIST>(), 2);
  EXPECT_FALSE(UIManager::busyOverlayShown()) << "he goes on meanwhile";
}

stRankingInfo ranked(int rank, int before, CharId unique, int score) {
  stRankingInfo one{.i32rank = rank,
                    ._i32lastrank = before,
                    .dwcharunique = unique,
                    .m_byJob = 3,
                    ._i32score = score,
                    ._i32lastscore = 1000};
  one._wUserName = "누구";
  return one;
}

TEST_F(Duels, RankingsShowWhoRoseAndEachKindHasItsPause) {
  auto& screen = open<UICon_Ranking>();
  EXPECT_EQ(sent<CP_RANKING>()._iType, 0);
  EXPECT_EQ(text("Text_Name", Scope{&screen.ListItem_Rank_My->object()}), "홍길동");
  SP_RANKING list{._iType = 1, ._myRank = ranked(0, 0, 77, 900)};
  list._powerRankList[0] = ranked(1, 3, 60, 12'345);
  list._powerRankList[2] = ranked(1, 1, 77, 1000);  // two share a place
  screen.ClickMainTab(RankType::PVP);
  receive(list);
  EXPECT_EQ(text("Text_Rank_Sub", row(0)), "↑2");
  EXPECT_EQ(text("Text_Value", row(0)), "12,345");
  EXPECT_TRUE(shows("_MyRankObject", row(1)));
  EXPECT_EQ(text("Text_Rank", Scope{&screen.ListItem_Rank_My->object()}), "-");
  EXPECT_EQ(text("Text_Value", Scope{&screen.ListItem_Rank_My->object()}), "900") << "it counts without a place, too";
  EXPECT_EQ(text("Text_Value_Sub", Scope{&screen.ListItem_Rank_My->object()}), "↓100");
  screen.ClickMainTab(RankType::Level);
  EXPECT_EQ(sentCount<CP_RANKING>(), 3) << "it doesn't wait for the pause of another";
  screen.ClickMainTab(RankType::PVP);
  EXPECT_EQ(sentCount<CP_RANKING>(), 3);
  EXPECT_EQ(text("Text_Value", row(0)), "12,345");
  click("RewardButtonClick", Scope{&screen.ListItem_Rank_My->object()});
  const Scope reward = row(1, in<UICon_Confirm_RankingReward>());
  EXPECT_EQ(text("_RankText", reward), "2 - 3");
  EXPECT_TRUE(text("_RewardText", reward).ends_with(" 5개")) << text("_RewardText", reward);
  const std::string first = text("_RewardText", row(0, in<UICon_Confirm_RankingReward>()));
  EXPECT_TRUE(first.ends_with("+5")) << first;
}

TEST_F(Duels, TheLawlessRankingIsAskedForAfterItsPause) {
  open<UICon_AnarchyRanking>();
  EXPECT_EQ(sentCount<CP_ANARCHY_RANKING>(), 1);
  receive(SP_ANARCHY_RANKING{});
  click("ClickRefresh");
  receive(SP_ANARCHY_RANKING{});
  click("ClickRefresh");
  EXPECT_EQ(sentCount<CP_ANARCHY_RANKING>(), 2);
  advance(1.6);
  click("ClickRefresh");
  EXPECT_EQ(sentCount<CP_ANARCHY_RANKING>(), 3);
}

TEST_F(Duels, AGapInTheCastlesRankingHidesNoGuild) {
  SP_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST news;
  news.CastleRankInfo[0] = {._i32CastleBattlePoiont = 12'345, ._i32MunpaUnique = 5};
  open<UICon_CastleRanking>();
  EXPECT_TRUE(shows("Obj_None"));
  news.CastleRankInfo[2] = {._i32CastleBattlePoiont = 7, ._i32MunpaUnique = 6};
  receive(news);
  EXPECT_EQ(text("Text_Score", row(0)), "12,345");
  EXPECT_EQ(text("Text_Rank", row(1)), "3");
}

TEST_F(Duels, PointsOfHisNameAreTold) {
  receive(SP_PcKill{.iKillCnt = 3, .iTendency = -120});
  EXPECT_EQ(PlayData::KillCnt, 3);
  EXPECT_EQ(PlayData::Tendency, -120);
  receive(SP_PK_POINT{._i32_Pk_Point = -90});
  EXPECT_EQ(PlayData::Tendency, -90);
}
}  // namespace
