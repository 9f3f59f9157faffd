#pragma once
#include <array>

#include "startup/definitions/MapInfo.h"

// Draws over a map how the margins of its minimaps cut it: as lines between points.
class MinimapLine {
 public:
  using Line = std::vector<Vec3>;
  Line rectLine, outRectLine, centerLine, leftLine, rightLine;
  Vec3 lineOffset;

  void FindMapInfo(const MapInfo& map);
  void SetMarginInfo(bool right);  // the next margin, or the one before
  int CurMarginIdx() const { return marginIdx; }
  const std::array<Vec3, 4>& positions() const { return positions_; }

 private:
  void SetLines();
  const MapInfo* mapInfo = nullptr;
  int marginIdx = 0;
  MapmarginInfo marginInfo;
  std::array<Vec3, 4> positions_{};
};
