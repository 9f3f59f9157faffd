#include "features/training/GroundFace.h"

#include "core/Costs.h"
#include "core/Icons.h"
#include "core/Numbers.h"
#include "core/Texts.h"
#include "login/TimeStamps.h"

std::string training::scaleSprite(const Row& row) {
  switch (row.Int32_Training_Scale) {
    case 4: return "Icon_TrainingCenter_Scale_S";
    case 6: return "Icon_TrainingCenter_Scale_M";
    case 8: return "Icon_TrainingCenter_Scale_L";
    default: return "";
  }
}
std::string training::currencySprite(const Row& row) { return UIManager::GetCostIconStr(currencyOf(row)); }
bool training::hasOwner(const Listed& ground) { return isHeld(ground) && ground.Int32_BangpaMarkID != 0; }
std::string training::ownerName(const Listed& ground) {
  return hasOwner(ground) ? ground.String_OwnerBangpaName : tr("UI.TRAINING.ENTER.EMPTY");
}
std::string training::ownerMark(const Listed& ground) {
  return hasOwner(ground) ? UIManager::GetMunpaIcon(ground.Int32_BangpaMarkID).name : "Icon_Empty";
}
std::string training::gradeText(const Listed& ground) {
  const uint32_t grade = ground.UInt32_Training_Grade;
  return grade ? tr("UI.TRAINING.ENTER.GRADE") + std::to_string(grade) : tr("UI.TRAINING.ENTER.GRADE.BASIC");
}
std::string training::priceText(const Listed& ground) { return ground.UInt32_Cost ? grouped(ground.UInt32_Cost) : "-"; }
std::string training::auctionDay(const Listed& ground) {
  return withDate(tr("UI.TRAINING.LIST.EXCHANGEING.TYPE3"), ground.UInt32_AuctionDate);
}

std::string training::statText(const Detail& ground, int stat) {
  const uint32_t added[] = {ground.UInt32_Stat_Pow, ground.UInt32_Stat_Con, ground.UInt32_Stat_Agility,
                            ground.UInt32_Stat_Technic};
  const auto& table = TextDataHolder::GetTextData_TrainingCenter();
  const int own = renewed() ? table.GetStatByGrade_New(ground.Int32_Training_Index, ground.UInt32_Training_Grade, stat)
                            : table.GetStatByGrade(ground.UInt32_Training_Grade, stat);
  std::string text = std::to_string(own);
  if (const uint32_t more = added[stat - 1]) text += fmt::format(" <color=#FFE872> +{}</color>", more);
  return text;
}
