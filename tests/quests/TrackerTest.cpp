#include "Story.h"
#include "core/Dungeons.h"
#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/SomeMaps.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "data/guild/TextData_MunpaMission.h"
#include "devtools/Finger.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Taps.h"
#include "features/quests/tracker/QuestTracker.h"
#include "net/packets/Guild.h"
#include "startup/DataHolder.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "world/auto/TargetSearch.h"
#include "world/control/PlayerControl.h"

namespace {
class Tracker : public Story {
 protected:
  void start(QuestInfo_Main main, SP_MyQuestInfo more = {}) {
    begin(main, more);
    hud::UIInit_FirstTimeOnly();
    advance(0.5);
    forgetSent();
  }
  static void go(std::string_view title) {
    for (ListItem_QuestTapCon* row : Scenes::all<ListItem_QuestTapCon>(false))
      if (row->Text_QuestTitle.text() == title) return row->object().control->click();
    ADD_FAILURE() << title << " is not in the tracker";
  }
  static std::vector<std::string> tasks() {
    std::vector<std::string> all;
    for (ListItem_QuestTapCon* row : Scenes::all<ListItem_QuestTapCon>(false)) {
      all.push_back(row->Text_QuestTitle.text());
      for (Widget& line : row->Text_Complete)
        if (line.shown()) all.back() += "|" + replaced(line.text(), "\u00A0", " ");
    }
    return all;
  }
  using Tasks = std::vector<std::string>;
};

TEST_F(Tracker, ListsWhatThePlayerIsDoing) {
  start({.iQIDX = 5, .bProgress = true, .iCur1 = 3},
        {.special_Quest = {.iQIDX = 102, .bProgress = true},  // not of this kind: it costs no other row
         .quest_Sub = {{{.iQIDX = 102, .iCur1 = 8}, {.iQIDX = 301}, {.iQIDX = 101, .iCur1 = 2}}}});
  receive(SP_Request_List{._i32Arr_RequestIndex = {{{1, 4}, {2, 5}, {3, -1}}}});
  EXPECT_EQ(tasks(), (Tasks{"산을 내려온 들개|들개 ( 3 / 10 )", "[부탁]토끼가 물어 간 콩|보상 받기",
                            "[부탁]주막 일손|들개 ( 2 / 5 )|작은 생명 물약 사용 ( 0 / 1 )", "산적 의뢰|산적 ( 4 / 15 )",
                            "멧돼지 의뢰|보상 받기"}));
  tell(QUEST_MSG_GOAL, 5, 4, 1);
  EXPECT_EQ(tasks()[0], "산을 내려온 들개|들개 ( 4 / 10 )");
  EXPECT_TRUE(shows("_ProgressEffect"));
  advance(2);
  EXPECT_FALSE(shows("_ProgressEffect"));
}

TEST_F(Tracker, ARowThatComesUpByItselfTakesNoTapThatMeantTheField) {
  start({.iQIDX = 5, .bProgress = true});
  const Rect last = Scenes::all<ListItem_QuestTapCon>(false).back()->object().screenRect();
  const Vec2 below = last.center() - Vec2{0, last.height + 8};
  Taps::touchedSomebody(below, false);  // he strikes at him
  receive(SP_Request_List{._i32Arr_RequestIndex = {{{2, 5}}}});
  frames(2);
  EXPECT_TRUE(Taps::isUnseen(below));
  advance(0.5);
  EXPECT_FALSE(Taps::isUnseen(below));
}

TEST_F(Tracker, StaysOpenOrFoldedWhenTheLineWasLost) {
  start({.iQIDX = 5, .bProgress = true});
  GameMain::MyMapIndex = 2;  // on the first one it doesn't fold
  for (const bool open : {true, false}) {
    if (!open) click<QuestTracker>("ClickOnOffButton");
    hud::UIInit_FirstTimeOnly();  // he is back
    advance(0.5);
    EXPECT_EQ(shows("QuestCon"), open);
  }
}

TEST_F(Tracker, TellsFirstHowTheDungeonStands) {
  DataHolder::Instance().AssetBundle_MapInfo = maps({{"MapInfo_1022", R"("MapType": 10)"},
                                                     {"MapInfo_1015", R"("MapType": 5)"},
                                                     {"MapInfo_1018", R"("MapType": 1)"},
                                                     {"MapInfo_1019", R"("MapType": 6)"}});
  start({.iQIDX = 5, .bProgress = true});
  using Kind = Enum_DungeonType;
  const auto in = [&](int map, Kind kind, int dungeon, int floor) {
    GameMain::MyMapIndex = map;
    GameMain::enteredDungeon = {kind, dungeon, floor};
    QuestTapCon::Update_QuestCon();
    return tasks()[0];
  };
  GameMain::curGoal_Count = GameMain::icur_TargetCount = 3;
  GameMain::maxGoal_Count = GameMain::imax_TargetCount = 10;
  GameMain::icur_Stage_Claer_Type = 2;
  const std::string quest = "산을 내려온 들개|들개 ( 0 / 10 )";
  EXPECT_EQ(in(1019, Kind::Party, 1, 1), quest);  // nothing is to be done yet
  GameMain::curTarget_ID = 1;
  EXPECT_EQ(in(1019, Kind::Party, 1, 1), "[던전] 대장의 방|처치 3 / 10");
  GameMain::curTarget_ID = 1005;
  EXPECT_EQ(in(1019, Kind::Party, 1, 1), "[던전] 대장의 방|도깨비 대장 ( 3 / 10 )");
  EXPECT_EQ(in(1018, Kind::Daily, 1, 1), "[던전] 도깨비 동굴|처치 3 / 10");
  EXPECT_EQ(in(1015, {}, 0, 0), "[수련동굴]|처치 3 / 10");
  EXPECT_EQ(in(1022, Kind::MunpaRaid, 1, 0), "[도깨비 소탕]|도깨비 대장 처치 ( 0 / 1 )");
  EXPECT_EQ(in(1001, {}, 0, 0), quest);
}

TEST_F(Tracker, ATapGoesOnWithIt) {
  start({.iQIDX = 5}, {.quest_Sub = {{{.iQIDX = 102, .iCur1 = 8}}}});
  receive(SP_Request_List{._i32Arr_RequestIndex = {{{2, 5}}}});
  go("멧돼지 의뢰");
  EXPECT_EQ(sent<CP_Request_Process>()._i32Type, 6);
  EXPECT_EQ(sent<CP_Request_Process>()._i32QIDX, 2);
  UIManager::UILock_Off();
  go("[부탁]토끼가 물어 간 콩");
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_ELSE_REWARD), 102);
}

TEST_F(Tracker, FoldsAndLeavesTheWorldFree) {
  start({.iQIDX = 5});
  const Rect list = control("QuestCon")->object().screenRect();
  const Vec2 row{list.center().x, list.y + list.height - 20}, below{list.center().x, list.y + 20};
  EXPECT_TRUE(Pointer::under(row));
  EXPECT_FALSE(Pointer::under(below));
  tap("Button_Tab0");  // the chosen one again
  advance(0.5);
  EXPECT_FALSE(shows("QuestCon"));
  EXPECT_FALSE(Pointer::under(row));
  EXPECT_FALSE(shows("List_TabObjects0"));
  main.bProgress = true;
  QuestTapCon::Update_QuestCon();  // nobody sees it
  tap("Button_OnOff");
  advance(0.5);
  EXPECT_EQ(tasks()[0], "산을 내려온 들개|들개 ( 0 / 10 )");
  EXPECT_TRUE(shows("List_TabObjects0"));

  GameMain::MyMapIndex = 1;  // there it shows the way
  tap("Button_OnOff");
  advance(0.5);
  EXPECT_TRUE(shows("QuestCon"));
}

TEST_F(Tracker, ASecondTapOnATabsRimGoesOnWithNoQuest) {
  start({.iQIDX = 5});
  tap("Button_Tab2");
  advance(0.5);
  const Rect tab = control("Button_Tab0")->object().screenRect();
  Finger finger([this] { frame(); }, 0.02);
  const auto tapsTheRim = [&] { finger.tapAt({tab.center().x, tab.y - tab.height / 7}); };
  tapsTheRim();
  EXPECT_TRUE(shows("QuestCon"));
  tapsTheRim();
  advance(0.5);
  EXPECT_FALSE(shows("_Button_Skip"));
  tapsTheRim();  // now he means the quest that he sees there
  advance(0.5);
  EXPECT_TRUE(shows("_Button_Skip")) << "they speak to him";
}

TEST_F(Tracker, LeadsFromOneToTheNextOfThoseNearby) {
  start({.iQIDX = 5});
  GameMain::uSettings[1] = 1u << 13 | 0xF << 14 | 3u << 18;  // all normal monsters, however far
  for (int i = 0; i < 3; ++i) monster(FieldId(50 + i), 1001, {12 + i, 10});
  Npc_Reserch::ClickReserch(true);  // by itself: the quests stay in sight
  EXPECT_TRUE(shows("QuestCon"));
  advance(3.1);
  tap("Button_Tab2");
  tap("Npc_Reserch");
  advance(0.3);
  const auto listed = [&] {
    std::string all;
    for (ListItem_Reserch* row : Scenes::all<ListItem_Reserch>(false))
      all += row->Text_Order.text() + (row->IsCurTarget() ? "*" : "") + " " + row->Text_Distance.text() + ", ";
    return all;
  };
  EXPECT_EQ(listed(), "1 2.0m, 2 3.0m, 3 4.0m, ");
  tap("Button_NextTarget");
  EXPECT_EQ(PlayerControl::targetclickable->unique, FieldId(50));
  receive(SP_DisAppear{.dwFieldUnique = 51});
  advance(0.3);
  EXPECT_EQ(listed(), "1* 2.0m, 3 4.0m, ");
  tap("Button_NextTarget");
  EXPECT_EQ(PlayerControl::targetclickable->unique, FieldId(52));
  tap("Button_NextTarget");
  EXPECT_EQ(PlayerControl::targetclickable->unique, FieldId(50));
}

TEST_F(Tracker, AGuildMissionIsRewardedByTheServer) {
  start({.iQIDX = 5});
  const auto list = [this](int done) {
    receive(
        SP_MUNPA_MISSION_LIST{._MunpaMissionList = {{{._i32Index = 201, ._i32Value = {{done}}, ._bAccept = true}}}});
  };
  list(19);
  EXPECT_EQ(tasks().back(), "[문파 임무]문파의 이름으로|산적을 스무 명 물리쳐 문파의 이름을 높인다.\n( 19 / 20 )");
  go("[문파 임무]문파의 이름으로");
  EXPECT_EQ(sentInAll(), 0u);
  tell(QUEST_MSG_GOAL, 201, 20, 1);
  EXPECT_EQ(tasks().back(), "[문파 임무]문파의 이름으로|보상 받기");
  go("[문파 임무]문파의 이름으로");
  EXPECT_EQ(sent<CP_BANGPA_MISSION_REWARD>()._i32RewardIndex, 201);
  receive(SP_BANGPA_MISSION_REWARD{._i32Result = 224, ._i32RewardIndex = 201});
  list(20);
  EXPECT_EQ(tasks().back(), "[문파 임무]문파의 이름으로|보상 받기");
  forgetSent();
  go("[문파 임무]문파의 이름으로");
  EXPECT_EQ(sentCount<CP_BANGPA_MISSION_REWARD>(), 1);
  receive(SP_BANGPA_MISSION_REWARD{._i32RewardIndex = 201});
  EXPECT_NE(tasks().back(), "[문파 임무]문파의 이름으로|보상 받기");
  frames(8);
  EXPECT_EQ(text("Text_ConfirmTitle"), "◈ 문파의 이름으로");
  const Scope window = in<UICon_ConfirmWin_Reward>();
  EXPECT_EQ(text("Text_RewardCoin", window) + " " + text("Text_Exp", window) + " " + text("Text_Contribution", window),
            "800 500 50");
}
}  // namespace
