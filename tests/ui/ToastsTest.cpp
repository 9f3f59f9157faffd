#include "core/PlayerState.h"
#include "core/Settings.h"
#include "engine/media/Sound.h"
#include "features/chat/Lines.h"
#include "support/Client.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/services/NoticeAlarmManager.h"
#include "ui/services/SimpleAlarmManager.h"
#include "ui/Toasts.h"

namespace {
struct Toasts : Client {
  std::string seen() const {  // what the player reads, without the big form
    auto toast = SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm");
    return toast->activeSelf() ? toast->child("Text")->control->text : "";
  }
};

TEST_F(Toasts, TheSameRefusalIsNotRepeatedWithinThreeSeconds) {
  Sounds::forgetPlayed();
  toast("금전이 부족합니다.");
  EXPECT_EQ(seen(), "금전이 부족합니다.");
  advance(1);
  toastGood("완료");
  toast("금전이 부족합니다.");  // too soon
  EXPECT_EQ(seen(), "완료");
  advance(2.5);
  toast("금전이 부족합니다.");
  EXPECT_EQ(seen(), "금전이 부족합니다.");
  EXPECT_EQ(Sounds::played(), std::vector<std::string>(2, "Sound_UI_ErrorMsg"));
  advance(9);
  EXPECT_NE(seen(), "");
  advance(1.5);
  EXPECT_EQ(seen(), "");
}

TEST_F(Toasts, APlayerWhoWantsNoSystemMessagesSeesOnlyTheNecessaryOnes) {
  toast("접속 실패");  // before the settings are known
  EXPECT_EQ(seen(), "접속 실패");
  GameMain::settingsReceived = true;
  GameMain::bSystemMsg = false;
  toast("이동할 수 없습니다.");
  EXPECT_EQ(seen(), "접속 실패");
  SimpleAlarmManager::get()->SetAlarm(false, "불러오는 중", true, 3, true, false);
  EXPECT_EQ(seen(), "불러오는 중");
  GameMain::bSystemMsg = true;
  toast("이동할 수 없습니다.");  // the hidden one didn't count as shown
  EXPECT_EQ(seen(), "이동할 수 없습니다.");
}

TEST_F(Toasts, WhatComesBehindALoadingPictureIsReadWhenThatHasGone) {
  const auto isSeen = [] {
    auto toast = SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm");
    return toast->activeSelf() && toast->control->groupAlpha > 0.9f;
  };
  {
    const Attach travels(view::loadingScreenShown, [] { return true; });
    toast("위험 지역에 들어섰습니다.");
    advance(15);
  }
  advance(0.5);
  EXPECT_TRUE(isSeen());
  EXPECT_EQ(seen(), "위험 지역에 들어섰습니다.");
  advance(4);
  EXPECT_FALSE(isSeen());
  toastGood("완료");
  advance(1);
  {
    const Attach travels(view::loadingScreenShown, [] { return true; });
    advance(3);
  }
  advance(0.5);
  EXPECT_FALSE(isSeen()) << "he has read it before";
}

TEST_F(Toasts, TheBigFormStandsBesideTheOtherAndGoesWhenItsWindowDoes) {
  SimpleAlarmManager& alarms = *SimpleAlarmManager::get();
  alarms.SetAlarm("강화 성공", true, 3, false, true);
  toast("재료 부족");
  EXPECT_TRUE(alarms.ListItem_SimpleAlarm_Big->activeSelf());
  EXPECT_EQ(seen(), "재료 부족");
  alarms.BigAlarmOff();
  frames(2);
  EXPECT_FALSE(alarms.ListItem_SimpleAlarm_Big->activeSelf());
}

TEST_F(Toasts, OverAQuestionTheyStayOnALongPhonesScreen) {
  const Vec2 usual = Screen::size();
  Screen::resize(2520, 1080);
  tell("비급을 구매하시겠습니까?");
  frames(4);
  toast("문파 자금이 부족합니다.");
  SimpleAlarmManager& notices = *SimpleAlarmManager_Notice_Management::get();
  notices.SetAlarm("점검이 있습니다.\n안전한 곳에서\n게임을 마쳐\n주십시오.", true, 6, true, false);
  frames(15);
  EXPECT_GE(notices.alarmObj->screenRect().y, 0) << "an operator's of several lines, below it";
  const Ref<SceneObject> host = SimpleAlarmManager::get()->AlarmHost;
  const Rect at = host->child("ListItem_SimpleAlarm")->screenRect();
  EXPECT_GT(at.y, 600) << "above the question";
  EXPECT_LE(at.y + at.height, 1080);
  const float height = host->placement.position.y;
  back();
  frames(2);
  EXPECT_EQ(host->placement.position.y, height) << "it jumps with each window";
  Screen::resize(int(usual.x), int(usual.y));
}

TEST_F(Toasts, WhatAnAnswerBringsStandsInTheMiddleWhereTheQuestionWas) {
  ask(*UIManager::instance, "비급을 구매하시겠습니까?", [] { toast("금전이 부족합니다."); });
  frames(4);
  tap("RightBtn");
  frames(2);
  EXPECT_EQ(SimpleAlarmManager::get()->AlarmHost->placement.position.y, 35);
}

TEST_F(Toasts, ANoticeShowsItsLinesInTurnAndKeepsThemInTheChat) {
  NoticeAlarmManager& notices = *NoticeAlarmManager::get();
  notices.SetAlarm("공성전이 곧 시작됩니다.|3|2", 1, 1, false, "");
  EXPECT_EQ(text("Text_Notice"), "공성전이 곧 시작됩니다.");
  advance(1.1);
  EXPECT_EQ(text("Text_Notice"), "3");
  advance(1);
  std::vector<std::string> chat;
  for (const auto& [key, line] : UIManager::dic_ChatData) chat.push_back(line.strChat);
  EXPECT_EQ(chat, (std::vector<std::string>{"공성전이 곧 시작됩니다.", "3", "2"}));
  EXPECT_TRUE(notices.activeSelf());
  advance(1);
  EXPECT_FALSE(notices.activeSelf());
}

TEST_F(Toasts, ALineThatIsTooLongRunsThroughItsWindow) {
  std::string longLine = "점검 안내: ";
  for (int i = 0; i < 20; ++i) longLine += "오늘 밤 서버 점검이 있습니다. ";
  NoticeAlarmManager::get()->SetAlarm(longLine, 5, 60, false, "");
  auto& label = NoticeAlarmManager::get()->Text_Notice->object();
  const float start = label.placement.position.x;
  advance(3);
  EXPECT_LT(label.placement.position.x, start - 50);
  NoticeAlarmManager::get()->SetAlarm("짧은 줄", 5, 60, false, "");
  advance(3);
  EXPECT_EQ(label.placement.position.x, 0);
}

TEST_F(Toasts, WhatWasSaidBeforeASignOutIsGoneAfterTheNextSignIn) {
  SimpleAlarmManager& alarms = *SimpleAlarmManager::get();
  NoticeAlarmManager& notices = *NoticeAlarmManager::get();
  toast("재료 부족");
  alarms.SetAlarm("강화 성공", true, 3, false, true);
  notices.SetAlarm("공성전이 곧 시작됩니다.", 5, 5, false, "");
  back();
  EXPECT_TRUE(shows("OkButton"));
  advance(0.5);
  UIManager::instance->hide();
  notices.SetAlarm("지나간 말", 5, 5, false, "");
  toast("지나간 말");
  advance(60);
  UIManager::instance->show();
  advance(1);
  EXPECT_EQ(seen(), "");
  EXPECT_FALSE(alarms.ListItem_SimpleAlarm_Big->activeSelf());
  EXPECT_FALSE(notices.activeSelf());
  EXPECT_FALSE(shows("OkButton"));
}
}  // namespace
