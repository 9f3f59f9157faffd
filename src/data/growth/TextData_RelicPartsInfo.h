#pragma once
#include "data/TableRow.h"

struct RelicMaterialData {
  int iMaterialIndex = 0, iMaterialCount = 0;
  bool bMaterialBoundType = false;
};

// A part of a relic, restored by itself.
struct _TextData_RelicPartsInfo {
  int iRelicParts_Index = 0, iRelic_Index = 0, iRelicMaterial_Index = 0, iNeedLevel = 0;
  int iPrevIndex = 0;  // the part that comes before it
  std::string strSlotName;
  int iType = 0, iRestorePercentage = 0;
  // One of three sets of stats comes with the part, by chance.
  std::array<std::array<int, 3>, 3> iStatus{}, iStatusValue{};
  std::array<int, 3> iStatusPercentage{};
  std::array<int, 3> iComplete_Status{}, iComplete_StatusValue{};  // of the whole relic
  std::array<RelicMaterialData, 2> List_RelicMaterial;
  int iDefaultMaterialCount = 0, iRestoreBackDia = 0;
};

struct TextData_RelicPartsInfo {
  OrderedMap<int, _TextData_RelicPartsInfo> m_dicTextData_RelicPartsInfo;
  OrderedMap<int, std::vector<const _TextData_RelicPartsInfo*>> m_dicRelicPartsMapping;  // by relic
  OrderedMap<int, const _TextData_RelicPartsInfo*> m_dicTextData_LastRelicPartsInfo;     // by relic
  OrderedMap<int, int> m_dicMaterialMapping;  // material to the first relic that takes it: its badge asks here

  bool ReadTextData(const Asset& asset);
  int GetCountOfRelicPart(int index) const { return int(m_dicRelicPartsMapping.get(index).size()); }
};

namespace TextDataHolder {
TextData_RelicPartsInfo& GetTextData_RelicPartsInfo();
}
