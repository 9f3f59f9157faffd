// Plays one evening, without a window.
#include <iostream>
#include <sstream>

#include "devtools/AskedPainter.h"
#include "engine/base/Log.h"
#include "sandbox/evening/Evening.h"
#include "sandbox/evening/Machine.h"
#include "sandbox/evening/Phone.h"
#include "sandbox/walk/Walk.h"

int main(int count, char** words) {
  if (count < 2 || count > 5) {
    std::cerr << "evening NUMBER [MINUTES [FOLDER FOR PICTURES [THE ONLY WAY THAT HE TAKES]]]\n";
    return 2;
  }
  const int luck = std::atoi(words[1]);
  const double minutes = count > 2 ? std::atof(words[2]) : 30;
  Log::echo(false);
  constexpr std::time_t someDay = 1'800'000'000, day = 24 * 60 * 60;  // another weekday each time
  constexpr double hours[] = {0, 11.9, 16.9};  // after the morning: soon it is midnight, or the hour when days begin
  NewDevice device(std::make_unique<AskedPainter>(1600, 900), unsigned(luck), someDay + luck % 1000 * day,
                   hours[luck % 3]);
  const char* const name = luck % 4 == 2 ? "구름위를걷는늙은검객의하나뿐인막내제자들" : "협객";  // as long as can be
  std::ostringstream steps;  // of his way into the game: told only when he doesn't get there
  std::streambuf* const output = std::cout.rdbuf(steps.rdbuf());
  Walk walk([&] { device.frame(); }, OneClock::frameLength, {.name = name, .job = 1 + luck % 5});
  const int failed = walk.play({&Walk::arrive, &Walk::begin});
  std::cout.rdbuf(output);
  if (failed) return std::cout << steps.str(), failed;
  machine::start();
  phone::start();
  return Evening(device, unsigned(luck), count > 3 ? fmt::format("{}/{}", words[3], luck) : "")
      .play(minutes, count > 4 ? words[4] : "");
}
