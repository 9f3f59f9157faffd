#pragma once
#include "core/Growth.h"
#include "data/growth/TextData_SoulFire.h"
#include "engine/base/Listeners.h"

// Soul fire burns energy for as long as it is on, more for each group that the player lets burn. Each group grows by
// steps.
namespace soulfire {
extern Listeners<> changed;  // steps, energy, or what burns
struct Group {
  int number = 0;  // from 1
  std::vector<const _TextData_SoulFire*> steps;
  int step() const;  // reached; 0: none
  const _TextData_SoulFire* next() const { return size_t(step()) < steps.size() ? steps[size_t(step())] : nullptr; }
  bool burns() const { return PlayData::_SoulFireDetail >> (number - 1) & 1; }
};
std::vector<int> groups();  // that the table knows and the player can have
Group group(int number);
}  // namespace soulfire

namespace NetworkProcess {
void SendSoulFireEnchant(int GroupIndex, int Stap);  // one step further, for an item that is gone either way
void SendSoulFireOnOff(bool IsOn);
void SendSoulFireDetail(uint32_t Detail);  // a bit for each group that is to burn
void ComputeNeedSoulFire();
}  // namespace NetworkProcess
