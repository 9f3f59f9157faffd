#include "world/map/Arrivals.h"

#include "engine/base/State.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"
#include "world/control/PlayerControl.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
State<std::string> lastName = fresh;
}  // namespace

void Arrivals::onAttached() {
  entered_ = FieldObjectManage::entered.add([](const Clickable& me) {
    GameMain::followWithCamera(&me.object());
    GameMain::cameTo(me.finaltilexy);
    GameMain::NeighborMapControl();
  });
  moved_ = PlayerControl::myTileChanged.add([](Cell tile) { GameMain::cameTo(tile); });
  part_ = GameMain::mapPartChanged.add([this] { showName(); });
}
void Arrivals::onDestroyed() {
  FieldObjectManage::entered.stop(entered_);
  PlayerControl::myTileChanged.stop(moved_);
  GameMain::mapPartChanged.stop(part_);
}

void Arrivals::showName() {
  const std::string& name = GameMain::myMapPart()->MapName;
  if (std::exchange(lastName, name) == name) return;  // places can have several parts
  if (!name_) {
    SceneObject& plate =
        SceneObject::create("Text_PlaceName", &Canvas::create("Canvas_PlaceName", 6, &object()).object());
    constexpr float top = -260;  // below what a dungeon tells
    plate.placement = {
        .anchorMin = {0.5f, 1}, .anchorMax = {0.5f, 1}, .pivot = {0.5f, 1}, .position = {0, top}, .size = {700, 90}};
    name_ = plate.need<Control>();
    name_->style = {.size = 64,
                    .color = {1, 0.95f, 0.86f},
                    .align = Align::Center,
                    .face = Typeface::Title,
                    .shadow = true,
                    .outline = {0.05f, 0.06f, 0.09f, 0.8f}};
  }
  Control& plate = *name_;
  plate.text = name;
  const auto fade = [&plate](float alpha) { plate.groupAlpha = alpha; };
  Tween::stopAll(plate.object());
  tween(plate.object(), 0, 1, 0.8, fade).then([&plate, fade] { tween(plate.object(), 1, 0, 1.2, fade).delay(2.5); });
}
