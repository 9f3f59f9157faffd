#pragma once
#include "engine/base/Listeners.h"
#include "features/draws/Kinds.h"
#include "net/packets/Draws.h"

struct ItemLiveData_New;

// The draws in progress: boxes that are opened one after another, or one product that is bought again and again. The
// next one goes out by itself until the last; closing the draw screen ends them.
struct DrawRun {
  int box = 0, product = 0;  // an item, or what the cash shop sells; both 0: nothing to draw again
  uint64_t stack = 0;        // of such boxes, from which the player takes them
  int all = 0, left = 0;     // the one that shows is among those that are left
};

namespace draws {
extern State<DrawRun> run;
void opens(const ItemLiveData_New& box, int count);  // its use is sent by whoever says so
uint64_t nextBox();                                  // of the bag; 0: there is no more
void buy(int product, int count);                    // sends the first; the others follow
bool next();                                         // false: it can't be asked for, and no further one follows

// Shows pieces on the draw screen, or on the older screens' own windows (older/Results.h). `again` is for a button:
// without it there is none.
void show(GachaType kind, SummonType how, std::span<const int> pieces, std::function<void()> again = {});

// What was drawn and waits to be kept or drawn anew, by the kinds' numbers, as the server has it.
extern State<OrderedMap<int, std::vector<STRUCT_REDRAWINFO>>> redraws;
inline int redrawsLeft(const STRUCT_REDRAWINFO& slot) { return std::max(5 - slot.iDrawCount, 0); }
void moreRedraws(int type);           // the server tells 48 at a time: the next ones, if there are any
extern State<bool> redrawUnanswered;  // what a slot holds by now, only the server knows
extern Listeners<> changed;           // the slots, or the counts below
void askFailures(RewardType kind);    // how many of its syntheses have failed, where that is made good
}  // namespace draws

namespace NetworkMain {
void SendRedraw(int _iActionType, int _iType, int _iRedrawUnique);  // 0 keeps the piece, 1 draws another in its place
void SendRedrawList(int _iType, int _iStartIndex);
void Request_Synthesis_FullStack_Count(int i32RewardType);
void Request_Synthesis_FullStack_Reward(int i32RewardType, int i32RewardGrade);
}  // namespace NetworkMain

// Failed syntheses of each RewardType, by grade, and how many of them bring a piece for certain.
namespace NetworkProcess {
extern State<OrderedMap<int, Array<int32_t, 3>>> _Dic_FailCount, _Dic_TradeCount;
}
