#pragma once
#include "engine/Precompiled.h"
#include "net/WireTypes.h"

// The words of the account's settings.
enum class SettingArray : int {
  SettingBit_Control_Convenience = 0,
  SettingBit_Control_Search = 1,
  SettingBit_Control_BattleTargeting = 2,
  SettingBit_Control_DropItemGet = 3,
  SettingBit_Alarm = 4,
  SettingBit_Environment = 5,
  SettingBit_ETC = 6,
  SettingBit_Environment_2 = 7
};

// Flags and small numbers travel packed into 32-bit words. A field is read with its mask, written with its width.
namespace GameMain {
constexpr uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift) {
  return (targetVar & initVar << (shift & 31)) >> (shift & 31);
}
constexpr uint32_t BitSplitter_Right(uint32_t src, int start, int size) {  // size 0 or 32: all bits from `start` up
  return src >> (start & 31) & ~0u >> ((32 - size) & 31);
}
// Moves what is packed already up by `Power` bits and puts the next part below it.
constexpr uint32_t Pushbit(uint32_t BaseValue, int Power, uint32_t Pushvalue) {
  return BaseValue << (Power & 31) | Pushvalue;
}
constexpr uint32_t Pushbit(uint32_t BaseValue, int Power, int Pushvalue) {
  if (Pushvalue < 0) throw Failure("a packed part can't be negative");
  return Pushbit(BaseValue, Power, uint32_t(Pushvalue));
}
// The new value isn't cut to its field: give one that fits. A width of 0 is one bit, as 1 is.
constexpr uint32_t SetSettingVar_InBits(uint32_t targetVar, uint32_t controlVar, int shift, int bit) {
  const uint32_t mask = bit <= 1 ? 1 : bit >= 32 ? ~0u : (1u << bit) - 1;
  return controlVar << (shift & 31) | (targetVar & ~(mask << (shift & 31)));
}

// The account's settings, as the server keeps them.
extern State<Array<uint32_t, 8>> uSettings;
extern State<bool> settingsReceived;  // until then every word is 0
}  // namespace GameMain
