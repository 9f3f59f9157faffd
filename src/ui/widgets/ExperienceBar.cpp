#include "ui/widgets/ExperienceBar.h"

#include "core/ScreenChecks.h"
#include "core/TextColors.h"
#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"

namespace {
std::string percent(float part) { return fmt::format("{:.4f}%", part * 100); }
}  // namespace

void SliderMoveEff::StartEff(float delay, float time, float to, bool bReset, const std::string& opt) {
  if (const auto myAni = get<AnimationPlayer>()) myAni->play();
  if (!targetSliderFill.shown()) return void(Text_Exp = opt);
  StopEff();
  playRoutine = start(grow(delay, time, to, bReset, opt));
}
bool SliderMoveEff::StopEff() {
  const bool running = playRoutine.running();
  playRoutine.stop();
  return running;
}
Routine SliderMoveEff::grow(float delay, float time, float to, bool bReset, std::string opt) {
  co_await seconds(delay);
  Text_Exp = opt;
  const float from = targetSliderFill.fill(), end = bReset ? 1 : to;
  for (float t = 0; t < 1 && end > from;) {
    t += Clock::frameTime() / std::max(time, 0.001f);
    targetSliderFill.fill(lerp(from, end, clamp01(t)));
    co_await nextFrame;
  }
  targetSliderFill.fill(bReset ? 0 : to);
}
void SliderMoveEff::SetOnly(float to, const std::string& opt) {
  StopEff();
  targetSliderFill.fill(to);
  Text_Exp = opt;
}
void SliderMoveEff::SetColor(Color color, bool ChangeText) {
  targetSliderFill.color(color);
  Text_Exp.textColor(ChangeText ? color : colors::white);
}
void SliderMoveEff::PlayBackground_Anim() {
  SceneObject& cover = SceneObject::create("Cover", &object());
  cover.setFirstSibling();
  cover.stretch(-4);
  Control& light = cover.add<Control>();
  light.look = "row.selected";
  tween(cover, 1, 0, 1, [&light](float alpha) { light.groupAlpha = alpha; }).then([&cover] { cover.destroy(); });
}

float SliderMoveEff_Stat::progress(StatType4725K statType) {
  const ui::LevelProgress now = ui::levelProgress();
  return UIManager::GetStatPer(statType, now.level, now.experience);
}
void SliderMoveEff_Stat::Set(StatType4725K statType, bool NeedEffect) {
  const float part = progress(statType);
  std::string text = percent(part);
  if (const size_t mark = PercentMSG.find('#'); mark != std::string::npos)
    text = std::string(PercentMSG).replace(mark, 1, text);
  text = UseExpText ? "Exp " + text : "";
  if (NeedEffect && sliderMoveEff->activeInScene())
    sliderMoveEff->StartEff(delay, time, part, false, text);
  else
    sliderMoveEff->SetOnly(part, text);
  const enum_TextColor own = statType == StatType4725K::Level ? enum_TextColor::Level : enum_TextColor::White;
  sliderMoveEff->SetColor(_ColorOverRide.value_or(UIManager::GetColorByHexadecimal(UIManager::Get_enum_TextColor(own))),
                          _bColorOverride_Exp);
  if (!UseLevelText) sliderMoveEff->Text_Lv.hide();
}
void SliderMoveEff_Stat::LevelUp() {
  const float part = progress(StatType4725K::Level);
  sliderMoveEff->StartEff(delay, time, part, true, "Exp " + percent(part));
}
void SliderMoveEff_Stat::FailedEffect() {
  if (Animaion_StatLimit) return Animaion_StatLimit->play();
  shake(object(), 8, 0.3);
}
