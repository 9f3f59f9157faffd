#include "login/art/InkSheet.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Painter.h"

namespace {
constexpr int layers = 4;  // of each row of pixels, for soft edges

// Through all of its points, without corners.
std::vector<Vec2> smoothed(const std::vector<Vec2>& points, bool closed) {
  const int count = int(points.size()), steps = 12;
  std::vector<Vec2> line;
  const auto at = [&](int i) { return points[size_t(closed ? (i + count) % count : std::clamp(i, 0, count - 1))]; };
  for (int i = 0; i < (closed ? count : count - 1); ++i) {
    const Vec2 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
    for (int s = 0; s < steps; ++s) {
      const float t = float(s) / steps, t2 = t * t, t3 = t2 * t;
      line.push_back((b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * t2 + (b * 3 - a - c * 3 + d) * t3) * 0.5f);
    }
  }
  if (!closed) line.push_back(points.back());
  return line;
}
}  // namespace

InkSheet::InkSheet(int width, int height)
    : width_(width), height_(height), pixels_(size_t(width) * size_t(height), colors::clear) {}

void InkSheet::blend(Color& under, Color over, float cover) {
  const float a = over.a * cover, rest = under.a * (1 - a), sum = a + rest;
  if (sum <= 0) return;
  under = {(over.r * a + under.r * rest) / sum, (over.g * a + under.g * rest) / sum,
           (over.b * a + under.b * rest) / sum, sum};
}

void InkSheet::fill(const std::vector<Vec2>& outline, Color top, Color bottom) {
  const float size = float(height_);
  float low = 1e9f, high = -1e9f;
  for (const Vec2 p : outline) low = std::min(low, p.y), high = std::max(high, p.y);
  std::vector<float> cover(static_cast<size_t>(width_)), crossings;
  for (int y = std::max(int(low * size), 0); y <= std::min(int(high * size), height_ - 1); ++y) {
    std::fill(cover.begin(), cover.end(), 0.0f);
    for (int layer = 0; layer < layers; ++layer) {
      const float row = (float(y) + (float(layer) + 0.5f) / layers) / size;
      crossings.clear();
      for (size_t i = 0; i < outline.size(); ++i) {
        const Vec2 a = outline[i], b = outline[(i + 1) % outline.size()];
        if ((a.y <= row) != (b.y <= row)) crossings.push_back((a.x + (row - a.y) / (b.y - a.y) * (b.x - a.x)) * size);
      }
      std::sort(crossings.begin(), crossings.end());
      for (size_t i = 0; i + 1 < crossings.size(); i += 2) {
        const float from = std::clamp(crossings[i], 0.0f, float(width_)),
                    to = std::clamp(crossings[i + 1], 0.0f, float(width_));
        for (int x = int(from); x < width_ && float(x) < to; ++x)
          cover[size_t(x)] += (std::min(to, float(x + 1)) - std::max(from, float(x))) / layers;
      }
    }
    const float down = high > low ? std::clamp((float(y) / size - low) / (high - low), 0.0f, 1.0f) : 0;
    const Color color = lerp(top, bottom, down);
    for (int x = 0; x < width_; ++x)
      if (cover[size_t(x)] > 0)
        blend(pixels_[size_t(y) * size_t(width_) + size_t(x)], color, std::min(cover[size_t(x)], 1.0f));
  }
}

void InkSheet::shape(const std::vector<Vec2>& corners, Color top, Color bottom, bool smooth) {
  fill(smooth ? smoothed(corners, true) : corners, top, bottom);
}

void InkSheet::stroke(const std::vector<Vec2>& way, float width, Color color, float tail) {
  const std::vector<Vec2> line = smoothed(way, false);
  std::vector<Vec2> left, right;
  for (size_t i = 0; i < line.size(); ++i) {
    const Vec2 ahead = line[std::min(i + 1, line.size() - 1)] - line[i ? i - 1 : 0];
    const float length = std::max(ahead.length(), 1e-6f), t = float(i) / float(line.size() - 1);
    const float half = width / 2 * (tail + (1 - tail) * std::sin(t * 3.14159f));
    const Vec2 side{-ahead.y / length * half, ahead.x / length * half};
    left.push_back(line[i] + side);
    right.push_back(line[i] - side);
  }
  left.insert(left.end(), right.rbegin(), right.rend());
  fill(left, color, color);
}

void InkSheet::oval(Vec2 center, Vec2 radius, Color top, Color bottom) {
  std::vector<Vec2> outline;
  for (int i = 0; i < 48; ++i) {
    const float angle = float(i) / 48 * 6.28318f;
    outline.push_back({center.x + std::cos(angle) * radius.x, center.y + std::sin(angle) * radius.y});
  }
  fill(outline, top, bottom);
}

void InkSheet::glow(Vec2 center, float radius, Color color) {
  const float size = float(height_);
  for (int y = std::max(int((center.y - radius) * size), 0); y < std::min(int((center.y + radius) * size) + 1, height_);
       ++y)
    for (int x = std::max(int((center.x - radius) * size), 0);
         x < std::min(int((center.x + radius) * size) + 1, width_); ++x) {
      const float away = std::hypot(float(x) / size - center.x, float(y) / size - center.y) / radius;
      if (away < 1) blend(pixels_[size_t(y) * size_t(width_) + size_t(x)], color, (1 - away) * (1 - away));
    }
}

std::shared_ptr<Picture> InkSheet::picture() const {
  std::vector<uint32_t> packed;
  packed.reserve(pixels_.size());
  const auto part = [](float v) { return uint32_t(std::clamp(v, 0.0f, 1.0f) * 255 + 0.5f); };
  for (const Color& c : pixels_) packed.push_back(part(c.r) << 24 | part(c.g) << 16 | part(c.b) << 8 | part(c.a));
  return makePicture(width_, height_, packed);
}
