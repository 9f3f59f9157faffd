#pragma once
#include "data/PlayerEnums.h"
#include "data/TableRow.h"

struct QuestData_Main;

NAMED_ENUM(QuestType_New, int, Main = 0, Sub = 1, Special = 2, Achievements = 3, Mission = 4, Munpa = 5, Event = 6,
           Region = 7, Null = 8)
enum class GoalType {
  Nothing = 0,
  Move = 1,
  Talk = 2,
  Kill = 3,
  Use = 4,
  Get = 5,
  Wear = 6,
  Enchant = 7,
  Buy = 8,
  Sell = 9,
  LevelAttainment = 10,
  Clear_Dungeon = 11,
  TimeAttack = 16,
  Skill = 17,
  Munpa = 18,
  Potion_Auto = 19,
  SkillBookUse = 20,
  SkillSlotDrag = 21,
  EightStoneEquip = 22,
  LevelAttain = 23,
  PlayerKill = 24,
  Exile = 99
};
enum class QuestOfferConditionType {
  None = 0,
  PrecedingQuest = 1,
  ContainItem = 2,
  LimitLevel = 3,
  UseItem = 4,
  PCGrade = 5
};

struct QuestReward {
  int ItemIndex = 0, ItemValue = 0;
  bool BoundType = false;
};

struct _TextData_QuestInfo_New {
  struct QuestTargetInfo {
    int iQuest_Goal_Type = 0;                       // a GoalType; 0: this place is empty
    std::vector<int> iQuest_Goal_Target;            // one for each job, from the swordsman on
    std::vector<bool> iQuest_Goal_TargetBoundType;  // all false
    int iQuest_InnerGoal_Target = 0;                // who drops the item, which inner map
    int iQuest_Goal_Var = 0;                        // how many
    // For the player's job (player::jobColumn()). A list too short for it means the same for all behind its end.
    int targetFor(size_t job) const {
      return iQuest_Goal_Target.empty() ? 0 : iQuest_Goal_Target[std::min(job, iQuest_Goal_Target.size() - 1)];
    }
  };
  struct QuestOffer {
    int iQuest_Offer_Type = 0;  // a QuestOfferConditionType
    int iQuest_Offer_Value = 0;
    bool bQuest_Offer_BoundType = false;
  };
  struct struct_Exception_Action {
    int _i32_NpcIndex = 0;
    std::vector<int> List_i32_TalkIndex;
  };

  int iQuest_Index = 0, iQuest_NextIndex = 0;
  std::string strQuestOfferNpc_Name, strQuestEndNpc_Name, strQuest_Name;
  int iQuest_Type = 0;  // a QuestType_New
  int iQuest_Tab = 0, iQuest_Group = 0, iQuest_Step = 0;
  std::vector<QuestTargetInfo> List_QuestTarget;  // always five
  int iQuest_DropItem1 = 0, iQuest_DropItemRate1 = 0;
  std::string strQuest_Title, strQuest_Explain;
  int iQuest_GoalLocationMapIDX = 0;
  std::vector<int> iQuest_GoalLocation1, iQuest_GoalLocation2, iQuest_GoalLocation3;
  int iQuest_MoveCost = 0;
  int iQuest_OfferNpcIdx = 0;
  std::vector<QuestOffer> List_QuestOffer;
  std::vector<int> List_Quest_OfferNpcTalkIdx;
  int iQuest_RewardNpcIdx = 0;
  std::vector<int> iQuest_RewardNpcPos, List_Quest_RewardNpcTalkIdx;
  int iQuest_RewardExp = 0, iQuest_RewardCoin = 0;
  OrderedMap<JOB_TYPE, std::vector<QuestReward>> dicQuest_RewardItem;
  int iQuest_ProperAtk = 0;
  std::string strQuest_Local;
  int iQuest_SaveArr = 0, iQuest_SaveShift = 0;  // the word and the bit that tell that it is done
  int iQuest_SelectRewardItem = 0;
  int iQuest_Tutorial = 0;  // 1: newcomers are guided; 3: a choice of branches, done with the first progress
  int iQuest_WarpIndex = 0;
  OrderedMap<int, struct_Exception_Action> Dic_Exception_TalkList;  // 1 to 6
  int iQuest_Link = 0;                                              // 1: a step of a relay
  int _i32ReAcceptAble = 0;
  int iQuest_Link_StartIndex = -1;  // where its relay starts
  int iCameraAction_Index = 0, iEpisodeIndex = 0, iEFFOnOff = 0;

  // No column fills these.
  int iQuest_OfferLevel = 0, iQuest_MoveWindowOpen = 0, iQuest_ProperLv = 0, iQuest_TimeLimit = 0;
  std::vector<int> List_Quest_DuringQuest_NpcTalkIdx;

  bool IsNeedActivityAutoFight() const;
  bool HasType(int goalType, bool CheckOnlyFist) const;
  bool IsCanCancleAbleType() const { return iQuest_Type == int(QuestType_New::Sub); }
  bool IsCanReAcceptAble() const { return _i32ReAcceptAble == 1; }
};

struct TextData_QuestInfo {
  // A relay: quests that follow one another, with the reward at the end.
  struct LinkedQuest_Data {
    std::vector<int> List_QuestIndex;
    int Int32_StartQuestIndex = 0, Int32_EndQuestIndex = 0;
    LinkedQuest_Data Copy() const { return *this; }
  };
  using Row = _TextData_QuestInfo_New;
  using Progress = std::optional<std::pair<int, int>>;  // done, needed; none: nothing to count

  OrderedMap<int, std::vector<std::string>> TapInfo;  // the sub tabs of the book's four main tabs
  OrderedMap<int, Row> m_dicTextData_QuestInfo_New;
  OrderedMap<int, LinkedQuest_Data> m_dicTextData_LinkedQuestInfo;  // by the first quest
  int iTutorialClear = -1;                                          // the quest that ends the tutorial
  int iMaxQuestIndex = -1;

  bool ReadTextData_New(const Asset& asset);
  void LinkQuestSet();

  // QuestProgress.cpp: what the player's own quests allow and lack
  std::vector<const QuestData_Main*> GetCurruntQuestList() const;
  std::string GetQuestTypeName(QuestType_New eQuestType) const;
  std::string GetQuestTypeName(int questType) const { return GetQuestTypeName(QuestType_New(questType)); }
  bool CheckQuestCondition_New(int qid, bool ararm) const;  // ararm: tell the player what is missing
  bool _CheckQuestCondition_New(int type, int var, bool boundType, bool ararm) const;
  std::optional<std::array<Progress, 5>> IsQuestNowUsed(int QuestId) const;
  bool IsClear_New(int QuestIndex, int GoalCnt1, int GoalCnt2, int GoalCnt3, int GoalCnt4, int GoalCnt5) const;
  bool IsClear(int QuestIndex, int GoalCnt1, int GoalCnt2, int GoalCnt3, int GoalCnt4, int GoalCnt5) const {
    return IsClear_New(QuestIndex, GoalCnt1, GoalCnt2, GoalCnt3, GoalCnt4, GoalCnt5);
  }
  bool IsClear(const QuestData_Main& questData_Main) const;
  std::string GetOfferTypeKey(int i32OfferType) const;
  std::string GetOfferTypeValue(int i32OfferType, int i32OfferValue, bool bBoundType) const;
  std::optional<std::vector<std::string>> GetQuestOfferString(int i32QuestIndex,
                                                              bool bLinkQuest_Is_Check_Bunddle) const;
  const std::vector<QuestReward>& GetRewardItem(JOB_TYPE Job, int Questindex) const;
  // The rows that these two ask for are no longer made.
  std::string GetProperLv(int) const { return {}; }
  bool CheckQuestCondition(int, bool) const { return false; }

  // QuestGoalTexts.cpp
  std::vector<std::string> FindString_Of_Goal(int Index_Quest) const;
  std::string GetQuestGoal(int qidx, int goalType, int igoalTarget, int goalType2) const;
  std::string GetGoalTypeString(int goalType) const;

  // TableCheck.cpp: for those who write the tables. Every reference that leads nowhere gets a line in the log.
  void CheckTextdata() const;
  bool CheckQuestTextError(int QuestIndex) const;
};

namespace TextDataHolder {
TextData_QuestInfo& GetTextData_QuestInfo();
}
