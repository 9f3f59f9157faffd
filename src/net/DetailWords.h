#pragma once
#include <cstdint>
#include <iterator>

// The parts of the word that says how a character or monster appears.
enum class detailApart {
  dir,
  appearType,
  atkSpeed,
  deadOrAlive,
  disappearTime,
  atkFirst,
  ourside,
  PCworldTeam,
  NPCworldTeam,
  CastleOutSide
};

namespace NetworkMain {
// A tile travels as one word.
constexpr uint32_t CombineXY(int x, int y) { return uint32_t(x) << 16 | uint32_t(y); }
constexpr uint32_t UncombineX(uint32_t pos) { return pos >> 16; }
constexpr uint32_t UncombineY(uint32_t pos) { return pos & 0xFFFF; }

constexpr uint32_t ApartDetail(uint32_t detail, detailApart part) {
  constexpr struct {
    int first, width;
  } places[] = {{0, 4}, {4, 4}, {8, 9}, {17, 1}, {18, 8}, {26, 1}, {30, 1}, {27, 3}, {27, 3}, {31, 1}};
  if (unsigned(part) >= std::size(places)) return 0;
  const auto place = places[int(part)];
  return detail >> place.first & ((1u << place.width) - 1);
}
}  // namespace NetworkMain
