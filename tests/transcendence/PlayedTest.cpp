// The highest transcendence, played against the local operator until the sword has risen.
#include "core/Items.h"
#include "features/chat/Lines.h"
#include "features/transcendence/UICon_TranscendenceItem.h"
#include "features/upgrade/UpgradeMessages.h"
#include "login/Played.h"

namespace {
struct Rising : Played {
  static constexpr int steelSword = 131, heroSword = 111, stone = 501, jade = 604;
  void enchant(int item) {  // all that he has, by a step
    for (const uint64_t one : GameMain::CheckAllInvenItemUniuqe(item)) {
      if (GameMain::inventoryItems_New.at(one).reinforcement > 0) continue;
      NetworkMain::ItemUpgrade(one, GameMain::GetItemUnique(stone), false);
      ASSERT_TRUE(until([] { return !PlayerControl::IsUILocked(); }));
    }
  }
  void attempt() {
    UIManager::UIOpen(enum_UICon::UICon_TranscendenceItem);
    ASSERT_TRUE(until([] { return shown<UICon_TranscendenceItem>(); }));
    shown<UICon_TranscendenceItem>()->choose(1);
    live(0.5);
    for (const auto& place : shown<UICon_TranscendenceItem>()->_TranscendenceItemCon->_TranscendenceMaterialItemCon) {
      place->SelectItem();
      live(0.5);
      click("ClickListItem", row(0, {&control("_infinitScroll")->object()}));
      tap("_Button_Confirm");
      live(0.2);
    }
    tap("_TranscendenceButton");
    ASSERT_TRUE(until([&] { return control("_Text_NewStep") || control("_Text_Distroy"); }));
    click("ClickConfirm");
    UIManager::UIClose(enum_UICon::UICon_TranscendenceItem);
    live(0.5);
  }
};

TEST_F(Rising, EverybodyHearsOfAHeroSword) {
  constexpr int empty = 4, earn = 10;
  order(empty, -1);
  order(earn, 1'000'000);
  give(stone, 60);
  for (int tries = 0; tries < 20 && !GameMain::CheckInvenItem(heroSword); ++tries) {
    give(steelSword, 3);
    give(jade, 5);
    enchant(steelSword);
    attempt();
  }
  ASSERT_TRUE(GameMain::CheckInvenItem(heroSword));
  bool heard = false;
  for (const auto& [key, line] : UIManager::dic_ChatData)
    heard |= line.strChat.find("+1 용천검</color> 초월에 성공했습니다") != std::string::npos;
  EXPECT_TRUE(heard);
}
}  // namespace
