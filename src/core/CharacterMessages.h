#pragma once
#include "net/Unique.h"
#include "net/packets/Player.h"

// What the server tells about the player's own level, money, name and standing.
namespace NetworkProcess {
void ReceiveMyCharacterInfo(const SP_MyCharacterInfo_New& info);  // everything, at the entry into the world
void StatAtEntry(const BalanceInfo& balanceInfo);                 // nothing of it is news to the player
void ReceiveLevelUp(const SP_LevelUp& up);
void LevelUp_New(int level);  // shows and applies it; a level that the character has already is none
void ReceiveEXP(const SP_Exp& exp);
void UpdateExp(int64_t exp);  // the new total of this level; below 0: there was none to gain
void ReceiveMoney(const SP_Money& money);
void ReceiveRuby(const SP_Ruby& ruby);
void ReceiveSilver(const SP_Silver& silver);
void ReceiveDangun(const SP_Dangun& dangun);
void ReceiveMileage(const SP_MILEAGE& mileage);
void ReceiveCharacterUpgrade(const SP_CHARACTER_UPGRADE& upgrade);
void ReceiveTendency(const SP_Tendency& tendency);
void ReceiveChangeName(const SP_ChangeName& result);
void ReceiveChangeUserAppear(const SP_ChangeUserAppear& who);
void ReceiveLatencyStat(const SP_LATENCY_STAT&);
}  // namespace NetworkProcess

namespace GameMain {
void LevelUp(int level, float delay);
void MoneyProcess(int64_t money, FieldId unique);  // `unique`: whose death brought the money, or nobody
extern State<int64_t> expPoint;                    // gained in this level
}  // namespace GameMain
