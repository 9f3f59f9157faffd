#include "ui/widgets/Fading.h"

#include "engine/base/Clock.h"

void WaitAndFadeOut::onAttached() {
  const Ref<SceneObject> label = object().child("Text");
  Text = label ? label->need<Control>() : object().need<Control>();
}
void WaitAndFadeOut::Set(float fTime, std::string_view strText) {
  fWaitTime = fTime;
  for (const Ref<Control>& label : {Text, _Text_Rich})
    if (label) label->setText(std::string(strText), true);
  alphaCoroutine.stop();
  alphaCoroutine = start(AlphaProcess(fTime));
}
Routine WaitAndFadeOut::AlphaProcess(float fTime) {
  co_await seconds(fTime);
  for (const Ref<Control>& label : {Text, _Text_Rich})
    if (label) label->setText("", true);
  hide();
}

void WaitAndFadeOut_CanvasGroup::onEnabled() {
  if (!object().control) return;
  alphaCoroutine.stop();
  alphaCoroutine = start(AlphaProcess());
}
Routine WaitAndFadeOut_CanvasGroup::AlphaProcess() {
  float& alpha = object().control->groupAlpha;
  alpha = 1;
  co_await seconds(fWaitTime);
  for (float time = 0; alpha > 0;) {
    time += Clock::frameTime() / std::max(fAlphaTime, 0.001f);
    alpha = 1 - clamp01(time);
    co_await nextFrame;
  }
  hide();
}

void WaitAndFadeInOut_CanvasGroup::onBuilt() {
  hide();
  _Animation = object().need<AnimationPlayer>();
  if (_Animation->clips() > 0) return;
  Control& banner = object().need<Control>();
  const Curve fades({{0, 0}, {0.5f, 1}, {2.5f, 1}, {3, 0}});
  _Animation->clip("FadeInOut", 3).curve("FadeInOut", fades, [&banner](float alpha) { banner.groupAlpha = alpha; });
}
void WaitAndFadeInOut_CanvasGroup::StartFadeInOut() {
  _Ornament.hide();
  _Ornament.show();  // drawn anew
  _Animation->play();
  if (!alphaCoroutine.running()) alphaCoroutine = start(watch());
}
void WaitAndFadeInOut_CanvasGroup::giveWay() {
  const auto all = Listed<WaitAndFadeInOut_CanvasGroup>::all();  // hiding calls the game's code
  for (auto* one : all) one->hide();
}
Routine WaitAndFadeInOut_CanvasGroup::watch() {
  while (_Animation->playing()) co_await nextFrame;
  hide();
}

void Image_FadeInOut::onAttached() { _Image_Show = object().need<Control>(); }
void Image_FadeInOut::SetColorAll(Color color) {
  for (const Ref<Control>& image : List_ImageETC)
    if (image) image->color = color;
  _Image_Show->color = color;
}
void Image_FadeInOut::Play() {
  show();
  Stop();
  _Image_Show->show();
  _Ie_AllFadeInOut = start(Ie_AllFadeInOut());
}
void Image_FadeInOut::Stop() {
  _Ie_AllFadeInOut.stop();
  if (!_Image_Show) return;
  SetColorAll(colors::white.withAlpha(0));
  if (&_Image_Show->object() != &object()) _Image_Show->hide();
}
Routine Image_FadeInOut::fade(float from, float to, float length) {
  const int steps = int(length / Clock::fixedStep() + 0.001f);
  for (int i = 0; i <= steps; ++i) {
    SetColorAll(colors::white.withAlpha(i < steps ? lerp(from, to, float(i) / float(steps)) : to));
    co_await nextFixedStep;
  }
}
Routine Image_FadeInOut::Ie_AllFadeInOut() {
  for (size_t slide = 0; !List_Image.empty(); ++slide) {
    _Image_Show->spriteName = List_Image[slide % List_Image.size()];
    co_await fade(0, 1, _fFadeInTime);
    co_await seconds(_fReadyTime);
    co_await fade(1, 0, _fFadeOutTime);
    co_await seconds(_fFadeOutAfterTime);
  }
}
