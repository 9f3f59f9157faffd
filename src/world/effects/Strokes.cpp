#include "world/effects/Strokes.h"

#include <nlohmann/json.hpp>

#include "engine/ui/Authored.h"
#include "engine/ui/Control.h"
#include "engine/world/Collider.h"
#include "world/look/FlatSprites.h"

namespace {
// {"strokes": [{"shape": "Ring", "color": "#FFD070", "from": 1, "to": 3}, …]}
void read(const Authored::Values& values, std::vector<Stroke>& out) {
  const auto given = values.find("strokes");
  if (given == values.end()) return;
  for (const Authored::Values& one : *given) {
    Stroke stroke;
    stroke.shape = strokeShape(one.value("shape", "Ring"));
#define STROKE_FIELD(name) Authored::read(one, #name, stroke.name);
    EACH(STROKE_FIELD, color, from, to, begins, lasts, loops, flat, high, rises, turn, turns, ahead, aside)
    out.push_back(stroke);
  }
}
const Authored::Definition authoredStrokes{"Strokes", [](SceneObject& object, const Authored::Values& values) {
                                             read(values, object.need<Strokes>().strokes);
                                           }};

constexpr float canvasUnit = 100;
Vec2 sizeOf(const Stroke& stroke, float width) {
  return {width,
          std::fabs(width) * (stroke.shape == StrokeShape::Beam || stroke.shape == StrokeShape::Bolt ? 2.0f : 1.0f)};
}
}  // namespace

std::optional<Strokes::Now> Strokes::now(const Stroke& stroke) const {
  float age = time_ - stroke.begins;
  if (age < 0 || over() || (!stroke.loops && age >= stroke.lasts)) return {};
  const float whole = age;
  if (stroke.loops) age = std::fmod(age, stroke.lasts);
  const float t = age / stroke.lasts, quick = 1 - (1 - t) * (1 - t);
  const float alpha =
      stroke.loops ? std::sin(t * 3.14159f) : std::min(age / std::min(0.05f, stroke.lasts / 8), 1.0f) * (1 - t * t * t);
  const float left = 1 - clamp01((time_ - stoppedAt_) / fades);
  return Now{lerp(stroke.from, stroke.to, quick), alpha * left, stroke.high + stroke.rises * age,
             stroke.turn + stroke.turns * whole};
}

void Strokes::onAnimate(float seconds) {
  time_ += seconds * speed;
  if (object().onCanvas) showOnCanvas();
}

Seen Strokes::seen() const {
  return {.foot = object().position(), .yaw = 0, .scale = std::fabs(object().scale().y), .state = {}};
}

void Strokes::drawAll(const WorldView& view, const Seen& seen, bool flat) const {
  for (const Stroke& stroke : strokes) {
    if (stroke.flat != flat) continue;
    const std::optional<Now> is = now(stroke);
    if (!is) continue;
    const Sprite& sprite = drawnStroke(stroke.shape);
    const Color color = stroke.color.withAlpha(stroke.color.a * is->alpha) * tint;
    const float way = is->turn * degreesToRadians;
    const Vec3 foot = seen.foot + Vec3{std::cos(way), 0, std::sin(way)} * (stroke.aside * seen.scale);
    if (flat) {
      const Vec3 ground{foot.x, groundHeight(foot.x, foot.z, foot.y), foot.z};
      flat::lay(view, sprite, ground, is->width / 2 * seen.scale, color);
      continue;
    }
    const Vec3 place = foot + Vec3{0, is->high * seen.scale, 0}, at = view.on(place);
    const Vec2 size = sizeOf(stroke, is->width) * (view.pixels(at.z) * seen.scale);
    float turn = is->turn;
    if (stroke.ahead) {
      const Vec3 there = view.on(place + object().forward());
      turn += std::atan2(at.y - there.y, there.x - at.x) / degreesToRadians;
    }
    const float top = size.y > size.x ? size.y : size.y / 2;  // what is tall stands on its place
    view.painter.sprite(sprite, {at.x - size.x / 2, at.y - top, size.x, size.y}, color, turn);
  }
}

void Strokes::showOnCanvas() {
  while (controls_.size() < strokes.size()) {
    SceneObject& one = SceneObject::create("Stroke", &object());
    one.need<Control>().spriteName = drawnStroke(strokes[controls_.size()].shape).name;
    controls_.push_back(one);
  }
  for (size_t i = 0; i < strokes.size(); ++i) {
    const std::optional<Now> is = now(strokes[i]);
    controls_[i]->setActive(is.has_value());
    if (!is) continue;
    controls_[i]->setSize(sizeOf(strokes[i], is->width) * canvasUnit);
    controls_[i]->placement.position = {0, is->high * canvasUnit};
    controls_[i]->localRotation = Quat::euler({0, 0, is->turn});
    controls_[i]->control->color = strokes[i].color.withAlpha(strokes[i].color.a * is->alpha) * tint;
  }
}
