#include "ui/widgets/TextMotion.h"

#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"

namespace {
float widthOf(const Control& label) { return measureText(label.text, label.style).width; }
}  // namespace

void MovingLabel::take(Control& label) {
  giveBack();
  label_ = label;
  home_ = label.object().placement.position.x;
  wrap_ = std::exchange(label.style.wrap, false);
  align_ = label.style.align;
}
void MovingLabel::giveBack() {
  if (!label_) return;
  to(0);
  label_->style.wrap = wrap_;
  label_->style.align = align_;
  label_ = nullptr;
}

void Scrolling_Text::Start_Scrolling(Control* text, int iLimitCnt) {
  End_Scrolling();
  iMaxCnt = iLimitCnt;
  Select_Text = text;
  Scrolling_Process();
}
void Scrolling_Text::End_Scrolling() {
  run_.stop();
  label_.giveBack();
}
void Scrolling_Text::Scrolling_Process() {
  End_Scrolling();
  if (!Select_Text || int(u16len(Select_Text->text)) <= iMaxCnt || !activeInScene()) return;
  label_.take(*Select_Text);
  Select_Text->style.align = Align::Center;
  run_ = start(IE_Scrolling_Process(widthOf(*Select_Text)));
}
Routine Scrolling_Text::IE_Scrolling_Process(float fSizeDelta_x) {
  const float fMaxValue = fSizeDelta_x + 0.5f;  // here it is out of sight
  float x = fSizeDelta_x / 2;
  for (bool bDirChange = false;; bDirChange = !bDirChange) {
    while (x > -fMaxValue) {
      label_.to(x);
      co_await nextFrame;
      if (!label_) co_return;  // its row is gone
      x -= fScrollSpeed * Clock::frameTime();
    }
    x = bDirChange ? fMaxValue : fMaxValue - 5;
    label_.to(x);
    if (bDirChange) co_await seconds(0.5);
    if (!label_) co_return;
  }
}

void MovingString::SetString() {
  run_.stop();
  label_.giveBack();
  const float width = widthOf(*Text_this);
  if (width <= (MaxWidth > 0 ? MaxWidth : object().width()) || !activeInScene()) return;
  label_.take(*Text_this);
  run_ = start(MoveStart(width));
}
Routine MovingString::MoveStart(float width) {
  constexpr float speed = 60;  // units a second
  const float MaxPosX = width + 5, MinPosX = 5 - width, StopPosX = width / 3;
  for (float x = 0;;) {
    for (; x > MinPosX; x -= speed * Clock::frameTime()) {
      label_.to(x);
      co_await nextFrame;
    }
    for (x = MaxPosX; x > StopPosX; x -= speed * Clock::frameTime()) {
      label_.to(x);
      co_await nextFrame;
    }
    co_await seconds(3);
  }
}

void TextRollingController::onAttached() {
  textTransform = object().need<Control>();
  animator = object().need<AnimationPlayer>();
}
void TextRollingController::Play_TextRolling() {
  cancelCalls("StartTextRollingAnimation");
  animator->stop();
  label_.giveBack();
  isLong_ = int(u16len(textTransform->text)) >= minTextLength;
  if (!isLong_) return Log::log("텍스트 길이가 짧아서 애니메이션을 실행하지 않습니다.");
  callLater("StartTextRollingAnimation", 1, [this] { StartTextRollingAnimation(); });
}
void TextRollingController::StartTextRollingAnimation() {
  if (!activeInScene()) return;
  label_.take(*textTransform);
  const float way = movePerCharacter * float(int(u16len(textTransform->text)) - minTextLength + 1), third = length / 3;
  const Curve slide({{0, 0}, {third, way}, {2 * third, way}, {length, 0}, {length + 1, 0}});
  animator->clip("TextRollingAnim", length + 1, {}, true).curve("TextRollingAnim", slide, [this](float x) {
    if (label_) label_.to(x);
  });
  animator->play("TextRollingAnim");
}
