#include "core/Fortune.h"

State<OrderedMap<int, OrderedMap<int, std::vector<FortuneInfo>>>> GameMain::Dic_FortuneInfo = fresh;
State<bool> GameMain::_bFortuneConfirm = fresh;
State<std::vector<int>> GameMain::List_FortunePreset = fresh, GameMain::List_FortunePreset_Number = fresh;

std::vector<const _TextData_FortuneDestinyInfo*> GameMain::reachedFortuneSets(int tab) {
  std::map<int, int> colors;  // of confirmed steps
  if (const auto* steps = Dic_FortuneInfo.find(tab))
    for (const auto& [step, options] : *steps)
      if (!options.empty() && options[0].bConfirmed && options[0].iType != 0) ++colors[options[0].iType];
  std::vector<const _TextData_FortuneDestinyInfo*> reached;
  for (const auto& [index, set] : TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo)
    if (const auto its = colors.find(set.iSet_Type);
        set.iFortune_Type == tab && its != colors.end() && set.iFortune_Step <= its->second)
      reached.push_back(&set);
  return reached;
}
