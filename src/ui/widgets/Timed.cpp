#include "ui/widgets/Timed.h"

#include "core/Texts.h"
#include "engine/base/Clock.h"

void SimpleTimeLimit::TimeLimit(bool IsStop, uint32_t TimeTic, const std::string& Msg) {
  OffTimeLimit();
  if (IsStop) return;
  show();
  Text_TimeLimitMsg = Msg;
  Text_TimeLimitMsg.show();
  _Obj_TimeLimit.show();
  end_ = Clock::realTime() + TimeTic / 1000.0;
  const size_t unit = TimeTic >= 3'600'000 ? 0 : TimeTic >= 60'000 ? 1 : 2;  // it stays the same to the end
  callEvery("_IE_TimeLimit", 0.2, 0.2, [this, unit] { tick(unit); });
  tick(unit);
}
void SimpleTimeLimit::tick(size_t unit) {
  const double left = end_ - Clock::realTime();
  if (left <= 0) return OffTimeLimit();
  static const char* const keys[] = {"UI.SIMPLE.TIME.LIMIT.TYPE1", "UI.SIMPLE.TIME.LIMIT.TYPE2",
                                     "UI.SIMPLE.TIME.LIMIT.TYPE3"};
  const int seconds = int(left + 0.001), in[] = {seconds / 3600, seconds / 60, seconds, 0};
  Text_TimeLimit = tr(keys[unit], {{"{0}", std::to_string(in[unit])}, {"{1}", std::to_string(in[unit + 1] % 60)}});
}
void SimpleTimeLimit::OffTimeLimit() {
  cancelCalls("_IE_TimeLimit");
  Text_TimeLimitMsg = "";
  Text_TimeLimitMsg.hide();
  _Obj_TimeLimit.hide();
}

void TimeOff::onEnabled() {
  cancelAllCalls();
  callLater("_TimeOff", fTime, [this] { hide(); });
}

Routine TimeOnOff::blink() {
  if (!Target && !object().children().empty()) Target = object().children().front().get();
  for (bool shown = false;; shown = !shown) {
    co_await seconds(fTime);
    if (Target) Target->setActive(shown);
  }
}

void LevelUpUIEffect::onBuilt() {
  hide();
  _Animation = object().need<AnimationPlayer>();
  if (_Animation->clips() > 0) return;
  Control& banner = object().need<Control>();
  const Curve fades({{0, 0}, {0.2f, 1}, {2, 1}, {2.5f, 0}}), lands = Curve::smooth(0, 1.8f, 0.3f, 1);
  _Animation->clip("LevelUp", 2.5f)
      .curve("LevelUp", fades, [&banner](float alpha) { banner.groupAlpha = alpha; })
      .curve("LevelUp", lands, [this](float size) { _LevelText.object().localScale = {size, size, 1}; });
}
void LevelUpUIEffect::EffectStart(int Level) {
  _DelayCoroutine.stop();
  _LevelText = Level;
  _Animation->play();
  _DelayCoroutine = start(hideAfter(_Animation->length()));
}
Routine LevelUpUIEffect::hideAfter(float length) {
  co_await seconds(length);
  hide();
}
