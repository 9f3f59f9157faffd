#pragma once
#include "data/TableRow.h"
#include "data/TilePoint.h"

struct _TextData_NPCPosInfo {
  int iIndex = 0, iNpcIndex = 0, iManIndex = 0, iLocalMapIndex = 0;
  TilePoint vecPos;
};

struct TextData_NPCPosInfo {
  OrderedMap<int, _TextData_NPCPosInfo> m_dicTextData_NPCPosInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_NPCPosInfo& GetTextData_NPCPosInfo();
}
