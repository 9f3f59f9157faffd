#pragma once
#include "features/minimap/UICon_Minimap.h"

// The older minimap. It answers what may be done where the player stands, and leads to the older world map.
class MiniMapContainer : public UICon_Minimap {
 public:
  static constexpr bool staysOpen = true;
  CLICKS(ClickHide, WorldMapOpen, ClickTimeDungeonOut, Tutorial)
  void MiniMapOnOff(bool open) { openMap(open); }
  void Tutorial() { openMap(true); }
  void ClickHide();
  void WorldMapOpen();
  void ClickTimeDungeonOut();

  static bool WarpAbleCheck(bool bMainQuest);
  static bool ClickRideableCheck();  // tells the player why not
  static bool CheckSafeZone();
  static bool WithinSameMap(int mapindex, int myx, int myy, int x, int y);  // the same part of it
  static std::string remainText(uint32_t seconds);
  std::string layoutName() const override { return "UICon_Minimap"; }

 private:
  void showButtons(int mapType) override;
  void TimeOff();
};
