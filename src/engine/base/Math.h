#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <string>
#include <string_view>

constexpr float degreesToRadians = 3.14159265358979f / 180;
constexpr float fullTurn = 360 * degreesToRadians;

// What a slider or gauge is set to before its maximum has come from the server.
inline float finite(float value) { return std::isfinite(value) ? value : 0; }
inline float clamp01(float value) { return std::clamp(finite(value), 0.0f, 1.0f); }
using std::lerp;  // C headers bring it into the open too

struct Vec2 {
  float x = 0, y = 0;
  Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
  Vec2 operator*(float f) const { return {x * f, y * f}; }
  Vec2 operator/(float f) const { return {x / f, y / f}; }
  Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  bool operator==(const Vec2&) const = default;
  float length() const { return std::hypot(x, y); }
};

struct Vec3 {
  float x = 0, y = 0, z = 0;
  Vec3() = default;
  Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  Vec3(Vec2 v) : x(v.x), y(v.y) {}
  Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
  Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
  Vec3 operator-() const { return {-x, -y, -z}; }
  Vec3 operator*(Vec3 o) const { return {x * o.x, y * o.y, z * o.z}; }
  Vec3 operator*(float f) const { return {x * f, y * f, z * f}; }
  Vec3 operator/(float f) const { return {x / f, y / f, z / f}; }
  Vec3& operator+=(Vec3 o) { return *this = *this + o; }
  Vec3& operator-=(Vec3 o) { return *this = *this - o; }
  bool operator==(const Vec3&) const = default;
  float length() const { return std::sqrt(x * x + y * y + z * z); }
  Vec3 normalized() const { return length() > 1e-5f ? *this / length() : Vec3{}; }
  Vec2 xy() const { return {x, y}; }
};
inline float dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
inline Vec3 cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
inline Vec3 lerp(Vec3 a, Vec3 b, float t) { return a + (b - a) * t; }
inline Vec2 lerp(Vec2 a, Vec2 b, float t) { return a + (b - a) * t; }
inline float distance(Vec3 a, Vec3 b) { return (a - b).length(); }
inline Vec3 moveTowards(Vec3 from, Vec3 to, float most) {  // never past it
  const float left = distance(from, to);
  return left <= most || left < 1e-6f ? to : from + (to - from) * (std::max(most, 0.0f) / left);
}

// A turn. Y is up, z is forward; Euler angles in degrees are applied z first, then x, then y.
struct Quat {
  float x = 0, y = 0, z = 0, w = 1;
  Quat operator*(Quat o) const {
    return {w * o.x + x * o.w + y * o.z - z * o.y, w * o.y - x * o.z + y * o.w + z * o.x,
            w * o.z + x * o.y - y * o.x + z * o.w, w * o.w - x * o.x - y * o.y - z * o.z};
  }
  Vec3 operator*(Vec3 v) const {
    const Vec3 q{x, y, z}, t = cross(q, v) * 2;
    return v + t * w + cross(q, t);
  }
  Quat inverse() const { return {-x, -y, -z, w}; }
  bool operator==(const Quat&) const = default;
  static Quat about(Vec3 axis, float degrees) {
    const Vec3 a = axis.normalized() * std::sin(degrees * degreesToRadians / 2);
    return {a.x, a.y, a.z, std::cos(degrees * degreesToRadians / 2)};
  }
  static Quat euler(Vec3 degrees) {
    return about({0, 1, 0}, degrees.y) * about({1, 0, 0}, degrees.x) * about({0, 0, 1}, degrees.z);
  }
  Vec3 euler() const;                   // each in [0, 360)
  static Quat looking(Vec3 direction);  // z towards `direction`, upright
};
Quat slerp(Quat from, Quat to, float t);

struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  bool operator==(const Color&) const = default;
  Color withAlpha(float alpha) const { return {r, g, b, alpha}; }
  Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  // "#RGB", "#RRGGBB", "#RRGGBBAA" or a plain colour name; false and `out` untouched when it is none.
  static bool parse(std::string_view text, Color& out);
  std::string hex() const;  // "RRGGBB"
  uint32_t rgba() const {   // 0xRRGGBBAA, as pictures hold it
    const auto part = [](float v) { return uint32_t(std::clamp(v, 0.0f, 1.0f) * 255 + 0.5f); };
    return part(r) << 24 | part(g) << 16 | part(b) << 8 | part(a);
  }
};
inline Color lerp(Color a, Color b, float t) {
  return {lerp(a.r, b.r, t), lerp(a.g, b.g, t), lerp(a.b, b.b, t), lerp(a.a, b.a, t)};
}
namespace colors {
inline constexpr Color white{1, 1, 1, 1}, black{0, 0, 0, 1}, clear{0, 0, 0, 0}, red{1, 0, 0, 1}, green{0, 1, 0, 1},
    blue{0, 0, 1, 1}, yellow{1, 0.92f, 0.016f, 1}, grey{0.5f, 0.5f, 0.5f, 1}, cyan{0, 1, 1, 1}, magenta{1, 0, 1, 1};
}

// On the canvas: y grows upwards, as anchors and positions do. The painter alone counts from the top.
struct Rect {
  float x = 0, y = 0, width = 0, height = 0;
  bool contains(Vec2 p) const { return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height; }
  Vec2 center() const { return {x + width / 2, y + height / 2}; }
  bool overlaps(const Rect& o) const {  // touching isn't enough
    return x < o.x + o.width && o.x < x + width && y < o.y + o.height && o.y < y + height;
  }
  bool operator==(const Rect&) const = default;
};
// Its size is negative where they have nothing in common.
inline Rect common(const Rect& a, const Rect& b) {
  const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
  return {x, y, std::min(a.x + a.width, b.x + b.width) - x, std::min(a.y + a.height, b.y + b.height) - y};
}
