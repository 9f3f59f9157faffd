#pragma once
#include <array>
#include <string>
#include <vector>

#include "core/Guild.h"
#include "data/PlayerEnums.h"
#include "engine/scene/Ref.h"

class EffectEndEvent;
class Pet;

enum class GENDER_TYPE { MALE = 0, FEMALE = 1 };

struct SinSu_SummonInfo {  // a beast that walks beside him
  int iSinSuID = 0;
  void Init() { iSinSuID = 0; }
};

struct TransformInfo {
  int iTransformID = 0, iSkinID = 0;
  int i32AwakeTransIndex = 0, i32AwakeTransPCIndex = 0;
  bool i32AwakeTransPageEnd = false;
  Ref<EffectEndEvent> Effect_Awaking;
};

// Who a player's character is, for lists, marks and rules: FieldObjectManage::as<Persona>(unique). What it does stands
// in PC.h; what is asked of the player's own one most, in core/Player.h.
struct Persona {
  std::string userName;
  JOB_TYPE _Job{};
  GENDER_TYPE _Gender{};
  PCSex sex{};
  PCPartisan_4725K partisan_4725K{};
  int groupJob_4725K = 0;
  PCGrade_4725K grade_4725K{};
  PCCampGrade_4725K campgrade_4725K{};
  int myunghoindex = 0;  // title
  int Level = 0;
  int pcIndex = 0, pcOriginIndex = 0;  // his model, and that without a transformation
  MunpaInfo munpaInfo;
  int GetAttackRange() const;  // tiles
  int jobBit() const { return _Job == JOB_TYPE::COMMON ? 0 : int(1u << ((int(_Job) - 1) & 31)); }

  // --- his state
  bool IsPkOn = false, bLifeAction = false;
  int tendecy = 0;
  int castleteam = 0;  // in a siege: 1 attacks, 2 defends
  uint32_t castleTeamUnique = 0;
  float _fMoveSpeedPer = 100;
  int moveSkillIndex = 0, moveSkillLevel = 0;
  TransformInfo transformInfo;
  int horseSkinIndex = 0;
  bool isFlagOn = false;

  // --- beasts that walk with him
  std::array<SinSu_SummonInfo, 3> Arr_summonSinSu;
  std::array<SinSu_SummonInfo, 2> Arr_summonSinSu_NoneShow;
  std::vector<Ref<Pet>> list_myPet;  // by their slots
};
