#include "core/HudHooks.h"
#include "features/quests/QuestTapCon.h"

void QuestTapCon::Update_QuestCon() { noteMissing("QuestTapCon.Update_QuestCon"); }
void QuestTapCon::QuestResetEffect(int, bool) { noteMissing("QuestTapCon.QuestResetEffect"); }
void QuestTapCon::QuestProgressEffect(int, bool) { noteMissing("QuestTapCon.QuestProgressEffect"); }
void QuestTapCon::Click_QuestPartyCon(int tab) { Click_QuestPartyCon(tab, true, false); }
void QuestTapCon::Click_QuestPartyCon(int, bool, bool) { noteMissing("QuestTapCon.Click_QuestPartyCon"); }
void QuestTapCon::OnOff(bool, bool) { noteMissing("QuestTapCon.OnOff"); }
void QuestTapCon::Update_PartyDungeonTab() { noteMissing("QuestTapCon.Update_PartyDungeonTab"); }
void QuestTapCon::PartyDungeonProgress() { noteMissing("QuestTapCon.Tab_PartyDungeon"); }
void QuestTapCon::Update_BangpaRaid() { noteMissing("QuestTapCon.Update_BangpaRaid"); }
void QuestTapCon::ClickMunpaQuestList(int) { noteMissing("QuestTapCon.ClickMunpaQuestList"); }

void QuestTapCon::Update_ReserchCon() { noteMissing("QuestTapCon.Update_ReserchCon"); }
void QuestTapCon::Update_Reserch_Distance() { noteMissing("QuestTapCon.Update_Reserch_Distance"); }
void QuestTapCon::Delete_ReserchCon(uint32_t) { noteMissing("QuestTapCon.Delete_ReserchCon"); }
void QuestTapCon::Reserch_AttackerCheck() { noteMissing("QuestTapCon.Reserch_AttackerCheck"); }
void QuestTapCon::Reserch_TargetCheck() { noteMissing("QuestTapCon.Reserch_TargetCheck"); }
void QuestTapCon::OnClickNextTarget() { noteMissing("QuestTapCon.OnClickNextTarget"); }

static const Attach redraws(hud::Update_QuestCon, QuestTapCon::Update_QuestCon);
