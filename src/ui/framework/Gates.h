#pragma once
#include "core/Hook.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Control.h"
#include "net/packets/Session.h"
#include "ui/framework/enum_UICon.h"

struct _TextData_QuestInfo_New;

// What the player may not use yet, or not now: the main quest opens the main screen's buttons one by one, the tutorial
// holds back the item panels, and the server can close a feature in an emergency.
namespace UIManager {
// --- the main quest
// The main screen's buttons with the quest that opens each; neverYet: none does. The layout names it:
//   "components": {"OpensWithQuest": {"quest": 5}}
// Their actions are the layout's (CLICKS), not added by code.
struct OpensWithQuest : Component {
  int quest = 0;
};
extern State<std::vector<std::pair<Ref<Control>, int>>> dic_UiObjs;
void findGates(const SceneObject& screen);
constexpr int neverYet = 1000;
constexpr Color UnActiveColor{1, 1, 1, 0.5f}, ActiveColor{1, 1, 1, 1};
// Opens and locks them all anew. A locked button is dim and only explains itself (UIOpenExpain).
void BaseUIActiveController();
void UIOpenExpain(const SceneObject& button);
extern State<std::string> strExpain;    // what it said last
extern State<bool> bExchangeCheck;      // the exchange is open
extern State<int> iExchangeIndex;       // else the quest that opens it
extern State<bool> bTutorialAutoCheck;  // hunting by itself is still locked

// --- the tutorial
bool Block_UIClick(bool bShowMsg);                        // may the item panels' buttons act? Tells the player why not
extern State<bool> bTutorialLight;                        // it asks for just what he can reach now
extern State<const _TextData_QuestInfo_New*> Block_info;  // the quest that it looked at; may be none

// --- the server
extern State<OrderedMap<enum_UICon, bool>> dic_HideUI;  // true: closed
extern State<OrderedMap<SP_UI_HIDE_FLAG::enum_UI_HIDE, bool>> dic_HideFlag;
extern State<bool> isCook;  // the crafting screen's block means its other half
const OrderedMap<enum_UICon, bool>& Emergency_Block_UI(uint32_t type, uint32_t flag);  // flag 0 closes
// Is it closed, or locked? They tell the player so.
bool refusesHidden(enum_UICon key);
bool refusesLocked(enum_UICon key);
// For developers: as if the server had sent these, and what is closed then, in the log.
extern State<SP_UI_HIDE_FLAG::enum_UI_HIDE> _Emergency_Block_UI_type;
extern State<uint32_t> _Emergency_Block_UI_flag;
void Emergency_Block_UI_Test();
}  // namespace UIManager

namespace hud {
void OnWorldServerUIBlock(bool isWorldServer);  // where all servers meet, some buttons only say that they don't act
}
