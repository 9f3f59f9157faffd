// A recorded fight: what the server said and when. Played again, it brings the same blows, numbers and deaths.
#include <regex>

#include "engine/base/Random.h"
#include "net/packets/Combat.h"
#include "support/Field.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"

namespace {
struct Replay : Field {
  struct Message {
    double at;  // seconds since the fight began
    std::function<void()> comes;
  };
  template <class P>
  Message says(double at, P packet) {
    return {at, [this, packet] {
              P copy = packet;
              copy.m_Header.wID[1] = sizeof copy;
              NetworkMain::on_recv(copy);
            }};
  }
  // `hits`: what each does; 0 misses.
  Message blow(double at, FieldId who, FieldId whom, int hp, std::vector<uint32_t> hits, int critical = 0) {
    SP_Attack attack{.dwFieldUnique = who, .dwFieldUnique_Target = whom, ._result = uint32_t(hp) << 4};
    attack._position = NetworkMain::CombineXY(12, 10);
    for (size_t i = 0; i < hits.size(); ++i) attack._ui32Damage[i] = hits[i];
    attack._i32AttackCount = uint8_t(hits.size() << 4 | hits.size());
    attack.Critical = uint8_t(critical);
    return says(at, attack);
  }

  // A line for each thing that the player sees happen.
  std::string play(const std::vector<Message>& messages) {
    Random::seed(7);
    enter({10, 10});
    monster(50, 1001, {12, 10});
    monster(51, 1001, {10, 12});
    player(60, "갑순이", {12, 12});
    story_.clear();
    size_t next = 0;
    for (int tick = 0; tick < 250; ++tick) {
      for (; next < messages.size() && messages[next].at <= tick * 0.02 + 0.001; ++next) messages[next].comes();
      frame();
      look(tick);
    }
    return story_;
  }

 private:
  void look(int tick) {
    const auto tell = [&](const std::string& what) { story_ += fmt::format("{:.1f} {}\n", tick * 0.02, what); };
    for (const FieldId unique : {FieldId(50), FieldId(51)}) {
      const auto* dog = FieldObjectManage::as<NPC>(unique);
      const std::string now = !dog ? "gone" : dog->isAlive() ? fmt::format("{}%", dog->hp()) : "dead";
      if (std::exchange(known_[unique], now) != now) tell(fmt::format("{} {}", unique, now));
    }
    const Ref<SceneObject> layer = UIManager::headUpLayer();
    std::map<const SceneObject*, std::string> numbers;
    for (const auto& object : layer->children()) {
      if (!object->activeSelf() || object->name.find("Report") == std::string::npos) continue;
      std::string& text = numbers[&*object];
      for (const auto& letter : object->children())
        if (letter->activeSelf())
          text += letter->control->spriteName.empty()
                      ? "miss"
                      : letter->control->spriteName.substr(letter->control->spriteName.rfind('_') + 1);
      if (!shown_.count(&*object)) tell((object->name.find("Critical") == std::string::npos ? "" : "critical ") + text);
    }
    shown_ = std::move(numbers);
  }
  std::string story_;
  std::map<FieldId, std::string> known_;
  std::map<const SceneObject*, std::string> shown_;
};

TEST_F(Replay, ARecordedFightIsTheSameEachTime) {
  const std::vector<Message> fight{
      blow(0.0, mine, 50, 40, {30, 0, 30}), blow(0.1, 51, mine, 95, {12}),
      blow(1.0, 60, 51, 50, {50}),          blow(1.2, 51, mine, 90, {0}),
      blow(3.0, mine, 50, 0, {77}, 1),      says(3.0, SP_Die{.dwFieldUnique_kill = mine, .dwFieldUnique_die = 50}),
      blow(3.2, mine, 50, 0, {5}),  // too late: it lies already
  };
  const std::string first = play(fight);
  EXPECT_EQ(play(fight), first);
  EXPECT_EQ(std::regex_replace(first, std::regex("(^|\n)[0-9.]+ "), "$1"),
            "50 70%\n51 100%\n"
            "30\n12\n"
            "51 50%\nmiss\nmiss\n"
            "50 40%\n30\n"
            "50 dead\ncritical 77\n");
}
}  // namespace
