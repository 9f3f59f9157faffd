#include "features/dungeons/Dungeons.h"

#include "core/ServerTime.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "core/TimeTexts.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "engine/services/Preferences.h"
#include "features/warps/Warps.h"
#include "ui/Toasts.h"

bool dungeons::mayEnter() {
  if (NetworkMain::bDungeonReady) return toast(tr("UI.DUNGEON.ERROR.MSG.2")), false;
  if (GameMain::bCurDungeon) return toast(tr("UI.DUNGEON.ERROR.MSG.3")), false;
  const int refusal = GameMain::TryWarp(-1);
  if (refusal) GameMain::TryWarpErrorMsg(refusal);
  return refusal == 0;
}

void dungeons::colored(Widget& label, bool good) {
  UIManager::SetTextColor(good ? enum_TextColor::White : enum_TextColor::Red, label);
}
void dungeons::showLeft(Widget& label, uint32_t seconds, bool inWords) {
  label = seconds == 0 ? "-"
          : inWords    ? UIManager::GetTimeStr_Remain_WithStr(seconds, false)
                       : UIManager::GetTimeStr_Remain(seconds, false);
  colored(label, seconds > 0);
}

int dungeons::difficultyOf(const char* kind, int dungeon) {
  return Preferences::number(fmt::format("{}{}", kind, dungeon));
}
void dungeons::setDifficulty(const char* kind, int dungeon, int difficulty) {
  Preferences::set(fmt::format("{}{}", kind, dungeon), difficulty);
}

std::string dungeons::floorName(int floor) { return std::to_string(floor) + tr("SYSTEM.BASIC.FLOOR"); }

bool dungeons::isOpen(const _TextData_SpecialDungeonInfo& row) {
  return !hasHours(row) ||
         OpeningHours::isOpen(row.listDungeon_dow, row.iDungeon_StartH * 60 + row.iDungeon_StartM,
                              row.iDungeon_EndH * 60 + row.iDungeon_EndM, GameMain::GetTImestampNowRealTime());
}
