#include "features/saving/SaveModeCon.h"

#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/HudHooks.h"
#include "core/Numbers.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ScreenChecks.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "core/TimeTexts.h"
#include "data/growth/TextData_ExpInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Tween.h"
#include "engine/services/Device.h"
#include "engine/ui/Taps.h"
#include "features/dungeons/party/PartyMessages.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "features/saving/OfflineWindows.h"
#include "net/NetworkMain.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/framework/Hooks.h"
#include "ui/hud/Potions.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
State<Ref<SaveModeCon>> overlay = freshPerRun;
State<double> nextHitAlarm = fresh;  // in real time
bool mayLeaveHunting() {
  return AutoPlay::autoPlaytoggle && GameMain::uint23_OfflinemodeRemainSec != 0 && NetworkMain::canSend();
}
bool isBusy() { return AutoPlay::autoPlaytoggle || GameMain::bLifeAction; }
std::string hoursAndMinutes(int minutes) { return fmt::format("{:02}:{:02}", minutes / 60, minutes % 60); }

// "12월 23일 수요일 오후" and "07:51:09"
std::pair<std::string, std::string> dayAndTime() {
  static constexpr const char* days[] = {"일요일", "월요일", "화요일", "수요일", "목요일", "금요일", "토요일"};
  const auto now = GameMain::GetDateTime_ByLocal(GameMain::GetTImestampNowRealTime());
  const auto day = std::chrono::floor<std::chrono::days>(now);
  const std::chrono::year_month_day date(day);
  const std::chrono::hh_mm_ss time(std::chrono::floor<std::chrono::seconds>(now - day));
  const int hour = int(time.hours().count());
  return {fmt::format("{:02}월 {:02}일 {} {}", unsigned(date.month()), unsigned(date.day()),
                      days[std::chrono::weekday(day).c_encoding()], hour < 12 ? "오전" : "오후"),
          fmt::format("{:02}:{:02}:{:02}", (hour + 11) % 12 + 1, time.minutes().count(), time.seconds().count())};
}
}  // namespace

// --- the knob

bool DragUnlockObj::onBeginDrag(PointerEvent&) {
  if (!home_) home_ = object().placement.position;
  return true;
}
bool DragUnlockObj::onDrag(PointerEvent& event) {
  const float away = dragged(event) / unlockDistance, size = std::min(fmaxSize, 1 + away);
  goal_ = home_->x + (event.position.x - event.pressPosition.x) / object().parent()->scale().x;
  object().localScale = {size, size, 1};
  object().need<Control>().groupAlpha = std::max(0.0f, 1 - away);
  return true;
}
void DragUnlockObj::onFrame() {  // after the finger, without swinging
  if (!goal_) return;
  const float time = Clock::frameTime(), pull = 2 / smoothTime, left = std::exp(-pull * time);
  float& x = object().placement.position.x;
  const float away = x - *goal_, pushed = (speed_ + pull * away) * time;
  speed_ = (speed_ - pull * pushed) * left;
  x = *goal_ + (away + pushed) * left;
}
bool DragUnlockObj::onEndDrag(PointerEvent& event) {
  goal_.reset();
  speed_ = 0;
  object().placement.position = *home_;
  object().localScale = {1, 1, 1};
  object().need<Control>().groupAlpha = 1;
  if (dragged(event) >= unlockDistance) UIManager::SetSaveMode(false);
  return true;
}

// --- what is worth a glance

void SaveModeCon::onBuilt() {
  Knob.object().need<DragUnlockObj>();
  Knob.object().need<OnlyStops>();  // the sleep, also while the game looks for the server
  followAlways(*this, FieldObjectManage::died, [this](const Clickable& who) {
    if (who.isMine() && UIManager::SaveModeCheck) SetDie();
  });
  followAlways(*this, GameMain::mapPartChanged, [this] {
    SetMapName();
    Text_DungeonTime.shown(false);  // inside, it is told again each second
  });
}

void SaveModeCon::SaveModeStart() {
  for (const Ref<ListItem_SaveModeItem>& row : rows_) row->object().hide();
  used_ = 0;
  earnExp_ = 0;
  const auto* row = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.find(player::level());
  needExp_ = row ? double(row->iExp_NeedExp) : 0;
  earnMoney_ = 0;
  minutes_ = 0;
  deadFor_.reset();
  wasBusy_ = isBusy();
  Text_HuntEnded = AutoPlay::autoPlaytoggle ? "자동 사냥이 멈췄습니다." : "작업이 멈췄습니다.";
  Text_DieTime.shown(false);
  Text_DungeonTime.shown(false);
  const Device::Network network = Services::get<Device>().network();
  Image_WifiOrLte.shown(network != Device::Network::None);
  if (network != Device::Network::None)
    Image_WifiOrLte.sprite(network == Device::Network::Carrier ? "Icon_LTE" : "Icon_WIFI");
  SetExp(0);
  SetMoney(0);
  SetMapName();
  RemoveClickItem();
  Button_OfflineMode.shown(TextDataHolder::GetTextData_Define().has("OFFLINE_MODE"));
  usable(Button_OfflineMode, mayLeaveHunting());
  watch_.stop();
  watch_ = start(watch());
}

Routine SaveModeCon::watch() {
  for (int second = 0;; ++second) {
    if (second % 60 == 0) {
      if (second != 0) ++minutes_, deadFor_ = deadFor_ ? std::optional(*deadFor_ + 1) : std::nullopt;
      showMinutes();
      const float level = Services::get<Device>().battery().level;
      Image_BatteryFill.object().parent()->setActive(level >= 0);
      Image_BatteryFill.fill(level);
    }
    SetTime();
    Text_HuntEnded.shown(wasBusy_ && !isBusy() && player::isAlive());  // as after a lost line
    co_await seconds(1);
  }
}
void SaveModeCon::showMinutes() {
  Text_Time = hoursAndMinutes(minutes_) + " 경과";
  if (deadFor_) Text_DieTime = "사망 후 " + hoursAndMinutes(*deadFor_) + " 경과";
}
void SaveModeCon::SetTime() {
  const auto [day, time] = dayAndTime();
  Text_CurrentDay = day;
  Text_CurrentTime = time;
}

void SaveModeCon::SetMapName() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  if (!part) return;
  std::string text = tr("UI.PLAYER.CUR.LCOATION") + " : " + part->MapName;
  if (part->PVP >= 0 && part->PVP < 4) text += tr(fmt::format("UI.SAVEMODE.CUR.LOCATION.STATE.{}", part->PVP + 1));
  Text_MapName = text;
}
void SaveModeCon::SetExp(int64_t gain) {
  earnExp_ += double(gain);
  Text_EarnExp = withDecimals(needExp_ > 0 ? earnExp_ / needExp_ * 100 : 0, 4) + "%";
}
void SaveModeCon::SetMoney(int64_t gain) {
  earnMoney_ = int64_t(uint64_t(earnMoney_) + uint64_t(gain));  // a damaged gain can lie anywhere
  Text_EarnCoin = grouped(earnMoney_);
}
void SaveModeCon::SetDie() {
  const std::string* option = TextDataHolder::GetTextData_Define().find("SaveMode_DieTimeOption");
  Text_DieTime.shown(true);
  if (option && *option != "0") {
    deadFor_ = 0;
    return showMinutes();
  }
  const auto now = GameMain::GetDateTime_ByLocal(GameMain::GetTImestampNowRealTime());
  const auto day = std::chrono::floor<std::chrono::days>(now);
  const std::chrono::year_month_day date(day);
  const int minutes = int(std::chrono::floor<std::chrono::minutes>(now - day).count());
  Text_DieTime = fmt::format("사망 시간 - {}-{}-{} {}", int(date.year()), unsigned(date.month()), unsigned(date.day()),
                             hoursAndMinutes(minutes));
}
void SaveModeCon::SetRemainDungeonTime(uint32_t seconds) {
  Text_DungeonTime.shown(true);
  Text_DungeonTime = "잔여 시간 : " + UIManager::GetTimeStr_Remain_WithStr(seconds, false);
}

// Things that pile up share a place; of pieces each has its own.
void SaveModeCon::GetItem(int index) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(index);
  if (!row) return;
  const bool piles = row->iItem_EquipType != 0;
  for (size_t i = 0; piles && i < used_; ++i)
    if (rows_[i]->_ItemIcon->index == index)
      return rows_[i]->_ItemIcon->SetItemIcon(index, false, rows_[i]->_ItemIcon->UpOrCnt + 1);
  if (used_ == rows_.size()) {
    SceneObject& made = SceneObject::create("ListItem_SaveModeItem", &GridLayoutGroup_Item.object());
    rows_.push_back(made.add<ListItem_SaveModeItem>());
    Control& face = made.need<Control>();
    face.touchable = true;
    face.clicks.added.push_back([this, cell = &*rows_.back()] { name(cell->object(), cell->_ItemIcon->index); });
  }
  ListItem_SaveModeItem& cell = *rows_[used_++];
  cell.object().show();
  cell._ItemIcon->SetItemIcon(index, false, piles ? 1 : 0);
}

void SaveModeCon::name(SceneObject& row, int item) {
  constexpr double comes = 0.2;
  _itemNameText = TextDataHolder::GetTextData_ItemInfo().GetItemName(item, false, 0, true);
  _touchBlocker.shown(true);
  Taps::changes(_touchBlocker.object());  // a second tap would take the name away again
  named_ = &row;
  SceneObject& bubble = Bubble.object();
  bubble.show();
  tween(bubble, 0, 1, comes, [this, &bubble](float part) {
    risen_ = 50 * part;
    bubble.localScale = Vec3{1, 1, 1} * (0.3f + 0.7f * part);
  });
}
// The list would cut off what lies in it, and further gains move what he has tapped.
void SaveModeCon::onLateFrame() {
  if (!Bubble.shown()) return;
  const Vec3 at = object().toLocal(named_->position());
  Bubble.object().placement.position = {at.x, at.y + risen_};
}
void SaveModeCon::RemoveClickItem() {
  _touchBlocker.shown(false);
  Bubble.shown(false);
}

void SaveModeCon::ClickOfflineMode() {
  if (!mayLeaveHunting()) return;
  UIManager::Confirm_Offline([](bool yes) {
    if (yes) NetworkMain::AutoClient(0);
  });
}

// --- on and off

SaveModeCon* UIManager::saveMode() { return SaveModeCheck && overlay ? overlay.get() : nullptr; }

void UIManager::SetSaveMode(bool bOn) {
  if (bOn == SaveModeCheck) return;
  constexpr int saving = 20;
  static State<int> rateBefore = starts(60, Life::Run);
  if (bOn) {
    if (UIParent.empty() || !UIParent.back()) return;
    rateBefore = Engine::frameRate;
    if (GameMain::_bUIOpened) hud::GiveBackGoodsCon();
    SaveModeCheck = true;  // what closes now may go on through the night
    AllUIClose(false);
    if (!overlay) {
      SceneObject& object = SceneObject::create("SaveModeCon", UIParent.back().get());
      object.hide();
      object.stretch();
      overlay = object.add<SaveModeCon>();
    }
    overlay->object().setLastSibling();
    if (auto* lostLine = shown<UICon_ConfirmWin_ConnectType>()) lostLine->object().setLastSibling();  // nobody hunts
    if (ExitMessage) ExitMessage->setLastSibling();
    overlay->object().show();
    overlay->SaveModeStart();
    hud::TakeGoodsCon(overlay->object(), 1);
    if (auto* potions = BaseScreenUI::panel<Potions>()) potions->moveTo(overlay->PotionsCon.object());
  } else {
    SaveModeCheck = false;
    if (overlay) overlay->object().hide();
    hud::GiveBackGoodsCon();
    if (auto* talk = shown<NpcTalkUIContainer>()) talk->takeBars();  // it has begun meanwhile
  }
  Engine::frameRate = bOn ? saving : int(rateBefore);
  if (GameMain::sceneProcess) GameMain::sceneProcess->SetCameraSaveMode(bOn);
  if (bOn) return;
  if (player::isDead()) world::openDeathScreen();  // it couldn't open meanwhile
  dungeons::offerReward();                         // nor could this
}

void UIManager::CheckSaveModeCancel_ByPK() {
  if (saveMode() && Setting::SaveModeCancelByPK) SetSaveMode(false);
  const double now = Clock::realTime(), usual = 5;
  if (!Setting::AlarmHit || now < nextHitAlarm) return;
  nextHitAlarm = now + (Setting::HitAlarmSeconds ? double(Setting::HitAlarmSeconds) : usual);
  constexpr int ofHits = 5;
  AlramMessage("다른 플레이어에게 공격 받고 있습니다.", SettingArray::SettingBit_Alarm, ofHits, false);
  if (!Setting::HitAlarmSound_Off) AlramMessage("Narration_Attacked_02", SettingArray::SettingBit_Alarm, ofHits, true);
}
void world::hitByPlayer() { UIManager::CheckSaveModeCancel_ByPK(); }

namespace {
bool isAttackedByPlayer() {
  for (const auto& [unique, until] : FieldObjectManage::dic_Attacker)
    if (until > float(Clock::gameTime()) && field::findCharacter(unique)) return true;
  return false;
}

bool isPlaying() { return Pointer::heldCount() > 0 || !InputState::heldKeys().empty(); }

// The longest pause without a touch or a key, in seconds, as the player has chosen it.
int longestPause() {
  static constexpr int all[] = {0, 300, 1800, 3600};
  return all[size_t(int(Setting::AutoSaveMode)) % 4];
}
State<RoutineHandle> idleCheck = fresh;
Routine watchIdle() {
  while (longestPause() > 0) {
    const int now = int(Clock::gameTime());  // it stands still while he is in another application
    if (isPlaying() || UIManager::SaveModeCheck || isAttackedByPlayer()) UIManager::iLastClickTime = now;
    if (now - UIManager::iLastClickTime > longestPause()) UIManager::SetSaveMode(true);
    co_await nextFrame;
  }
}

// Whoever is sent out of the world meanwhile finds the login as ever.
class EndsWithTheCharacter : public HudPanel {
 public:
  void onDestroyed() override { UIManager::SetSaveMode(false); }
};
HUD_PANEL(EndsWithTheCharacter, "", 33)
}  // namespace

void hud::saveModeExp(int64_t gain) {
  if (SaveModeCon* on = UIManager::saveMode()) on->SetExp(gain);
}
void hud::saveModeMoney(int64_t gain) {
  if (SaveModeCon* on = UIManager::saveMode()) on->SetMoney(gain);
}
void hud::saveModeItem(int item) {
  if (SaveModeCon* on = UIManager::saveMode()) on->GetItem(item);
}

void UIManager::SetAutoSaveMode() {
  idleCheck.stop();
  iLastClickTime = int(Clock::gameTime());
  nextHitAlarm = 0;  // he may have chosen a shorter pause between two
  if (longestPause() > 0 && GameMain::instance) idleCheck = GameMain::instance->start(watchIdle());
}
