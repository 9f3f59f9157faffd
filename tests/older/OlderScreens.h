#pragma once
#include "OlderWindows.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "net/packets/Inventory.h"
#include "support/Field.h"

// A player on the field.
class OlderScreens : public OlderWindows<Field> {
 protected:
  static constexpr uint32_t now = 1'800'000'000;
  OlderScreens() {
    GameMain::SetServerTime(now);
    GameMain::money = 100'000;
    GameMain::inventoryCnt = 40;
    GameMain::inventoryLimitWeight = 100'000;
    Log::forget();
  }
  static void give(int index, uint64_t unique, int count = 1, uint32_t level = 0) {
    GameMain::inventoryItems_New.set(
        unique, ItemLiveData_New::from(ItemInfo_New{
                    .iIndex = index, ._ui32Count = count, .dwDetailTwo = level << 13, .i64unique = unique}));
  }
  static int logged(const std::string& text) {
    int count = 0;
    for (const Log::Line& line : Log::recent()) count += line.text.find(text) != line.text.npos;
    return count;
  }
  enum Item { Sword = 101, HeroSword = 111, Potion = 301 };
};
