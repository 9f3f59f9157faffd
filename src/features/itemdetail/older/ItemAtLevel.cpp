#include "features/itemdetail/older/ItemAtLevel.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "ui/items/ItemTexts.h"

// What these do is no stat.
static bool givesStats(const _TextData_ItemInfo_New& row) {
  using Type = ItemDetailType;
  constexpr Type others[] = {
      Type::SICKLE, Type::STATGAINER_PERMANENT, Type::STATGAINER, Type::SkillUpgrade, Type::FiveGem, Type::Skill_Book,
      Type::ETC,    Type::Product_Item,         Type::Coin,       Type::Food,         Type::Recipe,  Type::Food_Make};
  return row.iItem_EquipType != int(enum_Item_EquipType::ETC) && !holds(others, Type(row.iItem_DetailType));
}

std::string older::explainItem(int item, int level) {
  const auto* const row = items().find(item);
  if (!row) return {};
  std::string text = explainKind(*row);
  if (const std::string story = row->GetExplain(); !story.empty()) text += "[설명] : " + story + "\n";
  std::vector<std::string> effects;
  if (givesStats(*row))
    for (const auto& [stat, value] : ui::itemEffects(*row, level)) effects.push_back(stat + value);
  if (!effects.empty()) text += fmt::format("[효과] : {}\n", fmt::join(effects, ", "));
  return text + explainWorth(*row);
}
