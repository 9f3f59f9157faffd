#pragma once
#include "core/Hook.h"

// What the marks ask of features. Each says at start how it is done, with `Attach`.
namespace badges {
// --- the character
struct GuildPlace {
  uint32_t MunpaUnique = 0;  // 0: in no guild
  int iClass = 0;            // 0 member, 1 master, 2 vice master, 3 elder
};
inline Hook<std::optional<GuildPlace>()> munpaInfo{"PC.munpaInfo"};

// --- quests
inline Hook<int(int quest)> GetQuestState{"UICon_Quest.GetQuestState"};  // 1 can be accepted, 3 its goal is reached
void askForRequests();                                                   // the request board, all of it

// --- guild
void askForJoinRequests();
void contributionsChanged();  // the guild's window reads them again

// --- others
void updateMailPage(int page);  // 1 notes, 2 mail
inline Hook<bool()> prizesShow{"UICon_Event: its draw or exchange panel shows"};
inline Hook<void()> reopenAccessTime{"UICon_Event: the access-time panel, if it shows"};
void BossArea_Request_UserState();
bool seasonBookHasBadge();  // a monster of the season has a new grade
// Does the chat window's tab show this channel? None: its choice doesn't name it.
inline Hook<std::optional<bool>(int type)> chatTabShows{"UICon_Chat.S_CurSetting"};
}  // namespace badges
