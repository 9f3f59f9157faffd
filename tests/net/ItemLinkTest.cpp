#include "net/ItemLink.h"

#include <gtest/gtest.h>

#include "core/ItemLiveData.h"
#include "data/items/ItemEnums.h"
#include "data/items/TextData_ItemInfo.h"

TEST(ItemLink, PacksWhatOthersMaySee) {
  auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  rows.set(1, {}).iItem_DetailType = int(ItemDetailType::SWORD);
  rows.set(2, {}).iItem_DetailType = int(ItemDetailType::TOSHI);
  ItemLiveData_New sword{.index = 1, .unique = 77, .qtx = 1, .durability = 100, .reinforcement = 5};
  sword.itemLock = ItemLock::Lock;
  sword._Array_UniqueEffect = {1, 2, 3};
  sword._iQuelity = 3;
  sword._isoketValue = 1;
  sword.UniqueEFfBit = {10, 20, 30};

  const ItemInfo_New linked = packedItem(sword);
  EXPECT_EQ(linked._ui32Identity, 0x0D1E140Au);
  EXPECT_EQ(linked.dwDetailTwo, 41161u);
  EXPECT_EQ(linked.dwDetail, 30u << 16 | 1);

  ItemLiveData_New gem = sword;
  gem.index = 2;
  gem.GemElement = {4};
  gem.GemElement_Force_Rank = {6};
  EXPECT_EQ(packedItem(gem)._ui32Identity >> 24 & 3, 0u);
  EXPECT_EQ(packedItem(gem)._ui32DetailThree, 6u << 8 | 4);

  ItemLiveData_New unknown = sword;
  unknown.index = 3;
  EXPECT_EQ(packedItem(unknown).i64unique, 77u);
  EXPECT_EQ(packedItem(unknown)._ui32Identity, 0u);
  rows.clear();
}
