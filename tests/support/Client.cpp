#include "support/Client.h"

#include "core/Hub.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/draw/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Background.h"
#include "net/Handler.h"
#include "ui/framework/ListItem.h"

namespace {
constexpr double frameLength = 0.02;
}

Client::Client() {
  resetStates(Life::Run);
  Log::forget();
  Random::seed(1);
  Clock::useVirtual(std::chrono::system_clock::from_time_t(1'800'000'000));
  Clock::restart();
  Engine::start(nullptr);
  Screen::resize(1920, 1080);
  GameMain::build();
  UIManager::build();
  net::tapSending([this](const SIOCPPacket& packet, size_t size) {
    outbox_.emplace_back(reinterpret_cast<const char*>(&packet), size);
    return true;
  });
  frame();
}
Client::~Client() {
  net::tapSending({});
  Engine::stop();
}

void Client::frame() { Engine::frame(frameLength); }
void Client::advance(double seconds) {
  for (double passed = 0; passed < seconds - 1e-9; passed += frameLength) frame();
}

Scope Client::row(int index, Scope list) const {
  for (ListItem* row : Scenes::all<ListItem>(false)) {
    bool inside = !list.object;
    for (SceneObject* o = &row->object(); o && !inside; o = o->parent()) inside = o == list.object;
    if (inside && row->ListArr == index) return {&row->object()};
  }
  ADD_FAILURE() << "no row shows entry " << index;
  return {};
}

Control* Client::control(std::string_view name, Scope scope) const {
  std::vector<Control*> controls = scope.object ? scope.object->allBelow<Control>(false) : Scenes::all<Control>(false);
  Control* found = nullptr;
  for (Control* one : controls) {
    if (one->object().name != name) continue;
    if (found) ADD_FAILURE() << name << " stands twice on the screen: say in which view";
    found = one;
  }
  return found;
}

std::string Client::text(std::string_view name, Scope scope) const {
  if (Control* one = control(name, scope)) return one->text;
  ADD_FAILURE() << name << " does not show";
  return {};
}
bool Client::shows(std::string_view name, Scope scope) const { return control(name, scope) != nullptr; }

void Client::tap(std::string_view name, Scope scope) {
  Control* one = control(name, scope);
  ASSERT_TRUE(one) << name << " does not show";
  const Vec2 at = one->object().screenRect().center();
  ASSERT_TRUE((Rect{0, 0, Screen::size().x, Screen::size().y}.contains(at))) << name << " lies outside the screen";
  const Ref<SceneObject> hit = Pointer::under(at);
  bool reached = false;
  for (SceneObject* o = hit.get(); o; o = o->parent()) reached |= o == &one->object();
  ASSERT_TRUE(reached) << name << " lies under " << (hit ? hit->name : "nothing that takes taps");
  Pointer::down(0, at);
  Pointer::up(0, at);
  frame();
}

void Client::click(std::string_view operation, ClickArg argument, Scope scope) {
  std::vector<View*> views = scope.object ? scope.object->allBelow<View>(false) : Scenes::all<View>(false);
  std::erase_if(views, [&](View* view) { return !view->hasOperation(operation); });
  if (scope.object && views.size() > 1) views.resize(1);  // the scope itself before what lies in it
  ASSERT_EQ(views.size(), 1u) << "views that show and know " << operation;
  views.front()->call(operation, argument);
  frame();
}

void Client::write(std::string_view input, std::string_view text, Scope scope) {
  Control* one = control(input, scope);
  ASSERT_TRUE(one) << input << " does not show";
  one->focus();
  one->setText("", true);
  one->type(text);
  one->unfocus();
  frame();
}

void Client::back() {
  Input::feed({.kind = InputKind::Key, .key = Key::Back});
  frame();
}

void Client::snapshot(const std::string& path) {
  Engine::start(Painter::memory(int(Screen::size().x), int(Screen::size().y)));
  frame();
  Background::finish();  // pictures that it has asked for
  frame();
  Engine::snapshot(path);
  Engine::start(nullptr);
}
