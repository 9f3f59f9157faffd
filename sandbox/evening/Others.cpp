#include "sandbox/evening/Others.h"

#include "core/Player.h"
#include "engine/base/Failure.h"
#include "features/guild/Alliances.h"
#include "net/packets/Combat.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "net/packets/Session.h"
#include "net/packets/Social.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/evening/Evening.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/mail/Mail.h"

using sandbox::Character;

// Asks the game server as a client would, and doesn't listen.
class Others::Other : public sandbox::Player {
 public:
  Other(sandbox::World& its, const char* name, int job) : name(name), job_(job) {
    world = &its;
    world->players.push_back(this);
  }
  ~Other() override { std::erase(world->players, this); }
  void write(const SIOCPPacket&, size_t) override {}
  void leave() override { leaveWorld(); }

  template <class P>
  void ask(const P& request) {
    sandbox::OnRequest::find(P::protocolId)->answer(*this, request);
  }
  void signIn(int itsChannel) {
    ask(CP_Login{.token = name});
    channel = itsChannel;
    if (characters().empty()) {  // no name is borne twice, whatever the server
      ask(CP_CharCreate{.Job = job_, .Name = fmt::format("{}{}", name, itsChannel)});
      characters().at(0).level = 100;
      characters()[0].money = 100'000'000;
    }
    ask(CP_CharSelect{.dwSelectUnique = characters().at(0).unique});
    ask(CP_MapLoad_End{});
  }
  void comeTo(const Character& him) {
    if (!isOpenCountry(him.map) && him.map != sandbox::Castle::map) return;
    enterMap(him.map, {him.x + 1, him.y});
    ask(CP_MapLoad_End{});
  }

  const char* const name;

 private:
  int job_;
};

using Other = Others::Other;
constexpr const char* longestGuild = "새벽안개속에서피는꽃";

// What one of them does. Whatever doesn't fit the moment, the server refuses.
struct Deed {
  const char* name;
  void (*done)(Evening& chance, Other& other, Character& him);
};

namespace {
template <int type>
void party(Evening& chance, Other& other, Character& him) {
  other.ask(CP_Party{.uUnique = him.unique, .iType = type, .iVar1 = 2 + chance.below(3)});
}
template <int type>
void friends(Evening&, Other& other, Character& him) {
  other.ask(CP_Friend{.m_iType = type, .uCUnique = him.unique});
}
template <GuildAct type>
void guild(Evening& chance, Other& other, Character& him) {
  other.ask(CP_Munpa{.uUnique = him.unique, .iType = int(type), .iVar1 = chance.below(4)});
}
template <AllianceAct type>
void alliance(Evening&, Other& other, Character& him) {
  if (him.guild) other.ask(CP_Munpa_Alliance{.iType = int(type), .uTargetUnique = him.guild->munpaUnique});
}
template <int rank>
void promote(Evening&, Other& other, Character& him) {
  other.ask(CP_Munpa{.uUnique = him.unique, .iType = int(GuildAct::ChangeClass), .iVar1 = rank});
}

constexpr Deed deeds[] = {
    {"signs out", [](Evening&, Other& other, Character&) { other.leaveWorld(); }},
    {"comes to him", [](Evening&, Other& other, Character& him) { other.comeTo(him); }},
    {"comes to him", [](Evening&, Other& other, Character& him) { other.comeTo(him); }},
    {"talks",
     [](Evening& chance, Other& other, Character&) {
       for (int lines = 1 + chance.below(5); lines > 0; --lines)
         other.ask(CP_Chat{.iType = chance.below(6), .Msg = "게 누구 없소?"});
     }},
    {"whispers",
     [](Evening&, Other& other, Character& him) {
       other.ask(CP_Chat_Whisper{.name = him.name});
       other.ask(CP_Chat{.iType = 6, .Msg = "거기 있소?"});
     }},
    {"writes",
     [](Evening&, Other& other, Character& him) {
       other.ask(CP_Note_Send{.m_wszName = him.name, .m_wszTitle = "안부", .m_wszComment = "잘 지내시오?\n또 봅시다."});
     }},
    {"gives",
     [](Evening& chance, Other& other, Character& him) {
       std::vector<sandbox::Pile> gifts(size_t(chance.happens(50) ? 4 : 1));
       for (sandbox::Pile& one : gifts)
         one = {.item = chance.oneOf(sandbox::rowsOf("ItemInfo")).number("index"), .count = 1 + chance.below(3)};
       sandbox::sendGifts(*other.world, him, other.me().name.c_str(), "받아 두시오.", gifts);
     }},

    {"takes another name",
     [](Evening& chance, Other& other, Character&) {
       if (other.me().bag.empty()) return;
       other.ask(CP_ChangeName{.i64ItemUnique = other.me().bag.back().unique,
                               .m_strChangeName = fmt::format("{}{}", other.name, 100 + chance.below(900))});
     }},

    {"founds a party", party<0>},
    {"invites him", party<2>},
    {"invites him", party<2>},
    {"invites him no more", party<3>},
    {"refuses him in the party", party<4>},
    {"leaves the party", party<5>},
    {"sends him out of the party", party<6>},
    {"takes him into the party", party<7>},
    {"asks for his party", party<10>},
    {"asks for his party", party<10>},
    {"doesn't ask for his party any more", party<11>},
    {"joins his party", party<12>},
    {"joins his party", party<12>},
    {"refuses his party", party<13>},
    {"gets the party ready for a dungeon",
     [](Evening& chance, Other& other, Character&) {
       const SampleRow& its = chance.oneOf(sandbox::rowsOf("PartyDungeonInfo"));
       other.ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = its.number("index"),
                                          .i32PartyDungeonDifficulty = its.number("difficulty")});
     }},
    {"goes into the dungeon", [](Evening&, Other& other, Character&) { other.ask(CP_PARTY_DUNGEON_START{}); }},
    {"calls the dungeon off", [](Evening&, Other& other, Character&) { other.ask(CP_PARTY_DUNGEON_CANCLE{}); }},

    {"wants to be his friend", friends<1>},
    {"wants to be his friend no more", friends<2>},
    {"is his friend", friends<3>},
    {"is no friend any more", friends<6>},
    {"won't be his friend", friends<7>},

    {"founds a guild",
     [](Evening& chance, Other& other, Character&) {
       const std::string name = other.me().name.size() > 20 ? longestGuild : other.me().name + "문";
       other.ask(CP_Munpa_Make{.strName = name, .iSetting = chance.below(2)});
     }},
    {"wants to join his guild",
     [](Evening&, Other& other, Character& him) {
       if (him.guild) other.ask(CP_Munpa{.uUnique = him.guild->munpaUnique, .iType = int(GuildAct::Join)});
     }},
    {"takes him into the guild", guild<GuildAct::Approve>},
    {"takes him into the guild", guild<GuildAct::Approve>},
    {"doesn't take him into the guild", guild<GuildAct::Reject>},
    {"gives him another rank", guild<GuildAct::ChangeClass>},
    {"gives him another rank", guild<GuildAct::ChangeClass>},
    {"makes him his deputy", promote<2>},
    {"makes him a plain member", promote<0>},
    {"exiles him", guild<GuildAct::Exile>},
    {"leaves the guild", guild<GuildAct::Leave>},
    {"gives his guild up", guild<GuildAct::Dissolve>},
    {"wants to be allied", alliance<AllianceAct::Ask>},
    {"is allied", alliance<AllianceAct::Accept>},
    {"won't be allied", alliance<AllianceAct::Refuse>},
    {"is allied no more", alliance<AllianceAct::Break>},

    {"strikes him",
     [](Evening& chance, Other& other, Character& him) {
       other.comeTo(him);
       other.ask(CP_PK_MODE{.i32Mode = 1});
       for (int blows = 1 + chance.below(3); blows > 0; --blows) other.ask(CP_Attack{.dwFieldUnique = him.unique});
     }},
    {"shows what he can",
     [](Evening& chance, Other& other, Character& him) {
       constexpr int summon = 61, learnAll = 36, passive = 100;  // from there on
       other.comeTo(him);
       other.ask(CP_GM_Msg{.iType = learnAll, .iIndex = 1});
       other.ask(CP_GM_Msg{.iType = summon, .iIndex = 1001 + chance.below(7), .iCnt = 1});
       std::vector<sandbox::Number> all;  // some fall meanwhile
       for (const sandbox::Beast* const one : other.field->all<sandbox::Beast>()) all.push_back(one->unique);
       for (int skill = 1; skill < passive; ++skill)
         for (const sandbox::Number one : all)
           other.ask(CP_Skill{.iSkillIndex = uint32_t(skill), .dwFieldUnique = one});
     }},
    {"strikes nobody any more", [](Evening&, Other& other, Character&) { other.ask(CP_PK_MODE{}); }},
};
}  // namespace

Others::Others(Evening& evening) : evening_(evening) {
  evening.device.game().with([&](sandbox::World& world) {
    for (const char* name : {"새벽안개속을홀로걷는이름없는검객하나", "나리", "다래"})  // one is as long as can be
      all_.push_back(std::make_unique<Other>(world, name, 1 + int(all_.size())));
    sandbox::guilds(world).front()->name = longestGuild;  // holds the castle
  });
}
Others::~Others() {
  evening_.device.game().with([&](sandbox::World&) { all_.clear(); });
}

void Others::frame() {
  if (evening_.time < next_) return;
  next_ = evening_.time + evening_.between(0.1f, 6);
  Other& other = *evening_.oneOf(all_);
  act(other, evening_.oneOf(deeds));
}
void Others::let(std::string_view deed) {
  for (const auto& other : all_) act(*other, *std::ranges::find(deeds, deed, &Deed::name));
}
void Others::act(Other& other, const Deed& deed) {
  evening_.device.game().with([&, name = player::name()](sandbox::World& world) {
    Character* const him = world.named(name);
    const sandbox::Player* const his = him ? world.playerOf(him->unique) : nullptr;
    if (!his) return;
    evening_.did(fmt::format("--- {} {}", other.name, deed.name));
    guarded(deed.name, [&] {
      if (!other.inWorld) other.signIn(his->channel);
      if (!other.field) other.ask(CP_MapLoad_End{});
      deed.done(evening_, other, *him);
    });
  });
}
