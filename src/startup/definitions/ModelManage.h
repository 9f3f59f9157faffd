#pragma once
#include "engine/scene/SceneObject.h"

enum class MODEL_TYPE { PC = 0, NPC = 1, PET = 2, HORSE = 3, ITEM = 4, FLAG = 5 };
enum class ModelPool { Figures, Horses, Items };

namespace models {
SceneObject* take(ModelPool pool, SceneObject& parent, const std::string& name);  // none: there is no such model
void giveBack(ModelPool pool, SceneObject& model);
}  // namespace models

// Models of characters, horses, flags and items, out of their pools and back.
struct ModelManage {
  Ref<SceneObject> GetModel(SceneObject& ParentTr, MODEL_TYPE Type, const std::string& ModelName) const;
  void PoolingModel(MODEL_TYPE Type, Ref<SceneObject> model) const;
};
namespace GameMain {
inline constexpr ModelManage _ModelManage;
}
