#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// The account's characters: listed, created, deleted, chosen; and the way back to them from the world.
namespace NetworkProcess {
extern State<int> slotCnt;  // how many the account may have on the channel
extern State<bool> bOnce;   // the login scene has gone on to the creation

void ReceiveCharINFO(const SP_CharINFO& character);  // one for each; the last one moves the scene on
void SendCharacterCreateCheck();
void ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& result);
void MoveCharacterCreate();
void OpeningEnd(bool bDelay);         // the opening is over: to the characters
void OpeningEnd_Create(bool bDelay);  // to the creation

// What SendCharCreate asks for.
enum CharacterRequest { Create = 0, Delete = 1, KeepAfterAll = 2, ClearAccount = 100 };
void SendCharCreate(int type, uint32_t unique, int job, int gender, int partisan, const std::string& name);
void ReceiveCharCreate(const SP_CharCreate& result);

void SendSelectChar(uint32_t unique);  // enters the world
void SendLogout(int Type);             // 0: back to the characters, 1: signs out
void ReceiveLogout(const SP_RETURN_CHARSELECT& result);
void ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT&);  // the player took too long
void BackServerSelect_ConfirmRecive(bool);
}  // namespace NetworkProcess

namespace GameMain {
extern State<uint32_t> _CharUnique;  // whom the player plays
}
