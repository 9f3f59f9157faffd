// A party of two on the local operator's server, one with the game's own client. Lines break in the midst of it.
#include "core/Dungeons.h"
#include "core/Party.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "login/Played.h"
#include "net/packets/Combat.h"
#include "net/packets/Dungeons.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Player.h"

namespace {
class Partners : public Played {
 protected:
  enum Ask { Create, Invite = 2, Kick = 6 };
  std::optional<Visitor> other;
  void SetUp() override {
    Played::SetUp();
    other.emplace(server, "갑돌이");
    asks(Create, "");
    asks(Invite, "홍길동");
    ASSERT_TRUE(shown<UICon_ConfirmWin_Party>());
    tap("Button_Type1_Confirm");
    live(1);
  }
  void asks(int kind, const char* whom) {
    other->ask(CP_Party{.strName = whom, .iType = kind, .iVar1 = 4});
    live(1);
  }
  void loseLine() {  // his own; the game offers to look for the server again
    server.with([](GameServer::World& world) { return world.playerOf(world.named("홍길동")->unique)->leave(), 0; });
    live(1);
    tap(control("RightBtn") ? "RightBtn" : "Button_Confirm");
    ASSERT_TRUE(until([] { return NetworkMain::network_manager().is_connected() && seesTheMap(); }));
    live(3);
  }
  static float healthOf(sandbox::Number partner) { return GameMain::dicPartyMember.get(partner).HP; }
};

TEST_F(Partners, AreStillTogetherWhenTheyComeBack) {
  const sandbox::Number friendly = other->unique;
  loseLine();
  look("party-back");
  EXPECT_EQ(party::PartyState, PartyState::PartyMember);
  EXPECT_FLOAT_EQ(healthOf(friendly), 1);
  other.reset();
  live(3);
  look("party-alone");
  EXPECT_FLOAT_EQ(healthOf(friendly), 0) << "he is signed out";
  other.emplace(server, "갑돌이");
  live(3);
  EXPECT_FLOAT_EQ(healthOf(friendly), 1);
  asks(Kick, "홍길동");
  EXPECT_EQ(party::PartyState, PartyState::None);
}

TEST_F(Partners, SeeWhatStrengthensEachOther) {
  constexpr int ironBody = 34, itsBuff = 6;
  const CharId friendly(other->unique);
  const auto strengths = [&] { return GameMain::dicPartyMember.at(friendly).dic_Buff.keys(); };
  server.with([](GameServer::World& world) {
    world.named("갑돌이")->buffs.push_back({.index = itsBuff, .until = world.time.now() + 5});
    return 0;
  });
  live(3);
  look("party-strengths");
  EXPECT_EQ(strengths(), std::vector<int>{ironBody});
  live(5);
  EXPECT_TRUE(strengths().empty());
}

TEST_F(Partners, WhoIsReadyLateComesAfterTheOthers) {
  const int town = GameMain::MyMapIndex;
  other->ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  other->ask(CP_PARTY_DUNGEON_START{});
  live(2);
  EXPECT_EQ(GameMain::MyMapIndex, town) << "he is still thinking";
  click("Accept");
  EXPECT_TRUE(until([town] { return GameMain::MyMapIndex != town && seesTheMap(); }));
}

TEST_F(Partners, GoOnInTheirDungeonAfterALostLine) {
  const int town = GameMain::MyMapIndex;
  other->ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  live(1);
  click("Accept");
  live(0.5);
  other->ask(CP_PARTY_DUNGEON_START{});
  ASSERT_TRUE(until([town] { return GameMain::MyMapIndex != town && seesTheMap(); }));
  const int dungeon = GameMain::MyMapIndex;
  other->pass(0.5);
  other->arrive();
  server.with([](GameServer::World& world) {
    for (const char* who : {"홍길동", "갑돌이"}) world.named(who)->unhurt = true;
    return 0;
  });
  const auto fells = [&] {
    const size_t before = other->all<SP_Die>().size();
    for (int blow = 0; blow < 100 && other->all<SP_Die>().size() == before; ++blow) {
      if (const auto foe = other->kinds.begin(); foe != other->kinds.end()) {
        other->walkTo(other->places[foe->first], 1);
        other->ask(CP_Attack{.dwFieldUnique = foe->first});
      }
      live(1.2);
    }
  };
  fells();
  EXPECT_EQ(GameMain::curGoal_Count, 1);
  loseLine();
  look("party-dungeon-back");
  EXPECT_EQ(GameMain::MyMapIndex, dungeon);
  EXPECT_EQ(GameMain::curGoal_Count, 1);
  for (int i = 0; i < 10 && !GameMain::bpartyDungeon_Clear; ++i) fells();
  const bool out = until([&] {
    talkOn();
    return GameMain::MyMapIndex == town;
  });
  EXPECT_TRUE(out) << "with a reward to choose";
}
}  // namespace
