#include "data/growth/TextData_AwakeTrans.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_AwakeTrans", TextData_AwakeTrans, GetTextData_AwakeTrans)

bool TextData_AwakeTrans::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_AwakeTrans x;
    r >> x._i32AwakeTransIndex >> x._i32HighGroup >> x._i32LowGroup >> x._i32TransReleaseNodArr >> x._i32PCIndex_Man >>
        x._i32PCIndex_WoMan >> x._str_EffectName_Awake >> x._str_EffectName_Awakeing_NotEnd >>
        x._str_EffectName_Awakeing_End;
    r.add(m_dicTextData_AwakeTrans, x._i32AwakeTransIndex, x);
    if (x._i32TransReleaseNodArr != 0)
      m_dic_AwakeAnimChange[x._i32HighGroup].add(x._i32LowGroup, x._i32TransReleaseNodArr);
  });
}

bool TextData_AwakeTrans::Check_ThisAwakeNodeIs_AnimChange(int i32HighTab, int i32LowTab, int i32NodeGroupArr) const {
  const auto* lowGroups = m_dic_AwakeAnimChange.find(i32HighTab);
  const int* node = lowGroups ? lowGroups->find(i32LowTab) : nullptr;
  return node && *node == i32NodeGroupArr;
}
