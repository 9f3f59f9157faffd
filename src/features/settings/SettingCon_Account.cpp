#include "features/settings/SettingCon_Account.h"

#include "core/Player.h"
#include "engine/base/Log.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Preferences.h"
#include "login/identity/SocialLoginType.h"
#include "net/Handler.h"
#include "net/packets/Events.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/Questions.h"
#include "ui/hud/Toggles.h"
#include "ui/services/SmallServices.h"
#include "world/sound/SoundService.h"

void SettingCon_Account::onBuilt() {
  _InputField_Coupon.onEdit([this](const std::string&) { Coupon_StringCheck(); });
}
void SettingCon_Account::Open() {
  Text_Name = player::name();
  const SceneProcess* process = GameMain::sceneProcess.get();
  Text_Server = process ? process->strCurServerName : "";
  Text_Version = process ? process->GetVersionString() : "";
  _Obj_Coupon_Input.hide();
  if (process && process->IOSReview)
    for (Widget& one : IOS_Reviews) one.hide();
  PlatformSetting();
}

void SettingCon_Account::PlatformSetting() {
  const auto type = SocialLoginType(Preferences::number("SocialLoginType"));
  const bool google = type == SocialLoginType::Google;
  Platform_Obj.shown(google || type == SocialLoginType::Apple);
  if (!Platform_Obj.shown()) return;
  Text_Platform = tr(google ? "UI.SettingCon.Account.Connect.Google" : "UI.SettingCon.Account.Connect.Apple");
  Image_Platform.sprite(google ? "Logo_Google" : "Logo_Apple");
}

void SettingCon_Account::ClickCouponUrl() {
  _Obj_Coupon_Input.show();
  GameMain::SoundEffect("Sound_UI_Open", false, true);
  _InputField_Coupon = "";
  _InputField_Coupon.control().focus();
}
void SettingCon_Account::Coupon_StringCheck() {
  std::string code = _InputField_Coupon.text();
  if (std::erase(code, '-') > 0) _InputField_Coupon.setQuietly(code);
}
void SettingCon_Account::ClickCouponConfirm() {
  _Obj_Coupon_Input.hide();
  const std::string code = _InputField_Coupon.text();
  if (u16len(code) < 16) return toast(tr("UI.SettingCon.Account.Coupon.None"));
  NetworkMain::Coupon(code);
}
void NetworkMain::Coupon(const std::string& code) {
  CP_Coupon packet;
  packet.strCoupon = code;
  packet.iType = 1;
  Log::log("CM_COUPON : {} letters", code.size());  // it is worth something to whoever reads it
  request(UILock::Coupon, packet);
}
static const net::Words couponWords(+[](const SP_Coupon& reply) { Log::log("SM_COUPON  : {}", reply.iResult); });
static const net::Reply onCoupon(+[](const SP_Coupon& reply) {
  if (!failed(reply.iResult)) tell(tr("UI.COUPON.RESULT.MSG.1"));
});

void SettingCon_Account::ClickEscape() { toast(tr("UI.SettingCon.Account.Prepare")); }

void SettingCon_Account::ClickLogout(int toCharacters) {
  if (BaseScreenUI::IsPKCool()) return toast("PK 쿨타임 동안은 로그아웃을 할 수 없습니다.");
  if (toCharacters)
    ask(*this, tr("UI.SettingCon.Account.Select.Character"), UIManager::GoCharSelect_ConfirmRecive);
  else
    ask(*this, tr("UI.SettingCon.Account.Logout"), UIManager::Logout_ConfirmRecive);
}
