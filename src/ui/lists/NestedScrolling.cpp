#include "ui/lists/NestedScrolling.h"

bool ScrollView_To_ScrollView::onDrag(PointerEvent& event) {
  const Ref<ScrollView> inner = get<ScrollView>();
  if (!inner) return false;
  const float hidden = inner->offset().y, most = inner->content().height() - inner->object().height();
  const bool outwards = event.delta.y < 0 ? hidden <= 0 : hidden >= most;  // a short list is at both its ends
  if (!outwards) return false;
  for (const Ref<ScrollView>& outer : ScrollRects)
    if (outer) outer->setOffset(outer->offset() + Vec2{0, event.delta.y / outer->object().scale().y});
  return true;
}
