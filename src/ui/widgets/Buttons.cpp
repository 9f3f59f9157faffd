#include "ui/widgets/Buttons.h"

#include "core/TextColors.h"
#include "core/components/SpriteAnimController.h"
#include "ui/framework/Hooks.h"
#include "ui/services/UIClickEffManager.h"

void Button_Type2_Effect::Type2_Effect() {
  if (!activeInScene()) return;
  callLater("effect", 0.001, [this] {
    if (activeInScene()) UIClickEffManager::UIEffect_Circle(object());
  });
}

void Button_Type3_Effect::Type3_Effect() {
  if (!activeInScene()) return;
  callLater("effect", 0.001, [this] {
    if (activeInScene()) UIEffect(object());
  });
}
void Button_Type3_Effect::UIEffect(SceneObject&) {
  if (!Image_ClickEff) return;
  Image_ClickEff->show();
  Image_ClickEff->need<SpriteAnimController>().EffStart();
}

bool BasescreenButtonPressEff::onPointerDown(PointerEvent&) {
  release();
  originPos = object().placement.position;
  object().placement.position.y -= pressDistance;
  return false;
}
bool BasescreenButtonPressEff::onPointerUp(PointerEvent&) {
  release();
  return false;
}
void BasescreenButtonPressEff::release() {
  if (originPos) object().placement.position = *originPos;
  originPos.reset();
}

void UICheckBox::SetCheck(bool IsCheck, bool isSound) {
  UIManager::SetTextColor(IsCheck ? enum_TextColor::Yellow : enum_TextColor::Gray, _Text);
  _CheckObj.shown(IsCheck);
  if (IsCheck && isSound) sound::SoundEffect("Sound_UI_Check", false, true);
}

void ColorChange_UIElement_Graphicss::DataSave() {
  if (saved) Restore();
  saved = true;
  parts.clear();
  for (Control* control : object().allBelow<Control>())
    parts.push_back({control, control->color, control->style.color});
}
void ColorChange_UIElement_Graphicss::change(const std::function<Color(Color original)>& to) {
  if (!saved) DataSave();
  for (const Part& part : parts) {
    if (!part.control) continue;
    part.control->color = to(part.picture);
    part.control->style.color = to(part.letters);
  }
}
void ColorChange_UIElement_Graphicss::Restore() {
  change([](Color original) { return original; });
}
void ColorChange_UIElement_Graphicss::Color_MultiplicationWithOriginalColor(Color by, bool opaque) {
  change([&](Color original) { return (original * by).withAlpha(opaque ? 1 : original.a * by.a); });
}
void ColorChange_UIElement_Graphicss::BrightnesChange_WithOriginColor(float k, bool opaque) {
  change([&](Color original) {
    return Color{original.r * k, original.g * k, original.b * k, opaque ? 1 : original.a};
  });
}
void ColorChange_UIElement_Graphicss::Color_Change(Color Changed_Color) {
  change([&](Color) { return Changed_Color; });
}
