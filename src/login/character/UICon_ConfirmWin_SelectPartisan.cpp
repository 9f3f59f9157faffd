#include "login/character/UICon_ConfirmWin_SelectPartisan.h"

#include "core/Texts.h"
#include "engine/base/TextUnits.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"

SCREEN(UICon_ConfirmWin_SelectPartisan, UICon_ConfirmWin_SelectPartisan, Small, UIHigh, 0)

void UICon_ConfirmWin_SelectPartisan::Set(bool, Dele_UICon_ConfirmWin_SelectPartisan dele) {
  if (!activeSelf()) Open();
  Dele_Confirm = std::move(dele);
}

void UICon_ConfirmWin_SelectPartisan::join(const char* camp, PCPartisan_4725K value) {
  if (!Dele_Confirm) return;
  const std::string key = camp, text = replaced(tr(key + ".MSG"), " ", "\u00A0");  // its lines break where it says
  ask(*this, {.text = text, .title = tr(key)}, [this, value] {
    if (const auto answer = Dele_Confirm) answer(true, FiledUnique, value);
    Close();
  });
}
void UICon_ConfirmWin_SelectPartisan::ClickJeongPa() { join("UI.SELECT.PARTISAN.JEONGPA", PCPartisan_4725K::Jeongpa); }
void UICon_ConfirmWin_SelectPartisan::ClickSaPa() { join("UI.SELECT.PARTISAN.SAPA", PCPartisan_4725K::Sapa); }
void UICon_ConfirmWin_SelectPartisan::ClickCancle() {
  if (const auto answer = Dele_Confirm) answer(false, FiledUnique, PCPartisan_4725K::Neutrality);
  Close();
}
