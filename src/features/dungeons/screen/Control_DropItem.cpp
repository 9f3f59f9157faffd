#include "features/dungeons/screen/Control_DropItem.h"

#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_DropItem, Control_DropItem, Small, UIHigh, 0)
OPENS(Confirm_DropItem, Control_DropItem, Open)
OPENS(Confirm_DropItemMunpaDungeon, Control_DropItem, Open)
OPENS(Confirm_DropItemMunpaRaid, Control_DropItem, OpenMunpaRaid)
OPENS(Confirm_DropItemCooperate, Control_DropItem, OpenCooperate)

void Control_DropItem::onBuilt() {
  InfinitScroll.fill([this](ListItem_DropItem& row, int i) {
    const Reward& reward = rewards_[size_t(i)];
    ui::showReward(*row.ItemIcon, reward);
    const auto* item = TextDataHolder::GetTextData_ItemInfo().find(reward.index);
    row.Text_ItemName = reward.kind == Reward::Money ? UIManager::GetName_Goods(enum_CostType(reward.index))
                        : item                       ? item->GetName(reward.bound)
                                                     : "";
  });
}

void Control_DropItem::present(bool items) {
  Open();
  object().setLastSibling();
  _ItemListCon.shown(items);
  _CooperateCon.shown(!items);
  const float words = 204 + _Text_CooperateRewardContent.preferredHeight();  // with all that is around them
  Window.object().setSize({Window.object().width(), items ? 760 : std::clamp(words, 400.0f, 760.0f)});
}
void Control_DropItem::list(std::vector<Reward> rewards) {
  std::erase_if(rewards, [](const Reward& one) {
    return one.kind == Reward::Item && !TextDataHolder::GetTextData_ItemInfo().find(one.index);
  });
  rewards_ = std::move(rewards);
  present(true);
  InfinitScroll.count(rewards_.size());
}
void Control_DropItem::Open(int id) {
  const auto* drops = TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.find(id);
  if (!drops) return Close();
  Open(*drops, enum_CostType::Coin, 0);
}
void Control_DropItem::Open(const std::vector<std::string>& ids) {
  std::vector<int> items;
  for (const std::string& id : ids) items.push_back(std::atoi(id.c_str()));
  Open(items, enum_CostType::Coin, 0);
}
void Control_DropItem::Open(const std::vector<int>& items, enum_CostType costType, int64_t cost) {
  std::vector<Reward> rewards;
  for (const int item : items) rewards.push_back(Reward::item(item, 0));
  if (cost > 0) rewards.push_back(Reward::money(costType, cost));
  list(std::move(rewards));
}
void Control_DropItem::Open_GachaRateInfo(int id) {
  const auto* group = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.find(id);
  if (!group) return Close();
  std::vector<Reward> rewards;
  for (const _TextData_GachaRateInfo* row : *group)
    rewards.push_back(Reward::item(row->iGacha_RandomIDX, row->iGacha_UponCnt));
  list(std::move(rewards));
}

void Control_DropItem::tell(const char* kind, int number) {
  _Text_CooperateRewardTitle = tr(fmt::format("UI.{}.REWARD_TITLE_{:02}", kind, number));
  _Text_CooperateRewardContent = brokenLines(tr(fmt::format("UI.{}.REWARD_CONTENT_{:02}", kind, number)));
  present(false);
  readFromTop(*this);
}
void Control_DropItem::OpenMunpaRaid(int iDungeonIndex) { tell("MUNPARAID", iDungeonIndex); }
void Control_DropItem::OpenCooperate(int iDungeonIndex) { tell("COOPERATE_DUNGEON", iDungeonIndex); }
