#include "features/companions/FigureStage.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/draw/Sprites.h"
#include "world/look/DrawnFigure.h"
#include "world/look/Drawings.h"

namespace {
constexpr const char* atlas = "FigureStage";
constexpr float breath = 1.6f, stride = 0.6f;  // seconds
constexpr double run = 1.8, rest = 7;
constexpr float high = 380;  // the drawing's pixels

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
  Raw_Texture.hide();
}
bool FigureStage::onDrag(PointerEvent& drag) {
  turn_ += drag.delta.x * 0.6f;
  return true;
}
bool FigureStage::onPointerClick(PointerEvent&) {
  if (Clock::realTime() > runsFrom_ + rest) runsFrom_ = Clock::realTime();
  return true;
}

void FigureStage::onFrame() {
  const Painter* const painter = Engine::painter();
  if (model_.empty() || (painter && !painter->watched())) return;
  const bool runs = Clock::realTime() < runsFrom_ + run;
  const Act act = runs ? Act::Run : Act::Stand;
  const int steps = int(std::lround(turn_ / 360 * figureSides)) % figureSides;
  const int side = steps < 0 ? steps + figureSides : steps;
  const FigureLook& look = figureOf(type_, model_);
  const uint64_t key =
      std::hash<std::string>()(model_) << 8 | uint64_t(type_) << 5 | uint64_t(runs) << 4 | uint64_t(side);
  const FigureStrip* strip = strips().find(key, [look, side, act] {
    constexpr float tilt = 12;
    return drawFigureStrip(look, act, side, high / look.height, tilt);
  });
  if (!strip || strip->frames.empty()) return;  // the side that shows stays until this one is drawn
  const double part = std::fmod(Clock::realTime() / (runs ? stride : breath), 1.0);
  const size_t frame = std::min(size_t(part * double(strip->frames.size())), strip->frames.size() - 1);
  const std::string name = fmt::format("{}{}", key, frame);
  const auto& [drawn, foot] = strip->frames[frame];
  if (Raw_Texture.spriteName() != name || !Raw_Texture.shown()) {
    Sprites::removeAtlas(atlas);
    Sprites::add(atlas, {.name = name, .picture = strip->picture, .part = drawn});
    Raw_Texture.sprite(name, atlas);
    Raw_Texture.show();
  }
  // As large from the front as from the side, where it must fit, and always on the same ground.
  const float longest = look.beast ? 1.45f : 0.95f, tallest = 1.15f;  // to its height
  const float scale = std::min(object().width() / longest, object().height() / tallest) / high;
  Raw_Texture.object().placement = {.pivot = {0.5f, 0},
                                    .position = {0, (foot.y - drawn.height - high / 2) * scale},
                                    .size = Vec2{drawn.width, drawn.height} * scale};
}
