#include "ui/items/PresetUI.h"

#include "core/Items.h"
#include "core/PlayData.h"
#include "engine/base/Clock.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"

namespace {
constexpr float pauseSeconds = 5;  // seconds between two changes

void askToOpen() {
  constexpr int price = 300;
  const std::string cost = tr("UI.CONFIRM_COST_USER_TYPE.COST", {{"<ITEM_NAME>", tr("SYSTEM.Money_Gold")}});
  UIManager::ConfirmWin_CostUserType(
      UserCost::CostType, tr("UI.FORTUNE.CONFIRM.PRESET_ADD"), cost,
      [](bool confirm) {
        if (confirm) NetworkProcess::SendPresetOpen();
      },
      "Goods_02", price, 0, "알림");
}
}  // namespace

void PresetButton::show(bool open, bool chosen) {
  locked = !open;
  _PresetIndexText = preset + 1;
  _PresetIndexText.shown(open);
  _LockImage.shown(locked);
  _SelectObject.shown(open && chosen);
  const bool button = object().need<Control>().kind == Control::Kind::Button;  // elsewhere a set is only told
  object().localScale = open && chosen && button ? Vec3{1.2f, 1.2f, 1} : Vec3{1, 1, 1};
  for (Widget* text : {&_PresetIndexText, &_PresetText})
    UIManager::SetTextColor(open && chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, *text);
}

void PresetButton::ClickPresetButton() {
  PresetUI& bar = above<PresetUI>(*this);
  if (bar.chosen) return bar.chosen(preset);
  if (locked) return askToOpen();
  if (preset == PlayData::_iPresetNumber || Clock::realTime() <= PlayData::_PresetCooltime) return;
  PlayData::_PresetCooltime = float(Clock::realTime()) + pauseSeconds;
  NetworkProcess::SendPreset(preset);
}

void PresetButton::onFrame() {
  const bool waits = !locked && !above<PresetUI>(*this).chosen;
  const float left = waits ? PlayData::_PresetCooltime - float(Clock::realTime()) : 0;
  if (left <= 0 && !_CooltimeImage.shown()) return;
  _CooltimeImage.shown(left > 0);
  _CooltimeImage.fill(left / pauseSeconds);
}

void PresetUI::onBuilt() {
  for (size_t i = 0; i < _Buttons.size(); ++i) _Buttons[i].preset = int(i);
  UpdatePreset();
}
void PresetUI::UpdatePreset() { SetPreset(PlayData::_iPresetNumber); }
void PresetUI::SetPreset(int PresetNumber) {
  for (const Ref<PresetButton>& button : _Buttons)
    button->show(button->preset < PlayData::_iPresetCount, button->preset == std::max(PresetNumber, 0));
}
