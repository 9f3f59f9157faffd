// Dungeons of each kind, played with the client on the local operator's server from the way in to the way out.
#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "engine/base/Log.h"
#include "features/death/UICon_Death.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/bossarea/UICon_BossArea.h"
#include "features/dungeons/inside/BSUI_DugeonInfo.h"
#include "features/dungeons/party/PartyWindows.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "features/guild/UICon_Munpa.h"
#include "features/party/Party.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "features/saving/SaveModeCon.h"
#include "login/Played.h"
#include "sandbox/Visitor.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/dialogs/UICon_Confirm_Check.h"
#include "ui/hud/Toggles.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/Persona.h"
#include "world/map/MapObject.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class Dungeons : public Played {
 protected:
  enum Map {
    Town = 1001,
    OfCave = 1011,
    OfChief,
    OfBeacon,
    OfValley,
    OfRaid,
    OfDolls,
    OfTower = 1017,
    OfDay = 1018,
    OfParty = 1019,
    OfBosses = 1020
  };
  void SetUp() override {
    Played::SetUp();
    enum { Money = 10, Level = 12, Reinforced = 33, Unhurt = 70 };
    order(Money, 500'000);
    order(Level, 15);
    order(Reinforced, 15);
    order(Unhurt, 0);
  }
  void open(DungeonUITab tab) {
    UIManager::UIOpen(enum_UICon::UICon_Dungeon);
    ASSERT_TRUE(until([] { return shown<UICon_Dungeon>(); }));
    live(0.5);
    click<UICon_Dungeon>("ClickMainTab", int(tab));
    live(1);
    look(fmt::format("dungeons-{}", int(tab)));
  }
  void agree() {
    live(0.5);
    tap("RightBtn");
  }
  template <class Met>
  bool hunts(Met met, double seconds = 500) {
    if (!AutoPlay::autoPlaytoggle) hud::ClickAuto(true);
    return until(
        [&] {
          if (control("_Button_Next_Talk_BackGround")) tap("_Button_Next_Talk_BackGround");
          return met();
        },
        seconds);
  }
  void goesOut() {
    hud::ClickAuto(false);
    live(1);
    EXPECT_TRUE(until([] { return !shown<UICon_ConfirmWin_Reward>(); }));  // the hunt may have earned him something
    click<BSUI_DugeonInfo>("ClickTimeDungeonOut");
    agree();
    EXPECT_TRUE(comesTo(Town));
  }
  int64_t gained() {
    return server.with([](GameServer::World& world) {
      const sandbox::Character& me = *world.named("홍길동");
      return me.exp + int64_t(me.level) * 1'000'000'000;
    });
  }
};

TEST_F(Dungeons, WithATimeForEachDay) {
  struct {
    DungeonUITab tab;
    int map;
    bool (*fought)();
  } const all[] = {{DungeonUITab::Special, OfCave, nullptr},
                   {DungeonUITab::Event, OfCave, nullptr},
                   {DungeonUITab::Boss, OfChief, nullptr},
                   {DungeonUITab::Cooperate, OfBeacon, [] { return dungeons::cooperation._i32CurrentBossCount > 0; }},
                   {DungeonUITab::Lawnessless, OfValley, [] { return dungeons::lawlessScore._i3Score > 0; }}};
  for (const auto& one : all) {
    SCOPED_TRACE(one.map);
    open(one.tab);
    click("ClickListItem", row(0));
    live(1);
    tap("Button_Go");
    ASSERT_TRUE(comesTo(one.map));
    live(1);
    look(fmt::format("dungeon-{}", one.map));
    EXPECT_TRUE(MapObject::now()->waysOut.empty()) << "the cave's mouth leads nowhere from here";
    EXPECT_TRUE(shows("Text_BasicTime"));
    const int64_t before = gained();
    EXPECT_TRUE(hunts([&] { return one.fought ? one.fought() : gained() > before; }));
    look(fmt::format("dungeon-{}-fought", one.map));
    goesOut();
  }
}

TEST_F(Dungeons, WithEntriesForEachDay) {
  open(DungeonUITab::BossRaid);
  click("ClickListItem", row(0));
  live(1);
  tap("Button_Go");
  ASSERT_TRUE(comesTo(OfRaid));
  live(15);
  look("dungeon-raid");
  EXPECT_TRUE(hunts([] { return bool(GameMain::_bBossRaidDungeon_Clear); }));
  live(1);
  look("dungeon-raid-won");
  EXPECT_TRUE(comesTo(Town));
  live(1);

  open(DungeonUITab::DPS);
  click("ClickListItem", row(0));
  live(1);
  tap("Button_Confirm");
  ASSERT_TRUE(comesTo(OfDolls));
  live(15);
  look("dungeon-score");
  EXPECT_TRUE(hunts([] { return GameMain::MyMapIndex == Town; }));
  EXPECT_GT(GameMain::DPSDungeonCurScore, 0);
}

TEST_F(Dungeons, TheTower) {
  open(DungeonUITab::Training);
  tap("Btn_Move");
  agree();
  ASSERT_TRUE(comesTo(OfTower));
  EXPECT_TRUE(hunts([&] { return Log::has("SM_INFINITYTOWER_RESULT"); }));
  live(1);
  if (control("Button_Confirm")) tap("Button_Confirm");
  live(1);
  EXPECT_TRUE(shows("NextButtonCon"));
  look("dungeon-tower");
  hud::ClickAuto(false);
  losesHisLine(OfTower);
  look("dungeon-tower-back");
  EXPECT_TRUE(shows("NextButtonCon")) << "it stays won";
  click<BSUI_DugeonInfo>("ClickNextInfinityDungeon");
  agree();
  ASSERT_TRUE(until([] { return !seesTheMap(); }));
  ASSERT_TRUE(comesTo(OfTower));
  goesOut();
}

TEST_F(Dungeons, TheTowerByItself) {
  open(DungeonUITab::Training);
  tap("Btn_Move");
  live(0.5);
  click<UICon_Confirm_Check>("Click_CheckBox");
  agree();
  ASSERT_TRUE(comesTo(OfTower));
  EXPECT_TRUE(comesTo(Town, 250));
  EXPECT_EQ(GameMain::icur_Floor, 3) << "as far as a day's entries lead";
  dungeons::keepGoing(false);
}

TEST_F(Dungeons, OneForTheParty) {
  order(1, 5002);
  open(DungeonUITab::Party);
  tap("Btn_Start");
  live(1);
  look("party-ready");
  click<Control_CreatePartyDungeon>("StartPartyDungeon");
  ASSERT_TRUE(comesTo(OfParty));
  live(2);
  look("dungeon-party");
  constexpr int ogre = 1005;
  EXPECT_TRUE(hunts([] { return bool(npc(ogre)); })) << "another than its window names";
  EXPECT_TRUE(hunts([] { return GameMain::MyMapIndex == Town; }));
  ASSERT_TRUE(comesTo(Town));
  ASSERT_TRUE(until([] { return shown<UICon_Confirm_PartyDungeon_ResultCount>(); }));
  live(1);
  look("party-reward");
  losesHisLine(Town);
  ASSERT_TRUE(until([] { return shown<UICon_Confirm_PartyDungeon_ResultCount>(); }, 5)) << "he has yet to choose";
  live(1);
  click<UICon_Confirm_PartyDungeon_ResultCount>("ClickApply");
  EXPECT_TRUE(until([] { return shown<UICon_Confirm_PartyDungeon>(); }));
  live(0.5);
  look("party-won");
}

TEST_F(Dungeons, WhoSleepsAsThePartysDungeonEndsChoosesWhenHeWakes) {
  order(1, 5002);
  open(DungeonUITab::Party);
  tap("Btn_Start");
  live(1);
  click<Control_CreatePartyDungeon>("StartPartyDungeon");
  ASSERT_TRUE(comesTo(OfParty));
  hud::ClickAuto(true);
  UIManager::SetSaveMode(true);
  EXPECT_TRUE(until([] { return bool(GameMain::bpartyDungeon_Clear); }, 500));
  UIManager::SetSaveMode(false);
  EXPECT_TRUE(hunts([] { return !seesTheMap(); }, 60));
  UIManager::SetSaveMode(true);
  ASSERT_TRUE(comesTo(Town));
  live(1);
  UIManager::SetSaveMode(false);
  EXPECT_TRUE(until([] { return shown<UICon_Confirm_PartyDungeon_ResultCount>(); }, 5));
}

TEST_F(Dungeons, ThreeFriendsGoTogether) {
  order(1, 5002);
  NetworkMain::Party(0, PartyRequestKind::PartyCreate, 4, 0, "");
  for (const char* name : {"갑순이", "돌쇠"}) {
    live(0.5);
    NetworkMain::Party(0, PartyRequestKind::Invite, 0, 0, name);
    live(2);
  }
  ASSERT_EQ(GameMain::dicPartyMember.size(), 3u);
  open(DungeonUITab::Party);
  tap("Btn_Start");
  live(2.5);  // they say that they are ready
  look("party-friends");
  tap("Btn_Start", in<Control_CreatePartyDungeon>());
  ASSERT_TRUE(comesTo(OfParty));
  live(3);
  look("dungeon-friends");
  int people = 0;
  FieldObjectManage::each<Persona>([&](const Persona&) { ++people; });
  EXPECT_EQ(people, 3) << "they have come along";
  EXPECT_TRUE(hunts([] { return GameMain::MyMapIndex == Town; }));
  EXPECT_TRUE(until([] { return shown<UICon_Confirm_PartyDungeon_ResultCount>(); }));
}

TEST_F(Dungeons, AnotherLeadsTheParty) {
  order(1, 5002);
  Visitor leader(server, "갑돌이");
  leader.ask(CP_Party{.iType = int(PartyRequestKind::PartyCreate), .iVar1 = 4});
  leader.ask(CP_Party{.strName = "홍길동", .iType = int(PartyRequestKind::Invite)});
  ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_Party>(); }));
  click<UICon_ConfirmWin_Party>("ClickConfirm");
  live(1);
  ASSERT_EQ(GameMain::dicPartyMember.size(), 2u);
  leader.ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  ASSERT_TRUE(until([] { return shown<UICon_Confirm_ReadyMessage>(); }));
  live(0.5);
  look("party-asked");
  tap("Button_Accept");
  live(0.5);
  leader.pass(0);
  EXPECT_EQ(leader.heard<SP_PARTY_DUNGEON_CONFIRM_RESULT>().result, 0);
  leader.ask(CP_PARTY_DUNGEON_START{});
  ASSERT_TRUE(comesTo(OfParty));
  leader.arrive();
  EXPECT_TRUE(hunts([] { return GameMain::MyMapIndex == Town; }));
  leader.pass(0);
  EXPECT_EQ(leader.heard<SP_PARTY_DUNGEON_TALK>().type, 6) << "it is won for all";
  EXPECT_TRUE(until([] { return shown<UICon_Confirm_PartyDungeon_ResultCount>(); }));
}

TEST_F(Dungeons, OfTheGuildsCastle) {
  enum { Money = 10, Level = 12 };
  constexpr int ofCastle = 1021, dungeonTab = 7;
  order(Money, 2'000'000);
  order(Level, 100);
  NetworkMain::SendPacket(CP_Munpa_Make{.strName = "새벽문"});
  live(1);
  order(Level, 60);  // at the highest no experience comes
  UIManager::UIOpen(enum_UICon::UICon_Munpa);
  live(1);
  click<UICon_Munpa>("ClickMainTab", dungeonTab);
  live(1);
  look("castle-dungeons");
  click("ClickListItem", row(0));
  live(1);
  look("castle-dungeon-closed");
  tap("Button_Go");  // its master opens it
  live(1);
  look("castle-dungeon-open");
  tap("Button_Go");
  ASSERT_TRUE(comesTo(ofCastle));
  live(1);
  look("dungeon-castle");
  const int64_t before = gained();
  EXPECT_TRUE(hunts([&] { return gained() > before; }));
  goesOut();
}

// However he comes out, no dungeon holds him any more; and who comes back after a lost line is still inside.
TEST_F(Dungeons, TheMapSaysWhetherHeIsInside) {
  enum { Warp = 97, Die = 89, Unhurt = 70 };
  const auto enter = [this] {
    open(DungeonUITab::Special);
    click("ClickListItem", row(0));
    live(1);
    tap("Button_Go");
    ASSERT_TRUE(comesTo(OfCave));
    EXPECT_TRUE(GameMain::bCurDungeon);
    EXPECT_TRUE(shows("Text_RemainT"));
  };
  enter();
  order(Warp, 1);
  ASSERT_TRUE(comesTo(Town));
  EXPECT_FALSE(GameMain::bCurDungeon) << "he was carried out";

  enter();
  losesHisLine(OfCave);
  EXPECT_TRUE(GameMain::bCurDungeon) << "he is back where he was";
  look("dungeon-back");
  goesOut();
  EXPECT_FALSE(GameMain::bCurDungeon);

  enter();
  order(Unhurt, 0);
  order(Die, 0);
  ASSERT_TRUE(until([] { return shown<UICon_Death>(); }));
  live(3);
  look("dungeon-dead");
  click<UICon_Death>("ClickResurrection", 0);
  ASSERT_TRUE(comesTo(1002));
  live(0.5);
  EXPECT_FALSE(GameMain::bCurDungeon);

  NetworkMain::BossRaid_Enter(1, 1);
  ASSERT_TRUE(comesTo(OfRaid));
  EXPECT_FALSE(shows("Text_RemainT")) << "so long he might have stayed in the other one";
}

TEST_F(Dungeons, TheDaily) {
  open(DungeonUITab::Daily);
  click("ClickListItem", row(0));
  live(1);
  tap("Image_Join");
  ASSERT_TRUE(comesTo(OfDay));
  live(1.5);
  const std::string before = text("Text_BasicTime", in<BSUI_DugeonInfo>());
  live(10);
  losesHisLine(OfDay);
  EXPECT_LT(text("Text_BasicTime", in<BSUI_DugeonInfo>()), before) << "his time went on";
  EXPECT_TRUE(hunts([] { return GameMain::MyMapIndex == Town; }));
  ASSERT_TRUE(comesTo(Town));
  EXPECT_TRUE(until([] { return shown<UICon_Confirm_Daily>(); }));
}

TEST_F(Dungeons, WhereBossesComeBack) {
  open(DungeonUITab::Special);
  click<UICon_Dungeon>("ClickBossArea");
  live(1);
  ASSERT_TRUE(until([this] {  // he is told about it first
    talkOn();
    return shown<UICon_BossArea>() && !shown<NpcTalkUIContainer>();
  }));
  live(1);
  look("bosses");
  tap("_Image_WarpButton");
  live(0.5);
  tap("Button_Confirm");
  live(12);
  tap("_Image_WarpButton");
  agree();
  ASSERT_TRUE(comesTo(OfBosses));
  live(2);
  look("dungeon-bosses");
  goTo(OfBosses, {39, 32});  // the nearest one, as the map shows
  const int64_t before = gained();
  EXPECT_TRUE(hunts([&] { return gained() > before; }));
  click<BSUI_TimeOut>("OnClickEscape");
  agree();
  EXPECT_TRUE(comesTo(Town));
}
}  // namespace
