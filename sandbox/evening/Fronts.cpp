// Whether he can go on where he is.
#include "engine/ui/Control.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "net/NetworkMain.h"
#include "sandbox/evening/Eyes.h"
#include "ui/Reach.h"
#include "ui/dialogs/OlderDialog.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"

namespace {
bool takesTaps(const SceneObject& window) {
  return std::ranges::any_of(window.allBelow<Control>(false), [](const Control* one) {
    return one->kind == Control::Kind::Button && one->interactable && ui::inReach(one->object());
  });
}

// What lies in front of all else can be answered.
class Fronts : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 15 != 0) return;
    constexpr double patience = 4;  // so long may cards turn that are opened together
    const double now = evening.time - evening.away;
    SceneObject* const window = front();
    const bool waits = hud::elsewhere() & (hud::Waits | hud::Travels | hud::Watches) || web::IsOpen();
    if (!window || window != front_.get() || waits || takesTaps(*window)) return front_ = window, since_ = now, void();
    const Ref<SceneObject> over = Pointer::under(window->screenRect().center());
    const Ref<UICon> its = over ? over->getAbove<UICon>() : nullptr;
    if (its && takesTaps(its->object())) return void(since_ = now);  // what an item is, over the question about it
    if (now - since_ < patience) return;
    if (over && over->name == "Blocker") return;  // a list of choices is open
    evening.fault(fmt::format("{} can't be answered: over it lies {}", window->name, over ? over->name : "nothing"));
    since_ = now;
  }

 private:
  static SceneObject* front() {
    if (UIManager::UIParent.empty()) return nullptr;  // the game is just starting
    if (auto* lostLine = shown<UICon_ConfirmWin_ConnectType>(); lostLine && takesTaps(lostLine->object()))
      return &lostLine->object();
    if (const Ref<SceneObject>& leaves = UIManager::ExitMessage; leaves && leaves->activeInScene()) return leaves.get();
    if (UIManager::SaveModeCheck) return nullptr;  // he wakes the screen first
    if (OlderDialog* const older = frontDialog()) return &older->object();
    const auto& windows = UIManager::list_EscapeUICon;
    if (!NetworkMain::canSend() || windows.empty() || !windows.back()) return nullptr;
    if (UIManager::CheckUIActive(enum_UICon::UICon_Death_PartyDungeon)) return nullptr;  // he rises in half a minute
    if (windows.back()->_enum_UICon == enum_UICon::UICon_Confirm_GetheringGage)
      return nullptr;  // it ends with his work
    return windows.back()->activeInScene() ? &windows.back()->object() : nullptr;
  }
  int frames_ = 0;
  Ref<SceneObject> front_;
  double since_ = 0;
};

// Lists end where their last row does.
class Lists : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 15 != 0) return;
    std::set<std::string> beyond;
    for (const ScrollView* const one : Listed<ScrollView>::all()) {
      if (!one->enabledInScene() || one->moving()) continue;
      const Vec2 all = one->content().size(), window = one->object().size(), at = one->offset();
      if (at.x > std::max(all.x - window.x, 0.0f) + 1 || at.y > std::max(all.y - window.y, 0.0f) + 1)
        beyond.insert(one->object().name);
    }
    for (const std::string& one : beyond)
      if (beyond_.contains(one)) evening.fault("a list is scrolled beyond its end: " + one);
    beyond_ = std::move(beyond);
  }

 private:
  int frames_ = 0;
  std::set<std::string> beyond_;  // half a second ago
};
}  // namespace

std::unique_ptr<Eye> eyes::fronts(Evening& evening) { return std::make_unique<Fronts>(evening); }
std::unique_ptr<Eye> eyes::lists(Evening& evening) { return std::make_unique<Lists>(evening); }
