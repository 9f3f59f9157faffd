#pragma once
#include <span>

#include "core/Hook.h"

struct SP_QuickSlot;
struct _tileInfo;

// What the session asks of the world and the main screen. Each room says at start how it is done, with `Attach`.
namespace field {
void mapObjectsExpected();  // the map isn't ready any more
inline Hook<void()> fadeOutMyPC{"Character.DoFadeOut"};
inline Hook<bool(int x, int y)> occupyTile{"OccupiedManage.AddOccupiedBlocks"};  // false: it is taken
inline Hook<void(std::span<const _tileInfo> tiles)> DrawMapDebug{"PlayerControl.DrawMapDebug"};
}  // namespace field

namespace hud {
inline Hook<void()> Clear_On_MapLoad{"Quest_TimeLimit, SimpleTimeLimit"};
inline Hook<void(double milliseconds)> SetSystemInfo{"SystemInfoManager.SetSystemInfo"};
inline Hook<void(int type)> BadgeSync{"BadgeManager_New.BadgeSync"};
inline Hook<void()> specialDungeonTimesChanged{"Control_Dungeon_Special.bUpdateTime"};
inline Hook<void()> closeOldExchange{"PlayUIManager.ExchangeUIContainer.Close"};
inline Hook<void(uint32_t type, uint32_t flag)> Emergency_Block_UI{"UIManager.Emergency_Block_UI"};

// The server lets the player open a screen.
void openScreen(int screen);
inline Hook<void(int screen)> ReceiveUIOpen{"BaseScreenUI.ReceiveUIOpen", openScreen};

inline Hook<void(const SP_QuickSlot& result)> RegistResult{"QuickSlotUIContainer.RegistResult"};
inline Hook<void()> hideSurvey{"BaseScreenUI._SurveyBtn"};
}  // namespace hud

namespace party {
inline Hook<void(int iType, const std::string& strName)> PartyProcess{"NetworkProcess.PartyProcess"};
}
namespace skills {
inline Hook<void(int result, int type, int preset)> SetSkillPreset{"NetworkProcess.SetSkillPreset"};
}
namespace castle {
inline Hook<void(int castle)> askAbout{"NetworkMain.SendCastleInfo, SendCastleDeclareList"};
}
