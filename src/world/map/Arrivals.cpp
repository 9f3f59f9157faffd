#include "world/map/Arrivals.h"

#include "engine/base/State.h"
#include "engine/scene/Follow.h"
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
  followAlways(*this, FieldObjectManage::entered, [](const Clickable& me) {
    GameMain::followWithCamera(&me.object());
    GameMain::cameTo(me.finaltilexy);
    GameMain::NeighborMapControl();
  });
  followAlways(*this, PlayerControl::myTileChanged, [](Cell tile) { GameMain::cameTo(tile); });
  followAlways(*this, GameMain::mapPartChanged, [this] { showName(); });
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
