#include "core/Jobs.h"

#include "core/TableHooks.h"
#include "core/Texts.h"

bool GameMain::CheckJobBit_New(int checkBit, JOB_TYPE job) {
  const bool hasBit = job >= JOB_TYPE::SWORDMAN && job <= JOB_TYPE::DOCTOR;
  return checkBit == -1 || (hasBit && (checkBit >> (int(job) - 1) & 1));
}

bool GameMain::CheckJobBit_New(int checkBit) {
  const auto me = field::MyCharacterNow();
  return CheckJobBit_New(checkBit, me ? me->job : JOB_TYPE::COMMON);
}

std::string GameMain::GetJobName_Bit(int checkBit) {
  static constexpr const char* names[] = {"SWORD", "ARCHER", "MAGICIAN", "MONK", "DOCTOR"};
  if (checkBit == -1) return tr("UI.Setting.Acquire.Entire");
  std::string text;
  for (int bit = 0; bit < 5; ++bit)
    if (checkBit >> bit & 1) text += tr(std::string("SYSTEM.BASIC.JOB.") + names[bit]) + " ";
  return text;
}
