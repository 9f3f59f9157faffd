#include "ui/services/TextManage.h"

#include "core/Texts.h"
#include "engine/base/TextUnits.h"
#include "engine/content/Localization.h"

std::string TextManage::GetJobName(int Job) {
  static const char* const names[] = {"", "검객", "궁수", "도사", "승려", "의원"};
  return Job > 0 && Job < 6 ? names[Job] : "";
}
std::string TextManage::GetStatName(CHARACTER_STAT CharacteStat) {
  return GetLocalizationString("UI.CHARACTER.STAT." + nameOf(CharacteStat));
}
std::string TextManage::GetLocalizationString(std::string_view Key) {
  const std::string* text = Localization::find(Key);
  return text ? *text : "???";
}
std::string TextManage::GetLocalizationStringReplace(std::string_view Key, std::string_view OldValue,
                                                     std::string_view NewValue) {
  const std::string* text = Localization::find(Key);
  return text ? replaced(*text, OldValue, NewValue) : "???";
}
std::string TextManage::GetModelName(int Job, int Gender) {
  static const char* const parts[] = {"Archer_", "Magician_", "Monk_", "Doctor_"};
  return std::string(Job >= 2 && Job <= 5 ? parts[Job - 2] : "Sword_") + (Gender == 1 ? "f" : "m");
}
std::string TextManage::PVPRankRecive(int iRank) {
  if (iRank < 1) return "-";
  const int more = iRank == 1 ? 10 : iRank == 2 ? 7 : iRank == 3 ? 5 : iRank <= 10 ? 3 : 1;
  return tr("UI.PVP.ADDITIONAL.DAMAGE." + std::to_string(more));
}
