#pragma once
#include "data/PlayerEnums.h"
#include "data/TableRow.h"
#include "data/companions/class_SinSuEff.h"

// What a character can turn into.
struct _TextData_TransformInfo {
  int iTransform_Index = 0;
  std::string strTransform_Name, strTransform_Icon, strTransform_Model;
  int strTransform_PcInfoID = 0;  // the TextData_PCInfo row that it looks and sounds like
  int iTransform_Class = 0;       // its grade
  std::vector<class_SinSuEff> List_TransformEff;
  int iTransform_Broadcast = 0, iTransform_AttackIndex = 0, iTransform_AttackType = 0, iTransform_AttackRange = 0;
  int iTransform_Job = 0;
};
constexpr int ownBody = 1001;  // stands among them: no other body, but his own looks

struct TextData_TransformInfo {
  OrderedMap<int, _TextData_TransformInfo> m_dicTextData_TransformInfo;
  bool ReadTextData(const Asset& asset);
  bool IsRedrawRank(int index) const;
  int GetPcInfoIndex(int TransIndex, PCSex pCSex) const;  // the first row's for an unknown one
};

namespace TextDataHolder {
TextData_TransformInfo& GetTextData_TransformInfo();
}
