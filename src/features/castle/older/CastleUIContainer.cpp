#include "features/castle/older/CastleUIContainer.h"

#include "engine/base/Lists.h"
#include "features/castle/older/CastleCon_Tax.h"
#include "features/castle/older/CastleWarpUIContainer.h"
#include "features/mainscreen/older/BadgeManager.h"
#include "net/Handler.h"
#include "ui/framework/InnerWindows.h"
#include "ui/framework/OlderWindows.h"

using namespace castle;

void ListItem_CastleTab::show(int castle) {
  const Known one = known(castle);
  DataKey = castle;
  introduce(castle, Image_Castle_Tab, Text_CastleName, Image_MunpaMark_Tab, Text_MunpaName_Tab);
  Text_TaxRate_Tab = fmt::format("일반 세율 {}%", one.castle().iTaxRate);
  const auto type = enum_CastleType(one.row().iCastle_Type);
  const std::string rate = hasOwner(one.castle()) || type == enum_CastleType::WorldCastle
                               ? std::to_string(one.castle().iTaxRate_Tribute)
                               : "-";
  setOrHide(Text_TaxRate_Tribute_Tab, type == enum_CastleType::WorldCastle  ? "도성 조공 세율 " + rate + "%"
                                      : type == enum_CastleType::MainCastle ? "거점 조공 세율 " + rate + "%"
                                                                            : "");
}
void ListItem_CastleTab::ClickListItem() { above<CastleUIContainer>(*this).ClickCastleTab(int(DataKey)); }

// --- the rules

void CastleRuleInfo::fill() {
  for (int i = 0; i < pages; ++i) {
    bool known = false;
    Text_InfoTab[size_t(i)] = GameMain::GetTranslationFile(fmt::format("UI.CASTLE.RULE.TITLE.{}", i + 1), known);
    older::showTab(Text_InfoTab[size_t(i)], known);
  }
  InfoTab(0);
}
void CastleRuleInfo::InfoTab(int tab) {
  if (tabs_.pick(tab)) Text_Info = tr(fmt::format("UI.CASTLE.RULE.{}", tab + 1));
}
void CastleUIContainer::OpenRuleInfo() { older::window<CastleRuleInfo>().Open(); }
void CastleUIContainer::OpenTax() { older::window<CastleCon_Tax>().Open(); }
void CastleUIContainer::onDisabled() {
  if (auto* const rules = older::shown<CastleRuleInfo>()) rules->Close();
  if (auto* const taxes = older::shown<CastleCon_Tax>()) taxes->Close();
}

// --- the castles

void CastleUIContainer::onBuilt() {
  Button_Type1_CastleTab.fill([this](ListItem_CastleTab& row, int i) { row.show(listed_[size_t(i)]); });
  Image_Badge_MercenaryTab = older::badge(Text_MainTab[MercenaryRecruit].object());
}
void CastleUIContainer::onFrame() { Image_Badge_MercenaryTab->setActive(BadgeManager::isTold("CastleOpen")); }
void CastleUIContainer::GetData() {
  MainTabEnableUpdate();
  listed_.clear();
  Button_Type1_CastleTab.count(0);
  ClickCastleTab(0);
  onceAnswered([] {
    if (auto* const screen = older::shown<CastleUIContainer>()) screen->CastleInfoResult();
  });
}
void CastleUIContainer::CastleInfoResult() {
  if (!GameMain::dic_Castle.empty()) return ClickMainTab(std::max(tabs_.picked(), 0));
  Log::error("CastleInfoResultError : 점령전 데이터가 없음");
  Close();
}

// Whose page tells something of this castle?
bool CastleUIContainer::concerns(int castle, int tab) {
  const Known one = known(castle);
  if (!one) return false;
  const Side side = guildsSide(one.castle());
  switch (tab) {
    case CastleInfo: return true;
    case CastleManage:
    case CastleUpgrade: return side == Side::Defends;
    case MercenaryRecruit: return side != Side::None;
    case MercenaryVolunteer: return castle <= worldCastle && (recruits(castle) || one.castle().iMyMercenary != 0);
    default: return false;
  }
}
void CastleUIContainer::MainTabEnableUpdate() {
  const auto castles = GameMain::dic_Castle.keys();
  for (int i = 0; i < pages; ++i)
    older::showTab(Text_MainTab[size_t(i)],
                   i == CastleInfo ||
                       std::any_of(castles.begin(), castles.end(), [i](int castle) { return concerns(castle, i); }));
}
void CastleUIContainer::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  if (GameMain::dic_Castle.empty()) return GetData();
  listCastles();
  ClickCastleTab(listed_.empty() ? 0 : listed_[0]);
}
void CastleUIContainer::listCastles() {
  MainTabEnableUpdate();
  listed_.clear();
  for (const auto& [castle, its] : GameMain::dic_Castle)
    if (concerns(castle, CastleUIType())) listed_.push_back(castle);
  Button_Type1_CastleTab.count(listed_.size());
}
void CastleUIContainer::PhaseChanged() {
  if (GameMain::dic_Castle.empty()) return fill();  // after a war all is told anew
  const int castle = int(Button_Type1_CastleTab.chosen().value_or(0));
  listCastles();
  if (listed_.empty()) return fill();  // the page has gone
  ClickCastleTab(holds(listed_, castle) ? castle : listed_[0]);
}
void CastleUIContainer::ClickCastleTab(int castle) {
  hideAll(CastleInfoContainer, CastleManageContainer, CastleUpgradeContainer, MercenaryRecruitContainer,
          MercenaryVolunteerContainer, InfinitScroll_Mercenary);
  castle ? Button_Type1_CastleTab.choose(castle) : Button_Type1_CastleTab.choose({});
  if (!known(castle)) return;
  switch (CastleUIType()) {
    case CastleInfo: return CastleInfoContainer->Open(castle);
    case CastleManage: return CastleManageContainer->Open(castle);
    case CastleUpgrade: return CastleUpgradeContainer->Open(castle);
    case MercenaryRecruit: return MercenaryRecruitContainer->Open(castle);
    case MercenaryVolunteer: return MercenaryVolunteerContainer->Open(castle);
    default: return;
  }
}

// --- what has come

namespace {
CastleUIContainer* on(CastleUIContainer::enum_CastleUIType tab) {
  auto* const screen = older::shown<CastleUIContainer>();
  return screen && screen->CastleUIType() == tab ? screen : nullptr;
}
const net::After onSchedule(+[](const SP_CastleSchedules&) {
  if (auto* const screen = older::shown<CastleUIContainer>()) screen->PhaseChanged();
  if (auto* const ways = older::shown<CastleWarpUIContainer>()) ways->fill();
});
const net::After onOrder(+[](const SP_CastleProcess& reply) {
  auto* const screen = older::shown<CastleUIContainer>();
  if (!screen || reply._i32Result != 0) return;
  GameMain::dic_CastleChallenge.clear();
  screen->GetData();
});

const net::After onChallengers(+[](const SP_CastleChallengeInfo&) {
  if (auto* screen = on(CastleUIContainer::CastleInfo)) screen->CastleInfoContainer->ChallengeMunpaDataResult();
});
const net::After onUpgrades(+[](const SP_CastleUpgradeInfo&) {
  if (auto* screen = on(CastleUIContainer::CastleUpgrade)) screen->CastleUpgradeContainer->UpgradeDataResult();
});

const net::After onCorps(+[](const SP_MercenaryList& list) {
  constexpr int none = 1;
  if (auto* screen = on(CastleUIContainer::MercenaryRecruit)) {
    if (list.iResult == none) screen->MercenaryRecruitContainer->SetRecruitBtn();
    if (list.iResult == 0) screen->MercenaryRecruitContainer->GetListResult(list.iBounty_Dia, list.iBounty_Coin);
  }
  if (auto* screen = on(CastleUIContainer::MercenaryVolunteer); screen && list.iResult == 0)
    screen->MercenaryVolunteerContainer->GetMercenaryListResult(list.iBounty_Dia, list.iBounty_Coin);
});
const net::After onRecruits(+[](const SP_MercenaryRecruitList& list) {
  if (auto* screen = on(CastleUIContainer::MercenaryVolunteer); screen && list.iResult == 0)
    screen->MercenaryVolunteerContainer->GetRecruitMunpaDataResult();
});
const net::After onRewards(+[](const SP_MercenaryRewardList& list) {
  if (auto* screen = on(CastleUIContainer::MercenaryVolunteer); screen && list.iResult == 0)
    screen->MercenaryVolunteerContainer->GetRewardDataResult(list.iBounty_Dia, list.iBounty_Coin, list.iMyReard);
});
const net::Reply onAsking(+[](const SP_Mercenary_RequestList& list) {
  if (auto* screen = on(CastleUIContainer::MercenaryRecruit)) screen->MercenaryRecruitContainer->GetRequestResult(list);
});
}  // namespace
