#pragma once
#include "core/Growth.h"
#include "engine/base/Listeners.h"
#include "features/guild/GuildMessages.h"

NAMED_ENUM(PayType, int, Coin = 0, Diamond = 1)
NAMED_ENUM(PrepareSet, int, None = -1, Master = 0, Equality = 1)  // who gets what a station has earned

// Posts for which guilds compete, season by season.
namespace guild {
extern State<SP_STATION_INFO> season;              // of the stations, and what the guild has earned; 0: not known yet
extern State<SP_STATION_OBLATION_RANK> offerings;  // for the station that was asked about last
extern State<double> stationsAgain;                // real time when the list can be asked for; 0: it hasn't come yet
constexpr double stationsPause = 10;               // seconds between two of them
extern Listeners<> stationsCame;                   // the list, anew
}  // namespace guild

namespace NetworkMain {
void Station_RequestList();
void Station_RequestSeasonRevenue();
void Station_RequestRank(int index);
void Station_RequestOblation(int stationIdx, PayType costType, int64_t costValue);
void Station_Requestprepare(PrepareSet type, int64_t coin, int diamond);
}  // namespace NetworkMain
