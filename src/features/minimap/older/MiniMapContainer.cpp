#include "features/minimap/older/MiniMapContainer.h"

#include "core/Dungeons.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "engine/scene/Tween.h"
#include "features/dungeons/inside/DungeonOnMap.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/quests/QuestTapCon.h"
#include "features/worldmap/older/WorldMpaUIContainer.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldMessages.h"

// --- where he is

void MiniMapContainer::onFrame() {
  forQuest_ |= QuestTapCon::bMapLoadWait;  // until he is there
  MiniMapUpdate(GameMain::myTile(), forQuest_);
  if (!QuestTapCon::bMapLoadWait && CurMapIndex == GameMain::MyMapIndex) forQuest_ = false;
  if (DungeonUICon.shown()) DungeonTimeProcess();
}
void MiniMapContainer::MiniMapUpdate(Cell tile, bool bQuestWarp) {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* const part = GameMain::myMapPart();
  if (!map || !part) return;
  if (std::exchange(CurMapIndex, map->Index) != map->Index) {
    CurMapNum = -1;
    showMap();
  }
  if (std::exchange(CurMapNum, int(GameMain::MyMapNum)) != GameMain::MyMapNum) {
    above<MainUIContainer>(*this).Text_QuestMove.shown(bQuestWarp);
    showPart(*part);
  }
  if (!picture_ || !bOpen) return;
  SceneObject& image = Image_MiniMap.object();
  image.placement.position = Frame.object().size() / 2 - picture_.place(tile) * image.size();
  ResetPartyMemberPos();
}
void MiniMapContainer::showMap() {
  above<MainUIContainer>(*this).enteredMap();
  TimeDungeonOutResult();
  MapTypeCheck();
}
void MiniMapContainer::showPart(const InnerMapInfo& part) {
  struct Zone {
    const char* name;
    Color color;
  };
  static constexpr Zone zones[] = {{"UI.MINIMAP.SAFETY.LEVEL.1", {0, 0.69f, 1}},
                                   {"UI.MINIMAP.SAFETY.LEVEL.2", {1, 0.5f, 0}},
                                   {"UI.MINIMAP.SAFETY.LEVEL.3", {1, 0, 0}},
                                   {"UI.MINIMAP.SAFETY.LEVEL.4", {1, 0, 0}}};
  const Zone& zone = zones[size_t(std::clamp(part.PVP, 0, 3))];
  Text_MapName = part.MapName;
  Text_MapType = tr(zone.name);
  Text_MapType.textColor(zone.color);
  auto& screen = above<MainUIContainer>(*this);
  screen.enteredPart(part.MapName);
  screen.Text_PKMap.shown(enum_PVP(part.PVP) != enum_PVP::SafeGround);
  picture_ = MapPicture::of(CurMapIndex, GameMain::myTile());
  if (picture_) showMapPicture(Image_MiniMap, picture_.map->GetMapImage(true, picture_.group), false);
  MiniMapSet(part);
  RideableCheck();
}
// A name that its frame would cut doesn't show.
void MiniMapContainer::ResetPartyMemberPos() {
  constexpr float far = 10'000;
  const Rect frame = Frame.object().screenRect();
  std::vector<Rect> taken{{frame.x - far, 0, far, far},
                          {frame.x + frame.width, 0, far, far},
                          {0, frame.y - far, far, far},
                          {0, frame.y + frame.height, far, far}};
  for (Widget& point : Image_PartyMemberPoint) point.hide();
  for (const auto& [unique, member] : GameMain::dicPartyMember) {
    const size_t slot = size_t(member.MemberNum - 1);
    const Cell tile{member.PosX, member.PosY};
    if (unique == PlayData::_CharUnique || slot >= Image_PartyMemberPoint.size() || member.MapID != CurMapIndex ||
        picture_.map->innerMapNumber(tile.x, tile.y) != CurMapNum)
      continue;
    Image_PartyMemberPoint[slot].show();
    picture_.pin(Image_PartyMemberPoint[slot].object(), tile);
    nameOnMap(Text_PartMemberName[slot], member.name, taken);
  }
}

// --- it slides away

void MiniMapContainer::MiniMapSet(const InnerMapInfo& part) {
  if (part.MiniMapUse != enum_MiniMapUse::Close) return MiniMapOnOff(bOpen2);
  const bool wanted = bOpen2;
  MiniMapOnOff(false);
  bOpen2 = wanted;
}
void MiniMapContainer::MiniMapOnOff(bool open) {
  constexpr float away = 280;
  bOpen2 = open;
  if (std::exchange(bOpen, open) == open) return;
  Button_Hide.object().localRotation = Quat::euler({0, 0, open ? 0.0f : 180.0f});
  SceneObject& panel = InnerContainer.object();
  Tween::stopAll(panel);
  panel.show();
  const auto move = [&panel](float x) { panel.placement.position.x = x; };
  tween(panel, panel.placement.position.x, open ? 0 : away, 0.2, move).ease(Ease::OutQuad).then([this] {
    InnerContainer.shown(bOpen);
  });
}
void MiniMapContainer::ClickHide() {
  const InnerMapInfo* const part = GameMain::myMapPart();
  if (!part || part->MiniMapUse == enum_MiniMapUse::Close || part->MiniMapUse == enum_MiniMapUse::Tutorial)
    return toast("미니맵 기능을 이용할수 없는 지역입니다.");
  MiniMapOnOff(!bOpen);
}

// --- what may be done here

bool MiniMapContainer::WarpAbleCheck(bool bMainQuest) {
  const InnerMapInfo* const part = GameMain::myMapPart();
  if (!part) return false;
  using enum enum_MiniMapUse;
  const enum_MiniMapUse use = part->MiniMapUse;
  return use != NonClickable && use != Close && (bMainQuest || use != Tutorial);
}
void MiniMapContainer::WorldMapOpen() {
  if (!WarpAbleCheck(false)) return toast("월드맵 기능을 이용할수 없습니다.");
  older::window<WorldMpaUIContainer>().Open();
}
bool MiniMapContainer::CheckSafeZone() {
  const InnerMapInfo* const part = GameMain::myMapPart();
  return part && enum_PVP(part->PVP) == enum_PVP::SafeGround;
}
bool MiniMapContainer::WithinSameMap(int mapindex, int myx, int myy, int x, int y) {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(mapindex);
  if (!map || mapindex != GameMain::MyMapIndex || (myx == 0 && myy == 0)) return false;
  return map->innerMapNumber(myx, myy) == map->innerMapNumber(x, y);
}

static bool mayRide(enum_Ride needed) {  // on the tablet that he rides; says from which grade on
  static constexpr const char* grades[] = {"", "일반", "중급", "상급", "희귀", "영웅", "전설", "진귀"};
  const auto* const tablet = TextDataHolder::GetTextData_MapaeInfo().find(TextData_MapaeInfo::ridden());
  if (!tablet || tablet->iMapae_Rank >= int(needed)) return true;
  toast(size_t(needed) < std::size(grades) ? std::string(grades[size_t(needed)]) + " 등급 부터 탑승 가능한 지역입니다."
                                           : "말을 탈 수 없는 지역입니다.");
  return false;
}
bool MiniMapContainer::ClickRideableCheck() {
  const InnerMapInfo* const part = GameMain::myMapPart();
  if (!TextDataHolder::GetTextData_MapaeInfo().find(TextData_MapaeInfo::ridden()))
    return toast("마패 아이템을 장착해주세요."), false;
  return part && mayRide(part->Rideable);
}
void MiniMapContainer::RideableCheck() {
  if (player::rides() && !mayRide(GameMain::myMapPart()->Rideable)) NetworkProcess::SendRide(0);
}

// --- maps for a time

void MiniMapContainer::MapTypeCheck() {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (!map) return;
  DungeonUICon.shown(map->MapType == enum_MapType::SpecialDungeon);
  SpcialMapOutUICon.shown(map->MapType == enum_MapType::AllianceMap);
}
std::string MiniMapContainer::remainText(uint32_t seconds) {
  constexpr uint32_t minute = 60, hour = 3600;
  const uint32_t minutes = seconds % hour / minute, rest = seconds % minute;
  if (seconds >= hour) return fmt::format("남은시간\n{:02}시{:02}분", seconds / hour, minutes);
  if (seconds >= minute) return fmt::format("남은시간\n{:02}분{:02}초", minutes, rest);
  return fmt::format("<color=#ff0000>남은시간\n{:02}초</color>", rest);
}
// Time that was paid for follows what is free. When all is over the dungeon's own panel takes him out.
void MiniMapContainer::DungeonTimeProcess() {
  const dungeons::OnMap* const dungeon = dungeons::here();
  if (!dungeon) return;
  uint32_t left = 0;
  for (const dungeons::Clock& clock : dungeon->clocks()) left += clock.left;
  const bool told = dungeon->kind == Enum_DungeonType::Daily || GameMain::dungeonEndTimeStamp != 0 ||
                    GameMain::dungeonEndTimeStamp_Charge != 0;  // a moment after the map
  if (left > 0)
    Text_RemainT = remainText(left);
  else if (told)
    Text_RemainT = "<color=#ff0000>특수지역 종료</color>";
}
void MiniMapContainer::TimeDungeonOutResult() {
  if (auto* const question = dynamic_cast<ConfirmManager*>(frontDialog())) question->ClickCancel();
}

static void askToLeave(const std::string& question) {
  olderDialog<ConfirmManager>().SetConfirm(1, question, [](bool yes) {
    if (yes) dungeons::leaveNow();
  });
}
void MiniMapContainer::ClickTimeDungeonOut() { askToLeave("특수지역을 나가시겠습니까?"); }
void MiniMapContainer::ClickSpcialMapOut() { askToLeave("화합의 장을 나가시겠습니까?"); }
