#include "core/ItemLiveData.h"

#include "data/items/TextData_ItemInfo.h"

int ItemLiveData_New::GetCustumItemRank() const {
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(index);
  if (!item) return 1;
  if (item->CheckUniqueIndexUseSpecialTextData() != 1) return item->iItem_ItemRank;
  return reinforcement <= 1 ? 1 : reinforcement < 4 ? 2 : reinforcement < 7 ? 3 : reinforcement < 10 ? 4 : 5;
}
