#pragma once
#include "data/TableRow.h"

struct _TextData_MunpaDungeon {
  int iIndex = 0, iDungeonMapIdx = 0;
  std::string strDungeonName;
  int iTimeLimit = 0, iSpawnType = 0, iMinContribution = 0, iRewardIdx = 0;
  int iState = 0;  // from the server
};

struct TextData_MunpaDungeon {
  OrderedMap<int, std::shared_ptr<_TextData_MunpaDungeon>> m_dicTextData_MunpaDungeon;
  OrderedMap<int, std::shared_ptr<_TextData_MunpaDungeon>> m_dicTextData_DungeonMap;  // by map
  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
};

namespace TextDataHolder {
TextData_MunpaDungeon& GetTextData_MunpaDungeonInfo();
}
