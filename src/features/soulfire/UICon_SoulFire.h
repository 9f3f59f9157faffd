#pragma once
#include "features/soulfire/SoulFIreInfoCon.h"
#include "ui/Helpers.h"

class Attempts;

class SoulFireMainTab : public View {
 public:
  WIDGETS(_SelectObject, _TabNameText)
  CLICKS(ClickTabButton)
  int _SoulFireGroupIndex = 0;  // 0: none
  void ClickTabButton();
  Vec2 ownSize() const override { return {240, 96}; }
};

// A step of a group.
class SoulFireSlot : public View {
 public:
  WIDGETS(_Icon)
  CLICKS(SetSoulFireInfo)
  int _SoulFireStep = 0;
  void SetSlotOpen(bool open, const _TextData_SoulFire& step);
  void SetSoulFireInfo();
  Vec2 ownSize() const override { return {108, 108}; }
};

// All steps of the chosen group around its fire.
class SoulFireDetailCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(_MainImage, _NextEffectTr)
  Children<SoulFireSlot> _Slot{this, "_Slot", SoulFIreInfoCon::mostSteps};
  void onBuilt() override;
  void show(const soulfire::Group& group);
  void Set_SelectSlotEffect(int step);  // marks it

 private:
  Vec2 placeOf(size_t slot, size_t slots, int group) const;
  std::vector<Vec2> ring_;  // as the layout has them
};

// Soul fires are raised here, step by step or on and on, and the player says which ones burn.
class UICon_SoulFire : public UICon {
 public:
  Children<SoulFireMainTab> _MainTabButtonList{this, "_MainTabButtonList", 10};
  Widgets _BackgroundObjectList{this, "_BackgroundObjectList", 3};
  WIDGETS(_SoulFireText, _ContentsPowerText, _MessageSkilObject, _ScreenLockObject, _BotButtonCon, _EnchantButton,
          _AutoEnchantButton, _AutoEnchantButtonConObject)
  Child<SoulFireDetailCon> _SoulFireConRectTr{this, "_SoulFireConRectTr"};
  Child<SoulFIreInfoCon> _SoulFIreInfoCon{this, "_SoulFIreInfoCon"};
  CLICKS(ClickEnchantButton, ClickAutoEnchantButton, ClickAutoEnchantStopButton, ClickMessageSkipButton, ClickToolTip)

  void fill() override;
  void Close() override;
  void ClickMainTab(int group);
  void selectStep(int step);
  void ClickEnchantButton();
  void ClickAutoEnchantButton();
  void ClickAutoEnchantStopButton();
  void ClickMessageSkipButton();
  void ClickToolTip();
  void ReceiveEnchantResult(int result);
  void OnItemsChanged() override { draw(); }
  void onBuilt() override;

 private:
  void draw();
  void begin(bool onAndOn);
  bool send();
  bool heard(int result);
  void over();
  int group_ = 0;
  bool asksNot_ = false, rose_ = false;  // has a step been gained since the run began?
  Ref<Attempts> tries_;
};
