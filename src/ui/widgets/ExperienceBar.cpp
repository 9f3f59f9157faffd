#include "ui/widgets/ExperienceBar.h"

#include "core/ScreenChecks.h"
#include "core/TextColors.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Tween.h"

namespace {
std::string percent(float part) { return fmt::format("{:.4f}%", part * 100); }
}  // namespace

void SliderMoveEff::StartEff(float delay, float time, float to, bool bReset, const std::string& opt) {
  if (const auto myAni = get<AnimationPlayer>()) myAni->play();
  if (!targetSliderFill.shown()) return void(Text_Exp = opt);
  StopEff();
  const Goal goal{bReset ? 0 : to, opt};
  if (!activeInScene()) return SetOnly(goal.to, goal.opt);
  goal_ = goal;
  playRoutine = start(grow(delay, time, bReset));
}
bool SliderMoveEff::StopEff() {
  const bool running = playRoutine.running();
  playRoutine.stop();
  goal_.reset();
  return running;
}
Routine SliderMoveEff::grow(float delay, float time, bool bReset) {
  co_await seconds(delay);
  Text_Exp = goal_->opt;
  const float from = targetSliderFill.fill(), end = bReset ? 1 : goal_->to;
  if (end > from) PlayBackground_Anim();
  for (float t = 0; t < 1 && end > from;) {
    t += Clock::frameTime() / std::max(time, 0.001f);
    targetSliderFill.fill(lerp(from, end, clamp01(t)));
    co_await nextFrame;
  }
  targetSliderFill.fill(goal_->to);
  goal_.reset();
}
void SliderMoveEff::SetOnly(float to, const std::string& opt) {
  StopEff();
  targetSliderFill.fill(to);
  Text_Exp = opt;
}
void SliderMoveEff::onDisabled() {
  if (!goal_) return;
  const Goal goal = *goal_;
  SetOnly(goal.to, goal.opt);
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
  tween(cover, 1, 0, AnimTime, [&light](float alpha) { light.groupAlpha = alpha; }).then([&cover] { cover.destroy(); });
}

float SliderMoveEff_Stat::progress(StatType4725K statType) {
  const ui::LevelProgress now = ui::levelProgress();
  return UIManager::GetStatPer(statType, now.level, now.experience);
}
Color SliderMoveEff_Stat::color(StatType4725K statType) const {
  const enum_TextColor own = statType == StatType4725K::Level ? enum_TextColor::Level : enum_TextColor::White;
  return _ColorOverRide.value_or(UIManager::GetColorByHexadecimal(UIManager::Get_enum_TextColor(own)));
}
void SliderMoveEff_Stat::Set(StatType4725K statType, bool NeedEffect) {
  if (NeedEffect && callPending("SetOwn")) return;  // the old level is still filling up
  const float part = progress(statType);
  const std::string figure = PercentMSG.empty() ? percent(part) : replaced(PercentMSG, "#", percent(part));
  const std::string text = UseExpText ? "Exp " + figure : "";
  if (NeedEffect && sliderMoveEff->activeInScene())
    sliderMoveEff->StartEff(delay, time, part, false, text);
  else
    sliderMoveEff->SetOnly(part, text);
  sliderMoveEff->SetColor(color(statType), _bColorOverride_Exp);
  if (!UseLevelText) sliderMoveEff->Text_Lv.hide();
}
void SliderMoveEff_Stat::LevelUp() {
  const float part = progress(StatType4725K::Level);
  sliderMoveEff->StartEff(delay, time, part, true, "Exp " + percent(part));
  callLater("SetOwn", delay + time + 0.1, [this] { SetOwn(false); });  // the new level has begun
}
void SliderMoveEff_Stat::FailedEffect() {
  if (UI_EFF_StatEff) UI_EFF_StatEff->play();
  if (Animaion_StatLimit) return Animaion_StatLimit->play();
  shake(object(), 8, 0.3);
  tween(sliderMoveEff->object(), 0, 1, 0.8, [this](float over) {
    sliderMoveEff->SetColor(lerp(colors::red, color(statType), over), _bColorOverride_Exp);
    // An empty bar has no colour: its figure turns red, too.
    if (!_bColorOverride_Exp) sliderMoveEff->Text_Exp.textColor(lerp(colors::red, colors::white, over));
  });
}
