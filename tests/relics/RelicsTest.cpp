#include "core/AddedEffects.h"
#include "core/Growth.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "engine/ui/Taps.h"
#include "features/relics/UICon_Relics.h"
#include "net/packets/Relics.h"
#include "support/Field.h"
#include "support/Touch.h"

namespace {
constexpr int bell = 1, firstPart = 11, secondPart = 12, lastPart = 15;

class Relics : public Field {
 public:
  Relics() {
    receive(SP_RELICS_STRENGTH{.i32RelicsStrength = 500});
    give(601, 50);
    setLevel(20);
    open<UICon_Relics>();
    frames(2);
  }
  static void give(int item, int count) {
    const uint64_t unique = 9000 + uint64_t(item);
    GameMain::inventoryItems_New.set(unique, {});
    GameMain::inventoryItems_New[unique].unique = unique;
    GameMain::inventoryItems_New[unique].index = item;
    GameMain::inventoryItems_New[unique].qtx = count;
  }
  void answer(int part, int grade, int result = 0) {
    receive(SP_RELICS_OPEN{.i32Result = result, .i32RelicsIndex = part, .i32RelicsStep = grade});
  }
  void touch(InputPhase phase) {  // "auto", or "stop"
    const Vec2 at = control("AutoOpenBtn")->object().screenRect().center();
    feedTouch(phase, at);
    frame();
  }
  void confirm() {
    frames(4);
    tap("RightBtn");
  }
};

TEST_F(Relics, APartIsRestoredAndCountsAtOnce) {
  EXPECT_EQ(text("Text_BtnRestore"), "복원");
  tap("OpenBtn");
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 0);
  confirm();
  EXPECT_EQ(sent<CP_RELICS_OPEN>().i32RelicsIndex, firstPart);
  EXPECT_EQ(sent<CP_RELICS_OPEN>().i32MaterialIndex, 601);
  answer(firstPart, 1);
  EXPECT_EQ(relics::grade(firstPart), 1);
  EXPECT_FALSE(growthText(enum_AddEffectType::RelicBuff).empty());
  advance(1);
  EXPECT_EQ(text("Text_Progress"), "(1/5)");
}

TEST_F(Relics, ByItselfItTriesOnUntilAllIsRestored) {
  click("ClickSkipBtn");
  tap("AutoOpenBtn");
  EXPECT_EQ(text("Text_BtnAutoRestore"), "중지");
  answer(firstPart, 0, 545);
  advance(1);
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 2);
  for (int part = firstPart; part <= lastPart; ++part) {
    EXPECT_EQ(sent<CP_RELICS_OPEN>().i32RelicsIndex, part);
    answer(part, 1);
    advance(1);
  }
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 6);
  EXPECT_EQ(relics::restored(bell), 5);
  EXPECT_FALSE(shows("Obj_Block"));
}

TEST_F(Relics, AStoppedRunCountsTheAttemptThatIsOutAndNoMore) {
  click("ClickSkipBtn");
  tap("AutoOpenBtn");
  answer(firstPart, 1);
  tap("AutoOpenBtn");
  advance(2);
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 1);
  EXPECT_EQ(relics::grade(firstPart), 1);
}

TEST_F(Relics, ARunIsStoppedWhileItsAnswerIsOnTheWayAfterTheFirst) {
  const auto stop = [this] { touch(InputPhase::Began), touch(InputPhase::Ended); };
  click("ClickSkipBtn");
  for (int taps = 0; taps < 2; ++taps) stop();  // it begins, and one too many
  EXPECT_EQ(text("Text_BtnAutoRestore"), "중지");
  EXPECT_TRUE(UIManager::busyOverlayShown());
  advance(0.5);
  stop();
  answer(firstPart, 1);
  advance(1.5);
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 2);
  touch(InputPhase::Began);
  answer(secondPart, 1);
  touch(InputPhase::Ended);
  advance(3);
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 2);
}

TEST_F(Relics, APartIsImprovedUntilItFailsOnce) {
  for (const int part : {firstPart, secondPart}) answer(part, 1);
  known<UICon_Relics>()->SelectRelic(secondPart);
  tap("AutoOpenBtn");
  confirm();
  answer(secondPart, 1);
  advance(1);
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 2);
  answer(secondPart, 0, 545);
  for (int i = 0; i < 60 && shows("Obj_Block"); ++i) frame();
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 2);
  EXPECT_FALSE(shows("Obj_Block"));
  EXPECT_TRUE(Taps::isUnseen(control("AutoOpenBtn")->object().screenRect().center())) << "he may be about to stop it";
}

TEST_F(Relics, WhoStopsARunReadsWhatItHasBrought) {
  tap("AutoOpenBtn");
  confirm();
  EXPECT_FALSE(control("Btn_Close")->touchable);
  answer(firstPart, 1);
  advance(1);
  answer(secondPart, 1);
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_StatReward));
  tap("AutoOpenBtn");
  frames(4);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_StatReward));
  EXPECT_TRUE(control("Btn_Close")->touchable);
}

TEST_F(Relics, WhoLeavesDuringARunReadsItToo) {
  tap("AutoOpenBtn");
  confirm();
  answer(firstPart, 1);
  advance(1);
  UIManager::UIClose(enum_UICon::UICon_Relics);
  frames(4);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_StatReward));
}

TEST_F(Relics, WhatStopsARunStaysInSight) {
  click("ClickSkipBtn");
  tap("AutoOpenBtn");
  click("ClickCollectionEffCon");
  EXPECT_TRUE(shows("AutoOpenBtn"));
}

TEST_F(Relics, AnotherRequestsAnswerDoesntEndTheRun) {
  click("ClickSkipBtn");
  tap("AutoOpenBtn");
  receive(SP_RELIC_HUNNAP{.iResult = 541});
  advance(0.5);
  answer(firstPart, 1);
  advance(1);
  EXPECT_EQ(sent<CP_RELICS_OPEN>().i32RelicsIndex, secondPart);
}

TEST_F(Relics, AnAnswerThatNeverComesKeepsNobodyWaiting) {
  click("ClickSkipBtn");
  tap("AutoOpenBtn");
  EXPECT_TRUE(shows("Obj_Block"));
  UIManager::UILock_Off();  // the client has given up
  advance(3.1);
  EXPECT_FALSE(shows("Obj_Block"));
  tap("OpenBtn");
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 2);
}

TEST_F(Relics, WhatComesAfterTheScreenClosedStillCounts) {
  click("ClickSkipBtn");
  tap("OpenBtn");
  UIManager::UIClose(enum_UICon::UICon_Relics);
  answer(firstPart, 1);
  EXPECT_EQ(relics::grade(firstPart), 1);
  open<UICon_Relics>();
  EXPECT_FALSE(shows("Obj_Block"));
  tap("OpenBtn");
  EXPECT_EQ(sent<CP_RELICS_OPEN>().i32RelicsIndex, secondPart);
}

TEST_F(Relics, TheServersListReplacesAllThatWasKnown) {
  answer(firstPart, 1);
  SP_RELICS_LIST list;
  list.i32RelicsIndexList[0] = bell;
  list.i64RelicsList[0] = 0b1101 << 2 | int64_t(1) << 40;  // the second at 1, the third at 3
  list.i32RelicsIndexList[1] = 77;                         // nobody knows it
  receive(list);
  EXPECT_EQ(relics::grade(firstPart), 0);
  EXPECT_EQ(relics::grade(secondPart), 1);
  EXPECT_EQ(relics::grade(13), 3);
  EXPECT_EQ(relics::restored(bell), 2);
}

TEST_F(Relics, HoweverManyPartsARelicHasEachCanBeTapped) {
  auto& all = TextDataHolder::GetTextData_RelicPartsInfo();
  std::vector<const relics::Part*>& parts = all.m_dicRelicPartsMapping[bell];
  const auto usual = parts;
  for (const auto& [index, part] : all.m_dicTextData_RelicPartsInfo)
    if (part.iRelic_Index != bell && parts.size() < relics::mostParts) parts.push_back(&part);
  ASSERT_EQ(parts.size(), relics::mostParts);
  for (const size_t count : {parts.size(), usual.size()}) {
    parts.resize(count);
    relics::changed.tell();
    frame();
    for (size_t i = 0; i < count; ++i) tap("RelicIcons" + std::to_string(i));
    EXPECT_EQ(shows("RelicIcons15"), count == relics::mostParts);
  }
  parts = usual;
}

TEST_F(Relics, TooLittleEnergyOrMaterialStopsTheButtons) {
  EXPECT_TRUE(control("OpenBtn")->touchable);
  receive(SP_RELICS_STRENGTH{.i32RelicsStrength = 1});
  EXPECT_FALSE(control("OpenBtn")->touchable);
  receive(SP_RELICS_STRENGTH{.i32RelicsStrength = 500});
  EXPECT_TRUE(control("OpenBtn")->touchable);
  known<UICon_Relics>()->SelectRelic(secondPart);
  EXPECT_FALSE(control("OpenBtn")->touchable);  // the first comes first
}

TEST_F(Relics, WhatCantBeImprovedOffersNoWayBackToAPart) {
  click("ClickCollectionEffCon");
  EXPECT_TRUE(shows("ExitButton"));
  for (int part = firstPart; part <= lastPart; ++part) answer(part, relics::grades(*relics::part(part)));
  open<UICon_Relics>();
  EXPECT_TRUE(shows("Text_TotalEff"));
  EXPECT_FALSE(shows("ExitButton"));
}

TEST_F(Relics, ALowLevelKeepsARelicLocked) {
  setLevel(1);
  click("ClickSubTab", 1);
  EXPECT_EQ(text("Text_NeedLevel"), "레벨 제한 10");
  EXPECT_FALSE(shows("OpenBtn"));
  EXPECT_FALSE(shows("Img_Selected"));
}

TEST_F(Relics, TributesAreTheirOwnersUntilTheServerHasTakenThem) {
  constexpr int meat = 1, bones = 2;
  GameMain::money = 1000;
  receive(SP_HUNNAP{.iHunnapIndex = meat, .iHunnapCount = 8});
  receive(SP_HUNNAP{.iHunnapIndex = bones, .iHunnapCount = 2});
  click("ClickOblation");
  frames(2);
  auto& altar = *known<UICon_Relics>()->OblationCon;
  altar.SetSelectTribute(bones);
  for (int i = 0; i < 3; ++i) altar.SetSelectTribute(bones);  // he has only two
  EXPECT_EQ(text("OblationResultText"), "6");
  altar.OlblationListItemClick(0);
  EXPECT_EQ(text("OblationResultText"), "3");
  click("AutoResistClick");
  EXPECT_EQ(text("OblationResultText"), "22");
  EXPECT_EQ(text("OblationCostText"), "60");
  tap("OblationButton");
  EXPECT_EQ(sent<CP_RELIC_HUNNAP>().iMaterialIndex[0], meat);
  EXPECT_EQ(sent<CP_RELIC_HUNNAP>().iMaterialCount[0], 8);
  receive(SP_RELIC_HUNNAP{.iResult = 46});
  EXPECT_EQ(relics::heldOf(meat), 8);
  tap("OblationButton");
  receive(SP_RELIC_HUNNAP{});
  EXPECT_EQ(relics::heldOf(meat), 0);
  EXPECT_EQ(text("OblationResultText"), "0");
  receive(SP_HUNNAP{.iHunnapIndex = meat, .iHunnapCount = 15000});
  frames(2);
  EXPECT_EQ(altar.TributeList.row(0)->TributeIcon->Text_Up.text(), "15000") << "to the last one";
}
}  // namespace
