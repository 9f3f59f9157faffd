#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"
#include "engine/scene/Component.h"
#include "ui/framework/enum_UICon.h"

class MenuBadges;
class UICon;

NAMED_ENUM(enum_MenuIcon_New, int, Store = 0, Inventory = 1, Skill = 2, Mission = 3, Transform = 4, Pet = 5,
           PipeLine = 6, NPCDogam = 7, EquipDogam = 8, Guild = 9, PVPBook = 10, Exchange = 11, Make = 12, Cook = 13,
           Rank = 14, Event = 15, Mail = 16, Friend = 17, Attendance = 18, Castle = 19, Chat = 20, EightStorn = 21,
           CashShop = 22, ItemDogam = 23, Archieve = 24, Request = 25, ZodiacStone = 26, Mapae = 27)

// Hosts the checks that wait.
class BadgeHost : public Component {};

// The marks on buttons, tabs and rows that tell of something new. Features say here what has changed; the marks of the
// main screen's buttons follow, and the feature's screen draws its own anew (UICon::OnBadges). All of it belongs to
// the character. Each feature's marks stand in a header of their own beside this one.
namespace BadgeManager_New {
extern State<Ref<BadgeHost>> instance;
void Initialized();  // the marks that every character starts with; again: nothing

// --- the main screen's buttons
extern State<OrderedMap<enum_MenuIcon_New, bool>> Dic_MenuIcon;
extern State<bool> innerMenuBadge;  // on the button that unfolds the menu: one of those inside carries a mark
extern State<bool> seasonPassBadge, charInfoBadge;
void OnOffMeNuIcon(enum_MenuIcon_New icon, bool bIsOn);
void CheckMenuIcon();                        // the folded menu's button follows those inside
bool IsOutSideIcon(enum_MenuIcon_New icon);  // beside the folding menu
bool isOn(enum_MenuIcon_New icon);
inline bool IsOnMunpa() { return isOn(enum_MenuIcon_New::Guild); }
void setSeasonPassBadge(bool on);
void setCharInfoBadge(bool on);
void showOn(MenuBadges& badges);  // the main screen's, once it is built

// --- the server
void StartServerSet(uint32_t uBadge);               // with the character: a bit for each kind of news
void BadgeSync(int type);                           // one piece of news
extern State<bool> Request_NeedAll_RequestDataGet;  // the request board has changed while it was closed
extern State<int> i32BadgeSyncTest;
void BadgeSyncTest();  // for developers: that news once more

// --- for the features' marks
UICon* known(enum_UICon screen);      // shown or not
void redraw(enum_UICon screen);       // if it shows
void redrawKnown(enum_UICon screen);  // also while it is closed
// Runs the check once, `delay` seconds after the last call of a burst.
void checkLater(std::string_view name, double delay, void (*check)());
}  // namespace BadgeManager_New
