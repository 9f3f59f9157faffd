#pragma once
#include <span>

#include "engine/Precompiled.h"

struct SP_QuickSlot;
struct _tileInfo;

// What the session asks of the world and the main screen.
namespace field {
void mapObjectsExpected();  // the map isn't ready any more
void fadeOutMyPC();
bool occupyTile(int x, int y);  // false: it is taken
void DrawMapDebug(std::span<const _tileInfo> tiles);
}  // namespace field

namespace hud {
void Clear_On_MapLoad();                  // no time limit crosses a map
void SetSystemInfo(double milliseconds);  // so long the server's answers take
void BadgeSync(int type);
void specialDungeonTimesChanged();
void closeOldExchange();
void Emergency_Block_UI(uint32_t type, uint32_t flag);

void ReceiveUIOpen(int screen);  // the server lets the player open it
void RegistResult(const SP_QuickSlot& result);
}  // namespace hud

namespace party {
void PartyProcess(int iType, const std::string& strName);
}
