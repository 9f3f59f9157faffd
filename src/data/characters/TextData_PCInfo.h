#pragma once
#include "data/PlayerEnums.h"
#include "data/SmallMap.h"
#include "data/TableRow.h"

// What a promoted character has become.
NAMED_ENUM(enum_TransGrade_Sub, int, 무기 = 0, 기인_호 = 1, 기인_패 = 2, 기인_강 = 3, 기인_환 = 4, 천신장 = 5,
           귀신장 = 6, Null = 7)

// One look of a player's character, by grade, sex and job.
struct _TextData_PCInfo {
  struct Value_Float {
    int _Value = 0;    // a skill whose effect shows
    float _float = 0;  // how often: its share of all
  };
  int iPC_Index = 0;
  PCGrade_4725K PC_Grade{};
  PCSex PC_Sex{};
  PCJob_4725K PC_Job{};
  std::string strPC_InfoFile, strPC_Spine;
  std::string strPC_BgImage, strPC_BgColorCode, strPC_BgEffPrefab;
  SmallMap<int, std::string> dic_AttackSound;
  std::string strCriticalAttackSound, strSkillSound, strHitSound, strDieSound, strFlySound, strRunSound, strWalkSound;
  std::array<int, 10> Arr_int_SkillIndex_For_Eff{};
  std::vector<Value_Float> List_AttackEffectData;  // drawn anew at each start of the game, the largest share first
  float _DataSumValue = -1;
  enum_TransGrade_Sub e_SubGrade = enum_TransGrade_Sub::무기;
};

struct TextData_PCInfo {
  enum class enum_Specipic_PC {
    _3st_Low_Chenshin_Man = 0,
    _3st_Low_Chenshin_WoMan = 1,
    _3st_Low_Ghishin_Man = 2,
    _3st_Low_Ghishin_WoMan = 3
  };
  OrderedMap<int, _TextData_PCInfo> m_dicTextData_PCInfo;
  OrderedMap<enum_Specipic_PC, const _TextData_PCInfo*> m_dicTextData_Specipic_PCInfo;

  bool ReadTextData(const Asset& asset);
  enum_TransGrade_Sub GetTransGrade_From_PcGrade(int PcIndex) const;

 private:
  void noteSpecialModel(const _TextData_PCInfo& row);
};

namespace TextDataHolder {
TextData_PCInfo& GetTextData_PCInfo();
}
