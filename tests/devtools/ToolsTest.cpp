#include "core/Player.h"
#include "devtools/Tools.h"

#include <filesystem>

#include "core/GameOption.h"
#include "devtools/MemoryPanel.h"
#include "devtools/ServerPicker.h"
#include "devtools/ingame/UIManager_Debuing.h"
#include "engine/services/Files.h"
#include "features/chat/UICon_Chat.h"
#include "login/Screens.h"
#include "net/packets/Settings.h"
#include "net/packets/Social.h"
#include "startup/BuildSettings.h"
#include "startup/EndpointUrls.h"
#include "core/Switches.h"
#include "startup/definitions/CharacterManage.h"
#include "support/Field.h"
#include "world/characters/PC.h"
#include "world/map/MapObject.h"

namespace {
void beDevelopers() {
  BuildSettings settings;
  settings.developerServers = {"10.0.0.1", "10.0.0.2"};
  BuildSettings::use(settings);
}

// --- in the game
struct InGame : Field {
  InGame() {
    beDevelopers();
    devtools::install();
    enter({30, 30});
    click("ClickMemory");
    panel().Click_Panel_OnOff();
    click("ClickBebuggingButton");
  }
  ~InGame() override {
    BuildSettings::use({});
    std::filesystem::remove(LogHandler::file);
  }
  UIManager_Debuing& panel() { return *Scenes::findComponent<UIManager_Debuing>(); }
  Debugging_Skill_Frame& dummies() { return *panel().skillFrame_Tester; }
};

TEST_F(InGame, DummiesFightUntilTheyAreSentAway) {
  write("Text_AddLiveFieldDicCount", "9");
  click("Clcik_AddCharacter");
  EXPECT_EQ(text("Text_TestLiveFieldDicCount"), "9");
  EXPECT_EQ(dummies().RandomBuffCharacterCount, 3);
  click("Click_Battle");
  EXPECT_EQ(text("Text_Battle_Start"), "전투정지");
  advance(3);
  bool fight = false;
  FieldObjectManage::each<Character>(
      [&](const Character& who) { fight |= who.myType == CharacterType::PC && who.IsActing(); });
  EXPECT_TRUE(fight);
  receive(SP_DisAppear{.dwFieldUnique = dummies().liveFieldDic.keys().front()});  // the server takes one
  EXPECT_EQ(text("Text_TestLiveFieldDicCount"), "8");
  click("RemoveAllCharacter");
  advance(5);
  EXPECT_EQ(text("Text_Battle_Start"), "전투시작");
  EXPECT_EQ(FieldObjectManage::liveFieldDic.size(), 1u);
  EXPECT_EQ(sentInAll(), 0u);
}

TEST_F(InGame, TooManyBlowsAtATimeBecomeFewer) {
  click("Clcik_AddCharacter_Ten");
  write("Text_AttackCount", "30");
  write("Text_AttackDelay", "0.1");
  click("ClickTestAtt");
  EXPECT_EQ(text("Text_AttackCount") + " " + text("Text_AttackDelay"), "10 0.3");
}

TEST_F(InGame, TheServerLetsADeveloperTryAnotherCharacter) {
  click("Click_Job");
  EXPECT_EQ(sent<CP_TEST>().iJob, int(JOB_TYPE::ARCHER));
  EXPECT_EQ(sent<CP_Ride>().iType, 0) << "on his own feet";
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_TEST{.dwFieldunique = mine, .iGrade = 3, .iJob = 2, .iGender = 1, .iPCIndex = 3});
  EXPECT_EQ(player::job(), JOB_TYPE::ARCHER);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  receive(SP_TEST{.dwFieldunique = mine, .iJob = 2, .iPCIndex = 9999});
  EXPECT_TRUE(FieldObjectManage::me<PC>()->pcInfo) << "whom no table knows moves as its first";
  receive(SP_TEST{.dwFieldunique = 999});
  EXPECT_TRUE(Log::has("Not Equipable character:999"));
}

TEST_F(InGame, OrdersToTheServerAreChosenFromAList) {
  UIManager_Debuing& its = panel();
  const std::vector<std::string> words = chat::operatorCommands();
  its.Dropdown_Order.value(1);
  EXPECT_EQ(its.Input_Order.text(), words[0] + " ");
  write("Input_Order", "레벨 30");
  click("ClickOrder");
  EXPECT_EQ(sent<CP_GM_Msg>().iType, 12);
  EXPECT_EQ(sent<CP_GM_Msg>().iIndex, 30);
}

TEST_F(InGame, ItemsAreGrantedFromAList) {
  write("Lst_easyGetItems", "301x500 101");
  write("RepeatTime", "2");
  click("GetItem");
  EXPECT_EQ(sentCount<CP_GM_Msg>(), 4);
  EXPECT_EQ(sent<CP_GM_Msg>().iIndex, 101);
  EXPECT_EQ(sent<CP_GM_Msg>().iCnt, 1);
}

TEST_F(InGame, WhatLiesOverTheMapIsTakenAway) {
  MapObject::now()->lay(MapPlan::read(R"({"effects": [["Sprite_Fog", 33, 33], ["GodRay_01", 35, 35]]})"));
  const auto& effects = MapObject::now()->effects;
  ASSERT_EQ(effects.size(), 2u);
  click("OnClickFogActive");
  EXPECT_TRUE(!effects[0]->activeSelf() && effects[1]->activeSelf());
  click("OnClickFogShader");
  EXPECT_EQ(text("Fog_Text"), "현재 Fog_Active  : False\n 현재 Fog_Shader : Fog_Mobile");
  click("OnClickTuotorial");
  EXPECT_FALSE(effects[1]->activeSelf());
}

TEST_F(InGame, TheWorldComesBackWhenItsWindowsAreDestroyed) {
  UIManager::UIOpen(enum_UICon::UICon_Skill);
  frames(2);
  EXPECT_TRUE(GameMain::_bUIOpened);
  click("DicUIAllCliar");
  EXPECT_FALSE(GameMain::_bUIOpened);
}

TEST_F(InGame, TheLogIsReadOnTheScreenAndInAFile) {
  click("ClickLog");
  click("ClickLogFile");
  Log::warning("here it is");
  frames(2);
  click("ClickLogFile");
  frames(2);
  EXPECT_NE(text("Text_Log").find("[Warning] : here it is"), std::string::npos);
  EXPECT_NE(Files::read(LogHandler::file)->find("here it is"), std::string::npos);
}

TEST_F(InGame, FramesAreCountedForEachSecond) {
  click("ClickFrames");
  advance(1.1);
  EXPECT_TRUE(text("_FPSText").starts_with("FPS : 5")) << text("_FPSText");
  click("ClickFrames");
  frame();
  EXPECT_EQ(text("_FPSText"), "");
}

TEST_F(InGame, EffectsAreCountedAndLimited) {
  click("Click_MemotyTest_OnOff");
  click("ClickEff1");
  EXPECT_EQ(text("Text_Eff1_Cnt"), "101");
  for (int i = 0; i < 30; ++i) click("LeftButtonClick");
  EXPECT_EQ(text("EffectMaxCountText"), "0");
  click("RightButtonClick");
  EXPECT_EQ(text("EffectMaxCountText"), "25");
}

TEST_F(InGame, EveryButtonDoesItsWorkWithoutAFailure) {
  click("Clcik_AddCharacter_Ten");
  for (View* view : std::vector<View*>{&panel(), &dummies(), panel()._obj_MemoryTest.get()})
    for (const View::Operation& operation : view->operations()) {
      Log::forget();
      view->call(operation.name);
      advance(operation.name == "AllUIOpen" ? 0 : 0.5);
      for (const Log::Line& line : Log::recent())
        EXPECT_NE(line.type, LogType::Exception) << operation.name << ": " << line.text;
    }
}

TEST_F(Client, DevelopersChangeHowManyCharactersStayAnimated) {
  GameMain::PcInfoLimitedCnt_Total = 0;
  UIManager::MemoryUIActive();
  frame();
  tap("MinusPC");
  EXPECT_EQ(text("PcCnt_Text"), "0 / 0");
  EXPECT_EQ(GameMain::PcInfoManaged_Dic, 0);
  tap("PlusPC");
  EXPECT_EQ(text("PcCnt_Text"), "0 / 1");
  EXPECT_EQ(GameMain::PcInfoManaged_Dic, -4);
  UIManager::MemoryUIActive();
  EXPECT_FALSE(shows("PcCnt_Text"));
}

// --- at the login
struct Picker : LoginScreens {
  Picker() { beDevelopers(); }
  ~Picker() override { BuildSettings::use({}); }
};

TEST_F(Picker, ADeveloperChoosesTheServerBeforeTheClientConnects) {
  DEFINE_URL::select_server = 2;
  Preferences::set("SERVER_IP", "live.invalid");
  Preferences::set("SERVER_PORT", 1);
  scene().LoginOKGameStart();
  frames(2);
  auto& picker = *Scenes::findComponent<ConfirmManager_TestServer>();
  picker._Dropdown.value(2);
  click("ClickSelectServer");
  EXPECT_EQ(NetworkMain::network_manager().SERVER_IP, "10.0.0.2");
  EXPECT_EQ(NetworkMain::network_manager().SERVER_PORT, 14001);
  EXPECT_FALSE(picker.activeSelf());
}
}  // namespace
