#pragma once
#include "data/TableRow.h"

struct _TextData_LoadingImageInfo {
  std::string strPrefabsName;
};

// The pictures that the loading screen picks from, by episode.
struct TextData_LoadingImageInfo {
  OrderedMap<int, std::vector<_TextData_LoadingImageInfo>> m_dicTextData_LoadingImageInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_LoadingImageInfo& GetTextData_LoadingImageInfo();
}
