#pragma once
#include "engine/ui/View.h"

// One of a row of sub-tabs.
class ListItem_CommonSubTab : public View {
 public:
  WIDGETS(_SelectObject, _TabName, _BadgeObject)
  void SetBadge(bool Active) { _BadgeObject.shown(Active); }
  void SetName(const std::string& Name) { _TabName = Name; }
  void SetSelect(bool Select);
  Vec2 ownSize() const override { return {184, 96}; }
};
