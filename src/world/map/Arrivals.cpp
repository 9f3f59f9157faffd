#include "world/map/Arrivals.h"

#include "engine/base/State.h"
#include "engine/ui/Canvas.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"
#include "ui/widgets/Fading.h"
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
  if (!banner_) {
    SceneObject& place = Canvas::create("Canvas_PlaceName", 6, &object()).object();
    SceneObject& plate = SceneObject::create("_Text_MapName", &place);
    constexpr float belowHisFeet = -120;  // above his head are his name and what a dungeon tells
    plate.placement = {.pivot = {0.5f, 1}, .position = {0, belowHisFeet}, .size = {900, 100}};
    banner_ = plate.add<WaitAndFadeInOut_CanvasGroup>();
  }
  banner_->_MapNameText = name;
  banner_->show();
  banner_->StartFadeInOut();
}
