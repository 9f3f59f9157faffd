// The way to the first map, as a newcomer's finger goes it.
#include "Login.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"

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
