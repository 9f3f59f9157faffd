#include "features/itemdetail/ItemDetailCon_Button.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/ui/ScrollView.h"
#include "features/itemdetail/ItemDetailCon_Base.h"
#include "features/itemdetail/OtherRooms.h"
#include "ui/Helpers.h"
#include "ui/framework/Gates.h"

namespace {
using Kind = enum_DetailButton;
using Type = enum_UICon_Item_DetailOpenType;
using Kinds = std::vector<Kind>;

Kinds ofOwned(const ItemDetailCon_Base& panel) {
  const _TextData_ItemInfo_New& row = panel.row();
  switch (enum_Item_EquipType(row.iItem_EquipType)) {
    case enum_Item_EquipType::Equip: {
      Kinds kinds{Kind::DetailButton_Enchant, Kind::DetailButton_ScrapingItem, Kind::Equip,
                  Kind::DetailButton_DeleteItem};
      if (row.iItem_ItemRank >= 1) kinds.push_back(Kind::DetailButton_EquipSujib);
      return kinds;
    }
    case enum_Item_EquipType::Consumable:
      return {Kind::DetailButton_ScrapingItem, Kind::Use, Kind::RegistPotion, Kind::DetailButton_DeleteItem};
    default: break;
  }
  Kinds kinds{Kind::DetailButton_ScrapingItem, Kind::DetailButton_DeleteItem};
  constexpr std::pair<int, Kind> own[] = {{41, Kind::DetailButton_DogamCollection}, {43, Kind::DetailButton_Make},
                                          {45, Kind::DetailButton_Enchant},         {50, Kind::DetailButton_Enchant},
                                          {72, Kind::DetailButton_Enchant},         {116, Kind::DetailButton_SoulFire},
                                          {117, Kind::DetailButton_Relic},          {118, Kind::DetailButton_Enchant}};
  for (const auto& [detail, kind] : own)
    if (row.iItem_DetailType == detail) kinds.push_back(kind);
  return kinds;
}

Kinds offeredBy(Type type, const ItemDetailCon_Base& panel) {
  const ItemLiveData_New* item = panel.held();
  switch (type) {
    case Type::Inventory:
    case Type::CharInfo:
    case Type::Inventory_Equip: return ofOwned(panel);
    case Type::Shop_Inventory:
      return item && ItemLiveData_New::CheckCanSell(item) && shop::takes(item->index)
                 ? Kinds{Kind::ChangeNum_ForSell, Kind::Sell}
                 : Kinds{};
    case Type::Shop_Shop: return {Kind::Buy_From_Shop};
    case Type::Storage_Inven:
      return item && ItemLiveData_New::CheckCanStorage(item)
                 ? Kinds{Kind::Storage_Control_Num_From_Inven, Kind::Storage_From_Inven}
                 : Kinds{};
    case Type::Storage_Storage: return {Kind::Storage_Control_Num_From_Warehouse, Kind::Storage_From_Warehouse};
    case Type::Exchange_Sale: return {Kind::Show_MarketPrice, Kind::Buy_MarketItem};
    case Type::Exchange_Index: return {Kind::Show_MarketPrice};
    case Type::Exchange_MySale: return {Kind::Show_MarketPrice, Kind::TakeBackMarketItem};
    case Type::DoGam: return {Kind::DetailButton_Exchange};
    default: return {};
  }
}
bool compares(Type type) {
  return type <= Type::Storage_Storage || type == Type::Exchange_Sale || type == Type::Exchange_Index ||
         type == Type::Exchange_MySale;
}
}  // namespace

const ItemDetailCon_Base& ItemDetailCon_Button::panel() const { return above<ItemDetailCon_Base>(*this); }

void ItemDetailCon_Button::Open(Type type) {
  offered_ = offeredBy(type, panel());
  if (compares(type)) offered_.push_back(Kind::Compare);
  if (type != Type::CSCoupon) offered_.push_back(Kind::SetOption);
  SetButton();
}

void ItemDetailCon_Button::SetButton() {
  bool any = false, second = false;  // row
  const bool besideSet = holds(offered_, Kind::ItemInfo);
  const Ref<SceneObject> main = object().descendant("Btn1_Container"), more = object().descendant("Btn2_Container");
  constexpr float gap = 12;
  const float third = (object().width() - 2 * gap) / 3;  // the comparison is narrower
  for (const Ref<SceneObject>& line : {main, more})
    for (const auto& button : line->children()) {
      const auto kind =
          std::find_if(offered_.begin(), offered_.end(), [&](Kind k) { return nameOf(k) == button->name; });
      const DetailButton* rules = kind == offered_.end() ? nullptr : detailButton(*kind);
      const bool makesRoom =
          rules && besideSet && (*kind == Kind::DetailButton_ScrapingItem || *kind == Kind::DetailButton_EquipSujib);
      const bool shows = rules && !makesRoom && rules->shows(panel());
      button->setActive(shows);
      if (!shows) continue;
      (line == main ? any : second) = true;
      button->setSize({std::min(button->width(), third), button->height()});
      Widget face(*button->control);
      face = tr(rules->label(panel()));
      face.dimmed(!rules->can(panel(), false));  // a tap still says why
    }
  main->setActive(any);
  more->setActive(second);

  // The sheet takes the room that they leave.
  constexpr float edge = 16, line = 100;
  for (const auto& list : object().parent()->children())
    if (list->get<ScrollView>())
      list->setOffsets({list->offsetMin().x, edge + line * float(any + second)}, list->offsetMax());
}

void ItemDetailCon_Button::ChangeButton(Kind Before, Kind After) {
  if (!holds(offered_, Before)) return;
  std::replace(offered_.begin(), offered_.end(), Before, After);
  SetButton();
}

void ItemDetailCon_Button::ClickButton(Kind kind) {
  const DetailButton* button = detailButton(kind);
  if (!button || !button->shows(panel())) return;
  if (kind != Kind::Equip && kind != Kind::Use && kind != Kind::ItemInfo && !UIManager::Block_UIClick(true)) return;
  if (button->where == DetailButton::AtHome && GameMain::IsWorldServer) return UIManager::WorldBlockedAlarm();
  if (button->can(panel(), true)) button->click(above<ItemDetailCon_Base>(*this));
}
