#include "world/map/MapPicture.h"

#include "core/Hub.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/Engine.h"
#include "engine/draw/Sprites.h"
#include "engine/ui/Widget.h"
#include "startup/DataHolder.h"
#include "startup/definitions/MapManage.h"
#include "world/map/MyPlace.h"

namespace {
// A picture of 2048 by 1024 would show eight by eight areas, standing on a corner; what is cut off makes the others
// larger.
constexpr float areas = 8, areaTiles = 128, width = 2048, height = 1024;

float along(float length, int margin, int before, int after, float area) {
  if (before + after > 6) before = after = 0;  // nothing would be left
  const float seen = (length - 2 * float(margin)) / (areas - float(before + after));
  return (float(margin) + seen * (area - float(before))) / length;
}
}  // namespace

MapPicture MapPicture::of(int mapIndex, Cell tile) {
  return {GameMain::mapManage.GetMapInfo(mapIndex), GameMain::mapManage.GetMapGroupNumber(tile.x, tile.y, mapIndex)};
}
const MapImageName* MapPicture::names() const { return map ? map->Dic_Group_MiniMapImage.find(group) : nullptr; }
bool MapPicture::shows(Cell tile) const {
  const InnerMapInfo* part = map ? map->innerMap(map->innerMapNumber(tile.x, tile.y)) : nullptr;
  return part && part->i_Group == group;
}

Vec2 MapPicture::place(Cell tile) const {
  const bool isCut = map && group >= 0 && size_t(group) < map->MarginInfo.size();
  const MapmarginInfo cut = isCut ? map->MarginInfo[size_t(group)] : MapmarginInfo();
  const float right = areas / 2 + float(tile.x - tile.y) / areaTiles, up = float(tile.x + tile.y) / areaTiles;
  return {along(width, cut.MarginSide, cut.LeftCut, cut.RightCut, right),
          along(height, cut.MarginTop, cut.BottomCut, cut.TopCut, up)};
}
void MapPicture::pin(SceneObject& marker, Cell tile) const {
  marker.placement.anchorMin = marker.placement.anchorMax = place(tile);
  marker.placement.position = {};
}
float MapPicture::tilesAcross() const { return 1 / (place({1, 0}).x - place({0, 1}).x); }

static Routine untilItIsOpen(std::string name) {
  constexpr int most = 4;  // frames
  for (int kept = 0; kept < most; ++kept) {
    const Sprite* const its = Sprites::toDraw(name, "image");
    if (!its || !its->name.empty()) co_return;
    Engine::keepPicture();
    co_await nextFrame;
  }
}
void showMapPicture(Widget& image, const std::string& name, bool inWindow) {
  const Package& pictures = DataHolder::Instance().AssetBundle_Image;
  if (!name.empty() && pictures) Sprites::add("image", name, pictures);
  image.sprite(name, "image");
  if (inWindow && !name.empty()) GameMain::instance->start(untilItIsOpen(name));
}
void nameOnMap(Widget& name, const std::string& text, std::vector<Rect>& taken) {
  name = text;
  Rect place = name.object().screenRect();
  const float wide = place.width * std::min(1.0f, name.preferredWidth() / name.object().width());
  place = {place.center().x - wide / 2, place.y, wide, place.height};
  name.shown(std::ranges::none_of(taken, [&](const Rect& other) { return place.overlaps(other); }));
  if (name.shown()) taken.push_back(place);
}
std::vector<Rect> showPeople(const MapPicture& picture, Widget& me, Widgets& party, Widgets* names,
                             std::vector<Rect> taken) {
  const auto isHere = [&](int map, Cell tile) { return map == picture.map->Index && picture.shows(tile); };
  const Cell mine = GameMain::myTile();
  me.shown(isHere(GameMain::MyMapIndex, mine));
  picture.pin(me.object(), mine);
  if (me.shown()) taken.push_back(me.object().screenRect());
  for (Widget& mark : party) mark.hide();
  for (const auto& [unique, member] : GameMain::dicPartyMember) {
    const size_t slot = size_t(member.MemberNum - 1);
    const Cell tile{member.PosX, member.PosY};
    if (unique == PlayData::_CharUnique || slot >= party.size() || !isHere(member.MapID, tile)) continue;
    party[slot].show();
    picture.pin(party[slot].object(), tile);
    if (names) nameOnMap((*names)[slot], member.name, taken);
  }
  return taken;
}
