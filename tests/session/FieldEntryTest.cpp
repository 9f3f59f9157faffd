// Into the field and from map to map, with the game's own scenes and the operator's game server.
#include "core/MainProcess.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Texts.h"
#include "features/saving/SaveModeCon.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "net/packets/Rivals.h"
#include "net/session/LoginScene.h"
#include "net/session/MapLoad.h"
#include "sandbox/game/GameServer.h"
#include "startup/DataHolder.h"
#include "startup/StartUp.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/framework/Gates.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class FieldEntry : public StartUp {
 protected:
  void SetUp() override {
    ASSERT_TRUE(reachesLogin());
    GameMain::LoginUIMnanger->hide();
    net::tapSending({});
    NetworkMain::network_manager().SERVER_IP = "127.0.0.1";
    NetworkMain::network_manager().SERVER_PORT = server.port();
    server.with([](GameServer::World& world) {
      world.accounts["갑돌이"] = {.id = 1, .characters = {{11, {{.unique = 7, .name = "홍길동", .map = 1001}}}}};
    });
    Preferences::set("Token_JWT", "갑돌이");
    NetworkMain::Connect();
    ASSERT_TRUE(runUntil([] { return Log::has("SM_CHANNELINFO"); }));
    login::SelectedServer = 11;
    NetworkProcess::SendSelectServer();
    ASSERT_TRUE(runUntil([] { return Log::has("SM_CHARTOKEN : 1"); }));
    NetworkProcess::SendSelectChar(7);
    ASSERT_TRUE(runUntil([&] { return inField() && !covered(); }));
  }
  void TearDown() override {
    NetworkMain::disconnected(Loss::Parting);
    runUntil([] { return !NetworkMain::network_manager().is_connected(); });
  }
  static bool inField() {
    return Scenes::active() == "Map_Scene_Game" && NetworkMain::currentOrder == ProcessOrder::regen;
  }
  void confirmNotice() {
    ASSERT_TRUE(runUntil([&] { return shows("Text_Content1"); }));
    advance(1);
    tap("RightBtn", in<UICon_ConfirmWin_ConnectType>());
  }
  static bool covered() { return GameMain::sceneProcess->loadingUI->activeInScene(); }
  template <class P>
  size_t asked() {
    const auto all = server.requests();
    return size_t(std::count(all.begin(), all.end(), uint16_t(P::protocolId)));
  }
  size_t mapsReady() { return asked<CP_MapLoad_End>(); }

  GameServer server;
};
}  // namespace

TEST_F(FieldEntry, TheChosenCharacterArrivesAndMovesOn) {
  EXPECT_EQ(GameMain::MyMapIndex, 1001);
  EXPECT_EQ(mapsReady(), 1u);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  ASSERT_TRUE(FieldObjectManage::me());
  EXPECT_EQ(FieldObjectManage::me()->object().position(), (Vec3{64.5f * 1.5f, 0, 60.5f * 1.5f}));  // its tile's middle

  GameMain::mainQuest.iQuestIndex = 0, GameMain::_bTutorialClear = false;  // on a slow line his quests come after it
  server.send(SP_MapLoad{.mapIndex = 1002, .position = 5u << 16 | 3});
  ASSERT_TRUE(runUntil([&] { return mapsReady() == 2 && inField() && !covered(); }));
  EXPECT_EQ(GameMain::MyMapIndex, 1002);
  GameMain::mainQuest.iQuestIndex = 1;
  EXPECT_TRUE(UIManager::Block_UIClick(false)) << "the tutorial's map lies behind him";

  // On the same map the scene stays.
  const Ref<SceneObject> map = Scenes::find("MapContainer");
  NetworkMain::_dic_TempValue_Save[NetworkMain_Temp_Value::Warp_FadeType] = 1;
  server.send(SP_MapLoad{.mapIndex = 1002, .position = 9u << 16 | 9});
  ASSERT_TRUE(runUntil([&] { return mapsReady() == 3 && inField(); }));
  EXPECT_TRUE(map);
  EXPECT_TRUE(FieldObjectManage::me()->activeInScene());
  EXPECT_EQ(NetworkMain::_dic_TempValue_Save[NetworkMain_Temp_Value::Warp_FadeType], 0);
}

TEST_F(FieldEntry, WhoLosesTheLineIsBackWhereHeWas) {
  server.cut();
  ASSERT_TRUE(runUntil([&] { return shows("Text_Content1"); }));
  click<UICon_ConfirmWin_ConnectType>("Close");
  ASSERT_TRUE(runUntil([&] { return shows("Text_ReConnect"); }));
  back();
  tap("CancelButton");  // of the question whether he leaves
  ASSERT_TRUE(runUntil([&] { return mapsReady() == 2 && inField(); }));
  EXPECT_EQ(NetworkMain::loss, Loss::Accident);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(runUntil([&] { return asked<CP_RestoreInfo>() == 2; })) << "he may have died meanwhile";
}

TEST_F(FieldEntry, WhoHasWaitedForHisTurnIsToldOfALineThatCarriesNothing) {
  server.send(SP_LOGIN_READY_QUEUE{.i32Type = 2, .i32QueueNumber = 1});
  server.send(SP_MapLoad{.mapIndex = 1002});
  ASSERT_TRUE(runUntil([&] { return mapsReady() == 2 && inField() && !covered(); }));
  server.be(GameServer::Mood::Silent);
  server.advance(0);  // and nobody walks by
  advance(35);
  EXPECT_TRUE(runUntil([&] { return shows("Text_Content1"); }, 100));
}

TEST_F(FieldEntry, TheAccountsOtherSessionEndsAndThePlayerIsBack) {
  server.answer<CP_CharToken>(SP_CharToken{.iResult = 2});
  server.answer<CP_DuplicateKill>(SP_DuplicateKill{});
  server.cutAt<CP_MapLoad_End>();
  server.send(SP_MapLoad{.mapIndex = 1002});  // both questions stand over the loading screen
  confirmNotice();
  ASSERT_TRUE(runUntil([&] { return Log::has("SM_CHARTOKEN : 2"); }));
  confirmNotice();
  EXPECT_TRUE(runUntil([&] { return inField() && !covered(); }));
}

TEST_F(FieldEntry, ALineThatBreaksWhileAMapLoadsLeadsBackToTheMap) {
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"while the scene is made", [&] { server.cut(); }},
      {"when the map stands", [&] { server.cutAt<CP_MapLoad_End>(); }}};
  for (const int savedOn : {1001, 1002}) {
    for (const auto& [when, breakThere] : cases) {
      SCOPED_TRACE(fmt::format("{}, {}", when, savedOn));
      server.with([&](GameServer::World& world) { world.accounts["갑돌이"].characters[11][0].map = savedOn; });
      server.send(SP_MapLoad{.mapIndex = GameMain::MyMapIndex == 1002 ? 1003 : 1002, .position = 5u << 16 | 3});
      ASSERT_TRUE(runUntil([] { return NetworkMain::currentOrder == ProcessOrder::mapLoad; }));
      frames(3);
      breakThere();
      confirmNotice();
      EXPECT_TRUE(runUntil([&] { return inField() && !covered(); }));
      advance(5);
      EXPECT_TRUE(inField() && !covered());
      EXPECT_FALSE(PlayerControl::IsUILocked());
    }
  }
}

TEST_F(FieldEntry, WhySomebodyIsSentAwayStaysToBeReadWhenTheServerHangsUp) {
  server.answer<CP_CharToken>(SP_CharToken{.iResult = 4});
  server.cut();
  confirmNotice();
  ASSERT_TRUE(runUntil([&] { return Log::has("SM_CHARTOKEN : 4"); }));
  server.cut();
  ASSERT_TRUE(runUntil([] { return !NetworkMain::network_manager().is_connected(); }));
  advance(1);
  EXPECT_EQ(text("Text_Content1"), tr("SYSTEM.SERVER.MAINTAINANCE"));
}

TEST_F(FieldEntry, WhoIsSentBackWhileHeSavesPowerHasHisScreensAgain) {
  UIManager::SetSaveMode(true);
  GameMain::GoServerSelect();
  ASSERT_TRUE(runUntil([&] { return !inField() && !covered(); })) << Scenes::active();
  EXPECT_FALSE(UIManager::SaveModeCheck) << "no window would open any more";
}
