#include "features/companions/older/SinSuIcon.h"

#include "core/Beasts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"

void SinSuIcon::SetIcon(int id) {
  show(older::beasts(), id);
  Image_GradeBg.shown(older::beasts().grade(id) != 0);
}

const CardKind& older::beasts() { return cardKind(GachaType::SUHO); }
int older::spareCopies(int beast) { return std::max(beasts().held(beast) - 1, 0); }

std::string older::statLine(int stat, int value) {
  const auto [name, amount] = items().statAndValue(stat, value);
  return fmt::format("{} +{}{}", name, grouped(value), amount.ends_with('%') ? "%" : "");
}
std::string older::statLines(const OrderedMap<int, int>& stats) {
  std::string lines;
  for (const auto& [stat, value] : stats) lines += (lines.empty() ? "" : "\n") + statLine(stat, value);
  return lines.empty() ? "-" : lines;
}
std::string older::effectLines(const Card& beast) {
  std::string lines;
  for (const class_SinSuEff& effect : beast.stats)
    if (effect.iStat != 0) lines += (lines.empty() ? "" : "\n") + statLine(effect.iStat, effect.iVer);
  return lines;
}
