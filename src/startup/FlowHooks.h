#pragma once
#include "core/Hook.h"
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"
#include "engine/scene/SceneObject.h"

// What a change of scene asks of the other rooms. Each says at start how it is done, with `Attach`.
namespace flow {
// --- the hub
inline Hook<void()> buildHub{"GameMain"};  // once; it lives on in all scenes
inline Hook<bool()> hubStands{"GameMain.instance"};
inline Hook<int()> currentEpisode{"PlayData._CurrentEpisode"};  // of the player's story
inline Hook<void()> startMapLoadEnd{"GameMain.MapLoadEnd"};     // on the start-up object

// --- the connection
inline Hook<bool()> inField{"NetworkMain.currentOrder"};  // the server has placed the player
inline Hook<void(const std::array<int32_t, 3>& key)> SetNetKey{"NetworkMain.SetNetKey"};
inline Hook<void()> disconnect{"NetworkMain.disconnected"};  // on the player's wish: no notice of a lost connection
inline Hook<void()> SendMapLoadReady{"NetworkProcess.SendMapLoadReady"};

// --- the world
void buildMap(SceneObject& container);          // into the field scene
void setMapObjects(const Asset& map);           // its ground has come
bool mapIsReady();                              // the player may see it
std::optional<Vec3> cellToWorld(int x, int y);  // the middle of a tile; none while no map stands
inline Hook<void(Vec3 place)> placeMyCharacter{"FieldObjectManage.GetMyPC"};
void lockPlayer();
int myBeastsOnField();

// --- the login
void buildLogin(SceneObject& screens);  // into the login scene
void LoginStart();
void SetLoginBGEffects(bool on, bool login);
void CreateLoginBGEffects();

// --- the main screen
void showPlayScreens(bool visible);
inline Hook<void()> MainQuestAutoStart{"QuestTapCon.MainQuestAutoStart"};
// He is led to the tutorial's end.
void tutorialCleared();

// --- dungeons that were just left
inline Hook<void()> Daily_Dungeon_Reward{"NetworkMain.Daily_Dungeon_Reward"};
inline Hook<void(int count)> PartyDungeon_Reward{"NetworkMain.PartyDungeon_Reward"};
}  // namespace flow

namespace NetworkMain {
extern State<bool> bLoadWait;  // the first map waits for the player's quests
}
