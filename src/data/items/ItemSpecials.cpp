#include "data/items/TextData_EnchantAddInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SpecialItemCreationInfo.h"
#include "data/quests/TextData_QuestInfo.h"

bool _TextData_ItemInfo_New::CheckUseAddInfo(bool) const {
  bool thisLevel;
  return iItem_ItemRank == int(enum_ItemRank_Vovadu::Cash) && iSpecialIndex != 0 &&
         TextDataHolder::Get_TextData_EnchantAddInfo().GetBaseTextData(thisLevel, iSpecialIndex, 0);
}

int _TextData_ItemInfo_New::CheckUniqueIndexUseSpecialTextData() const {
  return TextDataHolder::GetTextData_SpecialItemCreationInfo().bHasData_WithItemIndex(iItem_Index) ? 1 : 0;
}

SmallMap<int, int> _TextData_ItemInfo_New::addedEffects(int level) const {
  SmallMap<int, int> effects;
  const auto* steps = TextDataHolder::Get_TextData_EnchantAddInfo().m_dicTextData_EnchantAddInfo.find(iSpecialIndex);
  if (!steps) return effects;
  const _TextData_EnchantAddInfo* reached = nullptr;
  for (const auto& [from, step] : *steps)
    if (from <= level && (!reached || from > reached->_i32EnchantValue)) reached = &step;
  if (reached)
    for (const auto& [stat, value] : reached->Dic_Enchant_Effect) effects.add(stat, value);
  return effects;
}

std::string TextData_ItemInfo::questCaption(int quest) const {
  const auto* row = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(quest);
  return row ? row->strQuest_Name + " 퀘스트 제공" : "퀘스트 제공 ";
}
