#include "ui/hud/Menu.h"

#include "core/HudHooks.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Texts.h"
#include "data/characters/TextData_LevelLimitInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/ui/Taps.h"
#include "features/awakening/BaseScreenCon_Awake.h"
#include "features/crafting/Recipes.h"
#include "features/saving/SaveModeCon.h"
#include "net/NetworkMain.h"
#include "net/packets/Settings.h"
#include "net/session/Direct.h"
#include "net/session/Notices.h"
#include "net/session/WorldHooks.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "ui/badges/ItemBadges.h"
#include "ui/badges/QuestBadges.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/Shortcuts.h"
#include "ui/services/SceneParts.h"
#include "ui/services/SmallServices.h"
#include "world/sound/SoundService.h"

HUD_PANEL(MenuCon, "MenuCon", 5)  // its marks are the next one's
HUD_PANEL(MainMenu, "", 70)

using K = enum_UICon;

namespace {
State<int> openTab = starts(-1);  // for the screen that waits for its permission

// What belongs to the player's own server.
constexpr K atHome[] = {K::UICon_Dungeon,  K::UICon_Castle, K::UICon_Siege, K::UICon_QuickCastle,
                        K::UICon_Exchange, K::UICon_Munpa,  K::UICon_Mail,  K::UICon_Event};
bool underReview() { return GameMain::sceneProcess && GameMain::sceneProcess->IOSReview; }  // by a store
bool isAtHome(K screen) { return std::find(std::begin(atHome), std::end(atHome), screen) != std::end(atHome); }

// The screen that a button opens; none: it does something else.
std::optional<K> opens(const Control& button) {
  for (const ClickEvent::Listener& listener : button.clicks.fixed) {
    for (const std::string_view operation : {"UIOpen:", "CastleOpen:"})
      if (listener.operation.starts_with(operation)) return K(std::atoi(listener.operation.c_str() + operation.size()));
    if (listener.operation == "ClickCook") return K::UICon_Make;
  }
  return {};
}
}  // namespace

void MenuCon::Close() {
  GameMain::SoundEffect("Sound_UI_Close", false, true);
  hide();
}

// The menu has done its work.
bool hud::ConditionUIOff() {
  auto* const menu = BaseScreenUI::panel<MenuCon>();
  auto* const awakening = BaseScreenUI::panel<BaseScreenCon_Awake>();
  const bool open = (menu && menu->activeSelf()) || (awakening && awakening->activeSelf());
  if (menu) menu->hide();
  if (awakening) awakening->Close();
  if (open) Taps::comesUp(*BaseScreenUI::screen);  // his finger may be on its way to one of their buttons
  return open;
}

void BaseScreenUI::UIOpen(K screen, int tab) {
  if (GameMain::IsWorldServer && isAtHome(screen)) return UIManager::WorldBlockedAlarm();
  if (TextDataHolder::GetTextData_LevelLimitInfo().UILevelLimitCheck(int(screen))) return;
  if (hud::refusesAsleep()) return;
  if (UIManager::refusesLocked(screen)) return;
  openTab = tab;
  if (screen == K::UICon_Inven) return hud::ReceiveUIOpen(int(screen));
  NetworkProcess::SendUI_Open(int(screen));
}

void hud::ReceiveUIOpen(int number) {
  const int tab = std::exchange(openTab, -1);
  if (hud::refusesAsleep()) return;
  K screen{number};
  if (screen == K::UICon_Camp && player::camp() == PCPartisan_4725K::Neutrality)
    return toast("세력을 선택한 뒤에 이용 가능합니다.");
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (screen == K::UICon_WorldMap && map && map->MapType == enum_MapType::BossArea) screen = K::UICon_BossArea_Develop;
  tab == -1 ? UIManager::UIOpen(screen) : UIManager::UIOpen(screen, tab);
}

void hud::OnWorldServerUIBlock(bool isWorldServer) {
  auto* const menu = BaseScreenUI::panel<MainMenu>();
  if (!menu) return;
  const auto tint = [isWorldServer](const SceneObject& button) {
    for (Control* picture : button.allBelow<Control>())
      picture->color = (isWorldServer ? Color{0.6f, 0.6f, 0.6f, 1} : colors::white).withAlpha(picture->color.a);
  };
  for (const auto& [button, screen] : menu->openers())
    if (button && isAtHome(screen)) tint(button->object());
  if (auto* const shortcuts = BaseScreenUI::panel<ShortcutButtons>())  // these two lead there as well
    for (const Widget* button : {&shortcuts->Button_Castle, &shortcuts->Button_BossRaid}) tint(button->object());
}

// The operator can switch some features off.
void MainMenu::onBuilt() {
  BadgeManager_New::showOn(badges);
  UIManager::findGates(*BaseScreenUI::screen);
  const TextData_Define& defined = TextDataHolder::GetTextData_Define();
  if (defined.has("BangPaButtonHide")) Button_Munpa.hide();
  SuhoIcon.shown(defined.text("SuhoIcon") == "0");
  if (defined.has("CBT_MODE")) Button_Shop.hide();
  Button_News.shown(!DEFINE_URL::dic_EventUrl.empty());
  if (underReview())
    for (Widget* page : {&Button_Help, &Button_Guide, &Button_News}) page->hide();
  callLater("event pages", 3, EventWindowManager::OpenEventWebView);  // not again after a lost line
}
void MainMenu::OnWorldEntered() {
  using enum QuestType_New;
  for (const QuestType_New type : {Main, Sub, Special}) BadgeManager_New::CheckQuest(type, false);
  BadgeManager_New::CheckQuest(Special, true);
  BadgeManager_New::On_Mission_Value_Change();
  BadgeManager_New::LoginMonsterBook_BadgeCheck(0);
  UIManager::SetAutoSaveMode();
}
void MainMenu::OnMapEntered() {
  OnLevelChanged();  // a survey may have begun
  UIManager::BaseUIActiveController();
  ui::explainOff();
  GameMain::tutorialData = {GameMain::mainQuest.iQuestIndex, 0};
  const JOB_TYPE job = player::job();
  const bool magic = job == JOB_TYPE::MAGICIAN || job == JOB_TYPE::MONK || job == JOB_TYPE::DOCTOR;
  Menu_Skill = tr(magic ? "UI.MAIN.ICON.SKILL" : "UI.MAIN.ICON.SKILL.2");
}
const MainMenu::Openers& MainMenu::openers() {
  if (openers_.empty())
    for (Control* button : BaseScreenUI::screen->allBelow<Control>())
      if (const auto screen = opens(*button)) openers_.emplace_back(*button, *screen);
  return openers_;
}
// What isn't there is dim and takes no taps; what opens with a later level is dim, and a tap tells the level.
void MainMenu::OnLevelChanged() {
  const auto& levels = TextDataHolder::GetTextData_LevelLimitInfo();
  for (const auto& [button, screen] : openers()) {
    if (!button) continue;
    const bool isThere = UIManager::isDefined(screen);
    button->dimmed = !isThere || levels.missingLevel(int(screen)) != 0;
    if (!isThere) button->touchable = false;
  }
  _SurveyBtn.shown(player::level() >= 100 && GameMain::_IsReviewEvent && !underReview());
}

void MainMenu::UIOpen(int screen) {
  if (screen >= 0 && size_t(screen) < GameMain::_UILock.size()) BaseScreenUI::UIOpen(K(screen));
}
void MainMenu::ClickCook() { BaseScreenUI::UIOpen(K::UICon_Make, int(MakeType::Cook)); }
void MainMenu::Click_MainMenu() {
  auto* menu = BaseScreenUI::panel<MenuCon>();
  if (!menu) return;
  UIManager::AllUIClose(false);
  if (menu->activeSelf()) return menu->Close();
  GameMain::SoundEffect("Sound_UI_Menu", false, true);
  menu->show();
}
void MainMenu::CashStroeClick() {
  if (!player::isAlive()) return;
  if (hud::refusesAsleep()) return;
  UIManager::UIOpen(K::UICon_CashShop, [](K) {
    if (const Ref<UICon> shop = UIManager::dic_UICon.get(K::UICon_CashShop)) shop->call("ClickGoldTab");
  });
}
void MainMenu::SaveModeClick() {
  hud::ConditionUIOff();
  UIManager::SetSaveMode(true);
}
void MainMenu::ClickCharacters() {
  ask(*this, "캐릭터 선택 화면으로 돌아가시겠습니까?", UIManager::GoCharSelect_ConfirmRecive);
}
void MainMenu::ClickCBTSurvey() {
  if (GameMain::sceneProcess) GameMain::sceneProcess->StoreOpen();
  Log::log("CM_REVIEW_REWARD : ");
  NetworkMain::SendPacket(CP_REVIEW_REWARD{});
}
void MainMenu::OpenGuide() { web::OpenGuide("guides", 0); }
void MainMenu::OpenEventWeb() {
  if (!web::IsOpen()) EventWindowManager::OpenEventWebView();
}
void MainMenu::OnClick_UserHelp() {
  if (!web::IsOpen()) web::OpenEventWebView(DEFINE_URL::notice_webView_announce);
}
