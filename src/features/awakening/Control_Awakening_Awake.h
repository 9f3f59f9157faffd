#pragma once
#include "features/awakening/Control_Awakening_Awake_IconCtrl.h"
#include "features/awakening/Control_Awakening_StatList_Of_Page.h"

// A page of the tree, and the attempts to open its nodes. What came of one is shown when the player asks for it.
class Control_Awakening_Awake : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<Control_Awakening_Awake_IconCtrl> _control_Awakening_Awake_IconCtrl{this, "_control_Awakening_Awake_IconCtrl"};
  Child<Control_Awakening_StatList_Of_Page> _Control_Awakening_StatList_Of_Page{this,
                                                                                "_Control_Awakening_StatList_Of_Page"};
  WIDGETS(_GObj_Block, _Text_Block, ButtonNextProgress, _obj_Setting_Check)
  CLICKS(Click_TryAwake, Click_ButtonNextProgress, ClickAwakeSettingCheck)

  void OpenTab(int page);
  void OnItemsChanged();
  void Click_TryAwake();
  void OnAwakeResult_New2(int result, int node);
  void Click_ButtonNextProgress();
  void ClickAwakeSettingCheck();  // hides the awakened looks, or shows them again
  bool bCheckIsAnim() const { return held_.has_value(); }
  void onDisabled() override;

 private:
  struct Outcome {
    int result = 0, node = 0;
  };
  Routine Result_Process(Outcome outcome);
  void draw();
  int page_ = 0;
  std::optional<Outcome> held_;  // until it has been shown
};
