#pragma once
#include "engine/media/AnimationController.h"
#include "engine/ui/View.h"

// A closed box with a drawn item. A special one first plays the cut scene of its grade.
class GachaItem : public View {
 public:
  WIDGETS(imgItemGrade, imgItem, txtItemName, btnOpen)
  CLICKS(OpenBox)
  int i32ItemGrade = 0;
  bool bIsOpened = false;
  bool bIsCheckedRank = false;  // waits for its cut scene to end
  Ref<AnimationController> anim;
  std::function<void(int grade)> playGradeCutScene;
  std::function<void()> playAnimAfterResult, checkAllBoxOpen;

  void OpenBox();
  void onBuilt() override;
  void onFrame() override;

 private:
  Routine PickSpecialItem();
};
