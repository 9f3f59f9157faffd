#pragma once
#include <string_view>

#include "engine/base/Listeners.h"
#include "engine/base/State.h"
#include "engine/scene/Component.h"
#include "engine/world/Camera.h"
#include "engine/world/TileMap.h"
#include "net/Unique.h"

class Clickable;
class PC;
enum class STUN { NONE = 0, STUN = 1, MOVELOCK = 2 };

// How the player steers his character: taps, the stick, and the buttons of the main screen become orders, and the
// orders steps and blows. Tile (0, 0) means none.
namespace PlayerControl {
// --- may he act? (PlayerControl.cpp)
extern State<bool> controlLock, networkLock, bujeogLock, sinsuLock;
extern State<STUN> stun, movestun;
inline bool IsLock() { return controlLock; }
void Lock(bool locked, std::string_view why);
inline bool IsStun() { return stun == STUN::STUN; }
inline bool IsMoveStun() { return movestun != STUN::NONE || stun != STUN::NONE; }
void StunNow(STUN now);
void awaitAnswer();  // of an act: he goes on without it when it is lost
int CanIAct();       // 0: yes; else a bit for each reason

// --- what he is to do
enum class Order { None = 0, Walk = 1, Attack = 2, PickUp = 3, LifeAction = 4 };
extern State<Ref<Clickable>> targetclickable;
extern State<bool> acts;  // with the target; the button that fits it shows as pressed
Order GetTargetType();    // what could be done
Order HaveWeActTarget();  // what is ordered
extern Listeners<> ordersChanged;
void ClearAllAction();
void SetMyPC();  // his character has come
void Init();     // nothing holds him, nothing is ordered

// --- the stick and taps
extern State<Vec2> joystick;     // -1 to 1 each way
extern State<bool> groundTouch;  // a tap on the ground leads him there
void tapped(Vec2 place);         // on the field, in pixels from the lower left corner

// --- targets (Targets.cpp)
extern State<Ref<Clickable>> ClickNpc;  // with whom he talks
void ProcessObjClick(Clickable& hit);
void ProcessTileClick(Cell dest);
bool SetClickedTarget_New(Clickable& target, bool bAttckable);  // true: the second tap, it is ordered
void SetClickedTarget(Clickable& target);
void ReserchTarget(Clickable& target, bool bAttackble);
void FindNextTarget_New();
void SetActButton(bool on);
void CheckAndRemoveTarget(FieldId unique);
bool isTargetMine(const Clickable& target);  // may he attack or take it?
bool onMySide(const Clickable& target);
bool isPeaceful(const Clickable& target);  // a friend, or somebody to talk to
bool CheckOwner(const Clickable& target);

// --- the way there (ActCycle.cpp)
extern State<Cell> RequestedTile;       // the last step that the server was asked for
extern State<Cell> vecSavePos;          // automatic hunting keeps around it
extern State<float> lastMoveT;          // real time of the last step that the server confirmed
extern State<bool> bPathFailed, byTap;  // the second: he was sent to a place on the ground
extern Listeners<Cell> myTileChanged;
void SetDestTile(Cell tile, bool bUserClick);
void ClearTargetTile();
void ContinueAct();
void DelayedContinueAct_Delay(float seconds);
bool CheckDistance(const Clickable& target, int tiles);

// --- acting on who is in reach (Acts.cpp)
void Attack_new();
void AttackToggle_New(bool on);
void ItemPickUpToggle(bool on);
int GetToBeUsedAtkSkillRange();  // tiles

// --- gathering
void LifeActionStart(int iType);  // 24 fishing, 25 farming, 26 herbs
void LifeActionCancel();
void LifeActionToggle_Npc(bool on);  // the button, for what is done at a tree, an animal, a rock
int waterFacing(Cell tile);          // from there; -1: no water around
// What others do; 100: nothing more. `direction` 100: as he stands.
void Unit_LifeActionAnimChange(PC& who, int type, int direction = 100);
}  // namespace PlayerControl
namespace NetworkProcess {
void SendLifeAction(int iMaterialIndex, int Direction, int iType);
}
namespace GameMain {
bool SkillCoolCheck(int sid);  // is the skill ready?
}
