#include "startup/StartUp.h"

#include <gmock/gmock.h>

#include "data/characters/TextData_PCInfo.h"
#include "engine/media/AudioSource.h"
#include "engine/media/Video.h"
#include "login/scene/LoginBgEffects.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/DataHolder.h"
#include "startup/EndpointUrls.h"
#include "startup/LoadingUIManager.h"
#include "startup/OutputSize.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/LogToTextScript.h"

namespace {
TEST_F(StartUp, TheFirstStartFetchesEverythingAndTheNextNothing) {
  ASSERT_TRUE(reachesLogin());
  EXPECT_FALSE(TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.empty());
  EXPECT_EQ(GameMain::mapManage.GetMapInfo(1001)->WorldMapName, "한양");
  EXPECT_EQ(DataHolder::Instance().BundleUIAtlas, "Bundle_UI");
  EXPECT_NEAR(Sounds::clip("BGM_Town")->length, 72.8f, 0.001f);  // 28 bars
  EXPECT_EQ(Preferences::text("SERVER_IP"), "127.0.0.1");
  EXPECT_EQ(Preferences::number("SERVER_PORT"), 14001);
  EXPECT_EQ(DEFINE_URL::netKey, (std::array<int32_t, 3>{0x1A2B3C4D, 0x0F1E2D3C, -0x12345678}));
  EXPECT_NE(GameMain::sceneProcess->TextHashs()[32 * 7], 0);  // of the monsters
  EXPECT_TRUE(device->awake);                                 // through a long download too

  const size_t fetched = downloads();
  EXPECT_GT(fetched, 25u);
  start();
  ASSERT_TRUE(reachesLogin());
  EXPECT_EQ(downloads(), fetched);
}

TEST_F(StartUp, ANewVersionOfOnePackageIsFetchedAlone) {
  ASSERT_TRUE(reachesLogin());
  const size_t before = downloads();
  const std::string newer = ContentPackage::pack({{"Pet_0001", "record", R"({"type":"PetInfo","Index":77})"}});
  web.publish("pet_info", newer);
  int versions = -1;  // on the device while it comes
  web.answer("pet_info", [&](const HttpRequest&) {
    using Files = std::filesystem::directory_iterator;
    versions = int(std::count_if(Files(folder / "packages/pet_info"), Files(),
                                 [](const auto& file) { return file.path().extension() == ".zip"; }));
    return HttpReply{newer};
  });
  start();
  ASSERT_TRUE(reachesLogin());
  EXPECT_EQ(versions, 0) << "there may be no room for two";
  EXPECT_EQ(downloads(), before + 2);  // with the list
  EXPECT_EQ(DataHolder::Instance().AssetBundle_PetInfo->assets().size(), 1u);
}

TEST_F(StartUp, TheOperatorsAnswerDecidesHowItGoesOn) {
  struct Case {
    int result;
    const char *text, *page;
  };
  const Case cases[] = {
      {1, "최신 버전이 업데이트 되었습니다.\n새로운 버전으로 업데이트 후 다시 접속해주세요.", "https://store"},
      {2, "서버 점검중입니다.\n자세한 내용은 공지사항을 참고해 주세요.", "https://forum"},
      {6, "현재 구글스토어 심사 대기중입니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.", "https://forum"},
      {9, "접속에 실패하였습니다._9", nullptr}};
  for (const char* key : {"cafe_url_cashShopAgree", "cafe_url_probability", "store_url_one", "store_url_galaxy",
                          "store_url_apple", "notice_webView_url"})
    web.say(key, "https://other");
  web.say("cafe_url_main", "https://forum");
  web.say("store_url_google", "https://store");
  for (const Case& c : cases) {
    web.say("result", c.result);
    start();
    EXPECT_EQ(message(), c.text);
    EXPECT_FALSE(shows("Button_Cancel"));
    tap("Button_Confirm");
    EXPECT_TRUE(Engine::quitting());
    EXPECT_EQ(device->opened, c.page ? std::vector<std::string>{c.page} : std::vector<std::string>{});
    device->opened.clear();
  }
}

TEST_F(StartUp, WhatTheGameAsksForTravelsInTheOpenOnlyWithinThisMachine) {
  const std::string own = settings.versionAddress.substr(0, settings.versionAddress.find('/', 8));
  web.say("verifyurl", "http://operator.example/verify");
  web.say("requestsms", "HTTP://127.0.0.1.operator.example/sms");
  web.say("certifydevices", "http://localhost@operator.example/certify");
  web.say("serverurl", own + "/api/");
  ASSERT_TRUE(reachesLogin());
  EXPECT_EQ(DEFINE_URL::strVerifyTokenURL, "https://operator.example/verify");
  EXPECT_EQ(DEFINE_URL::device_security_url, "https://127.0.0.1.operator.example/sms");
  EXPECT_EQ(DEFINE_URL::device_security_message_url, "https://localhost@operator.example/certify");
  EXPECT_EQ(DEFINE_URL::strWebURL, own + "/api/");
}

TEST_F(StartUp, MaintenanceIsToldWhateverElseTheAnswerLacks) {
  web.say("result", 2);
  web.say("value1", "");
  start();
  EXPECT_EQ(message(), "서버 점검중입니다.\n자세한 내용은 공지사항을 참고해 주세요.");
}

TEST_F(StartUp, HalfAnAnswerIsTold) {
  const std::string unreachable = "서버 접속에 실패하였습니다\n잠시후 다시 시도해 주세요.";
  const auto check = [&](const char* what) {
    SCOPED_TRACE(what);
    start();
    EXPECT_EQ(message(), unreachable);
    tap("Button_Confirm");
    EXPECT_TRUE(Engine::quitting());
  };
  web.say("port", "soon");
  check("a port that is no number");
  web.say("port", 14001);
  web.say("guides", "none");
  check("guides that are no list");
  web.say("guides", Json::list());
  web.keepSilentAbout("address");
  check("no address of the content");
  web.server.on("/api/version", [](const HttpRequest&) { return HttpReply{"<html>"}; });
  check("no JSON");
  web.server.on("/api/version", [](const HttpRequest&) { return HttpReply{"", 503}; });
  check("a broken service");
  settings.versionAddress = "http://127.0.0.1:1/";
  check("no network");
}

TEST_F(StartUp, ANewerVersionIsOfferedAndMayWait) {
  web.say("softUpdate", 1);
  start();
  EXPECT_EQ(message(), "최신 버전이 존재합니다.\n스토어로 이동하시겠습니까?");
  back();
  EXPECT_TRUE(reachesLogin());
}

// Whatever goes wrong with one package, the player hears of it, and the next start goes on from there.
TEST_F(StartUp, ADownloadThatFailsCostsNothingThatWasThere) {
  const std::string whole = ContentPackage::pack({{"Pet_0001", "record", R"({"type":"PetInfo"})"}});
  ASSERT_TRUE(reachesLogin());
  const auto check = [&](const char* message_, HttpServer::Answer trouble) {
    SCOPED_TRACE(message_);
    web.publish("pet_info", whole);
    web.answer("pet_info", std::move(trouble));
    start();
    EXPECT_EQ(message(), message_);
    EXPECT_NE(Scenes::active(), "Vovadu_Login");
    tap("Button_Confirm");
    EXPECT_TRUE(Engine::quitting());
  };
  check("인터넷 연결이 끊어졌습니다.",
        [=](const HttpRequest&) { return HttpReply{.body = whole, .halfway = [] { return false; }}; });
  check("인터넷 연결이 끊어졌습니다.", [](const HttpRequest&) { return HttpReply{"gone", 404}; });
  check("리소스 파일이 손상되었습니다.\n잠시후 다시 시도해 주세요.",
        [=](const HttpRequest&) { return HttpReply{whole.substr(0, whole.size() / 2)}; });
  {
    const std::string large(300'000, 'x');
    const DiskOf full(100'000);
    check("저장 공간이 부족합니다.\n공간을 확보한 후 다시 실행해 주세요.",
          [=](const HttpRequest&) { return HttpReply{large}; });
  }
  const std::string place = folder / "packages/pet_info", aside = place + ".aside";
  std::filesystem::rename(place, aside);
  folder.write("packages/pet_info", "no folder");
  check("저장 공간에 파일을 저장할 수 없습니다.\n저장 권한을 확인한 후 다시 실행해 주세요.",
        [=](const HttpRequest&) { return HttpReply{whole}; });
  std::filesystem::remove(place);
  std::filesystem::rename(aside, place);

  const size_t before = downloads();
  web.answer("pet_info", [=](const HttpRequest&) { return HttpReply{whole}; });
  start();
  ASSERT_TRUE(reachesLogin());
  EXPECT_EQ(downloads(), before + 1);  // the list is there already, and so is all the rest
}

TEST_F(StartUp, TablesInAForeignCipherAreToldAndFetchedAnew) {
  web.say("gainedKey", "ffffffffffffffffffffffffffffffff");
  start();
  EXPECT_EQ(message(), "게임 데이터를 적용하지 못했습니다.\n잠시후 다시 시도해 주세요.");
  EXPECT_EQ(Preferences::number("en_textdata"), 0);
  web.say("gainedKey", settings.tableKey.empty() ? "00112233445566778899aabbccddeeff" : settings.tableKey);
  start();
  EXPECT_TRUE(reachesLogin());
}

TEST_F(StartUp, AListThatIsNoneIsToldAndAskedForAgain) {
  web.list("pc_info\tnew\n");
  start();
  EXPECT_EQ(message(), "리소스 목록을 확인할 수 없습니다.\n잠시후 다시 시도해 주세요.");
  const size_t before = downloads();
  start();
  message();
  EXPECT_EQ(downloads(), before + 1);
}

TEST_F(StartUp, ALargeDownloadIsAskedForFirst) {
  web.list(
      "pet_info\t5\t6.0\t@/※ (#MB / $MB)\t\n;a remark\npc_info\t5\t4.15\t@/※ (#MB / "
      "$MB)\t\nnpc_skill_info\t9\t500\t\t\n");
  start();
  ASSERT_TRUE(runUntil([&] { return shows("Text_Size"); }));
  EXPECT_EQ(text("Text_Size"), "10.1MB");
  tap("Button_Cancel");
  EXPECT_TRUE(Engine::quitting());

  std::vector<std::string> seen;
  bool slides = false, films = false;
  settings = web.settingsWithFilms();
  start();
  ASSERT_TRUE(runUntil([&] { return shows("Text_Size"); }));
  EXPECT_TRUE(Sounds::has("BGM_Update")) << "there is music while he thinks about it";
  tap("Button_Confirm");
  runUntil([&] {
    const std::string now = GameMain::sceneProcess->_LoadingUIManager->Text_DownLoad.text();
    if (seen.empty() || seen.back() != now) seen.push_back(now);
    slides = slides || shows("Image_Slide");
    films = films || GameMain::sceneProcess->BundleVideoPlayer->underway();
    return Scenes::active() == "Vovadu_Login";
  });
  EXPECT_THAT(seen, testing::Contains("2/4 (6.0MB / 10.1MB)"));
  EXPECT_TRUE(slides);
  EXPECT_TRUE(films);
  EXPECT_TRUE(GameMain::sceneProcess->UpdateAndLogin_AudioSource->clip());  // the music plays again
}

TEST_F(StartUp, TheSampleContentIsSmallEnoughToComeUnasked) {
  start();
  ASSERT_TRUE(runUntil([] { return asksBeforeDownload() || Scenes::active() == "Vovadu_Login"; }));
  EXPECT_FALSE(asksBeforeDownload());
}

TEST_F(StartUp, ADeveloperGoesToTheirOwnServerUnasked) {
  settings.server = int(enum_SERVER_IP::QA_서버);
  settings.developerServers = {"10.0.0.1", "10.0.0.2", "10.0.0.3"};
  settings.packageAddress = web.server.address("/content");
  settings.testTokens = {"first", "last"};
  start();
  advance(1.5);
  EXPECT_EQ(Preferences::text("SERVER_IP"), "10.0.0.3");
  EXPECT_EQ(Preferences::number("SERVER_PORT"), 14001);
  const SceneProcess& game = *GameMain::sceneProcess;
  EXPECT_EQ(game.GetTestJWT(-1) + game.GetTestJWT(1) + game.GetTestJWT(107), "firstlastlast");
}

TEST_F(StartUp, ASettingsFileHoldsWhatABuildWasGiven) {
  settings.testTokens = {"first", "last"};
  settings.networkKey = {1, -2, 3};
  settings.contentVersion = 7;
  ASSERT_TRUE(settings.write(folder / "settings"));
  BuildSettings::use({});
  EXPECT_FALSE(BuildSettings::read(folder / "none"));
  ASSERT_TRUE(BuildSettings::read(folder / "settings"));
  const BuildSettings& read = BuildSettings::current();
  EXPECT_EQ(read.versionAddress, settings.versionAddress);
  EXPECT_EQ(read.testTokens, settings.testTokens);
  EXPECT_EQ(read.networkKey, settings.networkKey);
  EXPECT_EQ(read.contentVersion, 7);
}

// The film comes once in a run, and can be cut short; its sound is remembered.
TEST_F(StartUp, TheOpeningFilmPlaysBeforeTheLogin) {
  settings = web.settingsWithFilms();
  start();
  ASSERT_TRUE(runUntil([&] { return shows("OpeningVideoSkipBtn"); }));
  Video& film = *GameMain::sceneProcess->OpeningVideoPlayer;
  ASSERT_TRUE(runUntil([&] { return film.playing(); }));
  EXPECT_FLOAT_EQ(film.length, 14);
  tap("_VideoMuteObj");
  EXPECT_EQ(film.volume, 0);
  EXPECT_TRUE(runUntil([&] { return !shows("OpeningVideoCon"); }));
  EXPECT_TRUE(reachesLogin());
  EXPECT_EQ(Preferences::number("OpeningVideoViewingCount"), 1);

  start();
  ASSERT_TRUE(runUntil([&] { return shows("OpeningVideoSkipBtn"); }));
  tap("OpeningVideoSkipBtn");  // before its first picture
  advance(1);
  EXPECT_FALSE(GameMain::sceneProcess->OpeningVideoPlayer->underway());
  EXPECT_TRUE(reachesLogin());
  EXPECT_EQ(Preferences::number("OpeningVideoViewingCount"), 2);
  EXPECT_EQ(Preferences::number("VideoMute", 1), 0);
}

TEST_F(StartUp, TheLoginOpensBeforeThePlayersEyes) {
  const auto says = [](const char* words) {
    const Ref<SceneObject>& picture = GameMain::_LoadingUI->ProgressBg;
    return picture && picture->activeInScene() && picture->get<LoadingUISetting>()->Text_DownLoad.text() == words;
  };
  EXPECT_TRUE(runUntil([&] { return says("게임로딩"); }));
  ASSERT_TRUE(reachesLogin());
  EXPECT_GT(GameMain::LoginUIMnanger->LoginBGEffects->get<LoginBgEffects>()->Image_Veil.alpha(), 0.9f);
}

TEST_F(StartUp, TestersReadTheLogAboveEveryScreen) {
  Log::error("it broke before anybody looked");
  ASSERT_TRUE(reachesLogin());
  GameMain::sceneProcess->_LogToTextScript->Open();
  tap("Button_Change");
  EXPECT_NE(text("logText").find("it broke before anybody looked"), std::string::npos);
  tap("Button_Close");
  EXPECT_FALSE(shows("logText"));
}

TEST(OutputSize, KeepsTheShapeOfTheScreen) {
  const std::pair<Vec2, Vec2> cases[] = {{{2400, 1080}, {1920, 864}},  {{1440, 1080}, {1440, 1080}},
                                         {{2560, 1600}, {1728, 1080}}, {{2340, 1080}, {1920, 886}},
                                         {{1280, 720}, {1920, 1080}},  {{1920, 1080}, {1920, 1080}}};
  for (const auto& [screen, output] : cases) EXPECT_EQ(outputSize(screen), output) << screen.x;
}
}  // namespace
