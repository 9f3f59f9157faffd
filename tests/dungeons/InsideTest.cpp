#include "core/HudHooks.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "dungeons/InDungeons.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/daily/DailyMessages.h"
#include "features/dungeons/inside/BSUI_DugeonInfo.h"
#include "features/dungeons/inside/DungeonOnMap.h"
#include "features/dungeons/inside/UICon_Boss_Hp.h"
#include "features/minimap/UICon_Minimap.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "net/packets/Combat.h"
#include "net/packets/Guild.h"
#include "ui/dialogs/FeatureWindows.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"

namespace {
struct InsideADungeon : InDungeons {
  InsideADungeon() {
    hud::UIInit_FirstTimeOnly();
    frames(2);
  }
  static uint32_t now() { return GameMain::GetTImestampNowRealTime(); }
  void go(int dungeon, int map, uint32_t seconds, uint32_t paid = 0) {
    GameMain::enteredDungeon = {Enum_DungeonType::Dungeon, dungeon, 1};
    GameMain::bCurDungeon = true;
    GameMain::dungeonEndTimeStamp = now() + seconds;
    GameMain::dungeonEndTimeStamp_Charge = paid ? now() + seconds + paid : 0;
    arrive(map);
  }
};

TEST_F(InsideADungeon, WhenTheTimeIsOverThePlayerIsTakenOut) {
  go(Cave, OfCave, 60, 120);
  EXPECT_EQ(text("Text_ChargeTime", in<BSUI_DugeonInfo>()), UIManager::GetTimeStr_Remain_WithStr(120, false));
  advance(62);
  EXPECT_EQ(text("Text_BasicTime", in<BSUI_DugeonInfo>()), "-");
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  advance(119);
  receive(SP_Dungeon_Proc{.iResult = 325, .iDungeonID = Cave, .uVar = 30});  // he adds some in time
  advance(5);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  advance(40);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 1);
  receive(SP_Dungeon_Proc{});
  EXPECT_FALSE(GameMain::bCurDungeon);
}

TEST_F(InsideADungeon, WhoHasOnlyTimeThatHePaidForIsTakenOutToo) {
  SP_Dungeon_Info today;
  today.stDungeonTimeInfo[0] = {.i32DungeonIndex = Cave, .ui32RemainTime_plus = 60};
  receive(today);
  NetworkMain::DungeonStart(Cave, 1);
  receive(SP_Dungeon_Start{.uRemainSecAdd = 60});
  arrive(OfCave);
  advance(70);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 1);
  receive(SP_Dungeon_Start{.uRemainSecAdd = 60});
  arrive(OfCave);
  receive(SP_Dungeon_Proc{.iResult = 325, .iDungeonID = Cave, .uVar = 90});  // he adds some
  advance(1);
  EXPECT_EQ(text("Text_BasicTime", in<BSUI_DugeonInfo>()), "-");
}

TEST_F(InsideADungeon, AnUnknownEndSendsNobodyAway) {
  arrive(OfCave);  // after a lost line
  advance(10);
  EXPECT_EQ(text("Text_BasicTime", in<BSUI_DugeonInfo>()), "-");
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  tap("ExitButton");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 1);
  arrive(OfCave);
  receive(SP_Dungeon_Proc{.iResult = 325, .iDungeonID = Cave, .uVar = 0});
  advance(5);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 1) << "his time was over while he was away";
}

TEST_F(InsideADungeon, TogetherThePlayersCallTheBoss) {
  go(Beacon, OfBeacon, 600);
  receive(SP_COOP_DUNGEON_SCORE{._i32MaxScore = 10, ._i32CurrentScore = 7, ._i32MaxBossCount = 2});
  EXPECT_FLOAT_EQ(control("Image_CooperateGage")->fill, 0.7f);
  receive(SP_COOP_DUNGEON_SCORE{
      ._i32MaxScore = 10, ._i32CurrentScore = 10, ._i32MaxBossCount = 2, ._i32CurrentBossCount = 2, ._i32Result = 2});
  advance(1);
  EXPECT_EQ(text("Text_CooperateBossCount"), "2 / 2");
  EXPECT_EQ(text("Text_CooperateComment"), tr("UI.COOPERATE_DUNGEON.COMMENT_BOSS_CLEAR"));
  EXPECT_EQ(dungeons::here()->question(), tr("UI.DUNGEON.OUT.MSG.6"));
  receive(SP_Dungeon_Start{.uRemainSec = 600});  // another day
  EXPECT_NE(dungeons::here()->question(), tr("UI.DUNGEON.OUT.MSG.6"));
}

TEST_F(InsideADungeon, ARaidGoesFromTheSummonsToTheReward) {
  PlayerControl::UILockSet.insert(UILock::ItemUse);
  receive(SP_BOSS_RAID_PROCESS{._i32CurrentState = 1, ._dwRemainTime = 10});  // before the map stands
  EXPECT_TRUE(PlayerControl::IsUILocked()) << "news end no request";
  arrive(OfRaid);
  EXPECT_EQ(text("Text_BasicTimeT", in<BSUI_DugeonInfo>()), tr("UI.BOSSRAID.SUMMON_TIME"));
  SP_BOSS_RAID_PROCESS fight{._i32CurrentState = 2, ._dwRemainTime = 600, ._i32UseCnt = 4, .i32TotalDamamge = 1000};
  fight.stMyRank = {._i32Rank = 2, .i64Damage = 157};
  fight.stRank[0] = {.strName = "흑풍", ._i32Rank = 1, .i64Damage = 843};
  receive(fight);
  advance(1);
  EXPECT_EQ(text("Text_BasicTimeT", in<BSUI_DugeonInfo>()), "남은 시간") << "the beast came early";
  EXPECT_EQ(text("Text_BossRaidHeadCount"), "4명");
  EXPECT_EQ(text("Text_Percent", {&control("_ListItem_Rank0")->object()}), "15.7%");
  EXPECT_FALSE(shows("_ListItem_Rank2"));
  receive(SP_BOSS_RAID_CLEAR{._i32Index = 1, ._i32Floor = 1, ._i32Rank = 2, ._i32Contribution = 157});
  frames(4);
  EXPECT_EQ(text("Text_ConfirmTitle"), "◈ 내 순위 2위 (기여도 15.7%)");
  receive(SP_BOSS_RAID_PROCESS{._i32CurrentState = 4, ._dwRemainTime = 30});
  advance(1);
  EXPECT_EQ(text("Text_BasicTimeT", in<BSUI_DugeonInfo>()), "퇴장 까지");
  dungeons::leaveNow();
  sent<CP_EXIT_BOSS_RAID>();
}

TEST_F(InsideADungeon, TheWaitForAMeasuredFightIsNoTimeToLeave) {
  go(Dolls, OfDolls, 10);
  advance(1);
  EXPECT_EQ(text("Text_BasicTimeT", in<BSUI_DugeonInfo>()), "대기 시간");
  EXPECT_FALSE(shows("Text_RemainT", in<UICon_Minimap>()));
  go(Cave, OfCave, 60);
  advance(1);
  EXPECT_TRUE(shows("Text_RemainT", in<UICon_Minimap>()));
}

TEST_F(InsideADungeon, WhoHasWonTheDailyOneIsLetOutAlsoWhenHeSignsInAgain) {
  GameMain::MyMapIndex = OfDay;
  receive(SP_DAILY_CLEAR{});  // before he stands there
  arrive(OfDay);
  EXPECT_TRUE(shown<NpcTalkUIContainer>()) << "it leads him out";
}

TEST_F(InsideADungeon, WhoLosesOnlyHisLineAfterWinningHearsTheTalkOfHisOwnFloor) {
  NetworkMain::Daily_Dungeon_Start(1, 2);
  receive(SP_DAILY_DUNGEON_START{});
  GameMain::enteredDungeon = {};  // as he signs in again
  GameMain::MyMapIndex = OfDay;
  receive(SP_DAILY_CLEAR{});
  frames(4);
  tap("_Button_Next_Talk_BackGround");  // he needn't wait for its last letter
  EXPECT_EQ(text("Text_Content"), tr("TALK.9006"));
}

TEST_F(InsideADungeon, EachKindIsLeftInItsOwnWay) {
  GameMain::enteredDungeon = {Enum_DungeonType::Daily, 2, 1};
  arrive(OfDay);
  EXPECT_EQ(dungeons::here()->kind, Enum_DungeonType::Daily);
  EXPECT_EQ(text("Text_BasicTime", in<BSUI_DugeonInfo>()), "05:00");
  GameMain::enteredDungeon = {};
  arrive(OfDay);
  EXPECT_EQ(dungeons::here()->kind, Enum_DungeonType::Daily) << "after a lost line, too";
  arrive(OfGuild);
  EXPECT_EQ(dungeons::here()->kind, Enum_DungeonType::Dungeon) << "its number is a daily one's too";
  arrive(OfParty);
  dungeons::leaveNow();
  sent<CP_PARTY_DUNGEON_OUT>();
  receive(SP_PARTY_DUNGEON_OUT{});
  GameMain::icur_Floor = 4;
  arrive(OfTower);
  dungeons::leaveNow();
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().iType, 1);
  receive(SP_INFINITYTOWER_ENTER{.iType = 1});
  arrive(OfBosses);
  tap("_Obj_ExitButon");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_BossArea>()._i32Type, CP_BossArea::OutRequest);
  arrive(1002);
  EXPECT_FALSE(dungeons::here());
  EXPECT_FALSE(shows("DungeonCon"));
  EXPECT_FALSE(shows("_Obj_ExitButon"));
}

TEST_F(InsideADungeon, WhoFightsEverybodySeesHisPlaceAmongThem) {
  go(Valley, OfValley, 600);
  receive(SP_ANARCHY_SCORE{._i32Rank = 3, ._i3Score = 1200});
  advance(1);
  EXPECT_EQ(text("Text_LawnesslessCurrentScore"), "1,200");
  click<BSUI_DugeonInfo>("ClickLawlessRanking");
  frames(4);
  EXPECT_EQ(sentCount<CP_ANARCHY_RANKING>(), 1);
  SP_ANARCHY_RANKING best;
  best.stRankInfo[0] = {.i32Rank = 1, .i32Score = 5000, .wcName = "흑풍"};
  receive(best);
  frames(2);
  EXPECT_EQ(text("Text_Name", row(0)), "흑풍");
}

TEST_F(InsideADungeon, ABossShowsItsHealthWhileThePlayerFightsIt) {
  NPC& boss = monster(50, 1005, {12, 10});
  UIManager::Confirm_BossHPUICon("도깨비 대장", 57.9f, boss.unique);
  frames(4);
  EXPECT_EQ(text("_Text_Hp"), "58%");
  advance(28);
  UIManager::Confirm_BossHPUICon("도깨비 대장", 40, boss.unique);
  advance(28);
  EXPECT_TRUE(shown<UICon_Boss_Hp>()) << "news keep it open";
  boss.Die(0, false);
  PlayerControl::SetClickedTarget(monster(49, 1001, {10, 12}));  // as automatic battle does at once
  advance(3);
  EXPECT_TRUE(shown<UICon_Boss_Hp>()) << "he is seen to have fallen";
  EXPECT_EQ(text("_Text_Hp"), "0%");
  advance(4);
  EXPECT_FALSE(shown<UICon_Boss_Hp>());

  UIManager::Confirm_BossHPUICon("도깨비 대장", 40, monster(51, 1005, {14, 10}).unique);
  frames(4);
  enter({20, 20});
  frames(2);
  EXPECT_FALSE(shown<UICon_Boss_Hp>()) << "it has stayed on its map";
}
}  // namespace
