// A newcomer with his first stones, on the local operator's server.
#include "core/Growth.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "features/eightstones/UICon_EightStone.h"
#include "login/Played.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Modes.h"

namespace {
class PlayedStones : public Played {
 protected:
  static int blow() { return PlayData::_Stat.GetStat32(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER); }
};

TEST_F(PlayedStones, WhatIsWornCountsAtOnceAndIsThereNextTime) {
  constexpr int first = 1;
  EXPECT_EQ(eightstones::held(first), 6);
  EXPECT_TRUE(BadgeManager_New::Dic_EightStorn_Index.empty());  // he has had them all along
  BaseScreenUI::UIOpen(enum_UICon::UICon_EightStone);
  ASSERT_TRUE(until([] { return shown<UICon_EightStone>() != nullptr; }));
  look("stones");
  const int before = blow(), power = PlayData::power();
  click("AutoEquiment");
  ASSERT_TRUE(until([this] { return eightstones::on(eightstones::Black).size() == 5 && !shows("Panel_Lock"); }));
  look("stones-worn");
  EXPECT_GT(blow(), before);
  EXPECT_GT(PlayData::power(), power);
  shown<UICon_EightStone>()->List->ClickListItem(2);
  live(0.5);
  look("stones-detail");
  click("ClickMainTab", 1, in<UICon_EightStone>());
  click("AutoAddPageData");
  live(0.5);
  look("stones-synthesis");
  click("ClickSynthesisRate");
  live(0.5);
  look("stones-odds");

  const std::vector<int> worn = eightstones::worn();
  GameMain::listEightStone_RegistData.clear();  // another device knows none of them
  losesHisLine(1001);
  EXPECT_EQ(eightstones::worn(), worn);
  EXPECT_TRUE(shows("Button_QuickEightStone"));

  const CharId who = PlayData::_CharUnique;
  resetStates(Life::Character);
  PlayData::_CharUnique = who;
  EXPECT_EQ(eightstones::worn(), worn) << "not every server says it";
}
}  // namespace
