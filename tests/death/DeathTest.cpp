// The player dies, stands up again and gets back what he has lost.
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Restores.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/death/Losses.h"
#include "features/death/UICon_Death.h"
#include "features/death/UICon_Restore.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "features/saving/SaveModeCon.h"
#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "net/packets/Rivals.h"
#include "support/Field.h"
#include "support/Touch.h"
#include "ui/hud/HudPanel.h"
#include "world/RoomHooks.h"

namespace {
constexpr uint32_t now = 1'700'000'000, hat = 900;
constexpr int hatKind = 201;

class Death : public Field {
 public:
  Death() {
    BaseScreenUI::build();
    frames(2);
    GameMain::SetServerTime(now);
    GameMain::rubies = 250;
    GameMain::money = 100'000;
  }
  void die(FieldId killer, SP_DeadInfos loss = {}) {
    loss.uKillUnique = killer;
    receive(loss);
    receive(SP_Die{.dwFieldUnique_kill = killer, .dwFieldUnique_die = mine});
    FieldObjectManage::RemoveFieldObject(killer);  // gone before he has fallen
    advance(6);
  }
  static RestoreItem lostHat(uint32_t seconds = 90'000) {
    RestoreItem one{.limitTime = now + seconds, .CashCost = 30, .CoinCost = 7000};
    one.ItemInfo = {.iIndex = hatKind, .i64unique = hat};
    return one;
  }
  static RestoreExp lostExp(uint32_t number, int type = 0) {
    return {.iLossExp = 1000,
            .iLossExpType = type,
            .iLimitTime = now + 3600,
            .iCashCost = 20,
            .iCoinCost = 500,
            .uUid = number};
  }
  void pressYes(const char* button = "Button_Confirm") {
    frames(4);
    tap(button);
  }
};

TEST_F(Death, WhoStillFightsWhenItComesUpHasAnsweredNothing) {
  receive(SP_Die{.dwFieldUnique_die = mine});
  while (!shown<UICon_Death>()) frame();
  const auto touch = [this] {
    const Vec2 at = control("Text_Resurrection")->object().screenRect().center();
    for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) {
      feedTouch(phase, at);
      frame();
    }
  };
  touch();
  EXPECT_EQ(sentCount<CP_Resurrection>(), 0);
  advance(1);
  touch();
  EXPECT_EQ(sentCount<CP_Resurrection>(), 1);
}

TEST_F(Death, TellsWhoDidItAndStaysUntilHeStands) {
  SP_DeadInfos loss{.iLossExp = 1234};
  loss.strKillMsg = "다음에 또 보자";
  loss.restoreItem[0] = lostHat();
  player(60, "칼바람", {11, 10});
  die(60, loss);
  ASSERT_TRUE(shown<UICon_Death>());
  EXPECT_EQ(text("Text_Name", in<UICon_Death>()), "칼바람에게 쓰러졌습니다.");
  EXPECT_EQ(text("Text_Message"), "다음에 또 보자");
  EXPECT_NE(text("Text_LevelDown").find("% (1234)"), std::string::npos);
  EXPECT_TRUE(shows("LostItemListCon"));
  EXPECT_TRUE(shows("Button_Restore")) << "there is something to get back";

  tap("Text_Resurrection");
  EXPECT_EQ(sent<CP_Resurrection>().iType, 0);
  receive(SP_Resurrection{});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(shown<UICon_Death>()) << "the server may have refused";
  back();
  EXPECT_EQ(sentCount<CP_Resurrection>(), 2);
  receive(SP_Resurrection{});
  enter({20, 20});
  EXPECT_FALSE(shown<UICon_Death>());
}

TEST_F(Death, HoldsNobodyWhoHasComeToAnotherMapAsItOpens) {
  receive(SP_Die{.dwFieldUnique_die = mine});
  world::openDeathScreen();
  enter({20, 20});
  advance(1);
  EXPECT_FALSE(shown<UICon_Death>());
}

TEST_F(Death, LeavesHisBarsToWhoSpeaksToHim) {
  playTalks({301}, [] {});
  receive(SP_Die{.dwFieldUnique_die = mine});
  while (!shown<UICon_Death>()) frame();
  EXPECT_TRUE(shows("Image_Hp", in<UICon_Death>()));
  enter({20, 20});
  frames(3);
  ASSERT_TRUE(shown<NpcTalkUIContainer>());
  EXPECT_TRUE(shows("Image_Hp", in<NpcTalkUIContainer>()));

  receive(SP_Die{.dwFieldUnique_die = mine});
  while (!shown<UICon_Death>()) frame();
  UIManager::SetSaveMode(true);
  enter({20, 20});  // a partner has raised him
  frames(3);
  EXPECT_TRUE(shows("Image_Hp", in<SaveModeCon>())) << "there he sees it while the screen sleeps";
  UIManager::SetSaveMode(false);
}

TEST_F(Death, RisesWhereHeFellForDiamonds) {
  monster(50, 1001, {11, 10});
  die(50);
  EXPECT_EQ(text("Text_LevelDown"), "경험치 손실 없음");
  EXPECT_FALSE(shows("LostItemListCon"));
  GameMain::rubies = 99;
  tap("_image_Resurrection_On_Currunt_Tile");
  EXPECT_EQ(sentCount<CP_Resurrection>(), 0);
  GameMain::rubies = 100;
  tap("_image_Resurrection_On_Currunt_Tile");
  EXPECT_EQ(sent<CP_Resurrection>().iType, 1);
  receive(SP_Resurrection{});
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Death, KeepsWhatTheServerListsAndDropsEmptyPlaces) {
  SP_RestoreInfo list;
  list.restoreExp = {{lostExp(3), lostExp(3), lostExp(4, -1), lostExp(5, 7), {}}};
  list.restoreItem[2] = lostHat();
  receive(list);
  EXPECT_EQ(GameMain::dicRestoreExp.size(), 2u);
  EXPECT_TRUE(GameMain::dicRestoreItem.contains(hat));
  EXPECT_TRUE(shows("Button_Restore"));
  receive(SP_RestoreInfo{});
  EXPECT_FALSE(shows("Button_Restore"));
}

TEST_F(Death, BuysBackExperienceForCoinsAtALoss) {
  SP_RestoreInfo list;
  list.restoreExp[0] = lostExp(3);
  list.restoreExp[1] = lostExp(4, 1);
  open<UICon_Restore>();
  receive(list);
  const Scope first{&known<UICon_Restore>()->list_RestoreEXP[0].object()};
  EXPECT_EQ(text("Text_ExpCnt"), "경험치 2 / 5");
  EXPECT_EQ(text("Text_Name", first).substr(0, 6), "1,000(");
  EXPECT_EQ(text("Text_Time", first), "1시간 0분");
  tap("Toggle_Goods");
  EXPECT_EQ(text("Text_Name", first).substr(0, 4), "800(");
  EXPECT_EQ(text("Text_Cost", first), "500");
  tap("Button_Restore", in<UICon_Restore>());
  pressYes();
  EXPECT_EQ(sent<CP_Restore>().u64ItemUnique, 3u);
  EXPECT_FALSE(sent<CP_Restore>().bRuby);
  receive(SP_Restore{.iType = 0, .u64ItemUnique = 3});
  EXPECT_EQ(text("Text_ExpCnt"), "경험치 1 / 5");
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Death, WhatIsFreeCostsNothing) {
  SP_RestoreInfo list{.iFreeRestoreExpCnt = 1};
  list.restoreExp[0] = lostExp(3);
  open<UICon_Restore>();
  receive(list);
  EXPECT_FALSE(shows("Toggle_Goods"));
  EXPECT_EQ(text("Text_Restore"), "무료 복구");
  tap("Button_Restore", in<UICon_Restore>());
  pressYes("RightBtn");
  EXPECT_TRUE(sent<CP_Restore>().bRuby);
}

TEST_F(Death, ABoughtBackHatIsWornAgain) {
  SP_RestoreInfo list;
  list.restoreExp[0] = lostExp(3);
  list.restoreItem[0] = lostHat();
  open<UICon_Restore>();
  receive(list);
  tap("Text_ItemCnt");
  EXPECT_EQ(text("Text_Time", Scope{&known<UICon_Restore>()->list_RestoreITEM[0].object()}), "1일 1시간");
  GameMain::inventoryCnt = 0;
  tap("Button_Restore", in<UICon_Restore>());
  frames(4);
  EXPECT_FALSE(shows("Button_Confirm")) << "there is no room";
  GameMain::inventoryCnt = 40;
  tap("Button_Restore", in<UICon_Restore>());
  pressYes();
  EXPECT_EQ(sent<CP_Restore>().u64ItemUnique, hat);
  EXPECT_TRUE(sent<CP_Restore>().bRuby);
  receive(SP_Item{.item = lostHat().ItemInfo});
  receive(SP_Restore{.iType = 1, .u64ItemUnique = hat});
  EXPECT_EQ(sent<CP_Equip>().u64ItemUnique, hat);
}

TEST_F(Death, WhatIsTooLateLeavesTheList) {
  SP_RestoreInfo list;
  list.restoreItem[0] = lostHat(3);
  open<UICon_Restore>();
  receive(list);
  EXPECT_FALSE(shows("_Obj_NoneList"));
  advance(4);
  EXPECT_TRUE(shows("_Obj_NoneList"));
  click("ClickRestore");
  EXPECT_EQ(sentCount<CP_Restore>(), 0);
}
}  // namespace
