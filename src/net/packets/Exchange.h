/*
 * Product records and the packets that search, list, price and trade them. CP_Trade_Process is the
 * one wide request, with m_iType choosing the action; its outcome has a packet of its own in
 * SP_Trade_Process, while products travel in separate list packets. The three product records
 * differ in their leading fields but all end in an ItemInfo_New. Browsing lists are cut into pages
 * of 20, so a reader must go by the current and last page.
 */
#pragma once
// The exchange where players trade.
#include "net/packets/Shared.h"

// One product of the exchange.
struct Trade_Item_New {
  uint32_t m_ProductID = 0;
  uint32_t m_dwLimitTime = 0;
  uint32_t m_Price = 0;
  int32_t _i32TradeType = 0;
  ItemInfo_New m_ItemInfo;

  // A cleared object can therefore differ from a new one, whose _i32TradeType is 0; set that field
  // again when reusing an item.
  void Clear();  // leaves the kind of trade as it is
};

struct Trade_MyItem_New {
  uint32_t m_ProductID = 0;
  int32_t m_iState = 0;
  uint32_t m_dwLimitTime = 0;
  uint32_t m_Price = 0;
  uint32_t m_ReceiveDia = 0;
  int32_t m_Tax = 0;
  int32_t _i32TradeType = 0;
  // Makes eight four-byte fields before the item, which puts m_ItemInfo at offset 32, a multiple
  // of eight.
  int32_t _i32Padding = 0;
  ItemInfo_New m_ItemInfo;
};

struct Trade_Sell_Item {
  uint32_t m_ProductID = 0;
  uint32_t m_ui32LogTime = 0;
  uint32_t m_Price = 0;
  uint32_t m_ui32SellReward = 0;
  int32_t _i32_Type = 0;
  int32_t _i32TradeType = 0;
  ItemInfo_New m_ItemInfo;
};

struct CP_Trade_Process : Packet<PROTOCOL::CM_TRADE_PROCESS> {
  int32_t m_iWorld = 0;
  int32_t m_iType = 0;
  Str16<20> strSearch;
  uint16_t m_wCategorie_1 = 0;
  uint16_t m_wCategorie_2 = 0;
  uint8_t m_byQuaility = 0;
  uint8_t m_byRank = 0;
  uint8_t m_byElementType = 0;
  uint8_t m_byElementEnchantMin = 0;
  uint8_t m_byElementEnchantMax = 0;
  uint8_t m_byEnchantMin = 0;
  uint8_t m_byEnchantMax = 0;
  uint8_t m_bySoketCountMin = 0;
  uint8_t m_bySoketCountMax = 0;
  uint8_t m_byIdentity_1 = 0;
  uint8_t m_byIdentity_2 = 0;
  uint8_t m_byIdentity_3 = 0;
  uint8_t m_bySort = 0;
  // Thirteen one-byte fields come before this; three more make 16, so the next four-byte field
  // stays aligned. Take from here when adding another byte.
  uint8_t padding[3] = {};
  int32_t m_iRequestPageNum = 0;
  uint32_t m_ProductID = 0;
  int32_t m_iItemIndex = 0;
  // Part of the layout: removing it would move u64ItemUnique or leave the compiler to fill the
  // gap.
  int32_t paddingToo = 0;
  uint64_t u64ItemUnique = 0;
  int32_t m_itemCount = 0;
  uint32_t m_Price = 0;
  int32_t _i32TradeType = 0;
  int32_t _i32Padding = 0;
  Str16<8> strSpecialPass;
};

struct SP_Trade_Process : Packet<PROTOCOL::SM_TRADE_PROCESS> {
  int32_t m_iWorld = 0;
  int32_t m_iType = 0;
  int32_t m_iResult = 0;
  uint32_t _ui32TradeLockTime = 0;
  Line16<21> _strTradeLockMsg;
};

struct SP_Trade_My_ProductList : Packet<PROTOCOL::SM_TRADE_MY_PRODUCT_LIST> {
  uint32_t uUnused = 0;
  Array<Trade_MyItem_New, 30> m_MyItemList;
  int32_t m_iWorld = 0;
  int32_t _i32MaxTradeCount = 0;
};

struct SP_Trade_ProductList : Packet<PROTOCOL::SM_TRADE_PRODUCT_LIST> {
  int32_t m_iWorld = 0;
  int32_t m_iCurPage = 0;
  int32_t m_iLastPage = 0;
  Array<Trade_Item_New, 20> m_ProductList;
};

struct SP_Trade_Sell_List : Packet<PROTOCOL::SM_TRADE_SELL_LIST> {
  int32_t m_iWorld = 0;
  int32_t m_iCurPage = 0;
  int32_t m_iLastPage = 0;
  Array<Trade_Sell_Item, 20> m_ProductList;
};

struct CP_SET_TRADE_FAVORITE : Packet<PROTOCOL::CM_SET_TRADE_FAVORITE> {
  int32_t _i32Type = 0;
  int32_t _i32IntemIndex = 0;
};

struct SP_SET_TRADE_FAVORITE : Packet<PROTOCOL::SM_SET_TRADE_FAVORITE> {
  // The request names one item, but the whole list of 20 comes back, so replace the stored list
  // rather than merging into it.
  Array<int32_t, 20> _i32TradeFavoriteList;
};

struct SP_TRADE_PRICE_INFO : Packet<PROTOCOL::SM_TRADE_PRICE_INFO> {
  int32_t _i32ItemIndex = 0;
  int32_t _i32Type = 0;
  // A float holds whole numbers exactly only up to 16777216; 16777217 already rounds back to that.
  // Use m_Price, a uint32_t, where the exact sum matters.
  float _fAverageMonth = 0;
  float _fLastPrice = 0;
  float _fLowPrice = 0;
};

struct SP_Trade_Index_Log_List : Packet<PROTOCOL::SM_TRADE_INDEX_LOG_LIST> {
  int32_t m_iWorld = 0;
  int32_t _i32ItemIndex = 0;
  int32_t m_iCurPage = 0;
  int32_t m_iLastPage = 0;
  // Makes five four-byte fields before the list. SP_Trade_Sell_List has three, also an odd number,
  // so the list keeps the same eight-byte alignment in both.
  int32_t m_iPadding = 0;
  Array<Trade_Sell_Item, 20> m_ProductList;
};

struct SP_TRADE_PRODUCT_ITEMINDEX : Packet<PROTOCOL::SM_TRADE_PRODUCT_ITEMINDEX> {
  int32_t m_iType = 0;
  int32_t m_iWorld = 0;
  Trade_Item_New m_ProductList;
};

struct CP_TRADE_FAVORITE_INFO : Packet<PROTOCOL::CM_TRADE_FAVORITE_INFO> {
  int32_t _i32World = 0;
  int32_t _i32FavoriteItemIndex = 0;
};

struct SP_TRADE_Recommandation_ItemIndex : Packet<PROTOCOL::SM_TRADE_RECOMMENDATION_ITEMINDEX> {
  int32_t m_iWorld = 0;
  Array<Trade_Item_New, 2> m_ProductList;
};
