#pragma once
#include "engine/base/NamedEnum.h"
#include "net/packets/Shared.h"

class Widget;
enum class DictionaryType;

NAMED_ENUM(ItemLock, int, UnLock = 0, Lock = 1)

// One item that the player owns, or that is shown as if. A value: the bag's order and contents change under whoever
// keeps a pointer, so screens keep a copy and look the item up again by its unique (GameMain::owned).
struct ItemLiveData_New {
  static constexpr int HitRateDiff = 30;  // the hit rate travels raised by this

  int index = 0;        // row of the item table
  uint64_t unique = 0;  // 0: stands for no stored item
  int qtx = 0;
  uint32_t durability = 0;
  bool boundType = false;  // bound to the character
  int reinforcement = 0;
  uint32_t delTimeStemp = 0;
  ::ItemLock itemLock = ::ItemLock::UnLock;
  int HitRate = 0;

  // One entry a socket; empty where the kind of item has none.
  std::vector<uint32_t> GemElement;
  std::vector<bool> GemBoundType;
  std::vector<int> GemElement_Force, GemElement_Force_Rank;
  std::vector<int> _Array_UniqueEffect;  // what the three option slots hold; empty where the item takes no options

  int _isoketValue = 0;  // open sockets
  int _iQuelity = 0;
  int _ForgeValue = 0;
  ::ItemInfo_New _ItemInfo_New;  // as it came from the server
  std::array<uint32_t, 3> UniqueEFfBit{};
  uint32_t _ui32DetailThree = 0;

  static ItemLiveData_New from(const ::ItemInfo_New& received);
  // An attachment, from the words that came with the mail.
  static ItemLiveData_New fromMail(int Newindex, uint32_t UporCount, const std::array<uint32_t, 4>& MailData);

  void changeOptions(uint32_t types);  // the numbers of all three, a byte each, as the server tells them
  int GetCustumItemRank() const;  // the grade of its frame: some kinds rise with their reinforcement
  static std::string GetQulityStr(int quality);
  static int GetMaxGemSlot() { return 3; }
  // What its reforges give, one of three stats; hides the labels where there is none.
  static void SetForgeEffet2(Widget& Name, Widget& Value, int iCurVal, const ItemLiveData_New& item,
                             DictionaryType type);

  // May the player do this with it now? None: no. `UseMsg` tells him why not.
  using Item = const ItemLiveData_New*;
  static bool CheckCanSell(Item item);
  static bool CheckCanSellAll(Item item);  // in one go with others: nothing paid, rare or heroic
  static bool CheckCanStorage(Item item);
  static bool CheckCanTrade(Item item);
  static bool CheckCanWorldTrade(Item item);
  static bool CheckCanUpgrade(Item item, bool UseMsg);
  static bool CheckCanElementUpgrade(Item item, bool UseMsg);  // no item can, at present
  static bool CheckCanItemForge(Item item);
  static bool CheckCanOptionTradeDetailType(int detailType);
  static bool CheckCanOptionTrade(Item item, bool UseMsg);
  static bool CheckCanDelete(Item item, bool UseMsg);
  static bool CheckCanScrap(Item item, bool UseMsg);
  static bool CheckCanRingEnchant(Item item, bool UseMsg);

 private:
  void readOptions(uint32_t word, int firstBit);
  void readRingWork(uint32_t element, int level);
};

// The same for the older screens.
struct ItemLiveData {
  int index = 0;
  uint64_t unique = 0;
  int qtx = 0, durability = 0, reinforcement = 0;
  uint32_t delTimeStemp = 0;
  ::ItemLock itemLock = ::ItemLock::UnLock;
};
