#include "features/settings/older/SettingUIContainer.h"

#include "core/PlayData.h"
#include "core/Skills.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/services/Device.h"
#include "features/inventory/QuickSlots.h"
#include "login/account/SaveSetting.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

void OlderSettings::Close() {
  if (activeSelf()) NetworkMain::SaveSetting();
  UICon::Close();
}

void QuickSettingUIContainer::fill() {
  const SceneProcess* const process = GameMain::sceneProcess.get();
  Text_ClientVersion = process ? process->GetVersionString() : "";
  AutoSettingContainer->object().show();
  AutoSettingContainer->Open();
  SetQuickSlotInitbState(false);
}
void QuickSettingUIContainer::SetQuickSlotInitbState(bool bState) {
  bQuickSlotRelease = bState;
  Text_OnOff_QuickSlotInit = "퀵슬롯 해제 " + tr(bState ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF");
  for (int i = 0; i < slots; ++i) {
    const QuickSlot_Info slot = GameMain::quickSlotItem.get(i);
    const bool held = bState && slot.dwItem_Unique != 0;
    older::showTab(Text_Release[size_t(i)], held);
    if (held) Text_Release[size_t(i)] = TextDataHolder::GetTextData_ItemInfo().GetItemName(slot.iIndex, false, 0, true);
  }
}
void QuickSettingUIContainer::ClickRelease(int slot) {
  if (bQuickSlotRelease) NetworkProcess::SendRegistQuickSlot(0, slot, 0, CP_QuickSlot::Delete);
}
void QuickSettingUIContainer::ClickSaveMode() { Close(); }
void QuickSettingUIContainer::ComingSoon() { tell(tr("SYSTEM.ERROR.Wait.2")); }

// --- with the pages of sound, picture and account

namespace {
struct Target {
  const char* name;
  SettingField field;  // whom automatic battle turns to
};
constexpr Target all[] = {{"나를 공격하는 무예인", {Setting::words::battle, 0}},
                          {"나를 공격하는 몬스터", {Setting::words::battle, 4}},
                          {"적 문파의 무예인", {Setting::words::battle, 8}},
                          {"자동 탐색으로 찾은 상대", {Setting::words::battle, 16}},
                          {"임무 대상", {Setting::words::battle, 12}}};
constexpr SettingField together{Setting::words::items, 14};
}  // namespace

void OlderAccount::refuse(const std::string& why) { tell(why); }

void SettingUIContainer::onBuilt() {
  constexpr const char* names[] = {"자동 설정", "조작", "환경", "정보"};
  for (size_t i = 0; i < Text_Tab.size(); ++i) Text_Tab[i] = names[i];
  Button_Cafe = "커뮤니티";
  for (Widget& one : Button_Operation) one.control().autoSizeDownTo = 16;
}
void SettingUIContainer::fill() {
  constexpr uint32_t shownFrom = 177'564;  // the number that support asks for
  Text_PlayerID = std::to_string(PlayData::_CharUnique.value + shownFrom);
  ClickTab(0);
}
void SettingUIContainer::ClickTab(int tab) {
  if (!tabs_.pick(tab)) return;
  AutoSettingContainer->object().setActive(tab == 0);
  for (Widget& one : Button_Operation) one.shown(tab == 1);
  SettingCon_Environment->object().setActive(tab == 2);
  SettingCon_Account->object().setActive(tab == 3);
  Text_PlayerID.shown(tab == 3);
  Button_Cafe.shown(tab == 3);
  if (tab == 0) AutoSettingContainer->Open();
  if (tab == 1) SetOperation();
  if (tab == 3) SettingCon_Account->Open();
}
void SettingUIContainer::ClickCafe() { Services::get<Device>().openAddress(DEFINE_URL::cafe_url_main); }
void SettingUIContainer::SetOperation() {
  const auto draw = [this](size_t i, const std::string& text, const SettingField& field) {
    Button_Operation[i] = text;
    Button_Operation[i].look(field ? "choice.on" : "choice");
  };
  draw(0, tr(together ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF"), together);
  for (size_t i = 0; i < std::size(all); ++i) draw(i + 1, all[i].name, all[i].field);
}
void SettingUIContainer::ClickOperation(int shift) {
  if (shift < 0 || shift > operations) return;
  if (shift == 0) {
    together.set(together == 0);
  } else {
    const SettingField& row = all[shift - 1].field;
    row.set(row == 0);
    const bool none = std::none_of(std::begin(all), std::end(all), [](const Target& one) { return one.field != 0; });
    if (row != 0 || none) together.set(row);  // he may have switched it off while some were ticked
  }
  SetOperation();
}
