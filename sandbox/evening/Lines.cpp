// What he is told of his line and of his time, and what may go on without him.
#include "engine/InputState.h"
#include "engine/scene/Scenes.h"
#include "features/dungeons/inside/BSUI_DugeonInfo.h"
#include "features/training/cave/Cave.h"
#include "net/NetworkMain.h"
#include "sandbox/evening/Eyes.h"
#include "startup/LoadingUIManager.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"

namespace {
// True once it has been so for so many seconds of his own time.
class Lasting {
 public:
  explicit Lasting(double seconds) : longest_(seconds) {}
  bool is(bool so) {
    lasted_ = so ? lasted_ + OneClock::frameLength : 0;
    if (lasted_ < longest_) return false;
    lasted_ = 0;
    return true;
  }

 private:
  const double longest_;
  double lasted_ = 0;
};

class Lines : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    const CNetworkManager& line = NetworkMain::network_manager();
    const bool isMute = Evening::onMap() && line.is_connected() && line.heard() == heard_;
    heard_ = line.heard();
    if (mute_.is(isMute)) evening.fault("nobody tells him that his line carries nothing");

    const auto* const notice = shown<UICon_ConfirmWin_ConnectType>();
    const bool isAsked = UIManager::ExitMessage && UIManager::ExitMessage->activeInScene();
    if (hidden_.is(notice && !isAsked && !web::IsOpen() && !Finger::free(notice->RightBtn.object())))
      evening.fault("the notice that his line is lost lies under something");

    const bool loads = GameMain::_LoadingUI && GameMain::_LoadingUI->covers();
    if (loads_.is(loads && line.is_connected() && evening.quiet > 1))
      evening.fault("he sees the loading picture for ever");

    if (stays_.is(line.is_connected() && Evening::onMap() && timeIsOver()))
      evening.fault("his time in the dungeon is over, and he is still there");
  }

 private:
  static bool timeIsOver() {
    const dungeons::OnMap* const here = dungeons::here();
    if (!here || here->kind != Enum_DungeonType::Dungeon) return false;
    const std::vector<dungeons::Clock> clocks = here->clocks();
    return !clocks.empty() && std::ranges::all_of(clocks, [](const dungeons::Clock& one) { return one.left == 0; });
  }
  uint64_t heard_ = 0;
  Lasting mute_{40}, hidden_{2}, loads_{40}, stays_{12};
};

// On a new line the game goes on with nothing that he began on the last one.
class Unasked : public Eye {
 public:
  using Eye::Eye;
  void sees(Vec2) override {  // he is about to do something
    if (Evening::onMap()) came_ = -patience;
  }
  void touches(Vec2 place) override { sees(place); }
  void frame() override {
    if (Scenes::active() == "Vovadu_Login" || !NetworkMain::canSend()) came_ = evening.time;
    if (!InputState::pressedKeys().empty()) came_ = -patience;
  }
  void asks(const Asked& one) override {
    if (cave::here()) return;                           // there he fights as soon as he stands
    const bool isBeast = one.name == "SM_SINSUSELECT",  // whom the game calls back for him
        isOrder = one.name == "SM_GM_MSG" || one.name == "SM_MUNPA_MAKE",
               costs = one.coins > 0 || one.diamonds > 0 || one.silver > 0;
    if (evening.time < came_ + patience && !isOrder && !isBeast && one.name != leaves && (costs || one.grows))
      evening.fault("on a new line the game asks by itself for " + one.name);
  }

 private:
  static constexpr double patience = 5;
  static constexpr const char* leaves = "SM_CHANNELINFO";  // and what his guild gave him
  double came_ = 0;                                        // unless he has done something since
};

// While he is asked whether he leaves, his keys open nothing behind it.
class Behind : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (!UIManager::ExitMessage || !UIManager::ExitMessage->activeInScene()) return open_.clear(), void();
    const std::vector<enum_UICon> now = open();
    if (open_.empty()) open_ = now, open_.push_back(enum_UICon::UICon_None);
    for (const enum_UICon one : now)
      if (!std::ranges::count(open_, one)) evening.fault("behind the question whether he leaves opens " + nameOf(one));
  }

 private:
  static std::vector<enum_UICon> open() {
    std::vector<enum_UICon> all;
    for (const Ref<UICon>& one : UIManager::list_EscapeUICon)
      if (one) all.push_back(one->_enum_UICon);
    const std::vector<enum_UICon> his = Evening::windows();  // others may tell him something
    std::erase_if(all, [&](enum_UICon one) { return !std::ranges::count(his, one); });
    return all;
  }
  std::vector<enum_UICon> open_;
};
}  // namespace

std::unique_ptr<Eye> eyes::lines(Evening& evening) { return std::make_unique<Lines>(evening); }
std::unique_ptr<Eye> eyes::unasked(Evening& evening) { return std::make_unique<Unasked>(evening); }
std::unique_ptr<Eye> eyes::behind(Evening& evening) { return std::make_unique<Behind>(evening); }
