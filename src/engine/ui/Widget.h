#pragma once
#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/Control.h"

class View;

// A view's hold on one of its controls:
//   Text_Count = "3";  Image_Icon.sprite("Item_12");  Button_Buy.interactable(false);
// Assigning another widget copies its text. A widget that the layout lacks is there all the same, only hidden.
class Widget {
 public:
  Widget() = default;
  enum Need { Needed, Optional };  // does the log tell of a layout without it?
  Widget(View* owner, const char* name, Need need = Needed);
  explicit Widget(Control& control) : control_(control) {}
  Widget(const Widget&) = default;

  Widget& operator=(const Widget& other) { return *this = std::string_view(other.text()); }
  Widget& operator=(std::string_view text);
  Widget& operator=(const std::string& text) { return *this = std::string_view(text); }
  Widget& operator=(const char* text) { return *this = std::string_view(text); }
  template <std::integral Number>
  Widget& operator=(Number number) {
    return *this = std::to_string(number);
  }

  // --- text
  const std::string& text() const { return control().text; }
  void setQuietly(std::string_view text) { control().setText(std::string(text), false); }
  void key(std::string_view textKey);  // shows the key's text and follows the language
  void textColor(Color color) { control().style.color = color; }
  Color textColor() const { return control().style.color; }
  void fontSize(float size) { control().style.size = size; }
  TextStyle& style() { return control().style; }
  float preferredWidth() const;
  float preferredHeight() const;

  // --- picture; the name is kept even when no atlas has it
  void sprite(std::string_view name, std::string_view atlas = {});
  void noSprite() { sprite({}); }
  const std::string& spriteName() const { return control().spriteName; }
  void color(Color color) { control().color = color; }
  Color color() const { return control().color; }
  void alpha(float alpha) { control().groupAlpha = clamp01(alpha); }  // with everything below
  float alpha() const { return control().groupAlpha; }
  void fill(float part) { control().fill = clamp01(part); }
  float fill() const { return control().fill; }
  void pictureShown(bool shown) { control().pictureShown = shown; }
  void look(std::string_view name) { control().look = name; }
  void dimmed(bool dimmed) { control().dimmed = dimmed; }  // looks as if it could not be used

  // --- touch
  void touchable(bool touchable) { control().touchable = touchable; }
  bool touchable() const { return control().touchable; }
  void interactable(bool interactable) { control().interactable = interactable; }
  bool interactable() const { return control().interactable; }
  void onClick(std::function<void()> call);  // in place of all others
  void addClick(std::function<void()> call);
  void onLink(std::function<void(const std::string& target)> call);  // <a href=target> in its text
  ClickEvent& clicks() { return control().clicks; }
  void click() { control().click(); }

  // --- value: slider, toggle (0 and 1), drop-down (the chosen line)
  float value() const { return control().value; }
  void value(float value) { control().setValue(value, true); }
  void setQuietly(float value) { control().setValue(value, false); }
  void tellValue() { control().tellValue(); }  // as if it had just changed
  void range(float minimum, float maximum, bool wholeNumbers = false);
  void onChange(std::function<void(float)> call) { control().hearers().changed.push_back(std::move(call)); }
  bool on() const { return control().value != 0; }
  void on(bool on);
  void options(std::vector<std::string> lines);  // the chosen line stays when it is still there

  // --- text input
  void limit(int units) { control().characterLimit = units; }
  void placeholder(std::string_view text) { control().placeholder = text; }
  void onEdit(std::function<void(const std::string&)> call) { control().hearers().edited.push_back(std::move(call)); }
  void onEndEdit(std::function<void(const std::string&)> call) {
    control().hearers().editEnded.push_back(std::move(call));
  }

  // --- place
  void show() const { object().show(); }
  void hide() const { object().hide(); }
  void shown(bool shown) const { object().setActive(shown); }
  bool shown() const { return object().activeSelf(); }
  bool shownInScene() const { return object().activeInScene(); }
  SceneObject& object() const { return control().object(); }
  Control& control() const { return *control_; }
  explicit operator bool() const { return bool(control_); }
  bool inLayout() const { return inLayout_; }  // a layout file made it, not the engine

 private:
  friend class Widgets;
  void bind(SceneObject& node, bool inLayout);
  Ref<Control> control_;
  bool inLayout_ = false;
};

// Several alike: `Widgets Image_Star{this, "Image_Star", 5};` are the controls Image_Star0 to Image_Star4.
class Widgets {
 public:
  Widgets(View* owner, const char* name, int count);
  Widget& operator[](size_t i);
  size_t size() const { return all_.size(); }
  auto begin() { return all_.begin(); }
  auto end() { return all_.end(); }

 private:
  std::vector<Widget> all_;  // never grows: the view knows them by address
};
