#pragma once
#include "engine/ui/View.h"
#include "startup/CoversWall.h"

// A loading picture with its own bar and tip. Its layout comes with the content.
class LoadingUISetting : public View {
 public:
  WIDGETS(Text_DownLoad, Text_Title, Text_Content, SliderContainer, Slider_Loading, _Slider_Image)
  void SetText(bool active) { Text_Content.shown(active); }
  void ChangeSliderValue() { _Slider_Image.fill(Slider_Loading.value()); }
  void onBuilt() override {
    Slider_Loading.onChange([this](float) { ChangeSliderValue(); });
    ChangeSliderValue();
    if (const Ref<SceneObject> picture = object().descendant("Image_Landscape")) picture->add<CoversWall>();
  }
};
