#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// Small parts of buttons, tabs and groups of pictures.

class Button_Type1 : public View {
 public:
  WIDGETS(_Enable_True_Object, _Enable_False_Object)
  void SetEnable(bool bEnable) {
    _Enable_True_Object.shown(bEnable);
    _Enable_False_Object.shown(!bEnable);
  }
  Vec2 ownSize() const override { return {220, 60}; }
};

// A ring of light runs over the button a frame after the tap, if it still shows.
class Button_Type2_Effect : public Component {
 public:
  void Type2_Effect();
};
// Its own flash in place of the ring.
class Button_Type3_Effect : public Component {
 public:
  Ref<SceneObject> Image_ClickEff;
  void Type3_Effect();
  void UIEffect(SceneObject& target);
};

// Gives way under the finger.
class BasescreenButtonPressEff : public Component, public PointerTarget {
 public:
  float pressDistance = 2;
  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  void onDisabled() override { release(); }

 private:
  void release();
  std::optional<Vec2> originPos;
};

class Type1InnerTabButton : public View {
 public:
  WIDGETS(ButtonText)
  void SetText(std::string_view _Contents) { ButtonText = _Contents; }
  SceneObject& GetRectTr() const { return object(); }
  Vec2 ownSize() const override { return {220, 60}; }
};
class Type1TabButton : public Type1InnerTabButton {
 public:
  WIDGETS(ActiveImage)
  void SetActive(bool _Active) { ActiveImage.shown(_Active); }
};

class UICheckBox : public View {
 public:
  WIDGETS(_CheckObj, _Text)
  void SetCheck(bool IsCheck, bool isSound);
  Vec2 ownSize() const override { return {260, 56}; }
};

// Dims, tints and restores everything that is seen below its object.
class ColorChange_UIElement_Graphicss : public Component {
 public:
  void DataSave();  // from now on these are the original colours
  void Restore();
  void Color_MultiplicationWithOriginalColor(Color by, bool opaque);
  void BrightnesChange_WithOriginColor(float BrightnesAmount, bool opaque);
  void Color_Change(Color Changed_Color);

 private:
  void change(const std::function<Color(Color original)>& to);
  struct Part {
    Ref<Control> control;
    Color picture, letters;
  };
  std::vector<Part> parts;
  bool saved = false;
};

struct TextArr {
  std::vector<Widget> _TextArr;
  Ref<SceneObject> _TR_Parent;  // none: the parent of the first label
  SceneObject& TR_Parent() const { return _TR_Parent ? *_TR_Parent : *_TextArr.at(0).object().parent(); }
};
