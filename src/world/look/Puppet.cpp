#include "world/look/Puppet.h"

#include <algorithm>

namespace {
std::vector<Vec2> hull(std::vector<Vec2> p) {
  std::sort(p.begin(), p.end(), [](Vec2 a, Vec2 b) { return a.x < b.x || (a.x == b.x && a.y < b.y); });
  const auto cross = [](Vec2 o, Vec2 a, Vec2 b) { return (a.x - o.x) * (b.y - o.y) - (a.y - o.y) * (b.x - o.x); };
  std::vector<Vec2> h(2 * p.size());
  size_t k = 0;
  for (size_t i = 0; i < p.size(); ++i) {
    while (k >= 2 && cross(h[k - 2], h[k - 1], p[i]) <= 0) --k;
    h[k++] = p[i];
  }
  for (size_t i = p.size() - 1, low = k + 1; i-- > 0;) {
    while (k >= low && cross(h[k - 2], h[k - 1], p[i]) <= 0) --k;
    h[k++] = p[i];
  }
  h.resize(k > 1 ? k - 1 : k);
  return h;
}
constexpr int around = 18;
// The light comes from the upper left, a little from the front.
float lit(Vec3 seenNormal) {
  return clamp01(0.5f - 0.42f * seenNormal.x - 0.30f * seenNormal.y + 0.20f * seenNormal.z);
}
}  // namespace

Puppet::Puppet(InkSheet& sheet, Vec2 feet, float unit, float turn, float tilt)
    : sheet_(sheet),
      feet_(feet),
      unit_(unit),
      cosTurn_(std::cos(turn * degreesToRadians)),
      sinTurn_(std::sin(turn * degreesToRadians)),
      cosTilt_(std::cos(tilt * degreesToRadians)),
      sinTilt_(std::sin(tilt * degreesToRadians)) {}

void Puppet::lean(float degrees, Vec3 about, float sideways, float twist) {
  const float a = degrees * degreesToRadians, b = sideways * degreesToRadians, t = twist * degreesToRadians;
  leans_.push_back({std::cos(a), std::sin(a), std::cos(b), std::sin(b), std::cos(t), std::sin(t), about});
}

Vec3 Puppet::see(Vec3 p) const {
  for (size_t i = leans_.size(); i-- > 0;) {
    const Lean& l = leans_[i];
    p = p - l.about;
    p = {p.x * l.ct - p.z * l.st, p.y, p.z * l.ct + p.x * l.st};
    p = {p.x, p.y * l.c - p.z * l.s, p.y * l.s + p.z * l.c};
    p = {p.x * l.cs + p.y * l.ss, p.y * l.cs - p.x * l.ss, p.z};
    p = p + l.about;
  }
  p = p * size_ + at_;
  const float right = p.z * sinTurn_ - p.x * cosTurn_, near = p.z * cosTurn_ + p.x * sinTurn_;
  return {right, near * sinTilt_ - p.y * cosTilt_, near * cosTilt_ + p.y * sinTilt_};
}

Color Puppet::snowed(Color color, Vec3 seenNormal) const {
  if (snow <= 0) return color;
  const float up = std::clamp(seenNormal.z * sinTilt_ - seenNormal.y * cosTilt_, -1.0f, 1.0f);
  const float lies = 1 - clamp01((std::acos(up) / degreesToRadians - snow / 2) / (snow / 2));
  return lerp(color, Color{0.95f, 0.97f, 1, color.a}, lies * 0.92f);
}

void Puppet::ball(Vec3 center, float radius, Color light, Color dark) {
  const Vec3 at = see(center);
  radius *= size_;
  add(at.z, [=, this] {
    const Vec2 c = on(at);
    const float r = radius * unit_;
    sheet_.oval(c, {r, r}, lerp(dark, light, 0.65f), dark);
    sheet_.oval({c.x - r * 0.16f, c.y - r * 0.16f}, {r * 0.80f, r * 0.80f}, light, lerp(dark, light, 0.55f));
    if (snow > 0) snowOn(c, r, light);
  });
}
void Puppet::snowOn(Vec2 ball, float radius, Color light) {
  sheet_.oval({ball.x - radius * 0.05f, ball.y - radius * 0.36f * cosTilt_}, {radius * 0.82f, radius * 0.62f},
              snowed(light, {0, -cosTilt_, sinTilt_}), lerp(light, Color{0.78f, 0.85f, 0.94f}, 0.8f));
}

void Puppet::leaves(Vec3 center, float radius, Color light, Color dark) {
  const Vec3 at = see(center);
  radius *= size_;
  const float turn = center.x * 37 + center.y * 61 + center.z * 83;  // no two are alike
  add(at.z, [=, this] {
    constexpr int tips = 9, dabs = 13;
    const Vec2 c = on(at);
    const float r = radius * unit_;
    const auto way = [](float angle) { return Vec2{std::cos(angle), std::sin(angle)}; };
    std::vector<Vec2> rim;
    for (int i = 0; i < 2 * tips; ++i)
      rim.push_back(c + way(turn + float(i) / tips * 3.14159f) * (i % 2 ? r * 0.84f : r * 1.08f));
    sheet_.shape(rim, lerp(dark, light, 0.5f), dark);
    for (int i = 0; i < dabs; ++i) {
      const Vec2 off = way(turn + float(i) * 2.4f) * std::sqrt((float(i) + 0.5f) / dabs) * 0.86f;
      const Vec3 normal{off.x, off.y, std::sqrt(std::max(0.0f, 1 - off.x * off.x - off.y * off.y))};
      const Color leaf = lerp(dark, light, clamp01(lit(normal) * 1.25f - 0.05f));
      const Vec2 place = c + off * r, half = way(turn + float(i) * 1.7f) * (r * 0.20f);
      sheet_.stroke({place - half, place + half}, r * 0.30f, leaf, 0.2f);
    }
    if (snow > 0) snowOn(c, r, light);
  });
}

void Puppet::limb(Vec3 from, float fromRadius, Vec3 to, float toRadius, Color light, Color dark, float nearer) {
  limb({{from, fromRadius}, {to, toRadius}}, light, dark, nearer);
}
void Puppet::limb(const std::vector<Joint>& joints, Color light, Color dark, float nearer) {
  std::vector<Joint> seen;
  float near = nearer, thick = 0;
  for (const Joint& joint : joints) {
    seen.push_back({see(joint.center), joint.radius * size_});
    near += seen.back().center.z / float(joints.size());
    thick = std::max(thick, seen.back().radius * unit_);
  }
  const int corners = std::max(around, int(thick * float(sheet_.pixelsHigh()) * 0.7f));
  add(near, [=, this] {
    const auto lay = [&](float part, Vec2 shift, Color top, Color bottom) {
      for (size_t bone = 0; bone + 1 < seen.size(); ++bone) {
        std::vector<Vec2> rim;
        for (int i = 0; i < corners; ++i) {
          const float angle = float(i) / float(corners) * 6.28318f;
          const Vec2 way = Vec2{std::cos(angle), std::sin(angle)} * part + shift;
          for (const Joint& end : {seen[bone], seen[bone + 1]})
            rim.push_back(on(end.center) + way * end.radius * unit_);
        }
        const float bones = float(seen.size() - 1);
        sheet_.shape(hull(std::move(rim)), lerp(top, bottom, float(bone) / bones),
                     lerp(top, bottom, float(bone + 1) / bones), false);
      }
    };
    lay(1, {}, lerp(light, dark, 0.6f), dark);
    lay(0.68f, {-0.24f, -0.14f}, light, lerp(light, dark, 0.35f));
  });
}

void Puppet::turned(const std::vector<Ring>& rings, Color light, Color dark, int folds) {
  float near = 0;
  std::vector<std::vector<Vec3>> rims;
  for (const Ring& ring : rings) {
    near += see(ring.center).z / float(rings.size());
    auto& rim = rims.emplace_back();
    for (int i = 0; i < around; ++i) {
      const float angle = float(i) / around * 6.28318f;
      rim.push_back(see(ring.center + Vec3{std::sin(angle) * ring.x, 0, std::cos(angle) * ring.z}));
    }
  }
  add(near, [=, this] {
    const Color middle = lerp(dark, light, 0.5f);
    for (size_t r = 0; r + 1 < rims.size(); ++r) {
      std::vector<Vec2> all;
      for (size_t i = 0; i < around; ++i) all.push_back(on(rims[r][i])), all.push_back(on(rims[r + 1][i]));
      sheet_.shape(hull(std::move(all)), middle, middle, false);
    }
    for (size_t r = 0; r + 1 < rims.size(); ++r)
      for (size_t i = 0; i < around; ++i) {
        const size_t j = (i + 1) % around;
        const Vec3 a = rims[r][i], b = rims[r][j], c = rims[r + 1][j], d = rims[r + 1][i];
        const Vec3 normal = cross(c - a, b - d).normalized();
        if (normal.z <= 0) continue;
        float shade = lit(normal);
        if (folds && i % 3 == 0) shade -= 0.16f;
        const Color color =  // a few flat tones, as with a brush
            snowed(lerp(dark, light, std::round(clamp01(shade) * 6) / 6), normal);
        const Vec2 push = (on(b) - on(a)) * 0.12f;
        sheet_.shape({on(a) - push, on(b) + push, on(c) + push, on(d) - push}, color, lerp(color, dark, 0.18f), false);
      }
  });
}

void Puppet::line(const std::vector<Vec3>& way, float width, Color color, float tail) {
  std::vector<Vec3> seen;
  float near = 0;
  for (Vec3 p : way) seen.push_back(see(p)), near += seen.back().z / float(way.size());
  width *= size_;
  if (snow > 0) color = lerp(color, Color{0.95f, 0.97f, 1, color.a}, 0.5f);
  add(near, [=, this] {
    std::vector<Vec2> drawn;
    for (Vec3 p : seen) drawn.push_back(on(p));
    sheet_.stroke(drawn, width * unit_, color, tail);
  });
}

void Puppet::face(const std::vector<Vec3>& corners, Color top, Color bottom, float nearer) {
  std::vector<Vec3> seen;
  float near = 0;
  for (Vec3 p : corners) seen.push_back(see(p)), near += seen.back().z / float(corners.size());
  const Vec3 normal = cross(seen[1] - seen[0], seen[2] - seen[0]);
  if (normal.z >= 0) return;
  const Vec3 outwards = -normal.normalized();
  top = snowed(top, outwards), bottom = snowed(bottom, outwards);
  add(near + nearer, [=, this] {
    std::vector<Vec2> drawn;
    for (Vec3 p : seen) drawn.push_back(on(p));
    sheet_.shape(drawn, top, bottom, false);
  });
}

void Puppet::patch(Vec3 center, float radius, Vec3 towards, float degrees, Color top, Color bottom, float nearer,
                   float tall) {
  const Vec3 z = towards.normalized(), x = cross(std::abs(z.y) > 0.9f ? Vec3{0, 0, 1} : Vec3{0, 1, 0}, z).normalized(),
             y = cross(z, x);
  const float wide = std::sin(degrees * degreesToRadians), up = std::cos(degrees * degreesToRadians);
  const Vec3 middle = see(center);
  const float seenRadius = radius * size_;
  const float ahead = (see(center + z) - middle).z;
  if (ahead < -wide * 0.9f) return;
  std::vector<Vec2> rim;
  for (int i = 0; i < 20; ++i) {
    const float angle = float(i) / 20 * 6.28318f;
    const Vec3 at = see(center + (z * up + (x * std::cos(angle) + y * (std::sin(angle) * tall)) * wide) * radius);
    Vec2 off = (at - middle).xy();
    if (at.z < middle.z) {  // behind the rim: along it, or not seen at all
      if (ahead < 0.15f || off.length() < 1e-5f) continue;
      off = off * (seenRadius / off.length());
    }
    rim.push_back(on(middle) + off * unit_);
  }
  if (rim.size() > 2) add(middle.z + nearer, [=, this] { sheet_.shape(hull(rim), top, bottom, false); });
}

void Puppet::glow(Vec3 center, float radius, Color color) {
  const Vec3 at = see(center);
  radius *= size_;
  add(at.z, [=, this] { sheet_.glow(on(at), radius * unit_, color); });
}

void Puppet::disc(Vec3 center, float x, float z, Color light, Color dark) {
  std::vector<Vec3> seen;
  for (int i = 0; i < 28; ++i) {
    const float angle = float(i) / 28 * 6.28318f;
    seen.push_back(see(center + Vec3{std::sin(angle) * x, 0, std::cos(angle) * z}));
  }
  light = snowed(light, {0, -cosTilt_, sinTilt_}), dark = snowed(dark, {0, -cosTilt_, sinTilt_});
  add(see(center).z, [=, this] {
    std::vector<Vec2> rim;
    for (Vec3 p : seen) rim.push_back(on(p));
    sheet_.shape(rim, light, dark, false);
  });
}

void Puppet::paint() {
  std::stable_sort(parts_.begin(), parts_.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
  for (auto& [near, draw] : parts_) draw();
  parts_.clear();
}
