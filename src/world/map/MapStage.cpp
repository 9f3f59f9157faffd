// The player stands on a map: the camera follows him, and the map's name shows.
#include "core/PlayerState.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "net/Handler.h"
#include "net/packets/Field.h"
#include "startup/definitions/MapManage.h"
#include "world/characters/PC.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
void showName(SceneObject& ground) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (ground.child("Canvas_MapName") || !map) return;
  SceneObject& plate = SceneObject::create("Text_MapName", &Canvas::create("Canvas_MapName", 6, &ground).object());
  plate.placement = {
      .anchorMin = {0.5f, 1}, .anchorMax = {0.5f, 1}, .pivot = {0.5f, 1}, .position = {0, -60}, .size = {700, 90}};
  Control& name = plate.need<Control>();
  name.text = map->WorldMapName;
  name.style = {.size = 64,
                .color = {1, 0.95f, 0.86f},
                .align = Align::Center,
                .face = Typeface::Title,
                .shadow = true,
                .outline = {0.05f, 0.06f, 0.09f, 0.8f}};
}

const net::After enters(+[](const SP_MyAppear&) {
  const PC* me = FieldObjectManage::myPC.get();
  if (me) GameMain::followWithCamera(&me->object()), GameMain::cameTo(me->finaltilexy);
  GameMain::NeighborMapControl();
  if (const MapObject* map = MapObject::now()) showName(map->object());
});
}  // namespace
