// What the server says from the connection to the chosen character.
#include "Screens.h"
#include "core/Account.h"
#include "core/Dungeons.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginReadyQueue.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "net/session/Connection.h"

namespace {
class Session : public LoginScreens {
 protected:
  Session() { Preferences::set("Token_JWT", "account of one"); }
  void arrives(int place, int count, const char* name) {
    receive(SP_CharINFO{.CharCnt = count, .CharSlotCnt = 5, .CurCharNum = place, .charInfo = {.name = name}});
  }
};
}  // namespace

TEST_F(Session, ANewConnectionTakesUpTheSessionOfItsOwnAccountOnly) {
  receive(SP_Connected{});
  EXPECT_EQ(sent<CP_Login>().token, "account of one");
  EXPECT_FALSE(login::bLogoCheck);

  receive(SP_JWT{.szJWT = "session"});
  EXPECT_EQ(sent<CP_CharToken>().iType, 0);
  GameMain::enteredDungeon.index = 3;
  receive(SP_Connected{});
  EXPECT_EQ(sent<CP_CharToken>().iType, 1);
  EXPECT_EQ(sent<CP_CharToken>().token, "session");
  EXPECT_EQ(GameMain::enteredDungeon.index, 0);
  EXPECT_TRUE(login::bLogoCheck);  // the channels don't wait for an answer that never comes

  Preferences::set("Token_JWT", "account of two");
  receive(SP_Connected{});
  EXPECT_EQ(sentCount<CP_Login>(), 2);
  EXPECT_EQ(sent<CP_Login>().token, "account of two");
  for (const Log::Line& line : Log::recent()) EXPECT_EQ(line.text.find("account of"), std::string::npos) << line.text;
}

TEST_F(Session, ARefusedChannelIsExplained) {
  receive(SP_ChannelSelect{.iResult = 0});
  EXPECT_FALSE(asks());
  for (auto [result, key] : {std::pair{1, "SYSTEM.SERVER.ERROR.MSG.3"},
                             {5, "SYSTEM.SERVER.ERROR.MSG.2"},
                             {10, "SYSTEM.SERVER.ERROR.MSG.1"},
                             {100, "SYSTEM.SERVER.ERROR.MSG.5"}}) {
    scene().waitFor(LoginStep::Answer);
    receive(SP_ChannelSelect{.iResult = result});
    EXPECT_EQ(says(), tr(key));
    EXPECT_FALSE(scene().Panel_Loading.shown());
    answer(true);
  }
}

TEST_F(Session, ItsTokenMayBeRefused) {
  UIManager::UILock_On(UILock::Connect);
  receive(SP_CharToken{.iResult = 1});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_FALSE(asks());

  servers({{1, "한양"}});
  scene().SelectServerManager->ScreenTouch();
  receive(SP_CharToken{.iResult = 100});
  EXPECT_EQ(says(), tr("SYSTEM.PLAYERNAME.EVENT.MSG"));
  answer(true);
  EXPECT_FALSE(scene().Panel_Loading.shown()) << "he may choose another server";

  receive(SP_CharToken{.iResult = 5});
  EXPECT_EQ(says(), tr("SYSTEM.SERVER.FULL"));
  answer(true);
  EXPECT_EQ(Preferences::number("GoServerSelect"), 1);

  receive(SP_CharToken{.iResult = 42});
  EXPECT_EQ(says(), tr("SYSTEM.SERVER.CONNECT.FAIL") + "(42)");

  receive(SP_CharToken{.iResult = 7});  // before the login's screens too
  EXPECT_EQ(says(), tr("SYSTEM.HAVE.UPDATE.DATA"));
  answer(true);
  EXPECT_TRUE(Engine::quitting());
}

TEST_F(Session, WhoComesBackFromTheWorldAndIsRefusedSignsInAgain) {
  Preferences::set("AgreementCheck", 1);
  Preferences::set("GoCharSelect", 1);
  scene().waitFor(LoginStep::Answer);
  receive(SP_CharToken{.iResult = 100});  // before any server was listed
  answer(true);
  advance(3);
  EXPECT_TRUE(shows("Button_Social0"));
  EXPECT_EQ(Preferences::number("GoCharSelect"), 0);
}

TEST_F(Session, AnotherOneOfTheAccountIsEndedOrThePlayerLeaves) {
  receive(SP_CharToken{.iResult = 2});
  EXPECT_EQ(says(), tr("SYSTEM.ACCOUNT.ERROR.MSG.2"));
  answer(true);
  EXPECT_EQ(sent<CP_DuplicateKill>().token, "account of one");
  receive(SP_DuplicateKill{.iResult = 0});
  EXPECT_TRUE(scene().RedundantConnectUI.shown());

  receive(SP_CharToken{.iResult = 2});
  answer(false);
  EXPECT_TRUE(Engine::quitting());
}

TEST_F(Session, TheQueueIsShownAndLeft) {
  Preferences::set("GoCharSelect", 1);
  login::lineIsLost();
  EXPECT_TRUE(scene().Panel_Confirm_DisConnect.shown());
  receive(SP_LOGIN_READY_QUEUE{.i32Type = 2, .i32QueueNumber = 12});
  EXPECT_EQ(text("_ContentText"), "12");
  EXPECT_FALSE(scene().Panel_Confirm_DisConnect.shown());  // the line is back
  EXPECT_EQ(Preferences::number("GoCharSelect"), 0);
  click("Close", in<LoginReadyQueue>());
  EXPECT_EQ(sent<CP_LOGIN_READY_QUEUE>().i32Type, 1);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_LOGIN_READY_QUEUE{.i32Type = 1});
  EXPECT_EQ(sentCount<CP_Get_ServerList>(), 1);

  scene().waitFor(LoginStep::Answer);
  receive(SP_LOGIN_READY_QUEUE{.i32Result = 7});
  EXPECT_TRUE(asks());
  EXPECT_FALSE(scene().Panel_Loading.shown());  // he can try again
}

TEST_F(Session, TheServerClosesItForGood) {
  receive(SP_Close{.iType = 1});
  EXPECT_EQ(says(), tr("SYSTEM.NEW.DEVICE.LOGIN"));
  EXPECT_EQ(NetworkMain::loss, Loss::Parting);
  answer(true);
  EXPECT_TRUE(Engine::quitting());

  scene().hide();
  receive(SP_Close{.iType = 7});
  frames(4);
  EXPECT_EQ(text("Text_Content1"), tr("SYSTEM.SERVER.DISCONNECTED"));
}

TEST_F(Session, ANewConnectionFreesRequestsThatWereNeverAnswered) {
  NetworkProcess::_ItemLock = true;
  NetworkMain::on_connected();
  EXPECT_FALSE(NetworkProcess::_ItemLock);
}

// --- the characters

TEST_F(Session, CharactersShowOnceAllHaveCome) {
  scene().waitFor(LoginStep::Answer);
  arrives(1, 2, "갑돌이");
  EXPECT_TRUE(scene().Panel_Loading.shown());
  arrives(1, 2, "을순이");  // the first of its place stays
  arrives(2, 2, "병길이");
  EXPECT_FALSE(scene().Panel_Loading.shown());
  advance(1.2);
  EXPECT_TRUE(scene().LoginUI_SelectChar.shownInScene());
  EXPECT_FALSE(scene().LoginPanel->activeSelf());
  EXPECT_EQ(login::m_dicCharInfo.at(1).Name, "갑돌이");
}

TEST_F(Session, ImpossiblePlacesAndLateOnesAreRefused) {
  arrives(3, 2, "누구");
  arrives(0, 2, "누구");
  arrives(-1, -1, "누구");
  scene().hide();
  arrives(1, 1, "누구");
  EXPECT_TRUE(login::m_dicCharInfo.empty());
  EXPECT_TRUE(Log::has("SM_CHARINFO : refused, 3 of 2"));
}

TEST_F(Session, AnEmptyChannelLeadsToTheCreation) {
  receive(SP_CharINFO{});
  EXPECT_EQ(sentCount<CP_CHARACTER_MAKEABLE>(), 1);
  receive(SP_CHARACTER_MAKEABLE{.i32Result = 1});
  EXPECT_TRUE(scene()._Confirm_Security_CharacterCreate->activeInScene());
  receive(SP_CHARACTER_MAKEABLE{});
  EXPECT_TRUE(scene().LoginUI_CreateChar.shownInScene());
}

TEST_F(Session, DeletionsAreAnsweredAndTheListComesAgain) {
  using namespace NetworkProcess;
  const struct {
    int type, result;
    const char* told;
    bool again;
  } cases[] = {{Delete, 2, "SYSTEM.CHAR.DELETE.FAIL_LEVEL", false},
               {Delete, 1, "SYSTEM.CHAR.DELETE.FAIL_MUNPA", false},
               {Delete, 0, nullptr, true},
               {KeepAfterAll, 1, "SYSTEM.CHAR.DELETE.FAIL_OLD", true},
               {ClearAccount, 0, nullptr, true}};
  for (const auto& one : cases) {
    forgetSent();
    receive(SP_CharCreate{.iType = one.type, .iResult = one.result});
    EXPECT_EQ(sentCount<CP_ChannelSelect>(), one.again) << one.type << " " << one.result;
    if (!one.told) continue;
    EXPECT_EQ(says(), tr(one.told));
    answer(true);
  }
}

TEST_F(Session, TheNextCharacterInheritsNothing) {
  GameMain::rubies = 500;
  NetworkProcess::SendSelectChar(9);
  EXPECT_EQ(sent<CP_CharSelect>().dwSelectUnique, CharId(9));
  EXPECT_EQ(GameMain::rubies, 0);
}

TEST_F(Session, AMapWithoutACharacterIsRefused) {
  receive(SP_MapLoad{.mapIndex = 1});
  EXPECT_TRUE(Log::has("SM_MAPLOAD : refused"));
  NetworkMain::currentOrder = ProcessOrder::regen;
  receive(SP_MapLoad{.mapIndex = 0});
  EXPECT_EQ(NetworkMain::currentOrder, ProcessOrder::regen);
}

TEST_F(Session, WhoTakesTooLongGoesBackToTheServers) {
  receive(SP_USER_CHARSELECT_OUT{});
  EXPECT_EQ(says(), tr("UI.CONFIRM.TIMEOUT"));
  answer(true);
  EXPECT_FALSE(scene().LoginUI_SelectServer.shown());
  scene().go({LoginStep::Creation});
  receive(SP_USER_CHARSELECT_OUT{});
  answer(true);
  EXPECT_TRUE(scene().LoginUI_SelectServer.shown());
  EXPECT_FALSE(scene().LoginUI_CreateChar.shown());
}
