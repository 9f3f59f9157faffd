/*
 * Collects drop rows by group; a group spans many rows, so items are appended, repeats included,
 * in file order.
 */
#include "data/items/TextData_DropListInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_DropItemInfo", TextData_DropListInfo, GetTextData_DropListInfo)

bool TextData_DropListInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    int group = 0, item = 0;
    r >> group >> item;
    m_dicTextData_DropListInfo[group].push_back(item);
  });
}
