#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// A strip of items that spins and stops on the one that was drawn. The last cell repeats the first, so that the strip
// turns without a seam.
class SlotReel : public View {
 public:
  using CallOnReelEnds = std::function<void()>;
  static constexpr int itemCount = 10;
  WIDGETS(Reel)
  Widgets Items{this, "Items", itemCount}, ItemsBg{this, "ItemsBg", itemCount};
  int ReelTimes = 2, SReelTimes = 2;  // whole turns
  float ReelTime = 1, SReelTime = 4;  // seconds, at the least
  float itemHeight = 199;

  void SetSpriteOne(int index, const std::string& sprite, int Rank);
  void Init(int _winindex, CallOnReelEnds _callReelEnds);  // how many cells to travel beyond whole turns
  void StartReel(int type);                                // 1: the long one, for rare results
  void DirectWinReel();                                    // there at once; nobody is called

  Vec2 ownSize() const override { return {199, 199}; }

 private:
  void place(double travelled);
  Routine spin(float time);
  Routine specialSpin(float time);
  int winIndex = 0;
  CallOnReelEnds callOnReelEnds;
  RoutineHandle run_;
};
