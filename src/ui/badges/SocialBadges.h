#pragma once
#include "ui/widgets/ChatSetting.h"

NAMED_ENUM(ZoneTab, int, Local = 0, World = 1)  // the exchange at home, and where all servers meet

// Marks of the guild, the mail, friends, the chat, the exchange, the castle, fights, skills and the character.
namespace BadgeManager_New {
// --- guild; types: 1 join requests, 2 alliance requests, 3 attendance, 4 mission, 5 donation
extern State<bool> _bBadge_Munpa_Request_Join, _bBadge_Munpa_Request_Alliance, _bBadge_Munpa_Need_Attendance,
    _bBadge_Munpa_Need_Mission, _bBadge_Munpa_Donation;
void Update_Munpa(int type, bool IsOn);
void forgetGuild();                          // the player has left it
void Update_Munpa_New(int type, bool IsOn);  // 0 join requests, 2 alliance requests; the main screen's button follows

// --- mail; types: 1 mail, 2 notes
extern State<bool> _b_MailBadgeCheck_Mail, _b_MailBadgeCheck_Note;  // unread
void Update_Mail(int type, bool IsOn, bool NeedUpdate);

void Update_Friend();  // do others ask to be friends?
void CheckFriend(int receiveCnt);

// --- chat
extern State<OrderedMap<enum_ChatType, bool>> _Dic_ChatType_Onoff;                // unread
extern State<bool> bChatCheck;                                                    // none so far
void Update_Chat(bool IsOn, int type);                                            // a line came
void Update_Chat_Off(const OrderedMap<enum_ChatType, bool>& Dic_ChatType_Onoff);  // the tab that is read shows these
void Update_Chat_Off(enum_ChatType ChatType_Onoff);

// --- exchange: something was sold, at home or where all servers meet
extern State<bool> _bIsHasTradeSellResult_Local, _bIsHasTradeSellResult_World;
void Update_Exchange_Off(ZoneTab zoneTab);  // collected
void Change_Trade_State(bool IsOn);

void Update_Castle(bool IsOn);

// --- fights since the book was closed last
extern State<OrderedMap<uint32_t, bool>> Dic_MyKillingBadge, Dic_MyDeadBadge;
void Update_PVPRecord(bool IsMyKill, uint32_t KillingTimeStamp);
void Clear_PVPBook();

// --- skills; a row shows its mark while the value is false
extern State<OrderedMap<int, bool>> Dic_SkillBadge;
void SkillChange(int iType, int iSkill_Index);                              // 0 learnt, 1 upgraded, 2 removed
void ClearList_SkillBadge(const std::vector<int>& List_CheckedSkillIndex);  // looked at
void ClearList_SkillBadge();
extern State<std::vector<int>> List_SkillBadgeIndex;  // the screens' own, until they close
void Update_UICon_Skill();                            // all screens with skills

void updateSkillIcon();  // with points to spend only skills that can still take them count

void Update_CharInfo();  // are there points to spend?
}  // namespace BadgeManager_New
