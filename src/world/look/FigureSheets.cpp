#include "world/look/FigureSheets.h"

namespace {
constexpr int gap = 2;

struct Cut {  // a sheet's part with something on it
  int left, top, width, height;
  std::vector<uint32_t> pixels;
};

Cut cutOut(const InkSheet& sheet) {
  const Rect inked = sheet.inked();
  return {int(inked.x), int(inked.y), int(inked.width), int(inked.height), sheet.rgba(inked)};
}

std::shared_ptr<Picture> sideBySide(const std::vector<Cut>& cuts, FigureStrip& strip, Vec2 foot) {
  int width = gap, height = 1;
  for (const Cut& cut : cuts) width += cut.width + gap, height = std::max(height, cut.height);
  std::vector<uint32_t> pixels(size_t(width) * size_t(height));
  int at = gap;
  for (const Cut& cut : cuts) {
    for (int y = 0; y < cut.height; ++y)
      std::copy_n(cut.pixels.begin() + y * cut.width, cut.width, pixels.begin() + y * width + at);
    strip.frames.push_back(
        {{float(at), 0, float(cut.width), float(cut.height)}, foot - Vec2{float(cut.left), float(cut.top)}});
    at += cut.width + gap;
  }
  strip.bytes = pixels.size() * sizeof pixels[0];
  return makePicture(width, height, pixels);
}
}  // namespace

FigureStrip drawFigureStrip(const FigureLook& look, Act act, int side, float unit, float tilt) {
  const float body = look.height * unit;
  const int width = int(body * (look.beast ? 2.6f : 2.3f)), height = int(body * (look.beast ? 2.3f : 1.9f));
  const Vec2 foot{float(width) / 2, float(height) * (look.beast ? 0.66f : 0.72f)};
  std::vector<Cut> cuts;
  for (const float at : drawingsOf(act).begin) {
    InkSheet sheet(width, height);
    drawFigure(sheet, foot / float(height), body / float(height), look,
               {act, at, float(side) * 360 / figureSides, tilt});
    sheet.outline(std::max(1.0f, unit / 52) / float(height), {0.06f, 0.05f, 0.08f, 0.85f}, 0.22f);
    cuts.push_back(cutOut(sheet));
  }
  FigureStrip strip{.unit = unit};
  strip.picture = sideBySide(cuts, strip, foot);
  return strip;
}
