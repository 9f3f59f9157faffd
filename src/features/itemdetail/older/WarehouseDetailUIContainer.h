#pragma once
#include "engine/ui/View.h"

// All about a stored item: what it is, and what it is worth.
class WarehouseDetailUIContainer : public View {
 public:
  WIDGETS(Text_Name, Text_TopExplain, Text_BotExplain_Stats, Text_BotExplain_Etc)
  CLICKS(Close)
  void DetailOpen(uint64_t keyUnique);
  void Close() { hide(); }
  void onBuilt() override { hide(); }
  Vec2 ownSize() const override { return {500, 520}; }
};
