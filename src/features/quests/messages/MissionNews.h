#pragma once

namespace quests {
void missionNews(int type, int mission, int value);  // of one of the four kinds that begin with Mission_Start
}
