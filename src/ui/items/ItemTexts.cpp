#include "ui/items/ItemTexts.h"

#include "core/Items.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/items/TextData_EnchantAddInfo.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SpecialItemCreationInfo.h"
#include "ui/items/ItemIcon_New.h"

namespace {
const TextData_ItemInfo& items() { return TextDataHolder::GetTextData_ItemInfo(); }

// `unique` 0: nobody has it.
std::vector<ui::ItemEffect> effects(const StatFuntion::Stats& stats, const _TextData_ItemInfo_New& row,
                                    uint64_t unique) {
  const GameMain::Owned inItsPlace = GameMain::owned(GameMain::CheckEquipItem(ItemEquipPos_New(row.iItem_EquipLoc)));
  const bool plain = row.iItem_EquipType != int(enum_Item_EquipType::Equip) || GameMain::IsEquiped(unique, false);
  const bool compares = !plain && inItsPlace;
  const StatFuntion::Stats worn =
      compares ? items().GetItem_StatDiff_New(*inItsPlace.item, true) : StatFuntion::Stats{};
  const OrderedMap<int, std::string> values =
      compares ? StatFuntion::MakeStr_Item_Info_Compare_Dic(worn, stats, false)
               : StatFuntion::MakeStr_Item_Info_Single_Dic(plain ? 0 : 1, stats, false);
  std::vector<ui::ItemEffect> lines;
  for (const auto& [stat, value] : values)
    if (stats.get(stat).GetValue() != 0 || worn.get(stat).GetValue() != 0)
      lines.push_back({StatFuntion::Item_GetStr_Diff(stat, 0).GetKey_Str(), value});
  return lines;
}
}  // namespace

void ui::nameItem(const ItemIcon_New& icon, Widget& name, Widget* grade) {
  if (!icon.itemInfo) {
    name = "";
    if (grade) *grade = "";
    return;
  }
  const _TextData_ItemInfo_New& row = *icon.itemInfo;
  const bool equips = row.iItem_EquipType == int(enum_Item_EquipType::Equip);
  const Color color = items().GetItemColor(row.iItem_ItemRank, false);
  name = items().GetItemName(row.iItem_Index, icon.boundType, equips ? icon.UpOrCnt : 0, false);
  name.textColor(color);
  if (!grade) return;
  *grade = items().GetItemRank(row.iItem_Index, false);
  grade->textColor(color);
}

std::vector<ui::ItemEffect> ui::itemEffects(const ItemLiveData_New& item) {
  const auto* row = items().find(item.index);
  return row ? effects(items().GetItem_StatDiff_New(item, true), *row, item.unique) : std::vector<ItemEffect>{};
}
std::vector<ui::ItemEffect> ui::itemEffects(const _TextData_ItemInfo_New& row, int reinforcement) {
  return effects(items().GetItem_StatDiff_New(row.iItem_Index, 1, reinforcement), row, 0);
}

std::string ui::uniqueEffects(const ItemLiveData_New& item) {
  const auto* row = items().find(item.index);
  const bool special = row && row->CheckUniqueIndexUseSpecialTextData() == 1;
  std::vector<std::string> lines;
  for (int option : item._Array_UniqueEffect) {
    int stat = 0, value = 0;
    const auto found = special ? TextDataHolder::GetTextData_SpecialItemCreationInfo().GetItem_StatDiff_New(
                                     item.index, item.reinforcement, option)
                               : std::nullopt;
    if (found)
      stat = found->_StatKey, value = found->GetValue();
    else if (const auto* made =
                 TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_indexKey_ItemCreationInfo.find(option))
      stat = made->iOption, value = made->iValue;
    if (value != 0) lines.push_back(items().GetItem_Stat(stat, std::to_string(value), true, false, false));
  }
  return fmt::format("{}", fmt::join(lines, "\n"));
}

std::string ui::addedEffects(const _TextData_ItemInfo_New& row, int reinforcement) {
  if (!row.CheckUseAddInfo(false)) return {};
  const auto levels =
      TextDataHolder::Get_TextData_EnchantAddInfo().GetDic_EachReinforce_Effect(row.iSpecialIndex, false);
  if (!levels) return {};
  std::vector<std::string> lines;
  for (const auto& [level, stats] : *levels)
    for (const auto& stat : stats) {
      const std::string line =
          tr("UI.ITEM.DETAIL.DATA.18", {{"{Num}", std::to_string(level)}, {"{Effect}", stat.GetKey_Str(true, false)}});
      lines.push_back(level > reinforcement ? UIManager::RichTextColor(enum_TextColor::Gray, line) : line);
    }
  return fmt::format("{}", fmt::join(lines, "\n"));
}
