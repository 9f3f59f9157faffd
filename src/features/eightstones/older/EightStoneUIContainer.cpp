#include "features/eightstones/older/EightStoneUIContainer.h"

#include "core/Growth.h"
#include "ui/framework/OlderWindows.h"

void EightStoneUIContainer::onBuilt() {
  UICon_EightStone::onBuilt();
  SynthesisCon->kinds = 4;
  older::stand(*Buttons, {0, 1}, {690, -6});
  Buttons->show();
}
void EightStoneButtons::ClickAutoRegist() {
  constexpr int wears = 1;
  Array<int32_t, eightstones::places> best;
  for (const auto& [stone, held] : GameMain::dicEightStone_HoldData) {
    const auto* its = eightstones::row(stone);
    if (!its || held.iESCnt < 1) continue;
    int32_t& there = best[size_t(its->iES_EquipLoc)];
    if (stone > std::max<int>(there, eightstones::wornAt(its->iES_EquipLoc))) there = stone;
  }
  if (std::any_of(best.begin(), best.end(), [](int stone) { return stone != 0; }))
    NetworkMain::EightStoneRegist(wears, best);
}
