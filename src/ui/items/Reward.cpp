#include "ui/items/Reward.h"

#include "core/Costs.h"
#include "core/Numbers.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/dialogs/Openers.h"
#include "ui/items/ItemIcon_New.h"

std::string ui::rewardText(const Reward& reward) {
  switch (reward.kind) {
    case Reward::Money: return UIManager::GetName_Goods(reward.index) + " " + grouped(reward.count);
    case Reward::Stat: return items().GetStatData(reward.index, int(reward.count));
    case Reward::Item:
      if (const auto* row = items().find(reward.index))
        return fmt::format("{} {}{}", row->GetName(reward.bound), grouped(reward.count), tr("SYSTEM.BASIC.TYPE.CNT.2"));
      break;
    case Reward::Nothing: break;
  }
  return "";
}

int ui::numberOn(const Reward& item) {
  const auto* const row = items().find(item.index);
  return row && row->iItem_EquipType != int(enum_Item_EquipType::Equip) ? int(item.count) : 0;
}
std::vector<int> ui::numbersOn(const std::vector<int>& items, std::vector<int> counts) {
  for (size_t i = 0; i < std::min(items.size(), counts.size()); ++i)
    counts[i] = numberOn(Reward::item(items[i], counts[i]));
  return counts;
}
void ui::showReward(ItemIcon_New& icon, const Reward& reward) {
  const bool known = reward.kind == Reward::Item && items().find(reward.index);
  icon.object().setActive(known || reward.kind == Reward::Money || reward.kind == Reward::Stat);
  if (reward.kind == Reward::Stat) {
    icon.Init();  // it may have shown a rare item, whose frame would stay
    icon.SetDirectly("Ability_Icon", reward.count, AtlasType::BundleUIAtlas);
  }
  if (known) icon.SetItemIcon(reward.index, reward.bound, numberOn(reward));
  if (reward.kind == Reward::Money) icon.SetDirectly_Goods(enum_CostType(reward.index), uint32_t(reward.count));
}

void ui::announceRewards(const std::string& title, const std::string& subTitle, const std::vector<Reward>& rewards,
                         Delegate_ConfirmReceive_Reward seen) {
  std::vector<int> indexes, counts;
  std::vector<bool> bound;
  UIManager::Costs money;
  for (const Reward& one : rewards) {
    if (one.kind == Reward::Money) money[enum_CostType(one.index)] += uint32_t(one.count);
    if (one.kind != Reward::Item) continue;
    indexes.push_back(one.index);
    counts.push_back(numberOn(one));
    bound.push_back(one.bound);
  }
  if (!indexes.empty() || !money.empty())
    UIManager::ConfirmWin_Reward(title, subTitle, std::move(seen), indexes, bound, counts, money, 0, false);
  else if (seen)
    seen();
}
