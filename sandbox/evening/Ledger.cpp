#include "sandbox/evening/Ledger.h"

#include "net/MessageTable.h"
#include "net/packets/Session.h"
#include "sandbox/game/Player.h"

namespace {
std::string goodsOf(const sandbox::Character& who) {
  std::string all = fmt::format("{} {} {} {}", who.mainQuest, who.freePoints, who.wornSet, fmt::ptr(who.guild.get()));
  for (const auto* items : {&who.bag, &who.storage})
    for (const sandbox::Item& one : *items) all += fmt::format(" {}x{}+{}", one.unique, one.count, one.reinforcement);
  for (const auto& worn : who.worn)
    for (const uint64_t one : worn) all += fmt::format(" {}", one);
  for (const auto& [index, skill] : who.skills) all += fmt::format(" {}:{}", index, skill.level);
  return all;
}
}  // namespace

Ledger::Ledger(GameServer& game) : game_(game) {
  game_.watch([this](sandbox::Player& player, const SIOCPPacket& request, size_t size, bool after) {
    note(player, request, size, after);
  });
}
Ledger::~Ledger() {
  game_.watch([](auto&&...) {});
}
std::vector<Asked> Ledger::news() {
  const std::lock_guard guard(lock_);
  return std::exchange(news_, {});
}

void Ledger::note(sandbox::Player& player, const SIOCPPacket& request, size_t size, bool after) {
  const uint16_t id = request.m_Header.wID[0];
  const sandbox::Character* const who = player.current();
  if (!after) who_ = 0;
  if (id == PROTOCOL::CM_PING || !who) return;
  if (!after) {
    who_ = who->unique.value, coins_ = who->money, diamonds_ = who->rubies, silver_ = who->silver,
    before_ = goodsOf(*who), grown_ = who->grown;
    return;
  }
  if (who->unique.value != who_) return;  // he has come as another one
  const std::lock_guard guard(lock_);
  news_.push_back({.request = id,
                   .name = net::messages[size_t(id) + 1].name,
                   .content = {reinterpret_cast<const char*>(&request + 1), size - sizeof request},
                   .coins = coins_ - who->money,
                   .diamonds = diamonds_ - who->rubies,
                   .silver = silver_ - who->silver,
                   .changed = before_ != goodsOf(*who),
                   .grows = grown_ != who->grown});
}
