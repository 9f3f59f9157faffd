#include "features/inventory/UICon_CS.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "data/items/TextData_ItemInfo.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/ItemTexts.h"

WINDOW(UICon_CS, UICon_CS, Small, UIMiddle, 0)

namespace {
const net::Reply onUse(&NetworkProcess::ReceiveUseCSCoupon), onPage(&NetworkProcess::ReceiveCSCouponPage),
    onRestore(&NetworkProcess::ReceiveRestoreCSItem);
const net::Words useWords(+[](const SP_USE_CS_COUPON& reply) {
  Log::log("SP_USE_CS_COUPONE result : {}", reply._i32Result);
});
const net::Words pageWords(+[](const SP_CONTROL_CS_COUPON_PAGE& page) {
  Log::log("SP_CONTROL_CS_COUPONE_PAGE result : {}", page._i32Result);
});
const net::Words restoreWords(+[](const SP_RESTORE_CS_ITEM& reply) {
  Log::log("SP_RESTORE_CS_ITEM result : {}", reply._i32Result);
});

constexpr std::pair<int, int> tabsOf[] = {{1, 5}, {6, 12}, {13, 16}, {14, 15}};  // of each kind, beside the first

std::string fullName(const ItemLiveData_New& item, const _TextData_ItemInfo_New& row) {
  return UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(row.iItem_ItemRank),
                                  fmt::format("+{} {}", item.reinforcement, row.GetName(item.boundType)));
}

std::string effects(const ItemLiveData_New& item) {
  std::vector<std::string> lines;
  for (const auto& [stat, value] : ui::itemEffects(item)) lines.push_back(stat + value);
  return fmt::format("{}", fmt::join(lines, "\n"));
}
}  // namespace

void ListItem_CSItem::SetItemData(const ItemLiveData_New* item, bool chosen) {
  object().setActive(item != nullptr);
  object().control->look = chosen ? "row.selected" : "row";
  _Obj_CSItem->SetItemIcon(item);
  _ItemNameText = item ? fullName(*item, *_Obj_CSItem->itemInfo) : "";
}
void ListItem_CSItem::ClickItem() {
  if (_Obj_CSItem->LiveData) above<ItemCSCon>(*this).choose(*_Obj_CSItem->LiveData);
}

void CSItemInfo::SetCSItem(const ItemLiveData_New* item) {
  const auto* row = item ? items().find(item->index) : nullptr;
  _EmptyObject.shown(!row);
  _InfoObject.shown(row);
  if (!row) return;
  const auto tell = [](Widget& title, const char* key, Widget& value, const std::string& text) {
    title = tr(key);
    title.shown(!text.empty());
    setOrHide(value, text);
  };
  const bool fits = GameMain::CheckJobBit_New(row->iItem_Job);
  tell(Text_Explain, "UI.Tap.BuffList.Explain", Text_Explain_Value, items().GetItemExplian(item->index));
  tell(Text_Job, "UI.ITEM.DETAIL.DATA.1", Text_Job_Value,
       UIManager::RichTextColor(fits ? enum_TextColor::White : enum_TextColor::CanNotUseItem,
                                items().GetItem_Job(item->index)));
  tell(Text_Effect, "UI.Tap.BuffList.Effect", Text_Effect_Value, effects(*item));
  tell(Text_UniqueEffect, "UI.Item.Detail.Native.Effect", Text_UniqueEffect_Value, ui::uniqueEffects(*item));
  tell(Text_Effect_CashItem, "UI.ITEM.DETAIL.DATA.17", Text_Effect_CashItemValue,
       ui::addedEffects(*row, item->reinforcement));
  Text_ItemName = fullName(*item, *row);
  Text_ItemType = UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(row->iItem_ItemRank),
                                           items().GetRankText(row->iItem_ItemRank));
  readFromTop(*this);
}

void ItemCSCon::Open(int kind) {
  kind_ = kind;
  const auto [first, last] = tabsOf[kind];
  for (int tab = 0; tab < int(_SubTabObject.size()); ++tab) {
    _SubTabObject[size_t(tab)].setActive(tab == 0 || (tab >= first && tab <= last));
    _SubTabObject[size_t(tab)]._TabName = tab == 0 ? "전체" : items().GetString_DetailType(kindsOfSubTabs[size_t(tab)]);
  }
  tab_ = -1;
  ClickSubTab(0);
}
void ItemCSCon::ClickSubTab(int tab) {
  if (tab < 0 || size_t(tab) >= _SubTabObject.size()) return;
  if (std::exchange(tab_, tab) == tab) return turnTo(0);
  for (size_t i = 0; i < _SubTabObject.size(); ++i) _SubTabObject[i].SetSelect(int(i) == tab);
  items_.clear();
  received_ = 0;
  more_ = true;
  turns_ = false;
  chosen_ = 0;
  _CSItemInfo->SetCSItem(nullptr);
  turnTo(0);
  askForMore();
}
void ItemCSCon::askForMore() { NetworkMain::ControlPage_CSCoupon(received_, int(kindsOfSubTabs.at(size_t(tab_)))); }

void ItemCSCon::SetListData(const SP_CONTROL_CS_COUPON_PAGE& page) {
  constexpr int nothing = 582, nothingEither = 583, lastPage = 584;
  const bool empty = page._i32Result == nothing || page._i32Result == nothingEither;
  more_ = !empty && page._i32Result != lastPage;
  ++received_;
  if (!empty)
    for (const ItemInfo_New& lost : page._List_CSItem)
      if (items().find(lost.iIndex)) items_.push_back(ItemLiveData_New::from(lost));
  if (std::exchange(turns_, false) && (page_ + 1) * _List_CSItem.size() < items_.size()) return turnTo(page_ + 1);
  draw();
}

void ItemCSCon::turnTo(size_t page) {
  page_ = page;
  readFromTop(_ListScroll);
  draw();
}
void ItemCSCon::draw() {
  Button_Restore.dimmed(chosen_ == 0);
  const size_t first = page_ * _List_CSItem.size(), next = first + _List_CSItem.size();
  for (size_t i = 0; i < _List_CSItem.size(); ++i) {
    const ItemLiveData_New* item = first + i < items_.size() ? &items_[first + i] : nullptr;
    _List_CSItem[i].SetItemData(item, item && item->unique == chosen_);
  }
  _ListEmptyObject.shown(items_.empty() && !more_);
  usable(_PrevButton, page_ > 0);
  usable(_NextButton, next < items_.size() || (more_ && received_ > 0));
}
void ItemCSCon::ClickNext() {
  if ((page_ + 1) * _List_CSItem.size() < items_.size()) return turnTo(page_ + 1);
  if (!more_) return;
  turns_ = true;
  askForMore();
}
void ItemCSCon::ClickPrev() {
  if (page_ > 0) turnTo(page_ - 1);
}

void ItemCSCon::choose(const ItemLiveData_New& item) {
  chosen_ = item.unique;
  _CSItemInfo->SetCSItem(&item);
  draw();
}
void ItemCSCon::Confirm_Restore() {
  if (chosen_ == 0) return toast(tr("UI.RECOVER.MSG_SELECT_ITEM"));
  ask(*this, {.text = tr("UI.CSCOUPON.EQUIPMENT.CONFIRM"), .title = tr("UI.CSCOUPON.EQUIPMENT")},
      [kind = kind_, item = chosen_] { NetworkMain::ClickRestore_CSCoupon(kind, item); });
}

void UICon_CS::Open(int kind) {
  if (kind < 0 || size_t(kind) >= std::size(tabsOf)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // the coupon's, which would lie over it
  UICon::Open();
  _Text_Title = tr("UI.RECOVERY.SUBTAB_" + std::to_string(kind + 1));
  _ItemCSCon->Open(kind);
}

void NetworkProcess::ReceiveUseCSCoupon(const SP_USE_CS_COUPON& reply) {
  if (failed(reply._i32Result)) return;
  withScreen<UICon_CS>([kind = reply._i32Type](UICon_CS& window) { window.Open(kind); });
}
void NetworkProcess::ReceiveCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE& page) {
  if (auto* window = shown<UICon_CS>()) window->_ItemCSCon->SetListData(page);
}
void NetworkProcess::ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM& reply) {
  failed(reply._i32Result);
  UIManager::UIClose(enum_UICon::UICon_CS);
}
