// A war for the castle, played with the operator: from the declaration to the new lord's taxes.
#include "core/Castles.h"
#include "core/Quests.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/UICon_Castle.h"
#include "features/castle/UICon_QuickCastle.h"
#include "features/castle/UICon_Tax.h"
#include "features/castle/Uicon_Siege.h"
#include "features/castle/older/CastleUIContainer.h"
#include "login/Played.h"
#include "net/packets/Guild.h"
#include "sandbox/game/castle/Siege.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Siege.h"
#include "world/control/PlayerControl.h"

namespace {
class PlayedSiege : public Played {
 protected:
  void foundGuild() {
    with([](sandbox::World&, sandbox::Character& me) { me.level = 100, me.money = 1'000'000, me.unhurt = true; });
    NetworkMain::SendPacket(CP_Munpa_Make{.strName = "새벽문", .strIntro = "일찍 일어나는 사람들"});
    live(1);
  }
  template <class Use>
  void with(Use use) {
    server.with([use](sandbox::World& world) { return use(world, *world.named("홍길동")), 0; });
  }
  bool comes(Siege_State phase) {
    return until([phase] { return BaseScreenUI::Base_SiegeState == phase; }, 300);
  }
  void goTo(int x, int y) {
    NetworkMain::SendPacket(CP_GM_Msg{.iType = 2, .iIndex = sandbox::Castle::map, .iCnt = x, .iCnt2 = y});
    live(1);
    comesTo(sandbox::Castle::map);
    live(1);
  }
};

TEST_F(PlayedSiege, AGuildTakesTheCastleAndSetsItsTaxes) {
  constexpr int whiteTiger = 994;
  EXPECT_FALSE(shows("Btn_Siege"));
  foundGuild();
  EXPECT_TRUE(shows("Btn_Siege")) << "the war concerns him from now on";
  with([](sandbox::World& world, sandbox::Character& me) {
    sandbox::guildOf(*world.playerOf(me.unique))->coins = 12'000'000;
    sandbox::hastenSiege(world, 4);
  });
  open<Uicon_Siege>();
  live(1);
  click("OnClickDeclaer");
  live(0.5);
  look("siege-declare");
  click("SiegeDeclare_Start");
  live(1);
  EXPECT_TRUE(shows("Text_Alliance")) << "the guild has declared";
  look("siege-declared");
  shown<Uicon_Siege>()->Close();

  ASSERT_TRUE(comes(Siege_State::Eve));
  open<UICon_QuickCastle>();
  live(0.5);
  const int home = GameMain::MyMapIndex;
  click("ClickAdmission");
  ASSERT_TRUE(comesTo(sandbox::Castle::map));
  live(1);
  EXPECT_FALSE(shows("_Text_CastleRanking")) << "nobody fights yet";
  ASSERT_TRUE(comes(Siege_State::Ing));
  live(1);
  EXPECT_TRUE(until([this] { return shows("_Text_CastleRanking"); }, 3));
  look("siege-camp");
  EXPECT_TRUE(GameMain::bPkMode);
  goTo(48, 50);
  ASSERT_TRUE(npc(whiteTiger));
  PlayerControl::ProcessObjClick(*npc(whiteTiger));
  PlayerControl::AttackToggle_New(true);
  EXPECT_TRUE(until([&] { return !npc(whiteTiger); }, 60));
  live(2.5);
  click("CurCastleWar_State", 2);
  EXPECT_EQ(text("Text_SinmulBuff_Char_1"), "홍길동") << "he carries its blessing";
  look("siege-blessed");

  with([](sandbox::World& world, sandbox::Character& me) {
    sandbox::take(sandbox::castleOf(world), world, me.guild->munpaUnique);
  });
  ASSERT_TRUE(comes(Siege_State::End));
  EXPECT_EQ(std::string(NetworkProcess::castleSaved._wcOwnerClanName), "새벽문");
  ASSERT_TRUE(comesTo(home));
  live(1);
  EXPECT_FALSE(GameMain::bPkMode) << "the fight is over";
  BaseScreenUI::panel<MenuCon>()->show();  // in peace no other way leads to his castle
  live(0.2);
  tap("Button_MunpaCastle");
  live(1);
  click("OnClickDeclaer");
  live(0.5);
  write("input_TradeTax", "7");
  write("input_TraningTax", "9");
  look("siege-rates");
  click("OnClick_DefenceCastleTariff");
  live(1);
  open<UICon_Tax>();
  live(1);
  EXPECT_EQ(text("_Text_TradingTax"), "7%");
  EXPECT_EQ(text("_Text_TraningTax"), "9%");
  EXPECT_TRUE(shows("_Button_GuildMembers"));
  look("siege-taxes");
}

TEST_F(PlayedSiege, WhoOnlyWatchesItSeesHowItGoesOnAndHasNoRankInIt) {
  with([](sandbox::World& world, sandbox::Character&) { sandbox::hastenSiege(world, 4); });
  auto& castle = open<UICon_Castle>();
  live(1);
  EXPECT_EQ(castle._Text_Proclamation.text(), "전쟁 선포");
  EXPECT_TRUE(until([&] { return castle._Text_Proclamation.text() == "공성 중"; }, 90)) << "while it stands open";
  castle.Close();

  foundGuild();
  with([](sandbox::World& world, sandbox::Character&) {
    sandbox::Castle& castle = sandbox::castleOf(world);
    sandbox::take(castle, world, castle.declared.begin()->first);
  });
  live(5);
  EXPECT_FALSE(shown<UICon_ConfirmWin_Reward>()) << "he isn't called to arms";
  ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_Reward>(); }, 180));
  EXPECT_EQ(text("Text_MainTitle"), "공성전 종료");
  EXPECT_EQ(text("Text_ConfirmTitle"), "");
}

TEST_F(PlayedSiege, AMasterDeclaresAndRulesFromTheOlderScreenToo) {
  foundGuild();
  with([](sandbox::World& world, sandbox::Character& me) {
    sandbox::guildOf(*world.playerOf(me.unique))->coins = 12'000'000;
    sandbox::hastenSiege(world, 4);
  });
  live(1);
  auto& screen = older::window<CastleUIContainer>();
  screen.Open();
  live(1);
  screen.CastleInfoContainer->ClickChallenge();
  auto& dialog = olderDialog<ConfirmManager>();
  dialog.Input_Coin = "10000000";
  dialog.ClickConfirm();
  live(1);
  look("older-castle");
  EXPECT_EQ(screen.CastleInfoContainer->ListItem_CastleChallenge_My->Text_MunpaName.text(), "새벽문");

  with([](sandbox::World& world, sandbox::Character& me) {
    sandbox::take(sandbox::castleOf(world), world, me.guild->munpaUnique);
    sandbox::castleOf(world).owner = me.guild->munpaUnique;
  });
  screen.Close();
  GameMain::dic_Castle.clear();
  screen.Open();
  live(1);
  screen.ClickMainTab(CastleUIContainer::CastleManage);
  live(1);
  EXPECT_EQ(screen.CastleManageContainer->Text_Tax_Coin.text(), "엽전 3,500,000(3,500,000)");
  look("older-taxes");
  screen.CastleManageContainer->ClickShareOut();
  live(0.5);
  tap("RightBtn");
  live(1);
  EXPECT_EQ(screen.CastleManageContainer->Text_Tax_Coin.text(), "엽전 0(3,500,000)") << "all is paid out";
}
}  // namespace
