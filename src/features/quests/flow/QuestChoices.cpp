#include "features/quests/QuestChoices.h"

#include "features/quests/QuestMessages.h"
#include "login/character/UICon_ConfirmWin_SelectJob.h"
#include "login/character/UICon_ConfirmWin_SelectPartisan.h"
#include "ui/framework/UIManager.h"

namespace {
template <class Window>
void open(std::function<void(Window&)> prepare) {
  UIManager::UIOpen(keyOf<Window>, [prepare](enum_UICon) {
    if (Window* window = known<Window>()) prepare(*window);
  });
}

void send(QUEST_MSG_TYPE type, int quest, int selection, std::string_view before, std::string_view chosen) {
  NetworkMain::QuestProcess(type, quest, 0, selection, true);
  Log::log("UICon_ConfirmWin_SelectJob _ Test Confirm {}: True / 선택번호 : {} /  퀘스트 인덱스 : {}", before, chosen,
           quest);
}
}  // namespace

void GameMain::Giin_ChgCharactor_Select(int QuestIndex) {
  open<UICon_ConfirmWin_SelectJob>([QuestIndex](auto& window) {
    window.Set([QuestIndex](bool Confirm, int Value) {
      if (Confirm) send(QUEST_MSG_MAIN_ACCEPT, QuestIndex, Value + 1, "", std::to_string(Value));
    });
  });
}

void GameMain::_3st_Low_ChgCharactor_Select(int QuestIndex) {
  open<UICon_ConfirmWin_Low_3st_JobSelect>([QuestIndex](auto& window) {
    window.Open();
    window.Set([QuestIndex](bool Confirm, int Value) {
      if (!Confirm || mainQuest.iQuestIndex != QuestIndex) return;
      send(QUEST_MSG_MAIN_MOVE, QuestIndex, Value + 1, mainQuest.bProgress ? "이동_ " : "수락 _ ",
           std::to_string(Value));
    });
  });
}

void GameMain::SelectPartisan_Quest(int QuestIndex) {
  open<UICon_ConfirmWin_SelectPartisan>([QuestIndex](auto& window) {
    window.Set(false, [QuestIndex](bool Confirm, FieldId, PCPartisan_4725K camp) {
      if (Confirm) send(QUEST_MSG_MAIN_ACCEPT, QuestIndex, int(camp), "", nameOf(camp) + " : " + nameOf(camp));
    });
  });
}
