#include "features/worldmap/UICon_WorldMap.h"

#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Follow.h"
#include "engine/ui/LayoutGroup.h"
#include "features/warps/Warps.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Hooks.h"
#include "ui/lists/Bring.h"
#include "ui/widgets/Display.h"
#include "world/map/MyPlace.h"

SCREEN(UICon_WorldMap, UICon_WorldMap, Full, UIMiddle, 0)

namespace {
constexpr int levels[] = {1, 3, 6};

Cell cellOf(TilePoint point) { return {point.x, point.y}; }
const _TextData_WarpInfo* warpOf(int index) {
  return TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(index);
}

const Attach pinch(ui::zoomWorldMap, [](bool out) {
  if (auto* map = shown<UICon_WorldMap>()) map->step(out ? -1 : 1);
});
}  // namespace

void openWorldMapAt(int warp) {
  openScreen<UICon_WorldMap>([warp](UICon_WorldMap& map) { map.showWarp(warp); });
}

// --- opening

void UICon_WorldMap::onBuilt() {
  object().need<PinchZoom>();
  follow(*this, GameMain::purseChanged, [this] { SetWarpCostAndBtn(); });
  _Parent_WarpList.fill([this](WarpListItem& row, int i) {
    const Place& place = *listed_[size_t(i)];
    row.show(*place.warp);
    row.Image_Selected.shown(row.DataKey == WarpIndex);
    row.Text_Name.textColor(place.heads() ? colors::white : Color{0.72f, 0.72f, 0.76f});
  });
  inputField_FindName.onEdit([this](const std::string&) {
    openArea_ = 0;
    fillList();
  });
}

void UICon_WorldMap::Open() {
  const InnerMapInfo* part = GameMain::myMapPart();
  if (part && part->MiniMapUse == enum_MiniMapUse::NonClickable) return toast(tr("UI.WORLDMAP.ERROR.MSG.1"));
  UICon::Open();
}
void UICon_WorldMap::fill() {
  const auto& open = TextDataHolder::GetTextData_Define().Dic_bUsedMap;
  const auto& areas = _TransParentOF_Button_Area.object().children();
  for (size_t i = 0; i < areas.size(); ++i) areas[i]->setActive(open.get(int(i)));
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  _Button_Favorites.shown(map && map->MapType != enum_MapType::CastleMap);
  SetMap(MapPicture::of(GameMain::MyMapIndex, GameMain::myTile()));
}

// --- its two views

void UICon_WorldMap::ClickWorldMap() {
  if (WorldMapContainer.shown()) return;
  tabs_.pick(0);
  FavoritesWarpListCon->hide();
  LocalMapContainer.hide();
  for (const auto& icon : icons_) icon->NotUse();
  WorldMapContainer.show();
  rebuildLayout(_ScrollRect_WorldMap.object());
  _ScrollRect_WorldMap.object().get<ScrollView>()->setNormalizedPosition({});  // it begins at its foot
  Text_MapName = tr("SYSTEM.BASIC.WORLDMAP");
}

void UICon_WorldMap::ClickLocalIcon(int map) {
  if (map == 0) return tell(*this, tr("SYSTEM.ERROR.Wait.2"), [] { Log::log("ConfirmRecive : True"); });
  if (const MapInfo* info = GameMain::mapManage.GetMapInfo(map)) SetMap({info, info->MainGroupNum});
}

void UICon_WorldMap::ClickMyPoint() {
  const Cell me = GameMain::myTile();
  const MapPicture mine = MapPicture::of(GameMain::MyMapIndex, me);
  if (!mine.map || !LocalMapContainer.shown() || picture_ != mine) return SetMap(mine);
  center(me, 0.25f);  // what he has chosen there stays
  bringForward(Image_MyPoint.object());
}

void UICon_WorldMap::SetMap(const MapPicture& picture) {
  tabs_.pick(1);
  FavoritesWarpListCon->hide();
  WorldMapContainer.hide();
  LocalMapContainer.show();
  if (!picture.map) return;
  picture_ = picture;
  Text_MapName = picture.map->WorldMapName;
  const MapImageName* names = picture.names();
  showMapPicture(_Image_Local, names ? names->WorldMap_Image_Name : "");
  const bool listed = names && (names->CanZoomInOut || names->bWarpList);
  WarpListCon.shown(listed);
  LeftUICon.shown(IsCanZoom());
  Placement& window = MapScrollRect.object().placement;
  const float list = listed ? 550 : 0;
  window.size.x = -list, window.position.x = -list / 2;

  WarpIndex = openArea_ = 0;
  inputField_FindName.setQuietly("");
  places_.clear();
  if (listed) readPlaces();
  Obj_NoPlaces.shown(places_.empty());
  fillList();
  if (!IsCanZoom()) ZoomType = 1;
  zoom_.set(float(ZoomType));
  markZoom(Image_ZomeBtn, ZoomType);
  const bool mine = picture.map->Index == GameMain::MyMapIndex;
  if (!mine && !places_.empty())
    choose(places_.front().area, false);
  else
    SetWarpCostAndBtn();
  if (const Cell me = GameMain::myTile(); mine && picture.shows(me)) center(me, 0.25f);
  forgetKillers();
}

void UICon_WorldMap::showWarp(int warp) {
  const _TextData_WarpInfo* row = warpOf(warp);
  if (!row) return;
  SetMap(MapPicture::of(row->iWarp_MapID, cellOf(row->WarpPoint)));
  openArea_ = 0;  // chosen twice, an area would close again
  choose(warp, false);
  const auto its = [warp](const Place* one) { return one->warp->iWarp_Index == warp; };
  if (const auto place = std::find_if(listed_.begin(), listed_.end(), its); place != listed_.end())
    bring(_Parent_WarpList, listed_, *place);
}

void UICon_WorldMap::onFrame() {
  if (!LocalMapContainer.shown() || !picture_) return;
  std::vector<Rect> taken;  // the chosen place's name comes first, then friends: the areas have their icons
  if (Icon_Select.shown()) nameOnMap(_Icon_Select_Name, _Icon_Select_Name.text(), taken);
  taken = showPeople(picture_, Image_MyPoint, Image_PartyMemberPoint, &Text_PartMemberName, std::move(taken));
  for (const Ref<LocalMapShortcutIcon>& icon : icons_)
    if (icon->WarpInfoID != 0) nameOnMap(icon->_Text_Name, icon->_Text_Name.text(), taken);
}

// --- near and far

bool UICon_WorldMap::IsCanZoom() const {
  const MapImageName* names = picture_.names();
  return names && names->CanZoomInOut;
}
void UICon_WorldMap::ClickZoom(int zoom) {
  if (!IsCanZoom()) return;
  ZoomType = zoom;
  markZoom(Image_ZomeBtn, zoom);
  zoom_.glideTo(float(zoom));
}
void UICon_WorldMap::step(int by) {
  const int at = int(std::find(std::begin(levels), std::end(levels), ZoomType) - std::begin(levels));
  const int to = std::clamp(at + by, 0, int(std::size(levels)) - 1);
  if (to != at) ClickZoom(levels[to]);
}

void UICon_WorldMap::center(Cell tile, float seconds) {
  if (picture_) zoom_.center(picture_.place(tile), seconds);
}
