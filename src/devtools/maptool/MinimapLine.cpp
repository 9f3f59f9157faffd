#include "devtools/maptool/MinimapLine.h"

void MinimapLine::FindMapInfo(const MapInfo& map) {
  mapInfo = &map;
  marginIdx = -1;
  SetMarginInfo(true);
}
void MinimapLine::SetMarginInfo(bool right) {
  const int count = mapInfo ? int(mapInfo->MarginInfo.size()) : 0;
  if (count == 0) return;
  marginIdx = (marginIdx + (right ? 1 : -1) + count) % count;
  marginInfo = mapInfo->MarginInfo[size_t(marginIdx)];
  SetLines();
}

void MinimapLine::SetLines() {
  // Minimaps show the map over a corner: their edges run slantwise over its tiles.
  constexpr float area = 96, areas = 8, height = 30;
  const auto at = [](float right, float up) { return Vec3{(up + right) / 2 * area, 0, (up - right) / 2 * area}; };
  const float top = 2 * (areas - float(marginInfo.TopCut)), bottom = 2 * float(marginInfo.BottomCut);
  const float left = 2 * float(marginInfo.LeftCut) - areas, right = areas - 2 * float(marginInfo.RightCut);
  const float h = (left + right) / 2, m = (top + bottom) / 2;
  positions_ = {at(h, top), at(left, m), at(h, bottom), at(right, m)};

  const auto above = [&](float x, float y) { return at(x, y) + Vec3{0, height, 0} + lineOffset; };
  const float nearLeft = (5 * left + right) / 6, nearRight = (left + 5 * right) / 6;
  centerLine = {above(h, top), above(h, bottom)};
  leftLine = {above(nearLeft, bottom), above(nearLeft, top)};
  rightLine = {above(nearRight, bottom), above(nearRight, top)};
  rectLine = {above(h, (5 * top + bottom) / 6), above(nearLeft, m), above(h, (top + 5 * bottom) / 6),
              above(nearRight, m), above(h, (5 * top + bottom) / 6)};
  outRectLine = {above(left, top), above(left, bottom), above(right, bottom), above(right, top), above(left, top)};
}
