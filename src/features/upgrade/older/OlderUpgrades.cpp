#include "features/upgrade/older/OlderUpgrades.h"

#include "core/Party.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "net/session/Notices.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

// --- the attempt

namespace {
// A line for each stat that the item has at either level.
std::string statsOf(const GameMain::Owned& item, int before) {
  const auto at = [&](int level) {
    return items().GetItem_StatDiff_New(item.item->index, item.item->_iQuelity, level);
  };
  const auto old = at(before);
  std::string lines;
  for (const auto& [stat, its] : at(item.item->reinforcement)) {
    const int was = old.at(stat).GetValue(), is = its.GetValue();
    if (was < 1 && is < 1) continue;
    const auto [name, value] = items().statAndValue(stat, was);
    lines += fmt::format("\n{} {} → {}", name, value, items().statAndValue(stat, is).second);
  }
  return lines;
}
}  // namespace

void ItemUpgradeTry::EnchantResult() {
  using namespace ::EnchantResult;
  const GameMain::Owned now = GameMain::owned(targetUnique);
  const int before = before_->reinforcement, after = now ? now.item->reinforcement : 0;
  const auto step = [](int level) { return level > 0 ? fmt::format("+{}", level) : "0"; };
  std::string text;
  switch (*_iResult) {
    case Success: text = before < after ? "강화에 성공하였습니다." : "저주강화에 성공하였습니다."; break;
    case Lowered: text = fmt::format("강화에 실패하여 강화수치가 {}(으)로 하락하였습니다.", after); break;
    case Reset:
    case Protected: text = "강화에 실패하여 강화수치가 초기화되었습니다."; break;
    case Destroyed: text = "강화에 실패하여 아이템이 파괴되었습니다."; break;
    default: text = "강화에 실패하였습니다.";
  }
  std::string more = before == after || !now ? "" : step(before) + " → " + step(after);
  if (*_iResult == Success && now) more += statsOf(now, before);
  tell(*this, {.text = text, .more = more}, [this] { Close(); });
}

// --- one item

int older::highestStep(const GameMain::Owned& item) {
  const int most = item.row->iItem_ItemRank == 0 ? GameMain::CashEnchantMax : GameMain::ItemEnchantMax;
  return std::min(most, upgrades::highest);
}
int OlderEnchant::lastCharmed() const { return std::min(UpgradeCon::lastCharmed(), int(GameMain::UseLuckyCharm)); }

void OlderEnchant::preview(const Owned& item, const Owned& stone) {
  UpgradeCon::preview(item, stone);
  static_cast<ItemUpgradeUIContainer&>(screen()).Window_Title = lowersIt() ? "저주 강화" : "일반 강화";
  if (!item || !stone || lowersIt()) return;
  const int level = item.item->reinforcement;
  const auto* step = upgrades::stepTo(level + 1, item, stone.row->iSpecialIndex);
  if (!step || step->iEnchant_Per_Perfect == 0 || level + 2 > highest(item)) return;
  _Text_ItemNewStep = fmt::format("{} ~ {}", _Text_ItemNewStep.text(), level + 2);
  size_t line = 0;
  for (const auto& [stat, values] : item.row->dicItem_Stats) {
    if (line == _ListItem_UpgradeStat.size()) break;
    ListItem_UpgradeStat& row = _ListItem_UpgradeStat[line++];
    const std::string one = row._Text_NewStat.text();
    row.SetListItem(item.item->index, item.item->_iQuelity, stat, level, 2);
    row._Text_NewStat = one + " ~ " + row._Text_NewStat.text();
  }
}
void OlderEnchant::ClickFuntion() {
  if (const Owned item = GameMain::owned(target))
    NetworkProcess::SendServerLog("Item UpgradeClick",
                                  fmt::format(" / UserInfo : {} / ItemUnique : {} / {} : {} / Skip : {}",
                                              GameMain::GetUserInfo(), target, lowersIt() ? "Downgrade" : "Upgrade",
                                              item.item->reinforcement, screen().skipsEffects() ? "True" : "False"),
                                  1000);
  UpgradeCon::ClickFuntion();
}
UpgradeFace OlderEnchant::face() const {
  UpgradeFace its = UpgradeCon::face();
  const Owned item = GameMain::owned(target);
  if (!item || !lowersIt()) return its;
  if (const auto* step = upgrades::stepTo(item.item->reinforcement + 1, item, upgrades::lowers))
    its.explain = fmt::format("{:g}%확률로 성공하게 됩니다.", double(step->iEnchant_Per_Up) * 100 / step->certain);
  return its;
}

void ItemUpgradeUIContainer::onBuilt() {
  UICon_Upgrade::onBuilt();
  SceneObject& place = SceneObject::create("ItemUpgradeTry", &object());
  place.stretch();
  try_ = place.add<::ItemUpgradeTry>();
}
void ItemUpgradeUIContainer::Open(uint64_t keyUnique, bool bHold, bool bUpgrade) {
  const GameMain::Owned item = GameMain::owned(keyUnique);
  if (!item) return Log::error("ItemUpgradeUI Error : 없는 아이템을 열었다?..");
  auto* tab = activeSelf() ? tabAs<UpgradeCon>() : nullptr;
  const uint64_t stone = bHold && tab ? tab->material : 0;
  if (activeSelf()) Close();
  OpenWith(UpgradeTab::Upgrade, keyUnique);
  UpgradeItemUnique = tabAs<UpgradeCon>()->target;
  if (!UpgradeItemUnique) return Close();  // the player knows why
  if (!bUpgrade) choose(upgrades::lowers);
  if (const GameMain::Owned last = GameMain::owned(stone); last && tabAs<UpgradeCon>()->material != stone)
    UICon_Upgrade::ClickListItem(*last.item);
  if (!tabAs<OlderEnchant>()->isDone(GameMain::owned(keyUnique))) return;
  if (bUpgrade) toast(tr("UI.UpgradeCon.Impossible_MaxEnchant"));
  Close();
}
void ItemUpgradeUIContainer::choose(int group) {
  const auto stones = upgrades::held([&](const GameMain::Owned& one) {
    return one.row->iSpecialIndex == group && tabAs<UpgradeCon>()->isStone(*one.row);
  });
  if (stones.empty()) return toast(tr("UI.UpgradeMultiCon.Material.Lack"));
  if (tabAs<UpgradeCon>()->material != stones[0]) UICon_Upgrade::ClickListItem(*GameMain::owned(stones[0]).item);
}
void ItemUpgradeUIContainer::ClickMaterial(int type) {
  constexpr int charm = 2;
  type == charm ? ClickProtectedCheck() : choose(type + 1);
}
void ItemUpgradeUIContainer::EffSkipUpgrade() {
  constexpr int lastSkipped = 4;
  const auto* tab = tabAs<UpgradeCon>();
  const GameMain::Owned item = GameMain::owned(tab->target);
  if (!item || !GameMain::owned(tab->material)) return toast("아이템을 확인해 주세요.");
  if (item.item->reinforcement > lastSkipped) return toast("+5강화부터 사용할 수 없습니다.");
  if (!skipsEffects()) ClickEffSkip();
  ClickFuntionButton();
}
const upgrades::TabKind* ItemUpgradeUIContainer::kindOf(UpgradeTab tab) const {
  static constexpr upgrades::TabKind own{
      "UpgradeCon", [](SceneObject& node) -> UpgradeCon_Base& { return node.add<OlderEnchant>(); }};
  return tab == UpgradeTab::Upgrade ? &own : UICon_Upgrade::kindOf(tab);
}
void ItemUpgradeUIContainer::OnItemsChanged() {
  UICon_Upgrade::OnItemsChanged();
  const auto* tab = tabAs<OlderEnchant>();
  if (tab && tab->isDone(GameMain::owned(UpgradeItemUnique)) && !attempt().activeSelf()) Close();
}
