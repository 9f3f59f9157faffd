// Whatever the server says and the player does, the client goes on.
#include "engine/base/Random.h"
#include "engine/draw/Input.h"
#include "net/MessageTable.h"
#include "support/Client.h"

namespace {
int oneOf(size_t count) { return Random::below(int(count)); }

// Any message that can come in, filled with nothing, with small numbers, or with noise.
void hearAnything() {
  size_t id = 0;
  while (net::messages[id].size == 0) id = size_t(oneOf(net::messages.size()));
  const size_t size = net::messages[id].size;
  std::vector<uint64_t> place(size / sizeof(uint64_t) + 1);
  char* bytes = reinterpret_cast<char*>(place.data());
  const int most = std::array{1, 40, 256}[size_t(oneOf(3))];
  for (size_t i = 0; i < size; ++i) bytes[i] = char(oneOf(size_t(most)));
  auto& message = *reinterpret_cast<SIOCPPacket*>(bytes);
  message.m_Header.wID[0] = uint16_t(id);
  message.m_Header.wID[1] = uint16_t(size);
  NetworkMain::on_recv(message);
}

void touchAnything() {
  const std::vector<Control*> all = Scenes::all<Control>(false);
  if (all.empty()) return;
  const Vec2 at = all[size_t(oneOf(all.size()))]->object().screenRect().center();
  Pointer::down(0, at);
  const Vec2 then = oneOf(4) ? at : at + Vec2{float(oneOf(400)) - 200, float(oneOf(400)) - 200};
  Pointer::move(0, then);
  Pointer::up(0, then);
  if (TextEntry::current()) Input::feed({.kind = InputKind::Text, .text = oneOf(2) ? "12" : "가나"});
}

TEST_F(Client, SurvivesAnythingInAnyOrder) {
  Log::echo(false);
  const auto screens = UIManager::definedScreens();
  for (int step = 0; step < 10'000; ++step) {
    switch (oneOf(8)) {
      case 0: UIManager::UIOpen(screens[size_t(oneOf(screens.size()))], oneOf(4)); break;
      case 1: back(); break;
      case 2: Screen::resize(800 + oneOf(2000), 600 + oneOf(1000)); break;
      case 3: advance(0.1 * oneOf(10)); break;
      case 4:
      case 5: touchAnything(); break;
      default: hearAnything(); break;
    }
    if (step % 1000 == 999) resetStates(Life::Character);
    frame();
  }
  Log::echo(true);
  EXPECT_TRUE(UIManager::instance);
}
}  // namespace
