#include "features/castle/older/CastlePanels.h"

#include "core/Icons.h"
#include "core/PlayData.h"
#include "engine/base/Clock.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/guild/GuildMessages.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"

using namespace castle;
using Phase = enum_CastleState;

// --- how it stands

void ListItem_CastleChallenge::show(const class_CastleChallengeInfo& guild, int points) {
  DataKey = guild.m_MunpaSimpleInfo.uMUnique;
  const bool known = DataKey != 0;
  Text_Rank = known ? std::to_string(guild.iRank) : "-";
  Image_MunpaMark.shown(known);
  Image_MunpaMark.sprite(UIManager::GetMunpaIcon(guild.m_MunpaSimpleInfo.iMarkIDX).name);
  Text_MunpaName = guild.m_MunpaSimpleInfo.strName;
  Text_MunpaMaster = guild.m_MunpaSimpleInfo.strMasterName;
  Text_Point = known ? grouped(points) : "-";
}
void ListItem_CastleChallenge::ClickListItem() { above<CastleInfoContainer>(*this).OpenPointInfo(uint32_t(DataKey)); }

void CastleInfoContainer::onBuilt() {
  list_ListItem_CastleChallenge.fill([this](ListItem_CastleChallenge& row, int i) {
    const uint32_t guild = ranked_[size_t(i)];
    row.show(GameMain::dic_CastleChallenge.at(CastleID).at(guild), GetChallengePoint(CastleID, guild));
  });
}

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

std::string CastleInfoContainer::phaseText(uint32_t left) {
  constexpr struct {
    uint32_t from;
    const char *before, *behind;
  } phases[] = {{144'000, "평화상태 : ", " 남음"},       {57'600, "전쟁선포 : ", " 남음"},
                {7'200, "전쟁대기 : ", "후 의용대모집"}, {4'500, "의용대모집 : ", " 남음"},
                {3'600, "전쟁준비 : ", "후 전쟁시작"},   {0, "전쟁중 : ", "후 전쟁종료"}};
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

void CastleInfoContainer::Open(int castleID) {
  constexpr size_t longest = 3;  // so often defended, the reward grows no more
  const Known one = known(castleID);
  if (!one) return hide();
  const class_CastleInfo& castle = one.castle();
  CastleID = castleID;
  show();
  Text_CastleName = nameOf(castleID);
  Text_DefenseSucCnt = castle.iDefenseSucCnt < 0    ? "점령문파 없음"
                       : castle.iDefenseSucCnt == 0 ? "최초획득"
                                                    : fmt::format("수성 {}회", castle.iDefenseSucCnt);
  const bool owned = hasOwner(castle) && castle.m_MunpaSimpleInfo.uMUnique != 0;
  const bool tribute = one.row().iCastle_Type == int(enum_CastleType::WorldCastle) ||
                       (owned && one.row().iCastle_Type == int(enum_CastleType::MainCastle));
  Image_MunpaMark.shown(owned);
  Image_MunpaMark.sprite(UIManager::GetMunpaIcon(castle.m_MunpaSimpleInfo.iMarkIDX).name);
  Text_MunpaName = owned ? castle.m_MunpaSimpleInfo.strName : "-";
  Text_MunpaMasterName = owned ? castle.m_MunpaSimpleInfo.strMasterName : "-";
  Text_TaxtRate = fmt::format("일반세율 {}%", castle.iTaxRate);
  Text_TaxtRate_Tribute = (castleID == worldCastle ? "도성 조공세율 " : "조공세율 ") +
                          (tribute ? std::to_string(castle.iTaxRate_Tribute) : "-") + "%";
  Text_AccumTax_Dia = grouped(castle.iAccumTax_Dia);
  Text_AccumTax_Coin = grouped(castle.iAccumTax_Coin);
  const auto reward = [&](const std::vector<int>& rewards) {
    const size_t place = std::min(size_t(castle.iDefenseSucCnt) + 1, longest);
    return owned && place < rewards.size() ? grouped(rewards[place]) : "-";
  };
  Text_DefenseSucCnt_Dia = reward(one.row().iCastle_DefSucReward_Dia);
  Text_DefenseSucCnt_Coin = reward(one.row().iCastle_DefSucReward_Coin);

  const uint32_t end = processOf(castleID).uCastleWarEnd_TimeStamp;
  stopCountdown(Text_DecisionTime);
  Text_DecisionTime = "평화상태";
  if (end > GameMain::GetTImestampNowRealTime()) countdown(Text_DecisionTime, end, {}, phaseText);

  SetChallengeList();
  const bool fresh =
      GameMain::dic_CastleChallenge.contains(castleID) && double(castle.fChallengeDataCheckTime) > Clock::realTime();
  if (phaseOf(castleID) != Phase::Peace && !fresh) NetworkMain::GetCastleChallengeInfo(castleID);
}
void CastleInfoContainer::SetChallengeList() {
  constexpr int most = 10;
  const auto all = GameMain::dic_CastleChallenge.get(CastleID);
  const bool peace = phaseOf(CastleID) == Phase::Peace;
  ranked_.clear();
  for (const auto& [guild, its] : all)
    if (!peace && its.iRank >= 1 && its.iRank <= most) ranked_.push_back(guild);
  std::stable_sort(ranked_.begin(), ranked_.end(),
                   [&](uint32_t a, uint32_t b) { return all.at(a).iRank < all.at(b).iRank; });
  list_ListItem_CastleChallenge.count(ranked_.size());
  const uint32_t fights = GameMain::dic_Castle.get(CastleID).m_MunpaSimpleInfo_Challenge.uMUnique;
  fights ? list_ListItem_CastleChallenge.choose(fights) : list_ListItem_CastleChallenge.choose({});
  const class_CastleChallengeInfo* const mine = peace || !guild::mine() ? nullptr : all.find(guild::myUnique());
  ListItem_CastleChallenge_My->show(mine ? *mine : class_CastleChallengeInfo{},
                                    GetChallengePoint(CastleID, guild::myUnique()));
  Button_Type1_Challenge = mine ? "전쟁 선포 취소" : "전쟁 선포";
  usable(Button_Type1_Challenge, phaseOf(CastleID) == Phase::ChallengeRequest);
}

void CastleInfoContainer::ClickChallenge() {
  const Known one = known(CastleID);
  if (!one || phaseOf(CastleID) != Phase::ChallengeRequest) return;
  if (!guild::master()) return toast("문파장만 선포할수 있습니다.");
  const int castle = CastleID;
  if (GameMain::dic_CastleChallenge.get(castle).contains(guild::myUnique()))
    return ask(*this, "전쟁선포를 취소하시겠습니까?\n선포금의 10%를 제외한 금액을 돌려받습니다.",
               [castle] { NetworkMain::CastleProcess(Order::WithdrawDeclaration, castle); });
  const uint32_t owner = hasOwner(one.castle()) ? one.castle().m_MunpaSimpleInfo.uMUnique : 0;
  if (owner == guild::myUnique()) return toast("점령지의 주인은 도전신청할수 없습니다.");
  if (isAlly(owner)) return toast("동맹문파에게는 전쟁선포가 불가능합니다.");
  olderDialog<ConfirmManager>().SetConfirm_CostInput(
      1,
      [castle](bool yes, int dia, int coin) {
        if (yes) NetworkMain::CastleProcess(Order::DeclareWar, castle, dia, coin);
      },
      "전쟁선포금");
}

// --- its owner

void CastleManageContainer::onBuilt() {
  constexpr const char* rules[] = {"문주에게", "똑같이", "기여도만큼"};
  for (size_t i = 0; i < Text_Distribution.size(); ++i) Text_Distribution[i] = rules[i];
  Button_Type1_TaxRate = "일반세율 수정";
  Button_Type1_TaxRateTribute = "조공세율 수정";
  Button_Type1_ShareOut = "세금 분배";
  list_ListItem_CastleReward_M.fill([this](ListItem_CastleReward_M& row, int i) {
    showShare(row, GameMain::dicMunpaMemberData.at(GameMain::dicMunpaMemberData.keys().at(size_t(i))));
  });
}
void CastleManageContainer::showShare(ListItem_CastleReward_M& row, const MunpaMemberData& member) const {
  const class_CastleInfo& castle = GameMain::dic_Castle.at(CastleID);
  row.Text_Class = guild::className(member.mClass);
  row.Text_Name = member.name;
  row.Text_Contribution = fmt::format("{}\n({})", grouped(member.WeeklyContribution), grouped(member.contribution));
  row.Text_ShareOut_Dia = grouped(share(castle.iDistributableTax_Dia, member, rules_.picked()));
  row.Text_ShareOut_Coin = grouped(share(castle.iDistributableTax_Coin, member, rules_.picked()));
}
int CastleManageContainer::share(int tax, const MunpaMemberData& member, int rule) {
  const auto& members = GameMain::dicMunpaMemberData;
  if (rule == ToMaster) return member.mClass == int(MunpaMemberClass::Master) ? tax : 0;
  int64_t done = 0;
  for (const auto& [unique, one] : members) done += one.WeeklyContribution;
  if (rule == ByContribution && done > 0) return int(int64_t(tax) * member.WeeklyContribution / done);
  return tax / std::max(int(members.size()), 1);
}

void CastleManageContainer::Open(int castleID) {
  CastleID = castleID;
  if (!known(castleID) || !guild::mine()) return hide();
  show();
  rules_.pick(Equally);
  SetManageUI();
  NetworkMain::GetMunpaMemberList();
}
void CastleManageContainer::SetManageUI() {
  const Known one = known(CastleID);
  if (!one) return hide();
  const class_CastleInfo& castle = one.castle();
  const bool tribute = one.row().iCastle_Type == int(enum_CastleType::MainCastle);
  const bool world = one.row().iCastle_Type == int(enum_CastleType::WorldCastle);
  Text_TaxRate = fmt::format("일반세율 {}%", castle.iTaxRate);
  usable(Button_Type1_TaxRate, guild::master() && !world);
  setOrHide(Text_TaxRateTribute, tribute || world ? fmt::format("조공세율 {}%", castle.iTaxRate_Tribute) : "");
  usable(Button_Type1_TaxRateTribute, guild::master() && tribute);
  const auto both = [](int now, int all) { return fmt::format("{}({})", grouped(now), grouped(all)); };
  Text_Tax_Dia = both(castle.iDistributableTax_Dia, castle.iAccumTax_Dia);
  Text_Tax_Coin = both(castle.iDistributableTax_Coin, castle.iAccumTax_Coin);
  usable(Button_Type1_ShareOut,
         guild::master() && (castle.iDistributableTax_Dia > 0 || castle.iDistributableTax_Coin > 0));
  ClickDistribute(rules_.picked());
}
void CastleManageContainer::ClickDistribute(int distributeType) {
  if (!rules_.pick(distributeType)) return;
  list_ListItem_CastleReward_M.count(GameMain::dicMunpaMemberData.size());
  const MunpaMemberData* const me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique);
  ListItem_CastleReward_M_My->object().setActive(me != nullptr);
  if (me) showShare(*ListItem_CastleReward_M_My, *me);
}
void CastleManageContainer::ClickChangeTaxRate(int tribute) {
  const Known one = known(CastleID);
  if (!one || !(tribute ? Button_Type1_TaxRateTribute : Button_Type1_TaxRate).touchable()) return;
  const int castle = CastleID;
  olderDialog<ConfirmManager>().SetConfirm_Input2(
      1, tribute ? "수정할 조공세율을 입력해주세요." : "수정할 일반세율을 입력해주세요.",
      [=](bool yes, int rate) {
        if (yes) NetworkMain::CastleProcess(tribute ? Order::SetTribute : Order::SetRate, castle, rate);
      },
      tribute ? "조공세율 수정" : "일반세율 수정",
      std::to_string(tribute ? one.castle().iTaxRate_Tribute : one.castle().iTaxRate),
      tribute ? one.row().iCastle_TaxRate_MaxTribute : one.row().iCastle_TaxRate_Max);
}
void CastleManageContainer::ClickShareOut() {
  if (!Button_Type1_ShareOut.touchable()) return;
  ask(*this, "세금을 분배하시겠습니까?",
      [castle = CastleID, rule = rules_.picked()] { NetworkMain::CastleProcess(Order::ShareOut, castle, rule); });
}
