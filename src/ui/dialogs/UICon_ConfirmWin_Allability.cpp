#include "ui/dialogs/UICon_ConfirmWin_Allability.h"

#include "engine/ui/LayoutGroup.h"
#include "ui/Helpers.h"

WINDOW(UICon_ConfirmWin_Allability, UICon_ConfirmWin_Allability, Small, UIHigh, 0)

void UICon_ConfirmWin_Allability::SetConfirm_Allability(const std::string& strTitle, const std::string& strAbility,
                                                        int achieve, int total) {
  Open();
  Text_ConfirmTitle = strTitle;
  Text_Ability = strAbility;
  rebuildLayout(object());
  readFromTop(*this);
  _Obj_NoneList.shown(strAbility.empty());
  BotCon.shown(total > 0);
  if (total <= 0) return;
  const float part = clamp01(float(achieve) / float(total));
  Image_Achieved.fill(part);
  Text_Achieved = fmt::format("{} / {} ({:.2f}%)", achieve, total, part * 100);
}
