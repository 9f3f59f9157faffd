#include "features/castle/older/CastleInfoContainer.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "features/guild/UICon_Munpa.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

using namespace castle;
using Phase = enum_CastleState;

// --- who wants it

void ListItem_CastleChallenge::show(int castle, const class_CastleChallengeInfo* guild) {
  const class_MunpaSimpleInfo its = guild ? guild->m_MunpaSimpleInfo : class_MunpaSimpleInfo{};
  const class_CastleInfo fought = GameMain::dic_Castle.get(castle);
  const bool owns = hasOwner(fought) && fought.m_MunpaSimpleInfo.uMUnique == its.uMUnique;
  DataKey = its.uMUnique;
  Text_Rank = guild ? std::to_string(guild->iRank) : "-";
  Text_Point = guild ? grouped(CastleInfoContainer::GetChallengePoint(castle, its.uMUnique)) : "-";
  showMark(Image_MunpaMark, its);
  Text_MunpaName = its.strName;
  Text_MunpaMaster = its.strMasterName;
  for (Widget* part : {&Image_MunpaMark, &Text_MunpaName, &Text_MunpaMaster}) part->shown(guild);
  Text_NoMunpa.shown(!guild);
  Image_Selected.shown(guild && (owns || fought.m_MunpaSimpleInfo_Challenge.uMUnique == its.uMUnique));
}
void ListItem_CastleChallenge::ClickListItem() { above<CastleInfoContainer>(*this).OpenPointInfo(uint32_t(DataKey)); }

int CastleInfoContainer::GetChallengePoint(int castle, uint32_t guild) {
  const auto* const all = GameMain::dic_CastleChallenge.find(castle);
  const class_CastleChallengeInfo* const its = all ? all->find(guild) : nullptr;
  if (!its) return 0;
  const bool world = castle == worldCastle, great = world || castle == mainCastle;
  const auto deposit = [=](int paid, int most, int each) { return std::min(paid, most) / each; };
  const int lands = great ? std::min(its->iOccupiedTerritoryCnt * 50, 200) : 0;
  return its->iMunpaMemberCnt + its->iMunpaExp / 10'000 + lands +
         (world ? deposit(its->iChallengeDeposit_Dia, 200'000, 1'000) +
                      deposit(its->iChallengeDeposit_Coin, 200'000'000, 1'000'000)
                : deposit(its->iChallengeDeposit_Dia, 50'000, 500) +
                      deposit(its->iChallengeDeposit_Coin, 50'000'000, 500'000));
}
void CastleInfoContainer::OpenPointInfo(uint32_t guild) const {
  if (guild)
    olderDialog<ConfirmManager2>().SetConfirm_CastleChallengeInfo(CastleID, guild, GetChallengePoint(CastleID, guild),
                                                                  {});
}

// --- how it stands

std::string CastleInfoContainer::phaseText(uint32_t left) {
  constexpr struct {
    uint32_t from;
    const char *before, *behind;
  } phases[] = {{144'000, "평화상태 : ", " 남음"},         {57'600, "전쟁선포 : ", " 남음"},
                {7'200, "전쟁대기 : ", "후 의용대모집"},   {recruitingEnds, "의용대모집 : ", " 남음"},
                {warBegins, "전쟁준비 : ", "후 전쟁시작"}, {0, "전쟁중 : ", "후 전쟁종료"}};
  for (const auto& phase : phases) {
    if (left < phase.from) continue;
    const uint32_t shown = left - phase.from;
    return phase.before +
           timeSpanText(shown >= 86'400  ? "{0:%d}일{0:hh}시"
                        : shown >= 3'600 ? "{0:hh}시{0:mm}분"
                                         : "{0:mm}분{0:ss}초",
                        shown) +
           phase.behind;
  }
  return {};
}

void CastleInfoContainer::onBuilt() {
  list_ListItem_CastleChallenge.fill([this](ListItem_CastleChallenge& row, int i) {
    row.show(CastleID, &GameMain::dic_CastleChallenge.at(CastleID).at(ranked_[size_t(i)]));
  });
  ListItem_CastleChallenge_My->object().control->look = "row.lit";  // a frame would tell of the war
  follow(*this, guild::changed, [this] { showOwner(); });
}
void CastleInfoContainer::Open(int castleID) {
  const Known one = known(castleID);
  if (!one) return hide();
  CastleID = castleID;
  show();
  showOwner();
  askForTaxes(castleID);
  const uint32_t end = processOf(castleID).uCastleWarEnd_TimeStamp;
  stopCountdown(Text_DecisionTime);
  Text_DecisionTime = "평화상태";
  if (end > GameMain::GetTImestampNowRealTime()) countdown(Text_DecisionTime, end, {}, phaseText);

  SetChallengeList();
  const bool fresh = GameMain::dic_CastleChallenge.contains(castleID) &&
                     double(one.castle().fChallengeDataCheckTime) > Clock::realTime();
  if (phaseOf(castleID) == Phase::Peace || fresh) return;
  NetworkMain::GetCastleChallengeInfo(castleID);
  Obj_NoneList.hide();  // only the server knows
}
void CastleInfoContainer::showOwner() {
  constexpr size_t longest = 3;  // so often defended, the reward grows no more
  const Known one = known(CastleID);
  if (!one) return;
  const class_CastleInfo& castle = one.castle();
  const class_MunpaSimpleInfo& owner = castle.m_MunpaSimpleInfo;
  const auto type = enum_CastleType(one.row().iCastle_Type);
  const bool owned = hasOwner(castle) && owner.uMUnique != 0;
  const bool tribute = type == enum_CastleType::WorldCastle || (owned && type == enum_CastleType::MainCastle);
  Text_CastleName = nameOf(CastleID);
  Text_DefenseSucCnt = castle.iDefenseSucCnt < 0    ? "점령문파 없음"
                       : castle.iDefenseSucCnt == 0 ? "최초획득"
                                                    : fmt::format("수성 {}회", castle.iDefenseSucCnt);
  Image_MunpaMark.shown(owned);
  showMark(Image_MunpaMark, owner);
  Text_MunpaName = owned ? owner.strName : "-";
  Text_MunpaMasterName = owned ? owner.strMasterName : "-";
  Text_TaxtRate = fmt::format("일반세율 {}%", castle.iTaxRate);
  Text_TaxtRate_Tribute = fmt::format("{} {}%", CastleID == worldCastle ? "도성 조공세율" : "조공세율",
                                      tribute ? std::to_string(castle.iTaxRate_Tribute) : "-");
  Text_AccumTax_Dia = "걷힌 다이아 " + grouped(castle.iAccumTax_Dia);
  Text_AccumTax_Coin = CastleID == worldCastle ? "" : "걷힌 엽전 " + grouped(castle.iAccumTax_Coin);
  const auto reward = [&](const std::vector<int>& rewards) {
    const size_t place = std::min(size_t(castle.iDefenseSucCnt) + 1, longest);
    return owned && place < rewards.size() ? grouped(rewards[place]) : "-";
  };
  Text_DefenseSucCnt_Dia = "다음 수성 보상 다이아 " + reward(one.row().iCastle_DefSucReward_Dia);
  Text_DefenseSucCnt_Coin = "다음 수성 보상 엽전 " + reward(one.row().iCastle_DefSucReward_Coin);
}

void CastleInfoContainer::SetChallengeList() {
  constexpr int most = 10;
  const Phase phase = phaseOf(CastleID);
  const auto all = phase == Phase::Peace ? OrderedMap<uint32_t, class_CastleChallengeInfo>{}
                                         : GameMain::dic_CastleChallenge.get(CastleID);
  ranked_.clear();
  for (const auto& [guild, its] : all)
    if (its.iRank >= 1 && its.iRank <= most) ranked_.push_back(guild);
  std::stable_sort(ranked_.begin(), ranked_.end(),
                   [&](uint32_t a, uint32_t b) { return all.at(a).iRank < all.at(b).iRank; });
  list_ListItem_CastleChallenge.count(ranked_.size());
  Obj_NoneList.shown(ranked_.empty());
  const class_CastleChallengeInfo* const mine = guild::mine() ? all.find(guild::myUnique()) : nullptr;
  ListItem_CastleChallenge_My->show(CastleID, mine);
  Button_Type1_Challenge = mine ? "전쟁 선포 취소" : "전쟁 선포";
  offer(Button_Type1_Challenge, phase == Phase::ChallengeRequest, mine);
  usable(Button_Update, phase == Phase::ChallengeRequest);
}
void CastleInfoContainer::ChallengeMunpaDataResult() {
  constexpr float fRefreshTime = 20;  // seconds
  if (class_CastleInfo* const its = GameMain::dic_Castle.find(CastleID))
    its->fChallengeDataCheckTime = float(Clock::realTime()) + fRefreshTime;
  SetChallengeList();
}
void CastleInfoContainer::ChallangeListUpdate() {
  if (phaseOf(CastleID) != Phase::ChallengeRequest) return;
  GameMain::dic_CastleChallenge[CastleID].clear();
  NetworkMain::GetCastleChallengeInfo(CastleID);
}

// --- the player's declaration

void CastleInfoContainer::ClickChallenge() {
  const int castle = CastleID;
  if (castle < mainCastle || castle > worldCastle) return Log::log("ClickChallenge : invalid CastleID :{}", castle);
  if (const Phase phase = phaseOf(castle); phase != Phase::ChallengeRequest)
    return Log::log("ClickChallenge (CastleProcess.CastleState is not ChallengeRequest): {}", int(phase));
  if (!guild::master()) return toast("문파장만 선포할수 있습니다.");
  if (GameMain::dic_CastleChallenge.get(castle).contains(guild::myUnique()))
    return ask(*this, "전쟁선포를 취소하시겠습니까?\n선포금의 10%를 제외한 금액을 돌려받습니다.",
               [castle] { NetworkMain::CastleProcess(Order::WithdrawDeclaration, castle); });
  const class_CastleInfo its = GameMain::dic_Castle.get(castle);
  const uint32_t owner = hasOwner(its) ? its.m_MunpaSimpleInfo.uMUnique : 0;
  if (owner == guild::myUnique()) return toast("점령지의 주인은 도전신청할수 없습니다.");
  if (isAlly(owner)) return toast("동맹문파에게는 전쟁선포가 불가능합니다.");
  olderDialog<ConfirmManager>().SetConfirm_CostInput(
      1,
      [castle](bool yes, int dia, int coin) {
        if (yes) NetworkMain::CastleProcess(Order::DeclareWar, castle, dia, coin);
      },
      "전쟁선포금");
}
