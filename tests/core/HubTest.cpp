#include "core/Hub.h"
#include "core/PlayerState.h"
#include "engine/Engine.h"
#include "engine/services/Preferences.h"
#include "net/ConnectionScreen.h"
#include "support/Client.h"
#include "ui/dialogs/login/ConfirmManager_Login.h"

namespace {
std::vector<std::string> said;

class HubTest : public Client {
 protected:
  void SetUp() override { said.clear(); }
  void TearDown() override { Preferences::clear(); }
};

TEST_F(HubTest, TheFirstOneStays) {
  Hub* const first = GameMain::instance.get();
  const Ref<SceneObject> newcomer = SceneObject::create("another");
  newcomer->add<Hub>();
  frame();
  EXPECT_EQ(GameMain::instance, first);
  EXPECT_FALSE(newcomer);
  Scenes::define("elsewhere", [] {});
  Scenes::loadNow("elsewhere");
  EXPECT_TRUE(GameMain::instance);
}

TEST_F(HubTest, AFighterWaitsBeforeLoggingOut) {
  GameMain::m_LogoutLimit = 10;
  advance(4);
  EXPECT_NEAR(GameMain::m_LogoutLimit, 6, 0.01);
  advance(7);
  EXPECT_FLOAT_EQ(GameMain::m_LogoutLimit, 0);
}

TEST_F(HubTest, PausedWhileAway) {
  Engine::tellFocus(false);
  EXPECT_TRUE(GameMain::IsPause());
  Engine::tellFocus(true);
  EXPECT_FALSE(GameMain::IsPause());
}

TEST_F(HubTest, OfflinePlayEndsTheProgramOnceThePlayerKnows) {
  Canvas::create("login", 0).object().add<ConfirmManager_Login>();
  UIManager::instance->hide();  // the player is on the login screens
  GameMain::InvokeOpenOfflineSuccesMessage();
  advance(0.6);
  EXPECT_EQ(text("Text_Content"), "오프라인모드가 시작되어 클라이언트를 종료합니다.");
  click("ClickConfirm");
  advance(2.8);
  EXPECT_FALSE(Engine::quitting());
  advance(0.4);
  EXPECT_TRUE(Engine::quitting());
}

TEST_F(HubTest, OfflinePlayIsToldInOneWindow) {
  back();
  ASSERT_TRUE(shows("OkButton")) << "does he want to leave?";
  const auto gone = [](bool) { said.push_back("gone"); };
  net::ConnectionScreen::shown().tell("SYSTEM.START.OFFLINEMODE.STATE", gone);
  frames(4);
  ASSERT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Type1));
  UIManager::TransparentScreen->show();  // he has left his hunt to the server beside a trainer
  GameMain::InvokeOpenOfflineSuccesMessage();
  advance(0.6);
  EXPECT_FALSE(UIManager::TransparentScreen->activeSelf());
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Type1));
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UiCon_Confirm_OfflineMode_Alarm));
  EXPECT_FALSE(shows("OkButton"));

  UIManager::SaveModeCheck = true;
  net::ConnectionScreen::shown().tell("SYSTEM.START.OFFLINEMODE.STATE", gone);
  frames(4);
  EXPECT_EQ(std::ranges::count(said, "gone"), 0) << "he hasn't read it";
  back();
  advance(3.2);
  EXPECT_TRUE(Engine::quitting()) << "without a line he would stand there for ever";
}

TEST_F(HubTest, ThePlayerHearsOfALostConnection) {
  net::ConnectionScreen& screen = net::ConnectionScreen::shown();
  screen.connecting();
  EXPECT_TRUE(PlayerControl::IsUILocked());
  screen.hideLoading();
  UIManager::UILock_Off();
  screen.tellOfConnection("SYSTEM.SERVER.DISCONNECTED", [](bool) { said.push_back("read"); });
  frames(4);
  EXPECT_EQ(text("Text_Content1"), "SYSTEM.SERVER.DISCONNECTED");
  click("Click_RightBtn");
  EXPECT_EQ(said, std::vector<std::string>{"read"});
}
}  // namespace
