#pragma once
#include "features/tutorial/Spotlight.h"
#include "features/tutorial/UICon_Confirm_TutorialClear.h"
#include "ui/framework/UICon.h"

// The guide of a newcomer: step by step it shows and says what to do next, until his quest is done. It looks at the
// game as it is: what isn't there is left out, and who has closed a window is led back to where it opens.
class TutorialEditor : public UICon {
 public:
  Child<Spotlight> Light{this, "Spotlight"};
  Child<UICon_Confirm_TutorialClear> TutorialClearObject{this, "TutorialClearObject"};
  CLICKS(ClickLater)

  using Tutorial = std::shared_ptr<const Tutorial_Control>;
  static Tutorial dic_Tutorial(int quest);  // none: the content has none

  void TutorialStart(Tutorial tutorial, int order);
  void TutorialEnd();
  void ClickLater();  // until he taps on the quest

  void InvokeTutorialClaer();  // he has come to the end of the tutorial's last quest
  void TutorialClear();

  void Open() override {}   // it shows with a tutorial only
  void Close() override {}  // whatever else closes
  void onBuilt() override { TutorialClearObject->hide(); }
  void onFrame() override;

 private:
  Routine lead(int order);
  Routine tellTheEnd();
  bool find(int order, bool any, enum_UICon doneIn);
  void openFor(int order) const;
  void present();
  bool stepDone() const;
  bool over() const;
  void speak();
  void hush();

  Tutorial tutorial_;
  RoutineHandle leads_;
  int order_ = 0;  // the step that shows
  double since_ = 0;
  Ref<Touched> finger_;
  std::string words_, said_;
  bool speaks_ = false, knowsAll_ = false, _bClearEffect = true;
};
