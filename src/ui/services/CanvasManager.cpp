#include "ui/services/CanvasManager.h"

#include "engine/world/Camera.h"
#include "ui/framework/UIManager.h"

namespace {
State<std::map<FieldId, Ref<SceneObject>>> dic_CanvasGroup = freshPerRun;
constexpr float drawnFor = 432;  // the height of screen for which name plates were drawn
}  // namespace

void CanvasManager::CanvasIn(FieldId unique) {
  const Ref<SceneObject> canvas = FieldCheck_Canvas(unique);
  if (!canvas) return;
  dic_CanvasGroup[unique] = canvas;
  const Ref<SceneObject> target = FieldCheck_Pos(unique), layer = UIManager::headUpLayer();
  if (!target || !layer) return;
  canvas->setParent(layer.get());
  canvas->localScale = {1, 1, 1};
  canvas->placement = {{0, 0}, {0, 0}, {0.5f, 0}, {}, {40, 40}};
  canvas->need<FollowCanvas>().SetTargetTr(target.get(), unique);
}
void CanvasManager::CanvasOut(FieldId unique) {
  auto at = dic_CanvasGroup.find(unique);
  if (at == dic_CanvasGroup.end()) return;
  const Ref<SceneObject> home = FieldCheck_Parent(unique);
  if (at->second && home)
    at->second->setParent(home.get());
  else if (at->second)
    at->second->destroy();  // its owner is gone already
  dic_CanvasGroup.erase(at);
}
bool CanvasManager::CanvasCheck(FieldId unique) { return dic_CanvasGroup.count(unique) != 0; }

void FollowCanvas::SetTargetTr(SceneObject* Target, FieldId ui32_unique) {
  tr_Target = Target;
  unique = ui32_unique;
  if (Target) place();
}
void FollowCanvas::place() {
  const Ref<SceneObject> layer = UIManager::headUpLayer();
  const Camera* camera = Camera::main();
  if (!layer || !camera) return;
  const Vec2 size = layer->size();
  const float scale = size.y / drawnFor;
  object().localScale = {scale, scale, scale};
  object().placement.position = camera->toViewport(tr_Target->position()) * size;
}
void FollowCanvas::onLateFrame() {
  if (!tr_Target)
    tr_Target = CanvasManager::FieldCheck_Pos(unique);  // a character that was built anew has another head
  if (tr_Target && (!go_Name || go_Name->activeInScene())) place();
}
