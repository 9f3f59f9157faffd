#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "features/events/pass/UICon_SeasonPass.h"
#include "login/Played.h"
#include "net/packets/Shops.h"
#include "ui/badges/BadgeManager_New.h"

namespace {
struct SeasonPass : Played {
  UICon_SeasonPass& visit() {
    UIManager::UIOpen(enum_UICon::UICon_SeasonPass);
    EXPECT_TRUE(until([] { return shown<UICon_SeasonPass>(); }));
    live(1);
    return *shown<UICon_SeasonPass>();
  }
  void buy(int product) {
    NetworkMain::SendPacket(CP_BuyCashShop{.iCSIDX = product, .iBuyCnt = 1});
    live(1);
  }
  int potions() { return GameMain::GetMainItemInvenCnt_AmountItem(301); }
};

TEST_F(SeasonPass, AStepGivesOnceToEachGradeThatWasBought) {
  using passes::Slot;
  {
    UICon_SeasonPass& screen = visit();
    EXPECT_EQ(passes::slotOf(1, 1, 0), Slot::Locked);
    EXPECT_TRUE(control("Button_AllReward")->dimmed);
    screen.Close();
  }
  buy(21);
  EXPECT_EQ(passes::slotOf(1, 1, 0), Slot::Claimable) << "before its window asks";
  UICon_SeasonPass& screen = visit();
  EXPECT_EQ(text("Text_BtnCondition", {&screen.List_PassItems[0].object()}), "구매 완료");
  EXPECT_EQ(text("Text_BtnCondition", {&screen.List_PassItems[1].object()}), "구매하기");
  EXPECT_EQ(passes::slotOf(1, 1, 0), Slot::Claimable);
  EXPECT_EQ(passes::slotOf(1, 1, 1), Slot::Locked);
  EXPECT_EQ(passes::slotOf(1, 2, 0), Slot::Locked);
  EXPECT_FALSE(control("Button_AllReward")->dimmed);
  const int before = potions();
  SeasonPassStepReward& first = screen.List_PassSteps[0].List_Rewards[0];
  tap("Img_Btn", {&first.object()});
  EXPECT_TRUE(until([] { return passes::slotOf(1, 1, 0) == Slot::Claimed; }));
  screen.ClickMainTab(1);
  live(0.6);
  EXPECT_FALSE(first.EFF_Stamp.shown()) << "the other pass hasn't given it";
  screen.ClickMainTab(0);
  live(1);
  EXPECT_EQ(potions(), before + 10);
  screen.ClickAllRewardReceive();  // nothing is left
  live(1);
  EXPECT_EQ(potions(), before + 10);
  EXPECT_TRUE(control("Button_AllReward")->dimmed);
  server.send(SP_SEASONPASS_NOTICE{._i32SeasonPassIndex = 1});  // he has come further meanwhile
  live(1);
  EXPECT_FALSE(control("Button_AllReward")->dimmed);
  if (pictureFolder()) snapshot(std::string(pictureFolder()) + "/pass.png");
  screen.ClickMissionList();
  live(1);
  EXPECT_EQ(text("Text_MissionExplain", {&screen._control_Missions->List_Missions[0].object()}),
            "몬스터 10마리 처치 (0/10)");
  if (pictureFolder()) snapshot(std::string(pictureFolder()) + "/pass2.png");
}

TEST_F(SeasonPass, OneThatEndsBeforeHisEyesIsNoLongerOnOffer) {
  uint32_t& end = passes::passOf(1)->_ui32EndTimeStamp;
  const uint32_t before = std::exchange(end, GameMain::GetTImestampNowRealTime() + 5);
  UICon_SeasonPass& screen = visit();
  EXPECT_EQ(screen.pass(), 1);
  live(2);
  server.send(SP_SEASONPASS_NOTICE{._i32SeasonPassIndex = 1});
  live(4);
  EXPECT_EQ(screen.pass(), 2);
  EXPECT_FALSE(shows("Obj_MainTabs1"));
  screen.Close();
  EXPECT_FALSE(BadgeManager_New::seasonPassBadge) << "for what is over";
  end = before;
}
}  // namespace
