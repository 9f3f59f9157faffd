#include "world/effects/GOPoolManager.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"

SceneObject* GOPoolManager::OutPool(std::string_view name, Vec3 position, Vec3 eulerAngles, SceneObject* parentGO,
                                    bool bCreate) {
  if (name.empty()) return nullptr;
  Ref<SceneObject> found;
  std::vector<Idle>& idle = poolDic[std::string(name)];
  while (!found && !idle.empty()) {
    found = idle.back().pooledObject;
    idle.pop_back();
    if (!found) Log::error("풀에서 꺼냈더니 Null이다.");  // somebody has destroyed it meanwhile
  }
  if (found)
    found->setParent(parentGO, false);
  else
    found = bCreate ? make(name, parentGO) : nullptr;
  if (!found) return nullptr;
  found->localScale = {1, 1, 1};
  found->setRotation(Quat::euler(eulerAngles));
  found->setPosition(position);
  out_.push_back(found);
  found->show();
  return found.get();
}

SceneObject* GOPoolManager::make(std::string_view name, SceneObject* parent) {
  SceneObject& fresh = SceneObject::create(std::string(name), &object());
  fresh.hide();
  if (!build || !build(name, fresh)) {
    fresh.destroy();
    return nullptr;
  }
  fresh.setParent(parent, false);
  return &fresh;
}

void GOPoolManager::Pool(SceneObject& go) {
  const auto its = std::find(out_.begin(), out_.end(), &go);
  if (its == out_.end()) return;  // it waits already
  *its = out_.back();
  out_.pop_back();
  go.hide();
  go.setParent(&object(), false);
  poolDic[go.name].push_back({go, Clock::gameTime() + double(_destroyTime)});
}

void GOPoolManager::Refresh() {
  for (auto& [name, idle] : poolDic) {
    size_t old = 0;
    for (; old < idle.size() && idle[old].destroyTime < Clock::gameTime(); ++old)
      if (idle[old].pooledObject) idle[old].pooledObject->destroy();
    idle.erase(idle.begin(), idle.begin() + std::ptrdiff_t(old));
  }
}

size_t GOPoolManager::LiveCount() {
  std::erase(out_, nullptr);
  return out_.size();
}

void GOPoolManager::onEnabled() {
  const float interval = 60 + Random::between(-5.0f, 5.0f);  // not all pools in one frame
  cancelCalls("Refresh");
  callEvery("Refresh", interval, interval, [this] { Refresh(); });
}
