// Who is in which guild, and what its people do for it.
#include "sandbox/game/guild/Guild.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Field.h"
#include "net/packets/Session.h"
#include "net/packets/Social.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/mail/Mail.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {
namespace {
using enum GuildAct;
enum Rank { Member, Master, ViceMaster, Elder };
using enum GuildEvent;
constexpr int somebodyAsks = 1;  // to join: a badge
constexpr int exiled = 111;      // is told among the news of friends
constexpr int noMember = 170, full = 174, noDonations = 177, nameTaken = 202, noMoney = 201, isMember = 197,
              lowLevel = 200, justLeft = 193, justDissolved = 205, donationsADay = 5, foundingPrice = 100'000;

struct Guilds {
  std::map<Number, Guild> all;
  uint32_t day = 0;
};
struct Place {  // a character's own part
  Number guild = 0;
  std::set<Number> asked;
  double joinsAgain = 0, foundsAgain = 0;  // a day after he has left one, or dissolved his own
  std::string news;                        // that came while he was away
};
struct Donations {
  int done = 0;
};

stMunpaSymbolInfo markOf(int figure, int border, int color, int borderColor) {
  return {._i32SymbolIndex = figure, ._i32borderIndex = border, ._i32Color = color, ._i32borderColor = borderColor};
}
void beginDay(World& world, Guilds& guilds) {
  const uint32_t last = std::exchange(guilds.day, today(world));
  if (last == guilds.day) return;
  for (auto& [unique, guild] : guilds.all) {
    const auto came = std::ranges::count_if(guild.members, [](const auto& one) { return one.second.attended; });
    if (!isKept(world, guild)) guild.yesterday = int(came);
    for (auto& [who, member] : guild.members) {
      if (world.character(who)) member.attended = false;  // whom the operator plays comes every day
      if (weekOf(last) != weekOf(guilds.day)) member.givenThisWeek = 0;
    }
  }
}
Guilds& known(World& world) {
  Guilds& guilds = world.own.of<Guilds>();
  beginDay(world, guilds);
  if (!guilds.all.empty()) return guilds;
  struct Sample {
    const char *name, *intro, *master, *second;
    int setting, level, figure, color, ground;
  };
  for (const Sample& its :
       {Sample{"청룡문", "함께 자라는 문파입니다. 누구든 오세요.", "이무기", "솔바람", 0, 6, 2, 4, 1},
        {"백호문", "강한 이를 기다립니다. 한마디 남겨 주세요.", "백두산", "차돌이", 1, 8, 1, 1, 3},
        {"현무문", "지금은 새 식구를 받지 않습니다.", "거북이", "느린걸음", 2, 3, 4, 5, 1}}) {
    Guild guild{.unique = world.nextUnique(), .name = its.name, .intro = its.intro, .notice = "서로 도웁시다."};
    guild.mark = markOf(its.figure, its.figure + 1, its.color, its.ground);
    guild.level = its.level;
    guild.exp = 300;
    guild.setting = its.setting;
    guild.coins = 5'000'000;
    guild.diamonds = 3000;
    guild.yesterday = 2;
    guild.members[world.nextUnique()] = {its.master, "반갑습니다.", Master, 1, 1, 120, 900, 300, true};
    guild.members[world.nextUnique()] = {its.second, "", Elder, 2, 4, 80, 400, 120, false, world.time.stamp(-5000)};
    guilds.all[guild.unique] = guild;
  }
  return guilds;
}
Place& placeOf(Character& who) { return who.own.of<Place>(); }
const SampleRow& levelOf(const Guild& guild) { return *row("MunpaLevelInfo", guild.level); }

Munpa_Info packed(const Guild& guild, int rank) {
  return {.munpaUnique = guild.unique, .munpaName = guild.name, .iclass = rank, ._stMunpaSYMBOLInfo = guild.mark};
}

// Others see at once where somebody belongs.
void show(World& world, Number unique) {
  Character* const who = world.character(unique);
  if (!who) return;
  Guild* const its = guild(world, placeOf(*who).guild);
  const Munpa_Info info = its ? packed(*its, its->members[unique].rank) : Munpa_Info{};
  who->guild = its ? std::make_shared<const Munpa_Info>(info) : nullptr;
  if (Player* const player = world.playerOf(unique); player && player->inWorld)
    player->tellAll(SP_Munpa_Appear{.uUnique = unique, ._Munpa_Info = info});
}
void tell(World& world, Number whom, const std::string& news) {  // at once, or when he is back
  Character* const who = world.character(whom);
  if (Player* const player = world.playerOf(whom); player && player->inWorld)
    player->send(SP_Chat_Notice{.Msg = news});
  else if (who)
    placeOf(*who).news = news;
}
GuildMember memberOf(const Character& who) {
  return {.name = who.name, .job = who.job, .model = who.model, .level = who.level};
}
void enter(World& world, Guild& guild, Character& who, int rank = Member) {
  Place& place = placeOf(who);
  for (const Number other : place.asked)
    if (Guild* const asked = sandbox::guild(world, other)) asked->asking.erase(who.unique);
  place.asked.clear();
  place.guild = guild.unique;
  guild.members[who.unique] = memberOf(who);
  guild.members[who.unique].rank = rank;
  note(world, guild, rank == Master ? Founded : Joined, who.name);
  show(world, who.unique);
  if (Player* const player = world.playerOf(who.unique); player && player->inWorld)
    tellBuffs(*player), tellAuction(*player), tellAlliances(*player), tellCastle(*player);
}
void leave(World& world, Guild& guild, Number unique) {
  guild.members.erase(unique);
  if (Character* const who = world.character(unique)) placeOf(*who).guild = 0, who->flag = false;
  show(world, unique);
  if (Player* const player = world.playerOf(unique); player && player->inWorld)
    player->tellAll(SP_HORSE_FLAG_APPEAR{._dwFieldUnique = unique}), leavesWar(*player), leavesRaid(*player),
        leavesContest(*player), countBuffs(*player);
}

void sendAway(World& world, Guild& guild, Number unique) {
  Player* const player = world.playerOf(unique);
  leave(world, guild, unique);
  if (player)
    player->send(SP_Munpa{.iType = int(Exile)}), player->send(SP_Friend{.m_iType = exiled});
  else
    tell(world, unique, guild.name + " 문파에서 추방되었습니다.");
}

// --- what members do

int give(Player& player, Guild& guild, int option, int times) {
  struct Option {
    int kind, exp, tokens, worth, price;
  };
  static const std::map<int, Option> options = {
      {1, {0, 10, 30, 10, 50'000}}, {2, {2, 100, 50, 100, 500}}, {3, {2, 200, 100, 200, 900}}};
  const auto found = options.find(option);
  if (found == options.end() || times < 1) return NotNow;
  int& done = ofToday<Donations>(player).done;
  if (done + times > donationsADay) return noDonations;
  const Option& its = found->second;
  if (!pay(player, its.kind, int64_t(its.price) * times)) return NoMoney;
  done += times;
  contribute(player, guild, its.worth * times);
  guild.exp += its.exp * times;
  while (row("MunpaLevelInfo", guild.level + 1) && guild.exp >= levelOf(guild).number("exp")) {
    guild.exp -= levelOf(guild).number("exp");
    note(*player.world, guild, Levelled, guild.name, ++guild.level);
  }
  guild.exp = std::min(guild.exp, levelOf(guild).number("exp"));  // the last level is full at some time
  note(*player.world, guild, its.kind == 0 ? GaveCoins : GaveDiamonds, player.me().name, its.price * times);
  giveOrSend(player, 5004, its.tokens * times);
  fund(*player.world, guild.unique, its.kind == 0, int64_t(its.price) * times);
  did(player, GoalType::Munpa, option, times);
  return Fine;
}

int attend(Player& player, Guild& guild) {
  constexpr int already = 176;
  GuildMember& me = guild.members[player.character];
  if (std::exchange(me.attended, true)) return already;
  const SampleRow* reached = nullptr;
  for (const SampleRow& step : rowsOf("MunpaAttendanceInfo"))
    if (guild.yesterday >= step.number("members")) reached = &step;
  if (!reached) return Fine;
  constexpr int item = 5;
  const int kind = reached->number("kind"), amount = reached->number("amount");
  if (kind == item) giveOrSend(player, reached->number("item"), amount);
  if (kind == 0) earn(player, amount);
  if (kind == 2) player.me().rubies += amount, tellPurse(player, kind);
  return Fine;
}

int changeClass(Player& player, Guild& guild, Number whom, int rank) {
  const auto found = guild.members.find(whom);
  GuildMember& me = guild.members[player.character];
  if (found == guild.members.end() || whom == player.character) return noMember;
  if (!leads(player) || (me.rank != Master && (rank == Master || found->second.rank == Master))) return noRight;
  const char* const column = rank == ViceMaster ? "viceMasters" : rank == Elder ? "elders" : nullptr;
  const auto holders = std::count_if(guild.members.begin(), guild.members.end(),
                                     [=](const auto& one) { return one.second.rank == rank; });
  if (column && holders >= levelOf(guild).number(column)) return full;
  found->second.rank = rank;
  note(*player.world, guild, NewRank, found->second.name, rank);
  show(*player.world, whom);
  if (rank == Master) {
    me.rank = Member;
    show(*player.world, player.character);
  }
  return Fine;
}

void hears(World& world, Number asked, const Guild& guild, bool approved) {  // who wanted to join it, wherever he is
  if (Player* const player = world.playerOf(asked))
    player->send(SP_Munpa{.iType = int(approved ? Accepted : Rejected), ._Munpa_Info = packed(guild, Member)});
  tell(world, asked, guild.name + (approved ? " 문파에 가입했습니다." : " 문파가 가입 신청을 거절했습니다."));
}
int answerRequest(Player& player, Guild& guild, Number whom, bool approved) {
  const auto found = guild.asking.find(whom);
  if (!leads(player)) return noRight;
  if (found == guild.asking.end()) return noRequest;
  if (approved && int(guild.members.size()) >= levelOf(guild).number("members")) return full;
  const GuildMember who = found->second;
  guild.asking.erase(found);
  World& world = *player.world;
  if (Character* const real = world.character(whom)) {
    placeOf(*real).asked.erase(guild.unique);
    if (approved) enter(world, guild, *real);
    hears(world, whom, guild, approved);
  } else if (approved) {
    guild.members[whom] = who;
    note(world, guild, Joined, who.name);
  }
  return Fine;
}

int join(Player& player, Number whom, const std::string& words) {
  World& world = *player.world;
  Character& me = player.me();
  Guild* const guild = sandbox::guild(world, whom);
  if (!guild || guildOf(player) || guild->setting > 1) return NotNow;
  if (placeOf(me).joinsAgain > world.time.now()) return justLeft;
  if (int(guild->members.size()) >= levelOf(*guild).number("members")) return full;
  if (guild->setting == 0) return enter(world, *guild, me), Fine;
  guild->asking[me.unique] = memberOf(me);
  guild->asking[me.unique].words = words;
  placeOf(me).asked.insert(whom);
  for (const auto& [unique, member] : guild->members)
    if (Player* const officer = world.playerOf(unique); officer && leads(*officer))
      officer->send(SP_New_Sync{.iType = somebodyAsks});
  if (isKept(world, *guild))  // one that the operator keeps takes its time
    world.time.after(20, [&world, whom, who = me.unique] {
      Guild* const its = sandbox::guild(world, whom);
      Character* const asks = world.character(who);
      if (!its || !asks || !its->asking.erase(who)) return;
      enter(world, *its, *asks);
      hears(world, who, *its, true);
    });
  return Fine;
}

int act(Player& player, const CP_Munpa& asked) {
  World& world = *player.world;
  const GuildAct type{asked.iType};
  if (type == Join) return join(player, asked.uUnique, asked.strMsg);
  if (type == Withdraw) {
    if (Guild* const other = guild(world, asked.uUnique)) other->asking.erase(player.character);
    return placeOf(player.me()).asked.erase(asked.uUnique) ? Fine : noRequest;
  }
  Guild* const its = guildOf(player);
  if (!its) return noGuild;
  GuildMember& me = its->members[player.character];
  switch (type) {
    case Settings:
      if (!leads(player)) return noRight;
      its->setting = asked.iVar2 ? 2 : asked.iVar1 ? 1 : 0;
      return Fine;
    case Attend: return attend(player, *its);
    case Donate: return give(player, *its, asked.iVar1, 1);
    case DonateSeveral: return give(player, *its, asked.iVar1, asked.iVar2);
    case ChangeClass: return changeClass(player, *its, asked.uUnique, asked.iVar1);
    case Greet: return me.words = asked.strMsg.str(), Fine;
    case Approve:
    case Reject: return answerRequest(player, *its, asked.uUnique, type == Approve);
    case Exile: {
      const auto found = its->members.find(asked.uUnique);
      if (found == its->members.end() || found->first == player.character) return noMember;
      if (!leads(player) || found->second.rank == Master) return noRight;
      note(world, *its, WasExiled, found->second.name);
      sendAway(world, *its, asked.uUnique);
      return Fine;
    }
    case Dissolve: {
      if (me.rank != Master) return noRight;
      const Number unique = its->unique;
      const auto members = its->members;
      for (const auto& [whom, member] : members) {
        leave(world, *its, whom);
        if (whom == player.character) continue;
        if (Player* const left = world.playerOf(whom)) left->send(SP_Munpa{.iType = int(Dissolve)});
        tell(world, whom, its->name + " 문파가 해산되었습니다.");
      }
      endRelations(world, *its);
      known(world).all.erase(unique);
      placeOf(player.me()).foundsAgain = world.time.now() + aDay;
      return Fine;
    }
    case Leave:
      if (me.rank == Master) return noRight;
      note(world, *its, Left, me.name);
      leave(world, *its, player.character);
      placeOf(player.me()).joinsAgain = world.time.now() + aDay;
      return Fine;
    default: return NotNow;
  }
}
const OnRequest acts(+[](Player& player, const CP_Munpa& asked) {
  const int result = act(player, asked);
  player.send(
      SP_Munpa{.iResult = result, .iType = GuildAct(asked.iType) == Exile && !result ? int(Exiled) : asked.iType});
});

const OnRequest found(+[](Player& player, const CP_Munpa_Make& asked) {
  World& world = *player.world;
  Character& me = player.me();
  const std::vector<Guild*> all = guilds(world);
  const bool taken = std::any_of(all.begin(), all.end(), [&](Guild* one) { return one->name == asked.strName.str(); });
  const int result = guildOf(player)                              ? isMember
                     : me.level < 100                             ? lowLevel
                     : placeOf(me).foundsAgain > world.time.now() ? justDissolved
                     : taken                                      ? nameTaken
                     : !pay(player, 0, foundingPrice)             ? noMoney
                                                                  : Fine;
  if (result) return player.send(SP_Munpa_Make{.iResult = result});
  Guild guild{.unique = world.nextUnique(), .name = asked.strName, .intro = asked.strIntro, .mark = asked.iMarkIDX};
  guild.camp = int(asked.partisan);
  guild.setting = asked.iSetting;
  const Number unique = guild.unique;
  Guild& its = known(world).all[unique] = guild;
  enter(world, its, me, Master);
  player.send(SP_Munpa_Make{._Munpa_Info = packed(its, Master)});
  player.after(15, [unique](Player& late) {  // word gets round
    Guild* const hers = sandbox::guild(*late.world, unique);
    if (!hers) return;
    hers->asking[late.world->nextUnique()] = {"방랑객", "열심히 하겠습니다.", Member, 3, 9, 60};
    late.send(SP_New_Sync{.iType = somebodyAsks});
  });
});

// --- what is told of guilds

const OnRequest words(+[](Player& player, const CP_Munpa_Set_Str& asked) {
  constexpr int introduction = 1;
  Guild* const its = guildOf(player);
  const int result = !its ? noGuild : !leads(player) ? noRight : Fine;
  if (!result) (asked.iType == introduction ? its->intro : its->notice) = asked.strNotice.str();
  player.send(SP_Munpa_Set_Str{.iType = asked.iType, .iResult = result});
});

int stationOf(World& world, const Guild& its) {  // 0: it holds none
  int station = 1;
  for (StationState one; (one = stationAt(world, station)).level != 0; ++station)
    if (one.holder == its.unique) return station;
  return 0;
}

std::vector<Guild*> ranked(World& world) {
  std::vector<Guild*> all = guilds(world);
  std::ranges::stable_sort(all, std::greater(), &Guild::level);
  return all;
}

const OnRequest list(+[](Player& player, const CP_Munpa_List& asked) {
  enum { Ranking, Recommended, Search, Applied };
  SP_Munpa_List all{.iType = asked.iType};
  size_t place = 0;
  for (Guild* its : ranked(*player.world)) {
    const bool wanted = asked.iType == Search    ? its->name.find(asked.strSearch.str()) != std::string::npos
                        : asked.iType == Applied ? its->asking.count(player.character) != 0
                                                 : true;
    if (!wanted || place == all.MunpaList.size()) continue;
    const GuildMember* const master = its->master();
    all.MunpaList[place++] = {
        .uMUnique = its->unique,
        .name = its->name,
        .masterName = master ? master->name : "",
        .intro = its->intro,
        .markIDX = its->mark,
        .exp = its->exp,
        .uMunpaInfo = uint32_t(its->level) | uint32_t(its->members.size()) << 8 | uint32_t(its->setting) << 16,
        ._i32StationNumber = stationOf(*player.world, *its)};
  }
  player.send(all);
});

const OnRequest info(+[](Player& player, const CP_Munpa_Info&) {
  Guild* const its = guildOf(player);
  if (!its) return player.send(SP_Munpa_Info{.iResult = noGuild});
  const GuildMember& me = its->members[player.character];
  const std::vector<Guild*> all = ranked(*player.world);
  const auto better = std::ranges::find(all, its) - all.begin();
  const auto today =
      std::count_if(its->members.begin(), its->members.end(), [](const auto& one) { return one.second.attended; });
  const int donations = std::max(0, donationsADay - ofToday<Donations>(player).done);
  const GuildMember* const master = its->master();
  player.send(SP_Munpa_Info{.uMyMunpaUnique = its->unique,
                            .strName = its->name,
                            .strMasterName = master ? master->name : "",
                            .strNotice = its->notice,
                            .strIntro = its->intro,
                            .iExp = its->exp,
                            .uMunpaInfo1 = uint32_t(better + 1) | uint32_t(its->members.size()) << 8 |
                                           uint32_t(its->yesterday) << 16 | uint32_t(today) << 24,
                            .uMunpaInfo2 = uint32_t(its->level) | uint32_t(me.rank) << 8 | uint32_t(me.attended) << 12 |
                                           uint32_t(its->setting == 1) << 13 | uint32_t(its->setting == 2) << 14 |
                                           uint32_t(donations) << 16,
                            .uMunpaDia = uint32_t(its->diamonds),
                            .uMunpaCoin = its->coins,
                            .iDisposition = its->camp,
                            .iMunpaMark = its->mark,
                            ._i32StationNumber = stationOf(*player.world, *its)});
});

const OnRequest members(+[](Player& player, const CP_Munpa_Member_List&) {
  Guild* const its = guildOf(player);
  SP_Munpa_Member_List all{.iResult = its ? Fine : noGuild};
  size_t place = 0;
  if (its)
    for (const auto& [unique, one] : its->members) {
      if (place == all.MunpaMemberList.size()) break;
      const Character* const who = player.world->character(unique);
      const bool away = who && !isHere(*player.world, unique);
      all.MunpaMemberList[place++] = {.uCUnique = unique,
                                      .name = one.name,
                                      .uMemberInfo = uint32_t(one.rank) | uint32_t(one.job) << 4 |
                                                     uint32_t(one.attended) << 8 | uint32_t(one.model) << 10,
                                      .uLastLogOutTimeStamp = away ? std::max(1u, who->saved) : one.left,
                                      .uContribution = uint32_t(one.given),
                                      .uWeeklyContribution = uint32_t(one.givenThisWeek),
                                      .msg = one.words};
    }
  player.send(all);
});
const OnRequest requests(+[](Player& player, const CP_Munpa_Request_List&) {
  Guild* const its = guildOf(player);
  SP_Munpa_Request_List all{.iResult = its ? Fine : noGuild};
  size_t place = 0;
  if (its)
    for (const auto& [unique, one] : its->asking)
      if (place < all.MunpaRequestList.size())
        all.MunpaRequestList[place++] = {.uCUnique = unique,
                                         .job = one.job,
                                         .lv = one.level,
                                         .name = one.name,
                                         .msg = one.words,
                                         .pcindex = one.model};
  player.send(all);
});
const OnRequest history(+[](Player& player, const CP_Munpa_Log&) {
  SP_Munpa_Log all;
  if (const Guild* const its = guildOf(player)) {
    std::ranges::copy(its->history, all.MunpaLog.begin());
    std::ranges::copy(its->fights, all.killLog.begin());
  }
  player.send(all);
});
const OnRequest introduction(+[](Player& player, const CP_Munpa_Intro& asked) {
  const Guild* const its = guild(*player.world, asked.uUnique);
  player.send(SP_Munpa_Intro{
      .iResult = its ? Fine : NotNow, .strName = its ? its->name : "", .strIntro = its ? its->intro : ""});
});
SP_MUNPACONTRIBUTE contributionOf(const Player& player, Guild& its) {
  const GuildMember& me = its.members[player.character];
  return {._ui64MunpaContribute = uint32_t(its.thisWeek()),
          ._ui64CharUnique = player.character,
          ._ui64CharContribute = uint32_t(me.given),
          ._ui64CharWeekContribute = uint32_t(me.givenThisWeek)};
}
const OnRequest contribution(+[](Player& player, const CP_MUNPACONTRIBUTE&) {
  Guild* const its = guildOf(player);
  player.send(its ? contributionOf(player, *its) : SP_MUNPACONTRIBUTE{});
});

// --- its name and mark

void showAll(World& world, const Guild& its) {
  for (const auto& [unique, member] : its.members) show(world, unique);
}
const OnRequest rename(+[](Player& player, const CP_MUNPA_NAME_CHANGE& asked) {
  enum { Check, Take };
  constexpr int price = 5'000'000;
  Guild* const its = guildOf(player);
  const std::vector<Guild*> all = guilds(*player.world);
  const bool taken =
      std::any_of(all.begin(), all.end(), [&](Guild* one) { return one->name == asked._wcChangeName.str(); });
  const int result = !its                                           ? noGuild
                     : !leads(player)                               ? noRight
                     : asked._i32Type > Take                        ? Fine
                     : taken                                        ? nameTaken
                     : asked._i32Type == Take && its->coins < price ? noFunds
                                                                    : Fine;
  if (!result && asked._i32Type == Take) {
    its->coins -= price;
    its->name = asked._wcChangeName.str();
    tellGuild(player);
    showAll(*player.world, *its);
  }
  player.send(
      SP_MUNPA_NAME_CHANGE{._i32Type = asked._i32Type, ._i32Result = result, ._wcChangeName = asked._wcChangeName});
});
const OnRequest mark(+[](Player& player, const CP_MUNPA_SYMBOL_CHANGE& asked) {
  Guild* const its = guildOf(player);
  const int result = !its ? noGuild : !leads(player) ? noRight : Fine;
  if (!result) {
    its->mark = markOf(asked._i32SymbolIndex, asked._i32borderIndex, asked._i32Color, asked._i32borderColor);
    showAll(*player.world, *its);
  }
  player.send(SP_MUNPA_SYMBOL_CHANGE{._i32Result = result,
                                     ._i32SymbolIndex = asked._i32SymbolIndex,
                                     ._i32borderIndex = asked._i32borderIndex,
                                     ._i32Color = asked._i32Color,
                                     ._i32borderColor = asked._i32borderColor});
});
int mayHaveOwnMark(Player& player) {
  constexpr int allowed = 512;
  const Guild* const its = guildOf(player);
  return !its ? noGuild : !leads(player) ? noRight : levelOf(*its).number("functions") & allowed ? Fine : NotNow;
}
const OnRequest ownMark(+[](Player& player, const CP_MUNPA_CUSTUM_SYMBOL_CHECK&) {
  player.send(SP_MUNPA_CUSTUM_SYMBOL_CHECK{._i32Result = mayHaveOwnMark(player)});
});

const OnEntry arrives(
    +[](Player& player) {
      known(*player.world);
      Guild* const its = guildOf(player);
      player.me().guild =
          its ? std::make_shared<const Munpa_Info>(packed(*its, its->members[player.character].rank)) : nullptr;
    },
    OnEntry::Chosen);
const OnEntry isThere(+[](Player& player) {
  if (const std::string news = std::exchange(placeOf(player.me()).news, {}); !news.empty())
    player.send(SP_Chat_Notice{.Msg = news});
  const Guild* const its = guildOf(player);
  if (!its) return countBuffs(player);  // he may have been exiled meanwhile
  tellBuffs(player);
  if (leads(player) && !its->asking.empty()) player.send(SP_New_Sync{.iType = somebodyAsks});
});
}  // namespace

void note(World& world, Guild& guild, GuildEvent event, const std::string& who, int value) {
  guild.history.insert(guild.history.begin(),
                       {.type = int(event), .time = world.time.stamp(), .var = value, .name = who});
  guild.history.resize(std::min<size_t>(guild.history.size(), 100));
}

void noteFight(World& world, Character& member, const Character& other, bool won) {
  Guild* const its = guildOf(world, member);
  if (!its) return;
  its->fights.insert(its->fights.begin(),
                     {.strMemberName = member.name,
                      .i32MemberJob = member.job,
                      .strEnemyName = other.name,
                      .strEnemyMunpaName = other.guild ? other.guild->munpaName.str() : "",
                      .i32EnemyMunpaSYMBOL = other.guild ? other.guild->_stMunpaSYMBOLInfo : stMunpaSymbolInfo{},
                      .i32EnemyJob = other.job,
                      .i32Type = !won,
                      .ui32TimeStamp = world.time.stamp()});
  its->fights.resize(std::min<size_t>(its->fights.size(), 40));
}

const GuildMember* Guild::master() const {
  for (const auto& [unique, one] : members)
    if (one.rank == Master) return &one;
  return nullptr;
}
bool isKept(World& world, const Guild& guild) {
  return std::ranges::none_of(guild.members,
                              [&](const auto& one) { return one.second.rank == Master && world.character(one.first); });
}
int Guild::thisWeek() const {
  int sum = 0;
  for (const auto& [unique, one] : members) sum += one.givenThisWeek;
  return sum;
}
void contribute(Player& player, Guild& its, int worth) {
  GuildMember& me = its.members[player.character];
  const int before = its.thisWeek();
  me.given += worth;
  me.givenThisWeek += worth;
  tellMembers(*player.world, its, contributionOf(player, its));
  for (const SampleRow& step : rowsOf("Bangpa_WeeklyReward"))  // what all have earned, each of them gets
    if (const int need = step.number("contribution"); before < need && its.thisWeek() >= need)
      for (const auto& [unique, member] : its.members)
        if (Character* const who = player.world->character(unique))
          sendGift(*player.world, *who, "문파", "이번 주에 모두가 애쓴 덕입니다.", step.number("item"),
                   step.number("count"));
}
bool inOneGuild(const Character& one, const Character& other) {
  return one.guild && other.guild && one.guild->munpaUnique == other.guild->munpaUnique;
}
Guild* guild(World& world, Number unique) {
  auto& all = known(world).all;
  const auto found = all.find(unique);
  return found == all.end() ? nullptr : &found->second;
}
std::vector<Guild*> guilds(World& world) {
  std::vector<Guild*> all;
  for (auto& [unique, one] : known(world).all) all.push_back(&one);
  return all;
}
Guild* guildOf(World& world, Character& who) { return guild(world, placeOf(who).guild); }
void waitsNoMore(Character& who) { placeOf(who).joinsAgain = placeOf(who).foundsAgain = 0; }
Guild* guildOf(Player& player) {
  Character* const me = player.current();
  return me ? guildOf(*player.world, *me) : nullptr;
}
bool leads(Player& player) {
  Guild* const its = guildOf(player);
  const int rank = its ? its->members[player.character].rank : Member;
  return rank == Master || rank == ViceMaster;
}
int64_t funds(const Guild& guild, bool coins) { return coins ? guild.coins : guild.diamonds; }
bool fund(World& world, Number whom, bool coins, int64_t amount) {
  Guild* const its = guild(world, whom);
  if (!its || funds(*its, coins) + amount < 0) return false;
  coins ? void(its->coins += amount) : void(its->diamonds += int(amount));
  tellMembers(world, *its, SP_Munpa_Storage{.uMunpaDia = uint32_t(its->diamonds), .uMunpaCoin = its->coins});
  return true;
}
bool spend(Player& player, const Guild& guild, int kind, int64_t price) {
  return price >= 0 && fund(*player.world, guild.unique, kind == 0, -price);
}
void enrich(World& world, Number member, int64_t coins, int64_t diamonds) {
  Character* const who = world.character(member);
  if (!who) return;
  who->money += coins;
  who->rubies += int(diamonds);
  if (Player* const player = world.playerOf(member); player && player->inWorld)
    tellPurse(*player, 0), tellPurse(*player, 2);
}
void tellGuild(Player& player) {
  if (const Guild* const its = guildOf(player))
    player.send(SP_Munpa_Storage{.uMunpaDia = uint32_t(its->diamonds), .uMunpaCoin = its->coins});
}

bool hangMark(World& world, const std::string& token, const std::string& picture) {
  Player* const player = world.playerWith(token);
  if (!player || mayHaveOwnMark(*player)) return false;
  Guild& its = *guildOf(*player);
  its.mark._wMunpaCustum = picture;
  showAll(world, its);
  return true;
}

}  // namespace sandbox
