// Choosing a server.
#include "Screens.h"
#include "core/Texts.h"
#include "devtools/Finger.h"
#include "net/packets/Settings.h"
#include "ui/Reach.h"

TEST_F(LoginScreens, ANewcomerChoosesFromTheListAndOthersGoStraightOn) {
  servers({{7, "한양", referred}, {9, "개성"}}, 9);
  EXPECT_TRUE(scene().SelectServerManager->Panel_ServerSelect->activeInScene());
  EXPECT_EQ(scene().SelectServerManager->Panel_ServerSelect->SelectedServerID, 7);  // the first that is recommended
  click("Connect", in<Panel_ServerSelect_New>());
  EXPECT_EQ(sent<CP_ChannelSelect>().channelSelect, 7);
  EXPECT_FALSE(scene().SelectServerManager->Panel_ServerSelect->activeSelf());
}

TEST_F(LoginScreens, LookingAtTheListChangesNothingUntilAServerIsPicked) {
  servers({{7, "한양", referred}, {9, "개성", characters(1)}, {11, "평양"}}, 9);
  click("Panel_ServerSelect_Open", in<SelectServerManager>());
  const Widget& named = scene().SelectServerManager->Panel_ServerSelect->Text_LastConnect;
  EXPECT_TRUE(named.text().starts_with("한양")) << "which is marked";
  for (int tab : {1, 2, 0}) click("ClickServerType", tab, in<Panel_ServerSelect_New>());
  EXPECT_EQ(named.text(), "개성");
  click("Close", in<Panel_ServerSelect_New>());
  EXPECT_EQ(login::SelectedServer, 9);
  click("Panel_ServerSelect_Open", in<SelectServerManager>());
  click("ClickServerType", 1, in<Panel_ServerSelect_New>());
  EXPECT_EQ(scene().SelectServerManager->Panel_ServerSelect->SelectedServerID, 9);
  scene().SelectServerManager->Panel_ServerSelect->ListItem_ServerSelect[2]->ClickListItem();
  click("Close", in<Panel_ServerSelect_New>());
  EXPECT_EQ(text("Text_LastConnect"), "평양");
}

TEST_F(LoginScreens, TheChosenServerIsInSightHoweverFarTheListWasScrolled) {
  std::vector<Server> all;
  for (int number = 1; number <= 20; ++number) all.push_back({number, "한양", referred | characters(1)});
  servers(all, 20);
  Panel_ServerSelect_New& list = *scene().SelectServerManager->Panel_ServerSelect;
  click("Panel_ServerSelect_Open", in<SelectServerManager>());
  frames(2);
  EXPECT_TRUE(ui::inReach(list.ListItem_ServerSelect[19]->object()));
  login::SelectedServer = 1;
  click("ClickServerType", 1, in<Panel_ServerSelect_New>());
  frames(2);
  EXPECT_TRUE(ui::inReach(list.ListItem_ServerSelect[0]->object()));
}

TEST_F(LoginScreens, ATapBetweenTwoButtonsDoesNothing) {
  servers({{7, "한양", characters(1)}});
  const Rect upper = control("Button_Lounge")->object().screenRect(),
             lower = control("Button_Account")->object().screenRect();
  const Vec2 between = (upper.center() + lower.center()) * 0.5f;
  Pointer::down(0, between);
  Pointer::up(0, between);
  frames(2);
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 0);
  EXPECT_TRUE(services.device.opened.empty());
}

TEST_F(LoginScreens, WhatStandsAtTheEdgesKeepsClearOfANotch) {
  servers({{7, "한양", characters(1)}});
  const auto right = [&] {
    const Rect menu = control("Button_Lounge")->object().screenRect();
    return menu.x + menu.width;
  };
  const float before = right();
  services.device.itsInsets = {.left = 40, .right = 90};
  frames(2);
  EXPECT_NEAR(right(), before - 90, 1);
  EXPECT_NEAR(control("Touch")->object().screenRect().width, Screen::size().x, 1);
  services.device.itsInsets = {.left = 90};  // the device was turned round
  frames(2);
  EXPECT_NEAR(right(), before, 1);
}

TEST_F(LoginScreens, WhatTheServerRefusesIsTold) {
  servers({{7, "한양", characters(1)}});
  click("ScreenTouch", in<SelectServerManager>());
  receive(SP_ERROR_MSG{._i32ErrorNum = 77});
  EXPECT_EQ(says(), "Error Message(77)");
  answer(true);
  tap("Touch");  // and he may go on
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 2);
}

TEST_F(LoginScreens, WhoHasCharactersSeesHisServerBehindOneButton) {
  servers({{7, "한양2", characters(2)}, {9, "개성"}}, 7);
  EXPECT_FALSE(scene().SelectServerManager->Panel_ServerSelect->activeSelf());
  EXPECT_EQ(text("Text_LastConnect"), "한양2");
  EXPECT_EQ(scene().SelectServerManager->strSelectedWorld, "한양");
  tap("Touch");
  tap("Panel_Loading");  // a second tap hits the cover
  click("ScreenTouch", in<SelectServerManager>());
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 1);
  EXPECT_EQ(scene().CreatedCharCnt, 2);
}

TEST_F(LoginScreens, SomeServersAreRefusedBeforeAnythingIsSent) {
  struct Case {
    uint32_t state;
    const char* says;  // none: it connects
  };
  for (const Case& one :
       {Case{3 | characters(1), "SYSTEM.LOGIN.SERVER_Inspection_Confirm"},
        Case{closedToNew, "SYSTEM.LOGIN.Server_CharacterLimit_Confirm"}, Case{closedToNew | characters(2), ""},
        Case{2 | characters(1), ""}, Case{15 | characters(1), ""}}) {
    scene().waitFor(LoginStep::Nothing);
    forgetSent();
    servers({{7, "한양", one.state}});
    click("ScreenTouch", in<SelectServerManager>());
    EXPECT_EQ(says(), one.says) << one.state;
    EXPECT_EQ(sentCount<CP_ChannelSelect>(), *one.says ? 0 : 1) << one.state;
    if (asks()) answer(true);
  }
}

TEST_F(LoginScreens, ANoticeOfTheOperatorWaitsForTheAnswerToAQuestion) {
  receive(SP_Login{.byResult = 100});
  frames(2);
  receive(SP_Server_ErrorNotice{.ServerMsg = "곧 점검합니다"});
  frames(2);
  EXPECT_EQ(says(), tr("SYSTEM.ACCOUNT.ERROR.MSG.2"));
  answer(true);
  frames(2);
  EXPECT_EQ(sentCount<CP_DuplicateKill>(), 1);
  EXPECT_EQ(says(), "곧 점검합니다");
}

TEST_F(LoginScreens, ASecondTapClosesNoNoticeThatHasJustComeUp) {
  for (const char* notice : {"곧 점검합니다", "새 소식"}) receive(SP_Server_ErrorNotice{.ServerMsg = notice});
  advance(1);
  Finger finger{[this] { frame(); }, 0.02};
  const Vec2 button = control("Button_Confirm", in<ConfirmManager_Login>())->object().screenRect().center();
  for (int i = 0; i < 3; ++i) finger.tapAt(button);
  EXPECT_EQ(says(), "새 소식");
  advance(0.5);
  finger.tapAt(button);
  EXPECT_FALSE(asks());
}

TEST_F(LoginScreens, ARefusalShowsOnTheButton) {
  servers({{7, "한양", characters(1)}});
  click("ScreenTouch", in<SelectServerManager>());
  receive(SP_ChannelSelect{.iResult = 5});
  EXPECT_EQ(text("Text_LastServerState"), "SYSTEM.LOGIN.SERVERState_MaxUserPool");
  answer(true);
  tap("Touch");  // and the player may try again
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 2);
}

TEST_F(LoginScreens, TheListIsFetchedAnewWhileThePlayerLooksAtIt) {
  servers({{7, "한양", characters(1)}, {9, "개성"}});
  login::SelectedServer = 9;
  forgetSent();
  advance(10.1);
  EXPECT_EQ(sentCount<CP_Get_ServerList>(), 1);
  servers({{7, "한양", characters(1)}, {9, "개성", 1}}, 7);
  EXPECT_EQ(login::SelectedServer, 9);  // the player's choice stays
  EXPECT_EQ(text("Text_ServerCondition"), "UI.SERVER.STATE.2");
}

TEST_F(LoginScreens, WhetherHeMayMakeACharacterIsNotAwaitedForEver) {
  servers({{7, "한양"}});
  click("Connect", in<Panel_ServerSelect_New>());
  receive(SP_CharINFO{});  // he has none
  frames(2);
  EXPECT_FALSE(scene().Panel_Loading.shown());
  EXPECT_TRUE(scene().Panel_Busy.shown());
  for (int lists = 0; lists < 3; ++lists) advance(10.1), servers({{7, "한양"}});
  EXPECT_FALSE(scene().Panel_Busy.shown());
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(LoginScreens, EntriesWaitForTheAnswerToTheLogin) {
  login::bLogoCheck = false;
  for (int i = 1; i <= 2; ++i)
    receive(SP_ChannelInfo{
        .SelectedServer = 5, .totalCnt = 2, .curChannel = i, .ChannelInfo = {.Index = 4 + i, .uState = characters(1)}});
  EXPECT_TRUE(scene().SelectServerManager->m_dicServerInfo.empty());
  receive(SP_Login{.byResult = 1});
  frames(2);
  EXPECT_EQ(scene().SelectServerManager->m_dicServerInfo.size(), 2u);
  EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());
}

TEST_F(LoginScreens, EntriesOfALineThatBreaksBehindThemCoverNoQuestionAboutIt) {
  login::bLogoCheck = false;
  receive(SP_ChannelInfo{.SelectedServer = 5, .totalCnt = 1, .curChannel = 1, .ChannelInfo = {.Index = 5}});
  NetworkProcess::ReceiveLogin({.byResult = 1});
  login::lineIsLost();
  frames(3);
  EXPECT_TRUE(scene().Panel_Confirm_DisConnect.shown());
  EXPECT_FALSE(scene().LoginUI_SelectServer.shownInScene()) << "whoever chose one would wait for ever";
  servers({{5, "한양"}});
  EXPECT_FALSE(scene().Panel_Confirm_DisConnect.shown()) << "the line is back";
  EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());
}

TEST_F(LoginScreens, TheOfflineModeElsewhereIsAskedAbout) {
  servers({{7, "한양", referred | characters(1)}, {9, "개성", referred | offline | characters(1)}});
  click("Panel_ServerSelect_Open", in<SelectServerManager>());
  click("Connect", in<Panel_ServerSelect_New>());
  EXPECT_EQ(says(), "UI.SERVER.USE.OFFLINEMODE");
  answer(false);
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 0);
  click("Connect", in<Panel_ServerSelect_New>());
  answer(true);
  EXPECT_EQ(sent<CP_ChannelSelect>().channelSelect, 7);
}

TEST_F(LoginScreens, TheBackKeyReachesOneTakerOnly) {
  servers({{7, "한양"}});
  back();
  EXPECT_FALSE(scene().SelectServerManager->Panel_ServerSelect->activeSelf());
  EXPECT_FALSE(asks());
  back();
  EXPECT_EQ(says(), "게임을 종료하시겠습니까?");
  back();
  EXPECT_FALSE(asks());
  EXPECT_FALSE(Engine::quitting());
  click("ClickNotice", in<LoginUIMnanger>());
  back();  // the page before everything has its own way out
  EXPECT_FALSE(asks());
}

// --- back from the world, or from the characters

TEST_F(LoginScreens, ARefusedWayBackToTheCharactersIsNotTriedBehindThePlayersBack) {
  Preferences::set("GoCharSelect", 1);
  servers({{7, "한양", characters(1)}, {9, "개성"}});
  ASSERT_EQ(sentCount<CP_ChannelSelect>(), 1);
  receive(SP_ChannelSelect{.iResult = 5});
  answer(true);
  login::SelectedServer = 9;
  servers({{7, "한양", characters(1)}, {9, "개성"}});
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 1);
  EXPECT_FALSE(scene().Panel_Loading.shown());
}

TEST_F(LoginScreens, AFullServerOrItsQueueLeavesNothingOfTheCharactersOnTheScreen) {
  servers({{7, "한양", characters(1)}});
  const auto charactersShow = [&] {
    return scene().LoginUI_SelectChar.shown() || scene().LoginUI_CreateChar.shown() ||
           scene().LoginCharView->activeSelf();
  };
  const CharSelect someone{.charunique = 100, .charJob = 1, .name = "갑돌이", .pcIndex = 1};
  characterList({someone}, 5);
  scene().SelectCharManager->ScreenTouch();
  receive(SP_ChannelSelect{.iResult = 5});
  EXPECT_FALSE(charactersShow());
  EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());
  answer(true);

  characterList({someone}, 5);
  scene().SelectCharManager->ScreenTouch();
  receive(SP_LOGIN_READY_QUEUE{.i32Type = 2, .i32QueueNumber = 30});
  EXPECT_FALSE(charactersShow());
}

TEST_F(LoginScreens, AQueueThatRefusesLeadsToTheServers) {
  Preferences::set("GoCharSelect", 1);
  servers({{7, "한양", characters(1)}});
  receive(SP_LOGIN_READY_QUEUE{.i32Result = 9});
  EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());
  EXPECT_EQ(text("Text_LastConnect"), "한양");
}

TEST_F(LoginScreens, WhoComesOutOfTheQueueAndWontCertifyHisPhoneIsBackAtTheServers) {
  servers({{7, "한양"}});
  receive(SP_LOGIN_READY_QUEUE{.i32Type = 2, .i32QueueNumber = 30});
  receive(SP_CharINFO{.CharSlotCnt = 5});
  receive(SP_CHARACTER_MAKEABLE{.i32Result = 1});
  EXPECT_FALSE(scene().LoginUI_SelectServer.shown());
  back();
  EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());
}

TEST_F(LoginScreens, AServerThatIsGoneGivesWayToOneThatIsThere) {
  Preferences::set("GoCharSelect", 1);
  servers({{7, "한양", characters(1)}, {9, "개성"}}, 3);
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 0);  // nobody is sent where he didn't want to go
  EXPECT_EQ(text("Text_LastConnect"), "한양");
}

TEST_F(LoginScreens, ALateListOfServersDoesntCoverTheCharacters) {
  servers({{7, "한양", characters(1)}});
  characterList({{.charunique = 100, .charJob = 1, .name = "갑돌이", .pcIndex = 1}}, 5);
  servers({{7, "한양", characters(1)}});
  EXPECT_FALSE(scene().LoginUI_SelectServer.shown());
}

// --- the account's end

TEST_F(LoginScreens, AnAccountIsDeletedOnlyWithTheExactWords) {
  services.identity.signedIn = {"user-1", "Player"};
  Preferences::set("SocialLoginType", int(SocialLoginType::Apple));
  Preferences::set("Token_JWT", "a.b.c");
  Preferences::set("AgreementCheck", 1);
  Preferences::set("AccessKey", "apple");
  servers({{7, "한양", characters(1)}});
  click("ClickAccountDel", in<SelectServerManager>());
  answer(true);
  frames(2);
  EXPECT_EQ(says(), "SYSTEM.Account.DeleteConfirm");
  answer(true);
  write("InputContainer", "SYSTEM.Account.DeleteCheckTyping ");
  EXPECT_FALSE(control("Button_Type1_Confirm")->touchable);
  write("InputContainer", "SYSTEM.Account.DeleteCheckTyping");
  services.identity.answers = {{Answer::Failed, "no line"}};
  tap("Button_Type1_Confirm");
  advance(0.2);
  EXPECT_EQ(Preferences::text("Token_JWT"), "a.b.c");  // nothing happened, it can be tried again
  services.identity.answers = {{Answer::Failed, "no line"}};
  scene().SelectServerManager->ClickAccountDelConfirm();
  login::lineIsLost();
  advance(0.2);
  EXPECT_TRUE(scene().Panel_Confirm_DisConnect.shown()) << "he is still asked about his line";
  servers({{7, "한양", characters(1)}});
  tap("Button_Type1_Confirm");
  EXPECT_TRUE(scene().Panel_Loading.shown());  // nobody goes on to play meanwhile
  scene().SelectServerManager->ClickAccountDelConfirm();
  advance(0.5);
  EXPECT_EQ(services.identity.asked, (std::vector<std::string>{"deleteUser", "deleteUser", "deleteUser", "signOut"}));
  EXPECT_EQ(Preferences::text("Token_JWT"), "");
  EXPECT_FALSE(Preferences::has("SocialLoginType"));
  EXPECT_FALSE(Preferences::has("AgreementCheck"));
  EXPECT_TRUE(Preferences::has("AccessKey"));  // ends the tie to Apple
}
