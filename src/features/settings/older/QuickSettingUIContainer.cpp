#include "features/settings/older/QuickSettingUIContainer.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "features/inventory/QuickSlots.h"
#include "features/settings/older/AutoSettingContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "login/account/SaveSetting.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/widgets/Sliders.h"

void OlderSettings::Close() {
  if (activeSelf()) NetworkMain::SaveSetting();
  UICon::Close();
}
void OlderSettings::informOf(const char* why) {
  const auto ConfirmRecive = [](bool bConfirm) { Log::log("ConfirmRecive : {}", bConfirm ? "True" : "False"); };
  olderDialog<ConfirmManager>().SetConfirm(0, tr(why), ConfirmRecive);
}

namespace {
enum { Hp, Mp, Equipment = 10, Potions = 14 };  // of the fifteen

const OlderOption& its(int arr) {
  constexpr int ofOneWord = 8;
  if (arr == Potions) return older::option(QuickSetting_Option2::RECOVERYAUTOGET);
  return arr < ofOneWord ? older::option(QuickSetting_Option(arr * 4))
                         : older::option(QuickSetting_Option2((arr - ofOneWord) * 4));
}
void slide(Widget& slider, Widget& label, const SettingField& percent) {
  percent.set(older::percentOf(slider));
  label = fmt::format("{}%", uint32_t(percent));
}
}  // namespace

void QuickSettingUIContainer::onBuilt() {
  for (int arr = 0; arr < options; ++arr) Text_Option[size_t(arr)] = its(arr).name;
  Slider_HP.object().need<SliderDragEnd>().EndDrag.add([this](float) { SliderHpEnd(); });
  Slider_MP.object().need<SliderDragEnd>().EndDrag.add([this](float) { SliderMpEnd(); });
  for (const Ref<QuickSlotBtn>& slot : QuickSlots->Slots)  // here nobody uses what they hold
    slot->object().need<Control>().touchable = false;
}
void QuickSettingUIContainer::fill() {
  const SceneProcess* const process = GameMain::sceneProcess.get();
  Text_ClientVersion = process ? process->GetVersionString() : "";
  SetPortionCnt();
  older::showPercent(Slider_HP, Text_Per_Hp, Setting::HpPotionPercent);
  older::showPercent(Slider_MP, Text_Per_Mp, Setting::MpPotionPercent);
  for (int arr = 0; arr < options; ++arr) SetOnOff(its(arr).value(), arr);
  SetQuickSlotInitbState(false);
}
void QuickSettingUIContainer::Close() {
  SetQuickSlotInitbState(false);
  OlderSettings::Close();
}
void QuickSettingUIContainer::onFrame() {
  for (int arr = 0; arr < options; ++arr)  // the server may have another word
    if (const int now = its(arr).value(); now != shown_[size_t(arr)]) SetOnOff(now, arr);
  if (!bQuickSlotRelease) return;
  for (int i = 0; i < QuickSlotRow::columns; ++i)
    Image_Release[size_t(i)].shown(GameMain::quickSlotItem.get(QuickSlots->Slots[size_t(i)].SlotNum).dwItem_Unique !=
                                   0);
}
void QuickSettingUIContainer::OnItemsChanged() {
  SetPortionCnt();
  QuickSlots->go(QuickSlots->page());
}
void QuickSettingUIContainer::SetPortionCnt() {
  older::showPotion(Image_Portion_HP, Text_PortionCnt_Hp, GameMain::mainHpIndex);
  older::showPotion(Image_Portion_MP, Text_PortionCnt_Mp, GameMain::mainMpIndex);
}

// --- options

void QuickSettingUIContainer::SetOnOff(int onoff, int arr) {
  shown_.at(size_t(arr)) = onoff;
  const OlderOption& option = its(arr);
  Button_OnOff[size_t(arr)].look(onoff != 0 || arr == Equipment ? "choice.on" : "choice");
  if (onoff < int(option.values.size())) Text_OnOff[size_t(arr)] = tr(option.values[size_t(onoff)]);
  if (arr == Hp || arr == Mp) Image_InActive[size_t(arr)].shown(onoff == 0);
}
void QuickSettingUIContainer::ClickOnOff(QuickSetting_Option option) { older::option(option).turn(); }
void QuickSettingUIContainer::ClickOnOff2(QuickSetting_Option2 option) { older::option(option).turn(); }

// --- from when on he drinks

void QuickSettingUIContainer::SliderHpUpdate() { slide(Slider_HP, Text_Per_Hp, Setting::HpPotionPercent); }
void QuickSettingUIContainer::SliderMpUpdate() { slide(Slider_MP, Text_Per_Mp, Setting::MpPotionPercent); }
void QuickSettingUIContainer::SliderHpEnd() {
  older::guided(13, enum_TutorialProcess::ItemAutoUse3);
  SliderHpUpdate();
}
void QuickSettingUIContainer::SliderMpEnd() {
  older::guided(13, enum_TutorialProcess::ItemAutoUse5);
  SliderMpUpdate();
}

// --- quick slots

void QuickSettingUIContainer::SetQuickSlotInitbState(bool bState) {
  bQuickSlotRelease = bState;
  Button_QuickSlotInit.look(bState ? "choice.on" : "choice");
  Text_OnOff_QuickSlotInit = tr(bState ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF");
  QuickSlotUIParent_Setting.shown(bState);
  if (bState) QuickSlots->go(0);
}
void QuickSettingUIContainer::ClickRelease(int column) {
  const int slot = QuickSlots->Slots[size_t(column)].SlotNum;
  NetworkProcess::SendRegistQuickSlot(0, slot, 0, CP_QuickSlot::Delete);
}
