#include "features/dungeons/castle/Control_CastleDungeonInfo.h"

#include "core/Guild.h"
#include "core/Player.h"
#include "core/TimeTexts.h"
#include "engine/scene/Follow.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/castle/CastleDungeonMessages.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_CastleDungeonInfo, Control_CastleDungeonInfo, Small, UIHigh, 0)
OPENS(Confirm_CastleDungeonInfo, Control_CastleDungeonInfo, Open)

namespace {
enum Button { Closed = 1, Open = 2 };
bool isMaster() {
  constexpr int master = 1;
  return player::guild().MunpaUnique != 0 && player::guild().iClass == master;
}
}  // namespace

void Control_CastleDungeonInfo::onBuilt() {
  FloorWindow::onBuilt();
  follow(*this, dungeons::castleDungeonsChanged, [this] { ClickFloor(picked()); });
}

std::vector<FloorRow> Control_CastleDungeonInfo::floorsOf(int dungeon) const {
  std::vector<FloorRow> floors;
  if (const auto* rows = TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo.find(dungeon))
    for (const auto& [floor, row] : *rows)
      floors.push_back({.floor = floor, .level = row.iCastleDungeon_LimitLevel, .name = row.strCastleDungeon_MapName});
  return floors;
}

bool Control_CastleDungeonInfo::showFloor(const FloorRow& floor) {
  Text_NeedLevelTitle = tr("UI.Dungeon.NecessityGrade");
  Text_NowLevelTitle = tr("UI.Dungeon.PresentGrade");
  Text_BaseTimeT = tr("UI.SPECIAL_DUNGEON.BASE_TIME");
  Text_OpenCountT = tr("UI.MUNPA_DUNGEON.OPEN_COUNT_TITLE");
  Text_NeedLevel = floor.level;
  const bool grown = showLevel(Text_NowLevel, floor.level);

  const CastleDungeonData* state = GameMain::Dic_CastleDungeonTime.find(OpenDID);
  const int openings = state ? state->iDungeon_OpenCount : 0;
  Text_OpenCount = openings;
  dungeons::colored(Text_BaseTime, true);
  countdown(
      Text_BaseTime, state ? state->uDungeonTime : 0, [this] { dungeons::showLeft(Text_BaseTime, 0); },
      [](uint32_t left) { return left > 0 ? UIManager::GetTimeStr_Remain(left, false) : "-"; });

  const int button = state ? state->iDungeon_ButtonType : 0;
  _Text_Btn = tr(button == Button::Open     ? "UI.CASTLE_DUNGEON.BTN"
                 : button != Button::Closed ? "UI.CASTLE_DUNGEON.UNLOCK_BTN"
                 : openings < 1             ? "UI.CASTLE_DUNGEON.OPEN_OVER"
                                            : "UI.CASTLE_DUNGEON.OPEN_BTN");
  return button == Button::Open ? grown : button == Button::Closed && isMaster();
}

void Control_CastleDungeonInfo::enter(int dungeon, int floor) {
  const CastleDungeonData* state = GameMain::Dic_CastleDungeonTime.find(dungeon);
  if (!state) return;
  if (state->iDungeon_ButtonType == Button::Open) NetworkMain::SendCastleDungeonEnter(dungeon, floor, 0);
  if (state->iDungeon_ButtonType == Button::Closed && isMaster()) NetworkMain::SendCastleDungeonStart(dungeon);
}
