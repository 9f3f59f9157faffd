#include "features/quests/flow/EpisodeTitle.h"

#include "engine/scene/Tween.h"
#include "ui/widgets/Fading.h"

void EpisodeTitle::play(const std::string& name) {
  constexpr float fades = 0.6f, unfolds = 1.8f;
  Tween::stopAll(object());
  WaitAndFadeInOut_CanvasGroup::giveWay();  // the name of the place
  _Text_EpisodeTitle = name;
  show();
  tween(object(), 0, stays, stays, [this](float t) {
    _Obj_EpisodeTitle.alpha(std::min(t, float(stays) - t) / fades);
    _Image_EpisodeTitle.object().localScale.x = eased(Ease::OutCubic, std::min(t / unfolds, 1.0f));
  }).then([this] { hide(); });
}
