#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// A strip of items that spins downwards and stops on the one that was drawn. It begins with the last cell, which
// repeats the first, so that it turns without a seam: cell k is 9 - k cells away.
class SlotReel : public View {
 public:
  using CallOnReelEnds = std::function<void()>;
  static constexpr int itemCount = 10;
  WIDGETS(Reel)
  Widgets Items{this, "Items", itemCount}, ItemsBg{this, "ItemsBg", itemCount};
  int ReelTimes = 2, SReelTimes = 2;  // whole turns
  float ReelTime = 1, SReelTime = 4;  // seconds, at the least
  float itemHeight = 199;             // the first background's

  void SetSpriteArray(const std::vector<std::string>& sprites);  // one for each cell
  void SetSpriteOne(int index, const std::string& sprite, int Rank);
  void Init(int _winindex, CallOnReelEnds _callReelEnds);  // how many cells to travel beyond whole turns
  void StartReel(int type);                                // 1: the long one, for rare results
  void DirectWinReel();                                    // there at once; nobody is called

  // To look at the spins without a draw.
  int ResultIndex = 0;
  void testReel() { test(0); }
  void testReel2() { test(1); }
  static std::vector<std::string> CreateTestSprite();

  Vec2 ownSize() const override { return {199, 199}; }

 private:
  void test(int type);
  double loop() const { return itemHeight * (itemCount - 1); }  // until it looks as at the start
  void place(double travelled);
  Routine spin(float time);
  Routine specialSpin(float time);
  void end();
  int winIndex = 0;
  CallOnReelEnds callOnReelEnds;
  RoutineHandle run_;
};
