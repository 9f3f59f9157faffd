#pragma once
#include "core/Quests.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "net/packets/Quests.h"
#include "support/Field.h"

// The player with the sample story's quests; the test is the server.
class Story : public Field {
 protected:
  void begin(QuestInfo_Main main, SP_MyQuestInfo more = {}) {
    more.quest_Main = main;
    receive(more);
    forgetSent();
  }
  void tell(int type, int quest, int value = 0, int goal = 0) {
    receive(SP_Quest_Process{.iQIDX = quest, .iType = type, .iGoalNum = goal, .iVar = value});
  }
  // The server's answer to the last request.
  void answer(int value = 0, int result = 0) {
    const CP_Quest_Process asked = sent<CP_Quest_Process>();
    receive(SP_Quest_Process{
        .iResult = result, .iQIDX = asked.iQIDX, .iType = asked.iType, .iVar = value, .bAnswer = true});
  }
  // What the client asked for: 0 when it asked for nothing of this kind. Forgets it.
  int asked(int type) {
    const int count = sentCount<CP_Quest_Process>();
    const CP_Quest_Process last = count ? sent<CP_Quest_Process>() : CP_Quest_Process{};
    return count && last.iType == type ? last.iQIDX : 0;
  }
  void hearOut() {  // what people say
    frames(8);
    for (int talk = 0; talk < 3 && shows("_Button_Skip"); ++talk) tap("_Button_Skip"), advance(0.5);
  }
  void accept(const char* name) {
    hearOut();
    ASSERT_EQ(text("Text_Title"), name);
    tap("RightBtn");
  }
  static _TextData_QuestInfo_New& row(int quest) {
    return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.at(quest);
  }
  QuestData_Main& main = GameMain::mainQuest;
};
