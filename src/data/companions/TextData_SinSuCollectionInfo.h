#pragma once
#include "data/TableRow.h"

// An entry of the beasts' book: those it asks for, and the stats that it gives.
struct _TextData_SinSuCollectionInfo {
  int iSinSuCollection_Index = 0;
  int iSinSuCollection_Class = 0;  // its grade; 0: an event's
  std::string strSinSuCollection_Name;
  std::vector<int> List_SinSuCollectionCondition;
  OrderedMap<int, int> dicSinSuCollection_Stat;
};

struct TextData_SinSuCollectionInfo {
  OrderedMap<int, _TextData_SinSuCollectionInfo> m_dicTextData_SinSuCollectionInfo;
  bool IsSujibEvent = false;
  bool ReadTextData(const Asset& asset);
  bool IsSujibEventTab() const { return IsSujibEvent; }
};

namespace TextDataHolder {
TextData_SinSuCollectionInfo& GetTextData_SinSuCollectionInfo();
}
