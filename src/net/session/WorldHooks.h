#pragma once
#include "core/Hook.h"

struct CellXY;

// What the session asks of the world and the main screen. Each room says at start how it is done, with `Attach`.
namespace sound {
inline Hook<void(const std::string& clip, bool quick)> BGMProcess{"GameMain.BGMProcess"};
inline Hook<void()> StopBGM{"GameMain.StopBGM"};
inline Hook<void()> StropVoice{"GameMain.StropVoice"};
}  // namespace sound

namespace field {
inline Hook<void()> mapObjectsExpected{"MapInfoControl.bCheck = false"};  // those that stood are no longer enough
inline Hook<void()> mapObjectsFromScratch{"MapInfoControl.isFirstLoad = true"};
inline Hook<void()> fadeOutMyPC{"Character.DoFadeOut"};
inline Hook<bool(int x, int y)> occupyTile{"OccupiedManage.AddOccupiedBlocks"};  // false: it is taken
}  // namespace field

namespace hud {
inline Hook<void()> Clear_On_MapLoad{"Quest_TimeLimit, SimpleTimeLimit"};
inline Hook<void(double milliseconds)> SetSystemInfo{"SystemInfoManager.SetSystemInfo"};
inline Hook<void(int type)> BadgeSync{"BadgeManager_New.BadgeSync"};
inline Hook<void()> specialDungeonTimesChanged{"Control_Dungeon_Special.bUpdateTime"};
}  // namespace hud
