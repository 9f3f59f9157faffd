#include "features/castle/older/CastleCon_Tax.h"

#include "core/Icons.h"
#include "ui/framework/OlderWindows.h"

using namespace castle;

namespace {
constexpr const char* names[] = {"신물관", "공작관", "아서관", "연무관"};
}

std::string CastleCon_Tax::MakeCastleState(int times) {
  return times < 1 ? "빈 주인" : fmt::format("{}회 수성 성공", times);
}
void ListItem_CastleCon_Tax::show(int castle) {
  const Known one = known(castle);
  const bool owned = hasOwner(one.castle());
  DataKey = castle;
  Image_Castle.sprite(UIManager::GetSprite(one.row().strCastle_Icon, AtlasType::PictureUIAtlas).name);
  Text_Catle_Name = nameOf(castle);
  setOrHide(Text_Catle_State, owned ? CastleCon_Tax::MakeCastleState(one.castle().iDefenseSucCnt) : "");
  Image_Munpa.shown(owned);
  Image_Munpa.sprite(UIManager::GetMunpaIcon(one.castle().m_MunpaSimpleInfo.iMarkIDX).name);
  Text_OwnerMunpa = owned ? one.castle().m_MunpaSimpleInfo.strName : "";
  Text_Tax = fmt::format("{}% /  {} %", one.castle().iTaxRate, one.castle().iTaxRate_Tribute);
}
void ListItem_CastleCon_Tax::ClickListItem() { above<CastleCon_Tax>(*this).choose(int(DataKey)); }

void CastleCon_Tax::onBuilt() {
  listItem_CastleCon_Taxes.fill([this](ListItem_CastleCon_Tax& row, int i) { row.show(listed_[size_t(i)]); });
}
void CastleCon_Tax::fill() {
  if (GameMain::dic_Castle.empty())
    whenKnown([] {
      if (auto* const screen = older::shown<CastleCon_Tax>()) screen->fill();
    });
  listed_.clear();
  for (const auto& [castle, its] : GameMain::dic_Castle)
    if (known(castle)) listed_.push_back(castle);
  listItem_CastleCon_Taxes.count(listed_.size());
  manage(false);
  choose(listed_.empty() ? 0 : listed_[0]);
}

void CastleCon_Tax::manage(bool on) {
  setOrHide(Text_Munpa_Gold, on ? "문파골드 " + grouped(GameMain::munpa_Dia) : "");
  setOrHide(Text_Munpa_Money, on ? "문파엽전 " + grouped(GameMain::munpa_Coin) : "");
  for (size_t i = 0; i < buildings; ++i) {
    Text_ManageMent_Item[i] = fmt::format("{} {}단계", names[i], Castle_Buff_Level[i]);
    older::showTab(Text_ManageMent_Item[i], on);
  }
  Click_ManageMent_Item(on ? SinMol : buildings);
}
void CastleCon_Tax::Click_ManageMent() { manage(building_ == buildings); }
void CastleCon_Tax::Click_ManageMent_Item(int building) {
  building_ = building;
  const bool chosen = building < buildings;
  const int level = chosen ? Castle_Buff_Level[size_t(building)] : 0;
  setOrHide(Text_Level_Selected, chosen ? fmt::format("{} {}단계", names[building], level) : "");
  setOrHide(Text_EffectLevel, chosen ? fmt::format("효과 {}단계 → {}단계", level, level + 1) : "");
  Button_Upgrade.shown(chosen);
}
void CastleCon_Tax::Click_Upgrade() {
  if (building_ == buildings) return;
  Log::log("{}강화시도", names[building_]);
  toast(tr("SYSTEM.ERROR.Ready"));
}

void CastleCon_Tax::choose(int castle) {
  const Known one = known(castle);
  if (!one) return;
  listItem_CastleCon_Taxes.choose(castle);
  Text_CastleName = nameOf(castle);
  Text_DefenseCount = MakeCastleState(one.castle().iDefenseSucCnt);
  Text_MunpaName = one.castle().m_MunpaSimpleInfo.strMasterName;
  Text_TradeTax = fmt::format("{}%", one.castle().iTaxRate);
  Text_LocalTax = fmt::format("{}%", one.castle().iTaxRate_Tribute);
  const auto reward = [](const char* what, const std::vector<int>& rewards, size_t place) {
    return fmt::format("{} {}", what, place < rewards.size() ? grouped(rewards[place]) : "-");
  };
  const auto &diamonds = one.row().iCastle_DefSucReward_Dia, &coins = one.row().iCastle_DefSucReward_Coin;
  Text_Reward_Win_Gold = reward("점령 보상 다이아", diamonds, 0);
  Text_Reward_Win_Money = reward("점령 보상 엽전", coins, 0);
  Text_Reward_KeepWin_Gold = reward("수성 보상 다이아", diamonds, 1);
  Text_Reward_KeepWin_Money = reward("수성 보상 엽전", coins, 1);
}
