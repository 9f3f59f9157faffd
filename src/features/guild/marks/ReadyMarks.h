#pragma once
#include "net/packets/Shared.h"
#include "ui/Helpers.h"

class ListItem_Munpa_Mark : public ListItem {
 public:
  WIDGETS(Image_Mark, Image_MarkOutline)
  void ClickMark() { picked(int(DataKey)); }
  CLICKS(ClickMark)
  Vec2 ownSize() const override { return {124, 124}; }
  std::function<void(int mark)> picked;
};

// The marks that stand ready for a guild.
class ReadyMarks : public Rows<ListItem_Munpa_Mark> {
 public:
  ReadyMarks(View* owner, const char* name) : Rows(owner, name, {.perLine = 4, .row = {124, 124}}) {}
  void offer(std::function<void(int mark)> picked);  // once, when the window is built
  void pickFirst();
  static stMunpaSymbolInfo at(int mark);

 private:
  std::function<void(int mark)> picked_;
};
