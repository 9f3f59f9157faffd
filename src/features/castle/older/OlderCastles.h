#pragma once
#include "core/Castles.h"
#include "data/castle/TextData_CastleInfo.h"
#include "engine/ui/Widget.h"
#include "features/castle/CastleProcess.h"

// What the older screens of castles share: whose they are, where the player stands, and what he orders.
namespace castle {
constexpr int mainCastle = 1, worldCastle = 4;

class Known {  // none: the server hasn't told of it, has forgotten it after its war, or the table lacks it
 public:
  explicit Known(int castle);
  explicit operator bool() const { return castle_ && row_; }
  const class_CastleInfo& castle() const { return *this ? *castle_ : throw Failure("nobody knows this castle"); }
  const _TextData_CastleInfo& row() const { return *this ? *row_ : throw Failure("nobody knows this castle"); }

 private:
  const class_CastleInfo* castle_;
  const _TextData_CastleInfo* row_;
};
inline Known known(int castle) { return Known(castle); }
const _TextData_CastleInfo* rowOf(int castle);  // none: null
std::string nameOf(int castle);
const ::CastleProcess& processOf(int castle);
inline enum_CastleState phaseOf(int castle) { return processOf(castle).CastleState; }
constexpr uint32_t recruitingEnds = 4'500, warBegins = 3'600;  // seconds before a war's end
inline bool hasOwner(const class_CastleInfo& castle) { return castle.iDefenseSucCnt >= 0; }

// What each list of castles tells: how it looks, its name, and whose it is.
void introduce(int castle, Widget& picture, Widget& name, Widget& ownersMark, Widget& owner, const char* nobody = "-");
void showMark(Widget& mark, const class_MunpaSimpleInfo& guild);

enum class Side { None, Defends, Attacks };
Side guildsSide(const class_CastleInfo& castle);  // of the player's own guild
Side mySide(int castle);                          // also as an ally, at the two great ones, or in a corps
bool isAlly(uint32_t guild);

void onceAnswered(std::function<void()> then);  // asks for the castles; the answer may tell of none
void whenKnown(std::function<void()> then);     // now, or once the server has told of a castle
void askForTaxes(int castle);                   // what it has brought; that is told to its owners alone

void offer(Widget& button, bool can, bool takesBack = false);  // what takes something back isn't as bright

enum class Order : int {
  DeclareWar = 1,
  WithdrawDeclaration = 2,
  SetRate = 10,
  SetTribute = 11,
  ShareOut = 12,
  Upgrade = 13,
  Recruit = 20,
  Dismiss = 21,
  Disband = 22,
  Withdraw = 24,
  ClaimReward = 26,
  Warp30 = 30,  // with the defenders
  Warp31 = 31,
  Warp32 = 32,  // with the attackers
  Apply = 40,
  CancelApplication = 41,
  Accept = 42,
  Reject = 43
};
}  // namespace castle

namespace NetworkMain {
// Today's server knows some of these orders in words of its own. Of the others the player hears that they must wait.
void CastleProcess(castle::Order type, int castleID, int value1 = 0, int value2 = 0, uint32_t value3 = 0);
void GetCastleChallengeInfo(int castleID);
void GetCastleUpgradeInfo(int castleID);
}  // namespace NetworkMain
