#pragma once
#include "engine/scene/SceneObject.h"

// Drivers of how a picture, particles or brush strokes look: content names a value of their object, and what it is to
// be. "_Color" and "_Alpha" work on all of them, "_FillAmount" on pictures, "_Size" and "_Rate" on particles; a name
// that the object has no use for changes nothing.
enum class MATERIAL_PARAM_TYPE { NONE = 0, FLOAT = 1, COLOR = 2 };

class RendererMaterialControl : public Component {
 public:
  MATERIAL_PARAM_TYPE _ParamType{};
  std::string _ParamName;
  float _ParamValue = 0;  // of a colour: how bright it is
  Color _ParamColor;
  void onFrame() override;
};
using ParticleMaterialControl = RendererMaterialControl;

class ImageMaterialControl : public Component {
 public:
  MATERIAL_PARAM_TYPE _ParamType1{}, _ParamType2{};
  std::string _ParamName1, _ParamName2;
  float _ParamValue1 = 0, _ParamValue2 = 0;
  Color _ParamColor1, _ParamColor2;
  void onFrame() override;
};

// Three values and a colour at once; without a name each stays as it is.
class ShaderParamChg_Float : public Component {
 public:
  std::string _str_ParamsName, _str_ParamsName2, _str_ParamsName3, _str_ParamsName4_Color;
  float _fValue_Params = 0, _fValue_Params2 = 0, _fValue_Params3 = 0;
  Color _fValue_Params4_Color;
  float _fHDR = 1;  // how bright the colour is
  void onFrame() override;
};
class changethetint : public Component {
 public:
  std::string _u_Name;
  float _u_Texture = 0;
  void onFrame() override;
};

// Its object dissolves into one colour, and comes back out of another.
class DissolveController : public Component {
 public:
  float dissolveAmount = 1, dissolveSpeed = 1;  // 1: all of it is there
  bool isDissolving = false;
  Color outColor, inColor;
  void onFrame() override;
};
