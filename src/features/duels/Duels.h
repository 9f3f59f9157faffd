#pragma once
#include "core/Rivals.h"
#include "engine/scene/Component.h"

struct SP_Revenge;
struct SP_VILLAIN_APPEAR;
struct SP_VILLAIN_RANK_LIST;

// What the player asks of the server about fights with others.
namespace NetworkMain {
enum class RevengeType : int { Revenge = 0, Mockery = 1 };
void GetKillingBookList(uint32_t iPage);  // from 0
void KillingRevenge(RevengeType type, const KillRecord& record);
// What others read after a fight with him.
void SetPKMsg(bool bOnOff_Msg, const std::string& strWinMsg, const std::string& strLoseMsg,
              const std::string& strMonkeyMsg);
void SetPKMsg(bool bOnOff_Win, bool bOnOff_Lose, const std::string& strWinMsg, const std::string& strLoseMsg);
void GetWorldChaosList(int Page);  // from 1
void WarpToChaos(CharId unique);
}  // namespace NetworkMain

namespace NetworkProcess {
void SendVillainList();
void SendVillainWarp(CharId VillainCharunique);
void ReceiveRevenge(const SP_Revenge& reply);
void ReceiveVillainList(const SP_VILLAIN_RANK_LIST& list);
void ReceiveVillainAppear(const SP_VILLAIN_APPEAR& news);
}  // namespace NetworkProcess

namespace duels {
// Asks for the price of the way to somebody, unless the player can't leave; then why not.
void offerWay(const Component& owner, int diamonds, const std::string& question, const std::string& warning,
              std::function<void()> yes);
void chase(const Component& owner, CharId killer);  // asks whether to go where he is
}  // namespace duels
