#pragma once
#include "features/worldmap/UICon_WorldMap.h"

// The older world map opens where the player is, and reckons what a warp costs him.
class WorldMpaUIContainer : public UICon_WorldMap {
 public:
  static constexpr bool coversAll = true;
  CLICKS_EACH(2, ClickTab)
  CLICKS(ClickGoVillige, ClickZoom, ClickWarp, ClickFavoritesList)

  void ClickTab(int tab);  // the world, the player's own map
  void ClickGoVillige(int map);
  void ClickZoom();  // in and out
  void ClickWarp();
  void ClickFavoritesList();
  void WarpResult();  // the journey has begun

  // What the worn equipment takes off the price; an overloaded traveller pays twice.
  static int GetWarpDiscountOrExtraCost(int cost);
  static int priceWith(int cost, int discount, float load);
  std::string layoutName() const override { return "UICon_WorldMap"; }

 private:
  bool bZoom = true;
};
