#include "features/warps/UICon_MapSave.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/warps/SavedPositions.h"
#include "features/warps/Warps.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"

SCREEN(UICon_MapSave, UICon_MapSave, Small, UIMiddle, 0)
WINDOW(UICon_Confirm_MapNameEdit, UICon_Confirm_MapNameEdit, Small, UIHigh, 0)

using Action = CP_CASH_ITEM_WARP;

namespace {
int charms() {
  int count = 0;
  for (const auto& [unique, item] : GameMain::inventoryItems_New) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
    if (row && row->iItem_DetailType == int(ItemDetailType::Special_Charm)) count += item.qtx;
  }
  return count;
}
}  // namespace

void ListItem_MapSave::ClickListItem() { above<UICon_MapSave>(*this).select(DataKey); }
void ListItem_MapSave::Click_Warp() { above<UICon_MapSave>(*this).Click_WarpTry(DataKey); }

void UICon_MapSave::Open() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  if (part && part->MiniMapUse == enum_MiniMapUse::NonClickable) return toast(tr("UI.MAPSAVE.MSG.1"));
  UICon::Open();
}

void UICon_MapSave::UpdateUI(bool bIsOpen) {
  _Text_Title = tr(fmt::format("Ui.MapSave.Title_{}", int(GameMain::e_CashWarpListType)));
  int first = -1;
  for (size_t i = 0; i < _List_listItem_MapSaves.size(); ++i) {
    const struct_PersonalWarpInfo& place = GameMain::List_PersonalWarpInfo[i];
    ListItem_MapSave& row = _List_listItem_MapSaves[i];
    row.DataKey = int(i);
    row._Text_Name = place.m_wszName.str();
    row.setActive(place._i32MapIndex > 0);
    if (place._i32MapIndex > 0 && first < 0) first = int(i);
  }
  const bool stays = !bIsOpen && _i32_SeletedKey >= 0 && _List_listItem_MapSaves[size_t(_i32_SeletedKey)].activeSelf();
  select(stays ? _i32_SeletedKey : first);
  _Obj_NoneList.shown(first < 0);
  const size_t count = size_t(GameMain::savedPositions()), most = GameMain::List_PersonalWarpInfo.size();
  _Text_CurruntSavedPos = fmt::format("{} / {}", count, most);
  usable(Button_Save, count < most);
  UpdateUi_CharmItem();
}
void UICon_MapSave::UpdateUi_CharmItem() { _Text_MoveItemNum = charms(); }

void UICon_MapSave::select(int slot) {
  _i32_SeletedKey = slot;
  for (const Ref<ListItem_MapSave>& row : _List_listItem_MapSaves) row->_Image_Seleted.shown(row->DataKey == slot);
  Button_Delete.dimmed(slot < 0);  // a tap says why
  usable(Button_Rename, slot >= 0);
}

void UICon_MapSave::Click_WarpTry(int slot) {
  if (charms() == 0) return toast(tr("UI.MAPSAVE.MSG.6"));
  if (const int refusal = GameMain::TryWarp_ExceptionQuestWarpCheck({enum_TryWarpBit::GwangSal}))
    return GameMain::TryWarpErrorMsg(refusal);
  NetworkMain::UI_MapSave(slot, Action::Warp);
}
void UICon_MapSave::Click_Delete() {
  if (_i32_SeletedKey < 0) return toast(tr("UI.MAPSAVE.MSG.2"));
  NetworkMain::UI_MapSave(_i32_SeletedKey, Action::Delete);
}
void UICon_MapSave::ClickNameChange() {
  if (_i32_SeletedKey < 0) return;
  const int slot = _i32_SeletedKey;
  const std::string old = GameMain::List_PersonalWarpInfo[size_t(slot)].m_wszName;
  withScreen<UICon_Confirm_MapNameEdit>([slot, old](UICon_Confirm_MapNameEdit& window) {
    window.Set([slot](const std::string& name) { NetworkMain::UI_MapSave(slot, Action::NameChange, name); }, old);
  });
}
void UICon_MapSave::Click_SaveCurruntPos() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (map && map->MapType == enum_MapType::CastleMap) return toast(tr("SYSTEM.ERROR.SAVEWARP"));
  const auto& places = GameMain::List_PersonalWarpInfo;
  for (size_t i = 0; i < places.size(); ++i)
    if (places[i]._i32MapIndex <= 0) return NetworkMain::UI_MapSave(int(i), Action::Regist_CurPos);
}

// --- the new name

void UICon_Confirm_MapNameEdit::Set(Dele_CallBack dele, std::string_view name) {
  Open();
  dele_CallBack = std::move(dele);
  _Text_Title = tr("UI.MAPSAVE.MSG.3");
  _Text_Explain = tr("UI.MAPSAVE.MSG.4");
  _InputField.limit(12);
  _InputField.placeholder(tr("UI.MAPSAVE.MSG.5") + std::string(name));
  _InputField = name;
}
void UICon_Confirm_MapNameEdit::ClickConfirm() {
  const std::string name = _InputField.text();
  const Dele_CallBack changed = std::exchange(dele_CallBack, {});
  Close();
  if (changed) changed(name);
}
