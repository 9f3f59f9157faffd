#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"
#include "engine/ui/View.h"
#include "net/packets/Draws.h"

NAMED_ENUM(ConfirmType, int, Null = 0, Mapae = 1, Sinsu = 2, ZodiacStone = 3, Transform = 4)

// The piece that the player has picked for another draw. Its screen tells what only it knows.
struct RedrawPick {
  ConfirmType type = ConfirmType::Null;
  int index = 0;                         // row of the kind's table
  int DataKey = 0;                       // of the slot, and for the server
  std::string effects;                   // of a beast or a transformation
  std::vector<STRUCT_REDRAWINFO> slots;  // all that can be drawn again
};

// Offers to keep a companion's draw or to draw again, for a price, five times and until a certain time.
class ConfirmCon : public View {
 public:
  WIDGETS(InnerCon, NoneList, CurrentIcon, CurrentBg, Image_HighLight, Text_Name, Text_Eff, Text_DueDate, Text_Cost,
          Text_RedrawCnt, Button_Redraw)
  CLICKS(ClickConfirm, ClickRedraw)

  void SetInfo(const std::optional<RedrawPick>& pick);  // none: nothing is picked
  void ClickConfirm() { decide(false); }
  void ClickRedraw() { decide(true); }
  std::function<void(bool again, int DataKey, int tablet)> onTablet;  // tablets are drawn again by their own screen

  static std::string GetStat(std::span<const int> data, std::span<const int> dataValue);

 private:
  struct Piece {
    std::string name, icon, effects;
    int grade = 0;
  };
  std::optional<Piece> piece() const;
  void UpdateUI();
  void decide(bool again);
  void allow(bool again);
  void SetTime(uint32_t uLimitT);
  void TimeProcess();
  void TimeOff();

  RedrawPick current;
  uint32_t uLimitTime = 0;
};
