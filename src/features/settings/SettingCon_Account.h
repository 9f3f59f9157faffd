#pragma once
#include "ui/Helpers.h"
#include "ui/framework/BackKey.h"

// Who the player is, and his way out.
class SettingCon_Account : public View {
 public:
  WIDGETS(Text_Name, Text_Server, Text_Version, Platform_Obj, Text_Platform, Image_Platform, _Obj_Coupon_Input,
          _InputField_Coupon)
  Widgets IOS_Reviews{this, "IOS_Reviews", 2};
  BACK_KEY(ClickCouponCancle())
  CLICKS(ClickCafeUrl, ClickPercentageInfoUrl, ClickNoticeUrl, UserCenterUrl, ClickSupportChat, ClickCouponUrl,
         ClickCouponConfirm, ClickCouponCancle, ClickEscape)
  CLICKS_EACH(2, ClickLogout)

  void onBuilt() override;
  void Open();
  void ClickCafeUrl() { notYet(); }
  void ClickPercentageInfoUrl() { notYet(); }
  void ClickNoticeUrl() { notYet(); }
  void UserCenterUrl() { notYet(); }
  void ClickSupportChat() { notYet(); }
  void ClickCouponUrl();
  void Coupon_StringCheck();  // codes may be pasted with their dashes
  void ClickCouponConfirm();
  void ClickCouponCancle() { _Obj_Coupon_Input.hide(); }
  void ClickEscape();
  void ClickLogout(int toCharacters);
  Vec2 ownSize() const override { return {}; }

 private:
  static void notYet() { toastGood("준비 중 입니다."); }
  void PlatformSetting();
};

namespace NetworkMain {
void Coupon(const std::string& code);
}
