// A figure that the stick moves freely, not tile by tile.
#include "devtools/maptool/ToolInput.h"
#include "devtools/scenes/Stage.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/base/Clock.h"
#include "world/characters/Character.h"
#include "world/map/Tiles.h"

namespace {
class IsometricPlayerMovementController_Vovadu : public Component {
 public:
  float movementSpeed = 3;  // units in a second
  Vec2 joystick;
  void onAttached() override {
    figure_ = object().add<ModelSocket>();
    devtools::setModel(*figure_, devtools::figures()[0]);
  }
  void onFixedStep() override {
    const Vec2 movement = joystick / std::max(joystick.length(), 1.0f) * movementSpeed;
    const bool moves = movement.length() >= 0.01f;
    figure_->SetRun(moves);
    if (std::exchange(moved_, moves) && !moves) figure_->AutoIdle();
    if (!moves) return;  // he looks where he went
    figure_->SetDirection(uint32_t(Character::DirectionTo8(movement, 8)));
    const Vec3 way = Quat::euler({0, 45, 0}) * Vec3{movement.x, 0, movement.y} * Clock::fixedStep();
    for (SceneObject* one : {&object(), &Camera::main()->object()}) one->setPosition(one->position() + way);
  }

 private:
  Ref<ModelSocket> figure_;
  bool moved_ = false;
};
}  // namespace

TOOL("Tool_Isometric", "자유 걷기", Maps) {
  SceneObject& canvas = devtools::stage(devtools::meadow);
  SceneObject& world = SceneObject::create("World");  // he never comes to the end of the meadow
  world.add<MoveWorld>().threshold = 30;
  Scenes::findComponent<Camera>()->object().setParent(&world);
  auto& walker = SceneObject::create("Walker", &world).add<IsometricPlayerMovementController_Vovadu>();
  walker.object().setPosition(GameMain::CelltoWorld(devtools::middle));
  devtools::panel<ToolStick>(canvas).DragReceive = [&walker](Vec2 Drag) { walker.joystick = Drag; };
}
