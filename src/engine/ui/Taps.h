#pragma once
#include "engine/scene/SceneObject.h"

class Widget;
struct PointerEvent;

// A tap means what the player saw when his finger came down, not what has come, gone or moved since:
//  - A thumb rolls while it taps: what lay under it as it came down is tapped (Pointer::up).
//  - Who taps twice by habit means the same button twice. Where it has gone or moved aside since his first tap, or
//    something else is under his finger now (`changes`), his second reaches nothing. Anywhere else, what he has asked
//    for takes his next tap at once, however late it comes.
//  - What asks him, or pays at once, takes no tap where he has asked for it until he pauses (`asks`): who taps on and
//    on hasn't read it. Unless he hammers, his third tap there counts.
//  - What comes up by itself takes no taps until he can have seen it. Whoever opens it says `comesUp`.
//  - One that needs some frames to open covers all taps that begin meanwhile (`_UIOpen_Lock`, the screens' registry).
class ClearCover : public Component {  // such a cover, or another that nobody sees: he means what lies behind it
 public:
  bool letsPass = false;  // who was down before it came taps that
};
class OnlyStops : public Component {};  // while enabled, a button on it takes taps through such a cover

namespace Taps {
constexpr double seesAfter = 0.3;           // seconds
constexpr double readsAfter = 0.6;          // what asks him, and again after his first tap on it
constexpr float rolls = 20, sameSpot = 60;  // pixels on the reference screen
bool within(float pixels, Vec2 one, Vec2 other);
bool isSwipe(const PointerEvent& way);  // where nothing scrolls, a thumb that taps slides further than it rolls

void comesUp(SceneObject& window, double unseenFor = seesAfter);
void changes(SceneObject& part);                       // a list's row shows the next entry, a question comes up
void asks(SceneObject& window);                        // or pays at once
void tapsOn(Vec2 place);                               // his finger comes down on what he hasn't seen
void relabel(Widget& words, const std::string& text);  // of a button: with others it does another thing
void tapped(SceneObject& button, Vec2 place);          // the pointer tells of each tap
void touchedSomebody(Vec2 place, bool answers);        // on the field: his talk or menu comes up under the finger
void forgetLast();
Ref<SceneObject> lastButton();  // that he has tapped
bool isUnseen(Vec2 place);      // what lies there: a finger that comes down now reaches nothing
}  // namespace Taps
