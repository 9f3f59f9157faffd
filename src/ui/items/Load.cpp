#include "ui/items/Load.h"

#include "core/DEFINE.h"
#include "core/Numbers.h"
#include "core/TextColors.h"

void showLoad(Widget& label, Widget& gauge, float part) {
  const bool heavy = part * 100 > DEFINE::WeightLimit;
  label = UIManager::RichTextColor(heavy ? enum_TextColor::Red : enum_TextColor::White, formatNumber(part * 100) + "%");
  gauge.color(heavy ? Color{1, 0, 0, 1} : part > 0.5f ? Color{1, 0.5f, 0, 1} : Color{0, 1, 0, 1});
  gauge.fill(part);
}
