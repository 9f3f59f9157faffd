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
  constexpr float area = 96, areas = 8, height = 30;
  const auto units = [](float count) { return count * area; };
  const float top = units(areas - float(marginInfo.TopCut)), left = units(float(marginInfo.LeftCut)),
              bottom = units(float(marginInfo.BottomCut)), right = units(areas - float(marginInfo.RightCut));
  const float h = (left + right) / 2, m = (top + bottom) / 2;
  positions_ = {{{h, 0, top}, {left, 0, m}, {h, 0, bottom}, {right, 0, m}}};

  const auto at = [&](float x, float z) { return Vec3{x, height, z} + lineOffset; };
  const float nearLeft = (5 * left + right) / 6, nearRight = (left + 5 * right) / 6;
  centerLine = {at(h, top), at(h, bottom)};
  leftLine = {at(nearLeft, bottom), at(nearLeft, top)};
  rightLine = {at(nearRight, bottom), at(nearRight, top)};
  rectLine = {at(h, (5 * top + bottom) / 6), at(nearLeft, m), at(h, (top + 5 * bottom) / 6), at(nearRight, m),
              at(h, (5 * top + bottom) / 6)};
  outRectLine = {at(left, top), at(left, bottom), at(right, bottom), at(right, top), at(left, top)};
}
