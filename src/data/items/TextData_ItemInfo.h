#pragma once
#include "data/SmallMap.h"
#include "data/StatFuntion.h"
#include "data/TableRow.h"
#include "data/items/ItemEnums.h"
#include "engine/base/Math.h"

struct ItemLiveData_New;

// What an item is; the items that a player owns refer to their row by its index.
struct _TextData_ItemInfo_New {
  int iItem_Index = 0;
  std::string strItem_Name, strItem_Explain;  // translated
  int iItem_EquipType = 0;                    // enum_Item_EquipType
  int iItem_EquipLoc = 0;
  int iItem_BaseType = 0;
  int iItem_DetailType = 0;  // ItemDetailType
  int iItem_ItemRank = 0;    // enum_ItemRank_Vovadu
  std::string strItem_Sprite, strItem_Model;
  int iItem_Job = 0;  // JOB_BIT_TYPE bits
  int iItem_UseLimitLevel = 0, iItem_RegistLimitLevel = 0;
  int iSpecialIndex = 0;                          // its meaning depends on the detail type
  SmallMap<int, std::vector<int>> dicItem_Stats;  // stat to its value at each reinforcement level
  int iFirstStat = -1;
  int iItem_OverlapMaxCnt = 0, iItem_Weight = 0;
  int iItem_ReuseTime = 0, iItem_ShareReuseTime = 0, iItem_DurationTime = 0;
  int iItem_UsageType = 0, iItem_UsageTime = 0;
  int iItem_SellingType = 0, iItem_SellingPrice = 0;
  uint32_t iItem_DealType = 0;  // what may be done with it: DealBit
  int iItem_SetInfoID = 0, iItem_AutoQuickSlot = 0;
  int iItem_GetType = 0;  // bits: where it comes from
  int iItem_Broadcast = 0, iItem_UseLog = 0, iItem_UseSuJib = 0;
  int iItem_SafeUpgrade = 0;     // below 0: it can't be upgraded
  int iOverLabGroupNum = 0;      // buffs of one group replace each other
  int _i32Durability = 0;        // no column fills it
  int _i32Client_ETCOption = 0;  // enum_Item_ETC_Option bits
  SmallMap<int, int> dicItem_Point;
  int _iMakeMainTab = 0, _iMakeSubTab = 0;

  std::string GetName(bool bBoundType) const;
  std::string GetExplain() const;
  int Get_ETCOption_Value(enum_Item_ETC_Option e_Item_ETC_Option) const {
    return _i32Client_ETCOption & int(1u << (unsigned(e_Item_ETC_Option) % 32));
  }
  bool CheckCanPotionRegist() const;
  bool CheckUseAddInfo(bool Check_Enchant_TextData) const;  // does its reinforcement add the extra effects?
  int CheckUniqueIndexUseSpecialTextData() const;           // 1: its options come from the special creation table
  int GetBaseCusumGrade() const;                            // the grade of its frame
  SmallMap<int, int> addedEffects(int level) const;         // what the last step reached by this reinforcement brings
};

// What iItem_DealType allows. The first two and the last count only for items that aren't bound.
enum class DealBit : uint32_t { Sell = 1, Trade = 2, Store = 4, Delete = 8, WorldTrade = 16 };

struct TextData_ItemInfo {
  OrderedMap<int, _TextData_ItemInfo_New> m_dicTextData_ItemInfo_New;
  OrderedMap<int, const _TextData_ItemInfo_New*> m_dicTextData_ItemInfoEnchant;   // reinforcement and degrading stones
  OrderedMap<int, const _TextData_ItemInfo_New*> m_dicTextData_ItemInfoCreation;  // option-change stones
  int HpPotion = -1;                                                              // the first health potion
  int _iEnchantLuckyItemIndex = 0;                                                // the last lucky charm
  int _iEnchantCashIndex = 0;                                                     // the last ring stone

  bool ReadTextData(const Asset& asset);
  const _TextData_ItemInfo_New* find(int index) const { return m_dicTextData_ItemInfo_New.find(index); }

  // ItemQueries.cpp: what may be done with an item, and which item serves a purpose
  bool IsCanSellItem(int iItemIndex, bool IsBound) const;
  bool IsCanTradeItem(int iItemIndex, bool IsBound) const;
  bool IsCanStorageItem(int iItemIndex, bool IsBound) const;
  bool IsCanDeleteItem(int iItemIndex) const;
  bool IsCanWorldTradeItem(int iItemIndex, bool IsBound) const;
  bool IsCanUpgradeItem(int iItemIndex) const;
  bool SellTypeCheck(int iItemIndex, int iPriceType, int iShopType) const;
  int GetItemIndex(const std::string& strName) const;  // of a name from the chat, blanks written as "_"; -1: none
  int GetItemClassType(int _iIndex) const;
  int GetItemClassType_OptionChange(int _iIndex) const;
  int GetSpecialExchangeItemIndex() const;
  int GetEnchantMatterIndex(int iType) const;
  int GetOptionTradeMatterIndex(int iRank) const;

  // ItemsInPlay.cpp: the same where it depends on the player
  bool IsCanCastlePotion(int iItemIndex) const;
  bool IsCanCastleBuffItem(int iItemIndex) const;
  bool OverLapIndexCheckBuff(int index) const;
  bool OverLapBuffGroupNumCheck(int index) const;
  int OverLapBuffGroupNumber(int index) const;
  int OverLapBuffIndexReceive(int index) const;
  void OverLapBuffIndexChange(int index);
  bool BuffRankCheck(int index) const;
  bool OverLapGroupNumCheck(int index) const;
  void FindUseQuickSlot(uint64_t unique, int iGroupNum);

  // The older screens ask these for rows that no longer exist.
  bool ItemJobCheck(int idx) const { return false; }
  std::string GetItemMainExplain(int type, int index, uint64_t unique) const { return {}; }
  std::string GetItemStatInfo(int index, int Up) const { return {}; }
  std::string GetItemEtcInfo(int index, int cnt) const { return {}; }
  std::string GetItemSetEffInfo(int index) const { return {}; }
  int GetQuestIndexByQuestItem(int idx) const { return -1; }
  int CheckRestoreItem(int idx) const { return -1; }

  // ItemTexts.cpp: names, colours and frames
  Color GetItemColor(int itemRank, bool bNormalWhite) const;
  std::string GetItemHexColorCodes(int itemRank) const;
  Color GetColorWithRank(int _Rank) const;
  std::string GetColorBaseOnItemRank(int _index) const;
  std::string GetBackGround_SpriteString_Rank(int Rank) const;
  std::string GetTextBackGround_SpriteString_Rank(int Rank) const { return GetBackGround_SpriteString_Rank(Rank); }
  std::string GetClassBgName(int setClass) const { return GetBackGround_SpriteString_Rank(setClass); }
  std::string GetTextBackGround_SpriteString_(int iItemindex) const;
  std::string GetTextBackGround_SpriteString_(const ItemLiveData_New& LData) const;
  std::string GetItemName(int _index, bool boundType, int reinforce, bool NeedColor) const;
  std::string GetItemRank(int _index, bool IsColored) const;
  std::string GetRankText(int Rank) const;
  std::string GetItemExplian(int index) const;
  std::string GetString_DetailType(int itemDetailtype) const;
  std::string GetString_DetailType(ItemDetailType itemDetailType) const {
    return GetString_DetailType(int(itemDetailType));
  }
  std::string GetItem_GetType(int _index) const;
  std::string GetItem_Job(int _index) const;
  std::string GetUI_ItemInfo(const std::string& FindValue, const std::string& Value1, const std::string& Value2) const;
  std::string GetItemJob(int iJob) const;
  std::string GetDetailType(int iDetailType) const;
  std::string GetItemExchangel(int iDeal) const;
  std::string GetItemSell(int iDeal, int price) const;
  std::string GetItemWarehouse(int iDeal) const;

  // ItemStats.cpp: what an item gives at a quality and a reinforcement level
  using StatMap = OrderedMap<int, StatFuntion::Item_GetStr_Diff>;
  struct Effect {
    int x = 0, y = 0;  // by itself, and added by reinforcement
  };
  Effect GetItem_EffectValue_int32(int itemindex, int EffectIndex, int _Reinforce, int Quality) const;
  StatMap GetItem_StatDiff_New(int itemindex, int Quality, int UpgradeValue) const;
  StatMap GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const;
  // An item's main effect in a line; without one its explanation when asked for 1, else its kind.
  std::string GetItem_BaseEffectExplain(int i32ItemIndex, int i32Reinforce, int i32Quality,
                                        int i32TypeWhen_NoEffect) const;

  std::string GetItem_Stat(int statIndex, const std::string& Value, bool NeedPer, bool NeedPerChange,
                           bool bTextCt) const;
  std::string GetItem_Stat(const std::string* statText, const std::string& Value, bool NeedPer, bool NeedPerChange,
                           bool bTextCnt) const;  // none: the stat has no text
  std::string GetStatData(int iStatIndex, int iStatValue) const;
  template <class Label>
  void GetStatData(int iStatIndex, int iStatValue, Label& Text_Stat) const {
    Text_Stat = GetStatData(iStatIndex, iStatValue);
  }
  template <class Label>
  void GetStatData(int iStatIndex, int iStatValue, Label& Text_Stat, Label& Text_Value) const {
    const auto [stat, value] = statAndValue(iStatIndex, iStatValue);
    Text_Stat = stat;
    Text_Value = value;
  }
  std::pair<std::string, std::string> statAndValue(int iStatIndex, int iStatValue) const;
  OrderedMap<int, int> GetSortCritical(const OrderedMap<int, int>& dic_Target) const;
  std::string GetStatName(int iStat, int var, int index) const;
  std::string questCaption(int quest) const;
};

namespace TextDataHolder {
TextData_ItemInfo& GetTextData_ItemInfo();
}

// The same, for those who only read: most of the windows.
inline const TextData_ItemInfo& items() { return TextDataHolder::GetTextData_ItemInfo(); }
