#pragma once
#include "data/PlayerEnums.h"
#include "engine/base/State.h"
#include "net/packets/Rivals.h"

// The two camps of the murim. Who has joined one earns it contribution, which is counted anew each week.
NAMED_ENUM(CampRankType, int, All = 0, JeongPa = 1, SaPa = 2)
class Widget;
void colorAsCamp(PCPartisan_4725K camp, Widget& label);  // names of people and guilds
void showRankStep(Widget& label, int change, std::string_view none);  // since the last count: "(▲2)", "(▼-3)"

namespace NetworkMain {
// At whoever speaks for the camps: may the player choose now, and his choice.
void ReQuest_Select_Partisan_CoolCheck(FieldId ui32FieldUnique);
void ReQuest_Select_Partisan(FieldId ui32FieldUnique, PCPartisan_4725K camp);
void RequestMyCampInfo(int iType);  // 0 at first, 1 when something is known
void RequestCamp(int iType, const std::string& strNotice);
void RequestCampRankList(CampRankType type);
}  // namespace NetworkMain

namespace GameMain {
extern State<SP_CAMP_LAST_INFO> campWeek;  // no grade: nothing has come yet
extern State<std::string> campNotice;
extern State<std::array<SP_CAMP_INFO, 3>> campRankings;  // by CampRankType
extern State<std::array<double, 3>> campRankingsAgain;   // when each can be asked for again; 0: it hasn't come yet
}  // namespace GameMain
