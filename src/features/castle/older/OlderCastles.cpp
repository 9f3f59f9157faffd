#include "features/castle/older/OlderCastles.h"

#include "core/Icons.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/SiegeActions.h"
#include "features/castle/SiegeDialogs.h"
#include "features/castle/Tariffs.h"
#include "features/guild/GuildMessages.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

using namespace castle;

// --- what is known of a castle

namespace {
constexpr int highestRate = Confirm_Defence::highest;

// No content fills the older table. What today's one and the server tell of a castle stands in for its row.
State<OrderedMap<int, _TextData_CastleInfo>> standIns = fresh;
_TextData_CastleInfo fromToday(const _TextData_CastleInfo_New& its) {
  const auto afterEachWar = [](int64_t prize) {
    return std::vector<int>(prize > 0 ? 4 : 0, int(std::min<int64_t>(prize, INT32_MAX)));
  };
  const CastleInfo_4725kD& told = besieged._CastleInfo;
  _TextData_CastleInfo row{.iCastle_Index = its.iCastle_Index,
                           .strCastle_Name = its.strCastle_Name,
                           .strCastle_Icon = its.strCastle_Image,
                           .iCastle_TaxRate_Max = highestRate,
                           .iCastle_TaxRate_MaxTribute = highestRate,
                           .iCastle_Type = its.iCastle_Type};
  row.iCastle_DefSucReward_Dia = afterEachWar(told._iWinRewardGold);
  row.iCastle_DefSucReward_Coin = afterEachWar(told._iWinRewardMoney);
  return row;
}
}  // namespace

const _TextData_CastleInfo* castle::rowOf(int castle) {
  if (const auto* const row = TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.find(castle))
    return row;
  if (const auto* const row = standIns.find(castle)) return row;
  const auto* const today = TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(castle);
  return today ? &standIns.set(castle, fromToday(*today)) : nullptr;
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

void castle::introduce(int castle, Widget& picture, Widget& name, Widget& ownersMark, Widget& owner,
                       const char* nobody) {
  const Known one = known(castle);
  const class_MunpaSimpleInfo& guild = one.castle().m_MunpaSimpleInfo;
  const bool owned = hasOwner(one.castle());
  picture.sprite(UIManager::GetSprite(one.row().strCastle_Icon, AtlasType::PictureUIAtlas).name);
  name = nameOf(castle);
  ownersMark.shown(owned);
  showMark(ownersMark, guild);
  owner = owned ? guild.strName : nobody;
}
void castle::showMark(Widget& mark, const class_MunpaSimpleInfo& guild) {
  mark.sprite(UIManager::GetMunpaIcon(guild.iMarkIDX).name);
}

namespace {
State<std::function<void()>> waits = fresh;
const net::After onCastle(+[](const SP_CastleInfo&) {
  standIns.clear();  // they know the former prizes
  if (const auto then = std::exchange(waits, nullptr)) then();
});
}  // namespace
void castle::onceAnswered(std::function<void()> then) {
  waits = std::move(then);
  NetworkMain::GetCastleInfo();
}
void castle::whenKnown(std::function<void()> then) {
  if (!GameMain::dic_Castle.empty()) return then();
  onceAnswered([then] {
    if (!GameMain::dic_Castle.empty()) then();
  });
}

// --- on whose side the player is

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
  // Today's server doesn't tell who challenges the owner, only whether the player may fight.
  const bool fights = NetworkProcess::castleSaved._i32CastleIndex == castle && NetworkProcess::_iBattleJoinType == 0;
  return fights || isAlly(its->m_MunpaSimpleInfo_Challenge.uMUnique) ? Side::Attacks : Side::None;
}

void castle::askForTaxes(int castle) {
  if (castle == GameMain::curCastleIndex && guildsSide(GameMain::dic_Castle.get(castle)) == Side::Defends)
    NetworkMain::SendMunpaCastleInfo();
}

// --- what he orders

void castle::offer(Widget& button, bool can, bool takesBack) {
  button.look(takesBack ? "button.plain" : "button");
  usable(button, can);
}

namespace {
uint32_t packedRates(Order type, int rate) {
  const CastleInfo_4725kD& now = besieged._CastleInfo;
  const auto part = [](int value, int place) { return uint32_t(std::clamp(value, 0, highestRate)) << 4 * place; };
  return part(type == Order::SetRate ? rate : now._iTradeTax, 0) |
         part(type == Order::SetTribute ? rate : now._iRegionTax, 1) | part(now._iTrainingCenterTax, 2);
}
// False: today's server has no such order.
bool orderToday(Order type, int castle, int value1, int value2) {
  constexpr int byContribution = 2;
  if (castle != GameMain::curCastleIndex) return false;
  switch (type) {
    case Order::DeclareWar:
      if (value1 != 0) return false;  // it takes no diamonds
      return NetworkMain::CastleProcess_4725kD(SiegeAct::Declare, value2), true;
    case Order::WithdrawDeclaration: return NetworkMain::CastleProcess_4725kD(SiegeAct::CancelDeclaration), true;
    case Order::SetRate:
    case Order::SetTribute:
      return NetworkMain::CastleProcess_4725kD(SiegeAct::SetRates, 0, 0, packedRates(type, value1)), true;
    case Order::ShareOut:
      if (value1 == byContribution) return false;
      return NetworkMain::SendMunpaCastleTariffDistribution(castle, value1), true;
    case Order::Warp30:
    case Order::Warp31:
    case Order::Warp32: return NetworkMain::CastleProcess_4725kD(SiegeAct::Warp), true;
    default: return false;
  }
}
}  // namespace
void NetworkMain::CastleProcess(Order type, int castleID, int value1, int value2, uint32_t value3) {
  Log::log("CastleProcess : {} {} {} {} {}", int(type), castleID, value1, value2, value3);
  if (!orderToday(type, castleID, value1, value2)) toast(tr("SYSTEM.ERROR.Ready"));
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
