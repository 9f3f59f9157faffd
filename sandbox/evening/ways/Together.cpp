// Ways on which others go along with him.
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "features/chat/UICon_Chat.h"
#include "features/guild/GuildMessages.h"
#include "features/party/Party.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/guild/Guild.h"

namespace {
using ways::open, ways::tap, ways::Way;

// Whom the others' server knows beside him.
std::string somebody(Evening& his) {
  std::vector<std::string> all;
  his.device.game().with([&](sandbox::World& world) {
    for (sandbox::Player* const one : world.players)
      if (one->inWorld && one->me().name != player::name()) all.push_back(one->me().name);
  });
  return all.empty() ? "" : his.oneOf(all);
}
uint32_t guildOfOthers(Evening& his) {
  return his.device.game().with([](sandbox::World& world) {
    for (const sandbox::Guild* const one : sandbox::guilds(world))
      if (!isKept(world, *one)) return one->unique.value;
    return 0u;
  });
}
void leaveParty(Evening& his) {
  if (!GameMain::dicPartyMember.empty()) NetworkMain::Party(PlayData::_CharUnique, PartyRequestKind::Leave, 0, 0, "");
  his.rest(0.5);
}

void meeting(Evening& his) {
  leaveParty(his);
  his.others().let("leaves the party");
  NetworkMain::Party(0, PartyRequestKind::PartyCreate, 4, 0, "");
  his.rest(0.5);
  NetworkMain::Party(0, PartyRequestKind::Invite, 0, 0, somebody(his));
  his.rest(his.between(0.1f, 1));
  his.others().let("asks for his party");
  for (int times = 1 + his.below(3); times > 0; --times) tap(his, {"ClickConfirm"}), his.rest(0.5);
}

void partyAfterParty(Evening& his) {
  constexpr const char* ownRow = "ListItem_PartyList0 ListItem_PartyList";
  if (GameMain::dicPartyMember.empty()) NetworkMain::Party(0, PartyRequestKind::PartyCreate, 4, 0, "");
  his.rest(0.5);
  tap(his, {"Click_QuestPartyCon:1", ownRow});
  if (his.happens(50)) open(his, enum_UICon::UICon_Chat, {"ClickChatType:5"});
  his.rest(1);
  leaveParty(his);
  his.others().let("talks");
  his.rest(0.5);
  his.others().let("founds a party");
  his.others().let("invites him");
  tap(his, {"ClickConfirm"});
}

// What he fights, all of them do.
void prey(Evening& his) {
  leaveParty(his);
  NetworkMain::Party(0, PartyRequestKind::PartyCreate, 4, 0, "");
  his.order("소환 1002 2");
  his.rest(1);
  tap(his, {"Click_QuestPartyCon:1", "ClickNextTarget", "ClickPartyTarget", "ClickPartyTarget", "ClickPartyTarget"});
  his.look();
}

void office(Evening& his) {
  if (!guild::mine()) {
    his.others().let("founds a guild");
    NetworkMain::MunpaProcess(guildOfOthers(his), GuildAct::Join);
    his.rest(0.5);
    his.others().let("takes him into the guild");
    his.rest(0.5);
  }
  his.others().let("makes him his deputy");
  his.rest(0.5);
  if (his.happens(50))
    open(his, enum_UICon::UICon_Munpa, {"ClickMainTab:6", "ClickSubTab:1"});
  else
    open(his, enum_UICon::UICon_Munpa, {"ClickMainTab:0", "ClickManagement"});
  his.rest(0.5);
  his.others().let("makes him a plain member");
  his.rest(0.5);
  ways::tapAround(his, 6);
}

// He is one from now on, and has somebody to heal.
void healer(Evening& his) {
  constexpr int job = 5, first = 5, forOthers = 25, slot = 2;
  ways::arrange(his, [](sandbox::Player& him) {
    sandbox::Character& me = him.me();
    me.job = job;
    me.model = 2 * job - 1 + me.gender;
    for (const int skill : {first, forOthers}) me.skills[skill];
    me.quickSlots[0][slot] = {.kind = 2, .index = forOthers, .automatic = true};
  });
  his.startGameAgain();
  his.goHome();
  his.others().let("comes to him");
  partyAfterParty(his);
  his.goHome();
  for (int times = 3; times > 0; --times) {
    his.others().let("comes to him");
    his.rest(2);
    tap(his, {"Slot1 Slot2"});
  }
}

const Way whereTo[] = {{"a meeting", meeting},
                       {"another party", partyAfterParty},
                       {"their prey", prey},
                       {"an office", office},
                       {"a healer", healer}};
}  // namespace
