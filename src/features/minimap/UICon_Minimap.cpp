#include "features/minimap/UICon_Minimap.h"

#include "core/Dungeons.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/InputState.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Tween.h"
#include "engine/services/Preferences.h"
#include "features/chat/Links.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/inside/DungeonOnMap.h"
#include "features/warps/Warps.h"
#include "net/NetworkMain.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/hud/Currencies.h"
#include "ui/hud/Toggles.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

HUD_PANEL(UICon_Minimap, "_UICon_Minimap", 80)

namespace {
struct Zone {
  const char* name;
  Color color;
};
const Zone zones[] = {
    {"안전", {0, 0.69f, 1}}, {"중립", {1, 0.5f, 0}}, {"무법", {1, 0, 0}}, {"분쟁", {0.85f, 0.35f, 1}}};

constexpr float markerSize = 12;  // units
const MapMark wayOut{"Icon_Dungeon2", colors::white, 2};
constexpr int capital = 1;  // the warp of the button for villages
constexpr const char* rangeChosen = "MiniMapShowRange";

const std::vector<int>& ranges() { return TextDataHolder::GetTextData_Define().List_MiniMap_ShowAreaValue; }
int tilesShown() { return ranges().empty() ? 10 : std::max(ranges()[size_t(UICon_Minimap::range())], 1); }
}  // namespace

void MiniMap_DirectNpcWarp::OnClick() {
  const int index = DataKey;
  if (const int refusal = GameMain::TryWarp(index)) return GameMain::TryWarpErrorMsg(refusal);
  const _TextData_WarpInfo& warp = *TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(index);
  const enum_CostType type = warp.GetCostType();
  const auto go = [index, map = Ref(&above<UICon_Minimap>(*this))](bool yes) {
    if (!yes) return;
    NetworkMain::UIWarp(index);
    if (map && map->_Obj_NpcList.shown()) map->ClickNpcList();  // or the list hides what that one offers
  };
  UIManager::ConfirmWin_Cost("이동비용", warp.GetCost(), "보유 엽전", UIManager::GetValueOfPriceType(type), go, "알림",
                             type, enum_CostType::Coin);
}

// --- the picture

void UICon_Minimap::onBuilt() {
  followAlways(*this, GameMain::mapPartChanged, [this] { showPart(); });
  _Rect_NpcList->fSpacing = 8;
  _Rect_NpcList.fill([this](MiniMap_DirectNpcWarp& row, int i) {
    const _TextData_WarpInfo& warp = *people_[size_t(i)];
    row.DataKey = warp.iWarp_Index;
    row._Image_Icon.sprite(warp.strWarp_Icon);
    row._Text_Name = warp.strWarp_Name;
  });
}
void UICon_Minimap::onEnabled() { showPart(); }

void UICon_Minimap::showPart() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = GameMain::myMapPart();
  if (!map || !part) return;
  const MapPicture before = std::exchange(picture_, {map, part->i_Group});
  if (picture_ != before) {
    const MapImageName* names = picture_.names();
    if (names && !names->MiniMap_Image_Name.empty()) showMapPicture(Image_MiniMap, names->MiniMap_Image_Name, false);
    UpdateScale();
  }
  Text_MapName = part->MapName;
  const Zone& zone = zones[size_t(std::clamp(part->PVP, 0, 3))];
  Text_MapType = zone.name;
  const auto now = enum_PVP(part->PVP);
  if (std::exchange(zone_, part->PVP) != part->PVP &&
      map->MapType != enum_MapType::CastleMap) {  // there everybody knows
    if (now == enum_PVP::DangerGround) toast(tr("SYSTEM.MAPTYPE.Danger.MSG"));
    if (now == enum_PVP::DisputeGround) toast(tr("SYSTEM.MAPTYPE.Dispute.MSG"));
  }
  Text_MapType.textColor(zone.color);
  Img_MapNameDeco.color(zone.color);
  VillageWarpObj.shown(part->_bCanWarp && map->MapType != enum_MapType::CastleMap);
  showButtons(int(map->MapType));

  people_ = TextDataHolder::GetTextData_WarpInfo().GetTextDatas(GameMain::MyMapIndex, {enum_WarpType::Npc});
  std::erase_if(people_, [](const _TextData_WarpInfo* warp) { return !warp->_bIsShow_On_Ui; });
  _Obj_ShowNpcListButton.shown(!people_.empty());
  if (people_.empty()) _Obj_NpcList.hide();
  _Rect_NpcList.count(people_.size());
  const bool closes = part->MiniMapUse == enum_MiniMapUse::NonClickable || part->MiniMapUse == enum_MiniMapUse::Close;
  openMap(wanted_ && !closes);
}

void UICon_Minimap::showButtons(int mapType) {
  const auto type = enum_MapType(mapType);
  const bool dungeon = type == enum_MapType::SpecialDungeon || type == enum_MapType::CastleMap ||
                       type == enum_MapType::PartyDungeon || type >= enum_MapType::BangpaBossRaidField;
  DungeonUICon.shown(dungeon && type != enum_MapType::WorldBangPa);
  SpcialMapOutUICon.shown(type == enum_MapType::AllianceMap);
  const uint32_t end = GameMain::dungeonEndTimeStamp;
  // Where damage is counted it is the fight's beginning, and without a dungeon that of an earlier one.
  Text_RemainT.shown(GameMain::bCurDungeon && type != enum_MapType::DPS && end > GameMain::GetTImestampNowRealTime());
  if (!Text_RemainT.shown()) return;
  const auto text = [this](uint32_t left) {
    const char* const units = left >= 3600 ? "HOUR.MINUTE" : left >= 60 ? "MINUTE.SECOND" : "SECOND";
    const auto two = [](uint32_t number) { return fmt::format("{:02}", number); };
    Text_RemainT.textColor(left < 60 ? colors::red : colors::white);
    return tr(fmt::format("UI.TIME.REMAIN_TIME_ENTER.{}", units),
              {{"$!", two(left / 3600)}, {"$@", two(left / 60 % 60)}, {"$#", two(left % 60)}});
  };
  countdown(
      Text_RemainT, end, [this] { Text_RemainT.hide(); }, text);
}

// As many tiles as the player wants to see fill the window's width.
void UICon_Minimap::UpdateScale() {
  if (!picture_) return;
  const float width = miniMapCon.object().width() * picture_.tilesAcross() / float(tilesShown());
  Image_MiniMap.object().setSize({width, width / 2});
}
int UICon_Minimap::range() {
  const int count = int(ranges().size());
  return std::clamp(Preferences::number(rangeChosen, count / 2), 0, std::max(count - 1, 0));
}
void UICon_Minimap::chooseRange(int range) { Preferences::set(rangeChosen, range); }
void UICon_Minimap::ClickUpScale() {
  chooseRange(range() - 1);
  UpdateScale();
}
void UICon_Minimap::ClickDownScale() {
  chooseRange(range() + 1);
  UpdateScale();
}

void UICon_Minimap::onFrame() {
  const uint32_t end = GameMain::dungeonEndTimeStamp;  // who comes back into a dungeon hears it later than where he is
  if (GameMain::bCurDungeon && std::exchange(shownEnd_, end) != end) showPart();
  if (!picture_ || !miniMapCon.shown()) return;
  SceneObject& image = Image_MiniMap.object();
  const SceneObject& window = miniMapCon.object();
  const Cell here = GameMain::myTile();
  image.placement.position = window.size() / 2 - picture_.place(here) * image.size();
  if (std::exchange(shownPlace_, here) != here) Text_DestPos = fmt::format("({} , {})", here.x, here.y);
  showParty();
  showMarks();
}

// --- who and what is on it

// A name gives way to the coordinates, and to those of others beside him.
void UICon_Minimap::showParty() {
  std::vector<Rect> taken{Text_DestPos.object().screenRect()};
  for (Widget& point : Image_PartyMemberPoint) point.hide();
  for (const auto& [unique, member] : GameMain::dicPartyMember) {
    const size_t slot = size_t(member.MemberNum - 1);
    if (unique == PlayData::_CharUnique || member.MapID != GameMain::MyMapIndex ||
        slot >= Image_PartyMemberPoint.size())
      continue;
    Image_PartyMemberPoint[slot].show();
    picture_.pin(Image_PartyMemberPoint[slot].object(), {member.PosX, member.PosY});
    nameOnMap(Text_PartMemberName[slot], member.name, taken);
  }
}

Widget& UICon_Minimap::marker(size_t number) {
  if (number == markers_.size()) {
    SceneObject& object = SceneObject::create("Marker", &Image_MiniMap.object());
    object.placement.pivot = {0.5f, 0.5f};
    object.setFirstSibling();  // below the party's names
    markers_.push_back(Widget(object.need<Control>()));
  }
  return markers_[number];
}
void UICon_Minimap::showMarks() {
  size_t count = 0;
  const auto show = [&](const MapMark& mark, Cell tile) {
    if (mark.sprite.empty()) return;
    Widget& marker = this->marker(count++);
    marker.sprite(mark.sprite);
    marker.color(mark.tint);
    marker.object().setSize(Vec2{markerSize, markerSize} * mark.size);
    picture_.pin(marker.object(), tile);
  };
  if (const MapObject* map = MapObject::now())
    for (const Vec2 out : map->waysOut)
      if (const Cell tile{int(out.x), int(out.y)}; picture_.shows(tile)) show(wayOut, tile);
  for (const auto& [unique, one] : FieldObjectManage::liveFieldDic)
    if (one && one->deadOrAlive != DeadOrAlive::DEAD) show(markOf(*one), one->finaltilexy);
  for (size_t i = 0; i < markers_.size(); ++i) markers_[i].shown(i < count);
}

// --- its buttons

// Closed, it leaves the place's name alone, and the view of what lay behind the map. It folds down to it.
void UICon_Minimap::openMap(bool open) {
  if (std::exchange(open_, open) != open) fold();
  _MiniMapScaleControlCon.shown(open && TextDataHolder::GetTextData_Define().isOn("UseMiniMap_Scale"));
  showMapButton();
}
void UICon_Minimap::fold() {
  SceneObject& frame = InnerContainer.object();
  const float map = object().height() - miniMapCon.object().offsetMin().y;
  miniMapCon.show();
  Button_Hide.object().localRotation = Quat::euler({0, 0, open_ ? 0.0f : 180.0f});
  Tween::stopAll(frame);
  tween(frame, -frame.offsetMax().y, open_ ? 0 : map, 0.2, [&frame](float hidden) {
    frame.setOffsets({}, {0, -hidden});
  }).then([this] { miniMapCon.shown(open_); });
}
void UICon_Minimap::showMapButton() {
  const InnerMapInfo* part = GameMain::myMapPart();
  const bool can = part && part->MiniMapUse == enum_MiniMapUse::Clickable;
  MiniMap_ButtonCon.shown(can && open() && !_Obj_NpcList.shown());
}

// Programs that play by themselves press one pixel again and again. The operator says from how often on he is told.
void UICon_Minimap::watchForMacros() {
  const auto& touches = InputState::touches();
  const Vec2 place = touches.empty() ? Vec2() : touches.back().position;
  presses_ = std::exchange(pressedAt_, place) == place ? presses_ + 1 : 1;
  if (presses_ == TextDataHolder::GetTextData_Define().number("Macro_AutoClick"))
    NetworkMain::ServerLog("Click Position duplicates", "", LogType::Error);
}

void UICon_Minimap::ClickHide() {
  watchForMacros();
  const InnerMapInfo* part = GameMain::myMapPart();
  if (!part) return;
  if (part->MiniMapUse == enum_MiniMapUse::Close || part->MiniMapUse == enum_MiniMapUse::Tutorial)
    return toast(tr("SYSTEM.MINIMAP.CANT"));
  openMap(wanted_ = !open());
}

void UICon_Minimap::WorldMapOpen() {
  const InnerMapInfo* part = GameMain::myMapPart();
  const bool can = part && (part->MiniMapUse == enum_MiniMapUse::Clickable ||
                            part->MiniMapUse == enum_MiniMapUse::NonClickable);  // there the map itself refuses
  if (!can && GameMain::MyMapIndex != 501 && GameMain::MyMapIndex != 502) return toast(tr("SYSTEM.WORLDMAP.CANT"));
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const bool bosses = map && map->MapType == enum_MapType::BossArea;
  UIManager::UIOpen(bosses ? enum_UICon::UICon_BossArea_Develop : enum_UICon::UICon_WorldMap);
}
void UICon_Minimap::ClickWarpVillage() { offerWarp(capital); }
void UICon_Minimap::ClickNpcList() {
  _Obj_NpcList.shown(!_Obj_NpcList.shown());
  if (auto* money = BaseScreenUI::panel<Currencies>(); money && _Obj_NpcList.shown())
    money->ShowobjETCGoldCon(false);  // all currencies would lie over the people
  showMapButton();
}
void UICon_Minimap::Click_RegistHrfCurPosTP() {
  if (const chat::Link here = chat::linkToMyPlace()) UIManager::UIOpen_Chat_HrefLink(here);
}

void UICon_Minimap::ClickTimeDungeonOut() {
  ask(*this, tr("SYSTEM.SPECIAL_DUNGEON.LEAVE"), [] {
    if (GameMain::m_LogoutLimit > 0) return toast(tr("SYSTEM.SPECIAL_DUNGEON.MESSAGE.CANT_MOVE_BY_FIGHT"));
    if (BaseScreenUI::IsPKCool()) return toast(tr("SYSTEM.SPECIAL_DUNGEON.MESSAGE.CANT_MOVE_BY_PK"));
    dungeons::leaveNow();
  });
}
void UICon_Minimap::ClickSpcialMapOut() { ask(*this, tr("SYSTEM.ALLIANCE_MAP.LEAVE"), &NetworkMain::DungeonOut); }
