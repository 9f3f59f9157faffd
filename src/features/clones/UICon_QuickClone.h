#pragma once
#include "ui/framework/UICon.h"

class QuickCloneButton : public View {
 public:
  WIDGETS(_Image_ClonePosition, _Image_CloneSummon, _Text_Name, _Text_PresetNumber, _Text_HP, _Text_Time, _Text_State,
          _Image_HP)
  CLICKS(ClickCloneQuickSummon)
  void SetListItem(int slot);
  void ClickCloneQuickSummon();
  void onFrame() override;
  Vec2 ownSize() const override { return {684, 120}; }

 private:
  void showState();
  int _iCloneIndex = 0;
};

// The clones at a glance.
class UICon_QuickClone : public UICon {
 public:
  Children<QuickCloneButton> _QuickCloneButtons{this, "_QuickCloneButtons", 5};
  WIDGETS(_Text_InvenCnt)
  CLICKS(ClickCloneUIOpen)
  void OpenBy(uint64_t, int, bool) override;
  void fill() override;
  void QuickMenuSetting();
  void ClickCloneUIOpen();
};
