#include "core/ServerTime.h"
#include "data/books/TextData_SeasonMonsterDogam.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Taps.h"
#include "support/Client.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/items/Reward.h"

namespace {
struct Rewards : Client {
  std::string heard;
  Rewards() {
    auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    for (int index : {11, 12, 13, 14, 15})
      items.set(index, {.iItem_Index = index, .strItem_Name = "검", .strItem_Sprite = "ITEM" + std::to_string(index)});
    items.at(15).dicItem_Stats = {{1, {10, 12, 15}}};
  }
  auto hear(const std::string& what) {
    return [this, what] { heard += what + " "; };
  }
  Scope icon(int number) const { return {&control("ItemIcon" + std::to_string(number))->object()}; }
  int icons() const {
    int count = 0;
    for (int i = 0; i < 4; ++i) count += shows("Image_IconBg" + std::to_string(i));
    return count;
  }
};

TEST_F(Rewards, TheItemsAppearOneByOneAndTheWindowConfirmsItself) {
  UIManager::ConfirmWin_Reward("보상", "출석", hear("done"), {11, 99, 12}, {false, false, true}, {3, 9, 2},
                               enum_CostType::Coin, 1500, 300);
  frames(4);
  EXPECT_EQ(text("Text_RewardCoin"), "1,500");
  EXPECT_EQ(text("Text_Exp"), "300");
  EXPECT_FALSE(shows("Group_Contribution"));
  EXPECT_EQ(icons(), 0);
  advance(0.6);
  EXPECT_EQ(icons(), 1);
  advance(0.2);
  EXPECT_EQ(icons(), 2);
  EXPECT_EQ(text("Text_Upgrade", icon(1)), "+2");  // the unknown item took no place
  EXPECT_EQ(control("Image_ItemIcon", icon(1))->spriteName, "ITEM12");
  advance(1);
  EXPECT_EQ(icons(), 2);
  EXPECT_EQ(text("Text_Countdown"), "UI.CONFIRM.REWARD.DOWNTIME(4)");
  EXPECT_EQ(heard, "");
  advance(4);
  EXPECT_EQ(heard, "done ");
  EXPECT_FALSE(shows("Text_Countdown"));
}

TEST_F(Rewards, OneSwordIsNotOneOfTheFirstLevel) {
  ui::announceRewards("보상", "", {Reward::item(11, 1)});
  advance(0.6);
  EXPECT_EQ(text("Text_Upgrade", icon(0)), "");
}

TEST_F(Rewards, ConfirmingEarlyIsHeardOnceAndTheBackKeyIsNot) {
  for (bool confirms : {true, false}) {
    heard.clear();
    UIManager::ConfirmWin_Reward("보상", "", hear("done"), {11}, {false}, {1}, enum_CostType::Coin, 0, 5);
    frames(5);
    confirms ? tap("Button_Confirm") : back();
    advance(6);
    EXPECT_EQ(heard, confirms ? "done " : "");
  }
}

TEST_F(Rewards, ATapThatHurriesLeavesThoseOpenThatHeHasNotSeen) {
  TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.set(5, {.iQuest_RewardCoin = 100});
  const auto isTaken = [this] { return !Taps::isUnseen(control("Button_Confirm")->object().screenRect().center()); };
  const auto next = [this] {
    UIManager::ConfirmWin_Reward("임무", "", hear("next"), {}, {}, {}, enum_CostType::Coin, 100, 0);
  };
  UIManager::ConfirmWin_Reward(5, next, true);
  for (int reward = 0; reward < 2; ++reward) {
    frames(5);
    EXPECT_FALSE(isTaken());
    advance(0.4);
    EXPECT_TRUE(isTaken());
    tap("Button_Confirm");
  }
  EXPECT_EQ(heard, "next ");
}

TEST_F(Rewards, SeveralCurrenciesStandAmongTheItems) {
  using Costs = OrderedMap<enum_CostType, uint32_t>;
  Costs one, two;
  one[enum_CostType::Gold] = 7;
  one[enum_CostType::Coin] = 0;
  two[enum_CostType::Gold] = 7;
  two[enum_CostType::Coin] = 8;
  UIManager::ConfirmWin_Reward("보상", "", {}, {11, 12, 13}, {false, false, false}, {1, 1, 1}, one, 0, false);
  advance(2);
  EXPECT_EQ(text("Text_RewardCoin"), "7");
  EXPECT_EQ(icons(), 3);
  UIManager::ConfirmWin_Reward("보상", "", {}, {11, 12, 13}, {false, false, false}, {1, 1, 1}, two, 0, false);
  advance(2);
  EXPECT_EQ(icons(), 3);  // the first one is still to be confirmed
  tap("Button_Confirm");
  advance(2);
  EXPECT_FALSE(shows("RewardCon"));
  EXPECT_EQ(icons(), 4);
  EXPECT_EQ(text("Text_Up", icon(0)), "7");
  EXPECT_EQ(control("Image_ItemIcon", icon(2))->spriteName, "ITEM11");
}

TEST_F(Rewards, ARewardWithoutAnythingIsConfirmedAtOnce) {
  UIManager::ConfirmWin_Reward("보상", "", hear("done"), {99}, {false}, {1}, enum_CostType::Coin, 0, 0);
  frames(5);
  EXPECT_EQ(heard, "done ");
  EXPECT_FALSE(shows("Text_MainTitle"));
}

TEST_F(Rewards, NoticesOfTheSiegeCountDown) {
  GameMain::SetServerTime(1'800'000'000);
  UIManager::ConfirmCastleProcess("공성", "", 1, hear("done"), "시작까지 ", 90);
  frames(5);
  const std::string first = text("_Text_CastleProcess");
  EXPECT_TRUE(first.starts_with("시작까지 <color=#ffff00>")) << first;
  EXPECT_TRUE(Taps::isUnseen(control("_Button_CastleClose")->object().screenRect().center())) << "it comes by itself";
  click("ClickConfirm");
  EXPECT_EQ(heard, "");
  tap("_Button_CastleClose");
  EXPECT_EQ(heard, "done ");
  UIManager::ConfirmCastleProcess("공성", "", 1, {}, "", 3725);
  frames(5);
  EXPECT_NE(text("_Text_CastleProcess").find("DateTime_Hour"), std::string::npos) << text("_Text_CastleProcess");
  // The next reward is an ordinary one again.
  UIManager::ConfirmWinOccupy_Reward("세금", "", hear("tax"), enum_CostType::Coin, 1000);
  advance(7);
  EXPECT_EQ(text("Text_OccupyRewardCoin"), "1,000");
  EXPECT_FALSE(shows("_Text_CastleProcess"));
  tap("Button_Confirm");
  EXPECT_EQ(heard, "done tax ");
}

TEST_F(Rewards, HowAnItemCameOutOfItsReinforcement) {
  const struct {
    int result, step;
    const char *title, *newStep;
  } cases[] = {{0, 2, "UI.UPGRADE.RESULT_SUCCESS", "<color=#4CFC4E>2</color>"},
               {107, 1, "UI.UPGRADE.RESULT_FAIL", "1"},
               {108, 0, "UI.UPGRADE.RESULT_DOWN", "<color=#FF0000>0</color>"},
               {109, 0, "UI.UPGRADE.RESULT_RESET", "0"}};
  const auto& row = *TextDataHolder::GetTextData_ItemInfo().find(15);
  for (auto& c : cases) {
    ItemLiveData_New item;
    item.index = 15;
    item.reinforcement = c.step;
    UIManager::ConfirmWin_UpgradeReward({}, item, row, 1, c.result);
    frames(5);
    EXPECT_EQ(text("_Text_Title"), c.title);
    EXPECT_EQ(text("_Text_NewStep"), c.newStep);
    EXPECT_EQ(shows("_ListItem_ItemStat0"), true);
    EXPECT_FALSE(shows("_ListItem_ItemStat1"));
  }
  UIManager::ConfirmWin_UpgradeReward(hear("seen"), std::nullopt, row, 1, 110);
  frames(5);
  EXPECT_EQ(text("_Text_Title"), "UI.UPGRADE.RESULT_DESTROY");
  EXPECT_FALSE(shows("_UpgradeStepCon"));
  tap("Button_Confirm");
  EXPECT_EQ(heard, "seen ");
}

TEST_F(Rewards, WhatMakesTheCharacterStrongerAddsUpWhileItIsShown) {
  using enum enum_StatRewardType;
  auto& sets = TextDataHolder::GetTextData_TransformCollectionInfo().m_dicTransformCollectionInfo;
  sets[1].dicTransformCollection_Stat[1] = 10;
  sets[2].dicTransformCollection_Stat[1] = 5;
  auto& season = TextDataHolder::GetTextData_SeasonMonsterDogam();
  for (int grade : {1, 2}) {
    const _TextData_SeasonMonsterDogam row{.iIndex = grade,
                                           .iSeasonNum = 1,
                                           .iGroupIndex = 7,
                                           .iGrade = grade,
                                           .iRewardType = 4,
                                           .list_iRewardData = {1},
                                           .list_iRewardValue = {grade * 10}};
    season.m_dicTextData_SeasonMonsterDogam[grade] = row;
    season.m_dic_SeasonGroup_Grade[int64_t(1) << 32 | 7].push_back(row);
  }
  const struct {
    enum_StatRewardType source;
    int index;
    const char* value;
  } results[] = {
      {TransformSujib, 1, "10"}, {TransformSujib, 2, "15"}, {SeasonMonsterDogam, 2, "10"}, {TransformSujib, 1, "10"}};
  for (auto& [source, index, value] : results) {
    UIManager::Confirm_Win_StatReward(source, index, 0);
    frames(5);
    EXPECT_EQ(text("Text_StatCount0"), std::string("+ ") + value);
    EXPECT_FALSE(shows("Obj_Stats1"));
  }
  UIManager::Confirm_Win_StatReward(ItemDogam, {1, 2, 3, 4, 5, 6, 7, 8}, std::vector(8, 1));
  frames(5);
  EXPECT_TRUE(shows("Obj_StatsLast"));
  click("CilckClose");
  EXPECT_FALSE(shows("Text_StatCount0"));
}

// --- while cards are drawn

struct DrawScreen : UICon {
  void Close() override {
    UICon::Close();
    UIManager::drawScreenClosed();
  }
};
struct StatWindow : UICon {
  static inline std::vector<int> stats, values;
};
struct Draws : Rewards {
  Draws() {
    StatWindow::stats.clear();
    TextDataHolder::GetTextData_TransformCollectionInfo()
        .m_dicTransformCollectionInfo[3]
        .dicTransformCollection_Stat[1] = 10;
    TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo[4].dicSinSuCollection_Stat[1] =
        5;
    ScreenDefinition<StatWindow>(enum_UICon::UICon_Confirm_StatReward, enum_WindowType::Small,
                                 enum_SortingLayer::UIHigh, 0);
  }
  void draw() {
    UIManager::Confirm_Gacha({}, GachaType{}, SummonType{}, FakeType{}, GoodsType_Shop{}, {}, 0, 0, 0, 0, 0);
    frames(6);
  }
  Attach<void(UICon&, Delegate_GachaReceive, GachaType, SummonType, FakeType, GoodsType_Shop, std::vector<int>, int,
              int, int, int, int)>
      opened{UIManager::openGacha.fill, [](UICon& window, auto...) { window.Open(); }};
  Attach<void(UICon&, enum_StatRewardType, std::vector<int>, std::vector<int>)> summed{
      UIManager::openStatRewards.fill,
      [](UICon&, enum_StatRewardType, std::vector<int> stats, std::vector<int> values) {
        StatWindow::stats = stats;
        StatWindow::values = values;
      }};
};

TEST_F(Draws, RewardsWaitAndThenComeOneAfterAnother) {
  ScreenDefinition<DrawScreen>(enum_UICon::UICon_Gacha, enum_WindowType::Full, enum_SortingLayer::UIMiddle, 0);
  draw();
  for (const char* name : {"first", "second"})
    UIManager::ConfirmWin_Reward(name, "", hear(name), {11}, {false}, {1}, UIManager::Costs{}, 5, false);
  UIManager::Confirm_Win_StatReward(enum_StatRewardType::TransformSujib, 3, 0);
  UIManager::Confirm_Win_StatReward(enum_StatRewardType::SinsuSujib, 4, 0);
  frames(5);
  EXPECT_FALSE(shows("Text_MainTitle"));
  EXPECT_TRUE(StatWindow::stats.empty());
  UIManager::UIClose(enum_UICon::UICon_Gacha);
  frames(6);
  EXPECT_EQ(StatWindow::stats, std::vector{1});
  EXPECT_EQ(StatWindow::values, std::vector{15});
  EXPECT_EQ(text("Text_MainTitle"), "first");
  tap("Button_Confirm");
  frames(6);
  EXPECT_EQ(text("Text_MainTitle"), "second");
  back();
  frames(6);
  EXPECT_FALSE(shows("Text_MainTitle"));
  EXPECT_EQ(heard, "first ");
}

TEST_F(Draws, ADrawWhoseScreenIsMissingHoldsNothingBack) {
  UIManager::define(enum_UICon::UICon_Gacha, {[](SceneObject&) -> UICon& { throw Failure("no such screen"); }, {}});
  draw();
  EXPECT_FALSE(UIManager::_bGachaUIOpen);
}
}  // namespace
