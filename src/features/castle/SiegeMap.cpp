#include "features/castle/SiegeMap.h"

#include "core/Countdown.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/castle/TextData_CastleNpcInfo.h"
#include "data/castle/TextData_CastleWarpInfo.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/SiegeActions.h"
#include "features/castle/SiegeMessages.h"
#include "startup/definitions/MapManage.h"
#include "ui/hud/Siege.h"
#include "world/map/MyPlace.h"
#include "world/sound/UISoundManager.h"

namespace {
enum Npc { InnerGate = 990, FirstGate = 991, FirstBeast = 994, Signboard = 998 };
enum Team { NoTeam, Attacker, Defencer };         // as characters carry it
constexpr int firstInside = 2, firstOutside = 7;  // numbers of the points to warp to

bool isOccupied() {
  const auto* hud = BaseScreenUI::panel<SiegePanel>();
  return hud && hud->OccupyCon.shown();
}
uint32_t healthOf(uint32_t packed, int first) { return packed >> first & 255; }
}  // namespace

// --- any field

// Layouts place the markers on the picture's own size.
void SiegeMap::onBuilt() {
  const Vec2 size = LocalContainer.object().size();
  for (const auto& child : LocalContainer.object().children()) {
    Placement& place = child->placement;
    if (place.anchorMin != place.anchorMax || size.x <= 0 || size.y <= 0) continue;
    place.anchorMin = place.anchorMax = place.anchorMin + Vec2{place.position.x / size.x, place.position.y / size.y};
    place.position = {};
  }
}
void SiegeMap::begin(int map) {
  const MapInfo* info = GameMain::mapManage.GetMapInfo(map);
  picture_ = {info, info ? info->MainGroupNum : -1};
  const MapImageName* names = picture_.names();
  showMapPicture(Image_CastleMap, names ? names->WorldMap_Image_Name : "");
  for (size_t i = 0; i < rect_Sinmul.size(); ++i) pin(rect_Sinmul[i], FirstBeast + int(i));
  ClickZoom(times_);
}
void SiegeMap::pin(Widget& marker, int npc) {
  const auto* row = TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.find(npc);
  if (row && picture_) pin(marker, Cell{row->iCastleNpc_SpawnX, row->iCastleNpc_SpawnY});
}
bool SiegeMap::showMe() {
  const Cell at = GameMain::myTile();
  const bool here = picture_ && picture_.map->Index == GameMain::MyMapIndex && picture_.shows(at);
  rect_MyPoint.shown(here);
  if (here) pin(rect_MyPoint, at);
  return here;
}
void SiegeMap::ClickZoom(int zoom) {
  markZoom(Image_ZomeBtn, zoom);
  times_ = std::clamp(zoom, 1, 6);
  zoom_.glideTo(float(times_));
  const float grown = times_ == 6 ? 3.6f : times_ == 3 ? 2.4f : 1;
  growing_.stop();
  growing_ = tween(LocalContainer.object(), markers_, grown, 0.25, [this](float now) { size(now); });
}
void SiegeMap::size(float markers) {
  const auto grow = [by = markers / markers_, markers](SceneObject& marker) {
    marker.localScale = {markers, markers, 1};
    marker.placement.position = marker.placement.position * by;  // what lies above another one stays there
  };
  for (const auto& child : LocalContainer.object().children()) {
    const bool alone = child->placement.anchorMin == child->placement.anchorMax;
    if (alone)
      grow(*child);
    else
      for (const auto& marker : child->children()) grow(*marker);
  }
  markers_ = markers;
}

// --- the battle

void Castle_WorldMap::onBuilt() {
  SiegeMap::onBuilt();
  callEvery("draw", 1, 1, [this] {
    if (object().activeInScene()) draw();
  });
  callEvery("holders", 3, 3, [this] {
    if (object().activeInScene()) findHolders();
  });
}
void Castle_WorldMap::Open() {
  const auto& castles = TextDataHolder::GetTextData_CastleInfo_New();
  const auto* castle = castles.m_dicTextData_CastleInfo_New.find(
      GameMain::curCastleIndex ? GameMain::curCastleIndex : castles.GetFirstCastleIndex());
  times_ = 1;
  begin(castle ? castle->iCastle_MapIndex : 0);
  for (size_t i = 0; i < rect_CastleGate.size(); ++i) pin(rect_CastleGate[i], FirstGate + int(i));
  pin(rect_SubInnerGate, InnerGate);
  pin(rect_Signboard, Signboard);
  const auto& places = TextDataHolder::GetTextData_CastleWarpInfo().m_dicTextData_CastleWarpInfo;
  const auto pinWarps = [&](Widgets& points, int first) {
    for (size_t i = 0; i < points.size(); ++i)
      if (const auto* row = places.find(first + int(i)); row && !row->Dic_WarpPos.empty() && picture_)
        pin(points[i], Cell{row->Dic_WarpPos.begin()->second.iWarp_X, row->Dic_WarpPos.begin()->second.iWarp_Y});
  };
  pinWarps(rect_Defencer_WarpPoint, firstInside);
  pinWarps(rect_Attacker_WarpPoint, firstOutside);
  Text_MyPoint = player::name();
  chosen_ = 0;
  draw();
  NetworkMain::Request_CastleWorldMapInfo();
}
void Castle_WorldMap::Receive_CastleWorldMapInfo() {
  findHolders();
  draw();
}
void Castle_WorldMap::findHolders() {
  for (const auto& [beast, holder] : GameMain::dic_SinmulBuff)
    if (!holder.name.empty() && holder.name != player::name()) NetworkMain::Request_CastleWorldMapInfo_Pos(beast);
}

void Castle_WorldMap::draw() {
  const SP_CASTLE_WORLDMAPINFO& field = castle::battlefield;
  for (size_t i = 0; i < 3; ++i) {
    const uint32_t health = healthOf(field.ui32CastleGate, 2 + 8 * int(i));
    slider_CastleGateHP[i].fill(float(health) / 100);
    rect_CastleGate[i].shown(health > 0);
    if (i == 2) rect_SubInnerGate.shown(health > 0);
  }
  for (size_t i = 0; i < 4; ++i) {
    const uint32_t health = healthOf(field.ui32CastleSinmul, 8 * int(i));
    slider_SinmulHP[i].fill(float(health) / 100);
    rect_Sinmul[i].shown(health > 0);
  }
  showMe();
  drawHolders();
  drawWarp();
}
// Who carries a blessing is marked by it; the player himself too.
void Castle_WorldMap::drawHolders() {
  std::vector<Rect> names;
  for (int beast = 0; beast < 4; ++beast) {
    const SinmulBuff_Char* holder = GameMain::dic_SinmulBuff.find(beast);
    const bool held = holder && !holder->name.empty(), isMe = held && holder->name == player::name();
    Widget& marker = rect_SinmulBuff[size_t(beast)];
    marker.shown(isMe || (held && holder->MapID != 0));  // 0: the server hasn't said yet where he is
    if (!marker.shown()) continue;
    pin(marker, isMe ? GameMain::myTile() : Cell{holder->PosX, holder->PosY});
    nameOnMap(text_SinmulBuff_Name[size_t(beast)], holder->name, names);
    if (isMe) rect_MyPoint.hide();
  }
}

void Castle_WorldMap::drawWarp() {
  const int side = player::siegeSide();
  const bool here = castle::onCastleMap(), attacks = side == Attacker, defends = side == Defencer;
  const bool lives = player::isAlive();
  const bool inside = defends && here && !isOccupied();
  for (Widget& point : rect_Defencer_WarpPoint) point.shown(inside);
  for (Widget& point : rect_Attacker_WarpPoint) point.shown(attacks);
  Defence_Respown.shown(defends && here);
  const bool chooses = inside || (attacks && !(here && lives));
  const int first = attacks ? firstOutside : firstInside, last = attacks ? 8 : 5;
  if (chosen_ < first || chosen_ > last) chosen_ = first;
  rect_Select.shown(chooses);
  if (chooses) {
    Widget& point =
        attacks ? rect_Attacker_WarpPoint[size_t(chosen_ - first)] : rect_Defencer_WarpPoint[size_t(chosen_ - first)];
    rect_Select.object().placement.anchorMin = rect_Select.object().placement.anchorMax =
        point.object().placement.anchorMin;
    rect_Select.object().placement.position = {0, 62 * markers_};
  }

  const uint32_t left = secondsUntil(castle::warpFreeAt);
  mayWarp_ = side != NoTeam && left == 0 && !(attacks && here && lives);
  usable(Image_Warp, side != NoTeam && left == 0);
  if (!mayWarp_) Image_Warp.dimmed(true);
  Text_Warp_RemainTime = side == NoTeam ? "사용 불가능"
                         : left > 0
                             ? tr("UI.CASTLE.WORLDMAP.WARP.COOLTIME") + fmt::format("{:02}:{:02}", left / 60, left % 60)
                         : attacks && here  ? tr(lives ? "UI.SIEGE.WARPUSE.MSG.1" : "UI.SIEGE.WARPUSE.MSG.2")
                         : attacks && lives ? tr("UI.SIEGE.WARPUSE.MSG.4")
                                            : tr("UI.SIEGE.WARPUSE.MSG.3");
}
void Castle_WorldMap::OnClickWarp(int point) {
  chosen_ = point;
  drawWarp();
}
void Castle_WorldMap::OnClickWarp_Request() {
  const bool defends = player::siegeSide() == Defencer;
  if (castle::onCastleMap()) {
    if (!mayWarp_) return toast(tr("UI.SIEGE.WARPUSE.MSG.5"));
    if (!defends) return NetworkMain::CastleProcess_4725kD(SiegeAct::WarpInside, chosen_, chosen_);
    if (isOccupied()) return toast(tr("UI.SIEGE.WARPUSE.MSG.6"));
    return NetworkMain::CastleProcess_4725kD(SiegeAct::Warp, chosen_);
  }
  defends ? NetworkMain::CastleProcess_4725kD(SiegeAct::Warp, 1)
          : NetworkMain::CastleProcess_4725kD(SiegeAct::Warp, chosen_, chosen_);
  UISoundManager::StartSound(SoundType::공성_필드입장);
}

// --- in peace

void Confirm_CastaleManegeMent_WorldMap::ClickZoom(int zoom) {
  SiegeMap::ClickZoom(zoom);
  for (Widget& wayOut : rect_ExitPotal)
    tween(wayOut.object(), 0, 1, 0.25, [this, &way = wayOut.object()](float grown) {
      way.localScale = {grown * markers_, grown * markers_, 1};
    });
}
void Confirm_CastaleManegeMent_WorldMap::SetPointPos_New(int mapID) {
  begin(mapID);
  showMe();
}
