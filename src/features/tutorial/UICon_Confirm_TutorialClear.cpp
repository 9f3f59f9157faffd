#include "features/tutorial/UICon_Confirm_TutorialClear.h"

#include "core/Texts.h"
#include "engine/scene/Tween.h"
#include "engine/services/Preferences.h"
#include "features/tutorial/TutorialEditor.h"
#include "ui/Helpers.h"

void UICon_Confirm_TutorialClear::onEnabled() {
  constexpr double toRead = 3;
  Text_Content = tr("UI.Confirm.TutorialClear");
  usable(Button_Click, false);
  tween(TutorialEffect.object(), 0, 1, toRead, [this](float part) {
    TutorialEffect.alpha(part);
    TutorialEffect.object().localScale = Vec3{1, 1, 1} * (0.8f + 0.2f * part);
  }).ease(Ease::OutCubic);
  callLater("InteractableChange", toRead, [this] { usable(Button_Click, true); });
}
void UICon_Confirm_TutorialClear::ClickDisable() {
  hide();
  Preferences::set("TutorialClear", 1);
  above<TutorialEditor>(*this).ClickLater();
}
