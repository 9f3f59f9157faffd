#pragma once
#include "core/Property.h"
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

// Who plays, where, and what the server said about it.
NAMED_ENUM(enum_PVP, int, SafeGround = 0, NormalGround = 1, DangerGround = 2, DisputeGround = 3)

namespace GameMain {
// Where the character stands.
extern State<int> MyMapIndex, MyMapNum;  // the map and its inner map
extern State<uint32_t> MyPosition;       // the tile, x in the upper half
extern State<enum_PVP> CurMapInfo_Zone;

// These four are kept by the character itself.
extern const Property<int> MyOriginPcIndex;  // its model when it isn't transformed
extern const Property<int> Tendency;         // above 0 good, below 0 a villain
extern const Property<bool> bPkMode;
extern const Property<bool> bLifeAction;  // logging, hunting and the like

// Which server.
extern State<int> myChannel;
extern State<int> igroupServerID;
extern const Property<int> WorldTeam;  // 0 at home, else the team on the server where all servers meet
extern const Property<int>& worldTeam;
extern const Property<bool> IsWorldServer;
// May this not be used here? Tells the player so. `bWorld`: it is only for the server where all servers meet.
bool WorldFuncNotAllowed(bool bWorld);

extern State<uint32_t> accessTime;              // seconds of play that count for the event
extern State<uint32_t> accessTimeGetTimeStamp;  // when that was so

extern State<bool> bCharAblilty;
extern State<bool> restore;  // is there a loss after death to restore?
extern State<bool> review;
extern State<bool> tutorial;
extern State<int> bujeogAuto;
extern State<bool> bVillageBuff;              // automatic buffs in villages, too
extern State<bool> bSystemMsg;                // system toasts are wanted
extern State<bool> bInvisibleMode;            // an operator goes unseen
extern State<std::array<bool, 4>> bOperator;  // what operators switched on; the last hides the own character for films
extern State<int> _i32AwakeJob;

// A feature opened the cash shop to offer this.
extern State<bool> bOpenCashShopFromContents;
extern State<int> iItemIndexOpenCashShopFromContents;

extern State<std::string> horseModelName;

// Limits and counters.
extern State<int> inventoryLimitWeight;
extern State<int> inventoryCnt;
extern State<int> wherehouseCnt;
extern State<int> ItemEnchantMax;
extern State<int> iWeaponEnchantMax;
extern State<int> CashEnchantMax;
extern State<int> UseLuckyCharm;
extern State<uint32_t> uint23_OfflinemodeRemainSec;

// Fights with other players.
extern State<uint32_t> tendency_remaintime;
extern const Property<int> PkGradePoint;  // the HUD shows a change at once
extern State<int> KillngBook_MyRank;
extern State<float> m_LogoutLimit;  // seconds until a fighter may log out
}  // namespace GameMain
