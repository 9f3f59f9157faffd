#pragma once
#include "features/training/cave/Cave.h"
#include "ui/hud/HudPanel.h"

// In the cave: how long and how far, and what can follow.
class TrainingCaveUI : public HudPanel {
 public:
  WIDGETS(Cave, TrainingText, TrainingTimeText, OutButton, RetryButton, NextButton, ClearObject)
  CLICKS(OutButtonClick, RetryButtonClick, NextButtonClick)
  void onBuilt() override;
  void OnMapEntered() override;
  void OutButtonClick();
  void RetryButtonClick() { askToTry(CaveAct::Again, cave::fight.floor, "현재 층을 재도전하시겠습니까?"); }
  void NextButtonClick() { askToTry(CaveAct::Next, cave::fight.floor + 1, "다음 층을 도전하시겠습니까?"); }
  static std::string timeText(uint32_t left);

 private:
  void draw();
  void askToTry(CaveAct act, int floor, const char* question);
};
