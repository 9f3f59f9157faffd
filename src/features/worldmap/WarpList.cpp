// The list beside the map: areas, and under the open one its people and monsters.
#include "core/Player.h"
#include "features/worldmap/UICon_WorldMap.h"

#include "core/PlayerState.h"
#include "engine/base/Lists.h"
#include "features/chat/Links.h"
#include "features/warps/Warps.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "world/control/PlayerControl.h"

void WarpListItem::show(const _TextData_WarpInfo& warp) {
  DataKey = warp.iWarp_Index;
  Image_Icon.sprite(warp.strWarp_Icon);
  Text_Name = warp.strWarp_Name;
  Text_Level = TextDataHolder::GetTextData_WarpInfo().GetLevelOverColor(warp.iWarp_Level, player::level());
  Text_Level.shown(warp.iWarp_Level != 0);
  const std::vector<int> favorites = FavoritesWarpListCon::favorites();
  Image_FavoritesOn.shown(holds(favorites, DataKey));
}
void WarpListItem::ClickListItem() {
  bFavorites ? askForWarp(DataKey) : above<UICon_WorldMap>(*this).choose(DataKey, false);
}
void WarpListItem::ClickFavorites() {
  FavoritesWarpListCon::toggle(DataKey);
  above<UICon_WorldMap>(*this).refreshFavorites();
}

void WarpListItem::ClickHrf() {
  const int warp = DataKey;
  above<UICon_WorldMap>(*this).Close();
  UIManager::UIOpen_Chat_HrefLink(std::make_shared<Chat_Hrf_Data_MapWarp>(warp));
}

// --- places

void UICon_WorldMap::readPlaces() {
  std::vector<std::vector<Place>> groups;
  const auto rows = TextDataHolder::GetTextData_WarpInfo().GetTextDatas(
      picture_.map->Index, {enum_WarpType::Local, enum_WarpType::Npc, enum_WarpType::Monster});
  for (const _TextData_WarpInfo* warp : rows) {
    if (warp->WarpCheckPoint == TilePoint{} || warp->iWarp_MapInfoID == 0 || !warp->_bIsShow_On_Ui ||
        !picture_.shows({warp->WarpPoint.x, warp->WarpPoint.y}))
      continue;
    const auto group = std::find_if(groups.begin(), groups.end(), [&](const std::vector<Place>& one) {
      return one.front().warp->iWarp_MapInfoID == warp->iWarp_MapInfoID;
    });
    const bool isArea = warp->iWarp_Type == enum_WarpType::Local, known = group != groups.end();
    if (isArea == known)
      Log::warning("warp {} of map {}: {}", warp->iWarp_Index, picture_.map->Index,
                   known ? "its area has a head already" : "its area has no head");
    if (known && !isArea)
      group->push_back({warp, group->front().area});
    else
      groups.push_back({{warp, warp->iWarp_Index}});
  }
  for (const std::vector<Place>& group : groups) places_.insert(places_.end(), group.begin(), group.end());
}

// What the player looks for, with the areas in which it is; all areas when he looks for nothing, or in vain.
void UICon_WorldMap::fillList() {
  const std::string& wanted = inputField_FindName.text();
  std::set<int> areas;
  const auto matches = [&](const Place& place) { return place.warp->strWarp_Name.find(wanted) != std::string::npos; };
  if (!wanted.empty())
    for (const Place& place : places_)
      if (matches(place)) areas.insert(place.area);
  listed_.clear();
  for (const Place& place : places_)
    if (areas.empty() ? place.heads() || place.area == openArea_
                      : areas.count(place.area) && (place.heads() || matches(place)))
      listed_.push_back(&place);
  _Parent_WarpList.keep(listed_.size());
  showIcons();
}

void UICon_WorldMap::choose(int warp, bool fromPicture) {
  const auto place =
      std::find_if(places_.begin(), places_.end(), [&](const Place& one) { return one.warp->iWarp_Index == warp; });
  if (place == places_.end()) return;
  FavoritesWarpListCon->hide();  // they lie over the list and the button to go there
  const bool closes = place->heads() && openArea_ == place->area && !fromPicture;
  openArea_ = closes ? 0 : place->area;
  WarpIndex = warp;
  fillList();
  SetWarpCostAndBtn();
  bringForward((*std::ranges::find(icons_, warp, &LocalMapShortcutIcon::WarpInfoID))->object());
  if (!fromPicture && ZoomType != 1) center({place->warp->WarpPoint.x, place->warp->WarpPoint.y}, 0.25f);
}

// --- on the picture: the areas, and who was chosen

void UICon_WorldMap::showIcons() {
  size_t count = 0;
  const auto show = [&](const Place& place) {
    if (count == icons_.size())
      icons_.push_back(SceneObject::create("Icon", &LocalContainer.object()).add<LocalMapShortcutIcon>());
    icons_[count++]->SetPos(*place.warp, picture_);
  };
  const auto isArea = [](const Place& place) { return place.warp->iWarp_Type == enum_WarpType::Local; };
  for (const Place& place : places_)
    if (isArea(place)) show(place);
  for (const Place& place : places_)  // behind them: each area keeps its icon, and none fades in anew
    if (!isArea(place) && place.warp->iWarp_Index == WarpIndex) show(place);
  for (size_t i = count; i < icons_.size(); ++i) icons_[i]->NotUse();
  for (Widget& companion : Image_PartyMemberPoint) companion.object().setLastSibling();
  bringForward(Image_MyPoint.object());
}

void LocalMapShortcutIcon::SetPos(const _TextData_WarpInfo& warp, const MapPicture& picture) {
  picture.pin(object(), {warp.WarpPoint.x, warp.WarpPoint.y});
  _Image.sprite(warp.strWarp_Icon);
  _Text_Name = warp.strWarp_Name;
  show();
  if (std::exchange(WarpInfoID, warp.iWarp_Index) != warp.iWarp_Index) fade(true);
}
void LocalMapShortcutIcon::NotUse() {
  if (std::exchange(WarpInfoID, 0) != 0) fade(false);
}
void LocalMapShortcutIcon::fade(bool in) {
  Control& face = *object().control;
  face.groupTouchable = in;
  Tween::stopAll(object());
  if (!in && !object().activeInScene()) return hide();
  tween(object(), in ? 0 : face.groupAlpha, in ? 1 : 0, 0.25, [&face](float alpha) {
    face.groupAlpha = alpha;
  }).then([this, in] { setActive(in); });
}
void LocalMapShortcutIcon::ClickShortcut() { above<UICon_WorldMap>(*this).choose(WarpInfoID, true); }

// --- the journey

void UICon_WorldMap::SetWarpCostAndBtn() {
  const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(WarpIndex);
  Icon_Select.shown(warp != nullptr);
  if (!warp) {
    Text_CostCoin = "-";
    Image_Cost.sprite(UIManager::GetCostIconStr(enum_CostType::Coin));
    return usable(Button_Warp, false);
  }
  picture_.pin(Icon_Select.object(), {warp->WarpPoint.x, warp->WarpPoint.y});
  _Icon_Select_Name = warp->strWarp_Name;
  Image_Cost.sprite(UIManager::GetCostIconStr(warp->GetCostType()));
  showPrice(Text_CostCoin, Button_Warp, warp->GetCost(), warp->GetCostType());
}
void UICon_WorldMap::bringForward(SceneObject& marker) {
  marker.setLastSibling();
  if (picture_.map->Index != GameMain::MyMapIndex)  // where the player is, they would hide him
    for (Widget& companion : Image_PartyMemberPoint) companion.object().setLastSibling();
  Icon_Select.object().setLastSibling();
  for (const Ref<ChaosPoint>& killer : killers_) killer->object().setLastSibling();  // nothing hides them
}
void UICon_WorldMap::ClickWarp() {
  const int refusal = GameMain::TryWarp(WarpIndex);
  if (refusal == 0) {
    PlayerControl::ClearAllAction();
    return NetworkMain::UIWarp(WarpIndex);
  }
  GameMain::TryWarpErrorMsg(refusal);
  if (refusal & 1 << int(enum_TryWarpBit::IsDead)) Close();
}
