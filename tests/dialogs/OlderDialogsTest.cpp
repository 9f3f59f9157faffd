#include "core/Castles.h"
#include "core/Guild.h"
#include "core/Items.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemRedraw.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/shop/TextData_CashShop.h"
#include "support/Client.h"
#include "ui/dialogs/ConfirmCon.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ConfirmManager3.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
struct OlderDialogs : Client {
  template <class T>
  T& place(const char* name) {
    SceneObject& object = SceneObject::create(name, UIManager::UIParent[1].get());
    object.stretch();
    T& dialog = object.add<T>();
    object.hide();
    return dialog;
  }
  ConfirmManager& first = olderDialog<ConfirmManager>();
  ConfirmManager2& second = olderDialog<ConfirmManager2>();
  std::string heard;
  OlderDialogs() { first.hide(), second.hide(); }
  std::function<void(bool)> hear() {
    return [this](bool yes) { heard += yes ? "yes " : "no "; };
  }
  // Shows a dialog and asks.
  template <class T, class Ask>
  void ask(T& dialog, Ask setter) {
    dialog.show();
    setter(dialog);
    frame();
  }
};

TEST_F(OlderDialogs, ATapBesideTheQuestionDeclinesWhereThatIsPossible) {
  for (int buttons : {0, 1}) {
    heard.clear();
    ask(first, [&](auto& d) { d.SetConfirm(buttons, "하나|둘", hear()); });
    EXPECT_EQ(text("Text_Content"), "하나\n둘");
    click<ConfirmManager>("ClickBG");
    EXPECT_EQ(heard, buttons ? "no " : "yes ");
    first.ClickCancel();  // other screens dismiss it this way, open or not
    EXPECT_EQ(heard, buttons ? "no " : "yes ");
  }
  ask(first, [&](auto& d) { d.SetConfirm_Cost(0, "비용", 2, 1, hear(), "", "보유", CostType::Coin); });
  click<ConfirmManager>("ClickBG");  // he can't pay
  EXPECT_EQ(heard, "no ");
  EXPECT_FALSE(first.activeSelf());
}

TEST_F(OlderDialogs, AnAnswerMayAskOnInTheSameDialog) {
  ask(first, [&](auto& d) { d.SetConfirm(1, "첫째", [&](bool) { first.SetConfirm(1, "둘째", hear()); }); });
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(text("Text_Content"), "둘째");
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(heard, "yes ");
  EXPECT_FALSE(first.activeSelf());
}

TEST_F(OlderDialogs, NumbersKeepToTheirLimit) {
  int answer = 0;
  ask(first, [&](auto& d) {
    d.SetConfirm_Input2(
        1, "세율", [&](bool, int number) { answer = number; }, "세율", "", 30);
  });
  click<ConfirmManager>("ClickConfirm");  // nothing is entered
  EXPECT_TRUE(first.activeSelf());
  write("InputContainer", "31");
  EXPECT_TRUE(Log::has("최대 30% 까지 설정가능합니다."));
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(answer, 30);
}

TEST_F(OlderDialogs, AGuildPaysOnlyWhatItHas) {
  GameMain::munpa_Dia = 100;
  GameMain::munpa_Coin = 5000;
  std::string paid;
  ask(first, [&](auto& d) {
    d.SetConfirm_CostInput(
        1, [&](bool, int dia, int coin) { paid = fmt::format("{} {}", dia, coin); }, "선포");
  });
  write("Input_Dia", "101");
  click<ConfirmManager>("ClickConfirm");
  EXPECT_TRUE(Log::has("문파 다이아가 부족합니다."));
  EXPECT_EQ(paid, "");
  write("Input_Dia", "100");
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(paid, "100 0");
}

TEST_F(OlderDialogs, WhatADeclarationOfSiegeIsWorth) {
  const struct {
    int castle;
    const char *deposit, *territory;
  } cases[] = {{4, "200점", "150점"}, {2, "100점", "-"}};
  for (auto& c : cases) {
    TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.set(c.castle, {});
    auto& info = GameMain::dic_CastleChallenge[c.castle][7];
    info.iChallengeDeposit_Dia = 250'000;
    info.iOccupiedTerritoryCnt = 3;
    ask(second, [&](auto& d) { d.SetConfirm_CastleChallengeInfo(c.castle, 7, 1234, hear()); });
    EXPECT_EQ(text("Text_SumPoint"), "합계 : 1,234점");
    EXPECT_EQ(text("Text_Point2"), c.deposit);
    EXPECT_EQ(text("Text_Point4"), c.territory);
    click<ConfirmManager2>("ClickConfirm");
    EXPECT_EQ(heard, "");
  }
}

TEST_F(OlderDialogs, TheGuildIsHandedOverOnlyWhenThePlayerIsSure) {
  int given = -1;
  for (bool sure : {false, true}) {
    ask(second, [&](auto& d) { d.SetConfirm_Class(1, 1, 0, "청룡", 0, 0, [&](bool, int rank) { given = rank; }); });
    click("ClickClass", 2);  // this guild may have no vice master
    EXPECT_FALSE(control("Button_Type1_Confirm")->touchable);
    click("ClickClass", 1);
    click<ConfirmManager2>("ClickConfirm");
    EXPECT_FALSE(second.activeSelf());
    EXPECT_EQ(given, -1);
    click<ConfirmManager>(sure ? "ClickConfirm" : "ClickCancel");
  }
  EXPECT_EQ(given, 1);
}

TEST_F(OlderDialogs, AQuestIsAcceptedWithItsGoalsAndRewardsInSight) {
  _TextData_QuestInfo_New quest;
  quest.iQuest_Index = 3;
  quest.strQuest_Name = "호랑이";
  quest.iQuest_RewardCoin = 1500;
  quest.List_QuestTarget.resize(5);
  quest.List_QuestTarget[0] = {.iQuest_Goal_Type = 3, .iQuest_Goal_Target = {1, 1, 1, 1, 1}, .iQuest_Goal_Var = 10};
  TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.set(3, quest);
  ask(second, [&](auto& d) { d.SetConfirm_QuestAccept(3, hear()); });
  EXPECT_EQ(text("Text_RewardCoin"), "1,500");
  EXPECT_FALSE(shows("Image_RewardExpCon"));
  EXPECT_TRUE(text("Text_GoalExplain").ends_with("(0/10)"));
  click<ConfirmManager2>("ClickConfirm");
  second.SetConfirm_QuestAccept(99, hear());  // there is no such quest
  EXPECT_EQ(heard, "yes no ");
}

TEST_F(OlderDialogs, AnItemGoesToTheExchangeForAFee) {
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.set(
      21, {.iItem_Index = 21, .strItem_Name = "약초", .iItem_EquipType = 1});
  GameMain::inventoryItems_New[5] = {.index = 21, .unique = 5, .qtx = 50};
  GameMain::money = 5000;
  std::string registered;
  ask(second, [&](auto& d) {
    d.SetConfirm_Exchange(
        5, [&](bool yes, int count, int price) { registered = fmt::format("{} {} {}", yes, count, price); });
  });
  EXPECT_FALSE(control("Button_Type1_Confirm")->touchable);
  write("EachPriceInput", "99");
  click<ConfirmManager2>("ClickConfirm");
  EXPECT_EQ(text("Text_Content", in<ConfirmManager>()), "총 판매가격 100다이아 이상부터 등록 가능합니다.");
  click<ConfirmManager>("ClickConfirm");
  write("EachPriceInput", "100000000");
  EXPECT_EQ(text("EachPriceInput"), "100,000,000");
  write("EachPriceInput", "");  // the price stays, and the player sees it
  EXPECT_EQ(text("EachPriceInput"), "100,000,000");
  click("ExchangeCntAdd", 1000);
  EXPECT_EQ(text("CountInput"), "20");  // all together may cost 2,000,000,000
  click<ConfirmManager2>("ClickConfirm");
  EXPECT_EQ(text("Text_CostCoin"), "5,000");
  click<ConfirmManager>("ClickCancel");
  EXPECT_EQ(registered, "");
  EXPECT_TRUE(second.activeSelf());
  click<ConfirmManager2>("ClickConfirm");
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(registered, "true 20 100000000");
  EXPECT_FALSE(second.activeSelf());
}

TEST_F(OlderDialogs, TheFeeOfTheExchangeAcceptsNoQuest) {
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.set(21, {.iItem_Index = 21});
  TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.set(3, {});
  GameMain::inventoryItems_New[5] = {.index = 21, .unique = 5, .qtx = 1};
  GameMain::money = 5000;
  ask(second, [&](auto& d) { d.SetConfirm_Exchange(5, {}); });
  write("EachPriceInput", "100");
  click<ConfirmManager2>("ClickConfirm");
  second.SetConfirm_QuestAccept(3, hear());  // offered while the player reads the fee
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(heard, "");
  EXPECT_TRUE(second.activeSelf());
  second.SetConfirm_Exchange(5, {});
  control("EachPriceInput")->focus();
  second.SetConfirm_QuestAccept(3, hear());  // offered while he still types the price
  EXPECT_TRUE(control("Button_Type1_Confirm")->touchable);
}

TEST_F(OlderDialogs, TheShopSellsWhatIsAllowedUntilItsTimeIsOver) {
  GameMain::SetServerTime(1'800'000'000);
  GameMain::rubies = 100;
  _TextData_CashShop row;
  row.iCashShop_PriceType = 1;
  row.iCashShop_LimitCnt = 3;
  TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.set(8, row);
  int bought = 0;
  const auto buys = [&](bool yes, int count) { bought = yes ? count : 0; };
  ShopOffer offer{.Index = 8, .price = 60, .bought = 1};
  ask(second, [&](auto& d) { d.SetConfirm_CashShop(offer, buys); });
  click("ClickAddCnt", 9);
  EXPECT_EQ(text("CashShopCountInput"), "2");
  EXPECT_EQ(text("Text_PriceGoods"), "120");
  EXPECT_FALSE(control("Button_Type1_Confirm")->touchable);
  click("ClickAddCnt", -1);
  click<ConfirmManager2>("ClickConfirm");
  EXPECT_EQ(bought, 1);

  offer.timeShown = true;
  offer.saleEnds = GameMain::GetTImestampNowRealTime() + 90'061;
  ask(second, [&](auto& d) { d.SetConfirm_CashShop(offer, buys); });
  EXPECT_EQ(text("Text_RemainT"), "1일01시 남음");
  offer.saleEnds = GameMain::GetTImestampNowRealTime() + 2;
  ask(second, [&](auto& d) { d.SetConfirm_CashShop(offer, buys); });
  advance(3);
  EXPECT_EQ(text("Text_RemainT"), "판매종료");
  click("ClickAddCnt", 1);
  EXPECT_FALSE(control("Button_Type1_Confirm")->touchable);

  offer.bought = 3;
  ask(second, [&](auto& d) { d.SetConfirm_CashShop(offer, buys); });
  EXPECT_FALSE(second.activeSelf());
}

TEST_F(OlderDialogs, TheGuildsHistoryIsToldInWords) {
  const struct {
    int type, number;
    const char* line;
  } cases[] = {
      {10, 2, "청룡 님이 부문주 직위로 변경되었습니다."}, {5, 7, "문파등급이 7레벨로 상승했습니다."}, {15, 0, ""}};
  for (auto& c : cases) EXPECT_EQ(ConfirmManager3::GetHistory(c.type, "청룡", c.number), c.line);
  ConfirmManager3& third = place<ConfirmManager3>("ConfirmManager3");
  std::vector<MunpaLog> log(30);  // more than there are rows
  log[1] = {.type = 2, .time = 86400, .name = "청룡"};
  ask(third, [&](auto& d) { d.SetConfirm_History(0, log, {}, "역사"); });
  EXPECT_FALSE(shows("ListItem_History0"));
  EXPECT_EQ(text("ListItem_History1"), "1970-1-2  청룡 님이 문파에 가입했습니다.");
  EXPECT_FALSE(control("ListItem_History1")->style.rich);  // names are the players' own
}

TEST_F(OlderDialogs, ADrawIsOfferedAgainForAPriceAndATime) {
  GameMain::SetServerTime(1'800'000'000);
  auto& rows = TextDataHolder::GetTextData_ItemRedraw().m_dicTextData_Redraw[int(ConfirmType::Sinsu)];
  rows.set(
      1,
      {.iRedraw_Type = int(ConfirmType::Sinsu), .iRedraw_ItemIndex = 40, .iRedraw_ChangeCost = {10, 20, 3000, 40, 50}});
  ConfirmCon& panel = place<ConfirmCon>("ConfirmCon");
  panel.show();
  const int now = int(GameMain::GetTImestampNowRealTime());
  const struct {
    int done, ends;
    const char *cost, *left;
    bool possible;
  } cases[] = {{2, now + 2 * 86400 + 3 * 3600 + 60, "3,000", "2일 3시간", true},
               {5, now + 86400, "불가", "", false},
               {2, now - 10, "3,000", "UI.Redraw.NotEnoughTimeForRedraw", false}};
  for (auto& c : cases) {
    panel.SetInfo(RedrawPick{.type = ConfirmType::Sinsu,
                             .index = 1,
                             .DataKey = 6,
                             .slots = {{.iIndex = 6, .iItemIndex = 40, .iDrawCount = c.done, .iTimestamp = c.ends}}});
    EXPECT_EQ(text("Text_Cost"), c.cost);
    EXPECT_EQ(text("Text_DueDate"), c.left);
    EXPECT_EQ(control("Button_Redraw")->interactable, c.possible);
  }
  click("ClickRedraw");
  EXPECT_EQ(sent<CP_REDRAW>().iActionType, 1);
  EXPECT_EQ(sent<CP_REDRAW>().iRedrawUnique, 6);
  panel.SetInfo({});
  EXPECT_TRUE(shows("NoneList"));
}
}  // namespace
