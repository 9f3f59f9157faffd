#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/ui/Widget.h"

// Labels that are too long for their box move, so that all of them can be read.

// Lets the chosen row's label run through its box.
class Scrolling_Text : public Component {
 public:
  Ref<Control> Select_Text;
  float fScrollSpeed = 50;  // units a second
  int iMaxCnt = 5;          // texts of at most so many characters stay still
  void Start_Scrolling(Control* text, int iLimitCnt);
  void End_Scrolling();  // the label is back in its place
  bool running() const { return run_.running(); }

 private:
  Routine IE_Scrolling_Process(float width);
  RoutineHandle run_;
};

// The same for one label of its own, with a rest each time it comes by.
class MovingString : public Component {
 public:
  Ref<Control> Text_this;
  float MaxWidth = 180;  // wider texts move; 0: than this object
  void SetString();      // after the text has changed
  void onAttached() override { Text_this = object().need<Control>(); }

 private:
  Routine MoveStart(float width);
  RoutineHandle run_;
  std::optional<float> home_;
};

// Slides a long name out and back, further for each letter.
class TextRollingController : public Component {
 public:
  Ref<Control> text;
  float length = 3;  // seconds out and back
  float movePerCharacter = -15;
  int minTextLength = 10;
  void Play_TextRolling();
  void onAttached() override;

 private:
  void StartTextRollingAnimation();
  Ref<AnimationPlayer> animator;
};
