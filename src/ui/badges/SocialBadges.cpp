#include "ui/badges/SocialBadges.h"

#include "core/Friends.h"
#include "core/Guild.h"
#include "core/PlayData.h"
#include "core/Skills.h"
#include "data/settings/TextData_Define.h"
#include "data/skills/TextData_SKillInfo.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/Hooks.h"
#include "ui/framework/UIManager.h"

namespace BadgeManager_New {
State<bool> _bBadge_Munpa_Request_Join = fresh, _bBadge_Munpa_Request_Alliance = fresh,
            _bBadge_Munpa_Need_Attendance = fresh, _bBadge_Munpa_Need_Mission = fresh, _bBadge_Munpa_Donation = fresh;
State<bool> _b_MailBadgeCheck_Mail = fresh, _b_MailBadgeCheck_Note = fresh;
State<OrderedMap<enum_ChatType, bool>> _Dic_ChatType_Onoff = fresh;
State<bool> _bIsHasTradeSellResult_Local = fresh, _bIsHasTradeSellResult_World = fresh;
State<OrderedMap<uint32_t, bool>> Dic_MyKillingBadge = fresh, Dic_MyDeadBadge = fresh;
State<OrderedMap<int, bool>> Dic_SkillBadge = fresh;
State<std::vector<int>> List_SkillBadgeIndex = fresh;
State<bool> bChatCheck = fresh;
}  // namespace BadgeManager_New

namespace {
using Icon = enum_MenuIcon_New;
using K = enum_UICon;
constexpr int master = 1, viceMaster = 2;  // ranks in a guild
constexpr int lastLevelToRaise = 9;        // of a skill

bool* guildMark(int type) {
  switch (type) {
    case 1: return &BadgeManager_New::_bBadge_Munpa_Request_Join;
    case 2: return &BadgeManager_New::_bBadge_Munpa_Request_Alliance;
    case 3: return &BadgeManager_New::_bBadge_Munpa_Need_Attendance;
    case 4: return &BadgeManager_New::_bBadge_Munpa_Need_Mission;
    case 5: return &BadgeManager_New::_bBadge_Munpa_Donation;
    default: return nullptr;
  }
}

// Only those who may answer a request are told of it.
bool concerns(int type, int rank) {
  if (type == 1) return rank == master || rank == viceMaster;
  return type != 2 || rank == master;
}

bool allianceAsks() {
  const auto& requests = GameMain::dicRequestMunpaData;
  return std::any_of(requests.begin(), requests.end(), [](const auto& guild) { return guild.second.iType == 1; });
}

bool canBeUnread(enum_ChatType type) {
  return type == enum_ChatType::Whisper || type == enum_ChatType::GwangSalJaAlram || type == enum_ChatType::Monkey;
}
void updateChatIcon() {
  const auto& channels = BadgeManager_New::_Dic_ChatType_Onoff;
  BadgeManager_New::OnOffMeNuIcon(
      Icon::Chat, std::any_of(channels.begin(), channels.end(), [](const auto& row) { return row.second; }));
}

}  // namespace

void BadgeManager_New::updateSkillIcon() {
  const auto canRise = [](const auto& skill) { return skill.second.iSkillLevel <= lastLevelToRaise; };
  OnOffMeNuIcon(Icon::Skill, PlayData::_Stat.BonusSkillPoint < 1
                                 ? !Dic_SkillBadge.empty()
                                 : std::any_of(GameMain::holdSkill.begin(), GameMain::holdSkill.end(), canRise));
}

void BadgeManager_New::Update_Munpa(int type, bool IsOn) {
  const auto guild = badges::munpaInfo();
  bool* mark = guildMark(type);
  if (!guild || guild->MunpaUnique == 0 || !mark) return;
  if (!IsOn)
    *mark = type == 2 && guild->iClass == master && allianceAsks();
  else if (concerns(type, guild->iClass))
    *mark = true;
  redraw(K::UICon_Munpa);
  OnOffMeNuIcon(Icon::Guild, _bBadge_Munpa_Request_Join || _bBadge_Munpa_Request_Alliance ||
                                 _bBadge_Munpa_Need_Attendance || _bBadge_Munpa_Need_Mission || _bBadge_Munpa_Donation);
}

void BadgeManager_New::forgetGuild() {
  for (int type = 1; bool* mark = guildMark(type); ++type) *mark = false;
  redraw(K::UICon_Munpa);
  OnOffMeNuIcon(Icon::Guild, false);
}

void BadgeManager_New::Update_Munpa_New(int type, bool IsOn) {
  const auto guild = badges::munpaInfo();
  if (IsOn && (!guild || guild->MunpaUnique == 0 || guild->iClass == 0)) return;
  if (type == 2) _bBadge_Munpa_Request_Alliance = allianceAsks();
  if (type == 0) _bBadge_Munpa_Request_Join = IsOn;
  OnOffMeNuIcon(Icon::Guild, IsOn);
  redraw(K::UICon_Munpa);
}

void BadgeManager_New::Update_Mail(int type, bool IsOn, bool NeedUpdate) {
  if (type == 1) _b_MailBadgeCheck_Mail = IsOn;
  if (type == 2) _b_MailBadgeCheck_Note = IsOn;
  if (NeedUpdate) redraw(K::UICon_Mail);
  OnOffMeNuIcon(Icon::Mail, _b_MailBadgeCheck_Note || _b_MailBadgeCheck_Mail);
}

void BadgeManager_New::Update_Friend() {
  OnOffMeNuIcon(Icon::Friend, !GameMain::dic_FriendAccept_New.empty());
  redrawKnown(K::UICon_Friend);
}
void BadgeManager_New::CheckFriend(int receiveCnt) {
  OnOffMeNuIcon(Icon::Friend, receiveCnt > 0);
  redrawKnown(K::UICon_Friend);
}

// --- chat

void BadgeManager_New::Update_Chat(bool, int type) {
  const enum_ChatType channel = enum_ChatType(type);
  const bool inSight = UIManager::CheckUIActive(K::UICon_Chat) && badges::chatTabShows(type);
  const bool unread = canBeUnread(channel) && !inSight;
  _Dic_ChatType_Onoff[channel] = unread;
  if (unread) redrawKnown(K::UICon_Chat);
  updateChatIcon();
}
void BadgeManager_New::Update_Chat_Off(const OrderedMap<enum_ChatType, bool>& Dic_ChatType_Onoff) {
  for (const auto& [channel, shows] : Dic_ChatType_Onoff)
    if (shows) _Dic_ChatType_Onoff[channel] = false;
  redraw(K::UICon_Chat);
  updateChatIcon();
}
void BadgeManager_New::Update_Chat_Off(enum_ChatType ChatType_Onoff) { Update_Chat_Off({{ChatType_Onoff, true}}); }

// --- exchange, castle

void BadgeManager_New::Update_Exchange_Off(ZoneTab zoneTab) {
  (zoneTab == ZoneTab::World ? _bIsHasTradeSellResult_World : _bIsHasTradeSellResult_Local) = false;
  if (!_bIsHasTradeSellResult_Local && !_bIsHasTradeSellResult_World) OnOffMeNuIcon(Icon::Exchange, false);
}
void BadgeManager_New::Change_Trade_State(bool IsOn) { OnOffMeNuIcon(Icon::Exchange, IsOn); }

void BadgeManager_New::Update_Castle(bool IsOn) {
  const bool castles = TextDataHolder::GetTextData_Define().text("CastleOnOff") != "0";
  OnOffMeNuIcon(Icon::Castle, castles && IsOn);
  if (castles) redraw(K::UICon_Siege);
}

// --- fights

void BadgeManager_New::Update_PVPRecord(bool IsMyKill, uint32_t KillingTimeStamp) {
  (IsMyKill ? Dic_MyKillingBadge : Dic_MyDeadBadge).add(KillingTimeStamp, false);
  redraw(K::UICon_PVPBook);
  OnOffMeNuIcon(Icon::PVPBook, true);
}
void BadgeManager_New::Clear_PVPBook() {
  Dic_MyKillingBadge.clear();
  Dic_MyDeadBadge.clear();
  OnOffMeNuIcon(Icon::PVPBook, false);
}

// --- skills

void BadgeManager_New::SkillChange(int iType, int iSkill_Index) {
  constexpr int upgraded = 1, removed = 2;
  const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(iSkill_Index, -1);
  if (!skill || skill->_SkillBaseType == SkillBaseType::None) return;
  if (iType == upgraded && !GameMain::holdSkill.contains(iSkill_Index)) return;

  if (iType == removed) {
    if (Dic_SkillBadge.erase(iSkill_Index) && Dic_SkillBadge.empty()) updateSkillIcon();
    return Update_UICon_Skill();
  }
  bool* seen = Dic_SkillBadge.find(iSkill_Index);
  if (!seen)
    Dic_SkillBadge.add(iSkill_Index, false);
  else if (iType == upgraded)
    *seen = true;
  OnOffMeNuIcon(Icon::Skill, !Dic_SkillBadge.empty());
  Update_UICon_Skill();
}
void BadgeManager_New::Update_UICon_Skill() {
  for (K screen : {K::UICon_Skill, K::UICon_Mugong, K::UICon_Mugong_New}) redraw(screen);
}

void BadgeManager_New::ClearList_SkillBadge(const std::vector<int>& List_CheckedSkillIndex) {
  if (List_CheckedSkillIndex.empty() || Dic_SkillBadge.empty()) return;
  for (int skill : List_CheckedSkillIndex) Dic_SkillBadge.erase(skill);
  updateSkillIcon();
}
void BadgeManager_New::ClearList_SkillBadge() {
  List_SkillBadgeIndex.clear();
  OnOffMeNuIcon(Icon::Skill, false);
}

void BadgeManager_New::Update_CharInfo() { setCharInfoBadge(PlayData::_Stat.BonusStatPoint > 0); }
