#include "ui/dialogs/ItemPictures.h"

#include "support/Client.h"
#include "ui/items/ItemIcon_New.h"

namespace {
TEST_F(Client, APriceShowsItsPictureAndAnUnknownItemNothing) {
  SceneObject& slot = SceneObject::create("slot", &UIManager::mainCanvas()->object());
  constexpr int rare = 4;
  slot.need<ItemIcon_New>().SetGradeBg(rare);  // of what it showed before
  UIManager::SetCoinItemIcon(slot, enum_CoinType::Coin, 0, false, 12000);
  EXPECT_EQ(control("Image_GradeBg", {&slot})->spriteName, "UI_Grade_01");
  EXPECT_EQ(control("Image_ItemIcon", {&slot})->spriteName, "Goods_00");
  EXPECT_EQ(text("Text_Up", {&slot}), "1만");
  UIManager::SetCoinItemIcon(slot, enum_CoinType(9), 0, false, 1);
  EXPECT_EQ(text("Text_Up", {&slot}), "1만");
  UIManager::SetCoinItemIcon(slot, enum_CoinType::SANGPYEONGTONGBO, 0, false, 7);  // it has no picture
  EXPECT_EQ(text("Text_Up", {&slot}), "7");
  UIManager::SetCoinItemIcon(slot, enum_CoinType::Item, 999999, false, 1);
  EXPECT_FALSE(slot.activeSelf());
}
}  // namespace
