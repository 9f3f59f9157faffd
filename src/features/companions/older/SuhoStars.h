#pragma once
#include "features/draws/CardIcon.h"
#include "features/upgrade/rows/OptionRows.h"
#include "ui/framework/UICon.h"

// What a beast gives at two numbers of stars, side by side.
class Control_SuhoGrow_SuhoOverResult : public UICon {
 public:
  static constexpr int stars = 5, effects = 8;
  Child<CardIcon> _SuhoICon{this, "_SuhoICon"};
  WIDGETS(_Text_Name)
  Widgets _ImageArr_Before{this, "_ImageArr_Before", stars}, _ImageArr_Afterf{this, "_ImageArr_Afterf", stars};
  Children<UpgradeEffectText> _TextArr_Effect_Name{this, "_TextArr_Effect_Name", effects};
  CLICKS(ClickClose)
  void SetEffect(int SuhoId, int CurStar, int AfterStar);
  void ClickClose() { Close(); }
};

// One beast at any of its stars.
class Control_SuhoPreview : public UICon {
 public:
  Widgets _ImageArr_Stars{this, "_ImageArr_Stars", 5};
  WIDGETS(Image_SuhoBig, _Text_Name, _Text_Effect, Button_Less, Button_More)
  CLICKS(ClickNext)
  void OpenSuho(int i32SUhoId, int i32WantLevel);
  void ClickNext(int AddLevel);  // up, or down below 0

 private:
  bool bCheckLevel(int level) const;
  int _i32SuhoId = 0, _i32CurStar = 0;
};
