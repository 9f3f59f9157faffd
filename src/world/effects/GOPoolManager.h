#pragma once
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/scene/SceneObject.h"

// Things that come and go all the time, by their name. Those given back wait hidden for their next use, the last one
// first, and go when nobody has wanted them for a while.
class GOPoolManager : public Component {
 public:
  // Makes a fresh object into one of this name, before it is shown; false: no such thing is known.
  bool (*build)(std::string_view name, SceneObject& fresh) = nullptr;
  size_t MaxLive = 500;
  float _destroyTime = 300;  // seconds of waiting

  // None: nothing is known by this name. Without a parent it stands in the scene, and ends with it.
  SceneObject* OutPool(std::string_view name, Vec3 position, Vec3 eulerAngles, SceneObject* parentGO = nullptr,
                       bool bCreate = true);
  void Pool(SceneObject& go);  // under the name that it carries
  void Refresh();              // those that have waited too long go
  size_t LiveCount();          // what was destroyed with its owner counts no longer
  bool CheckLive() { return LiveCount() < MaxLive; }

  void onEnabled() override;

 private:
  struct Idle {
    Ref<SceneObject> pooledObject;
    double destroyTime = 0;
  };
  SceneObject* make(std::string_view name, SceneObject* parent);
  std::unordered_map<std::string, std::vector<Idle>> poolDic;
  std::vector<Ref<SceneObject>> out_;
};
