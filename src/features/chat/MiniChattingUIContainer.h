#pragma once
#include "ui/hud/HudPanel.h"

class ListItem_MiniChat : public View {
 public:
  WIDGETS(_VillainMark, Text_Chatting)
  void show(const struct Data_Chat& line);
  void SetVillain(bool villain);
};

// The newest lines on the main screen: there for some seconds after each, then they fade.
class MiniChattingUIContainer : public HudPanel {
 public:
  Children<ListItem_MiniChat> ListItem{this, "ListItem", 3};
  CLICKS(UIOpen)
  void onBuilt() override;
  void AddChat();
  void OnShowTypeChange();
  void UIOpen(int screen);
};
