#include "engine/draw/InkSheet.h"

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

void blend(Color& under, Color over, float cover = 1) {
  const float a = over.a * cover, rest = under.a * (1 - a), sum = a + rest;
  if (sum <= 0) return;
  under = {(over.r * a + under.r * rest) / sum, (over.g * a + under.g * rest) / sum,
           (over.b * a + under.b * rest) / sum, sum};
}
void slipUnder(Color& pixel, Color below) {
  blend(below, pixel);
  pixel = below;
}
}  // namespace

InkSheet::InkSheet(int width, int height)
    : width_(width), height_(height), pixels_(size_t(width) * size_t(height), colors::clear) {}

void InkSheet::fill(const std::vector<Vec2>& outline, Color top, Color bottom) {
  const float size = float(height_);
  float low = 1e9f, high = -1e9f, left = 1e9f, right = -1e9f;
  for (const Vec2 p : outline) {
    low = std::min(low, p.y), high = std::max(high, p.y);
    left = std::min(left, p.x), right = std::max(right, p.x);
  }
  const int firstX = std::clamp(int(left * size), 0, width_), endX = std::clamp(int(right * size) + 1, 0, width_);
  if (firstX >= endX) return;
  std::vector<float> cover(static_cast<size_t>(endX)), crossings;
  for (int y = std::max(int(low * size), 0); y <= std::min(int(high * size), height_ - 1); ++y) {
    std::fill(cover.begin() + firstX, cover.end(), 0.0f);
    for (int layer = 0; layer < layers; ++layer) {
      const float row = (float(y) + (float(layer) + 0.5f) / layers) / size;
      crossings.clear();
      for (size_t i = 0; i < outline.size(); ++i) {
        const Vec2 a = outline[i], b = outline[i + 1 < outline.size() ? i + 1 : 0];
        if ((a.y <= row) != (b.y <= row)) crossings.push_back((a.x + (row - a.y) / (b.y - a.y) * (b.x - a.x)) * size);
      }
      std::sort(crossings.begin(), crossings.end());
      for (size_t i = 0; i + 1 < crossings.size(); i += 2) {
        const float from = std::clamp(crossings[i], 0.0f, float(width_)),
                    to = std::clamp(crossings[i + 1], 0.0f, float(width_));
        for (int x = int(from); x < endX && float(x) < to; ++x)
          cover[size_t(x)] += (std::min(to, float(x + 1)) - std::max(from, float(x))) / layers;
      }
    }
    const float down = high > low ? std::clamp((float(y) / size - low) / (high - low), 0.0f, 1.0f) : 0;
    const Color color = lerp(top, bottom, down);
    for (int x = firstX; x < endX; ++x)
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

// --- what has been drawn as a whole

float InkSheet::cover(int x, int y) const {
  return x < 0 || y < 0 || x >= width_ || y >= height_ ? 0.0f : pixels_[size_t(y) * size_t(width_) + size_t(x)].a;
}
bool InkSheet::isEdge(int x, int y) const {
  return cover(x, y) > 0 &&
         std::min({cover(x, y), cover(x - 1, y), cover(x + 1, y), cover(x, y - 1), cover(x, y + 1)}) < 0.99f;
}

// 1 beside what has been drawn, 0 `reach` pixels away; it falls over the last `soft` of them.
std::vector<float> InkSheet::nearness(float reach, float soft) const {
  std::vector<float> near(pixels_.size());
  const int far = int(std::ceil(reach));
  for (int y = 0; y < height_; ++y)
    for (int x = 0; x < width_; ++x) {
      const float own = cover(x, y);
      float& here = near[size_t(y) * size_t(width_) + size_t(x)];
      here = std::max(here, own);
      if (!isEdge(x, y)) continue;  // only edges reach further than themselves
      for (int dy = std::max(-far, -y); dy <= std::min(far, height_ - 1 - y); ++dy)
        for (int dx = std::max(-far, -x); dx <= std::min(far, width_ - 1 - x); ++dx) {
          float& there = near[size_t(y + dy) * size_t(width_) + size_t(x + dx)];
          there = std::max(there, own * clamp01((reach - std::sqrt(float(dx * dx + dy * dy))) / soft));
        }
    }
  return near;
}

void InkSheet::lightEdges(float light) {
  std::vector<std::pair<size_t, float>> lit;
  for (int y = 0; y < height_; ++y)
    for (int x = 0; x < width_; ++x)
      if (const float open = 1 - (cover(x - 2, y - 2) + cover(x - 1, y - 2)) / 2;
          open > 0 && cover(x, y) > 0.9f && isEdge(x, y))
        lit.emplace_back(size_t(y) * size_t(width_) + size_t(x), open * light);
  for (const auto& [at, part] : lit) pixels_[at] = lerp(pixels_[at], colors::white.withAlpha(pixels_[at].a), part);
}

void InkSheet::outline(float width, Color ink, float light) {
  if (light > 0) lightEdges(light);
  const std::vector<float> near = nearness(width * float(height_) + 0.5f, 1);
  for (size_t i = 0; i < pixels_.size(); ++i)
    if (near[i] > pixels_[i].a) slipUnder(pixels_[i], ink.withAlpha(ink.a * near[i]));
}

void InkSheet::shadow(float reach, float down, Color color) {
  const std::vector<float> near = nearness(reach * float(height_), reach * float(height_));
  const size_t moved = size_t(down * float(height_)) * size_t(width_);
  for (size_t i = moved; i < pixels_.size(); ++i) slipUnder(pixels_[i], color.withAlpha(color.a * near[i - moved]));
}

void InkSheet::add(const InkSheet& above) {
  for (size_t i = 0; i < pixels_.size(); ++i) blend(pixels_[i], above.pixels_[i]);
}

Rect InkSheet::inked() const {
  int left = width_, top = height_, right = 0, bottom = 0;
  for (int y = 0; y < height_; ++y)
    for (int x = 0; x < width_; ++x)
      if (pixels_[size_t(y * width_ + x)].a > 0.01f) {
        left = std::min(left, x), right = std::max(right, x + 1);
        top = std::min(top, y), bottom = std::max(bottom, y + 1);
      }
  if (right == 0) return {0, 0, 1, 1};
  return {float(left), float(top), float(right - left), float(bottom - top)};
}

std::vector<uint32_t> InkSheet::rgba(const Rect& part) const {
  const int left = int(part.x), top = int(part.y), width = int(part.width), height = int(part.height);
  std::vector<uint32_t> all;
  all.reserve(size_t(width * height));
  for (int y = top; y < top + height; ++y)
    for (int x = left; x < left + width; ++x) all.push_back(pixels_[size_t(y * width_ + x)].rgba());
  return all;
}

std::shared_ptr<Picture> InkSheet::picture(const Rect& part) const {
  return makePicture(int(part.width), int(part.height), rgba(part));
}
