#include "features/soulfire/UICon_SoulFire.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "data/ENUM_ALL_ERROR.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Questions.h"
#include "ui/services/Attempts.h"
#include "ui/widgets/PowerText.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_SoulFire, UICon_SoulFire, Full, UIMiddle, 0)

// --- its parts

void SoulFireMainTab::ClickTabButton() {
  if (_SoulFireGroupIndex != 0) above<UICon_SoulFire>(*this).ClickMainTab(_SoulFireGroupIndex);
}
void SoulFireSlot::SetSlotOpen(bool open, const _TextData_SoulFire& step) {
  _SoulFireStep = step.iStep;
  _Icon.sprite(open ? step.strSlotIconName : fmt::format("SoulFireBlack_{}", step.iStep));
  _Icon.object().localScale = Vec3{1, 1, 1} * (open ? 1.3f : 1.0f);
}
void SoulFireSlot::SetSoulFireInfo() { above<UICon_SoulFire>(*this).selectStep(_SoulFireStep); }

void SoulFireDetailCon::onBuilt() {
  for (const Ref<SoulFireSlot>& slot : _Slot) ring_.push_back(slot->object().placement.position);
}
// Each group has an arrangement of its own: a ring, a gate, two rows.
Vec2 SoulFireDetailCon::placeOf(size_t slot, size_t slots, int group) const {
  constexpr float wide = 246, high = 222;
  const size_t half = std::max<size_t>((slots + 1) / 2, 2);
  const bool second = slot >= half;
  const float way = 2 * float(second ? slots - 1 - slot : slot) / float(half - 1) - 1;  // from one end to the other
  switch (group % 3) {
    case 2: return {second ? wide : -wide, way * high};
    case 0: return {way * wide, second ? -high : high};
    default: return ring_[slot];
  }
}

void SoulFireDetailCon::show(const soulfire::Group& group) {
  if (!group.steps.empty()) _MainImage.sprite(group.steps.front()->strSlotIconName);
  for (size_t i = 0; i < _Slot.size(); ++i) {
    _Slot[i].object().setActive(i < group.steps.size());
    if (i >= group.steps.size()) continue;
    _Slot[i].object().placement.position = placeOf(i, std::min(group.steps.size(), _Slot.size()), group.number);
    _Slot[i].SetSlotOpen(int(i) < group.step(), *group.steps[i]);
  }
  Set_SelectSlotEffect(group.next() ? group.step() + 1 : 0);
}
void SoulFireDetailCon::Set_SelectSlotEffect(int step) {
  const bool known = step >= 1 && size_t(step) <= _Slot.size();
  _NextEffectTr.shown(known);
  if (known) _NextEffectTr.object().setLocalPosition(_Slot[size_t(step) - 1].object().localPosition());
}

// --- the screen

void UICon_SoulFire::onBuilt() {
  if (Button_Guides) Button_Guides.onClick([this] { OpenGuide("guides", 21); });
  tries_ = object().need<Attempts>();
  tries_->pause = 1.05;
  tries_->send = [this] { return send(); };
  tries_->heard = [this](int result) { return heard(result); };
  tries_->over = [this] { over(); };
  _AutoEnchantButtonConObject.object().need<OnlyStops>();
  follow(*this, soulfire::changed, [this] { draw(); });
  showPower(*this, _ContentsPowerText, ContentsPower::SoulFire);
}
void UICon_SoulFire::fill() {
  const std::vector<int> groups = soulfire::groups();
  for (size_t i = 0; i < _MainTabButtonList.size(); ++i) {
    SoulFireMainTab& tab = _MainTabButtonList[i];
    tab._SoulFireGroupIndex = i < groups.size() ? groups[i] : 0;
    tab.object().setActive(i < groups.size());
    if (i < groups.size()) tab._TabNameText = tr(fmt::format("UI.SoulFire.MainTabName_{}", groups[i]));
  }
  group_ = 0;
  asksNot_ = false;
  if (!groups.empty()) ClickMainTab(groups.front());
}
void UICon_SoulFire::Close() {
  tries_->stop();
  UICon::Close();
}

void UICon_SoulFire::ClickMainTab(int group) {
  if (tries_->running() || group == group_) return;
  group_ = group;
  for (size_t i = 0; i < _MainTabButtonList.size(); ++i) {
    const SoulFireMainTab& tab = _MainTabButtonList[i];
    const bool its = tab._SoulFireGroupIndex == group;
    tab._SelectObject.shown(its);
    Widget name = tab._TabNameText;
    UIManager::SetTextColor(its ? enum_TextColor::Yellow : enum_TextColor::Gray, name);
    if (its)
      for (size_t ground = 0; ground < _BackgroundObjectList.size(); ++ground)
        _BackgroundObjectList[ground].shown(ground == i % _BackgroundObjectList.size());
  }
  _SoulFIreInfoCon->SetGroupIndex(group);
  draw();
}
void UICon_SoulFire::selectStep(int step) {
  _SoulFIreInfoCon->SetSelectStepInfo(step);
  _SoulFireConRectTr->Set_SelectSlotEffect(step);
}

void UICon_SoulFire::draw() {
  const bool onAndOn = tries_->goesOn(), can = SoulFIreInfoCon::canEnchant(soulfire::group(group_));
  _SoulFireText = grouped(PlayData::_SoulFireCount);
  _MessageSkilObject.shown(asksNot_);
  _ScreenLockObject.shown(tries_->running());
  if (!onAndOn && !_BotButtonCon.shown()) Taps::comesUp(_BotButtonCon.object());  // he may be about to stop it
  _BotButtonCon.shown(!onAndOn);
  _AutoEnchantButtonConObject.shown(onAndOn);
  usable(_EnchantButton, can);
  usable(_AutoEnchantButton, can);
  _SoulFIreInfoCon->UpdateInfo();
  _SoulFireConRectTr->show(soulfire::group(group_));
  if (const int step = _SoulFIreInfoCon->chosen()) _SoulFireConRectTr->Set_SelectSlotEffect(step);
}
void UICon_SoulFire::ClickToolTip() { UIManager::UIOpen(enum_UICon::UICon_ConfirmWin_ToolTip); }

// --- one step, or on and on

void UICon_SoulFire::ClickMessageSkipButton() {
  asksNot_ = !asksNot_;
  draw();
}
void UICon_SoulFire::ClickEnchantButton() {
  if (asksNot_) return begin(false);
  ask(*this,
      Question{.text = "혼불 강화를 시도하시겠습니까?",
               .more = UIManager::RichTextColor("#FF0000", "혼불 강화 시 사용한 재화는 소멸됩니다.")},
      [this] { begin(false); });
}
void UICon_SoulFire::ClickAutoEnchantButton() {
  ask(*this,
      Question{.text = "확인 버튼을 누르면 자동 강화를 시작합니다.\n자동 강화는 혼불의 최종 단계까지 자동 진행됩니다.",
               .more = UIManager::RichTextColor("#FF0000",
                                                "재화가 부족하거나, 강화 중단 버튼을 누를 시 자동 강화는 중지됩니다.")},
      [this] { begin(true); });
}
void UICon_SoulFire::ClickAutoEnchantStopButton() {
  tries_->stop();
  draw();
}
void UICon_SoulFire::begin(bool onAndOn) {
  if (!activeSelf() || tries_->running()) return;
  rose_ = false;
  tries_->begin(onAndOn);
  draw();
}

bool UICon_SoulFire::send() {
  const soulfire::Group group = soulfire::group(group_);
  const _TextData_SoulFire* next = group.next();
  if (!next) {
    rose_ = false;  // a run that has come to the last step ends without a window
    return false;
  }
  if (player::level() < next->iLimitLevel) return toast("레벨이 부족하여 자동 강화를 중단합니다."), false;
  if (!SoulFIreInfoCon::canEnchant(group)) return toast("재료가 부족하여 자동 강화를 중단합니다."), false;
  GameMain::SoundEffect("Sound_SoulFire_Upgrading", false, true);
  NetworkProcess::SendSoulFireEnchant(group_, group.step() + 1);
  return true;
}
bool UICon_SoulFire::heard(int result) {
  const bool good = result == 0;
  if (!good && result != int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL)) {
    toast(fmt::format("혼불 오류 : {}", result));
    return false;
  }
  rose_ |= good;
  constexpr const char* flares[] = {"UI_EFF_SoulFire_White", "UI_EFF_SoulFire_Blue", "UI_EFF_SoulFire_Red"};
  const size_t slot = size_t(soulfire::group(group_).step() + (good ? 0 : 1)) - 1;
  GameMain::SoundEffect(good ? "Sound_SoulFire_Success" : "Sound_SoulFire_Fail", 0.5f, true);
  if (slot < _SoulFireConRectTr->_Slot.size())
    GameMain::OutPoolEffect_UI(good ? flares[group_ % 3] : "UI_EFF_SoulFire_Fail",
                               _SoulFireConRectTr->_Slot[slot].object());
  return true;
}
void UICon_SoulFire::over() {
  draw();
  if (std::exchange(rose_, false))
    UIManager::Confirm_Win_StatReward(enum_StatRewardType::SoulFire, group_, soulfire::group(group_).step());
}
void UICon_SoulFire::ReceiveEnchantResult(int result) { tries_->answer(result); }
