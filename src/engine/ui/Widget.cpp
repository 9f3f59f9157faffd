#include "engine/ui/Widget.h"

#include "engine/content/Localization.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Looks.h"
#include "engine/ui/View.h"

Widget::Widget(View* owner, const char* name, Need need) {
  owner->declare({.name = name,
                  .bind = [this](SceneObject& node, bool inLayout) { bind(node, inLayout); },
                  .optional = need == Optional});
}
void Widget::bind(SceneObject& node, bool inLayout) {
  control_ = node.need<Control>();
  inLayout_ = inLayout;
}

Widgets::Widgets(View* owner, const char* name, int count) : all_(count) {
  for (int i = 0; i < count; ++i)
    owner->declare(
        {name + std::to_string(i), [this, i](SceneObject& node, bool inLayout) { all_[i].bind(node, inLayout); }});
}
Widget& Widgets::operator[](size_t i) {
  if (i >= all_.size()) throw Failure(fmt::format("widget {} of {}", i, all_.size()));
  return all_[i];
}

Widget& Widget::operator=(std::string_view text) {
  control().textKey.clear();
  control().setText(std::string(text), true);
  return *this;
}

namespace {
void showTextOfKey(Control& control) {
  const std::string* text = Localization::find(control.textKey);
  control.setText(text ? *text : control.textKey, false);
}
void followTheLanguage() {
  static const int once = Localization::onChange([] {
    for (Control* control : Scenes::all<Control>())
      if (!control->textKey.empty()) showTextOfKey(*control);
  });
  (void)once;
}
}  // namespace
void Widget::key(std::string_view textKey) {
  followTheLanguage();
  control().textKey = textKey;
  showTextOfKey(control());
}
float Widget::preferredWidth() const { return measureText(control().text, control().style).width; }
float Widget::preferredHeight() const { return measureText(control().text, control().style, object().width()).height; }

void Widget::sprite(std::string_view name, std::string_view atlas) {
  if (const auto usable = Looks::stateOf(name)) return dimmed(!*usable);
  control().spriteName = name;
  control().spriteAtlas = atlas;
}

void Widget::onClick(std::function<void()> call) {
  control().clicks.added.clear();
  addClick(std::move(call));
}
void Widget::addClick(std::function<void()> call) {
  control().clicks.added.push_back(std::move(call));
  control().touchable = true;
  if (control().kind == Control::Kind::Plain) control().kind = Control::Kind::Button;
}

void Widget::onLink(std::function<void(const std::string&)> call) {
  control().hearers().linkClicked.push_back(std::move(call));
  control().touchable = true;
}

void Widget::range(float minimum, float maximum, bool wholeNumbers) {
  Control& c = control();
  c.minimum = finite(minimum);
  c.maximum = finite(maximum);
  c.wholeNumbers = wholeNumbers;
  if (c.kind == Control::Kind::Plain) c.kind = Control::Kind::Slider;
  c.setValue(c.value, true);
}
void Widget::on(bool on) {
  if (control().kind == Control::Kind::Plain) control().kind = Control::Kind::Toggle;
  control().setValue(on, true);
}
void Widget::options(std::vector<std::string> lines) {
  Control& c = control();
  const int chosen = int(c.value);
  const std::string old = chosen >= 0 && chosen < int(c.options.size()) ? c.options[chosen] : std::string();
  c.options = std::move(lines);
  c.kind = Control::Kind::DropDown;
  c.touchable = c.wholeNumbers = true;
  c.minimum = 0;
  c.maximum = float(std::max<size_t>(c.options.size(), 1) - 1);
  const auto kept = std::find(c.options.begin(), c.options.end(), old);
  c.setValue(kept == c.options.end() ? 0 : float(kept - c.options.begin()), false);
  c.text = c.options.empty() ? "" : c.options[size_t(c.value)];
}
