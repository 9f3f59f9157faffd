#pragma once
#include "data/TableRow.h"

struct _TextData_DogamInfo {
  int iDogam_Kind = 0, iDogam_Job = 0, iDogam_ItemID = 0, iDogam_Effect = 0, iDogam_EffectVar = 0;
};

// No content fills the rows; the older item book uses its captions.
struct TextData_DogamInfo {
  OrderedMap<int, _TextData_DogamInfo> m_dicTextData_DogamInfo;
  std::string GetDogamEffString(int eff, int var) const;
};

namespace TextDataHolder {
TextData_DogamInfo& GetTextData_DogamInfo();
}
