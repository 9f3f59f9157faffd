#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/dungeons/OpeningHours.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/settings/TextData_Define.h"
#include "dungeons/InDungeons.h"
#include "engine/services/Preferences.h"
#include "engine/ui/ScrollView.h"
#include "features/dungeons/screen/Control_DropItem.h"
#include "features/dungeons/screen/FloorWindow.h"
#include "features/dungeons/screen/ScoreRanking.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "net/packets/Session.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
using Tab = DungeonUITab;

struct DungeonScreen : InDungeons {
  DungeonScreen() { GameMain::money = 5000; }
  // Opens the tab; the server tells the times.
  void visit(Tab tab, SP_Dungeon_Info info = {}) {
    if (!shown<UICon_Dungeon>()) open<UICon_Dungeon>();
    click<UICon_Dungeon>("ClickMainTab", int(tab));
    frames(2);
    receive(info);
    frames(2);
  }
  static SP_Dungeon_Info left(int dungeon, uint32_t basic, uint32_t paid, int scores = 0) {
    SP_Dungeon_Info info{._i32DPSDungeonRemainCount = scores};
    info.stDungeonTimeInfo[0] = {dungeon, basic, paid};
    return info;
  }
  template <class Card>
  Scope card(int dungeon) {
    for (Card* card : Scenes::all<Card>(false))
      if (card->DataKey == dungeon) return {&card->object()};
    ADD_FAILURE() << "dungeon " << dungeon << " does not show";
    return {};
  }
};

TEST_F(DungeonScreen, WhoLooksThroughTheDungeonsStaysWhereHeIsAsALetterComes) {
  visit(Tab::Special);
  ScrollView& strip = *known<UICon_Dungeon>()->Control_Dungeon_Special->_infinitScroll_Horizontal->ScrollView;
  strip.object().placement.anchorMax.x = 0.3f;  // there are few dungeons
  frames(2);
  strip.setOffset({200, 0});
  frames(2);
  const float before = strip.offset().x;
  ASSERT_GT(before, 0);
  receive(SP_New_Sync{.iType = 2});
  EXPECT_FALSE(UIManager::busyOverlayShown()) << "nor is a tap of his lost";
  receive(SP_Dungeon_Info{});
  frames(2);
  EXPECT_EQ(strip.offset().x, before);
}

TEST_F(DungeonScreen, TellsTheNewDayByThePlayersClock) {
  const char* const zone = getenv("TZ");
  const std::string before = zone ? zone : "";
  TextDataHolder::GetTextData_Define().m_dicTextData_Define["LocalTime"] = "1";
  for (const auto& [here, time] : {std::pair{"XXX-5:30", "01시 30분"}, {"XXX8", "12시"}}) {
    setenv("TZ", here, 1);
    open<UICon_Dungeon>();
    EXPECT_NE(text("_Text_Explanation").find(time), std::string::npos) << text("_Text_Explanation");
    known<UICon_Dungeon>()->Close();
  }
  before.empty() ? unsetenv("TZ") : setenv("TZ", before.c_str(), 1);
}

TEST_F(DungeonScreen, APlayerPicksAFloorAndGoesIn) {
  visit(Tab::Special, left(Cave, 600, 900));
  EXPECT_FALSE(PlayerControl::IsUILocked());
  const Scope cave = card<ListItem_SpecialDungeon>(Cave);
  EXPECT_EQ(text("Text_Title", cave), "도깨비 동굴");
  EXPECT_EQ(text("Text_BasicTime", cave), UIManager::GetTimeStr_Remain_WithStr(600, false));
  EXPECT_EQ(text("Text_ChargeTime", cave), UIManager::GetTimeStr_Remain_WithStr(900, false));

  click("ClickListItem", cave);
  frames(4);
  EXPECT_EQ(text("Text_SubTab1"), "2층");
  EXPECT_FALSE(shows("DungeonSubTab2")) << "the third floor is a hard one";
  click<Control_DungeonInfo>("ClickFloor", 1);
  EXPECT_EQ(text("Text_Cost"), "300");
  tap("Button_Go");
  EXPECT_EQ(sent<CP_Dungeon_Start>().iDungeonID, Cave);
  EXPECT_EQ(sent<CP_Dungeon_Start>().iDungeonFloor, 2);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_Dungeon_Start{.uRemainSec = 600, .uRemainSecAdd = 900});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_FALSE(shown<UICon_Dungeon>());
  EXPECT_FALSE(shown<Control_DungeonInfo>());
  EXPECT_TRUE(GameMain::bCurDungeon);
  EXPECT_EQ(GameMain::enteredDungeon.level, 2);
  EXPECT_EQ(GameMain::dungeonEndTimeStamp_Charge - GameMain::dungeonEndTimeStamp, 900u);
}

TEST_F(DungeonScreen, WhoEarnsTheFareWhileTheWindowIsOpenGoesIn) {
  visit(Tab::Special);
  receive(SP_Money{});
  UIManager::Confirm_DungeonInfo(Cave, 0);
  frames(4);
  EXPECT_FALSE(control("Button_Go")->touchable);
  receive(SP_Money{.i64Money = 1000});
  tap("Button_Go");
  EXPECT_EQ(sent<CP_Dungeon_Start>().iDungeonID, Cave);
}

TEST_F(DungeonScreen, WhoIsInADungeonOrGetsReadyForOneStaysOut) {
  visit(Tab::Special);
  UIManager::Confirm_DungeonInfo(Cave, 0);
  frames(4);
  NetworkMain::bDungeonReady = true;
  tap("Button_Go");
  EXPECT_EQ(lastToast(), tr("UI.DUNGEON.ERROR.MSG.2"));
  NetworkMain::bDungeonReady = false;
  GameMain::bCurDungeon = true;
  tap("Button_Go");
  EXPECT_EQ(lastToast(), tr("UI.DUNGEON.ERROR.MSG.3"));
  EXPECT_EQ(sentCount<CP_Dungeon_Start>(), 0);
}

TEST_F(DungeonScreen, HowHardItIsStaysChosen) {
  visit(Tab::Special);
  const Scope cave = card<ListItem_SpecialDungeon>(Cave);
  EXPECT_EQ(text("_DifficultText", cave), "보통");
  click("ClickDifficultyChange", cave);
  EXPECT_EQ(text("_DifficultText", cave), "어려움");
  EXPECT_EQ(Preferences::number("DungeonIndex1"), 1);
  EXPECT_TRUE(shows("Image_Lock", cave)) << "its floor is for level 20";
  click("ClickListItem", cave);
  frames(4);
  EXPECT_FALSE(shown<Control_DungeonInfo>());
}

TEST_F(DungeonScreen, TheWindowBearsTheNameOfTheChosenDifficulty) {
  auto& all = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
  std::string& name = all.at(Cave).at(3).strDungeon_MapName;
  const std::string before = std::exchange(name, "깊은 동굴");
  UIManager::Confirm_DungeonInfo(Cave, 1);
  frames(4);
  EXPECT_EQ(text("Text_DungeonTitle"), "깊은 동굴");
  name = before;
}

TEST_F(DungeonScreen, EachKindHasItsTab) {
  setLevel(13);
  visit(Tab::Boss, left(Chief, 0, 0));
  EXPECT_EQ(text("Text_BasicTime", card<ListItem_BossDungeon>(Chief)), "-");
  click("ClickListItem", card<ListItem_BossDungeon>(Chief));
  frames(4);
  EXPECT_FALSE(control("Button_Go", in<Control_BossDungeonInfo>())->touchable) << "no time is left";
  receive(left(Chief, 900, 0));
  advance(1);
  EXPECT_TRUE(control("Button_Go", in<Control_BossDungeonInfo>())->touchable) << "a new day has begun";
  click<Control_BossDungeonInfo>("Close");

  visit(Tab::Cooperate);
  click("ClickRewardList", card<ListItem_CooperateDungeon>(Beacon));
  frames(4);
  EXPECT_EQ(text("_Text_CooperateRewardTitle"), "협력 던전 보상");
  click<UICon_Dungeon>("ClickMainTab", int(Tab::Lawnessless));
  EXPECT_FALSE(shown<Control_DropItem>()) << "it speaks of the last tab's dungeon";
  visit(Tab::Cooperate);
  click("ClickRewardList", card<ListItem_CooperateDungeon>(Beacon));
  click<UICon_Dungeon>("Close");
  EXPECT_FALSE(shown<Control_DropItem>()) << "nobody asks for it on the field";
  visit(Tab::Lawnessless);
  card<ListItem_LawnesslessDungeon>(Valley);
  visit(Tab::Event);
  EXPECT_TRUE(shows("_EventDateText", card<ListItem_EventDungeon>(Feast)));

  const auto tabInView = [](Tab tab) {
    const SceneObject& its = shown<UICon_Dungeon>()->_TabNameText[size_t(int(tab))].object();
    return its.getAbove<ScrollView>()->object().screenRect().contains(its.screenRect().center());
  };
  shown<UICon_Dungeon>()->ClickMainTab(11);  // the last one
  EXPECT_TRUE(tabInView(Tab(11)));
  visit(Tab::Special);
  EXPECT_TRUE(tabInView(Tab::Special));

  visit(Tab::DPS, left(0, 0, 0, 2));
  const Scope dolls = card<ListItem_DPSDungeon>(Dolls);
  EXPECT_EQ(text("Text_UseTime", dolls), "2 / 3");
  click("ClickListItem", dolls);
  frames(4);
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_Dungeon_Start>().iDungeonID, Dolls);
}

TEST_F(DungeonScreen, ABossRaidIsEnteredAtAFloor) {
  auto& floors = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.at(1);
  const auto before = floors;
  for (int floor = 3; floor <= 12; ++floor) floors.set(floor, before.at(1)).iDungeon_Floor = floor;
  receive(SP_BOSS_RAID_ALERT{._i32Type = 1, ._i32EnterableFloor = 2});
  open<UICon_Dungeon>();
  click<UICon_Dungeon>("ClickMainTab", int(Tab::BossRaid));
  sent<CP_BOSS_RAID_INFO>();
  receive(SP_BOSS_RAID_INFO{.i32RemainEnterCount = 3, .i32DefaultEnterCount = 3});
  frames(2);
  EXPECT_EQ(text("_Text_EnterFloor", card<ListItem_BossRaid>(1)), "2층");
  receive(SP_BOSS_RAID_ALERT{._i32Type = 1, ._i32EnterableFloor = 3});
  EXPECT_EQ(text("_Text_EnterFloor", card<ListItem_BossRaid>(1)), "3층") << "he has grown meanwhile";
  click("ClickListItem", card<ListItem_BossRaid>(1));
  frames(4);
  click<Control_BossRaidInfo>("ClickFloor", 10);
  EXPECT_EQ(text("Text_DungeonTitle_Floor"), "도깨비 대장 12층");
  floors = before;
  tap("Button_Go");
  EXPECT_EQ(sent<CP_ENTER_BOSS_RAID>().i32BossIndex, 1);
  receive(SP_ENTER_BOSS_RAID{.i32Result = 46});
  EXPECT_TRUE(shown<Control_BossRaidInfo>()) << "a refusal changes nothing";
}

TEST_F(DungeonScreen, TimeThatIsAddedShowsAtOnce) {
  visit(Tab::Special, left(Cave, 600, 0));
  click("ClickCharge", card<ListItem_SpecialDungeon>(Cave));
  frames(4);
  EXPECT_TRUE(shows("RightBtn")) << "he has nothing that adds any";
  tap("RightBtn");
  receive(SP_Dungeon_Proc{.iResult = 325, .iDungeonID = Cave, .uVar = 1500});
  EXPECT_EQ(GameMain::dic_SD_ChargeRemainT_Sec.get(Cave), 900u);
  EXPECT_EQ(text("Text_ChargeTime", card<ListItem_SpecialDungeon>(Cave)),
            UIManager::GetTimeStr_Remain_WithStr(900, false));
  receive(SP_Dungeon_Proc{.iResult = 325, .iDungeonID = Cave, .uVar = 100});  // the free time had run on
  EXPECT_EQ(GameMain::dic_SD_ChargeRemainT_Sec.get(Cave), 0u);
}

TEST_F(DungeonScreen, CardsFitTheDisplayWhenItChanges) {
  visit(Tab::Special);
  Screen::resize(2340, 1080);
  frames(3);
  const Scope cave = card<ListItem_SpecialDungeon>(Cave);
  const std::string before = text("_DifficultText", cave);
  tap("_Button_Difficult", cave);  // it stands at the card's lower edge
  EXPECT_NE(text("_DifficultText", cave), before);
}

constexpr uint32_t monday = 1'735'484'400;  // 2024-12-30, midnight in Korea

TEST_F(DungeonScreen, DoorsOpenForWhoWaitsBeforeThem) {
  constexpr uint32_t evening = monday + 20 * 3600;
  GameMain::realTimeSinceGameStart = evening;
  GameMain::realTimeSinceGameStart -= GameMain::GetTImestampNowRealTime() - evening + 30;
  visit(Tab::Special, left(Night, 3600, 0));
  const Scope night = card<ListItem_SpecialDungeon>(Night);
  EXPECT_TRUE(shows("Image_Lock", night));
  advance(32);
  EXPECT_FALSE(shows("Image_Lock", night));
}

TEST(OpeningHours, AreTheServersAlsoPastMidnight) {
  const auto at = [](int hour, int minute) { return monday + uint32_t(hour * 3600 + minute * 60); };
  const std::vector<int> mondays{2};
  struct Case {
    int from, to;
    uint32_t stamp;
    bool open;
  };
  for (const auto& [from, to, stamp, open] : {Case{20 * 60, 23 * 60 + 30, at(23, 29), true},
                                              {20 * 60, 23 * 60 + 30, at(23, 30), false},
                                              {20 * 60, 23 * 60 + 30, at(19, 59), false},
                                              {20 * 60, 23 * 60 + 30, at(24 + 21, 0), false},
                                              {22 * 60, 2 * 60, at(24 + 1, 59), true},
                                              {22 * 60, 2 * 60, at(1, 0), false},
                                              {0, 0, at(24 + 5, 0), true}})
    EXPECT_EQ(OpeningHours::isOpen(mondays, from, to, stamp), open) << from << " " << to << " " << stamp - monday;
}

TEST_F(DungeonScreen, TheBestOfAJobAreRanked) {
  open<UICon_Confirm_DPSDungeonRankingList>();
  EXPECT_EQ(sent<CP_RANKING>()._iType, 4) << "the player's own job first";
  SP_RANKING ranking{._iType = 4};
  ranking._powerRankList[0] = {.i32rank = 2, .dwcharunique = 5, ._wUserName = "칠성", ._i32score = 500};
  ranking._powerRankList[1] = {.i32rank = 1, .dwcharunique = 4, ._wUserName = "흑풍", ._i32score = 1'234'567};
  receive(ranking);
  frames(2);
  EXPECT_EQ(text("_Text_Score", row(0)), "1,234,567");
  EXPECT_EQ(text("_Text_NickName", row(1)), "칠성");
}
}  // namespace
