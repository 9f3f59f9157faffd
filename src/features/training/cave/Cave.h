#pragma once
#include "data/dungeons/TextData_TraningCaveInfo.h"
#include "engine/base/Listeners.h"
#include "net/packets/Dungeons.h"

enum class CaveAct : int {
  Challenge = 1,
  Leave = 2,
  Resume = 3,  // the floor that was left
  Next = 4,
  Again = 5
};

// The training cave: each floor has to be cleared in time before the next one opens, and every try costs 가호.
namespace cave {
using Wave = _TextData_TraningCaveInfo;
const std::vector<const Wave*>& waves(int floor);  // none: there is no such floor
std::vector<int> floors();                         // from the first one down

struct Fight {
  int floor = 0;  // 0: he is not in the cave
  int map = 0;    // 0: he is on his way there
  int killed = 0, wanted = 0;
  bool cleared = false;
  uint32_t end = 0;
};
extern State<Fight> fight;
extern State<SP_SURYUN_INFO> progress;  // the floor that comes next, tries left, and the floor that can be resumed
// The fight is another; the progress, which he has asked for, has come.
extern Listeners<> changed, told;
bool here();     // he is in the cave
void arrived();  // on a map
}  // namespace cave

namespace NetworkMain {
void SendTrainingInfo();
void SendTrainingTry(CaveAct type, int floor);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveSuryunInfo(const SP_SURYUN_INFO& info);
void ReceiveSuryunTry(const SP_SURYUN_TRY& news);
}  // namespace NetworkProcess
