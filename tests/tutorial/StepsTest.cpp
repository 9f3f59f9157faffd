// What each kind of step points at, and when it is done.
#include "core/Dungeons.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Taps.h"
#include "features/inventory/UICon_Inven.h"
#include "features/mapae/UICon_Mapae.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "features/tutorial/TutorialEditor.h"
#include "net/packets/Awakening.h"
#include "net/packets/Draws.h"
#include "net/packets/Inventory.h"
#include "net/packets/Quests.h"
#include "net/packets/Social.h"
#include "net/session/MapLoad.h"
#include "support/Field.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Gates.h"
#include "ui/hud/Menu.h"
#include "ui/hud/QuickSlots.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"

namespace {
using enum TutorialType;

class Steps : public Field {
 protected:
  void SetUp() override {
    BaseScreenUI::build();
    TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.at(5).iQuest_Tutorial = 1;
    receive(SP_MyQuestInfo{.quest_Main = {.iQIDX = 5, .bProgress = true}});
    withScreen<TutorialEditor>([](TutorialEditor&) {});
    frames(4);
  }
  void lead(std::vector<TutorialInfo> steps, double seconds = 0.3) {
    auto tutorial = std::make_shared<Tutorial_Control>();
    tutorial->QuestIndex = 5;
    tutorial->tutorialInfo = std::move(steps);
    guide().TutorialStart(tutorial, 0);
    advance(seconds);
  }
  static TutorialEditor& guide() { return *known<TutorialEditor>(); }
  static std::string pointsAt() {
    const StepTarget& target = guide().Light->target();
    if (!guide().Light->shines()) return "nothing";
    return target.control ? target.control->name : target.person ? "somebody" : target.speaks ? "words" : "the ground";
  }
  static int step() { return GameMain::tutorialData.iTutorialSubIndex; }
  static TutorialInfo press(const char* name, TutorialType kind = 클릭) {
    return {.tutorialType = kind, .FindName = name};
  }
  float shadeAfterTap(const TutorialInfo& next) {
    TutorialInfo lit = press("Button_Menu");
    lit.UseFade = false;
    lead({lit, next});
    tap("Button_Menu");
    return guide().Light->Shade[1].alpha();
  }
};
}  // namespace

TEST_F(Steps, LeadFromOneControlToTheNextAndHoldTheRestBack) {
  lead({press("Button_Menu"), press("Button_Inven")});
  EXPECT_EQ(pointsAt(), "Button_Menu");
  const Ref<SceneObject> over = Pointer::under(control("Button_Inven")->object().screenRect().center());
  ASSERT_TRUE(over);
  EXPECT_TRUE(over->name.starts_with("Shade"));
  tap("Button_Menu");
  advance(0.3);
  EXPECT_NE(pointsAt(), "Button_Menu");
}

TEST_F(Steps, BeginWhereThePlayerSeesThem) {
  open<UICon_Inven>();
  lead({press("Button_Inven")});
  EXPECT_EQ(pointsAt(), "Button_Inven");
}

TEST_F(Steps, WhatIsNotThereIsLeftOutAndHoldsNobodyUp) {
  lead({press("Button_Nowhere"), press("Button_Inven")});
  EXPECT_EQ(pointsAt(), "nothing");
  advance(2);
  EXPECT_EQ(pointsAt(), "Button_Inven");
  control("Button_Inven")->object().hide();
  advance(3);
  EXPECT_EQ(pointsAt(), "nothing");
  EXPECT_FALSE(guide().Light->TutorialBack.object().activeSelf());
}

TEST_F(Steps, AButtonThatOnlyTellsWhatIsMissingIsPointedAtInItsTurnAlone) {
  control("Button_Inven")->dimmed = true;
  lead({press("Button_Inven")}, 2);
  EXPECT_EQ(pointsAt(), "Button_Inven");
  guide().TutorialEnd();
  lead({press("Button_Nowhere"), press("Button_Inven"), press("Button_Menu")}, 2);
  EXPECT_EQ(pointsAt(), "Button_Menu");
}

TEST_F(Steps, TheNextButtonsShadeComesWithTheTap) {
  EXPECT_EQ(shadeAfterTap(press("Button_Inven")), 1);
}
TEST_F(Steps, WhoIsToWalkNextStaysInTheLight) { EXPECT_EQ(shadeAfterTap({.tutorialType = 이동}), 0); }

TEST_F(Steps, GiveWayToWhateverComesOverThem) {
  TutorialInfo bag = press("Button_Inven");
  bag.JobTypeTalk[1] = "가방을 열어 무엇이 들었는지 살펴보시오.";
  lead({bag});
  UIManager::TransparentScreen->show();  // nothing can be tapped for a while
  advance(0.5);
  EXPECT_EQ(pointsAt(), "nothing");
  UIManager::TransparentScreen->hide();
  advance(0.2);
  EXPECT_NE(pointsAt(), "nothing");
  EXPECT_EQ(text("Text_Info"), bag.JobTypeTalk[1]) << "he isn't told the same anew";
}

TEST_F(Steps, AreSilentWhileThePlayerLooksAtSomebodyElse) {
  player(81, "을순이", {12, 14});
  TutorialInfo walk{.tutorialType = 이동, .X = 14, .Y = 10};
  walk.JobTypeTalk[1] = "저기까지 가 보시오.";
  lead({walk});
  advance(0.5);
  EXPECT_TRUE(shown<UICon_Confirm_MiniChat>());
  world::openQuickMenu(81);
  advance(0.5);
  EXPECT_FALSE(shown<UICon_Confirm_MiniChat>());
  world::closeQuickMenu();
  advance(0.5);
  EXPECT_TRUE(shown<UICon_Confirm_MiniChat>());
}

TEST_F(Steps, SayInTheirTimeWhatNobodyHasSeenYet) {
  TutorialInfo bag = press("Button_Inven");
  bag.JobTypeTalk[1] = "가방을 열어 무엇이 들었는지 살펴보시오.";
  bag.TalkDelay = 2;
  lead({bag});
  UIManager::TransparentScreen->show();
  advance(0.5);
  UIManager::TransparentScreen->hide();
  advance(0.5);
  EXPECT_FALSE(shown<UICon_Confirm_MiniChat>());
}

TEST_F(Steps, AFriendsInvitationStandsInFrontOfThem) {
  lead({press("Button_Inven")});
  UIManager::ConfirmWin_Party(PartyUIState::PartyInvitedResponse, "갑돌이", 0);
  advance(0.5);
  EXPECT_EQ(pointsAt(), "Button_Inven");
  tap("Button_Type1_Confirm");
  EXPECT_EQ(sent<CP_Party>().strName, "갑돌이");
}

TEST_F(Steps, LeaveTheQuestionsOfOthersToThePlayer) {
  TutorialInfo yes = press("RightBtn");
  yes.Parent_UICon = enum_UICon::UICon_Confirm_Type1;
  const auto isAsked = [] { ask(*BaseScreenUI::panel<MenuCon>(), "모두 버릴까요?", [] {}); };
  lead({press("Button_Menu"), yes});
  tap("Button_Menu");
  isAsked();
  advance(1);
  EXPECT_EQ(pointsAt(), "RightBtn");
  UIManager::UIClose(enum_UICon::UICon_Confirm_Type1);
  advance(3);
  isAsked();
  advance(1);
  EXPECT_EQ(pointsAt(), "nothing");
}

TEST_F(Steps, AreLeftOutWhereThePlayerHasDoneThemAlready) {
  GameMain::uSettings[0] |= 1u << 3;  // he drinks by himself when his health is low
  AutoPlay::autoPlaytoggle = true;
  lead({press("Toggle_Auto", 토글), press("Button_Hp", 포션인경우), press("Button_Mp", 포션인경우)});
  EXPECT_EQ(pointsAt(), "Button_Mp");
}

TEST_F(Steps, FindTheFirstFreeQuickSlotOnWhicheverPage) {
  for (int slot = 0; slot < 6; ++slot) GameMain::quickSlotItem[slot] = {.iType = 1, .iIndex = 301};
  lead({{.tutorialType = 퀵슬롯클릭, .FindName = "QuickSlotUIContainer_Left"}});
  EXPECT_EQ(pointsAt(), "Slot2");
  EXPECT_EQ(guide().Light->target().control->get<QuickSlotBtn>()->SlotNum, 6);
}

TEST_F(Steps, ASkillIsToBeUsedByItself) {
  GameMain::quickSlotItem[1] = {.iType = 2, .iIndex = 1};
  lead({{.tutorialType = 퀵슬롯무공드래그, .PublicItemIndex = 1}, {.tutorialType = 완료}});
  EXPECT_EQ(pointsAt(), "Slot1");
  auto& row = *BaseScreenUI::panel<QuickSlotRow_Left>();
  row.go(1);
  advance(0.5);
  EXPECT_EQ(row.page(), 0) << "a thumb that slid sideways is led back";
  GameMain::quickSlotItem[1].iAutoUse = 1;
  advance(0.3);
  EXPECT_EQ(step(), 1);
  EXPECT_EQ(pointsAt(), "words");
}

TEST_F(Steps, SomebodyOnTheFieldIsMarkedAndTheRestStaysFree) {
  lead({{.tutorialType = 공격, .NPCIndex = 1001}, {.tutorialType = 완료}});
  EXPECT_EQ(pointsAt(), "nothing");
  monster(51, 1001, {13, 10});
  monster(50, 1001, {11, 10});
  const Clickable& near = *FieldObjectManage::find(50);
  advance(0.3);
  EXPECT_EQ(guide().Light->target().person, &near);
  EXPECT_TRUE(shows("NPCEffcet"));
  EXPECT_FALSE(shows("TutorialBack"));
  tapOn(near);
  tapOn(near);
  advance(0.3);
  EXPECT_EQ(step(), 1);
}

TEST_F(Steps, WordsStayForTheirTime) {
  TutorialInfo gift{.tutorialType = 페이드인아웃푸는용도, .PublicItemIndex = 101, .fShowTime = 2};
  gift.JobTypeTalk[1] = "/아이템/, 잘 쓰게.";
  lead({gift, press("Button_Inven")});
  advance(1);
  UIManager::AllUIClose(false);
  ASSERT_TRUE(shown<UICon_Confirm_MiniChat>()) << "he has only tapped the menu";
  EXPECT_EQ(text("Text_Info"), "청동검, 잘 쓰게.");
  advance(1.2);
  EXPECT_EQ(pointsAt(), "Button_Inven");
}

TEST_F(Steps, HelpWithTheQuestDoesNotEndTheirWords) {
  TutorialInfo dog{.tutorialType = 공격, .NPCIndex = 1001};
  dog.JobTypeTalk[1] = "저 들개를 치게.";
  dog.TalkDelay = 2;
  lead({dog, {.tutorialType = 완료}});
  monster(50, 1001, {11, 10});
  for (const double later : {1.5, 6.0}) {  // they are still to come; they stand there
    advance(later);
    tap("_Obj_Help");
    advance(1);
    tap("RightBtn");
    advance(6);
    EXPECT_EQ(text("Text_Info"), "저 들개를 치게.") << later;
  }
}

TEST_F(Steps, ATapMeantForWhatTheyCloseReachesNothingBelow) {
  const auto reachesSlot = [] {
    return !Taps::isUnseen(BaseScreenUI::screen->descendant("Slot0")->screenRect().center());
  };
  TutorialInfo words{.tutorialType = 페이드인아웃푸는용도, .fShowTime = 2};
  words.JobTypeTalk[1] = "잘 듣게.";
  for (const bool isMenu : {true, false}) {
    isMenu ? BaseScreenUI::panel<MenuCon>()->show() : open<UICon_Inven>().show();
    advance(1);
    lead({words}, 0.1);
    EXPECT_FALSE(BaseScreenUI::panel<MenuCon>()->activeSelf() || shown<UICon_Inven>());
    EXPECT_FALSE(reachesSlot()) << isMenu;
    advance(0.4);
    EXPECT_TRUE(reachesSlot()) << isMenu;
    guide().TutorialEnd();
  }
}

TEST_F(Steps, TheItemThatHasJustComeIsPickedAndWornByOneTap) {
  for (const uint64_t one : {76, 77}) GameMain::inventoryItems_New[one] = {.index = 101, .unique = one, .qtx = 1};
  lead({press("Button_Inven"), {.tutorialType = 인벤토리아이템사용, .PublicItemIndex = 101}});
  tap("Button_Inven");
  advance(0.5);
  const StepTarget cell = guide().Light->target();
  ASSERT_TRUE(cell.control);
  EXPECT_EQ(cell.control->get<ListItem_Item_S>()->UlDataKey, 77u);
  tap(cell.control->name);
  EXPECT_EQ(sentCount<CP_Equip>(), 1);
}

TEST_F(Steps, ATabletIsPickedForHimAndWornByOneTap) {
  constexpr int pony = 1, nowhere = 9999;
  info.level = 12;
  receive(info);
  receive(SP_MAPAE_LIST{._mapaeInven = {{{._i32Index = pony, ._i32Count = 1, ._i32Level = 1}}}});
  lead({{.tutorialType = 마패아이템사용, .PublicItemIndex = pony},
        {.tutorialType = 마패아이템사용, .PublicItemIndex = nowhere},
        press("Button_Menu")});
  open<UICon_Mapae>();
  receive(SP_REDRAWLIST{.iType = 1});
  advance(0.5);
  ASSERT_TRUE(guide().Light->target().control);
  tap(guide().Light->target().control->name);
  EXPECT_EQ(sent<CP_MAPAE>().i32MapaeIndex, pony);
  advance(0.5);
  EXPECT_FALSE(shown<TutorialEditor>()) << "no tablet is called so";
}

TEST_F(Steps, ATapIsNoStepWhileTheBestTabletsArePutOn) {
  constexpr int pony = 1;
  info.level = 12;
  receive(info);
  receive(SP_MAPAE_LIST{._mapaeInven = {{{._i32Index = pony, ._i32Count = 1, ._i32Level = 1}}}});
  TutorialInfo tab = press("Text_SubTab1");
  tab.Parent_UICon = enum_UICon::UICon_Mapae;
  lead({tab, press("Button_Menu")});
  open<UICon_Mapae>();
  receive(SP_REDRAWLIST{.iType = 1});
  advance(0.5);
  click("ClickAllAutoEquip");
  receive(SP_MAPAE{.i32RequestType = NetworkProcess::ENUM_MAPAE_EQUIP, .i32MapaeIndex = pony});
  tap("Text_SubTab1");
  advance(1);
  EXPECT_EQ(pointsAt(), "Text_SubTab1") << "it had no effect";
  tap("Text_SubTab1");
  advance(0.1);
  EXPECT_NE(pointsAt(), "Text_SubTab1");
}

TEST_F(Steps, APotionIsPickedByThePlayerAndNotDrunk) {
  constexpr int potion = 301;
  GameMain::inventoryItems_New[77] = {.index = potion, .unique = 77, .qtx = 5};
  lead({press("Button_Inven"), {.tutorialType = 인벤토리아이템사용, .PublicItemIndex = potion}, press("Button_Hp")});
  tap("Button_Inven");
  advance(0.5);
  ASSERT_TRUE(guide().Light->target().control);
  forgetSent();
  tap(guide().Light->target().control->name);
  advance(0.5);
  EXPECT_EQ(sentInAll(), 0u);
  EXPECT_TRUE(shows("Image_Select_Hp"));  // there it can go
}

TEST_F(Steps, ASkillsScreenOpensByItselfAtItsPlace) {
  GameMain::holdSkill[101] = {.iSkillIndex = 101, .iSkillLevel = 1};
  lead({{.tutorialType = 무공스킬사용, .PublicItemIndex = 101}});
  advance(1);
  ASSERT_TRUE(guide().Light->target().control);
  EXPECT_EQ(guide().Light->target().control->get<ListItem>()->DataKey, 101);
  UIManager::UIClose(enum_UICon::UICon_Mugong_New);  // he doesn't want to
  advance(3);
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Mugong_New));
}

TEST_F(Steps, WhoHasTheSkillAtHandNeedsNoGuideToIt) {
  GameMain::quickSlotItem[1] = {.iType = 2, .iIndex = 101};
  lead({{.tutorialType = 무공스킬사용, .PublicItemIndex = 101}, press("Button_Inven")});
  advance(0.5);
  EXPECT_FALSE(shown<TutorialEditor>());
}

TEST_F(Steps, ABookOfWhatHeKnowsIsNotShownToHimAgain) {
  constexpr int book = 402, skill = 1;
  GameMain::holdSkill[skill] = {.iSkillIndex = skill, .iSkillLevel = 1};
  GameMain::inventoryItems_New[77] = {.index = book, .unique = 77, .qtx = 1};
  lead({press("Button_Inven"), {.tutorialType = 인벤토리아이템사용, .PublicItemIndex = book}, press("RightBtn")});
  tap("Button_Inven");
  advance(0.5);
  ASSERT_TRUE(guide().Light->target().control);
  tap(guide().Light->target().control->name);
  advance(3);
  EXPECT_FALSE(shown<TutorialEditor>());
}

TEST_F(Steps, WhoHasLostTheItemIsNotSentToHisBagAgainAndAgain) {
  lead({press("Button_Inven"), {.tutorialType = 인벤토리아이템사용, .PublicItemIndex = 101}});
  tap("Button_Inven");
  advance(0.5);
  EXPECT_FALSE(shown<TutorialEditor>());
}

TEST_F(Steps, TheQuestHoldsNobodyInADungeonFromWhichItLeadsNowhere) {
  tap("Button_Tab0");
  GameMain::bCurDungeon = true;
  lead({press("ListItem_QuestTapCon")});
  EXPECT_EQ(pointsAt(), "nothing");
  GameMain::bCurDungeon = false;
  advance(0.5);
  EXPECT_EQ(pointsAt(), "ListItem_QuestTapCon");
}

TEST_F(Steps, ThatNobodyKnowsHoldNobody) {
  lead({press("Button_Inven"), press("Button_Menu", TutorialType(99))});
  tap("Button_Inven");
  advance(0.5);
  EXPECT_FALSE(shown<TutorialEditor>());
  UIManager::AllUIClose(false);
  frame();
  tap("Button_Menu");
}

TEST_F(Steps, EndWithTheQuest) {
  lead({press("Button_Inven")});
  EXPECT_EQ(pointsAt(), "Button_Inven");
  UIManager::bTutorialLight = false;
  frame();
  GameMain::_bTutorialClear = false;
  EXPECT_TRUE(UIManager::Block_UIClick(false)) << "what the guide asks for is allowed";
  GameMain::mainQuest.setCount(1, 10);
  advance(0.2);
  EXPECT_FALSE(shown<TutorialEditor>());
  EXPECT_FALSE(UIManager::Block_UIClick(false));
  EXPECT_EQ(step(), 0);
}
