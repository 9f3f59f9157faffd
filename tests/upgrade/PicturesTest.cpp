// Pictures of the smith's, to look at: see support/Pictures.h
#include "Smith.h"
#include "core/PlayerState.h"
#include "support/Pictures.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
struct SmithPictures : PicturesOf<Smith> {
  void prepare() override {
    uint64_t unique = 1;
    for (const int index : {101, 111, 201, 202, 203, 204, 211, 212, 213, 216, 241}) {
      ItemInfo_New info = wire(index, unique, 1, uint32_t(unique * 3 % 10) << 13 | 1u << 17);
      info._ui32Identity = 1 | 2u << 8 | 3u << 16 | 3u << 24 | 3u << 26;
      GameMain::inventoryItems_New.set(unique++, ItemLiveData_New::from(info));
    }
    for (const int index : {501, 502, 503, 506, 507, 511, 531, 532}) give(index, unique++, 12);
    GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
    GameMain::inventoryCnt = 120;
  }
  void on(UpgradeTab tab, std::initializer_list<uint64_t> chosen) {
    screen().ClickMainTap(int(tab));
    for (const uint64_t unique : chosen) screen().ClickListItem(*item(unique));
  }
};

TEST_F(SmithPictures, OfAllTabs) {
  visit();
  save("empty");
  on(UpgradeTab::Upgrade, {1});
  save("options");
  on(UpgradeTab::Upgrade, {5});
  save("enchant");
  click("MiniInvenOpen", in<UpgradeCon_Base>());
  frames(5);
  save("stones");
  UIManager::UIClose(enum_UICon::UICon_MiniInven);
  press();
  advance(0.6);
  save("hammering");
  advance(0.5);
  save("blow");
  advance(1.5);
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 6});
  advance(0.1);
  save("success");
  advance(1.5);
  save("reward");
  back();
  screen().ClickTapInventory(1);
  save("cash");
  on(UpgradeTab::Ring_Enchant, {10, 17});
  save("ring");
  on(UpgradeTab::Reforge, {5, 15});
  save("reforge");
  press();
  receive(SP_ITEM_REFORGE{.i32Detail = 2});
  advance(0.3);
  save("reforging");
  advance(3);
  on(UpgradeTab::FiveGemUpgrade, {5, 18});
  save("gems");
  on(UpgradeTab::GemCombine, {18, 18, 18, 19});
  save("combine");
}
}  // namespace
