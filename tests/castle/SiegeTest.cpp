// The siege's screen and what is near it, without an operator.
#include "core/Castles.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "data/castle/TextData_CastleWarpInfo.h"
#include "devtools/Finger.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleProcess.h"
#include "features/castle/UICon_QuickCastle.h"
#include "features/castle/UICon_Tax.h"
#include "features/castle/Uicon_Siege.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "ui/Toasts.h"
#include "ui/badges/SocialBadges.h"
#include "ui/hud/Siege.h"
#include "world/RoomHooks.h"

namespace {
struct SiegeScreen : Field {
  static constexpr uint32_t now = 1'800'000'000, ours = 900;
  SiegeScreen() {
    GameMain::SetServerTime(now);
    joinGuild(ours, "청룡문");
  }
  void castle(DeclaerState standing, int declared = 0) {
    receive(SP_CastleInfo{._CastleInfo = {._iCastleIndex = 1,
                                          ._ui32RemainBattleSecond = 500,
                                          ._i32DeclareCount = declared,
                                          ._ui32DeclareInfo = uint32_t(standing),
                                          ._i32DefenceTradeTax = 3}});
  }
  void besiege(uint32_t side) {  // the map that the player is on
    receive(SP_CASTLE_WORLDMAPINFO{.ui32CastleGate = side | 100u << 2, .ui32CastleSinmul = 100});
  }
  static constexpr uint32_t defends = 0, attacks = 1, neither = 2;
};

TEST_F(SiegeScreen, BidsAreExactAndNeverMoreThanTheGuildHas) {
  GameMain::munpa_Coin = 52'500'001;
  open<Uicon_Siege>();
  castle(DeclaerState::Attack);
  click("OnClickDeclaer");
  click<Confirm_Declare>("ClickMax");
  click("SiegeDeclare_Start");
  EXPECT_EQ(sent<CP_CastleProcess>()._i64Value1, 52'500'001);
  click<Confirm_Declare>("ClickInputCost");
  for (const int digit : {2, 0, 0, 0, 0, 0, 0, 1}) click<Control_InputDeclareCost>("ClickNum", digit);
  click("Request_InputCost");
  EXPECT_EQ(text("Text_CurValue"), "20000001");
  click<Confirm_Declare>("ClickInputCost");
  for (int i = 0; i < 20; ++i) click<Control_InputDeclareCost>("ClickNum", 9);
  EXPECT_EQ(text("Text_CurPrice"), "2,000,000,000");
}

TEST_F(SiegeScreen, AFastFingerFindsItsDigitWhileTheKeypadStillComes) {
  GameMain::munpa_Coin = 52'500'001;
  open<Uicon_Siege>();
  castle(DeclaerState::Attack);
  click("OnClickDeclaer");
  click<Confirm_Declare>("ClickInputCost");
  advance(0.5);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 five = finger.find("ClickNum:5")->screenRect().center();
  click<Control_InputDeclareCost>("Close");
  advance(0.5);
  click<Confirm_Declare>("ClickInputCost");
  finger.tapAt(five);
  EXPECT_EQ(text("Text_CurPrice"), "5");
}

TEST_F(SiegeScreen, AGuildThatHasDeclaredCanTakeThatBack) {
  open<Uicon_Siege>();
  castle(DeclaerState::Attack, 1);
  receive(SP_CASTLE_DECLARE_INFO{._ui32BangPaUnique = ours, ._stGuildName = "청룡문"});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(shows("Text_Alliance"));
  click("OnClickDeclaer");
  click("SiegeDeclare_Cancel");
  EXPECT_EQ(sent<CP_CastleProcess>()._i32Type, 2);
  forgetSent();
  receive(SP_CastleProcess{._i32Type = 2});
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 1);
  EXPECT_FALSE(shows("SiegeDeclare_Cancel"));
  castle(DeclaerState::Attack);
  EXPECT_FALSE(shows("Text_Alliance"));
}

TEST_F(SiegeScreen, AnOpenQuestionEndsWithItsTab) {
  open<Uicon_Siege>();
  castle(DeclaerState::Attack);
  click("OnClickDeclaer");
  ASSERT_TRUE(shows("Button_Declare"));
  receive(SP_CASTLE_UICON{.iCastleType = 2, .ui32_StateRemainInSec = 60});  // too late
  castle(DeclaerState::Attack);
  EXPECT_FALSE(shows("Button_Declare"));

  click<Uicon_Siege>("TabClick", 1);
  SP_CASTLE_ALLIANCE_LIST guilds;
  guilds._stCastleAllanceInfo[0] = {._ui32GuildUnique = 5, ._stGuildName = "백호문"};
  guilds._stCastleAllanceInfo[1] = {._ui32GuildUnique = 6, ._stGuildName = "주작문", ._i32AliianceAleady = 2};
  receive(guilds);
  EXPECT_FALSE(shows("EmptyCon"));
  shown<Uicon_Siege>()->control_Alliance->choose(6);
  EXPECT_TRUE(shows("EmptyCon")) << "they can't be asked";
  receive(guilds);
  EXPECT_EQ(GameMain::curCastleUnique, 5u);
  click("OnClickAlliance");
  ASSERT_TRUE(shows("Confirm_SupportRequest"));
  shown<Uicon_Siege>()->Close();
  open<Uicon_Siege>();
  click<Uicon_Siege>("TabClick", 1);
  receive(guilds);
  EXPECT_FALSE(shows("Confirm_SupportRequest"));
  forgetSent();
  BadgeManager_New::Update_Castle(true);
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 1) << "there is news of the castle";
  for (int told = 0; told < 2; ++told) receive(SP_CASTLE_UICON{.iCastleType = int(Siege_State::Ing)});
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 2) << "its picture is another in battle, from the first word on";
}

TEST_F(SiegeScreen, TheLordSeesHisTabsWhereverHeComesFrom) {
  open<Uicon_Siege>();
  click<Uicon_Siege>("TabClick", 3);  // the map's button of the castle's court does so
  forgetSent();
  receive(SP_CASTLE_UICON{.iCastleType = int(Siege_State::End)});
  EXPECT_EQ(sentCount<CP_CastleInfo>(), 1) << "which tabs there are changes with the battle";
  receive(SP_CastleInfo{._CastleInfo = {._iCastleIndex = 1, ._ui32RemainBattleSecond = 500, ._ui32DeclareInfo = 1},
                        ._i32CastleEnterType = 1});
  EXPECT_TRUE(shows("Text_SiegeTabs1"));
  EXPECT_TRUE(shows("Text_SiegeTabs3"));
  EXPECT_FALSE(shows("Text_DeclareCnt"));
  EXPECT_FALSE(control("Text_SiegeTabs3")->touchable) << "he looks at it already";
  back();
  open<Uicon_Siege>();
  EXPECT_TRUE(shows("Text_SiegeTabs3")) << "until the castle is told anew";
  back();
  castle::besieged = SP_CastleInfo{};  // he comes with another character
  open<Uicon_Siege>();
  EXPECT_FALSE(shows("Text_SiegeTabs3"));
}

TEST_F(SiegeScreen, EachSideGoesItsOwnWays) {
  open<Uicon_Siege>();
  castle(DeclaerState::None);
  click<Uicon_Siege>("TabClick", 2);
  EXPECT_TRUE(shows("rect_CastleGate0")) << "nobody has told that it fell";
  click("OnClickOutMove");
  EXPECT_EQ(sent<CP_CastleProcess>()._i64Value1, 0);
  besiege(neither);
  EXPECT_FALSE(control("Image_Warp")->touchable);
  besiege(attacks);
  click("OnClickWarp", 8);
  click("OnClickWarp_Request");
  EXPECT_EQ(sent<CP_CastleProcess>()._i32Type, 20);
  EXPECT_EQ(sent<CP_CastleProcess>()._i64Value1, 8);
  besiege(defends);
  click("OnClickWarp_Request");
  EXPECT_EQ(sent<CP_CastleProcess>()._i64Value1, 1);
  EXPECT_EQ(player::siegeSide(), 2);
  receive(SP_CASTLE_WORLDMAPINFO{._ui32WarpLimitTick = 75});
  EXPECT_NE(text("Text_Warp_RemainTime").find("01:15"), std::string::npos);
  EXPECT_FALSE(control("Image_Warp")->touchable);
}

TEST_F(SiegeScreen, OnlySomeRefusalsHaveWords) {
  open<Uicon_Siege>();
  castle(DeclaerState::Defence);
  const struct {
    int act, result;
    const char* words;
  } cases[] = {
      {4, 5, ""}, {12, 1, "UI.SIEGE.ERROR.MSG.13"}, {12, 7, ""}, {20, 3, "UI.SIEGE.ERROR.MSG.17"}, {20, 9, ""}};
  for (const auto& one : cases) {
    toast("before");
    receive(SP_CastleProcess{._i32Type = one.act, ._i32Result = one.result});
    EXPECT_EQ(lastToast(), *one.words ? tr(one.words) : "before") << one.act << " " << one.result;
  }
}

TEST_F(SiegeScreen, WhoCarriesABlessingIsOnTheMapWhereHeIsNow) {
  open<Uicon_Siege>();
  click<Uicon_Siege>("TabClick", 2);
  SP_CASTLE_WORLDMAPINFO field{.ui32CastleGate = attacks};
  field.SinmulBuffInfos[1] = {.charunique = 77, .name = "임꺽정", .SinmulBuffNumber = 2};
  receive(field);
  EXPECT_EQ(sent<CP_CASTLE_WORLDMAPINFO_POS>().i32_Unique, 1);
  EXPECT_FALSE(shows("rect_SinmulBuff1")) << "nobody has said where he is";
  receive(SP_CASTLE_WORLDMAP_POS{.Unique = 1, ._poition = 64u | 60u << 10, ._mapIndex = 1004});
  advance(1);
  EXPECT_TRUE(shows("rect_SinmulBuff1"));
  forgetSent();
  advance(3);
  EXPECT_EQ(sentCount<CP_CASTLE_WORLDMAPINFO_POS>(), 1) << "he moves";
}

TEST_F(SiegeScreen, TheTreasuryIsSharedAmongAllMembers) {
  open<UICon_Tax>();
  receive(SP_Castle_Tax_UI{
      ._i32Owner = 1, ._i32UsableGoldTax = 1000, ._i32UsableMoneyTax = 3'000'000'000, ._i32GuildMembers = 7});
  click("OnClickGuildMember");
  EXPECT_TRUE(control("Button_Share")->dimmed);
  click("ClickMax_Gold");
  EXPECT_FALSE(control("Button_Share")->dimmed);
  click("OnClickCastleCost");
  back();  // he looks at the sums again
  click("OnClickCastleCost");
  EXPECT_EQ(text("Text_Gold_Multi"), "142");
  click("Click_RightBtn");
  EXPECT_EQ(sent<CP_CastleProcess>()._i32Type, 6);
  EXPECT_EQ(sent<CP_CastleProcess>()._i32Value2, 1000);
  forgetSent();
  receive(SP_CastleProcess{._i32Type = 6});
  EXPECT_EQ(sentCount<CP_Castle_Tax_UI>(), 1);
  EXPECT_EQ(text("_Text_UsableGold"), "-");
}

TEST_F(SiegeScreen, TowersAreReachedOnceTheWayThereIsFreeAgain) {
  open<UICon_QuickCastle>();
  click<UICon_QuickCastle>("ClickMainTab", 1);
  EXPECT_TRUE(shows("_CastleListCon")) << "he is in no battle";
  SP_VOVADU_CASTLE_BATTLEMAP battle{
      .i32CastleIndex = 1, .ui32BattleEndTimeStmap = now + 600, .i32CastWarpCoolTime = 2999};
  battle.byDoorNpcHPpercent[0] = 5025, battle.byDoorNpcHPpercent[2] = 3000;
  TextDataHolder::GetTextData_CastleWarpInfo().m_dicTextData_CastleWarpInfo.at(2).iCastleWarp_WarpOnOff = 0;
  receive(battle);
  EXPECT_EQ(NetworkProcess::_uOriginCastleWarpDelayTime, 2u);
  open<UICon_QuickCastle>();
  EXPECT_EQ(text("_Text_TopHP", row(0)), "50.25%");
  EXPECT_EQ(text("_Text_TopHP", row(1)), "30.00%") << "no way leads to the tower between them";
  advance(2);
  click("ClickTopWarp", row(0));
  EXPECT_EQ(sentCount<CP_VOVADU_CASTLE_BATTLEMAP>(), 0) << "the third second is under way";
  advance(1);
  click("ClickTopWarp", row(0));
  EXPECT_EQ(sent<CP_VOVADU_CASTLE_BATTLEMAP>().i32WarpIndex, 1);
  receive(SP_VOVADU_CASTLE_BATTLE_END{.i32CastleIndex = 77});
  EXPECT_EQ(GameMain::iNowCastleIndex, 1) << "there is no such castle";
  receive(SP_VOVADU_CASTLE_BATTLE_END{.i32CastleIndex = 1});
  EXPECT_EQ(GameMain::iNowCastleIndex, 0);
  advance(1);
  EXPECT_TRUE(shows("_CastleListCon")) << "there is no way to its towers any more";
}

TEST_F(SiegeScreen, SchedulesMoveTheCastlesOfTheirKindOn) {
  GameMain::dic_Castle[1] = {};
  receive(SP_CastleSchedules{.uVar = 18, .uVarT = 1});
  EXPECT_EQ(GameMain::CastleProcess_StrongPoint.CastleState, enum_CastleState::None);
  receive(SP_CastleSchedules{.uVar = 0x61, .uVarT = now});
  EXPECT_EQ(GameMain::CastleProcess.CastleState, enum_CastleState::War);
  EXPECT_TRUE(world::siegeIsFought());
  EXPECT_FALSE(GameMain::dic_Castle.empty());
  receive(SP_CastleSchedules{.uVar = 1});
  EXPECT_TRUE(GameMain::dic_Castle.empty()) << "what was known of them is of another time";
}
}  // namespace
