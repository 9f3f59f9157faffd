#pragma once
#include "data/StatFuntion.h"
#include "data/TableRow.h"
#include "data/companions/class_SinSuEff.h"

// A guardian beast.
struct _TextData_SinSuInfo {
  int iSinSu_Index = 0;
  std::string strSinSu_Name, strSinSu_Icon, strSinSu_FileName;
  std::vector<std::string> strSinSu_Model;
  int iSinSu_Class = 0;  // its grade
  std::vector<class_SinSuEff> List_SinSuEff;
  int iSinSu_Broadcast = 0, iSinSu_AttackType = 0;
};

struct TextData_SinSuInfo {
  // Why a beast can't grow: value v is bit v of the checks' answers, 0 means that it can.
  enum class e_CheckCanGrowStar {
    Success,
    NoneSuhoTextdata,
    NoneItemTextdata,
    NotHasSuho,
    MaxStar,
    NotEnughExp,
    NotEnughItem
  };
  enum class e_CheckCanGrowEXp { Success, NoneSuhoTextdata, FullStar, FullEXP, NotHasSuho };
  using Stats = OrderedMap<int, StatFuntion::Item_GetStr_Diff>;
  using Effects = std::vector<class_SinSuEff>;

  OrderedMap<int, _TextData_SinSuInfo> m_dicTextData_SinSuInfo;
  OrderedMap<int, OrderedMap<int, const _TextData_SinSuInfo*>> m_dicTextData_Each_SinSuInfo;  // beast, then step

  bool ReadTextData(const Asset& asset);
  const _TextData_SinSuInfo* GetTextdata(int i32SinsuIndex, int iStart = 0) const;
  bool IsRedrawRank(int index) const;
  int bHasSuho() const;  // a beast that the player has called, or 0

  Effects GetRealSinSuEff(int i32Sinsuindex, int i32SinsuStar, int i32SinsuLevel, float ValueMultiple) const;
  // The main beasts count in full, the others by half.
  Stats GetSuhoEffect(std::span<const int> MainSuhoId, std::span<const int> MainSuhoStar,
                      std::span<const int> SubSuhoId, std::span<const int> SubSuhoStar) const;
  static Stats Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(const Effects& effects);

  int CheckCanGrowStar(int SuhoId, int growType, std::span<const e_CheckCanGrowStar> except) const;
  int CheckCanGrowEXP(int SuhoId, std::span<const e_CheckCanGrowEXp> except) const;
  static void ErrorMsg_CheckCanGrowStar(int result);  // tell the player the first reason
  static void ErrorMsg_CheckCanGrowEXP(int result);
};

namespace TextDataHolder {
TextData_SinSuInfo& GetTextData_SinSuInfo();
}
