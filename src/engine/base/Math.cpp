#include "engine/base/Math.h"

#include <fmt/format.h>

#include <array>

namespace {
float positive(float degrees) {
  degrees = std::fmod(degrees, 360.0f);
  return degrees < 0 ? degrees + 360 : degrees;
}
}  // namespace

Vec3 Quat::euler() const {
  const float sinX = std::clamp(2 * (w * x - y * z), -1.0f, 1.0f);
  float ax = std::asin(sinX), ay, az;
  if (std::fabs(sinX) > 0.9999f) {  // looking straight up or down: only the sum of the other two shows
    ay = std::atan2(-2 * (x * z - w * y), 1 - 2 * (y * y + z * z));
    az = 0;
  } else {
    ay = std::atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y));
    az = std::atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z));
  }
  return {positive(ax / degreesToRadians), positive(ay / degreesToRadians), positive(az / degreesToRadians)};
}

Quat Quat::looking(Vec3 direction) {
  if (direction.length() < 1e-6f) return {};
  const float yaw = std::atan2(direction.x, direction.z),
              pitch = std::atan2(-direction.y, std::hypot(direction.x, direction.z));
  return euler({pitch / degreesToRadians, yaw / degreesToRadians, 0});
}

Quat slerp(Quat from, Quat to, float t) {
  float cosine = from.x * to.x + from.y * to.y + from.z * to.z + from.w * to.w;
  if (cosine < 0) {
    to = {-to.x, -to.y, -to.z, -to.w};
    cosine = -cosine;
  }
  float a = 1 - t, b = t;
  if (cosine < 0.9995f) {
    const float angle = std::acos(cosine);
    a = std::sin(a * angle) / std::sin(angle);
    b = std::sin(b * angle) / std::sin(angle);
  }
  Quat q{a * from.x + b * to.x, a * from.y + b * to.y, a * from.z + b * to.z, a * from.w + b * to.w};
  const float length = std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
  return {q.x / length, q.y / length, q.z / length, q.w / length};
}

bool Color::parse(std::string_view text, Color& out) {
  static const std::pair<std::string_view, Color> names[] = {
      {"white", colors::white}, {"black", colors::black},  {"red", colors::red},         {"green", {0, 0.5f, 0}},
      {"blue", colors::blue},   {"grey", colors::grey},    {"yellow", {1, 1, 0}},        {"cyan", colors::cyan},
      {"lime", colors::green},  {"orange", {1, 0.65f, 0}}, {"magenta", colors::magenta}, {"purple", {0.5f, 0, 0.5f}}};
  for (auto& [name, color] : names)
    if (name == text) return out = color, true;
  if (text.empty() || text[0] != '#') return false;
  text.remove_prefix(1);
  const size_t width = text.size() <= 4 ? 1 : 2, parts = text.size() / width;
  if (text.size() % width || parts < 3 || parts > 4) return false;
  std::array<float, 4> value{0, 0, 0, 1};
  for (size_t i = 0; i < parts; ++i) {
    int part = 0;
    for (char c : text.substr(i * width, width)) {
      const int digit = c >= '0' && c <= '9'   ? c - '0'
                        : c >= 'a' && c <= 'f' ? c - 'a' + 10
                        : c >= 'A' && c <= 'F' ? c - 'A' + 10
                                               : -1;
      if (digit < 0) return false;
      part = part * 16 + digit;
    }
    value[i] = float(width == 1 ? part * 17 : part) / 255;
  }
  out = {value[0], value[1], value[2], value[3]};
  return true;
}

std::string Color::hex() const {
  auto part = [](float v) { return int(std::lround(clamp01(v) * 255)); };
  return fmt::format("{:02X}{:02X}{:02X}", part(r), part(g), part(b));
}
