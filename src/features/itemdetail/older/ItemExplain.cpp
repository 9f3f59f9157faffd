#include "features/itemdetail/older/ItemExplain.h"

#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "engine/base/Lists.h"
#include "engine/ui/Widget.h"
#include "ui/items/ItemTexts.h"

namespace {
using Type = ItemDetailType;
constexpr const char *reached = "<color=#00FF00>", *missing = "<color=#969696>";

// What is in these counts, and is told elsewhere.
bool tellsNoEffect(const _TextData_ItemInfo_New& row) {
  constexpr Type kinds[] = {Type::DungeonCharge,
                            Type::DungeonCountCharge,
                            Type::Package_Item,
                            Type::Random_Box,
                            Type::SelectBox,
                            Type::SummonBox,
                            Type::Coin,
                            Type::Transform_Confirmation,
                            Type::Suho_Confirmation,
                            Type::Eightstone_Confirmation};
  return row.iItem_EquipType == int(enum_Item_EquipType::ETC) || holds(kinds, Type(row.iItem_DetailType));
}
// What these do is no stat.
bool givesStats(const _TextData_ItemInfo_New& row) {
  constexpr Type others[] = {
      Type::SICKLE, Type::STATGAINER_PERMANENT, Type::STATGAINER, Type::SkillUpgrade, Type::FiveGem, Type::Skill_Book,
      Type::ETC,    Type::Product_Item,         Type::Coin,       Type::Food,         Type::Recipe,  Type::Food_Make};
  return row.iItem_EquipType != int(enum_Item_EquipType::ETC) && !holds(others, Type(row.iItem_DetailType));
}
std::string lineOf(const std::vector<ui::ItemEffect>& effects) {
  std::vector<std::string> all;
  for (const auto& [stat, value] : effects) all.push_back(stat + value);
  return all.empty() ? "" : fmt::format("[효과] : {}\n", fmt::join(all, ", "));
}
std::string explain(const GameMain::Owned& item, const std::string& effects) {
  std::string text = older::explainKind(*item.row);
  const std::string story = replaced(item.row->GetExplain(), "\u00A0", " ");  // it begins behind those words
  if (!story.empty()) text += "[설명] : " + story + "\n";
  return text + effects + older::explainWorth(item);
}
}  // namespace

void older::nameItem(Widget& label, const GameMain::Owned& item) {
  const int level = item.item ? item.item->reinforcement : 0;
  label = items().GetItemName(item.row->iItem_Index, item.item && item.item->boundType, level, false);
  label.textColor(items().GetItemColor(item.row->iItem_ItemRank, false));
}

std::string older::explainKind(const _TextData_ItemInfo_New& row) {
  return fmt::format("[등급] : {}{}</color>\n[직업] : {}\n[종류] : {}\n",
                     items().GetItemHexColorCodes(row.iItem_ItemRank), items().GetRankText(row.iItem_ItemRank),
                     items().GetItem_Job(row.iItem_Index), items().GetString_DetailType(row.iItem_DetailType));
}
std::string older::explainWorth(const GameMain::Owned& item) {
  const _TextData_ItemInfo_New& row = *item.row;
  int deal = int(row.iItem_DealType);
  if (item.item && item.item->boundType) deal &= ~(int(DealBit::Sell) | int(DealBit::Trade));  // it stays his
  return fmt::format("[무게] : {}\n[거래] : {}\n[창고] : {}\n[판매] : {}", row.iItem_Weight,
                     items().GetItemExchangel(deal), items().GetItemWarehouse(deal),
                     items().GetItemSell(deal, row.iItem_SellingPrice));
}
std::string older::explainItem(const GameMain::Owned& item) {
  const bool own = item.item && item.row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  const auto effects = own ? ui::itemEffects(*item.item) : ui::itemEffects(*item.row, 0);
  return explain(item, tellsNoEffect(*item.row) ? "" : lineOf(effects));
}
std::string older::explainItem(int item, int level) {
  const auto* const row = items().find(item);
  if (!row) return {};
  const auto effects = givesStats(*row) ? ui::itemEffects(*row, level) : std::vector<ui::ItemEffect>();
  return explain({nullptr, row}, lineOf(effects));
}

std::string older::explainSet(const _TextData_ItemInfo_New& row) {
  const auto* set =
      TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.find(row.iItem_SetInfoID);
  if (!set) return {};
  const std::string below(24, ' ');  // the pieces stand under one another
  std::string text = "[장착장비] : ";
  int worn = 0;
  for (const int index : set->List_SetItem) {
    const auto* piece = items().find(index);
    if (!piece) continue;
    const bool wears = GameMain::CheckEquipItemCurPreset(index);
    worn += wears;
    text += (wears ? reached : missing) + piece->strItem_Name + "</color>\n" + below;
  }
  text += "\n";
  for (const auto& [step, stat] : set->dicSetItem_Stats) {
    if (stat.Key == 0) continue;
    const StatFuntion::Item_GetStr_Diff effect(stat.Key, stat.Value);
    text += fmt::format("[{}세트효과] : {}{} +{}{}</color>\n", step + 1, worn > step ? reached : missing,
                        replaced(effect.GetKey_Str(), " +", ""), stat.Value, effect.IsNeedPerkey() ? "%" : "");
  }
  return text;
}
