#include "features/keys/UICon_KeySetting.h"

#include "data/interface/TextData_ShortcutInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "features/keys/KeyGuide.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"

SCREEN(UICon_KeySetting, UICon_KeySetting, Full, UIMiddle, 0)

namespace {
using Info = TextData_ShortcutInfo::ShortcutKeyInfo;
const TextData_ShortcutInfo& table() { return TextDataHolder::GetTextData_ShortcutInfo(); }
const Info* infoOf(int slot) { return table().dicShortcutDefault.find(slot); }
std::string labelOf(int slot) {
  const Info* const its = infoOf(slot);
  return its ? tr(its->translateKey) : "";
}
void appear(Widget& group) {
  tween(group.object(), 0, 1, 0.5, [&group](float part) { group.alpha(part); });
}
void pop(Widget& text) {
  SceneObject& its = text.object();
  Tween::stopAll(its);
  tween(its, 1.25f, 1, 0.25, [&its](float size) { its.localScale = {size, size, 1}; });
}
std::string usedBy(int slot) {
  return fmt::format("\"{}\"{}\n{}", labelOf(slot), tr("UI.KeySetting.Warn"), tr("UI.KeySetting.Confirm"));
}
}  // namespace

void KeySetting_Elem::show(int slot, int16_t code) {
  slot_ = slot;
  object().setActive(infoOf(slot));
  _curKeyText = Shortcuts::nameOf(code);
}
void KeySetting_Elem::OnListenKeyButtonClicked() { above<UICon_KeySetting>(*this).ListenKeyUICon->listenFor(slot_); }

void GUI_KeySetting_Elem::show(int slot, int16_t code) {
  KeySetting_Elem::show(slot, code);
  KeyDescStr = labelOf(slot);
  Image.dimmed(code == 0);
  constexpr float large = 34;  // long names are written smaller
  const size_t letters = u16len(_curKeyText.text());
  _curKeyText.fontSize(large * (1 - 0.25f * float(std::clamp(int(letters) - 1, 0, 5)) / 5));
}

void List_KeySetting_Elem::show(int slot, int16_t code) {
  KeySetting_Elem::show(slot, code);
  _keyDesc = labelOf(slot);
  usable(_initButton, infoOf(slot) && infoOf(slot)->keyCode != code);
}
void List_KeySetting_Elem::OnInitButtonClicked() {
  auto& screen = above<UICon_KeySetting>(*this);
  const int16_t atFirst = infoOf(slot_)->keyCode;
  const auto other = screen.otherWith(slot_, atFirst);
  if (!other) return screen.give(slot_, atFirst);
  ask(screen, usedBy(*other), [&screen, slot = slot_, atFirst] { screen.give(slot, atFirst); });
}

// --- the listening window

void ListenKeyUICon::listenFor(int slot) {
  slot_ = slot;
  code_ = 0;
  Open();
  _curKeyDescText = labelOf(slot);
  _curKeyText = Shortcuts::nameOf(above<UICon_KeySetting>(*this).keyOf(slot));
  _warnText.hide();
  quietUntil_ = 0;
}
void ListenKeyUICon::onFrame() {
  constexpr const char* waits[] = {"키를 눌러 주세요.", "키를 눌러 주세요..", "키를 눌러 주세요..."};
  const double now = Clock::realTime();
  if (now >= quietUntil_) _feedbackText = waits[size_t(now * 2) % std::size(waits)];
  for (const Key key : InputState::pressedKeys()) {
    const int16_t code = Shortcuts::codeOf(key);
    if (!table().dicKeyCodeMapping.contains(code)) {
      constexpr double aMoment = 2;
      quietUntil_ = now + aMoment;
      _feedbackText = "<color=#FF5A4A>쓸 수 없는 키입니다.</color>";
      refusal_ = shake(_feedbackText.object(), 20, 1);
      continue;
    }
    quietUntil_ = 0;  // nothing is wrong with this one
    refusal_.rewind();
    code_ = code;
    _curKeyText = Shortcuts::nameOf(code);
    const auto other = above<UICon_KeySetting>(*this).otherWith(slot_, code);
    _warnText.shown(other.has_value());
    if (other) _warnText = fmt::format("\"{}\"{}", labelOf(*other), tr("UI.KeySetting.Warn"));
    pop(other ? _warnText : _curKeyText);
  }
}
void ListenKeyUICon::OnApplyButtonClicked() {
  Close();
  if (code_ != 0) above<UICon_KeySetting>(*this).give(slot_, code_);
}

// --- the screen

void UICon_KeySetting::onBuilt() {
  KeySettingContent->fSpacing = 8;
  KeySettingContent.fill([this](List_KeySetting_Parent& row, int i) {
    const Line& line = lines_[size_t(i)];
    row.Text_Header = line.heading;
    for (const size_t side : {0, 1}) {
      List_KeySetting_Elem& one = side == 0 ? *row.LeftChild : *row.RightChild;
      const bool there = side < line.slots.size();
      one.setActive(there);
      if (there) one.show(line.slots[side], keyOf(line.slots[side]));
    }
  });
}
void UICon_KeySetting::fill() {
  keys_ = Shortcuts::ShortCutKeys;
  ClickMainTab(0);
  draw();
  appear(ButtonCon);
}
void UICon_KeySetting::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  for (Widget* picture : {&ButtonBG, &GUICon}) picture->shown(tab == 0);
  ListCon.shown(tab == 1);
  appear(tab == 1 ? ListCon : GUICon);
}
std::optional<int> UICon_KeySetting::otherWith(int slot, int16_t code) const {
  for (int other = 0; code != 0 && other < slots; ++other)
    if (other != slot && infoOf(other) && keyOf(other) == code) return other;
  return {};
}
void UICon_KeySetting::give(int slot, int16_t code) {
  while (const auto other = otherWith(slot, code)) keys_[size_t(*other)] = 0;
  keys_[size_t(slot)] = code;
  draw();
}

void UICon_KeySetting::draw() {
  bool asAtFirst = true;
  for (int slot = 0; slot < slots; ++slot) {
    GUI_Elems[size_t(slot)].show(slot, keyOf(slot));
    if (const Info* const its = infoOf(slot)) asAtFirst = asAtFirst && its->keyCode == keyOf(slot);
  }
  drawList();
  usable(KeySettingInitButton, !asAtFirst);
  for (Widget* button : {&KeySettingRevertButton, &KeySettingSaveButton})
    usable(*button, keys_ != Shortcuts::ShortCutKeys);
}
// In the table's order, two to a line; a heading begins a new one.
void UICon_KeySetting::drawList() {
  std::vector<Info> entries;
  for (int slot = 0; slot < slots; ++slot)
    if (const Info* const its = infoOf(slot)) entries.push_back(*its);
  std::stable_sort(entries.begin(), entries.end(), [](auto& a, auto& b) { return a.sortIndex < b.sortIndex; });
  std::map<int, std::string> headings;
  for (const auto& [place, text] : table().dicKeyHeaderMapping) headings[place] = text;

  lines_.clear();
  for (const Info& its : entries) {
    if (!headings.empty() && its.sortIndex >= headings.begin()->first) {
      lines_.push_back({.heading = tr(headings.begin()->second)});
      headings.erase(headings.begin());
    }
    if (lines_.empty() || lines_.back().slots.empty() || lines_.back().slots.size() == 2) lines_.emplace_back();
    lines_.back().slots.push_back(its.shortcutIndex);
  }
  KeySettingContent.keep(lines_.size());
}

void UICon_KeySetting::OnKeySettingInitButtonClicked() {
  for (const auto& [slot, its] : table().dicShortcutDefault)
    if (slot >= 0 && slot < slots) keys_[size_t(slot)] = its.keyCode;
  draw();
}
void UICon_KeySetting::OnKeySettingRevertButtonClicked() {
  keys_ = Shortcuts::ShortCutKeys;
  draw();
}
void UICon_KeySetting::OnKeySettingSaveButtonClicked() {
  Shortcuts::SetKeys(keys_);
  draw();
  if (auto* guide = BaseScreenUI::panel<BaseScreenKeyGuide>()) guide->Refresh();
}
void UICon_KeySetting::Close() {
  const bool changed = activeSelf() && keys_ != Shortcuts::ShortCutKeys;
  closeOpen(ListenKeyUICon);
  UICon::Close();
  if (changed) ask(*this, tr("UI.KeySetting.ExitSaveConfirm"), [this] { OnKeySettingSaveButtonClicked(); });
}
