// Open maps where bosses come back, and the dungeons of castles.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Castles.h"
#include "net/packets/Dungeons.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
// --- boss areas

struct Ticket {
  bool held = false;
  double readyAt = 0;
};
struct Spot {         // one local of the area; its bosses follow one another
  int boss = 0;       // its place among them
  double backAt = 0;  // when the next one comes; 0: this one stands there
  std::string killer;
};
struct Spots {
  std::map<int, Spot> all;
};
std::vector<const SampleRow*> bossesAt(int local) {  // 0: where players arrive
  std::vector<const SampleRow*> all;
  for (const SampleRow& row : rowsOf("BossContents_Info"))
    if (row.number("group") == 1 && row.number("local") == local) all.push_back(&row);
  return all;
}
Cell placeOf(int local) {
  const std::vector<int> place = numbers(*bossesAt(local).front(), "place");
  return {place.at(0), place.at(1)};
}
int nextAt(World& world, int local) {
  return (world.own.of<Spots>().all[local].boss + 1) % int(bossesAt(local).size());
}

void tellSpot(Player& player, int local) {
  const Spot& spot = player.world->own.of<Spots>().all[local];
  const double left = std::max(0.0, spot.backAt - player.world->time.now());
  BossAreaInfo info{.i32GroupIndex = 1,
                    .i32LocalIndex = local,
                    .i32State_ArrayNum = spot.boss,
                    .i32Next_ArrayNum = nextAt(*player.world, local),
                    .i32RegenTime = uint32_t(left * 1000)};
  info.charName = spot.killer;
  player.send(SP_BOSSAREA_BOSSDATA{.bossAreaInfo = info});
}
void tellTicket(Player& player, int type, int result = Fine) {
  const Ticket& ticket = player.me().own.of<Ticket>();
  const double left = std::max(0.0, ticket.readyAt - player.world->time.now());
  player.send(SP_BossArea{
      ._i32Result = result, ._i32Type = type, ._i32Data1 = ticket.held, ._ui32Remaintime = uint32_t(left * 1000)});
}
void fell(World& world, int local, const std::string& killer) {
  constexpr double away = 20;
  Spot& spot = world.own.of<Spots>().all[local];
  spot.backAt = world.time.now() + away;
  spot.killer = killer;
  world.time.after(away, [&world, local] { world.own.of<Spots>().all[local] = {.boss = nextAt(world, local)}; });
}

// Who stands at this one; nobody: he has fallen, or hasn't come yet.
const Beast* standing(const Field& field, int local) {
  for (const Beast* const one : field.all<Beast>())
    if (one->hp > 0 && distance(one->home, placeOf(local)) < 4) return one;
  return nullptr;
}
// Each stands where the map shows him.
void stand(Player& player, Visit& visit) {
  ++visit.number;  // it is called anew for all who are still to come
  for (int local = 1; !bossesAt(local).empty(); ++local) {
    const Spot& spot = player.world->own.of<Spots>().all[local];
    const double left = spot.backAt - player.world->time.now();
    if (left > 0)
      during(player, left, stand);
    else if (!standing(*player.field, local))
      placeBoss(player, bossesAt(local)[size_t(spot.boss)]->number("boss"), player.field->free(placeOf(local)));
    tellSpot(player, local);
  }
}
constexpr Visit::Rules area{
    .arrives =
        [](Player& player, Visit& visit) {
          fillDungeon(player, 0);
          stand(player, visit);
        },
    .kills =
        [](Player& player, Visit& visit, int) {
          World& world = *player.world;
          for (int local = 1; !bossesAt(local).empty(); ++local)
            if (world.own.of<Spots>().all[local].backAt <= world.time.now() && !standing(*player.field, local))
              fell(world, local, player.me().name);
          for (Player* const one : player.field->players())
            if (visitOf(*one).rules == visit.rules) stand(*one, visitOf(*one));
        },
    .leaves = nullptr,
    .refills = false};

const OnRequest bossArea(+[](Player& player, const CP_BossArea& asked) {
  constexpr int price = 1000;
  constexpr double waits = 10;
  Ticket& ticket = player.me().own.of<Ticket>();
  switch (asked._i32Type) {
    case CP_BossArea::AreaGroupDataRequest:
      if (player.world->own.of<Spots>().all.empty()) fell(*player.world, 2, "흑풍");
      for (int local = 1; !bossesAt(local).empty(); ++local) tellSpot(player, local);
      return;
    case CP_BossArea::Buy_Ticket_Request: {
      const bool can = !ticket.held && pay(player, 0, price);
      if (can) ticket = {true, player.world->time.now() + waits};
      return tellTicket(player, asked._i32Type, can ? Fine : NoMoney);
    }
    case CP_BossArea::EnterRequest: {
      const bool may = ticket.held && player.world->time.now() >= ticket.readyAt && !visitOf(player).rules;
      if (may) ticket.held = false;
      tellTicket(player, asked._i32Type, may ? Fine : NotNow);
      if (may) enter(player, {.rules = &area, .map = bossesAt(0).front()->number("boss")});
      return;
    }
    case CP_BossArea::OutRequest: tellTicket(player, asked._i32Type); return leave(player);
    default: tellTicket(player, asked._i32Type);
  }
});

// --- of castles

struct Opened {
  std::map<int, double> until;
  int openings = 1;
};
double leftOf(Player& player, int dungeon) {
  const auto& until = player.world->own.of<Opened>().until;
  const auto found = until.find(dungeon);
  return found == until.end() ? 0 : std::max(0.0, found->second - player.world->time.now());
}
const SampleRow* castleRow(int dungeon, int floor) {
  for (const SampleRow& row : rowsOf("CastleDungeonInfo"))
    if (row.number("index") == dungeon && row.number("floor") == floor) return &row;
  return nullptr;
}
constexpr Visit::Rules castle{
    .arrives =
        [](Player& player, Visit& visit) {
          if (!comesBackToOthers(player, visit)) fillDungeon(player, 8);
          visit.stage = 1;
          player.send(SP_MUNPA_CASTLERAID_DUNGEON_TIME{._ui32DungeonTimeSec = uint32_t(leftOf(player, visit.dungeon))});
          during(player, leftOf(player, visit.dungeon), [](Player& late, Visit&) { leave(late); });
        },
    .kills = nullptr,
    .leaves = nullptr};

const OnRequest castleInfo(+[](Player& player, const CP_MUNPA_CASTLE_RAID_DUNGEON_INFO& asked) {
  constexpr int closed = 1, open = 2, allowed = 1;
  const double left = leftOf(player, asked.i32DungeonIndex);
  player.send(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO{.i32DungeonIndex = asked.i32DungeonIndex,
                                                ._i32OpenCount = player.world->own.of<Opened>().openings,
                                                ._i32ButtonType = left > 0 ? open : closed,
                                                ._ui32DungeonTimeSec = uint32_t(left),
                                                ._i32OpenType = allowed});
});
const OnRequest castleOpen(+[](Player& player, const CP_MUNPA_CASTLE_RAID_DUNGEON_START& asked) {
  Opened& opened = player.world->own.of<Opened>();
  const SampleRow* const row = castleRow(asked.i32DungeonIndex, 1);
  const bool may = row && leads(player) && opened.openings > 0 && leftOf(player, asked.i32DungeonIndex) <= 0;
  if (may) --opened.openings, opened.until[asked.i32DungeonIndex] = player.world->time.now() + row->number("time");
  player.send(
      SP_MUNPA_CASTLE_RAID_DUNGEON_START{.i32Reuslt = may ? Fine : NotNow, .i32DungeonIndex = asked.i32DungeonIndex});
});
const OnRequest castleEnter(+[](Player& player, const CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& asked) {
  constexpr int out = 1;
  const SampleRow* const row = castleRow(asked.i32DungeonIndex, asked.i32DungeonFloor);
  const int result = asked.i32Type == out                                                          ? Fine
                     : !row || visitOf(player).rules || leftOf(player, asked.i32DungeonIndex) <= 0 ? NotNow
                     : player.me().level < row->number("level")                                    ? LowLevel
                                                                                                   : Fine;
  player.send(SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER{.i32Reuslt = result,
                                                 .i32DungeonIndex = asked.i32DungeonIndex,
                                                 .i32DungeonFloor = asked.i32DungeonFloor,
                                                 .i32Type = asked.i32Type});
  if (result) return;
  if (asked.i32Type == out) return leave(player);
  enter(
      player,
      {.rules = &castle, .map = row->number("map"), .dungeon = asked.i32DungeonIndex, .floor = asked.i32DungeonFloor});
});
}  // namespace
}  // namespace sandbox
