#pragma once
// Shops for coins and for cash.
#include "net/packets/Shared.h"

struct CashShopInfo {
  int32_t CSIDX = 0;
  uint8_t byVar = 0;
  uint32_t uSaleEndTimestamp = 0;
};

struct CashShopInfo_Limit {
  int32_t CSIDX = 0;
  uint8_t byVar = 0;
};

struct CashShopLocker {
  uint32_t uLockerUnique = 0;
  int32_t CSIDX = 0;
};

struct ItemShopBuy {
  int32_t iProductID = 0;
  int32_t iProductCnt = 0;
};

struct ItemShopSell {
  int32_t iItemIndex = 0;
  int32_t iItemCnt = 0;
  uint64_t u64ItemUnique = 0;
};

struct CP_ShopBuy : Packet<PROTOCOL::CM_SHOP_BUY> {
  int32_t iNpcIndex = 0;
  FieldId uNpcFieldUnique;
  ::ItemShopBuy ItemShopBuy;
};

struct SP_ShopBuy : Packet<PROTOCOL::SM_SHOP_BUY> {
  int32_t iResult = 0;
  ItemInfo_New ItemInfo;
};

struct CP_ShopSell : Packet<PROTOCOL::CM_SHOP_SELL> {
  int32_t iNpcIndex = 0;
  Array<::ItemShopSell, 300> ItemShopSell;
};

struct SP_ShopSell : Packet<PROTOCOL::SM_SHOP_SELL> {
  int32_t iResult = 0;
};

struct CP_RequestShopAutoList : Packet<PROTOCOL::CM_REQUEST_SHOP_AUTO_BUY_LIST> {};

struct SP_RequestShopAutoList : Packet<PROTOCOL::SM_REQUEST_SHOP_AUTO_BUY_LIST> {
  Array<int32_t, 20> iProductID;
  Array<int32_t, 20> iProductCnt;
};

struct CP_BuyCashShop : Packet<PROTOCOL::CM_BUYCASHSHOP> {
  int32_t iCSIDX = 0;
  int32_t ShopType = 0;
  int32_t iBuyCnt = 0;
};

struct SP_BuyCashShop : Packet<PROTOCOL::SM_BUYCASHSHOP> {
  int32_t iResult = 0;
  int32_t iMileage = 0;
  int32_t iLocker = 0;
  int32_t iCSIDX = 0;
};

struct CP_CashShopLockerList : Packet<PROTOCOL::CM_CASHSHOPLOCKER_LIST> {};

struct SP_CashShopLockerList : Packet<PROTOCOL::SM_CASHSHOPLOCKER_LIST> {
  int32_t iResult = 0;
  Array<CashShopLocker, 100> cashShopLocker;
};

struct CP_CashShopLockerOut : Packet<PROTOCOL::CM_CASHSHOPLOCKER_OUT> {
  int32_t iType = 0;
  uint32_t uLockerUnique = 0;
};

struct SP_CashShopLockerOut : Packet<PROTOCOL::SM_CASHSHOPLOCKER_OUT> {
  int32_t iResult = 0;
};

struct CP_CashShopInfo : Packet<PROTOCOL::CM_CASHSHOPINFO> {};

struct SP_CashShopInfo : Packet<PROTOCOL::SM_CASHSHOPINFO> {
  Array<CashShopInfo, 10> CashShopInfo_Sale;
  Array<::CashShopInfo_Limit, 64> CashShopInfo_Limit;
  int32_t iMileage = 0;
  Bool32 bLocker;
};

struct CP_Cash_Confirm : Packet<PROTOCOL::CM_CASH_CONFIRM> {
  int32_t CashShopID = 0;
};

struct SP_Cash_Confirm : Packet<PROTOCOL::SM_CASH_CONFIRM> {
  int32_t Result = 0;
};

struct CP_Request_StoreInfo : Packet<PROTOCOL::CM_REQUEST_STORE_INFO> {
  int32_t iRequestType = 0;
};

struct SP_Reply_StoreInfo : Packet<PROTOCOL::SM_REPLY_STORE_INFO> {
  int32_t iRequestType = 0;
  int32_t iReplyStoreInfo = 0;
};

struct CP_SHOPBUY_ALL : Packet<PROTOCOL::CM_SHOPBUY_ALL> {
  int32_t iNpcIndex = 0;
  FieldId npcFieldUnique;
  Array<ItemShopBuy, 20> itemShopBuy;
};

struct CP_SET_SHOPAUTOLIST : Packet<PROTOCOL::CM_SET_SHOPAUTOLIST> {
  FieldId _i32TargetFieldunique;
  Array<int32_t, 20> iProductID;
  Array<int32_t, 20> iProductCnt;
};

struct SP_SHOPBUY_ALL : Packet<PROTOCOL::SM_SHOPBUY_ALL> {
  int32_t iResult = 0;
  Array<ItemInfo_New, 20> itemInfo;
  Array<ItemShopBuy, 20> ItemShopBuyLimit;
};

struct SP_SET_SHOPAUTOLIST : Packet<PROTOCOL::SM_SET_SHOPAUTOLIST> {
  int32_t iResult = 0;
};

struct SP_PURCHASE_LIST : Packet<PROTOCOL::SM_PURCHASE_LIST> {
  int32_t _i32Padding = 0;
  Array<NpcShopInfo_Limit, 100> _stNPCShopLimitList;
};
