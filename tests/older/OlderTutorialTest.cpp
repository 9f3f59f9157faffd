// The older guide, with steps that no content has.
#include "OlderScreens.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/quests/TextData_Tutorial.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/quests/older/QuestUIContainer.h"
#include "features/settings/older/SettingUIContainer.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "features/skills/older/SkillShopUIContainer.h"
#include "features/skills/older/SkillUIContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "net/packets/Fortune.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/HudPanel.h"

namespace {
TEST_F(OlderScreens, TheOlderGuideLeadsThroughAGroupOfSteps) {
  using enum enum_TutorialProcess;
  BaseScreenUI::build();
  frames(4);
  TutorialUIContainer& guide = older::window<TutorialUIContainer>();
  guide.TutorialProcess(EightStone1);
  EXPECT_FALSE(guide.activeSelf()) << "nothing is known of it";
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  table[int(EightStone1)] = {.iTutorial_Group = 3, .iTutorial_UIPos = 1, .strTutorial_Explain = "#메뉴^를|누르게"};
  table[int(EightStone2)] = {.iTutorial_Group = 4};
  guide.TutorialProcess(EightStone1);
  frames(3);
  ASSERT_TRUE(guide.Light->target().control);
  EXPECT_EQ(guide.Light->target().control->name, "Button_Menu");
  advance(0.5);
  EXPECT_EQ(guide.Text_Tuto[1].text(), "<color=#ff0000>메뉴</color>를\n누르게");
  tap("Button_Menu");
  advance(0.5);
  EXPECT_FALSE(guide.activeSelf()) << "the next one is of another group";
  back();
  frames(3);
  table[int(EightStone2)].iTutorial_Group = 3;
  guide.TutorialProcess(EightStone1);
  advance(0.5);
  guide.ClickTutoButton();
  advance(0.5);
  EXPECT_EQ(guide.process(), EightStone2);
  guide.Close();
  table.clear();
}

TEST_F(OlderScreens, TheOlderGuidePointsAtWhatIsToBeUsedAndClosesWithoutIt) {
  using enum enum_TutorialProcess;
  constexpr int firstWeapon = 1, stoneBox = 6001;
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  for (const auto step : {Equip2, GetEightStoneItemUse2, GetEightStoneItemUse4})
    table[int(step)] = {.iTutorial_Alpha = 1};
  TutorialUIContainer& guide = older::window<TutorialUIContainer>();
  for (uint64_t unique = 1; unique <= 30; ++unique) give(Potion, unique);
  auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  items.set(firstWeapon, items.at(Sword));
  give(firstWeapon, 31);
  const InvenUIContainer& bag = opened<InvenUIContainer>();
  guide.TutorialProcess(Equip2);
  frames(4);
  const Ref<SceneObject> cell = guide.Light->target().control;
  ASSERT_TRUE(cell);
  EXPECT_EQ(cell->get<InvenListItem>()->KeyUnique, 31u);
  GameMain::inventoryItems_New.erase(31);
  guide.TutorialProcess(Equip2);
  advance(1);
  EXPECT_FALSE(guide.activeSelf()) << "he has none";
  ASSERT_FALSE(GameMain::CheckInvenItemUniuqe(stoneBox));
  guide.TutorialProcess(GetEightStoneItemUse2);
  frames(4);
  EXPECT_EQ(guide.process(), GetEightStoneItemUse4);
  guide.Light->target().control->name = "ToClose";
  tap("ToClose");
  advance(1);
  EXPECT_FALSE(bag.activeSelf() || guide.activeSelf());
  table.clear();
  items.erase(firstWeapon);
}

TEST_F(OlderScreens, TheOlderGuideTeachesToDrinkByItself) {
  using enum enum_TutorialProcess;
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  for (int step = int(ItemAutoUse2); step <= int(ItemAutoUse6); ++step)
    table[step] = {.iTutorial_Group = 5, .iTutorial_Alpha = 1};
  GameMain::mainQuest.iQuestIndex = 13;
  TutorialUIContainer& guide = older::window<TutorialUIContainer>();
  const auto& settings = opened<QuickSettingUIContainer>();
  guide.TutorialProcess(ItemAutoUse2);
  for (const char* const used : {"Button_OnOff0", "Slider_HP", "Button_OnOff1", "Slider_MP", "Button_Tutorial"}) {
    advance(0.5);
    ASSERT_TRUE(guide.Light->target().control) << used;
    EXPECT_EQ(guide.Light->target().control->name, used);
    tap(used);
  }
  advance(1);
  EXPECT_FALSE(settings.activeSelf() || guide.activeSelf());
  table.clear();
}

TEST_F(OlderScreens, TheTrainerShowsWhatTheStorySendsThePlayerFor) {
  using enum enum_TutorialProcess;
  constexpr int trainer = 3, lesson = 14;
  SkillShopUIContainer& window = older::window<SkillShopUIContainer>();
  window.Open(trainer);
  window.SetSkillList(1);
  frames(4);
  const int skill = int(window.ScrollRect.row(0)->DataKey);
  window.Close();
  auto& quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[lesson];
  const auto before = quest;
  quest.List_QuestTarget = {{.iQuest_Goal_Target = {skill, skill, skill, skill, skill}}};
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  table[int(SkillLearn0_Tab)] = table[int(SkillLearn1)] = {.iTutorial_Group = 2};
  GameMain::mainQuest.iQuestIndex = lesson;
  GameMain::mainQuest.bProgress = true;
  GameMain::holdSkill.clear();
  window.SetSkillList(0);
  window.Open(trainer);
  frames(4);
  TutorialUIContainer& guide = older::window<TutorialUIContainer>();
  ASSERT_TRUE(guide.Light->target().control);
  tap(guide.Light->target().control->name);
  advance(1);
  ASSERT_EQ(guide.process(), SkillLearn1);
  ASSERT_TRUE(guide.Light->target().control);
  EXPECT_EQ(guide.Light->target().control->get<SkillShopListItem>()->DataKey, skill);
  guide.Close();
  table.clear();
  quest = before;
}

TEST_F(OlderScreens, TheRewardOfAStepClosesTheWindowThatItUsed) {
  constexpr int quest = 1;
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  table[int(enum_TutorialProcess::StatUp4)] = {};
  older::window<TutorialUIContainer>().TutorialProcess(enum_TutorialProcess::StatUp4);
  const auto& window = opened<EquipStatUIContainer>();
  bool read = false;
  auto& reward = olderDialog<ConfirmManager_RewardItem>();
  reward.SetConfirm_QuestReward(
      quest, [&] { read = true; }, false);
  EXPECT_FALSE(window.activeSelf());
  EXPECT_NE(reward.Text_ConfirmTitle.text().find(" 보상 아이템"), std::string::npos);
  EXPECT_FALSE(read);
  reward.ClickConfirm();
  EXPECT_TRUE(read);
  EXPECT_TRUE(reward.activeSelf());
  advance(0.5);
  EXPECT_FALSE(reward.activeSelf()) << "it has faded";
  older::window<TutorialUIContainer>().Close();
  table.clear();
}

// What a step points at is there as soon as its screen is.
TEST_F(OlderScreens, EachStepOfTheOlderGuideFindsItsControl) {
  using enum enum_TutorialProcess;
  constexpr int smith = 3, innkeeper = 2, upgradeStone = 501;
  BaseScreenUI::build();
  GameMain::mainQuest.iQuestIndex = 25;
  GameMain::holdSkill.clear();
  give(Sword, 1);
  give(upgradeStone, 2, 9);
  receive(SP_EightStone{.id = 1, .cnt = 5});
  for (const SettingField& drinks : {Setting::HpPotion, Setting::MpPotion}) drinks.set(1);
  const struct {
    std::function<void()> open;
    std::vector<enum_TutorialProcess> steps;
  } screens[] = {
      {[] {}, {CharOperation2, AttackOperation2, AutoAttack1, EightStone1}},
      {[] { older::window<EquipStatUIContainer>().Open(); }, {StatUp2, HorseEquip2}},
      {[] {
         older::window<EquipStatUIContainer>().Open(),
             older::window<EquipStatUIContainer>().EquipContainer->GoMapeTab();
       },
       {HorseEquip4}},
      {[] { older::window<EquipStatUIContainer>().Open(), older::window<EquipStatUIContainer>().OpenStat(); },
       {StatUp3, StatUp4}},
      {[] { older::window<QuickSettingUIContainer>().Open(); },
       {ItemAutoUse2, ItemAutoUse3, ItemAutoUse4, ItemAutoUse5, ItemAutoUse6}},
      {[] { older::window<SkillShopUIContainer>().Open(smith); }, {SkillLearn0_Tab}},
      {[] { older::window<ItemDetailUIContainer>().ItemDetailOpen(1, false); }, {Upgrade3}},
      {[] { older::window<EightStoneUIContainer>().Open(); }, {EightStone3, EightStone4}},
      {[] { older::window<ItemUpgradeUIContainer>().Open(1, false, true); }, {Upgrade5}},
      {[] { older::window<NpcShopUIContainer>().Open(innkeeper, 0); }, {ItemSell2, ItemBuy2, ItemBuy3}},
      {[] { older::window<QuestUIContainer>().Open(QuestUIContainer::Main); }, {AreaQuest2, AreaQuest4}},
      {[] { older::window<SkillUIContainer>().Open(); }, {SkillRegist8}}};
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  TutorialUIContainer& guide = older::window<TutorialUIContainer>();
  for (const auto& screen : screens) {
    screen.open();
    frames(4);
    UIManager::UILock_Off();
    for (const enum_TutorialProcess step : screen.steps) {
      table[int(step)] = {};
      guide.TutorialProcess(step);
      frames(3);
      EXPECT_TRUE(guide.Light->target().control) << nameOf(step);
      guide.Close();
      frames(2);
    }
    for (UICon* window : Scenes::all<UICon>(false))
      if (window->object().parent() == guide.object().parent()) window->Close();
    frames(3);
  }
  table.clear();
}
}  // namespace
