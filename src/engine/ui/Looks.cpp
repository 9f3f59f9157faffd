#include "engine/ui/Looks.h"

#include "engine/base/TextUnits.h"
#include "engine/ui/Glyphs.h"

namespace {
// Ink, paper and gold.
std::map<std::string, Look, std::less<>>& looks() {
  static auto* all = new std::map<std::string, Look, std::less<>>{
      {"window", {{0.09f, 0.10f, 0.13f, 0.97f}, {0.62f, 0.50f, 0.28f, 1}, 18, 3}},
      {"card", {{0.15f, 0.16f, 0.20f, 0.95f}, {0.30f, 0.31f, 0.36f, 1}, 12, 2}},
      {"row", {{0.18f, 0.19f, 0.24f, 0.95f}, {0.26f, 0.27f, 0.33f, 1}, 8, 1}},
      {"row.selected", {{0.33f, 0.27f, 0.15f, 0.98f}, {0.89f, 0.73f, 0.40f, 1}, 8, 2}},
      {"button", {{0.45f, 0.34f, 0.15f, 1}, {0.89f, 0.73f, 0.40f, 1}, 12, 2, {1, 0.96f, 0.86f}}},
      {"button.plain", {{0.22f, 0.24f, 0.30f, 1}, {0.42f, 0.45f, 0.54f, 1}, 12, 2}},
      {"button.danger", {{0.44f, 0.14f, 0.13f, 1}, {0.80f, 0.35f, 0.30f, 1}, 12, 2}},
      {"button.off", {{0.20f, 0.20f, 0.22f, 1}, {0.33f, 0.33f, 0.36f, 1}, 12, 2, {0.55f, 0.55f, 0.58f}}},
      {"input", {{0.05f, 0.06f, 0.08f, 1}, {0.36f, 0.38f, 0.46f, 1}, 10, 2}},
      {"bar", {{0.05f, 0.06f, 0.08f, 0.9f}, {0.30f, 0.31f, 0.36f, 1}, 8, 1}},
      {"line", {{0.62f, 0.50f, 0.28f, 0.9f}, {0, 0, 0, 0}, 0, 0}},
      {"light", {{1, 1, 1, 0.55f}, {1, 1, 1, 0.8f}, 8, 1}},  // to be tinted
      {"veil", {{0, 0, 0, 0.65f}, {0, 0, 0, 0}, 0, 0}},
      {"cover", {{0, 0, 0, 1}, {0, 0, 0, 0}, 0, 0}},
      {"badge", {{0.85f, 0.20f, 0.16f, 1}, {1, 0.75f, 0.7f, 1}, 100, 1}}};
  return *all;
}
}  // namespace

void Looks::define(std::string name, Look look) { looks()[std::move(name)] = look; }
const Look* Looks::find(std::string_view name) {
  auto at = looks().find(name);
  return at == looks().end() ? nullptr : &at->second;
}

static std::map<std::string, bool, std::less<>>& states() {
  static auto* all = new std::map<std::string, bool, std::less<>>;
  return *all;
}
void Looks::defineState(std::string spriteName, bool usable) { states()[std::move(spriteName)] = usable; }
std::optional<bool> Looks::stateOf(std::string_view spriteName) {
  const auto at = states().find(spriteName);
  return at == states().end() ? std::nullopt : std::optional(at->second);
}

Color Looks::shade(bool usable, bool pressed) {
  if (!usable) return {0.45f, 0.45f, 0.45f, 0.8f};
  return pressed ? Color{0.75f, 0.75f, 0.75f, 1} : colors::white;
}

void Looks::draw(Painter& painter, const Look& look, Rect area, Color tint, float scale) {
  const Color bottom = look.bottom.a > 0 ? look.bottom : look.inside;
  if (look.radius <= 0 && look.thickness <= 0) return painter.gradient(area, look.inside * tint, bottom * tint);
  const float radius = std::min({look.radius * scale, area.width / 2, area.height / 2});
  if (look.shadow > 0) painter.shadow(area, radius, look.shadow * scale, Color{0, 0, 0, 0.5f * tint.a});
  painter.panel(area, radius, look.inside * tint, bottom * tint, look.edge * tint, look.thickness * scale);
}

void Looks::drawMissing(Painter& painter, std::string_view spriteName, Rect area, Color tint, float scale, float turn) {
  if (drawGlyph(painter, spriteName, area, tint, turn)) return;
  if (const Look* look = find(spriteName)) return draw(painter, *look, area, tint, scale);
  static auto* told = new std::set<std::string, std::less<>>;
  if (told->find(spriteName) == told->end()) {
    told->emplace(spriteName);
    Log::log("no atlas holds the picture {}", spriteName);
  }
  uint32_t hash = 2166136261u;
  for (char c : spriteName) hash = (hash ^ uint8_t(c)) * 16777619u;
  auto part = [&](int shift) { return 0.22f + float(hash >> shift & 0xFF) / 255 * 0.38f; };
  const Color inside = Color{part(0), part(8), part(16), 0.9f} * tint;
  painter.panel(area, std::min(area.width, area.height) * 0.15f, inside,
                lerp(inside, colors::white.withAlpha(inside.a), 0.35f), 2 * scale);
  const float letters = std::min(area.width, area.height) * 0.4f;
  if (letters < 9) return;
  const size_t name = spriteName.find_last_of("_ ");
  const std::string shortName = u16cut(
      name == std::string_view::npos || name + 1 >= spriteName.size() ? spriteName : spriteName.substr(name + 1), 0, 3);
  painter.text(shortName, area, {.size = letters, .align = Align::Center, .rich = false, .wrap = false},
               tint.a * 0.85f);
}
