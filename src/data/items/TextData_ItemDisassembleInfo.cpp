/*
 * Loads the yields of used-up items, keyed by grade.
 */
#include "data/items/TextData_ItemDisassembleInfo.h"

#include "data/TableRegistry.h"
#include "data/items/ItemEnums.h"

TABLE("Vovadu_ItemDisassemble", TextData_ItemDisassembleInfo, GetTextData_ItemDisassembleInfo)

bool TextData_ItemDisassembleInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_ItemDisassembleInfo x;
    r >> x._i32Index >> x._i32EquipType >> x._i32Rank >> x._i32ItemIndex >> x._i32AquireItemIdx >> x._i32AquireVal;
    // Grade alone is the key, so rows of other equip types must stay out or they would collide
    // with the consumables.
    if (x._i32EquipType == int(enum_Item_EquipType::Consumable)) r.add(dic_DogamDisAssembleInfo, x._i32Rank, x);
  });
}
