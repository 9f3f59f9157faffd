#include "core/Quests.h"

State<TutorialData> GameMain::tutorialData = fresh;
State<QuestData_Main> GameMain::mainQuest = fresh, GameMain::specialQuest = fresh;
State<OrderedMap<int, QuestData_Main>> GameMain::dic_RegistSubQuestData = fresh;
State<std::vector<int>> GameMain::listCompleteSubQIDX = fresh;
State<std::vector<int>> GameMain::listCompleteSpecialQIDX = fresh;
State<OrderedMap<int, QuestData>> GameMain::dicQuest_Achieve = fresh;
State<std::vector<int>> GameMain::listReceivedMunpaQIDX = fresh;
State<OrderedMap<int, MunpaMission_Data>> GameMain::dicQuest_Munpa_New = fresh;
State<OrderedMap<int, RequestData>> GameMain::dic_RegistRequestData = fresh;
State<int> GameMain::request_RefleshRemain = fresh;
State<int> GameMain::request_ClearCount = fresh;

QuestData_Main::Count& QuestData_Main::Count::operator=(int value) {
  if (value > 0) Log::log("Cnt1세팅");
  value_ = value;
  return *this;
}

void QuestData_Main::setCount(int goal, int value) {
  if (goal == 1) iGoalCnt1 = value;
  int* const others[] = {&iGoalCnt2, &iGoalCnt3, &iGoalCnt4, &iGoalCnt5};
  if (goal >= 2 && goal <= 5) *others[goal - 2] = value;
}
void QuestData_Main::QuestStart(int index, bool progress, int count1, int count2, int count3, int count4, int count5) {
  iQuestIndex = index;
  bProgress = progress;
  iGoalCnt1 = count1;
  iGoalCnt2 = count2;
  iGoalCnt3 = count3;
  iGoalCnt4 = count4;
  iGoalCnt5 = count5;
  IsClear = false;
}
