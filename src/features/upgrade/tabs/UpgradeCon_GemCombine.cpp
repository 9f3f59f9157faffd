// Three gems of one grade become one of the next. Chosen pieces stay in the bag until the reply; what can still be
// taken is reckoned.
#include "core/HudHooks.h"
#include "core/Wallet.h"
#include "data/items/TextData_FiveElement.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeMessages.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Refresh.h"

namespace {
using Owned = GameMain::Owned;
constexpr size_t perRow = 3, mostRows = 33, mostKinds = 5;  // in one request
bool isGem(const Owned& item) { return item && item.row->iItem_DetailType == int(ItemDetailType::FiveGem); }
bool canGrow(const Owned& gem) { return gem.row->iItem_ItemRank >= 1 && gem.row->iItem_ItemRank <= 4; }

using Counts = OrderedMap<uint64_t, int>;  // of pieces by their stack
State<Counts> sentGems = fresh;
}  // namespace

class UpgradeCon_GemCombine : public UpgradeCon_Base {
 public:
  Children<ItemIcon_New> Arr_ItemIcon{this, "Arr_ItemIcon", int(perRow)};
  Child<ItemIcon_New> Top_ItemIcon{this, "Top_ItemIcon"};
  CLICKS(ClickArr_ItemIcon, ClickWantSequence)

  void Open() override {
    pieces_.clear();
    object().show();
    UpdateUi();
  }
  void Close() override { object().hide(); }

  std::vector<uint64_t> offers(int) const override { return upgrades::held(isGem); }
  bool chosen(uint64_t) const override { return false; }  // what is left of a stack tells it
  int left(const Owned& gem) const override { return gem.item->qtx - reserved(gem.item->unique); }
  bool fits(const Owned& gem) const override { return left(gem) > 0; }
  void ClickListItem(const ItemLiveData_New& item) override {
    if (!upgrades::waits() && AddMaterial(item.unique)) UpdateUi();
  }

  UpgradeFace face() const override {
    return {.action = tr("UI.UpgradeCon.GemCombine.Compose"),
            .beside = tr("UI.UpgradeCon.GemCombine.Imprint"),
            .price = cost(),
            .button = upgrades::waits() ? UpgradeFace::Busy
                      : rows()          ? UpgradeFace::Ready
                                        : UpgradeFace::NotYet,
            .lists = {tr("Data.Item.DetailType.FiveGem"), ""}};
  }
  void ClickChgButton() override { screen().ClickMainTap(int(UpgradeTab::FiveGemUpgrade)); }
  void ClickFuntion() override {
    if (upgrades::waits() || rows() == 0) return;
    if (GameMain::money < cost()) return toast(tr("SYSTEM.ERROR.Coin.Use.1"));
    sentGems = counts(rows() * perRow);
    std::vector<int> amounts;
    for (const auto& [gem, count] : sentGems) amounts.push_back(count);
    NetworkMain::FiveGem_Combine(sentGems.keys(), amounts);
  }

  void ClickArr_ItemIcon(int place) {  // takes it out
    const size_t piece = shownRow() + size_t(place);
    if (upgrades::waits() || piece >= pieces_.size()) return;
    pieces_.erase(pieces_.begin() + long(piece));
    UpdateUi();
    screen().draw();
  }
  void ClickWantSequence(int) {  // as many as can be, of the lowest grade that has enough
    if (upgrades::waits()) return;
    pieces_.clear();
    for (int grade = 1; grade <= 4 && pieces_.empty(); ++grade) {
      std::vector<uint64_t> gems = upgrades::held([&](const Owned& item) {
        return isGem(item) && item.row->iItem_ItemRank == grade && item.item->itemLock == ItemLock::UnLock;
      });
      if (gems.size() > mostKinds) gems.resize(mostKinds);
      for (const uint64_t gem : gems)
        pieces_.insert(pieces_.end(), size_t(GameMain::inventoryItems_New.at(gem).qtx), gem);
      pieces_.resize(std::min(pieces_.size(), mostRows * perRow) / perRow * perRow);
    }
    if (pieces_.empty()) toast(tr("UI.UpgradeCon.GemCombine.Material.Lack"));
    UpdateUi();
    screen().draw();
  }

  void UpdateUi() override {
    std::erase_if(pieces_, [](uint64_t gem) { return !isGem(GameMain::owned(gem)); });
    for (size_t i = 0; i < perRow; ++i) {
      const size_t piece = shownRow() + i;
      const Owned gem = GameMain::owned(piece < pieces_.size() ? pieces_[piece] : 0);
      Arr_ItemIcon[i].SetItemIcon(gem ? gem.item->index : 0, false, 0);
      Arr_ItemIcon[i].object().setActive(bool(gem));
    }
    Top_ItemIcon->SetDirectly("2-3", int64_t(rows()), AtlasType::BundleUIAtlas);
  }
  void combined() {  // what was sent is gone
    pieces_.erase(pieces_.begin(), pieces_.begin() + long(rows() * perRow));
    UpdateUi();
  }

 private:
  size_t rows() const { return pieces_.size() / perRow; }  // whole ones
  size_t shownRow() const { return pieces_.empty() ? 0 : (pieces_.size() - 1) / perRow * perRow; }
  int reserved(uint64_t gem) const { return int(std::count(pieces_.begin(), pieces_.end(), gem)); }
  Counts counts(size_t pieces) const {  // in the order in which the server is told: the last row first
    Counts counts;
    for (size_t row = (pieces + perRow - 1) / perRow; row-- > 0;)
      for (size_t i = row * perRow; i < std::min(pieces, (row + 1) * perRow); ++i) ++counts[pieces_[i]];
    return counts;
  }
  int64_t cost() const {
    const Owned gem = GameMain::owned(rows() ? pieces_[(rows() - 1) * perRow] : 0);
    const auto* kind =
        gem ? TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.find(uint32_t(gem.row->iSpecialIndex))
            : nullptr;
    return kind ? int64_t(kind->_iPayment) * int64_t(rows()) : 0;
  }
  bool AddMaterial(uint64_t unique) {
    const Owned gem = GameMain::owned(unique), first = GameMain::owned(pieces_.empty() ? 0 : pieces_[0]);
    if (!isGem(gem) || left(gem) < 1) return false;
    const int grade = gem.row->iItem_ItemRank;
    const Counts kinds = counts(pieces_.size());
    const std::string refusal =
        !canGrow(gem) ? tr("UI.UpgradeCon.GemCombine.Impossible", {{"<GRADE>", items().GetRankText(grade)}})
        : gem.item->itemLock == ItemLock::Lock             ? tr("UI.UpgradeCon.EnchantMaterial.Lock")
        : rows() >= mostRows                               ? tr("UI.UpgradeCon.GemCombine.Able.Max")
        : first && first.row->iItem_ItemRank != grade      ? tr("UI.UpgradeCon.GemCombine.Compose.Able")
        : kinds.size() >= mostKinds && !kinds.find(unique) ? "한 번에 다섯 묶음까지 합성할 수 있습니다."
                                                           : "";
    if (!refusal.empty()) return toast(refusal), false;
    pieces_.push_back(unique);
    return true;
  }
  std::vector<uint64_t> pieces_;  // three a row, as they were chosen; the last row shows
};
UPGRADE_TAB(GemCombine, UpgradeCon_GemCombine, "UpgradeCon_GemCombine")

void NetworkMain::FiveGem_Combine(std::span<const uint64_t> gems, std::span<const int> counts) {
  CP_FIVE_ELEMENTAL_COMBINE order;
  std::copy_n(gems.begin(), std::min(gems.size(), mostKinds), order._i64Materialunique.begin());
  std::copy_n(counts.begin(), std::min(counts.size(), mostKinds), order._i32MaterialCount.begin());
  Log::log("CP_FIVE_ELEMENTAL_COMBINE : {}", gems.size());
  upgrades::ask({.target = gems[0]}, UILock::Combine_FiveGem, order);
}

static const net::Reply onCombine(&NetworkProcess::ReceiveFiveElementalCombine);
void NetworkProcess::ReceiveFiveElementalCombine(const SP_FIVE_ELEMENTAL_COMBINE& reply) {
  constexpr int tooPoor = 46;
  upgrades::answered();
  const Counts used = std::exchange(sentGems, {});
  if (reply._i32Result != 0)
    return toast(reply._i32Result == tooPoor ? tr("SYSTEM.ERROR.Coin.Use.1")
                                             : fmt::format("error-code : {}", reply._i32Result));
  if (auto* tab = upgrades::shownAs<UpgradeCon_GemCombine>()) tab->combined();
  for (const auto& [gem, count] : used) upgrades::useUp(gem, count);
  OrderedMap<int, int> won;
  size_t entry = 0;
  for (const int64_t number : reply._i64ResultUnique) {
    if (number == 0 || entry >= reply._i32ResultIndex.size()) continue;
    const int index = reply._i32ResultIndex[entry++];
    const uint64_t unique = uint64_t(number);
    if (ItemLiveData_New* held = GameMain::inventoryItems_New.find(unique))
      ++held->qtx;
    else
      GameMain::inventoryItems_New.set(unique,
                                       ItemLiveData_New::from({.iIndex = index, ._ui32Count = 1, .i64unique = unique}));
    ++won[index];
  }
  std::vector<int> indexes, amounts;
  for (const auto& [index, amount] : won) {
    indexes.push_back(index);
    amounts.push_back(amount);
  }
  UIManager::UIOpen_UICon_Confirm_Result(indexes, std::vector<bool>(indexes.size()), amounts, "결과", {});
  UIManager::UpdateItem();
  hud::SetCoin();
}
