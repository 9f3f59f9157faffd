#include "core/Dungeons.h"
#include "core/Hub.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "engine/content/Localization.h"
#include "engine/services/Cipher.h"
#include "engine/world/Camera.h"
#include "login/scene/LoginUIMnanger.h"
#include "net/NetworkMain.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Session.h"
#include "net/session/MapLoad.h"
#include "net/session/WorldHooks.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "startup/GameFlow.h"
#include "startup/StartUp.h"
#include "support/Sounds.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/Hooks.h"
#include "world/map/MapObject.h"
#include "world/sound/SoundService.h"

namespace {
std::string story;
Vec3 stands;

// Who has signed in and is on the way into the world.
struct SceneFlow : StartUp {
  SceneFlow() {
    story.clear();
    reachesLogin();
    frames(2);  // what follows each change of scene
    GameMain::MyPosition = 64u << 16 | 60;
  }
  void enter(int map) { GameMain::sceneProcess->ChangeScene("Map_Scene_Game", "", fmt::format("{:04}", map)); }
  float bar() { return GameMain::_LoadingUI->ProgressBg->get<LoadingUISetting>()->_Slider_Image.fill(); }
  bool covered() { return GameMain::sceneProcess->loadingUI->activeInScene(); }
  bool pictureShows() { return GameMain::_LoadingUI->ProgressBg->activeInScene(); }
  std::string told() {  // since it was asked last
    for (int i = sentCount<CP_MapLoad_End>(); i > 0; --i) story += "ready ";
    forgetSent();
    return std::exchange(story, {});
  }
  void standsOnMap() {
    NetworkMain::bLoadWait = false;
    enter(1001);
    NetworkMain::currentOrder = ProcessOrder::regen;
    EXPECT_TRUE(runUntil([&] { return Scenes::active() == "Map_Scene_Game" && !covered(); }));
    told();
  }

  Attach<void(Vec3)> place{flow::placeMyCharacter, [](Vec3 at) { stands = at; }};
};

TEST_F(SceneFlow, TheFirstMapWaitsForTheQuestsAndTheServer) {
  enter(1001);
  advance(2);
  EXPECT_NE(Scenes::active(), "Map_Scene_Game");
  EXPECT_EQ(bar(), 0);
  NetworkMain::bLoadWait = false;
  advance(1);
  EXPECT_EQ(Scenes::active(), "Map_Scene_Game");
  EXPECT_EQ(told(), "ready ");
  EXPECT_EQ(MapObject::now()->plan().size, 128);
  EXPECT_EQ(stands, (Vec3{96, 0, 90}));
  EXPECT_NEAR(bar(), 0.33f, 0.03f);

  field::mapObjectsExpected();
  NetworkMain::currentOrder = ProcessOrder::regen;
  advance(14.5);  // nobody waits longer for his own character
  EXPECT_TRUE(covered());
  advance(2.3);
  EXPECT_FALSE(covered());
  EXPECT_EQ(bar(), 1);
}

TEST_F(SceneFlow, AMapThatDoesNotExistLeadsBackToTheServers) {
  Preferences::set("SocialLoginType", 1);
  Preferences::set("Token_JWT", "h." + Cipher::base64Url("{\"exp\": 2000000000}") + ".s");
  NetworkMain::bLoadWait = false;
  NetworkProcess::ReceiveMapLoad({.mapIndex = 77});
  EXPECT_EQ(message(), "지역 정보를 불러올 수 없습니다.\n서버 선택 화면으로 돌아갑니다.");
  tap("Button_Confirm");
  EXPECT_TRUE(runUntil([] { return Scenes::active() == "Vovadu_Login"; }));
  EXPECT_EQ(Preferences::number("GoServerSelect"), 1);
  advance(3);
  EXPECT_FALSE(covered());
}

TEST_F(SceneFlow, TheWorldsCastleBearsTheWorldsName) {
  GameMain::sceneProcess->SetCurWorld("청룡");
  Localization::import("Key,Type,Desc,Korean\nUI.CASTLE_WORLD.NAME,Text,,Castle of <WORLD>\n");
  EXPECT_EQ(TextDataHolder::GetTextData_CastleInfo_New().GetWorldCastleName(), "Castle of 청룡");
}

TEST_F(SceneFlow, ADungeonThatEndedIsRewardedOnTheNextMap) {
  NetworkMain::bLoadWait = false;
  TextDataHolder::GetTextData_DailyDungeon().Dungeon_Setting(true);
  TextDataHolder::GetTextData_PartyDungeon().PartyDungeon_Setting(true);
  for (int map : {1001, 1002}) {
    enter(map);
    advance(1);
    NetworkMain::currentOrder = ProcessOrder::regen;
    advance(3);
    EXPECT_EQ(sentCount<CP_DAILY_DUNGEON_REWARD>(), map == 1001);
    EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_REWARD>(), map == 1001);
    forgetSent();
  }
}

struct PartyResult : UICon {};
SCREEN(UICon_Confirm_PartyDungeon_ResultCount, PartyResult, Small, UIMiddle, 0)
TEST_F(SceneFlow, AClearedPartyDungeonShowsItsResult) {
  const Attach<void(UICon&)> result(UIManager::Confirm_PartyDungeonResultCount.fill,
                                    [](UICon&) { story += "cleared"; });
  UIManager::instance->show();  // hidden while the login shows
  TextDataHolder::GetTextData_PartyDungeon().PartyDungeon_Setting(true);
  GameMain::bpartyDungeon_Clear = true;
  Routines::start(GameMain::sceneProcess->object(), GameMain::sceneProcess->PartyDungeonCheck());
  frames(6);
  EXPECT_EQ(told(), "cleared");
}

// A player who leaves while the server has not yet placed them isn't followed by that map.
TEST_F(SceneFlow, LeavingEndsTheWayThatWasBegun) {
  NetworkMain::bLoadWait = false;
  enter(1001);
  advance(1);
  Routines::start(GameMain::sceneProcess->object(), GameMain::FadeLogout());
  advance(4);
  EXPECT_EQ(Scenes::active(), "Vovadu_Login");
  EXPECT_FALSE(covered());
  told();
  NetworkMain::currentOrder = ProcessOrder::regen;
  advance(1);
  EXPECT_EQ(told(), "");
}

TEST_F(SceneFlow, TheMapsMusicStaysInTheWorld) {
  standsOnMap();
  GameMain::BGMProcess("BGM_Town", true);
  EXPECT_GT(loudness("BGM_Town"), 0);
  Routines::start(GameMain::sceneProcess->object(), GameMain::FadeLogout());
  advance(4);
  EXPECT_EQ(Scenes::active(), "Vovadu_Login");
  EXPECT_EQ(loudness("BGM_Town"), 0);
}

TEST_F(SceneFlow, WhatFailsOnTheWayDoesNotKeepThePlayerFromTheMap) {
  const Attach fails(flow::placeMyCharacter, [](Vec3) { throw Failure("no ground"); });
  const Attach failsToo(flow::MainQuestAutoStart, [] { throw Failure("no quest"); });
  DataHolder::Instance().bCheck = false;
  standsOnMap();
}

// The server tells of it again after a lost connection was found again.
TEST_F(SceneFlow, AMapThatIsToldTwiceIsReadyOnce) {
  GameMain::MyMapIndex = 1001;
  enter(1001);
  advance(0.5);
  NetworkProcess::ReceiveMapLoad({.mapIndex = 1001, .position = 2u << 16 | 4});
  advance(2);
  EXPECT_EQ(told(), "");
  EXPECT_TRUE(pictureShows());
  NetworkMain::bLoadWait = false;
  advance(1);
  EXPECT_EQ(told(), "ready ");
  EXPECT_EQ(stands, (Vec3{3, 0, 6}));

  NetworkProcess::ReceiveMapLoad({.mapIndex = 1001, .position = 2u << 16 | 4});
  EXPECT_EQ(told(), "ready ");
  EXPECT_TRUE(pictureShows());
}

TEST_F(SceneFlow, AnotherMapDuringAWarpIsNotReadyBeforeItStands) {
  standsOnMap();
  GameMain::_LoadingUI->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
  advance(0.5);
  NetworkMain::bLoadWait = true;
  NetworkMain::currentOrder = ProcessOrder::mapLoad;
  enter(1001);
  advance(3);
  EXPECT_EQ(told(), "");
  EXPECT_TRUE(pictureShows());
}

TEST_F(SceneFlow, AWarpRightAfterTheArrivalIsFinished) {
  NetworkMain::bLoadWait = false;
  enter(1001);
  NetworkMain::currentOrder = ProcessOrder::regen;
  ASSERT_TRUE(runUntil([&] { return bar() == 1; }));
  advance(1.2);
  told();
  GameMain::_LoadingUI->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
  advance(3);
  EXPECT_EQ(told(), "ready ");
  EXPECT_FALSE(view::loadingScreenShown());
}

TEST_F(SceneFlow, AWarpCloseBehindAnotherIsDarkAgain) {
  standsOnMap();
  UIManager::instance->show();
  const auto dark = [] {
    const Widget& sheet = GameMain::_LoadingUI->FadeInOutImage4_BackGround;
    return sheet.shown() ? sheet.alpha() : 0;
  };
  const auto warp = [] { GameMain::_LoadingUI->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown); };
  warp();
  advance(1.6);  // it clears
  EXPECT_LT(dark(), 1);
  warp();
  advance(1.1);
  EXPECT_GT(dark(), 0.7f);
  advance(0.15);
  EXPECT_EQ(told(), "ready ready ");
  advance(2);
  EXPECT_EQ(dark(), 0);
}

TEST_F(SceneFlow, TwoWarpsBehindOneDarkAreOneArrival) {
  standsOnMap();
  UIManager::instance->show();
  const auto warp = [] { GameMain::_LoadingUI->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown); };
  warp();
  advance(1);
  warp();
  EXPECT_EQ(told(), "") << "he would be seen to go and come again";
  advance(2);
  EXPECT_EQ(told(), "ready ");
}

TEST_F(SceneFlow, LeavingDuringAWarpLeadsOut) {
  standsOnMap();
  field::mapObjectsExpected();
  GameMain::_LoadingUI->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
  advance(2);
  Routines::start(GameMain::sceneProcess->object(), GameMain::FadeLogout());
  advance(2);
  EXPECT_EQ(Scenes::active(), "Vovadu_Login");
  GameMain::NeighborMapControl();
  advance(3);
  EXPECT_FALSE(view::loadingScreenShown());
}

TEST_F(SceneFlow, ALostSessionIsToldOverTheLoadingScreen) {
  constexpr int full = 5;
  GameMain::LoginUIMnanger->hide();
  NetworkMain::bLoadWait = false;
  enter(1001);
  advance(1);
  receive(SP_CharToken{.iResult = full});
  advance(0.1);
  tap("RightBtn");
  EXPECT_TRUE(runUntil([] { return Scenes::active() == "Vovadu_Login"; }));
}

TEST_F(SceneFlow, AWarpOnTheSameMapAlwaysTellsTheServerThatItIsReady) {
  UIManager::instance->show();  // hidden while the login shows
  LoadingUIManager& screen = *GameMain::_LoadingUI;
  EXPECT_FALSE(view::loadingScreenShown());
  screen.StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
  EXPECT_TRUE(screen.bisPlaying());
  advance(1.1);
  EXPECT_EQ(told(), "");
  advance(0.2);
  EXPECT_EQ(told(), "ready ");
  EXPECT_TRUE(view::loadingScreenShown());
  advance(0.8);
  EXPECT_FALSE(view::loadingScreenShown());

  int result = 0;
  screen.StartFadeOut3(4, 2, [&](int r, int detail) { result = r * 10 + detail; });
  screen.StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
  EXPECT_EQ(told(), "ready ");
  advance(0.5);
  EXPECT_NEAR(screen.FadeInOutImage3.object().width(), 2500, 120);
  advance(0.6);
  EXPECT_EQ(result, 42);
}

TEST_F(SceneFlow, TheMainQuestBeginsOnTheFirstMapOfALogin) {
  const Attach begins(flow::MainQuestAutoStart, [] { story += "quest "; });
  Preferences::set("TutorialClear", 1);
  GameMain::mainQuest.iQuestIndex = 20;
  DataHolder& holder = DataHolder::Instance();
  holder.bCheck = false;
  holder.InitQuestClick();
  holder.InitQuestClick();
  EXPECT_EQ(told(), "quest ");
  EXPECT_EQ(Preferences::number("TutorialClear"), 0);
}

TEST_F(SceneFlow, TheSoundOfTheStartUpFollowsTheDevicesSettings) {
  SceneProcess& game = *GameMain::sceneProcess;
  GameMain::instance = nullptr;  // nobody has signed in yet
  Preferences::set("fVolum_0", 80);
  game.SetAudioVolume();
  EXPECT_FLOAT_EQ(game.fLoadingVolume, 0.8f);
  Preferences::set("VolOnOff_0", 1);
  game.SetAudioVolume();
  EXPECT_EQ(game.fLoadingVolume, 0);
  game.ClickBundleVideoSoundOnOff();
  EXPECT_EQ(Preferences::number("VideoMute", 1), 0);
}

TEST_F(SceneFlow, PackagesKeptAsFilesAreSecretWhereTheyHoldDefinitions) {
  SceneProcess& game = *GameMain::sceneProcess;
  game.bundleBase64Key = "MDEyMzQ1Njc4OWFiY2RlZg==";
  game.bundleBase64Iv = "ZmVkY2JhOTg3NjU0MzIxMA==";
  const std::string bytes = ContentPackage::pack({{"MapInfo_0001", "record", "{}"}});
  for (const char* name : {"map_info", "image"}) {
    game.SaveToFile(folder.path(), bytes, name);
    EXPECT_TRUE(game.GetAssetBundleFromPCBundle(folder.path(), name)->find("MapInfo_0001", "record"));
    EXPECT_EQ(folder.read(SceneProcess::GetHashBundleName(name)) == bytes, std::string(name) == "image");
  }
  game.bundleBase64Key = "ZmVkY2JhOTg3NjU0MzIxMA==";
  EXPECT_THROW(game.GetAssetBundleFromPCBundle(folder.path(), "map_info"), Failure);
  EXPECT_EQ(SceneProcess::StringToByteArray("0A1b"), "\x0a\x1b");
}
}  // namespace
