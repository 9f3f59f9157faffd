#pragma once
#include "core/Beasts.h"
#include "features/companions/older/SinSuIcon.h"
#include "ui/framework/PopUp.h"

class ListItem_SinSuQuick : public View {
 public:
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  WIDGETS(Image_Selected, Image_SinSuBg)
  CLICKS(ClickIcon)
  int Arr = 0;
  void ClickIcon();
  void SetTrail(bool bOn);  // lights run around it
  Vec2 ownSize() const override { return {170, 240}; }

 private:
  Ref<SceneObject> TrailObj;
};

// Nine beasts that are at hand. Without all nine slots from the server they don't show.
class SinSuQuickSlots : public PopUp {
 public:
  static constexpr size_t slots = 9;
  Children<::ListItem_SinSuQuick> ListItem_SinSuQuick{this, "ListItem_SinSuQuick", int(slots)};
  virtual void tapped(int arr, int beast) = 0;
  void fill() override;
  void onBuilt() override;

 private:
  virtual int placed() const { return 0; }  // the beast that is to be given a slot; 0: they only show
};

class SinSuQuickUIContainer : public SinSuQuickSlots {
 public:
  WIDGETS(Button_SummonOff)
  CLICKS(ClickManage, ClickSummonOff)
  void fill() override;
  void tapped(int arr, int beast) override;  // he hears when he has no charm to call it with
  void ClickManage();
  void ClickSummonOff();
};

// Within the screen of the beasts: a tap puts the chosen one there.
class QuickRegistCon : public SinSuQuickSlots {
 public:
  WIDGETS(Button_Init)
  CLICKS(ClickInit)
  void fill() override;
  void tapped(int arr, int beast) override { QuickRegist(arr); }
  void QuickRegist(int arr);
  void ClickInit();  // empties all

 private:
  int placed() const override;
};
