#include "data/books/TextData_SuJibInfo_Item.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SuJibInfo_Item", TextData_SuJibInfo_Item, GetTextData_SuJibInfo_Item)

bool TextData_SuJibInfo_Item::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SuJibInfo_Item x;
    r >> x.iSuJibItem_Index >> x.iType >> x.List_iSuJibItem_ItemIndex >> x.List_iSuJibItem_Var >>
        x.iSuJibItem_SaveGroup >> x.iSuJibItem_SaveBit >> x.iSuJibItem_SID;
    if (x.List_iSuJibItem_ItemIndex.size() != x.List_iSuJibItem_Var.size())
      Log::error("TextData_SuJibInfo_Item {} : {} / {}", x.iSuJibItem_Index, x.List_iSuJibItem_ItemIndex.size(),
                 x.List_iSuJibItem_Var.size());
    r.add(m_dicTextData_SuJibInfo_Item, x.iSuJibItem_Index, x);
    const auto* place = m_dicTextData_SuJibInfo_Item.find(x.iSuJibItem_Index);
    for (int item : x.List_iSuJibItem_ItemIndex) m_dicMapping_Item[item].push_back(place);
  });
}
