#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// The server puts the player on a map: at the entry into the world, after a warp, or when it pleases.
namespace NetworkProcess {
void ReceiveMapLoad(const SP_MapLoad& map);
void SendMapLoadReady();  // the map stands: now the server sends who is on it
void ReceiveTempBlock(const SP_TempBlock& block);

constexpr uint32_t CombineXY(int x, int y) { return uint32_t(y) | uint32_t(x) << 16; }
constexpr int UncombineX(uint32_t position) { return int(position >> 16); }
constexpr int UncombineY(uint32_t position) { return int(position & 0xFFFF); }
}  // namespace NetworkProcess

// Values that one room leaves for another until the next map.
enum class NetworkMain_Temp_Value { Warp_FadeType };
namespace NetworkMain {
extern State<std::map<NetworkMain_Temp_Value, float>> _dic_TempValue_Save;
}
namespace GameMain {
extern State<bool> _bTutorialClear;  // he has come out of the tutorial's map
}
