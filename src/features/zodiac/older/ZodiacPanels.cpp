#include "features/zodiac/older/ZodiacPanels.h"

#include "features/draws/Draws.h"

void ZodiacConfirmCon::SetInfo(int slot) {
  if (slot == 0) return Close();
  Open();
  Redraw->only = slot;
  Redraw->Open(GachaType::ZODIAC);
}
void ZodiacResult::SetResultIcon(std::span<const int> stones) {
  constexpr int ofZodiac = 2;
  Open();
  NetworkMain::Request_Synthesis_FullStack_Count(ofZodiac);
  for (size_t i = 0; i < Icons.size(); ++i) {
    const int stone = i < stones.size() ? stones[i] : 0;
    Icons[i].object().setActive(stone != 0);
    Icons[i].show(cardKind(GachaType::ZODIAC), stone);
  }
}
