#include "sandbox/game/World.h"

#include "sandbox/game/Beasts.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {

World::World() = default;
World::~World() = default;

Character* World::character(Number unique) {
  if (!unique) return nullptr;
  for (auto& [user, account] : accounts)
    for (auto& [channel, characters] : account.characters)
      for (Character& one : characters)
        if (one.unique == unique) return &one;
  Companion* const its = companion(*this, unique);
  return its ? &its->who : nullptr;
}

Character* World::named(const std::string& name) {
  for (auto& [user, account] : accounts)
    for (auto& [channel, characters] : account.characters)
      for (Character& one : characters)
        if (one.name == name) return &one;
  for (const auto& one : companions)
    if (one->who.name == name) return &one->who;
  return nullptr;
}

std::vector<Character*> World::characters() {
  std::vector<Character*> all;
  for (auto& [user, account] : accounts)
    for (auto& [channel, characters] : account.characters)
      for (Character& one : characters) all.push_back(&one);
  return all;
}

Player* World::playerWith(const std::string& session) {
  const size_t user = session.rfind('/');  // as Session.cpp writes it
  const auto account = accounts.find(user == session.npos ? session : session.substr(user + 1));
  return account == accounts.end() ? nullptr : playerOf(account->second.inWorld);
}
Player* World::playerOf(Number character) {
  for (Player* player : players)
    if (character && player->character == character) return player;
  return nullptr;
}

Field& World::field(int channel, int map) {
  std::unique_ptr<Field>& field = fields_[{channel, map}];
  if (!field) {
    field = std::make_unique<Field>(*this, channel, map);
    populate(*field);
    settle(*field);
  }
  return *field;
}

}  // namespace sandbox
