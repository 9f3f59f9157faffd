#include "features/eightstones/Control_EightStone_Synthesis.h"

#include "features/eightstones/UICon_EightStone.h"

void Control_EightStone_Synthesis::send(std::span<const int> order) { NetworkMain::EightStoneCombine(order); }
bool Control_EightStone_Synthesis::takes(int stone) const {
  const auto* its = eightstones::row(stone);
  return its && its->iES_Type == above<UICon_EightStone>(*this).page && its->iES_Grade < eightstones::rarest;
}
