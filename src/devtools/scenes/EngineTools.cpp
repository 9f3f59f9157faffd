#include "devtools/scenes/EngineTools.h"

#include "devtools/TextTools.h"
#include "devtools/TileMarks.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/services/Folders.h"
#include "engine/services/Json.h"
#include "engine/services/Services.h"
#include "startup/OwnPictures.h"
#include "startup/cutscenes/CutSceneManager.h"
#include "world/map/Tiles.h"

TOOL("Tool_Engine", "엔진", Engine) { devtools::panel<EngineTests>(devtools::stage()); }
TOOL("Tool_Lists", "목록", Engine) { devtools::panel<InfinitScrollTest>(devtools::stage(devtools::meadow)); }
TOOL("Tool_Draw", "뽑기 연출", Content) {
  drawOwnPictures();
  auto& presentation = devtools::panel<CutSceneManager>(devtools::stage());
  presentation.object().stretch();
  presentation.listGachaGrade = {0, 1, 2, 3, 4, 5};
  presentation.callLater("AddEvent", 0, [&presentation] { presentation.AddEvent(); });
}

// --- the engine

void EngineTests::onBuilt() {
  player_ = SceneObject::create("Player", object().parent());
  player_->setSize({60, 60});
  player_->add<Control>().look = "gauge.hp";
  trigger_ = SceneObject::create("Trigger", object().parent());
  trigger_->placement.position = {300, 0};
  trigger_->setSize({160, 160});
  trigger_->add<Control>().look = "well";
  tileIndicator = SceneObject::create("TileIndicator").add<devtools::GroundMarks>();
  tileIndicator->marks = [this](const WorldView& view, Cell) {
    if (tile_ != Cell{}) devtools::markTile(view, tile_, {1, 0.9f, 0.3f, 0.7f});
  };
}
void EngineTests::onFrame() {
  for (const Touch& touch : InputState::touches()) {
    const Ray ray = Camera::main()->rayThrough(touch.position);
    if (ray.direction.y >= 0) continue;  // it meets no ground
    tile_ = GameMain::WorldToCell(ray.at(-ray.from.y / ray.direction.y));
    Text_Tile = fmt::format("{}, {}", tile_.x, tile_.y);
  }
  constexpr float moveSpeed = 200;  // units in a second
  const auto held = [](Key key) { return float(InputState::heldKeys().contains(key)); };
  const Vec2 way{held(Key::Right) - held(Key::Left), held(Key::Up) - held(Key::Down)};
  Vec2& at = player_->placement.position;
  at = at + way * moveSpeed * Clock::frameTime();
  const bool wasInside = std::exchange(inside_, player_->screenRect().overlaps(trigger_->screenRect()));
  if (inside_ && !wasInside) Log::log("{}", trigger_->name);
}

void EngineTests::TestCool() {
  Image_Cool.show();
  cooling_.stop();
  cooling_ = start(CoolTime(1.5f, 3));
}
Routine EngineTests::CoolTime(float fRemain, float fCool) {
  while (fRemain > 0) {
    fRemain -= Clock::fixedStep();
    Image_Cool.fill(fRemain / fCool);
    co_await nextFixedStep;
  }
}
void EngineTests::TestCamera() {
  Camera& camera = *Camera::main();
  camera.layers = ~camera.layers;
}
void EngineTests::TileTest() {
  const std::string written = Json().set("FRSN", "1").set("RTSS", "2").set("DateTime", "3").write();
  Log::log("{}", Json::parse(written).write());
}
void EngineTests::LogRectangle() {
  const SceneObject& its = object();
  const Placement& at = its.placement;
  for (const Vec3& one : {Vec3(at.position), its.position(), its.localPosition(), Vec3(at.anchorMin),
                          Vec3(at.anchorMax), Vec3(its.offsetMin()), Vec3(its.offsetMax()), Vec3(its.size())})
    Log::log("({:.2f}, {:.2f}, {:.2f})", one.x, one.y, one.z);
}
void EngineTests::FindKorean() { FindKoreanStringsBelow(Folders::project() + "/src"); }
void EngineTests::ChangeFont() {
  const bool title = Text_Tile.style().face == Typeface::Title;
  FontChange(object(), title ? Typeface::Plain : Typeface::Title);
}
bool EngineTests::onPointerDown(PointerEvent&) {
  Log::log("{} Was OnPointerDown.", object().name);
  return true;
}
bool EngineTests::onPointerUp(PointerEvent&) {
  Log::log("{} Was OnPointerUp.", object().name);
  return true;
}

// --- lists

void InfinitScrollTest::onBuilt() {
  List_Rank.fill([](ListItem_Test& row, int i) { row.Text_Rank = fmt::format("랭킹 {}", i + 1); });
  List_Grid.fill([](ListItem_Test& row, int i) { row.Text_Rank = i + 1; });
  List_Rank.count(100);
  List_Grid.count(100);
}
