#include "world/render/MaterialControls.h"

#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/media/Particles.h"
#include "engine/ui/Authored.h"
#include "engine/ui/Control.h"
#include "world/effects/Strokes.h"

AUTHORED(RendererMaterialControl, _ParamType, _ParamName, _ParamValue, _ParamColor)
AUTHORED(ParticleMaterialControl, _ParamType, _ParamName, _ParamValue, _ParamColor)
AUTHORED(ImageMaterialControl, _ParamType1, _ParamName1, _ParamValue1, _ParamColor1, _ParamType2, _ParamName2,
         _ParamValue2, _ParamColor2)
AUTHORED(ShaderParamChg_Float, _str_ParamsName, _str_ParamsName2, _str_ParamsName3, _str_ParamsName4_Color,
         _fValue_Params, _fValue_Params2, _fValue_Params3, _fValue_Params4_Color, _fHDR)
AUTHORED(changethetint, _u_Name, _u_Texture)
AUTHORED(DissolveController, dissolveAmount, dissolveSpeed, isDissolving, outColor, inColor)

namespace {
template <class Do>
void eachColor(SceneObject& drawing, Do change) {
  if (drawing.control) change(drawing.control->color);
  if (const Ref<Particles> particles = drawing.get<Particles>()) change(particles->color);
  if (const Ref<Strokes> strokes = drawing.get<Strokes>()) change(strokes->tint);
}

void set(SceneObject& drawing, std::string_view name, float value) {
  const Ref<Particles> particles = drawing.get<Particles>();
  if (name == "_Alpha") eachColor(drawing, [value](Color& color) { color.a = clamp01(value); });
  if (name == "_FillAmount" && drawing.control) drawing.control->fill = clamp01(value);
  if (name == "_Size" && particles) particles->size = value;
  if (name == "_Rate" && particles) particles->rate = value;
}
void drive(SceneObject& drawing, MATERIAL_PARAM_TYPE type, std::string_view name, float value, Color color) {
  if (type == MATERIAL_PARAM_TYPE::FLOAT) set(drawing, name, value);
  if (type == MATERIAL_PARAM_TYPE::COLOR && name == "_Color")
    eachColor(drawing, [&](Color& its) { its = {color.r * value, color.g * value, color.b * value, 1}; });
}
}  // namespace

void RendererMaterialControl::onFrame() { drive(object(), _ParamType, _ParamName, _ParamValue, _ParamColor); }
void ImageMaterialControl::onFrame() {
  drive(object(), _ParamType1, _ParamName1, _ParamValue1, _ParamColor1);
  drive(object(), _ParamType2, _ParamName2, _ParamValue2, _ParamColor2);
}

void ShaderParamChg_Float::onFrame() {
  set(object(), _str_ParamsName, _fValue_Params);
  set(object(), _str_ParamsName2, _fValue_Params2);
  set(object(), _str_ParamsName3, _fValue_Params3);
  drive(object(), MATERIAL_PARAM_TYPE::COLOR, _str_ParamsName4_Color, _fHDR, _fValue_Params4_Color);
}
void changethetint::onFrame() { set(object(), _u_Name, _u_Texture); }

void DissolveController::onFrame() {
  if (InputState::wentDown(Key('A'))) isDissolving = true;
  if (InputState::wentDown(Key('S'))) isDissolving = false;
  dissolveAmount = clamp01(dissolveAmount + Clock::frameTime() * dissolveSpeed * (isDissolving ? -1 : 1));
  eachColor(object(), [this](Color& color) {
    color = lerp(isDissolving ? outColor : inColor, colors::white, dissolveAmount).withAlpha(dissolveAmount);
  });
}
