#pragma once
#include "data/CostType.h"
#include "data/TableRow.h"
#include "data/TilePoint.h"

enum class enum_WarpType { Local = 0, Npc = 1, Monster = 2 };

struct _TextData_WarpInfo {
  int iWarp_Index = 0;
  enum_WarpType iWarp_Type{};
  bool _bIsShow_On_Ui = false;  // listed, and good for random warps
  std::string strWarp_Name, strWarp_Icon;
  int iWarp_CostType = 0, iWarp_Cost = 0, iWarp_Favorites = 0;
  int iWarp_MapID = 0, iWarp_MapInfoID = 0;
  TilePoint WarpPoint, WarpCheckPoint;
  int iWarp_Level = 0;           // recommended; 0: for everybody
  int iVillageShortcutWarp = 0;  // its place among the quick warps; 0: none

  enum_CostType GetCostType() const;
  int GetCost() const;  // nothing within the map where the player stands
};

struct TextData_WarpInfo {
  using Rows = std::vector<const _TextData_WarpInfo*>;
  OrderedMap<int, _TextData_WarpInfo> m_dicTextData_WarpInfo;
  OrderedMap<int, OrderedMap<enum_WarpType, Rows>> m_dic_MapId_WarpType;
  Rows All_List_Can_WarpRandom;
  OrderedMap<int, Rows> m_dic_Scene_WarpList_ForRandom;  // by map
  Rows VillageWarpList;                                  // by their quick-warp number

  bool ReadTextData(const Asset& asset);
  Rows GetTextDatas(int Mapindex, const std::vector<enum_WarpType>& warpType) const;
  std::string GetLevelOverColor(int iWarpLevel, int iMyLevel) const;  // the level, coloured by how hard it will be
};

namespace TextDataHolder {
TextData_WarpInfo& GetTextData_WarpInfo();
}
