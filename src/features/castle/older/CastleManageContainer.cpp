#include "features/castle/older/CastleManageContainer.h"

#include "core/Counts.h"
#include "core/Names.h"
#include "core/PlayData.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "features/guild/UICon_Munpa.h"
#include "net/Handler.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

using namespace castle;

namespace {
State<double> membersUntil = fresh;  // they aren't asked for again before
const net::After onMembers(+[](const SP_Munpa_Member_List& list) {
  constexpr double fRefreshTime = 600;  // seconds
  if (list.iResult == 0) membersUntil = Clock::realTime() + fRefreshTime;
});
// What the guild's castle has brought, and what of it is left.
const net::After onTaxes(+[](const SP_MUNPA_CASTLE_INFO& told) {
  class_CastleInfo* const its = GameMain::dic_Castle.find(told.stSaveData._i32CastleIndex);
  if (!its) return;
  const auto sum = [](int64_t told) { return int(std::clamp<int64_t>(told, 0, mostToReckon)); };
  its->iDistributableTax_Dia = sum(told.i64CastleDiaBalance);
  its->iDistributableTax_Coin = sum(told.i64CastleYepjeonBalance);
  its->iAccumTax_Dia = its->iDistributableTax_Dia + sum(told.i64UseDiaBalance);
  its->iAccumTax_Coin = its->iDistributableTax_Coin + sum(told.i64UseYepjeonBalance);
  guild::changed.tell();
});
}  // namespace

void CastleManageContainer::onBuilt() {
  list_ListItem_CastleReward_M.fill([this](ListItem_CastleReward_M& row, int i) {
    SetMunpaMember(row, GameMain::dicMunpaMemberData.at(GameMain::dicMunpaMemberData.keys().at(size_t(i))));
  });
  ListItem_CastleReward_M_My->object().control->look = "row.selected";
  follow(*this, guild::changed, [this] { SetManageUI(); });
}
void CastleManageContainer::Open(int castleID) {
  CastleID = castleID;
  if (!known(castleID) || !guild::mine()) return hide();
  show();
  rules_.pick(Equally);
  SetManageUI();
  askForTaxes(castleID);
  if (GameMain::dicMunpaMemberData.empty() || membersUntil <= Clock::realTime()) NetworkMain::GetMunpaMemberList();
}

// --- the taxes

void CastleManageContainer::SetManageUI() {
  const Known one = known(CastleID);
  if (!one) return hide();
  const class_CastleInfo& castle = one.castle();
  const auto type = enum_CastleType(one.row().iCastle_Type);
  const bool main = type == enum_CastleType::MainCastle, world = type == enum_CastleType::WorldCastle;
  Text_TaxRate = fmt::format("일반세율 {}%", castle.iTaxRate);
  usable(Button_Type1_TaxRate, guild::master() && !world);
  setOrHide(Text_TaxRateTribute, main || world ? fmt::format("조공세율 {}%", castle.iTaxRate_Tribute) : "");
  Button_Type1_TaxRateTribute.shown(main || world);
  usable(Button_Type1_TaxRateTribute, guild::master() && main);
  Text_RankDecisionTime.shown(!world);
  const auto both = [](const char* what, int now, int all) {
    return fmt::format("{} {}({})", what, grouped(now), grouped(all));
  };
  Text_Tax_Dia = both("다이아", castle.iDistributableTax_Dia, castle.iAccumTax_Dia);
  Text_Tax_Coin = both("엽전", castle.iDistributableTax_Coin, castle.iAccumTax_Coin);
  usable(Button_Type1_ShareOut,
         guild::master() && (castle.iDistributableTax_Dia > 0 || castle.iDistributableTax_Coin > 0));
  ClickDistribute(rules_.picked());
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

// --- who gets them

int CastleManageContainer::share(int tax, const MunpaMemberData& member, int rule) {
  const auto& members = GameMain::dicMunpaMemberData;
  if (rule == ToMaster) return member.mClass == int(MunpaMemberClass::Master) ? tax : 0;
  int64_t sumWeeklyDistribute = 0;
  for (const auto& [unique, one] : members) sumWeeklyDistribute += one.WeeklyContribution;
  if (rule == ByContribution && sumWeeklyDistribute > 0)
    return int(int64_t(tax) * member.WeeklyContribution / sumWeeklyDistribute);
  return tax / std::max(int(members.size()), 1);
}
void CastleManageContainer::SetMunpaMember(ListItem_CastleReward_M& row, const MunpaMemberData& member) const {
  const class_CastleInfo& castle = GameMain::dic_Castle.at(CastleID);
  row.Text_Class = UIManager::GetMunpaClassStr(member.mClass);
  row.Text_Name = member.name;
  row.Text_Contribution = fmt::format("{}\n({})", grouped(member.WeeklyContribution), grouped(member.contribution));
  row.Text_ShareOut_Dia = grouped(share(castle.iDistributableTax_Dia, member, rules_.picked()));
  row.Text_ShareOut_Coin = grouped(share(castle.iDistributableTax_Coin, member, rules_.picked()));
}
void CastleManageContainer::ClickDistribute(int distributeType) {
  if (!rules_.pick(distributeType)) return;
  list_ListItem_CastleReward_M.count(GameMain::dicMunpaMemberData.size());
  const MunpaMemberData* const me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique);
  ListItem_CastleReward_M_My->object().setActive(me != nullptr);
  if (me) SetMunpaMember(*ListItem_CastleReward_M_My, *me);
}
void CastleManageContainer::ClickShareOut() {
  if (!Button_Type1_ShareOut.touchable()) return;
  ask(*this, "세금을 분배하시겠습니까?",
      [castle = CastleID, rule = rules_.picked()] { NetworkMain::CastleProcess(Order::ShareOut, castle, rule); });
}
