#include "ui/items/Load.h"

#include "core/DEFINE.h"
#include "core/Numbers.h"
#include "core/TextColors.h"

void showLoad(Widget& label, Widget& gauge, float part) {
  const bool heavy = part * 100 > DEFINE::WeightLimit;
  label = UIManager::RichTextColor(heavy ? enum_TextColor::Red : enum_TextColor::White,
                                   formatNumber(part * 100) + "%");
  gauge.color(UIManager::GetColorByHexadecimal(heavy ? "#E0523F" : part > 0.5f ? "#E3BA66" : "#8FDD86"));
  gauge.fill(part);
}
