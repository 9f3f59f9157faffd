#include "engine/ui/Canvas.h"

#include "engine/base/TextUnits.h"
#include "engine/draw/Sprites.h"
#include "engine/media/Particles.h"
#include "engine/ui/Control.h"
#include "engine/ui/Looks.h"

namespace {
Vec2 screen{1920, 1080};
std::vector<Canvas*>& canvases() {
  static auto* all = new std::vector<Canvas*>;
  return *all;
}
}  // namespace

Vec2 Screen::size() { return screen; }
void Screen::resize(int width, int height) {
  screen = {float(std::max(width, 1)), float(std::max(height, 1))};
  Canvas::fitAll();
}

Canvas& Canvas::create(std::string name, int order, SceneObject* parent) {
  SceneObject& root = SceneObject::create(std::move(name), parent);
  root.onCanvas = true;
  Canvas& canvas = root.add<Canvas>();
  canvas.order = order;
  return canvas;
}

Canvas* Canvas::above(const SceneObject& object) { return object.getAbove<Canvas>().get(); }

void Canvas::onAttached() {
  object().onCanvas = true;
  canvases().push_back(this);
  fit();
}
void Canvas::onDestroyed() { std::erase(canvases(), this); }

void Canvas::fit() {
  if (object().parent() && object().parent()->onCanvas) return;  // a layer inside another canvas
  const Vec2 by{screen.x / reference.x, screen.y / reference.y};
  const float scale = std::pow(by.x, 1 - match) * std::pow(by.y, match);
  object().localScale = {scale, scale, 1};
  object().placement = {.position = screen / 2, .size = screen / scale};
}
void Canvas::fitAll() {
  for (Canvas* canvas : canvases()) canvas->fit();
}
Vec2 Canvas::toLocal(Vec2 pixels) const { return object().toLocal(pixels).xy(); }

const std::vector<Canvas*>& Canvas::all() {
  std::stable_sort(canvases().begin(), canvases().end(), [](Canvas* a, Canvas* b) { return a->order < b->order; });
  return canvases();
}

Placed placeRoot(const SceneObject& root) {
  const Vec3 at = root.position(), scale = root.scale();
  return {at.xy(), scale.xy(), 0, root.size(), root.rect()};
}

Placed placeChild(const SceneObject& child, const Placed& parent) {
  const Placement& p = child.placement;
  const Vec2 size = p.size + (p.anchorMax - p.anchorMin) * parent.size;
  const Vec2 between{lerp(p.anchorMin.x, p.anchorMax.x, p.pivot.x), lerp(p.anchorMin.y, p.anchorMax.y, p.pivot.y)};
  Vec2 offset = (Vec2{parent.local.x, parent.local.y} + between * parent.size + p.position) * parent.scale;
  if (parent.turn != 0) {
    const float angle = parent.turn * degreesToRadians, c = std::cos(angle), s = std::sin(angle);
    offset = {offset.x * c - offset.y * s, offset.x * s + offset.y * c};
  }
  float turn = parent.turn;
  if (child.localRotation.z != 0) turn += 2 * std::atan2(child.localRotation.z, child.localRotation.w) / degreesToRadians;
  return {parent.pivot + offset, parent.scale * child.localScale.xy(), turn, size,
          {-size.x * p.pivot.x, -size.y * p.pivot.y, size.x, size.y}};
}

namespace {
struct Brush {
  Painter& painter;

  Rect fromTop(Rect area) const { return {area.x, screen.y - area.y - area.height, area.width, area.height}; }

  static Rect filled(Rect area, const Control& control) {
    const float part = control.fill;
    switch (control.fillFrom) {
      case Control::FillFrom::Right: return {area.x + area.width * (1 - part), area.y, area.width * part, area.height};
      case Control::FillFrom::Bottom: return {area.x, area.y + area.height * (1 - part), area.width, area.height * part};
      case Control::FillFrom::Top: return {area.x, area.y, area.width, area.height * part};
      default: return {area.x, area.y, area.width * part, area.height};
    }
  }

  void picture(const Control& control, Rect area, float alpha, float scale, float turn) {
    const Color tint{control.color.r, control.color.g, control.color.b, clamp01(control.color.a) * alpha};
    if (tint.a <= 0 || control.fill <= 0) return;
    const bool part = control.fill < 1;
    if (part) painter.pushClip(filled(area, control));
    const Sprite* sprite = control.spriteAtlas.empty() ? Sprites::find(control.spriteName) : Sprites::find(control.spriteName, control.spriteAtlas);
    if (sprite && sprite->picture)
      painter.sprite(*sprite, area, tint, turn);
    else
      Looks::drawMissing(painter, control.spriteName, area, tint, scale);
    if (part) painter.popClip();
  }

  void letters(const Control& control, Rect area, float alpha, float scale, const Look* look) {
    const bool typing = control.kind == Control::Kind::Input;
    std::string shown = control.password ? std::string(u16len(control.text), '*') : control.text;
    TextStyle style = control.style;
    if (typing) {
      area.x += 14 * scale;
      area.width -= 28 * scale;
      style.rich = false;
      if (control.focused()) shown += control.composing + "|";
      if (shown.empty()) {
        shown = control.placeholder;
        style.color.a *= 0.45f;
      }
    }
    if (shown.empty()) return;
    if (look && style.color == colors::white) style.color = look->letters;
    if (!control.interactable) alpha *= 0.5f;
    if (control.autoSizeDownTo > 0) {
      const TextSize needed = measureText(shown, style, style.wrap ? area.width / scale : 0);
      const float room = std::min(area.width / scale / std::max(needed.width, 1.0f), area.height / scale / std::max(needed.height, 1.0f));
      if (room < 1) style.size = std::max(control.autoSizeDownTo, style.size * room);
    }
    style.size *= scale;
    painter.text(shown, area, style, alpha);
  }
  void valueParts(const Control& control, Rect area, float alpha, float scale) {
    const Color gold{0.89f, 0.73f, 0.40f, alpha};
    const float range = control.maximum - control.minimum, part = range > 0 ? clamp01((control.value - control.minimum) / range) : 0;
    if (control.kind == Control::Kind::Slider) {
      const float middle = area.y + area.height / 2, knob = std::min(area.height / 2, 16 * scale), run = area.width - 2 * knob;
      painter.panel({area.x, middle - 5 * scale, area.width, 10 * scale}, 5 * scale, {0.05f, 0.06f, 0.08f, alpha}, {0.3f, 0.31f, 0.36f, alpha}, scale);
      painter.panel({area.x, middle - 5 * scale, knob + run * part, 10 * scale}, 5 * scale, gold, gold, 0);
      if (control.touchable) painter.circle({area.x + knob + run * part, middle}, knob, {0.97f, 0.93f, 0.82f, alpha});
    } else if (control.kind == Control::Kind::Toggle) {
      const float side = std::min(area.height, 40 * scale);
      const Rect box{area.x + 6 * scale, area.y + (area.height - side) / 2, side, side};
      painter.panel(box, 6 * scale, {0.05f, 0.06f, 0.08f, alpha}, {0.42f, 0.45f, 0.54f, alpha}, 2 * scale);
      if (control.value != 0)
        painter.panel({box.x + side / 4, box.y + side / 4, side / 2, side / 2}, 4 * scale, gold, gold, 0);
    } else if (control.kind == Control::Kind::DropDown) {
      const Vec2 at{area.x + area.width - 26 * scale, area.y + area.height / 2};
      painter.polygon({at + Vec2{-9, -5} * scale, at + Vec2{9, -5} * scale, at + Vec2{0, 7} * scale}, gold);
    }
  }

  void draw(const SceneObject& object, const Placed& place, float alpha) {
    const Control* control = object.control;
    bool clipped = false;
    if (control) {
      alpha *= control->groupAlpha;
      if (alpha <= 0) return;
      const Rect area = fromTop(place.area());
      const float scale = place.scale.x;
      const Look* look = control->look.empty() ? nullptr : Looks::find(control->look);
      if (look) Looks::draw(painter, *look, area, alpha, scale, !control->interactable, control->pressed);
      if (control->pictureShown && !control->spriteName.empty()) picture(*control, area, alpha, scale, place.turn);
      if (control->kind >= Control::Kind::Toggle) valueParts(*control, area, alpha, scale);
      if (!control->text.empty() || control->kind == Control::Kind::Input) letters(*control, area, alpha, scale, look);
      if ((clipped = control->clips)) painter.pushClip(area);
    }
    for (auto& child : object.children())
      if (child->activeSelf()) draw(*child, placeChild(*child, place), alpha);
    if (clipped) painter.popClip();
  }
};
}  // namespace

void Canvas::drawAll(Painter& painter) {
  painter.setScale({0, 0}, 1);
  Brush brush{painter};
  for (Canvas* canvas : all())
    if (canvas->shown && canvas->activeInScene() && !(canvas->object().parent() && canvas->object().parent()->onCanvas))
      brush.draw(canvas->object(), placeRoot(canvas->object()), 1);
  Particles::drawCanvases(painter);
}
