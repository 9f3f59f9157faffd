#include "sandbox/game/Field.h"

#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Player.h"

namespace sandbox {

Field::Field(World& itsWorld, int itsChannel, int itsMap)
    : world(itsWorld),
      channel(itsChannel),
      map(itsMap),
      sight(isSeenFromAfar(itsMap) ? 48 : 16),
      ground(Ground::of(itsMap)) {}

std::vector<Player*> Field::players() const {
  std::vector<Player*> here;
  for (Player* player : world.players)
    if (player->field == this) here.push_back(player);
  return here;
}

std::vector<Player*> Field::watching(const Thing& thing) const {
  std::vector<Player*> all = players();
  std::erase_if(all,
                [&](Player* player) { return player->character != thing.unique && !player->sees.count(thing.unique); });
  return all;
}

Thing& Field::add(std::unique_ptr<Thing> added, bool anew) {
  Thing& thing = *added;
  thing.field = this;
  if (!thing.unique) thing.unique = world.nextUnique();
  things_[thing.unique] = std::move(added);
  if (Person* person = dynamic_cast<Person*>(&thing)) people_.push_back(person);
  for (Player* player : players())
    if (player->character != thing.unique && inSight(player->body()->at, thing.at, sight) &&
        player->sees.insert(thing.unique).second)
      thing.showTo(*player, anew);
  return thing;
}

void Field::remove(Number unique) {
  const auto found = things_.find(unique);
  if (found == things_.end()) return;
  const std::shared_ptr<Thing> thing = found->second;
  for (Player* player : players())
    if (player->sees.erase(unique)) thing->takeFrom(*player);
  forget(unique);
}

void Field::forget(Number unique) {
  for (Player* player : players()) player->sees.erase(unique);
  std::erase_if(people_, [&](const Person* one) { return one->unique == unique; });
  things_.erase(unique);
}

void Field::move(Thing& thing, Cell to, const std::function<void(Player& player)>& tell) {
  thing.facing = directionTo(thing.at, to);
  thing.at = to;
  for (Player* player : players()) {
    if (player->character == thing.unique) continue;
    const bool near = inSight(player->body()->at, to, sight);
    if (player->sees.count(thing.unique)) {
      tell(*player);  // also the step that leads out of his sight: his client drops it there
      if (!near) player->sees.erase(thing.unique);
    } else if (near) {
      player->sees.insert(thing.unique);
      thing.showTo(*player, false);
    }
  }
}

void Field::look(Player& player) {
  const Cell here = player.body()->at;
  std::erase_if(player.sees, [&](Number unique) {
    const Thing* thing = find(unique);
    return !thing || !inSight(here, thing->at, sight);
  });
  for (const auto& [unique, thing] : things_)
    if (unique != player.character && inSight(here, thing->at, sight) && player.sees.insert(unique).second)
      thing->showTo(player, false);
  if (!std::exchange(awake_, true)) pulseOnce();
}

bool Field::occupied(Cell at) const {
  return std::any_of(things_.begin(), things_.end(), [&](const auto& one) {
    return (one.second->at == at && one.second->inTheWay()) || one.second->bars(at);
  });
}

bool Field::barred(Cell at) const {
  return std::any_of(things_.begin(), things_.end(), [&](const auto& one) { return one.second->bars(at); });
}

Cell Field::stepPast(Cell at, Cell to) const {
  const Cell next = ground.step(at, to);
  if (next == at || !occupied(next)) return next;
  for (int x = at.x - 1; x <= at.x + 1; ++x)
    for (int y = at.y - 1; y <= at.y + 1; ++y)
      if (const Cell side{x, y}; distance(side, next) == 1 && !ground.blocked(side) && !occupied(side)) return side;
  return at;
}

void Field::pulseOnce() {
  if (players().empty()) {
    awake_ = false;  // until somebody comes
    return;
  }
  std::vector<std::shared_ptr<Thing>> now;  // what they do may take some of them away
  for (const auto& [unique, thing] : things_) now.push_back(thing);
  for (const std::shared_ptr<Thing>& thing : now)
    if (find(thing->unique) == thing.get()) thing->live();
  world.time.after(pulse, [this] { pulseOnce(); });
}

}  // namespace sandbox
