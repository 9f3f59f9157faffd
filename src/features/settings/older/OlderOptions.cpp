#include "features/settings/older/OlderOptions.h"

#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "startup/definitions/MapManage.h"
#include "ui/hud/Toggles.h"
#include "ui/widgets/Sliders.h"

namespace {
using Setting::words::battle, Setting::words::convenience, Setting::words::search;
constexpr SettingField none{convenience, 0, 0};

const std::vector<OlderOption>& options() {  // in the order of QuickSetting
  enum { Potions = 0, Items = 1, Others = 2 };
  static const std::vector<OlderOption> all{
      {"HP 물약 자동 사용", Setting::HpPotion, Potions},
      {"MP 물약 자동 사용", Setting::MpPotion, Potions},
      {"버프 자동 사용",
       {battle, 26, 2},
       Potions,
       {"SYSTEM.BASIC.OFF", "SYSTEM.BASIC.ON", "SYSTEM.AUTO_BUFF.PLAYING_CHECK"}},
      {"자동 절전 모드",
       Setting::AutoSaveMode,
       Others,
       {"SYSTEM.BASIC.OFF", "UI.Setting.Minute.5", "UI.Setting.Minute.30", "UI.Setting.Minute.60"}},
      {"매너 모드", Setting::MannerMode, Others},
      {"아이템 획득", {convenience, 30}, Items},
      {"조이스틱 사용", Setting::Joystick, Others},
      {"PK 모드", none, Others},
      {"임무 대상 우선", {battle, 12}, Others},
      {"피격 시 절전 해제", Setting::SaveModeCancelByPK, Others},
      {"장비 자동 획득",
       Setting::AutoBattleGet_EquipItem_GradeLimit,
       Items,
       {"UI.Setting.Acquire.Entire", "UI.Setting.Acquire.Common", "UI.Setting.Acquire.Uncommon"}},
      {"소모품 자동 획득", Setting::GetOtherConsumables, Items},
      {"기타 자동 획득", Setting::GetOthers, Items},
      {"대상에게 버프 사용", {search, 20}, Potions},
      {"물약 자동 획득", Setting::GetPotions, Items},
      {"획득 알림에서 이름 숨김", Setting::HidesNameInBroadcasts, Others},
      {"일반 공격", {search, 21}, Others},
      {"유물", {search, 22}, Others}};
  return all;
}
const OlderOption& its(QuickSetting option) { return options().at(size_t(option)); }
}  // namespace

// --- an option

int ListItem_Setting::value() const {
  if (option == QuickSetting::PKMODE) return GameMain::bPkMode;
  return int(uint32_t(its(option).field));
}
void ListItem_Setting::SetOption() {
  const OlderOption& row = its(option);
  Text_Name = row.name;
  const int chosen = value() < int(row.values.size()) ? value() : 0;
  for (size_t i = 0; i < Button_Option.size(); ++i) {
    Button_Option[i].shown(i < row.values.size());
    if (i < row.values.size()) Button_Option[i] = tr(row.values[i]);
    Button_Option[i].look(int(i) == chosen ? "choice.on" : "choice");
  }
}
void ListItem_Setting::ClickOption(int value) {
  if (value < 0 || value >= int(its(option).values.size()) || value == this->value()) return;
  if (option != QuickSetting::PKMODE) return its(option).field.set(uint32_t(value));
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (map && map->MapType == enum_MapType::CastleMap) return toast(tr("SYSTEM.CASTLE_WAR.USER_ERROR_AREA"));
  if (value == 0 && BaseScreenUI::IsPKCool()) return toast("PK모드를 해제할수 없습니다.");
  if (auto* toggles = BaseScreenUI::panel<Toggles>()) toggles->ClickPK();  // it has rules of its own
}
void ListItem_Setting::ClickOnOff() { ClickOption(value() + 1 < int(its(option).values.size()) ? value() + 1 : 0); }

// --- blows

namespace {
std::string onOff(const char* key, const SettingField& isOff) { return tr(key, {{"<TYPE>", isOff ? "OFF" : "ON"}}); }
}  // namespace
void ListItem_Setting_HitAlarm::onBuilt() {
  Slider_Term.range(5, 240, true);
  const auto label = [this](float time) {
    Text_Term = tr("UI.SETTING.HITALARM.TIMING", {{"<TIME>", std::to_string(std::lround(time))}});
  };
  Slider_Term.onChange(label);
  Slider_Term.object().need<SliderDragEnd>().EndDrag.add(
      [](float time) { Setting::HitAlarmSeconds.set(uint32_t(std::lround(time))); });
}
void ListItem_Setting_HitAlarm::show() {
  Text_Hit_Sound = onOff("UI.SETTING.HITALARM.SOUND", Setting::HitAlarmSound_Off);
  Text_Hit_Vibration = onOff("UI.SETTING.HITALARM.VIB", Setting::HitAlarmVibration_Off);
  const int seconds = std::clamp(int(Setting::HitAlarmSeconds), 5, 240);
  Slider_Term.setQuietly(float(seconds));
  Text_Term = tr("UI.SETTING.HITALARM.TIMING", {{"<TIME>", std::to_string(seconds)}});
}
void ListItem_Setting_HitAlarm::Click_Hit_Sound() { Setting::HitAlarmSound_Off.set(Setting::HitAlarmSound_Off == 0); }
void ListItem_Setting_HitAlarm::Click_Hit_Vibration() {
  Setting::HitAlarmVibration_Off.set(Setting::HitAlarmVibration_Off == 0);
}

// --- all of them

AutoSettingContainer::AutoSettingContainer()
    : SettingPanel({}, {},
                   {{"Slider_HP", "Text_Per_Hp", Setting::HpPotionPercent, &Setting::HpPotion},
                    {"Slider_MP", "Text_Per_Mp", Setting::MpPotionPercent, &Setting::MpPotion}}) {}
void AutoSettingContainer::onBuilt() {
  SettingPanel::onBuilt();
  constexpr const char* names[] = {"물약과 버프", "획득", "환경"};
  for (size_t i = 0; i < Text_InnerTab.size(); ++i) Text_InnerTab[i] = names[i];
  for (size_t i = 0; i < ListItem_Setting.size(); ++i) ListItem_Setting[i].option = QuickSetting(i);
  // As the guide calls them.
  ListItem_Setting[size_t(QuickSetting::HP)].Button_Option[1].object().name = "Button_AutoHP";
  ListItem_Setting[size_t(QuickSetting::MP)].Button_Option[1].object().name = "Button_AutoMP";
}
void AutoSettingContainer::show() {
  SettingPanel::show();
  SetPortionCnt();
  for (const auto& row : ListItem_Setting) row->SetOption();
  ListItem_Setting_HitAlarm->show();
}
void AutoSettingContainer::ClickInnerTab(int tab) {
  if (!tabs_.pick(tab)) return;
  const JOB_TYPE job = player::job();
  const bool strikes = job == JOB_TYPE::SWORDMAN || job == JOB_TYPE::ARCHER;  // he always does
  for (const auto& row : ListItem_Setting)
    row->object().setActive(its(row->option).page == tab && !(strikes && row->option == QuickSetting::NORMAL_ATTACK));
  ListItem_Setting_HitAlarm->object().setActive(tab == pages - 1);
  show();
}
void AutoSettingContainer::SetPortionCnt() {
  Text_PortionCnt_Hp = GameMain::GetInvenItemCount(GameMain::mainHpIndex);
  Text_PortionCnt_Mp = GameMain::GetInvenItemCount(GameMain::mainMpIndex);
}
