#include "features/worldmap/older/WorldMpaUIContainer.h"

#include "core/Capacity.h"
#include "core/Items.h"
#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/dialogs/Questions.h"
#include "world/control/PlayerControl.h"

void WorldMpaUIContainer::ClickTab(int tab) { tab == 0 ? ClickWorldMap() : ClickMyPoint(); }
void WorldMpaUIContainer::ClickGoVillige(int map) { ClickLocalIcon(map); }
void WorldMpaUIContainer::ClickZoom() {
  bZoom = !bZoom;
  UICon_WorldMap::ClickZoom(bZoom ? 3 : 1);
}
void WorldMpaUIContainer::ClickFavoritesList() { tell("준비중입니다."); }
void WorldMpaUIContainer::ClickWarp() {
  if (!chosenWarp()) return;
  PlayerControl::ClearAllAction();
  if (player::isDead()) {
    toast("죽은상태에서는 워프할수 없습니다.");
    return Close();
  }
  UICon_WorldMap::ClickWarp();
}
void WorldMpaUIContainer::WarpResult() {
  PlayerControl::Init();
  PlayerControl::ClearAllAction();
  Close();
}

int WorldMpaUIContainer::GetWarpDiscountOrExtraCost(int cost) {
  int discount = 0;
  for (const auto& [unique, place] : GameMain::equipedItem) {
    const GameMain::Owned item = GameMain::owned(unique);
    const auto* values = item ? item.row->dicItem_Stats.find(int(Item_Option::ITO_WARP_DISCOUNT)) : nullptr;
    const size_t level = item ? size_t(item.item->reinforcement) : 0;
    if (values && level < values->size()) discount += (*values)[level];
  }
  return priceWith(cost, discount, GameMain::GetInvenWeight());
}
int WorldMpaUIContainer::priceWith(int cost, int discount, float load) {
  constexpr float overloaded = 0.7f;
  const int64_t price = cost - int64_t(cost) * discount / 100;
  return int(std::clamp<int64_t>(load >= overloaded ? price * 2 : price, 0, std::numeric_limits<int>::max()));
}
