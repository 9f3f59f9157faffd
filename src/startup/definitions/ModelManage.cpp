#include "startup/definitions/ModelManage.h"

#include "startup/definitions/Packages.h"

namespace {
std::optional<ModelPool> poolOf(MODEL_TYPE type) {
  switch (type) {
    case MODEL_TYPE::PC:
    case MODEL_TYPE::NPC:
    case MODEL_TYPE::PET: return ModelPool::Figures;
    case MODEL_TYPE::HORSE:
    case MODEL_TYPE::FLAG: return ModelPool::Horses;
    case MODEL_TYPE::ITEM: return ModelPool::Items;
  }
  return {};
}
}  // namespace

Ref<SceneObject> ModelManage::GetModel(SceneObject& ParentTr, MODEL_TYPE Type, const std::string& ModelName) const {
  const auto pool = poolOf(Type);
  return pool && !withoutPackages() ? models::take(*pool, ParentTr, ModelName) : nullptr;
}

void ModelManage::PoolingModel(MODEL_TYPE Type, Ref<SceneObject> model) const {
  if (!model) return;
  if (withoutPackages()) return model->destroy();
  if (const auto pool = poolOf(Type)) models::giveBack(*pool, *model);
}
