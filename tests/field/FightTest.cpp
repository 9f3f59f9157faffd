// Blows, skills and what they do.
#include <gmock/gmock.h>

#include "core/Party.h"
#include "core/ServerTime.h"
#include "core/PlayerState.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "engine/media/Sound.h"
#include "engine/ui/Looks.h"
#include "net/packets/Castles.h"
#include "startup/DataHolder.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "ui/hud/HudManage.h"
#include "ui/hud/Siege.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/combat/Combat.h"
#include "world/combat/Hits.h"
#include "world/control/PlayerControl.h"
#include "world/effects/SimpleShaker.h"

namespace {
uint32_t result(int hp, int kind = 0) { return uint32_t(hp << 4 | kind); }

TEST(Hits, AreCountedAndShareWhatIsLost) {
  struct Case {
    uint8_t count;
    std::array<uint32_t, 5> damage;
    int now, after;
    std::vector<int> hp;
  };
  for (const Case& one :
       {Case{0x00, {9}, 100, 40, {40}}, Case{0x33, {100, 0, 100}, 80, 20, {50, 50, 20}},
        Case{0x07, {9, 9, 9}, 100, 10, {10}}, Case{0x9F, {1, 1, 1, 1, 1}, 100, 0, {80, 60, 40, 20, 0}}}) {
    SP_Attack attack{._result = result(one.after), ._i32AttackCount = one.count};
    for (size_t i = 0; i < 5; ++i) attack._ui32Damage[i] = one.damage[i];
    std::vector<int> hp;
    for (const OneHit& hit : hitsOf(attack, one.now)) hp.push_back(hit.hp);
    EXPECT_EQ(hp, one.hp) << int(one.count);
  }
}

TEST_F(Field, ABlowTakesHealthAndIsSeen) {
  NPC& dog = monster(50, 1001, {12, 10});
  receive(SP_Attack{.dwFieldUnique = mine,
                    .dwFieldUnique_Target = 50,
                    ._result = result(60),
                    ._ui32Damage = {{40}},
                    ._i32AttackCount = 0x11});
  EXPECT_TRUE(me().IsActing());
  advance(1.5);
  EXPECT_EQ(dog.hp(), 60);
  EXPECT_TRUE(me().taskQueue.empty());
  for (const Widget* bar : {&dog.plate->Fill_Hp, &dog.plate->delayHPBar, &me().plate->Fill_Hp, &me().plate->Fill_Mp})
    EXPECT_TRUE(Looks::find(bar->spriteName())) << "there is nothing to be seen of it";
}

TEST_F(Field, TheHitsOfOneSkillStandAboveOneAnother) {
  for (uint32_t i = 0; i < 2; ++i)
    monster(FieldId(50 + i), 1001, {12, 10 + 4 * int(i)})
        .shaker->ShakeMe({.damage = 100, .AddDamage = {120, 130, 80, 95, 110}, .AddDamageWaitTime = 0.1f});
  advance(0.55);
  std::map<int, std::set<float>> heights;  // of the numbers over each head
  for (const auto& one : UIManager::headUpLayer()->children())
    if (one->activeSelf() && one->name == "ETC_EFF_UI_DamageReport")
      heights[int(one->placement.position.x / 100)].insert(one->placement.position.y);
  for (const auto& [head, all] : heights)
    for (auto one = all.begin(); std::next(one) != all.end(); ++one) EXPECT_GT(*std::next(one) - *one, 20) << head;
}

TEST_F(Field, LinesOverAPlayerWhoRidesUpTheScreenStandAboveOneAnother) {
  std::set<float> heights;
  for (int passed = 0; passed < 48; ++passed) {
    if (passed % 12 == 0)
      HudManage::SetDamage("ETC_EFF_UI_MyDamageReport", "<b>힘 +3</b>", colors::white, me().topPos->position());
    me().object().setPosition(me().object().position() + Vec3{0.06f, 0, 0.06f});
    advance(1 / 60.0);
  }
  for (const auto& one : UIManager::headUpLayer()->children())
    if (one->activeSelf() && one->name == "ETC_EFF_UI_MyDamageReport") heights.insert(one->placement.position.y);
  EXPECT_EQ(heights.size(), 4u);
  for (auto one = heights.begin(); std::next(one) != heights.end(); ++one) EXPECT_GT(*std::next(one) - *one, 20);
}

TEST_F(Field, AMissedBlowIsHeardAsHisWeapon) {
  monster(50, 1001, {12, 10});
  receive(
      SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 50, ._result = result(100, 2), ._i32AttackCount = 0x11});
  advance(1.5);
  EXPECT_THAT(Sounds::played(), testing::Contains("sword"));
}

TEST_F(Field, AShotBeginsAheadOfWhoShootsWhereverHeLooks) {
  const Vec3 here = me().object().position();
  for (const Vec3 way : {Vec3{1, 0, 0}, {-1, 0, 0}, {0, 0, 1}, {0, 0, -1}}) {
    me().LookAt(here + way * 5);
    const Vec3 begins = me().attackPos->position() - here;
    EXPECT_GT(begins.x * way.x + begins.z * way.z, 0.5f);
  }
}

TEST_F(Field, ABlowInItsMomentKnocksBack) {
  NPC& dog = monster(50, 1001, {11, 10});
  NetworkMain::TimeStampKnockback = double(GameMain::GetTImestampNowRealTime()) + 5;
  NetworkMain::Attack(dog);
  EXPECT_EQ(sentCount<CP_Skill>(), 0);
  advance(0.7);
  EXPECT_EQ(sent<CP_Skill>().iSkillIndex, 0x80000013);
  NetworkMain::Attack(dog);
  advance(0.7);
  EXPECT_EQ(sentCount<CP_Skill>(), 1);
}

void besiege() {
  const Asset castle{.name = "MapInfo_0007", .kind = "record", .bytes = R"({"type":"MapInfo","MapType":3})"};
  DataHolder::Instance().AssetBundle_MapInfo = ContentPackage::open(ContentPackage::pack({castle}));
  GameMain::MyMapIndex = 7;
}

TEST_F(Field, WhoTapsAFriendTwiceIsntLedBackToHimByEachStep) {
  PC& friendly = player(60, "갑순이", {11, 10});
  for (int taps = 0; taps < 2; ++taps) PlayerControl::ProcessObjClick(friendly);
  PlayerControl::ContinueAct();
  EXPECT_EQ(lastToast(), tr("SYSTEM.PKMODE.OFF"));
  EXPECT_EQ(PlayerControl::HaveWeActTarget(), PlayerControl::Order::None);
}

TEST_F(Field, InASiegeWhoComesShowsHisSide) {
  besiege();
  const auto colorOf = [this](FieldId unique, uint32_t detail) {
    receive(SP_Appear{.dwFieldUnique = unique, ._position = NetworkMain::CombineXY(12, 12), ._detail = detail});
    return FieldObjectManage::as<PC>(unique)->plate->Text_Name.textColor();
  };
  constexpr uint32_t ours = 1u << 30;
  EXPECT_EQ(colorOf(60, ours), UIManager::GetColorByHexadecimal("#61CB77"));
  EXPECT_EQ(colorOf(61, 0), UIManager::GetColorByHexadecimal("#DB564D"));
}

TEST_F(Field, WhoWaitsAtAGateReadyToStrikeDoesSoWhenTheSiegeBegins) {
  besiege();
  const auto tellPhase = [this](Siege_State phase) { receive(SP_CASTLE_UICON{.iCastleType = int(phase)}); };
  tellPhase(Siege_State::Eve);
  NPC& gate = monster(50, 991, {12, 10});
  PlayerControl::ProcessObjClick(gate);
  PlayerControl::AttackToggle_New(true);
  EXPECT_EQ(lastToast(), tr("UI.SIEGE.ERROR.MSG.27"));
  ASSERT_EQ(sentCount<CP_Attack>(), 0);
  tellPhase(Siege_State::Ing);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
}

TEST_F(Field, InASiegeHisHuntSparesThePartnersWhoAreOfOtherGuilds) {
  besiege();
  GameMain::bPkMode = true;
  player(60, "갑순이", {11, 10});
  player(61, "백두산", {14, 10});
  GameMain::dicPartyMember[1] = {.uFieldUnique = 60};
  ASSERT_TRUE(AutoPlay::AppointNextTarget(nullptr, false));
  EXPECT_EQ(PlayerControl::targetclickable->unique, FieldId(61));
}

TEST_F(Field, InASiegeASacredBeastsStrengthShowsWhileItLasts) {
  const auto& sign = me().plate->Image_Sinsu;
  me().DicAddApplyBuff(1203, 1, 1, 0, 10);  // told before he stands there
  besiege();
  enter({10, 10});
  EXPECT_EQ(sign.spriteName(), "SiegeBuff_BackHoe");
  monster(50, 994, {12, 10});
  EXPECT_FALSE(AutoPlay::AppointNextTarget(nullptr, false)) << "he may strike no other sacred beast";
  me().DicAddApplyBuff(77, 2, 1, 0, 10);
  me().DicRemoveApplyBuff(77, 2);  // any other buff ends
  EXPECT_TRUE(sign.object().activeSelf());
  for (const int map : {0, 7}) {
    GameMain::MyMapIndex = map;
    enter({10, 10});
    EXPECT_EQ(sign.object().activeSelf(), map == 7) << "he has it still, but shows it at the castle alone";
  }
  me().ClearApplyBuff();
  EXPECT_FALSE(sign.object().activeSelf());

  const auto& killer = me().plate->Image_BerSerker;
  me().SetKWANGSALIcon(true);
  EXPECT_FALSE(killer.object().activeSelf()) << "here everybody kills";
  GameMain::MyMapIndex = 0;
  me().Castle_TeamCheck();
  EXPECT_TRUE(killer.object().activeSelf());
}
}  // namespace
