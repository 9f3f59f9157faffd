// Whatever the server says and the player does, the client goes on. For longer attacks, each with its own chance:
//   ANYTHING_STEPS=1000000 ANYTHING_SEED=7 test_session --gtest_filter='*Anything*'
#include "core/HudHooks.h"
#include "engine/base/Random.h"
#include "engine/draw/Input.h"
#include "net/MessageTable.h"
#include "net/session/Notices.h"
#include "support/Field.h"

namespace {
int oneOf(size_t count) { return Random::below(int(count)); }

// Any message that can come in; `word` gives what stands in it, four bytes at a time.
void hear(const std::function<uint32_t()>& word) {
  size_t id = 0;
  while (net::messages[id].size == 0) id = size_t(oneOf(net::messages.size()));
  const size_t size = net::messages[id].size;
  std::vector<uint64_t> place(size / sizeof(uint64_t) + 1);
  char* const bytes = reinterpret_cast<char*>(place.data());
  for (size_t at = sizeof(SIOCPPacket); at < size; at += sizeof(uint32_t)) {
    const uint32_t one = word();
    std::memcpy(bytes + at, &one, std::min(size - at, sizeof one));
  }
  auto& message = *reinterpret_cast<SIOCPPacket*>(bytes);
  message.m_Header.wID[0] = uint16_t(id);
  message.m_Header.wID[1] = uint16_t(size);
  NetworkMain::on_recv(message);
}

// Nothing, small bytes, noise, or the largest and smallest numbers among few others.
void hearAnything() {
  const int kind = oneOf(4);
  hear([kind]() -> uint32_t {
    constexpr uint32_t least = 0x80000000, most = 0x7fffffff, all = 0xffffffff;
    if (kind == 3) return std::array{least, most, all, uint32_t(oneOf(12))}[size_t(oneOf(4))];
    uint32_t bytes = 0;
    for (int i = 0; i < 4; ++i) bytes = bytes << 8 | uint32_t(oneOf(std::array{1, 40, 256}[size_t(kind)]));
    return bytes;
  });
}

// Those who are there are meant more often than chance would have it.
void hearOfThoseWhoAreThere() {
  std::vector<uint32_t> people{Field::mine};
  FieldObjectManage::each<Clickable>([&](Clickable& one) { people.push_back(one.unique.value); });
  hear([&] { return oneOf(3) ? uint32_t(oneOf(12)) : people[size_t(oneOf(people.size()))]; });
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

int asked(const char* name, int otherwise) {
  const char* const value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

void attack(Client& client, int steps, const std::function<void()>& hear) {
  Random::seed(uint32_t(asked("ANYTHING_SEED", 1)));
  Log::echo(std::getenv("ANYTHING_LOG") != nullptr);
  const auto screens = UIManager::definedScreens();
  steps = asked("ANYTHING_STEPS", steps);
  for (int step = 0; step < steps; ++step) {
    GameMain::_UILock.fill(false);  // else soon nothing would open any more
    switch (oneOf(8)) {
      case 0: UIManager::UIOpen(screens[size_t(oneOf(screens.size()))], oneOf(4)); break;
      case 1: client.back(); break;
      case 2: Screen::resize(800 + oneOf(2000), 600 + oneOf(1000)); break;
      case 3: client.advance(0.1 * oneOf(10)); break;
      case 4:
      case 5: touchAnything(); break;
      default: hear(); break;
    }
    if (step % 1000 == 999) resetStates(Life::Character);
    client.frame();
  }
  Log::echo(true);
  EXPECT_TRUE(UIManager::instance);
}

TEST_F(Client, SurvivesAnythingInAnyOrder) { attack(*this, 10'000, hearAnything); }

// On a map with monsters and others; now and then the player comes to it anew.
TEST_F(Field, SurvivesAnythingOnAMap) {
  hud::UIInit_FirstTimeOnly();
  int heard = 0;
  attack(*this, 4'000, [&] {
    if (heard++ % 100 == 0) {
      enter({10, 10});
      for (uint32_t i = 0; i < 5; ++i) monster(FieldId(50 + i), 1001, {12 + int(i), 10});
      player(60, "돌쇠", {9, 9});
    }
    oneOf(3) ? hearOfThoseWhoAreThere() : hearAnything();
  });
}
}  // namespace
