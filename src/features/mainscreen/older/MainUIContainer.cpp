#include "features/mainscreen/older/MainUIContainer.h"

#include "core/Capacity.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ScreenChecks.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/death/older/RestoreUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/minimap/older/MiniMapContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "login/bridges/InAppWebViewController.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/Gates.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Toggles.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Order = PlayerControl::Order;
using older::exiled;

bool refusesExiled() {
  if (exiled()) toast("유배지에서 사용할수 없습니다.");
  return exiled();
}
// The guide waited for this.
void guided(int quest, enum_TutorialProcess step) {
  auto* const guide = older::shown<TutorialUIContainer>();
  if (guide && guide->process() == step && GameMain::mainQuest.iQuestIndex == quest) guide->ClickTutoButton();
}
void gauge(Widget& label, Widget& bar, int64_t now, int64_t most) {
  label = fmt::format("{} / {}", now, most);
  bar.fill(most > 0 ? float(double(now) / double(most)) : 1);
}
void potion(Widget& picture, Widget& count, int item) {
  const auto* const row = TextDataHolder::GetTextData_ItemInfo().find(item);
  picture.sprite(row ? row->strItem_Sprite : "");
  count = row ? GameMain::GetInvenItemCount(item) : 0;
}
}  // namespace

Color MainUIContainer::GetTendencyColor(int tendency, bool pkMode) {
  return pkMode ? Color{1, 0, 0} : ::TopSimpleInfoContainer::GetTendencyColor(tendency);
}
Color MainUIContainer::GetWeightColor(float fPer) {
  return fPer < 0.7f ? Color{0, 1, 0} : fPer < 0.9f ? Color{1, 0.5f, 0} : Color{1, 0, 0};
}

// --- what it shows

void MainUIContainer::onBuilt() {
  WinType = enum_WindowType::InnerCon;  // it lies under all windows, and none takes its place
  badges_.attach(TopRightUI_InnerMain->object(), *object().descendant("MenuClick"));
  Button_HorseChange.control().autoSizeDownTo = 16;  // two lines
  Button_HorseChange.onClick([] { BaseScreenUI::UIOpen(enum_UICon::UICon_Mapae); });
}
void MainUIContainer::fill() {
  if (!player::isHere()) return Close();
  const bool fights = player::job() == JOB_TYPE::SWORDMAN || player::job() == JOB_TYPE::ARCHER;
  Text_Main_Skill = fights ? "무공" : "도술";
  TopSimpleInfoContainer->fill();
  LeftTabUIContainer->StartSet();
  showMenu(false);
  if (exiled()) hud::ReleaseAllToggle();
  onFrame();
}
void MainUIContainer::onFrame() {
  if (!player::isHere()) return;
  const ui::LevelProgress now = ui::levelProgress();
  Text_Lv = now.level;
  gauge(Text_Hp, Hp_Fill, player::hp(), PlayData::_Stat.MaxHp);
  gauge(Text_Mp, Mp_Fill, player::mp(), PlayData::_Stat.MaxMp);
  Text_Coin = grouped(GameMain::money);
  Text_Cash = grouped(GameMain::rubies);
  Text_Mileage = grouped(GameMain::mileage);
  Text_DangunBuff = int(GameMain::dangun);
  potion(Image_Portion_HP, Text_PortionCnt_Hp, GameMain::mainHpIndex);
  potion(Image_Portion_MP, Text_PortionCnt_Mp, GameMain::mainMpIndex);
  const float part = UIManager::GetStatPer(StatType4725K::Level, now.level, now.experience);
  if (std::exchange(experience_, part) != part) Slider_Exp->SetOnly(part, fmt::format("Exp {:.4f} %", part * 100));
  SetInvenWeight();
  showToggles();
  Button_CastleWarp->TimeProgress();
  badges_.CheckMenuIcon();
  point();
}
// The one of the two limits that is nearer.
void MainUIContainer::SetInvenWeight() {
  const size_t held = GameMain::inventoryItems_New.size();
  const float weight = GameMain::GetInvenWeight(),
              slots = GameMain::inventoryCnt > 0 ? float(held) / float(GameMain::inventoryCnt) : 0,
              nearer = std::max(weight, slots);
  Text_Inven =
      weight < slots ? fmt::format("{}/{}", held, int(GameMain::inventoryCnt)) : fmt::format("{:.2f} %", weight * 100);
  Text_Inven.textColor(GetWeightColor(nearer));
  Inven_Fill.color(GetWeightColor(nearer));
  Inven_Fill.fill(nearer);
}
void MainUIContainer::showToggles() {
  constexpr int attacks = 5, hunts = 6, drinks = 7;  // main quests that teach it
  const int quest = GameMain::mainQuest.iQuestIndex;
  const Order order = PlayerControl::HaveWeActTarget();
  const auto light = [](Widget& button, bool on) { button.look(on ? "hud.on" : "hud.round"); };
  light(Button_Attack, order == Order::Attack);
  light(Button_ItemPickUp, order == Order::PickUp);
  light(Button_Auto, AutoPlay::autoPlaytoggle);
  light(Button_PkMode, GameMain::bPkMode);
  light(Button_HorseRide, player::rides());
  Text_AutoBattle.shown(AutoPlay::autoPlaytoggle);
  Button_Attack.shown(quest >= attacks);
  Button_Auto.shown(quest >= hunts && !exiled());
  Button_ItemPickUp.shown(!exiled());
  for (Widget* potion : {&Image_Portion_HP, &Image_Portion_MP}) potion->touchable(quest >= drinks);
  Button_RestoreBtn.shown(GameMain::restore);
  const std::string& horse = GameMain::horseModelName;
  Button_HorseChange = "말 변경" + (horse.empty() ? "" : "\n" + horse);
}
void MainUIContainer::SetTopQuickMenuCon(Clickable* target) {
  const auto* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  PC* const other = dynamic_cast<PC*>(target);
  const bool besieges = other && map && map->MapType == enum_MapType::CastleMap && other->castleTeamUnique != 0;
  const bool offers = other && other != FieldObjectManage::myPC && (besieges ? other->isOurSide : !GameMain::bPkMode);
  auto& menu = older::window<TopQuickMenuCon>();
  offers ? menu.SetTopQuickMenu(*other) : menu.hide();
}
void MainUIContainer::point() {  // at whom he has picked
  Clickable* const target = PlayerControl::targetclickable.get();
  if (target != picked_.get()) SetTopQuickMenuCon(target);
  picked_ = target;
  const Clickable* const me = FieldObjectManage::me();
  if (!target || target == me) return MainDirection->HideIt();
  const Vec3 way = target->object().position() - me->object().position();
  MainDirection->ShowIt(std::atan2(way.y, way.x) / degreesToRadians, std::hypot(way.x, way.y));
}
void MainUIContainer::showMenu(bool on) {  // in the place of what he is doing
  TopRightUI_InnerMain->setActive(on);
  LeftTabUIContainer->setActive(!on);
  Text_Menu = tr(on ? "UI.Confirm.Close" : "UI.MAIN.ICON.MENU");
  Text_Menu.textColor(on ? Color{1, 0, 0} : Color{1, 0.89f, 0.306f});
}

// --- what the player orders

void MainUIContainer::ClickAttack() {
  PlayerControl::AttackToggle_New(PlayerControl::HaveWeActTarget() != Order::Attack);
}
void MainUIContainer::ClickItemPickUp() {
  if (!refusesExiled()) PlayerControl::ItemPickUpToggle(PlayerControl::HaveWeActTarget() != Order::PickUp);
}
void MainUIContainer::ClickAuto() {
  if (refusesExiled()) return;
  guided(6, enum_TutorialProcess::AutoAttack1);
  hud::ClickAuto(!AutoPlay::autoPlaytoggle);
}
void MainUIContainer::ClickTopHp() {
  guided(13, enum_TutorialProcess::ItemAutoUse1);
  TopRightUI_InnerMain->call("QuickSettingClick");
}
void MainUIContainer::ClickPkMode() {
  if (GameMain::bPkMode && BaseScreenUI::IsPKCool()) return toast("PK모드를 해제할수 없습니다.");
  if (auto* toggles = BaseScreenUI::panel<Toggles>()) toggles->ClickPK();
}
void MainUIContainer::HorseRide() {
  if (!player::isHere() || PlayerControl::IsStun() || Clock::realTime() < PlayData::_RideButtonCool) return;
  if (player::rides()) return NetworkProcess::SendRide(0);
  if (!MiniMapContainer::ClickRideableCheck()) return;
  hud::ReleaseAllToggle();
  NetworkProcess::SendRide(1);
}
void MainUIContainer::ClickRestoreBtn() {
  if (UIManager::refusesHidden(enum_UICon::UICon_Restore)) return;
  older::window<RestoreUIContainer>().Open();  // with what is known
  NetworkMain::GetRestoreData();
}
void MainUIContainer::ClickMenuNotice() { GameMain::InAppWebViewControler.OnClickWeb("", ""); }
