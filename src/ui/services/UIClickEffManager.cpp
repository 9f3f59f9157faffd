#include "ui/services/UIClickEffManager.h"

#include "engine/Precompiled.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Control.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Looks.h"

namespace {
struct Ring {
  std::array<Ref<SceneObject>, 3> flashes;
  size_t next = 0;
};
State<Ring> squares = freshPerRun, circles = freshPerRun;

void flash(Ring& ring, SceneObject& target, const char* look, float margin) {
  Ref<SceneObject>& one = ring.flashes[ring.next++ % ring.flashes.size()];
  if (!one) {  // also when its last target was destroyed with it
    one = SceneObject::create("Image_ClickEff", &target);
    one->add<Control>().look = look;
    one->tag = LayoutGroup::overlay;
  }
  one->setParent(&target);
  one->localScale = {1, 1, 1};
  one->stretch(-margin);
  one->setLastSibling();
  one->show();
  Control& light = *one->control;
  Tween::stopAll(*one);
  tween(*one, 0.7f, 0, 0.3f, [&light](float alpha) { light.groupAlpha = alpha; }).then([done = one] { done->hide(); });
}
}  // namespace

void UIClickEffManager::UIEffect(SceneObject& target) {
  Looks::define("flash", {{1, 0.95f, 0.75f, 0.5f}, {1, 0.95f, 0.75f, 1}, 10, 4});
  flash(squares, target, "flash", 8);
}
void UIClickEffManager::UIEffect_Circle(SceneObject& target) {
  Looks::define("flash.circle", {{1, 0.95f, 0.75f, 0.35f}, {1, 0.95f, 0.75f, 1}, 1000, 4});
  flash(circles, target, "flash.circle", 5);
}
