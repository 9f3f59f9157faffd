#pragma once
#include "engine/Precompiled.h"
#include "login/identity/SocialLoginType.h"
#include "ui/framework/UICon.h"

class CertificationScreen;

enum class SecurityConfirm_Type { First, Second, Third };  // an introduction, the consent, the phone with its code

// One step of a certification.
class Securitys : public View {
 public:
  WIDGETS(Consent, Phone, Button_Next, Image_CheckBox, Text_CheckBox, Button_Request, Input_PhoneNumber,
          Input_MessageCode, MessageCon, LimitCon, Text_LimitTime)
  CLICKS(CheckBox, Next, ClickRequest, Cancel, Return)
  SecurityConfirm_Type _Type = SecurityConfirm_Type::First;
  int iArr = 0;
  bool bCheckBox = false;
  float fLimitTime = 180;  // seconds for which the code holds

  void CheckBox();
  void CheckBoxActive(bool bActive);
  void Next();
  void InputFieldCheck();
  void ClickRequest();
  void CodeConActive(bool bActive);
  void Cancel();
  void Return();

  void onBuilt() override;
  void onEnabled() override;

 private:
  Routine Request();
  Routine Request_LimitTimer();
  Routine MessageCheck();
  void reset();
  CertificationScreen& screen() const;
  RoutineHandle request_, timer_, check_;
};
using Securitys_CharacterCreate = Securitys;

// Ties the account to the player's phone: consent, number, code. Where it is asked for decides whom it asks and what
// its results mean.
class CertificationScreen : public UICon {
 public:
  Children<Securitys> Confirm{this, "Confirm", 3};
  std::string Device_ID, FirebaseToken;
  ::SocialLoginType SocialLoginType = ::SocialLoginType::None;
  ::SecurityType SecurityType = ::SecurityType::LoginBefore;

  using UICon::Open;
  void Open(const std::string& _DeviceID, const std::string& _FirebaseToken, ::SocialLoginType _SocialLoginType,
            ::SecurityType _SecurityType);
  void Close() override;
  void Close(bool) { Return(); }
  void Return() {
    Close();
    left();
  }
  virtual void left() {}  // without a certificate
  std::string layoutName() const override { return "Certification"; }
  void onBuilt() override;

  virtual const std::string& requestAddress() const = 0;
  virtual const std::string& checkAddress() const = 0;
  virtual std::string token() const = 0;
  virtual void tell(const char* key) = 0;
  virtual void requestRefused(int result) = 0;
  virtual void checked(int result) = 0;
};

class UICon_Confirm_Security : public CertificationScreen {
 public:
  const std::string& requestAddress() const override;
  const std::string& checkAddress() const override;
  std::string token() const override;
  void tell(const char* key) override;
  void requestRefused(int result) override;
  void checked(int result) override;
  void left() override;
};

// Before the first character may be made.
class UICon_Confirm_Security_CharacterCreate : public CertificationScreen {
 public:
  const std::string& requestAddress() const override;
  const std::string& checkAddress() const override;
  std::string token() const override;
  void tell(const char* key) override;
  void requestRefused(int result) override;
  void checked(int result) override;
  void left() override;
};

namespace NetworkMain {
void SendRequestAccountSMS();  // is the account certified?
}
