#pragma once
#include "features/eightstones/EightStoneIcon.h"

// The page that the player looks at: its eight places, and what its stones give together.
class Control_EightStone_Result : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t places = 8;
  Children<EightStoneIcon> Image_EightStoneDir{this, "Image_EightStoneDir", int(places)};
  Widgets SlotSelected{this, "SlotSelected", int(places)};
  Widgets Text_SetStat{this, "Text_SetStat", 24};
  WIDGETS(Text_Page, Button_Type, Text_Type, Image_EightStone, _Obj_StatListNone)
  CLICKS(OnClickType)
  CLICKS_EACH(8, ClickPlace)

  void draw();
  void Set_SetEffectText(int NewIndex);  // with this stone in its place; 0: as it is
  void EightStoneEffect(int place);      // something has changed there
  void TurnEffect();                     // a page shows, or serves from now on
  void OnClickType();                    // this page is to serve
  void ClickPlace(int direction);

 private:
  int page() const;
  void effect(const char* kind, SceneObject& where);  // in the page's colour
};
