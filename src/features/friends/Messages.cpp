// What the server tells of friends, of those to beware of and of those not to hear.
#include "core/ScreenChecks.h"
#include "core/ScreenHooks.h"
#include "core/ServerTime.h"
#include "features/chat/UICon_Chat.h"
#include "features/friends/Relations.h"
#include "features/friends/UICon_Confirm_CharSelect.h"
#include "features/friends/UICon_Friend.h"
#include "features/guild/UICon_Munpa.h"
#include "features/mail/UICon_Mail.h"
#include "net/Handler.h"
#include "net/packets/Player.h"
#include "net/packets/Social.h"
#include "ui/badges/SocialBadges.h"
#include "ui/hud/HudPanel.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using friends::People;

FriendData_New dataOf(const FriendInfo& info) {
  return {info.m_wszName, info.m_byType, PCJob_4725K(info.m_byJob), info.m_dwLogoutTime};
}
void fill(People& people, const auto& seats, std::optional<int> type = {}) {
  for (const FriendInfo& seat : seats)
    if (seat.uCUnique != 0 && (!type || seat.m_byType == *type)) people.add(seat.uCUnique, dataOf(seat));
}

void block(const UserBlockList& who) {
  const std::string name = who.m_wszName;
  if (name.empty() || !GameMain::dic_BlockUser_New.add(name, {who.uCUnique, PCJob_4725K(who.m_byJob)})) return;
  GameMain::dic_BlockUser_Friend.add(who.uCUnique, {.strName = name});
}

void redraw() {
  if (auto* card = shown<UICon_Confirm_CharSelect>()) card->SetButtonText();
  if (auto* screen = shown<UICon_Friend>()) screen->UiUpdate();
  if (auto* letters = shown<UICon_Mail>()) letters->showBlock();
  for (UserPanel* menu : Scenes::all<UserPanel>(false)) menu->SetText();
  redrawGuild();  // a friend isn't asked again
}

// Somebody joins a list or leaves one, and the player reads of it.
struct Change {
  People *joins, *leaves;
  const char* text;  // none: in silence
  void (*tell)(std::string_view text) = toastGood;
};
const Change* changeOf(int type) {
  People &all = GameMain::dic_Friend_New, &asked = GameMain::dic_FriendRequest_New,
         &asking = GameMain::dic_FriendAccept_New, &watched = GameMain::dic_Alert_New;
  static const std::map<int, Change> changes = {
      // by the player
      {1, {&asked, nullptr, "UI.FRIEND.RESULT.MSG.1"}},
      {2, {nullptr, &asked, "UI.FRIEND.RESULT.MSG.2", toast}},
      {3, {&all, &asking, "UI.FRIEND.RESULT.MSG.4"}},
      {4, {&watched, nullptr, "UI.FRIEND.RESULT.MSG.5", toast}},
      {5, {nullptr, &watched, "UI.FRIEND.RESULT.MSG.6"}},
      {6, {nullptr, &all, "UI.FRIEND.RESULT.MSG.7", toast}},
      {7, {nullptr, &asking, "UI.FRIEND.RESULT.MSG.3", toast}},
      // by others
      {100, {&all, &asked, "UI.FRIEND.RESULT.MSG.8"}},
      {101, {&asking, nullptr, "UI.FRIEND.RESULT.MSG.9"}},
      {102, {nullptr, &asking, "UI.FRIEND.RESULT.MSG.10"}},
      {103, {nullptr, &all, nullptr}},
      {108, {nullptr, &asked, "UI.FRIEND.RESULT.MSG.14"}},
  };
  const auto change = changes.find(type);
  return change == changes.end() ? nullptr : &change->second;
}
void apply(const Change& change, const FriendInfo& who) {
  std::string name = who.m_wszName;
  bool news = false;
  if (const FriendData_New* known = change.leaves ? change.leaves->find(who.uCUnique) : nullptr) {
    name = known->strName;
    news = !change.joins;
    change.leaves->erase(who.uCUnique);
  }
  if (change.joins && !change.joins->contains(who.uCUnique)) {
    change.joins->add(who.uCUnique, dataOf(who));
    news = true;
  }
  if (change.joins == &GameMain::dic_Friend_New)  // both may have asked
    for (People* requests : {&GameMain::dic_FriendRequest_New, &GameMain::dic_FriendAccept_New})
      requests->erase(who.uCUnique);
  if (news && change.text) change.tell(tr(change.text, {{"<USER_NAME>", name}}));
}

void tellOf(const char* greeting, const std::string& name, const SettingField& wish) {
  UIManager::AlramMessage(tr(greeting) + tr("UI.FRIEND.RESULT.MSG.12", {{"<USER_NAME>", name}}), wish.word, wish.shift,
                          false);
}
// Somebody signs in, which players who want to hear of it do, or out.
void signs(People& people, const FriendInfo& who, bool in, const char* greeting, const SettingField& wish) {
  FriendData_New* known = people.find(who.uCUnique);
  if (!known) return Log::warning("{} ({}) signs in or out and is on no list", who.m_wszName, who.uCUnique);
  known->uLogoutTime = in ? 0 : GameMain::GetTImestampNowRealTime();
  if (in) tellOf(greeting, known->strName, wish);
}

struct BlockList : HudPanel {
  void OnWorldEntered() override { NetworkMain::GetBlockList(); }
};
HUD_PANEL(BlockList, "", 93)

const net::Reply onList(&NetworkProcess::ReceiveFriendList), onBlocked(&NetworkProcess::ReceiveUserBlockList),
    onBlock(&NetworkProcess::ReceiveUserBlock);
const net::Handler onFriend(&NetworkProcess::ReceiveFriend);
}  // namespace

void NetworkProcess::ReceiveFriendList(const SP_Friend_List& list) {
  for (People* people : {&GameMain::dic_Friend_New, &GameMain::dic_FriendRequest_New, &GameMain::dic_FriendAccept_New,
                         &GameMain::dic_Alert_New})
    people->clear();
  constexpr int byPlayer = 1, byOthers = 2;
  fill(GameMain::dic_Friend_New, list.m_FriendInfo);
  fill(GameMain::dic_FriendRequest_New, list.m_RequestInfo, byPlayer);
  fill(GameMain::dic_FriendAccept_New, list.m_RequestInfo, byOthers);
  fill(GameMain::dic_Alert_New, list.m_AlertInfo);
  BadgeManager_New::Update_Friend();
  redraw();
}

void NetworkProcess::ReceiveFriend(const SP_Friend& news) {
  constexpr int lastReply = 8;
  const FriendInfo& who = news.m_FriendInfo;
  if (news.m_iType <= lastReply) UIManager::UILock_Off();  // what others do ends no request
  if (failed(news.m_iResult)) return;
  switch (news.m_iType) {
    case 104: signs(GameMain::dic_Friend_New, who, false, "", Setting::AlarmFriend); break;
    case 105: signs(GameMain::dic_Friend_New, who, true, "UI.FRIEND.RESULT.MSG.11", Setting::AlarmFriend); break;
    case 106: signs(GameMain::dic_Alert_New, who, true, "UI.FRIEND.RESULT.MSG.13", Setting::AlarmAlert); break;
    case 107: signs(GameMain::dic_Alert_New, who, false, "", Setting::AlarmAlert); break;
    case 110: tellOf("UI.FRIEND.RESULT.MSG.15", who.m_wszName, Setting::AlarmGuild); break;
    case 111:
      UIManager::AlramMessage("[문파추방] 문파에서 추방당했습니다.", SettingArray::SettingBit_Alarm, 4, false);
      break;
    default:
      if (const Change* change = changeOf(news.m_iType)) apply(*change, who);
  }
  BadgeManager_New::Update_Friend();
  redraw();
}

// --- those not to hear: by name for the chat, by number for the list

void NetworkProcess::ReceiveUserBlockList(const SP_UserBlock_List& list) {
  GameMain::dic_BlockUser_New.clear();
  GameMain::dic_BlockUser_Friend.clear();
  for (const UserBlockList& one : list.m_UserBlockList) block(one);
  redraw();
}
void NetworkProcess::ReceiveUserBlock(const SP_UserBlock& reply) {
  const UserBlockList& who = reply.m_UserBlock;
  const std::string name = who.m_wszName;
  if (NetworkMain::Block(reply.m_iType) == NetworkMain::Block::On) {
    if (failed(reply.m_iResult)) return;
    block(who);
    toast(tr("UI.BLOCK.RESULT.MSG.1"));
  } else {
    const bool wasNone = reply.m_iResult >= 301 && reply.m_iResult <= 303;  // the server knows of no such block
    if (!wasNone && failed(reply.m_iResult)) return;
    if (const BlockData_New* const known = GameMain::dic_BlockUser_New.find(name)) {
      GameMain::dic_BlockUser_Friend.erase(known->uCUnique);
      GameMain::dic_BlockUser_New.erase(name);
      toast(tr("UI.BLOCK.RESULT.MSG.2", {{"<USER_NAME>", name}}));
    }
  }
  redraw();
}

void screen::friendRenamed(const SP_ChangeUserAppear& who) {
  const std::string name = who.m_strChangeName;
  for (People* people : {&GameMain::dic_Friend_New, &GameMain::dic_FriendRequest_New, &GameMain::dic_FriendAccept_New,
                         &GameMain::dic_Alert_New, &GameMain::dic_BlockUser_Friend})
    if (FriendData_New* one = people->find(who.m_dwCharUnique)) {
      if (people == &GameMain::dic_BlockUser_Friend) {  // the chat knows him by his name
        const BlockData_New block = GameMain::dic_BlockUser_New.get(one->strName);
        GameMain::dic_BlockUser_New.erase(one->strName);  // perhaps the same
        GameMain::dic_BlockUser_New.set(name, block);
      }
      one->strName = name;
    }
  if (PC* const there = FieldObjectManage::as<PC>(who.m_dwFieldUnique)) {
    there->userName = name;
    there->SetName();
  }
  if (auto* chat = known<UICon_Chat>()) chat->partnerRenamed(who.m_dwCharUnique, name);
  redraw();
}
