#pragma once
#include "features/tutorial/Spotlight.h"
#include "features/tutorial/older/TutorialSteps.h"
#include "ui/framework/UICon.h"

struct _TextData_Tutorial;

// The older guide. A row of its table says what a step tells, how dark all else gets, and whether the next step
// follows.
class TutorialUIContainer : public UICon {
 public:
  static constexpr bool staysOpen = true;
  static constexpr int boxes = 3;
  Child<Spotlight> Light{this, "Spotlight"};
  Widgets Text_Tuto{this, "Text_Tuto", boxes};
  CLICKS(ClickLater)

  // Without a row the guide goes. A target of one's own takes the place of the step's.
  void TutorialProcess(enum_TutorialProcess process, StepTarget target = {});
  void ClickTutoButton();  // the player has done it
  void ClickLater() { Close(); }
  void Close() override { Close(false); }
  void Close(bool bContinue);                                    // true: somebody goes on soon
  enum_TutorialProcess process() const { return enum_Process; }  // the last one, when none is under way
  void onBuilt() override;
  void onFrame() override;

 private:
  const _TextData_Tutorial* row(enum_TutorialProcess process) const;
  void _TutorialProcess();
  void NextTutorialProgress();
  void point(int tries);
  void letGo();
  void background();
  void ShowText();
  void fade();
  bool done() const;

  enum_TutorialProcess enum_Process = enum_TutorialProcess::None;
  bool underWay_ = false, stays_ = false;
  StepTarget given_;
  Ref<Touched> finger_;
  size_t letters_ = 0;                 // of its words that show
  float fProcessAlpha = 0, dark_ = 0;  // how dark it is, and is to be
};

namespace older {
void guided(int quest, enum_TutorialProcess step);  // the player has done what the guide waited for in this main quest
}  // namespace older
