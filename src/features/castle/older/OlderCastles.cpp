#include "features/castle/older/OlderCastles.h"

#include "features/castle/SiegeActions.h"
#include "features/guild/GuildMessages.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

using namespace castle;

const _TextData_CastleInfo* castle::rowOf(int castle) {
  return TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.find(castle);
}
Known::Known(int castle) : castle_(GameMain::dic_Castle.find(castle)), row_(rowOf(castle)) {}
std::string castle::nameOf(int castle) {
  const auto* const row = rowOf(castle);
  return castle == worldCastle ? GameMain::GetGroupCastleName() : row ? row->strCastle_Name : "";
}
const CastleProcess& castle::processOf(int castle) {
  return castle == mainCastle    ? GameMain::CastleProcess
         : castle == worldCastle ? GameMain::CastleProcess_World
                                 : GameMain::CastleProcess_StrongPoint;
}

bool castle::isAlly(uint32_t guild) { return guild != 0 && GameMain::dicAllianceMunpaData.contains(guild); }
Side castle::guildsSide(const class_CastleInfo& castle) {
  if (!guild::mine()) return Side::None;
  if (hasOwner(castle) && castle.m_MunpaSimpleInfo.uMUnique == guild::myUnique()) return Side::Defends;
  return castle.m_MunpaSimpleInfo_Challenge.uMUnique == guild::myUnique() ? Side::Attacks : Side::None;
}
Side castle::mySide(int castle) {
  enum { OwnersCorps = 1, ChallengersCorps = 2 };
  const class_CastleInfo* const its = GameMain::dic_Castle.find(castle);
  if (!its) return Side::None;
  if (its->iMyMercenary == OwnersCorps) return Side::Defends;
  if (its->iMyMercenary == ChallengersCorps) return Side::Attacks;
  if (const Side own = guildsSide(*its); own != Side::None) return own;
  if ((castle != mainCastle && castle != worldCastle) || !guild::mine()) return Side::None;
  if (hasOwner(*its) && isAlly(its->m_MunpaSimpleInfo.uMUnique)) return Side::Defends;
  return isAlly(its->m_MunpaSimpleInfo_Challenge.uMUnique) ? Side::Attacks : Side::None;
}

namespace {
State<std::function<void()>> waits = fresh;
const net::After onCastle(+[](const SP_CastleInfo&) {
  const auto then = std::exchange(waits, nullptr);
  if (then && !GameMain::dic_Castle.empty()) then();
});
}  // namespace
void castle::whenKnown(std::function<void()> then) {
  if (!GameMain::dic_Castle.empty()) return then();
  waits = std::move(then);
  NetworkMain::GetCastleInfo();
}

void NetworkMain::CastleProcess(Order type, int castleID, int value1, int value2, uint32_t value3) {
  Log::log("CastleProcess : {} {} {} {} {}", int(type), castleID, value1, value2, value3);
  toast(tr("SYSTEM.ERROR.Ready"));
}
void NetworkMain::GetCastleChallengeInfo(int castleID) {
  Log::log("CM_CASTLE_CHALLENGE_LIST : ");
  request(UILock::CP_CastleChallengeInfo, CP_CastleChallengeInfo{.iCastleID = castleID});
}
void NetworkMain::GetCastleUpgradeInfo(int castleID) {
  Log::log("CM_CASTLE_MANAGE_INFO : ");
  request(UILock::CP_CastleUpgradeInfo, CP_CastleUpgradeInfo{.iCastleID = castleID});
}

namespace {
// How far the castle's gate, towers and guards were bettered.
const net::Reply onUpgrades(+[](const SP_CastleUpgradeInfo& reply) {
  const auto* const row = rowOf(reply.iCastleID);
  if (reply.iResult != 0 || !row || GameMain::dic_CastleUpgradeInfo.contains(reply.iCastleID)) return;
  const auto first = [](const std::vector<int>& people) { return people.empty() ? 0 : people[0]; };
  const bool world = reply.iCastleID == worldCastle;
  const int places[] = {row->iCastle_NPCID_Gate,
                        world ? 0 : row->iCastle_NPCID_GuardianTower_Def,
                        row->iCastle_NPCID_EscortWarrior,
                        row->iCastle_NPCID_Gatekeeper_SwordsMan,
                        row->iCastle_NPCID_Gatekeeper_Archer,
                        world ? first(row->iCastle_NPCID_WorldGuardianTower_Def1) : 0,
                        world ? first(row->iCastle_NPCID_WorldGuardianTower_Def2) : 0,
                        world ? first(row->iCastle_NPCID_WorldGuardianTower_Def3) : 0,
                        world ? row->iCastle_NPCID_RedEar : 0,
                        world ? row->iCastle_NPCID_BlueEar : 0};
  auto& levels = GameMain::dic_CastleUpgradeInfo[reply.iCastleID];
  for (size_t i = 0; i < std::size(places); ++i)
    if (places[i] != 0) levels.set(places[i], reply.iCastleUpgrade[i]);
});
}  // namespace
