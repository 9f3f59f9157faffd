#include "ui/dialogs/UICon_ConfirmWin_Explain.h"

#include "engine/ui/LayoutGroup.h"
#include "ui/Helpers.h"
#include "ui/framework/Hooks.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_ConfirmWin_Explain, UICon_ConfirmWin_Explain, Small, UIHigh, 0)

void UICon_ConfirmWin_Explain::Open(const std::string& _String_Explain, const std::string& _String_Title) {
  Open();
  Text_Title = _String_Title;
  Text_Explain = _String_Explain;
  SetMainConRectBase();
  rebuildLayout(object());
  readFromTop(*this);
}
void UICon_ConfirmWin_Explain::SetMainConRectBase() {
  MainCon.object().placement = {.size = {800, 700}};
  MainCon.object().localScale = {1, 1, 1};
}
void UICon_ConfirmWin_Explain::SetMainConRectCopy(const SceneObject& Data) {
  SceneObject& panel = MainCon.object();
  panel.placement = {.pivot = Data.placement.pivot, .size = Data.size()};
  panel.localScale = Data.localScale;
  panel.setPosition(Data.position());
}
void UICon_ConfirmWin_Explain::OpenSound() { GameMain::SoundEffect("Sound_UI_Open", false, false); }
