// Parties of four at most: who asks, who comes along, and what they see of one another.
#include "engine/base/Lists.h"
#include "net/packets/Social.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {
namespace {
enum Kind {
  Create,
  ChangeSetting,
  Invite,
  InviteWithdraw,
  JoinRefuse,
  Leave,
  Kick,
  JoinAccept,
  JoinRequest = 10,
  JoinRequestCancel,
  InviteAccept,
  InviteRefuse
};
constexpr int alreadyInParty = 143, full = 144, noParty = 145, withdrawn = 146, inDungeon = 159;

struct Group {
  std::vector<Number> members;         // who leads stands first
  std::set<Number> invited, applying;  // and not answered yet
  int most = 4, share = 0;
  FieldId target = 0;                         // whom all are to attack
  std::map<Number, std::set<int>> strengths;  // by member: the skills that strengthen him, as told last
};
struct Groups {
  std::vector<std::shared_ptr<Group>> all;
};
std::shared_ptr<Group> groupOf(World& world, Number who) {
  for (const auto& group : world.own.of<Groups>().all)
    if (holds(group->members, who)) return group;
  return nullptr;
}

void notify(World& world, Number whom, int kind, const std::string& name) {
  if (Player* const player = world.playerOf(whom)) player->send(SP_Party_Process{.iType = kind, .strName = name});
}

int percent(int64_t value, int64_t most) { return int(value * 100 / std::max<int64_t>(1, most)); }
struct Bars {  // of a partner, as the others see them: empty while he is signed out
  int hp = 0, mp = 0;
};
Bars barsOf(World& world, const Character& who) {
  return isHere(world, who.unique) ? Bars{percent(who.hp, maxHp(who)), percent(who.mp, maxMp(who))} : Bars{};
}

void tellMembers(World& world, const Group& group) {
  SP_Party_MemberInfo list{.iShare = group.share};
  for (size_t i = 0; i < std::min(group.members.size(), list.PartyMemberInfo.size()); ++i)
    if (const Character* const who = world.character(group.members[i])) {
      const Bars bars = barsOf(world, *who);
      list.PartyMemberInfo[i] = {.charunique = who->unique,
                                 .fieldunique = who->unique,
                                 .charJob = who->job,
                                 .name = who->name,
                                 .fHp = bars.hp,
                                 .fMp = bars.mp};
      if (who->guild) list.PartyMemberInfo[i].stMunpaSimbolInfo = who->guild->_stMunpaSYMBOLInfo;
    }
  for (const Number member : group.members)
    if (Player* const player = world.playerOf(member)) player->send(list);
}
// Who leads from now on, or is back, may change them and needn't invite in vain.
void tellRules(World& world, const Group& group) {
  if (Player* const leader = world.playerOf(group.members[0]))
    leader->send(SP_Party{.iType = ChangeSetting, .iVar1 = group.most, .iVar2 = group.share});
}

void tellTarget(World& world, const Group& group, Number who) {
  Player* const player = group.target != 0 ? world.playerOf(who) : nullptr;
  if (player) player->send(SP_Party_Target{.uUnique = group.target});
}

// The skills that strengthen him now.
std::set<int> strengthsOf(const World& world, const Character& who) {
  static const auto skills = [] {
    std::map<int, int> byBuff;
    constexpr int enemies = 3;
    for (const SampleRow& skill : rowsOf("SkillInfo"))
      if (skill.number("target") != enemies) byBuff.emplace(skill.number("buff"), skill.number("index"));
    return byBuff;
  }();
  std::set<int> all;
  for (const Buff& buff : who.buffs)
    if (const auto skill = skills.find(buff.index);
        skill != skills.end() && !buff.ofItem && buff.until > world.time.now())
      all.insert(skill->second);
  return all;
}

// How the others are and where, every two seconds.
void watch(World& world, std::weak_ptr<Group> watched) {
  enum News { SkillBegins = 3, SkillEnds, Gauges };
  const auto group = watched.lock();
  if (!group || group->members.empty()) return;
  for (const Number one : group->members) {
    const Character* const who = world.character(one);
    if (!who) continue;
    const Bars bars = barsOf(world, *who);
    const std::set<int> strengths = strengthsOf(world, *who), before = std::exchange(group->strengths[one], strengths);
    for (const Number member : group->members) {
      Player* const player = world.playerOf(member);
      if (!player) continue;
      player->send(SP_Party_Info{.dwMemberUnique = one, .iType = Gauges, .iValue = bars.hp, .fValue = bars.mp});
      for (const int skill : before)
        if (!strengths.contains(skill))
          player->send(SP_Party_Info{.dwMemberUnique = one, .iType = SkillEnds, .iValue = skill});
      for (const int skill : strengths)  // who has only just come knows of none
        player->send(SP_Party_Info{.dwMemberUnique = one, .iType = SkillBegins, .iValue = skill});
      if (member == one) continue;
      player->send(SP_PartyPos{.dwMemberUnique = one,
                               ._poition = uint32_t(who->x) | uint32_t(who->y) << 10,
                               ._mapIndex = uint32_t(who->map)});
    }
  }
  world.time.after(2, [&world, watched] { watch(world, watched); });
}

// Who is in a party joins no other.
void waitsNoMore(World& world, Number who) {
  for (const auto& any : world.own.of<Groups>().all) any->invited.erase(who), any->applying.erase(who);
}

std::shared_ptr<Group> found(World& world, Number leader, int most = 4, int share = 0) {
  waitsNoMore(world, leader);
  auto group = std::make_shared<Group>();
  group->members = {leader};
  group->most = std::clamp(most, 2, 4);
  group->share = share;
  world.own.of<Groups>().all.push_back(group);
  world.time.after(2, [&world, watched = std::weak_ptr(group)] { watch(world, watched); });
  return group;
}

void join(World& world, Group& group, Number who) {
  group.members.push_back(who);
  waitsNoMore(world, who);
  if (Companion* const its = companion(world, who)) its->leader = group.members[0];
  if (Player* const leader = world.playerOf(group.members[0])) comeAlong(*leader);
  tellMembers(world, group);
  tellTarget(world, group, who);
}
void leave(World& world, Number who) {
  const auto group = groupOf(world, who);
  if (!group) return;
  if (Player* const player = world.playerOf(who)) missesDungeon(*player);
  std::erase(group->members, who);
  if (Companion* const its = companion(world, who)) its->leader = 0;
  const auto plays = [&](Number member) { return !companion(world, member); };
  if (std::any_of(group->members.begin(), group->members.end(), plays)) {
    std::stable_partition(group->members.begin(), group->members.end(), plays);  // no companion leads
    for (const Number member : group->members)
      if (Companion* const its = companion(world, member)) its->leader = group->members[0];
    tellMembers(world, *group);
    return tellRules(world, *group);
  }
  for (const Number member : std::exchange(group->members, {}))
    if (Companion* const its = companion(world, member)) its->leader = 0;
  std::erase(world.own.of<Groups>().all, group);
}

int invite(Player& player, Character* other) {
  World& world = *player.world;
  const auto group = groupOf(world, player.character);
  if (!other) return NobodyThere;
  if (isOfOtherServer(world, other->unique)) return NotNow;
  if (!isHere(world, other->unique)) return SignedOut;
  if (groupOf(world, other->unique)) return alreadyInParty;
  if (!group || group->members[0] != player.character) return NotNow;
  if (int(group->members.size()) >= group->most) return full;
  if (hasBlocked(*other, player.me())) return Fine;  // he waits for an answer that doesn't come
  group->invited.insert(other->unique);
  notify(world, other->unique, Invite, player.me().name);
  if (companion(world, other->unique))
    player.after(1, [unique = other->unique](Player& later) {
      const auto still = groupOf(*later.world, later.character);
      const Character* const friendly = later.world->character(unique);
      if (!still || !friendly || !still->invited.count(unique) || int(still->members.size()) >= still->most) return;
      notify(*later.world, later.character, InviteAccept, friendly->name);
      join(*later.world, *still, unique);
    });
  return Fine;
}

// Companions found a party for who asks them.
int askToJoin(Player& player, Character* other) {
  World& world = *player.world;
  if (!other || other->unique == player.character) return NobodyThere;
  if (isOfOtherServer(world, other->unique)) return NotNow;
  if (!isHere(world, other->unique)) return SignedOut;
  if (groupOf(world, player.character)) return alreadyInParty;
  const auto group = groupOf(world, other->unique);
  if (group && int(group->members.size()) >= group->most) return full;
  if (companion(world, other->unique) && !group) {
    player.after(1, [unique = other->unique](Player& later) {
      const Character* const friendly = later.world->character(unique);
      if (!friendly || groupOf(*later.world, later.character)) return;
      notify(*later.world, later.character, JoinAccept, friendly->name);
      join(*later.world, *found(*later.world, later.character), unique);
    });
    return Fine;
  }
  if (!group) return noParty;
  if (Character* const leader = world.character(group->members[0]); leader && hasBlocked(*leader, player.me()))
    return Fine;
  group->applying.insert(player.character);
  notify(world, group->members[0], JoinRequest, player.me().name);
  return Fine;
}

// Ends a question that was asked. False: it wasn't, or is over.
bool take(std::set<Number>& questions, const Character* who) { return who && questions.erase(who->unique) != 0; }

Character* whoStandsThere(World& world, Number onTheField) {
  for (Player* const one : world.players)
    if (one->inWorld && one->body() && one->body()->unique == onTheField) return &one->me();
  return nullptr;
}

const OnRequest party(+[](Player& player, const CP_Party& asked) {
  World& world = *player.world;
  Character& me = player.me();
  const auto group = groupOf(world, me.unique);
  Character* other = asked.strName.empty() ? world.character(asked.uUnique) : world.named(asked.strName);
  if (!other) other = whoStandsThere(world, asked.uUnique);
  const auto itsGroup = other ? groupOf(world, other->unique) : nullptr;
  const bool leads = group && group->members[0] == me.unique;
  SP_Party answer{.uUnique = asked.uUnique,
                  .strName = other ? other->name : std::string(asked.strName),
                  .iType = asked.iType,
                  .iVar1 = asked.iVar1,
                  .iVar2 = asked.iVar2};
  std::function<void()> then;  // what the others hear after the answer
  switch (asked.iType) {
    case Create:
      if (group)
        answer.iResult = alreadyInParty;
      else
        then = [&] { tellMembers(world, *found(world, me.unique, asked.iVar1, asked.iVar2)); };
      break;
    case ChangeSetting:
      if (!leads)
        answer.iResult = NotNow;
      else
        group->most = std::clamp(asked.iVar1, 2, 4), group->share = asked.iVar2,
        then = [&] { tellMembers(world, *group); };
      break;
    case Invite:
      answer.iResult = invite(player, other);
      answer.iVar1 = other ? other->job : 0;
      break;
    case InviteWithdraw:
    case JoinRefuse:
      if (leads && take(asked.iType == JoinRefuse ? group->applying : group->invited, other))
        notify(world, other->unique, asked.iType, me.name);
      break;
    case JoinRequestCancel:
    case InviteRefuse:
      if (itsGroup && take(asked.iType == InviteRefuse ? itsGroup->invited : itsGroup->applying, &me))
        notify(world, itsGroup->members[0], asked.iType, me.name);
      // His settings refuse a request as they do an invitation.
      if (asked.iType == InviteRefuse && leads && take(group->applying, other))
        notify(world, other->unique, JoinRefuse, me.name);
      break;
    case InviteAccept:
      if (group)
        answer.iResult = alreadyInParty;
      else if (!itsGroup || !take(itsGroup->invited, &me))
        answer.iResult = withdrawn;
      else if (int(itsGroup->members.size()) >= itsGroup->most)
        answer.iResult = full;
      else
        then = [&] { notify(world, other->unique, InviteAccept, me.name), join(world, *itsGroup, me.unique); };
      break;
    case JoinRequest: answer.iResult = askToJoin(player, other); break;
    case JoinAccept:
      if (!leads || !take(group->applying, other))
        answer.iResult = withdrawn;
      else if (int(group->members.size()) >= group->most)
        answer.iResult = full;
      else
        then = [&] { notify(world, other->unique, JoinAccept, me.name), join(world, *group, other->unique); };
      break;
    case Leave:
      if (fightsForParty(player))  // what each of them still has to fell counts for all
        answer.iResult = inDungeon;
      else
        then = [&] { leave(world, me.unique); };
      break;
    case Kick:
      if (!leads || itsGroup != group)
        answer.iResult = NotNow;
      else if (fightsForParty(player))
        answer.iResult = inDungeon;
      else
        then = [&] { notify(world, other->unique, Kick, me.name), leave(world, other->unique); };
      break;
    default: answer.iResult = NotNow;
  }
  player.send(answer);
  if (then) then();
});
const OnRequest target(+[](Player& player, const CP_Party_Target& asked) {
  player.send(SP_Party_Target{.uUnique = asked.uUnique, .bAnswer = true});
  const auto group = groupOf(*player.world, player.character);
  if (!group) return;
  group->target = asked.uUnique;
  for (const Number member : group->members)
    if (Player* const other = player.world->playerOf(member); other && other != &player)
      other->send(SP_Party_Target{.uUnique = asked.uUnique});
});
const OnEntry back(+[](Player& player) {
  const auto group = groupOf(*player.world, player.character);
  if (!group) return;
  tellMembers(*player.world, *group);
  tellRules(*player.world, *group);
  tellTarget(*player.world, *group, player.character);
});
}  // namespace

bool together(World& world, Number one, Number other) {
  const auto group = groupOf(world, one);
  return group && group == groupOf(world, other);
}
void leaveParty(World& world, Number who) { leave(world, who); }
std::vector<Number> partyOf(World& world, Number who) {
  const auto group = groupOf(world, who);
  return group ? group->members : std::vector<Number>();
}
bool sharesLoot(World& world, Number one, Number other) {
  const auto group = groupOf(world, one);
  return group && group->share == 1 && group == groupOf(world, other);
}
bool follows(World& world, Number who) {
  const auto group = groupOf(world, who);
  return group && group->members[0] != who;
}

}  // namespace sandbox
