#include "login/scene/LoginBgMap.h"

#include "engine/media/AnimationPlayer.h"
#include "engine/ui/Authored.h"
#include "world/map/BasicCameraFollow.h"
#include "world/sound/SoundService.h"

AUTHORED(LoginBgMap, _LoginBGMSound, _SecondBGMSound)

void LoginBgMap::onStarted() {
  GameStart(true);
  flown_ = true;
}
void LoginBgMap::onEnabled() {
  if (flown_) GameStart(false);
}
float LoginBgMap::GameStart(bool IsFirst) {
  const Ref<AnimationPlayer> flight = IsFirst ? object().get<AnimationPlayer>() : nullptr;
  if (!flight) return look("EndTarget", _SecondBGMSound), 0;
  look("AnimationTarget", _LoginBGMSound);
  flight->play();
  return flight->length();
}
void LoginBgMap::look(const char* target, const std::string& music) {
  if (!music.empty()) GameMain::BGMProcess(music, true);
  if (const Ref<SceneObject> place = object().descendant(target)) GameMain::followWithCamera(place.get());
}
