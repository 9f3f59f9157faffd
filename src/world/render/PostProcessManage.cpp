#include "world/render/PostProcessManage.h"

#include "core/CustomPostprocessRenderPass.h"
#include "engine/base/Clock.h"
#include "engine/draw/Redraw.h"
#include "engine/ui/Canvas.h"
#include "world/characters/Condition.h"
#include "world/effects/Shockwave.h"
#include "world/objects/FieldObjectManage.h"
#include "world/render/ScreenVeils.h"
#include "world/render/VolumeProfiles.h"

State<int> PlayData::_IsPostProcessing = starts(1, Life::Run);

namespace {
constexpr float calm = 0.25f;  // how far the edges reach when nothing pulses

class Mood : public Component {
 public:
  Ref<GrayScale> grey;
  Ref<SideBlur> sides;
  float grain = 0, edges = calm, fringe = 0, distance = 0;
  bool shakes = false, dialog = false;

  void onAttached() override { grey = object().add<GrayScale>(), sides = object().add<SideBlur>(); }
  void die(bool dead) {
    if (dead && death_.running()) return;
    death_.stop();
    grey->amount = grain = 0;
    if (dead) death_ = start(fadeToGrey());
  }
  void endanger(bool danger) {
    if (danger == pulse_.running()) return;
    pulse_.stop();
    edges = calm;
    if (danger) pulse_ = start(pulse());
  }
  bool inDanger() const { return pulse_.running(); }

 private:
  Routine fadeToGrey() {
    co_await seconds(0.5);
    for (float passed = 0; passed < 0.5f; passed += Clock::frameTime()) {
      grey->amount = grain = 2 * passed;
      co_await nextFrame;
    }
    grey->amount = grain = 1;
  }
  Routine pulse() {
    constexpr float beat = 0.8f;
    for (float target = 0.4f;; target = target == 0.4f ? 0.14f : 0.4f) {
      const float from = edges;
      for (float passed = 0; passed < beat; passed += Clock::frameTime()) {
        edges = lerp(from, target, passed / beat);
        co_await nextFrame;
      }
    }
  }
  RoutineHandle death_, pulse_;
};

Mood& mood() {
  static State<Ref<Mood>> one = freshPerRun;
  if (!one)  // it went with its scene: who has died and signs out leaves his grey world behind
    one = SceneObject::create("PostProcessManage").add<Mood>();
  return *one;
}
}  // namespace

void PostProcessManage::SetDie(bool IsDie) { mood().die(IsDie); }
void PostProcessManage::SetDanger(bool bDanger) { mood().endanger(bDanger); }
void PostProcessManage::SetMotionBlur(bool Active) { mood().shakes = Active; }
void PostProcessManage::SetConfirmUI(bool IsOpen) { mood().dialog = IsOpen; }
void PostProcessManage::ChangeSideBlur(float fAmountValue, float fRadiusValue) {
  mood().sides->amount = std::clamp(fAmountValue, 0.0f, 10.0f);
  if (fAmountValue != 0) mood().sides->radius = clamp01(fRadiusValue);
}
void PostProcessManage::ChangeChromaticAberration(float fValue) { mood().fringe = clamp01(fValue); }
void PostProcessManage::ChangeDepthOfField(float fValue) { mood().distance = fValue; }
bool PostProcessManage::GetConfirmUICheck() { return mood().dialog; }
bool PostProcessManage::GetSideBlurCheck() { return mood().sides->IsActive(); }
bool PostProcessManage::GetChromaticAberrationCheck() { return mood().fringe > 0; }

void PostProcessManage::draw(Painter& painter) {
  if (!painter.watched()) return;
  const auto* me = FieldObjectManage::me<Condition>();
  if (me && me->HasDebuff(e_StateModifiers::Blind)) veils::darkness(painter);  // no matter of taste
  if (PlayData::_IsPostProcessing != 1) return;
  const Mood& now = mood();
  static CustomPostprocessRenderPass<GrayScale> grey("GrayscalePass");
  static CustomPostprocessRenderPass<SideBlur> sides("SideBlurPass");
  static CustomPostprocessRenderPass<VolumeProfileContoller> lens("LensDistortion");
  static CustomPostprocessRenderPass<VolumeProfileContoller_Bloom> glow("Bloom");
  Shockwave::drawAll(painter);
  if (now.inDanger()) veils::edges(painter, {0.75f, 0.04f, 0.02f, 0.3f + now.edges}, 0.75f - now.edges);
  grey.Execute(painter);  // of that red, too
  sides.Execute(painter);
  lens.Execute(painter);
  glow.Execute(painter);
  if (now.grain > 0) veils::grain(painter, now.grain);
  if (now.fringe > 0) partColors(painter, 0.012f * now.fringe);      // as in a poor lens
  if (now.shakes) veils::over(painter, 1, 0.35f, {0.004f, 0.003f});  // too fast for the eye: double
  if (now.dialog)
    veils::over(painter, 8, 1);
  else if (now.distance != 0)  // the farther up, the farther away
    veils::again(painter, 6, [](Vec2 at) { return veils::Shown{at, clamp01(1.2f - 2.4f * at.y)}; });
  if (now.dialog) painter.fill({0, 0, Screen::size().x, Screen::size().y}, {0.05f, 0.08f, 0.13f, 0.25f});
}
