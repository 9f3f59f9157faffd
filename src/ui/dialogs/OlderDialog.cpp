#include "ui/dialogs/OlderDialog.h"

#include <charconv>

#include "core/Numbers.h"
#include "engine/ui/Taps.h"
#include "ui/framework/UIManager.h"

void OlderDialog::ClickBG() { declinable() ? ClickCancel() : ClickConfirm(); }
void OlderDialog::newQuestion() {
  ++question_;
  Taps::changes(object());
}

OlderDialog* frontDialog() {
  const auto& dialogs = UIManager::UIParent[size_t(enum_SortingLayer::UIHighOver)]->children();
  for (auto one = dialogs.rbegin(); one != dialogs.rend(); ++one)
    if (OlderDialog* const dialog = (*one)->get<OlderDialog>().get(); dialog && (*one)->activeSelf()) return dialog;
  return nullptr;
}

void enableOlder(Widget& button, bool on) {
  button.sprite(on ? "Button_00" : "Button_04");
  button.touchable(on);
}
std::string olderCost(int64_t cost, int64_t held) {
  return held < cost ? "<color=#ff0000>" + grouped(cost) + "</color>" : grouped(cost);
}
std::optional<int64_t> wholeNumber(std::string_view text) {
  std::string digits(text);  // as fields show them: 1,000
  std::erase(digits, ',');
  int64_t number = 0;
  const char* const end = digits.data() + digits.size();
  const auto [rest, error] = std::from_chars(digits.data(), end, number);
  if (error != std::errc() || rest != end) return {};
  return number;
}
