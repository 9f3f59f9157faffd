#pragma once
#include "engine/draw/Painter.h"

// How a desktop's window fills the display, its size and its pace are the device's, not the character's.
namespace display {
struct Size {
  int width = 0, height = 0;
  const char* ratio = "";
  std::string text() const;  // "1920 X 1080 ( 16 : 9 )"
};
Size whole();               // the display's own
std::vector<Size> sizes();  // that fit on the display, the largest first; never none
size_t chosen();            // of them
void choose(size_t size);
void put(Painter::Window how);
bool keepsPace();
void keepPace(bool keeps);
void restore();  // as the player left it
}  // namespace display
