#pragma once
#include "data/TableRow.h"

// An entry of the item book: registering its item makes the character stronger.
struct _TextData_ItemDogam {
  int iIndex = 0;
  int iType = 0;  // its tab
  int iItemIndex = 0;
  std::string strItemName;
  int iAbility = 0, iStat = 0, iGroupCnt = 0, iBit = 0;
};

struct TextData_ItemDogam {
  OrderedMap<int, _TextData_ItemDogam> dic_ItemDogam;
  std::vector<int> list_Tab;

  // The player's book
  OrderedMap<int, bool> dic_AttainDogam;      // registered entries
  OrderedMap<int, bool> dic_AttainItemDogam;  // and their items
  OrderedMap<int, int> dic_DogamAbilitys;     // what they give together
  std::vector<int> list_CanRegist_DogamItemIndex;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  void DogamAbilitys();  // sums up what the registered entries give
  void DogamRegist(int index);
};

namespace TextDataHolder {
TextData_ItemDogam& GetTextData_ItemDogam();
}
