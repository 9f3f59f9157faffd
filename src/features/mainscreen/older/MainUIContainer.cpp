#include "features/mainscreen/older/MainUIContainer.h"

#include "core/Capacity.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Restores.h"
#include "core/ScreenChecks.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/castle/CastleNotices.h"
#include "features/dungeons/party/PartyDungeonConfirm.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/settings/older/AutoSettingContainer.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Currencies.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Toggles.h"
#include "ui/widgets/Fading.h"
#include "ui/widgets/Timed.h"
#include "ui/widgets/TrailHighlighting.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/Condition.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Order = PlayerControl::Order;

void gauge(Widget& label, Widget& bar, int64_t now, int64_t most) {
  label = fmt::format("{} / {}", now, most);
  bar.fill(most > 0 ? float(double(now) / double(most)) : 1);
}
// Who has chosen none, or one that no table knows, drinks the usual one.
void potion(Widget& picture, Widget& count, int& chosen, int usual) {
  const auto& items = TextDataHolder::GetTextData_ItemInfo();
  const auto* const his = items.find(usual);  // where potions have other numbers it is something else
  if (!items.find(chosen) && his && his->CheckCanPotionRegist()) {
    chosen = usual;
    tellHud(&HudPanel::OnItemsChanged);
  }
  older::showPotion(picture, count, chosen);
}

void light(Widget& button, bool on) { button.look(on ? "hud.on" : "hud.round"); }

// Today's parts in whose place the older ones stand.
constexpr const char* replaced[] = {"TopUI_Left_SaveModeParent",
                                    "Text_Job",
                                    "Exp",
                                    "Tracker",
                                    "Menu",
                                    "Shortcuts",
                                    "Toggle_Attack",
                                    "Toggles",
                                    "Text_AutoBattle",
                                    "Text_InvisibleMode",
                                    "Modes",
                                    "QuickSlotUIContainer_Skill",
                                    "_PresetUI",
                                    "_UICon_Minimap",
                                    "GoodsConParent",
                                    "KeyGuide"};
void showTodays(bool shown) {
  const Ref<SceneObject> screen = BaseScreenUI::screen;
  if (!screen) return;
  for (const std::string_view name : replaced) {
    Ref<SceneObject> part = screen->descendant(std::string(name));
    if (part && name == "Text_Job") part = part->parent();  // with all that stands in its line
    if (!part) continue;
    Control& face = part->need<Control>();
    face.groupAlpha = shown ? 1 : 0;
    face.groupTouchable = shown;
  }
}
// These stand before whichever main screen the player has.
void lendFront(SceneObject* screen) {
  const std::initializer_list<View*> parts{BaseScreenUI::panel<LevelUpUIEffect>(),
                                           BaseScreenUI::panel<PartyDungeonConfirm>()};
  for (View* const part : parts)
    if (part && screen) part->object().setParent(screen, false);
}
}  // namespace

Color MainUIContainer::GetTendencyColor(int tendency, bool pkMode) {
  return pkMode ? Color{1, 0, 0} : ::TopSimpleInfoContainer::GetTendencyColor(tendency);
}
static size_t burden(float part) { return part < 0.7f ? 0 : part < 0.9f ? 1 : 2; }
Color MainUIContainer::GetWeightColor(float fPer) {
  constexpr Color colors[] = {{0, 1, 0}, {1, 0.5f, 0}, {1, 0, 0}};
  return colors[burden(fPer)];
}
void older::showLoad(Widget& label, Widget& gauge, float part, const std::array<std::string, 3>& words) {
  label = fmt::format("{} {:.2f}%", words[burden(part)], part * 100);
  gauge.color(MainUIContainer::GetWeightColor(part));
  gauge.fill(part);
}

void MainUIContainer::onBuilt() {
  WinType = enum_WindowType::InnerCon;  // it lies under all windows, and none takes its place
  badges_.attach(object());
  callEvery("Every10SecondsBadgeCheck", 5, 10, BadgeManager::Every10SecondsBadgeCheck);
  Button_HorseChange.onClick([] { BaseScreenUI::UIOpen(enum_UICon::UICon_Mapae); });
}
void MainUIContainer::onEnabled() {
  showTodays(false);
  lendFront(&object());
}
void MainUIContainer::onDisabled() {
  showTodays(true);
  lendFront(BaseScreenUI::screen.get());
}
void MainUIContainer::fill() {
  if (!player::isHere()) return Close();
  const bool fights = player::job() == JOB_TYPE::SWORDMAN || player::job() == JOB_TYPE::ARCHER;
  Text_Main_Skill = fights ? "무공" : "도술";
  for (Widget* later : {&Text_MapName, &Image_MileageBg}) later->hide();
  TopSimpleInfoContainer->fill();
  LeftTabUIContainer->StartSet();
  showMenu(false);
  older::window<ExchangeUIContainer>().GetExchangeItemMyList();  // some of it may have been sold
  if (older::exiled()) hud::ReleaseAllToggle();
  onFrame();
}
void MainUIContainer::onFrame() {
  object().placement.position.x = UIManager::UIParent[0]->placement.position.x;  // aside, for a talk or a film
  if (!player::isHere()) return;
  if (fading_.running()) WaitAndFadeInOut_CanvasGroup::giveWay();  // today's name of the place, which may come later
  const auto* const risen = BaseScreenUI::panel<LevelUpUIEffect>();
  if (risen && risen->activeSelf()) Text_MapName.hide();  // a new level is told there
  gauge(Text_Hp, Hp_Fill, player::hp(), PlayData::_Stat.MaxHp);
  gauge(Text_Mp, Mp_Fill, player::mp(), PlayData::_Stat.MaxMp);
  Text_Coin = grouped(GameMain::money);
  Text_Cash = grouped(GameMain::rubies);
  Text_Mileage = grouped(GameMain::mileage);
  Text_DangunBuff = int(GameMain::dangun);
  Text_GM_InvisibleMode.shown(GameMain::bInvisibleMode);
  SetExp();
  SetMainPotion();
  SetInvenWeight();
  SetBujeogAutoUseTrail();
  showToggles();
  Button_CastleWarp->TimeProgress();
  badges_.CheckMenuIcon();
  lendTopBar();
  point();
}

// --- figures

void MainUIContainer::SetExp() {
  const ui::LevelProgress now = ui::levelProgress();
  const float part = UIManager::GetStatPer(StatType4725K::Level, now.level, now.experience);
  const int before = std::exchange(level_, now.level);
  Text_Lv = now.level;
  const float shown = std::exchange(experience_, part);
  if (shown == part) return;
  const std::string text = fmt::format("Exp {:.4f}%", part * 100);
  shown < 0 ? Slider_Exp->SetOnly(part, text) : Slider_Exp->StartEff(0.24f, 0.4f, part, now.level > before, text);
}
void MainUIContainer::SetMainPotion() {
  constexpr int health = 2901, power = 3001;
  potion(Image_Portion_HP, Text_PortionCnt_Hp, GameMain::mainHpIndex, health);
  potion(Image_Portion_MP, Text_PortionCnt_Mp, GameMain::mainMpIndex, power);
  const auto* const detail = older::shown<ItemDetailUIContainer>();
  const GameMain::Owned looked = detail ? GameMain::owned(detail->unique()) : GameMain::Owned();
  const auto kind = looked ? ItemDetailType(looked.row->iItem_DetailType) : ItemDetailType();
  Image_Selected_TopHp.shown(kind == ItemDetailType::HEALTHPOTION);
  Image_Selected_TopMp.shown(kind == ItemDetailType::MANAPOTION);
}
// The one of the two limits that is nearer.
void MainUIContainer::SetInvenWeight() {
  const size_t held = GameMain::inventoryItems_New.size();
  const float weight = GameMain::GetInvenWeight(),
              slots = GameMain::inventoryCnt > 0 ? float(held) / float(GameMain::inventoryCnt) : 0,
              nearer = std::max(weight, slots);
  Text_Inven =
      weight < slots ? fmt::format("{}/{}", held, int(GameMain::inventoryCnt)) : fmt::format("{:.2f}%", weight * 100);
  Text_Inven.textColor(GetWeightColor(nearer));
  Inven_Fill.color(GetWeightColor(nearer));
  Inven_Fill.fill(nearer);
}
void MainUIContainer::SetBujeogAutoUseTrail() {
  const Condition* const me = FieldObjectManage::myPC ? &*FieldObjectManage::myPC : nullptr;
  const bool charmed = me && !me->dicApplyBuJeog.empty();
  if (charmed && !bujeogTrailObj) {
    SceneObject& place = SceneObject::create("Trail", &TrailContainer.object());
    place.localScale = {0.75f, 0.75f, 1};
    bujeogTrailObj = TrailHighlighting::around(place, 90);
  }
  if (bujeogTrailObj) bujeogTrailObj->object().setActive(charmed);
}

// --- what he does

void MainUIContainer::showToggles() {
  static constexpr const char* weapons[] = {"", "sword", "archer", "sorcerer", "monk"};
  const Order order = PlayerControl::HaveWeActTarget();
  const bool attacks = order == Order::Attack, hunts = AutoPlay::autoPlaytoggle;
  light(Button_Attack, attacks);
  light(Button_ItemPickUp, order == Order::PickUp);
  light(Button_Auto, hunts);
  light(Button_Bujeog, GameMain::bujeogAuto != 0);
  if (const size_t job = size_t(player::job()); job > 0 && job < std::size(weapons))
    Image_Job.sprite(fmt::format("Icon_{}_attack_0{}", weapons[job], attacks ? 2 : 1));
  Image_Auto.sprite(hunts ? "Icon_Auto_on" : "Icon_Auto");
  Text_AutoBattle.shown(hunts);
  SetPkModeBtn();
  SetHorseRideBtnSprite();
  SetTutoBtnBtnByQuest();
  Button_RestoreBtn.shown(GameMain::hasLosses());
}
void MainUIContainer::SetPkModeBtn() {
  light(Button_PkMode, GameMain::bPkMode);
  Image_PkMode.sprite(GameMain::bPkMode ? "Icon_PK_on" : "Icon_PK_off");
  if (const auto* const todays = BaseScreenUI::panel<Toggles>()) Image_Pk_Cool.fill(todays->Image_PKCool.fill());
}
void MainUIContainer::SetHorseRideBtnSprite() {
  Image_Horse.sprite(player::rides() ? "Icon_ride_on_01" : "Icon_ride_01");
  const auto* const todays = BaseScreenUI::panel<Toggles>();
  if (!todays) return;
  Image_Horse_Cool.fill(todays->Image_RideCool.fill());
  Button_HorseChange = todays->Text_HorseName.text();
}
void MainUIContainer::SetTutoBtnBtnByQuest() {  // his story has to teach it first
  constexpr int attacks = 5, hunts = 6, drinks = 7;
  const int quest = GameMain::mainQuest.iQuestIndex;
  const auto* const todays = BaseScreenUI::panel<Toggles>();
  const bool works = todays && todays->Toggle_LifeAction.shown();  // the button for that stands in the same place
  Button_Attack.shown(quest >= attacks && !works);
  Button_Auto.shown(quest >= hunts && !older::exiled());
  Button_ItemPickUp.shown(!older::exiled());
  for (Widget* potion : {&Image_Portion_HP, &Image_Portion_MP})
    potion->object().parent()->need<Control>().touchable = quest >= drinks;  // the button around it
}

// --- the map

void MainUIContainer::enteredMap() {
  constexpr int campOfTheSiege = 304;
  const bool siege = castle::onCastleMap();  // there everybody fights
  Button_PkMode.shown(!siege);
  Button_Cash.shown(!siege || GameMain::MyMapIndex != campOfTheSiege);
  if (older::exiled()) hud::ReleaseAllToggle();
}
void MainUIContainer::enteredPart(const std::string& name) {
  if (Text_MapName.text() == name) return;  // places can have several parts
  Text_MapName = name;
  StartFadeIn(Text_MapName);
}
void MainUIContainer::StartFadeIn(Widget& text) {
  fading_.stop();
  fading_ = start(fade(text));
}
Routine MainUIContainer::fade(Widget& text) {
  constexpr float FadeInOutTime = 2;
  text.alpha(0);
  text.show();
  co_await seconds(1);
  for (float time = 0; time < 1; time += Clock::frameTime() / FadeInOutTime) {
    text.alpha(time);
    co_await nextFrame;
  }
  text.alpha(1);
  co_await seconds(2);
  for (float time = 0; time < 1; time += Clock::frameTime() / FadeInOutTime) {
    text.alpha(1 - time);
    co_await nextFrame;
  }
  text.hide();
}

// --- its purses

void MainUIContainer::SetTopUI(SceneObject& parent, bool bMileage) {
  constexpr int aboveTheGround = 3;
  Image_MileageBg.shown(bMileage && &parent != &object());
  TopUI_SaveMode.object().setParent(&parent, false);  // each covers the whole screen: they stay where they are
  TopUI_SaveMode.object().setSiblingIndex(aboveTheGround);
}
// Older full screens have none of their own. Today's keep today's.
void MainUIContainer::lendTopBar() {
  UICon* front = nullptr;
  for (const Ref<UICon>& one : UIManager::list_EscapeUICon)
    if (one && one->activeSelf() && one->WinType == enum_WindowType::Full && older::isOne(*one)) front = one.get();
  SceneObject* const keeper = front ? &front->object() : &object();
  const auto* const todays = BaseScreenUI::panel<Currencies>();
  const bool opensAnew = front && todays && todays->object().parent() == keeper;
  if (front == holder_.get() && TopUI_SaveMode.object().parent() == keeper && !opensAnew) return;
  holder_ = front;
  if (front) hud::GiveBackGoodsCon();
  SetTopUI(*keeper, front && front == older::shown<CashShopUIContainer>());
}

// --- whom he has picked

void MainUIContainer::SetTopQuickMenuCon(Clickable* target) {
  PC* const other = dynamic_cast<PC*>(target);
  const bool besieges = other && castle::onCastleMap() && other->castleTeamUnique != 0;
  const bool offers =
      other && other != FieldObjectManage::myPC && !menuOpen_ && (besieges ? other->isOurSide : !GameMain::bPkMode);
  auto& menu = older::window<TopQuickMenuCon>();
  if (!offers) return menu.hide();
  menu.SetTopQuickMenu(*other);
  world::closeQuickMenu();  // today's offers the same
}
void MainUIContainer::point() {
  Clickable* const target = PlayerControl::targetclickable.get();
  if (target != picked_.get()) SetTopQuickMenuCon(target);
  picked_ = target;
  const Clickable* const me = FieldObjectManage::me();
  if (!target || target == me) return MainDirection->HideIt();
  const Vec3 way = target->object().position() - me->object().position();
  MainDirection->ShowIt(std::atan2(way.y, way.x) / degreesToRadians, std::hypot(way.x, way.y));
}
