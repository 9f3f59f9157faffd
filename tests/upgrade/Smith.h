#pragma once
#include "../items/Bag.h"
#include "core/Wallet.h"
#include "engine/base/Lists.h"
#include "engine/services/Preferences.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "net/packets/ItemUpgrade.h"

// A player who has gone to better what he owns.
class Smith : public Bag {
 protected:
  Smith() {
    GameMain::money = 100'000;
    Preferences::remove("UICon_Upgrade_EffSkip");
  }
  // `item` at a level, and whatever else the words of the server say of it.
  static void own(int item, uint64_t unique, int level = 0, uint32_t detail = 0) {
    give(item, unique, 1, uint32_t(level) << 13 | detail);
  }
  void visit(uint64_t unique = 0) {
    UIManager::UIOpen_Upgrade(unique);
    frames(5);
  }
  UICon_Upgrade& screen() { return *shown<UICon_Upgrade>(); }
  void press() {
    click<UICon_Upgrade>("ClickFuntionButton");
    frames(4);
  }
  bool told(const char* key) {
    const std::vector<std::string> all = toasts();
    return holds(all, tr(key));
  }
  enum Stones { Lowering = 507, Charm = 503, ReforgeStone = 506, RingStone = 511, Gem = 531 };
};
