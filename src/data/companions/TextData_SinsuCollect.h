#pragma once
#include "data/TableRow.h"

// A set of beasts, and the stat that the whole set gives.
struct _TextData_SinsuCollect {
  int _i32Index = 0, _i32Grade = 0;
  std::string _strCollectionSinsuName;
  std::vector<int> _List_SinsuCollection;
  int _i32CollectionEffectIndex = 0, _i32EffectStat = 0;
  bool bArchive = false;  // the screen's own note: the player has them all
};

struct TextData_SinsuCollect {
  OrderedMap<int, _TextData_SinsuCollect> m_dicTextData_SinsuCollect;
  OrderedMap<int, int> dic_SuJibEff;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  std::vector<_TextData_SinsuCollect*> GetAllCollection_EachGrade(int i32Grade);

  // The summary by grade has nothing to tell.
  int GetCurTextDataIndex(int) const { return -1; }
  bool CheckHasAnyCollectEffect() const { return false; }
  std::vector<std::string> Get_All_CollectEffect_EachGrade(int i32Grade);
};

namespace TextDataHolder {
TextData_SinsuCollect& GetTextData_SinsuCollect();
}
