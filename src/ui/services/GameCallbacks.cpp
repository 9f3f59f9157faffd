#include "ui/services/GameCallbacks.h"

#include "core/Items.h"
#include "startup/definitions/MapInfo.h"
#include "ui/framework/UIManager.h"

bool GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex, uint64_t& ItemUniqe) {
  ItemUniqe = 0;
  int least = 0;
  for (const auto& [unique, item] : inventoryItems_New) {
    if (item.index != i32FindItemIndex || (ItemUniqe != 0 && item.qtx >= least)) continue;
    ItemUniqe = unique;
    least = item.qtx;
  }
  return ItemUniqe != 0;
}

bool GameMain::CurMapType_Checker(enum_MapType _MapType, int _UICon, int _SubUICon) {
  if (_MapType != enum_MapType::PrivateField && _MapType != enum_MapType::CastleMap) return true;
  if (_UICon == -1) return false;
  if (_UICon != int(enum_UICon::UICon_WorldMap)) return true;
  if (_SubUICon == -1) return false;
  if (_SubUICon != int(enum_UICon::UICon_Siege)) return true;
  const int tab = _MapType == enum_MapType::CastleMap ? 2 : 3;
  UIManager::UIOpen(enum_UICon::UICon_Siege, [tab](enum_UICon key) {
    if (const Ref<UICon>* siege = UIManager::dic_UICon.find(key); siege && *siege)
      (*siege)->call("TabClick", {tab, {}});
  });
  return false;
}
