#include "data/growth/TextData_Awakening.h"

#include "data/TableRegistry.h"
#include "engine/content/Localization.h"

TABLE("Vovadu_Awakening", TextData_Awakening, GetTextData_Awakening)

namespace {
void readNeedItems(TableRow& r, _TextData_Awakening& x) {
  std::vector<int> items, counts, rates;
  r >> items >> counts >> rates;
  if (items.size() != counts.size() || items.size() != rates.size())
    r.fail(fmt::format(
        "TextData_Awakening _ ReadTextData Error : 문서에러 - 요구재화 인덱스,  개수, 확률의 배열 갯수가 맞지 "
        "않습니다. 문서 인덱스 : {} / 인덱스 갯수 : {} / 요구 개수 의 갯수 : {} / 확률 : {}",
        x._i32Index, items.size(), counts.size(), rates.size()));
  for (size_t i = 0; i < items.size(); ++i)
    if (items[i] > 0) x._List_NeedItem.push_back({items[i], counts[i], float(rates[i]) / 1000, x._i32Index, int(i)});
}

// An entry without a stat takes one cell only.
void readStats(TableRow& r, _TextData_Awakening& x) {
  for (int entry = 0; entry < 3; ++entry) {
    int stat = 0, value = 0;
    r >> stat;
    if (stat < 0) continue;
    r >> value;
    if (value != 0) x.dicAwake_Stats.set(stat, value);
  }
}
}  // namespace

bool TextData_Awakening::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_Awakening x;
    std::string groupName;
    r >> x._i32Index >> x._i32PageIndex >> x._i32HighGroup >> x._i32LowGroup >> translated(groupName) >>
        x._i32StapGroup >> translated(x._StepName) >> x._i32Step;
    readNeedItems(r, x);
    try {
      readStats(r, x);
    } catch (const std::exception&) {
      Log::error("TextData_Awakening ReadTextData Error_Index : {}", x._i32Index);
      throw;
    }
    r >> x._i32Stat_ApplicationType >> lines(x._strExplain_On_ApllicationType_2);
    r.add(m_dicTextData_Awakening, x._i32Index, x);
    addToGroups(x, groupName);
  });
}

void TextData_Awakening::addToGroups(const _TextData_Awakening& node, const std::string& groupName) {
  m_HighGroup_List[node._i32HighGroup].push_back(node._i32Index);
  auto& groups = m_dicTextData_GroupData_Awakening[node._i32HighGroup];
  groups.add(node._i32LowGroup, {node._i32HighGroup, node._i32LowGroup, node._i32PageIndex, groupName, {}, {}});
  auto& group = groups.at(node._i32LowGroup);
  group._i32List_AwakeIndex_beContained_OnGroup.push_back(node._i32Index);
  group._Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup[node._i32StapGroup].push_back(node._i32Index);
  m_PageGroup_GroupData.add(node._i32PageIndex, &group);
}

std::string TextData_Awakening::GetHighGroupName(int i32Group) const {
  const std::string* name = Localization::find(fmt::format("UI.Awake.HighTabName_{}", i32Group));
  return name ? *name : std::string();
}

OrderedMap<int, StatFuntion::Item_GetStr_Diff> _TextData_Awakening::GetStatData() const {
  OrderedMap<int, StatFuntion::Item_GetStr_Diff> stats;
  bool skip = _i32Stat_ApplicationType == 2;  // its first stat is told by the explanation
  for (const auto& [stat, value] : dicAwake_Stats) {
    if (!std::exchange(skip, false)) stats.add(stat, {stat, value, 0});
  }
  return stats;
}
