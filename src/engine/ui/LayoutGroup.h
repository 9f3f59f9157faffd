#pragma once
#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"

struct LayoutRules {
  enum class Kind { Vertical, Horizontal, Grid, Flow } kind = Kind::Vertical;
  Vec2 spacing{8, 8};
  float left = 0, right = 0, top = 0, bottom = 0;
  Vec2 cell{100, 100};         // Grid
  int columns = 0;             // Grid; 0: as many as fit
  Vec2 align{0, 1};            // of the children in spare room: 0 left and bottom, 1 right and top
  bool stretchAcross = false;  // a column's children become as wide as it, a row's as high
  bool fitWidth = false, fitHeight = false;
  void padding(float all) { left = right = top = bottom = all; }
};

// Places its shown children in a row, a column, a grid or lines that break, and can grow or shrink to fit them.
class LayoutGroup : public Component, public LayoutRules, public Listed<LayoutGroup> {
 public:
  static constexpr std::string_view overlay =
      "Overlay";  // a child with this tag lies over the others, out of the order

  void rebuild();           // at once; innermost groups first
  static void settleAll();  // the frame loop

  void onCopied(const Component& original) override;
};

// A label whose rectangle follows its text.
class TextFitter : public Component, public Listed<TextFitter> {
 public:
  bool width = true, height = false;
  float widest = 0;  // 0: no limit; beyond it the text breaks
  void fit();
  void onCopied(const Component& original) override;
};

void rebuildLayout(SceneObject& object);  // it and everything below, now
