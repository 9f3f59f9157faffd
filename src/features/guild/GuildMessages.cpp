#include "features/guild/GuildMessages.h"

#include "core/Buffs.h"
#include "core/Castles.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/ScreenHooks.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/TextChecks.h"
#include "core/WordParticles.h"
#include "data/ENUM_ALL_ERROR.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/guild/TextData_MunpaMission.h"
#include "features/castle/CastleProcess.h"
#include "features/guild/MunpaInfoCon.h"
#include "features/guild/MunpaListCon.h"
#include "features/quests/QuestTapCon.h"
#include "net/Handler.h"
#include "net/Once.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_Input.h"
#include "ui/hud/HudPanel.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

State<GuildHistory> GameMain::MunpaHistory = fresh;
State<OrderedMap<uint32_t, MunpaData>> GameMain::dicRankMunpaData = fresh, GameMain::dicRecommendMunpaData = fresh,
                                       GameMain::dicSearchMunpaData = fresh, GameMain::dicApplyMunpaData = fresh;

namespace {
using namespace NetworkProcess;
using Class = MunpaMemberClass;
const net::Handler onAct(&ReceiveMunpa), onStorage(&ReceiveMunpaStorage), onContribution(&ReceiveMunpaContribute);
const net::Reply onMake(&ReceiveMunpaMake), onText(&ReceiveMunpaSetStr), onList(&ReceiveMunpaList),
    onInfo(&ReceiveMunpaInfo), onMembers(&ReceiveMunpaMemberList), onLog(&ReceiveMunpaLog),
    onRequests(&ReceiveMunpaRequestList), onIntro(&ReceiveMunpaIntro), onName(&ReceiveMunpaNameChange);

const net::Before actWords(+[](const SP_Munpa& reply) { Log::log("SM_MUNPA : {} / {}", reply.iType, reply.iResult); });
const net::Before listWords(+[](const SP_Munpa_List& reply) {
  Log::log("SM_MUNPA_LIST : {} / {}", reply.iType, reply.iResult);
  std::set<uint32_t> uniques;
  std::set<std::string> names;
  for (const MunpaList& one : reply.MunpaList) {
    const std::string name = one.name;
    if (!name.empty() && name != "0" && !names.insert(name).second) Log::log("SameNameKey : {}", name);
    if (one.uMUnique != 0 && !uniques.insert(one.uMUnique).second) Log::log("SameUniqueKey : {}", one.uMUnique);
  }
});

enum Badge { JoinRequests = 1, Attendance = 3 };

// Replies don't say whom they concern.
struct Asked {
  GuildAct type{};
  uint32_t who = 0;
  int value = 0, more = 0;
  std::string text;
};
State<std::deque<Asked>> underway = fresh;
State<std::deque<std::string>> textsUnderway = fresh;  // introductions and notices
State<std::string> changeName = fresh;                 // the guild's new one, while it is asked for
const net::After onNewLine(+[](const SP_Connected&) {  // what was asked on the old one isn't answered any more
  underway.clear();
  textsUnderway.clear();
});

std::optional<Asked> answered(GuildAct type) {  // the oldest of its kind, also when it was refused
  if (type == GuildAct::Exiled) type = GuildAct::Exile;
  const auto it = std::find_if(underway.begin(), underway.end(), [=](const Asked& one) { return one.type == type; });
  if (it == underway.end()) return {};
  const Asked one = *it;
  underway.erase(it);
  return one;
}

uint32_t bits(uint32_t word, uint32_t mask, int shift) { return GameMain::GetOut_InBits(word, mask, shift); }

void become(Munpa_Info its, Class rank) {
  PC* me = FieldObjectManage::GetMyPC();
  if (!me) return;
  its.iclass = int(rank);
  me->setGuild(its);
  me->SetNameColor();
  FieldObjectManage::PCMunpaIconUpdate();  // those of his guild are his friends
}
void leave() {
  for (auto* guilds : {&GameMain::dicAllianceMunpaData, &GameMain::dicEnemyMunpaData, &GameMain::dicRequestMunpaData})
    guilds->clear();
  GameMain::dicMunpaMemberData.clear();
  GameMain::dicMunpaRequestData.clear();
  GameMain::dicMunpaBuff.clear();
  GameMain::dic_bangpaBuff.clear();
  GameMain::_Dic_MunpaBuffActive.clear();
  auto& bought = TextDataHolder::GetTextData_BangpaBuffInfo();
  for (auto* buffs : {&bought.m_dicApplyBuff, &bought.m_dicApplyBuff_Auction}) buffs->clear();
  PlayData::buffsChanged.tell();
  GameMain::MyMunpa = {};
  GameMain::MunpaHistory = {};
  GameMain::munpa_Contribute = 0;
  TextDataHolder::GetTextData_MunpaMission().forgetPlayer();
  GameMain::dicQuest_Munpa_New.clear();
  QuestTapCon::Update_QuestCon();
  BadgeManager_New::forgetGuild();
  become({}, Class::Member);
}

// From the hiring of mercenaries to the end of the war a castle's owner and challenger keep their people.
bool isBesieged(int castle) {
  constexpr int mainCastle = 1;
  const auto on = [](const CastleProcess& its) { return its.CastleState >= enum_CastleState::MercenaryRecruit; };
  return castle == mainCastle ? on(GameMain::CastleProcess) || on(GameMain::CastleProcess_World)
                              : on(GameMain::CastleProcess_StrongPoint);
}
bool siegeForbids(GuildAct type, uint32_t target) {
  const uint32_t guild = type == GuildAct::Join ? target : guild::myUnique();
  switch (type) {
    case GuildAct::Join:
    case GuildAct::ChangeClass:
    case GuildAct::Approve:
    case GuildAct::Exile:
    case GuildAct::Dissolve:
    case GuildAct::Leave: break;
    default: return false;
  }
  return guild != 0 && std::any_of(GameMain::dic_Castle.begin(), GameMain::dic_Castle.end(), [=](const auto& one) {
           const auto& [castle, its] = one;
           return isBesieged(castle) &&
                  (its.m_MunpaSimpleInfo.uMUnique == guild || its.m_MunpaSimpleInfo_Challenge.uMUnique == guild);
         });
}

MunpaData dataOf(const MunpaList& one) {
  return {.munpaUnique = one.uMUnique,
          .name = one.name,
          .masterName = one.masterName,
          .intro = one.intro,
          .markIDX = one.markIDX,
          .lv = int(bits(one.uMunpaInfo, 255, 0)),
          .exp = one.exp,
          .set = int(bits(one.uMunpaInfo, 3, 16)),
          .memberCnt = int(bits(one.uMunpaInfo, 255, 8)),
          .iMunpaStation = one._i32StationNumber};
}

void askAboutGuild() {  // of his own accord
  NetworkMain::SendPacket(CP_Munpa_Info{});
  UIManager::UILock_Hold(UILock::GetMunpaInfo);
  NetworkMain::SendPacket(CP_Munpa_Member_List{});
  UIManager::UILock_Hold(UILock::GetMunpaMemberList);
}
// Another officer has taken him in, or given the guild a new look or him a new rank: with it comes and goes what he may
// do.
const net::After onOwnGuild(+[](const SP_Munpa_Appear& news) {
  if (!FieldObjectManage::isMe(news.uUnique) || !guild::mine()) return;
  const Munpa_Info& its = news._Munpa_Info;
  if (its.munpaUnique == GameMain::MyMunpa.munpaUnique) {
    GameMain::MyMunpa.name = its.munpaName;
    GameMain::MyMunpa.markIDX = its._stMunpaSYMBOLInfo;
    redrawGuild();
  }
  const MunpaMemberData* const me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique);
  if (me && me->mClass == int(guild::myClass())) return;
  askAboutGuild();
  if (guild::officer()) badges::askForJoinRequests();
});

// On entry, for the marks and for whoever asks who is in the player's guild.
struct OwnGuild : HudPanel {
  void OnWorldEntered() override {
    if (!guild::mine()) return;
    askAboutGuild();
    NetworkMain::SendPacket(CP_BANGPA_MISSION_LIST{});  // those that he has accepted stand beside his quests
    UIManager::UILock_Hold(UILock::None);
  }
  void OnMapEntered() override {  // he may have been exiled while his line was down
    if (!guild::mine() && GameMain::MyMunpa.munpaUnique != 0) leave();
  }
};
HUD_PANEL(OwnGuild, "", 94)
}  // namespace

void screen::memberRenamed(const SP_ChangeUserAppear& who) {
  const std::string name = who.m_strChangeName;
  if (MunpaMemberData* member = GameMain::dicMunpaMemberData.find(who.m_dwCharUnique)) {
    if (GameMain::MyMunpa.masterName == member->name) GameMain::MyMunpa.masterName = name;
    member->name = name;
  }
  if (MunpaRequestData* one = GameMain::dicMunpaRequestData.find(who.m_dwCharUnique)) one->name = name;
  redrawGuild();
}

void guild::aNewDay() {
  if (!mine()) return;
  if (auto* screen = shown<UICon_Munpa>()) screen->attendanceAsked = false;
  askAboutGuild();
}
void badges::askForJoinRequests() {
  NetworkMain::SendPacket(CP_Munpa_Request_List{});
  UIManager::UILock_Hold(UILock::GetMunpaRequestList);
}
void badges::contributionsChanged() {
  if (shown<UICon_Munpa>()) NetworkMain::GetMunpaContribute();
}

// --- who the player is in it

bool guild::mine() { return myUnique() != 0; }
uint32_t guild::myUnique() { return player::guild().MunpaUnique; }
Class guild::myClass() { return Class(player::guild().iClass); }
bool guild::officer() { return mine() && (myClass() == Class::Master || myClass() == Class::ViceMaster); }

OrderedMap<uint32_t, MunpaData>& guild::listOf(MunpaListType type) {
  switch (type) {
    case MunpaListType::Rank: return GameMain::dicRankMunpaData;
    case MunpaListType::Recommend: return GameMain::dicRecommendMunpaData;
    case MunpaListType::Search: return GameMain::dicSearchMunpaData;
    default: return GameMain::dicApplyMunpaData;
  }
}
void guild::askWords(const Component& owner, std::string_view title, std::string_view hint,
                     std::function<void(const std::string&)> entered, int most) {
  askText(owner, title, hint, std::move(entered));
  withScreen<UICon_ConfirmWin_Input>([most](auto& window) { window.InputField_Input.limit(most); });
}
std::string guild::className(int memberClass) {
  constexpr const char* keys[] = {"UI.MUNPA.User", "UI.MUNPA.Captin", "UI.MUNPA.SubCaptain", "UI.MUNPA.JanRo"};
  return memberClass >= 0 && memberClass < int(std::size(keys)) ? tr(keys[memberClass]) : "";
}
const _TextData_MunpaLevelInfo& guild::levelRow(int level) {
  const auto& rows = TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo;
  const auto* row = rows.find(level);
  return row ? *row : rows.at(1);
}

// --- requests

void NetworkMain::GetMunpaList(MunpaListType iType, int iSetting, const std::string& strSearch) {
  request(UILock::GetMunpaList, CP_Munpa_List{.strSearch = strSearch, .iType = int(iType), .iSetting = iSetting});
}
void NetworkMain::GetMunpaMemberList() { request(UILock::GetMunpaMemberList, CP_Munpa_Member_List{}); }
void NetworkMain::GetMunpaContribute() {
  if (guild::mine()) SendPacket(CP_MUNPACONTRIBUTE{});
}
void NetworkMain::GetMunpaRequestList() { request(UILock::GetMunpaRequestList, CP_Munpa_Request_List{}); }
void NetworkMain::MunpaIntroView(uint32_t unique) {
  request(UILock::MunpaIntroView, CP_Munpa_Intro{.uUnique = unique});
}
void NetworkMain::MunpaProcess(uint32_t unique, GuildAct type, int var1, int var2, const std::string& msg) {
  if (siegeForbids(type, unique)) return;
  if (!msg.empty() && GameMain::CheckProhibitWords(msg, false)) return toast(tr("UI.Mail.System.ForbiddenWord"));
  const CP_Munpa act{.uUnique = unique, .iType = int(type), .iVar1 = var1, .iVar2 = var2, .strMsg = msg};
  if (unique == 0)  // what he gives or sets he may well mean twice
    SendPacket(act);
  else if (!net::sendOnce(act))
    return;
  Log::log("CM_MUNPA : {} / {} / {} / {} / {}", unique, int(type), var1, var2, msg);
  underway.push_back({type, unique, var1, var2, msg});
}
void NetworkMain::MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx,
                                  int setting, uint32_t partisan) {
  Log::log("CM_MUNPA_MAKE : {} / {}", name, setting);
  request(
      UILock::MunpaFoundation,
      CP_Munpa_Make{.partisan = partisan, .strName = name, .strIntro = intro, .iMarkIDX = midx, .iSetting = setting});
}
void NetworkMain::GetMunpaInfo(int iType) { request(UILock::GetMunpaInfo, CP_Munpa_Info{.iType = iType}); }
void NetworkMain::MunpaIntroNotice(int type, const std::string& strNotice) {
  textsUnderway.push_back(strNotice);
  request(UILock::MunpaIntroNotice, CP_Munpa_Set_Str{.iType = type, .strNotice = strNotice});
}
void NetworkMain::GetMunpaHistory() { request(UILock::GetMunpaHistory, CP_Munpa_Log{}); }
void NetworkMain::SendMunpaNameChange(const std::string& name, int type) {
  constexpr int takes = 1;
  Log::log("CM_MUNPA_NAME_CHANGE : {} / {}", type, name);
  changeName = name;
  const CP_MUNPA_NAME_CHANGE wish{._i32Type = type, ._wcChangeName = name};
  type == takes ? SendPacket(wish) : request(UILock::ItemUse, wish);
}

// --- acts of members and of who wants to be one

namespace {
void classChanged(const Asked& asked) {
  MunpaMemberData* member = GameMain::dicMunpaMemberData.find(CharId(asked.who));
  if (member) member->mClass = asked.value;
  const bool handsOver = Class(asked.value) == Class::Master;
  if (!handsOver && (guild::master() || Class(asked.value) != Class::ViceMaster)) return;
  if (handsOver) {  // a guild has one master: he is a plain member now, and others may have been told already
    FieldObjectManage::myPC->munpaInfo.iClass = int(Class::Member);
    if (MunpaMemberData* me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique)) me->mClass = int(Class::Member);
    if (member) GameMain::MyMunpa.masterName = member->name;
    GameMain::dicMunpaRequestData.clear();
    BadgeManager_New::Update_Munpa(JoinRequests, false);  // they are the new master's to answer
  }
  // Whether a deputy who names another one stays a deputy is the server's to say.
  NetworkMain::GetMunpaInfo(0);
  NetworkMain::GetMunpaMemberList();
}
void requestAnswered(const Asked& asked, bool approved) {
  const MunpaRequestData who = GameMain::dicMunpaRequestData.get(CharId(asked.who));
  GameMain::dicMunpaRequestData.erase(CharId(asked.who));
  if (GameMain::dicMunpaRequestData.empty()) BadgeManager_New::Update_Munpa(JoinRequests, false);
  if (approved) toastGood(tr("UI.Bangpa.Alarm.MSG7", {{"<USER_NAME>", who.name}}));
}
void applied(uint32_t guild) {
  if (guild::mine()) return;  // he was let in at once
  toast(tr("UI.Bangpa.Alarm.MSG2"));
  for (MunpaListType type : {MunpaListType::Recommend, MunpaListType::Rank, MunpaListType::Search})
    if (const MunpaData* its = guild::listOf(type).find(guild)) GameMain::dicApplyMunpaData.add(guild, *its);
}
void refused(int result) {
  constexpr int tooYoung = 12, mustWait = -11, waitsADay = 193;
  if (result == tooYoung) return toast("문파 창설 후 24시간이 지나야 해산이 가능합니다.");
  failed(result == mustWait ? waitsADay : result);
}
void donated(int times) {
  int& left = GameMain::MyMunpa.iRemainDonateCnt;
  left = std::max(0, left - times);
  if (shown<UICon_Munpa>()) NetworkMain::GetMunpaInfo(0);
}
}  // namespace

void NetworkProcess::ReceiveMunpa(const SP_Munpa& reply) {
  const GuildAct type{reply.iType};
  const bool unasked = type == GuildAct::Exile && reply.iResult == 0;
  const Asked asked = unasked ? Asked{} : answered(type).value_or(Asked{});
  if (reply.iResult != 0) return type == GuildAct::Attend ? void(failed(reply.iResult)) : MunpaError(reply.iResult);
  const bool member = guild::mine();
  switch (type) {
    case GuildAct::Settings:
      GameMain::MyMunpa.iMunpaJoinMethod = asked.value;
      GameMain::MyMunpa.iMunpaRecruit = asked.more;
      toastGood("문파 설정이 변경되었습니다.");
      break;
    case GuildAct::Attend: guild::attended(); break;
    case GuildAct::Donate:
      donated(1);
      if (auto* screen = shown<UICon_Munpa>()) screen->panel<MunpaInfoCon>()->ClickDonate();  // has he room for more?
      break;
    case GuildAct::DonateSeveral: donated(asked.more); break;
    case GuildAct::ChangeClass: classChanged(asked); break;
    case GuildAct::Greet:
      if (MunpaMemberData* me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique)) me->msg = asked.text;
      break;
    case GuildAct::Approve:
    case GuildAct::Reject: requestAnswered(asked, type == GuildAct::Approve); break;
    case GuildAct::Join: applied(asked.who); break;
    case GuildAct::Withdraw:
      GameMain::dicApplyMunpaData.erase(asked.who);
      if (!member) toast(tr("UI.Bangpa.Alarm.MSG3"));
      break;
    case GuildAct::Rejected: GameMain::dicApplyMunpaData.erase(reply._Munpa_Info.munpaUnique); break;
    case GuildAct::Accepted:
      GameMain::dicApplyMunpaData.clear();
      become(reply._Munpa_Info, Class::Member);
      break;
    case GuildAct::Exiled: GameMain::dicMunpaMemberData.erase(CharId(asked.who)); break;
    case GuildAct::Exile:
    case GuildAct::Dissolve:
    case GuildAct::Leave: leave(); break;
    default: break;
  }
  redrawGuild();
}

void NetworkProcess::MunpaError(int result) {
  constexpr int saysAll[] = {174, 175, 176, 178, 180, 184, 193, 205};
  refused(result);
  if (std::find(std::begin(saysAll), std::end(saysAll), result) != std::end(saysAll)) return;
  if (auto* screen = shown<UICon_Munpa>()) screen->UpdateMunpa();  // something is no longer as it showed
}

void NetworkProcess::ReceiveMunpaMake(const SP_Munpa_Make& reply) {
  if (reply.iResult != 0) return refused(reply.iResult);  // what he has written stays
  become(reply._Munpa_Info, Class(reply._Munpa_Info.iclass));
  redrawGuild();
}

// --- what the server tells of guilds

void NetworkProcess::ReceiveMunpaInfo(const SP_Munpa_Info& reply) {
  constexpr int noGuild = 7;
  if (reply.iResult == noGuild) {
    if (guild::mine()) leave();
    return redrawGuild();
  }
  if (reply.iResult != 0) return;
  const uint32_t counts = reply.uMunpaInfo1, more = reply.uMunpaInfo2;
  GameMain::munpa_Dia = int(reply.uMunpaDia);
  GameMain::munpa_Coin = reply.uMunpaCoin;
  GameMain::munpa_Level = std::max(1, int(bits(more, 255, 0)));
  MyMunpaData& its = GameMain::MyMunpa;
  its = {};
  its.munpaUnique = reply.uMyMunpaUnique;
  its.name = reply.strName;
  its.masterName = reply.strMasterName;
  its.intro = reply.strIntro;
  its.notice = reply.strNotice;
  its.markIDX = reply.iMunpaMark;
  its.lv = GameMain::munpa_Level;
  its.exp = reply.iExp;
  its.camp = reply.iDisposition;
  its.iMunpaStation = reply._i32StationNumber;
  its.stationUntil = reply._dwStationResetTime;
  its.uMyMunpaRank = int(bits(counts, 255, 0));
  its.memberCnt = int(bits(counts, 255, 8));
  its.iYesterdayAttCnt = int(bits(counts, 255, 16));
  its.iTodayAttCnt = int(bits(counts, 255, 24));
  its.bMyTodayAtt = bits(more, 1, 12) == 1;
  its.iMunpaJoinMethod = int(bits(more, 1, 13));
  its.iMunpaRecruit = int(bits(more, 1, 14));
  its.iRemainDonateCnt = int(bits(more, 127, 16));
  if (PC* me = FieldObjectManage::GetMyPC()) me->munpaInfo.iClass = int(bits(more, 15, 8));
  BadgeManager_New::Update_Munpa(Attendance, !its.bMyTodayAtt);
  if (!guild::officer()) BadgeManager_New::Update_Munpa(JoinRequests, false);
  if (auto* screen = shown<UICon_Munpa>(); screen && !its.bMyTodayAtt && !std::exchange(screen->attendanceAsked, true))
    NetworkMain::MunpaProcess(0, GuildAct::Attend);
  redrawGuild();
}

void NetworkProcess::ReceiveMunpaMemberList(const SP_Munpa_Member_List& reply) {
  if (reply.iResult != 0) return;
  auto& members = GameMain::dicMunpaMemberData;
  members.clear();
  for (const MunpaMemberList& one : reply.MunpaMemberList) {
    if (one.uCUnique == 0) continue;
    const uint32_t word = one.uMemberInfo;
    members.add(one.uCUnique, {.uCUnique = one.uCUnique,
                               .name = one.name,
                               .mClass = int(bits(word, 15, 0)),
                               .iPcindex = int(bits(word, 255, 10)),
                               .mJob = int(bits(word, 15, 4)),
                               .mSex = int(bits(word, 1, 9)),
                               .bAccess = bits(word, 1, 8) == 1,
                               .contribution = int(one.uContribution),
                               .WeeklyContribution = int(one.uWeeklyContribution),
                               .uLastLogoutT = one.uLastLogOutTimeStamp,
                               .msg = one.msg,
                               .iMyeonghoIndex = int(one._uint32_MyeonghoIndex)});
  }
  redrawGuild();
}

void NetworkProcess::ReceiveMunpaRequestList(const SP_Munpa_Request_List& reply) {
  if (reply.iResult != 0) return;
  auto& requests = GameMain::dicMunpaRequestData;
  requests.clear();
  for (const MunpaRequestList& one : reply.MunpaRequestList)
    if (one.uCUnique != 0)
      requests.add(one.uCUnique, {one.uCUnique, one.lv, one.pcindex, one.job, one.sex, one.name, one.msg});
  BadgeManager_New::Update_Munpa(JoinRequests, !requests.empty());
  redrawGuild();
}

void NetworkProcess::ReceiveMunpaList(const SP_Munpa_List& reply) {
  if (reply.iResult == int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_MUNPA_LIST_STR_ERROR)) failed(reply.iResult);
  if (reply.iResult != 0) return;
  const MunpaListType type{reply.iType};
  if (type < MunpaListType::Rank || type > MunpaListType::Apply) return;
  auto& guilds = guild::listOf(type);
  if (type != MunpaListType::Rank) guilds.clear();  // the ranking grows with each answer
  for (const MunpaList& one : reply.MunpaList) {
    if (one.uMUnique == 0 && type == MunpaListType::Rank) break;
    if (one.uMUnique != 0 && !guilds.add(one.uMUnique, dataOf(one)) && type == MunpaListType::Rank)
      guilds.set(one.uMUnique, dataOf(one));
  }
  auto* screen = shown<UICon_Munpa>();
  screen && type == MunpaListType::Search ? screen->panel<MunpaListCon>()->showFound() : redrawGuild();
}

void NetworkProcess::ReceiveMunpaIntro(const SP_Munpa_Intro& reply) {
  if (reply.iResult != 0) return;
  const std::string intro = GameMain::RichTextChange(reply.strIntro.str());
  tell(Question{.text = intro.empty() ? "없음" : intro,
                .title = tr("UI.BANPA.EXPLAIN.TEXT", {{"<BANGPA_NAME>", reply.strName}}),
                .yes = tr("UI.Confirm.Close")});
}

void NetworkProcess::ReceiveMunpaSetStr(const SP_Munpa_Set_Str& reply) {
  constexpr int introduction = 1, notice = 2;
  const std::string text = textsUnderway.empty() ? "" : textsUnderway.front();
  if (!textsUnderway.empty()) textsUnderway.pop_front();
  if (reply.iResult != 0) return;
  if (reply.iType == introduction) {
    GameMain::MyMunpa.intro = text;
    toastGood("문파 소개글이 변경되었습니다.");
  } else if (reply.iType == notice) {
    GameMain::MyMunpa.notice = text;
    toastGood("문파 공지가 변경되었습니다.");
    if (auto* screen = shown<UICon_Munpa>()) screen->panel<MunpaInfoCon>()->Control_ChangeNotice->Close();
  } else {
    Log::error("MunpaIntroNotiveResult 지정안된 타입 값{}", reply.iType);
  }
  redrawGuild();
}

void NetworkProcess::ReceiveMunpaStorage(const SP_Munpa_Storage& news) {
  GameMain::munpa_Dia = int(news.uMunpaDia);
  GameMain::munpa_Coin = news.uMunpaCoin;
  redrawGuild();
}
void NetworkProcess::ReceiveMunpaContribute(const SP_MUNPACONTRIBUTE& news) {
  GameMain::munpa_Contribute = news._ui64MunpaContribute;
  if (MunpaMemberData* member = GameMain::dicMunpaMemberData.find(news._ui64CharUnique)) {
    member->contribution = int(news._ui64CharContribute);
    member->WeeklyContribution = int(news._ui64CharWeekContribute);
  }
  redrawGuild();
}
void NetworkProcess::ReceiveMunpaLog(const SP_Munpa_Log& reply) {
  GuildHistory& history = GameMain::MunpaHistory;
  history = {.until = GameMain::GetTImestampNowRealTime() + 1200};
  for (const MunpaLog& one : reply.MunpaLog)
    if (one.time != 0) history.events.push_back(one);
  for (const stMunpaKillList& one : reply.killLog)
    if (one.ui32TimeStamp != 0) history.fights.push_back(one);
  if (auto* screen = shown<UICon_Munpa>()) screen->panel<MunpaInfoCon>()->Control_History->Open();
}

void NetworkProcess::ReceiveMunpaNameChange(const SP_MUNPA_NAME_CHANGE& reply) {
  enum { IsFree, Taken };
  constexpr int64_t price = 5'000'000;
  if (failed(reply._i32Result)) return;
  auto* screen = shown<UICon_Munpa>();
  if (reply._i32Type == IsFree && screen) {
    const std::string name = changeName;
    UIManager::ConfirmWin_Cost(
        "문파명 변경", price, "보유 문파 엽전", GameMain::munpa_Coin,
        Asker(*screen).hears([name](bool yes) { NetworkMain::SendMunpaNameChange(name, yes ? 1 : 2); }),
        withParticles("문파명을 " + name + "(으)로 변경하시겠습니까?"), enum_CostType::Coin, enum_CostType::Coin);
  } else if (reply._i32Type == Taken) {
    const std::string name = reply._wcChangeName.empty() ? std::string(changeName) : std::string(reply._wcChangeName);
    GameMain::MyMunpa.name = name;
    if (PC* me = FieldObjectManage::GetMyPC()) me->munpaInfo.MunpaName = name;
    toastGood("문파명이 변경되었습니다.");
    redrawGuild();
  }
}
