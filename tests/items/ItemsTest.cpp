// What the player owns: how it is read, counted, worn and kept in order, and what may be done with it.
#include "Bag.h"
#include "core/Capacity.h"
#include "core/ItemChecks.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "data/books/TextData_ItemDogam.h"
#include "engine/base/Clock.h"

namespace {
using Owned = Bag;
using Live = ItemLiveData_New;

TEST_F(Owned, ARecordIsReadFromItsPackedWords) {
  const auto armour = Live::from({.iIndex = Hat,
                                  ._ui32Identity = 0x1F030201,
                                  ._ui32Count = 1,
                                  ._i32BoundType = 1,
                                  .dwDetailTwo = 0x001FFFFF,
                                  ._ui32DetailThree = 1 | 2 << 5 | 3u << 10});
  EXPECT_EQ(armour.itemLock, ItemLock::Lock);
  EXPECT_EQ(armour.durability, 4095u);
  EXPECT_EQ(armour.reinforcement, 15);
  EXPECT_EQ(armour._ForgeValue, 15);
  EXPECT_EQ(armour.UniqueEFfBit, (std::array<uint32_t, 3>{1, 2, 3}));
  EXPECT_EQ(armour._isoketValue, 3);
  EXPECT_EQ(armour._iQuelity, 7);
  EXPECT_EQ(armour.GemElement, (std::vector<uint32_t>{1, 3, 0}));
  EXPECT_EQ(armour.GemElement_Force_Rank, (std::vector{1, -1, -1})) << "the level, less one";
  EXPECT_GT(armour.GemElement_Force[0], 0);
  EXPECT_EQ(armour.GemElement_Force[1], 0);

  const auto unknown = Live::from({.iIndex = 999999, ._ui32Count = 4, .dwDetailTwo = 1});
  EXPECT_EQ(unknown.qtx, 4);
  EXPECT_TRUE(unknown.GemElement.empty());
  EXPECT_EQ(unknown.GetCustumItemRank(), 1);
}

TEST_F(Owned, AMailsNumberIsACountOrAReinforcement) {
  const auto sword = Live::fromMail(Sword, 7, {0, 0, 0, 1}), potion = Live::fromMail(Potion, 7, {});
  EXPECT_EQ(sword.qtx, 1);
  EXPECT_EQ(sword.reinforcement, 7);
  EXPECT_TRUE(sword.boundType);
  EXPECT_EQ(potion.qtx, 7);
  EXPECT_EQ(potion.reinforcement, 1);
}

TEST_F(Owned, CountsLeaveOutWhatIsLockedOrWorn) {
  give(Potion, 1, 5);
  give(Potion, 2, 7, 1);
  give(Sword, 3);
  give(Sword, 4);
  EXPECT_EQ(GameMain::GetItemInvenCnt(Potion, false), 12);
  EXPECT_EQ(GameMain::GetItemInvenCnt(Potion, true), 5);
  EXPECT_EQ(GameMain::GetItemInvenCnt(ItemDetailType::HEALTHPOTION), 12);
  EXPECT_EQ(GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(Potion), 1u);

  GameMain::wear(3, ItemEquipPos_New::ITEM_POS_WEAPON);
  EXPECT_EQ(GameMain::CheckInvenItemUniuqe(Sword), 4u);
  EXPECT_EQ(GameMain::CheckEquipItem(ItemEquipPos_New::ITEM_POS_WEAPON), 3u);
  GameMain::wearSet(1);
  EXPECT_EQ(GameMain::CheckInvenItemUniuqe(Sword), 3u) << "worn in another preset only";
  EXPECT_EQ(GameMain::GetInvenItemCountLock(Sword), 1);
  EXPECT_EQ(GameMain::FindTotalInvenCount(Sword), 0) << "equipment isn't counted";
}

TEST_F(Owned, AnotherItemAtThePlaceIsTakenOff) {
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  GameMain::wear(2, ItemEquipPos_New::ITEM_POS_WEAPON);
  EXPECT_EQ(GameMain::equipedItem.keys(), std::vector<uint64_t>{2});
  GameMain::takeOff(2);
  EXPECT_TRUE(GameMain::equipedItem.empty() && GameMain::equipedSet_New.at(0).empty());
}

TEST_F(Owned, TheWholeBagIsReplacedWithoutLosingTrackOfWhatIsNew) {
  GameMain::warehouseItems_New.add(9, Live::from(wire(Potion, 9)));
  give(Sword, 1);
  const ItemInfo_New list[] = {wire(Potion, 2, 3), wire(Sword, 1), wire(Hat, 2), wire(Potion, 9), wire(Hat, 0)};
  GameMain::InvenItemUpdate_New(list);
  EXPECT_EQ(held(), (std::vector<uint64_t>{2, 1})) << "neither twice, nor what lies in the storage";
  EXPECT_EQ(item(2)->index, Potion);
}

TEST_F(Owned, WhatIsNewComesLast) {
  for (uint64_t unique : {1, 2, 3}) give(Potion, unique);
  GameMain::wear(2, ItemEquipPos_New::ITEM_POS_CAP);
  GameMain::ItemDelete_New(2);
  give(Potion, 4);
  EXPECT_EQ(held(), (std::vector<uint64_t>{1, 3, 4}));
  EXPECT_TRUE(GameMain::equipedItem.empty());

  const uint64_t order[] = {4, 77, 1, 4};
  GameMain::putInOrder(GameMain::inventoryItems_New, order);
  EXPECT_EQ(held(), (std::vector<uint64_t>{4, 1, 3})) << "what the server forgot to list stays";
}

TEST_F(Owned, WhatMayBeDoneWithAnItem) {
  give(Sword, 1);
  give(Sword, 2, 1, 1);          // locked
  give(Sword, 3, 1, 10u << 13);  // +10
  give(HeroSword, 4);
  give(Sword, 5);
  GameMain::wear(5, ItemEquipPos_New::ITEM_POS_WEAPON);
  const auto check = [&](auto can, uint64_t unique) { return can(item(unique)); };
  EXPECT_TRUE(check(Live::CheckCanSell, 1));
  EXPECT_FALSE(check(Live::CheckCanSell, 2));
  EXPECT_FALSE(check(Live::CheckCanSell, 5));
  EXPECT_FALSE(check(Live::CheckCanSell, 99));
  EXPECT_TRUE(check(Live::CheckCanSell, 4));
  EXPECT_FALSE(check(Live::CheckCanSellAll, 4)) << "nothing of worth goes unasked";

  struct {
    bool (*can)(const Live*, bool);
    uint64_t unique;
    const char* refusal;  // none: it may
  } const cases[] = {{Live::CheckCanDelete, 1, nullptr},
                     {Live::CheckCanDelete, 2, "UI.PC.ERROR.MSG.8"},
                     {Live::CheckCanDelete, 5, "UI.PC.ERROR.MSG.9"},
                     {Live::CheckCanDelete, 99, "UI.PC.ERROR.MSG.1"},
                     {Live::CheckCanUpgrade, 1, nullptr},
                     {Live::CheckCanUpgrade, 3, ""},  // refused without a word
                     {Live::CheckCanElementUpgrade, 1, "UI.PC.ERROR.MSG.7"},
                     {Live::CheckCanScrap, 1, nullptr},
                     {Live::CheckCanRingEnchant, 1, "UI.PC.ERROR.MSG.12"}};
  for (const auto& one : cases) {
    Log::forget();
    const std::string where = fmt::format("case {}, item {}", &one - cases, one.unique);
    EXPECT_EQ(one.can(item(one.unique), true), one.refusal == nullptr) << where;
    const std::string refusal = one.refusal ? one.refusal : "";
    EXPECT_EQ(toasts(), refusal.empty() ? std::vector<std::string>{} : std::vector{tr(refusal)}) << where;
  }
}

TEST_F(Owned, TheBagIsLimitedBySlotsAndByWeight) {
  give(Potion, 1, 870);  // one unit each
  GameMain::inventoryLimitWeight = 1000;
  EXPECT_FALSE(GameMain::CheckInvenWeight());
  EXPECT_TRUE(GameMain::CheckInvenWeight(130));
  EXPECT_FALSE(GameMain::CheckInvenWeight(131));
  EXPECT_EQ(GameMain::GetMaxNum_BaseOnWeight(3, 0, false), 43);
  EXPECT_EQ(GameMain::GetMaxNum_BaseOnWeight(3, 200, false), 0);
  EXPECT_EQ(GameMain::GetMaxNum_BaseOnWeight(0, 0, false), 200'000'000);

  GameMain::inventoryCnt = 1;
  EXPECT_FALSE(GameMain::CheckInvenCnt());
  EXPECT_TRUE(GameMain::CheckItemUseInventoryCnt_New(Potion, 5)) << "joins its stack";
  EXPECT_FALSE(GameMain::CheckItemUseInventoryCnt_New(Sword, 1));
}

TEST_F(Owned, AutoPlayPicksUpWhatTheSettingsAllow) {
  uint32_t& word = GameMain::uSettings[int(SettingArray::SettingBit_Control_DropItemGet)];
  const auto& items = TextDataHolder::GetTextData_ItemInfo();
  word = 1 << 6 | 1 << 11 | 1 << 12 | 2;
  EXPECT_FALSE(GameMain::ItemGetRankCheck(1, 1));
  EXPECT_TRUE(GameMain::ItemGetRankCheck(2, 1));
  EXPECT_TRUE(GameMain::ItemGetRankCheck(1, 3));
  EXPECT_FALSE(GameMain::ItemConsum_GetCheck(*items.find(Potion)));
  EXPECT_TRUE(GameMain::ItemConsum_GetCheck(*items.find(Gainer)));
  EXPECT_FALSE(GameMain::ItemETC_GetCheck(*items.find(Stone)));

  TextDataHolder::GetTextData_ItemDogam().dic_AttainItemDogam = {{Sword, false}, {Potion, false}, {Stone, true}};
  EXPECT_FALSE(GameMain::isMissingInBook(Sword)) << "he doesn't want them";
  word |= 1 << 13;
  EXPECT_TRUE(GameMain::isMissingInBook(Sword));
  EXPECT_FALSE(GameMain::isMissingInBook(Stone));
  give(Potion, 1, 76);
  EXPECT_FALSE(GameMain::isMissingInBook(Potion)) << "he has one for it already";
  GameMain::inventoryLimitWeight = 100;
  EXPECT_FALSE(GameMain::InvenWeightCheck());
}

TEST_F(Owned, ItemsOfAGroupCoolDownTogether) {
  GameMain::ItemCoolRegist(Potion);
  EXPECT_FALSE(GameMain::ItemCoolCheck(LargePotion));
  EXPECT_GT(GameMain::coolDownOf(LargePotion).share, 0);
  EXPECT_EQ(GameMain::coolDownOf(LargePotion).own, 0);
  advance(1.1);
  EXPECT_TRUE(GameMain::ItemCoolCheck(Potion));
}

TEST_F(Owned, LevelAndJobAreAsked) {
  me.level_ = 5;
  EXPECT_TRUE(GameMain::CheckItemUseLevel(Sword));
  EXPECT_FALSE(GameMain::CheckItemUseLevel(HeroSword));
  EXPECT_EQ(toasts().back(), tr("UI.ITEM.LEVEL.ERROR.MSG.1", {{"<LEVEL>", "30"}}));
  EXPECT_TRUE(GameMain::CheckItemJob_New(Sword));
  EXPECT_FALSE(GameMain::CheckItemJob_New(102)) << "a bow";
}
}  // namespace
