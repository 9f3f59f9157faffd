#pragma once
#include "engine/ui/View.h"

// A row of a list. Lists make a few and use them again and again; the owning screen fills them.
class ListItem : public View {
 public:
  int64_t DataKey = 0;  // of what it shows, where the screen gives one; see RecyclingList::choose
  int ListArr = 0;      // which entry of the data it shows; the list sets it
  int64_t key() const { return DataKey ? DataKey : ListArr; }

  virtual void ClickListItem() {}
  virtual void SelectListItem() {}
  virtual void DeSelectListItem() {}  // the list hides it: it lies past the data
  Vec2 ownSize() const override { return {900, 110}; }

  void mark(bool chosen);  // the list's

 private:
  Ref<SceneObject> mark_;
};
