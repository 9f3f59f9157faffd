#include "data/interface/TextData_UIToolTip.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_Guide", TextData_UIToolTip, GetTextData_UIToolTip)

bool TextData_UIToolTip::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_UIToolTip x;
    r >> x.iIndex >> x.iUIIndex >> x.iPageCount >> x.strImageName >> x.strLink >> x.iDescriptionKey;
    if (m_dicTextData_UIToolTipInfo_To_uiIndex.contains(x.iUIIndex)) r.fail("the screen has a guide already");
    r.add(m_dicTextData_UIToolTipInfo, x.iIndex, x);
    m_dicTextData_UIToolTipInfo_To_uiIndex.add(x.iUIIndex, m_dicTextData_UIToolTipInfo.find(x.iIndex));
  });
}
