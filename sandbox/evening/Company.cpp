// He knows with whom he is: in his party and guild, and among his friends.
#include "core/Friends.h"
#include "core/Guild.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "features/chat/Lines.h"
#include "features/chat/UICon_Chat.h"
#include "features/guild/GuildMessages.h"
#include "features/party/Party.h"
#include "features/party/PartyTabUIContainer.h"
#include "net/packets/Social.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"

namespace {
using eyes::Facts;

// Hears the answer to a question that his own client doesn't ask just now.
template <class Answer>
class Listener : public sandbox::Player {
 public:
  template <class Question>
  Listener(sandbox::Player& his, const Question& question) {
    world = his.world, account = his.account, channel = his.channel, character = his.character;
    sandbox::OnRequest::find(Question::protocolId)->answer(*this, question);
  }
  void write(const SIOCPPacket& packet, size_t) override {
    if (packet.m_Header.wID[0] == Answer::protocolId) heard = static_cast<const Answer&>(packet);
  }
  void leave() override {}
  Answer heard;
};

Facts seen() {
  Facts all{{"his guild", std::to_string(guild::myUnique())}, {"his rank", std::to_string(int(guild::myClass()))}};
  for (const auto& [unique, one] : GameMain::dicPartyMember) all["partner " + one.name] = std::to_string(one.MemberNum);
  for (const auto& [unique, one] : GameMain::dic_Friend_New) all["friend " + one.strName] = "yes";
  for (const auto& [unique, one] : GameMain::dic_FriendRequest_New) all["whom he asked " + one.strName] = "yes";
  for (const auto& [unique, one] : GameMain::dic_FriendAccept_New) all["who asks " + one.strName] = "yes";
  return all;
}
Facts kept(sandbox::Player& his) {
  sandbox::Character& me = his.me();
  const sandbox::Guild* const guild = sandbox::guildOf(his);
  const std::string rank = std::to_string(guild ? guild->members.at(me.unique).rank : 0);
  Facts all{{"his guild", std::to_string(guild ? guild->unique.value : 0)}, {"his rank", rank}};
  for (const sandbox::Number one : sandbox::partyOf(*his.world, me.unique))
    if (const sandbox::Character* const who = his.world->character(one))
      all["partner " + who->name] = std::to_string(
          std::ranges::count_if(all, [](const auto& fact) { return fact.first.starts_with("partner "); }) + 1);
  const auto friends = Listener<SP_Friend_List>(his, CP_Friend_List{}).heard;
  for (const FriendInfo& one : friends.m_FriendInfo)
    if (one.uCUnique) all["friend " + one.m_wszName.str()] = "yes";
  for (const FriendInfo& one : friends.m_RequestInfo)
    if (one.uCUnique) all[(one.m_byType == 1 ? "whom he asked " : "who asks ") + one.m_wszName.str()] = "yes";
  return all;
}

// His guild's list of members, which is asked for anew with its window.
Facts seenInList() {
  const MunpaMemberData* const me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique);
  return {{"himself in his guild", me ? std::to_string(me->mClass) : "nobody"}};
}
Facts keptInList(sandbox::Player& his) {
  const sandbox::Guild* const guild = sandbox::guildOf(his);
  return {{"himself in his guild", guild ? std::to_string(guild->members.at(his.me().unique).rank) : "nobody"}};
}

class Company : public Eye {
 public:
  using Eye::Eye;
  void rests() override {
    const char* const fault = "he isn't with whom he sees";
    eyes::compare(evening, fault, seen, kept);
    if (evening.wasHeard) eyes::compare(evening, fault, seenInList, keptInList);
  }
  void frame() override {
    for (const auto& [unique, one] : GameMain::dicPartyMember)
      if (one.name == party::invited.name) evening.fault("a partner is still invited");
    if (GameMain::dicPartyMember.empty()) joined_ = evening.time;
    if (evening.time < joined_ + 0.2 && !GameMain::dicPartyMember.empty() && hasOpenRow())
      evening.fault("in a party that he has just joined a row is open");
    const auto* const chat = shown<UICon_Chat>();
    const int newest = UIManager::list_ChatID.empty() ? 0 : UIManager::list_ChatID.front();
    const bool party = chat::inParty(), stays = std::exchange(inParty_, party) == party;  // else the next line tells
    if (std::exchange(newest_, newest) != newest && stays && chat &&
        chat->Text_MainTab.text() != chat::titleOf(chat::chosenTab()))
      evening.fault("the chat's title isn't that of its lines");
  }

 private:
  static bool hasOpenRow() {
    const auto* const page = BaseScreenUI::screen ? BaseScreenUI::panel<PartyTabUIContainer>() : nullptr;
    return page && std::ranges::any_of(page->ListItem, [](const auto& row) { return row->BtnContainer.shown(); });
  }
  double joined_ = 0;
  int newest_ = 0;  // line of the chat
  bool inParty_ = false;
};
}  // namespace

std::unique_ptr<Eye> eyes::company(Evening& evening) { return std::make_unique<Company>(evening); }
