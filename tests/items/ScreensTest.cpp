// The bag, the storage and what small widgets show of a thing.
#include "../support/Toasts.h"
#include "Bag.h"
#include "core/CharacterMessages.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ScreenHooks.h"
#include "core/ServerTime.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "devtools/Finger.h"
#include "features/inventory/UICon_CS.h"
#include "features/inventory/UICon_ConfirmWin_SelectItemBox.h"
#include "features/inventory/UICon_Inven.h"
#include "features/inventory/UICon_SlotAdd.h"
#include "features/inventory/UICon_Storage.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "features/meridians/Meridians.h"
#include "startup/DataHolder.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Markers.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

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
  EXPECT_FALSE(shows("_Eff_TranscendenceItem", here));

  give(Potion, 2, 10'001);
  icon.SetItemIcon(*item(2));
  EXPECT_EQ(text("Text_Up", here), "1만");
  EXPECT_FALSE(shows("Image_Lock", here)) << "nothing of the former item stays";
  icon.SetItemIcon(*item(2), enum_ItemIcon_Type::Item_Detail);
  EXPECT_EQ(text("Text_Up", here), "");

  me.level_ = 1;
  give(HeroSword, 3, 1, 7u << 13);
  icon.SetItemIcon(*item(3));
  EXPECT_TRUE(shows("Image_NotWearable", here));
  EXPECT_TRUE(shows("_Eff_TranscendenceItem", here));
  icon.SetItemIcon(0, false, 5);
  EXPECT_EQ(icon.itemInfo, nullptr);
  EXPECT_FALSE(shows("Image_ItemIcon", here));
  icon.SetSkill(999999, 1);
  EXPECT_FALSE(icon.activeSelf());
  icon.SetDirectly_Goods(enum_CostType::Gold, 10'000);
  EXPECT_EQ(text("Text_Up", here), "1" + tr("UI.ItemIcon.New.Ten.Thousand"));
}

TEST_F(ItemScreens, WhatAnItemIsGoesWithTheListThatShowsIt) {
  ItemIcon_New& icon = SceneObject::create("icon", &UIManager::mainCanvas()->object()).add<ItemIcon_New>();
  const auto look = [&] {
    icon.show();
    icon.SetItemIcon(Sword, false, 0);
    icon.ClickItemIcon();
    frames(5);
  };
  look();
  icon.SetItemIcon(Sword, false, 0);
  frames(2);
  EXPECT_TRUE(shown<UICon_Item_Detail>()) << "the list was only drawn anew";
  icon.SetItemIcon(Hat, false, 0);
  frames(2);
  EXPECT_FALSE(shown<UICon_Item_Detail>()) << "it shows the next page";
  look();
  UIManager::UIOpen_DetailItem(Hat, false, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
  icon.hide();
  frames(2);
  EXPECT_TRUE(shown<UICon_Item_Detail>()) << "the chat has told him of another item";
  look();
  icon.object().destroy();
  frames(2);
  EXPECT_FALSE(shown<UICon_Item_Detail>());
}
TEST_F(ItemScreens, WhatHasGoneByItselfCanStillBeReadOf) {
  UIManager::ConfirmWin_Reward(
      "보상", "출석", [] {}, {Sword}, {false}, {1}, enum_CostType::Coin, 0, 0);
  advance(2);
  tap("ItemIcon0");
  advance(5);
  EXPECT_FALSE(shows("Text_Countdown"));
  EXPECT_TRUE(shown<UICon_Item_Detail>());
}

TEST_F(ItemScreens, TheTimeThatAnItemLasts) {
  const auto S = tr("UI.TEXT_SEC"), M = tr("UI.TEXT_MIN"), H = tr("UI.TEXT_HOUR");
  const std::pair<uint32_t, std::string> cases[] = {
      {59, "59" + S}, {75, "1" + M + " 15" + S}, {605, "10" + M}, {3600, "1" + H}, {86400, ""}};
  for (const auto& [seconds, text] : cases) EXPECT_EQ(remainTimeText(seconds), text);

  constexpr int fairPotion = 313;  // lasts a week
  for (const uint64_t unique : {1, 2}) {
    ItemInfo_New potion = wire(fairPotion, unique);
    potion.endTimeStamp = GameMain::GetTImestampNowRealTime() + (unique == 1 ? 7000 : 200'000);
    GameMain::inventoryItems_New.set(unique, ItemLiveData_New::from(potion));
  }
  open<UICon_Inven>();
  EXPECT_EQ(text("_Text_RemainTime", cell(0)), "1" + H);
  EXPECT_FALSE(shows("_Text_RemainTime", cell(1))) << "more than a day is left";
  click("ClickListItem", cell(0));
  frames(5);
  EXPECT_FALSE(shows("_Text_RemainTime", cell(0))) << "there stands what a tap does";
  back();
  EXPECT_TRUE(shows("_Text_RemainTime", cell(0)));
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

TEST_F(ItemScreens, WhoTapsOnAndOnUsesUpNothingElse) {
  give(Gainer, 1);
  give(Potion, 2);
  give(Sword, 3);
  give(Hat, 4);
  open<UICon_Inven>();
  advance(0.5);
  Finger finger([this] { frame(); }, 0.02);
  const auto taps = [&](int count, int place = 0) {
    for (int i = 0; i < count; ++i) finger.tapAt(cell(place).object->screenRect().center()), advance(0.2);
    return sentCount<CP_ItemUse>();
  };
  EXPECT_EQ(taps(2), 1);
  receive(SP_ItemUse{.itemInfo = wire(Gainer, 1, 0)});
  EXPECT_EQ(held(), (std::vector<uint64_t>{2, 3, 4}));
  EXPECT_EQ(taps(4), 1);
  EXPECT_TRUE(shown<UICon_Inven>()->isSelected(2)) << "he sees what lies there now";
  advance(0.5);
  EXPECT_EQ(taps(1), 2);
  receive(SP_ItemUse{.itemInfo = wire(Potion, 2, 0)});
  taps(2, 1);
  EXPECT_EQ(sentCount<CP_Equip>(), 1) << "elsewhere each of his taps counts";
}

TEST_F(ItemScreens, ASecondTapActsOnlyOnWhatTheDetailShows) {
  GameMain::mainQuest.iQuestIndex = 1;  // while the guide's quests hold the other buttons, too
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
  for (int tap = 0; tap < 2; ++tap) {
    click("ClickListItem", cell(1));
    frames(5);
  }
  EXPECT_EQ(sent<CP_Equip>().u64ItemUnique, 2u);
}

TEST_F(ItemScreens, WhatWasTakenOutOfAQuickSlotCanGoToAnother) {
  give(Potion, 1, 9);
  GameMain::quickSlotItem.set(0, {1, Potion, 1, 0});
  GameMain::quickSlotItem.set(1, {});
  open<UICon_Inven>();
  click("ClickListItem", cell(0));
  frames(5);
  const SceneObject& sheet = shown<UICon_Item_Detail>()->object();
  const Scope first{&*sheet.descendant("Slot0")}, second{&*sheet.descendant("Slot1")};
  click("ClickSlot", first);
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Delete);
  receive(SP_QuickSlot{.type = CP_QuickSlot::Delete, .SlotNum = 0});
  EXPECT_FALSE(shows("ItemIcon", first));
  click("ClickSlot", second);
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::RegistItem);
}

TEST_F(ItemScreens, TheBagShowsWhereAThingIsWorn) {
  give(Ring, 1);
  give(Hat, 2);
  const auto& worn = *open<UICon_Inven>()._Rect_Equip_Ment;
  const auto marked = [&](ItemEquipPos_New place) { return worn.ArrayIcon[size_t(place)].Image_Selected.shown(); };
  click("ClickListItem", cell(0));
  frames(5);
  EXPECT_TRUE(worn.Accessories.shown() && marked(ItemEquipPos_New::ITEM_POS_NOMAL_RING));
  click("ClickListItem", cell(1));
  frames(5);
  EXPECT_TRUE(worn.Equipment.shown() && marked(ItemEquipPos_New::ITEM_POS_CAP));
  receive(SP_myEquip{.iEquipPos = int(ItemEquipPos_New::ITEM_POS_CAP), .u64ItemUnique = 2});
  EXPECT_FALSE(marked(ItemEquipPos_New::ITEM_POS_CAP)) << "nothing is selected any more";

  click("ClickListItem", Scope{&worn.ArrayIcon[0].object()});
  EXPECT_TRUE(UIManager::Image_ShowFuntion);
  GameMain::equipedSet_New[1].add(1, ItemEquipPos_New::ITEM_POS_NOMAL_RING);
  receive(SP_USER_PRESET{.i32PresetNumber = 1});
  EXPECT_FALSE(UIManager::Image_ShowFuntion) << "an empty place has nothing to put on";
  EXPECT_TRUE(worn.Equipment.shown()) << "another set leaves the page open that he looks at";
  for (const int set : {1, 2}) click("ClickPreSet", set);
  EXPECT_EQ(sent<CP_Equip_Set>().iSetNum, 2);
  EXPECT_EQ(sentCount<CP_Equip_Set>(), 1) << "one he wears already";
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
  BadgeManager_New::Change_InventoryItem(1, false);  // it has just come
  open<UICon_Inven>();
  EXPECT_FALSE(shows("_image_Badge", cell(0)));
  EXPECT_TRUE(shows("_image_Badge", cell(1)));
  receive(SP_myEquip{.iEquipPos = 0, .u64ItemUnique = 1});
  EXPECT_FALSE(shows("_image_Badge", cell(1)));
  EXPECT_TRUE(shows("Image_Equip", cell(0)));
}

TEST_F(ItemScreens, ANewLevelOpensAnItemWhileHeLooksAtIt) {
  me.level_ = 1;
  give(HeroSword, 1);
  open<UICon_Inven>();
  EXPECT_TRUE(shows("Image_NotWearable", cell(0)));
  NetworkProcess::LevelUp_New(50);
  frames(2);
  EXPECT_FALSE(shows("Image_NotWearable", cell(0)));
}

TEST_F(ItemScreens, WhoeverGetsAnotherBodySeesItAtOnce) {
  const char* const body = R"({"children": []})";
  Package& portraits = DataHolder::Instance().AssetBundle_Prefab_Spine;
  portraits = ContentPackage::open(
      ContentPackage::pack({{"Spine_Pc_0001(S)", "template", body}, {"Spine_Pc_0002(S)", "template", body}}));
  me.originPcIndex_ = 1;
  const auto& place = open<UICon_Inven>()._Rect_Equip_Ment->_SpineCon.object();
  me.originPcIndex_ = 2;
  screen::updatePortrait();
  frames(3);
  EXPECT_FALSE(place.child("Spine_Pc_0001(S)")->activeSelf());
  EXPECT_TRUE(place.child("Spine_Pc_0002(S)")->activeSelf());
  portraits = nullptr;
}

TEST_F(ItemScreens, SlotsAreBoughtInFives) {
  GameMain::inventoryCnt = 252;
  GameMain::rubies = 100;
  open<UICon_Inven>();
  click("OpenSlotAdd");
  frames(4);
  EXPECT_EQ(text("_Text_WantSlot"), "252");
  click("ClickBuySlotAdd");
  EXPECT_EQ(sentCount<CP_Increace_Inventory>(), 0) << "as many as there are";
  click("ClickSlotValue", 1);
  EXPECT_EQ(text("_Text_WantSlot"), "255");
  click("ClickBuySlotAdd");
  EXPECT_EQ(sent<CP_Increace_Inventory>().iCount, 3);
  click("ClickSlotValue", 1);
  click("ClickBuySlotAdd");
  EXPECT_EQ(sentCount<CP_Increace_Inventory>(), 1) << "160 diamonds are needed";
}

TEST_F(ItemScreens, ABoxGivesWhatWasChosen) {
  auto& box = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(702);
  box._i32Client_ETCOption = 1 << int(enum_Item_ETC_Option::Multy_Use);
  give(702, 1, 3);
  GameMain::EquipAndUse(1);
  frames(5);
  click("ClickMax");
  click("ClickConfirm");  // of the number pad
  frames(5);
  EXPECT_EQ(shown<UICon_ConfirmWin_SelectItemBox>()->Content.row(1)->itemIcon->UpOrCnt, 50) << "in each of them";
  click("ClickListItem", row(1));
  click("ClickConfirm");
  const auto asked = sent<CP_SelectItemBoxUse>();
  EXPECT_EQ(asked._i32ItemCount, 3);
  receive(SP_SelectItemBoxUse{._i32ItemCount = 2, ._i32SelectItemIndex = asked._i32SelectItemIndex});
  EXPECT_EQ(item(1)->qtx, 1);
  EXPECT_NE(lastToast().find(" 100개"), std::string::npos) << "two boxes of fifty: " << lastToast();
  EXPECT_FALSE(shown<UICon_ConfirmWin_SelectItemBox>());
}

struct StorageLists : ItemScreens {
  StorageLists() {
    store(Potion, 1, 10);
    store(Sword, 2);  // weighs 20
    give(Stone, 3, 95);
  }
  static void store(int index, uint64_t unique, int count = 1) {
    GameMain::warehouseItems_New.set(unique, ItemLiveData_New::from(wire(index, unique, count)));
  }
  UICon_Storage& openWithRoom(int room) {
    GameMain::inventoryLimitWeight = 95 + room;
    return open<UICon_Storage>();
  }
  std::string listed() const { return text("Text_Cnt", in<class NpcShopDealListItem>()); }
};

TEST_F(StorageLists, NoMoreThanTheBagCarries) {
  constexpr int all = 99'999;
  const std::string tooHeavy = tr("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED"), full = tr("SYSTEM.ERROR.CANT_REGISTER");
  struct {
    int room;
    uint64_t unique;
    int count;
    std::string listed, told;
  } const cases[] = {
      {50, 1, 3, "3", ""},      {50, 1, all, "10", ""},   {50, 1, 11, "", ""}, {4, 1, 10, "4", "무게를 초과했습니다."},
      {0, 1, 10, "", tooHeavy}, {-1, 1, 1, "", tooHeavy}, {19, 2, 1, "", full}};
  for (const auto& one : cases) {
    Log::forget();
    openWithRoom(one.room).DeadItemAdd(one.unique, one.count);
    const std::string where = fmt::format("case {}", &one - cases);
    EXPECT_EQ(listed(), one.listed) << where;
    EXPECT_EQ(toasts(), one.told.empty() ? std::vector<std::string>{} : std::vector{one.told}) << where;
    advance(4);  // the same toast comes only once in a while
  }
}

TEST_F(StorageLists, ASecondTapListsAnItemAndClosesItsSheet) {
  openWithRoom(50);
  const auto tapSword = [&] {
    click("ClickListItem", row(1, {&control("_infinitScroll")->object()}));
    frames(4);
  };
  tapSword();
  EXPECT_TRUE(shown<UICon_Item_Detail>());
  tapSword();
  EXPECT_FALSE(shown<UICon_Item_Detail>());
  EXPECT_TRUE(shows("ItemIcon", in<class NpcShopDealListItem>()));
}

TEST_F(StorageLists, ARefusalLeavesTheListAsItWas) {
  auto& storage = openWithRoom(50);
  EXPECT_TRUE(control("Button_Deal")->dimmed);
  storage.DeadItemAdd(1, 3);
  storage.DeadItemAdd(1, 2);
  EXPECT_EQ(listed(), "5");
  EXPECT_FALSE(control("Button_Deal")->dimmed);
  click("ClickStorageProcess");
  frames(5);
  tap("RightBtn");
  const auto asked = sent<CP_STORAGE_TRADE_MANY>();
  EXPECT_EQ(asked.iType, 1);
  EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 5);
  EXPECT_EQ(asked.itemStorageSlot[1].u64ItemUnique, 0u);
  receive(SP_STORAGE_TRADE_MANY{.iType = 1, .iResult = 45});
  EXPECT_EQ(listed(), "5");
  receive(SP_STORAGE_TRADE_MANY{.iType = 1});
  EXPECT_EQ(listed(), "");
  EXPECT_EQ(GameMain::warehouseItems_New.at(1).qtx, 5);
}

TEST_F(StorageLists, WhatWasListedLastIsInView) {
  for (uint64_t unique = 10; unique < 19; ++unique) store(Potion, unique, 5);
  UICon_Storage& storage = openWithRoom(500);
  const auto inView = [&](size_t place) {
    frames(2);
    const Rect strip = storage.ScrollRect_Deal.object().screenRect();
    return strip.contains(storage.NpcShopDealListItem[place].object().screenRect().center());
  };
  for (uint64_t unique = 10; unique < 19; ++unique) storage.DeadItemAdd(unique, 1);
  EXPECT_TRUE(inView(8));
  storage.ClickDealItem(0);
  storage.DeadItemAdd(10, 1);
  EXPECT_TRUE(inView(8)) << "it comes last again";
  storage.ChangeStorageState(StorageMove::In);
  EXPECT_TRUE(inView(0)) << "another list begins";
}

TEST_F(StorageLists, MoreOfWhatIsStoredGoesThereByItself) {
  give(Potion, 4, 7);
  give(Potion, 5, 7, 1);  // locked
  give(Sword, 6);
  openWithRoom(50);
  click("ClickAutoInput");
  frames(5);
  tap("RightBtn");
  const auto asked = sent<CP_STORAGE_TRADE_MANY>();
  EXPECT_EQ(asked.iType, 0);
  EXPECT_EQ(asked.itemStorageSlot[0].u64ItemUnique, 4u);
  EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 7);
  EXPECT_EQ(asked.itemStorageSlot[1].u64ItemUnique, 0u);
}

TEST_F(ItemScreens, LostItemsArePagedThrough) {
  UIManager::UIOpen_DetailItem(Sword, false, 0, enum_UICon_Item_DetailOpenType::Inventory);
  frames(4);
  ASSERT_TRUE(shown<UICon_Item_Detail>());
  receive(SP_USE_CS_COUPON{._i32Type = 0});
  frames(4);
  EXPECT_FALSE(shown<UICon_Item_Detail>()) << "it would lie over them";
  EXPECT_EQ(sent<CP_CONTROL_CS_COUPON_PAGE>()._i32DType, -1);
  SP_CONTROL_CS_COUPON_PAGE page;
  for (int i = 0; i < 25; ++i) page._List_CSItem[size_t(i)] = wire(Sword, uint64_t(i + 1));
  receive(page);
  frames(2);
  ScrollView& list = *shown<UICon_CS>()->_ItemCSCon->_ListScroll.object().get<ScrollView>();
  list.setNormalizedPosition({0, 0});
  EXPECT_GT(list.offset().y, 0);
  click("ClickNext");
  EXPECT_EQ(list.offset().y, 0) << "a page is read from its top";
  click("ClickNext");
  EXPECT_EQ(sentCount<CP_CONTROL_CS_COUPON_PAGE>(), 1) << "what came is shown first";
  click("ClickItem", in<ListItem_CSItem>());
  click("Confirm_Restore");
  frames(5);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_RESTORE_CS_ITEM>()._ui64Unique, 21u);
}

TEST_F(ItemScreens, ACouponOpensAPageOfTheMeridians) {
  constexpr int coupon = 716;
  constexpr uint32_t complete = 0xFFFFF | 1 << 20;
  give(coupon, 1);
  SP_GYEONGMAEK_LIST pages;
  pages._i32GyeongMaekList[0] = complete;
  pages._i32GyeongMaekList[1] = 7 | 3 << 20;
  UIManager::UIOpen_DetailItem(*item(1), enum_UICon_Item_DetailOpenType::Inventory);
  frames(5);
  GameMain::EquipAndUse(1);
  frames(5);
  EXPECT_FALSE(shown<UICon_Item_Detail>());
  EXPECT_EQ(sentCount<CP_GYEONGMAEK_LIST>(), 1) << "he hasn't looked at them since he came";
  receive(pages);
  EXPECT_EQ(GameMain::listGyeongMaekAttain.size(), 23u);
  click("ClickRestore");
  EXPECT_EQ(toasts().back(), tr("UI.CSCOUPON.GYEONGMAEK.SELECT"));
  EXPECT_EQ(text("_Text_Name", row(0)), tr("UI.GyeongMaek.Tap.9")) << "the first is complete";
  click("ClickItem", row(0));
  click("ClickRestore");
  frames(5);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_GYEONGMAEK>()._i32Type, 100);
  EXPECT_EQ(sent<CP_GYEONGMAEK>()._i32SubGroup, 1);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  std::fill(pages._i32GyeongMaekList.begin(), pages._i32GyeongMaekList.end(), complete);
  receive(pages);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(shows("_Obj_NoneList_"));
}
}  // namespace
