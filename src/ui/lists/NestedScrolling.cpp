#include "ui/lists/NestedScrolling.h"

bool ScrollView_To_ScrollView::onDrag(PointerEvent& event) {
  const Ref<ScrollView> inner = get<ScrollView>();
  if (!inner) return false;
  const float at = inner->normalizedPosition().y;
  const bool outwards = (at >= 1 && event.delta.y < 0) || (at <= 0 && event.delta.y > 0);
  if (!outwards) return false;
  for (const Ref<ScrollView>& outer : ScrollRects)
    if (outer) outer->setOffset(outer->offset() + Vec2{0, event.delta.y / outer->object().scale().y});
  return true;
}
