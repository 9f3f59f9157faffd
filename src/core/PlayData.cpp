#include "core/PlayData.h"

#include "core/PlayerState.h"

State<Stat> PlayData::_Stat = fresh;
State<std::array<int, 12>> PlayData::_ContentsPower = fresh;
Listeners<> PlayData::powerChanged, PlayData::levelChanged;
State<bool> PlayData::isChangeEquipment = fresh;
State<CharId> PlayData::_CharUnique = fresh;
State<int> PlayData::Tendency = fresh, PlayData::KillCnt = fresh, PlayData::ExConvictCnt = fresh;
State<int> PlayData::_iPresetNumber = fresh, PlayData::_iPresetCount = starts(2);
State<int> PlayData::_LastTransform = fresh, PlayData::_LastSuho = fresh;
State<float> PlayData::_PresetCooltime = fresh, PlayData::_RideButtonCool = fresh, PlayData::_SerchButtonCool = fresh,
             PlayData::_MoveCool = fresh;
State<bool> PlayData::_IsCameraShake = starts(true, Life::Run);
State<float> PlayData::_CameraShakeValue = starts(1, Life::Run);
State<bool> PlayData::_IsSkillEffect = freshPerRun, PlayData::_IsTransformModel = freshPerRun,
            PlayData::_IsSinsu = freshPerRun;

namespace {
template <class Parts, class Part>
auto entry(const Parts& parts, Part part) {
  return size_t(part) < parts.size() ? parts[size_t(part)] : 0;
}
}  // namespace

int64_t Stat::GetStat64(BALANCE_POWER_PARTS64 part) const { return entry(std::array{MaxHp, MaxMp}, part); }
int Stat::GetStat32(BALANCE_POWER_PARTS32 part) const { return entry(parts32_, part); }
int Stat::GetStat16(BALANCE_POWER_PARTS16 part) const { return entry(parts16_, part); }

float GameMain::GetWeightPer(int64_t CurWeight) {
  return float(CurWeight) * 100 / float(std::max<int>(inventoryLimitWeight, 1));
}
