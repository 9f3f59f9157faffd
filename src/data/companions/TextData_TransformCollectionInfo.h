#pragma once
#include "data/TableRow.h"

// An entry of the transformations' book: those it asks for, and the stats that it gives.
struct _TextData_TransformCollectionInfo {
  int iTransformCollection_Index = 0;
  int iTransformCollection_Class = 0;  // its grade; 0: an event's
  std::string strTransformCollection_Name;
  std::vector<int> List_TransformCollectionCondition;
  OrderedMap<int, int> dicTransformCollection_Stat;
};

struct TextData_TransformCollectionInfo {
  OrderedMap<int, _TextData_TransformCollectionInfo> m_dicTransformCollectionInfo;
  bool IsSujibEvent = false;
  bool ReadTextData(const Asset& asset);
  bool IsSujibEventTab() const { return IsSujibEvent; }
};

namespace TextDataHolder {
TextData_TransformCollectionInfo& GetTextData_TransformCollectionInfo();
}
