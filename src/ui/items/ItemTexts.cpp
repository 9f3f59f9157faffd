#include "ui/items/ItemTexts.h"

#include "core/Items.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/items/TextData_EnchantAddInfo.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SpecialItemCreationInfo.h"
#include "ui/items/ItemIcon_New.h"
#include "world/effects/Effects.h"

namespace {
// `unique` 0: nobody has it.
std::vector<ui::ItemEffect> effects(const StatFuntion::Stats& stats, const _TextData_ItemInfo_New& row,
                                    uint64_t unique) {
  const GameMain::Owned inItsPlace = GameMain::owned(GameMain::CheckEquipItem(ItemEquipPos_New(row.iItem_EquipLoc)));
  const bool plain = row.iItem_EquipType != int(enum_Item_EquipType::Equip) || GameMain::IsEquiped(unique, false);
  const bool compares = !plain && inItsPlace;
  const StatFuntion::Stats worn =
      compares ? items().GetItem_StatDiff_New(*inItsPlace.item, true) : StatFuntion::Stats{};
  const OrderedMap<int, std::string> values =
      compares ? StatFuntion::MakeStr_Item_Info_Compare_Dic(worn, stats, false, false)
               : StatFuntion::MakeStr_Item_Info_Single_Dic(plain ? 0 : 1, stats, false);
  std::vector<ui::ItemEffect> lines;
  for (const auto& [stat, value] : values) {
    if (!compares && stats.get(stat).GetValue() == 0) continue;
    const std::string name = StatFuntion::Item_GetStr_Diff(stat, 0).GetKey_Str();
    const bool lost = compares && stats.get(stat).GetValue() == 0;
    lines.push_back({lost ? UIManager::RichTextColor(enum_TextColor::Gray, name) : name, value});
  }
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

std::vector<ui::UniqueOption> ui::uniqueOptions(const ItemLiveData_New& item) {
  const auto* row = items().find(item.index);
  const bool special = row && row->CheckUniqueIndexUseSpecialTextData() == 1;
  std::vector<UniqueOption> options;
  for (int number : item._Array_UniqueEffect) {
    const auto found = special ? TextDataHolder::GetTextData_SpecialItemCreationInfo().GetItem_StatDiff_New(
                                     item.index, item.reinforcement, number)
                               : std::nullopt;
    const auto* made = TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo.find(number);
    options.push_back(found  ? UniqueOption{number, found->_StatKey, found->GetValue()}
                      : made ? UniqueOption{number, made->iOption, made->iValue, made->strOptionRank_Effect}
                             : UniqueOption{});
  }
  return options;
}

static constexpr const char* rarities[] = {"UI_Sinsung_Normal", "UI_Sinsung_Middle", "UI_Sinsung_Superior",
                                           "UI_Sinsung_Rare",   "UI_Sinsung_Hero",   "UI_Sinsung_Legend"};
std::string ui::effectOfGrade(int grade) {
  return grade > 0 && size_t(grade) <= std::size(rarities) ? rarities[grade - 1] : "";
}
std::optional<Color> ui::colorOfOption(const std::string& effect) {
  const auto its = std::find(std::begin(rarities), std::end(rarities), effect);
  if (its == std::end(rarities)) return {};
  return UIManager::GetColorByHexadecimal(
      UIManager::Get_enum_TextColor(UIManager::Get_enum_TextColor_Rank(int(its - rarities) + 1)));
}
void ui::shineBehind(SceneObject& row, const std::string& effect) {
  const Ref<EffectEndEvent> before = row.getBelow<EffectEndEvent>();
  if (before && before->object().name == effect) return;
  if (before) before->PoolMe();
  if (effect.empty()) return;
  if (EffectEndEvent* const light = GameMain::OutPoolEffect_UI(effect, row)) light->object().setFirstSibling();
}

std::string ui::uniqueEffects(const ItemLiveData_New& item) {
  std::vector<std::string> lines;
  for (const UniqueOption& option : uniqueOptions(item))
    if (option) lines.push_back(items().GetItem_Stat(option.stat, std::to_string(option.value), true, false, false));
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
