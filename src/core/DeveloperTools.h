#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Routine.h"

namespace GameMain {
// The animations of a character's model; an unknown model moves as the table's first.
std::string GetControllerName(int pcID);

// For developers: checks of the data and the scene. Nothing in the game calls these.
void SetPlayerController_Test();  // builds the player's model anew, several times
void ChangeChar_Test();           // the same for others, one after another
void Editor_Check_PCInfo();       // whose attacks have no timing?
void DicUIAllCliar();             // destroys all screens
void FindFont();                  // images without a picture
void AllUIOpen();
void TestValue();
void CheckInfinityScroll();
void CheckTextdata();
void TestUI_OnOff();         // the developers' panel, on their builds
Routine Ie_CheckPoolItem();  // one object of the scene in each frame, for a debugger
void Test_SetPlayerPrefabsFirshCheckBit();
void TestGetPlayerPrefabsFirshCheckBit();

// For what a loader brings. It is drawn as it comes, so there is nothing to mend on it.
inline void FixShadersForEditor(const SceneObject&) {}

extern State<int> Test_SetPlayerController_Test_Time;  // how often
extern State<RoutineHandle> IE_TestChangeChar_Test;
extern State<int> Test_SetPlayer;  // a PlayerPrefabsFirstCheckBit
extern State<uint32_t> Test_Ui32SetPlayer;
extern State<int> Test_GetPlayerPrefabsFirshCheckBit_Value;
}  // namespace GameMain
