#include "LoginSceneStandIn.h"
#include "core/AppHooks.h"
#include "core/Dungeons.h"
#include "core/Texts.h"
#include "engine/TempFolder.h"
#include "engine/services/Preferences.h"
#include "net/session/Connection.h"
#include "net/session/Login.h"

namespace {
int quits;

class SignIn : public LoginSceneStandIn {
 protected:
  SignIn() {
    quits = 0;
    Preferences::open(folder / "preferences");
    Preferences::set("Token_JWT", "account of one");
  }
  ~SignIn() override { Preferences::close(); }
  TempFolder folder;
  Attach<void()> quit{app::ForceQuit, [] { ++quits; }};
};
}  // namespace

TEST_F(SignIn, ANewConnectionTakesUpTheSessionOfItsOwnAccountOnly) {
  receive(SP_Connected{});
  EXPECT_EQ(sent<CP_Login>().token, "account of one");
  EXPECT_FALSE(login::bLogoCheck);

  receive(SP_JWT{.szJWT = "session"});
  EXPECT_EQ(sent<CP_CharToken>().iType, 0);
  GameMain::dungeonCurID = 3;
  receive(SP_Connected{});
  EXPECT_EQ(sent<CP_CharToken>().iType, 1);
  EXPECT_EQ(sent<CP_CharToken>().token, "session");
  EXPECT_EQ(GameMain::dungeonCurID, 0);
  EXPECT_TRUE(login::bLogoCheck);  // the channels don't wait for an answer that never comes

  Preferences::set("Token_JWT", "account of two");
  receive(SP_Connected{});
  EXPECT_EQ(sentCount<CP_Login>(), 2);
  EXPECT_EQ(sent<CP_Login>().token, "account of two");
  for (const Log::Line& line : Log::recent()) EXPECT_EQ(line.text.find("account of"), std::string::npos) << line.text;
}

TEST_F(SignIn, ARefusedChannelIsExplained) {
  receive(SP_ChannelSelect{.iResult = 0});
  EXPECT_EQ(story(), "");
  for (auto [result, key] : {std::pair{1, "SYSTEM.SERVER.ERROR.MSG.3"},
                             {5, "SYSTEM.SERVER.ERROR.MSG.2"},
                             {10, "SYSTEM.SERVER.ERROR.MSG.1"},
                             {100, "SYSTEM.SERVER.ERROR.MSG.5"}}) {
    receive(SP_ChannelSelect{.iResult = result});
    EXPECT_EQ(story(), fmt::format("failed {}, ", result));
    EXPECT_EQ(question(), tr(key));
  }
}

TEST_F(SignIn, TheSessionsTokenMayBeRefused) {
  UIManager::UILock_On(UILock::Connect);
  receive(SP_CharToken{.iResult = 1});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_FALSE(shows("Text_Content"));

  receive(SP_CharToken{.iResult = 5});
  EXPECT_EQ(question(), tr("SYSTEM.SERVER.FULL"));
  click<ConfirmManager_Login>("ClickConfirm");
  EXPECT_EQ(story(), "to the servers, ");

  receive(SP_CharToken{.iResult = 42});
  EXPECT_EQ(question(), tr("SYSTEM.SERVER.CONNECT.FAIL") + "(42)");

  receive(SP_CharToken{.iResult = 7});  // before the login's screens too
  EXPECT_EQ(question(), tr("SYSTEM.HAVE.UPDATE.DATA"));
  click<ConfirmManager_Login>("ClickConfirm");
  EXPECT_EQ(quits, 1);
}

TEST_F(SignIn, AnotherSessionOfTheAccountIsEndedOrThePlayerLeaves) {
  receive(SP_CharToken{.iResult = 2});
  EXPECT_EQ(question(), tr("SYSTEM.ACCOUNT.ERROR.MSG.2"));
  click<ConfirmManager_Login>("ClickConfirm");
  EXPECT_EQ(sent<CP_DuplicateKill>().token, "account of one");
  receive(SP_DuplicateKill{.iResult = 0});
  EXPECT_EQ(story(), "waits, ");

  receive(SP_CharToken{.iResult = 2});
  click<ConfirmManager_Login>("ClickCancel");
  EXPECT_EQ(quits, 1);
}

TEST_F(SignIn, TheQueueIsShownAndLeft) {
  Preferences::set("GoCharSelect", 1);
  login::show(login::Part::ConnectionLost);
  receive(SP_LOGIN_READY_QUEUE{.i32Type = 2, .i32QueueNumber = 12});
  EXPECT_EQ(story(), "12 wait, ");
  EXPECT_FALSE(login::shown(login::Part::ConnectionLost));  // the line is back
  EXPECT_EQ(Preferences::number("GoCharSelect"), 0);
  NetworkProcess::SendLoginReadyQueueCancel();
  EXPECT_EQ(sent<CP_LOGIN_READY_QUEUE>().i32Type, 1);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_LOGIN_READY_QUEUE{.i32Type = 1});
  EXPECT_FALSE(PlayerControl::IsUILocked());

  login::show(login::Part::Loading);
  receive(SP_LOGIN_READY_QUEUE{.i32Result = 7});
  EXPECT_NE(question(), "");
  EXPECT_FALSE(login::shown(login::Part::Loading));  // he can try again
}

TEST_F(SignIn, TheServerClosesTheSessionForGood) {
  GameMain::bReConnect = true;
  receive(SP_Close{.iType = 1});
  EXPECT_EQ(question(), tr("SYSTEM.NEW.DEVICE.LOGIN"));
  EXPECT_FALSE(GameMain::bReConnect);
  click<ConfirmManager_Login>("ClickConfirm");
  EXPECT_EQ(quits, 1);

  leaveLogin();
  receive(SP_Close{.iType = 7});
  frames(4);
  EXPECT_EQ(text("Text_Content1"), tr("SYSTEM.SERVER.DISCONNECTED"));
}

TEST_F(SignIn, ANewConnectionFreesRequestsThatWereNeverAnswered) {
  NetworkProcess::_SuhoLock = NetworkProcess::_ItemLock = true;
  NetworkMain::on_connected();
  EXPECT_FALSE(NetworkProcess::_SuhoLock || NetworkProcess::_ItemLock);
}
