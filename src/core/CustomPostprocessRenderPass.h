#pragma once
#include "engine/Precompiled.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"

// An effect over the whole picture of the world, such as grey or a blur at its sides. T is the component of the scene
// that says whether and how: Setup(), IsActive(), Render(Painter&). It is `Listed`: scenes are too large to be looked
// through in each frame.
template <class T>
class CustomPostprocessRenderPass {
 public:
  explicit CustomPostprocessRenderPass(std::string renderTag) : RenderTag(std::move(renderTag)) {}
  const std::string RenderTag;
  Ref<T> Component;  // of this frame

  void Execute(Painter& painter, bool postProcessing = true) {
    if (!postProcessing) return;
    const auto& all = Listed<T>::all();
    Component = all.empty() ? nullptr : all.front();
    if (!Component) return;
    Component->Setup();
    if (Component->IsActive()) Component->Render(painter);
  }
};
