#include "features/inventory/UICon_EquipMent.h"

#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Portraits.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/Equipment.h"
#include "features/inventory/UICon_Inven.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Hooks.h"
#include "ui/items/ActionHint.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

SCREEN(UICon_EquipMent, UICon_EquipMent, Small, UIMiddle, 1)

void UICon_EquipMent::InitUI() {  // asked for by its key it stands alone, where the bag shows it
  UICon::InitUI();
  object().placement = {{0, 0}, {0, 1}, {0, 0.5f}, {24, 0}, {500, -40}};
}
void UICon_EquipMent::fill() {
  using K = enum_UICon;
  for (const K other : {K::UICon_Restore, K::UICon_Chat, K::UICon_Friend, K::UICon_Buff}) UIManager::UIClose(other);
  Click_InfoType(1);
  SetSelectIcon(ItemEquipPos_New::ITEM_POS_MAX);
  UpdateInfo(true);
  SetSipne();
}
void UICon_EquipMent::Close() {
  SetSelectIcon(ItemEquipPos_New::ITEM_POS_MAX);
  TabPanel::Close();
}

void UICon_EquipMent::SetSipne() {
  _SpineCon.noSprite();  // the layout's stand-in
  const std::string name = UIManager::GetCharSpineName(CharacterType::YOU, GameMain::MyOriginPcIndex);
  for (auto& one : _SpineCon.object().children()) one->setActive(one->name == name + "(S)");  // not his former body
  UIManager::GetSpine(name, _SpineCon.object(), 1, true, {});
  appears_.stop();
  appears_ = start(appear());
}
// The picture comes all at once, a moment after its place.
Routine UICon_EquipMent::appear() {
  _SpineCon.alpha(0);
  co_await seconds(0.3);
  _SpineCon.alpha(1);
}

void UICon_EquipMent::Click_InfoType(int Input) {
  Tabs(TextMainTab, SelectedMainTab, {&Equipment, &Accessories}).pick(Input - 1);
}

void UICon_EquipMent::ClickPreSet(int iset) {
  if (iset != GameMain::applyingItemSet) NetworkProcess::SendEquipSetChange(iset);
}

void UICon_EquipMent::turnTo(size_t place) {
  Click_InfoType(Accessories.object().descendant("ArrayIcon" + std::to_string(place)) ? 2 : 1);
}

void UICon_EquipMent::UpdateInfo(bool FromOpen) {
  const bool otherSet = std::exchange(set_, int(GameMain::applyingItemSet)) != GameMain::applyingItemSet;
  const bool otherPreset = std::exchange(preset_, int(PlayData::_iPresetNumber)) != PlayData::_iPresetNumber;
  for (size_t set = 0; set < Image_Arr_PreSet.size(); ++set) {
    Image_Arr_PreSet[set].shown(int(set) != set_);
    Image_Arr_PreSet_SelectedBar[set].shown(int(set) == set_);
  }
  for (size_t place = 0; place < ArrayIcon.size(); ++place) {
    ListItem_Item_S& slot = ArrayIcon[place];
    const uint64_t before = slot.UlDataKey, unique = GameMain::CheckEquipItem(ItemEquipPos_New(place));
    slot.SetItem(GameMain::inventoryItems_New.find(unique), enum_ItemIcon_Type::Equip);
    slot.itemIcon->Image_Equip.hide();
    slot.itemIcon->Image_GradeBg.shown(slot.UlDataKey != 0);
    Base_EquipPosImage[place].shown(slot.UlDataKey == 0);
    if (slot.UlDataKey != before) {
      ui::noHintOn(slot.object());
      if (selected_ == ItemEquipPos_New(place)) selected_ = ItemEquipPos_New::ITEM_POS_MAX;
    }
    slot.Image_Selected.shown(selected_ == ItemEquipPos_New(place));
    if (FromOpen || otherPreset || slot.UlDataKey == 0 || slot.UlDataKey == before) continue;

    if (!otherSet) turnTo(place);  // the player looks at one page of the other set
    const int grade = slot.itemIcon->itemInfo->iItem_ItemRank;
    if (grade != int(enum_ItemRank_Vovadu::Cash) && grade < int(enum_ItemRank_Vovadu::Rare)) continue;
    constexpr int putOn = 3;
    GameMain::OutPoolEffect_UI_ItemIcon_Set(putOn, slot.object());
    GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  }
  constexpr ItemEquipPos_New forCash[] = {ItemEquipPos_New::ITEM_POS_CASH_BRACELET,
                                          ItemEquipPos_New::ITEM_POS_CASH_RING};
  for (size_t i = 0; i < std::size(forCash); ++i)
    _CashItemEquipOutline[i].shown(ArrayIcon[size_t(forCash[i])].UlDataKey != 0);
  Text_ExConvictCnt = "전과 : " + grouped(PlayData::ExConvictCnt);
  _PresetUI->UpdatePreset();
}

void UICon_EquipMent::SetSelectIcon(ItemEquipPos_New equipPos) {
  selected_ = equipPos;
  for (size_t place = 0; place < ArrayIcon.size(); ++place)
    ArrayIcon[place].Image_Selected.shown(ItemEquipPos_New(place) == equipPos);
  if (size_t(equipPos) < ArrayIcon.size()) turnTo(size_t(equipPos));
}

void UICon_EquipMent::DeSelect() {
  SetSelectIcon(ItemEquipPos_New::ITEM_POS_MAX);
  ui::hintAction(nullptr, 0);
}

void UICon_EquipMent::ClickListItem(SceneObject& listItem) {
  const ListItem_Item_S& slot = *listItem.get<ListItem_Item_S>();
  if (!slot.itemIcon->LiveData) return;
  const ItemEquipPos_New place = GameMain::equipedItem.at(slot.UlDataKey);
  constexpr auto worn = enum_UICon_Item_DetailOpenType::Inventory_Equip;
  if (UICon_Item_Detail::shows(slot.UlDataKey, worn)) {
    SetSelectIcon(ItemEquipPos_New::ITEM_POS_MAX);
    return GameMain::EquipAndUse(slot.UlDataKey);
  }
  if (auto* bag = shown<UICon_Inven>()) bag->DeSelect();
  SetSelectIcon(place);
  ui::hintAction(&listItem, slot.UlDataKey);
  UIManager::UIOpen_DetailItem(*slot.itemIcon->LiveData, worn);
}
