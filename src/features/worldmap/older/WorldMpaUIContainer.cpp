#include "features/worldmap/older/WorldMpaUIContainer.h"

#include "core/Capacity.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Follow.h"
#include "features/castle/CastleNotices.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/warps/Warps.h"
#include "startup/definitions/MapManage.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"

namespace {
constexpr int capital = 1001, caves = 1003;  // maps that have a village of their own
constexpr int villageOfTheCaves = 3;         // the part where it lies
constexpr float nearBy = 3;                  // times as large as the whole picture

const _TextData_WarpInfo* warpOf(int index) {
  return TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(index);
}
}  // namespace

void LocalMapAreaWarp::Set(const _TextData_WarpInfo& warp, const MapPicture& picture) {
  WarpIndex = warp.iWarp_Index;
  Image_Icon.sprite(warp.strWarp_Icon);
  Text_Name = warp.strWarp_Name;
  picture.pin(object(), {warp.WarpPoint.x, warp.WarpPoint.y});
  show();
}
void LocalMapAreaWarp::ClickAreaWarp() { above<WorldMpaUIContainer>(*this).ClickAreaWarp(WarpIndex); }

// --- opening and closing

void WorldMpaUIContainer::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { SetWarpCostAndBtn(); });
  follow(*this, GameMain::warped, [this] { WarpResult(); });
}
void WorldMpaUIContainer::fill() {
  Button_2001.shown(TextDataHolder::GetTextData_Define().has("bJinAgSanMapOpen"));
  Button_5001.shown(TextDataHolder::GetTextData_Define().has("bIzuharaMapOpen"));
  Button_Castle.shown(castle::onCastleMap() && PlayUIManager::bCastleSystemOpen());
  if (!castle::onCastleMap()) MapType_ = Local;
  OpenMapIndex_ = 0;
  SetMap(GameMain::MyMapNum);
}
void WorldMpaUIContainer::Close() {
  OpenMapIndex_ = WarpIndex = 0;
  UICon::Close();
}
void WorldMpaUIContainer::WarpResult() {
  PlayerControl::Init();
  PlayerControl::ClearAllAction();
  Close();
}

// --- its two tabs

void WorldMpaUIContainer::ClickTab(int tab) {
  if (tab == MapType_) return;
  MapType_ = MapType(tab);
  const bool siege = tab == Local && castle::onCastleMap();  // its own ground has no picture
  OpenMapIndex_ = siege ? caves : 0;
  SetMap(siege ? villageOfTheCaves : GameMain::MyMapNum);
}
void WorldMpaUIContainer::ClickLocalIcon(int map) {
  const MapInfo* const info = GameMain::mapManage.GetMapInfo(map);
  if (!info) return older::refuse("준비중입니다.", "ConfirmRecive");
  MapType_ = Local;
  OpenMapIndex_ = map;
  SetMap(0);
}
void WorldMpaUIContainer::ClickGoVillige(int map) {
  MapType_ = Local;
  if (map == capital || map == caves) OpenMapIndex_ = map;
  SetMap(map == caves ? villageOfTheCaves : 0);
}
void WorldMpaUIContainer::ClickFavoritesList() { older::refuse("준비중입니다.", "ConfirmRecive"); }

void WorldMpaUIContainer::SetMap(int part) {
  const bool local = MapType_ == Local;
  tabs_.pick(MapType_);
  Button_Zoom.shown(local);
  if (local) OpenLocalMap(OpenMapIndex_, part);
}

// --- one map

void WorldMpaUIContainer::OpenLocalMap(int map, int part) {
  OpenMapIndex_ = map == 0 ? int(GameMain::MyMapIndex) : map;
  WarpIndex = 0;
  const MapInfo* const info = GameMain::mapManage.GetMapInfo(OpenMapIndex_);
  if (!info) return;
  const InnerMapInfo* const inner = info->innerMap(part);
  picture_ = {info, inner && inner->i_Group >= 0 ? inner->i_Group : info->MainGroupNum};
  showMapPicture(Image_Local, info->GetMapImage(false, picture_.group));
  Text_Name = info->WorldMapName;
  showPlaces();
  SetWarpCostAndBtn();
  SetZoomInOut(bZoom);
}
void WorldMpaUIContainer::showPlaces() {
  size_t count = 0;
  using enum enum_WarpType;
  for (const _TextData_WarpInfo* warp :
       TextDataHolder::GetTextData_WarpInfo().GetTextDatas(OpenMapIndex_, {Local, Npc})) {
    if (!warp->_bIsShow_On_Ui || !picture_.shows({warp->WarpPoint.x, warp->WarpPoint.y})) continue;
    if (count == places_.size())
      places_.push_back(SceneObject::create("LocalMapAreaWarp", &LocalContainer.object()).add<LocalMapAreaWarp>());
    places_[count++]->Set(*warp, picture_);
  }
  for (; count < places_.size(); ++count) places_[count]->hide();
  for (Widget& point : Image_PartyMemberPoint) point.object().setLastSibling();
  Image_MyPoint.object().setLastSibling();
}
void WorldMpaUIContainer::SetZoomInOut(bool zoom) {
  bZoom = zoom;
  Button_Zoom.sprite(zoom ? "Icon_Worldmap_Minus" : "Icon_Worldmap_Plus");
  scroll_.set(zoom ? nearBy : 1);
  const Cell me = GameMain::myTile();
  if (OpenMapIndex_ == GameMain::MyMapIndex && picture_.shows(me)) return scroll_.center(picture_.place(me), 0);
  const bool any = !places_.empty() && places_[0]->activeSelf();  // elsewhere he sees where he can go
  const _TextData_WarpInfo* const place = warpOf(WarpIndex || !any ? WarpIndex : places_[0]->WarpIndex);
  if (place) scroll_.center(picture_.place({place->WarpPoint.x, place->WarpPoint.y}), 0);
}

// From afar not all names have room.
void WorldMpaUIContainer::showNames() {
  if (MapType_ != Local || !picture_) return;
  std::vector<Rect> taken;
  for (const auto& place : places_)
    if (place->activeSelf()) taken.push_back(place->Image_Icon.object().screenRect());
  taken = showPeople(picture_, Image_MyPoint, Image_PartyMemberPoint, &Text_PartMemberName, std::move(taken));
  for (const auto& place : places_)
    if (place->activeSelf()) nameOnMap(place->Text_Name, place->Text_Name.text(), taken);
}

// --- the journey

void WorldMpaUIContainer::ClickAreaWarp(int warp) {
  const _TextData_WarpInfo* const place = warpOf(warp);
  if (!place) return;
  WarpIndex = warp;
  SetWarpCostAndBtn();
  scroll_.center(picture_.place({place->WarpPoint.x, place->WarpPoint.y}), 0.25f);
}
void WorldMpaUIContainer::SetWarpCostAndBtn() {
  const _TextData_WarpInfo* const place = warpOf(WarpIndex);
  for (const auto& one : places_) one->Image_Chosen.shown(one->WarpIndex == WarpIndex);
  Text_ShortcutName = place ? place->strWarp_Name : "";
  Image_Cost.sprite(place ? UIManager::GetCostIconStr(place->GetCostType()) : "Goods_00");
  if (place) return void(showPrice(Text_CostCoin, Button_Warp, place->GetCost(), place->GetCostType()));
  Text_CostCoin = "0";
  usable(Button_Warp, false);
}
void WorldMpaUIContainer::ClickWarp() {
  if (!warpOf(WarpIndex)) return;
  PlayerControl::ClearAllAction();
  if (player::isDead()) {
    toast("죽은상태에서는 워프할수 없습니다.");
    return Close();
  }
  const int refusal = GameMain::TryWarp(WarpIndex);
  refusal ? GameMain::TryWarpErrorMsg(refusal) : NetworkMain::UIWarp(WarpIndex);
}

int WorldMpaUIContainer::GetWarpDiscountOrExtraCost(int cost) {
  int discount = 0;
  for (const auto& [unique, place] : GameMain::equipedItem) {
    const GameMain::Owned item = GameMain::owned(unique);
    const auto* values = item ? item.row->dicItem_Stats.find(int(Item_Option::ITO_WARP_DISCOUNT)) : nullptr;
    const size_t level = item ? size_t(item.item->reinforcement) : 0;
    if (values && level < values->size()) discount += (*values)[level];
  }
  return priceWith(cost, discount, GameMain::GetInvenWeight());
}
int WorldMpaUIContainer::priceWith(int cost, int discount, float load) {
  constexpr float overloaded = 0.7f;
  const int64_t price = cost - int64_t(cost) * discount / 100;
  return int(std::clamp<int64_t>(load >= overloaded ? price * 2 : price, 0, std::numeric_limits<int>::max()));
}
