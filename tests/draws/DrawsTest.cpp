#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "features/companions/UICon_Companions.h"
#include "features/draws/Draws.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "features/inventory/UseItem.h"
#include "net/packets/Beasts.h"
#include "net/packets/Inventory.h"
#include "net/packets/Shops.h"
#include "net/packets/Social.h"
#include "support/Field.h"
#include "support/Sounds.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/hud/HudPanel.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/sound/SoundComponents.h"

namespace {
constexpr int egg = 704, ordinary = 2, rare = 1, beastsByBox = 10001;  // two beasts, of grade 3 and 4
constexpr uint64_t stack = 900;

class Draws : public Field {
 public:
  void hold(int item, int count) {
    GameMain::inventoryItems_New.set(stack, {.index = item, .unique = stack, .qtx = count});
  }
  void drawn(std::initializer_list<int> pieces) {
    SP_Random draw{.iCSID = beastsByBox};
    std::copy(pieces.begin(), pieces.end(), draw.RandomIDX.begin());
    receive(draw);
    frames(6);
  }
  void used(int left) { receive(SP_ItemUse{.itemInfo = {.iIndex = egg, ._ui32Count = left, .i64unique = stack}}); }
};

TEST_F(Draws, NoBoxFollowsALostLineByItself) {
  hud::UIInit_FirstTimeOnly();
  hold(egg, 3);
  NetworkProcess::SendItemUse_New({.unique = stack, .count = 3});
  used(2);
  drawn({ordinary});
  advance(2.6);
  ASSERT_EQ(sentCount<CP_ItemUse>(), 2);
  tellHud(&HudPanel::OnWorldEntered);  // its answer is lost, and he is back
  frames(2);
  EXPECT_TRUE(shows("_CloseButton"));
}

TEST_F(Draws, BoxesAreOpenedOneAfterAnotherUntilARareCardOrTheLast) {
  hold(egg, 3);
  NetworkProcess::SendItemUse_New({.unique = stack, .count = 3});
  EXPECT_EQ(sent<CP_ItemUse>().ItemCount, 1);
  used(2);
  drawn({ordinary});
  advance(1);  // it turns over by itself
  EXPECT_TRUE(shows("_AutoGachaCancle_Button"));
  EXPECT_EQ(text("_RamainCount_Text"), "남은 횟수 : 2 / 3");
  advance(1.6);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 2);
  used(1);
  drawn({rare});
  advance(5);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 2);  // the player turns that one over himself
  click("Click", in<ListItem_GachaResult>());
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 3);
  used(0);
  drawn({ordinary});
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 3);
  tap("_CloseButton");
  EXPECT_FALSE(shown<UICon_Gacha>());
  EXPECT_FALSE(UIManager::_bGachaUIOpen);
}

TEST_F(Draws, WhatIsSaidMeanwhileLeavesTheCardInSight) {
  drawn({ordinary});
  advance(2);
  toastGood("신수의 알을 사용했습니다.");
  frames(2);
  const Rect card = shown<UICon_Gacha>()->_ResultCon->_OneResult->object().screenRect();
  EXPECT_GT(SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm")->screenRect().y, card.y + card.height);
}

TEST_F(Draws, ASeriesTakesTheBoxesThatThePlayerPickedLockedOrNot) {
  hold(egg, 5);  // others
  constexpr uint64_t picked = 901;
  GameMain::inventoryItems_New.set(picked, {.index = egg, .unique = picked, .qtx = 3, .itemLock = ItemLock::Lock});
  NetworkProcess::SendItemUse_New({.unique = picked, .count = 2});
  receive(SP_ItemUse{.itemInfo = {.iIndex = egg, ._ui32Count = 2, .i64unique = picked}});
  drawn({ordinary});
  advance(2.6);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 2);
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, picked);
}

TEST_F(Draws, TheBrookIsSilentUntilTheDrawIsOver) {
  Sounds::addPackage(soundPackage({{"Sound_Water", 60}}));
  Object_SoundPlay& brook = SceneObject::create("Brook").add<Object_SoundPlay>();
  brook._PlayType = Object_SoundPlay::PlayType::LOOP;
  brook._AudioName = "Sound_Water";
  brook.hide();
  brook.show();
  const float before = loudness("Sound_Water");
  EXPECT_GT(before, 0);
  drawn({ordinary});
  EXPECT_EQ(loudness("Sound_Water"), 0);
  shown<UICon_Gacha>()->Close();
  frames(3);
  EXPECT_EQ(loudness("Sound_Water"), before);
  Sounds::forgetAll();
}

TEST_F(Draws, ARefusedOrCancelledRunIsOver) {
  hold(egg, 5);
  NetworkProcess::SendItemUse_New({.unique = stack, .count = 4});
  used(4);
  drawn({ordinary});
  advance(2.6);
  receive(SP_ItemUse{.iResult = 1, .itemInfo = {.iIndex = egg, ._ui32Count = 4, .i64unique = stack}});
  advance(0.1);
  EXPECT_EQ(text("_ReGacha_Shop_Text"), "다시 뽑기(4/1)");  // but he may ask for another
  tap("_CloseButton");

  NetworkProcess::SendItemUse_New({.unique = stack, .count = 4});
  used(3);
  drawn({ordinary});
  advance(1);
  forgetSent();
  tap("_AutoGachaCancle_Button");
  advance(5);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
}

TEST_F(Draws, AGiftOpensNoneOfTheBoxesThatWereRefusedBefore) {
  hold(egg, 5);
  NetworkProcess::SendItemUse_New({.unique = stack, .count = 4});
  receive(SP_ItemUse{.iResult = 1});
  forgetSent();
  drawn({ordinary});
  advance(5);
  click("ClickAllOpen");
  advance(5);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
}

TEST_F(Draws, ABoughtDrawCostsOnePurchaseEachAndIsOfferedOnceMore) {
  constexpr int eggs = 4;  // a product
  GameMain::rubies = 500;
  draws::buy(eggs, 2);
  for (int draw = 1; draw <= 2; ++draw) {
    EXPECT_EQ(sentCount<CP_BuyCashShop>(), draw);
    EXPECT_EQ(sent<CP_BuyCashShop>().iBuyCnt, 1);
    receive(SP_BuyCashShop{.iCSIDX = eggs});
    receive(SP_Random{.iCSID = eggs, .RandomIDX = {{ordinary}}});
    advance(3);
  }
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 2);
  tap("_ReGachaButton");
  frames(5);
  tap("Button_Confirm");
  frames(2);
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 3);
}

TEST_F(Draws, ALostAnswerDrawsNothingMore) {
  hold(egg, 5);
  NetworkProcess::SendItemUse_New({.unique = stack, .count = 4});
  used(4);
  drawn({ordinary});
  advance(2.6);
  forgetSent();
  advance(60);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
  tap("_AutoGachaCancle_Button");
  used(3);
  drawn({ordinary});  // late: it shows, and the run stays over
  advance(5);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
}

TEST_F(Draws, WhoLostAnAnswerSeesFirstWhatThePlaceHoldsNow) {
  auto& panel = *open<UICon_Suho>().RedrawCon;
  panel.Open(GachaType::SUHO);
  SP_REDRAWLIST list{.iType = 2, .iCount = 1};
  list.stRedrawList[0] = {.iIndex = 11, .iGrade = 4, .iItemIndex = rare, .iTimestamp = 2'000'000'000};
  receive(list);
  const auto agree = [&] {
    frames(4);
    if (control("RightBtn")) tap("RightBtn");
  };
  panel.ClickChange(11);
  agree();
  EXPECT_EQ(sentCount<CP_REDRAW>(), 1);
  UIManager::UILock_Off();  // its answer never comes
  forgetSent();
  panel.ClickConfirm(11);
  agree();
  EXPECT_EQ(sentCount<CP_REDRAW>(), 0) << "he would keep what he has never seen";
  EXPECT_EQ(sentCount<CP_REDRAWLIST>(), 1);
  list.stRedrawList[0].iItemIndex = 5;
  receive(list);
  panel.ClickConfirm(11);
  agree();
  EXPECT_EQ(sent<CP_REDRAW>().iActionType, 0);
}

TEST_F(Draws, RareCardsAreAnnouncedOnceAndWaitToBeKeptOrDrawnAnew) {
  drawn({ordinary, rare});
  advance(4);  // the performance
  EXPECT_FALSE(shows("_OpenHint"));
  EXPECT_FALSE(shows("_ContentsObject")) << "a pressed card would let it shine through";
  click("ClickAllOpen");
  advance(2);
  EXPECT_TRUE(shows("_OpenHint")) << "the rare one waits for his own hand";
  EXPECT_TRUE(BadgeManager_New::_bisHasSuhoRedraw);
  EXPECT_EQ(sentCount<CP_Chat_System>(), 1);
  EXPECT_EQ(sent<CP_Chat_System>().iIndex, rare);
  SP_REDRAWLIST list{.iType = 2, .iCount = 2};
  list.stRedrawList[0] = {.iIndex = 11, .iGrade = 4, .iItemIndex = rare, .iTimestamp = 2'000'000'000};
  list.stRedrawList[2] = {.iIndex = 12, .iGrade = 4, .iItemIndex = rare, .iDrawCount = 5};  // behind a gap
  receive(list);
  EXPECT_EQ(draws::redraws[2].size(), 2u);
  receive(SP_REDRAW{.iActionType = 1, .iType = 2, .iRedrawIndex = 11, .iItemIndex = ordinary});
  EXPECT_EQ(draws::redraws[2][0].iItemIndex, ordinary);
  EXPECT_EQ(draws::redraws[2][0].iDrawCount, 1);
  EXPECT_EQ(sentCount<CP_Chat_System>(), 1);
  receive(SP_REDRAWLIST{.iType = 2});
  EXPECT_FALSE(BadgeManager_New::_bisHasSuhoRedraw);
}

TEST_F(Draws, ADrawWithoutCardsOpensNothing) {
  drawn({});
  EXPECT_FALSE(shown<UICon_Gacha>());
  EXPECT_FALSE(UIManager::_bGachaUIOpen);
}
}  // namespace
