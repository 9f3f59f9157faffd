// Enchanting, from the choice of an item to what became of it.
#include "Smith.h"
#include "engine/media/Sound.h"
#include "features/upgrade/UpgradeCon.h"
#include "ui/dialogs/UICon_ConfirmWin_UpgradeReward.h"
#include "ui/dialogs/UICon_Confirm_Check.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/sound/SoundComponents.h"

namespace {
struct Enchant : Smith {
  UpgradeCon& tab() { return *screen().tabAs<UpgradeCon>(); }
  static bool heard(const std::string& clip) { return holds(Sounds::played(), clip); }
  void skipEffects() {
    if (!screen().skipsEffects()) click<UICon_Upgrade>("ClickEffSkip");
  }
};

TEST_F(Enchant, HammersTheItemAndTellsHowItCameOut) {
  SceneObject& brook = SceneObject::create("brook");
  const AudioSource& water = brook.need<AudioSource>();
  brook.add<Object_SoundPlay>();
  own(Sword, 1, 1);
  give(Stone, 2, 3);
  visit(1);
  EXPECT_EQ(text("_Text_ItemOldStep"), "+ 1");
  EXPECT_EQ(text("Text_Coin_Need"), "400");
  EXPECT_EQ(tab().material, 2u) << "the usual stone lies ready";
  press();
  advance(1);
  EXPECT_TRUE(shows("_TryCanvas"));
  EXPECT_TRUE(heard("Sound_Hammer"));
  EXPECT_EQ(water.volume(), 0) << "and nothing else";
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 0) << "not before the last blow";
  advance(2);
  EXPECT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Target, 1u);
  EXPECT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Material, 2u);
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 2});
  EXPECT_TRUE(heard("Sound_UI_Upgrading"));
  EXPECT_TRUE(SimpleAlarmManager::get()->ListItem_SimpleAlarm_Big->activeSelf()) << "he is told at once";
  EXPECT_EQ(item(1)->reinforcement, 2);
  EXPECT_EQ(item(2)->qtx, 2);
  advance(1.5);
  ASSERT_TRUE(shown<UICon_ConfirmWin_UpgradeReward>());
  EXPECT_EQ(text("_Text_Title"), tr("UI.UPGRADE.RESULT_SUCCESS"));
  back();
  EXPECT_FALSE(screen().ItemUpgradeTry->activeSelf()) << "however it closes";
  EXPECT_GT(water.volume(), 0);
  EXPECT_EQ(text("_Text_ItemOldStep"), "+ 2");
  EXPECT_TRUE(control("_Image_UpgradeBtn")->touchable);
}

TEST_F(Enchant, PromisesWhatThisVeryItemWillHave) {
  own(Sword, 1, 1);
  GameMain::inventoryItems_New.at(1)._iQuelity = 5;  // the worst gives a fifth less by itself
  give(Stone, 2, 3);
  visit(1);
  const Widget& attack = tab()._ListItem_UpgradeStat[0]._Text_OldStat;
  EXPECT_EQ(attack.text(), "+ 13");
  click("ClickUpgradeProbButton");
  frames(4);
  EXPECT_TRUE(text("_Text_Title").find("+1") != std::string::npos) << text("_Text_Title");
  skipEffects();
  press();
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 2});
  advance(1);
  EXPECT_EQ(attack.text(), "+ 16");
  EXPECT_TRUE(text("_Text_Title").find("+2") != std::string::npos)
      << "the odds are those of the next step: " << text("_Text_Title");
  click("ClickTapInventory", 1);
  EXPECT_FALSE(shows("_Text_ProbExplain")) << "their item is out";
}

TEST_F(Enchant, TheLastLevelThatCanBeSkippedSoundsLikeTheOthers) {
  own(Sword, 1, 4);
  give(Stone, 2, 3);
  visit(1);
  skipEffects();
  press();
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 5});
  EXPECT_TRUE(heard("Sound_Rein_Success"));
}

TEST_F(Enchant, EachOutcomeChangesTheBagEvenWithoutTheScreen) {
  const struct {
    int result, detail, level, stones;
  } cases[] = {{0, 5, 5, 8},   {107, 0, 4, 8},  {108, 3, 3, 8}, {109, 0, 0, 8},
               {116, 0, 0, 8}, {110, 0, -1, 8}, {112, 9, 4, 9}, {200, 9, 4, 9}};
  for (const bool stays : {true, false})
    for (const auto& c : cases) {
      own(Sword, 1, 4);
      give(Stone, 2, 9);
      visit(1);
      skipEffects();
      press();
      if (!stays) UIManager::UIClose(enum_UICon::UICon_Upgrade);
      receive(SP_ItemEnchant{.iResult = c.result, .iDetail = c.detail});
      EXPECT_EQ(item(1) ? item(1)->reinforcement : -1, c.level) << c.result;
      EXPECT_EQ(item(2)->qtx, c.stones) << c.result;
      EXPECT_EQ(shown<UICon_Upgrade>() != nullptr, stays && c.result != 112 && c.result != 200) << c.result;
      EXPECT_FALSE(PlayerControl::IsUILocked());
      advance(1);
    }
}

TEST_F(Enchant, RefusesWithAWordAndKeepsWhatWasChosen) {
  constexpr int outOfSeason = 251;
  own(Sword, 1, 1);
  own(outOfSeason, 2, 1);
  own(Sword, 3, 10);
  own(Hat, 4, 0);
  give(Stone, 5, 3);
  give(Lowering, 6, 3);
  visit();
  press();
  EXPECT_TRUE(told("UI.UpgradeCon.Confirm"));
  screen().ClickListItem(*item(1));
  screen().ClickListItem(*item(2));
  EXPECT_TRUE(told("SYSTEM.ERROR.NotEventPeriod"));
  EXPECT_EQ(tab().target, 1u);
  GameMain::money = 1;
  press();
  EXPECT_TRUE(told("UI.UpgradeCon.Money.Lack"));
  GameMain::money = 100'000;
  screen().ClickListItem(*item(4));
  screen().ClickListItem(*item(6));
  press();
  EXPECT_TRUE(told("UI.UpgradeCon.Impossible_Degrade"));
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 0);
  screen().ClickListItem(*item(3));
  press();
  EXPECT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Material, 6u) << "the highest level can still be lowered, at once";
}

TEST_F(Enchant, ThePlayerChoosesTheVeryStackThatIsUsed) {
  own(Sword, 1, 1);
  give(Stone, 2, 3);
  give(Stone, 3, 5);
  visit(1);
  click("ClickListItem", {&control("_ListItem_EnchantMaterial")->object()});
  frames(5);
  click("ClickListItem", row(1, in<UICon_MiniInven>()));
  click<UICon_MiniInven>("ClickSelectItem");
  EXPECT_EQ(tab().material, 3u);
  skipEffects();
  press();
  receive(SP_ItemEnchant{.iResult = 107});
  EXPECT_EQ(item(2)->qtx, 3);
  EXPECT_EQ(item(3)->qtx, 4);
}

TEST_F(Enchant, TheFirstPreciousItemAfterEachOpeningMakesNoShow) {
  own(HeroSword, 1, 1);
  own(HeroSword, 2, 1);
  for (int opening = 0; opening < 2; ++opening) {
    visit(1);
    EXPECT_FALSE(heard("Sound_Twelve_Equip"));
    screen().ClickListItem(*item(2));
    EXPECT_TRUE(heard("Sound_Twelve_Equip"));
    screen().ClickMainTap(int(UpgradeTab::MultyUpgrade));
    UIManager::UIClose(enum_UICon::UICon_Upgrade);
    Sounds::forgetPlayed();
  }
}

TEST_F(Enchant, TheHighestItemLacksNoStone) {
  own(Sword, 1, upgrades::highest);
  give(Stone, 2, 9);
  visit(1);
  press();
  EXPECT_TRUE(told("UI.UpgradeCon.Impossible_MaxEnchant"));
}

TEST_F(Enchant, NoOtherKindOfStoneTakesThePlaceOfTheLast) {
  own(Sword, 1, 4);
  give(Stone, 2, 9);
  give(Lowering, 3, 1);
  visit(1);
  screen().ClickListItem(*item(3));
  press();
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 3});
  advance(1);
  forgetSent();
  press();
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 0) << "he wanted it lower, not higher";
  EXPECT_TRUE(told("UI.UpgradeMultiCon.Material.Lack"));
  give(Lowering, 4, 1);
  screen().OnItemsChanged();
  press();
  EXPECT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Material, 4u) << "but more of the same";
}

TEST_F(Enchant, ACharmProtectsOnceTheServerSaysSo) {
  own(Sword, 1, 5);
  give(Stone, 2, 9);
  visit(1);
  click<UICon_Upgrade>("ClickProtectedCheck");
  EXPECT_TRUE(told("UI.UpgradeCon.CannotUseProtectedItem")) << "he has none";
  give(Charm, 3);
  screen().OnItemsChanged();
  click<UICon_Upgrade>("ClickProtectedCheck");
  frames(4);
  tap("LeftBtn");
  frames(2);
  EXPECT_EQ(sentCount<CP_ITEM_CHECK_PROTECTED>(), 0) << "no is no";
  click<UICon_Upgrade>("ClickProtectedCheck");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_ITEM_CHECK_PROTECTED>().u64ItemUniques[0], 1u);
  receive(SP_ITEM_CHECK_PROTECTED{.i32Result = 119});
  EXPECT_FALSE(shows("ItemProtect_CheckMark"));
  receive(SP_ITEM_CHECK_PROTECTED{});
  EXPECT_TRUE(shows("ItemProtect_CheckMark"));
  press();
  advance(3);
  EXPECT_EQ(sent<CP_ItemEnchant>().bProtected, 1);
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 6});
  advance(2);
  tap("Button_Confirm");
  EXPECT_FALSE(shows("ItemProtect_CheckMark")) << "it goes only so far";
}

TEST_F(Enchant, WarnsWhereTheItemCouldBeLost) {
  own(Sword, 1, 6);
  give(Stone, 2, 9);
  visit(1);
  press();
  ASSERT_TRUE(shown<UICon_Confirm_Check>());
  back();
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 0);
  press();
  tap("RightBtn");
  advance(3);
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 1);
  receive(SP_ItemEnchant{.iResult = 110});
  advance(2);
  EXPECT_TRUE(shows("_DistroyTextCon"));
  tap("Button_Confirm");
  EXPECT_FALSE(item(1));
  EXPECT_EQ(tab().target, 0u);
}

TEST_F(Enchant, AnAnswerThatNeverComesGivesTheScreenBack) {
  own(Sword, 1, 1);
  give(Stone, 2, 3);
  visit(1);
  press();
  advance(3);
  EXPECT_TRUE(screen().ItemUpgradeTry->activeSelf());
  UIManager::UILock_Off();
  frames(2);
  EXPECT_FALSE(screen().ItemUpgradeTry->activeSelf());
  EXPECT_FALSE(shows("BlockPanel"));
  EXPECT_EQ(item(2)->qtx, 3);
}
}  // namespace
