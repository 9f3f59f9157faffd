#include "core/PlayerState.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "devtools/Finger.h"
#include "support/Client.h"
#include "support/Toasts.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"

namespace {
struct Questions : Client {
  std::string heard;  // the answers, in order
  std::function<void(bool)> hear() {
    return [this](bool yes) { heard += yes ? "yes " : "no "; };
  }
  Ref<Component> owner = SceneObject::create("Owner").add<Control>();
  void wait() { frames(5); }  // until the window is there
};

TEST_F(Questions, YesNoAndTheBackKeyAnswerOnce) {
  const struct {
    std::function<void()> does;
    const char* answer;
  } cases[] = {{[&] { tap("RightBtn"); }, "yes "}, {[&] { tap("LeftBtn"); }, "no "}, {[&] { back(); }, "no "}};
  for (auto& c : cases) {
    heard.clear();
    ask(*owner, "지울까요?|되돌릴 수 없습니다.", hear());
    wait();
    EXPECT_EQ(text("Text_Content1"), "지울까요?\n되돌릴 수 없습니다.");
    EXPECT_EQ(text("Text_RightBtn"), "확인");
    EXPECT_EQ(text("Text_LeftBtn"), "취소");
    EXPECT_FALSE(shows("Text_Content2"));
    EXPECT_FALSE(shows("VarCon"));
    c.does();
    EXPECT_EQ(heard, c.answer);
    EXPECT_FALSE(shows("RightBtn"));
    UIManager::UIClose(enum_UICon::UICon_Confirm_Type1);
    EXPECT_EQ(heard, c.answer);
  }
}

TEST_F(Questions, AnAnswerMayAskTheNextQuestionWhichASecondTapLeavesOpen) {
  ask(*owner, "첫째", [&] { ask(*owner, "둘째", hear()); });
  wait();
  Finger finger{[this] { frame(); }, 0.02};
  const Vec2 yes = control("RightBtn")->object().screenRect().center();
  finger.tapAt(yes);
  wait();
  EXPECT_EQ(text("Text_Content1"), "둘째");
  finger.tapAt(yes);
  EXPECT_EQ(heard, "");
  advance(0.7);
  finger.tapAt(yes);
  EXPECT_EQ(heard, "yes ");
}

TEST_F(Questions, AnAnswerThatClosesEverythingIsHeardOnce) {
  ask(*owner, "나갈까요?", [&](bool yes) {
    hear()(yes);
    UIManager::AllUIClose(true);
  });
  wait();
  tap("RightBtn");
  EXPECT_EQ(heard, "yes ");
}

TEST_F(Questions, AFailingAnswerStillClosesTheWindow) {
  ask(*owner, "계속?", [] { throw Failure("broken"); });
  wait();
  tap("RightBtn");
  EXPECT_FALSE(shows("RightBtn"));
  EXPECT_TRUE(Log::has("broken"));
}

TEST_F(Questions, WhatNobodyHasToAnswerIsToldInPassingWhileTheScreenSleeps) {
  UIManager::SaveModeCheck = true;
  tell("아직 안 됩니다.|조금 뒤에 오세요.");
  wait();
  EXPECT_FALSE(shows("RightBtn"));
  EXPECT_EQ(lastToast(), "아직 안 됩니다.\n조금 뒤에 오세요.");
}

TEST_F(Questions, ANewQuestionTakesTheWindowOver) {
  ask(*owner, "첫째", hear());
  ask(*owner, "둘째", [&] { heard += "second "; });
  wait();
  EXPECT_EQ(text("Text_Content1"), "둘째");
  tap("RightBtn");
  EXPECT_EQ(heard, "second ");
}

TEST_F(Questions, AQuestionGoesUnansweredWithWhatItWasAbout) {
  const std::function<void()> endings[] = {[&] { owner->object().destroy(); }, [] { ++GameMain::MyMapIndex; },
                                           [] { resetStates(Life::Character); }};
  for (auto& ends : endings) {
    owner = SceneObject::create("Owner").add<Control>();
    ask(*owner, "지울까요?", hear());
    wait();
    owner->hide();
    frame();
    EXPECT_TRUE(shows("RightBtn"));  // who is merely hidden still gets his answer
    ends();
    frames(2);
    EXPECT_FALSE(shows("RightBtn"));
    UIManager::UIClose(enum_UICon::UICon_Confirm_Type1);
    tell("남의 창");  // an open one belongs to whoever asked last
    wait();
    EXPECT_TRUE(shows("RightBtn"));
    back();
  }
  EXPECT_EQ(heard, "");
}

TEST_F(Questions, AQuestionWaitsForTheHiddenInterface) {
  UIManager::instance->hide();
  ask(*owner, "초대를 받을까요?", hear());
  wait();
  UIManager::instance->show();
  frame();
  tap("RightBtn");
  EXPECT_EQ(heard, "yes ");
}

TEST_F(Questions, ANameIsFollowedByItsOwnParticle) {
  tell("북문을(를) 고쳤습니다.");
  wait();
  EXPECT_EQ(text("Text_Content1"), "북문을 고쳤습니다.");
}

TEST_F(Questions, ANoticeHasOneButton) {
  tell(*owner, "점검 안내", [&] { heard += "read"; });
  wait();
  EXPECT_FALSE(shows("LeftBtn"));
  tap("RightBtn");
  EXPECT_EQ(heard, "read");
}

TEST_F(Questions, ALongNoticeKeepsItsButtonOnTheScreen) {
  std::string lines;
  for (int i = 0; i < 50; ++i) lines += "점검 안내|";
  tell(lines);
  wait();
  const Rect button = control("RightBtn")->object().screenRect();
  EXPECT_GE(button.y, 0);
  EXPECT_LE(button.y + button.height, Screen::size().y);
  tap("RightBtn");
  tell("짧은 안내");
  wait();
  EXPECT_EQ(control("InnerCon")->object().localScale.y, 1);
}

TEST_F(Questions, NobodyWaitsForAQuestionThatIsNotShown) {
  UIManager::SaveModeCheck = true;
  ask(*owner, "초대를 받을까요?", hear());
  wait();
  EXPECT_EQ(heard, "no ");
}

TEST_F(Questions, TheLostConnectionIsAlwaysAcknowledged) {
  UIManager::SaveModeCheck = true;
  UIManager::ConfirmWin_ConnectType(
      enum_BtnType::OneBtn, [&](bool yes, auto&&...) { hear()(yes); }, "끊겼습니다.", "", "", "알림", "확인", "취소");
  wait();
  UIManager::AllUIClose(true);
  EXPECT_EQ(text("Text_RightBtn"), "확인");
  Finger finger{[this] { frame(); }, 0.02};
  finger.tapAt(control("RightBtn")->object().screenRect().center());  // it was on its way elsewhere
  EXPECT_EQ(heard, "");
  back();
  EXPECT_EQ(heard, "yes ");
}

TEST_F(Questions, ATickTravelsWithTheAnswer) {
  UIManager::ConfirmWin_Check([&](bool yes, bool ticked) { heard += yes && ticked ? "ticked" : "plain"; }, "제목",
                              "내용", "다시 묻지 않기", "시작", false);
  wait();
  EXPECT_FALSE(shows("obj_CheckBox"));
  click("Click_CheckBox");
  click("Click_CheckBox");
  click("Click_CheckBox");
  click("Click_RightBtn");
  EXPECT_EQ(heard, "ticked");
}

TEST_F(Questions, APushNoticeOpensItsFullText) {
  UIManager::ConfirmWin_Push("새 소식", "점검", "오늘 밤");
  wait();
  tap("Notice");
  wait();
  EXPECT_EQ(text("Text_Content1"), "점검\n\n오늘 밤");
  EXPECT_FALSE(shows("Notice"));
  back();
  UIManager::ConfirmWin_Push("새 소식", "점검", "오늘 밤");
  wait();
  tap("Button_Close");  // a phone may have no back key
  wait();
  EXPECT_FALSE(shows("Notice"));
  EXPECT_FALSE(shows("Text_Content1"));
}

TEST_F(Questions, WhatCostsTooMuchCannotBeConfirmed) {
  const struct {
    int64_t cost, held;
    const char* shown;
    bool affordable;
  } cases[] = {{1000, 999, "<color=#ff0000>1,000</color>", false},
               {1000, 1000, "1,000", true},
               {5'000'000'000, 6'000'000'000, "5,000,000,000", true}};
  for (auto& c : cases) {
    heard.clear();
    GameMain::money = c.held;
    askCost(*owner, "이동할까요?", c.cost, enum_CostType::Coin, [&] { heard += "paid"; });
    wait();
    EXPECT_EQ(text("Text_Cost"), c.shown);
    const Rect question = control("_Text_Content")->object().screenRect(),
               button = control("Button_Confirm")->object().screenRect();
    EXPECT_GE(question.y, button.y + button.height);
    EXPECT_EQ(control("Button_Confirm")->dimmed, !c.affordable);
    EXPECT_EQ(control("Button_Confirm")->touchable, c.affordable);
    if (c.affordable)
      tap("Button_Confirm");
    else
      tap("Button_Cancle");
    EXPECT_EQ(heard, c.affordable ? "paid" : "");
  }
  GameMain::money = 999;
  askCost(*owner, "이동할까요?", 1000, enum_CostType::Coin, [] {});
  wait();
  GameMain::money = 1000;
  GameMain::purseChanged.tell();  // he goes on hunting meanwhile
  EXPECT_EQ(text("Text_Hold"), "1,000");
  EXPECT_TRUE(control("Button_Confirm")->touchable);
  tap("Button_Cancle");
  UIManager::ConfirmWin_CostUserType(UserCost::CostType, "칸을 열까요?", "엽전", {}, "Goods_00", 1001, 0, "알림");
  wait();
  GameMain::money = 1001;
  GameMain::purseChanged.tell();
  EXPECT_TRUE(control("Button_Confirm")->touchable);
}

TEST_F(Questions, ACostWithABoxMakesRoomForIt) {
  UIManager::ConfirmWin_CostAndCheckBox(
      "비용", 5, "보유", 9, [&](bool yes, bool ticked) { heard += yes && ticked ? "both" : "?"; }, "다시 묻지 않기",
      true, "뽑기", enum_CostType::Gold, enum_CostType::Gold);
  wait();
  EXPECT_EQ(control("CostContainer")->object().placement.position.y, -100);
  tap("Button_Confirm");
  EXPECT_EQ(heard, "both");
  UIManager::ConfirmWin_Cost("비용", 5, "보유", 9, hear(), "이동", enum_CostType::Gold, enum_CostType::Gold);
  wait();
  EXPECT_EQ(control("CostContainer")->object().placement.position.y, -127.5f);
  EXPECT_FALSE(shows("obj_CheckBoxBtn"));
  tap("Button_Confirm");
  EXPECT_EQ(heard, "bothyes ");
}

TEST_F(Questions, WhatThePlayerHasIsNoPriceThatHeCannotPay) {
  for (UserCost shown : {UserCost::CostType, UserCost::UserType}) {
    UIManager::ConfirmWin_CostUserType(shown, "프리셋을 열까요?", "부적", {}, "ITEM7", 5, 7, "알림");
    wait();
    const bool price = shown == UserCost::CostType;
    EXPECT_EQ(text("Text_CostCoin2"), price ? "5" : "0");
    EXPECT_EQ(control("Text_CostCoin2")->style.color == colors::white, !price);
    EXPECT_EQ(control("Button_Confirm")->touchable, !price);
  }
}

TEST_F(Questions, AWarningMakesTheCostWindowGrow) {
  for (bool warned : {true, false}) {
    UIManager::ConfirmWin_Cost_Ex("비용", 5, "보유", 9, hear(), "이동", "추적 중인 상대에게 갑니다.",
                                  warned ? "위험합니다!" : "", enum_CostType::Gold, enum_CostType::Gold);
    wait();
    EXPECT_EQ(shows("_Text_Alert"), warned);
    EXPECT_EQ(control("InnerCon")->object().height(), warned ? 510 : 440);
  }
}

TEST_F(Questions, OnlyWholeAmountsAreHandedOver) {
  const struct {
    const char* typed;
    std::optional<int> amount;
    bool complains;
  } cases[] = {{"12a", {}, false}, {"", {}, true}, {"99999999999", {}, true}, {"0500", 500, false}};
  for (auto& c : cases) {
    std::optional<int> amount;
    UIManager::ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4([&](int entered) { amount = entered; }), "기부",
                                    "보유", 9u, "금액", "", 0u, enum_CostType::Coin);
    wait();
    Log::forget();
    write("InputField_Input", c.typed);
    click("Click_RightBtn");
    EXPECT_EQ(amount, c.amount) << c.typed;
    EXPECT_EQ(shows("InputField_Input"), !c.amount) << c.typed;
    EXPECT_EQ(Log::has("UI.COST.INPUT.ERROR.MSG.1"), c.complains) << c.typed;
  }
}

TEST_F(Questions, AProposedSumGivesWayToTheOneThatIsTyped) {
  const std::pair<std::vector<const char*>, int> cases[] = {{{"5", "0"}, 50}, {{"1.5"}, 0}};
  for (const auto& [typed, expected] : cases) {
    int amount = 0;
    UIManager::ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4([&](int entered) { amount = entered; }), "입찰",
                                    "보유", 9u, "금액", "", 100u, enum_CostType::Coin);
    wait();
    tap("InputField_Input");
    for (const char* letters : typed) control("InputField_Input")->type(letters);
    click("Click_RightBtn");
    EXPECT_EQ(amount, expected);
  }
}

TEST_F(Questions, ASeriousStepWantsThePhrase) {
  UIManager::ConfirmWin_CheckTyping("Give up", hear(), "포기", "아래 글을 입력하세요.", "취소", "포기", "None");
  wait();
  EXPECT_EQ(control("inputField")->placeholder, "Give up");
  for (const char* typed : {"", "Give u", "give up", "Give up!"}) {
    write("inputField", typed);
    EXPECT_FALSE(control("Button_Confirm")->touchable) << typed;
    click("ClickComfirm");
    EXPECT_EQ(heard, "");
  }
  write("inputField", "Give up");
  tap("Button_Confirm");
  EXPECT_EQ(heard, "yes ");
  UIManager::ConfirmWin_CheckTyping("Give up", hear(), "포기", "아래 글을 입력하세요.", "취소", "포기", "None");
  wait();
  tap("Button_Close");
  EXPECT_EQ(heard, "yes no ");
}

TEST_F(Questions, ATextIsHandedOverAsTyped) {
  askText(*owner, "별명", "여섯 글자까지", [&](const std::string& text) { heard = "[" + text + "]"; });
  wait();
  write("InputField_Input", " 청룡 ");
  tap("RightBtn");
  EXPECT_EQ(heard, "[ 청룡 ]");
}
}  // namespace
