#pragma once
#include "features/relics/Relics.h"
#include "ui/Helpers.h"

// Covers a relic that isn't open yet.
class RelicLockObject : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(BackImage, LockObject, LightImage)
  std::function<void()> opened;
  void SetOpen();  // bursts in a flash
  bool opens() const { return opens_; }
  void onEnabled() override;

 private:
  Routine bursts();
  bool opens_ = false;
};

// The groups of relics as stars, the brighter the more relics they have, joined where neighbours shine. Every 30
// seconds they light up one after another.
class RelicEff : public View {
 public:
  static constexpr int most = 7;
  Widgets Stars{this, "Stars", most}, Lines{this, "Lines", most - 1};
  void SetEffect(uint32_t _RelicFlag, bool _bStart);
  static std::vector<int> ComputeStarList(uint32_t flag);  // how many of each group's relics it names
  void onEnabled() override { SetEffect(StarFlag, false); }

 private:
  Routine reveals(bool now);
  void light(size_t first, size_t end);
  uint32_t StarFlag = 127;
  std::vector<int> StarList;
};
