#include "ui/dialogs/ScreenOpeners.h"

using DetailType = enum_UICon_Item_DetailOpenType;

namespace {
Routine thenAlchemy(RoutineHandle filled) {
  co_await filled;
  const Ref<UICon>* alchemy = UIManager::dic_UICon.find(enum_UICon::UICon_Alchemy);
  if (alchemy && *alchemy && (*alchemy)->activeInScene()) ui::showChosenAlchemyItem();
}
}  // namespace

void UIManager::UIOpen_DetailItem(const ItemLiveData_New& item, DetailType type) { openOwnedItem(item, type); }
void UIManager::UIOpen_DetailItem(int index, bool bBoundType, int Up, DetailType type) {
  openItem(index, bBoundType, Up, type);
}

void UIManager::UIOpen_AlchemyDetailItem_Index(int index, bool boundType, DetailType type) {
  instance->start(thenAlchemy(openItem(index, boundType, 0, type)));
}
void UIManager::UIOpen_AlchemyDetailItem_liveData(const ItemLiveData_New& item, DetailType type) {
  instance->start(thenAlchemy(openOwnedItem(item, type)));
}

void UIManager::UIOpen_UICon_Confirm_Result(std::vector<int> index, std::vector<bool> boundType,
                                            std::vector<int> Counts, std::string Title, Costs costs) {
  OpenUI = enum_UICon::UICon_Confirm_Result;
  openResult(std::move(index), std::move(boundType), std::move(Counts), std::move(Title), std::move(costs));
}
void UIManager::UIOpen_UICon_Confirm_Result(std::vector<ItemLiveData_New> items, std::string Title, Costs costs) {
  OpenUI = enum_UICon::UICon_Confirm_Result;
  openResultOfItems(std::move(items), std::move(Title), std::move(costs));
}
