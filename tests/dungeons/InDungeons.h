#pragma once
#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "core/TimeTexts.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "engine/base/Log.h"
#include "net/packets/Dungeons.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "world/control/PlayerControl.h"

// A player of level 10 and the dungeons of the sample world.
struct InDungeons : Field {
  enum Dungeon { Cave = 1, Night = 2, Valley = 3, Beacon = 4, Feast = 5, Dolls = 6, Chief = 7 };
  enum Map {
    OfCave = 1011,
    OfBeacon = 1013,
    OfValley = 1014,
    OfRaid = 1015,
    OfDolls = 1016,
    OfTower = 1017,
    OfDay = 1018,
    OfParty = 1019,
    OfBosses = 1020,
    OfGuild = 1024
  };

  void arrive(int map) {
    GameMain::MyMapIndex = map;
    enter({17, 16});
    advance(0.1);
  }
};
