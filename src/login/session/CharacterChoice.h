#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// A character to choose from.
struct SelectCharInfo {
  int totalCnt = 0, curCharNum = 0;  // its place in the list, from 1
  CharId charunique;
  int pcid = 0, charJob = 0, charGender = 0, charLv = 0;
  std::string Name, gName;                                               // its own and its guild's
  uint32_t deleteTimeStamp = 0, uMakeTimeStamp = 0, uSaveTimeStamp = 0;  // the first: 0 unless it is to be deleted
  int uMapID = 0;
  uint32_t uPos = 0;
  int iEpisode = 0;  // of its main quest
  static SelectCharInfo from(const SP_CharINFO& packet);
};
namespace login {
extern State<OrderedMap<int, SelectCharInfo>> m_dicCharInfo;  // by their place; complete once CharCnt have come
extern State<int> CharCnt;
}  // namespace login

// The account's characters: listed, created, deleted, chosen.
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
void SendCharCreate(int type, CharId unique, int job, int gender, int partisan, const std::string& name);
void ReceiveCharCreate(const SP_CharCreate& result);

void SendSelectChar(CharId unique);                            // enters the world
void ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT&);  // the player took too long
void BackServerSelect_ConfirmRecive(bool);
}  // namespace NetworkProcess
