#include "core/Costs.h"
#include "core/Friends.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ScreenChecks.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/characters/TextData_LevelLimitInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "devtools/Finger.h"
#include "engine/base/Lists.h"
#include "engine/media/Sound.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Taps.h"
#include "engine/world/Camera.h"
#include "features/inventory/QuickSlots.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "features/saving/SaveModeCon.h"
#include "features/settings/UICon_Setting.h"
#include "net/packets/Castles.h"
#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "net/packets/Player.h"
#include "net/packets/Skills.h"
#include "net/session/Notices.h"
#include "startup/EndpointUrls.h"
#include "startup/FlowHooks.h"
#include "support/Field.h"
#include "support/ScriptedServices.h"
#include "support/Toasts.h"
#include "support/Touch.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Refresh.h"
#include "ui/hud/Currencies.h"
#include "ui/hud/Interactions.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Offers.h"
#include "ui/hud/SkillSet.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

namespace {
constexpr int potion = 301, mana = 303;
constexpr uint64_t redOnes = 11, moreRedOnes = 12;

class MainScreenTest : public Field {
 public:
  MainScreenTest() {
    hud::UIInit_FirstTimeOnly();
    frames(2);
  }
  static void give(uint64_t unique, int index, int count) {
    ItemLiveData_New item;
    item.index = index, item.unique = unique, item.qtx = count;
    GameMain::inventoryItems_New[unique] = item;
    hud::SetSlot();
  }
  void fillSlot(int slot, uint64_t unique, int item = potion) {
    receive(SP_QuickSlot{.type = CP_QuickSlot::RegistItem, .Index = item, .SlotNum = slot, .u64ItemUnique = unique});
  }
  Scope slot(int number) const { return {&*BaseScreenUI::screen->descendant("Slot" + std::to_string(number))}; }
  void swipe(const char* from, Vec2 way) {
    const Vec2 at = BaseScreenUI::screen->descendant(from)->screenRect().center();
    Pointer::down(1, at);
    Pointer::move(1, at + way);
    Pointer::up(1, at + way);
    frame();
  }
};

TEST_F(MainScreenTest, ATouchOfTheInterfaceIsAnsweredBeforeTheServerIs) {
  enter({10, 10});
  const auto answered = [this](Vec2 at) {
    Sounds::forgetPlayed();
    feedTouch(InputPhase::Began, at);
    frame();
    const bool sparkles = bool(Scenes::find("UI_EFF_Click")), clicks = holds(Sounds::played(), "Sound_UI_Click");
    feedTouch(InputPhase::Ended, at);
    advance(1);
    EXPECT_EQ(sparkles, clicks);
    return clicks;
  };
  const auto middle = [](const char* part) { return BaseScreenUI::screen->descendant(part)->screenRect().center(); };
  EXPECT_TRUE(answered(middle("Button_Inven")));
  EXPECT_TRUE(answered(middle("Button_Inven"))) << "behind the open bag too";
  UIManager::AllUIClose(false);
  EXPECT_FALSE(answered(Screen::size() * 0.5f)) << "he walks there";
}

TEST_F(MainScreenTest, ExperienceRunsIntoItsBarAndANewLevelBeginsWithWhatItHasAlready) {
  enter({10, 10});
  const auto filled = [this] { return control("targetSliderFill")->fill; };
  receive(SP_Exp{.iCurExp = 720});
  EXPECT_EQ(filled(), 0);
  advance(1);
  const float half = filled();
  EXPECT_NEAR(half, 0.5f, 1e-4f);
  EXPECT_EQ(text("Text_Exp"), "Exp 50.0000%");

  constexpr int dog = 1001;
  monster(50, dog, {12, 10});
  receive(SP_LevelUp{.iLevel = 11, ._TargetFieldUnique = 50});
  receive(SP_Exp{.iCurExp = 144});
  advance(0.5);
  EXPECT_GT(filled(), half) << "the old one is filled while the blow still flies";
  advance(1);
  EXPECT_NEAR(filled(), UIManager::GetStatPer(StatType4725K::Level, 11, 144), 1e-4f);
}

TEST_F(MainScreenTest, NothingLiesOverTheButtonsOfWhatHeStandsByAtAnyShapeOfDisplay) {
  enter({10, 10});
  for (int one = 60; one < 63; ++one)
    receive(SP_FieldItem_Appear{._position = NetworkMain::CombineXY(10, 10),
                                .itemIndex = potion,
                                .uFieldUnique = FieldId(one),
                                .uOwnerUnique = mine});
  for (const Vec2 display : {Vec2{1600, 900}, {2400, 1080}, {2316, 904}, {2176, 1812}}) {
    Screen::resize(int(display.x), int(display.y));
    advance(0.5);
    for (const auto& button : BaseScreenUI::panel<Interact_Button_ManageMent>()->Interact_Button) {
      ASSERT_TRUE(button->activeSelf());
      const Rect its = button->object().screenRect();
      for (const float x : {0.1f, 0.5f, 0.9f}) {
        const Ref<SceneObject> hit = Pointer::under({its.x + x * its.width, its.center().y});
        EXPECT_EQ(hit.get(), &button->object()) << display.x << ": over it lies " << (hit ? hit->name : "nothing");
      }
    }
  }
}
TEST_F(MainScreenTest, WhoMovesUnderHisFingerAsAnotherLeavesIsNotTalkedTo) {
  constexpr int innkeeper = 2;
  enter({10, 10});
  monster(51, innkeeper, {10, 11});
  monster(52, innkeeper, {10, 12});
  advance(0.5);
  auto& buttons = BaseScreenUI::panel<Interact_Button_ManageMent>()->Interact_Button;
  const auto isUnseen = [&] { return Taps::isUnseen(buttons[0].object().screenRect().center()); };
  ASSERT_TRUE(buttons[1].activeSelf());
  EXPECT_FALSE(isUnseen());
  receive(SP_DisAppear{.dwFieldUnique = 52, ._detail = 0x10});
  for (int i = 0; i < 90 && buttons[1].activeSelf(); ++i) frame();
  EXPECT_TRUE(isUnseen());
  advance(0.5);
  EXPECT_FALSE(isUnseen());
}
TEST_F(MainScreenTest, WhomHeStandsByAndWhatLiesThereForHimIsOneTapAway) {
  constexpr int innkeeper = 2, dog = 1001;
  const auto drop = [&](FieldId unique, FieldId owner, int x) {
    receive(SP_FieldItem_Appear{._position = NetworkMain::CombineXY(x, 10),
                                .itemIndex = potion,
                                .uFieldUnique = unique,
                                .uOwnerUnique = owner});
  };
  auto& panel = *BaseScreenUI::panel<Interact_Button_ManageMent>();
  const auto offered = [&] {
    advance(0.5);
    int count = 0;
    for (const auto& button : panel.Interact_Button) count += button->activeSelf();
    return count;
  };
  enter({10, 10});
  monster(50, dog, {11, 10});
  drop(60, 999, 11);
  drop(61, mine, 14);
  EXPECT_EQ(offered(), 0) << "a dog, somebody else's, and what lies too far away";
  monster(51, innkeeper, {10, 11});
  const auto comesUp = [&](size_t button) {
    const SceneObject& its = panel.Interact_Button[button].object();
    for (int i = 0; i < 30 && !its.activeSelf(); ++i) frame();
    return its.screenRect().center();
  };
  EXPECT_TRUE(Taps::isUnseen(comesUp(0))) << "he can't have seen him yet";
  drop(62, mine, 12);
  EXPECT_EQ(offered(), 2);
  EXPECT_EQ(panel.Interact_Button[0]._Bottom_Text.text(), FieldObjectManage::find(51)->GetName())
      << "the nearest first";
  Pointer::down(1, panel.Interact_Button[0].object().screenRect().center());
  drop(63, mine, 10);
  EXPECT_FALSE(Taps::isUnseen(comesUp(2))) << "he picks up one thing after another as fast as he taps";
  EXPECT_EQ(offered(), 3);
  EXPECT_EQ(panel.Interact_Button[0]._Bottom_Text.text(), FieldObjectManage::find(51)->GetName())
      << "his thumb is there";
  serverMoves(mine, {20, 10});
  EXPECT_EQ(offered(), 0) << "he has left them, thumb or not";
  Pointer::cancelAll();
  serverMoves(mine, {10, 10});
  receive(SP_FieldItem_DisAppear{.uFieldUnique = 63});
  EXPECT_EQ(offered(), 2);
  panel.Interact_Button[1].Interact();
  advance(0.5);
  EXPECT_EQ(offered(), 2) << "his thumb is on its way to the next one";
  for (int i = 0; i < 3; ++i) {
    if (sentCount<CP_FieldItem_Pickup>() > 0) break;
    serverMoves(mine, {11 + i, 10});
    advance(1);
  }
  EXPECT_EQ(sent<CP_FieldItem_Pickup>().uFieldUnique, FieldId(62));
  receive(SP_FieldItem_DisAppear{.uFieldUnique = 62});
  EXPECT_EQ(offered(), 1);
  PlayerControl::SetClickedTarget(*FieldObjectManage::find(50));
  PlayerControl::SetActButton(true);
  EXPECT_EQ(offered(), 0) << "he fights";
}

TEST_F(MainScreenTest, ASecondTapOnSomebodyAsksNothingThroughTheMenuThatComesUpThere) {
  enter({10, 10});
  const PC& other = player(81, "을순이", {12, 14});
  GameMain::dic_BlockUser_New["을순이"] = {};
  advance(1);
  const Vec3 at = Camera::main()->toScreen(other.centerPos->position());
  Finger finger([this] { frame(); }, 0.02);
  forgetSent();
  for (int taps = 0; taps < 2; ++taps) {
    finger.tapAt({at.x, at.y});
    frames(6);
  }
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_CharSelect));
  EXPECT_EQ(sentInAll(), 0u);
  finger.tapAt(finger.find("ClickBlock")->screenRect().center());
  EXPECT_EQ(sentInAll(), 1u) << "its words are others than before, and he has asked for it";
}

TEST_F(MainScreenTest, WhoTurnsPkOnHasNobodysMenuOverTheFight) {
  enter({10, 10});
  PC& other = player(81, "을순이", {12, 14});
  PlayerControl::SetClickedTarget(other);
  advance(1);
  ASSERT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_CharSelect));
  tap("Button_Pk");
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_CharSelect));
  EXPECT_TRUE(PlayerControl::targetclickable == &other);
}

TEST_F(MainScreenTest, OneThingAfterAnotherIsPickedUpWithoutWaiting) {
  enter({10, 10});
  const SceneObject& first = BaseScreenUI::panel<Interact_Button_ManageMent>()->Interact_Button[0].object();
  Vec2 place;
  for (const int one : {60, 61}) {
    receive(SP_FieldItem_Appear{._position = NetworkMain::CombineXY(10, 10),
                                .itemIndex = potion,
                                .uFieldUnique = FieldId(one),
                                .uOwnerUnique = mine});
    for (int i = 0; i < 30 && !first.activeSelf(); ++i) frame();
    place = first.screenRect().center();
    EXPECT_FALSE(Taps::isUnseen(place)) << one;
    receive(SP_FieldItem_DisAppear{.uFieldUnique = FieldId(one)});
    advance(0.5);
    EXPECT_FALSE(first.activeSelf());
    EXPECT_TRUE(Pointer::under(place)) << "he still taps there";
  }
  advance(1);
  EXPECT_FALSE(Pointer::under(place));
}

TEST_F(MainScreenTest, FollowsWhatTheServerTells) {
  EXPECT_EQ(text("Text_Lv"), "10");
  EXPECT_EQ(text("Text_Job"), "검객 남자") << "a newcomer has no rank yet";
  receive(SP_CHARACTER_UPGRADE{._ui32Fieldunique = FieldObjectManage::me()->unique,
                               ._i32GradeJob = 3,
                               ._i32PcIndex = 1,
                               ._i32OriginPcIndex = 1});
  EXPECT_EQ(text("Text_Job"), "종8품 검객 남자");
  EXPECT_EQ(text("Text_Hp"), "1000 / 1000");
  receive(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = 250, .iCurMP = 100});
  EXPECT_EQ(text("Text_Hp"), "250 / 1000");
  EXPECT_FLOAT_EQ(control("Image_Hp")->fill, 0.25f);
  receive(SP_SHEILD_SET{.i32Type = 1, .i32Sheild = 1250});
  EXPECT_FLOAT_EQ(control("Image_Hp")->fill, 250 / 1500.0f);  // both are more than the bar holds
  receive(SP_Money{.i64Money = 12345});
  EXPECT_EQ(text("Text_RightCoin"), "12,345");
  EXPECT_EQ(text("Text_MoneyPlus_Anim"), "12345");
  EXPECT_FALSE(shows("_obj_Badge_CharInfo"));
  PlayData::_Stat.BonusStatPoint = 2;
  hud::UpdateInfo();
  EXPECT_TRUE(shows("_obj_Badge_CharInfo")) << "his points wait, and the menu is folded";
}

TEST_F(MainScreenTest, WhoWantsToIsToldOnceThatLittleHealthIsLeft) {
  const auto toldWith = [this](int health) {
    receive(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = health, .iCurMP = 100});
    const auto toast = SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm");
    const bool told = toast->activeSelf();
    toast->hide();
    return told;
  };
  EXPECT_FALSE(toldWith(250)) << "he hasn't asked for it";
  EXPECT_FALSE(toldWith(900));
  Setting::AlarmDanger.set(1);
  EXPECT_TRUE(toldWith(250));
  EXPECT_FALSE(toldWith(400));
  EXPECT_FALSE(toldWith(200)) << "he hasn't recovered since";
  EXPECT_FALSE(toldWith(900));
  EXPECT_TRUE(toldWith(200));
}

TEST_F(MainScreenTest, TheBarTremblesWhereThereIsNoExperienceToGain) {
  const SceneObject& bar = *BaseScreenUI::screen->descendant("Exp");
  const Vec3 place = bar.localPosition();
  receive(SP_Exp{.iCurExp = -1});
  advance(0.1);
  EXPECT_FALSE(bar.localPosition() == place);
  advance(1);
  EXPECT_TRUE(bar.localPosition() == place);
}

TEST_F(MainScreenTest, AHighestValueThatIsntKnownLeavesTheBarsFull) {
  PlayData::_Stat.MaxHp = PlayData::_Stat.MaxMp = 0;
  hud::UpdateInfo();
  EXPECT_EQ(text("Text_Hp"), "1000");
  EXPECT_FLOAT_EQ(control("Image_Hp")->fill, 1);
  EXPECT_FLOAT_EQ(control("Image_Mp")->fill, 1);
}

TEST_F(MainScreenTest, AShieldLiesBelowTheHealthAndItsNumber) {
  PlayData::_Stat.MaxHp = 1000;
  setHp(400, 300);
  hud::UpdateInfo();
  EXPECT_FLOAT_EQ(control("Image_Hp")->fill, 0.4f);
  EXPECT_FLOAT_EQ(control("Image_Shield")->fill, 0.7f);
  const auto order = [this](const char* name) { return control(name)->object().siblingIndex(); };
  EXPECT_LT(order("Image_Shield"), order("Image_Hp"));
  EXPECT_LT(order("Image_Shield"), order("Text_Hp"));
}

TEST_F(MainScreenTest, MoneyThatTheBarCantShowIsReplaced) {
  GameMain::money = 70, GameMain::rubies = 5, GameMain::silver = 9;
  using T = enum_CostType;
  BaseScreenUI::SetShowCoin(T(4711), T::Silver);
  EXPECT_EQ(text("Text_RightCoin") + " " + text("Text_LeftCoin"), "70 5");
  EXPECT_EQ(control("Image_RightCoin")->spriteName, UIManager::GetSprite_Goods(T::Coin).name);
  BaseScreenUI::SetShowCoin(T::SkillExp, T::Silver);
  EXPECT_EQ(text("Text_RightCoin") + " " + text("Text_LeftCoin"), "0 9");
  click("ShowGoldIcon");
  EXPECT_EQ(text("Text_Money4"), "0") << "he sees what else there is";
  EXPECT_TRUE(shows("Money4"));
}

TEST_F(MainScreenTest, TheListOfAllMoneyStaysUntilHeFoldsItOrAFullWindowComes) {
  enter({10, 10});
  const Vec2 arrow = BaseScreenUI::screen->descendant("Icon_Down")->screenRect().center(), field = Screen::size() / 2;
  const auto showsAfter = [this](Vec2 at) {
    for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) feedTouch(phase, at);
    advance(1);
    return shows("Money4");
  };
  EXPECT_TRUE(showsAfter(arrow));
  EXPECT_TRUE(showsAfter(field)) << "he watches what he earns";
  EXPECT_FALSE(showsAfter(arrow));
  EXPECT_TRUE(showsAfter(arrow));
  open<UICon_Setting>();
  EXPECT_FALSE(shows("Money4"));
}

TEST_F(MainScreenTest, ASlotIsFilledUsedSwitchedAndPaged) {
  constexpr int drink = 311;  // can be used by itself
  give(redOnes, drink, 12);
  BaseScreenUI::SetSlotStatus(redOnes);
  click("ClickSlot", slot(0));
  EXPECT_EQ(sent<CP_QuickSlot>().u64ItemUnique, redOnes);
  fillSlot(0, redOnes, drink);
  EXPECT_EQ(text("Text_Count", slot(0)), "12");

  swipe("Slot0", {0, -60});
  EXPECT_EQ(sent<CP_QuickSlot_Auto>().iType, 1);
  receive(SP_QuickSlot_Auto{.iType = 1, .iQuickSlotIndex = 0});
  EXPECT_TRUE(shows("Image_Auto_OnBar", slot(0)));

  forgetSent();
  swipe("Slot0", {-30, 14});  // a thumb rolls while it taps
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, redOnes);
  UIManager::UILock_Off();

  swipe("Slot0", {-90, 0});
  EXPECT_FALSE(shows("ItemIcon", slot(0)));
  swipe("Slot0", {90, 0});
  EXPECT_TRUE(shows("ItemIcon", slot(0)));
}

TEST_F(MainScreenTest, ASlotTellsWhetherItsWeaponIsWornAsATapTakesThatOneOff) {
  constexpr int sword = 101;
  constexpr uint64_t mine = 21;
  give(mine, sword, 1);
  GameMain::inventoryItems_New[mine].reinforcement = 7;
  fillSlot(0, mine, sword);
  EXPECT_EQ(text("Text_Count", slot(0)), "+7");
  EXPECT_FALSE(shows("Image_Equip", slot(0)));
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 place = BaseScreenUI::screen->descendant("Slot0")->screenRect().center();
  finger.tapAt(place);
  EXPECT_EQ(sent<CP_Equip>().u64ItemUnique, mine);
  receive(SP_myEquip{.iEquipPos = int(ItemEquipPos_New::ITEM_POS_WEAPON), .u64ItemUnique = mine});
  EXPECT_TRUE(shows("Image_Equip", slot(0)));
  finger.tapAt(place);
  EXPECT_EQ(sentCount<CP_Dequip>(), 0) << "who taps twice by habit fights with it";
  finger.rest(0.5);
  finger.tapAt(place);
  EXPECT_EQ(sentCount<CP_Dequip>(), 1);

  const Vec2 potion = BaseScreenUI::screen->descendant("Button_Hp")->screenRect().center();
  finger.tapAt(potion);
  receive(SP_myDequip{.u64ItemUnique = mine});
  EXPECT_FALSE(Taps::isUnseen(potion)) << "he drinks as soon as he can";
}

TEST_F(MainScreenTest, ASlotTellsWhatHeIsTooLowToUseUntilHeHasRisen) {
  enter({10, 10});
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(potion).iItem_UseLimitLevel = 10;
  give(redOnes, potion, 12);
  fillSlot(0, redOnes);
  for (const int level : {9, 10}) {
    setLevel(level);
    frame();
    EXPECT_EQ(shows("Image_NotWearable", slot(0)), level < 10);
  }
}

TEST_F(MainScreenTest, WhatIsUsedByItselfCanBeStoppedByItsKind) {
  enum { Item = 1, Skill = 2, Drink = 311, Food = 802, Steps = 41, Blow = 1, OfBuffs = 34 };
  GameMain::quickSlotItem[0] = {Item, Drink, redOnes, 1};
  GameMain::quickSlotItem[1] = {Item, Food, moreRedOnes, 1};
  GameMain::quickSlotItem[2] = {Skill, Steps, 0, 1};
  GameMain::quickSlotItem[3] = {Skill, Blow, 0, 1};
  auto& row = *BaseScreenUI::panel<QuickSlotRow_Left>();
  row.AllBuffAutoStop(OfBuffs);
  EXPECT_EQ(sent<CP_QuickSlot_Auto>().iQuickSlotIndex, 0);
  row.Remove_SameType_AnotherSkill(Steps);
  EXPECT_EQ(sent<CP_QuickSlot_Auto>().iQuickSlotIndex, 3);
  EXPECT_EQ(sentCount<CP_QuickSlot_Auto>(), 2);
}
TEST_F(MainScreenTest, HisSetOfSkillsIsAtHandWhereverTheRowOfItemsIsTurned) {
  constexpr int skill = 2, blow = 1;
  GameMain::quickSlotItem[1] = {skill, blow, 0, 0};
  hud::SetSlot();
  const auto& bar = *BaseScreenUI::panel<QuickSlotUIContainer_Skill>();
  EXPECT_FALSE(bar.activeSelf()) << "it lies in the row";
  swipe("Slot0", {-90, 0});
  EXPECT_TRUE(bar.activeSelf());
  swipe("SetSkill1", {-90, 0});
  EXPECT_EQ(sent<CP_SKILL_SET>()._iPreset, 1);
  receive(SP_SKILL_SET{._iPreset = 1, ._iType = 1});
  EXPECT_TRUE(bar.activeSelf()) << "there is no other way back";
}

TEST_F(MainScreenTest, WhatLiesInTheBagIsLaidIntoAnyQuickSlotThoughTheBagCoversThem) {
  give(redOnes, potion, 12);
  UIManager::UIOpen(enum_UICon::UICon_Inven);
  frames(4);
  UIManager::openOwnedItem(GameMain::inventoryItems_New.at(redOnes), enum_UICon_Item_DetailOpenType::Inventory);
  frames(4);
  const Scope detail = in<UICon_Item_Detail>();
  tap("Slot2", detail);
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 2);
  UIManager::UILock_Off();
  known<UICon_Item_Detail>()->QuickSlots->go(5);  // the first page at the right
  tap("Slot0", detail);
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 20);
  EXPECT_EQ(sent<CP_QuickSlot>().u64ItemUnique, redOnes);
}

TEST_F(MainScreenTest, AnotherStackTakesTheEmptyPlaceOnce) {
  give(redOnes, potion, 1);
  fillSlot(0, redOnes);
  forgetSent();
  GameMain::inventoryItems_New.erase(redOnes);
  receive(SP_Item{.item = {.iIndex = potion, ._ui32Count = 5, .i64unique = moreRedOnes}});
  for (int i = 0; i < 3; ++i) hud::SetSlot();
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 1);
  EXPECT_EQ(sent<CP_QuickSlot>().u64ItemUnique, moreRedOnes);

  constexpr uint64_t byHand = 13;
  give(byHand, potion, 1);
  fillSlot(0, moreRedOnes);
  fillSlot(0, byHand);
  GameMain::inventoryItems_New.erase(byHand);
  hud::SetSlot();
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 2) << "it has left the place, and is there for it again";
}

TEST_F(MainScreenTest, WhoFillsASlotGoesOnThoughAnotherFillsItselfMeanwhile) {
  give(redOnes, potion, 1);
  fillSlot(0, redOnes);
  forgetSent();
  NetworkProcess::SendRegistQuickSlot(potion, 1, redOnes, CP_QuickSlot::RegistItem);
  GameMain::inventoryItems_New.erase(redOnes);
  receive(SP_Item{.item = {.iIndex = potion, ._ui32Count = 5, .i64unique = moreRedOnes}});
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 2);
  EXPECT_TRUE(UIManager::busyOverlayShown());
  fillSlot(1, redOnes);
  EXPECT_FALSE(UIManager::busyOverlayShown());
}

TEST_F(MainScreenTest, PotionsAreCountedInAllStacksAndDrunkByThemselves) {
  give(redOnes, potion, 30);
  give(moreRedOnes, potion, 12);
  receive(SP_Posion_Regist{.iPosionQuick = {{potion, mana}}});
  EXPECT_EQ(text("Text_HpPotion"), "42");
  EXPECT_FALSE(shows("objHPAutoEff"));
  click("ClickHpPotion");
  EXPECT_TRUE(shows("objHPAutoEff"));
}

TEST_F(MainScreenTest, HuntingIsRefusedOnHorseback) {
  FieldObjectManage::me<Character>()->_HorseIndex = 1;
  click("ClickAuto");
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
  FieldObjectManage::me<Character>()->_HorseIndex = 0;
  click("ClickAuto");
  EXPECT_TRUE(AutoPlay::autoPlaytoggle);
  frame();
  EXPECT_EQ(control("Toggle_Auto")->look, "hud.on");
}

TEST_F(MainScreenTest, TheStickLeadsAndLetsGo) {
  const Vec2 at = BaseScreenUI::screen->descendant("Joystick")->screenRect().center(), edge{2, at.y};
  Pointer::down(3, edge);
  EXPECT_EQ(PlayerControl::joystick, Vec2{}) << "the ball of the thumb only rests there";
  Pointer::down(1, at);
  Pointer::move(1, at + Vec2{300, 0});
  EXPECT_FLOAT_EQ(PlayerControl::joystick.x, 1);
  Pointer::down(2, at);
  for (const auto& [finger, place] : {std::pair{2, at}, {3, edge}}) Pointer::up(finger, place);
  EXPECT_FLOAT_EQ(PlayerControl::joystick.x, 1) << "another finger has only strayed there";
  Pointer::up(1, at + Vec2{300, 0});
  EXPECT_EQ(PlayerControl::joystick, Vec2{});

  const auto thumb = [&](InputPhase phase, float x) {
    feedTouch(phase, at + Vec2{x, 0});
    frame();
  };
  UIManager::UILock_On(UILock::ItemUse);
  thumb(InputPhase::Began, 0);
  thumb(InputPhase::Moved, 300);
  EXPECT_EQ(PlayerControl::joystick, Vec2{});
  UIManager::UILock_Off();
  frame();
  EXPECT_FLOAT_EQ(PlayerControl::joystick.x, 1) << "he has drunk, and runs on at once";
  thumb(InputPhase::Ended, 300);
  EXPECT_EQ(PlayerControl::joystick, Vec2{});
}

TEST_F(MainScreenTest, AScreenOpensWithTheServersPermission) {
  click("UIOpen", 17);
  EXPECT_EQ(sent<CP_UI_OPEN>().i32UINumber, 17);
  receive(SP_UI_OPEN{.i32Result = 1, .i32UINumber = 17});
  forgetSent();
  click("UIOpen", 17);
  EXPECT_EQ(sentCount<CP_UI_OPEN>(), 0);  // refused once, it isn't asked for again

  receive(SP_MyAppear{._position = NetworkMain::CombineXY(10, 10), ._worldTeam = 1});  // where all servers meet
  click("UIOpen", int(enum_UICon::UICon_Munpa));
  EXPECT_EQ(sentCount<CP_UI_OPEN>(), 0);
}

TEST_F(MainScreenTest, ASleepingScreenStillHasHisHealthAndPotions) {
  UIManager::SetSaveMode(true);
  EXPECT_TRUE(UIManager::saveMode()->object().descendant("Text_Hp"));
  const bool drinks = Setting::HpPotion != 0;
  tap("Button_Hp");
  EXPECT_NE(Setting::HpPotion != 0, drinks);
  UIManager::SetSaveMode(false);
  EXPECT_FALSE(UIManager::saveMode() && UIManager::saveMode()->object().descendant("Text_Hp"));
  EXPECT_TRUE(BaseScreenUI::screen->descendant("Text_Hp"));
}

TEST_F(MainScreenTest, TheStoryOpensTheMenuBitByBit) {
  BaseScreenUI::panel<MenuCon>()->show();
  frame();
  const Control& market = *control("Button_Exchange");
  GameMain::mainQuest.iQuestIndex = 4;
  UIManager::BaseUIActiveController();
  tap("Button_Exchange");
  EXPECT_EQ(sentCount<CP_UI_OPEN>(), 0);
  EXPECT_FLOAT_EQ(market.object().children()[0]->control->color.a, 0.5f) << "it looks open";
  GameMain::mainQuest.iQuestIndex = 5;
  UIManager::BaseUIActiveController();
  tap("Button_Exchange");
  EXPECT_EQ(sent<CP_UI_OPEN>().i32UINumber, int(enum_UICon::UICon_Exchange));
}

TEST_F(MainScreenTest, WhatALaterLevelOpensLooksShutUntilThen) {
  BaseScreenUI::panel<MenuCon>()->show();
  frame();
  const Control& guild = *control("Button_Munpa");
  TextDataHolder::GetTextData_LevelLimitInfo().Dic_Resources[int(enum_UICon::UICon_Munpa)] = 10;
  setLevel(9);
  hud::SetLevel();
  EXPECT_TRUE(guild.dimmed);
  tap("Button_Munpa");
  EXPECT_EQ(lastToast(), "10레벨부터 열 수 있습니다.");
  setLevel(10);
  hud::SetLevel();
  EXPECT_FALSE(guild.dimmed);
}

TEST_F(MainScreenTest, NewsAreNotLaidOverThemselvesByASecondTap) {
  const ScriptedServices services;
  DEFINE_URL::dic_EventUrl.set("Event_0", "https://events.operator.example/0");
  BaseScreenUI::panel<MenuCon>()->show();
  BaseScreenUI::screen->descendant("Button_News")->show();
  const Vec2 at = BaseScreenUI::screen->descendant("Button_News")->screenRect().center();
  for (int taps = 0; taps < 2; ++taps) frames(2), Pointer::down(0, at), Pointer::up(0, at);
  EXPECT_EQ(services.webPages.views.size(), 1u);
  DEFINE_URL::dic_EventUrl.clear();
}

TEST_F(MainScreenTest, TheBackKeyAsksForTheEndOverTheOpenMenu) {
  BaseScreenUI::panel<MenuCon>()->show();
  back();
  EXPECT_TRUE(shows("OkButton"));
  back();
  EXPECT_FALSE(shows("OkButton"));
  EXPECT_TRUE(BaseScreenUI::panel<MenuCon>()->activeSelf());
}

TEST_F(MainScreenTest, TheMenuIsHeardAsHeOpensItAndAsHeFoldsIt) {
  Sounds::forgetPlayed();
  tap("Button_Menu");
  EXPECT_TRUE(holds(Sounds::played(), "Sound_UI_Menu"));
  click<MenuCon>("Close");
  EXPECT_TRUE(holds(Sounds::played(), "Sound_UI_Close"));
}

TEST_F(MainScreenTest, AnotherSetOfEquipmentIsPutOnInTheFight) {
  PlayData::_iPresetCount = 2;
  tap("Button_Presets");
  frames(2);
  click("ClickPresetButton", Scope{&*BaseScreenUI::screen->descendant("_Buttons1")});
  EXPECT_EQ(sent<CP_USER_PRESET>().i32PresetNumber, 1);
  receive(SP_USER_PRESET{.i32PresetNumber = 1});
  EXPECT_EQ(text("Text_Preset"), "세트 2");
  EXPECT_FALSE(shows("_Buttons1"));
}

TEST_F(MainScreenTest, ASecondTapOnTheSetsWearsNoneOfThoseThatUnfoldUnderTheFinger) {
  PlayData::_iPresetCount = 2;
  tap("Button_Presets");
  frames(2);
  const Rect sets = BaseScreenUI::screen->descendant("_Buttons1")->screenRect();
  const float middle = control("Button_Presets")->object().screenRect().center().x;
  const Vec2 rim{std::clamp(middle, sets.x + 1, sets.x + sets.width - 1), sets.y + 1};  // a thumb means the button
  tap("Button_Presets");
  advance(1);
  Finger finger([this] { frame(); }, 0.02);
  finger.tapAt(rim);
  finger.tapAt(rim);
  EXPECT_TRUE(shows("_Buttons1"));
  EXPECT_EQ(sentCount<CP_USER_PRESET>(), 0);
  advance(1);
  finger.tapAt(rim);
  EXPECT_EQ(sentCount<CP_USER_PRESET>(), 1);
}

TEST_F(MainScreenTest, TwoQuickTapsUnfoldTheSetsOfEquipment) {
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 button = control("Button_Presets")->object().screenRect().center();
  finger.tapAt(button);
  finger.tapAt(button);
  EXPECT_TRUE(shows("_Buttons1"));
  advance(1);
  finger.tapAt(button);
  EXPECT_FALSE(shows("_Buttons1"));
}

TEST_F(MainScreenTest, WhoComesBackKnowsWhichSetHeWears) {
  receive(SP_MyCharacterInfo_New{.applyingItemSet = 1});
  tellHud(&HudPanel::OnItemsChanged);
  EXPECT_EQ(text("Text_Preset"), "세트 2");
}

TEST_F(MainScreenTest, TheNextCharacterFindsNothingOfTheLast) {
  give(redOnes, potion, 12);
  fillSlot(0, redOnes);
  receive(SP_Posion_Regist{.iPosionQuick = {{potion, mana}}});
  receive(SP_Money{.i64Money = 12345});
  receive(SP_CASTLE_UICON{.iCastleType = 1, .ui32_StateRemainInSec = 600});
  EXPECT_TRUE(shows("Btn_Siege"));
  BaseScreenUI::SetShowCoin(enum_CostType::SkillExp, enum_CostType::Silver);
  flow::showPlayScreens(false);
  frame();
  EXPECT_FALSE(shows("Text_Lv"));
  resetStates(Life::Character);
  EXPECT_EQ(BaseScreenUI::CurrentRightCoinType(), enum_CostType::Coin);
  tellHud(&HudPanel::OnPurseChanged);  // nobody is there to hear it

  info.level = 3;
  receive(info);
  enter({10, 10});
  hud::UIInit_FirstTimeOnly();
  frames(2);
  EXPECT_EQ(text("Text_Lv") + " " + text("Text_RightCoin") + " " + text("Text_HpPotion"), "3 0 0");
  EXPECT_FALSE(shows("Image_HpPotion"));
  EXPECT_FALSE(shows("ItemIcon", slot(0)));
  EXPECT_FALSE(shows("Btn_Siege"));
}

TEST_F(MainScreenTest, ABlowShowsItsNumber) {
  monster(50, 1001, {11, 10});
  constexpr uint32_t healthLeft = 60 << 4;
  receive(SP_Attack{.dwFieldUnique = mine,
                    .dwFieldUnique_Target = 50,
                    ._result = healthLeft,
                    ._ui32Damage = {{407}},
                    ._i32AttackCount = 0x11});
  std::string seen;
  for (int i = 0; i < 60 && seen.empty(); ++i, frame())
    for (const Control* one : UIManager::headUpLayer()->allBelow<Control>(false))
      if (one->spriteName.starts_with("Number_")) seen += one->spriteName.back();
  EXPECT_EQ(seen, "407");
}

// Each button lies within the screen, whatever its shape.
TEST_F(MainScreenTest, FitsEveryScreen) {
  give(redOnes, potion, 12);
  fillSlot(0, redOnes);
  for (const auto& [width, height] : {std::pair{1600, 900}, {2340, 1080}, {2520, 1080}, {2048, 1536}}) {
    Screen::resize(width, height);
    frames(3);
    for (Control* one : BaseScreenUI::screen->allBelow<Control>(false)) {
      const Rect area = one->object().screenRect();
      if (one->kind == Control::Kind::Button) {
        EXPECT_TRUE(area.x >= 0 && area.y >= 0 && area.x + area.width <= float(width) + 1 &&
                    area.y + area.height <= float(height) + 1)
            << one->object().name << " at " << width;
      }
    }
    if (const char* folder = std::getenv("PICTURES")) snapshot(fmt::format("{}/hud{}.png", folder, width));
  }
}

TEST_F(MainScreenTest, AWindowThatIsOpenFollowsTheDeviceAsItIsUnfoldedAndFolded) {
  enter({10, 10});
  const auto turn = [this](int width, int height) {
    Screen::resize(width, height);
    frames(3);
    return BaseScreenUI::panel<Currencies>()->object().localScale.x;
  };
  turn(3000, 800);
  open<UICon_Setting>();
  const float folded = turn(3000, 800);
  EXPECT_LT(folded, 0.9f) << "his money is as large as on the field";
  EXPECT_EQ(turn(2208, 1768), 1);
  EXPECT_EQ(turn(3000, 800), folded);
}
}  // namespace
