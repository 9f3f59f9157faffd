#pragma once
#include "ui/framework/UICon.h"

// The older windows are none of the registry's. There is one of each, hidden until somebody asks for it; it goes with
// the character:
//   older::window<InvenUIContainer>().Open();
// They close with all others (UIManager::AllUIClose), but for those with a constant `staysOpen`. One in the layout of
// today's screen takes that one's place while it shows: `shown<UICon_Store>()` is the older store then, and answers and
// news reach it. Where the layout has another name than the screen's key, a constant `today` names the key.
namespace older {
SceneObject& place(const std::string& name, enum_WindowType type, bool staysOpen);  // in the middle layer
void standIn(UICon& window, enum_UICon today);

template <class Window>
Ref<Window>& held() {
  static Ref<Window>& one = *new Ref<Window>;
  return one;
}
template <class Window>
Window& window() {
  static_assert(std::is_base_of_v<UICon, Window>);
  Ref<Window>& one = held<Window>();
  if (one) return *one;
  constexpr auto type = requires { Window::coversAll; }
  ? enum_WindowType::Full : enum_WindowType::Small;
  constexpr bool stays = requires { Window::staysOpen; };
  one = place(readableTypeName(typeid(Window)), type, stays).template add<Window>();
  auto today = enum_UICon::UICon_None;
  if constexpr (requires { Window::today; }) today = Window::today;
  standIn(*one, today);
  return *one;
}
template <class Window>
Window* shown() {  // none: it is hidden, or nobody has asked for it
  Window* one = held<Window>().get();
  return one && one->activeSelf() ? one : nullptr;
}
bool isOne(const UICon& window);
void closeAll();
void tellItemsChanged();  // those that show
void tellSkillsChanged(bool listToo);
void tellBadgesChanged();

// A tab's name stands on its own button: both go.
inline void showTab(Widget& name, bool on) { name.object().parent()->setActive(on); }
// What a newer window's layout has no place for stands over it, so far from this corner ({0, 1}: the upper left).
void stand(View& part, Vec2 corner, Vec2 from);
void pin(SceneObject& mark, SceneObject& button);  // to its corner: something is new
SceneObject& badge(SceneObject& button);           // such a mark
}  // namespace older
