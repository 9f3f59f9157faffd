#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "net/Unique.h"
#include "ui/framework/PopUp.h"

// One of the two camps of the murim, or neither for now. The quest that asks for it hears the choice.
class UICon_ConfirmWin_SelectPartisan : public PopUp {
 public:
  using Dele_UICon_ConfirmWin_SelectPartisan =
      std::function<void(bool bConfirm, FieldId FiledUnique, PCPartisan_4725K camp)>;
  CLICKS(ClickJeongPa, ClickSaPa, ClickCancle)
  Dele_UICon_ConfirmWin_SelectPartisan Dele_Confirm;
  FieldId FiledUnique;

  void Set(bool bNeedBeforeConfirm, Dele_UICon_ConfirmWin_SelectPartisan dele);
  void ClickJeongPa();
  void ClickSaPa();
  void ClickCancle();

 private:
  void join(const char* camp, PCPartisan_4725K value);
};
