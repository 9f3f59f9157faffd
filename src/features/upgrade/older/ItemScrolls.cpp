#include "features/upgrade/older/ItemScrolls.h"

#include "core/Items.h"

void ItemMultiInfinityScroll::onAttached() {
  InfiniteScrollBase::onAttached();
  ColCount = 5;
  ItemSizeState = ITEM_SIZE_STATE::CUSTOM_SIZE;
  makeRow = [](SceneObject& content, int number) -> ListItem& {
    SceneObject& cell = SceneObject::create(fmt::format("UpgradeInvenListItem{}", number), &content);
    return cell.add<UpgradeInvenListItem>();
  };
}
void ItemMultiInfinityScroll::DataUpdate(const std::vector<MultiUpgradeItem>& items) {
  m_MultiUpgradeItemDatas = items;
  ItemCount = int(items.size());
  MinItemCount = ColCount * RowCount();
  ComputeDataCount();
}
void ItemMultiInfinityScroll::SetItemData(ListItem& item, int element, bool visible) {
  InfiniteScrollBase::SetItemData(item, element, visible);
  auto& cell = static_cast<UpgradeInvenListItem&>(item);
  if (element < 0 || size_t(element) >= m_MultiUpgradeItemDatas.size()) {
    cell.ItemInit();
    return cell.SelectCheck(DataAction::None);
  }
  const MultiUpgradeItem& its = m_MultiUpgradeItemDatas[size_t(element)];
  cell.SetItem(GameMain::inventoryItems_New.find(its.keyUnique));
  cell.SelectCheck(its.dataAction);
}

void ItemInfinityScroll::Init() {
  ColCount = int(ScrollView->horizontal ? m_ViewSize.y : m_ViewSize.x);
  ComputeDataCount();
  SetLine(1);
}
RecyclingList::Margins ItemInfinityScroll::margins() const {
  const Padding& all = m_Padding;
  return ScrollView->horizontal ? Margins{all.left, all.right, all.top} : Margins{all.top, all.bottom, all.left};
}
void ItemInfinityScroll::fit(SceneObject& cell) {
  if (ItemSizeState != ITEM_SIZE_STATE::FIXED_SIZE) return;
  const Vec2 room = object().size() - Vec2{m_Padding.left + m_Padding.right, m_Padding.top + m_Padding.bottom} -
                    m_ViewSize * fSpacing;
  cell.setSize({room.x / m_ViewSize.x, room.y / m_ViewSize.y});
}
