// Hours of automatic hunting, as players leave their phones at night: what falls in each hour, and what memory grows by.
// Both should stay as they are in the first.
#include <fstream>
#include <iostream>

#include "features/chat/UICon_Chat.h"
#include "login/Login.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "world/auto/AutoPlay.h"
#include "world/objects/FieldObjectManage.h"

namespace {
struct Hunter : Login {
  void TestBody() override {}
  OneClock clock{server};
};

long ownMegabytes() {
  std::ifstream status("/proc/self/status");
  for (std::string name; status >> name;)
    if (long kilobytes = 0; name == "RssAnon:" && status >> kilobytes) return kilobytes / 1024;
  return 0;
}
}  // namespace

int main() {
  Log::echo(false);
  Hunter player;
  const auto frame = [&] { player.clock.frame(); };
  const std::vector<Walk::Part> way{&Walk::arrive, &Walk::begin, &Walk::village, &Walk::mountain};
  if (Walk(frame, OneClock::frameLength, {}).play(way) != 0) return 1;
  for (const char* order : {"/GM 레벨 40", "/GM 무적"}) chat::operatorCommand(order);

  int fallen = 0;
  FieldObjectManage::died.add([&](const Clickable& who) { fallen += !who.isMine(); });
  AutoPlay::StartAutoPlay();
  for (int hour = 1; hour <= 4; ++hour) {
    const int fallenBefore = fallen;
    const long before = ownMegabytes();
    for (double time = 0; time < 3600; time += OneClock::frameLength) frame();
    std::cout << fmt::format("hour {}: {} fell, {} MB more, {} MB in all\n", hour, fallen - fallenBefore,
                             ownMegabytes() - before, ownMegabytes())
              << std::flush;
  }
}
