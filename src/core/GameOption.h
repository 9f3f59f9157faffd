#pragma once
#include "engine/Precompiled.h"

// How the game feels: speeds, distances, timings, and switches for developers. The game only reads it.
struct GameOption {
  int fieldOfViewX = 16, fieldOfViewY = 16;
  float TileSize = 1.5f;  // world units

  // Arrived is who is this close.
  float finDistance = 0.0001f, almostArrivedDistance = 0.2f;
  float finDistance_Pet = 0.01f, finDistance_Pet_WithTarget = 4, finDistance_Pet_WithTarget_Moving = 4;
  float finTime_PetAround = 1;

  bool bBGM = true, bSFX = true;

  float fMoveSpeed = 2.6f, fHorseMoveSpeed = 5, fWarkMoveSpeed = 2.6f, fRunningMoveSpeed = 3.5f, fFlyingMoveSpeed = 5;
  float fAnimationLatency = 0.15f, fAttackTimingValue = 0, fAttackTimingSoundValue = -0.1f;
  float fMoveSkillValue = 1, fMoveSkill_AttackTiming = 0;
  bool b_UseMiddlePos = true;
  float fAttackSound_Per = 0;
  bool OnAstarDebug = false, OnViewDebug = false;
  float FadeTime = 0.4f, DisAppearTime_ReadyEff = 0.7f;
  float MyPc_InteractRange = 3, NPC_InteractRange = 3;
  int _iMessageType = 1;
  float _iMessageTime = 0.2f;
  float F_CoolTime_Of_DamagedSound = 3;

  bool b_Check_Short = false;
  int _i_TesterValue_MoveSpeed = 1;
  bool b_MoveLiveSpeed_Attack_To_Pc_Or_You_Check = false, b_MoveLiveSpeed_All = false;
  bool b_MoveTest_Log_On_Chat = false, b_MoveTest_Log_FindTime = false, b_MoveTest_FixedUpdateDelta = false,
       b_MoveTest_On_Name = false;
  bool b_Dungeon_Test = false;

  int _i32_MiniMap_Min_TileRange = 10, _i32_MiniMap_Max_TileRange = 40, _i32_MiniMap_MaxScaleGrade = 4;
  bool b_ItemIcon_Test = false;
  float f_SkeletoneUpdateRange = 0.1f;
  bool _b_NoneCheck_Traninng_StoragePermission = false, _b_BossArea_ClientTest = false;
  bool NPCBook_Test = true, _bSkillEffectNewOptimization = true;
};

namespace GameMain {
extern State<GameOption> gameOption;
}
