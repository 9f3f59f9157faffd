#pragma once
#include "startup/cutscenes/GachaGrade.h"
#include "startup/cutscenes/GachaItem.h"

// The board with one box for each result. They are opened one by one or all at once.
class GachaResult : public View {
 public:
  WIDGETS(objContent, btnAllOpen, btnClose, btnReOpen, togSkipAllCutScene)
  Widgets listBGs{this, "listBG", 4};
  CLICKS(OpenAllBox, ClickClose, ClickReOpen)
  std::vector<Ref<GachaItem>> listGachaItems;
  std::function<void(int grade)> playGradeCutScene;
  std::function<void()> reOpen, closeBG;
  int i32MaxGrade = 0;
  std::vector<float> arrFAllOpenSpeed;  // seconds between boxes that are opened together
  bool bIsAllOpening = false;

  void SetGachaResult(std::vector<int>& listGachaIndex, bool bIsGradeSorting, std::vector<float> arrFGachaSpeed);
  static std::string GetGradeName(int grade);
  static Color GetGradeColor(int grade);
  static int GetSpeedIndex(int i32Grade) { return gradeShow(i32Grade); }
  void OpenAllBox();
  void CheckAllBoxOpen();
  void ChangeButtonActivation();
  void ClickClose();
  void ClickReOpen();
  void onEnabled() override;

 private:
  void goOn();
  Routine CoOpenAllBox();
  GachaItem& makeBox(int grade, size_t place, size_t count);
  RoutineHandle coOpenAllBox;
};
