#include "features/draws/CardStats.h"

#include "data/companions/TextData_SinSuInfo.h"

StatFuntion::Stats statsOf(const std::optional<Card>& card) {
  return card ? TextData_SinSuInfo::Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(card->stats) : StatFuntion::Stats{};
}
std::string statLines(const std::vector<std::string>& lines) {
  std::string text;
  for (std::string line : lines) {
    if (const size_t twice = line.find("+ +"); twice != std::string::npos) line.replace(twice, 3, "+");
    text += (text.empty() ? "" : "\n") + line;
  }
  return text;
}
std::string statLines(const StatFuntion::Stats& stats) {
  return statLines(StatFuntion::MakeStr_Item_Info_Single(0, stats));
}
std::string comparedStats(const StatFuntion::Stats* before, const StatFuntion::Stats& after) {
  return statLines(before ? StatFuntion::MakeStr_Item_Info_Compare(*before, after)
                          : StatFuntion::MakeStr_Item_Info_Single(1, after));
}
