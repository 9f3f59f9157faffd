#pragma once

// Who shows an item's details: it decides what the player can do there.
enum class enum_UICon_Item_DetailOpenType : int {
  Inventory = 0,
  CharInfo,
  Inventory_Equip,
  Shop_Inventory,
  Shop_Shop,
  Storage_Inven,
  Storage_Storage,
  Exchange_Sale,
  Exchange_Index,
  Compare,
  Exchange_MySale,
  DoGam,
  MonsterDogam,
  CSCoupon,
  Upgrade,
  Exchange_History,
  Confirm_Result,
  BaseInfo = 100,  // only to look at it
  Null
};
