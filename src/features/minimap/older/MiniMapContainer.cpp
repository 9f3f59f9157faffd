#include "features/minimap/older/MiniMapContainer.h"

#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/worldmap/older/WorldMpaUIContainer.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "world/map/MyPlace.h"

// --- what may be done here

bool MiniMapContainer::WarpAbleCheck(bool bMainQuest) {
  const InnerMapInfo* part = GameMain::myMapPart();
  if (!part) return false;
  using enum enum_MiniMapUse;
  return part->MiniMapUse == Clickable || (bMainQuest && part->MiniMapUse == Tutorial);
}
bool MiniMapContainer::CheckSafeZone() {
  const InnerMapInfo* part = GameMain::myMapPart();
  return part && enum_PVP(part->PVP) == enum_PVP::SafeGround;
}
bool MiniMapContainer::WithinSameMap(int mapindex, int myx, int myy, int x, int y) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(mapindex);
  if (!map || mapindex != GameMain::MyMapIndex || (myx == 0 && myy == 0)) return false;
  return map->innerMapNumber(myx, myy) == map->innerMapNumber(x, y);
}
bool MiniMapContainer::ClickRideableCheck() {
  static constexpr const char* grades[] = {"", "일반", "중급", "상급", "희귀", "영웅", "전설", "진귀"};
  const InnerMapInfo* part = GameMain::myMapPart();
  const auto* tablet = TextDataHolder::GetTextData_MapaeInfo().find(TextData_MapaeInfo::ridden());
  if (!part) return false;
  if (!tablet) return toast("마패 아이템을 장착해주세요."), false;
  if (tablet->iMapae_Rank >= int(part->Rideable)) return true;
  const size_t needed = size_t(part->Rideable);
  toast(needed < std::size(grades) ? std::string(grades[needed]) + " 등급 부터 탑승 가능한 지역입니다."
                                   : "말을 탈 수 없는 지역입니다.");
  return false;
}

// --- its buttons

void MiniMapContainer::ClickHide() {
  const InnerMapInfo* part = GameMain::myMapPart();
  if (!part || part->MiniMapUse == enum_MiniMapUse::Close || part->MiniMapUse == enum_MiniMapUse::Tutorial)
    return toast("미니맵 기능을 이용할수 없는 지역입니다.");
  UICon_Minimap::ClickHide();
}
void MiniMapContainer::WorldMapOpen() {
  if (!WarpAbleCheck(false)) return toast("월드맵 기능을 이용할수 없습니다.");
  older::window<WorldMpaUIContainer>().Open();
}

// --- maps for a time

std::string MiniMapContainer::remainText(uint32_t seconds) {
  constexpr uint32_t minute = 60, hour = 3600;
  const uint32_t minutes = seconds % hour / minute, rest = seconds % minute;
  if (seconds >= hour) return fmt::format("남은시간\n{:02}시{:02}분", seconds / hour, minutes);
  if (seconds >= minute) return fmt::format("남은시간\n{:02}분{:02}초", minutes, rest);
  return fmt::format("<color=#ff0000>남은시간\n{:02}초</color>", rest);
}
void MiniMapContainer::showButtons(int mapType) {
  UICon_Minimap::showButtons(mapType);
  cancelCalls("leave");
  if (Text_RemainT.shown())
    countdown(
        Text_RemainT, GameMain::dungeonEndTimeStamp, [this] { TimeOff(); }, remainText);
}
void MiniMapContainer::TimeOff() {
  Text_RemainT = "<color=#ff0000>특수지역 종료</color>";
  callLater("leave", 3, &NetworkMain::DungeonOut);
}
void MiniMapContainer::ClickTimeDungeonOut() { ask(*this, "특수지역을 나가시겠습니까?", &NetworkMain::DungeonOut); }
