#include "world/models/Model.h"

#include "core/Filming.h"
#include "world/effects/Effects.h"
#include "world/models/DisplaySettings.h"

namespace {
struct Movement {
  const char* name;
  float length;
  bool loop;
};
constexpr Movement acts[] = {{"Stand", 1.6f, true},      {"Run", 0.62f, true},       {"Idle", 1.5f, true},
                             {"Attack1", 1, false},      {"Attack2", 1, false},      {"Skill1", 1, false},
                             {"Skill2", 1, false},       {"Hit", 0.4f, false},       {"Die", 0.8f, false},
                             {"HorseStand", 1.6f, true}, {"HorseRun", 0.5f, true},   {"HorseIdle", 1.5f, true},
                             {"HorseHit", 0.4f, false},  {"HorseStart", 2.8f, false}};
}  // namespace

void Model::onAttached() {
  animator_ = object().add<AnimationController>();
  for (const Movement& state : acts) animator_->state(state.name, state.length, {}, state.loop);
  // Whoever has struck or was struck stands or runs on; who has fallen lies.
  animator_->ended.add([this](const std::string& over) {
    for (const Movement& state : acts)
      if (over == state.name && !state.loop && over != "Die" && over == state_) crossFade(standing(), 0.2f);
  });
  play("Stand");
}
void Model::onEnabled() { animator_->play(state_, 0, state_ == "Die" ? 1.0f : 0.0f); }  // hiding had set it back

ModelLook& Model::look() const { return horse.empty() ? lookOf(type, name) : lookOfRider(name, horse); }

bool Model::isDrawn() const { return isModelDrawn(type) && !(isMine && GameMain::films(Film::NotMe)); }
Seen Model::seen() const {
  const auto next = animator_->next();
  const AnimationController::StateInfo now = next ? *next : animator_->current();
  if (shownState_ != now.name) shownState_ = now.name;
  Seen seen{.foot = object().position(),
            .flies = flies,
            .yaw = object().rotation().euler().y,
            .scale = size,
            .state = shownState_,
            .progress = now.progress,
            .way = now.name.ends_with("Idle") ? idleType
                   : now.name == "HorseStart" ? startType
                                              : runType};
  if (!horse.empty()) seen.neck = neck;
  if (!work.empty() && (now.name == "Stand" || now.name == "Idle")) seen.state = work;
  seen.tint = afterimage != colors::clear ? afterimage : lerp(colors::white, Color{1, 0.35f, 0.3f, 1}, hit);
  seen.tint = lerp(seen.tint, dissolveColor, dissolve);
  seen.tint.a *= opacity * (1 - dissolve);
  if (type == MODEL_TYPE::FLAG) {
    seen.mark = &mark;
    return seen;
  }
  seen.sought = isMine || clicked || (strikesMe && alive);
  if (clicked)
    seen.ring = ourSide ? Color{0.45f, 0.75f, 1, 0.95f} : Color{1, 0.35f, 0.28f, 0.95f};
  else if (isMine)
    seen.ring = {0.55f, 0.95f, 0.70f, 0.9f};
  return seen;
}

void Model::play(std::string_view state, float progress) {
  state_ = state;
  animator_->play(state, 0, progress);
}
void Model::crossFade(std::string_view state, float part) {
  state_ = state;
  animator_->crossFade(state, part);
}

std::string Model::standing() const { return std::string(horse.empty() ? "" : "Horse") + (running_ ? "Run" : "Stand"); }

void Model::run(bool running) {
  if (!running) neck = 0;
  if (std::exchange(running_, running) == running && !running) return;
  if (state_ == "Die" || state_ == standing()) return;
  if (running || state_ == "Run" || state_ == "HorseRun") crossFade(standing(), 0.2f);
}

void Model::showEffects(int bits) {
  const int sparkling = bit(MODEL_EFFECT_TYPE::MOVE) | bit(MODEL_EFFECT_TYPE::IDLE);
  const bool before = (std::exchange(effects_, bits) & sparkling) != 0, now = (bits & sparkling) != 0;
  if (before == now) return;
  if (!object().children().empty())
    for (EffectEndEvent* const one : object().allBelow<EffectEndEvent>()) one->DelayPool();
  if (!now || !activeInScene()) return;
  const std::string_view sparks = horse.empty() ? sparksOf(type, name) : sparksOf(MODEL_TYPE::HORSE, horse);
  if (EffectEndEvent* const one = GameMain::OutPoolEffect(nullptr, sparks, object().position()))
    one->object().setParent(&object());
}

void Model::CopyModel(const Model& other) {
  const AnimationController::StateInfo now = other.animator().current();
  play(now.name, now.progress);
  idleType = other.idleType, runType = other.runType, startType = other.startType;
}
