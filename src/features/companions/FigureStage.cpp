#include "features/companions/FigureStage.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/draw/Sprites.h"
#include "world/look/DrawnFigure.h"
#include "world/look/Drawings.h"

namespace {
constexpr const char* atlas = "FigureStage";
constexpr double breath = 1.6, rest = 7;  // seconds
constexpr float high = 380;               // the drawing's pixels

Drawings<FigureStrip>& strips() {
  static auto* one = new Drawings<FigureStrip>(24 << 20);
  return *one;
}
}  // namespace

void FigureStage::onBuilt() { object().need<Control>().touchable = true; }

void FigureStage::show(MODEL_TYPE type, const std::string& model) {
  if (type == type_ && model == model_) return;
  type_ = type;
  model_ = model;
  turn_ = -45;
  side_ = -1;
  Raw_Texture.hide();
  idle();
  if (type == MODEL_TYPE::HORSE)
    motion_ = {actOf("HorseStart", float(Random::below(2))), 0.28, 2.8};  // as it is mounted
}
void FigureStage::idle() {
  motion_ = {actOf("Idle", float(Random::below(3)) / 2), 0, 1.5};
  began_ = 0;
}
bool FigureStage::onDrag(PointerEvent& drag) {
  turn_ += drag.delta.x * 0.6f;
  return true;
}
bool FigureStage::onPointerClick(PointerEvent&) {
  if (Clock::realTime() > tapped_ + rest) tapped_ = Clock::realTime(), idle();
  return true;
}

void FigureStage::onFrame() {
  const Painter* const painter = Engine::painter();
  if (model_.empty() || (painter && !painter->watched())) return;
  const int steps = int(std::lround(turn_ / 360 * figureSides)) % figureSides;
  const uint64_t side = uint64_t(steps < 0 ? steps + figureSides : steps);
  const FigureLook& look = figureOf(type_, model_);
  uint64_t key = 0;
  const auto drawingsFor = [&](Act act) {
    key = std::hash<std::string>()(model_) << 11 | uint64_t(type_) << 8 | uint64_t(act) << 3 | side;
    return strips().find(key, [look, side, act] {
      constexpr float tilt = 12;
      return drawFigureStrip(look, act, int(side), high / look.height, tilt);
    });
  };
  const double now = Clock::realTime();
  double part = began_ == 0 ? 0 : motion_.from + (now - began_) / motion_.length;
  if (part >= 1) motion_ = {};
  Act act = motion_.act;
  const FigureStrip* strip = drawingsFor(act);
  if (began_ == 0) {
    if (strip)
      began_ = now, part = motion_.from;
    else
      strip = drawingsFor(act = Act::Stand);
  }
  if (!strip || strip->frames.empty()) return;  // the side that shows stays until this one is drawn
  if (act == Act::Stand) part = std::fmod(now / breath, 1.0);
  const size_t frame = std::min(drawingsOf(act).at(float(part)), strip->frames.size() - 1);
  const std::string name = fmt::format("{}{}", key, frame);
  const auto& [drawn, foot] = strip->frames[frame];
  if (Raw_Texture.spriteName() != name || !Raw_Texture.shown()) {
    Sprites::removeAtlas(atlas);
    Sprites::add(atlas, {.name = name, .picture = strip->picture, .part = drawn});
    Raw_Texture.sprite(name, atlas);
    Raw_Texture.show();
  }
  // It comes in the middle, and then its feet stay where they are, whatever it stretches out.
  const float aside = foot.x - drawn.width / 2;
  if (std::exchange(side_, int(side)) != int(side)) middle_ = aside;
  // As large from the front as from the side, where it must fit, and always on the same ground.
  const float longest = look.beast ? 1.45f : 0.95f, tallest = 1.15f;  // to its height
  const float scale = std::min(object().width() / longest, object().height() / tallest) / high;
  Raw_Texture.object().placement = {.pivot = {0.5f, 0},
                                    .position = {(middle_ - aside) * scale, (foot.y - drawn.height - high / 2) * scale},
                                    .size = Vec2{drawn.width, drawn.height} * scale};
}
