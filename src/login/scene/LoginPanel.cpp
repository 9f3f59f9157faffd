#include "login/scene/LoginPanel.h"

#include "core/PlayerState.h"
#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/session/CharacterChoice.h"

void LoginPanel::fade(float from, float to, double seconds, std::function<void()> then) {
  show();
  stopFade();
  tween(object(), from, to, seconds, [this](float alpha) { Image_Panel->groupAlpha = alpha; })
      .ease(Ease::Linear)
      .then(std::move(then));
}
void LoginPanel::stopFade() { Tween::stopAll(object()); }
void LoginPanel::clear() {
  show();
  stopFade();
  Image_Panel->groupAlpha = 0;
}

void LoginPanel::StartCo_FadeOut(CharId ui32Unique, SceneObject& go, int Type) {
  ui32CharIndex = ui32Unique;
  fCurVal = fMinVal;
  Go = go;
  iType = Type;
  Corou_Fade.stop();
  if (!activeSelf()) go.show();
  Corou_Fade = start(fadeOut());
}
void LoginPanel::StartCo_FadeOut(int _int_1, CharId ui32Unique, int _int_2, int _int_3, int _int_4, std::string _str_1,
                                 SceneObject& go, int Type) {
  Image_Panel->groupAlpha = fMinVal;
  int_1 = _int_1, ui32_1 = ui32Unique, int_2 = _int_2, int_3 = _int_3, int_4 = _int_4, str_1 = std::move(_str_1);
  StartCo_FadeOut(ui32CharIndex, go, Type);
}

Routine LoginPanel::fadeOut() {
  co_await nextFrame;
  while ((fCurVal += Clock::frameTime() * 1.8f) < fMaxVal) co_await nextFrame;
  start(fadeIn());
  GameMain::bCharAblilty = true;
  SendGameStart();
}

Routine LoginPanel::fadeIn() {
  Image_Panel->groupAlpha = 1;
  fCurVal = fMaxVal;
  if (Go)
    for (const auto& part : Go->children())
      if (part->activeSelf() && part.get() != &object()) part->hide();
  if (GameMain::LoginUIMnanger) GameMain::LoginUIMnanger->JoinEffectActive(false);
  co_return;
}

void LoginPanel::SendGameStart() {
  if (iType == 0)
    NetworkProcess::SendSelectChar(ui32CharIndex);
  else
    NetworkProcess::SendCharCreate(int_1, ui32_1, int_2, int_3, int_4, str_1);
}
