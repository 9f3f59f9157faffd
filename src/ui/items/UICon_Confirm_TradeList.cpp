#include "ui/items/UICon_Confirm_TradeList.h"

#include "core/Capacity.h"
#include "core/Collections.h"
#include "core/Costs.h"
#include "core/Items.h"
#include "core/Numbers.h"
#include "core/Wallet.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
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
  return !holds(done, places->front()->iSuJibItem_Index);
}
bool destroys(Type type) { return type == Type::Delete || type == Type::Scrap; }
bool equips(const _TextData_ItemInfo_New& row) { return row.iItem_EquipType == int(enum_Item_EquipType::Equip); }
const _TextData_NPCShopInfo_New* productRow(uint64_t product) {
  return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(int(product));
}
}  // namespace

void UICon_Confirm_TradeList::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { draw(); });
  _infinitScroll->fSpacing = 14;
  _infinitScroll->fPadTop = _infinitScroll->fPadBot = 8;
  _infinitScroll.fill([this](ListItem_Item_S& cell, int i) { drawRow(cell, chosen_.keys().at(size_t(i))); });
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  for (int grade = 1; grade <= int(Text_Rank.size()); ++grade)
    Text_Rank[size_t(grade - 1)] = UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(grade),
                                                            replaced(items.GetRankText(grade), "아이템", ""));
}
void UICon_Confirm_TradeList::drawRow(ListItem_Item_S& cell, uint64_t key) {
  const Entry one = entry(key);
  cell.SetItem(one.item, enum_ItemIcon_Type::Basic);
  cell.DataKey = int64_t(key);
  if (one && !one.item) {
    cell.itemIcon->SetItemIcon(one.row->iItem_Index, productRow(key)->bNPCShop_ItemBoundType, 0);
    cell.itemIcon->Text_Up = ItemIcon_New::SetUporCnt(chosen_.at(key));  // of equipment, too: it isn't a level
  } else if (one && !equips(*one.row)) {
    cell.itemIcon->SetText_UpCount_Custum(chosen_.at(key));
  }
  LongPress& press = cell.object().need<LongPress>();
  press.setEnabled(destroys(type_));  // elsewhere a slow tap is a tap
  press.growing = [&cell](float part) {
    cell._Image_Time.shown(part > 0);
    cell._Image_Time.fill(part);
  };
  press.done = [this, key] {
    if (const Entry now = entry(key))
      UIManager::UIOpen_DetailItem(*now.item, enum_UICon_Item_DetailOpenType::BaseInfo);
  };
}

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
  products_.clear();
  chosen_.clear();
  excluded_.clear();
  constexpr int texts[] = {1, 6, 2, 3, 4, 5};
  const std::string number = std::to_string(texts[int(type)]);
  Text_Title = tr("UI.TRADELIST.TITLE.TYPE." + number);
  Text_Confirm = tr("UI.TRADELIST.BUTTON.TYPE." + number);
  for (Widgets* marks : {&Check_Kind, &Check_Grade})
    for (Widget& mark : *marks) mark.hide();
  _Obj_Check_ExcludeUpgradeItem.hide();
  _Obj_Check_ExcludeCollectibleItem.hide();
  draw();
}
void UICon_Confirm_TradeList::Set(std::span<const uint64_t> first, Type type,
                                  std::function<void(const Chosen&)> confirmed, std::function<void()> changed) {
  Set(type, std::move(confirmed), std::move(changed));
  for (const uint64_t unique : first)
    if (const Entry one = entry(unique); one && mayBeChosen(one)) ChangeNum(unique, one.most);
}
void UICon_Confirm_TradeList::SetToBuy(OrderedMap<int, int> products, std::function<void(const Chosen&)> confirmed,
                                       std::function<void()> changed) {
  Set(Type::NpcShop_Buy, std::move(confirmed), std::move(changed));
  products_ = std::move(products);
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
std::vector<uint64_t> UICon_Confirm_TradeList::offered() const {
  if (type_ != Type::NpcShop_Buy) return origin().keys();
  const std::vector<int> products = products_.keys();
  return {products.begin(), products.end()};
}
UICon_Confirm_TradeList::Entry UICon_Confirm_TradeList::entry(uint64_t key) const {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  if (type_ == Type::NpcShop_Buy) {
    const auto* product = products_.contains(int(key)) ? productRow(key) : nullptr;
    if (!product) return {};
    return {items.find(product->iNPCShop_ItemIndex), nullptr, products_.get(int(key)), shop::unitPrice(*product)};
  }
  const Owned held = GameMain::owned(key, origin());
  return held ? Entry{held.row, held.item, held.item->qtx, held.row->iItem_SellingPrice} : Entry{};
}

bool UICon_Confirm_TradeList::IsValid(const ItemLiveData_New& item) const {
  switch (type_) {
    case Type::NpcShop_Sell: return ItemLiveData_New::CheckCanSellAll(&item);
    case Type::Storage: return ItemLiveData_New::CheckCanStorage(&item);
    case Type::Delete: return ItemLiveData_New::CheckCanDelete(&item, false);
    case Type::Scrap: return ItemLiveData_New::CheckCanScrap(&item, false);
    default: return true;
  }
}
bool UICon_Confirm_TradeList::mayBeChosen(const Entry& one) const { return !one.item || IsValid(*one.item); }
bool UICon_Confirm_TradeList::isExcluded(const Entry& one) const {
  return one.item && ((_Obj_Check_ExcludeUpgradeItem.shown() && one.item->reinforcement > 0) ||
                      (_Obj_Check_ExcludeCollectibleItem.shown() && stillCollected(one.item->index)));
}

void UICon_Confirm_TradeList::Tap(uint64_t key) {
  const Entry one = entry(key);
  if (!one) return;
  if (chosen_.contains(key)) return ChangeNum(key, 0);
  if (!mayBeChosen(one)) return;
  if (one.most == 1 || (one.item && equips(*one.row))) return ChangeNum(key, one.most);
  askCount(key);
}
void UICon_Confirm_TradeList::askCount(uint64_t key) {
  const Entry one = entry(key);
  if (!one) return;
  const auto chosen = [this, key, type = type_](int count) {
    if (type == type_) ChangeNum(key, count);
  };
  const shop::Listed beside = others(key);
  const int listed = chosen_.get(key);
  HowManyTexts texts{.title = tr("SYSTEM.BASIC.CurCount"), .least = 0, .start = listed};
  if (!one.item) return askHowManyToBuy(*this, int(key), texts, chosen, beside);

  if (!listed) {
    texts.start = one.most;
    texts.button = tr("UI.ConFirm.Check");
  }
  HowMany what = type_ == Type::Storage_Back ? HowMany::ofStorage(key, chosen, beside.weight)
                                             : HowMany::ofBag(key, chosen, beside.weight);
  if (type_ == Type::NpcShop_Sell)
    what.price = [each = one.price, beside](int count) { return beside.price + each * count; };
  askHowMany(*this, *one.item, texts, what);
}
void UICon_Confirm_TradeList::ChangeNum(uint64_t key, int count) {
  const Entry one = entry(key);
  if (!one || (count > 0 && isExcluded(one))) return;
  count = std::min(count, one.most);
  if (count < 1)
    chosen_.erase(key);
  else if (one.item && !chosen_.contains(key) && chosen_.size() >= mostByHand)
    return toast(tr("SYSTEM.ERROR.OVER_DELETECOUNT"));
  else
    chosen_.set(key, count);

  // A mark stands for all of the player's items of its kind or grade; in a shop for whatever is bought of it.
  std::array<std::pair<bool, bool>, 3> kinds{}, grades{};  // are there any? Does one miss?
  for (const uint64_t other : one.item ? offered() : chosen_.keys()) {
    const Entry some = entry(other);
    if (!some) continue;
    const auto note = [&](auto& marks, int which) {
      if (which < 0 || which >= int(marks.size())) return;
      marks[size_t(which)].first = true;
      marks[size_t(which)].second |= !chosen_.contains(other);
    };
    note(kinds, some.row->iItem_EquipType);
    note(grades, some.row->iItem_ItemRank - 1);
  }
  for (size_t i = 0; i < kinds.size(); ++i) {
    Check_Kind[i].shown(kinds[i].first && !kinds[i].second);
    Check_Grade[i].shown(grades[i].first && !grades[i].second);
  }
  draw();
}

void UICon_Confirm_TradeList::chooseMany(bool on, const std::function<bool(const _TextData_ItemInfo_New&)>& meant) {
  if (on) GameMain::SoundEffect("Sound_UI_Check", false, true);
  for (const uint64_t key : offered()) {
    const Entry one = entry(key);
    if (!one || !meant(*one.row)) continue;
    if (!on)
      chosen_.erase(key);
    else if (!chosen_.contains(key) && one.most > 0 && mayBeChosen(one) && !isExcluded(one))
      chosen_.add(key, one.most);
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
  for (uint64_t key : std::exchange(excluded_, {}))
    if (const Entry one = entry(key); isExcluded(one))
      excluded_.push_back(key);
    else if (one && !chosen_.contains(key))
      chosen_.add(key, 1);
  for (uint64_t key : chosen_.keys())
    if (isExcluded(entry(key))) {
      excluded_.push_back(key);
      chosen_.erase(key);
    }
  draw();
}

shop::Listed UICon_Confirm_TradeList::others(uint64_t without) const {
  shop::Listed sum;
  for (const auto& [key, count] : chosen_)
    if (const Entry one = entry(key); one && key != without) {
      sum.price += one.price * count;
      sum.weight += one.row->iItem_Weight * count;
    }
  return sum;
}
void UICon_Confirm_TradeList::draw() {
  const shop::Listed all = others();
  const bool buys = type_ == Type::NpcShop_Buy, comes = buys || type_ == Type::Storage_Back;
  const auto* first = buys && !chosen_.empty() ? productRow(chosen_.keys().front()) : nullptr;
  Image_Coin.shown(buys ? first != nullptr : type_ != Type::Storage && type_ != Type::Storage_Back);
  Image_Coin.sprite((first ? shop::priceSprite(*first) : UIManager::GetSprite_Goods(enum_CostType::Coin)).name);
  Text_price.shown(!buys || first);
  showPrice(Text_price, all.price, first ? shop::held(*first) - 1 : all.price);  // red too when nothing would be left
  const float load = GameMain::GetInvenWeight(comes ? all.weight : -all.weight);
  showLoad(Text_Weight, Image_InvenWeight, load);
  Text_Weight.shown(!buys || first);
  if (!comes) Text_Weight = formatNumber(load * 100) + " %";  // it only gets lighter
  Text_PriceIs.shown(destroys(type_));
  Obj_Empty.shown(chosen_.empty());
  usable(Text_Confirm, !chosen_.empty());
  _infinitScroll.keep(chosen_.size());
  if (changed_) changed_();
}
void UICon_Confirm_TradeList::OnItemsChanged() {
  for (uint64_t key : chosen_.keys())
    if (const Entry one = entry(key))
      chosen_.set(key, std::min(chosen_.at(key), one.most));
    else
      chosen_.erase(key);
  draw();
}

void UICon_Confirm_TradeList::ClickListItem(SceneObject& row) {
  const auto key = uint64_t(row.get<ListItem_Item_S>()->DataKey);
  if (destroys(type_))
    ChangeNum(key, 0);
  else
    askCount(key);
}
void UICon_Confirm_TradeList::ClickConfirm(bool bConfirm) {
  if (!bConfirm) return Close();
  const auto confirmed = confirmed_;
  const Chosen chosen = chosen_;
  if (confirmed && !chosen.empty()) confirmed(chosen);
}
