#include "features/settings/older/OlderOptions.h"

#include "core/PlayerState.h"
#include "features/castle/CastleNotices.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "ui/Helpers.h"
#include "ui/hud/Toggles.h"

namespace {
using Setting::words::battle, Setting::words::convenience, Setting::words::search;
using Kind = OlderOption::Kind;
}  // namespace

const OlderOption& older::option(QuickSetting_Option place) {
  using enum QuickSetting_Option;
  static const std::map<QuickSetting_Option, OlderOption> all{
      {HP, {.name = "생명 물약 자동 사용", .field = Setting::HpPotion, .percent = &Setting::HpPotionPercent}},
      {MP, {.name = "내공 물약 자동 사용", .field = Setting::MpPotion, .percent = &Setting::MpPotionPercent}},
      {BUFF,
       {"버프 자동 사용", {battle, 26, 2}, {"SYSTEM.BASIC.OFF", "SYSTEM.BASIC.ON", "SYSTEM.AUTO_BUFF.PLAYING_CHECK"}}},
      {SAVINGMODE,
       {"자동 절전 모드",
        Setting::AutoSaveMode,
        {"SYSTEM.BASIC.OFF", "UI.Setting.Minute.5", "UI.Setting.Minute.30", "UI.Setting.Minute.60"}}},
      {MANNERMODE, {"매너 모드", Setting::MannerMode}},
      {ITEMGAIN, {"아이템 획득", {convenience, 30}}},
      {USEPAD, {"조이스틱 사용", Setting::Joystick}},
      {PKMODE, {.name = "PK 모드", .field = {battle, 28, 4}, .kind = Kind::PkMode}}};
  return all.at(place);
}
const OlderOption& older::option(QuickSetting_Option2 place) {
  using enum QuickSetting_Option2;
  static const std::map<QuickSetting_Option2, OlderOption> all{
      {QUESTNPCFIRSTTARGET, {"임무 대상 우선", {battle, 12}}},
      {SAVINGMODECANCEL_BYPK, {"공격받으면 절전 풀기", Setting::SaveModeCancelByPK}},
      {EQUIPITEMAUTOGET,
       {"장비 자동 획득",
        Setting::AutoBattleGet_EquipItem_GradeLimit,
        {"UI.Setting.Acquire.Entire", "UI.Setting.Acquire.Common", "UI.Setting.Acquire.Uncommon"}}},
      {CONSUMITEMAUTOGET, {"소모품 자동 획득", Setting::GetOtherConsumables}},
      {ETCITEMAUTOGET, {"기타 자동 획득", Setting::GetOthers}},
      {BUFF_USE_TARGET, {"대상에게 버프 사용", {search, 20}}},
      {BROADCAST, {"획득 방송에 이름 숨기기", Setting::HidesNameInBroadcasts}},
      {NORMAL_ATTACK, {.name = "일반 공격", .field = Setting::NormalAttack_Off, .kind = Kind::Inverted}},
      {RECOVERYAUTOGET, {"물약 자동 획득", Setting::GetPotions}},
      {RELIC, {.name = "유물 자동 획득", .field = {search, 22}, .kind = Kind::Inverted}}};
  return all.at(place);
}

int OlderOption::value() const {
  if (kind == Kind::PkMode) return GameMain::bPkMode;
  return kind == Kind::Inverted ? field == 0 : int(uint32_t(field));
}
void OlderOption::set(int value) const {
  if (kind != Kind::PkMode) return field.set(kind == Kind::Inverted ? value == 0 : uint32_t(value));
  if (castle::onCastleMap()) return toast(tr("SYSTEM.CASTLE_WAR.USER_ERROR_AREA"));
  if (value == 0 && !MainUIContainer::CheckPkCool()) return;
  field.set(uint32_t(value));
  if (auto* toggles = BaseScreenUI::panel<Toggles>(); toggles && value != this->value()) toggles->ClickPK();
}

void older::showPercent(Widget& slider, Widget& label, uint32_t percent) {
  percent = std::min(percent, 100u);
  slider.setQuietly(float(percent) / 100);
  label = fmt::format("{}%", percent);
}
uint32_t older::percentOf(const Widget& slider) { return uint32_t(clamp01(slider.value()) * 100); }
