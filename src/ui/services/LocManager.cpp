#include "ui/services/LocManager.h"

#include "core/Texts.h"
#include "engine/base/TextUnits.h"
#include "engine/content/Localization.h"

void LocManager::SetLocBtn() { Text_Loc = Localization::language() == "Korean" ? "한국어" : "일본어"; }
void LocManager::ClickLoc() {
  Localization::setLanguage(Localization::language() == "Korean" ? "Japanese" : "Korean");
  SetLocBtn();
}
std::string LocManager::GetTransltaionString(std::string_view enum_Translate) {
  return GameMain::GetTranslationFile(
      replaced(replaced(replaced(enum_Translate, "__PER_", "(%)"), "__P_", "."), "____", "_"));
}
