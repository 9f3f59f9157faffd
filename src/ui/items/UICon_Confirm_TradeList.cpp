#include "ui/items/UICon_Confirm_TradeList.h"

#include "core/Capacity.h"
#include "core/Collections.h"
#include "core/Items.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/LongPress.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/HowMany.h"
#include "ui/items/Load.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_Confirm_TradeList, UICon_Confirm_TradeList, Small, UIMiddle, 0)

namespace {
using Type = enum_TradeListOpenType;
using GameMain::Owned;
constexpr size_t mostByHand = 30;

bool stillCollected(int item) {
  const auto* places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item.find(item);
  if (!places || places->empty()) return false;
  const std::vector<int>& done = GameMain::listSuJibAttain_Item;
  return std::find(done.begin(), done.end(), places->front()->iSuJibItem_Index) == done.end();
}
bool destroys(Type type) { return type == Type::Delete || type == Type::Scrap; }
}  // namespace

void UICon_Confirm_TradeList::onBuilt() {
  _infinitScroll->fSpacing = 14;
  _infinitScroll->fPadTop = _infinitScroll->fPadBot = 8;
  _infinitScroll.fill([this](ListItem_Item_S& cell, int i) {
    const uint64_t unique = chosen_.keys().at(size_t(i));
    const Owned item = GameMain::owned(unique, origin());
    cell.SetItem(item.item, enum_ItemIcon_Type::Basic);
    if (item && item.row->iItem_EquipType != int(enum_Item_EquipType::Equip))
      cell.itemIcon->SetText_UpCount_Custum(chosen_.at(unique));
    LongPress& press = cell.object().need<LongPress>();
    press.growing = [&cell](float part) {
      cell._Image_Time.shown(part > 0);
      cell._Image_Time.fill(part);
    };
    press.done = [this, unique] {
      if (const Owned now = GameMain::owned(unique, origin()))
        UIManager::UIOpen_DetailItem(*now.item, enum_UICon_Item_DetailOpenType::BaseInfo);
    };
  });
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  for (int grade = 1; grade <= int(Text_Rank.size()); ++grade)
    Text_Rank[size_t(grade - 1)] = UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(grade),
                                                            replaced(items.GetRankText(grade), "아이템", ""));
}
void UICon_Confirm_TradeList::OpenSound() { GameMain::SoundEffect("Sound_UI_Open", false, true); }

UICon_Confirm_TradeList* UICon_Confirm_TradeList::openFor(Type type) {
  auto* list = shown<UICon_Confirm_TradeList>();
  return list && list->type_ == type ? list : nullptr;
}

void UICon_Confirm_TradeList::Set(Type type, std::function<void(const Chosen&)> confirmed,
                                  std::function<void()> changed) {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  if (!activeSelf()) Open();
  type_ = type;
  confirmed_ = std::move(confirmed);
  changed_ = std::move(changed);
  chosen_.clear();
  excluded_.clear();
  constexpr int texts[] = {1, 6, 2, 3, 4, 5};
  const std::string number = std::to_string(texts[int(type)]);
  Text_Title = tr("UI.TRADELIST.TITLE.TYPE." + number);
  Text_Confirm = tr("UI.TRADELIST.BUTTON.TYPE." + number);
  Image_Coin.shown(type != Type::Storage && type != Type::Storage_Back);
  Text_price.shown(Image_Coin.shown());
  for (Widgets* marks : {&Check_Kind, &Check_Grade})
    for (Widget& mark : *marks) mark.hide();
  _Obj_Check_ExcludeUpgradeItem.hide();
  _Obj_Check_ExcludeCollectibleItem.hide();
  draw();
}
void UICon_Confirm_TradeList::Close() {
  type_ = Type::Null;
  chosen_.clear();
  confirmed_ = {};
  const auto changed = std::exchange(changed_, {});
  UICon::Close();
  if (changed) changed();
}

const OrderedMap<uint64_t, ItemLiveData_New>& UICon_Confirm_TradeList::origin() const {
  return type_ == Type::Storage_Back ? GameMain::warehouseItems_New : GameMain::inventoryItems_New;
}
bool UICon_Confirm_TradeList::IsValid(const ItemLiveData_New& item, bool tell) const {
  switch (type_) {
    case Type::NpcShop_Sell: return ItemLiveData_New::CheckCanSellAll(&item);
    case Type::Storage: return ItemLiveData_New::CheckCanStorage(&item);
    case Type::Delete: return ItemLiveData_New::CheckCanDelete(&item, tell);
    case Type::Scrap: return ItemLiveData_New::CheckCanScrap(&item, tell);
    default: return true;
  }
}
bool UICon_Confirm_TradeList::isExcluded(uint64_t unique) const {
  const ItemLiveData_New* item = origin().find(unique);
  return item && ((_Obj_Check_ExcludeUpgradeItem.shown() && item->reinforcement > 0) ||
                  (_Obj_Check_ExcludeCollectibleItem.shown() && stillCollected(item->index)));
}

void UICon_Confirm_TradeList::Tap(uint64_t unique) {
  const Owned item = GameMain::owned(unique, origin());
  if (!item) return;
  if (chosen_.contains(unique)) return ChangeNum(unique, 0);
  if (!IsValid(*item.item, true)) return;
  if (item.row->iItem_EquipType == int(enum_Item_EquipType::Equip) || item.item->qtx == 1)
    return ChangeNum(unique, item.item->qtx);
  askCount(unique);
}
void UICon_Confirm_TradeList::askCount(uint64_t unique) {
  const ItemLiveData_New* item = origin().find(unique);
  if (!item) return;
  const auto chosen = [this, unique, type = type_](int count) {
    if (type == type_) ChangeNum(unique, count);
  };
  const int others = weight(unique), listed = chosen_.get(unique);
  askHowMany(*this, *item,
             {.title = tr("SYSTEM.BASIC.CurCount"),
              .least = 0,
              .start = listed ? listed : item->qtx,
              .button = tr("UI.ConFirm.Check")},
             type_ == Type::Storage_Back ? HowMany::ofStorage(unique, chosen, others)
                                         : HowMany::ofBag(unique, chosen, others));
}
void UICon_Confirm_TradeList::ChangeNum(uint64_t unique, int count) {
  const ItemLiveData_New* item = origin().find(unique);
  if (!item || (count > 0 && isExcluded(unique))) return;
  if (count < 1)
    chosen_.erase(unique);
  else if (!chosen_.contains(unique) && chosen_.size() >= mostByHand)
    return toast(tr("SYSTEM.ERROR.OVER_DELETECOUNT"));
  else
    chosen_.set(unique, std::min(count, item->qtx));

  // A mark stands for all of its kind or grade.
  std::array<std::pair<bool, bool>, 3> kinds{}, grades{};  // are there any? Does one miss?
  for (const auto& [other, owned] : origin()) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(owned.index);
    if (!row) continue;
    const auto note = [&](auto& marks, int which) {
      if (which < 0 || which >= int(marks.size())) return;
      marks[size_t(which)].first = true;
      marks[size_t(which)].second |= !chosen_.contains(other);
    };
    note(kinds, row->iItem_EquipType);
    note(grades, row->iItem_ItemRank - 1);
  }
  for (size_t i = 0; i < kinds.size(); ++i) {
    Check_Kind[i].shown(kinds[i].first && !kinds[i].second);
    Check_Grade[i].shown(grades[i].first && !grades[i].second);
  }
  draw();
}

void UICon_Confirm_TradeList::chooseMany(bool on, const std::function<bool(const _TextData_ItemInfo_New&)>& meant) {
  if (on) GameMain::SoundEffect("Sound_UI_Check", false, true);
  for (const auto& [unique, item] : origin()) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
    if (!row || !meant(*row)) continue;
    if (!on)
      chosen_.erase(unique);
    else if (!chosen_.contains(unique) && item.qtx > 0 && IsValid(item) && !isExcluded(unique))
      chosen_.add(unique, item.qtx);
  }
  draw();
}
void UICon_Confirm_TradeList::ClickKind(int kind) {
  Widget& mark = Check_Kind[size_t(kind)];
  const bool on = !mark.shown();
  mark.shown(on);
  chooseMany(on, [&](const _TextData_ItemInfo_New& row) {
    const size_t grade = size_t(row.iItem_ItemRank - 1);
    return row.iItem_EquipType == kind && (!on || (grade < Check_Grade.size() && Check_Grade[grade].shown()));
  });
}
void UICon_Confirm_TradeList::ClickGrade(int grade) {
  Widget& mark = Check_Grade[size_t(grade - 1)];
  const bool on = !mark.shown();
  mark.shown(on);
  chooseMany(on, [&](const _TextData_ItemInfo_New& row) {
    const size_t kind = size_t(row.iItem_EquipType);
    return row.iItem_ItemRank == grade && (!on || (kind < Check_Kind.size() && Check_Kind[kind].shown()));
  });
}

void UICon_Confirm_TradeList::Click_ExcludeUpgradeItem() {
  _Obj_Check_ExcludeUpgradeItem.shown(!_Obj_Check_ExcludeUpgradeItem.shown());
  exclude();
}
void UICon_Confirm_TradeList::Click_ExcludeCollectibleItem() {
  _Obj_Check_ExcludeCollectibleItem.shown(!_Obj_Check_ExcludeCollectibleItem.shown());
  exclude();
}
// What a tick protects leaves the list, and comes back with one of it when no tick does any more.
void UICon_Confirm_TradeList::exclude() {
  GameMain::SoundEffect("Sound_UI_Check", false, true);
  for (uint64_t unique : std::exchange(excluded_, {}))
    if (isExcluded(unique))
      excluded_.push_back(unique);
    else if (origin().contains(unique) && !chosen_.contains(unique))
      chosen_.add(unique, 1);
  for (uint64_t unique : chosen_.keys())
    if (isExcluded(unique)) {
      excluded_.push_back(unique);
      chosen_.erase(unique);
    }
  draw();
}

int UICon_Confirm_TradeList::weight(uint64_t without) const {
  int sum = 0;
  for (const auto& [unique, count] : chosen_)
    if (const Owned item = GameMain::owned(unique, origin()); item && unique != without)
      sum += item.row->iItem_Weight * count;
  return sum;
}
void UICon_Confirm_TradeList::draw() {
  int64_t price = 0;
  for (const auto& [unique, count] : chosen_)
    if (const Owned item = GameMain::owned(unique, origin())) price += int64_t(item.row->iItem_SellingPrice) * count;
  Text_price = grouped(price);
  showLoad(Text_Weight, Image_InvenWeight,
           GameMain::GetInvenWeight(type_ == Type::Storage_Back ? weight() : -weight()));
  Obj_Empty.shown(chosen_.empty());
  _infinitScroll.keep(chosen_.size());
  if (changed_) changed_();
}
void UICon_Confirm_TradeList::OnItemsChanged() {
  for (uint64_t unique : chosen_.keys())
    if (const ItemLiveData_New* item = origin().find(unique))
      chosen_.set(unique, std::min(chosen_.at(unique), item->qtx));
    else
      chosen_.erase(unique);
  draw();
}

void UICon_Confirm_TradeList::ClickListItem(SceneObject& row) {
  const uint64_t unique = row.get<ListItem_Item_S>()->UlDataKey;
  if (destroys(type_))
    ChangeNum(unique, 0);
  else
    askCount(unique);
}
void UICon_Confirm_TradeList::ClickConfirm(bool bConfirm) {
  if (!bConfirm) return Close();
  const auto confirmed = confirmed_;
  const Chosen chosen = chosen_;
  if (confirmed && !chosen.empty()) confirmed(chosen);
}
