#pragma once
#include "ui/widgets/ChatSetting.h"

NAMED_ENUM(enum_ChatSetting, int, Normal = 0, Server = 1, Local = 2, Guild = 3, World = 4, Party = 5, Whisper = 6,
           System = 7, BroadCast = 10, All = 101, Custum1 = 102, Custum2 = 103, Custum3 = 104)

// The chat's tabs. The chosen one decides what the window and the main screen show; the device remembers it, and the
// three that the player fills himself.
namespace chat {
constexpr size_t tabCount = 12;
enum_ChatSetting tabAt(size_t place);  // as they stand on the screen
std::string titleOf(enum_ChatSetting tab);
const ChatSetting& filterOf(enum_ChatSetting tab);
CustumChatSetting* customTab(enum_ChatSetting tab);  // none: it is one of the game's
void saveCustomTabs();

bool canBeRead(enum_ChatSetting tab);  // not without a party, a guild, or before he has filled it
enum_ChatSetting chosenTab();          // all, when his can't be read now
void chooseTab(enum_ChatSetting tab);
bool shows(enum_ChatType channel);

bool inParty();
bool inGuild();
}  // namespace chat
