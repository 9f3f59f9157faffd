#include "data/companions/TextData_TransformInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_TransformInfo", TextData_TransformInfo, GetTextData_TransformInfo)

bool TextData_TransformInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_TransformInfo x;
    r >> x.iTransform_Index >> translated(x.strTransform_Name) >> x.strTransform_Icon >> x.strTransform_Model >>
        x.strTransform_PcInfoID >> x.iTransform_Class;
    for (int pair = 0; pair < 8; ++pair) {
      class_SinSuEff effect;
      r >> effect.iStat >> effect.iVer;
      if (effect.iStat != 0) x.List_TransformEff.push_back(effect);
    }
    r >> x.iTransform_Broadcast >> x.iTransform_AttackIndex >> x.iTransform_AttackType >> x.iTransform_AttackRange >>
        x.iTransform_Job;
    r.add(m_dicTextData_TransformInfo, x.iTransform_Index, std::move(x));
  });
}

bool TextData_TransformInfo::IsRedrawRank(int index) const {
  const auto* row = m_dicTextData_TransformInfo.find(index);
  return row && row->iTransform_Class > 3;
}

int TextData_TransformInfo::GetPcInfoIndex(int TransIndex, PCSex pCSex) const {
  if (const auto* row = m_dicTextData_TransformInfo.find(TransIndex)) return row->strTransform_PcInfoID;
  Log::error("GetPcInfoIndex Error - TransIndex : {} / pCSex{}", TransIndex, nameOrNumber(pCSex));
  if (m_dicTextData_TransformInfo.empty()) throw Failure("there are no transformations");
  return m_dicTextData_TransformInfo.begin()->second.strTransform_PcInfoID;
}
