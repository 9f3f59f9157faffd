#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/SceneObject.h"

// Scenes are built in code:
//   SCENE("Map_Scene_Game") { SceneObject::create("MapContainer").add<MapContainer>(); }
// All objects of a scene are built before the first "created" runs, so each finds the others by name.
class Scenes {
 public:
  using Build = std::function<void()>;
  static void define(std::string name, Build build);

  // Replaces the scene in the next frame. None when there is no such scene. The result is true when it stands.
  static Later<bool> load(std::string_view name);
  static void loadNow(std::string_view name);  // not from inside a component's or a routine's call
  static const std::string& active();
  static void keep(SceneObject& root);  // survives scene changes

  static Ref<SceneObject> find(std::string_view name);  // by name, among those shown
  template <class T>
  static Ref<T> findComponent() {  // the first of its type, hidden ones too
    for (auto& root : roots())
      if (Ref<T> found = root->getBelow<T>()) return found;
    return {};
  }
  template <class T>
  static std::vector<T*> all(bool hiddenToo = true) {
    std::vector<T*> found;
    for (auto& root : roots()) {
      auto below = root->allBelow<T>(hiddenToo);
      found.insert(found.end(), below.begin(), below.end());
    }
    return found;
  }
  static const std::vector<std::unique_ptr<SceneObject>>& roots();

  static void frame();         // a load that was asked for
  static void destroyDying();  // at the end of the frame
  static void clear();         // everything goes: the program ends, or a test begins

 private:
  friend class SceneObject;
  static std::vector<std::unique_ptr<SceneObject>>& ownRoots();
  static void enter(std::unique_ptr<SceneObject> root);
  static void removeLater(SceneObject& owner, std::unique_ptr<Component> component);
};

struct SceneDefinition {
  SceneDefinition(const char* name, Scenes::Build build) { Scenes::define(name, std::move(build)); }
};
#define SCENE_JOIN2(a, b) a##b
#define SCENE_JOIN(a, b) SCENE_JOIN2(a, b)
#define SCENE(name)                                                                                 \
  static void SCENE_JOIN(buildScene, __LINE__)();                                                   \
  static const SceneDefinition SCENE_JOIN(scene, __LINE__){name, SCENE_JOIN(buildScene, __LINE__)}; \
  static void SCENE_JOIN(buildScene, __LINE__)()

// Layers by name; -1 when there is none of that name.
namespace Layers {
void define(std::vector<std::string> names);
int number(std::string_view name);
uint32_t mask(std::initializer_list<std::string_view> names);  // one bit for each that there is
inline bool contains(uint32_t mask, int layer) { return layer >= 0 && layer < 32 && (mask >> layer & 1); }
}  // namespace Layers
