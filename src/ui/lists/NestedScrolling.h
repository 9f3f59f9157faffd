#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/ScrollView.h"

// Any list leaves a drag across its own way to the one around it.
using UIMultiScrollRectClass = ScrollView;

// An inner list that has come to its end hands the rest of the drag to others.
class ScrollView_To_ScrollView : public Component, public PointerTarget {
 public:
  std::vector<Ref<ScrollView>> ScrollRects;
  bool onDrag(PointerEvent&) override;
};
