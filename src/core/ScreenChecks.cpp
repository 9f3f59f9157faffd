#include "core/ScreenChecks.h"

#include "core/AppHooks.h"
#include "core/Dungeons.h"
#include "core/Quests.h"
#include "core/Texts.h"
#include "data/growth/TextData_ExpInfo.h"
#include "ui/framework/Hooks.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/sound/SoundService.h"

namespace {
bool isWanted(SettingArray type, int alarm) {
  const uint32_t word = GameMain::uSettings[size_t(type)];
  if (type == SettingArray::SettingBit_Alarm && alarm == 6) return GameMain::GetOut_InBits(word, 3, 6) != 0;
  const bool isSet = GameMain::GetOut_InBits(word, 1, alarm) == 1;
  const bool meansOff = type == SettingArray::SettingBit_ETC && alarm == 9;
  return isSet != meansOff;
}
}  // namespace

void UIManager::AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound) {
  if (view::loadingScreenShown() || !isWanted(type, _Alarm)) return;
  if (bSound) return GameMain::PlayVoice_Alarm(message);
  // It has a switch of its own: the one for system messages doesn't count.
  if (SimpleAlarmManager* toasts = SimpleAlarmManager::get()) toasts->SetAlarm(false, message, true, 3, true, false);
}

bool UIManager::DungeonCheck() { return !GameMain::bCurDungeon; }

bool UIManager::UILimit(int Level) {
  if (GameMain::mainQuest.iQuestIndex <= Level) return true;
  app::tell(tr("SYSTEM.USE.UI.LEVEL.LIMIT", {{"<LEVEL>", std::to_string(Level)}}),
            [](bool confirmed) { ConfirmRecive(confirmed, false, 0, 0, 0, {}); });
  return false;
}

void UIManager::ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
  Log::log("ConfirmRecive : {}", confirm ? "True" : "False");
}

float UIManager::GetStatPer(StatType4725K statType4725K, int _level, uint64_t _exp) {
  const auto* row = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.find(_level);
  if (statType4725K != StatType4725K::Level || !row || _exp == 0) return 0;
  return _exp >= row->iExp_NeedExp ? 1 : float(_exp) / float(row->iExp_NeedExp);
}
