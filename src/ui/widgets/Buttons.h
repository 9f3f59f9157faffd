#pragma once
#include "core/components/SpriteAnimController.h"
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

// On a button: a ring of light runs over it a frame after the tap, if it still shows.
class Button_Type2_Effect : public Component, public PointerTarget {
 public:
  void Type2_Effect();
  bool onPointerClick(PointerEvent&) override;
};
// The same with a flash of its own, a node "Image_ClickEff" below the button.
class Button_Type3_Effect : public Component, public PointerTarget {
 public:
  Ref<SpriteAnimController> Image_ClickEff;
  void Type3_Effect();
  void UIEffect();
  void onAttached() override;
  bool onPointerClick(PointerEvent&) override;
};

// On a button: it gives way under the finger.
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
  // `bContainsAlpha` makes them opaque.
  void Color_MultiplicationWithOriginalColor(Color Multiplicationed_Color, bool bContainsAlpha);
  void BrightnesChange_WithOriginColor(float BrightnesAmount, bool bContainsAlpha);
  void Color_Change(Color Changed_Color);
  void onCreated() override;

 private:
  void change(const std::function<Color(Color original)>& to);
  struct Part {
    Ref<Control> control;
    Color picture, letters;
  };
  std::vector<Part> parts;
  bool saved = false;
};

// A name and its value. To hide the line, hide its `TR_Parent`.
class TextArr : public View {
 public:
  Widgets _TextArr{this, "_TextArr", 2};
  Ref<SceneObject> _TR_Parent;  // none: what it stands in
  SceneObject& TR_Parent() const { return _TR_Parent ? *_TR_Parent : *object().parent(); }
  Vec2 ownSize() const override { return {420, 40}; }
};
