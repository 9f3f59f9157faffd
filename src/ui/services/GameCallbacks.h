#pragma once
#include "engine/Precompiled.h"

enum class enum_MapType : int;

namespace GameMain {
// May this screen open on this kind of map? In place of the world map's siege page the siege itself opens, on its tab.
bool CurMapType_Checker(enum_MapType _MapType, int _UICon, int _SubUICon);
}  // namespace GameMain
