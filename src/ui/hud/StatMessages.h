#pragma once
#include "ui/hud/HudPanel.h"

// Changes of the player's stats, one short line after the other.
class StatMessage_Management : public HudPanel {
 public:
  Widgets StatLine{this, "StatLine", 8};  // more than ever show at once
  struct Line {
    std::string Msg;
    int change = 0;  // its sound goes up or down with it
  };
  void AddList(const std::vector<Line>& lines);  // in place of those that still show or are still to come
  static void PlayStatChangeSound(int change);

 private:
  void put(const Line& line);
  size_t next_ = 0;
};

namespace BaseScreenUI {
// On the main screen, over the player's character, or from it, as the game's options say.
void tellStatChanges(const std::vector<StatMessage_Management::Line>& lines);
}  // namespace BaseScreenUI
