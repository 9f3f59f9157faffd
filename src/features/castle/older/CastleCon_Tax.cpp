#include "features/castle/older/CastleCon_Tax.h"

#include "engine/scene/Follow.h"
#include "features/guild/UICon_Munpa.h"
#include "ui/framework/OlderWindows.h"

using namespace castle;

std::string CastleCon_Tax::MakeCastleState(int times) {
  return times < 1 ? "빈 주인" : fmt::format("{}회 수성 성공", times);
}
void ListItem_CastleCon_Tax::show(int castle) {
  const Known one = known(castle);
  const bool owned = hasOwner(one.castle());
  DataKey = castle;
  introduce(castle, Image_Castle, Text_Catle_Name, Image_Munpa, Text_OwnerMunpa, "");
  setOrHide(Text_Catle_State, owned ? CastleCon_Tax::MakeCastleState(one.castle().iDefenseSucCnt) : "");
  Text_Tax = fmt::format("{}% /  {} %", one.castle().iTaxRate, one.castle().iTaxRate_Tribute);
}
void ListItem_CastleCon_Tax::ClickListItem() { above<CastleCon_Tax>(*this).ClickListItem(int(DataKey)); }

// --- what the castles take

void CastleCon_Tax::onBuilt() {
  listItem_CastleCon_Taxes.fill([this](ListItem_CastleCon_Tax& row, int i) { row.show(listed_[size_t(i)]); });
}
void CastleCon_Tax::fill() {
  Seleted_Castle_Index = 0;
  CastleCon_Tax_ManageMent->object().hide();
  if (GameMain::dic_Castle.empty()) GetData();
  CastleInfoResult();
}
void CastleCon_Tax::GetData() {
  whenKnown([] {
    if (auto* const screen = older::shown<CastleCon_Tax>()) screen->CastleInfoResult();
  });
  NetworkMain::GetMunpaInfo(1);
}
void CastleCon_Tax::CastleInfoResult() {
  listed_.clear();
  for (const auto& [castle, its] : GameMain::dic_Castle)
    if (known(castle)) listed_.push_back(castle);
  listItem_CastleCon_Taxes.count(listed_.size());
  if (!listed_.empty()) ClickListItem(listed_[0]);
}
void CastleCon_Tax::ClickListItem(int iCastleID) {
  const Known one = known(iCastleID);
  if (!one) {
    const bool told = GameMain::dic_Castle.contains(iCastleID);  // then the table lacks it
    const size_t entries =
        told ? TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.size() : GameMain::dic_Castle.size();
    Log::error("{} : 없는 인덱스 호출 {} / {}", told ? "텍스트데이터" : "GameMain", iCastleID, entries);
    return Close();
  }
  Seleted_Castle_Index = iCastleID;
  listItem_CastleCon_Taxes.choose(iCastleID);
  Text_CastleName = nameOf(iCastleID);
  Text_DefenseCount = MakeCastleState(one.castle().iDefenseSucCnt);
  Text_MunpaName = one.castle().m_MunpaSimpleInfo.strMasterName;
  Text_TradeTax = fmt::format("거래세 {}%", one.castle().iTaxRate);
  Text_LocalTax = fmt::format("지역세 {}%", one.castle().iTaxRate_Tribute);
  const auto reward = [](const char* what, const std::vector<int>& rewards, size_t place) {
    return fmt::format("{} {}", what, place < rewards.size() ? grouped(rewards[place]) : "더미보상");
  };
  const auto &diamonds = one.row().iCastle_DefSucReward_Dia, &coins = one.row().iCastle_DefSucReward_Coin;
  Text_Reward_Win_Gold = reward("점령 보상 다이아", diamonds, 0);
  Text_Reward_Win_Money = reward("점령 보상 엽전", coins, 0);
  Text_Reward_KeepWin_Gold = reward("수성 보상 다이아", diamonds, 1);
  Text_Reward_KeepWin_Money = reward("수성 보상 엽전", coins, 1);
}
void CastleCon_Tax::Click_ManageMent() {
  SceneObject& panel = CastleCon_Tax_ManageMent->object();
  if (panel.activeSelf()) return panel.hide();
  if (known(Seleted_Castle_Index)) return panel.show();
  Log::error("Click_ManageMent : GameMain : 없는 인덱스 호출 {} / {}", Seleted_Castle_Index,
             GameMain::dic_Castle.size());
  Close();
}

// --- what their owners could build

void CastleCon_Tax_ManageMent::onBuilt() {
  constexpr const char* names[] = {"신물관 레벨", "공작소 레벨", "아서원 레벨", "연무관 레벨"};
  for (size_t i = 0; i < buildings; ++i) Text_Level[i] = names[i] + std::to_string(Castle_Buff_Level[i]);
  follow(*this, guild::changed, [this] { MunpaInfoResult(); });
}
void CastleCon_Tax_ManageMent::onEnabled() {
  MunpaInfoResult();
  Click_ManageMent_Item(SinMol);
}
void CastleCon_Tax_ManageMent::MunpaInfoResult() {
  Text_Munpa_Gold = "문파골드 " + grouped(GameMain::munpa_Dia);
  Text_Munpa_Money = "문파엽전 " + grouped(GameMain::munpa_Coin);
  Text_BuildingItem_Value = "문파건축제 서버에서 받음";
}
void CastleCon_Tax_ManageMent::Click_ManageMent_Item(int Type) {
  constexpr const char* names[] = {"신물관", "공작관", "아서관", "연무관"};
  if (!Seleted_BuffType.pick(Type)) return object().hide();
  const int level = Castle_Buff_Level[size_t(Type)];
  Text_Level_Selected = fmt::format("{}{}단계", names[Type], level);
  Text_EffectLevel_Currunt = fmt::format("{}단계", level);
  Text_EffectLevel_After = fmt::format("{}단계", level + 1);
}
void CastleCon_Tax_ManageMent::Click_Upgrade() {
  constexpr const char* names[] = {"SinMol", "GongJak", "Asur", "YuenMu"};
  Log::log("{}강화시도", names[Seleted_BuffType.picked()]);
  toast(tr("SYSTEM.ERROR.Ready"));
}
