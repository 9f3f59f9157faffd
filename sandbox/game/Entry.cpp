// The own character's way onto a map, and what a newcomer has.
#include "sandbox/game/Entry.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "net/packets/Settings.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/awakening/Awakening.h"
#include "sandbox/game/books/MonsterBook.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/zodiac/Stones.h"

namespace sandbox {

void equip(World& world, Character& who) {
  if (std::exchange(who.equipped, true)) return;
  const auto put = [&](int item, int count = 1) { return stow(world, who, item, count).back().unique; };
  const auto wear = [&](int item) { who.worn[0][size_t(itemKind(item)->place)] = put(item); };
  wear(201);
  const uint64_t potions = put(301, 20);
  constexpr std::pair<int, int> things[] = {{303, 10}, {401, 3},  {801, 5},   {501, 5},   {502, 5},    {601, 10},
                                            {618, 40}, {717, 10}, {701, 1},   {702, 3},   {202, 1},    {403, 1},
                                            {407, 2},  {409, 1},  {111, 1},   {211, 2},   {251, 1},    {252, 1},
                                            {508, 5},  {515, 3},  {5001, 50}, {5002, 20}, {5003, 500}, {5004, 100}};
  for (const auto& [item, count] : things)
    for (int left = count; left > 0; left -= itemKind(item)->stack) put(item, std::min(left, itemKind(item)->stack));
  for (Item& item : who.bag)
    if (item.index == 111) item.reinforcement = 7;

  Character kept;  // what the storage holds: one of each special kind
  kept.bagSlots = who.storageSlots;
  for (const int item : {601, 404, 405, 406, 408, 503, 504, 505, 506, 507, 508,  509, 510,
                         511, 521, 531, 541, 704, 711, 716, 721, 722, 723, 9503, 313})
    stow(world, kept, item, itemKind(item)->stack > 5 ? 5 : 1);
  stow(world, kept, 301, 50);
  who.storage = std::move(kept.bag);

  who.skills[who.job] = {};
  who.skills[101] = {};
  who.quickSlots[0][0] = {.kind = 1, .index = 301, .item = potions};
  constexpr int healer = 5;  // his first skill would spend all his mana on the healthy, in the town too
  who.quickSlots[0][1] = {.kind = 2, .index = who.job, .automatic = who.job != healer};
  who.potions = {301, 303};
  who.freePoints = who.freeSkillPoints = 5;
  who.skillExp = 1000;
  who.rubies = 3000;
  who.silver = 1000;
  who.tablet = 1;
  constexpr uint32_t drinks = 1 << 3 | 50 << 4 | 1 << 11 | 30 << 12;  // by himself, when half of the health is gone
  // First who attacks him, then what his quest is about; each kind has its own place above its switch.
  constexpr uint32_t hunts = 1 << 4 | 1 << 5 | 1 << 12 | 2 << 13 | 3 << 21 | 4 << 17 | 5 << 9;
  constexpr uint32_t finds = 1 << 3 | 0xF << 4 | 1 << 9 | 7 << 10 | 1 << 13 | 0xF << 14;  // all but peaceful players
  constexpr uint32_t picksUp = 0x3F20;  // of all kinds, before he turns to the next monster
  constexpr uint32_t hears = 0x5F;  // of letters, sales, friends, guild members, foes and danger
  // System messages, village buffs, bars and stick; taps on the ground; all sounds and the picture at their best,
  // camera shake, 60 frames.
  who.settings = {0xB8400000 | drinks, finds, 1 << 24 | hunts, picksUp, hears, 0x02C9C9C9, 0, 0x0001C9C9};
  who.hp = maxHp(who);
  who.mp = maxMp(who);
}

namespace {
SP_MyCharacterInfo_New everythingOf(Player& player) {
  const Character& me = player.me();
  SP_MyCharacterInfo_New all;
  all.dwFieldUnique = me.unique;
  all.dwCharacterUnique = me.unique;
  all.expPoint = me.exp;
  for (size_t i = 0; i < std::min(me.bag.size(), all.ItemLiveData.size()); ++i) all.ItemLiveData[i] = packed(me.bag[i]);
  for (size_t i = 0; i < std::min(me.storage.size(), all.ItemWarehouseData.size()); ++i)
    all.ItemWarehouseData[i] = packed(me.storage[i]);
  size_t stones = 0;
  for (const auto& [stone, count] : cardsOf(player).held[Card::Stone])
    if (count > 0 && stones < all.ZodiacStone.size()) all.ZodiacStone[stones++] = {stone, count};
  fillStones(player, all);
  fillMonsterBook(player, all);
  all.InvenCnt = me.bagSlots;
  all.WherehoureCnt = me.storageSlots;
  for (size_t set = 0; set < me.worn.size(); ++set)
    std::copy_n(me.worn[set].begin(), Character::places, all.u64ItemUnique.begin() + set * Character::places);
  all.applyingItemSet = me.wornSet;
  all.i32PresetCount = me.openSets;
  all.i32LastSuho = me.beast.last;
  all.i32LastTransform = me.form.last;
  all.balanceInfo = balanceOf(me);
  all.money = me.money;
  all.mileage = me.mileage;
  all.level = me.level;
  all._PC_Info = looksOf(me);
  all.myQuickSlot = packedSlots(me);
  size_t place = 0;
  for (const auto& [index, skill] : me.skills)
    if (place < all.Skills.size())
      all.Skills[place++] = {.iSkillDetail = uint32_t(index) | uint32_t(skill.level) << 16,
                             .i32Proficiency = skill.practice,
                             .iSkillExp = skill.exp};
  all.iPosionQuick = {{me.potions[0], me.potions[1]}};
  all.dwServerTimeStamp = player.world->time.stamp();
  all.iGroupServerID = player.channel;
  all._bHorseFlag = me.flag;
  return all;
}

const OnEntry purse(+[](Player& player) {
  player.send(SP_Ruby{.iRuby = player.me().rubies});
  player.send(SP_Silver{.iSilver = player.me().silver});
});
const OnEntry settings(
    +[](Player& player) {
      SP_Setting all;
      std::copy(player.me().settings.begin(), player.me().settings.end(), all.dwSettings.begin());
      player.send(all);
    },
    OnEntry::First);
const OnRequest changed(+[](Player& player, const CP_Setting& asked) {
  constexpr uint32_t hides = 3 << 24;  // his other body, and his beast
  const bool looksNew = (player.me().settings[0] ^ asked.dwSettings[0]) & hides;
  std::copy(asked.dwSettings.begin(), asked.dwSettings.end(), player.me().settings.begin());
  player.send(SP_Setting{.dwSettings = asked.dwSettings});
  if (player.me().awakened) showAwakened(player);  // or hide what he doesn't want to see
  Person* const body = looksNew ? player.body() : nullptr;
  for (Player* const one : body ? player.field->watching(*body) : std::vector<Player*>{})
    if (one != &player) body->takeFrom(*one), body->showTo(*one, false);
});

const OnRequest mapStands(+[](Player& player, const CP_MapLoad_End&) {
  Character& me = player.me();
  player.leaveMap();
  const bool first = !std::exchange(player.inWorld, true), rises = me.hp <= 0;
  if (rises) me.hp = maxHp(me);  // whatever became of him elsewhere
  if (first) {
    me.wornSet = me.preset;  // he is told of one number for both
    OnEntry::tell(OnEntry::First, player);
    player.send(everythingOf(player));
  }
  Field& field = player.world->field(player.channel, me.map);
  auto body = std::make_unique<Person>(me.unique);
  body->at = field.free({me.x, me.y});
  me.x = body->at.x;
  me.y = body->at.y;
  player.send(SP_MyAppear{._mapIndex = me.map,
                          ._position = packed(body->at),
                          ._worldTeam = meetsOtherServers(me.map),
                          ._i32Detail3 = me.mounted ? me.tablet : 0});
  if (rises) player.send(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = int(me.hp), .iCurMP = int(me.mp)});
  field.add(std::move(body));
  player.field = &field;
  field.look(player);
  if (first) OnEntry::tell(OnEntry::OnMap, player);
  did(player, GoalType::Move, me.map);
});
}  // namespace
}  // namespace sandbox
