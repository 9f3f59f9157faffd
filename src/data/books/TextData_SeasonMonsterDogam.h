#pragma once
#include "data/TableRow.h"

// One grade of a monster in the seasonal book.
struct _TextData_SeasonMonsterDogam {
  int iIndex = 0, iSeasonNum = 0, iSubTab = 0, iGroupIndex = 0, iNpcIndex = 0;
  std::string strMonsterName;
  int iGrade = 0;         // as written; the queries count the rows of a group instead
  int iMonsterCount = 0;  // kills needed
  int iRewardType = 0;    // 4: the reward keys are stats
  std::vector<int> list_iRewardData, list_iRewardValue;
  int iWarp = 0;
};

struct SeasonInfo {
  int seasonNum = 0;
  uint32_t startStamp = 0, endStamp = 0;
};

struct TextData_SeasonMonsterDogam {
  OrderedMap<int, _TextData_SeasonMonsterDogam> m_dicTextData_SeasonMonsterDogam;
  std::vector<SeasonInfo> m_List_seasonInfo;
  OrderedMap<int64_t, std::vector<_TextData_SeasonMonsterDogam>> m_dic_SeasonGroup_Grade;  // by season and group

  bool ReadTextData(const Asset& asset);
  const _TextData_SeasonMonsterDogam* GetSeasonMonsterDogam(int season, int groupIndex, int grade) const;
  int GetMaxGrade(int season, int groupIndex) const;  // one above the last; -1: no such group
};

namespace TextDataHolder {
TextData_SeasonMonsterDogam& GetTextData_SeasonMonsterDogam();
}
