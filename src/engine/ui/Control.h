#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Pointer.h"

// What a button does when clicked. The layout's own listeners can be switched by their index; those that code adds
// come after them. A button's event can be taken away as a whole and given back.
struct ClickEvent {
  struct Listener {
    std::function<void()> call;
    bool on = true;
  };
  std::vector<Listener> fixed;
  std::vector<std::function<void()>> added;
  void operator()() const;
  bool empty() const { return fixed.empty() && added.empty(); }
};

// What stands on a canvas and can be seen and touched: text, picture, button, value, in one, because a feature knows
// its widgets by name only. Game code holds it as a Widget.
class Control : public Component, public PointerTarget {
 public:
  enum class Kind { Plain, Button, Toggle, Slider, Input, DropDown };
  Kind kind = Kind::Plain;

  // --- text
  std::string text, textKey;  // a key follows the language
  TextStyle style;
  float autoSizeDownTo = 0;   // letters shrink to here when the box is too small; 0: never

  // --- picture
  std::string spriteName, spriteAtlas;
  std::string look;           // a drawn background by name (see Looks.h)
  Color color = colors::white;
  float fill = 1;             // 0 to 1: a gauge
  enum class FillFrom { Left, Right, Bottom, Top, Radial } fillFrom = FillFrom::Left;
  bool pictureShown = true;
  bool touchable = false;     // takes touches; buttons and the like do from the start

  // --- group: acts on everything below too
  float groupAlpha = 1;
  bool groupTouchable = true;
  bool clips = false;

  // --- button and values
  ClickEvent clicks;
  bool interactable = true;
  float value = 0, minimum = 0, maximum = 1;
  bool wholeNumbers = false;
  std::vector<std::function<void(float)>> changed;

  // --- text input
  std::string placeholder;
  int characterLimit = 0;     // in UTF-16 units; 0: none
  std::string composing;      // letters that the input method still puts together
  bool password = false, digitsOnly = false, readOnly = false;
  std::vector<std::function<void(const std::string&)>> edited, editEnded;

  // --- drop-down
  std::vector<std::string> options;
  std::function<void(SceneObject&)> listOpened, listClosed;

  void setValue(float value, bool tell);   // clamped; tells only when it changes
  void setText(std::string text, bool tell);
  void click();                            // as a finger would: nothing when it is not interactable
  bool takesTouches() const { return touchable; }
  bool focused() const;
  void focus();
  void unfocus();
  void type(std::string_view text);        // what a keyboard enters
  void backspace();

  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  bool onPointerClick(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override;
  bool onDrag(PointerEvent&) override;
  bool pressed = false;                    // drawn darker

  void onAttached() override { object().control = this; }
  void onDisabled() override;

 private:
  void slideTo(Vec2 pointer);
  void openOptions();
  void closeOptions();
  Ref<SceneObject> optionList_;
};

namespace TextEntry {
Control* current();  // what the keyboard writes into
}
