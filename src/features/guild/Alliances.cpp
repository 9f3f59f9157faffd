// Allied and hostile guilds, and those that ask for an alliance.
#include "features/guild/Alliances.h"

#include "net/Handler.h"
#include "net/Once.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Questions.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Guilds = OrderedMap<uint32_t, MunpaData_Simple>;
using Act = AllianceAct;
const net::Handler onNews(&NetworkProcess::ReceiveMunpaAlliance), onAll(&NetworkProcess::ReceiveMunpaAllianceInfo);
const net::Before newsWords(+[](const SP_Munpa_Alliance& news) {
  Log::log("SM_MUNPA_ALLIANCE  : {} / {} / {} / {}", news.uTargetUnique, news.iResult, news.iType, news.broadcast);
});
constexpr int allianceRequests = 2;  // a badge

void fill(Guilds& guilds, const Array<MunpaList_Simple, 20>& seats) {
  guilds.clear();
  for (const MunpaList_Simple& one : seats)
    if (one.uMUnique != 0) guilds.add(one.uMUnique, {one.i32Type, one.uMUnique, one.name, one.masterName, one.markIDX});
}

// What joins a list or leaves one, and what the player reads of it.
struct Change {
  Guilds *joins, *leaves;
  const char* text;
};
std::optional<Change> changeOf(Act type) {
  Guilds &allies = GameMain::dicAllianceMunpaData, &enemies = GameMain::dicEnemyMunpaData,
         &requests = GameMain::dicRequestMunpaData;
  switch (type) {
    case Act::Ask: return Change{&requests, nullptr, "UI.MUNPA.ALLIANCE.MSG.1"};
    case Act::Asked: return Change{&requests, nullptr, nullptr};
    case Act::Accept: return Change{&allies, &requests, "UI.MUNPA.ALLIANCE.MSG.2"};
    case Act::Refuse:
    case Act::Withdraw: return Change{nullptr, &requests, nullptr};
    case Act::Break: return Change{nullptr, &allies, "UI.MUNPA.ALLIANCE.MSG.3"};
    case Act::DeclareEnemy: return Change{&enemies, nullptr, "UI.MUNPA.ALLIANCE.MSG.4"};
    case Act::EndEnmity: return Change{nullptr, &enemies, "UI.MUNPA.ALLIANCE.MSG.5"};
    default: return {};
  }
}
}  // namespace

void NetworkMain::MunpaAlliance(uint32_t unique, Act type, const std::string& name) {
  if (!guild::mine()) return;
  const bool byName = type == Act::Ask || type == Act::DeclareEnemy;
  if (net::sendOnce(CP_Munpa_Alliance{.iType = int(type), .uTargetUnique = unique, .strName = byName ? name : ""}))
    Log::log("CM_MUNPA_ALLIANCE : {} / {}", unique, int(type));
}

void NetworkProcess::ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo& all) {
  fill(GameMain::dicAllianceMunpaData, all.MunpaList_Alliance);
  fill(GameMain::dicEnemyMunpaData, all.MunpaList_Enemy);
  fill(GameMain::dicRequestMunpaData, all.MunpaList_Request);
  const auto& requests = GameMain::dicRequestMunpaData;
  BadgeManager_New::Update_Munpa(allianceRequests, std::any_of(requests.begin(), requests.end(),
                                                               [](const auto& one) { return one.second.iType != 0; }));
  FieldObjectManage::PCMunpaIconUpdate();
  redrawGuild();
}

void NetworkProcess::ReceiveMunpaAlliance(const SP_Munpa_Alliance& news) {
  if (news.iResult != 0) return MunpaError(news.iResult);
  const Act type{news.iType};
  const std::optional<Change> change = changeOf(type);
  if (!change) return;
  const uint32_t unique = news.uTargetUnique;
  const bool left = change->leaves && change->leaves->erase(unique);
  const bool joined = change->joins && change->joins->add(unique, {type == Act::Asked, unique, news.name,
                                                                   news.masterName, news.IDisposition});
  if (change->text && news.broadcast == 0 && (change->joins ? joined : left)) {
    const std::string text = tr(change->text, {{"<BANGPA_NAME>", news.name}});
    type == Act::Accept ? tell(text) : toastGood(text);
  }
  if (type == Act::Asked) BadgeManager_New::Update_Munpa(allianceRequests, true);
  if (change->leaves == &GameMain::dicRequestMunpaData) BadgeManager_New::Update_Munpa(allianceRequests, false);
  FieldObjectManage::PCMunpaIconUpdate();
  redrawGuild();
}
