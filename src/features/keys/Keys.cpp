#include "features/keys/Keys.h"

#include "core/Texts.h"
#include "data/interface/TextData_ShortcutInfo.h"
#include "engine/services/Preferences.h"

State<Shortcuts::KeyCodes> Shortcuts::ShortCutKeys = freshPerRun;

namespace {
std::string preferenceOf(size_t slot) { return "SHORTCUT_" + std::to_string(slot); }
bool isReserved(size_t slot) { return (slot >= 4 && slot <= 6) || slot >= 33; }

constexpr struct {
  Key key;
  int16_t code;
} numbered[] = {{Key::Backspace, 8},     {Key::Tab, 9},   {Key::Return, 13}, {Key::Back, 27},     {Key::Delete, 127},
                {Key::KeypadEnter, 271}, {Key::Up, 273},  {Key::Down, 274},  {Key::Right, 275},   {Key::Left, 276},
                {Key::Home, 278},        {Key::End, 279}, {Key::Shift, 304}, {Key::Control, 306}, {Key::Alt, 308}};
}  // namespace

int16_t Shortcuts::codeOf(Key key) {
  for (const auto& one : numbered)
    if (one.key == key) return one.code;
  constexpr int firstFunctionKey = 282;
  if (key >= Key::F1 && key <= Key::F12) return int16_t(firstFunctionKey + int(key) - int(Key::F1));
  return int16_t(std::tolower(int(key)));
}
std::string Shortcuts::nameOf(int16_t code) {
  const std::string* const name = TextDataHolder::GetTextData_ShortcutInfo().dicKeyCodeMapping.find(code);
  return name ? *name : code > ' ' && code < 127 ? std::string(1, char(std::toupper(code))) : "";
}

void Shortcuts::SetKeys(const KeyCodes& shortCutKeys) {
  ShortCutKeys = shortCutKeys;
  for (size_t slot = 0; slot < ShortCutKeys.size(); ++slot)
    if (!isReserved(slot)) Preferences::set(preferenceOf(slot), ShortCutKeys[slot]);
}
void Shortcuts::load() {
  for (size_t slot = 0; slot < ShortCutKeys.size(); ++slot) {
    const auto* const its = TextDataHolder::GetTextData_ShortcutInfo().dicShortcutDefault.find(int(slot));
    const int16_t atFirst = its ? its->keyCode : int16_t(0);
    ShortCutKeys[slot] = isReserved(slot) ? atFirst : int16_t(Preferences::number(preferenceOf(slot), atFirst));
  }
}
