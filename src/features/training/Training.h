#pragma once
#include "data/dungeons/TextData_TrainingCenter.h"
#include "engine/base/Listeners.h"
#include "net/packets/Relics.h"

// What players and guilds do with a training ground; from 100 on it is about an auction. Replies name it again.
enum class TrainingAct : int {
  Enter = 1,
  Leave = 2,
  Warp = 3,
  SoonOver = 4,  // news, as the next one is
  Over = 5,
  MoreTime = 6,  // the reply to one who bought hours while he trained
  Bid = 100,
  Withdraw = 101,
  Defend = 200
};
// What the holder's master changes.
enum class TrainingSetting : int {
  Price = 1,
  Keep = 2,
  ToGuild = 3,
  AutoDefence = 4,
  Grade = 5,
  ResetStats = 6,
  Stat = 7,
  KeepOwn = 8,
  ToMembers = 9,
  ToMaster = 10
};
enum class TrainingAuction : uint32_t { None = 0, Bidding = 1, Defence = 2 };

// Time on a training ground makes stronger. Guilds bid for the grounds; the holder says what an hour costs.
namespace training {
using Row = _TextData_TrainingCenter;
using Listed = _Data_TrainingCenterList;
using Detail = _Data_TrainingCenterDetail;

const Row* rowOf(int ground);  // none: there is no such ground
const Detail& detail();        // of the ground that was asked about last
const _Data_TrainingCenterAution& auction();
bool isListed(int ground);

inline bool isHeld(const Listed& ground) { return ground.Boolean_Training_Empty; }  // by a guild; the name misleads
inline TrainingAuction phaseOf(const Listed& ground) { return TrainingAuction(ground.UInt32_Training_AuctionState); }
inline bool ofCoins(const Row& ground) { return ground._costType == enum_CostType::Coin; }
inline enum_CostType currencyOf(const Row& ground) {
  return ofCoins(ground) ? enum_CostType::Coin : enum_CostType::Gold;
}
bool renewed();                                 // the newer rules of grades, stats and funds
bool mayManage();                               // he leads the guild that holds the ground in detail()
int64_t twice(int64_t bid, int64_t otherwise);  // otherwise: it doesn't fit

extern Listeners<> timeChanged;  // the player trains, or no longer
void askTime(int ground);        // only the server knows for how long, and whether at all
}  // namespace training

namespace NetworkMain {
void Training(TrainingAct type, int ground, int64_t buyCost = 0, int buyTime = 0);
void Training_List();
void Training_Detail(int ground);
void Training_Auction(int ground);
void Training_Setting(TrainingSetting type, int64_t value, int ground);
void Training_Setting_Intro(const std::string& intro);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveTraining(const SP_Training& reply);
void ReceiveTrainingList(const SP_Training_List& list);
void ReceiveTrainingDetail(const SP_Training_Detail& reply);
void ReceiveTrainingAuction(const SP_Training_Auction& reply);
void ReceiveTrainingSetting(const SP_Training_Setting& reply);
void ReceiveTrainingSettingIntro(const SP_Training_Setting_Intro& reply);
}  // namespace NetworkProcess
