#include "data/items/TextData_TranscendenceItemInfo.h"

#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"

TABLE("Vovadu_TranscendenceItemInfo", TextData_TranscendenceItemInfo, GetTextData_TranscendenceItemInfo)

bool TextData_TranscendenceItemInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_TranscendenceItemInfo x;
    r >> x.iIndex >> x.iType >> x.iDetailTab >> x.iJob >> x.iMainItemIndex;
    r.skip() >> x.iSuccessIndex;
    std::vector<int> materials, counts;
    r.skip() >> materials >> counts;
    x.MaterialIndex = materials[0];
    x.MaterialCount = counts[0];
    r >> x.iMoney >> x.iSuccessPercent >> x.SubItemValue >> x.FailDecrease >> notZero(x.Broadcast);
    m_dicTemp.add(x.iIndex, std::move(x));
  });
}

void TextData_TranscendenceItemInfo::SetMapping() {
  const auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  if (m_dicTranscendenceItemInfo.empty())
    for (int grade : {1, 2, 3, 4, 5, 6, 0})
      for (auto& [index, row] : m_dicTemp)
        if (const auto* made = items.find(row.iSuccessIndex); made && made->iItem_ItemRank == grade)
          m_dicTranscendenceItemInfo.add(index, &row);
  m_dicTabMapping.clear();
  for (const auto& [index, row] : m_dicTranscendenceItemInfo)
    if (const auto* made = items.find(row->iSuccessIndex)) m_dicTabMapping[made->iItem_DetailType].push_back(row);
}

bool TextData_TranscendenceItemInfo::CheckParts(ItemDetailType MainItem, ItemDetailType MaterialItem) {
  // Any weapon can feed any other.
  const auto isWeapon = [](ItemDetailType type) {
    return (type >= ItemDetailType::SWORD && type <= ItemDetailType::FIST) || type == ItemDetailType::Needle;
  };
  return isWeapon(MainItem) ? isWeapon(MaterialItem) : MainItem == MaterialItem;
}
