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

std::string GameMain::GetJobIcon(PCJob job) {
  static constexpr const char* icons[] = {"", "Job_Sword", "Job_Archer", "Job_Sorcerer", "Job_Monk", "Job_Doctor"};
  return size_t(job) < std::size(icons) ? icons[size_t(job)] : "";
}

std::string GameMain::GetOlderJobIcon(int job) {
  static constexpr const char* icons[] = {"", "Icon_Sword", "Icon_Bow", "Icon_Shaman", "Icon_Priest", "Job_Doctor"};
  return size_t(job) < std::size(icons) ? icons[size_t(job)] : "";
}

StatType4725K StatType_4725_Manager::GetStatType_Whepone(JOB_TYPE job) {
  using S = StatType4725K;
  static constexpr S weapons[] = {S::Null, S::Sword, S::Knife, S::Spear, S::Claw, S::Claw};
  return size_t(job) < std::size(weapons) ? weapons[size_t(job)] : S::Null;
}

std::string StatType_4725_Manager::GetStatKey(StatType4725K type, bool NeedPureMsg) {
  const auto key = [&](const char* pure, const char* caption) {
    return tr(NeedPureMsg ? std::string("SYSTEM.BASIC.") + pure : std::string("UI.CHARINFO.") + caption);
  };
  switch (type) {
    case StatType4725K::Level: return tr("UI.CHARINFO.EXP");
    case StatType4725K::Him: return key("STR", "STR");
    case StatType4725K::Min: return key("AG", "AGI");
    case StatType4725K::Con: return key("CON", "CON");
    case StatType4725K::Sword: return key("SWORDPRO", "SWORDPRO");
    case StatType4725K::Knife: return key("KNIFEPRO", "KNIFEPRO");
    case StatType4725K::Spear: return key("SPEARPRO", "SPEARPRO");
    case StatType4725K::Claw: return key("CLAWPRO", "CLAWPRO");
    case StatType4725K::MyungHo: return tr("UI.CHARINFO.MYEONGHO");
    case StatType4725K::Grade: return tr("SYSTEM.BASIC.GRADE");
    case StatType4725K::Whepone: {
      const auto me = field::MyCharacterNow();
      return GetStatKey(GetStatType_Whepone(me ? me->job : JOB_TYPE::COMMON), false);
    }
    default: return {};
  }
}
