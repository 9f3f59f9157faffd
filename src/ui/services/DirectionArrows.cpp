#include "ui/services/DirectionArrows.h"

#include "core/Hub.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Settings.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "startup/FlowHooks.h"

namespace {
const _TextData_WarpInfo* warp(int index) {
  return TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(index);
}

// The marker, at this cell of the present map; none when there is no such place.
SceneObject* markerAt(TilePoint cell) {
  SceneObject* marker = field::arrowMarker();
  const std::optional<Vec3> place = flow::cellToWorld(cell.x, cell.y);
  if (!marker || !place) return nullptr;
  marker->setPosition(*place);
  return marker;
}
SceneObject* markerAt(const _TextData_WarpInfo* place) {
  const bool here = place && place->iWarp_MapID == GameMain::MyMapIndex && place->WarpPoint != TilePoint{};
  return here ? markerAt(place->WarpPoint) : nullptr;
}
void atFeet() {
  SceneObject *arrow = field::directionArrow(), *feet = field::myFeet();
  if (!arrow || !feet) return;
  arrow->setParent(feet, false);
  arrow->setLocalPosition({});
  arrow->localScale = {1, 1, 1};
}
}  // namespace

void UIManager::Active_DirectionArrow_Object(bool OnOff) {
  if (SceneObject* arrow = field::directionArrow()) arrow->setActive(OnOff && !Setting::Hide_Quest_Arrow);
}
void UIManager::ClearDirectionArrow() {
  SceneObject* arrow = field::directionArrow();
  if (arrow && GameMain::instance) arrow->setParent(&GameMain::instance->object());  // the character may go
  field::aimArrow(nullptr);
  Active_DirectionArrow_Object(false);
}
void UIManager::SetDirectionArrow_Transform(SceneObject& target, SceneObject* follower) {
  atFeet();
  field::aimArrow(&target);
  Active_DirectionArrow_Object(true);
  if (SceneObject* marker = field::arrowMarker(); marker && follower) follower->setParent(marker, false);
}
void UIManager::SetDirectionArrow_Object(int iWarpIndex, SceneObject& follower) {
  ClearDirectionArrow();
  const _TextData_WarpInfo* place = warp(iWarpIndex);
  if (!place) return;
  if (place->iWarp_MapID != GameMain::MyMapIndex) return;
  SceneObject* marker = markerAt(place);
  if (!marker) return;
  SetDirectionArrow_Transform(*marker, &follower);
  field::aimArrow(&follower);
}
void UIManager::SetFindPosArrow_Transform(int iWarpIndex) {
  ClearDirectionArrow();
  if (SceneObject* marker = markerAt(warp(iWarpIndex))) SetDirectionArrow_Transform(*marker, nullptr);
}
void UIManager::SetFindPosArrow_Only_Transform(TilePoint cell, bool bLoop) {
  if (!bLoop) ClearDirectionArrow();
  if (cell.x == 0 && cell.y == 0) return;
  if (SceneObject* marker = markerAt(cell)) SetDirectionArrow_Transform(*marker, nullptr);
}
void UIManager::DirectionArrowCheck() {
  const auto* quest =
      TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(GameMain::mainQuest.iQuestIndex);
  const _TextData_WarpInfo* place = quest ? warp(quest->iQuest_WarpIndex) : nullptr;
  if (!place) return;
  place->iWarp_MapID == GameMain::MyMapIndex ? SetFindPosArrow_Transform(place->iWarp_Index) : ClearDirectionArrow();
}
