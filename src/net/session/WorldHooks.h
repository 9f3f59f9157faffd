#pragma once
#include <span>

#include "core/Hook.h"

struct SP_QuickSlot;
struct _tileInfo;

// What the session asks of the world and the main screen. Each room says at start how it is done, with `Attach`.
namespace field {
void mapObjectsExpected();  // the map isn't ready any more
void fadeOutMyPC();
bool occupyTile(int x, int y);  // false: it is taken
inline Hook<void(std::span<const _tileInfo> tiles)> DrawMapDebug{"PlayerControl.DrawMapDebug"};
}  // namespace field

namespace hud {
void Clear_On_MapLoad();                  // no time limit crosses a map
void SetSystemInfo(double milliseconds);  // so long the server's answers take
inline Hook<void(int type)> BadgeSync{"BadgeManager_New.BadgeSync"};
void specialDungeonTimesChanged();
inline Hook<void()> closeOldExchange{"PlayUIManager.ExchangeUIContainer.Close"};
inline Hook<void(uint32_t type, uint32_t flag)> Emergency_Block_UI{"UIManager.Emergency_Block_UI"};

void ReceiveUIOpen(int screen);  // the server lets the player open it
void RegistResult(const SP_QuickSlot& result);
}  // namespace hud

namespace party {
void PartyProcess(int iType, const std::string& strName);
}
namespace castle {
inline Hook<void(int castle)> askAbout{"NetworkMain.SendCastleInfo, SendCastleDeclareList"};
}
