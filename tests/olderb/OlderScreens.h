#pragma once
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "net/packets/Inventory.h"
#include "support/Field.h"
#include "ui/framework/OlderWindows.h"

// A player on the field, before the older screens. Nothing may fail in them.
class OlderScreens : public Field {
 protected:
  static constexpr uint32_t now = 1'800'000'000;
  OlderScreens() {
    GameMain::SetServerTime(now);
    GameMain::Money = 100'000;
    GameMain::inventoryCnt = 40;
    GameMain::inventoryLimitWeight = 100'000;
    Log::forget();
  }
  ~OlderScreens() override {
    for (const Log::Line& line : Log::recent()) EXPECT_NE(line.type, LogType::Exception) << line.text << line.stack;
  }
  template <class Window>
  Window& opened() {
    Window& window = older::window<Window>();
    window.Open();
    frames(4);
    return window;
  }
  void answer(bool yes) {
    frames(4);
    tap(yes ? "RightBtn" : "LeftBtn");
    frames(3);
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
