#include "features/quests/flow/EpisodeTitle.h"

#include "engine/scene/Tween.h"
#include "ui/widgets/Fading.h"

void EpisodeTitle::play(const std::string& name) {
  constexpr float fades = 0.6f;
  Tween::stopAll(object());
  WaitAndFadeInOut_CanvasGroup::giveWay();  // the name of the place
  _Text_EpisodeTitle = name;
  show();
  Widget& all = _Obj_EpisodeTitle;
  tween(object(), 0, stays, stays, [&all](float t) { all.alpha(std::min(t, float(stays) - t) / fades); }).then([this] {
    hide();
  });
}
