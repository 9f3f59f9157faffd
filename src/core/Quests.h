#pragma once
#include "data/guild/MunpaMission_Data.h"
#include "engine/Precompiled.h"

// A main, special or registered sub quest.
struct QuestData_Main {
  // Tells the log when there is progress.
  class Count {
   public:
    Count& operator=(int value);
    operator int() const { return value_; }

   private:
    int value_ = 0;
  };
  int iQuestIndex = 0;
  bool bProgress = false;
  Count iGoalCnt1;
  int iGoalCnt2 = 0, iGoalCnt3 = 0, iGoalCnt4 = 0, iGoalCnt5 = 0;
  bool IsClear = false;

  std::array<int, 5> counts() const { return {iGoalCnt1, iGoalCnt2, iGoalCnt3, iGoalCnt4, iGoalCnt5}; }
  void setCount(int goal, int value);  // 1 to 5; others are none of its goals
  void QuestStart(int index, bool progress, int count1, int count2, int count3, int count4, int count5);
};

// An area or guild quest, a mission, an achievement.
struct QuestData {
  int iQuestIndex = 0;
  bool _bProgress = false, bReward = false;
  int iGoalCnt = 0;
  bool IsClear = false;

  QuestData& QuestStart(int index, int goalCount) { return *this = {index, true, false, goalCount, false}; }
};

// A request of the request board.
struct RequestData {
  int _i32Index = 0, _i32ProcessValue = 0;
  bool _bProgress = false, _bClear = false;
  int _i32Local = 0;  // the region whose board it is from
  bool _bReward = false;

  RequestData() = default;
  RequestData(int local, int index, int value, bool progress, bool clear, bool reward)
      : _i32Index(index),
        _i32ProcessValue(value),
        _bProgress(progress),
        _bClear(clear),
        _i32Local(local),
        _bReward(reward) {}
  RequestData& RequestStart(int local, int index, int value) {
    return *this = {local, index, value, true, false, false};
  }
};

struct TutorialData {
  int iTutorialIndex = 0;     // the main quest it belongs to
  int iTutorialSubIndex = 0;  // the step
};

namespace GameMain {
extern State<TutorialData> tutorialData;
extern State<QuestData_Main> mainQuest, specialQuest;
extern State<OrderedMap<int, QuestData_Main>> dic_RegistSubQuestData;
extern State<std::vector<int>> listCompleteSubQIDX;
extern State<std::vector<int>> listCompleteSpecialQIDX;

extern State<OrderedMap<int, QuestData>> dicQuest_Achieve;  // and missions of the day, the week and the month

extern State<std::vector<int>> listReceivedMunpaQIDX;
extern State<OrderedMap<int, MunpaMission_Data>> dicQuest_Munpa_New;

extern State<OrderedMap<int, RequestData>> dic_RegistRequestData;
// In this period, of all boards: how often their offers were drawn anew, and requests that are done.
extern State<int> request_RefleshRemain;
extern State<int> request_ClearCount;
}  // namespace GameMain
