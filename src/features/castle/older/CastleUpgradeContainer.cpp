#include "features/castle/older/CastleUpgradeContainer.h"

#include "core/Icons.h"
#include "core/TextColors.h"
#include "core/WordParticles.h"
#include "data/npcs/TextData_NPCEnchantInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/guild/GuildMessages.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"

using namespace castle;

namespace {
const TextData_NPCEnchantInfo& table() { return TextDataHolder::GetTextData_NPCEnchantInfo(); }
const auto* person(int npc) { return TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npc); }

const char* priceName(bool diamonds) { return diamonds ? "강화 다이아" : "강화 엽전"; }
struct Price {  // of the next level
  bool diamonds;
  int amount;
  int64_t held() const { return diamonds ? int64_t(GameMain::munpa_Dia) : int64_t(GameMain::munpa_Coin); }
};
std::optional<Price> priceOf(const _TextData_NPCEnchantInfo& now) {
  constexpr int highest = 10;
  return now.iNPC_EnchantLv < highest ? std::optional(Price{now.iNPC_UpType != 0, now.iNPC_UpCost}) : std::nullopt;
}
}  // namespace

void ListItem_CastleUpgrade::show(int npc, int level) {
  const _TextData_NPCInfo_New& its = *person(npc);
  DataKey = npc;
  Image_NpcIcon.sprite(its.strNPC_Icon);
  Image_NpcIcon.shown(its.strNPC_Icon != "0");
  Text_Name = fmt::format("Lv{} {}", level, its.strNPC_Name);
  setOrHide(Text_Explain, its.strNPC_Role != "0" ? its.strNPC_Role : "");
}
void ListItem_CastleUpgrade::ClickListItem() { above<CastleUpgradeContainer>(*this).ClickNpc(int(DataKey)); }

void CastleUpgradeContainer::onBuilt() {
  list_ListItem_CastleUpgrade.fill([this](ListItem_CastleUpgrade& row, int i) {
    const auto [npc, level] = listed_[size_t(i)];
    row.show(npc, level);
  });
}
void CastleUpgradeContainer::Open(int castleID) {
  CastleID = castleID;
  npc_ = 0;
  if (!known(castleID) || !guild::mine()) return hide();
  show();
  UpgradeDataResult();
  if (!GameMain::dic_CastleUpgradeInfo.contains(castleID)) NetworkMain::GetCastleUpgradeInfo(castleID);
}
void CastleUpgradeContainer::UpgradeDataResult() {
  listed_.clear();
  for (const auto& [npc, level] : GameMain::dic_CastleUpgradeInfo.get(CastleID))
    if (table().find(npc, level) && person(npc)) listed_.emplace_back(npc, level);
  list_ListItem_CastleUpgrade.count(listed_.size());
  Obj_NoneList.shown(listed_.empty());
  Text_MunpaDia = "문파 다이아 " + grouped(GameMain::munpa_Dia);
  Text_MunpaCoin = "문파 엽전 " + grouped(GameMain::munpa_Coin);
  ClickNpc(npc_ == 0 && !listed_.empty() ? listed_[0].first : npc_);
}

void CastleUpgradeContainer::ClickNpc(int npc) {
  const int level = GameMain::dic_CastleUpgradeInfo.get(CastleID).get(npc);
  const auto* const row = table().find(npc, level);
  npc_ = row ? npc : 0;
  row ? list_ListItem_CastleUpgrade.choose(npc) : list_ListItem_CastleUpgrade.choose({});
  const std::optional<Price> price = row ? priceOf(*row) : std::nullopt;
  Text_NpcName = row ? fmt::format("Lv{} {}", level, person(npc)->strNPC_Name) : "-";
  Text_NpcExplain = row ? "-현재 능력치-\n" + table().GetStatsExplain(npc, level) : "-";
  if (price)
    Text_NpcExplain = Text_NpcExplain.text() + "\n-다음레벨 능력치-\n" + table().GetStatsExplain(npc, level + 1);
  Text_CostT = row ? priceName(row->iNPC_UpType != 0) : "";
  Image_CostIcon.shown(row);
  Image_CostIcon.sprite(row && row->iNPC_UpType != 0 ? "Goods_02" : "Goods_00");
  Text_Cost = price ? grouped(price->amount) : "-";
  UIManager::SetTextColor(price && price->held() < price->amount ? enum_TextColor::Red : enum_TextColor::White,
                          Text_Cost);
  usable(Button_Type1_Upgrade, price && guild::master());
}

void CastleUpgradeContainer::ClickUpgrade() {
  if (!Button_Type1_Upgrade.touchable()) return;
  if (phaseOf(CastleID) == enum_CastleState::War) return toast("전쟁중엔 업그레이드 할수 없습니다.");
  const auto* const row = table().find(npc_, GameMain::dic_CastleUpgradeInfo.get(CastleID).get(npc_));
  const std::optional<Price> price = row ? priceOf(*row) : std::nullopt;
  if (!price) return;
  olderDialog<ConfirmManager>().SetConfirm_Cost(
      1, priceName(price->diamonds), price->amount, price->held(),
      [castle = CastleID, npc = npc_](bool yes) {
        if (yes) NetworkMain::CastleProcess(Order::Upgrade, castle, npc);
      },
      withParticles(person(npc_)->strNPC_Name + "을(를) 업그레이드 하시겠습니까?"),
      price->diamonds ? "문파보유 다이아" : "문파보유 엽전", price->diamonds ? CostType::Dia : CostType::Coin);
}
