#pragma once
// Chat, parties, friends, mail and notes.
#include "net/packets/Shared.h"

struct FriendInfo {
  CharId uCUnique;
  Line16<21> m_wszName;
  uint8_t m_byType = 0;
  uint8_t m_byJob = 0;
  uint32_t m_dwLogoutTime = 0;
};

struct Mail {
  uint32_t m_MailUnique = 0;
  Line16<21> m_wszSendName;
  Str16<21> m_wszComment;
  uint32_t m_dwLimitTime = 0;
  Array<uint8_t, 4> m_byType;
  Array<int64_t, 4> m_dwVar1;
  Array<uint32_t, 4> m_dwVar2;
  Array<uint32_t, 4> _ui32Identify;
  Array<uint32_t, 4> _ui32Identify2;
  Array<uint32_t, 4> _ui32Identify3;
  Array<uint32_t, 4> _ui32Identify4;
};

struct NoteList {
  uint32_t m_NoteUnique = 0;
  Line16<21> m_wszSendName;
  Line16<21> m_wszTitle;
  uint32_t m_dwLimitTime = 0;
  Str16<101> m_wszComment;
  uint8_t m_byRead = 0;
  uint8_t m_byType = 0;
};

struct PartyMemberInfo {
  CharId charunique;
  FieldId fieldunique;
  int32_t charJob = 0;
  Line16<21> name;
  int32_t fHp = 0;
  int32_t fMp = 0;
  Array<int32_t, 10> sidx_buff;
  int32_t iMunpaIdx = 0;
  stMunpaSymbolInfo stMunpaSimbolInfo;
};

struct UserBlockList {
  CharId uCUnique;
  Line16<21> m_wszName;
  uint8_t m_byJob = 0;
};

struct CP_Chat : Packet<PROTOCOL::CM_CHAT> {
  int32_t iType = 0;
  uint32_t _ui32Position = 0;
  uint32_t _ui32MapIndex = 0;
  Str16<51> Msg;
  int16_t padding = 0;
};

struct SP_Chat : Packet<PROTOCOL::SM_CHAT> {
  uint32_t uDetail = 0;
  FieldId uFieldUnique;
  uint32_t uTime = 0;
  uint32_t _ui32Position = 0;
  uint32_t _ui32MapIndex = 0;
  Line16<21> Name;
  Str16<51> Msg;
};

struct SP_Chat_1 : Packet<PROTOCOL::SM_CHAT_1> {
  int32_t iType = 0;
  FieldId uFieldUnique;
  Line16<21> name;
  Str16<51> Msg;
};

struct CP_FindUser : Packet<PROTOCOL::CM_FINDUSER> {
  int32_t iType = 0;
  Line16<21> name;
  int16_t padding = 0;
};

struct SP_FindUser : Packet<PROTOCOL::SM_FINDUSER> {
  int32_t iResult = 0;
  FieldId uFieldUnique;
  CharId charunique;
};

struct CP_GM_Msg : Packet<PROTOCOL::CM_GM_MSG> {
  int32_t iType = 0;
  int32_t iIndex = 0;
  int32_t iCnt = 0;
  int32_t iCnt2 = 0;
  Line16<21> name;
  int16_t padding = 0;
};

struct SP_GM_Msg : Packet<PROTOCOL::SM_GM_MSG> {
  int32_t iType = 0;
  int32_t iData = 0;
  int32_t iFailType = 0;
};

struct CP_Party : Packet<PROTOCOL::CM_PARTY> {
  uint32_t uUnique = 0;  // somebody new: where he stands on the map; a member: his character
  Line16<21> strName;
  int16_t padding = 0;
  int32_t iType = 0;
  int32_t iVar1 = 0;
  int32_t iVar2 = 0;
};

struct SP_Party : Packet<PROTOCOL::SM_PARTY> {
  int32_t iResult = 0;
  uint32_t uUnique = 0;  // somebody new: where he stands on the map; a member: his character
  Line16<21> strName;
  int32_t iType = 0;
  int32_t iVar1 = 0;
  int32_t iVar2 = 0;
};

struct SP_Party_Process : Packet<PROTOCOL::SM_PARTY_PROCESS> {
  int32_t iType = 0;
  Line16<21> strName;
};

struct SP_Party_MemberInfo : Packet<PROTOCOL::SM_PARTY_MEMBERINFO> {
  Array<::PartyMemberInfo, 4> PartyMemberInfo;
  int32_t iShare = 0;
};

struct SP_Party_Info : Packet<PROTOCOL::SM_PARTY_INFO> {
  CharId dwMemberUnique;
  int32_t iType = 0;
  int32_t iValue = 0;
  int32_t fValue = 0;
  int32_t iShield = 0;
};

struct CP_Party_Target : Packet<PROTOCOL::CM_PARTY_TARGET> {
  FieldId uUnique;
};

struct SP_Party_Target : Packet<PROTOCOL::SM_PARTY_TARGET> {
  int32_t iResult = 0;
  FieldId uUnique;
  Bool32 bAnswer;
};

struct SP_Chat_Lock : Packet<PROTOCOL::SM_CHAT_LOCK> {
  int32_t iChatLockType = 0;
  uint32_t u32ChatReleaseTime = 0;
  Str16<20> _strChatLockComment;
  Str16<1> i32Padding;
};

struct CP_Mail : Packet<PROTOCOL::CM_MAIL> {
  int32_t m_iType = 0;
  uint32_t m_NoteUnique = 0;
};

struct SP_Mail : Packet<PROTOCOL::SM_MAIL> {
  int32_t m_iType = 0;
  int32_t m_iResult = 0;
};

struct CP_Mail_List : Packet<PROTOCOL::CM_MAIL_LIST> {};

struct SP_Mail_List : Packet<PROTOCOL::SM_MAIL_LIST> {
  int32_t i32Padding = 0;
  Array<Mail, 50> m_MailList;
};

struct CP_Note_List : Packet<PROTOCOL::CM_NOTE_LIST> {};

struct SP_Note_List : Packet<PROTOCOL::SM_NOTE_LIST> {
  Array<NoteList, 50> m_NoteList;
};

struct CP_Note_Send : Packet<PROTOCOL::CM_NOTE_SEND> {
  int32_t m_iType = 0;
  Line16<21> m_wszName;
  Line16<21> m_wszTitle;
  Str16<101> m_wszComment;
  int16_t padding = 0;
};

struct SP_Note_Send : Packet<PROTOCOL::SM_NOTE_SEND> {
  int32_t m_iResult = 0;
};

struct CP_Note_Read : Packet<PROTOCOL::CM_NOTE_READ> {
  uint32_t m_NoteUnique = 0;
};

struct SP_Note_Read : Packet<PROTOCOL::SM_NOTE_READ> {
  int32_t m_iResult = 0;
  uint32_t m_NoteUnique = 0;
  Str16<101> m_wszComment;
};

struct CP_NoteDel : Packet<PROTOCOL::CM_NOTEDEL> {
  uint32_t m_NoteUnique = 0;
};

struct CP_NoteDel_Many : Packet<PROTOCOL::CM_NOTEDEL_MANY> {
  Array<uint32_t, 50> m_NoteUnique;
};

struct SP_NoteDel : Packet<PROTOCOL::SM_NOTE_DEL> {
  int32_t m_iResult = 0;
  uint8_t byType = 0;
};

struct CP_UserBlock_List : Packet<PROTOCOL::CM_USERBLOCK_LIST> {};

struct SP_UserBlock_List : Packet<PROTOCOL::SM_USERBLOCK_LIST> {
  Array<UserBlockList, 20> m_UserBlockList;
};

struct CP_UserBlock : Packet<PROTOCOL::CM_USERBLOCK> {
  int32_t m_iType = 0;
  Line16<21> m_wszName;
  int16_t padding = 0;
  CharId uCUnique;
};

struct SP_UserBlock : Packet<PROTOCOL::SM_USERBLOCK> {
  int32_t m_iResult = 0;
  int32_t m_iType = 0;
  UserBlockList m_UserBlock;
};

struct CP_Friend_List : Packet<PROTOCOL::CM_FRIEND_LIST> {};

struct SP_Friend_List : Packet<PROTOCOL::SM_FRIEND_LIST> {
  Array<FriendInfo, 50> m_FriendInfo;
  Array<FriendInfo, 40> m_RequestInfo;
  Array<FriendInfo, 20> m_AlertInfo;
};

struct CP_Friend : Packet<PROTOCOL::CM_FRIEND> {
  int32_t m_iType = 0;
  Line16<21> m_wszName;
  int16_t padding = 0;
  CharId uCUnique;
};

struct SP_Friend : Packet<PROTOCOL::SM_FRIEND> {
  int32_t m_iResult = 0;
  int32_t m_iType = 0;
  FriendInfo m_FriendInfo;
};

struct CP_Chat_Whisper : Packet<PROTOCOL::CM_CHAT_WHISPER> {
  int32_t iType = 0;
  Line16<21> name;
  int16_t padding = 0;
};

struct SP_Chat_Whisper : Packet<PROTOCOL::SM_CHAT_WHISPER> {
  int32_t iResult = 0;
  CharId charUnique;
};

struct CP_Chat_Notice : Packet<PROTOCOL::CM_CHAT_NOTICE> {
  FieldId uFieldUnique;
  Str16<201> Msg;
  int16_t padding = 0;
};

struct SP_Chat_Notice : Packet<PROTOCOL::SM_CHAT_NOTICE> {
  FieldId uFieldUnique;
  Str16<201> Msg;
};

struct CP_Chat_System : Packet<PROTOCOL::CM_CHAT_SYSTEM> {
  int32_t iSystemType = 0;
  int32_t iIndex = 0;
  int32_t iUp = 0;
};

struct SP_Chat_System : Packet<PROTOCOL::SM_CHAT_SYSTEM> {
  int32_t iSystemType = 0;
  int32_t uIndex = 0;
  uint32_t uVar1 = 0;
  uint32_t uVar2 = 0;
  Line16<21> name;
};

struct SP_PartyPos : Packet<PROTOCOL::SM_PARTYPOS> {
  CharId dwMemberUnique;
  uint32_t _poition = 0;
  uint32_t _mapIndex = 0;
};

struct CP_NOTE_READ_ALOT : Packet<PROTOCOL::CM_NOTE_READ_ALOT> {
  Array<uint32_t, 50> m_NoteUnique;
};

struct CP_CHAT_ITEM : Packet<PROTOCOL::CM_CHAT_ITEM> {
  int32_t iType = 0;
  Str16<51> Msg;
  int16_t padding = 0;
  ItemInfo_New stLinkedItem;
};

struct SP_CHAT_ITEM : Packet<PROTOCOL::SM_CHAT_ITEM> {
  uint32_t uDetail = 0;
  FieldId uFieldUnique;
  uint32_t uTime = 0;
  Line16<21> Name;
  Str16<51> Msg;
  ItemInfo_New stLinkedItem;
};

struct CP_CHAT_WARP : Packet<PROTOCOL::CM_CHAT_WARP> {
  uint32_t _ui32Position = 0;
  uint32_t _ui32MapIndex = 0;
};

struct SP_CHAT_WARP : Packet<PROTOCOL::SM_CHAT_WARP> {
  int32_t _i32Result = 0;
};

struct CP_NOTE_READ_ALOT_2 : Packet<PROTOCOL::CM_NOTE_READ_ALOT_2> {};
