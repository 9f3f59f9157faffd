#include "features/settings/older/SettingUIContainer.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/base/State.h"
#include "engine/base/TextUnits.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Device.h"
#include "features/settings/SettingCon_Account.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/Toggles.h"
#include "ui/services/SmallServices.h"

void SettingUIContainer::onBuilt() {
  for (int i = 0; i < volumes; ++i)
    Slider_Environment[size_t(i)].onChange([this, i](float) { Environment_SliderUpdateOrEnd(i); });
  CouponInput.onEdit([this](const std::string&) { CouponStringCheck(); });
}

// --- its pages

static State<bool> bAllSet = freshPerRun;  // the pictures are open

void SettingUIContainer::showPage(int page) {
  Tabs(Text_Tab, TabCheckmark).pick(page);
  AutoSettingContainer->setActive(page == 0);
  OperationAndEnvironmentContainer.shown(page == 1);
  InfoContainer.shown(page == 2);
}
void SettingUIContainer::Tab_AutoSetting() {
  showPage(0);
  AutoSettingContainer->Open();
}
void SettingUIContainer::Tab_OperationAndEnvironment() {
  showPage(1);
  SetOperation();
  SetEnvironment();
}
void SettingUIContainer::Tab_Info() {
  showPage(2);
  constexpr uint32_t shownFrom = 177'564;  // the number that support asks for
  Text_PlayerID = std::to_string(PlayData::_CharUnique.value + shownFrom);
  Text_CharName = player::name();
  const SceneProcess* const process = GameMain::sceneProcess.get();
  Text_Version = process ? process->GetVersionString() : "";
  CouponInput = "";
  enableOlder(Button_Type1_Resources, !bAllSet);
}

// --- whom automatic battle turns to first

namespace {
using Setting::words::battle;
constexpr SettingField together{Setting::words::items, 14};
constexpr SettingField rows[] = {{battle, 0}, {battle, 4}, {battle, 8}, {battle, 16}, {battle, 12}};
}  // namespace

void SettingUIContainer::SetOperation() {
  Button_Type1_Operation.look(together ? "choice.on" : "choice");
  Text_Operation = tr(together ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF");
  for (size_t i = 0; i < std::size(rows); ++i) {
    Image_Checkmark_Order[i].shown(rows[i] != 0);
    Image_Inactive[i].shown(rows[i] == 0);
  }
}
void SettingUIContainer::ClickOperation(int shift) {
  if (shift < 0 || shift > operations) return;
  if (shift == 0) {
    together.set(together == 0);
  } else {
    const SettingField& row = rows[shift - 1];
    row.set(row == 0);
    const bool none = std::none_of(std::begin(rows), std::end(rows), [](const SettingField& one) { return one != 0; });
    if (row != 0 || none) together.set(row);  // he may have switched it off while some were ticked
  }
  SetOperation();
}

// --- what he hears

namespace {
struct Volume {
  SettingField on, percent;
};
constexpr Volume all[] = {{Setting::Music, Setting::MusicVolume},
                          {Setting::Effects, Setting::EffectsVolume},
                          {Setting::AlarmSound, Setting::AlarmVolume}};
}  // namespace

void SettingUIContainer::SetEnvironment() {
  for (size_t n = 0; n < std::size(all); ++n) {
    older::showPercent(Slider_Environment[n], Text_Per_Environment[n], all[n].percent);
    Image_Inactive_Vol[n].shown(all[n].on == 0);
    TabCheckmark_OnOff[n].shown(all[n].on != 0);
  }
}
void SettingUIContainer::Environment_SoundOnOff(int arr) {
  const SettingField& on = all[size_t(arr)].on;
  on.set(on == 0);
  SetEnvironment();
}
void SettingUIContainer::Environment_SliderUpdateOrEnd(int arr) {
  all[size_t(arr)].percent.set(older::percentOf(Slider_Environment[size_t(arr)]));
  SetEnvironment();
}

// --- who he is, and his way out

void SettingUIContainer::ClickResourcesLoad() {
  if (std::exchange(bAllSet, true)) return;
  for (const char* atlas : {"Bundle_Transform", "Bundle_Sinsu", "Bundle_Dogam", "Bundle_Mapae", "Bundle_Skill"})
    Sprites::openAhead(atlas);
  enableOlder(Button_Type1_Resources, false);
}
void SettingUIContainer::CouponStringCheck() {
  std::string code = CouponInput.text();
  if (std::erase(code, '-') > 0) CouponInput.setQuietly(code);
}
void SettingUIContainer::ClickCoupon() {
  CouponStringCheck();
  constexpr size_t letters = 16;
  const std::string code = CouponInput.text();
  if (u16len(code) >= letters) return NetworkMain::Coupon(code);
  olderDialog<ConfirmManager>().SetConfirm(0, tr("UI.SettingCon.Account.Coupon.None"), {});
}
void SettingUIContainer::ClickLogout(int bCharSelect) {
  if (BaseScreenUI::IsPKCool()) return toast(tr("SYSTEM.PK.COOL_TIME.LOG_OUT"));
  auto& question = olderDialog<ConfirmManager>();
  bCharSelect
      ? question.SetConfirm(1, tr("UI.SettingCon.Account.Select.Character"), UIManager::GoCharSelect_ConfirmRecive)
      : question.SetConfirm(1, tr("UI.SettingCon.Account.Logout"), UIManager::Logout_ConfirmRecive);
}
void SettingUIContainer::ClickCafe() { Services::get<Device>().openAddress(DEFINE_URL::cafe_url_main); }
