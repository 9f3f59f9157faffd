#pragma once
#include "core/Hook.h"
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"
#include "engine/scene/SceneObject.h"

// What a change of scene asks of the other rooms. Two are seams: on the way into the world whatever fails there is
// passed by, and tests let it fail.
namespace flow {
// --- the hub
void buildHub();  // once; it lives on in all scenes
bool hubStands();
int currentEpisode();    // of the player's story
void startMapLoadEnd();  // on the start-up object

// --- the connection
bool inField();  // the server has placed the player
void SetNetKey(const std::array<int32_t, 3>& key);
void disconnect();  // on the player's wish: no notice of a lost connection
void SendMapLoadReady();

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
bool loginHasBackground();
bool loginBackgroundShown();

// --- the main screen
void showPlayScreens(bool visible);
inline Hook<void()> MainQuestAutoStart{"QuestTapCon.MainQuestAutoStart"};
// He is led to the tutorial's end.
void tutorialCleared();

// --- dungeons that were just left
void Daily_Dungeon_Reward();
void PartyDungeon_Reward(int count);
}  // namespace flow

namespace NetworkMain {
extern State<bool> bLoadWait;  // the first map waits for the player's quests
}
