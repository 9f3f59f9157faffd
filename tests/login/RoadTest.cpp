// The way to the first map, as a newcomer's finger goes it.
#include "Login.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/framework/UILock.h"

TEST_F(Login, TheRoadLeadsFromTheFirstScreenToTheMap) {
  OneClock clock(server);
  Walk walk([&] { clock.frame(); }, OneClock::frameLength, {.pictures = pictureFolder() ? pictureFolder() : ""});
  EXPECT_EQ(walk.play({&Walk::arrive}), 0);
}

TEST_F(Login, WhoLeavesTheMapForAnotherServerMayChooseOne) {
  createFirstCharacter("홍길동");
  ASSERT_TRUE(onMap());
  GameMain::GoServerSelect();
  EXPECT_TRUE(atServers());
}

TEST_F(Login, WhoComesBackFindsTheServerThatHePlaysOn) {
  constexpr int another = 12;
  signIn();
  connectTo(another);
  ASSERT_TRUE(atCreation());
  write("InputBg", "홍길동");
  click("CreateChar", in<CreateCharManager>());
  ASSERT_TRUE(onMap());
  GameMain::GoServerSelect();
  ASSERT_TRUE(atServers());
  EXPECT_EQ(scene().SelectServerManager->SInfo->Index, another);
}

TEST_F(Login, WhoseCharacterHasLeftTheWorldOvernightComesBackToTheServers) {
  createFirstCharacter("홍길동");
  ASSERT_TRUE(onMap());
  server.cut();
  ASSERT_TRUE(runUntil([this] { return shown<UICon_ConfirmWin_ConnectType>(); }));
  server.with([](GameServer::World& world) {
    for (auto& [user, account] : world.accounts) account.inWorld = 0;
    return 0;
  });
  click<UICon_ConfirmWin_ConnectType>("Close");
  EXPECT_TRUE(atServers());
}

TEST_F(Login, WhatIsAskedOnALostLineKeepsNobodyFromItsRepair) {
  createFirstCharacter("홍길동");
  ASSERT_TRUE(onMap());
  server.cut();
  ASSERT_TRUE(runUntil([this] { return shown<UICon_ConfirmWin_ConnectType>(); }));
  UIManager::UILock_On(UILock::GetMailList);
  advance(1);
  Control* const again = control("RightBtn", in<UICon_ConfirmWin_ConnectType>());
  ASSERT_TRUE(again);
  EXPECT_TRUE(Finger::free(again->object()));
}
