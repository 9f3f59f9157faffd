#pragma once
#include "features/relics/Relics.h"
#include "ui/Helpers.h"

enum class RelicResult { Restore, RestoreBack, Fail };

// How a restoring ended: in a light of the part's grade, then in words.
class RelicRestoreResult : public View {
 public:
  Widgets EffObjects{this, "Image_Eff", 5};  // it begins; grades 1 to 3; it fails
  void SetResult(int _RelicPartsIndex, RelicResult _Result);
  std::function<void()> restored;  // the relic shows it
  void onBuilt() override;
  void onDisabled() override { light(EffObjects.size()); }
  Vec2 ownSize() const override { return {112, 112}; }
  static double lasts(int part, RelicResult result);  // the grade's light, in seconds

 private:
  Routine plays(int part, RelicResult result);
  void light(size_t effect);
};

// What a part gives at a grade.
class RelicOpenEffConfirm : public UICon {
 public:
  Widgets Text_StatName{this, "Text_StatName", 3}, Text_StatCount{this, "Text_StatCount", 3};
  void OpenResult(int relicIdx, int result);
};

// Covers a relic that isn't open yet.
class RelicLockObject : public View {
 public:
  WIDGETS(Image_Back, Image_Lock, Image_Light)
  std::function<void()> opened;
  void SetOpen();  // bursts in a flash
  void onBuilt() override;
  void onEnabled() override;

 private:
  Routine opens();
};

// The groups of relics as stars, joined where neighbours shine. Every 30 seconds they light up one after another.
class RelicEff : public View {
 public:
  static constexpr size_t stars = 7;
  Widgets Image_Star{this, "Image_Star", stars}, Image_Line{this, "Image_Line", stars - 1};
  void onBuilt() override;
  void SetEffect(uint32_t _RelicFlag, bool _bStart);
  static std::vector<int> ComputeStarList(uint32_t flag);  // how many of each group's relics it names
  void onEnabled() override;
  Vec2 ownSize() const override { return {1000, 90}; }

 private:
  Routine reveals(bool now);
  void draw(size_t shown);
  uint32_t StarFlag = 127;
  std::vector<int> StarList;
};
