#include "features/draws/CardIcon.h"

void CardIcon::show(const CardKind& kind, int which) {
  const auto card = kind.card(which);
  piece = card ? which : 0;
  object().setActive(card.has_value());
  if (!card) return;
  constexpr int special = 7;  // the frame of those outside the grades
  Image_GradeBg.sprite(fmt::format("Sinsu_Grade_{:02}", card->grade != 0 ? card->grade : special));
  Image_Icon.sprite(card->icon);
  Text_Name = card->name;
}
