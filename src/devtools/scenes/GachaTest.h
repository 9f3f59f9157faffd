#pragma once
#include "engine/ui/View.h"
#include "features/draws/Kinds.h"

// How long does a draw's presentation take? Eleven pieces of a kind are drawn, and the time runs until they lie there.
// One can be seen alone, too.
class GachaTest : public View {
 public:
  WIDGETS(Text_Time)
  CLICKS_EACH(4, Open)
  CLICKS(ShowAlone)
  void Open(int kind);
  void ShowAlone();
  void onFrame() override;

 private:
  void GachEnd() { runs_ = false; }
  bool runs_ = false, alone_ = false;
  float time_ = 0;
};
