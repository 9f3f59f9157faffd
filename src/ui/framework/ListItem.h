#pragma once
#include "engine/ui/View.h"

// A row of a list. Lists make a few and use them again and again; the owning screen fills them.
class ListItem : public View {
 public:
  int DataKey = 0;  // the screen may keep a key here
  int ListArr = 0;  // which entry of the data it shows; the list sets it

  virtual void ClickListItem() {}
  virtual void SelectListItem() {}
  virtual void DeSelectListItem() {}  // the list hides it: it lies past the data
  Vec2 ownSize() const override { return {900, 110}; }
};
