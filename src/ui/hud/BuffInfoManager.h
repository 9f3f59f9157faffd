#pragma once
#include "core/Buffs.h"
#include "engine/ui/View.h"

// An effect in force: its picture, and over it how much of its time has run.
class BuffInfoSmallIcon : public View {
 public:
  WIDGETS(Image_Icon, Image_Cool)
  enum_SmallBuffType Type{};  // what it shows, or showed last
  int ID = 0;
  bool isFor(const IBuff_Base& buff) const { return buff.BuffType() == Type && buff.i32Index() == ID; }
  void SetBuffIcon(const IBuff_Base* buff);  // none, or one that is over: hides
  Vec2 ownSize() const override { return {50, 50}; }
};

// The strip of effects on the main screen. It follows PlayData::buffsChanged.
class BuffInfoManager : public View {
 public:
  Child<BuffInfoSmallIcon> BuffInfoSmallIcon_SinSu{this, "BuffInfoSmallIcon_SinSu"},
      BuffInfoSmallIcon_Transform{this, "BuffInfoSmallIcon_Transform"};
  WIDGETS(BuffInfoSmallIcon_AddEffect, BuffInfoSmallIcon_Villain, IconGrid, Image_Hide, Button_Buffs)
  CLICKS(ClickHide)

  void SetBuffIcon();  // all of it, once a second
  void ClickHide();    // folds it; the device remembers
  void onCreated() override;
  Vec2 ownSize() const override { return {470, 64}; }

 private:
  BuffInfoSmallIcon& iconFor(const IBuff_Base& buff);
  void arrange();
  static bool folded();
  void fold(double seconds);
  std::vector<Ref<BuffInfoSmallIcon>> icons_;  // used again and again
};
