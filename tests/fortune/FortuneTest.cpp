// The player draws fortune cards, keeps some, and confirms those that belong together.
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Wallet.h"
#include "features/fortune/UICon_ConfirmWin_FortuneAllSet.h"
#include "features/fortune/UICon_Confirm_FortunePreset.h"
#include "features/fortune/UICon_Fortune.h"
#include "support/Field.h"
#include "ui/services/SmallServices.h"

namespace {
constexpr int stone = 30058, red = 1, green = 2;

struct Fortune : Field {
  SP_FORTUNE cards;
  Fortune() {
    own(50);
    cards.stFortuneList[1]._bLock = cards.stFortuneList[2]._bLock = true;
    UIManager::SetConfirmCheck("ConfirmFortuneInsert", true);
  }
  static void own(int stones) {
    GameMain::inventoryItems_New.set(7,
                                     ItemLiveData_New::from({.iIndex = stone, ._ui32Count = stones, .i64unique = 7}));
  }
  // Rows of the first tab's options: three for each colour.
  void put(int step, std::array<int, 3> colors, int lockedSlot = -1, bool confirmed = false) {
    stFortuneStep& its = cards.stFortuneList[0].stTab[0].stStep[size_t(step)];
    its._bIsActive = confirmed;
    for (size_t slot = 0; slot < 3; ++slot) {
      its._i32DataIndex[slot] = colors[slot] * 3 - 2;
      its._i32TypeIndex[slot] = colors[slot];
      its._i32OptionIndex[slot] = 1;
      its._i32OptionValue[slot] = 5;
      its._i32OptionLock[slot] = int(slot) == lockedSlot;
    }
  }
  void tell(int request, int result = 0) {
    cards.i32RequestType = request;
    cards.i32Result = result;
    receive(cards);
  }
  UICon_Fortune& visit() {
    UIManager::UIOpen(enum_UICon::UICon_Fortune);
    frames(4);
    EXPECT_FALSE(shown<UICon_Fortune>()) << "the cards come first";
    EXPECT_EQ(sent<CP_FORTUNE>().i32RequestType, fortune::UIOpen);
    tell(fortune::UIOpen);
    frames(2);
    forgetSent();
    return *shown<UICon_Fortune>();
  }
  bool can(const char* button) const { return control(button)->touchable; }
};

TEST_F(Fortune, ADrawIsPaidByItsLocksAndThreeOfAColourCanBeConfirmed) {
  put(0, {red, green, red}, 0);
  visit();
  EXPECT_EQ(text("_Text_UserCostCnt"), "50/2");
  EXPECT_FALSE(can("_Button_OK"));
  tap("_Button_Insert");
  EXPECT_EQ(sent<CP_FORTUNE>().i64UseItemUnique, 7);
  put(0, {red, red, green}, 0);
  tell(fortune::Insert);
  frames(2);
  tap("_Button_Insert");
  EXPECT_EQ(sentCount<CP_FORTUNE>(), 2) << "he needn't wait between his draws";
  put(0, {red, red, red}, 0);
  tell(fortune::Insert);
  frames(2);
  EXPECT_TRUE(shows("Eff_SetSuccess"));
  EXPECT_FALSE(can("_Button_Insert")) << "he is to see it";
  advance(2);
  EXPECT_TRUE(can("_Button_Insert"));
  tap("_Button_OK");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_FORTUNE>().i32RequestType, fortune::Confirmed);
  put(0, {red, red, red}, -1, true);
  tell(fortune::Confirmed);
  EXPECT_TRUE(shows("_Button_Reset"));
  EXPECT_FALSE(shows("_Button_Insert"));
  EXPECT_TRUE(GameMain::_bFortuneConfirm);
}

TEST_F(Fortune, WordsOnThreeOfAColourDontFollowToOtherOptions) {
  put(0, {red, red, green}, 0);
  auto& screen = visit();
  tap("_Button_Insert");
  put(0, {red, red, red}, 0);
  tell(fortune::Insert);
  frames(2);
  ASSERT_TRUE(shows("Eff_SetSuccess"));
  screen.ClickMainTab(1);
  EXPECT_FALSE(shows("Eff_SetSuccess"));
}

TEST_F(Fortune, TheAutomaticDrawEndsWithTheLockedColourOrARefusal) {
  put(0, {red, green, green}, 0);
  visit();
  const auto begin = [&] {
    tap("_Button_Auto");
    frames(4);
    tap("Button_Confirm");
    frames(2);
    EXPECT_EQ(text("_Text_Auto"), tr("UI.ConFirm.Cancel"));
  };
  begin();
  for (int draw = 1; draw <= 3; ++draw) {
    EXPECT_EQ(sentCount<CP_FORTUNE>(), draw);
    if (draw == 3) put(0, {red, green, red}, 0);
    tell(fortune::Insert);
    advance(0.7);
  }
  EXPECT_EQ(sentCount<CP_FORTUNE>(), 3);
  EXPECT_TRUE(Log::has("toast: " + tr("UI.FORTUNE.AUTO_STOP_SUCCESS")));
  EXPECT_EQ(text("_Text_Auto"), tr("UI.FORTUNE.AUTO_TRANSLATE"));

  put(0, {red, green, green}, 0);
  forgetSent();
  begin();
  tell(fortune::Insert, 475);
  advance(2);
  EXPECT_EQ(sentCount<CP_FORTUNE>(), 1);
  EXPECT_EQ(text("_Text_Auto"), tr("UI.FORTUNE.AUTO_TRANSLATE"));
}

TEST_F(Fortune, WithoutEnoughStonesNothingIsSent) {
  put(0, {red, green, green});
  own(0);
  visit();
  tap("_Button_Insert");
  EXPECT_EQ(sentInAll(), 0u);
  EXPECT_TRUE(Log::has("toast: " + tr("UI.FORTUNE_INSERT.COST_CNT_ERROR")));
}

TEST_F(Fortune, ALockFollowsTheServer) {
  put(0, {red, green, green});
  UICon_Fortune& screen = visit();
  screen._ListItem_FortuneOption[1].LockOption();
  EXPECT_EQ(sent<CP_FORTUNE_LOCK>().i32OptionIndex, 1);
  receive(SP_FORTUNE_LOCK{.i32OptionIndex = 1});
  EXPECT_TRUE(fortune::optionsOf(0, 0)[1].bLock);
  receive(SP_FORTUNE_LOCK{.i32Result = 467, .i32OptionIndex = 1});
  receive(SP_FORTUNE_LOCK{.i32OptionIndex = -1});
  receive(SP_FORTUNE_LOCK{.i32TabIndex = 9});
  EXPECT_TRUE(fortune::optionsOf(0, 0)[1].bLock);
}

TEST_F(Fortune, ConfirmedStepsOfAColourMakeASet) {
  for (int step : {0, 1}) put(step, {red, red, red}, -1, true);
  UICon_Fortune& screen = visit();
  EXPECT_NE(text("_Text_Title", {&screen._ListItem_FortuneSetEff[0].object()}).find("불꽃의 인연"), std::string::npos);
  EXPECT_FALSE(screen._ListItem_FortuneSetEff[1].activeSelf());
  click("ClickAllSet");
  frames(4);
  auto& all = *shown<UICon_ConfirmWin_FortuneAllSet>();
  const auto brightness = [&] { return all._ListItem_FortuneAllSet[0].Text_SetName.textColor().r; };
  const float bright = brightness();
  all.ClickSubTab(1);
  EXPECT_LT(brightness(), bright);
}

TEST_F(Fortune, PagesAreBoughtChosenAndTiedToTheEquipment) {
  UICon_Fortune& screen = visit();
  screen._ListItem_FortunePreset[0].ClickPresetButton();
  EXPECT_EQ(sentInAll(), 0u) << "it is in use";
  for (const int coins : {15'000, 50'000}) {
    GameMain::money = coins;
    screen._ListItem_FortunePreset[2].ClickPresetButton();
    frames(4);
    EXPECT_EQ(can("Button_Confirm"), coins == 50'000) << "it costs as much";
  }
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_FORTUNE>().i32RequestType, fortune::PresetAdd);
  cards.stFortuneList[2]._bLock = false;
  tell(fortune::PresetAdd);
  screen._ListItem_FortunePreset[2].ClickPresetButton();
  EXPECT_EQ(sent<CP_FORTUNE>().i32RequestType, fortune::PresetChange);
  tell(fortune::PresetChange);

  PlayData::_iPresetCount = 2;
  click("Click_PresetApplyButton");
  frames(4);
  receive(SP_FORTUNE_PRESET_INFO{._i32FortunePreset = {{0, 0, 0, 0, 0, 1}}});  // that page isn't open
  auto& window = *shown<UICon_Confirm_FortunePreset>();
  EXPECT_FALSE(window._MainTab[2].activeSelf());
  window._DropDown_FortunePreset[1].value(1);
  window.ClickMainTab(1);
  window._DropDown_FortunePreset[0].value(1);
  window.Click_PresetApplyButton();
  const auto asked = sent<CP_FORTUNE_PRESET>()._i32FortunePreset;
  EXPECT_EQ(std::vector<int>(asked.begin(), asked.end()), (std::vector<int>{0, 2, 0, 2, 0, 0}));
  receive(SP_FORTUNE_PRESET{._i32FortunePreset = asked});
  EXPECT_FALSE(shown<UICon_Confirm_FortunePreset>());
}
}  // namespace
