// A castle as the guilds around it see it.
#include "core/ServerTime.h"
#include "engine/base/Log.h"
#include "features/castle/Declarations.h"
#include "features/castle/UICon_Castle.h"
#include "features/guild/GuildMessages.h"
#include "net/packets/Session.h"
#include "support/Field.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
struct Castles : Field {
  static constexpr uint32_t now = 1'800'000'000, ours = 900;
  Castles() {
    GameMain::SetServerTime(now);
    joinGuild(ours, "청룡문");
    GameMain::munpa_Coin = 2'500;
    GameMain::munpa_Level = 3;
  }
  void inform(int phase, uint32_t battleIn = 25 * 3600) {
    receive(SP_VOVADU_CASTLE_INFO{.ui32BattleStartTimeStmap = now + battleIn,
                                  .i32CastleBattleType = 1,
                                  .stSaveData = {._i32CastleIndex = 1, ._eState = phase}});
  }
};

TEST_F(Castles, AreAskedAboutOnceAndExplained) {
  receive(SP_UI_OPEN{.i32UINumber = int(enum_UICon::UICon_Castle)});
  frames(4);
  EXPECT_EQ(sentCount<CP_VOVADU_CASTLE_INFO>(), 1);
  EXPECT_EQ(sentCount<CP_VOVADU_CASTLE_DECLARE_LIST>(), 1);
  UIManager::UILock_Off();
  Log::forget();
  tap("Button_Guides");
  const auto lines = Log::recent();
  EXPECT_TRUE(std::ranges::any_of(lines, [](const Log::Line& one) { return one.text.starts_with("OpenGuide"); }));
}

TEST_F(Castles, ShowWhoDeclaredWarAndTakeADeclaration) {
  open<UICon_Castle>();
  inform(2);
  EXPECT_EQ(shown<UICon_Castle>()->_Text_Day.text(), "1일 1시간 뒤 전투 시작");
  SP_VOVADU_CASTLE_DECLARE_LIST list;
  list.stDeclareInfo[0] = {._ui32Clanunique = ours, ._i64DeclareCost = 2000, ._wcClanName = "청룡문"};
  list.stDeclareInfo[1] = {._ui32Clanunique = 5, ._i64DeclareCost = 9000, ._wcClanName = "백호문"};
  list.stDeclareInfo[2] = list.stDeclareInfo[0];
  receive(list);
  const auto* screen = shown<UICon_Castle>();
  EXPECT_EQ(screen->_ListItem_MyMunpaRanking->_Text_Ranking.text(), "2");

  tap("_Button_Proclamation");
  EXPECT_EQ(sent<CP_VOVADU_CASTLE_DECLARE_UI>().i32CastleIndex, 1);
  receive(SP_VOVADU_CASTLE_DECLARE_UI{.i32CurretDeclareCnt = 5, .i32MaxDeclareCnt = 9});
  frames(4);
  click("ClickMax");
  EXPECT_EQ(text("_Text_CurProclamationValue"), "2,000") << "the guild can pay for two";
  tap("Button_BuyTry");
  frames(4);
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_VOVADU_CASTLE_DECLARE>().i32DeclareCost, 2000);
  receive(SP_VOVADU_CASTLE_DECLARE{.i64MunpaCoin = 500});
  EXPECT_EQ(GameMain::munpa_Coin, 500);
  UIManager::Confirm_CastleProclamation(1, 5, 9);
  frames(4);
  EXPECT_FALSE(shown<UICon_Confirm_Proclamation>()) << "not one more can be paid";
}

TEST_F(Castles, LetInOnlyWhoMayFight) {
  open<UICon_Castle>();
  for (const auto& [phase, open] : {std::pair{1, false}, {2, true}, {3, false}, {4, true}, {5, false}, {7, false}}) {
    inform(phase);
    EXPECT_EQ(control("_Button_Proclamation")->touchable, open) << phase;
  }
  inform(1, 0);
  EXPECT_EQ(shown<UICon_Castle>()->_Text_Day.text(), "-") << "no battle is ahead";
}
}  // namespace
