#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

struct SinsuInfo;

// A guardian beast.
struct SinSuData {
  int iSinSu_Index = 0, iSinSu_Cnt = 0;
  int _i32Starts = 0;  // its stars
  OrderedMap<int, int> dic_SinSungStat;
  int _i32Exp = 0;
  int _iSinsungItemIdx = 0;

  SinSuData() = default;
  explicit SinSuData(const SinsuInfo& info);
};
struct TransformData {
  int iTransform_Index = 0, iTransform_Cnt = 0, _i32EngraveIndex = 0;
  OrderedMap<int, int> dic_SinSungStat;
  int iItemIndex = 0;
};

NAMED_ENUM(enum_SinsungType, int, Sinsu = 1, Transform = 2, None = 3)
NAMED_ENUM(SinsuType, int, ShowType = 0, NoneShowType = 1)

// A choice of stats that still waits for its answer.
struct SinsungSaveData {
  int iIndex = 0;
  enum_SinsungType SinsungType{};
  std::array<uint32_t, 4> dwSinsungInfo{};
};

namespace GameMain {
extern State<OrderedMap<int, SinSuData>> dicSinSu_HoldData;
extern State<OrderedMap<int, int>> DicSinSu_CollectData;
extern State<OrderedMap<SinsuType, std::vector<bool>>> DicSinSu_SoketHoldData;
extern State<std::vector<int>> listSinSu_SuJibAttain;  // collections attained
extern State<std::vector<int>> listSinSu_QuickSlot;
extern State<OrderedMap<int, TransformData>> dicTransform_HoldData;
extern State<std::vector<int>> listTransform_SuJibAttain;
extern State<SinsungSaveData> _SinsungSaveData;
// How the main beast and the player's other body look; 0: as themselves.
extern State<int> _iSinsu_SkinIndex, _iTransform_SkinIndex;
}  // namespace GameMain
