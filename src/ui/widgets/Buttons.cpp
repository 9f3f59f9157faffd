#include "ui/widgets/Buttons.h"

#include "core/TextColors.h"
#include "ui/framework/Hooks.h"
#include "ui/services/UIClickEffManager.h"
#include "world/sound/SoundService.h"

namespace {
bool usable(const Component& own) { return !own.object().control || own.object().control->interactable; }
}  // namespace

void Button_Type2_Effect::Type2_Effect() {
  if (!activeInScene()) return;
  callLater("effect", 0.001, [this] {
    if (activeInScene()) UIClickEffManager::UIEffect_Circle(object());
  });
}
bool Button_Type2_Effect::onPointerClick(PointerEvent&) {
  if (usable(*this)) Type2_Effect();
  return false;
}

void Button_Type3_Effect::Type3_Effect() {
  if (!activeInScene()) return;
  callLater("effect", 0.001, [this] {
    if (activeInScene()) UIEffect();
  });
}
void Button_Type3_Effect::UIEffect() {
  if (!Image_ClickEff) return;
  Image_ClickEff->show();
  Image_ClickEff->EffStart();
}
void Button_Type3_Effect::onAttached() {
  if (const auto flash = object().child("Image_ClickEff")) Image_ClickEff = flash->need<SpriteAnimController>();
}
bool Button_Type3_Effect::onPointerClick(PointerEvent&) {
  if (usable(*this)) Type3_Effect();
  return false;
}

bool BasescreenButtonPressEff::onPointerDown(PointerEvent&) {
  release();
  originPos = object().placement.position;
  object().placement.position.y -= pressDistance;
  return true;  // else it never hears of the release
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
  if (IsCheck && isSound) GameMain::SoundEffect("Sound_UI_Check", false, true);
}

void ColorChange_UIElement_Graphicss::DataSave() {
  if (saved) Restore();
  saved = true;
  parts.clear();
  for (Control* control : object().allBelow<Control>())
    parts.push_back({control, control->color, control->style.color});
}
void ColorChange_UIElement_Graphicss::onCreated() {
  if (!saved) DataSave();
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
void ColorChange_UIElement_Graphicss::Color_MultiplicationWithOriginalColor(Color by, bool bContainsAlpha) {
  change([&](Color original) { return (original * by).withAlpha(bContainsAlpha ? 1 : original.a * by.a); });
}
void ColorChange_UIElement_Graphicss::BrightnesChange_WithOriginColor(float k, bool bContainsAlpha) {
  change([&](Color original) {
    return Color{original.r * k, original.g * k, original.b * k, bContainsAlpha ? 1 : original.a};
  });
}
void ColorChange_UIElement_Graphicss::Color_Change(Color Changed_Color) {
  change([&](Color) { return Changed_Color; });
}
