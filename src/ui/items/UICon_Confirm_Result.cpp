#include "ui/items/UICon_Confirm_Result.h"

#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/Reward.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

WINDOW(UICon_Confirm_Result, UICon_Confirm_Result, Small, UIHigh, 0)
OPENS(openResult, UICon_Confirm_Result, Open)
OPENS(openResultOfItems, UICon_Confirm_Result, Open)

void UICon_Confirm_Result::onBuilt() {
  _infinitScroll->fSpacing = 14;
  _infinitScroll->fPadTop = 8;
  _infinitScroll.fill([this](ListItem_Item_S& cell, int i) {
    const Gain& gain = gains_.at(size_t(i));
    cell.SetItem(nullptr);
    if (gain.item == 0)
      cell.itemIcon->SetDirectly_Goods(gain.money, uint32_t(gain.count));
    else
      cell.itemIcon->SetItemIcon(gain.item, gain.bound, int(gain.count));
  });
}

void UICon_Confirm_Result::Open(const std::vector<int>& index, const std::vector<bool>& boundType,
                                const std::vector<int>& Counts, const std::string& Title,
                                const UIManager::Costs& costs) {
  Open();
  gains_.clear();
  for (const auto& [money, amount] : costs) gains_.push_back({0, false, amount, money});
  for (size_t i = 0; i < index.size(); ++i) {
    if (!TextDataHolder::GetTextData_ItemInfo().find(index[i])) continue;
    const int number = ui::numberOn(Reward::item(index[i], i < Counts.size() ? Counts[i] : 0));
    gains_.push_back({index[i], i < boundType.size() && boundType[i], number, {}});
  }
  Text_Title = Title == "결과" ? tr("UI.Confirm.ItemMaking.Result") : Title;
  _infinitScroll.count(gains_.size());
}
void UICon_Confirm_Result::Open(const std::vector<ItemLiveData_New>& items, const std::string& Title,
                                const UIManager::Costs& costs) {
  std::vector<int> index, counts;
  std::vector<bool> bound;
  for (const ItemLiveData_New& item : items) {
    index.push_back(item.index);
    bound.push_back(item.boundType);
    counts.push_back(item.qtx);
  }
  Open(index, bound, counts, Title, costs);
}

void UICon_Confirm_Result::ClickListItem(SceneObject& row) {
  const int index = row.get<ListItem_Item_S>()->itemIcon->index;
  if (index != 0) UIManager::UIOpen_DetailItem(index, false, 0, enum_UICon_Item_DetailOpenType::Confirm_Result);
}
