#include "engine/ui/Canvas.h"

#include "engine/draw/Calm.h"
#include "engine/draw/InTurn.h"
#include "engine/draw/Redraw.h"
#include "engine/draw/Sprites.h"
#include "engine/media/Particles.h"
#include "engine/ui/BlurBehind.h"
#include "engine/ui/DropDowns.h"
#include "engine/ui/Glyphs.h"
#include "engine/ui/Looks.h"
#include "engine/ui/TextEntry.h"

namespace {
Vec2 screen{1920, 1080};
bool isLayer(const Canvas& canvas) {  // inside another one, and drawn with it
  const SceneObject* parent = canvas.object().parent();
  return parent && parent->onCanvas;
}
}  // namespace

Vec2 Screen::size() { return screen; }
void Screen::resize(int width, int height) {
  screen = {float(std::max(width, 1)), float(std::max(height, 1))};
  Canvas::fitAll();
  closeOpenList();  // its control lies elsewhere now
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
  fit();
}

void Canvas::fit() {
  if (isLayer(*this)) return;
  const Vec2 by{screen.x / reference.x, screen.y / reference.y};
  const float scale = std::pow(by.x, 1 - match) * std::pow(by.y, match);
  object().localScale = {scale, scale, 1};
  object().placement = {.position = screen / 2, .size = screen / scale};
}
void Canvas::fitAll() {
  for (Canvas* canvas : Listed<Canvas>::all()) canvas->fit();
}
Vec2 Canvas::toLocal(Vec2 pixels) const { return object().toLocal(pixels).xy(); }

std::vector<Canvas*> Canvas::shownInOrder() {
  std::vector<Canvas*> found;
  for (Canvas* canvas : Listed<Canvas>::all())
    if (canvas->shown && canvas->enabledInScene() && !isLayer(*canvas)) found.push_back(canvas);
  std::stable_sort(found.begin(), found.end(), [](Canvas* a, Canvas* b) { return a->order < b->order; });
  return found;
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
  if (child.localRotation.z != 0)
    turn += 2 * std::atan2(child.localRotation.z, child.localRotation.w) / degreesToRadians;
  return {parent.pivot + offset,
          parent.scale * child.localScale.xy(),
          turn,
          size,
          {-size.x * p.pivot.x, -size.y * p.pivot.y, size.x, size.y}};
}

namespace {
struct Brush {
  Painter& painter;
  std::unordered_multimap<const SceneObject*, const Particles*> sparks{};
  std::vector<const SceneObject*> blurring{};  // what is drawn before them

  Rect fromTop(Rect area) const { return {area.x, screen.y - area.y - area.height, area.width, area.height}; }

  static Rect filled(Rect area, const Control& control) {
    const float part = control.fill;
    switch (control.fillFrom) {
      case Control::FillFrom::Right: return {area.x + area.width * (1 - part), area.y, area.width * part, area.height};
      case Control::FillFrom::Bottom:
        return {area.x, area.y + area.height * (1 - part), area.width, area.height * part};
      case Control::FillFrom::Top: return {area.x, area.y, area.width, area.height * part};
      default: return {area.x, area.y, area.width * part, area.height};
    }
  }

  // A part of the turn, up to the top: what still cools down goes as a clock's hand does.
  void wedge(Rect area, float part, Color color, bool round) {
    auto edge = [&](float turn) {
      const float angle = turn * 360 * degreesToRadians, x = -std::sin(angle), y = -std::cos(angle);
      const float out = round ? 0.5f : 0.5f / std::max(std::fabs(x), std::fabs(y));
      return area.center() + Vec2{x * area.width, y * area.height} * out;
    };
    const float step = round ? 1 / 48.0f : 0.125f;  // from a corner to the middle of a side, or back
    std::vector<Vec2> corners{area.center()};       // first: from there the painter fills more than half, too
    for (float turn = 0; turn < part; turn += step) corners.push_back(edge(turn));
    corners.push_back(edge(part));
    painter.polygon(corners, color);
  }
  void radial(const Control& control, Rect area, Color tint) {
    const Look* shape = Looks::find(control.spriteName);
    if (shape) tint = shape->inside * tint;
    wedge(area, control.fill, tint, shape && shape->radius >= Look::round);
  }

  static Rect unstretched(const Sprite& sprite, Rect area) {
    const Vec2 own = Sprites::sizeOf(sprite), size = own * std::min(area.width / own.x, area.height / own.y),
               corner = area.center() - size / 2;
    return {corner.x, corner.y, size.x, size.y};
  }

  void picture(const Control& control, Rect area, Color shade, float scale, float turn) {
    const Color tint = calm(control.color).withAlpha(clamp01(control.color.a)) * shade;
    if (tint.a <= 0 || control.fill <= 0) return;
    const bool part = control.fill < 1;
    if (part && control.fillFrom == Control::FillFrom::Radial) return radial(control, area, tint);
    if (part) painter.pushClip(filled(area, control));
    const Sprite* sprite = Sprites::toDraw(control.spriteName, control.spriteAtlas);
    if (sprite && sprite->picture)
      painter.sprite(*sprite, control.keepsShape ? unstretched(*sprite, area) : area, tint, turn);
    else
      Looks::drawMissing(painter, control.spriteName, area, tint, scale, turn);
    if (part) painter.popClip();
  }

  // Sizes in tags are canvas units, as all others.
  static std::string scaled(std::string text, float scale) {
    constexpr std::string_view tag = "<size=";
    for (size_t at = text.find(tag); at != text.npos; at = text.find(tag, at + 1)) {
      const size_t from = at + tag.size(), to = text.find('>', from);
      char* end = nullptr;
      const float size = std::strtof(text.c_str() + from, &end);
      if (to != text.npos && end == text.c_str() + to) text.replace(from, to - from, fmt::format("{}", size * scale));
    }
    return text;
  }

  void letters(const Control& control, Rect area, float alpha, float scale, const Look* look) {
    TextStyle style = control.style;
    if (look && style.color == colors::white) style.color = look->letters;
    if (!control.interactable || control.dimmed) alpha *= 0.5f;
    if (control.kind == Control::Kind::Input) return TextEntry::draw(painter, control, area, style, alpha, scale);
    if (control.kind != Control::Kind::Plain && style.align != Align::Center) {
      const float margin = Control::inputMargin * scale;
      area = {area.x + margin, area.y, std::max(area.width - 2 * margin, 0.0f), area.height};
    }
    if (control.kind == Control::Kind::Toggle) {  // beside its box
      const float box = toggleBox(area, scale).width + 12 * scale;
      area = {area.x + box, area.y, std::max(area.width - box, 0.0f), area.height};
    }
    const float size = style.size;
    const bool sizesInTags = style.rich && control.text.find("<size=") != std::string::npos;
    std::string other;
    const auto sized = [&](float by) -> const std::string& {
      style.size = size * by;
      return sizesInTags && by != 1 ? other = scaled(control.text, by) : control.text;
    };
    const std::string* text = &sized(scale);
    if (control.autoSizeDownTo > 0) {
      const TextSize needed = measureText(*text, style, style.wrap ? area.width : 0);
      const float room =
          std::min(area.width / std::max(needed.width, scale), area.height / std::max(needed.height, scale));
      if (room < 1) text = &sized(scale * std::max(control.autoSizeDownTo / size, room));
    }
    painter.text(*text, area, style, alpha);
  }

  static Rect toggleBox(Rect area, float scale) {
    const float side = std::min(area.height, 40 * scale);
    return {area.x + 14 * scale, area.y + (area.height - side) / 2, side, side};
  }

  void valueParts(const Control& control, Rect area, float alpha, float scale) {
    const Color gold{0.89f, 0.73f, 0.40f, alpha};
    const float range = control.maximum - control.minimum,
                part = range > 0 ? clamp01((control.value - control.minimum) / range) : 0;
    if (control.kind == Control::Kind::Slider) {
      const float middle = area.y + area.height / 2, knob = std::min(area.height / 2, 16 * scale),
                  run = area.width - 2 * knob;
      painter.panel({area.x, middle - 5 * scale, area.width, 10 * scale}, 5 * scale, {0.05f, 0.06f, 0.08f, alpha},
                    {0.3f, 0.31f, 0.36f, alpha}, scale);
      painter.panel({area.x, middle - 5 * scale, knob + run * part, 10 * scale}, 5 * scale, gold, gold, 0);
      if (control.touchable) painter.circle({area.x + knob + run * part, middle}, knob, {0.97f, 0.93f, 0.82f, alpha});
    } else if (control.kind == Control::Kind::Toggle) {
      const Rect box = toggleBox(area, scale);
      painter.panel(box, 10 * scale, {0.02f, 0.03f, 0.05f, 0.6f * alpha}, {1, 1, 1, 0.12f * alpha}, scale);
      const float edge = 4 * scale;
      if (control.value != 0)
        drawGlyph(painter, "glyph.check", {box.x + edge, box.y + edge, box.width - 2 * edge, box.height - 2 * edge},
                  gold);
    } else if (control.kind == Control::Kind::DropDown) {
      const Vec2 at{area.x + area.width - 26 * scale, area.y + area.height / 2};
      const float turned = turnedArrow(control) * 180 * degreesToRadians;
      const auto corner = [&](float x, float y) {
        return at +
               Vec2{x * std::cos(turned) - y * std::sin(turned), x * std::sin(turned) + y * std::cos(turned)} * scale;
      };
      painter.polygon({corner(-9, -5), corner(9, -5), corner(0, 7)}, gold);
    }
  }

  void blur() {
    const Vec2 all = Screen::size(), right{all.x, 0}, bottom{0, all.y};
    redraw(painter, {{{}, {}}, {right, right}, {all, all}, {bottom, bottom}}, {0, 1, 2, 0, 2, 3}, 8);
  }

  void draw(const SceneObject& object, const Placed& place, float alpha) {
    if (!blurring.empty() && std::ranges::count(blurring, &object) > 0) blur();
    const Control* control = object.control;
    bool clipped = false;
    if (control) {
      alpha *= control->groupAlpha;
      if (alpha <= 0) return;
      const Rect area = fromTop(place.area());
      const float scale = place.scale.x;
      const Look* look = control->look.empty() ? nullptr : Looks::find(control->look);
      const bool usable = control->interactable && !control->dimmed;
      const Color shade = Looks::shade(usable, control->pressed) * colors::white.withAlpha(alpha);
      if (look) Looks::draw(painter, *look, area, shade, scale);
      if (control->pictureShown && !control->spriteName.empty()) picture(*control, area, shade, scale, place.turn);
      if (control->kind >= Control::Kind::Toggle) valueParts(*control, area, alpha, scale);
      if (!control->text.empty() || control->kind == Control::Kind::Input) letters(*control, area, alpha, scale, look);
      if ((clipped = control->clips)) painter.pushClip(area);
      if (!usable) alpha *= 0.45f;  // what stands on a button follows it
      if (control->pressed && control->kind == Control::Kind::Button) alpha *= 0.75f;
    }
    if (!sparks.empty())
      for (auto [at, end] = sparks.equal_range(&object); at != end; ++at)
        at->second->drawOnCanvas(painter, fromTop(place.area()).center(), place.scale.x, alpha);
    for (auto& child : object.children())
      if (child->activeSelf()) draw(*child, placeChild(*child, place), alpha);
    if (clipped) painter.popClip();
  }
};
}  // namespace

void Canvas::drawAll(Painter& painter) {
  inTurn(painter, 1 << 19);  // the last icons of a full window come a frame later, and nothing stands still
  painter.setScale({0, 0}, 1);
  Brush brush{painter};
  for (const Particles* one : Listed<Particles>::all())
    if (one->enabledInScene() && one->object().onCanvas && !one->particles.empty())
      brush.sparks.emplace(&one->object(), one);
  for (const BlurBehind* one : Listed<BlurBehind>::all())
    if (one->enabledInScene()) brush.blurring.push_back(&one->object());
  for (Canvas* canvas : shownInOrder()) brush.draw(canvas->object(), placeRoot(canvas->object()), 1);
}
