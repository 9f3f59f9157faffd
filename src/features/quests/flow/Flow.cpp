#include "core/Hook.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"

State<bool> QuestTapCon::bMapLoadWait = fresh;

void QuestTapCon::ClickQuest(int, bool) { noteMissing("QuestTapCon.ClickQuest"); }
void QuestTapCon::ClickMainQuest(bool) { noteMissing("QuestTapCon.ClickMainQuest"); }
void QuestTapCon::ClickSubQuest(int, bool) { noteMissing("QuestTapCon.ClickSubQuest"); }
void QuestTapCon::ClickSpecialQuest(int, bool) { noteMissing("QuestTapCon.ClickSpecialQuest"); }
void QuestTapCon::ClickRequest(int, bool) { noteMissing("QuestTapCon.ClickRequest"); }
bool QuestTapCon::CheckQuestWarp(int) { return false; }
QuestType_New QuestTapCon::FindRegistQuestType(int) { return QuestType_New::Null; }
QuestType_New QuestTapCon::FindQuestType(int) { return QuestType_New::Null; }
void QuestTapCon::QuestComplete(int) { noteMissing("QuestTapCon.QuestComplete"); }
void QuestTapCon::MainQuestComplete() { noteMissing("QuestTapCon.MainQuestComplete"); }
void QuestTapCon::MainQuestCompleteNextAct() { noteMissing("QuestTapCon.MainQuestCompleteNextAct"); }
void QuestTapCon::MainQuestReward(int, int) { noteMissing("QuestTapCon.MainQuestReward"); }
void QuestTapCon::QuestReward(int, int, int) { noteMissing("QuestTapCon.QuestReward"); }
void QuestTapCon::SpecialQuestReward(int, int) { noteMissing("QuestTapCon.SpecialQuestReward"); }
void QuestTapCon::MainQuestAutoStart() { noteMissing("QuestTapCon.MainQuestAutoStart"); }
void QuestTapCon::SpecialQuestAutoStart() { noteMissing("QuestTapCon.SpecialQuestAutoStart"); }
void QuestTapCon::CheckSpecialQuest() { noteMissing("QuestTapCon.CheckSpecialQuest"); }
int QuestTapCon::FindNextSpecialQuest(bool) { return 0; }

void NetworkMain::QuestProcess(int, int, uint32_t, int, bool) { noteMissing("NetworkMain.QuestProcess"); }
void NetworkMain::SendTutorialSKip() { noteMissing("NetworkMain.SendTutorialSKip"); }
void NetworkMain::ReceiveAllMissionReward(int) { noteMissing("NetworkMain.ReceiveAllMissionReward"); }
void NetworkProcess::QuestProcess_New(int, int, int, int, int) { noteMissing("NetworkProcess.QuestProcess_New"); }
QuestData_Main* quests::running(int) { return nullptr; }
quests::Requests quests::requestsFor(QuestType_New) { return {999, 999, 999}; }
