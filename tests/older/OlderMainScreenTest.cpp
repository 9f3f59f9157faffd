// The older main screen and its menu.
#include "OlderScreens.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/shop/TextData_CashShop.h"
#include "devtools/Finger.h"
#include "engine/ui/ScrollView.h"
#include "engine/world/Camera.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/hunting/AutoManager.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/relics/older/RelicUIContainer.h"
#include "features/settings/older/SettingUIContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "net/packets/Rivals.h"
#include "startup/definitions/MapManage.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/Toggles.h"
#include "world/auto/AutoPlay.h"
#include "world/map/BasicCameraFollow.h"

namespace {
TEST_F(OlderScreens, TheMainScreenTellsHowThePlayerFares) {
  GameMain::mainQuest.iQuestIndex = 30;
  GameMain::inventoryItems_New.clear();
  GameMain::inventoryCnt = 10;
  GameMain::mainHpIndex = Potion;
  MainUIContainer& screen = opened<MainUIContainer>();
  EXPECT_EQ(screen.Text_Coin.text(), "100,000");
  EXPECT_EQ(screen.Text_Lv.text(), std::to_string(player::level()));
  for (uint64_t unique = 1; unique <= 9; ++unique) give(Potion, unique, 2);
  GameMain::money = 5;
  PlayData::_Stat.MaxHp = 200;
  setHp(50);
  frames(1);
  EXPECT_EQ(screen.Text_Coin.text(), "5");
  EXPECT_EQ(screen.Text_Hp.text(), "50 / 200");
  EXPECT_FLOAT_EQ(screen.Hp_Fill.fill(), 0.25f);
  EXPECT_EQ(screen.Text_PortionCnt_Hp.text(), "18");
  EXPECT_EQ(screen.Text_Inven.text(), "9/10") << "slots run out before strength does";
  EXPECT_EQ(screen.Text_Inven.textColor(), (Color{1, 0, 0}));
  EXPECT_EQ(MainUIContainer::GetWeightColor(0.7f), (Color{1, 0.5f, 0}));
  EXPECT_EQ(MainUIContainer::GetTendencyColor(20'000, true), (Color{1, 0, 0}));

  constexpr int usual = 2901, box = 701;
  auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  items.set(usual, items.at(box));
  GameMain::mainHpIndex = 0;
  frames(1);
  EXPECT_EQ(GameMain::mainHpIndex, 0) << "he would open his boxes when he is hurt";
  items.set(usual, items.at(Potion));
  frames(1);
  EXPECT_EQ(GameMain::mainHpIndex, usual) << "he also drinks what it shows";
  NetworkMain::MainPotionRegist(usual);
  EXPECT_EQ(sentCount<CP_Posion_Regist>(), 1) << "the server doesn't know of it yet";
  items.erase(usual);
}

TEST_F(OlderScreens, TheMainScreensButtonsKeepTheRules) {
  GameMain::mainQuest.iQuestIndex = 30;
  opened<MainUIContainer>();
  click("ClickAuto");
  EXPECT_TRUE(AutoPlay::autoPlaytoggle);
  click("ClickAuto");
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
  GameMain::bujeogAuto = 1;  // as with each entry
  click("ClickBujeog");
  EXPECT_EQ(sent<CP_BujeogAuto>().iOnOff, 0);
  GameMain::bPkMode = true;
  BaseScreenUI::PkCool(5'000, 5'000);
  click("ClickPkMode");
  EXPECT_EQ(logged("toast: PK모드를 해제할수 없습니다."), 1);
  EXPECT_EQ(sentCount<CP_PK_MODE>(), 0);
  PlayUIManager::Logout();
  EXPECT_EQ(logged("toast: PK 쿨타임 동안은 로그아웃을 할 수 없습니다."), 1);
  GameMain::MyMapIndex = 103;
  older::window<MainUIContainer>().ClickAuto();
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
  EXPECT_EQ(logged("toast: 유배지에서 사용할수 없습니다."), 1);
}

TEST_F(OlderScreens, TheGuideGoesOnWhenItsButtonOfTheMainScreenIsPressed) {
  GameMain::mainQuest.iQuestIndex = 6;
  opened<MainUIContainer>();
  auto& guide = older::window<TutorialUIContainer>();
  guide.TutorialProcess(enum_TutorialProcess::AutoAttack1);
  click("ClickAuto");
  EXPECT_NE(guide.process(), enum_TutorialProcess::AutoAttack1);
}

TEST_F(OlderScreens, TheMainScreenStandsAsideForATalkOrAFilm) {
  const MainUIContainer& screen = opened<MainUIContainer>();
  const auto inSight = [&] {
    frames(2);
    return screen.Text_Lv.object().screenRect().x < Screen::size().x;
  };
  SceneObject& talk = SceneObject::create("talk");
  EXPECT_TRUE(inSight());
  UIManager::UIInvisibleInut(talk);
  EXPECT_FALSE(inSight());
  UIManager::UIInvisibleRemove(talk);
  EXPECT_TRUE(inSight());
}

TEST_F(OlderScreens, TheMainScreenComesBackAfterAFilm) {
  GameMain::bOperator[3] = true;
  PlayUIManager::ClickMainUIOn();
  EXPECT_TRUE(older::shown<MainUIContainer>());
  EXPECT_FALSE(GameMain::bOperator[3]);
}

TEST_F(OlderScreens, TheMenuOpensWhatThePlayerHasComeTo) {
  PlayUIManager& menu = *opened<MainUIContainer>().TopRightUI_InnerMain;
  const struct {
    const char* opener;
    int quest;
    bool taken;
    int level;
    const char* refusal;
  } refused[] = {
      {"RelicUIOpen", 20, true, 99, "땅끝마을부터 이용 가능합니다."},
      {"ExchangeUIOpen", 21, true, 49, "50레벨부터 이용 가능합니다."},
      {"QuickSettingClick", 12, false, 1, "아직 열수없습니다."},
      {"InvenOpen", 2, true, 1, "아직 열수 없습니다."},
  };
  for (const auto& one : refused) {
    Log::forget();
    GameMain::mainQuest.iQuestIndex = one.quest;
    GameMain::mainQuest.bProgress = one.taken;
    setLevel(one.level);
    EXPECT_TRUE(menu.call(one.opener));
    EXPECT_EQ(logged(std::string("toast: ") + one.refusal), 1) << one.opener;
  }
  EXPECT_FALSE(older::shown<InvenUIContainer>() || older::shown<QuickSettingUIContainer>());
  GameMain::mainQuest.iQuestIndex = 12;
  GameMain::mainQuest.bProgress = true;
  menu.call("InvenOpen");
  EXPECT_TRUE(older::shown<InvenUIContainer>());
  menu.call("InvenOpen");
  EXPECT_FALSE(older::shown<InvenUIContainer>());
  menu.call("InvenOpen");
  menu.call("Equip_StatOpen");
  EXPECT_TRUE(older::shown<InvenUIContainer>() && older::shown<EquipStatUIContainer>()) << "side by side";
  menu.call("QuickSettingClick");
  EXPECT_TRUE(older::shown<QuickSettingUIContainer>());
  EXPECT_FALSE(older::shown<InvenUIContainer>() || older::shown<EquipStatUIContainer>());
  GameMain::mainQuest.iQuestIndex = 40;
  GameMain::WorldTeam = 1;
  menu.call("RelicUIOpen");
  EXPECT_FALSE(older::shown<RelicUIContainer>()) << "not where all servers meet";
  GameMain::WorldTeam = 0;
  for (const View::Operation& opener : menu.operations()) {
    opener.call({});
    frames(2);
  }
}

TEST_F(OlderScreens, OfTwoQuickTapsTheSecondDoesntCloseWhatTheFirstHasOpened) {
  GameMain::mainQuest.iQuestIndex = 30;
  const MainUIContainer& screen = opened<MainUIContainer>();
  const PlayUIManager& menu = *screen.TopRightUI_InnerMain;
  frames(4);
  Finger finger([this] { frame(); }, 0.02);
  const auto tapsTwice = [&](const char* button) {
    const Vec2 place = screen.object().descendant(button)->screenRect().center();
    for (int i = 0; i < 2; ++i) finger.tapAt(place);
  };
  tapsTwice("MenuClick");
  EXPECT_TRUE(menu.activeSelf());
  menu.object().allBelow<ScrollView>(true)[0]->setNormalizedPosition({0, 0});
  finger.rest(0.5);
  tapsTwice("Equip_StatOpen");
  EXPECT_TRUE(older::shown<EquipStatUIContainer>());
}

TEST_F(OlderScreens, TheMenuShowsMoreOfTheWorldAndLessAgain) {
  GameMain::followWithCamera(nullptr);
  const Camera& camera = *Camera::main();
  const float near = camera.fieldOfView;
  PlayUIManager::Zoom();
  EXPECT_GT(camera.fieldOfView, near);
  PlayUIManager::Zoom();
  EXPECT_EQ(camera.fieldOfView, near);
}

TEST_F(OlderScreens, TheQuickViewGoesWithTheNextTap) {
  GameMain::dangun = 1;
  const MainUIContainer& screen = opened<MainUIContainer>();
  frames(4);
  Finger([this] { frame(); }, 0.02).tapAt(screen.TrailContainer.object().screenRect().center());
  frames(3);
  ASSERT_TRUE(older::shown<QuickViewUIContainer>()) << "the end of that tap doesn't close it";
  EXPECT_EQ(text("Text_DangunContentVar"), "100%\n100%");
  for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) {
    Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 1, .position = {5, 5}});
    frames(1);
  }
  frames(3);
  EXPECT_FALSE(older::shown<QuickViewUIContainer>());

  MainDirection& arrow = *older::window<MainUIContainer>().MainDirection;
  arrow.ShowIt(90, 1'234.56f);
  EXPECT_EQ(arrow.DistanceText.text(), "1,234.6m");
}

TEST_F(OlderScreens, TheMenuMarksWhatIsNew) {
  using Icon = enum_MenuIcon_New;
  GameMain::mainQuest.iQuestIndex = 30;
  setLevel(100);
  MainUIContainer& screen = opened<MainUIContainer>();
  const auto marked = [&](const char* button) {
    frames(1);
    return screen.object().descendant(button)->descendant("Image_Badge")->activeSelf();
  };
  for (const auto& [icon, on] : OrderedMap(BadgeManager_New::Dic_MenuIcon))
    BadgeManager_New::OnOffMeNuIcon(icon, false);
  EXPECT_TRUE(marked("MenuClick") && marked("ClickMenuNotice") && marked("EventUIOpen")) << "new to everybody";
  screen.ClickMenuNotice();
  screen.ClickMenu("EventUIOpen");
  UIManager::AllUIClose(false);
  EXPECT_FALSE(marked("MenuClick"));

  BadgeManager_New::OnOffMeNuIcon(Icon::Mail, true);
  BadgeManager_New::BadgeSync(8);  // a dungeon has opened
  EXPECT_TRUE(marked("MenuClick") && marked("MailUIOpen") && marked("DungeonUIOpen"));
  BadgeManager_New::OnOffMeNuIcon(Icon::Mail, false);
  EXPECT_FALSE(marked("MailUIOpen"));
  EXPECT_TRUE(marked("MenuClick")) << "one is left";
  screen.ClickMenu("DungeonUIOpen");
  EXPECT_FALSE(marked("MenuClick"));

  BadgeManager_New::BadgeSync(9);  // somebody wants to fight for his castle
  screen.ClickMenu("CastleOpen");
  EXPECT_TRUE(marked("CastleOpen")) << "until he has been answered";
  BadgeManager_New::BadgeSync(10);
  EXPECT_FALSE(marked("MenuClick"));

  const CashShopLocker bought[] = {{501, 1}};
  TextDataHolder::GetTextData_CashShop().SetStorageData(bought);
  EXPECT_TRUE(marked("Button_Cash")) << "it waits in the shop's storage";
  TextDataHolder::GetTextData_CashShop().SetStorageData({});
  EXPECT_FALSE(marked("Button_Cash"));
}

TEST_F(OlderScreens, TheMainScreenLendsItsPursesToTheWindowInFront) {
  MainUIContainer& screen = opened<MainUIContainer>();
  const auto holder = [&] {
    frames(2);
    return screen.TopUI_SaveMode.object().parent();
  };
  EXPECT_EQ(holder(), &screen.object());
  RelicUIContainer& relics = opened<RelicUIContainer>();
  EXPECT_EQ(holder(), &relics.object());
  relics.Close();
  EXPECT_EQ(holder(), &screen.object());
}

TEST_F(OlderScreens, TheLeftEdgeSlidesAway) {
  GameMain::mainQuest.iQuestIndex = 20;
  LeftTabUIContainer& edge = *opened<MainUIContainer>().LeftTabUIContainer;
  EXPECT_EQ(edge.Text_Title.text(), "메인/특수 퀘스트");
  edge.ClickTab(LeftTabUIContainer::Party);
  edge.ClickHide();
  EXPECT_TRUE(edge.isOpen()) << "not before the first village";
  GameMain::mainQuest.iQuestIndex = 21;
  edge.ClickTab(LeftTabUIContainer::Party);
  EXPECT_EQ(edge.Text_Title.text(), "무리");
  EXPECT_TRUE(edge.PartyCon->activeSelf());
  edge.ClickHide();
  EXPECT_FALSE(edge.isOpen());
  EXPECT_TRUE(edge.PartyCon->activeInScene()) << "on its way";
  advance(0.3);
  EXPECT_FALSE(edge.PartyCon->activeInScene());

  edge.ClickTab(LeftTabUIContainer::Area);
  for (int request = 1; request <= 4; ++request) {  // he takes them on while he looks
    GameMain::dic_RegistRequestData.add(request, {});
    GameMain::dic_RegistRequestData.at(request).RequestStart(1, request, 0);
  }
  advance(0.6);
  const auto rows = edge.object().allBelow<ListItem_QuestTapCon>(false);
  ASSERT_EQ(rows.size(), 4u);
  EXPECT_EQ(rows[3]->task.index, 4);
}

TEST_F(OlderScreens, TheMainScreensShopButtonOpensTheOlderShop) {
  GameMain::mainQuest.iQuestIndex = 30;
  MainUIContainer& screen = opened<MainUIContainer>();
  setLevel(9);
  opened<InvenUIContainer>();
  screen.ClickMenu("OpenCashShopUI");
  EXPECT_EQ(logged("toast: 10레벨부터 이용 가능합니다."), 1);
  EXPECT_FALSE(older::shown<CashShopUIContainer>());
  EXPECT_TRUE(older::shown<InvenUIContainer>()) << "what lay open stays";
  UIManager::AllUIClose(false);
  setLevel(10);
  tap("Button_Cash");
  EXPECT_TRUE(older::shown<CashShopUIContainer>());
}

TEST_F(OlderScreens, TheBagOpensWhereTheGuidePoints) {
  GameMain::inventoryItems_New.clear();
  GameMain::inventoryCnt = 10;
  for (uint64_t unique = 1; unique <= 5; ++unique) give(Potion, unique);
  give(Sword, 6, 1, 9);
  for (uint64_t unique = 7; unique <= 9; ++unique) give(HeroSword, unique);
  give(Sword, 10, 1, 8);
  PlayUIManager::SetStartNormalizedPosition(Sword, false);
  EXPECT_FLOAT_EQ(PlayUIManager::InvenStartNormalizedPosition, 0.5f);
  PlayUIManager::SetStartNormalizedPosition(Sword, true);
  EXPECT_FLOAT_EQ(PlayUIManager::InvenStartNormalizedPosition, 0.7f) << "only what can be bettered is listed there";
}

TEST_F(OlderScreens, WindowsGiveWayToOneAnotherAndToATalkButNotTheMainScreen) {
  GameMain::mainQuest.iQuestIndex = 30;
  GameMain::mainQuest.bProgress = true;
  opened<MainUIContainer>();
  opened<InvenUIContainer>();
  opened<RelicUIContainer>();
  EXPECT_FALSE(older::shown<InvenUIContainer>());
  opened<SettingUIContainer>();
  EXPECT_FALSE(older::shown<RelicUIContainer>());
  back();
  EXPECT_FALSE(older::shown<SettingUIContainer>());
  EXPECT_TRUE(older::shown<MainUIContainer>());
  opened<RelicUIContainer>();
  UIManager::AllUIClose(true);  // he goes to another map, or somebody speaks
  EXPECT_FALSE(older::shown<RelicUIContainer>());
}

TEST_F(OlderScreens, TheBackKeyAnswersADialogBeforeItClosesTheWindowBehindIt) {
  opened<RelicUIContainer>();
  int read = 0;
  auto& dialog = olderDialog<ConfirmManager_StatResult>();
  dialog.SetConfirm_QuestReward([&] { ++read; }, "공물 보상", {"유물 기운 +60"}, "");
  back();
  EXPECT_EQ(read, 1);
  EXPECT_FALSE(dialog.activeSelf());
  EXPECT_TRUE(older::shown<RelicUIContainer>());
  back();
  EXPECT_FALSE(older::shown<RelicUIContainer>());
}
}  // namespace
