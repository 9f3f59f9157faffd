#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/ui/Widget.h"

// Labels that are too long for their box move, so that all of them can be read. The layout puts such a label into a
// node of its own that clips.

// A label on its way: on one line, and at the end again as it stood before.
class MovingLabel {
 public:
  void take(Control& label);
  void giveBack();
  void to(float x) { label_->object().placement.position.x = home_ + x; }
  explicit operator bool() const { return bool(label_); }

 private:
  Ref<Control> label_;
  float home_ = 0;
  bool wrap_ = false;
  Align align_ = Align::Left;
};

// Lets the chosen row's label run through its box.
class Scrolling_Text : public Component {
 public:
  Ref<Control> Select_Text;
  float fScrollSpeed = 50;  // units a second
  int iMaxCnt = 5;          // texts of at most so many characters stay still
  void Start_Scrolling(Control* text, int iLimitCnt);
  void End_Scrolling();
  void Scrolling_Process();  // from the start, for a label whose text has changed
  bool bScrolling() const { return run_.running(); }
  void onDisabled() override { End_Scrolling(); }

 private:
  Routine IE_Scrolling_Process(float fSizeDelta_x);
  RoutineHandle run_;
  MovingLabel label_;
};

// The same for one label of its own, with a rest each time it comes by.
class MovingString : public Component {
 public:
  Ref<Control> Text_this;
  float MaxWidth = 180;  // wider texts move; 0: than this object
  void SetString();      // after the text has changed
  void onAttached() override { Text_this = object().need<Control>(); }
  void onEnabled() override { SetString(); }
  void onDisabled() override { label_.giveBack(); }

 private:
  Routine MoveStart(float width);
  RoutineHandle run_;
  MovingLabel label_;
};

// Slides a long name out and back, further for each letter.
class TextRollingController : public Component {
 public:
  Ref<Control> textTransform;
  float length = 3;  // seconds out and back
  float movePerCharacter = -15;
  int minTextLength = 10;
  void Play_TextRolling();
  void onAttached() override;
  void onEnabled() override {
    if (isLong_) Play_TextRolling();  // from the start: it stood still while it was hidden
  }
  void onDisabled() override { label_.giveBack(); }

 private:
  void StartTextRollingAnimation();
  Ref<AnimationPlayer> animator;
  MovingLabel label_;
  bool isLong_ = false;
};
