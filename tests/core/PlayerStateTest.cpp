#include "SomeCharacter.h"
#include "core/Castles.h"
#include "core/FieldHooks.h"
#include "core/Growth.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "support/Toasts.h"

namespace {
class PlayerStateTest : public testing::Test {
 protected:
  void SetUp() override {
    resetStates(Life::Run);
    Log::forget();
  }
};

TEST_F(PlayerStateTest, ANewCharacterStartsWithTheKnownLimits) {
  GameMain::inventoryCnt = 7;
  GameMain::rubies = 9;
  GameMain::iTax_Local = 30;
  resetStates(Life::Character);
  EXPECT_EQ(GameMain::inventoryLimitWeight, 24000);
  EXPECT_EQ(GameMain::inventoryCnt, 120);
  EXPECT_EQ(GameMain::wherehouseCnt, 20);
  EXPECT_EQ(GameMain::rubies, 0);
  EXPECT_EQ(GameMain::iTax_Local, 1);
  EXPECT_TRUE(GameMain::bCampTimeRemain);
}

TEST_F(PlayerStateTest, OneValueAnswersToBothItsNames) {
  GameMain::rubies = 5;
  GameMain::inventoryItems_New[3].qtx = 2;
  EXPECT_EQ(GameMain::rubies, 5);
  EXPECT_EQ(GameMain::inventoryItems_New.at(3).qtx, 2);
}

TEST_F(PlayerStateTest, FunctionsOfTheOtherKindOfServerAreRefused) {
  EXPECT_FALSE(GameMain::WorldFuncNotAllowed(false));
  EXPECT_TRUE(toasts().empty());
  EXPECT_TRUE(GameMain::WorldFuncNotAllowed(true));
  GameMain::WorldTeam = -1;
  EXPECT_TRUE(GameMain::IsWorldServer);
  EXPECT_FALSE(GameMain::WorldFuncNotAllowed(true));
  EXPECT_TRUE(GameMain::WorldFuncNotAllowed(false));
  EXPECT_EQ(toasts(), (std::vector<std::string>{"UI.WORLDMAP.ERROR.MSG.1", "UI.WORLDMAP.ERROR.MSG.2"}));
}

TEST_F(PlayerStateTest, SomeValuesStandOnTheCharacter) {
  GameMain::bPkMode = true;
  EXPECT_FALSE(GameMain::bPkMode) << "there is no character yet";
  EXPECT_EQ(GameMain::Tendency, 0);
  static SomeCharacter me;
  const Attach character(field::GetMyPC, []() -> FieldCharacter* { return &me; });
  GameMain::bPkMode = true;
  GameMain::Tendency = -20;
  EXPECT_TRUE(me.pkMode_);
  EXPECT_EQ(GameMain::Tendency, -20);
}

TEST_F(PlayerStateTest, AQuickSlotKeepsWhatItHasWhenTheNewThingDoesntExist) {
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.set(100, {});
  QuickSlot_Info slot;
  EXPECT_TRUE(slot.RegistItem(77, 1, 100));
  EXPECT_FALSE(slot.RegistItem(78, 1, 101));
  EXPECT_FALSE(slot.RegistSkill(5, 0));
  EXPECT_EQ(slot.iType, 1);
  EXPECT_EQ(slot.dwItem_Unique, 77u);
}

TEST_F(PlayerStateTest, AnAwakeningInUseEndsAtAFixedTime) {
  GameMain::str_AwakeRemainTime time{._i32RemainSecond = 60};
  time.SetStartRemainTime(1000);
  EXPECT_EQ(time.GetRealEndTimeStamp(), 1060u);
}
}  // namespace
