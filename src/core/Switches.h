#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

// Hints of the boss area's tutorial that are shown once.
NAMED_ENUM(PlayerPrefabsFirstCheckBit, int, BossAreaTutorial = 0, BossAreaTutorial_BuyTicket = 1,
           BossAreaTutorial_5 = 5, BossAreaTutorial_7 = 7, BossAreaTutorial_8 = 8, BossAreaTutorial_13 = 13)
// What can be synthesised.
NAMED_ENUM(RewardType, int, Transform = 1, ZodiacStone = 2, Suho = 3, Gyeongmaek = 4, Suho_Confirmed = 5, Mapae = 7)

// Switches that the device remembers, that the operator sets, and that the device itself decides.
namespace GameMain {
void SetPlayerPrefs(std::string_view key, int value);
bool GetPlayerPrefs(std::string_view key);                           // is it 1?
int GetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit hint);  // not 0 when it is set
void SetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit hint, uint32_t value);

bool SynthesisDefine_Check(RewardType kind);
bool Define_Check_Bool(std::string_view key);  // everything that is asked for here is on
int Define_Check_Int(const std::string& key);  // -1 when the operator gives no such number
bool LowMemoryCheck();                         // lighter effects are wanted

// How many definitions of characters and pets are kept at once.
extern State<int> PcInfoLimitedCnt_Total, PetInfoLimitedCnt_Total;
void DeviceMemoryCheck();
void MemoryClear();
void GMMemoryClear();

bool InvisibleMode_Check();
void OpenAppSetting();
void SetFcm(bool on);  // notices from outside
}  // namespace GameMain
