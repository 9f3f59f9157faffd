#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "features/status/StatPoints.h"
#include "net/packets/Character.h"
#include "support/Client.h"
#include "ui/framework/UILock.h"
#include "ui/hud/HudPanel.h"
#include "world/effects/Effects.h"

namespace {
using P = BALANCE_POWER_PARTS32;
class Balance : public Client {
 protected:
  void SetUp() override { BaseScreenUI::build(); }
  static BalanceInfo with(std::initializer_list<std::pair<P, int>> parts) {
    BalanceInfo balance;
    for (const auto& [part, value] : parts) balance._i32PartsArray[size_t(part)] = value;
    return balance;
  }
  void balance(std::initializer_list<std::pair<P, int>> parts) { receive(SP_CharStat{.balanceInfo = with(parts)}); }
};

TEST_F(Balance, TheBaseStatsKeepTheirOwnOrder) {
  balance({{P::WIS, 30}, {P::CON, 40}, {P::BONUS_WIS, 3}, {P::BONUS_CON, 4}, {P::INCREASE_WEIGHT, 500}});
  const Stat& stat = PlayData::_Stat;
  EXPECT_EQ(stat.PlayerStat[size_t(CHARACTER_STAT::WIS)], 30);
  EXPECT_EQ(stat.PlayerStat[size_t(CHARACTER_STAT::CON)], 40);
  EXPECT_EQ(stat.BonusPoint[size_t(CHARACTER_STAT::WIS)], 3);
  EXPECT_EQ(stat.GetStat32(P::WIS), 30);
  EXPECT_EQ(stat.GetStat32(P::MAX), 0);
  EXPECT_EQ(stat.GetStat32(P(-1)), 0);
  EXPECT_EQ(GameMain::inventoryLimitWeight, 500 + 200 * GameMain::inventoryCnt);
}

TEST_F(Balance, ASwapOfEquipmentIsOneStepOfThePower) {
  balance({{P::BATTLE_POINT, 100}});
  EXPECT_EQ(text("Text_UpDownValue"), "▲ 100");
  PlayData::isChangeEquipment = true;
  balance({{P::BATTLE_POINT, 60}, {P::STR, 5}});  // the old weapon is off
  EXPECT_EQ(PlayData::power(), 100);
  EXPECT_EQ(PlayData::_Stat.PlayerStat[0], 5);
  balance({{P::BATTLE_POINT, 130}});
  EXPECT_EQ(text("Text_UpDownValue"), "▲ 30");
}

TEST_F(Balance, AChangeOfThePowerIsSeenForAMoment) {
  const auto effects = [] {
    std::vector<std::string> names;
    for (const EffectEndEvent* one : Scenes::all<EffectEndEvent>(false)) names.push_back(one->object().name);
    std::sort(names.begin(), names.end());
    return names;
  };
  balance({{P::BATTLE_POINT, 100}});
  balance({{P::BATTLE_POINT, 60}});
  EXPECT_EQ(text("Text_UpDownValue"), "▼ 40");
  EXPECT_EQ(effects(),
            (std::vector<std::string>{"UI_EFF_CurrentPower", "UI_EFF_CurrentPower", "UI_EFF_CurrentPower_Down"}))
      << "of the change before only the readout still shines";
  advance(4);
  EXPECT_EQ(text("Text_CurrentPower"), "60");
  EXPECT_TRUE(effects().empty());
  EXPECT_FALSE(shows("Text_UpDownValue"));
}

TEST_F(Balance, PlacedPointsAreAskedForAsTotals) {
  NetworkProcess::SendCharStatUp({13, 1, 2, 3, 4, 7}, 5);
  const auto asked = sent<CP_CharStatUp>();
  EXPECT_EQ(asked._iSTR, 13);
  EXPECT_EQ(asked._iCON, 3);
  EXPECT_EQ(asked._iWIS, 4);
  EXPECT_EQ(asked._iAddStat, 5);
  receive(SP_CharStatUp{.iResult = 1, .balanceInfo = with({{P::STR, 99}})});
  EXPECT_EQ(PlayData::_Stat.PlayerStat[0], 0) << "refused";
  EXPECT_FALSE(PlayerControl::IsUILocked());
  receive(SP_CharStatUp{.balanceInfo = with({{P::STR, 13}})});
  EXPECT_EQ(PlayData::_Stat.PlayerStat[0], 13);
}
}  // namespace
