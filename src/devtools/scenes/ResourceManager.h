#pragma once
#include "devtools/scenes/Stage.h"
#include "engine/ui/View.h"
#include "ui/Helpers.h"

class EffectEndEvent;

// What the content brings, one after the other: effects, sounds, pictures and records. A and D step too.
class ResourceManager : public View {
 public:
  Widgets Text_Kind{this, "Text_Kind", 4};
  WIDGETS(Text_Name, Input_Search, Text_Count, Image_Sprite, Text_Record, List_Record)
  CLICKS_EACH(4, ClickKind)
  CLICKS_EACH(2, ChangeCurrent)  // back, on
  CLICKS(Show)
  void ClickKind(int kind);
  void ChangeCurrent(int on);
  void Show();  // once more
  void onBuilt() override;
  void onFrame() override;

 private:
  void find(const std::string& part);  // the next name that holds it
  Tabs kinds_{Text_Kind};
  std::vector<std::string> names_;
  size_t number_ = 0;
  Ref<EffectEndEvent> effect_;
};
