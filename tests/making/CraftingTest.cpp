#include "core/Capacity.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "features/crafting/UICon_Confirm_MakeResult.h"
#include "features/crafting/UICon_Make.h"
#include "features/itemdetail/OtherRooms.h"
#include "net/packets/Crafting.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "ui/framework/Gates.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
constexpr int iron = 601, jade = 604, herb = 603, meat = 610, riceCake = 801, oldSword = 101;
constexpr int sword = 1, steelSword = 9, soup = 4, potion = 3;  // recipes

class Crafting : public Field {
 public:
  Crafting() {
    GameMain::inventoryItems_New.clear();
    GameMain::money = 100'000;
    GameMain::inventoryCnt = 100;
    GameMain::SetInventoryLimitWeight();
  }
  void hold(int item, int count, int reinforcement = 0, ItemLock lock = ItemLock::UnLock) {
    const uint64_t unique = 500 + GameMain::inventoryItems_New.size();
    GameMain::inventoryItems_New.set(
        unique, {.index = item, .unique = unique, .qtx = count, .reinforcement = reinforcement, .itemLock = lock});
  }
  std::vector<int> materials() {
    const auto order = sent<CP_Make_Item>();
    return {order._i32MaterialIndex.begin(), order._i32MaterialIndex.end()};
  }
  UICon_Make& openOn(int item) {
    UIManager::showRecipeOf(item);
    frames(4);
    return *shown<UICon_Make>();
  }
};

TEST_F(Crafting, ARecipeIsMadeInThreeSecondsAndTellsWhatCameOfIt) {
  hold(iron, 25);
  hold(jade, 9);
  UICon_Make& screen = open<UICon_Make>();
  EXPECT_EQ(screen.infinitScroll.chosen(), sword);  // it can be made: before better ones that can't
  EXPECT_EQ(text("Text_Name", in<MakeMaterial>()), "25/10");
  click("Plus", 10);
  EXPECT_EQ(text("Text_Value"), "2");  // the iron is enough for no more
  EXPECT_EQ(text("Text_Goods"), "2,000");
  tap("Btn_Before");
  advance(2.8);
  EXPECT_EQ(sentCount<CP_Make_Item>(), 0);
  advance(0.4);
  EXPECT_EQ(sent<CP_Make_Item>().iCount, 2);
  EXPECT_EQ(materials(), (std::vector{iron, jade, 0, 0, 0, 0}));
  receive(SP_Make_Item{.iIndex = sword, ._i32FailCount = 1, ._i32PerpectCount = 1});
  EXPECT_TRUE(shows("_MakeHuseSuccessEff"));
  advance(1.2);
  EXPECT_TRUE(shown<UICon_Confirm_MakeResult>());
  EXPECT_EQ(text("Text_Result", in<MakeResult>()), "대성공");
  EXPECT_EQ(text("Text_Count", in<MakeResult>()), " x 1");
  back();
  EXPECT_EQ(text("Text_Value"), "1");
  EXPECT_FALSE(shows("_MakeDelayCon"));
}

TEST_F(Crafting, NothingLeavesBeforeTheOrderAndNoAnswerHoldsThePlayer) {
  hold(herb, 10);
  openOn(301);
  tap("Btn_Before");
  advance(2);
  click("ClickMakeCancel");
  advance(3);
  EXPECT_EQ(sentCount<CP_Make_Item>(), 0);

  tap("Btn_Before");
  frames(2);
  click("DelayEndCall");
  frames(2);
  EXPECT_EQ(sentCount<CP_Make_Item>(), 1);
  receive(SP_Make_Item{.iResult = 138, .iIndex = potion});
  frames(2);
  EXPECT_FALSE(shows("_MakeDelayCon"));

  tap("Btn_Before");
  advance(1);
  UIManager::UIClose(enum_UICon::UICon_Make);
  advance(3);
  EXPECT_EQ(sentCount<CP_Make_Item>(), 1);
}

TEST_F(Crafting, OnlyWhatMayBeGivenAwayCounts) {
  hold(iron, 100);
  hold(oldSword, 1, 3);
  hold(oldSword, 1, 3, ItemLock::Lock);
  hold(oldSword, 1, 5);
  const crafting::Recipe& recipe = *crafting::recipe(steelSword);
  EXPECT_EQ(crafting::enoughFor(crafting::material(recipe, 0, oldSword)), 1);
  GameMain::wear(501, ItemEquipPos_New::ITEM_POS_WEAPON);
  EXPECT_FALSE(crafting::canMake(recipe));
}

TEST_F(Crafting, AnotherMaterialServesWhereTheFirstLacks) {
  hold(riceCake, 3);
  hold(meat, 3);
  UICon_Make& screen = openOn(802);
  EXPECT_EQ(text("Text_Title"), "요리");
  EXPECT_EQ(screen.Material_List[0].ItemIcon->index, riceCake);
  hold(herb, 3);
  tap("Btn_TempMaterial");
  frames(4);
  click("ClickListItem", 0, row(1, in<UICon_MiniInven>()));
  tap("_Button_Confirm");
  EXPECT_EQ(screen.Material_List[0].ItemIcon->index, herb);
  tap("Btn_Before");
  advance(3.2);
  EXPECT_EQ(materials(), (std::vector{herb, meat, 0, 0, 0, 0}));
  GameMain::inventoryItems_New.erase(502);  // the herbs are used up
  receive(SP_Make_Item{.iIndex = soup, ._i32SuccessCount = 3});
  advance(1.2);
  back();
  EXPECT_EQ(screen.Material_List[0].ItemIcon->index, riceCake);
}

TEST_F(Crafting, DishesStandInOneListAndThePlayerChooses) {
  open<UICon_Make>();  // what was chosen in the workshop doesn't come along
  UIManager::UIOpen(enum_UICon::UICon_Make, int(MakeType::Cook));
  frames(4);
  UICon_Make& screen = *shown<UICon_Make>();
  click("ClickMainTab", 0);  // in the kitchen the tabs lead nowhere
  EXPECT_EQ(text("Text_ItemName"), "");
  ASSERT_TRUE(screen.infinitScroll.row(1)) << "soup and rice cakes";
  screen.infinitScroll.row(1)->ClickItem();
  EXPECT_NE(text("Text_ItemName"), "");
}

TEST_F(Crafting, AMaterialLeadsToItsOwnRecipeAndToTheMarket) {
  UICon_Make& screen = openOn(121);
  ASSERT_EQ(screen.infinitScroll.chosen(), steelSword);
  tap("Material_List0");
  tap("_Image_MakeIcon");
  EXPECT_EQ(screen.infinitScroll.chosen(), sword);
  tap("Material_List0");
  tap("_Image_ExchageIcon");
  EXPECT_EQ(sent<CP_UI_OPEN>().i32UINumber, int(enum_UICon::UICon_Exchange));
}

TEST_F(Crafting, TooLittleMoneyOrRoomSwitchesTheButtonOff) {
  hold(herb, 10);
  UICon_Make& screen = openOn(301);
  EXPECT_TRUE(screen.Btn_Before.touchable());
  GameMain::money = 39;
  click("Plus", 1);
  EXPECT_EQ(text("Text_Value"), "2");
  EXPECT_FALSE(screen.Btn_Before.touchable());
  receive(SP_Money{.i64Money = 1000});
  EXPECT_TRUE(screen.Btn_Before.touchable()) << "he hunts on while it is open";
  GameMain::inventoryLimitWeight = 1;
  screen.ValueUpdate(1);
  EXPECT_FALSE(screen.Btn_Before.touchable());
  EXPECT_EQ(lastToast(), "가방이 무거워 만들 수 없습니다.");
}

TEST_F(Crafting, TheServerClosesEitherHalf) {
  UIManager::Emergency_Block_UI(SP_UI_HIDE_FLAG::Cook, 0);
  UIManager::UIOpen(enum_UICon::UICon_Make, int(MakeType::Cook));
  frames(4);
  EXPECT_FALSE(shown<UICon_Make>());
  UIManager::UIOpen(enum_UICon::UICon_Make, int(MakeType::Equipment));
  frames(4);
  EXPECT_TRUE(shown<UICon_Make>());
}
}  // namespace
