#include "features/eightstones/Control_EightStone_Synthesis.h"

#include "features/eightstones/UICon_EightStone.h"

void Control_EightStone_Synthesis::send(std::span<const int> order) { NetworkMain::EightStoneCombine(order); }
std::string Control_EightStone_Synthesis::ofGrade(int grade, int results) const {
  if (grade >= eightstones::rarest) return "";  // can't be combined
  return tr("SYSTEM.BASIC.GRADE.MULTIPLY." + std::to_string(grade)) + std::to_string(results);
}
bool Control_EightStone_Synthesis::takes(int stone) const {
  const auto* its = eightstones::row(stone);
  return its && its->iES_Type == above<UICon_EightStone>(*this).page && its->iES_Grade < eightstones::rarest;
}
