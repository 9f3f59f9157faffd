#include "ui/widgets/TextMotion.h"

#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"

namespace {
float widthOf(const Control& label) { return measureText(label.text, label.style).width; }
}  // namespace

void Scrolling_Text::Start_Scrolling(Control* text, int iLimitCnt) {
  End_Scrolling();
  iMaxCnt = iLimitCnt;
  Select_Text = text;
  if (text && int(u16len(text->text)) > iLimitCnt) run_ = start(IE_Scrolling_Process(widthOf(*text)));
}
void Scrolling_Text::End_Scrolling() {
  run_.stop();
  if (!Select_Text) return;
  Select_Text->object().placement.position = {0, 0};
  Select_Text->style.align = Align::Center;
}
Routine Scrolling_Text::IE_Scrolling_Process(float width) {
  float& x = Select_Text->object().placement.position.x;
  x = width / 2;
  for (int laps = 0;; ++laps) {
    while (x > -width) {
      co_await nextFrame;
      if (!Select_Text) co_return;
      x -= fScrollSpeed * Clock::frameTime();
    }
    x = width;
    if (laps % 2 == 1) co_await seconds(0.5);
    if (!Select_Text) co_return;
  }
}

void MovingString::SetString() {
  float& x = Text_this->object().placement.position.x;
  if (!home_) home_ = x;
  run_.stop();
  x = *home_;
  const float width = widthOf(*Text_this);
  if (width > (MaxWidth > 0 ? MaxWidth : object().width())) run_ = start(MoveStart(width));
}
Routine MovingString::MoveStart(float width) {
  constexpr float speed = 60;  // units a second
  float& x = Text_this->object().placement.position.x;
  for (;;) {
    while (x > 5 - width) {
      co_await nextFrame;
      x -= speed * Clock::frameTime();
    }
    x = width + 5;
    while (x > width / 3) {
      co_await nextFrame;
      x -= speed * Clock::frameTime();
    }
    co_await seconds(3);
  }
}

void TextRollingController::onAttached() {
  text = object().need<Control>();
  animator = object().need<AnimationPlayer>();
}
void TextRollingController::Play_TextRolling() {
  cancelCalls("StartTextRollingAnimation");
  animator->stop();
  text->object().placement.position = {0, 0};
  if (int(u16len(text->text)) >= minTextLength)
    callLater("StartTextRollingAnimation", 1, [this] { StartTextRollingAnimation(); });
}
void TextRollingController::StartTextRollingAnimation() {
  const float way = movePerCharacter * float(int(u16len(text->text)) - minTextLength + 1), third = length / 3;
  const Curve slide({{0, 0}, {third, way}, {2 * third, way}, {length, 0}, {length + 1, 0}});
  animator->clip("TextRollingAnim", length + 1, {}, true).curve("TextRollingAnim", slide, [label = text](float x) {
    label->object().placement.position.x = x;
  });
  animator->play("TextRollingAnim");
}
