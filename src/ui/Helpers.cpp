#include "ui/Helpers.h"

#include "core/ServerTime.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Looks.h"
#include "engine/ui/ScrollView.h"
#include "net/Once.h"
#include "ui/lists/Bring.h"

namespace {
// What a button is given as its picture only says whether it can be used.
const bool buttonStates = [] {
  for (const char* usable : {"UI_Btn2", "UI_Btn3", "Button_00", "Button_02"}) Looks::defineState(usable, true);
  for (const char* off : {"UI_Btn1", "Button_04"}) Looks::defineState(off, false);
  return true;
}();

void toTop(const SceneObject& part) {
  for (ScrollView* view : part.allBelow<ScrollView>()) {
    view->stop();
    view->setOffset({});
  }
}
}  // namespace

bool failed(int result) {
  if (result == 0) return false;
  TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
  return true;
}

std::string brokenLines(std::string_view text) {
  std::string lines(text);
  std::replace(lines.begin(), lines.end(), '|', '\n');
  return lines;
}
void setOrHide(Widget& label, std::string_view text) {
  label = brokenLines(text);
  label.shown(!text.empty());
}
void readFromTop(const View& view) { toTop(view.object()); }
void readFromTop(const Widget& part) { toTop(part.object()); }

void usable(Widget& button, bool can) {
  button.dimmed(!can);
  button.touchable(can);
}
bool showPrice(Widget& label, int64_t price, int64_t held) {
  label = grouped(price);
  UIManager::SetTextColor(price > held ? enum_TextColor::Red : enum_TextColor::White, label);
  return price <= held;
}
bool showPrice(Widget& label, Widget& button, int64_t price, enum_CostType type) {
  const bool can = showPrice(label, price, UIManager::GetValueOfPriceType(type));
  usable(button, can);
  return can;
}

bool Tabs::pick(int tab) {
  if (tab < 0 || size_t(tab) >= names_.size()) return false;
  picked_ = tab;
  for (size_t i = 0; i < names_.size(); ++i) {
    const bool chosen = int(i) == tab;
    UIManager::SetTextColor(chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, names_[i]);
    if (marks_ && i < marks_->size()) (*marks_)[i].shown(chosen);
    if (i < panels_.size()) panels_[i]->shown(chosen);
  }
  bringIntoView(names_[size_t(tab)].object());  // code may have chosen it
  return true;
}
void Tabs::whitenOthers() {
  for (size_t i = 0; i < names_.size(); ++i)
    if (int(i) != picked_) UIManager::SetTextColor(enum_TextColor::White, names_[i]);
}

std::string clockText(uint32_t seconds) {
  const uint32_t hours = seconds / 3600, minutes = seconds / 60 % 60;
  return hours ? fmt::format("{}:{:02}:{:02}", hours, minutes, seconds % 60)
               : fmt::format("{:02}:{:02}", minutes, seconds % 60);
}
void stopCountdown(Widget& label) { label.control().cancelCalls("countdown"); }
void countdown(Widget& label, uint32_t end, std::function<void()> over, TimeText text) {
  stopCountdown(label);
  if (!text) text = clockText;
  const Ref<Control> control = label.control();
  auto tick = [control, end, over, text, last = std::make_shared<std::string>(control->text)] {
    if (*last != control->text) return control->cancelCalls("countdown");
    const uint32_t now = GameMain::GetTImestampNowRealTime(), left = end > now ? end - now : 0;
    control->setText(text(left), true);
    *last = control->text;
    if (left > 0) return;
    control->cancelCalls("countdown");
    if (over) over();
  };
  tick();
  if (end > GameMain::GetTImestampNowRealTime()) control->callEvery("countdown", 1, 1, tick);
}

void showStep(Widget& label, int64_t step, std::string_view none) {
  label = step > 0 ? fmt::format("↑{}", step) : step < 0 ? fmt::format("↓{}", -step) : std::string(none);
  label.textColor(step > 0 ? Color{0, 1, 0, 1} : step < 0 ? Color{1, 0, 0, 1} : colors::white);
}

bool due(double& next, double pause) {
  if (Clock::realTime() < next && next >= net::lineSince + pause) return false;
  next = Clock::realTime() + pause;
  return true;
}
