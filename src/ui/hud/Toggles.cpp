#include "ui/hud/Toggles.h"

#include "core/Growth.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "net/session/WorldHooks.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/framework/UIManager.h"
#include "ui/widgets/Cooldowns.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/UISoundManager.h"

HUD_PANEL(Toggles, "", 40)

namespace {
State<double> pkCoolEnds = fresh, pkCoolLasts = fresh;  // game time; seconds in all
State<bool> armedForContest = fresh;

using Order = PlayerControl::Order;
PC* me() { return FieldObjectManage::myPC.get(); }
enum_MapType hereIs() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map ? map->MapType : enum_MapType::Normal;
}

enum Work { Logging = 21, Hunting, Mining, Fishing, Farming, Herbs };  // by the kind of the tool for it

// What the worn tool can do here. 0: nothing.
int workHere() {
  constexpr ItemEquipPos_New toolPlace{34};
  const GameMain::Owned tool = GameMain::owned(GameMain::CheckEquipItem(toolPlace));
  const int kind = tool ? tool.row->iItem_DetailType : 0;
  if (kind < Logging || kind > Herbs) return 0;
  if (kind <= Mining) return PlayerControl::GetTargetType() == Order::LifeAction ? kind : 0;
  const Cell tile = me()->finaltilexy;
  const bool suits =
      GameMain::GetGridMapName(tile.x, tile.y) == kind || (kind == Fishing && PlayerControl::waterFacing(tile) >= 0);
  return suits ? kind : 0;
}

const net::Handler rest(+[](const SP_PKCool_Appear& cool) {
  if (hereIs() != enum_MapType::CastleMap) BaseScreenUI::PkCool(cool._ui32TimeTick, cool._ui32OriginTimeTick);
});

void askPkMode(bool on) { NetworkMain::SendPacket(CP_PK_MODE{.i32Mode = on}); }
}  // namespace

void hud::fightBack() {
  if (auto* toggles = BaseScreenUI::panel<Toggles>()) toggles->ClickPK();
}

void hud::ClickAuto(bool on) {
  if (on && me() && me()->IsHorse()) return toast("말을 타고 사용할 수 없습니다.");
  if (on && GameMain::bInvisibleMode) return toast("자동전투 진행 불가");
  if (on && me()) PlayerControl::vecSavePos = me()->finaltilexy;
  if (on != AutoPlay::autoPlaytoggle) on ? AutoPlay::StartAutoPlay() : AutoPlay::StopAutoPlay();
  UISoundManager::StartSound(SoundType::자동사용);
}
void hud::ReleaseAllToggle() {
  if (UIManager::CheckUIActive(enum_UICon::UICon_Dungeon)) return;
  PlayerControl::SetActButton(false);
  if (AutoPlay::autoPlaytoggle) AutoPlay::StopAutoPlay();
}

void BaseScreenUI::PkCool(uint32_t left, uint32_t whole) {
  pkCoolEnds = Clock::gameTime() + std::min(left, whole) / 1000.0;
  pkCoolLasts = whole / 1000.0;
}
bool BaseScreenUI::IsPKCool() { return Clock::gameTime() < pkCoolEnds; }

// --- what they show

void Toggles::OnMapEntered() {
  if (!me()) return;
  static constexpr const char* weapons[] = {"Sword", "Bow", "Fan", "Spear", "Needle"};
  if (const size_t job = size_t(me()->_Job) - 1; job < std::size(weapons))
    Image_Attack.sprite(std::string("Base_AttackButton_") + weapons[job]);
  // In a siege and where all guilds meet everybody fights. At home he would strike whom he taps.
  const enum_MapType here = hereIs();
  const bool contest = here == enum_MapType::WorldBangPa, allFight = contest || here == enum_MapType::CastleMap;
  if (allFight && !me()->IsPkOn) {
    askPkMode(true);
    armedForContest = contest;
  } else if (!allFight && std::exchange(armedForContest, false) && me()->IsPkOn) {
    askPkMode(false);
  }
  Button_Pk.shown(!contest);
}

void Toggles::drawWork(bool begun) {
  Toggle_LifeAction.shown(work_ != 0);
  Toggle_Attack.shown(work_ == 0);
  if (work_ == 0) return;
  static constexpr const char* names[] = {"Logging", "Hunting", "Mining", "Fishing", "Farming", "Herb"};
  const bool lit = begun || work_ >= Fishing;  // from there on the place is enough
  Image_LifeAction.sprite(fmt::format("Icon_{}_{}", names[work_ - Logging], lit ? "On" : "Off"));
}

void Toggles::drawHorse() {
  const int skin = GameMain::imapae_Skin, horse = skin != 0 ? skin : TextData_MapaeInfo::ridden();
  if (std::exchange(horse_, horse) == horse) return;
  const auto* its = TextDataHolder::GetTextData_MapaeInfo().find(horse);
  Button_HorseChange.shown(its);
  Text_HorseName = "말 변경" + (its ? "\n" + its->strMapae_Name : "");
}

void Toggles::onFrame() {
  const PC* const my = me();
  if (!my) return;
  const Order order = PlayerControl::HaveWeActTarget();
  const int now = (order == Order::Attack ? Attacks : 0) | (order == Order::PickUp ? PicksUp : 0) |
                  (AutoPlay::autoPlaytoggle ? Hunts : 0) | (my->IsPkOn ? Duels : 0) | (my->IsHorse() ? Rides : 0) |
                  (GameMain::bInvisibleMode ? Unseen : 0) |
                  (my->CurMovementType() == MovementType::Running ? Runs : 0) |
                  (GameMain::bLifeAction || order == Order::LifeAction ? Gathers : 0);
  const int work = now & (Attacks | Hunts) ? 0 : workHere();  // never beside a fight
  if (std::exchange(work_, work) != work || ((shown_ ^ now) & Gathers)) drawWork(now & Gathers);
  const auto countDown = [](Widget& text, Widget& cover, double seconds, double whole, std::string (*words)(double)) {
    text.shown(seconds > 0);
    cover.fill(seconds > 0 ? float(seconds / whole) : 0);
    if (seconds > 0) text = words(seconds);
  };
  countDown(Text_PKCoolTime, Image_PKCool, pkCoolEnds - Clock::gameTime(), pkCoolLasts,
            [](double seconds) { return clockText(uint32_t(std::ceil(seconds))); });
  const double rests = PlayData::_RideButtonCool - Clock::realTime();
  rideCoolLasts_ = rests > 0 ? std::max(rideCoolLasts_, rests) : 0;
  countDown(Text_RideCoolTime, Image_RideCool, rests, rideCoolLasts_, coolText);
  drawHorse();
  if (std::exchange(shown_, now) == now) return;
  const auto light = [now](Widget& button, Bit bit) { button.look(now & bit ? "hud.on" : "hud.round"); };
  Toggle_Attack.look(now & Attacks ? "hud.attack.on" : "hud.attack");
  light(Toggle_LifeAction, Gathers);
  light(Toggle_Auto, Hunts);
  light(Button_Type2_PickUp, PicksUp);
  light(Button_Pk, Duels);
  light(Button_Ride, Rides);
  Image_PK.sprite(now & Duels ? "Icon_PK_on" : "Icon_PK_off");
  Text_InvisibleMode.shown(now & Unseen);
  Text_AutoBattle.shown(now & Hunts);
  objAutoOnEff.shown(now & Hunts);
  objPKOnEff.shown(now & Duels);
  _AttackBtnEff.shown(now & Attacks);
  Button_MoveType.shown(now & Runs);  // who walks would mount his horse with it
  if (my->plate) my->plate->Text_Name.alpha(now & Unseen ? 0.5f : 1);
}

// --- what they ask for

void Toggles::ClickAttackButton() { PlayerControl::AttackToggle_New(!(shown_ & Attacks)); }
void Toggles::ClickLifeActionButton() {
  const bool on = !(shown_ & Gathers);
  if (work_ <= Mining) return PlayerControl::LifeActionToggle_Npc(on);
  if (on) PlayerControl::LifeActionStart(work_);  // a step ends it: that's all the server hears of
}
void Toggles::ClickAuto() { hud::ClickAuto(!AutoPlay::autoPlaytoggle); }
void Toggles::ClickItemPickUp() { PlayerControl::ItemPickUpToggle(!(shown_ & PicksUp)); }

void Toggles::ClickPK() {
  if (hereIs() == enum_MapType::CastleMap) return toast("PK모드를 끌 수 없는 지역입니다.");
  if (BaseScreenUI::IsPKCool()) return toast("PK모드 쿨타임 중입니다.");
  if (!me()) return;
  if (me()->IsPkOn && hereIs() == enum_MapType::LawnesslessDungeon)
    return toast(tr("UI.DUNGEON.ANARCHY.CANNOT_PK_OFF"));
  if (!me()->IsPkOn) world::closeQuickMenu();  // it would lie over the fight
  askPkMode(!me()->IsPkOn);
  UISoundManager::StartSound(SoundType::자동사용);
}

void Toggles::ClickHorseButton() {
  const std::vector<int>& tablets = GameMain::listMapae_RegistData;
  if (tablets.empty() || tablets[0] == 0) return toast("현재 착용중인 마패가 없습니다.");
  if (!me() || Clock::realTime() < PlayData::_RideButtonCool) return;
  if (!me()->IsHorse() && !GameMain::dicMapae_HoldData.contains(tablets[0])) return toast(tr("SYSTEM.EQUIP.MAPE"));
  NetworkProcess::SendRide(me()->IsHorse() ? 0 : 1);
}
void Toggles::Click_MoveType() { NetworkProcess::SendMoveTypeChange(int(MovementType::Walking)); }
