#include "core/Items.h"
#include "core/Wallet.h"
#include "features/alchemy/Alchemy.h"
#include "features/alchemy/UICon_Alchemy.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "net/packets/Crafting.h"
#include "support/Field.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"

namespace {
constexpr int essence = 541, hat = 201, shoes = 224, helmet = 231, beltWithoutPlace = 214;  // of grade 1, 2, 3

class Alchemy : public Field {
 public:
  Alchemy() {
    GameMain::inventoryItems_New.clear();
    GameMain::money = 10'000;
  }
  uint64_t hold(int item, int reinforcement = 0, bool bound = false) {
    const uint64_t unique = 500 + GameMain::inventoryItems_New.size();
    GameMain::inventoryItems_New.set(
        unique, {.index = item, .unique = unique, .qtx = 1, .boundType = bound, .reinforcement = reinforcement});
    return unique;
  }
  UICon_Alchemy& openJar(SP_ALCHEMY_ITEM_LIST jar = {}) {
    UIManager::UIOpen(enum_UICon::UICon_Alchemy);
    frames(4);
    EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i32RequestType, int(AlchemyRequest::Open));
    EXPECT_FALSE(shown<UICon_Alchemy>());
    receive(jar);
    return *shown<UICon_Alchemy>();
  }
  // Puts three pieces of the wanted grades and two others into the jar.
  void fillJar() {
    for (int piece : {shoes, shoes, helmet, hat, hat}) hold(piece);
    hold(essence);
    openJar();
    for (int i = 0; i < 5; ++i) put(0);
  }
  void put(int place) { click("ClickListItem", 0, row(place)); }
  SP_ALCHEMY_ITEM_LIST drawn(AlchemyRequest type) {
    return {.i32RequestType = int(type), .i32ItemList = {{221, 222, 224, 231, 232}}};
  }
};

TEST_F(Alchemy, ExplainsItself) {
  openJar();
  click("ClickExplanation");
  frames(4);
  EXPECT_NE(text("m_Text_Explain").find("항아리"), std::string::npos);
  back();
  EXPECT_FALSE(shows("m_Text_Explain"));
  EXPECT_TRUE(shown<UICon_Alchemy>());
}

TEST_F(Alchemy, FivePiecesBecomeOne) {
  fillJar();
  UICon_Alchemy& screen = *shown<UICon_Alchemy>();
  EXPECT_FALSE(control("Button_Alchemy")->touchable);
  tap("Button_Confirm");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i32RequestType, int(AlchemyRequest::FirstDraw));
  EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i64UseItemUnique, 505u);
  receive(drawn(AlchemyRequest::FirstDraw));
  advance(1);
  EXPECT_EQ(screen.ListItem_AlchemyExpectation[4]._ItemIcon->index, 232);

  tap("Button_Alchemy");
  frames(4);
  click("Click_RightBtn");
  advance(1);
  EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i32RequestType, int(AlchemyRequest::FirstDraw));
  advance(1);
  EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i32RequestType, int(AlchemyRequest::Perform));
  receive(SP_ALCHEMY_ITEM{.i32ItemIndex = 222});
  frames(4);
  EXPECT_TRUE(shown<UICon_Gacha>());
  EXPECT_FALSE(screen.ListItem_AlchemyMatter[0]._ItemIcon->activeSelf());
}

TEST_F(Alchemy, ARefusedDrawLeavesTheMaterialsFree) {
  fillJar();
  tap("Button_Confirm");
  frames(4);
  tap("RightBtn");
  SP_ALCHEMY_ITEM_LIST refusal = drawn(AlchemyRequest::FirstDraw);
  refusal.i32Result = 499;
  receive(refusal);
  UICon_Alchemy& screen = *shown<UICon_Alchemy>();
  EXPECT_TRUE(shows("Button_Confirm"));
  click("ClickListItem", 0, {&screen.ListItem_AlchemyMatter[0].object()});
  EXPECT_EQ(screen._InfinitScroll->DataCnt, 1);
}

TEST_F(Alchemy, OnlySpareEquipmentThatIsWorthSomethingGoesIn) {
  hold(hat);
  hold(hat, 0, true);
  hold(beltWithoutPlace);
  hold(essence);
  GameMain::wear(hold(shoes), ItemEquipPos_New::ITEM_POS_SHOES);
  EXPECT_EQ(openJar()._InfinitScroll->DataCnt, 1);
}

TEST_F(Alchemy, PlacesAreKeptForTheGradesThatTheJarWants) {  // two of grade 2 and one of grade 3
  for (int i = 0; i < 3; ++i) hold(hat);
  hold(shoes);
  UICon_Alchemy& screen = openJar();
  for (int i = 0; i < 2; ++i) put(1);
  put(1);  // the third of grade 1 takes a place that grade 2 needs
  frames(4);
  EXPECT_EQ(screen._InfinitScroll->DataCnt, 2);
  EXPECT_NE(text("Text_Content1").find("재료를 더 넣어야 합니다"), std::string::npos);
}

TEST_F(Alchemy, PreciousPiecesAreAskedAbout) {
  hold(hat, 3);
  UICon_Alchemy& screen = openJar();
  put(0);
  frames(4);
  EXPECT_EQ(screen._InfinitScroll->DataCnt, 1);
  click("Click_RightBtn");
  EXPECT_EQ(screen._InfinitScroll->DataCnt, 0);
}

TEST_F(Alchemy, WhatTheServersJarHoldsIsThereAgain) {
  SP_ALCHEMY_ITEM_LIST jar = drawn(AlchemyRequest::Open);
  for (size_t i = 0; i < 5; ++i) jar.MatterItemList[i] = {.iIndex = helmet, .i64unique = 900 + i};
  openJar(jar);
  EXPECT_TRUE(control("Button_Alchemy")->touchable);
  tap("Button_Reset");
  frames(4);
  tap("Button_Confirm", in<UICon_ConfirmWin_Cost>());
  EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i32RequestType, int(AlchemyRequest::DrawAnew));
  EXPECT_EQ(sent<CP_ALCHEMY_ITEM>().i64ItemUnique[4], 904u);
}
}  // namespace
