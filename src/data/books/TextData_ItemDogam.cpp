#include "data/books/TextData_ItemDogam.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_ItemDogam", TextData_ItemDogam, GetTextData_ItemDogam)

bool TextData_ItemDogam::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_ItemDogam x;
    r >> x.iIndex >> x.iType >> x.iItemIndex >> x.strItemName >> x.iAbility >> x.iStat >> x.iGroupCnt >> x.iBit;
    r.add(dic_ItemDogam, x.iIndex, x);
    addOnce(list_Tab, x.iType);
  });
}

void TextData_ItemDogam::DogamAbilitys() {
  dic_DogamAbilitys.clear();
  for (const auto& [index, registered] : dic_AttainDogam) {
    const _TextData_ItemDogam* entry = registered ? dic_ItemDogam.find(index) : nullptr;
    if (entry) dic_DogamAbilitys[entry->iAbility] += entry->iStat;
  }
}

void TextData_ItemDogam::DogamRegist(int index) {
  dic_AttainDogam.set(index, true);
  const _TextData_ItemDogam* entry = dic_ItemDogam.find(index);
  if (!entry) return;
  dic_AttainItemDogam.set(entry->iItemIndex, true);
  hud::SetDogamRegisterable_Item();
}

void TextData_ItemDogam::forgetPlayer() {
  dic_AttainDogam.clear();
  dic_AttainItemDogam.clear();
  dic_DogamAbilitys.clear();
  list_CanRegist_DogamItemIndex.clear();
}
