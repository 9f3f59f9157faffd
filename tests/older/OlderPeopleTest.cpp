// The older screens of trainers, quests, parties and workshops: each opens, tells what it must, and does what it says.
#include "OlderScreens.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "data/interface/TextData_UIToolTip.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "devtools/Finger.h"
#include "features/crafting/older/ItemMakeUIContainer.h"
#include "features/crafting/older/UICon_Confirm_MakeGauge.h"
#include "features/party/older/PartyUIContainer.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/older/QuestUIContainer.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "features/skills/older/SkillNeeds.h"
#include "features/skills/older/SkillShopUIContainer.h"
#include "net/packets/Crafting.h"
#include "net/packets/Quests.h"
#include "net/packets/Skills.h"
#include "net/packets/Social.h"
#include "startup/LoadingUIManager.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/dialogs/UICon_ConfirmWin_ToolTip.h"

namespace {
TEST_F(OlderScreens, ATrainerTeachesWhoHasWhatHeAsks) {
  constexpr int smith = 3, before = 1;
  SkillShopUIContainer& shop = older::window<SkillShopUIContainer>();
  shop.Open(smith);
  frames(4);
  GameMain::holdSkill.clear();
  const int wanted = int(shop.ScrollRect.row(1)->DataKey);
  GameMain::skillNeeds[wanted] = {.skill = before, .level = 10, .coins = 5000, .items = {{Potion, 3}}};
  const auto learns = [&] {
    frames(2);
    shop.ShopSelected(wanted);
    shop.TrainingClick();
    return !Scenes::all<ConfirmManager>(false).empty();
  };
  const auto& needs = *shop.NeedContainer;
  shop.SkillShopDetailUIContainer->DetailOpen(before);
  EXPECT_FALSE(learns()) << "he can't do what comes before it";
  EXPECT_TRUE(needs.Image_NeedSkillInActive.shown());
  EXPECT_FALSE(shop.SkillShopDetailUIContainer->activeSelf()) << "it would lie on that";
  GameMain::holdSkill[before] = {.iSkillIndex = before, .iSkillLevel = 1};
  give(Potion, 1, 2);
  EXPECT_FALSE(learns()) << "one potion lacks";
  give(Potion, 2, 1);
  GameMain::money = 4999;
  EXPECT_FALSE(learns());
  GameMain::money = 5000;
  EXPECT_TRUE(learns());
  EXPECT_EQ(needs.Text_NeedCoin.text(), "5000");
  EXPECT_FALSE(needs.Image_NeedSkillInActive.shown());
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(sent<CP_Skill_Learn>().iSkillID, wanted);
  UIManager::UILock_Off();

  GameMain::holdSkill[wanted] = {.iSkillIndex = wanted, .iSkillLevel = 3};
  EXPECT_FALSE(learns()) << "he has learnt it";
  for (int i = 0; SkillShopListItem* row = shop.ScrollRect.row(i); ++i)
    if (row->DataKey == wanted) row->ClickInfo();
  EXPECT_TRUE(shop.SkillShopDetailUIContainer->activeSelf());
  EXPECT_NE(shop.SkillShopDetailUIContainer->Text_Name.text().find("Lv3"), std::string::npos);
}

TEST_F(OlderScreens, TheQuestBookListsWhatThePlayerHasComeTo) {
  receive(SP_MyQuestInfo{.quest_Main = {.iQIDX = 3}});
  QuestUIContainer& book = older::window<QuestUIContainer>();
  book.Open(QuestUIContainer::Main);
  frames(4);
  EXPECT_FALSE(book.Button_MainTab[1].shown()) << "people ask for nothing yet";
  EXPECT_EQ(book.ScrollRect_QuestType1.row(0)->DataKey, 3) << "the newest first";
  EXPECT_NE(book.DetailContainer->Text_GoalTitle.text(), "-");
  book.ScrollRect_QuestType1.row(0)->ClickQuestBtn();
  frames(4);
  click<ConfirmManager2>("ClickConfirm");
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_MAIN_ACCEPT);
  UIManager::UILock_Off();
  GameMain::mainQuest.bProgress = true;
  book.GoalUpdate();
  GameMain::Tendency = 7;
  tap("Button_QuickMove");
  EXPECT_TRUE(Scenes::all<ConfirmManager>(false).empty()) << "nobody takes a murderer there: he isn't asked to pay";
  GameMain::Tendency = 0;
  tap("Button_QuickMove");
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_MAIN_MOVE);
  UIManager::UILock_Off();
  forgetSent();
  book.ScrollRect_QuestType1.row(2)->ClickQuestBtn();  // it is done: its talks are heard again
  frames(4);
  EXPECT_EQ(book.DetailContainer->Image_GoalProgressBar[0].fill(), 1);
  EXPECT_FALSE(Scenes::all<NpcTalkUIContainer>(false).empty());
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);
}

TEST_F(OlderScreens, TheQuestBookMarksWhereARewardWaits) {
  constexpr int story = 5, helper = 102, mission = 1;
  receive(SP_MyQuestInfo{.quest_Main = {.iQIDX = story, .bProgress = true}, .quest_Sub = {{{.iQIDX = helper}}}});
  QuestUIContainer& book = older::window<QuestUIContainer>();
  book.Open(QuestUIContainer::Main);
  frames(3);
  const auto marks = [&] {
    std::string on;
    for (Widget& mark : book.Image_Badge_QuestTab) on += mark.shown() ? '1' : '0';
    return on;
  };
  EXPECT_EQ(marks(), "000000");
  receive(SP_Quest_Process{.iQIDX = story, .iType = QUEST_MSG_GOAL, .iGoalNum = 1, .iVar = 99});
  EXPECT_EQ(marks(), "100000") << "while it is open";
  EXPECT_TRUE(book.Image_Badge_QuestInnerTab[size_t(quests::row(story)->iQuest_Tab)].shown());
  receive(SP_Quest_Process{.iQIDX = helper, .iType = QUEST_MSG_GOAL, .iGoalNum = 1, .iVar = 99});
  EXPECT_EQ(marks(), "101000");
  GameMain::dicQuest_Achieve.clear();
  GameMain::dicQuest_Achieve[mission] = {.iQuestIndex = mission, .iGoalCnt = 99, .IsClear = true};
  quests::missionsChanged();
  EXPECT_EQ(marks(), "101100");
  book.Open(QuestUIContainer::Mission);
  EXPECT_TRUE(book.Button_Type1_AllGet.shown());
  book.ScrollRect_UIType2.row(0)->ClickQuestBtn();
  EXPECT_EQ(sent<CP_Quest_Process>().iType, Mission_Reward) << "a quest bears the same number";
  receive(SP_Quest_Process{.iQIDX = mission, .iType = Mission_Reward});
  EXPECT_EQ(marks(), "101000");
  EXPECT_FALSE(book.Button_Type1_AllGet.shown());
}

TEST_F(OlderScreens, AnInvitationThatNobodyAnswersGoesBySilence) {
  auto& party = older::window<PartyUIContainer>();
  party.Open(PartyUIState::PartyInvitedResponse, "임꺽정", 0);
  EXPECT_EQ(party.Text_JoinMsg.text(), "임꺽정 님이 무리 초대를 보냈습니다. \n무리에 들어가시겠습니까?");
  advance(11);
  EXPECT_FALSE(party.activeSelf());
  EXPECT_EQ(sentCount<CP_Party>(), 0);
  party.Open(PartyUIState::PartyInvitedResponse, "임꺽정", 0);
  party.ClickConfirm();
  EXPECT_EQ(sent<CP_Party>().iType, int(PartyRequestKind::InviteAccept));
}

TEST_F(OlderScreens, TheWorkshopMakesWhatTheMaterialsAllow) {
  constexpr int ore = 601, gem = 604, raisedSword = 121;
  give(ore, 1, 25);
  give(gem, 2, 3);
  GameMain::money = 2000;
  ItemMakeUIContainer& workshop = opened<ItemMakeUIContainer>();
  workshop.ClickDetailTab(1);
  EXPECT_FALSE(workshop.ScrollRect_ItemMake.row(0)) << "he draws no bow";
  workshop.ClickDetailTab(0);
  frames(2);
  workshop.ClickMakeItem(raisedSword);
  EXPECT_FALSE(workshop.Button_Type1_MakeTry.touchable());
  workshop.ClickGoMake(Sword);  // one of its materials
  EXPECT_EQ(workshop.Text_TryMakeItem.text(), items().find(Sword)->strItem_Name);
  EXPECT_TRUE(workshop.Button_Type1_MakeTry.touchable());
  workshop.ClickMatCntControl(1);
  const auto top = [&] { return workshop.ListItem_MakeItemMat[0].object().parent()->children().front().get(); };
  EXPECT_EQ(text("Text_Cnt", Scope{top()}), "<color=#ff0000>3</color> / 4") << "what is lacking stands on top";
  EXPECT_FALSE(workshop.Button_Type1_MakeTry.touchable());
  workshop.ClickMatCntControl(0);

  GameMain::inventoryCnt = 2;
  workshop.ClickMakeTry(false);
  EXPECT_EQ(logged(tr("SYSTEM.ERROR.BuyError_1")), 1) << "the bag is full";
  GameMain::inventoryCnt = 40;
  workshop.ClickMakeTry(false);
  advance(2);
  workshop.ClickMakeTry(false);
  advance(2);
  EXPECT_EQ(sentCount<CP_Make_Item>(), 0) << "he thought better of it";
  frames(2);
  Finger finger([this] { frame(); }, 0.02);
  for (int i = 0; i < 2; ++i) finger.tapAt(workshop.Text_MakeTry.object().screenRect().center());  // the habit of some
  advance(3.2);
  EXPECT_EQ(sent<CP_Make_Item>().iCount, 1);
  EXPECT_EQ(sent<CP_Make_Item>()._i32MaterialIndex[1], gem);
}

TEST_F(OlderScreens, WhatCanBeMadeIsComparedWithWhatIsWorn) {
  give(Sword, 7);
  ItemMakeDetailView& detail = *opened<ItemMakeUIContainer>().ItemMakeDetailView;
  detail.Open(HeroSword);
  EXPECT_FALSE(detail.Button_Type1_Compare.shown()) << "nothing is worn there";
  GameMain::equipedItem.set(7, ItemEquipPos_New(items().find(HeroSword)->iItem_EquipLoc));
  detail.Open(HeroSword);
  EXPECT_FALSE(detail.EquipItemDetailUIContainer->activeSelf());
  tap("Button_Type1_Compare");
  EXPECT_EQ(detail.EquipItemDetailUIContainer->Text_Name.text(), items().find(Sword)->strItem_Name);
}

TEST_F(OlderScreens, AMaterialThatIsAskedForTwiceCountsTwice) {
  constexpr int gem = 604;
  auto& places = TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New.at(1).dic_MakeItemList;
  places.push_back(places.back());
  EXPECT_EQ(older::recipes().at(Sword).dicItem_Material.at(gem).iCnt, 4);
  places.pop_back();
}

TEST_F(OlderScreens, WhatWasMadeIsToldTryByTry) {
  ItemMakeUIContainer& workshop = opened<ItemMakeUIContainer>();
  const auto& recipes = TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New;
  const auto& [recipe, made] = *recipes.begin();
  auto& wares = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  int& famous = wares.at(made.iMakeItem_SuccessIndex).iItem_Broadcast;
  const int usual = std::exchange(famous, 1);
  receive(SP_Make_Item{.iIndex = recipe, ._i32SuccessCount = 3, ._i32FailCount = 2});
  const auto& results = *workshop.ItemMakeResultContainer;
  advance(2.1);
  EXPECT_FALSE(results.isDone());
  workshop.ItemMakeResultContainer->ClickConfirm();
  EXPECT_EQ(results.Text_Suc.text(), "성공 3");
  EXPECT_EQ(results.Text_Fail.text(), "실패 2");
  EXPECT_EQ(sentCount<CP_Chat_System>(), 3) << "everybody hears of each";
  famous = usual;
  workshop.ItemMakeResultContainer->ClickConfirm();
  EXPECT_FALSE(results.activeSelf());

  const auto sure = std::find_if(recipes.begin(), recipes.end(), [](const auto& one) {
    return one.second.iMakeItem_SuccessRate == 1'000'000 && one.second.iMakeItem_Type != crafting::cooking;
  });
  ASSERT_NE(sure, recipes.end());
  receive(SP_Make_Item{.iIndex = sure->first, ._i32SuccessCount = 40});
  advance(1.1);
  EXPECT_TRUE(results.isDone()) << "what can't fail comes at once";
  EXPECT_EQ(results.Text_Suc.text(), "성공 40");

  receive(SP_Make_Item{.iIndex = recipe, ._i32PerpectCount = 1});
  advance(1.1);
  EXPECT_EQ(results.ScrollRect_Result.row(0)->ItemIcon->index, made.iMakeItem_GreatSuccessIndex);
}

TEST_F(OlderScreens, AnOrderLeavesUnderAWhiteSheetThatClearsAgain) {
  auto& sheet = SceneObject::create("loading", UIManager::UIParent[7].get()).add<LoadingUIManager>();
  for (const int refusal : {0, 1}) {
    UIManager::Confirm_MakeGage(1, 2, 601, 604, 0, 0, 0, 0, MakeType::Equipment);
    frames(4);
    auto* gauge = shown<UICon_Confirm_MakeGauge>();
    ASSERT_TRUE(gauge);
    forgetSent();
    advance(1.5);
    EXPECT_NEAR(gauge->Slider_Gage.fill(), 0.5, 0.05);
    advance(3);
    EXPECT_EQ(sent<CP_Make_Item>().iCount, 2);
    EXPECT_TRUE(sheet.FadeInOutImage3.shown());
    receive(SP_Make_Item{.iResult = refusal, .iIndex = 1, ._i32SuccessCount = 2});
    advance(1.2);
    EXPECT_FALSE(sheet.FadeInOutImage3.shown());
    EXPECT_FALSE(shown<UICon_Confirm_MakeGauge>());
    EXPECT_EQ(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_MakeResult), refusal == 0);
    UIManager::UIClose(enum_UICon::UICon_Confirm_MakeResult);
  }
}

TEST_F(OlderScreens, TheGuideNumbersItsLines) {
  UIManager::ConfirmWin_ToolTip(TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo.begin()->first);
  frames(4);
  const auto* guide = shown<UICon_ConfirmWin_ToolTip>();
  ASSERT_TRUE(guide);
  EXPECT_FALSE(guide->_Listitem_ToolTipList[0]._Text_description.text().empty());
}

TEST_F(OlderScreens, AreaQuestsAreTakenTwoAtATime) {
  constexpr int first = 101, second = 102;
  receive(SP_MyQuestInfo{.quest_Main = {.iQIDX = 21}});
  QuestUIContainer& book = older::window<QuestUIContainer>();
  book.Open(QuestUIContainer::Area);
  frames(4);
  const auto asks = [&] {
    UIManager::UILock_Off();
    return std::pair(sent<CP_Quest_Process>().iType, sent<CP_Quest_Process>().iQIDX);
  };
  book.ScrollRect_UIType2.row(0)->ClickQuestBtn();
  EXPECT_EQ(asks(), std::pair(int(QUEST_MSG_AREA_ACCEPT), first));
  for (const int quest : {first, second}) receive(SP_Quest_Process{.iQIDX = quest, .iType = QUEST_MSG_AREA_ACCEPT});
  forgetSent();
  EXPECT_FALSE(book.ScrollRect_UIType2.row(0)->Button_Type1_Quest.shown()) << "he is at it";
  book.ScrollRect_UIType2.row(2)->ClickQuestBtn();
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);
  click<ConfirmManager>("ClickConfirm");

  book.ProgressArea[0].ClickProgressAreaBtn();
  click<ConfirmManager>("ClickCancel");
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);
  book.ProgressArea[0].ClickProgressAreaBtn();
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(asks(), std::pair(int(QUEST_MSG_AREA_DECLINE), first));
  receive(SP_Quest_Process{.iQIDX = second, .iType = QUEST_MSG_GOAL, .iGoalNum = 1, .iVar = 99});
  book.ProgressArea[1].ClickProgressAreaBtn();
  EXPECT_EQ(asks(), std::pair(int(QUEST_MSG_ELSE_REWARD), second));
}
}  // namespace
