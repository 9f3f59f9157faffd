#pragma once
#include "net/packets/Dungeons.h"

// A dungeon for the party: its leader proposes it, everybody says whether he is ready, then they go in together. A talk
// begins and ends it; the reward comes on the map behind it.
namespace NetworkMain {
void PartyDungeon_Setting(int dIndex, int difficulty);
void PartyDungeon_Start();
void PartyDungeon_Cancle();
void PartyDungeon_Reward(int count);
void PartyDungeonResurrcetion();
}  // namespace NetworkMain

namespace NetworkProcess {
void PartyDungeonConfirmf(int result);  // 0: the player is ready, 1: he isn't
void PartyDungeon_Out();

void ReceivePartyDungeonSetting(const SP_PARTY_DUNGEON_SETTING& reply);
void ReceivePartyDungeonConfirm(const SP_PARTY_DUNGEON_CONFIRM& question);
void ReceivePartyDungeonConfirmResult(const SP_PARTY_DUNGEON_CONFIRM_RESULT& answer);
void ReceivePartyDungeonStart(const SP_PARTY_DUNGEON_START& reply);
void ReceivePartyDungeonCancel(const SP_PARTY_DUNGEON_CANCLE&);
void ReceivePartyDungeonTalk(const SP_PARTY_DUNGEON_TALK& news);
void ReceivePartyDungeonTimeStart(const SP_PARTY_DUNGEON_TIME_START& news);
void ReceivePartyDungeonTimeStop(const SP_PARTY_DUNGEON_TIME_STOP&);
void ReceivePartyDungeonClear(const SP_PARTY_DUNGEON_CLEAR& news);
void ReceivePartyDungeonTarget(const SP_PARTY_DUNGEON_TARGET& news);
void ReceivePartyDungeonReward(const SP_PARTY_DUNGEON_REWARD& reward);
void ReceivePartyDungeonOut(const SP_PARTY_DUNGEON_OUT&);
void ReceivePartyDungeonRessurcetion(const SP_PARTY_DUNGEON_RESSURCETION& reply);
}  // namespace NetworkProcess

namespace dungeons {
struct OfParty {
  int index = 0, difficulty = 0;  // 0: none
};
extern State<OfParty> proposed, rewarded;  // what the party gets ready for; what it has just left
// Whoever arrives isn't getting ready any more; in its dungeon the party is where it wanted to be.
void arriveWithParty();
void offerReward();  // to whoever has yet to choose it, and can
}  // namespace dungeons
