// The older screens of beasts and draws: each opens, tells what it must, and does what it says.
#include "OlderScreens.h"
#include "core/Beasts.h"
#include "core/Growth.h"
#include "data/items/TextData_ItemInfo.h"
#include "devtools/Finger.h"
#include "engine/ui/Pointer.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/draws/older/RandomResultUIContainer.h"
#include "features/draws/older/UICon_Confirm_Gacha.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"
#include "net/packets/Social.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
constexpr int wolf = 5, boar = 6, tortoise = 4;

struct OlderCompanions : OlderScreens {
  OlderCompanions() {
    SP_SinSu_List list;
    list.stSinsuList[0] = {.iIndex = wolf, .iCount = 9};
    list.stSinsuList[1] = {.iIndex = boar, .iCount = 8};
    list.stSinsuList[2] = {.iIndex = tortoise, .iCount = 1};
    receive(list);
    GameMain::money = 1'000'000;
    Log::forget();
  }
};

TEST_F(OlderCompanions, CardsAreTurnedOverBeforeTheNextSynthesis) {
  auto& screen = older::window<SinSuUIContainer>();
  screen.Open(0);
  screen.ClickMainTab(SinSuUIContainer::Combine);
  const auto combine = [&](std::initializer_list<int> made) {
    SP_SinSu_Combine answer{.iType = 1};
    std::copy(made.begin(), made.end(), answer.iResultSinSu.begin());
    receive(answer);
    frames(3);
  };
  constexpr int mostAtOnce = 40;
  receive(SP_SinSu{.iSinsuIndex = wolf, .iCount = mostAtOnce + 1, .iType = 1});
  for (int i = 0; i < mostAtOnce; ++i) screen.SinSuCombineCon->AddCombineList(wolf);
  for (int i = 0; i < 4; ++i) screen.SinSuCombineCon->AddCombineList(boar);
  screen.SinSuCombineCon->ClickCombine();
  forgetSent();
  combine({boar, tortoise});
  auto& result = older::window<RandomResultUIContainer>();
  ASSERT_TRUE(result.activeSelf());
  auto& cards = result.ListItem_RandomResult;
  EXPECT_FALSE(cards[2].activeSelf());
  cards[0].ClickResult();
  EXPECT_EQ(cards[0].Text_Name.text(), "") << "others run past";
  result.AllOpen();
  advance(1);
  EXPECT_EQ(cards[1].Text_Name.text(), cardKind(GachaType::SUHO).card(tortoise)->name);
  EXPECT_FALSE(result.Button_Confirm.touchable()) << "the first one still turns";
  advance(12);
  EXPECT_EQ(cards[0].Text_Name.text(), cardKind(GachaType::SUHO).card(boar)->name);
  EXPECT_EQ(result.Text_ConfirmOrNext.text(), "다음");
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_SinSu_Combine>().SinSu_Index[3], boar);
  EXPECT_TRUE(result.activeSelf()) << "the next cards are on their way";
  receive(SP_SinSu_Combine{.iResult = 1, .iType = 1});
  frames(3);
  EXPECT_FALSE(result.activeSelf()) << "they were refused";
}

TEST_F(OlderCompanions, EverybodyHearsOfAFamousBeastThatStays) {
  constexpr int famous = 1, plain = 3, combined = 10;
  auto& result = older::window<RandomResultUIContainer>();
  for (const bool waits : {true, false}) {
    result.ResultStart(RandomResult::BeastCombine, 0, {{famous, plain}}, waits, {}, 0, 0);
    forgetSent();
    result.AllOpen();
    advance(1);
    EXPECT_EQ(sentCount<CP_Chat_System>(), waits ? 0 : 1);
  }
  EXPECT_EQ(sent<CP_Chat_System>().iSystemType, combined);
  EXPECT_EQ(sent<CP_Chat_System>().iIndex, famous);
}

TEST_F(OlderCompanions, WhoHasBoughtAnEggCanBuyTheNextOneFromItsCards) {
  constexpr int eggs = 4, rare = 1;  // a product; a beast
  GameMain::rubies = 500;
  older::window<CashShopUIContainer>().Open();
  draws::buy(eggs, 1);
  receive(SP_BuyCashShop{.iCSIDX = eggs});
  receive(SP_Random{.iCSID = eggs, .RandomIDX = {{wolf, 0, rare}}});
  frames(3);
  auto& result = older::window<RandomResultUIContainer>();
  ASSERT_TRUE(result.activeSelf());
  EXPECT_EQ(result.Text_RandomResultTitle.text(), "신수 뽑기 결과");
  EXPECT_FALSE(result.ListItem_RandomResult[1].activeSelf());
  advance(1.1);
  forgetSent();
  Finger finger([this] { frame(); }, 0.02);
  const auto middle = [](const Widget& button) { return button.object().screenRect().center(); };
  const Vec2 allOpen = middle(result.Button_Type1_AllOpen), confirm = middle(result.Button_Confirm);
  for (int i = 0; i < 20; ++i) finger.tapAt(allOpen), finger.rest(0.1);
  EXPECT_TRUE(result.Button_Type1_Re.shown());
  EXPECT_EQ(result.Text_Price.text(), "100") << "it buys without a question";
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 0) << "he only couldn't wait";
  EXPECT_EQ(middle(result.Button_Confirm), confirm) << "nor has another button come there";
  advance(1);
  GameMain::rubies = 0;
  tap("Button_Type1_Re");
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 0);
  result.Button_Type1_Re.show();
  GameMain::rubies = 500;
  result.ClickRandomReStart();
  EXPECT_EQ(sent<CP_BuyCashShop>().iBuyCnt, 1);

  auto& product = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.at(eggs);
  const int before = std::exchange(product.iCashShop_PriceType, int(enum_CoinType::REAL_MONEY));
  result.ClickRandomReStart();
  EXPECT_TRUE(cashshop::inStore.contains(eggs)) << "the store takes the money";
  product.iCashShop_PriceType = before;
}

TEST_F(OlderCompanions, ABoxWithARareBeastIsHeldUntilItGivesWay) {
  constexpr int rare = 1;
  auto& boxes = older::window<UICon_Confirm_Gacha>();
  boxes.ConfirmGacha({}, cardKind(GachaType::SUHO), SummonType::Redraw, {{rare}});
  frames(3);
  boxes.Anim_Gacha->ClickSkip();
  advance(0.8);
  ListItem_Gacha& box = boxes.GachaBox_List[0];
  const Vec2 middle = box.object().screenRect().center();
  const auto press = [&](double seconds) {
    Pointer::down(0, middle);
    advance(seconds);
    EXPECT_TRUE(box.isClosed());
    Pointer::up(0, middle);
    frames(2);
  };
  press(0.1);
  press(2);
  EXPECT_TRUE(box.isClosed());
  EXPECT_FALSE(box.Image_Gacha->activeSelf()) << "none of those that ran past stays";
  press(2.7);
  EXPECT_FALSE(box.isClosed());
  EXPECT_EQ(box.Image_Gacha->piece, rare);
  forgetSent();
  advance(1.6);
  tap("Btn_Close");
  EXPECT_EQ(sentCount<CP_REDRAWLIST>(), 1);
  EXPECT_FALSE(UIManager::_bGachaUIOpen);
}

TEST_F(OlderCompanions, RareBoxesOpenWhenNoOthersAreLeftAndThenTheNextOfTheBag) {
  constexpr int egg = 704, fromBag = 10001, rare = 1;
  opened<InvenUIContainer>();
  give(egg, 77, 2);
  draws::opens(GameMain::inventoryItems_New.at(77), 1);
  receive(SP_Random{.iCSID = fromBag, .RandomIDX = {{wolf, rare, boar}}});
  frames(3);
  auto& boxes = older::window<UICon_Confirm_Gacha>();
  ASSERT_TRUE(boxes.activeSelf());
  boxes.Anim_Gacha->ClickSkip();
  advance(0.8);
  for (const bool left : {true, false}) {
    tap("Btn_All");
    advance(1);
    EXPECT_FALSE(boxes.GachaBox_List[0].isClosed());
    EXPECT_EQ(boxes.GachaBox_List[1].isClosed(), left);
    EXPECT_FALSE(boxes.GachaBox_List[2].isClosed());
  }
  forgetSent();
  advance(1);
  tap("Btn_ReOpen_Shop");
  frames(5);
  tap("_Text_RightBtn");
  frames(2);
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, 77u);
}

TEST_F(OlderCompanions, WhoHasDrawnSeveralAtOnceSeesOneMoreOnTheSameScreen) {
  constexpr int egg = 704, fromBag = 10001;
  opened<InvenUIContainer>();
  give(egg, 77, 3);
  for (const int count : {2, 1}) {
    draws::opens(GameMain::inventoryItems_New.at(77), count);
    receive(SP_Random{.iCSID = fromBag, .RandomIDX = {{count == 2 ? wolf : boar}}});
    frames(3);
    EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Gacha));
    EXPECT_FALSE(older::shown<UICon_Confirm_Gacha>()) << "behind it would lie the last ones";
  }
}

TEST_F(OlderCompanions, WindowsOfWaysTellWhereThingsComeFrom) {
  auto& can = older::window<ItemMakeAcquireInfo>();
  const CardKind& stones = cardKind(GachaType::EIGHTSTONE);
  can.EightStoneAcquireOpen(1);
  frames(3);
  EXPECT_EQ(stones.grade(can.ListItem_ESAcquire.row(0)->Icon->piece), 2) << "the next grade comes first";
  can.Open(Potion, "아이템 획득처");
  frames(3);
  EXPECT_NE(can.Text_OtherExplain.text().find("획득가능"), std::string::npos);
  can.Open(999'999, "아이템 획득처");
  EXPECT_FALSE(can.activeSelf());
}
}  // namespace
