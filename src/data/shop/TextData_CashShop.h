#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct CashShopLocker;  // a bought product in the player's locker

enum class Store : int { Google = 1, Apple = 2, Galaxy = 4, One = 8, Window = 16, None = 32 };
enum class ItemGainType { Single = 0, All = 1 };

struct GoodsValue {
  int iType = 0, iValue = 0;
};

struct _TextData_CashShop {
  int iCashShop_Index = 0;
  std::string strCashShop_Sprite;
  int iCashShop_Tab = 0, iCashShop_TabType = 0, iCashShop_SubTab = 0, iCashShop_Order = 0;
  std::string strCashShop_Name;
  int iCashShop_ExplainType = 0;
  std::string strCashShop_Explain;
  int iCashShop_PriceType = 0;
  int iCashShop_GoodsType = 0;                                                // 6: a season pass
  int iCashShop_LimitCondition_Type = 0, iCashShop_LimitCondition_Value = 0;  // 5: a step up to that product
  int iCashShop_LimitCost_Type = 0, iCashShop_LimitTime_Type = 0, iCashShop_LimitCnt = 0;
  int iCashShop_Price_PlayStore = 0, iCashShop_Price_AppStore = 0;
  int iCashShop_GainDia = 0, iCashShop_GainSilver = 0, iCashShop_GainCoin = 0, iCashShop_GainMileage = 0;
  std::string strCashShop_PlaySotreProducCode, strCashShop_AppSotreProducCode, strCashShop_OneSotreProducCode,
      strCashShop_WinProducCode;
  uint32_t uSaleEndTimestamp = 0;
  SmallMap<int, int> dicCashShop_Product;  // item to count
  SmallMap<int, GoodsValue> dic_Goods;
  int iCashShop_StoreCheck = 0;  // Store bits
  bool bCashShop_StorageCheck = false;
  int uSellType = 0;  // 0: in no tab

  bool isLimited() const;
};

// The catalogue of the store through which this build sells, and the player's locker of bought products.
struct TextData_CashShop {
  using Rows = std::vector<const _TextData_CashShop*>;

  OrderedMap<int, _TextData_CashShop> m_dicTextData_CashShop;
  OrderedMap<int, const _TextData_CashShop*> m_ServerMapping;  // the server tab
  OrderedMap<int, std::string> dic_MainTab;
  OrderedMap<int, int> dic_LimitItem, dic_StepUp_Product, dic_BuyList;
  OrderedMap<uint32_t, int> dic_StorageProduct;  // locker unique to product
  OrderedMap<int, Rows> dic_RecommandTabMapping, dic_SubTabList;
  OrderedMap<int, std::vector<int>> dic_SubTabMapping;  // a main tab's sub tabs
  OrderedMap<int, _TextData_CashShop> dic_SeasonPass;   // by its first item, whatever the store
  ::Store Store = ::Store::None;
  std::string storeCode(const _TextData_CashShop& product) const;  // by which that store knows it; none: it doesn't

  // The purchase in progress
  const _TextData_CashShop* _SaveLimit_CashShop = nullptr;
  int iCnt = 1;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  void SetStore();
  std::string GetMainTabName(int id) const;
  bool StoreCheck(int storeCheck) const { return (storeCheck & int(Store)) != 0; }
  void Textdata_LimitSetting();
  void Textdata_StepUpSetting();

  void SetStorageData(std::span<const CashShopLocker> locker);
  bool StorageData_Empty() const { return dic_StorageProduct.empty(); }
  bool StorageData_Find(uint32_t _ui32Unique) const { return dic_StorageProduct.contains(_ui32Unique); }
  const _TextData_CashShop* StorageData_Return(uint32_t _ui32Key) const;
  std::vector<int> StorageDataList_Return() const;
  void StorageData_Delete(ItemGainType _i32Type, uint32_t _ui32Unique);

 private:
  void offer(const _TextData_CashShop& row);
  std::deque<_TextData_CashShop> elsewhere_;  // a product's further rows, each for one more tab
};

namespace TextDataHolder {
TextData_CashShop& GetTextData_CashShop();
}
