// Pages, pictures, notices, and the windows of promotion and renaming.
#include <thread>

#include "Screens.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"
#include "features/quests/QuestChoices.h"
#include "login/account/SaveSetting.h"
#include "login/bridges/CustomerSupportManager.h"
#include "login/bridges/FCM.h"
#include "login/bridges/ImageUploader.h"
#include "login/bridges/InAppWebViewController.h"
#include "login/character/UICon_ConfirmWin_SelectJob.h"
#include "login/character/UICon_ConfirmWin_SelectPartisan.h"
#include "login/character/UICon_NameChange.h"
#include "net/packets/Quests.h"
#include "net/packets/Settings.h"
#include "sandbox/http/HttpServer.h"
#include "startup/EndpointUrls.h"

class Bridges : public LoginScreens {
 protected:
  Bridges() {
    DEFINE_URL::cs_main_url = "https://help.operator.example/page";
    DEFINE_URL::cs_write_url = server.address("/write");
    DEFINE_URL::service_center_userID = 10000;
    server.on("/write", [this](const HttpRequest& request) {
      posted = request;
      return HttpReply{.status = status};
    });
  }
  ScriptedWebView& page() { return *services.webPages.views.back(); }
  void untilPosted() {
    for (int i = 0; i < 500 && page().scripts.empty(); ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(2));
      frame();
    }
  }
  HttpServer server;
  HttpRequest posted;
  int status = 200;
};

TEST_F(Bridges, OnlyTheOperatorsPagesLearnWhoThePlayerIs) {
  GameMain::InAppWebViewControler.OnClickWeb("", "");
  EXPECT_EQ(page().pages.back(), DEFINE_URL::cs_main_url);
  page().say("app://loadinfo");
  ASSERT_EQ(page().scripts.size(), 1u);
  EXPECT_NE(page().scripts[0].find(R"(loadinfo_result("{\"result\":\"0\",\"id\":\"10000\",\"hash\":\"0x)"),
            std::string::npos)
      << page().scripts[0];
  page().say("app://nowhere");
  EXPECT_NE(page().scripts.back().find("not found path"), std::string::npos);

  page().scripts.clear();
  GameMain::InAppWebViewControler.OnClickWeb("https://elsewhere.example/?help.operator.example", "x");
  for (const char* wish : {"app://loadinfo", "app://selectimg", "app://sendwrite?a=b"}) page().say(wish);
  advance(0.1);
  EXPECT_TRUE(page().scripts.empty());
  EXPECT_TRUE(services.gallery.asked.empty());
  EXPECT_EQ(services.webPages.views.size(), 1u);  // one view serves them all

  DEFINE_URL::cafe_url_main = "https://forum.example/game";
  DEFINE_URL::dic_EventUrl.set("Event_0", "https://events.operator.example/0");
  GameMain::InAppWebViewControler.OnClickWeb("", "");
  for (const auto& [link, trusted] : std::initializer_list<std::pair<const char*, bool>>{
           {"https://elsewhere.example/", false},  // an operator's page that moves on
           {"https://elsewhere.example\\@help.operator.example/", false},
           {"https://forum.example/game", false},
           {"", false},
           {"https://HELP.operator.example/other", true},
           {"https://events.operator.example/0", true}}) {
    page().scripts.clear();
    page().moveTo(link);
    page().say("app://loadinfo");
    EXPECT_EQ(page().scripts.size(), size_t(trusted)) << link;
  }

  EXPECT_TRUE(GameMain::InAppWebViewControler.IsOpen());
  page().say("app://close");
  frames(2);
  EXPECT_FALSE(GameMain::InAppWebViewControler.IsOpen());
}

TEST_F(Bridges, PagesLieOnEachOtherAndCloseOneByOne) {
  std::vector<std::weak_ptr<ScriptedWebView>> all;
  for (const char* address : {"https://help.operator.example/2", "https://help.operator.example/1"}) {
    GameMain::InAppWebViewControler.OpenEventWebView(address, "");
    all.push_back(services.webPages.views.back());
  }
  services.webPages.views.clear();  // nobody but the game holds them
  frames(2);
  ASSERT_FALSE(all[0].expired());
  EXPECT_EQ(Pointer::under({10, 500})->name, "Veil") << "beside the page nothing is tapped by a resting thumb";
  click("CloseButtonClick", in<InAppWebViewToolbar>());
  frames(3);
  EXPECT_TRUE(all[1].expired());
  ASSERT_TRUE(GameMain::InAppWebViewControler.IsOpen());
  all[0].lock()->say("app://loadinfo");
  EXPECT_EQ(all[0].lock()->scripts.size(), 1u);
  click("CloseButtonClick", in<InAppWebViewToolbar>());
  frames(3);
  EXPECT_FALSE(GameMain::InAppWebViewControler.IsOpen());
}

TEST_F(Bridges, AnInquiryTakesThreePicturesAndTheirOddNames) {
  const auto drawn = makePicture(1024, 512, std::vector<uint32_t>(1024 * 512, 0x336699FF));
  std::vector<std::string> paths;
  for (const char* name : {"a\"); evil(\".png", "b.png", "c.png", "d.png"}) {
    paths.push_back(folder / name);
    ASSERT_EQ(Files::replace(paths.back(), encodePng(*drawn)), "");
  }
  services.gallery.picked.paths = paths;
  GameMain::InAppWebViewControler.OnClickWeb("", "");
  page().say("app://selectimg");
  advance(0.1);
  ASSERT_EQ(page().scripts.size(), 1u);
  EXPECT_NE(page().scripts[0].find(R"(a\\\"); evil(\\\".png)"), std::string::npos) << page().scripts[0];
  EXPECT_EQ(GameMain::InAppWebViewControler._fullfilepath->size(), 3u);

  page().scripts.clear();
  page().say("app://sendwrite?text=%EB%8F%84%EC%99%80%EC%A3%BC%EC%84%B8%EC%9A%94");
  untilPosted();
  EXPECT_NE(page().scripts.at(0).find("전송성공"), std::string::npos);
  EXPECT_EQ(posted.field("text"), Cipher::base64("도와주세요"));
  EXPECT_EQ(posted.field("accunique"), Cipher::base64("10000"));
  ASSERT_EQ(posted.files.size(), 3u);
  EXPECT_EQ(posted.files[2].field + " " + posted.files[2].type, "myimage3 image/jpg");
  EXPECT_EQ(posted.files[2].bytes.substr(0, 2), "\xFF\xD8");
  EXPECT_TRUE(GameMain::InAppWebViewControler._fullfilepath->empty());

  status = 500;
  page().scripts.clear();
  page().say("app://sendwrite?text=a");
  untilPosted();
  EXPECT_NE(page().scripts.at(0).find("전송실패"), std::string::npos);
  page().scripts.clear();
  posted = {};
  page().say("app://sendwrite?accunique=1");  // in another's name
  advance(0.2);
  EXPECT_EQ(posted.path, "");
}

TEST_F(Bridges, TheNextPlayerFindsNeitherPagesNorPictures) {
  services.gallery.picked.paths = {folder / "mine.png"};
  GameMain::InAppWebViewControler.OnClickWeb("", "");
  page().say("app://selectimg");
  advance(0.1);
  ASSERT_FALSE(GameMain::InAppWebViewControler._fullfilepath->empty());
  scene().LoginProcessStart();
  advance(0.1);
  EXPECT_FALSE(GameMain::InAppWebViewControler.IsOpen());
  EXPECT_TRUE(GameMain::InAppWebViewControler._fullfilepath->empty());
  EXPECT_EQ(GameMain::InAppWebViewControler.GetUserInfo().id, "0");
}

TEST_F(LoginScreens, NoticesKeepToTheHoursThatThePlayerAllows) {
  GameMain::settingsReceived = true;
  const auto at = [](int hour, int minute) {
    const uint32_t midnight = GameMain::GetTimestampNow() / 86400 * 86400;
    for (int shift = -14; shift <= 14; ++shift) {  // whatever the player's clock is
      GameMain::SetServerTime(midnight + uint32_t((hour + shift + 24) * 3600 + minute * 60));
      const auto now = GameMain::GetDateTime_ByLocal(GameMain::GetTImestampNowRealTime()).time_since_epoch();
      if (std::chrono::floor<std::chrono::hours>(now).count() % 24 == hour) return;
    }
  };
  struct Case {
    uint32_t settings;
    int hour, minute;
    bool shown;
  };
  constexpr uint32_t push = 1 << 8, night = 1 << 9;
  for (const Case& one :
       {Case{0, 12, 0, false}, Case{push, 21, 30, false}, Case{push, 7, 59, false}, Case{push, 8, 0, true},
        Case{push, 20, 59, true}, Case{push | night, 3, 0, true}, Case{night, 12, 0, false}}) {
    GameMain::uSettings[4] = one.settings;
    at(one.hour, one.minute);
    EXPECT_EQ(FCM::PlayingAlarm_Check(), one.shown) << one.hour << ":" << one.minute;
  }
}

TEST_F(LoginScreens, AMessageIsSeenOnceAndCannotTouchTheSettings) {
  FCM::get().InitFCM();
  FCM::get().InitFCM();
  advance(0.1);
  Preferences::set("Token_JWT", "mine");
  for (int i = 0; i < 2; ++i)
    services.push.onMessage.tell(
        {.sender = "operator", .id = "Token_JWT", .notice = Push::Notice{"점검", "곧 시작합니다"}});
  EXPECT_EQ(Preferences::text("Token_JWT"), "mine");
  EXPECT_EQ(FCM::get().addMessage.find("operator"),
            FCM::get().addMessage.rfind("operator") - std::string("operator\nReceived a new message from: ").size());
  FCM::get().Notification_Set(false);
  EXPECT_FALSE(services.push.registered);
}

TEST_F(LoginScreens, TheHelpDeskSeesWhoAsks) {
  SceneObject::create("help").add<CustomerSupportManager>();
  const auto desk = Scenes::findComponent<CustomerSupportManager>();
  for (const auto& [account, id] : {std::pair<uint32_t, const char*>{10000, "4537"}, {5000, "4294966833"}}) {
    DEFINE_URL::service_center_userID = account;
    desk->updateUserInfo();
    EXPECT_EQ(services.support.user.id, id);
  }
  EXPECT_EQ(services.support.user.name, "None");
  EXPECT_EQ(services.support.user.remarks, "0");
}

// --- in the world

class InTheWorld : public Client {
 protected:
  void answer(bool yes) {
    frames(4);
    tap(yes ? "RightBtn" : "LeftBtn");
  }
  std::string heard;
};

TEST_F(InTheWorld, ABranchIsPickedBeforeItIsConfirmed) {
  auto& window = open<UICon_ConfirmWin_SelectJob>();
  window.Set([this](bool yes, int index) { heard += fmt::format("{} {}, ", yes, index); });
  click("ClickConfirm", 1, in<UICon_ConfirmWin_SelectJob>());
  EXPECT_TRUE(window.activeSelf());
  click("ClickCharacter", 2, in<UICon_ConfirmWin_SelectJob>());
  advance(0.3);
  click("ClickCharacter", 0, in<UICon_ConfirmWin_SelectJob>());
  advance(2.5);
  EXPECT_EQ(window._Image_Character[0].color(), window.SeletedColor);
  EXPECT_EQ(window._Image_Character[2].color(), window.UnSeletedColor);
  click("ClickConfirm", 1, in<UICon_ConfirmWin_SelectJob>());
  EXPECT_EQ(heard, "true 0, ");
  EXPECT_FALSE(window.activeSelf());
}

TEST_F(InTheWorld, ACampIsJoinedAfterAQuestion) {
  auto& window = open<UICon_ConfirmWin_SelectPartisan>();
  window.Set(false,
             [this](bool yes, FieldId, PCPartisan_4725K camp) { heard += fmt::format("{} {}, ", yes, int(camp)); });
  click("ClickJeongPa", in<UICon_ConfirmWin_SelectPartisan>());
  answer(false);
  EXPECT_EQ(heard, "");
  click("ClickSaPa", in<UICon_ConfirmWin_SelectPartisan>());
  answer(true);
  EXPECT_EQ(heard, "true 2, ");
}

TEST_F(InTheWorld, AQuestSendsTheBranchThatWasChosen) {
  GameMain::Giin_ChgCharactor_Select(31);
  frames(4);
  click("ClickCharacter", 2, in<UICon_ConfirmWin_SelectJob>());
  click("ClickConfirm", 1, in<UICon_ConfirmWin_SelectJob>());
  const CP_Quest_Process asked = sent<CP_Quest_Process>();
  EXPECT_EQ((std::vector{asked.iType, asked.iQIDX, asked.iSelectNum}), (std::vector{1, 31, 3}));
}

TEST_F(InTheWorld, ARenamingIsConfirmedWithTheNameThatWasChecked) {
  auto& window = open<UICon_NameChange>();
  window.Open(55);
  write("NameField", "홍길동");
  click("ConfirmButtonClick", in<UICon_NameChange>());
  EXPECT_EQ(sent<CP_ChangeName>().iResult, -1);
  write("NameField", "다른이름");
  receive(SP_ChangeName{.iResult = 0, .m_strChangeName = "홍길동"});
  answer(true);
  EXPECT_EQ(sent<CP_ChangeName>().iResult, 0);
  EXPECT_EQ(sent<CP_ChangeName>().m_strChangeName, "홍길동");
  EXPECT_EQ(sent<CP_ChangeName>().i64ItemUnique, 55u);
}

TEST_F(InTheWorld, TheAccountsSettingsTravelAsTheyAre) {
  NetworkMain::SaveSetting();  // they haven't come: the server would keep zeros
  EXPECT_EQ(sentCount<CP_Setting>(), 0);
  GameMain::settingsReceived = true;
  for (uint32_t i = 0; i < 8; ++i) GameMain::uSettings[i] = i * 11;
  NetworkMain::SaveSetting();
  EXPECT_EQ(sent<CP_Setting>().dwSettings[7], 77u);
  EXPECT_TRUE(PlayerControl::UILockSet.contains(UILock::SaveSetting));
}
