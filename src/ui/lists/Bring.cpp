#include "ui/lists/Bring.h"

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"

void bringIntoView(const SceneObject& part) {
  const Ref<ScrollView> list = part.getAbove<ScrollView>();
  if (!list || !list->vertical) return;
  rebuildLayout(list->object());
  const Rect window = list->object().screenRect(), its = part.screenRect();
  const float below = std::max(window.y - its.y, 0.0f),
              above = std::max(its.y + its.height - window.y - window.height, 0.0f);
  if (below != above) list->setOffset(list->offset() + Vec2{0, (below - above) / list->object().scale().y});
}
