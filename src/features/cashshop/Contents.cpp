#include "features/cashshop/Contents.h"

#include "core/Player.h"
#include "data/items/ItemEnums.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SelectBoxInfo.h"
#include "data/npcs/TextData_PackageInfo.h"
#include "engine/base/Lists.h"
#include "features/cashshop/UICon_CashShop.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

using namespace cashshop;

namespace {
const _TextData_ItemInfo_New* itemOf(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }

Good pieces(const _TextData_ItemInfo_New& item, int count, bool bound, const char* beforeUnit) {
  const bool isEquipment = item.iItem_EquipType == 0;
  const std::string name = item.GetName(bound);
  Good good{name, item.strItem_Sprite, item.iItem_Index, count};
  if (count != 0)
    good.name = isEquipment ? fmt::format("{}+ {}", count, name)
                            : fmt::format("{} {}{}{}", name, count, beforeUnit, tr("SYSTEM.BASIC.TYPE.CNT.2"));
  return good;
}

// Draws and passes are no items: the product says what comes.
std::string nameOf(const Product& product, int count) {
  const int index = product.iCashShop_Index;
  const auto text = [&](const std::string& key) { return tr("SYSTEM.BASIC." + key, {{"#", std::to_string(count)}}); };
  enum { Stones = 1, Beasts, Tablets, Transformations, Special, Pass, Attendance };
  switch (product.iCashShop_GoodsType) {
    case Stones: return text("EIGTSTONE.GACHA");
    case Beasts: return text(index == 109 ? "SUHO.NORMALGACHA" : "SUHO.GACHA");
    case Tablets: return text(index == 111 ? "MAPAE.NORMALGACHA" : "MAPAE.GACHA");
    case Transformations: return text(index == 110 ? "TRANSFORM.NORMALGACHA" : "TRANSFORM.GACHA");
    case Pass: {
      constexpr int first = 1001, passes[] = {1, 2, 4, 5, 6, 7};
      const bool hasName = index >= first && size_t(index - first) < std::size(passes);
      return text(hasName ? fmt::format("EVENT.PASS.{}", passes[index - first]) : "EVENT.PASS");
    }
    case Attendance: return text("EVENT.ATTEND");
    default: return product.strCashShop_Name;
  }
}

using Place = std::array<int, 3>;  // item, count, bound
std::vector<Place> packed(int package) {
  std::vector<Place> places;
  if (const auto* row = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.find(package))
    for (const auto& jobs : row->Package_Item) {
      const Place& place = jobs.at(player::jobColumn());
      if (place[0] == 0) break;
      places.push_back(place);
    }
  return places;
}
}  // namespace

std::vector<Good> cashshop::contentsOf(const Product& product) {
  std::vector<Good> goods;
  const auto money = [&](int amount, const char* name, const char* icon) {
    if (amount != 0) goods.push_back({grouped(amount) + " " + tr(name), icon});
  };
  money(product.iCashShop_GainDia, "SYSTEM.Money_Gold", "Goods_02");
  money(product.iCashShop_GainSilver, "SYSTEM.Money_Silver", "Goods_01");
  money(product.iCashShop_GainCoin, "SYSTEM.Money_Coin", "Goods_00");
  for (const auto& [item, count] : product.dicCashShop_Product)
    if (product.iCashShop_GoodsType != 0)
      goods.push_back({nameOf(product, count), product.strCashShop_Sprite});
    else if (const auto* row = itemOf(item))
      goods.push_back(pieces(*row, count, false, ""));
  return goods;
}

// --- a row

void ListItem_GoodsDetail::show(const Good& good) {
  DataKey = good.item;
  iMyValue = good.value;
  Text_Name = good.name;
  Image_Icon.sprite(good.icon);
  const auto* item = itemOf(good.item);
  MagnifyingGlass.shown(item && !good.boxed &&
                        (item->iItem_DetailType == int(ItemDetailType::SelectBox) ||
                         item->iItem_DetailType == int(ItemDetailType::Package_Item)));
}
void ListItem_GoodsDetail::button_Click() {
  constexpr int money[] = {0, 1, 2, 11};  // there is nothing more to tell of it
  if (holds(money, int(DataKey))) return UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of another row
  UIManager::UIOpen_DetailItem(int(DataKey), false, iMyValue, enum_UICon_Item_DetailOpenType::BaseInfo);
}
void ListItem_GoodsDetail::OnClickItemDetailInfo() {
  const auto* item = itemOf(int(DataKey));
  if (!item) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // it would lie over what is in the box
  const bool isPackage = item->iItem_DetailType == int(ItemDetailType::Package_Item);
  above<UICon_CashShop>(*this).Control_ClickViewDetails->Open(
      item->iSpecialIndex, isPackage ? DetailRewardType::PackageBox : DetailRewardType::SelectBox);
}

// --- windows

void Control_GoodsView::Open(std::vector<Good> goods) {
  goods_ = std::move(goods);
  Open();
  _scrollRect.fill([this](ListItem_GoodsDetail& row, int place) { row.show(goods_[size_t(place)]); });
  _scrollRect.count(goods_.size());
}
void Control_GoodsView::Close() {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of what it lists
  UICon::Close();
}

void Control_ViewDetailReward::Open(int index, DetailRewardType type) {
  std::vector<Good> goods;
  const auto add = [&](int item, int count, bool bound) {
    if (const auto* row = itemOf(item)) goods.push_back(pieces(*row, count, bound, " ")), goods.back().boxed = true;
  };
  if (type == DetailRewardType::PackageBox)
    for (const auto& [item, count, bound] : packed(index)) add(item, count, bound != 0);
  else if (const auto* box = TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.find(index))
    for (size_t i = 0; i < box->_List_i32_ItemIndex.size(); ++i)
      add(box->_List_i32_ItemIndex[i], box->_List_i32_ItemCount[i], box->_List_i32_ItemBounType[i]);
  Control_GoodsView::Open(std::move(goods));
}

bool Control_ViewDetailComponent::explains(int item) {
  const auto* row = itemOf(item);
  return row && !packed(row->iSpecialIndex).empty();
}
void Control_ViewDetailComponent::Open(int item) {
  Open();
  const auto places = packed(itemOf(item)->iSpecialIndex);
  std::string lines;
  const auto line = [&](const Place& place, int count) {
    if (const auto* row = itemOf(place[0])) lines += fmt::format("- {} : {}개\n", row->GetName(place[2] != 0), count);
  };
  line(places[0], places[0][1]);
  if (places.size() > 1) line(places[1], int(places.size()) - 1);  // one stands for the whole set
  Text_ExplainMain = brokenLines(tr("UI.Cashstore.Item.Explain.Main"));
  Text_ItemName = lines;
  constexpr int firstSets[] = {30081, 30100}, effects[] = {2103, 2101, 2105, 2107};
  std::string effect;
  for (const int first : firstSets)
    if (item >= first && size_t(item - first) < std::size(effects))
      effect = tr(fmt::format("UI.Cashstore.Item.Explain.{}", effects[item - first]));
  Text_ExplainEFF = brokenLines(effect);
}
