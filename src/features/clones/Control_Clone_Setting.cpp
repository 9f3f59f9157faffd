#include "features/clones/Control_Clone_Setting.h"

#include "core/PlayData.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "features/clones/CloneMessages.h"
#include "features/clones/CloneTexts.h"
#include "ui/Toasts.h"

void PositionButton::SetPosition(int role, bool chosen) {
  static constexpr const char* names[] = {"UI.CLONE.POSITION_HUNT", "UI.CLONE.POSITION_PK",
                                          "UI.CLONE.POSITION_DEFENCE"};
  Image_Position.sprite(roleIcon(role));
  Text_Position = tr(names[role]);
  Image_Select.shown(chosen);
}

void Control_Clone_Setting::onBuilt() {
  _PresetUI->chosen = [this](int preset) { ClickClonePreset(preset); };
}

void Control_Clone_Setting::Open(int slot) {
  _iSubIndex = slot;
  SubTabSetting();
}

void Control_Clone_Setting::SubTabSetting() {
  const CloneSetting* saved = GameMain::_Dic_CloneSetting.find(_iSubIndex);
  _CloneSetting = saved ? *saved : CloneSetting{.i32PresetNumber = 1, .i32CloneType = 1};
  draw();
}

void Control_Clone_Setting::draw() {
  _PresetUI->SetPreset(_CloneSetting.i32PresetNumber - 1);
  for (int i = 0; i < 3; ++i) _PositionButton[size_t(i)].SetPosition(i, i == roleOf(&_CloneSetting));
  const auto choose = [](Widgets& buttons, Widgets& marks, int value) {
    for (int i = 0; i < 2; ++i) {
      const bool chosen = i == (value == 1);
      marks[size_t(i)].shown(chosen);
      UIManager::SetTextColor(chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, buttons[size_t(i)]);
    }
  };
  choose(_Button_Mode, Image_Mode, _CloneSetting.i32Setting1);
  choose(_Button_ItemMain, Image_ItemMain, _CloneSetting.i32Setting2);
}

void Control_Clone_Setting::ClickClonePreset(int preset) {
  if (preset >= PlayData::_iPresetCount) return toast(tr("UI.CLONE.PRESET_CHANGE_ERROR"));
  _CloneSetting.i32PresetNumber = preset + 1;
  draw();
}
void Control_Clone_Setting::ClickCloneType(int type) {
  _CloneSetting.i32CloneType = type;
  draw();
}
void Control_Clone_Setting::ClickCloneManner(int mode) {
  _CloneSetting.i32Setting1 = mode;
  draw();
}
void Control_Clone_Setting::ClickCloneItemRooting(int mode) {
  _CloneSetting.i32Setting2 = mode;
  draw();
}

void Control_Clone_Setting::ClickCloneSettingSave() {
  const CloneInfo* clone = GameMain::_Dic_CloneInfo.find(_iSubIndex);
  if (!clone) return;
  if (clone->eCloneSummonState == ENUM_CLONE_SUMMON_STATE_AUTO_HUNT) return toast(tr("UI.CLONE.SETTING_SAVE_ERROR"));
  NetworkProcess::GetCloneSetting(_iSubIndex, _CloneSetting);
}
