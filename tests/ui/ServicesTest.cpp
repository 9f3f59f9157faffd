#include "core/GameOption.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/world/Camera.h"
#include "net/packets/Combat.h"
#include "startup/FlowHooks.h"
#include "core/Switches.h"
#include "support/Client.h"
#include "support/ScriptedServices.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/Hooks.h"
#include "ui/services/Banners.h"
#include "ui/services/CanvasManager.h"
#include "ui/services/DirectionArrows.h"
#include "ui/services/ExitMessage.h"
#include "ui/services/FadeInOutManager.h"
#include "ui/services/LogToTextScript.h"
#include "ui/services/SafeAreaFilter.h"
#include "ui/services/SimpleNamingCon.h"
#include "ui/services/SmallServices.h"
#include "world/auto/AutoPlay.h"
#include "world/map/MapObject.h"

namespace {
struct UiServices : Client {};

TEST_F(UiServices, AMapChangeStaysDarkUntilThePlayerHasArrivedAndNoCallRunsTwice) {
  NetworkMain::currentOrder = ProcessOrder::mapLoad;
  std::string story;
  FadeInOutManager& fades = *FadeInOutManager::get();
  fades.StartFadeOutAndIn(
      1, colors::black, [&] { story += "dark "; }, [&] { story += "brightens "; }, [&] { story += "clear "; }, true);
  advance(0.5);
  fades.StartFadeIn(1, colors::white, [&] { story += "ignored "; });
  advance(4);
  EXPECT_EQ(story, "dark ");
  EXPECT_EQ(control("FadeInOutImage")->groupAlpha, 1);
  NetworkMain::currentOrder = ProcessOrder::regen;
  advance(1.2);
  EXPECT_EQ(story, "dark brightens clear ");
  EXPECT_FALSE(shows("FadeInOutImage"));
  fades.StartFadeIn(1, colors::white);  // a result screen's flash
  advance(2);
  EXPECT_EQ(story, "dark brightens clear ");
  NetworkMain::currentOrder = ProcessOrder::mapLoad;
  fades.StartFadeOutAndIn(1, colors::black, {}, {}, {}, true);
  advance(2);
  fades.StartFadeIn();  // doesn't wait for the map
  advance(1.1);
  EXPECT_FALSE(shows("FadeInOutImage"));
}

TEST_F(UiServices, AResultsFlashDuringAMapChangeUncoversNothing) {
  NetworkMain::currentOrder = ProcessOrder::mapLoad;
  std::string story;
  FadeInOutManager& fades = *FadeInOutManager::get();
  fades.StartFadeOutAndIn(
      1, colors::black, {}, [&] { story += "map "; }, {}, true);
  advance(2);
  fades.StartFadeIn(
      1, colors::white, [&] { story += "result "; }, [&] { story += "clear "; });
  advance(2);
  EXPECT_EQ(story, "");
  EXPECT_EQ(control("FadeInOutImage")->groupAlpha, 1);
  NetworkMain::currentOrder = ProcessOrder::regen;
  advance(2);
  EXPECT_EQ(story, "map result clear ");

  fades.StartFadeIn(1, colors::white);  // hidden in the middle, it holds up no later one
  UIManager::instance->hide();
  UIManager::instance->show();
  fades.StartFadeIn(1, colors::white, [&] { story += "next"; });
  EXPECT_EQ(story, "map result clear next");
}

TEST_F(UiServices, TheBackKeyClosesTheQuestionAboutLeavingBeforeWhatHasOpenedBelowIt) {
  back();
  UICon& talk = SceneObject::create("Talk", UIManager::UIParent[1].get()).add<UICon>();
  UIManager::list_EscapeUICon.push_back(talk);
  back();
  EXPECT_FALSE(shows("OkButton"));
  EXPECT_TRUE(talk.activeSelf());
}

TEST_F(UiServices, TheBackKeyOffersToQuitOrToLetTheServerPlayOn) {
  UICon& question = SceneObject::create("Question", UIManager::UIParent[1].get()).add<UICon>();
  UIManager::TempUISet(enum_UICon::UICon_Confirm_OfflineMode, question);
  const Attach asked(UIManager::Confirm_Offline.fill,
                     [](UICon&, Delegate_ConfirmReceive_Offline answer) { answer(true); });
  back();
  EXPECT_TRUE(shows("OkButton"));
  EXPECT_FALSE(shows("_Btn_OfflineMode"));
  back();
  EXPECT_FALSE(shows("OkButton"));
  auto& table = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
  table["OFFLINE_MODE"] = "1";
  GameMain::uint23_OfflinemodeRemainSec = 3600;
  back();
  EXPECT_FALSE(control("_Btn_OfflineMode")->touchable);
  AutoPlay::autoPlaytoggle = true;
  back();
  back();
  question.hide();
  tap("_Btn_OfflineMode");
  frames(4);
  EXPECT_EQ(sent<CP_Auto_Client>().Int32Type, 0);
  EXPECT_TRUE(shows("OkButton"));
  table.erase("OFFLINE_MODE");
}

TEST_F(UiServices, ATappedIconIsNamedUntilTheNextTouchEnds) {
  auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  auto& sword = rows[900'001];
  sword.strItem_Name = "청룡검";
  sword.iItem_EquipType = 0;
  auto& potion = rows[900'002];
  potion.strItem_Name = "회복제";
  potion.iItem_EquipType = 2;
  GameMain::inventoryItems_New[1] = {.index = 900'001, .unique = 1, .qtx = 1, .reinforcement = 7};
  GameMain::inventoryItems_New[2] = {.index = 900'002, .unique = 2, .qtx = 25};
  SceneObject& icon = SceneObject::create("Icon", UIManager::UIParent[1].get());
  icon.setSize({80, 80});
  SimpleNamingCon& tags = *SimpleNamingCon::get();
  tags.ClickItemIcon(1, icon);
  EXPECT_FALSE(tags.SimpleExplain.shown());  // not yet: the tap that asked for it still ends
  frames(2);
  EXPECT_EQ(text("Text_SimpleExplain"), "+7 청룡검");
  EXPECT_NEAR(tags.SimpleExplain.object().screenRect().x, icon.screenRect().center().x + 30, 1);
  tags.ClickItemIcon(2, icon);
  frames(2);
  EXPECT_EQ(text("Text_SimpleExplain"), "회복제 25" + tr("SYSTEM.BASIC.TYPE.CNT.2"));
  ui::explainOff();
  EXPECT_FALSE(tags.SimpleExplain.shown());
  tags.ClickItemIcon(99, icon);
  frames(2);
  EXPECT_FALSE(tags.SimpleExplain.shown());
  rows.erase(900'001);
  rows.erase(900'002);
}

TEST_F(UiServices, TheLogPanelKeepsTheNewestLinesAndThoseThatWentWrongApart) {
  SceneObject& object = SceneObject::create("Log", UIManager::UIParent[1].get());
  auto& panel = object.add<LogToTextScript>();
  panel.Open();
  for (int i = 0; i < 40; ++i) Log::log("line {}", i);
  Log::warning("a warning");
  Log::error("it broke");
  frame();
  const std::string all = panel.logText.text();
  EXPECT_EQ(all.find("line 5\n"), std::string::npos);
  EXPECT_NE(all.find("line 39\n"), std::string::npos);
  EXPECT_EQ(all.find("a warning"), std::string::npos);
  panel.Change();
  EXPECT_EQ(panel.logText.text().find("line"), std::string::npos);
  EXPECT_NE(panel.logText.text().find(" [Error] it broke\n"), std::string::npos);
}

TEST_F(UiServices, ABannerShowsItsMessageInAWindowAndGoesWithTheAnswer) {
  SceneObject& place = SceneObject::create("Banners", UIManager::UIParent[1].get());
  auto& banners = place.add<ScheduleAndPushCon>();
  place.setSize(banners.ownSize());
  banners.SetPushNotice("문파전", "곧 시작합니다.|준비하세요.", true);
  banners.SetSchedule("점검", "밤 12시");
  const float& aside = banners.ListItem_Schedule->object().placement.position.x;
  EXPECT_LT(aside, 0) << "it slides in";
  frames(30);
  EXPECT_NEAR(aside, 0, 0.01f);
  EXPECT_EQ(banners.ListItem_PushNotice->Text_Title.text(), "문파전");
  EXPECT_EQ(banners.ListItem_PushNotice->Text_Content.text(), "곧 시작합니다.\n준비하세요.");
  banners.ListItem_Schedule->ClickClose();
  advance(1);
  EXPECT_FALSE(banners.ListItem_Schedule->activeSelf());
  EXPECT_TRUE(place.activeSelf());
  tap("ListItem_PushNotice");
  frames(5);
  tap("RightBtn");
  advance(1);
  EXPECT_FALSE(place.activeSelf());
}

TEST_F(UiServices, QuestionsAreRememberedForTheRun) {
  EXPECT_FALSE(UIManager::GetConfirmCheck("draw"));
  UIManager::SetConfirmCheck("draw", true);
  resetStates(Life::Account);
  EXPECT_TRUE(UIManager::GetConfirmCheck("draw"));
}

TEST_F(UiServices, ScreensKeepClearOfANotchAndStayAsWideAsTheyWereDrawn) {
  auto device = std::make_unique<ScriptedDevice>();
  ScriptedDevice& phone = *device;
  Services::use<Device>(std::move(device));
  Screen::resize(2400, 1080);
  phone.itsInsets.left = 80;
  frames(2);
  SceneObject& windows = *UIManager::UIParent[size_t(enum_SortingLayer::UIMiddle)];
  EXPECT_NEAR(windows.screenRect().x, 80, 0.5f);
  EXPECT_NEAR(windows.screenRect().width, 2320, 0.5f);
  EXPECT_NEAR(windows.width(), 1920, 0.5f);
  phone.itsInsets = {.right = 80};  // the phone was turned
  frames(2);
  EXPECT_NEAR(windows.screenRect().x, 0, 0.5f);
  EXPECT_NEAR(windows.screenRect().width, 2320, 0.5f);
  phone.itsInsets = {};
  frames(2);
  EXPECT_NEAR(windows.width(), 1920, 0.5f);
  Services::use<Device>(nullptr);
}

TEST_F(UiServices, MaterialComesFromTheSmallestStack) {
  GameMain::inventoryItems_New[1] = {.index = 7, .unique = 1, .qtx = 5};
  GameMain::inventoryItems_New[2] = {.index = 8, .unique = 2, .qtx = 1};
  GameMain::inventoryItems_New[3] = {.index = 7, .unique = 3, .qtx = 2};
  EXPECT_EQ(GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(7), 3u);
  EXPECT_EQ(GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(9), 0u);
}
}  // namespace
