// Each touch of the interface is answered at once.
#include "ui/hud/ClickEffect.h"

#include "engine/InputState.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

namespace {
class ClickEffect : public HudPanel {
 public:
  void onFrame() override {
    for (const Touch& touch : InputState::touches())
      if (touch.phase == InputPhase::Began && touch.overCanvas) BaseScreenUI::ClickEffect_On(touch.position);
  }
};
}  // namespace

HUD_PANEL(ClickEffect, "", 95)

void BaseScreenUI::ClickEffect_On(Vec2 place) {
  SceneObject& top = *UIManager::UIParent[size_t(enum_SortingLayer::UIHighst)];
  if (const EffectEndEvent* spark = GameMain::OutPoolEffect_UI("UI_EFF_Click", top))
    spark->object().setPosition({place.x, place.y, 0});
  GameMain::SoundEffect("Sound_UI_Click", false, true);
}
