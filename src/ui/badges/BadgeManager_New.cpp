#include "ui/badges/BadgeManager_New.h"

#include "core/Hub.h"
#include "core/ScreenChecks.h"
#include "core/Texts.h"
#include "data/settings/TextData_Define.h"
#include "net/session/WorldHooks.h"
#include "ui/badges/EventBadges.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/MenuBadges.h"
#include "ui/badges/SocialBadges.h"
#include "ui/framework/UIManager.h"

namespace BadgeManager_New {
State<Ref<BadgeHost>> instance = freshPerRun;
State<OrderedMap<enum_MenuIcon_New, bool>> Dic_MenuIcon = fresh;
State<bool> innerMenuBadge = fresh, seasonPassBadge = fresh, charInfoBadge = fresh;
State<bool> Request_NeedAll_RequestDataGet = fresh;
State<int> i32BadgeSyncTest = freshPerRun;
}  // namespace BadgeManager_New

namespace {
using Icon = enum_MenuIcon_New;
using K = enum_UICon;

State<bool> _bIsInit = fresh;
State<Ref<MenuBadges>> onMainScreen = freshPerRun;

void updateMainScreen() {
  if (onMainScreen) onMainScreen->update();
}

void alarm(std::string_view key, int option) {
  bool found = false;
  const std::string text = GameMain::GetTranslationFile(key, found);
  if (found) UIManager::AlramMessage(text, SettingArray::SettingBit_Alarm, option, false);
}

void mailCame() {
  BadgeManager_New::Update_Mail(1, true, true);
  badges::updateMailPage(2);
  // The event screen's prizes come by mail: their own window tells of them.
  if (BadgeManager_New::known(K::UICon_Event) && !badges::prizesShow()) alarm("UI.Mail.System.GetPost", 0);
}

void noteCame() {
  BadgeManager_New::Update_Mail(2, true, true);
  badges::updateMailPage(1);
  alarm("UI.Mail.System.GetMail", 0);
}

void itemSold(bool& market) {
  market = true;
  BadgeManager_New::redrawKnown(K::UICon_Exchange);
  BadgeManager_New::OnOffMeNuIcon(Icon::Exchange, true);
  alarm("UI.EXCHANGE.SELL.ITEM", 1);
}

void requestsChanged() {
  const bool open = UIManager::CheckUIActive(K::UICon_Request);
  if (open || UIManager::CheckUIActive(K::UICon_Quest)) badges::askForRequests();  // his quest book has them too
  BadgeManager_New::Request_NeedAll_RequestDataGet = !open;
  if (BadgeManager_New::known(K::UICon_Munpa) && !UIManager::CheckUIActive(K::UICon_Munpa))
    badges::contributionsChanged();
  if (UIManager::CheckUIActive(K::UICon_BossArea_Develop)) badges::BossArea_Request_UserState();
  BadgeManager_New::CheckTabBadge(false);
}
}  // namespace

void hud::BadgeSync(int type) { BadgeManager_New::BadgeSync(type); }

void BadgeManager_New::Initialized() {
  if (_bIsInit || !GameMain::instance) return;  // without the game there is nobody to mark anything for
  _bIsInit = true;
  if (!instance) instance = GameMain::instance->object().need<BadgeHost>();
  instance->cancelAllCalls();  // another character's
  for (Icon icon : {Icon::Inventory, Icon::Skill, Icon::NPCDogam, Icon::Mission, Icon::Chat, Icon::Transform, Icon::Pet,
                    Icon::ZodiacStone, Icon::Mapae, Icon::Mail, Icon::Friend, Icon::Exchange, Icon::PVPBook,
                    Icon::Guild, Icon::CashShop, Icon::ItemDogam, Icon::Event})
    Dic_MenuIcon.add(icon, false);
  const std::string* shopBadge = TextDataHolder::GetTextData_Define().find("CashShopBadge");
  if (shopBadge && *shopBadge != "0") OnOffMeNuIcon(Icon::CashShop, true);
}

bool BadgeManager_New::IsOutSideIcon(Icon icon) {
  return icon == Icon::Inventory || icon == Icon::Skill || icon == Icon::Friend || icon == Icon::Chat ||
         icon == Icon::CashShop;
}
bool BadgeManager_New::isOn(Icon icon) { return Dic_MenuIcon.get(icon); }

void BadgeManager_New::OnOffMeNuIcon(Icon icon, bool bIsOn) {
  Initialized();
  bool* mark = Dic_MenuIcon.find(icon);
  if (!mark) return Log::warning("뱃지매니저 - OnOffMeNuIcon 존재하지 않는 아이콘 시도 : {}", nameOrNumber(icon));
  *mark = bIsOn;
  CheckMenuIcon();
}

void BadgeManager_New::CheckMenuIcon() {
  innerMenuBadge = std::any_of(Dic_MenuIcon.begin(), Dic_MenuIcon.end(),
                               [](const auto& row) { return row.second && !IsOutSideIcon(row.first); });
  updateMainScreen();
}

void BadgeManager_New::setSeasonPassBadge(bool on) {
  seasonPassBadge = on;
  updateMainScreen();
}
void BadgeManager_New::setCharInfoBadge(bool on) {
  charInfoBadge = on;
  updateMainScreen();
}

void BadgeManager_New::showOn(MenuBadges& badges) {
  Initialized();
  onMainScreen = badges;
  badges.update();
}

void MenuBadges::update() {
  const std::pair<Widget*, Icon> marks[] = {{&_obj_Badge_Cash_Shop, Icon::CashShop},
                                            {&_obj_Badge_Inven, Icon::Inventory},
                                            {&_obj_Badge_Skill, Icon::Skill},
                                            {&_obj_Badge_Book_NPCDogam, Icon::NPCDogam},
                                            {&_obj_Badge_Quest, Icon::Mission},
                                            {&_obj_Badge_Chat, Icon::Chat},
                                            {&_obj_Badge_Transform, Icon::Transform},
                                            {&_obj_Badge_Suho, Icon::Pet},
                                            {&_obj_Badge_ZodiacStone, Icon::ZodiacStone},
                                            {&_obj_Badge_Mapae, Icon::Mapae},
                                            {&_obj_Badge_MunPa, Icon::Guild},
                                            {&_obj_Badge_Mail, Icon::Mail},
                                            {&_obj_Badge_Friend, Icon::Friend},
                                            {&_obj_Badge_Exchange, Icon::Exchange},
                                            {&_obj_Badge_PVPBook, Icon::PVPBook},
                                            {&_obj_Badge_ItemDogam, Icon::ItemDogam},
                                            {&_obj_Badge_Event, Icon::Event}};
  for (auto [widget, icon] : marks) widget->shown(BadgeManager_New::isOn(icon));
  _obj_InnerMenuIcon_Badge.shown(BadgeManager_New::innerMenuBadge);
  _obj_Badge_SeasonPass.shown(BadgeManager_New::seasonPassBadge);
  _obj_Badge_CharInfo.shown(BadgeManager_New::charInfoBadge);
  for (Widget* unused : {&_obj_Badge_Archieve, &_obj_Badge_Request, &_obj_Badge_Castle}) unused->shown(false);
}

UICon* BadgeManager_New::known(K key) {
  const Ref<UICon>* screen = UIManager::dic_UICon.find(key);
  return screen && *screen ? screen->get() : nullptr;
}
void BadgeManager_New::redraw(K screen) {
  if (UIManager::CheckUIActive(screen)) redrawKnown(screen);
}
void BadgeManager_New::redrawKnown(K key) {
  if (UICon* screen = known(key)) guarded("drawing the marks of " + nameOf(key), [&] { screen->OnBadges(); });
}

void BadgeManager_New::checkLater(std::string_view name, double delay, void (*check)()) {
  Initialized();
  if (!instance) return;
  instance->cancelCalls(name);
  instance->callLater(name, delay, check);
}

void BadgeManager_New::StartServerSet(uint32_t uBadge) {
  Initialized();
  const auto isSet = [&](int bit) { return (uBadge >> bit & 1) == 1; };
  const auto guild = badges::munpaInfo();
  if (!guild || guild->MunpaUnique == 0)
    forgetGuild();
  else if (isSet(1) && guild->iClass != 0)
    Update_Munpa(1, true);
  Update_Mail(1, isSet(2), true);
  Update_Mail(2, isSet(4), true);
  if (isSet(6)) Update_Friend();
  OnOffMeNuIcon(Icon::Attendance, isSet(7));
  OnOffMeNuIcon(Icon::Castle, isSet(8));
  badges::olderStart(isSet(7), isSet(8));
}

void BadgeManager_New::BadgeSyncTest() { BadgeSync(i32BadgeSyncTest); }

void BadgeManager_New::BadgeSync(int type) {
  Initialized();
  switch (type) {
    case 1:
      Update_Munpa(1, true);
      if (const UICon* guild = known(K::UICon_Munpa); guild && guild->activeInScene()) badges::askForJoinRequests();
      break;
    case 2: mailCame(); break;
    case 3: itemSold(_bIsHasTradeSellResult_Local); break;
    case 4: noteCame(); break;
    case 6: requestsChanged(); break;
    case 7: resetAccessTime(); break;
    case 11: Update_Munpa(2, true); break;
    case 12: Update_Suho_Redraw(true); break;
    case 13: Update_ZodiacStone_Redraw(true); break;
    case 14: Update_Transform_Redraw(true); break;
    case 15: Update_Munpa(4, true); break;
    case 16: Update_Mapae_Redraw(true); break;
    case 17: Update_Munpa(5, true); break;
    case 20: CheckFirstDays(true); break;
    case 30: itemSold(_bIsHasTradeSellResult_World); break;
    case 31: Update_Castle(true); break;
    default: badges::olderNews(type);
  }
}
