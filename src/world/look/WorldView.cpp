#include "world/look/WorldView.h"

#include "engine/base/Clock.h"
#include "engine/draw/InTurn.h"
#include "engine/media/Particles.h"
#include "engine/ui/Canvas.h"
#include "startup/LoadingUIManager.h"
#include "world/look/Light.h"
#include "world/look/MapLook.h"
#include "world/look/ModelLook.h"

WorldParts worldParts;
State<float> worldFineness = starts(1);

namespace {
Sight& current() {
  static Sight one;
  return one;
}

// A soft dark rim draws the eye to the middle. There it's clear, so four strips do: a picture that is stretched without
// a graphics card takes memory for each of its pixels.
void drawRim(const WorldView& view) {
  constexpr int width = 96, height = 54, high = 13, wide = 22;
  static const Sprite all = [] {
    std::vector<uint32_t> pixels;
    for (int y = 0; y < height; ++y)
      for (int x = 0; x < width; ++x) {
        const float dx = (float(x) + 0.5f) / width * 2 - 1, dy = (float(y) + 0.5f) / height * 2 - 1;
        const float away = clamp01((dx * dx + dy * dy - 0.55f) / 1.45f);
        const float far = clamp01(1 - (float(y) + 0.5f) / high);  // calmer and cooler than what is near
        pixels.push_back(lerp(Color{0.04f, 0.07f, 0.14f, away * (0.12f + 0.55f * away)},
                              Color{0.16f, 0.29f, 0.42f, 0.30f + 0.30f * away}, far * 0.8f)
                             .rgba());
      }
    return Sprite{.name = "", .picture = makePicture(width, height, pixels)};
  }();
  const float x = view.screen.x / width, y = view.screen.y / height;
  for (const Rect part : {Rect{0, 0, width, high}, Rect{0, height - high, width, high},
                          Rect{0, high, wide, height - 2 * high}, Rect{width - wide, high, wide, height - 2 * high}}) {
    Sprite strip = all;
    strip.part = part;
    view.painter.sprite(strip, {part.x * x, part.y * y, part.width * x, part.height * y});
  }
}

// A window whose edge is dragged passes many sizes: drawings are made for the one at which it rests.
struct Heights {
  float drawn = Screen::size().y * worldFineness, former = drawn, last = drawn;
  double since = 0;
};
const Heights& heights() {
  constexpr double rests = 0.3;
  static Heights one;
  const float now = Screen::size().y * worldFineness;
  if (std::exchange(one.last, now) != now) one.since = Clock::realTime();
  if (one.drawn != now && Clock::realTime() - one.since >= rests) one.former = std::exchange(one.drawn, now);
  return one;
}
float unitAt(float height, const Sight& sight) { return std::round(sight.unit * height / 900); }
uint64_t numberOf(float unit, const Sight& sight) {
  return uint64_t(unit) << 18 | uint64_t(sight.tilt) << 10 | uint64_t(sight.yaw);
}

struct Item {  // a model, or a column of a map's scenery
  float depth;
  ModelLook* look = nullptr;
  Seen seen{};
  MapLook* map = nullptr;
  MapLook::Column column{};
};

class WorldPicture {
 public:
  explicit WorldPicture(const WorldView& view, const Camera& camera) : view_(view), camera_(camera) {
    items_.reserve(256);  // as many as a town shows
  }

  void draw() {
    for (MapLook* map : Listed<MapLook>::all())
      if (isShown(*map)) light_ = map->light();
    drawDistance();
    for (MapLook* map : Listed<MapLook>::all())
      if (map->enabledInScene() && worldParts.ground) map->drawGround(view_, !isShown(*map));
    addModels();
    lightModels();
    if (worldParts.things) addScenery();
    for (const Item& item : items_)
      if (item.look && worldParts.shadows) item.look->drawFlat(view_, item.seen);
    std::stable_sort(items_.begin(), items_.end(), [](const Item& a, const Item& b) { return a.depth > b.depth; });
    for (const Item& item : items_) item.look ? item.look->draw(view_, item.seen) : item.map->draw(view_, item.column);
  }

 private:
  template <class T>
  bool isShown(const T& part) const {
    return part.enabledInScene() && camera_.shows(part.object());
  }
  void drawDistance() {  // what is farther away than the ground reaches
    const float sky = std::clamp(view_.horizon(), 0.0f, view_.screen.y);
    view_.painter.gradient({0, 0, view_.screen.x, sky}, {0.36f, 0.55f, 0.74f}, {0.93f, 0.90f, 0.80f});
    view_.painter.fill({0, sky, view_.screen.x, view_.screen.y - sky}, light_ * Color{0.50f, 0.62f, 0.36f});
  }
  void addModels() {
    for (Visible* one : Listed<Visible>::all()) {
      if (!isShown(*one) || !one->isDrawn()) continue;
      Seen seen = one->seen();
      ModelLook& look = one->look();
      const Vec3 at = view_.on(seen.foot);
      const float room = view_.pixels(at.z) * look.height() * seen.scale;
      if (at.z < 1 || !view_.shows({at.x - room, at.y - 1.5f * room, 2 * room, 2 * room})) continue;
      items_.push_back({.depth = at.z - 0.01f, .look = &look, .seen = seen});
      if (seen.sought) sought_.push_back({seen.foot, view_.on(seen.foot + Vec3{0, look.height() * seen.scale / 2, 0})});
    }
  }
  void lightModels() {
    std::vector<const Seen*> lamps;
    if (std::min({light_.r, light_.g, light_.b}) < 0.9f)
      for (const Item& item : items_)
        if (item.seen.scale > 0 && dynamic_cast<const light::Lamp*>(item.look)) lamps.push_back(&item.seen);
    for (Item& item : items_) {
      float near = 0;
      for (const Seen* lamp : lamps) near = std::max(near, 1 - distance(item.seen.foot, lamp->foot) / lamp->scale);
      item.seen.tint = item.seen.tint * lerp(light_, Color{1, 0.90f, 0.72f}, clamp01(near * 1.3f));
    }
  }
  void addScenery() {
    for (MapLook* map : Listed<MapLook>::all()) {
      if (!isShown(*map)) continue;
      std::vector<MapLook::Column> columns;
      map->addColumns(view_, sought_, columns);
      for (Item& item : items_)
        if (item.look) item.depth = map->depthOf(item.seen.foot, item.depth, columns);
      for (const MapLook::Column& column : columns)
        items_.push_back({.depth = column.depth, .map = map, .column = column});
    }
  }

  const WorldView& view_;
  const Camera& camera_;
  Color light_;
  std::vector<Item> items_;
  std::vector<MapLook::Sought> sought_;
};
}  // namespace

WorldView::WorldView(Painter& painter, const Camera& camera, const Sight& sight)
    : painter(painter),
      sight(sight),
      screen(Screen::size()),
      drawnUnit(unitAt(heights().drawn, sight)),
      eye_(camera.object().position()),
      right_(camera.object().rotation() * Vec3{1, 0, 0}),
      up_(camera.object().rotation() * Vec3{0, 1, 0}),
      ahead_(camera.object().rotation() * Vec3{0, 0, 1}),
      slope_(screen.y / 2 / std::tan(camera.fieldOfView * degreesToRadians / 2)) {}

uint64_t WorldView::drawings() const { return numberOf(drawnUnit, sight); }
uint64_t formerDrawings(const WorldView& view) { return numberOf(unitAt(heights().former, view.sight), view.sight); }
float WorldView::horizon() const {
  const float flat = std::hypot(ahead_.x, ahead_.z);
  return flat < 0.01f ? -1 : screen.y / 2 + slope_ * ahead_.y / flat;
}

bool WorldView::fromField() const {
  static const Vec3 its = Quat::euler({Sight().tilt, Sight().yaw, 0}) * Vec3{0, 0, 1};
  return distance(ahead_, its) < 0.001f;
}

std::optional<Rect> WorldView::ground(float beyond) const {
  Vec2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
  for (const float x : {-beyond, screen.x + beyond})
    for (const float y : {-beyond, screen.y + beyond}) {
      const Vec3 way = ahead_ * slope_ + right_ * (x - screen.x / 2) + up_ * (screen.y / 2 - y);
      if (way.y > -0.01f * slope_) return std::nullopt;
      const Vec3 at = eye_ - way * (eye_.y / way.y);
      low = {std::min(low.x, at.x), std::min(low.y, at.z)}, high = {std::max(high.x, at.x), std::max(high.y, at.z)};
    }
  return Rect{low.x, low.y, high.x - low.x, high.y - low.y};
}

void seeWorldFrom(const Sight& sight) { current() = sight; }

void drawWorld(Painter& painter) {
  const Camera* camera = Camera::main();
  if (!camera) return;
  if (GameMain::_LoadingUI && GameMain::_LoadingUI->covers()) inTurn(painter, 1 << 19);  // its picture is to move on
  if (painter.watched() && !Listed<MapLook>::all().empty()) {
    const WorldView view(painter, *camera, current());
    WorldPicture(view, *camera).draw();
    drawRim(view);
  }
  Particles::drawWorld(painter);
}
