// Draws the town with all kinds of people, beasts, loot and effects:   preview_world OUT.png WIDTHxHEIGHT [quest]
// With "quest" it is seen as a talk shows it: from near and almost level.
#include <filesystem>

#include "engine/Engine.h"
#include "engine/draw/InkSheet.h"
#include "engine/services/Background.h"
#include "engine/services/Files.h"
#include "engine/ui/Canvas.h"
#include "world/look/FlatSprites.h"
#include "world/look/MapLook.h"
#include "world/look/ModelLook.h"

namespace {
constexpr float tile = 1.5f;
Vec3 middleOf(float x, float y) { return {(x + 0.5f) * tile, 0, (y + 0.5f) * tile}; }

class Actor : public Visible {
 public:
  ModelLook* how = nullptr;
  Seen now;
  ModelLook& look() const override { return *how; }
  Seen seen() const override { return now; }
};
Actor& add(ModelLook& look, Vec3 place, float yaw, std::string_view state = "Stand", float progress = 0.2f) {
  Actor& actor = SceneObject::create("Actor").add<Actor>();
  actor.how = &look;
  actor.now = {.foot = place, .yaw = yaw, .state = state, .progress = progress};
  return actor;
}

// What a skill leaves on the ground, and what a hit leaves in the air.
class Effect : public ModelLook {
 public:
  Effect(bool lies, float size, const std::function<void(InkSheet&)>& draw) : lies_(lies), size_(size) {
    InkSheet sheet(256, 256);
    draw(sheet);
    sprite_.picture = sheet.picture();
  }
  void drawFlat(const WorldView& view, const Seen& seen) override {
    if (lies_) flat::lay(view, sprite_, seen.foot, size_ / 2);
  }
  void draw(const WorldView& view, const Seen& seen) override {
    const Vec3 at = view.on(seen.foot + Vec3{0, 0.9f, 0});
    const float half = view.pixels(at.z) * size_ / 2;
    if (!lies_) view.painter.sprite(sprite_, {at.x - half, at.y - half, 2 * half, 2 * half});
  }
  float height() const override { return size_; }

 private:
  bool lies_;
  float size_;
  Sprite sprite_;
};
void wave(InkSheet& sheet) {
  for (int i = 0; i < 9; ++i) {
    std::vector<Vec2> arc;
    for (int k = 0; k <= 10; ++k) {
      const float a = float(i) * 1.9f + float(k) * 0.26f;
      arc.push_back(Vec2{0.5f, 0.5f} + Vec2{std::cos(a), std::sin(a)} * (0.30f + 0.018f * float(i)));
    }
    sheet.stroke(arc, 0.05f - 0.003f * float(i), lerp(Color{0.45f, 0.85f, 1, 0.75f}, colors::white, float(i % 3) / 2),
                 0.05f);
  }
  sheet.glow({0.5f, 0.5f}, 0.48f, {0.35f, 0.75f, 1, 0.40f});
}
void star(InkSheet& sheet) {
  sheet.glow({0.5f, 0.5f}, 0.42f, {1, 0.80f, 0.40f, 0.9f});
  for (int i = 0; i < 7; ++i) {
    const Vec2 way = Vec2{std::cos(float(i) * 0.9f + 0.3f), std::sin(float(i) * 0.9f + 0.3f)} * (i % 2 ? 0.30f : 0.47f);
    sheet.stroke({{0.5f, 0.5f}, Vec2{0.5f, 0.5f} + way * 0.5f, Vec2{0.5f, 0.5f} + way}, 0.07f, {1, 0.97f, 0.85f}, 0);
  }
}

std::string town() {  // the first of the sample maps
  std::set<std::string> maps;
  for (const auto& file : std::filesystem::directory_iterator("sandbox/content/maps")) maps.insert(file.path());
  return *maps.begin();
}

void people() {
  const auto pc = [](const char* model) -> ModelLook& { return lookOf(MODEL_TYPE::PC, model); };
  const auto npc = [](int number) -> ModelLook& {
    return lookOf(MODEL_TYPE::NPC, fmt::format("NPC_Model_{:04}", number));
  };
  Actor& me = add(pc("Sword_m"), middleOf(64, 60), 100, "Attack1", 0.5f);
  me.now.sought = true;
  me.now.ring = {0.55f, 0.95f, 0.70f, 0.9f};
  add(pc("Archer_f"), middleOf(62, 60), 110, "Attack1", 0.33f);
  add(pc("Magician_m"), middleOf(62, 57), 90, "Skill1", 0.6f);
  add(pc("Monk_m"), middleOf(60, 62), 180, "Run", 0.25f);
  add(pc("Doctor_f"), middleOf(66, 63), 225, "Run", 0.5f);
  add(lookOfRider("Sword_m", "Horse_01"), middleOf(60, 60), 90, "HorseRun", 0.35f);
  add(npc(1), middleOf(65, 65), 215);
  add(npc(3), middleOf(61, 66), 200);
  add(npc(5), middleOf(63, 53), 190);
  add(npc(1001), middleOf(66, 59), 290, "Hit", 0.5f).now.tint = {1, 0.5f, 0.45f};
  add(npc(1001), middleOf(67, 60), 270, "Attack1", 0.5f);
  add(npc(1001), middleOf(65, 56), 20, "Die", 1);
  add(npc(1002), middleOf(70, 62), 250);
  add(npc(1006), middleOf(60, 57), 200);
  add(npc(1003), middleOf(68, 62), 250, "Run", 0.2f);
  add(npc(1005), middleOf(69, 57), 262);
  add(lookOf(MODEL_TYPE::PC, "Transform_Model_03"), middleOf(67, 54), 262);
  const auto guardian = [](int number) -> ModelLook& {
    return lookOf(MODEL_TYPE::PET, fmt::format("Sinsu_Model_{:02}", number));
  };
  add(guardian(1), middleOf(59, 64), 150);
  add(guardian(2), middleOf(62, 64), 210);
  add(guardian(3), middleOf(58, 58), 120);
  add(guardian(4), middleOf(64, 64), 190);
}

void thingsAndEffects() {
  static Effect circle(true, 4, wave), hit(false, 1.6f, star);
  add(circle, middleOf(62, 57), 0);
  add(hit, middleOf(65.9f, 58.9f), 0);
  for (const auto& [icon, x, y, grade] : {std::tuple{"Item_5002", 64.0f, 57.0f, Color{1, 0.85f, 0.40f, 0.8f}},
                                          {"Item_111", 66.0f, 56.0f, {0.95f, 0.30f, 0.28f, 0.8f}},
                                          {"Item_301", 67.0f, 61.0f, {1, 0.60f, 0.58f, 0.8f}}})
    add(lookOf(MODEL_TYPE::ITEM, icon), middleOf(x, y), 0).now.ring = grade;
}

void look(Camera& camera, bool quest) {
  Sight sight;
  camera.orthographic = false;
  camera.fieldOfView = quest ? 26 : 20;
  if (quest) sight = {.yaw = 20, .tilt = 14, .unit = 190};
  camera.object().setRotation(Quat::euler({sight.tilt, sight.yaw, 0}));
  const Vec3 at = quest ? middleOf(61, 66) + Vec3{0, 1.1f, 0} : middleOf(64, 60);
  camera.object().setPosition(at - camera.object().forward() * (quest ? 9.5f : 40));
  seeWorldFrom(sight);
}
}  // namespace

int main(int count, char** words) {
  int width = 0, height = 0;
  if (count < 3 || std::sscanf(words[2], "%dx%d", &width, &height) != 2) return 2;
  Engine::start(Painter::memory(width, height));
  Screen::resize(width, height);
  Engine::drawBehindCanvases(drawWorld);
  const Package icons = ContentPackage::open(Files::read(DRAWN_CONTENT "/sprite_atlas").value());
  Sprites::addAtlas("Bundle_Icon", icons);
  look(SceneObject::create("Camera").add<Camera>(), count > 3);
  SceneObject::create("Map").add<MapLook>().show(MapPlan::read(Files::read(town()).value()), tile);
  people();
  thingsAndEffects();
  Engine::frame(0.02);  // asks for what has to be drawn
  Background::finish();
  Engine::frame(0.02);
  const bool saved = Engine::snapshot(words[1]);
  Engine::stop();
  return saved ? 0 : 1;
}
