// Pictures of the screens, to look at: see support/Pictures.h
#include "Bag.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "features/inventory/UICon_CS.h"
#include "features/inventory/UICon_ConfirmWin_SelectItemBox.h"
#include "features/inventory/UICon_Inven.h"
#include "features/inventory/UICon_SlotAdd.h"
#include "features/inventory/UICon_Storage.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "support/Pictures.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
struct Pictures : PicturesOf<Bag> {
  void prepare() override {
    GameMain::mainQuest.iQuestIndex = 1000;
    uint64_t unique = 1;
    for (int index : {101, 111, 201, 202, 203, 204, 211, 213, 221, 301, 302, 303, 311, 402, 501, 503, 601, 602, 702}) {
      give(index, unique, index < 300 ? 1 : 37 * int(unique),
           index < 300 ? uint32_t(unique % 9) << 13 : unique % 5 == 0);
      ++unique;
    }
    GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
    GameMain::wear(3, ItemEquipPos_New::ITEM_POS_CAP);
    GameMain::wear(8, ItemEquipPos_New::ITEM_POS_NOMAL_RING);
    for (int index : {104, 301, 504, 541}) {
      GameMain::warehouseItems_New.add(unique, ItemLiveData_New::from(wire(index, unique, index < 300 ? 1 : 12)));
      ++unique;
    }
  }
};
TEST_F(Pictures, OfAllScreens) {
  open<UICon_Inven>();
  click("ClickListItem", row(9, {&control("InfinitScroll")->object()}));
  frames(5);
  save("bag");
  UIManager::UIOpen_DetailItem(*item(2), enum_UICon_Item_DetailOpenType::Inventory);
  frames(5);
  save("detail-sword");
  click("ClickButton", int(enum_DetailButton::Compare), in<ItemDetailCon_Base>());
  save("detail-compare");
  click("ClickCheckUtillIcon", 2, in<ItemDetailCon_Base>());
  click("ClickButton", int(enum_DetailButton::DetailButton_DeleteItem), in<ItemDetailCon_Base>());
  frames(5);
  save("question");
  back();
  UIManager::UIOpen_DetailItem(*item(4), enum_UICon_Item_DetailOpenType::Inventory);
  frames(5);
  click("ClickButton", int(enum_DetailButton::SetOption), in<ItemDetailCon_Base>());
  click("ClickCheckUtillIcon", 2, in<ItemDetailCon_Base>());
  save("detail-set");
  UIManager::UIOpen_DetailItem(*item(11), enum_UICon_Item_DetailOpenType::Inventory);
  frames(5);
  click("ClickButton", int(enum_DetailButton::DetailButton_DeleteItem), in<ItemDetailCon_Base>());
  frames(5);
  save("how-many");
  back();
  click("ClickDelete");
  frames(5);
  for (int place : {1, 3, 4, 5}) click("ClickListItem", row(place, {&control("InfinitScroll")->object()}));
  save("bag-delete");
  UIManager::UIClose(enum_UICon::UICon_Confirm_TradeList);
  UIManager::UIOpen_UICon_Confirm_Result({101, 301, 501}, {false, false, false}, {1, 20, 3}, "결과",
                                         {{enum_CostType::Coin, 12'000u}});
  frames(5);
  save("result");
  back();
  withScreen<UICon_MiniInven>(
      [](auto& picker) { picker.Open_For_EnchantMaterial(UICon_MiniInven::Enchants::Equipment, true, 0, {}); });
  frames(5);
  save("picker");
  back();
  click("OpenSlotAdd");
  frames(4);
  save("slots");
  UIManager::AllUIClose(false);
  auto& storage = open<UICon_Storage>();
  storage.DeadItemAdd(21, 5);
  save("storage");
  for (auto [number, name] : {std::pair(20, "storage-detail"), std::pair(2, "storage-detail-bag")}) {
    UIManager::UIOpen_DetailItem(
        *GameMain::ownedAnywhere(uint64_t(number)),
        number == 20 ? enum_UICon_Item_DetailOpenType::Storage_Storage : enum_UICon_Item_DetailOpenType::Storage_Inven);
    frames(5);
    save(name);
  }
  storage.ClickAllInvenMode(1);
  save("storage-many");
  UIManager::AllUIClose(false);
  withScreen<UICon_ConfirmWin_SelectItemBox>([](auto& window) { window.Set(19, 2); });
  frames(5);
  save("box");
  UIManager::AllUIClose(false);
  receive(SP_USE_CS_COUPON{});
  frames(5);
  SP_CONTROL_CS_COUPON_PAGE page;
  for (int i = 0; i < 12; ++i)
    page._List_CSItem[size_t(i)] = wire(i % 2 ? 101 : 111, uint64_t(i + 100), 1, uint32_t(i) << 13);
  receive(page);
  click("ClickItem", in<ListItem_CSItem>());
  save("recovery");
}
}  // namespace
