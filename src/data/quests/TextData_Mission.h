#pragma once
#include <deque>

#include "data/CostType.h"
#include "data/PlayerEnums.h"
#include "data/SmallMap.h"
#include "data/TableRow.h"

namespace enum_Mission {
NAMED_ENUM(enum_Achievement_Type, int, Day = 0, Week = 1, Month = 2, Character = 3)
NAMED_ENUM(enum_InnerType, int, GrowUp = 0, Battle = 1, Exception = 2, Guild = 3, None = 4)
// The names are also the ends of the text keys "UI.Mission.…".
NAMED_ENUM(enum_Achievement_Goal, int, Day_MissionClear = 1, Week_MissionClear = 2, Month_MissionClear = 3,
           Kill_Monster = 4, Kill_User = 5, Kill_Boss = 6, Kill_Monster_Specific = 7, Die_Count = 8, Restore_Count = 9,
           Consume_Coin = 10, Get_Coin = 11, Login_Count = 12, Item_Use = 13, Item_Get = 14, Item_Buy = 15,
           Item_Scarp = 16, Item_Enchant_Try = 18, Item_Enchant_Success = 19, Item_Craft = 20, Reach_Level = 21,
           Reach_Add_Friend = 22, Illusion_Summon = 23, Reach_Transform = 24, Guardian_Summon = 25, Reach_Guardian = 26,
           TwelveStone_Summon = 27, Illusion_Synthesis = 28, Guardian_Synthesis = 29, TwelveStone_Synthesis = 30,
           Skill_Achieve_20 = 31, Banpa_Join = 32, Banpa_Donation = 33, Banpa_GoldAcc = 34, Banpa_SilverAcc = 35,
           Banpa_CoinAcc = 36, Banpa_MissionClear = 37, GainItem_Dragon = 38, GainIllusion_Dragon = 39,
           GainGuardian_Dragon = 40, GainTwelveStone_Dragon = 41, GainItem_God = 42, GainIllusion_God = 43,
           GainGuardian_God = 44, GainTwelveStone_God = 45, SpecialDungeon_Entry = 46, Achieve_Weapon_Enhancement = 47,
           Achieve_Armor_Enhancement = 48, Achieve_Accessary_Enhancement = 49, Achieve_equipment_Enhancement_Try = 50,
           Success_equipment_Enhancement = 51, Fail_equipment_Enhancement = 52, Use_StatusPoint = 53,
           Try_TrainingCave = 54, Achieve_Cumulative_ConnectionTime = 55, Use_SpecialDungeonTime = 56)
}  // namespace enum_Mission

// A daily, weekly or monthly mission, or an achievement. The next of its chain has the same group and one level more.
struct _TextData_Mission {
  struct Pair {
    int x = 0, y = 0;
  };
  int _iIndex = 0;
  enum_Mission::enum_Achievement_Type _e_Type{};
  enum_Mission::enum_InnerType _e_InnerType{};
  int _iGroup = 0, _iLevel = 0;
  std::string _Str_Name;
  enum_Mission::enum_Achievement_Goal _e_Goal{};
  int _iTargetIndex = 0;
  bool _bTargetBoundType = false;
  int _iTargetValue = 0;
  SmallMap<enum_CostType, uint32_t> _Dic_Reward_Coin;
  SmallMap<JOB_TYPE, Pair> Dic_Reward_Item;  // item and count
  SmallMap<JOB_TYPE, bool> Dic_Reward_ItemBoundType;
};

struct TextData_Mission {
  using Type = enum_Mission::enum_Achievement_Type;
  using InnerType = enum_Mission::enum_InnerType;
  using Goal = enum_Mission::enum_Achievement_Goal;
  using Pair = _TextData_Mission::Pair;
  using Rows = std::vector<const _TextData_Mission*>;
  using Groups = OrderedMap<int, Rows>;

  OrderedMap<int, _TextData_Mission> m_dicTextData_Mission;
  OrderedMap<Type, Groups> m_dicTextData_Mission_Type_Group_List;
  OrderedMap<Type, OrderedMap<InnerType, Groups>> m_dicTextData_Mission_Type_InnerType_Group_List;

  bool ReadTextData(const Asset& asset);
  const Rows* GetTextData(Type Type, InnerType innerType, int Group) const;
  const _TextData_Mission* GetTextData_NextQuest(int QuestIndex) const;

  std::string GetProcessString(int iMissionindex) const;  // what to do
  std::string Get_GoalString(Goal WantType, bool RemoveEtc) const;
  std::string GetMissionGoalTypeStr(Goal goalType, int Id) const;
  Pair GetCurProcess(int iMissionindex, int CurValue) const;  // done, needed

  // Of the player's own missions:
  std::vector<int> Get_Ready_RewardMission() const;
  OrderedMap<Type, OrderedMap<InnerType, bool>> Get_BadgeData(const std::vector<int>& MissionList) const;

 private:
  std::deque<_TextData_Mission> repeated_;  // of an index that was taken: they count in their groups alone
};

namespace TextDataHolder {
TextData_Mission& GetTextData_Mission();
}
