#include "core/Quests.h"
#include "features/events/Claims.h"
#include "features/settings/SettingCon_Account.h"
#include "features/settings/UICon_Setting.h"
#include "login/Played.h"
#include "net/packets/Events.h"
#include "support/Field.h"
#include "ui/hud/Toggles.h"
#include "ui/services/NoticeAlarmManager.h"

namespace {
struct Coupons : Played {
  void enter(const char* code) {
    click("ClickCouponUrl");
    write("_InputField_Coupon", code);
    click("ClickCouponConfirm");
    live(1);
  }
  std::string told() {
    const std::string words = text("Text_Content1");
    tap("RightBtn");
    live(1);
    return words;
  }
};

TEST_F(Coupons, ACodeBringsItsGiftOnce) {
  UIManager::UIOpen(enum_UICon::UICon_Setting);
  live(1);
  shown<UICon_Setting>()->ClickMainTab(3);
  live(0.5);
  enter("TIGE-RDRU-MMOO-NSKX");
  EXPECT_EQ(told(), "쿠폰 번호를 다시 확인해 주세요.");
  enter("TIGE-RDRU-MMOO-NSKY");
  EXPECT_EQ(told(), "쿠폰을 사용했습니다. 선물은 우편에 있습니다.");
  enter("tige-rdru-mmoo-nsky");
  EXPECT_EQ(told(), "이미 사용한 쿠폰입니다.");
}

TEST_F(Coupons, TheLuckyKingsPhasesAreTold) {
  for (const int unknown : {0, 6, -1}) receive(SP_AUCTION_STATE{.iState = unknown});
  EXPECT_FALSE(NoticeAlarmManager::get()->activeInScene());
  receive(SP_AUCTION_STATE{.iState = 2});
  EXPECT_TRUE(NoticeAlarmManager::get()->activeInScene());
}

TEST_F(Field, NobodyFleesFromADuelIntoTheQuiz) {
  BaseScreenUI::PkCool(5'000, 5'000);
  NetworkMain::SendQuizMove(0);
  EXPECT_EQ(sentCount<CP_Quiz_Move>(), 0);
  BaseScreenUI::PkCool(0, 0);
  NetworkMain::SendQuizMove(0);
  EXPECT_EQ(sentCount<CP_Quiz_Move>(), 1);
}
}  // namespace
