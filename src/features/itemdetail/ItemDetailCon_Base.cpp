#include "features/itemdetail/ItemDetailCon_Base.h"

#include "core/Items.h"
#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemMakeInfo_New.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/items/ItemTexts.h"

namespace {
constexpr auto look = enum_ItemIcon_Type::Item_Detail_No_LockImage;  // the lock is a button of its own
bool isEquipment(const _TextData_ItemInfo_New& row) { return row.iItem_EquipType == int(enum_Item_EquipType::Equip); }
bool isDrawBox(const _TextData_ItemInfo_New& row) {
  return row.iItem_DetailType == int(ItemDetailType::SummonBox) ||
         row.iItem_DetailType == int(ItemDetailType::Random_Box);
}
bool canBeLocked(enum_UICon_Item_DetailOpenType type) {
  using enum enum_UICon_Item_DetailOpenType;
  return type <= Shop_Inventory || type == Storage_Inven;
}
}  // namespace

void ItemDetailCon_Base::onBuilt() {
  itemIcon->object().control->touchable = false;  // it would open itself
  _ExchangeInfoCon.hide();
}

const ItemLiveData_New* ItemDetailCon_Base::held() const { return GameMain::inventoryItems_New.find(unique()); }

void ItemDetailCon_Base::DetailOpen(const ItemLiveData_New& item, Type type) {
  constexpr int boxWithoutOdds = 30122;
  itemIcon->SetItemIcon(item, type == Type::Exchange_History ? enum_ItemIcon_Type::Exchange_History : look);
  owned_ = GameMain::ownedAnywhere(item.unique);
  Button_Magnify.shown(isDrawBox(row()) && item.index != boxWithoutOdds);
  show(type);
}
void ItemDetailCon_Base::DetailOpen(int iIndex, bool bBoundType, int iUp, Type type) {
  itemIcon->SetItemIcon(iIndex, bBoundType, iUp, look);
  owned_ = false;
  Button_Magnify.shown(isDrawBox(row()));
  show(type);
}

void ItemDetailCon_Base::show(Type type) {
  openedBy_ = type;
  object().show();
  object().setLastSibling();
  OpenInfo(enum_InfoConType::ItemInfo);
  draw();
  buttons().Open(type);
  readFromTop(*this);
}

void ItemDetailCon_Base::draw() {
  const _TextData_ItemInfo_New& item = row();
  ui::nameItem(*itemIcon, Text_ItemName, &Text_ItemType);
  ui::nameItem(*itemIcon, Text_ExchangeName);
  Image_TopCon.color(items().GetItemColor(item.iItem_ItemRank, false).withAlpha(0.4f));  // the name has it too
  _Topcon_Text = isEquipment(item) ? "장비 정보" : "아이템 정보";

  const ItemLiveData_New* mine = held();
  LockCon.shown(mine && canBeLocked(openedBy_));
  Image_Lock.color(mine && mine->itemLock == ItemLock::Lock ? colors::white : Color{0, 0, 0, 1});

  const int index = item.iItem_Index;
  const bool bound = itemIcon->boundType;
  const auto able = [](Widget& button, bool can) { button.alpha(can ? 1 : 0.4f); };
  able(Button_Trade, items().IsCanTradeItem(index, bound) || items().IsCanWorldTradeItem(index, bound));
  able(Button_Storage, items().IsCanStorageItem(index, bound));
  able(Button_Make, TextDataHolder::GetTextData_ItemMakeInfo_New().successIndex.contains(index));
  able(Button_Sell, items().IsCanSellItem(index, bound));
  itemDetailCon_ItemInfoCon->SetText(*itemIcon);
  if (itemDetailCon_SetInfo->activeSelf()) itemDetailCon_SetInfo->Set(item);
}

::ItemDetailCon_Button& ItemDetailCon_Base::buttons() const {
  return itemDetailCon_SetInfo->activeSelf() ? *itemDetailCon_SetInfo->ItemDetailCon_Button
                                             : *itemDetailCon_ItemInfoCon->ItemDetailCon_Button;
}
void ItemDetailCon_Base::OpenInfo(enum_InfoConType what) {
  badge_ = -1;
  Obj_Possiblity.hide();  // it would lie over what opens
  const bool set = what == enum_InfoConType::SetInfo, prices = what == enum_InfoConType::ExchangeInfo;
  itemDetailCon_ItemInfoCon->object().setActive(!set);  // its buttons stay below the prices
  itemDetailCon_ItemInfoCon->Scroll.shown(!prices);
  itemDetailCon_SetInfo->object().setActive(set);
  _ExchangeInfoCon.shown(prices);
  Text_ItemName.shown(!prices);
  Text_ExchangeName.shown(prices);
  if (prices) exchange::showPrices(*this);
  if (!set) return;
  itemDetailCon_SetInfo->Set(row());
  buttons().Open(Type::Inventory);
  buttons().ChangeButton(enum_DetailButton::SetOption, enum_DetailButton::ItemInfo);
}

void ItemDetailCon_Base::UpdateItem() {
  if (owned_) {
    const ItemLiveData_New* now = GameMain::ownedAnywhere(unique());
    if (!now || (!isEquipment(row()) && now->qtx < 1)) return Close();
    itemIcon->SetItemIcon(*now, look);
  }
  draw();
  buttons().SetButton();
}
void ItemDetailCon_Base::Close() { above<UICon_Item_Detail>(*this).closed(*this); }

void ItemDetailCon_Base::ClickCheckUtillIcon(int type) {
  if (std::exchange(badge_, badge_ == type ? -1 : type) == type) return Obj_Possiblity.hide();
  const int index = row().iItem_Index;
  const bool bound = itemIcon->boundType, here = items().IsCanTradeItem(index, bound),
             world = items().IsCanWorldTradeItem(index, bound);
  const auto [can, text] = [&]() -> std::pair<bool, const char*> {
    switch (type) {
      case 0:
        return {here || world, here && world ? "거래 가능"
                               : here        ? "서버 거래 가능"
                               : world       ? "월드 거래 가능"
                                             : "거래 불가"};
      case 1:
        return items().IsCanStorageItem(index, bound) ? std::pair(true, "보관 가능") : std::pair(false, "보관 불가");
      case 2:
        return TextDataHolder::GetTextData_ItemMakeInfo_New().successIndex.contains(index)
                   ? std::pair(true, "제작 가능")
                   : std::pair(false, "제작 불가");
      default:
        return items().IsCanSellItem(index, bound) ? std::pair(true, "판매 가능") : std::pair(false, "판매 불가");
    }
  }();
  Text_Possiblity = UIManager::RichTextColor(can ? enum_TextColor::White : enum_TextColor::Red, text);
  Obj_Possiblity.show();
  constexpr float first = 16, step = 104;  // below the icon that was tapped
  SceneObject& badge = Obj_Possiblity.object();
  const Vec2 shift{first + step * float(type) - badge.offsetMin().x, 0};
  badge.setOffsets(badge.offsetMin() + shift, badge.offsetMax() + shift);
}
void ItemDetailCon_Base::ClickMagnifyIcon() {
  if (isDrawBox(row())) UIManager::ConfirmWin_GaChaProb(row().iSpecialIndex);
}
