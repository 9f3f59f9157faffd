#include "core/Quests.h"

State<TutorialData> GameMain::TutorialInfo = fresh, GameMain::tutorialInfo = TutorialInfo,
                    GameMain::tutorialData = TutorialInfo;
State<QuestData_Main> GameMain::MainQuest = fresh, GameMain::mainQuest = MainQuest, GameMain::SpecialQuest = fresh,
                      GameMain::specialQuest = SpecialQuest;
State<OrderedMap<int, QuestData_Main>> GameMain::Dic_RegistSubQuestData = fresh,
                                       GameMain::dic_RegistSubQuestData = Dic_RegistSubQuestData;
State<std::vector<int>> GameMain::ListCompleteSubQIDX = fresh, GameMain::listCompleteSubQIDX = ListCompleteSubQIDX;
State<std::vector<int>> GameMain::ListCompleteSpecialQIDX = fresh,
                        GameMain::listCompleteSpecialQIDX = ListCompleteSpecialQIDX;
State<QuestData> GameMain::AreaQuest1 = fresh, GameMain::areaQuest1 = AreaQuest1, GameMain::AreaQuest2 = fresh,
                 GameMain::areaQuest2 = AreaQuest2;
State<std::vector<int>> GameMain::ListCompleteAreaQIDX = fresh, GameMain::listCompleteAreaQIDX = ListCompleteAreaQIDX;
State<OrderedMap<int, QuestData>> GameMain::DicQuest_Mission_D = fresh,
                                  GameMain::dicQuest_Mission_D = DicQuest_Mission_D;
State<OrderedMap<int, QuestData>> GameMain::DicQuest_Mission_W = fresh,
                                  GameMain::dicQuest_Mission_W = DicQuest_Mission_W;
State<OrderedMap<int, QuestData>> GameMain::DicQuest_Mission_M = fresh,
                                  GameMain::dicQuest_Mission_M = DicQuest_Mission_M;
State<OrderedMap<int, QuestData>> GameMain::DicQuest_Achieve = fresh, GameMain::dicQuest_Achieve = DicQuest_Achieve;
State<std::vector<int>> GameMain::ListReceivedMunpaQIDX = fresh,
                        GameMain::listReceivedMunpaQIDX = ListReceivedMunpaQIDX;
State<OrderedMap<int, QuestData>> GameMain::DicQuest_Munpa = fresh, GameMain::dicQuest_Munpa = DicQuest_Munpa;
State<OrderedMap<int, MunpaMission_Data>> GameMain::DicQuest_Munpa_New = fresh,
                                          GameMain::dicQuest_Munpa_New = DicQuest_Munpa_New;
State<OrderedMap<int, RequestData>> GameMain::Dic_RegistRequestData = fresh,
                                    GameMain::dic_RegistRequestData = Dic_RegistRequestData;
State<int> GameMain::Request_RefleshRemain = fresh, GameMain::request_RefleshRemain = Request_RefleshRemain;
State<int> GameMain::Request_ClearCount = fresh, GameMain::request_ClearCount = Request_ClearCount;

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
