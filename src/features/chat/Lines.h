#pragma once
#include "features/chat/Links.h"
#include "ui/widgets/ChatSetting.h"

NAMED_ENUM(enum_SystemChatType, int, System = 0, Unknown_Users_ItemBroadCast = 1, StatUp = 2, ToolTip = 3, Notice = 4,
           FriendConnect = 5, WatchConnect = 6, Notice_ManageMent = 7)

// One line of the chat, whether somebody said it or the game did.
struct Data_Chat {
  enum_ChatType iType = enum_ChatType::System;
  int iPcindex = 0;  // the speaker's model
  FieldId ui32CharFieldUnique;
  std::string strName, strChat;
  chat::Link link;           // none: only words
  bool isendOfRecv = false;  // of a whisper: the player heard it
  bool _IsVillain = false;
  std::string strTime;  // given when it is stored
};

namespace UIManager {
extern State<std::map<int, Data_Chat>> dic_ChatData;  // by key, which rises
extern State<std::vector<int>> list_ChatID;           // what the chosen tab shows, the newest first
void AddChatData(Data_Chat line);
void SetShowChatData(bool bChangeFilter);
std::string GetBaseSystemChatName(enum_SystemChatType type);
}  // namespace UIManager

namespace chat {
constexpr size_t LimitChatData = 200;  // lines of each channel, and of a tab
std::string GetChatColor(enum_ChatType channel);
std::string GetChatType(enum_ChatType channel);  // "[Guild] " in its colour; most have none
extern State<CharId> partner;                    // to whom the server passes whispers on; 0: nobody

struct Tag {
  std::string label, color;  // before a line's words, and theirs
};
using Tags = Tag (*)(enum_ChatType channel);
inline Tag tagOf(enum_ChatType channel) { return {GetChatType(channel), GetChatColor(channel)}; }
}  // namespace chat

namespace NetworkProcess {
void OnChat(Data_Chat line);  // what players may not or don't want to read is dropped
void SendChat(const std::string& strChat, enum_ChatType channel);
void SendGetWhisperUnique(const std::string& strName);  // the chat window hears whether he can be whispered to
void SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& name);
}  // namespace NetworkProcess
