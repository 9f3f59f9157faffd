#include "data/quests/TextData_Mission.h"

#include "core/Quests.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_MissionInfo", TextData_Mission, GetTextData_Mission)

namespace {
void readRewardItems(TableRow& r, _TextData_Mission& x) {
  std::vector<int> items;
  int count;
  r >> items >> count;
  for (size_t i = 0; i < items.size(); ++i) {
    if (items[i] == 0) continue;
    const auto job = JOB_TYPE(i + 1);
    x.Dic_Reward_Item.add(job, {items[i], count});
    x.Dic_Reward_ItemBoundType.add(job, false);
  }
}
}  // namespace

bool TextData_Mission::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_Mission x;
    r >> x._iIndex;
    r.skip() >> x._e_Type >> x._iGroup >> x._iLevel >> translated(x._Str_Name) >> x._e_Goal >> x._iTargetIndex >>
        x._iTargetValue;
    for (enum_CostType coin : {enum_CostType::Gold, enum_CostType::Silver, enum_CostType::Coin})
      r >> x._Dic_Reward_Coin[coin];
    readRewardItems(r, x);
    x._e_InnerType = x._iGroup >= 0 && x._iGroup <= 3 ? InnerType(x._iGroup) : InnerType::GrowUp;

    const _TextData_Mission* row;
    if (m_dicTextData_Mission.add(x._iIndex, x)) {
      row = m_dicTextData_Mission.find(x._iIndex);
    } else {
      Log::log("Error : {}", x._iIndex);
      row = &repeated_.emplace_back(x);
    }
    m_dicTextData_Mission_Type_InnerType_Group_List[x._e_Type][x._e_InnerType][x._iGroup].push_back(row);
    m_dicTextData_Mission_Type_Group_List[x._e_Type][x._iGroup].push_back(row);
  });
}

const TextData_Mission::Rows* TextData_Mission::GetTextData(enum_Mission::enum_Achievement_Type Type,
                                                            InnerType innerType, int Group) const {
  const auto* inner = m_dicTextData_Mission_Type_InnerType_Group_List.find(Type);
  const auto* groups = inner ? inner->find(innerType) : nullptr;
  const Rows* rows = groups ? groups->find(Group) : nullptr;
  if (!rows)
    Log::error("TextData_Mission _ GetTextData Error - NotContaioned item Try : {} / {}/ {}", nameOrNumber(Type),
               nameOrNumber(innerType), Group);
  return rows;
}

const _TextData_Mission* TextData_Mission::GetTextData_NextQuest(int QuestIndex) const {
  const auto* mission = m_dicTextData_Mission.find(QuestIndex);
  const Rows* chain = mission ? GetTextData(mission->_e_Type, mission->_e_InnerType, mission->_iGroup) : nullptr;
  if (chain)
    for (const _TextData_Mission* row : *chain)
      if (row->_iLevel == mission->_iLevel + 1) return row;
  return nullptr;
}

std::string TextData_Mission::GetProcessString(int iMissionindex) const {
  if (const auto* mission = m_dicTextData_Mission.find(iMissionindex))
    return replaced(Get_GoalString(mission->_e_Goal, false), "[Val]",
                    GetMissionGoalTypeStr(mission->_e_Goal, iMissionindex));
  Log::error("TextData_Mission _ GetProcessString Error - NotContaioned Index Try : {}", iMissionindex);
  return {};
}

std::string TextData_Mission::Get_GoalString(Goal WantType, bool) const {
  return translation("UI.Mission." + nameOrNumber(WantType));
}

std::string TextData_Mission::GetMissionGoalTypeStr(Goal goalType, int Id) const {
  // Runs of goals whose words are numbered alike: the first goal, the last, and the first one's word.
  static constexpr struct {
    int from, to, word;
  } runs[] = {{1, 16, 9},   {18, 19, 25}, {20, 20, 30}, {21, 21, 32}, {23, 23, 40}, {24, 24, 37}, {25, 25, 41},
              {27, 30, 42}, {31, 31, 48}, {32, 36, 56}, {37, 37, 62}, {38, 45, 63}, {47, 48, 75}};
  const int goal = int(goalType);
  int word = 0;
  if (goalType == Goal::SpecialDungeon_Entry) word = Id >= 1 && Id <= 3 ? 70 + Id : 74;
  for (const auto& run : runs)
    if (goal >= run.from && goal <= run.to) word = run.word + goal - run.from;
  return word == 0 ? std::string() : translation("UI.MISSION.DATA." + std::to_string(word));
}

TextData_Mission::Pair TextData_Mission::GetCurProcess(int iMissionindex, int CurValue) const {
  if (const auto* mission = m_dicTextData_Mission.find(iMissionindex)) return {CurValue, mission->_iTargetValue};
  Log::error("TextData_Mission _ GetCurProcess Error - NotContaioned Index Try : {}", iMissionindex);
  return {};
}

std::vector<int> TextData_Mission::Get_Ready_RewardMission() const {
  std::vector<int> ready;
  for (const auto& [index, progress] : GameMain::dicQuest_Achieve) {
    const auto* mission = m_dicTextData_Mission.find(index);
    if (mission && !progress.bReward && progress.iGoalCnt >= mission->_iTargetValue) ready.push_back(index);
  }
  return ready;
}

OrderedMap<enum_Mission::enum_Achievement_Type, OrderedMap<enum_Mission::enum_InnerType, bool>>
TextData_Mission::Get_BadgeData(const std::vector<int>& MissionList) const {
  OrderedMap<enum_Mission::enum_Achievement_Type, OrderedMap<InnerType, bool>> badges;
  for (int index : MissionList)
    if (const auto* mission = m_dicTextData_Mission.find(index); mission && GameMain::dicQuest_Achieve.contains(index))
      badges[mission->_e_Type].add(mission->_e_InnerType, true);
  return badges;
}
