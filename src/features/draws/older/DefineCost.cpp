#include "features/draws/older/DefineCost.h"

#include "data/settings/TextData_Define.h"

namespace {
// An operator whose server takes other prices names them in his settings, as "EightStoneCombineCost_High".
int costOf(const char* piece, int grade) {
  constexpr std::pair<const char*, int> usual[] = {{"Normal", 3000}, {"Middle", 9000}, {"High", 18000},
                                                   {"Rare", 36000},  {"Hero", 78000},  {"Legend", 156000}};
  if (grade < 0 || grade >= int(std::size(usual))) return 0;
  const auto& [name, cost] = usual[grade];
  return TextDataHolder::GetTextData_Define().number(fmt::format("{}CombineCost_{}", piece, name), cost);
}
}  // namespace

int DEFINE_COST::EightStoneCombineCost(int grade) { return costOf("EightStone", grade); }
int DEFINE_COST::SinSuCombineCost(int grade) { return costOf("SinSu", grade); }
