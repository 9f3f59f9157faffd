#include "sandbox/game/Player.h"

#include "net/packets/Beasts.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/party/Companions.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
template <class Kept>
std::vector<Kept>& listOf() {  // filled by the features' files before the server starts
  static auto* all = new std::vector<Kept>;
  return *all;
}
std::map<uint16_t, OnRequest::Known>& known() {
  static auto* all = new std::map<uint16_t, OnRequest::Known>;
  return *all;
}
using Entry = std::pair<OnEntry::When, void (*)(Player& player)>;
using Deed = void (*)(Player& player, GoalType deed, int what, int count);
}  // namespace

OnRequest::OnRequest(uint16_t id, size_t size, Answer answer) {
  if (!known().emplace(id, Known{size, std::move(answer)}).second)
    throw Failure(fmt::format("the game server answers message {} twice", id));
}
const OnRequest::Known* OnRequest::find(uint16_t id) {
  const auto found = known().find(id);
  return found == known().end() ? nullptr : &found->second;
}

OnEntry::OnEntry(void (*call)(Player& player), When when) { listOf<Entry>().emplace_back(when, call); }
void OnEntry::tell(When when, Player& player) {
  for (const auto& [its, call] : listOf<Entry>())
    if (its == when) guarded("telling of an entry", [&, call = call] { call(player); });
}

OnDeed::OnDeed(void (*call)(Player& player, GoalType deed, int what, int count)) { listOf<Deed>().push_back(call); }
void did(Player& player, GoalType deed, int what, int count) {
  for (const Deed call : listOf<Deed>()) guarded("counting a deed", [&] { call(player, deed, what, count); });
}

Character* Player::current() { return account ? world->character(character) : nullptr; }
Character& Player::me() {
  if (Character* const mine = current()) return *mine;
  throw Failure("nobody plays on this line");
}
Person* Player::body() { return field ? field->find<Person>(character) : nullptr; }

void Player::enterMap(int map, Cell at) {
  leaveMap();
  Character& mine = me();
  mine.map = map;
  const Cell place = Ground::of(map).free(at);
  mine.x = place.x;
  mine.y = place.y;
  send(SP_MapLoad{.mapIndex = map, .position = packed(place)});
}

void Player::leaveMap() {
  if (!field) return;
  std::exchange(field, nullptr)->remove(character);
  sees.clear();
}

void Player::leaveWorld() {
  if (std::exchange(inWorld, false) && current()) {
    me().saved = world->time.stamp();
    me().fightsPlayers = false;
    OnEntry::tell(OnEntry::Leaves, *this);
  }
  leaveMap();
  character = 0;
}

void Player::after(double seconds, std::function<void(Player& player)> call) {
  world->time.after(seconds, [itsWorld = world, who = character, call = std::move(call)] {
    if (Player* const still = itsWorld->playerOf(who)) call(*still);
  });
}

// --- how characters look to others

Character& Person::who() const {
  if (Character* const its = field->world.character(unique)) return *its;
  throw Failure("somebody without a character");
}
bool Person::alive() const { return who().hp > 0; }

constexpr uint32_t goodTendency = 2;
PC_Info_New looksOf(const Character& who) {
  PC_Info_New looks;
  looks.name = who.name;
  looks.dwDetail = uint32_t(who.gender & 1) | uint32_t(who.camp) << 1 | uint32_t(who.job) << 5 | goodTendency << 25 |
                   uint32_t(who.siegeSide) << 30;
  looks.dwDetail2 = uint32_t(who.model);
  looks._Character_Info = {.currentHP = int(who.hp), .currentMP = int(who.mp)};
  looks.dwDetail |= (who.settings[0] >> 24 & 3) << 28;  // he shows himself in his own body, or without his beast
  looks.dwDetail3 = uint32_t(who.form.piece) << 16 | uint32_t(who.horseLooks ? who.horseLooks : who.tablet);
  const bool hidesAwakening = who.awakened & 1;
  looks.dwDetail4 = who.awakened && !hidesAwakening ? who.awakened : uint32_t(who.flag);
  looks._iDetail5 = who.mounted ? who.tablet : 0;
  looks._iDetail6 = uint32_t(who.beast.piece);
  if (who.guild) looks._Munpa_Info = *who.guild;
  return looks;
}

SP_Tendency tendencyOf(const Character& who) {
  return {.dwFieldUnique = who.unique, .tendency = goodTendency, .pkMode = who.fightsPlayers};
}

void Person::showTo(Player& player, bool anew) {
  constexpr uint32_t fadesIn = 1 << 4, dead = 1 << 17, ourSide = 3u << 30;
  const Character& its = who();
  const PC_Info_New looks = looksOf(its);
  const bool fightsWithUs = its.siegeSide && its.siegeSide == player.me().siegeSide;
  player.send(SP_Appear{.dwFieldUnique = unique,
                        ._PC_Info = looks,
                        ._position = packed(at),
                        ._detail = uint32_t(facing) | (anew ? fadesIn : 0) | (its.hp > 0 ? 0 : dead) |
                                   (fightsWithUs ? ourSide : 0),
                        ._detail3 = uint32_t(paceOf(its)),
                        ._AttakSpeed = attackSpeedOf(its)});
  if (its.fightsPlayers) player.send(tendencyOf(its));
  if (its.awakened && !its.flag) player.send(SP_HORSE_FLAG_APPEAR{._dwFieldUnique = unique});  // they share a word
  if (its.beast.piece && its.beast.looks && !looks.GetValue_Bit(PC_Info_New::NoShowPet))
    player.send(SP_SinSu_Appear_New{
        .dwOwnerFieldunique = unique, .iRealIndex = its.beast.piece, .iSkinIndex = its.beast.looks});
  if (its.form.piece && its.form.looks && !looks.GetValue_Bit(PC_Info_New::NoShowTransform))
    player.send(SP_SinSu_Appear{
        .dwOwnerFieldunique = unique, .iSinSuID = its.form.piece, .iType = 2, .i32AvatarSkinIndex = its.form.looks});
}
void Person::takeFrom(Player& player) {
  constexpr int fadesOut = 0x10;
  player.send(SP_DisAppear{.dwFieldUnique = unique, ._detail = fadesOut});
}

void Person::live() {
  World& world = field->world;
  if (Companion* const its = companion(world, unique)) return accompany(*this, *its);
  Player* const player = world.playerOf(unique);
  if (!player || world.time.now() < restsAt) return;
  restsAt = world.time.now() + 3;
  const Character& me = player->me();  // what nature does
  heal(*player, maxHp(me) / 50 + optionOf(me, Item_Option::ITO_ADD_HP_NATURAL_RECOVERY),
       maxMp(me) / 30 + optionOf(me, Item_Option::ITO_ADD_MP_NATURAL_RECOVERY));
}

}  // namespace sandbox
