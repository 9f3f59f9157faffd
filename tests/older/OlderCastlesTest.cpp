// The older screens of the castles.
#include <random>

#include "OlderScreens.h"
#include "core/PlayData.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/npcs/TextData_NPCEnchantInfo.h"
#include "features/castle/CastleTopUICon.h"
#include "features/castle/older/CastleCon_Tax.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/castle/older/CastleWarpUIContainer.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/duels/older/KillingBookUIContainer.h"
#include "features/guild/buffs/BuffAuction.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/characters/PC.h"

namespace {
using castle::Order;

struct OlderCastles : OlderScreens {
  static constexpr uint32_t ours = 900, rivals = 901, myself = 77;
  OlderCastles() {
    PlayData::_CharUnique = myself;
    auto& table = TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo;
    for (const int castle : {1, 2}) {
      _TextData_CastleInfo row{.iCastle_Index = castle, .strCastle_Name = castle == 1 ? "도성" : "거점"};
      row.iCastle_Type = castle == 1;
      row.iCastle_TaxRate_Max = 10;
      row.iCastle_WarpCost = 300;
      row.iCastle_NPCID_Gate = 70;
      row.iCastle_DefSucReward_Dia = row.iCastle_DefSucReward_Coin = {1, 2, 3, 4};
      table.set(castle, row);
      GameMain::dic_Castle.set(castle, {.iCastleID = castle,
                                        .iDefenseSucCnt = 5,
                                        .iTaxRate = 3,
                                        .iDistributableTax_Coin = 1000,
                                        .m_MunpaSimpleInfo = {ours, "청룡문", "홍길동", 1},
                                        .m_MunpaSimpleInfo_Challenge = {rivals, "백호문", "임꺽정", 2}});
    }
  }
  ~OlderCastles() override { TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.clear(); }
  void belongTo(uint32_t guild, int rank = 1) { joinGuild(guild, "청룡문", rank); }
  void phase(enum_CastleState state, uint32_t left = 5'000) {
    GameMain::CastleProcess.CastleState = GameMain::CastleProcess_StrongPoint.CastleState = state;
    GameMain::CastleProcess.uCastleWarEnd_TimeStamp = GameMain::CastleProcess_StrongPoint.uCastleWarEnd_TimeStamp =
        now + left;
  }
  static bool ordered(Order order, const std::string& rest) {
    return logged(fmt::format("CastleProcess : {} {}", int(order), rest)) > 0;
  }
};

TEST_F(OlderCastles, PointsAreWorthTheirDeposits) {
  const struct {
    int castle;
    class_CastleChallengeInfo guild;
    int points;
  } cases[] = {
      {2, {1, {rivals}, 30, 123'456, 60'000, 60'000'000, 7}, 242},
      {1, {1, {rivals}, 30, 123'456, 60'000, 60'000'000, 7}, 442},
      {4, {1, {rivals}, 0, 0, 200'999, 0, 0}, 200},
  };
  for (const auto& one : cases) {
    GameMain::dic_CastleChallenge[one.castle].set(rivals, one.guild);
    EXPECT_EQ(CastleInfoContainer::GetChallengePoint(one.castle, rivals), one.points) << one.castle;
  }
  EXPECT_EQ(CastleInfoContainer::phaseText(90'000), "전쟁선포 : 09시00분 남음");
  EXPECT_EQ(CastleInfoContainer::phaseText(100), "전쟁중 : 01분40초후 전쟁종료");
}

TEST_F(OlderCastles, AMasterDeclaresWarOnOthersAlone) {
  phase(enum_CastleState::ChallengeRequest, 90'000);
  belongTo(ours);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  EXPECT_EQ(screen.CastleInfoContainer->Text_DefenseSucCnt.text(), "수성 5회");
  EXPECT_EQ(screen.CastleInfoContainer->Text_DefenseSucCnt_Dia.text(), "다음 수성 보상 다이아 4");
  EXPECT_EQ(sent<CP_CastleChallengeInfo>().iCastleID, 1);
  SP_CastleChallengeInfo list{.iCastleID = 1};
  list.m_CastleChallengeInfoList[0] = {.iRank = 1, .m_MunpaSimpleInfo = {.uMUnique = rivals, .strName = "백호문"}};
  list.myCastleChallengeInfoList = {.iRank = 12, .m_MunpaSimpleInfo = {.uMUnique = ours, .strName = "청룡문"}};
  receive(list);
  EXPECT_EQ(screen.CastleInfoContainer->ListItem_CastleChallenge_My->Text_Rank.text(), "12") << "beside the best ten";
  GameMain::dic_CastleChallenge[1].erase(ours);
  screen.CastleInfoContainer->list_ListItem_CastleChallenge.row(0)->ClickListItem();
  EXPECT_EQ(text("Text_SumPoint"), "합계 : 0점");
  olderDialog<ConfirmManager2>().ClickConfirm();
  screen.CastleInfoContainer->ClickChallenge();
  EXPECT_EQ(logged("toast: 점령지의 주인은"), 1);
  belongTo(rivals);
  screen.CastleInfoContainer->ClickChallenge();
  answer(true);
  EXPECT_TRUE(ordered(Order::WithdrawDeclaration, "1 0 0 0"));
  belongTo(555);
  screen.CastleInfoContainer->ClickChallenge();
  frames(2);
  auto& dialog = olderDialog<ConfirmManager>();
  dialog.Input_Dia = "0";
  dialog.Input_Coin = "0";
  dialog.ClickConfirm();
  EXPECT_TRUE(ordered(Order::DeclareWar, "1 0 0 0"));
}

TEST_F(OlderCastles, AnOpenPageFollowsTheWar) {
  constexpr uint32_t ofStrongPoints = 0;
  const auto turn = [this](enum_CastleState state) {
    receive(SP_CastleSchedules{.uVar = ofStrongPoints | uint32_t(state) << 4, .uVarT = now + 5'000});
  };
  belongTo(rivals);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  screen.ClickCastleTab(2);
  forgetSent();
  turn(enum_CastleState::ChallengeRequest);
  EXPECT_TRUE(screen.CastleInfoContainer->Button_Type1_Challenge.touchable());
  EXPECT_EQ(sent<CP_CastleChallengeInfo>().iCastleID, 2) << "he looks at it still";
  screen.Close();
  CastleWarpUIContainer& ways = opened<CastleWarpUIContainer>();
  EXPECT_TRUE(ways.Obj_NoneList.shown());
  turn(enum_CastleState::War);
  EXPECT_FALSE(ways.Obj_NoneList.shown());
}

TEST_F(OlderCastles, TheRulesOfTheWarsHavePages) {
  opened<CastleUIContainer>().OpenRuleInfo();
  frames(3);
  CastleRuleInfo& rules = older::window<CastleRuleInfo>();
  const std::string first = rules.Text_Info.text();
  rules.InfoTab(2);
  EXPECT_NE(rules.Text_Info.text(), first);
  EXPECT_EQ(rules.Text_Info.text().find("UI."), std::string::npos) << "the content has it";
}

TEST_F(OlderCastles, TaxesAreSharedOutByTheRuleThatIsChosen) {
  belongTo(ours);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  screen.ClickMainTab(CastleUIContainer::CastleManage);
  frames(2);
  receive(SP_Munpa_Member_List{.MunpaMemberList = {{{.uCUnique = 1, .name = "홍길동", .uMemberInfo = 1},
                                                    {.uCUnique = 2, .name = "박씨", .uMemberInfo = 2},
                                                    {.uCUnique = 3, .name = "임꺽정"}}}});
  CastleManageContainer& panel = *screen.CastleManageContainer;
  const auto second = [&](int rule) {
    panel.ClickDistribute(rule);
    frames(2);
    return panel.list_ListItem_CastleReward_M.row(1)->Text_ShareOut_Coin.text();
  };
  EXPECT_EQ(second(CastleManageContainer::ToMaster), "0");
  EXPECT_EQ(second(CastleManageContainer::Equally), "333");
  EXPECT_EQ(second(CastleManageContainer::ByContribution), "333") << "nobody has done anything";
  GameMain::dicMunpaMemberData.find(2)->WeeklyContribution = 30;
  GameMain::dicMunpaMemberData.find(3)->WeeklyContribution = 10;
  EXPECT_EQ(second(CastleManageContainer::ByContribution), "750");
  panel.ClickShareOut();
  answer(true);
  EXPECT_TRUE(ordered(Order::ShareOut, "1 2 0 0"));
  panel.ClickChangeTaxRate(0);
  frames(2);
  EXPECT_FALSE(olderDialog<ConfirmManager>().Button_Confirm.touchable()) << "he has written no rate yet";
  olderDialog<ConfirmManager>().InputContainer = "7";
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_TRUE(ordered(Order::SetRate, "1 7 0 0"));

  receive(SP_CastleUpgradeInfo{.iCastleID = 2, .iCastleUpgrade = {{4}}});
  EXPECT_EQ(GameMain::dic_CastleUpgradeInfo.at(2).at(70), 4);
  constexpr uint32_t ofMainCastle = 1;
  for (const auto state : {enum_CastleState::War, enum_CastleState::Peace})
    receive(SP_CastleSchedules{.uVar = ofMainCastle | uint32_t(state) << 4});
  frames(2);
  EXPECT_FALSE(panel.activeSelf()) << "after a war all is told anew";
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 1);
}

TEST_F(OlderCastles, TheMasterMakesTheGateStronger) {
  constexpr int gate = 1001;
  auto& strengths = TextDataHolder::GetTextData_NPCEnchantInfo().m_dicTextData_NPCEnchantInfo;
  for (const int level : {9, 10})
    strengths[gate].set(level,
                        {.iNPC_Index = gate, .iNPC_EnchantLv = level, .iNPC_Hp = level * 1000, .iNPC_UpCost = 500});
  TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.find(1)->iCastle_NPCID_Gate = gate;
  belongTo(ours);
  phase(enum_CastleState::War);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  screen.ClickMainTab(CastleUIContainer::CastleUpgrade);
  EXPECT_EQ(sent<CP_CastleUpgradeInfo>().iCastleID, 1);
  receive(SP_CastleUpgradeInfo{.iCastleID = 1, .iCastleUpgrade = {{9}}});
  CastleUpgradeContainer& panel = *screen.CastleUpgradeContainer;
  EXPECT_NE(panel.Text_NpcExplain.text().find("생명력 10,000"), std::string::npos) << "of the next level";
  EXPECT_EQ(panel.Text_Cost.text(), "500");
  panel.ClickUpgrade();
  EXPECT_EQ(logged("toast: 전쟁중엔 업그레이드 할수 없습니다."), 1);
  phase(enum_CastleState::Peace);
  panel.ClickUpgrade();
  frames(2);
  EXPECT_FALSE(olderDialog<ConfirmManager>().Button_Confirm.touchable()) << "the guild has nothing";
  GameMain::munpa_Coin = 500;
  panel.ClickUpgrade();
  frames(2);
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_TRUE(ordered(Order::Upgrade, "1 1001 0 0"));
  GameMain::dic_CastleUpgradeInfo[1].set(gate, 10);
  panel.UpgradeDataResult();
  EXPECT_EQ(panel.Text_Cost.text(), "-");
  EXPECT_FALSE(panel.Button_Type1_Upgrade.touchable());
  strengths.clear();
}

TEST_F(OlderCastles, AMasterRaisesACorpsAndTakesWhoAsks) {
  belongTo(ours);
  phase(enum_CastleState::MercenaryRecruit);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  screen.ClickMainTab(CastleUIContainer::MercenaryRecruit);
  EXPECT_EQ(sent<CP_MercenaryList>().iCastleID, 1);
  receive(SP_MercenaryList{.iResult = 1, .iCastleID = 1});
  MercenaryRecruitContainer& tab = *screen.MercenaryRecruitContainer;
  EXPECT_TRUE(tab.Button_Type1_Recruit.shown());
  SP_MercenaryList corps{.iCastleID = 1, .iBounty_Dia = 5};
  corps.m_MercenaryList[0] = {.uUnique = 8, .iLevel = 110, .Job = 1, .strName = "박씨"};
  corps.m_MercenaryList[5] = {.uUnique = 9, .iLevel = 130, .Job = 2, .strName = "최씨"};
  receive(corps);
  frames(2);
  EXPECT_FALSE(tab.Button_Type1_Recruit.shown());
  EXPECT_EQ(screen.InfinitScroll_Mercenary->Text_Cnt.text(), "의용대 인원 2 / 50");
  ListItem_Mercenary& best = *screen.InfinitScroll_Mercenary->list_ListItem_Mercenary.row(0);
  EXPECT_EQ(best.Text_Name.text(), "최씨") << "before the war by their level";
  best.ClickListItem();
  answer(true);
  EXPECT_TRUE(ordered(Order::Dismiss, "1 0 0 9"));
  tab.ClickMercenaryAccept();
  SP_Mercenary_RequestList asking{.iCastleID = 1};
  asking.m_MercenaryRequestList[3] = {.name = "김씨", .charUnique = 55, .job = 1, .level = 120};
  receive(asking);
  frames(2);
  tab.MercenaryRecruitAcceptCon->Rows_.row(0)->ClickConfirm();
  EXPECT_TRUE(ordered(Order::Accept, "1 0 0 55"));
  EXPECT_TRUE(tab.Image_Badge_Mercenary_RequestList_Btn.shown());
  forgetSent();
  screen.ClickCastleTab(1);
  EXPECT_EQ(sentCount<CP_MercenaryList>(), 0) << "it is new still";
  tab.ClickMercenaryAccept();
  receive(asking);
  tab.MercenaryRecruitAcceptCon->Close();
  EXPECT_EQ(sentCount<CP_MercenaryList>(), 1) << "somebody may have joined";
}

TEST_F(OlderCastles, AVolunteerPicksASideServesAndIsPaid) {
  phase(enum_CastleState::MercenaryRecruit);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  screen.ClickMainTab(CastleUIContainer::MercenaryVolunteer);
  MercenaryVolunteerContainer& tab = *screen.MercenaryVolunteerContainer;
  SP_MercenaryRecruitList offers;
  offers.m_MercenaryRecruitList[0] = {.iCastleID = 1, .uMunpaUnique = rivals, .iMercenaryCnt = 3};
  receive(offers);
  EXPECT_FALSE(tab.ListItem_RecruitMunpa[0].activeSelf());
  EXPECT_EQ(tab.ListItem_RecruitMunpa[1].Text_RecruitCnt.text(), "3 / 150");
  tab.ListItem_RecruitMunpa[1].ClickListItem();
  EXPECT_EQ(logged("toast: 100레벨부터"), 1);
  setLevel(100);
  tab.ListItem_RecruitMunpa[1].ClickListItem();
  frames(2);
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_TRUE(ordered(Order::Apply, "1 0 0 901"));

  GameMain::dic_Castle.find(1)->iMyMercenary = 2;
  screen.ClickCastleTab(1);
  SP_MercenaryList corps{.iCastleID = 1};
  corps.m_MercenaryList[0] = {.uUnique = myself, .iLevel = 110, .strName = "홍길동"};
  receive(corps);
  screen.InfinitScroll_Mercenary->ClickBotBtn();
  answer(true);
  EXPECT_TRUE(ordered(Order::Withdraw, "1 0 0 901"));
  phase(enum_CastleState::Peace);
  screen.ClickCastleTab(1);
  SP_MercenaryRewardList rewards{.iCastleID = 1, .iMyReard = 1};
  rewards.m_MercenaryRewardList[0] = {.uUnique = myself, .strName = "홍길동", .iRewardCoin = 70};
  receive(rewards);
  screen.InfinitScroll_Mercenary->ClickBotBtn();
  answer(true);
  EXPECT_TRUE(ordered(Order::ClaimReward, "1 0 0 0"));
}

TEST_F(OlderCastles, EachSideHasItsWaysToTheBattle) {
  phase(enum_CastleState::ChallengeWait);
  belongTo(ours);
  EXPECT_TRUE(CastleWarpUIContainer::waysTo(1).empty());
  phase(enum_CastleState::War, 3'700);
  const struct {
    uint32_t guild;
    int corps, castle;
    std::vector<Order> ways;
  } cases[] = {{ours, 0, 1, {Order::Warp30, Order::Warp31}},
               {ours, 0, 2, {Order::Warp30}},
               {rivals, 0, 2, {Order::Warp32}},
               {555, 0, 1, {}},
               {ours, 2, 1, {Order::Warp32}}};
  for (const auto& one : cases) {
    belongTo(one.guild);
    GameMain::dic_Castle.find(one.castle)->iMyMercenary = one.corps;
    EXPECT_EQ(CastleWarpUIContainer::waysTo(one.castle), one.ways) << one.guild << " " << one.castle;
  }
  GameMain::dic_Castle.find(1)->iMyMercenary = 0;
  belongTo(rivals);
  CastleWarpUIContainer& screen = opened<CastleWarpUIContainer>();
  ListItem_CastleWarp& row = *screen.Button_Type1_CastleWarp.row(0);
  EXPECT_EQ(row.Text_ProgressTime.text(), "공성 시작 : 1분 40초");
  row.ClickWarp(0);
  row.ClickWarp(2);
  frames(2);
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_TRUE(ordered(Order::Warp32, "1 0 0 0"));
  EXPECT_EQ(logged("CastleProcess : 30"), 0);
  CastleCon_Tax& taxes = opened<CastleCon_Tax>();
  taxes.Click_ManageMent();
  taxes.CastleCon_Tax_ManageMent->Click_ManageMent_Item(CastleCon_Tax_ManageMent::Asur);
  EXPECT_EQ(taxes.CastleCon_Tax_ManageMent->Text_Level_Selected.text(), "아서관1단계");
  screen.Close();
  MainUIContainer& main = opened<MainUIContainer>();
  EXPECT_EQ(main.Button_CastleWarp->Text_CastleWarp.text(), "전쟁 준비 : 1분 40초");
  belongTo(555);
  frames(2);
  EXPECT_FALSE(main.Button_CastleWarp->activeSelf()) << "it is others' war";
  receive(SP_VOVADU_CASTLE_INFO{.i32CastleBattleType = 0, .stSaveData = {._i32CastleIndex = 1}});
  EXPECT_EQ(CastleWarpUIContainer::waysTo(1), std::vector{Order::Warp32}) << "today's server says that it is his";
  belongTo(rivals);
  phase(enum_CastleState::Peace);
  frames(2);
  EXPECT_FALSE(main.Button_CastleWarp->activeSelf());
}

TEST_F(OlderCastles, TheBarTellsWhoseTowerStandsAndWhatToDo) {
  auto& row = *TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.find(1);
  row.iCastle_WarMapID = GameMain::MyMapIndex;
  row.iCastle_NPCID_GuardianTower_Def = 71;
  row.iCastle_NPCID_GuardianTower_Att = 72;
  CastleTopUICon& bar = SceneObject::create("bar", UIManager::UIParent[1].get()).add<CastleTopUICon>();
  const struct {
    uint32_t guild;
    int npc;
    const char *explain, *task;
  } cases[] = {{ours, 70, "성문 내구도", "아군 수호탑 보호 : 10분00초"},
               {ours, 72, "적 수호탑 내구도", "적 수호탑 파괴 : 10분00초"},
               {rivals, 70, "성문 내구도", "적 수호탑 파괴 : 10분00초"},
               {rivals, 72, "아군 수호탑 내구도", "아군 수호탑 보호 : 10분00초"},
               {555, 71, "수호탑 내구도", ""}};
  for (const auto& one : cases) {
    belongTo(one.guild);
    bar.SetTopUI(1, one.npc, 40, now + 600, 0);
    EXPECT_EQ(bar.Text_Explain.text(), one.explain) << one.guild << " " << one.npc;
    EXPECT_EQ(bar.Text_MainCaslteRemainT.text(), one.task) << one.guild << " " << one.npc;
  }
  belongTo(ours);
  bar.SetTopUI(1, 70, 40, 0, 0);
  EXPECT_EQ(bar.Text_MainCaslteRemainT.text(), "") << "nobody has told when the war ends";
  bar.SetTopUI(1, 71, 0, now + 600, 0);
  EXPECT_FALSE(bar.activeSelf());
  bar.SetTopMultiBar({{10 | 5'000 << 4, 0, 3}});
  EXPECT_EQ(bar.Text_Multi_Explain[0].text() + bar.Text_Multi_HpPer[0].text(), "방어팀50.0%");
  bar.CastleHPBar(40);
  EXPECT_FALSE(bar.Multi.shown()) << "he is at the gate";
  bar.SetActiveBar(true);
  bar.CastleHPBar(40);
  EXPECT_TRUE(bar.Multi.shown());
}

TEST_F(OlderCastles, TheFirstTapOnTheWarpIsEnough) {
  GameMain::dic_Castle.clear();
  PlayUIManager::CastleWarpOpen();
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 1);
  EXPECT_FALSE(older::shown<CastleWarpUIContainer>());
  receive(SP_CastleInfo{._CastleInfo = {._iCastleIndex = 1, ._iTradeTax = 4, ._ui32GuildUnique = ours}});
  EXPECT_TRUE(older::shown<CastleWarpUIContainer>());
  EXPECT_EQ(GameMain::dic_Castle.at(1).m_MunpaSimpleInfo.uMUnique, ours);
}

// No content fills the older table, and today's server has other words for what a master orders.
TEST_F(OlderCastles, TodaysCastleIsRuledFromTheOlderScreenToo) {
  TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.clear();
  GameMain::dic_Castle.clear();
  belongTo(ours);
  CastleUIContainer& screen = opened<CastleUIContainer>();
  const SP_CastleInfo told{
      ._CastleInfo = {
          ._iCastleIndex = 1, ._iTradeTax = 4, ._iRegionTax = 6, ._iTrainingCenterTax = 2, ._ui32GuildUnique = ours}};
  receive(told);
  EXPECT_EQ(screen.CastleInfoContainer->Text_TaxtRate.text(), "일반세율 4%");
  screen.ClickMainTab(CastleUIContainer::CastleManage);
  receive(SP_MUNPA_CASTLE_INFO{.i64CastleYepjeonBalance = 900, .stSaveData = {._i32CastleIndex = 1}});
  EXPECT_EQ(screen.CastleManageContainer->Text_Tax_Coin.text(), "엽전 900(900)");
  screen.CastleManageContainer->ClickShareOut();
  answer(true);
  EXPECT_EQ(sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32Type, CastleManageContainer::Equally);
  screen.CastleManageContainer->ClickChangeTaxRate(1);
  frames(2);
  olderDialog<ConfirmManager>().InputContainer = "9";
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_EQ(sent<CP_CastleProcess>()._i32Value3, 0x294u) << "the others stay";
  receive(SP_CastleProcess{._i32Type = 4, ._i32Result = 1, ._i64Value1 = now + 60});
  answer(true);  // he reads that he has changed them a moment ago
  forgetSent();
  receive(SP_CastleProcess{._i32Type = 4});
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 1) << "to show what has become of it";

  GameMain::dic_Castle.clear();
  receive(SP_CastleInfo{});
  EXPECT_FALSE(screen.activeSelf()) << "the server knows of no castle";
}

// Whatever comes while they show, they stand it.
TEST_F(OlderCastles, AnythingMayCome) {
  std::mt19937 chance(7);
  const auto anything = [&]<class P>(P packet) {
    auto* const bytes = reinterpret_cast<unsigned char*>(&packet);
    for (int round = 0; round < 8; ++round) {
      // Small numbers find what is there, others what isn't.
      for (size_t i = sizeof packet.m_Header; i < sizeof packet; ++i)
        bytes[i] = i % 4 == 0 || round > 5 ? (unsigned char)(chance() % (round > 3 ? 256 : 4)) : 0;
      receive(packet);
    }
  };
  belongTo(ours);
  phase(enum_CastleState::MercenaryRecruit);
  GameMain::dic_Castle.find(2)->iMyMercenary = 2;
  CastleUIContainer& screen = opened<CastleUIContainer>();
  for (int tab = 0; tab < CastleUIContainer::pages; ++tab) {
    screen.ClickMainTab(tab);
    for (const int castle : {1, 2}) {
      screen.ClickCastleTab(castle);
      anything(SP_CastleChallengeInfo{});
      anything(SP_CastleUpgradeInfo{});
      anything(SP_Munpa_Member_List{});
      anything(SP_MercenaryList{});
      anything(SP_MercenaryRecruitList{});
      anything(SP_MercenaryRewardList{});
      anything(SP_Mercenary_RequestList{});
    }
  }
  anything(SP_BANGPA_AUCTION_BUFF_APPEAR{});
  anything(SP_BANGPA_BUFF_BIDLIST{});
  anything(SP_BANGPA_BUFF_BIDLIST_INFO{});
  anything(SP_BANGPA_BUFF_BID{});
  opened<KillingBookUIContainer>();
  anything(SP_KillingBook_List{});
}

}  // namespace
