#pragma once
// Signing in, choosing and entering: from the connection to the first map, and what keeps a session going.
#include "net/packets/Shared.h"

struct ChannelInfo {
  int32_t Index = 0;
  Line16<21> WorldName;
  Line16<21> ServerName;
  uint32_t uState = 0;
};

struct CharMadeInfo {
  Bool32 bCreate;
};

struct CharSelect {
  CharId charunique;
  int32_t charJob = 0;
  int32_t charLv = 0;
  int32_t charGender = 0;
  Line16<21> name;
  uint32_t uDeleteTime = 0;
  Line16<21> gName;
  int32_t pcIndex = 0;
  uint32_t uMakeTime = 0;
  uint32_t uSaveTime = 0;
  int32_t uMapID = 0;
  uint32_t uPos = 0;
  int32_t iMainQuestIndex = 0;
};

struct SP_Connected : Packet<PROTOCOL::SM_CONNECTED> {};

struct CP_Ping : Packet<PROTOCOL::CM_PING> {
  uint32_t _Tick = 0;  // comes back as it went
};

struct SP_Ping : Packet<PROTOCOL::SM_PING> {
  uint32_t _Tick = 0;
};

struct CP_Login : Packet<PROTOCOL::CM_LOGIN> {
  int32_t _os = 0;
  Str8<400> token;
  Array<uint8_t, 480> m_byIntegrityData;  // digests of the client's tables
};

struct SP_Login : Packet<PROTOCOL::SM_LOGIN> {
  int32_t byResult = 0;
  uint32_t dwAccountUID = 0;
  uint32_t _ui32AccType = 0;
  uint32_t _ui32AccountLockTime = 0;
  int32_t i32AccLockType = 0;
  Str16<21> wcLockComment;
  Str16<1> i32Padding;
  int32_t _i32AccSumPurchase = 0;
};

struct SP_LoadCharacter : Packet<PROTOCOL::SM_LOADCHARACTER> {};

struct SP_CharINFO : Packet<PROTOCOL::SM_CHARINFO> {
  int32_t CharCnt = 0;
  int32_t CharSlotCnt = 0;
  int32_t CurCharNum = 0;
  CharSelect charInfo;
};

struct SP_CharMadeInfo : Packet<PROTOCOL::SM_CHARMADEINFO> {
  CharMadeInfo madeInfo;
};

struct CP_CharSelect : Packet<PROTOCOL::CM_CHARSELECT> {
  CharId dwSelectUnique;
  int32_t ClientVer = 0;
  int32_t BundleVer = 0;
};

struct SP_JWT : Packet<PROTOCOL::SM_JWT> {
  int32_t notdata = 0;
  Str8<400> szJWT;
};

struct SP_ZONE : Packet<PROTOCOL::SM_ZONE> {
  int32_t mapIndex = 0;
};

struct CP_MapLoad_End : Packet<PROTOCOL::CM_MAPLOAD_END> {};

struct SP_ChannelInfo : Packet<PROTOCOL::SM_CHANNELINFO> {
  int32_t SelectedServer = 0;
  int32_t totalCnt = 0;
  int32_t curChannel = 0;
  ::ChannelInfo ChannelInfo;
};

struct CP_ChannelSelect : Packet<PROTOCOL::CM_CHANNELSELECT> {
  int32_t channelSelect = 0;
};

struct CP_DuplicateKill : Packet<PROTOCOL::CM_DUPLICATE_KILL> {
  Str8<400> token;
};

struct CP_CharToken : Packet<PROTOCOL::CM_CHARTOKEN> {
  int32_t iType = 0;  // 0 on first entry, 1 when a dropped connection is back
  int32_t _os = 0;
  Str8<400> token;
  Array<uint8_t, 480> m_byIntegrityData;  // digests of the client's tables
};

struct SP_CharToken : Packet<PROTOCOL::SM_CHARTOKEN> {
  int32_t iResult = 0;
};

struct SP_MapLoad : Packet<PROTOCOL::SM_MAPLOAD> {
  int32_t mapIndex = 0;
  uint32_t position = 0;
};

struct CP_CharCreate : Packet<PROTOCOL::CM_CHARCREATE> {
  int32_t iType = 0;
  CharId iDelUnique;
  int32_t Job = 0;
  int32_t Gender = 0;
  int32_t Partisan = 0;
  Line16<21> Name;
  int16_t padding = 0;
};

struct SP_CharCreate : Packet<PROTOCOL::SM_CHARCREATE> {
  int32_t iType = 0;
  int32_t iResult = 0;
  CharId iCharUnique;
};

struct SP_DuplicateKill : Packet<PROTOCOL::SM_DUPLICATE_KILL> {
  int32_t iResult = 0;
};

struct SP_Close : Packet<PROTOCOL::SM_CLOSE> {
  int32_t iType = 0;
};

struct CP_New_Sync : Packet<PROTOCOL::CM_NEW_SYNC> {
  int32_t iType = 0;
};

struct SP_New_Sync : Packet<PROTOCOL::SM_NEW_SYNC> {
  int32_t iType = 0;
};

struct SP_ChannelSelect : Packet<PROTOCOL::SM_CHANNELSELECT> {
  int32_t iResult = 0;
};

struct SP_TempBlock : Packet<PROTOCOL::SM_TEMP_BLOCK> {
  uint32_t _poition = 0;
};

struct CP_Get_ServerList : Packet<PROTOCOL::CM_GET_SERVERLIST> {
  uint32_t Server = 0;
};

struct SP_Server_ErrorNotice : Packet<PROTOCOL::SM_SERVER_ERRORNOTICE> {
  uint32_t dwBitMsgType = 0;
  Str16<51> ServerMsg;
};

struct SP_Timestamp : Packet<PROTOCOL::SM_TIMESTAMP> {
  uint32_t uVarTime = 0;
};

struct CP_TIMESTAMP_REQUEST : Packet<PROTOCOL::CM_TIMESTAMP_REQUEST> {
  uint32_t dwTimestamp_client = 0;
};

struct SP_TIMESTAMP_REQUEST : Packet<PROTOCOL::SM_TIMESTAMP_REQUEST> {
  uint32_t dwTimestamp_client = 0;
  uint32_t dwTimestamp_server = 0;
};

struct CP_ServerMoveInfo : Packet<PROTOCOL::CM_SERVER_MOVE_INFO> {
  int32_t iRequestType = 0;
};

struct SP_ServerMoveInfo : Packet<PROTOCOL::SM_SERVER_MOVE_INFO> {
  Array<uint32_t, 40> dwServerInfo;
  uint32_t dwServerMoveFlag = 0;
  uint32_t dwMoveFlag = 0;
};

struct CP_RETURN_CHARSELECT : Packet<PROTOCOL::CM_RETURN_CHARSELECT> {
  int32_t _i32Type = 0;
};

struct SP_RETURN_CHARSELECT : Packet<PROTOCOL::SM_RETURN_CHARSELECT> {
  int32_t _i32Result = 0;
  int32_t _i32Type = 0;
};

struct SP_UI_HIDE_FLAG : Packet<PROTOCOL::SM_UI_HIDE_FLAG> {
  uint32_t _ui32UIType = 0;
  uint32_t _ui32Flag = 0;

  enum enum_UI_HIDE {
    CashShop = 1,
    Transform,
    Suho,
    EightStone,
    Quest,
    Mission,
    PVPBook,
    NPCBook,
    ItemBook,
    Dungeon,
    BangPa,
    Exchange,
    Make,
    Cook,
    Ranking,
    Camp,
    Mail,
    Event,
    GyeongMaek,
    Castle,
    Request,
    Awake,
    Awake_Active
  };
};

struct SP_ERROR_MSG : Packet<PROTOCOL::SM_ERROR_MSG> {
  int32_t _i32ErrorNum = 0;
};

struct CP_LOGIN_READY_QUEUE : Packet<PROTOCOL::CM_LOGIN_READY_QUEUE> {
  int32_t i32Type = 0;
};

struct SP_LOGIN_READY_QUEUE : Packet<PROTOCOL::SM_LOGIN_READY_QUEUE> {
  int32_t i32Result = 0;
  int32_t i32Type = 0;
  int32_t i32QueueNumber = 0;
};

struct SP_USER_CHARSELECT_OUT : Packet<PROTOCOL::SM_USER_CHARSELECT_OUT> {};

struct CP_UI_OPEN : Packet<PROTOCOL::CM_UI_OPEN> {
  int32_t i32UINumber = 0;
};

struct SP_UI_OPEN : Packet<PROTOCOL::SM_UI_OPEN> {
  int32_t i32Result = 0;
  int32_t i32UINumber = 0;
};

struct SP_UI_LOCK : Packet<PROTOCOL::SM_UI_LOCK> {
  int32_t i32Type = 0;
  int32_t i32UINumber = 0;
};

struct SP_LOGIN_UI_LOCK : Packet<PROTOCOL::SM_LOGIN_UI_LOCK> {
  Array<Bool32, 200> bUILockArray;
};

struct CP_REQUEST_ACCOUNT_SMS : Packet<PROTOCOL::CM_REQUEST_ACCOUNT_SMS> {};

struct SP_REQUEST_ACCOUNT_SMS : Packet<PROTOCOL::SM_REQUEST_ACCOUNT_SMS> {
  int32_t i32Result = 0;
};

struct CP_CHARACTER_MAKEABLE : Packet<PROTOCOL::CM_CHARACTER_MAKEABLE> {};

struct SP_CHARACTER_MAKEABLE : Packet<PROTOCOL::SM_CHARACTER_MAKEABLE> {
  int32_t i32Result = 0;
};
