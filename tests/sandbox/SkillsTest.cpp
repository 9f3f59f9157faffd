#include "net/packets/Awakening.h"
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "net/packets/Rivals.h"
#include "net/packets/Skills.h"
#include "net/packets/Social.h"
#include "tests/sandbox/Visitor.h"

// What the skills' texts promise, the server keeps.
namespace {
struct Raised : Visitor {
  using Visitor::Visitor;
  void order(int type, int value = 0, int count = 0, int more = 0) {
    ask(CP_GM_Msg{.iType = type, .iIndex = value, .iCnt = count, .iCnt2 = more});
  }
};
struct Fighter : Raised {
  Fighter(GameServer& server, int job) : Raised(server, "갑돌이", job) {
    constexpr int level = 12, skills = 36, map = 2, cantBeHurt = 70;
    order(level, 30);
    order(skills, 1);
    order(cantBeHurt);
    order(map, 1002, 35, 40);
    arrive();
  }
  void use(int skill, sandbox::Number target) {
    pass(2);
    forget();
    ask(CP_Skill{.iSkillIndex = uint32_t(skill), .dwFieldUnique = target});
  }
  size_t hurt(int kind) const {  // so many of them
    const auto all = this->all<SP_Skill>();
    return size_t(std::ranges::count_if(all, [&](const SP_Skill& one) {
      const auto its = kinds.find(one.dwFieldUnique2);
      return one.uDamage != 0 && its != kinds.end() && its->second == kind;
    }));
  }
};
struct Foe : Raised {  // beside him, who may strike now
  Foe(GameServer& server, Fighter& by) : Raised(server, "홍길동") {
    constexpr int level = 12, map = 2;
    order(level, 30);
    order(map, 1002, 36, 40);
    arrive();
    by.ask(CP_PK_MODE{.i32Mode = 1});
  }
};
}  // namespace

TEST(GameServerSkills, WhoStandsNearFeelsThemAndSoDoesWhoIsToBeHeld) {
  constexpr int summon = 61, tough = 1010, bleeds = 3, isPoisoned = 4, isSlow = 5, burns = 9;
  struct Promise {
    int job, skill;
    bool hitsAll;
    int buff;
    uint32_t holds;
  };
  for (const Promise& its : {Promise{1, 1, false, 0, 0},
                             {1, 11, false, bleeds, 0},
                             {1, 21, true, 0, 0},
                             {2, 12, false, isPoisoned, 0},
                             {2, 22, true, 0, 0},
                             {3, 13, false, isSlow, 0},
                             {3, 23, false, burns, 0},
                             {3, 33, false, 0, 2000},
                             {4, 14, false, 0, 1000},
                             {4, 24, true, 0, 0},
                             {5, 15, false, isSlow, 0}}) {
    GameServer server;
    Fighter me(server, its.job);
    me.order(summon, tough, 3);
    me.use(its.skill, me.nearest(tough));
    EXPECT_EQ(me.hurt(tough), its.hitsAll ? 3u : 1u) << its.skill;
    EXPECT_EQ(me.all<SP_BUFF_APPEAR>().size(), its.buff ? 1u : 0u) << its.skill;
    if (its.buff) {
      EXPECT_EQ(me.heard<SP_BUFF_APPEAR>().iBuffIndex, its.buff) << its.skill;
    }
    if (its.holds) {
      EXPECT_EQ(me.heard<SP_DEBUFF>().uRemainTime, its.holds) << its.skill;
    }
  }
}

TEST(GameServerSkills, WhoStrikesAPlayerShowsItOnce) {
  GameServer server;
  Fighter me(server, 1);
  Foe other(server, me);
  other.pass(0);
  const int before = other.heard<SP_UpdateMyHP_MP_PC>().iCurHP;
  other.forget();
  me.use(1, other.unique);
  other.pass(0);
  uint32_t shown = 0;
  for (const SP_Skill& one : other.all<SP_Skill>()) shown += one.uDamage;
  for (const SP_Attack& one : other.all<SP_Attack>()) shown += one._ui32Damage[0];
  EXPECT_GT(shown, 0u);
  EXPECT_EQ(int(shown), before - other.heard<SP_UpdateMyHP_MP_PC>().iCurHP);
}

TEST(GameServerSkills, APlayerSuffersFromThemAsMonstersDo) {
  constexpr int die = 89, slow = 13, fire = 23, prison = 33, slower = 70, here = 1;
  GameServer server;
  Fighter me(server, 3);
  Foe other(server, me);
  other.forget();
  me.use(slow, other.unique);
  other.pass(0);
  EXPECT_EQ(other.heard<SP_MoveSpeed>().iDetail, slower);
  other.pass(6);
  EXPECT_EQ(other.heard<SP_MoveSpeed>().iDetail, 100);
  me.use(prison, other.unique);
  other.pass(0);
  EXPECT_EQ(other.heard<SP_DEBUFF>().uRemainTime, 2000u);
  me.use(fire, other.unique);
  other.pass(11);
  EXPECT_EQ(other.all<SP_Debuff_UpdateHP>().size(), 4u);
  me.use(fire, other.unique);
  EXPECT_EQ(me.all<SP_BUFF_APPEAR>().size(), 1u);
  other.order(die);
  other.ask(CP_Resurrection{.iType = here});
  other.arrive();
  other.forget();
  other.pass(9);
  EXPECT_TRUE(other.all<SP_Debuff_UpdateHP>().empty()) << "it ended with his life";
}

TEST(GameServerSkills, EachDefenceServesAgainstItsOwnKindOfBlow) {
  constexpr int strength = 3, agility = 4, constitution = 5, arrow = 12;
  GameServer server;
  Fighter me(server, 2);
  me.order(agility, 1000);
  Foe other(server, me);
  other.order(constitution, 5000);  // he outlives it
  const auto costs = [&](int defence) {
    other.order(defence, 6000);
    me.pass(10);
    me.use(arrow, other.unique);
    other.order(defence, 0);
    return me.heard<SP_Skill>().uDamage;
  };
  EXPECT_LT(costs(agility), costs(strength) * 3 / 4);
}

TEST(GameServerSkills, EachLevelGivesWhatItsTextSays) {
  constexpr int skills = 36, shout = 51, shoutAtItsFifth = 705, health = 5;  // a level of what works by itself
  GameServer server;
  Fighter me(server, 1);
  const auto mostHealth = [&] { return me.heard<SP_CharStat>().balanceInfo._i64PartsArray[0]; };
  const int64_t before = mostHealth();
  me.order(skills, 5);
  EXPECT_EQ(mostHealth(), before + 4 * health);
  me.use(shout, me.unique);
  EXPECT_EQ(me.heard<SP_BUFF_APPEAR>().iBuffIndex, shoutAtItsFifth);
}

TEST(GameServerSkills, ADeathEndsThePauseBetweenTwoAwakenings) {  // as the player's button shows it
  enum Order { Give = 1, CanBeHurt = 70, Die = 89 };
  constexpr int bead = 5010, page = 1, sword = 1, none = 0;
  GameServer server;
  Fighter me(server, 1);
  me.order(Give, bead, 900);
  for (int tries = 0; tries < 40; ++tries) me.ask(CP_TryAwake{._i32TryPage = page});
  const auto awakens = [&] {
    me.ask(CP_Awake_Trans{._i32Job = sword});
    return me.heard<SP_Awake_Trans>()._i32Result == 0;
  };
  EXPECT_TRUE(awakens());
  me.ask(CP_Awake_Trans{._i32Job = none});
  EXPECT_FALSE(awakens());
  me.order(CanBeHurt);
  me.order(Die);
  me.ask(CP_Resurrection{});
  me.arrive();
  EXPECT_TRUE(awakens());
}

TEST(GameServerSkills, ATrainerReadsABookAndAnotherCopyRaisesWhatItTeaches) {
  constexpr int item = 1, coins = 10, playersLevel = 12, skillsLevel = 18, book = 411, skill = 11;
  GameServer server;
  Visitor me(server, "갑돌이");
  const auto order = [&](int type, int value, int count = 0) {
    me.ask(CP_GM_Msg{.iType = type, .iIndex = value, .iCnt = count});
    me.forget();
  };
  order(playersLevel, 30);
  order(coins, 1'000'000);
  me.ask(CP_Skill_Learn{.iSkillID = skill});
  EXPECT_NE(me.heard<SP_Skill_Learn>().iResult, 0) << "he has no book";
  order(item, book, 2);
  me.ask(CP_Skill_Learn{.iSkillID = skill});
  EXPECT_EQ(me.heard<SP_Skill_Learn>().iResult, 0);
  order(skillsLevel, skill, 5);
  const auto raise = [&] {
    me.forget();
    me.ask(CP_Skill_Upgrade2{.iSkillID = skill});
    return SP_Skill_Upgrade_Result(me.heard<SP_Skill_Upgrade>().iResult);
  };
  EXPECT_LE(raise(), SP_Skill_Upgrade_Result::DownGrade) << "it was used up, whatever came of it";
  EXPECT_EQ(raise(), SP_Skill_Upgrade_Result::Error_DontHaveMaterial);
}
