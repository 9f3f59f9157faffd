// What the game itself complains of, and for whom it waits.
#include "core/PlayerState.h"
#include "engine/base/Log.h"
#include "sandbox/evening/Eyes.h"
#include "startup/definitions/MapManage.h"
#include "startup/definitions/SkillHooks.h"
#include "ui/framework/UILock.h"
#include "ui/hud/MayAct.h"

namespace {
class LogEye : public Eye {
 public:
  explicit LogEye(Evening& evening) : Eye(evening) {
    listener_ = Log::listen([this](const Log::Line& line) { hear(line); });
  }
  ~LogEye() override { Log::stopListening(listener_); }
  void frame() override {
    for (const std::string& one : std::exchange(complaints_, {})) evening.fault("the log says " + one);
  }

 private:
  void hear(const Log::Line& line) {
    // What a lost answer, a broken line, a foe that has gone, poverty, somebody out of sight, offline play, an
    // evolution that fails, a sign-in that he breaks off, an order without its numbers, a skill that what he wears
    // raises beyond its last level and people on ground where a siege lets him not go bring with them.
    static constexpr std::string_view usual[] = {"no connection",
                                                 "the server owes",
                                                 "Dead NPC",
                                                 "PathFailed",
                                                 "Preset Open Error",
                                                 "DISAPPEAR",
                                                 "SetHPMP_Npc",
                                                 "스킬 초기화 실패",
                                                 "강제 종료",
                                                 "answering a request: nobody plays on this line",
                                                 "마패 진화 result",
                                                 "Google Sign-In failed",
                                                 "GM Msg",
                                                 "AutoManager - QuickSlotAuto Error - SkillLevelOver"};
    constexpr std::string_view locks = "락 디버깅";  // which requests wait, told between two such lines
    const bool isAboutLocks = line.text.find(locks) != std::string::npos;
    if (isAboutLocks) tellsLocks_ = !tellsLocks_;
    const bool complains = line.type == LogType::Exception || line.type == LogType::Error;
    // Who hunts with a full bag strikes nobody until he has emptied it; in a crowd some shots fly unseen.
    const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
    const bool atCastle = map && map->MapType == enum_MapType::CastleMap,
               isBarred = atCastle && line.text.find("occupied") != std::string::npos,
               isFull = line.text.starts_with("Autoplay wait") && Log::has("AttackTryFailed : the bag"),
               isCrowded = line.text.ends_with("Effect Not Found!") && skillfx::poolIsFull(),
               isUsual = isBarred || isFull || isCrowded ||
                         std::ranges::any_of(usual, [&](auto words) { return line.text.starts_with(words); });
    if (complains && !isUsual && !tellsLocks_ && !isAboutLocks) complaints_.push_back(line.text);
  }
  std::vector<std::string> complaints_;
  bool tellsLocks_ = false;
  int listener_ = 0;
};

class Patience : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    constexpr double longest = 30;
    const bool waits = hud::elsewhere() & hud::Waits && Evening::onMap();
    if (!waits || evening.quiet <= 1) since_ = evening.time;
    if (evening.time - since_ < longest) return;
    std::string reasons;
    for (const UILock one : PlayerControl::UILockSet) reasons += " " + nameOf(one);
    evening.fault("he waits for ever:" + reasons);
    since_ = evening.time;
  }

 private:
  double since_ = 0;
};
}  // namespace

std::unique_ptr<Eye> eyes::log(Evening& evening) { return std::make_unique<LogEye>(evening); }
std::unique_ptr<Eye> eyes::waits(Evening& evening) { return std::make_unique<Patience>(evening); }
