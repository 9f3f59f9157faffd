#pragma once
#include "data/TableRow.h"
#include "data/TilePoint.h"

struct BossAreaInfo;  // a local area's live state, as the server reports it

// An open map where one boss follows the other.
struct _TextData_BossArea {
  int _i32BossAreaIndex = 0;
  bool _bLocalActive = false;
  int _i32GroupIndex = 0, _i32LocalIndex = 0, _i32LocalGrade = 0;
  TilePoint _Vec2BossPos;
  int _i32BossIndex = 0;
  uint32_t _i32ResponeTimeTic = 0;  // milliseconds
};

struct str_BossAreaeStartPointData {
  int _i32GroupIndex = 0, _i32MapIndex = 0;
  TilePoint _Vec2_StartPoint;
};

struct BossAreaUserData {
  bool _bHasTicket = false;
  uint32_t _ui32ReadyEndTime = 0;
};

struct TextData_BossArea {
  template <class Row>
  using EachGroupAndLocal = OrderedMap<int, OrderedMap<int, Row>>;
  OrderedMap<int, _TextData_BossArea> m_dicTextData_BossArea;
  // The server names a boss by its place in these lists.
  EachGroupAndLocal<std::vector<int>> m_dicTextData_EachGroup_EachLocal_BossAreaIndex;
  EachGroupAndLocal<std::shared_ptr<const BossAreaInfo>> m_dicTextData_EachGroup_EachLocal_BossAreaInfo;
  OrderedMap<int, str_BossAreaeStartPointData> m_dic_EachGroupStartPointData;
  BossAreaUserData _bossAreaUserData;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  void SetBossAreaInfo(const BossAreaInfo& bossAreaInfo);
  bool TryGetLiveBossAreaInfo(int i32GroupIndex, int i32LocalIndex, BossAreaInfo& info) const;  // all zero when false
  bool TryGetEach_Group_Local_ArrayNum_BossAreaIndex(int i32GroupIndex, int i32LocalIndex, int i32ArrNum,
                                                     int& BossAreaIndex) const;
  bool bCheckBossAreaEnterCost(bool bUseMsg) const;  // can the player pay?
};

namespace TextDataHolder {
TextData_BossArea& GetTextData_BossArea();
}
