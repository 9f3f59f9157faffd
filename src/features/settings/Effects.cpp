// What follows the settings in the world, beside all that reads them when it needs them.
#include "core/PlayData.h"
#include "core/Settings.h"
#include "engine/scene/Follow.h"
#include "login/account/SaveSetting.h"
#include "ui/hud/HudPanel.h"
#include "ui/services/DirectionArrows.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/DirectionArrow3D.h"
#include "world/look/WorldView.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class SettingEffects : public HudPanel {
 public:
  void onBuilt() override {
    followAlways(*this, GameMain::settingsChanged, [this] { apply(); });
    apply();
  }
  void onPaused(bool paused) override {
    if (paused && GameMain::settingsUnsent) NetworkMain::SaveSetting();  // the system may end the game meanwhile
  }

 private:
  void apply() {
    if (!GameMain::settingsReceived) return;
    PlayerControl::groundTouch = Setting::TouchMove != 0;
    AutoPlay::manner = Setting::MannerMode != 0;
    constexpr float fineness[] = {0.5f, 0.75f, 1};
    if (const uint32_t quality = Setting::Texture_Quality; quality < std::size(fineness))
      worldFineness = fineness[quality];
    if (PC* me = FieldObjectManage::myPC.get()) me->Slider_Hp_Mp_Set_OnOff();
    if (std::exchange(arrowHidden_, Setting::Hide_Quest_Arrow) != Setting::Hide_Quest_Arrow) showArrow();
    if (std::exchange(ownBodies_, PlayData::_IsTransformModel) == PlayData::_IsTransformModel) return;
    for (PC* one : Scenes::all<PC>()) one->SetModel();
  }
  static void showArrow() {
    const SceneObject* arrow = field::directionArrow();
    const auto aim = arrow ? arrow->get<DirectionArrow3D>() : Ref<DirectionArrow3D>();
    UIManager::Active_DirectionArrow_Object(aim && aim->HasTarget());
  }
  uint32_t arrowHidden_ = Setting::Hide_Quest_Arrow;
  bool ownBodies_ = PlayData::_IsTransformModel;
};
}  // namespace
HUD_PANEL(SettingEffects, "", 32)
