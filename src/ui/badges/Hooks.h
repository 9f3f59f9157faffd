#pragma once
#include "core/Hook.h"

// What the marks ask of features. Two are seams: a mark's rules are tested without a character on a map and without the
// event screen.
namespace badges {
// --- the character
struct GuildPlace {
  uint32_t MunpaUnique = 0;  // 0: in no guild
  int iClass = 0;            // 0 member, 1 master, 2 vice master, 3 elder
};
inline Hook<std::optional<GuildPlace>()> munpaInfo{"PC.munpaInfo"};

// --- quests
int GetQuestState(int quest);  // 1 can be accepted, 3 its goal is reached
void askForRequests();         // the request board, all of it

// --- guild
void askForJoinRequests();
void contributionsChanged();  // the guild's window reads them again

// --- others
void updateMailPage(int page);  // 1 notes, 2 mail
inline Hook<bool()> prizesShow{"UICon_Event: its draw or exchange panel shows"};
void aNewDay();
void BossArea_Request_UserState();
bool seasonBookHasBadge();    // a monster of the season has a new grade
bool chatTabShows(int type);  // the chosen tab lists this channel

// --- what only the older main screen marks
void olderNews(int type);                            // of dungeons and mercenaries
void olderStart(bool attendance, bool mercenaries);  // with the character
}  // namespace badges
