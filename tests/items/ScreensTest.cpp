// The bag, the storage and what small widgets show of a thing.
#include "Bag.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "features/inventory/UICon_CS.h"
#include "features/inventory/UICon_ConfirmWin_SelectItemBox.h"
#include "features/inventory/UICon_Inven.h"
#include "features/inventory/UICon_SlotAdd.h"
#include "features/inventory/UICon_Storage.h"
#include "ui/badges/ItemBadges.h"

namespace {
struct ItemScreens : Bag {
  ItemScreens() { GameMain::mainQuest.iQuestIndex = 1000; }  // all is open
  Scope cell(int place) { return row(place, {&control("InfinitScroll")->object()}); }
};

TEST_F(ItemScreens, AnIconTellsWhatItShows) {
  ItemIcon_New& icon = SceneObject::create("icon", &UIManager::mainCanvas()->object()).add<ItemIcon_New>();
  const Scope here{&icon.object()};
  give(Sword, 1, 1, 7u << 13 | 1);
  icon.SetItemIcon(*item(1), enum_ItemIcon_Type::Equip);
  EXPECT_EQ(text("Text_Upgrade", here), "+7");
  EXPECT_TRUE(shows("Image_Lock", here));
  EXPECT_FALSE(shows("Image_Equip", here));

  give(Potion, 2, 10'001);
  icon.SetItemIcon(*item(2));
  EXPECT_EQ(text("Text_Up", here), "1만");
  EXPECT_FALSE(shows("Image_Lock", here)) << "nothing of the former item stays";
  icon.SetItemIcon(*item(2), enum_ItemIcon_Type::Item_Detail);
  EXPECT_EQ(text("Text_Up", here), "");

  me.level_ = 1;
  give(HeroSword, 3);
  icon.SetItemIcon(*item(3));
  EXPECT_TRUE(shows("Image_NotWearable", here));
  icon.SetItemIcon(0, false, 5);
  EXPECT_EQ(icon.itemInfo, nullptr);
  EXPECT_FALSE(shows("Image_ItemIcon", here));
  icon.SetSkill(999999, 1);
  EXPECT_FALSE(icon.activeSelf());
  icon.SetDirectly_Goods(enum_CostType::Gold, 10'000);
  EXPECT_EQ(text("Text_Up", here), "1" + tr("UI.ItemIcon.New.Ten.Thousand"));
}

TEST_F(ItemScreens, TheTimeThatAnItemLasts) {
  const auto S = tr("UI.TEXT_SEC"), M = tr("UI.TEXT_MIN"), H = tr("UI.TEXT_HOUR");
  const std::pair<uint32_t, std::string> cases[] = {
      {59, "59" + S}, {75, "1" + M + " 15" + S}, {605, "10" + M}, {3600, "1" + H}, {86400, ""}};
  for (const auto& [seconds, text] : cases) EXPECT_EQ(remainTimeText(seconds), text);
}

TEST_F(ItemScreens, TheBagShowsKindsAndASecondTapUses) {
  give(Sword, 1);
  give(Potion, 2, 5);
  give(Stone, 3, 5);
  open<UICon_Inven>();
  EXPECT_EQ(text("Text_SlotNum"), "3 / 120");
  click("ClickMainTab", 2);
  frames(2);
  EXPECT_EQ(text("Text_Up", cell(0)), "5");
  click("ClickListItem", cell(0));
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
  click("ClickListItem", cell(0));
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, 2u);
  receive(SP_ItemUse{.itemInfo = wire(Potion, 2, 4)});
  EXPECT_EQ(text("Text_Up", cell(0)), "4");
  UIManager::UIOpen(enum_UICon::UICon_Inven);
  frames(4);
  EXPECT_FALSE(shown<UICon_Inven>()) << "its button closes it, too";
}

TEST_F(ItemScreens, ASecondTapActsOnlyOnWhatTheDetailShows) {
  give(Sword, 1);
  give(HeroSword, 2);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  open<UICon_Inven>();
  const auto weapon = [&] {
    return Scope{&in<UICon_EquipMent>().object->need<UICon_EquipMent>().ArrayIcon[4].object()};
  };
  click("ClickListItem", cell(1));
  frames(5);
  click("ClickListItem", weapon());  // the same place, but it is the other sword's detail that shows
  frames(5);
  click("ClickListItem", cell(1));
  frames(5);
  EXPECT_EQ(sentCount<CP_Dequip>() + sentCount<CP_Equip>(), 0);
  click("ClickListItem", weapon());
  frames(5);
  click("ClickListItem", weapon());
  EXPECT_EQ(sent<CP_Dequip>().u64ItemUnique, 1u);
}

TEST_F(ItemScreens, WhatIsThrownAwayIsPickedAndConfirmed) {
  give(Sword, 1);
  give(Hat, 2);
  give(Sword, 3, 1, 1);  // locked
  open<UICon_Inven>();
  click("ClickDelete");
  frames(5);
  EXPECT_TRUE(shows("_image_Blur", cell(2)));
  for (int place : {0, 1, 2}) click("ClickListItem", cell(place));
  frames(1);
  EXPECT_TRUE(shows("Image_Check", cell(1)));
  click("ClickConfirm", 1);
  frames(5);
  GameMain::ItemDelete_New(2);  // gone while the player was asked
  tap("RightBtn");
  EXPECT_EQ(sent<CP_Item_Del>().u64ItemUnique, 1u);
  EXPECT_EQ(sentCount<CP_Item_Del_Bundle>(), 0);
  EXPECT_FALSE(shown<UICon_Confirm_TradeList>());
}

TEST_F(ItemScreens, ABetterHatIsMarkedUntilOneIsWorn) {
  give(Hat, 1);
  give(221, 2);
  open<UICon_Inven>();
  EXPECT_FALSE(shows("_image_Badge", cell(0)));
  EXPECT_TRUE(shows("_image_Badge", cell(1)));
  receive(SP_myEquip{.iEquipPos = 0, .u64ItemUnique = 1});
  EXPECT_FALSE(shows("_image_Badge", cell(1)));
  EXPECT_TRUE(shows("Image_Equip", cell(0)));
}

TEST_F(ItemScreens, SlotsAreBoughtInFives) {
  GameMain::inventoryCnt = 252;
  GameMain::Rubies = 100;
  open<UICon_Inven>();
  click("OpenSlotAdd");
  frames(4);
  EXPECT_EQ(text("_Text_WantSlot"), "255");
  click("ClickBuySlotAdd");
  EXPECT_EQ(sent<CP_Increace_Inventory>().iCount, 3);
  click("ClickSlotValue", 1);
  click("ClickBuySlotAdd");
  EXPECT_EQ(sentCount<CP_Increace_Inventory>(), 1) << "160 diamonds are needed";
}

TEST_F(ItemScreens, ABoxGivesWhatWasChosen) {
  give(702, 1, 3);
  GameMain::EquipAndUse(1);
  frames(5);
  click("ClickMax");
  click("ClickConfirm");  // of the number pad
  frames(5);
  click("ClickListItem", row(1));
  click("ClickConfirm");
  const auto asked = sent<CP_SelectItemBoxUse>();
  EXPECT_EQ(asked._i32ItemCount, 3);
  receive(SP_SelectItemBoxUse{._i32ItemCount = 2, ._i32SelectItemIndex = asked._i32SelectItemIndex});
  EXPECT_EQ(item(1)->qtx, 1);
  EXPECT_FALSE(shown<UICon_ConfirmWin_SelectItemBox>());
}

TEST_F(ItemScreens, TheStorageListsNoMoreThanCanBeCarried) {
  GameMain::warehouseItems_New.add(1, ItemLiveData_New::from(wire(Potion, 1, 10)));
  GameMain::warehouseItems_New.add(2, ItemLiveData_New::from(wire(Sword, 2)));
  give(Stone, 3, 95);
  GameMain::inventoryLimitWeight = 100;
  auto& storage = open<UICon_Storage>();
  storage.DeadItemAdd(1, 3);
  storage.DeadItemAdd(1, 99);
  EXPECT_EQ(text("Text_Cnt", in<class NpcShopDealListItem>()), "5") << "the bag holds no more";
  storage.DeadItemAdd(2, 1);
  EXPECT_EQ(toasts().back(), tr("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED"));
  click("ClickStorageProcess");
  frames(5);
  tap("RightBtn");
  const auto asked = sent<CP_STORAGE_TRADE_MANY>();
  EXPECT_EQ(asked.iType, 1);
  EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 5);
  EXPECT_EQ(asked.itemStorageSlot[1].u64ItemUnique, 0u);
}

TEST_F(ItemScreens, LostItemsArePagedThrough) {
  receive(SP_USE_CS_COUPON{._i32Type = 0});
  frames(4);
  EXPECT_EQ(sent<CP_CONTROL_CS_COUPON_PAGE>()._i32DType, -1);
  SP_CONTROL_CS_COUPON_PAGE page;
  for (int i = 0; i < 25; ++i) page._List_CSItem[size_t(i)] = wire(Sword, uint64_t(i + 1));
  receive(page);
  click("ClickNext");
  click("ClickNext");
  EXPECT_EQ(sentCount<CP_CONTROL_CS_COUPON_PAGE>(), 1) << "what came is shown first";
  click("ClickItem", in<ListItem_CSItem>());
  click("Confirm_Restore");
  frames(5);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_RESTORE_CS_ITEM>()._ui64Unique, 21u);
}
}  // namespace
