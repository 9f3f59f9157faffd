// Plays a newcomer's way through the game, without a window.
#include <iostream>

#include "devtools/AskedPainter.h"
#include "sandbox/walk/NewDevice.h"
#include "sandbox/walk/Walk.h"

int main(int argc, char** argv) {
  int width = 1600, height = 900;
  if (argc < 2 || argc > 4 || (argc > 2 && std::sscanf(argv[2], "%dx%d", &width, &height) != 2)) {
    std::cerr << "walk PICTURES [WIDTHxHEIGHT [LUCK]]\n";
    return 2;
  }
  NewDevice device(std::make_unique<AskedPainter>(width, height), argc > 3 ? unsigned(std::atoi(argv[3])) : 1);
  return Walk([&] { device.frame(); }, OneClock::frameLength, {.pictures = argv[1]}).play(Walk::wholeWay);
}
