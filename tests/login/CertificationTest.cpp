// The player's phone vouches for him: at the login, before a character is made, and before he trades with others.
#include "Login.h"
#include "core/Account.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Cipher.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "ui/items/UICon_Confirm_Win_Exchange.h"

namespace {
HttpReply json(const Json& body) { return {.body = body.write(), .type = "application/json"}; }

class Certification : public Login {
 protected:
  Certification() {
    web.server.on("/api/auth/requestsms", [this](const HttpRequest& request) {
      token = request.field("gtoken");
      ++codes;
      return json(Json().set("result", 0));
    });
    Preferences::set("AgreementCheck", 1);
  }
  void enterCode(CertificationScreen& screen) {
    Securitys &consent = screen.Confirm[1], &phone = screen.Confirm[2];
    consent.CheckBox();
    consent.Next();
    phone.Input_PhoneNumber = "07012345678";
    phone.ClickRequest();
    EXPECT_TRUE(reads("휴대폰 번호를 다시 확인해 주세요"));
    answer(true);
    phone.Input_PhoneNumber = "01012345678";
    phone.ClickRequest();
    phone.ClickRequest();
    ASSERT_TRUE(runUntil([&] { return phone.MessageCon.shown(); }));
    EXPECT_EQ(codes, 1);
    const std::string before = phone.Text_LimitTime.text();
    advance(2);
    EXPECT_EQ(before + phone.Text_LimitTime.text(), "남은 시간 : 03분 0초남은 시간 : 02분 58초");
    phone.Input_MessageCode = "1234";
    phone.Next();
    phone.Input_MessageCode = "12345";
    phone.Next();
  }
  std::atomic<int> codes = 0;
  std::string token;
};
}  // namespace

TEST_F(Certification, LeadsOnIntoTheGame) {
  std::string account;
  web.server.on("/api/auth/verifytoken",
                [&](const HttpRequest&) { return json(Json().set("result", 10).set("acc_jwt", account)); });
  account =
      "h." +
      Cipher::base64Url(Json().set("sub", "user").set("exp", int64_t(LoginUIMnanger::GetTimestamp()) + 9000).write()) +
      ".s";
  ASSERT_TRUE(atTitle());
  tap("Button_Social0");
  ASSERT_TRUE(reads("기기 인증이 필요합니다"));
  answer(true);
  EXPECT_FALSE(scene().Panel_Loading.shown());  // it would lie over the steps
  enterCode(*scene()._Confirm_Security);
  EXPECT_EQ(token, "");  // the game server gives it later
  ASSERT_TRUE(reads("인증되었습니다"));
  answer(true);
  EXPECT_TRUE(atServers());
  EXPECT_FALSE(scene()._Confirm_Security->activeSelf());
}

TEST_F(Certification, MayBeAskedForBeforeACharacterIsMade) {
  signIn();
  server.answer<CP_CHARACTER_MAKEABLE>(SP_CHARACTER_MAKEABLE{.i32Result = 1});
  connectTo(11);
  ASSERT_TRUE(runUntil([&] { return scene()._Confirm_Security_CharacterCreate->activeInScene(); }));
  enterCode(*scene()._Confirm_Security_CharacterCreate);
  ASSERT_TRUE(reads("인증되었습니다"));
  answer(true);
  EXPECT_TRUE(atCreation());
  EXPECT_EQ(token, Preferences::text("Token_JWT"));
}

TEST_F(Certification, IsAskedForOnTheMapAndThenHolds) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  TextDataHolder::GetTextData_Define().m_dicTextData_Define["AccountSMS"] = "1";
  EXPECT_FALSE(certified());
  ASSERT_TRUE(runUntil([] { return shown<UICon_Confirm_Security>(); }));
  Securitys &consent = known<UICon_Confirm_Security>()->Confirm[1],
            &phone = known<UICon_Confirm_Security>()->Confirm[2];
  click("CheckBox", {&consent.object()});
  tap("Button_Next", {&consent.object()});
  write("Input_PhoneNumber", "01012345678");
  tap("Button_Request");
  ASSERT_TRUE(runUntil([&] { return phone.MessageCon.shown(); }));
  EXPECT_EQ(token, GameMain::CharJWT);
  write("Input_MessageCode", "12345");
  tap("Button_Next");
  EXPECT_TRUE(runUntil([] { return !shown<UICon_Confirm_Security>(); }));
  EXPECT_TRUE(certified());
}

TEST_F(Certification, WhoGoesBackCanSignInAgainAndWithAnotherAccount) {
  web.server.on("/api/auth/verifytoken",
                [](const HttpRequest&) { return json(Json().set("result", 10).set("acc_jwt", "a.b.c")); });
  ASSERT_TRUE(atTitle());
  tap("Button_Social0");
  ASSERT_TRUE(reads("기기 인증이 필요합니다"));
  answer(true);
  frame();
  back();
  ASSERT_TRUE(reads("기기 인증이 필요합니다"));
  answer(false);
  EXPECT_TRUE(Engine::quitting());
  EXPECT_FALSE(Preferences::has("SocialLoginType"));  // he is asked for it the next time
}
