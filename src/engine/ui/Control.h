#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Input.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Pointer.h"

class Control;

// What a control does when clicked, or, when it has a value, when that changes. The layout's own listeners can be
// switched by their index; those that code adds come after them, at each click. A control's event can be taken away as
// a whole and given back.
struct ClickEvent {
  struct Listener {
    std::function<void()> call;
    bool on = true;
    std::string operation{};  // in place of a call: "ClickMainTab:1", see bindClick
  };
  std::vector<Listener> fixed;
  std::vector<std::function<void()>> added;
  bool empty() const { return fixed.empty() && added.empty(); }
};

// What a layout says about a control, and what a copy of it takes over.
struct ControlData {
  enum class Kind { Plain, Button, Toggle, Slider, Input, DropDown };
  Kind kind = Kind::Plain;
  bool hasValue() const { return kind == Kind::Toggle || kind == Kind::Slider || kind == Kind::DropDown; }

  // --- text
  std::string text, textKey;  // a key follows the language
  TextStyle style;
  float autoSizeDownTo = 0;  // letters shrink to here when the box is too small; 0: never

  // --- picture
  std::string spriteName, spriteAtlas;
  std::string look;  // a drawn background by name (see Looks.h)
  Color color = colors::white;
  float fill = 1;  // 0 to 1: a gauge
  enum class FillFrom { Left, Right, Bottom, Top, Radial } fillFrom = FillFrom::Left;
  bool pictureShown = true;
  bool dimmed = false;      // looks as if it could not be used; whether it can is another matter
  bool keepsShape = false;  // the picture is as large as its place allows without being stretched
  bool touchable = false;   // takes touches; buttons and the like do from the start
  float reach = 0;          // units around it that take touches too: thumbs are broader than small signs
  float touchedFrom = 0;    // only where its picture is at least this opaque

  // --- group: acts on everything below too
  float groupAlpha = 1;
  bool groupTouchable = true;
  bool clips = false;

  // --- button and values
  bool interactable = true;
  float value = 0, minimum = 0, maximum = 1;
  bool wholeNumbers = false;

  // --- text input
  std::string placeholder;
  int characterLimit = 0;  // in UTF-16 units; 0: none
  bool password = false, digitsOnly = false, readOnly = false;
  bool proposed = false;  // its text gives way to the first letter that is typed, as an amount of digits does

  // --- drop-down
  std::vector<std::string> options;
};

// What stands on a canvas and can be seen and touched: text, picture, button, value, in one, because a feature knows
// its widgets by name only. Game code holds it as a Widget.
class Control : public Component, public ControlData, public PointerTarget {
 public:
  ClickEvent clicks;
  // Who hears what else becomes of it. Few controls have any, and a window has thousands: it takes room only there.
  struct Hearers {
    std::vector<std::function<void(float)>> changed;
    std::vector<std::function<void(const std::string&)>> edited, editEnded;
    std::vector<std::function<void(const std::string& target)>> linkClicked;  // <a href=target> in its text
    std::function<void(SceneObject&)> listOpened, listClosed;                 // of a drop-down
  };
  Hearers& hearers() { return hearers_ ? *hearers_ : *(hearers_ = std::make_unique<Hearers>()); }

  void setValue(float value, bool tell);  // clamped; tells only when it changes
  void tellValue();                       // as if it had just changed
  void setText(std::string text, bool tell);
  void click();  // as a finger would: nothing when it is not interactable
  bool takesTouches() const { return touchable; }

  // --- the keyboard
  bool focused() const;
  void focus();
  void unfocus();
  size_t type(std::string_view text);  // what a keyboard enters; returns how many letters found a place
  void backspace();
  void press(Key key, bool control);                                      // all but letters
  size_t caret() const;                                                   // characters in front of it
  bool oneLine() const { return object().height() < 3.2f * style.size; }  // room for a finger, not for a second line
  static constexpr float inputMargin = 14;                                // beside the letters of an input field

  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  bool onPointerClick(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override;
  bool onDrag(PointerEvent&) override;
  bool pressed = false;  // drawn darker

  void onAttached() override { object().control = this; }
  void onDisabled() override;
  void onDestroyed() override;
  void onCopied(const Component& original) override;

 private:
  void carryOutOperations();
  bool clickLink(Vec2 pointer);
  void placeCaret(Vec2 pointer);
  void slideTo(Vec2 pointer);
  void openOptions();
  void closeOptions();
  template <class Calls>
  Calls who(Calls Hearers::*hears) const {  // a copy: one that is called may add others
    return hearers_ ? (*hearers_).*hears : Calls();
  }
  std::unique_ptr<Hearers> hearers_;
  bool typed_ = false;  // its text is the player's own
  Ref<SceneObject> optionList_;
  size_t behindCaret_ = 0;  // characters; so it stays at the end of what code writes
};

namespace TextEntry {
Control* current();  // what the keyboard writes into
}
