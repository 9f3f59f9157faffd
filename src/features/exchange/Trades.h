#pragma once
#include <optional>

#include "core/ItemLiveData.h"
#include "net/packets/Exchange.h"
#include "ui/badges/SocialBadges.h"

// Something that is or was offered.
struct ExchangeItemData_New {
  uint32_t m_ProductID = 0;
  int m_iState = 0;                        // of the player's own: see OwnState; of a past trade: he sold it
  uint32_t m_dwLimitTime = 0;              // until then; of a past trade: when it was
  uint32_t m_Price = 0, m_ReceiveDia = 0;  // what the seller gets in the end
  int _i32TradeType = 0;                   // 1: for those who know its password
  ItemLiveData_New livedata;
  int m_Tax = 0;  // of the place that rules the market, in per cent

  static ExchangeItemData_New from(const Trade_Item_New& one);
  static ExchangeItemData_New from(const Trade_MyItem_New& one);
  static ExchangeItemData_New from(const Trade_Sell_Item& one);
};

enum class TradeType : int {
  List = 0,
  Withdraw = 1,
  Buy = 2,
  Collect = 3,
  Sold = 4,
  MyListings = 10,
  Listings = 20,
  Kinds = 21,
  PriceToList = 22,
  Price = 23,
  History = 24,
  Record = 25,
  LookUp = 26,
  Recent = 27,
  ListWithPassword = 60,
  BuyWithPassword = 61
};

namespace NetworkMain {
void Set_Trade_Favorite(int type, int item);  // 1 adds it, 2 removes it
void Exchange_Trade_Favorite_Info(ZoneTab zone, int item);
}  // namespace NetworkMain

// --- what changes hands: one after another, as the answers don't say which they are about
namespace exchange {
bool trade(const CP_Trade_Process& what);  // false: it can't be
bool busy();                               // one is with the server
void forgetWaiting();                      // those that it hasn't heard of yet
CP_Trade_Process buying(uint32_t product, ZoneTab zone, const std::string& password = {});

// --- questions: they keep nobody waiting. Lists come at intervals, and the newest takes the place of one that waits.
void askList(const CP_Trade_Process& what);
void forgetList();  // that still waits
void ask(const CP_Trade_Process& what);
void markFavorite(int item);  // or no longer
bool isFavorite(int item);

// Equipment that stands in a list and is also the player's own: two of one, which the server should know.
void reportDouble(const ItemLiveData_New& item, int packet, const char* position);

// --- how the lists write them
std::string nameOf(const ItemLiveData_New& item);          // in the colour of its grade
std::string eachPrice(const ExchangeItemData_New& offer);  // of one piece; empty for equipment
// What it does, and by how much more or less than what the player wears in its place.
std::string effectOf(int item, int reinforcement, int quality);
}  // namespace exchange
