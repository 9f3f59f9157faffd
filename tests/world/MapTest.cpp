#include "core/PlayerState.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "support/Client.h"
#include "ui/hud/Siege.h"
#include "world/characters/Character.h"
#include "world/control/PlayerControl.h"
#include "world/map/AStar.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"

namespace {
struct Map : Client {
  void lay(const std::string& plan) { SceneObject::create("map").add<MapObject>().lay(MapPlan::read(plan)); }
};

constexpr const char* yard =
    R"({"ground": [".~...", ".,P..", ".....", ".....", "....."], "scenery": [["wall", 3, 3, 2, 1]],
  "areas": [["PVP", 0, 2, 2, 1], ["Herb", 2, 1, 2, 1], ["Fishing", 1, 0, 1, 1], ["CastleGate_East", 4, 0, 1, 1]]})";

TEST_F(Map, WhatStandsOnATileBlocksIt) {
  EXPECT_FALSE(GameMain::GetGridMapBlock(70000, -3)) << "no map";
  lay(yard);
  std::string seen;
  for (int y = 0; y < 5; ++y, seen += "\n")
    for (int x = -1; x < 6; ++x) seen += GameMain::GetGridMapBlock(x, y) ? "#" : ".";
  EXPECT_EQ(seen, "#.#...#\n#..#..#\n#.....#\n#...###\n#.....#\n");
  EXPECT_EQ(GameMain::GetGridMapName(1, 0), 24);
  EXPECT_EQ(GameMain::GetCurrentBlock(2, 1), "Block") << "a pine among the herbs";
  EXPECT_EQ(GameMain::GetGridMapName(3, 1), 26);
  EXPECT_TRUE(GameMain::PVPTileCheck(1, 2));

  BaseScreenUI::Base_SiegeState = Siege_State::Eve;
  EXPECT_TRUE(GameMain::GetGridMapBlock(4, 0));

  const auto plan = MapPlan::read(R"({"ground": ["...", "...", "..."], "scenery": [["pavilion", 0, 0, 3, 3]]})");
  EXPECT_EQ(plan->tile(0, 2), "Block") << "a post";
  EXPECT_EQ(plan->tile(1, 0), "") << "between two";
}

TEST_F(Map, TilesAroundATileComeInTheirOrder) {
  const auto told = [](const std::vector<Cell>& cells) {
    std::string text;
    for (const Cell cell : cells) text += fmt::format("{}{} ", cell.x, cell.y);
    return text;
  };
  EXPECT_EQ(told(GameMain::ComputeAroundTile(1, {2, 2}, false)), "31 21 11 12 13 23 33 32 ");
  EXPECT_EQ(GameMain::ComputeAroundTile(3, {5, 5}, false).size(), 48u);
  EXPECT_EQ(told(GameMain::GetAroundTile(1, {2, 2}, false, false)), "11 12 13 21 22 23 31 32 33 ");
  EXPECT_EQ(told(GameMain::GetAroundTile(1, {2, 2}, true, false)), "11 12 13 21 23 31 32 33 ");
  lay(yard);
  EXPECT_EQ(told(GameMain::ComputeAroundTile(1, {2, 2}, true)), "31 11 12 13 23 32 ");
}

TEST_F(Map, WhoeverFishesLooksAtTheWater) {
  const auto sees = [](Cell from) { return Character::GetNextTileofDir(from, PlayerControl::waterFacing(from)); };
  lay(yard);
  for (const Cell from : {Cell{0, 0}, {2, 0}, {0, 1}, {1, 1}, {2, 1}}) EXPECT_EQ(sees(from), (Cell{1, 0}));
  EXPECT_EQ(PlayerControl::waterFacing({1, 2}), -1);
  lay(R"({"ground": ["...", "...", "..."], "areas": [["Fishing", 0, 2, 3, 1]]})");
  EXPECT_EQ(sees({1, 1}), (Cell{1, 2})) << "straight ahead, from a shore";
}

TEST_F(Map, WaysOutThatTouchAreOne) {
  lay(R"({"ground": ["......", "......", "......"],
          "areas": [["OutWarp_1", 0, 0, 1, 1], ["OutWarp_1", 1, 1, 1, 1], ["OutWarp_2", 2, 1, 1, 1],
                    ["OutWarp_2", 5, 0, 1, 3]]})");
  const std::vector<Vec2> expected{{0.5f, 0.5f}, {5, 1}, {2, 1}};
  EXPECT_EQ(MapObject::now()->waysOut, expected);
}

// What the finder answers, drawn on the map: numbers from the start on.
struct Ways : Map {
  std::string way(std::vector<std::string> rows, bool near, int reach = 0) {
    Cell start, goal;
    std::string ground;
    for (int y = 0; y < int(rows.size()); ++y) {
      for (int x = 0; x < int(rows[size_t(y)].size()); ++x) {
        const char letter = rows[size_t(y)][size_t(x)];
        if (letter == 'S') start = {x, y};
        if (letter == 'G' || letter == 'g') goal = {x, y};  // "g": in the water
      }
      std::string row = rows[size_t(y)];
      std::replace(row.begin(), row.end(), 'g', '~');
      std::replace_if(
          row.begin(), row.end(), [](char letter) { return letter == 'S' || letter == 'G'; }, '.');
      ground += (y ? ",\"" : "\"") + row + '"';
    }
    lay("{\"ground\": [" + ground + "]}");
    const std::vector<Cell> path = AStar().Algorithm(start, goal, near, reach);
    for (size_t i = 0; i < path.size(); ++i) {
      const Cell at = path[path.size() - 1 - i];
      rows[size_t(at.y)][size_t(at.x)] = char('0' + i);
    }
    std::string drawn;
    for (const std::string& row : rows) drawn += row + "\n";
    return drawn;
  }
};

TEST_F(Ways, LeadAroundWallsAndThroughCorners) {
  EXPECT_EQ(way({"S.~..", "..~.G", "..~..", "....."}, false), "0.~..\n.1~.5\n.2~4.\n..3..\n");
  EXPECT_EQ(way({"S~", "~G"}, false), "0~\n~1\n");
}

TEST_F(Ways, EndWhereTheGoalIsInReach) {
  EXPECT_EQ(way({"S.....G"}, false, 3), "0123..G\n");
  EXPECT_EQ(way({"S..G"}, false, 3), "S..G\n") << "it is already";
}

TEST_F(Ways, ToWhatCannotBeReachedLeadTheNearestTile) {
  EXPECT_EQ(way({"S...~g"}, true), "0123~g\n");
  EXPECT_EQ(way({"S...~g"}, false), "S...~g\n");
  EXPECT_EQ(way({"Sg.."}, true), "Sg..\n") << "nobody walks around what he stands before";
  const std::string field(70, '.');
  const std::string row = way({"S" + field + "G"}, true);
  EXPECT_EQ(row.find_last_not_of(".G\n"), 49u);
}

// Whoever comes through one way out of a sample map can reach all others, and its areas.
TEST(SampleMaps, CanBeWalked) {
  for (const int map : {1001, 1002, 1003}) {
    const auto file = Files::read(fmt::format("{}/sandbox/content/maps/Map_{}_Object.json", Folders::project(), map));
    const auto plan = MapPlan::read(file.value());
    std::vector<Cell> reached;
    std::set<std::pair<int, int>> seen;
    std::set<std::string> areas, reachedAreas;
    for (int i = 0; i < plan->size * plan->size; ++i) {
      const Cell at{i % plan->size, i / plan->size};
      const std::string& name = plan->tile(at.x, at.y);
      if (name == "Block" || name.empty() || name == "Fishing") continue;
      areas.insert(name);
      if (reached.empty() && name.find("OutWarp") == 0) reached.push_back(at);
    }
    for (size_t next = 0; next < reached.size(); ++next) {
      const Cell from = reached[next];
      reachedAreas.insert(plan->tile(from.x, from.y));
      for (const auto& [x, y] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
        const Cell to{from.x + x, from.y + y};
        const std::string& name = plan->tile(to.x, to.y);
        if (name != "Block" && name != "Fishing" && seen.insert({to.x, to.y}).second) reached.push_back(to);
      }
    }
    reachedAreas.erase("");
    EXPECT_EQ(reachedAreas, areas) << map;
    EXPECT_GT(reached.size(), 2000u) << map;
  }
}
}  // namespace
