// Several items are enchanted pass by pass.
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "devtools/Finger.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/batch/UpgrdeMultiCon.h"
#include "items/Bag.h"
#include "net/packets/ItemUpgrade.h"
#include "sandbox/Visitor.h"
#include "support/Touch.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
struct Batch : Bag {
  static constexpr int stone = 501, otherStone = 502, bow = 102;
  Batch() {
    GameMain::money = 1'000'000;
    GameMain::inventoryCnt = 60;
    give(Sword, 1, 3), give(Sword, 2, 1), give(bow, 3, 0);
    Bag::give(stone, 90, 20);
  }
  static void give(int index, uint64_t unique, int level) { Bag::give(index, unique, 1, uint32_t(level) << 13); }
  static int level(uint64_t unique) { return item(unique) ? item(unique)->reinforcement : -1; }
  UpgrdeMultiCon& tab() { return *shown<UICon_Upgrade>()->tabAs<UpgrdeMultiCon>(); }
  void choose(std::vector<uint64_t> items, uint64_t material = 90) {
    auto& screen = open<UICon_Upgrade>();
    screen.ClickMainTap(int(UpgradeTab::MultyUpgrade));
    if (material) screen.ClickListItem(*item(material));
    for (uint64_t one : items) screen.ClickListItem(*item(one));
    frames(2);
  }
  void startIt() {
    click("ClickFuntionButton");
    frames(4);
    if (shows("RightBtn")) tap("RightBtn");
    frames(2);
  }
  static std::set<uint64_t> items(const CP_ITEMMULTIENCHANT& asked) {
    std::set<uint64_t> all(asked.u64ItemUniques.begin(), asked.u64ItemUniques.end());
    all.erase(0);
    return all;
  }
  struct Outcome {
    uint64_t item;
    int result, level;
  };
  void answer(std::vector<Outcome> outcomes, int result = 0) {
    SP_ITEMMULTIENCHANT reply{.iResult = result};
    for (size_t i = 0; i < outcomes.size(); ++i) {
      reply.u64ItemUniques[i] = outcomes[i].item;
      reply.iResults[i] = outcomes[i].result;
      reply.iDetails[i] = outcomes[i].level;
    }
    receive(reply);
  }
  using Items = std::set<uint64_t>;
};

TEST_F(Batch, GoesOnUntilAllHaveReachedTheLevel) {
  choose({1, 2});
  EXPECT_FALSE(control("PhaseSelect2")->touchable) << "+3 is reached already";
  click("ClickPhase", 5);
  startIt();
  EXPECT_EQ(items(sent<CP_ITEMMULTIENCHANT>()), (Items{1, 2}));
  EXPECT_EQ(sent<CP_ITEMMULTIENCHANT>().u64ItemUnique_Material, 90u);
  answer({{1, 0, 5}, {2, 107, 0}});
  EXPECT_EQ(level(1), 5);
  EXPECT_EQ(level(2), 1);
  EXPECT_EQ(item(90)->qtx, 18);
  forgetSent();
  advance(2);
  EXPECT_EQ(items(sent<CP_ITEMMULTIENCHANT>()), Items{2});
  answer({{2, 0, 5}});
  forgetSent();
  advance(4);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
  EXPECT_FALSE(tab().working());
  EXPECT_EQ(item(90)->qtx, 17);
}

TEST_F(Batch, TakesNoLockedStone) {
  Bag::give(stone, 90, 20, 1);
  choose({1, 2});
  startIt();
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
  EXPECT_EQ(toasts(), std::vector{tr("UI.UpgradeCon.EnchantMaterial.Lock")});
}

TEST_F(Batch, StopsBetweenTwoPasses) {
  choose({1, 2});
  startIt();
  answer({{1, 107, 0}, {2, 107, 0}});
  click("ClickFuntionButton");
  EXPECT_TRUE(tab().working());
  EXPECT_FALSE(control("_Text_InventoryButton")->touchable);
  shown<UICon_Upgrade>()->ClickMainTap(int(UpgradeTab::Upgrade));
  EXPECT_TRUE(shown<UICon_Upgrade>()->tabAs<UpgrdeMultiCon>()) << "it isn't over yet";
  forgetSent();
  advance(4);
  EXPECT_FALSE(tab().working());
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
  EXPECT_TRUE(tab().chosen(1)) << "it can go on from here";
  EXPECT_TRUE(control("_Text_InventoryButton")->touchable);
}

TEST_F(Batch, ASecondTapDoesntStopWhatTheFirstBegan) {
  choose({1, 2});
  advance(0.5);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 place = control("_Image_UpgradeBtn")->object().screenRect().center();
  finger.tapAt(place);
  answer({{1, 107, 0}, {2, 107, 0}});
  finger.tapAt(place);
  forgetSent();
  advance(4);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 1);
}

TEST_F(Batch, WhoWouldStopItAsItEndsBeginsNoOther) {
  choose({1, 2});
  startIt();
  Finger finger([this] { frame(); }, 0.02);
  finger.tap("ListItem_Upgrade0");  // his last tap was elsewhere
  answer({{1, 0, 4}, {2, 0, 4}});
  forgetSent();
  while (tab().working()) frame();
  finger.tapAt(control("_Image_UpgradeBtn")->object().screenRect().center());
  advance(1);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
}

TEST_F(Batch, WhoseFingerIsOnItsWayToStopItAsItEndsBeginsNoOther) {
  choose({1, 2});
  startIt();
  answer({{1, 0, 4}, {2, 0, 4}});
  forgetSent();
  advance(0.5);
  ASSERT_TRUE(tab().working());
  const Vec2 place = control("_Image_UpgradeBtn")->object().screenRect().center();
  feedTouch(InputPhase::Began, place);
  while (tab().working()) frame();
  feedTouch(InputPhase::Ended, place);
  advance(1);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
}

TEST_F(Batch, ItemsLeaveWhenTheyAreDestroyedOrNoLongerWanted) {
  choose({1, 2, 3});
  startIt();
  answer({{1, 110, 0}, {2, 108, 0}, {3, 0, 1}, {2, 0, 9}, {0, 110, 0}});
  EXPECT_EQ(level(1), -1);
  EXPECT_EQ(level(2), 0) << "an item that is named twice counts once";
  EXPECT_EQ(item(90)->qtx, 17);
  forgetSent();
  advance(2);
  EXPECT_EQ(items(sent<CP_ITEMMULTIENCHANT>()), (Items{2, 3}));
  click("ClickEffFail");
  answer({{2, 107, 0}, {3, 0, 2}});
  forgetSent();
  advance(2);
  EXPECT_EQ(items(sent<CP_ITEMMULTIENCHANT>()), Items{3});
}

TEST_F(Batch, TheBagIsRightThoughTheScreenHasClosed) {
  choose({1, 2});
  startIt();
  UIManager::UIClose(enum_UICon::UICon_Upgrade);
  answer({{1, 0, 4}, {2, 110, 0}});
  EXPECT_EQ(level(1), 4);
  EXPECT_EQ(level(2), -1);
  EXPECT_EQ(item(90)->qtx, 18);
  forgetSent();
  advance(5);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
}

TEST_F(Batch, WhoComesBackFindsEmptyPlaces) {
  choose({1, 2});
  startIt();
  answer({{1, 0, 4}, {2, 107, 0}});
  EXPECT_TRUE(shows("Effect_Up"));
  UIManager::UIClose(enum_UICon::UICon_Upgrade);
  choose({});
  for (const char* mark : {"Effect_Up", "Effect_Fail", "txt_State"}) EXPECT_FALSE(shows(mark)) << mark;
}

TEST_F(Batch, ARefusalOrALostAnswerChangesNothing) {
  for (const bool lost : {false, true}) {
    choose({1, 2});
    startIt();
    ASSERT_TRUE(tab().working());
    if (lost)
      UIManager::UILock_Off();  // the client has given up waiting
    else
      answer({{1, 110, 0}}, 46);
    frames(3);
    EXPECT_FALSE(tab().working());
    EXPECT_EQ(level(1), 3);
    EXPECT_EQ(item(90)->qtx, 20);
  }
}

TEST_F(Batch, AfterAnAnswerThatComesTooLateThePlacesShowWhatIsChosen) {
  choose({1, 2});
  startIt();
  UIManager::UILock_Off();
  frames(3);
  answer({{1, 0, 4}, {2, 110, 0}});
  EXPECT_EQ(level(1), 4);
  shown<UICon_Upgrade>()->ClickListItem(*item(3));
  EXPECT_EQ(tab().List_ListItemUpgrades[0].unique(), 1u);
  EXPECT_EQ(tab().List_ListItemUpgrades[1].unique(), 3u);
}

TEST_F(Batch, StonesThatLowerAnItemAreNoChoice) {
  constexpr int lowers = 507;
  Bag::give(lowers, 91, 5);
  choose({1});
  tab().MiniInvenOpen();
  frames(5);
  auto& offered = shown<UICon_MiniInven>()->_infinitScroll;
  ASSERT_TRUE(offered.row(0));
  for (int i = 0; offered.row(i); ++i) EXPECT_NE(offered.row(i)->_ItemIcon->index, lowers);
}

TEST_F(Batch, NoOddsStayOfAnotherStone) {
  Bag::give(otherStone, 91, 5);
  choose({1, 2});
  click("Click_UpgradeProbButton", {&tab().List_ListItemUpgrades[0].object()});
  frames(4);
  ASSERT_TRUE(shows("_Text_ProbExplain"));
  shown<UICon_Upgrade>()->ClickListItem(*item(91));
  frames(2);
  EXPECT_FALSE(shows("_Text_ProbExplain"));
}

TEST_F(Batch, NoOtherKindOfStoneTakesThePlaceOfTheLast) {
  Bag::give(otherStone, 91, 1);
  choose({1}, 91);
  startIt();
  ASSERT_EQ(sent<CP_ITEMMULTIENCHANT>().u64ItemUnique_Material, 91u);
  answer({{1, 107, 0}});
  advance(3);
  forgetSent();
  startIt();
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
}

TEST_F(Batch, NeverStartsWhatItCannotPay) {
  Bag::give(otherStone, 91, 1);
  choose({1, 2});
  shown<UICon_Upgrade>()->ClickListItem(*item(91));
  EXPECT_EQ(toasts().back(), tr("UI.UpgradeMultiCon.Reinforcedstone.Lack"));
  EXPECT_TRUE(tab().chosen(90)) << "the former stone stays";
  Bag::give(stone, 90, 1);
  startIt();
  GameMain::money = 0;
  Bag::give(stone, 90, 20);
  startIt();
  EXPECT_EQ(toasts().back(), tr("UI.UpgradeMultiCon.Money.Lack"));
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
}

TEST_F(Batch, TheLevelFollowsTheItems) {
  choose({});
  click("ClickPhase", 4);
  EXPECT_EQ(text("Text_Coin_Need"), "0") << "there is nothing to bring to a level";
  auto& screen = *shown<UICon_Upgrade>();
  const auto chosenLevel = [this] {
    int level = 0;
    while (level < 10 && (control("PhaseSelect" + std::to_string(level))->look == "choice.on" ||
                          !control("PhaseSelect" + std::to_string(level))->touchable))
      ++level;
    return level;
  };
  screen.ClickListItem(*item(1));
  EXPECT_EQ(chosenLevel(), 4);
  click("ClickPhase", 7);
  screen.ClickListItem(*item(2));
  EXPECT_EQ(chosenLevel(), 7) << "a lower item changes nothing";
  screen.ClickListItem(*item(1));
  EXPECT_EQ(chosenLevel(), 2) << "one more than the highest that is left";

  Bag::give(HeroSword, 4);
  auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New.at(1);
  const auto before = steps;
  steps.erase(GameMain::owned(4).row->iItem_ItemRank);
  click("ClickPhase", 7);
  screen.ClickListItem(*item(4));
  EXPECT_TRUE(tab().chosen(4));
  EXPECT_EQ(chosenLevel(), 1) << "the stone doesn't go with it: a batch of its own";
  steps = before;
}

TEST_F(Batch, ProtectionEndsTheBatchAboveFive) {
  Bag::give(503, 92, 3);
  give(Sword, 1, 5);
  choose({1, 2});
  click("ClickPhase", 8);
  click("ClickProtectedCheck");
  frames(4);
  tap("RightBtn");
  frames(2);
  EXPECT_EQ(sent<CP_ITEM_CHECK_PROTECTED>().i32ItemCount, 2);
  receive(SP_ITEM_CHECK_PROTECTED{});
  startIt();
  EXPECT_TRUE(sent<CP_ITEMMULTIENCHANT>().bProtected);
  answer({{1, 0, 6}, {2, 0, 2}});
  EXPECT_EQ(level(1), 6);
  forgetSent();
  advance(4);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
  EXPECT_FALSE(tab().bIsProtectedItem);
}

TEST(GameServerBatch, EnchantsEachThatItNames) {
  GameServer server;
  Visitor me(server, "갑돌이");
  CP_ITEMMULTIENCHANT order;
  size_t named = 0;
  for (const ItemInfo_New& one : me.heard<SP_MyCharacterInfo_New>().ItemLiveData) {
    if (one.iIndex == 101 && named < 2) order.u64ItemUniques[named++] = one.i64unique;
    if (one.iIndex == 501) order.u64ItemUnique_Material = one.i64unique;
  }
  ASSERT_EQ(named, 2u);
  me.ask(order);
  const auto answer = me.heard<SP_ITEMMULTIENCHANT>();
  EXPECT_EQ(answer.iResult, 0);
  EXPECT_EQ(answer.u64ItemUniques[1], order.u64ItemUniques[1]);
  EXPECT_EQ(answer.iResults[0], 0) << "the first steps never fail";
}
}  // namespace
