// The player lets his character hunt, and saves power.
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "data/items/TextData_ItemInfo.h"
#include "devtools/Finger.h"
#include "engine/media/Sound.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "features/hunting/AutoManager.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "features/saving/OfflineWindows.h"
#include "features/saving/SaveModeCon.h"
#include "net/packets/Beasts.h"
#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/auto/AutoPlay.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"

namespace {
void drag(Vec2 from, float far) {
  Pointer::down(0, from);
  for (int i = 1; i <= 5; ++i) Pointer::move(0, from + Vec2{far * float(i) / 5, 0});
  Pointer::up(0, from + Vec2{far, 0});
}

TEST_F(Field, ASleepingScreenShowsWhatWasGainedAndWakesByItsKnob) {
  hud::UIInit_FirstTimeOnly();
  UIManager::SetSaveMode(true);
  frames(3);
  SaveModeCon* screen = UIManager::saveMode();
  ASSERT_TRUE(screen);
  for (const int item : {301, 301, 301}) screen->GetItem(item);
  screen->SetMoney(1234567);
  EXPECT_EQ(text("Text_EarnCoin"), "1,234,567");
  EXPECT_EQ(text("Text_Time"), "00:00 경과");
  advance(61);
  EXPECT_EQ(text("Text_Time"), "00:01 경과");
  EXPECT_EQ(screen->GridLayoutGroup_Item.object().children().size(), 1u);
  Finger finger([this] { frame(); }, 0.02);
  for (int taps = 0; taps < 2; ++taps) finger.tapAt(control("ListItem_SaveModeItem")->object().screenRect().center());
  EXPECT_TRUE(shows("Bubble")) << "a second tap by habit leaves its name";
  const SceneObject& named = control("ListItem_SaveModeItem")->object();
  screen->GetItem(302);
  frames(3);
  EXPECT_NEAR(control("Bubble")->object().screenRect().center().x, named.screenRect().center().x, 1)
      << "it goes with what it names";
  EXPECT_TRUE(shows("Button_Hp")) << "how long do the potions last?";
  GameMain::SetServerTime(1'709'640'000);
  screen->SetDie();
  EXPECT_EQ(text("Text_DieTime").find("사망 시간 - 2024-3-5 "), 0u);
  screen->SetRemainDungeonTime(1);
  EXPECT_TRUE(shows("Text_DungeonTime"));
  GameMain::mapPartChanged.tell();
  EXPECT_FALSE(shows("Text_DungeonTime")) << "he is out";

  const Vec2 knob = screen->Knob.object().screenRect().center();
  drag(knob, 140);
  EXPECT_TRUE(UIManager::SaveModeCheck);
  drag(knob, 150);
  EXPECT_FALSE(UIManager::SaveModeCheck);
  EXPECT_FALSE(screen->activeInScene());
}

TEST_F(Field, WhateverANightBroughtCanBeSeen) {
  hud::UIInit_FirstTimeOnly();
  UIManager::SetSaveMode(true);
  const SceneObject& gains = UIManager::saveMode()->GridLayoutGroup_Item.object();
  for (int pieces = 0; pieces < 40; ++pieces) UIManager::saveMode()->GetItem(101);
  frames(3);
  gains.getAbove<ScrollView>()->setNormalizedPosition({0, 0});
  advance(1);
  EXPECT_TRUE(Finger::free(*gains.children().back()));
  UIManager::SetSaveMode(false);
}

TEST_F(Field, AWordOnTheSleepingScreenLeavesHowLongHeMayStayReadable) {
  Screen::resize(2340, 1080);  // a long phone's is low
  hud::UIInit_FirstTimeOnly();
  UIManager::SetSaveMode(true);
  UIManager::saveMode()->SetRemainDungeonTime(600);
  toast("가방이 가득 찼습니다.");
  advance(1);
  const Rect word = control("ListItem_SimpleAlarm")->object().screenRect();
  EXPECT_GT(control("Text_DungeonTime")->object().screenRect().center().y, word.y + word.height);
  UIManager::SetSaveMode(false);
}

TEST_F(Field, ATalkThatBeganWhileTheScreenSleptHasHisBars) {
  hud::UIInit_FirstTimeOnly();
  UIManager::SetSaveMode(true);
  playTalks({301}, [] {});
  frames(5);
  EXPECT_TRUE(shows("Image_Hp", {&UIManager::saveMode()->object()}));
  UIManager::SetSaveMode(false);
  frames(3);
  ASSERT_TRUE(shown<NpcTalkUIContainer>());
  EXPECT_TRUE(shows("Image_Hp", in<NpcTalkUIContainer>()));
}

TEST_F(Field, TheBackKeyAsksOverTheSleepingScreenWhetherHeLeaves) {
  hud::UIInit_FirstTimeOnly();
  back(), back();  // not for the first time
  UIManager::SetSaveMode(true);
  frames(3);
  back();
  tap("CancelButton");
  EXPECT_FALSE(shows("CancelButton"));
  UIManager::SetSaveMode(false);

  back();
  UIManager::SetSaveMode(true);  // the question is older
  frames(3);
  tap("CancelButton");
  EXPECT_FALSE(shows("CancelButton"));
  UIManager::SetSaveMode(false);
}

TEST_F(Field, WhoSleepsLeavesTheHuntToTheServer) {
  hud::UIInit_FirstTimeOnly();
  GameMain::uint23_OfflinemodeRemainSec = 3700;
  AutoPlay::autoPlaytoggle = true;
  UIManager::SetSaveMode(true);
  frames(3);
  tap("Button_OfflineMode");
  frames(4);
  auto* question = shown<UICon_ConfirmWin_OfflineMode>();
  ASSERT_TRUE(question);
  EXPECT_EQ(question->_Text_RemainTime.text(), "1시간 1분");
  const Ref<SceneObject> touched = Pointer::under(question->_Text_RemainTime.object().screenRect().center());
  EXPECT_TRUE(touched && touched->getAbove<UICon_ConfirmWin_OfflineMode>()) << "it lies under the sleeping screen";
  question->Click_RightBtn();
  EXPECT_EQ(sent<CP_Auto_Client>().Int32Type, 0);
  constexpr int unknown = 98765;
  receive(SP_Auto_Client{.Int32Result = unknown});
  EXPECT_NE(lastToast(), "") << "he hears why not";
  AutoPlay::autoPlaytoggle = false;  // the hunt has ended meanwhile
  EXPECT_FALSE(shows("Text_HuntEnded"));
  advance(1.5);
  EXPECT_TRUE(shows("Text_HuntEnded")) << "whoever looks in sees it";
  tap("Button_OfflineMode");
  frames(4);
  EXPECT_FALSE(shown<UICon_ConfirmWin_OfflineMode>()) << "there is nothing to leave to it";
  UIManager::SetSaveMode(false);
}

TEST_F(Field, WhoSleepsWhileHeFishesReadsThatItHasEnded) {
  hud::UIInit_FirstTimeOnly();
  PlayerControl::LifeActionStart(24);
  UIManager::SetSaveMode(true);
  advance(1.5);
  EXPECT_FALSE(shows("Text_HuntEnded"));
  PlayerControl::LifeActionCancel();  // as with a full bag
  advance(1.5);
  EXPECT_TRUE(shows("Text_HuntEnded"));
  UIManager::SetSaveMode(false);
}

TEST_F(Field, AScreenThatFallsAsleepOnALostLineStillSaysThatItIsLost) {
  hud::UIInit_FirstTimeOnly();
  tellOfConnection("the line is lost", {});
  frames(4);
  UIManager::SetSaveMode(true);
  frames(3);
  auto* notice = shown<UICon_ConfirmWin_ConnectType>();
  ASSERT_TRUE(notice);
  const Ref<SceneObject> touched = Pointer::under(notice->RightBtn.object().screenRect().center());
  EXPECT_TRUE(touched && touched->getAbove<UICon_ConfirmWin_ConnectType>());
  UIManager::SetSaveMode(false);
}

TEST_F(Field, TheServerHearsThatTheResultOfItsHuntIsRead) {
  constexpr int read = 1;
  receive(SP_Auto_Info{._i32Notice = 1, ._i32PlaySec = 60, ._ui64Exp = 1'234'500});
  frames(4);
  EXPECT_EQ(text("Text_ExpResult"), "1234.500%");
  back();
  EXPECT_EQ(sent<CP_Auto_Client>().Int32Type, read);
  EXPECT_FALSE(shown<UICon_ConfirmWin_OfflineResult>());
}

TEST_F(Field, WhoPlaysByKeysIsNotAsleep) {
  hud::UIInit_FirstTimeOnly();
  const auto arrow = [&](InputPhase phase) { Input::feed({.kind = InputKind::Key, .phase = phase, .key = Key::Up}); };
  Setting::AutoSaveMode.set(1);  // after five minutes
  arrow(InputPhase::Began);
  advance(310);
  EXPECT_FALSE(UIManager::SaveModeCheck);
  arrow(InputPhase::Ended);
  advance(310);
  EXPECT_TRUE(UIManager::SaveModeCheck);
}

TEST_F(Field, AnotherPlayersBlowWakesHimAndIsToldNowAndThen) {
  Setting::SaveModeCancelByPK.set(1);
  Setting::AlarmHit.set(1);
  constexpr uint32_t robber = 60;
  player(robber, "Robber", {11, 10});
  SP_Attack blow{.dwFieldUnique = robber, .dwFieldUnique_Target = mine, ._result = 90 << 4};
  UIManager::SetSaveMode(true);
  receive(blow);
  EXPECT_TRUE(UIManager::SaveModeCheck) << "he missed";
  blow._ui32Damage[0] = 5;
  for (int i = 0; i < 3; ++i) receive(blow), advance(1);
  EXPECT_FALSE(UIManager::SaveModeCheck);
  const auto heard = [] {
    const std::vector<std::string> all = Sounds::played();
    return std::count(all.begin(), all.end(), "Narration_Attacked_02");
  };
  EXPECT_EQ(heard(), 1);
  Setting::HitAlarmSound_Off.set(1);
  advance(10);
  receive(blow);
  frames(3);
  EXPECT_EQ(heard(), 1) << "he only wants to read it";
  EXPECT_TRUE(SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm")->activeSelf());
}

TEST_F(Field, APotionThatDrinksItselfGoesOutOnceAndLeavesTheScreenFree) {
  constexpr int potion = 301;
  const ItemInfo_New bottle{.iIndex = potion, ._ui32Count = 9, .i64unique = 5};
  GameMain::inventoryItems_New.set(5, ItemLiveData_New::from(bottle));
  GameMain::mainHpIndex = potion;
  GameMain::uSettings[0] = 1 << 3 | 50 << 4;  // below half
  setHp(500);
  AutoManager::AutoStart();
  advance(1);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
  setHp(490);
  advance(2);  // a slow line
  EXPECT_EQ(sentCount<CP_ItemUse>(), 1);
  EXPECT_FALSE(UIManager::busyOverlayShown());
  ItemInfo_New rest = bottle;
  rest._ui32Count = 8;
  receive(SP_ItemUse{.itemInfo = rest});
  setHp(490);
  PlayerControl::stun = STUN::STUN;
  const size_t told = toasts().size();
  advance(3);
  PlayerControl::stun = {};
  me().Debuff_Bit = 0x40;  // it forbids potions
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 1);
  EXPECT_EQ(toasts().size(), told) << "he has asked for nothing";
  me().Debuff_Bit = 0;
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 2);
  NetworkMain::currentOrder = ProcessOrder::mapLoad;
  UIManager::UILock_Off(UILock::ItemUse);  // so does a journey
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 2) << "the answer is still to come";
}

TEST_F(Field, CharmsThatUseThemselvesFollowOneAnother) {
  constexpr int one = 311, other = 312;
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(other).iOverLabGroupNum = 9;  // both may last
  for (const int charm : {one, other}) {
    const ItemInfo_New its{.iIndex = charm, ._ui32Count = 9, .i64unique = uint64_t(charm)};
    GameMain::inventoryItems_New.set(its.i64unique, ItemLiveData_New::from(its));
    GameMain::quickSlotItem[charm] = {.iType = 1, .iIndex = charm, .dwItem_Unique = its.i64unique, .iAutoUse = 1};
  }
  AutoManager::AutoStart();
  advance(1);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 1);
  receive(SP_ItemUse{.itemInfo = {.iIndex = one, ._ui32Count = 8, .i64unique = one}});
  advance(1);
  EXPECT_EQ(sent<CP_ItemUse>().ItemIndex, other);
}

TEST_F(Field, ABeastThatHeSendsAwayIsNotCalledBackByItself) {
  constexpr int charm = 404, beast = 1;
  GameMain::inventoryItems_New.set(5, ItemLiveData_New::from({.iIndex = charm, ._ui32Count = 1, .i64unique = 5}));
  GameMain::quickSlotItem[0] = {.iType = 1, .iIndex = charm, .dwItem_Unique = 5, .iAutoUse = 1};
  receive(SP_SINSUSELECT{._i32UseSinsuId = beast});
  AutoManager::AutoStart();
  receive(SP_SINSUSELECT{});
  advance(1);  // a slow line: the server has yet to switch the slot off
  EXPECT_EQ(sent<CP_QuickSlot_Auto>().iType, 0);
  EXPECT_EQ(sentCount<CP_SINSUSELECT>(), 0);
  GameMain::quickSlotItem[0].iAutoUse = 1;
  advance(1);
  EXPECT_EQ(sentCount<CP_SINSUSELECT>(), 1) << "he wants it again";
}

TEST_F(Field, NobodyWatchesOverACharacterThatThePlayerHasLeft) {
  const auto enters = [] {
    resetStates(Life::Character);
    AutoManager::AutoStart();
    Npc_Reserch::CancelReserch();  // it ends with the map
    return Routines::count();
  };
  const size_t first = enters();
  EXPECT_EQ(enters(), first);
}
}  // namespace
