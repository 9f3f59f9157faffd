#include "support/Client.h"
#include "ui/dialogs/login/ConfirmManager_Login.h"
#include "ui/dialogs/login/ConfirmManager_Request.h"
#include "ui/dialogs/login/ConfirmManager_Review.h"
#include "ui/dialogs/login/ConfirmManager_WinLogin.h"

namespace {
struct Dialogs : Client {
  template <class T>
  T& make() {
    SceneObject& object = SceneObject::create("Dialog", UIManager::UIParent[0].get());
    object.stretch();
    T& dialog = object.add<T>();
    frame();
    return dialog;
  }
  std::string answer;
};

TEST_F(Dialogs, ATapBesideANoticeConfirmsItAndRefusesAQuestion) {
  auto& dialog = make<ConfirmManager_Login>();
  for (int buttons : {0, 1}) {
    dialog.show();
    dialog.SetConfirm(buttons, "위|아래", [&](bool yes) { answer = yes ? "yes" : "no"; });
    EXPECT_EQ(text("Text_Content"), "위|아래");
    frame();
    answer.clear();
    for (const Vec2 at : {Screen::size() * 0.5f, Vec2{20, 20}}) {
      EXPECT_EQ(answer, "");  // a tap on its words is no answer
      Pointer::down(0, at);
      Pointer::up(0, at);
    }
    EXPECT_EQ(answer, buttons ? "no" : "yes");
    EXPECT_FALSE(dialog.activeSelf());
  }
}

TEST_F(Dialogs, AnAnswerMayAskTheNextQuestionAtOnce) {
  auto& dialog = make<ConfirmManager_Login>();
  const auto next = [&](bool) {
    dialog.show();
    dialog.SetConfirm(0, "둘째", [&](bool) { answer += "read"; });
  };
  dialog.SetConfirm(1, "첫째", next);
  tap("Button_Confirm");
  EXPECT_EQ(text("Text_Content"), "둘째");
  tap("Button_Confirm");
  dialog.Close();
  EXPECT_EQ(answer, "read");
}

TEST_F(Dialogs, NobodyIsAskedForWithoutAName) {
  auto& dialog = make<ConfirmManager_Request>();
  dialog.SetConfirm(
      4, "경계추가", "이름을 입력해 주세요.",
      [&](bool, int type, const std::string& name) { answer = name + std::to_string(type); }, "");
  EXPECT_FALSE(control("Button_Type1_Confirm")->touchable);
  EXPECT_TRUE(shows("Text_Placeholder"));
  write("InputBg", "무명");
  EXPECT_FALSE(shows("Text_Placeholder"));
  tap("Button_Type1_Confirm");
  EXPECT_EQ(answer, "무명4");
}

TEST_F(Dialogs, ARefusedSurveyStaysUntilItsOwnerHidesIt) {
  auto& dialog = make<ConfirmManager_Review>();
  dialog.SetConfirm([&](bool yes) { answer += yes ? "yes " : "no "; });
  tap("Button_Cancel");
  EXPECT_TRUE(dialog.activeSelf());
  tap("Button_Confirm");
  EXPECT_FALSE(dialog.activeSelf());
  EXPECT_EQ(answer, "no yes ");
}

TEST_F(Dialogs, ANameWithoutAMailDomainGetsTheUsualOne) {
  auto& dialog = make<ConfirmManager_WinLogin>();
  dialog.mailDomain = "mail.test";
  dialog.signIn = [&](LOGIN_TYPE, const std::string& id, const std::string&) { answer += id + " "; };
  for (const char* name : {"hong", "hong@home"}) {
    dialog.show();
    dialog.Open(LOGIN_TYPE::APPLE);
    write("InputID", name);
    tap("Button_Confirm");
  }
  EXPECT_EQ(answer, "hong@mail.test hong@home ");
}
}  // namespace
