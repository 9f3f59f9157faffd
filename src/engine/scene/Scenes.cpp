#include "engine/scene/Scenes.h"

#include <algorithm>
#include <set>

namespace {
struct World {
  std::vector<std::unique_ptr<SceneObject>> roots;
  std::map<std::string, Scenes::Build, std::less<>> definitions;
  std::set<const SceneObject*> kept;
  std::vector<Ref<SceneObject>> dying;
  std::string active;
  std::string wanted;
  Later<bool> loading;
  bool building = false;
};
World& world() {
  static auto* one = new World;
  return *one;
}
}  // namespace

const std::vector<std::unique_ptr<SceneObject>>& Scenes::roots() { return world().roots; }
const std::string& Scenes::active() { return world().active; }
void Scenes::define(std::string name, Build build) { world().definitions[std::move(name)] = std::move(build); }
void Scenes::keep(SceneObject& root) { world().kept.insert(&root); }

void Scenes::enter(std::unique_ptr<SceneObject> root) {
  SceneObject& object = *root;
  world().roots.push_back(std::move(root));
  if (!world().building) object.setInScene(object.activeSelf_);
}

Later<bool> Scenes::load(std::string_view name) {
  Later<bool> result;
  if (!world().definitions.count(name)) {
    Log::error("there is no scene \"{}\"", name);
    result.finish(false);
    return result;
  }
  world().wanted = name;
  return world().loading = result;
}

void Scenes::frame() {
  if (world().wanted.empty()) return;
  const Later<bool> result = world().loading;
  loadNow(std::exchange(world().wanted, {}));
  result.finish(true);
}

void Scenes::loadNow(std::string_view name) {
  auto definition = world().definitions.find(name);
  if (definition == world().definitions.end()) return Log::error("there is no scene \"{}\"", name);
  for (auto& root : world().roots)
    if (!world().kept.count(root.get())) root->destroy();
  destroyDying();
  world().active = name;
  const size_t first = world().roots.size();
  world().building = true;
  guarded("building the scene " + world().active, definition->second);
  world().building = false;
  std::vector<Ref<SceneObject>> fresh;
  for (size_t i = first; i < world().roots.size(); ++i) fresh.emplace_back(world().roots[i].get());
  for (auto& root : fresh)
    if (root) root->setInScene(root->activeSelf_);
}

Ref<SceneObject> Scenes::find(std::string_view name) {
  std::function<SceneObject*(SceneObject&)> look = [&](SceneObject& object) -> SceneObject* {
    if (!object.activeInScene()) return nullptr;
    if (object.name == name) return &object;
    for (auto& child : object.children())
      if (SceneObject* found = look(*child)) return found;
    return nullptr;
  };
  for (auto& root : roots())
    if (SceneObject* found = look(*root)) return found;
  return {};
}

void SceneObject::destroy() {
  if (std::exchange(dying_, true)) return;
  world().dying.emplace_back(this);
}

void SceneObject::tellDestroyed() {
  for (auto& child : children_) child->tellDestroyed();
  for (auto& component : components_) guarded("destroying " + name, [&] { component->onDestroyed(); });
}

void Scenes::destroyDying() {
  // What the farewells destroy goes in the same sweep.
  while (!world().dying.empty()) {
    auto dying = std::exchange(world().dying, {});
    for (auto& object : dying) {
      if (!object) continue;  // went with its parent
      object->setInScene(false);
      object->tellDestroyed();
      world().kept.erase(object.get());
      auto last = object->leaveParent();
    }
  }
}

void Scenes::clear() {
  for (auto& root : world().roots) root->destroy();
  destroyDying();
  world().kept.clear();
  world().active.clear();
  world().wanted.clear();
}

namespace {
std::vector<std::string>& layerNames() {
  static auto* names = new std::vector<std::string>{"Default"};
  return *names;
}
}  // namespace
void Layers::define(std::vector<std::string> names) { layerNames() = std::move(names); }
int Layers::number(std::string_view name) {
  auto at = std::find(layerNames().begin(), layerNames().end(), name);
  return at == layerNames().end() ? -1 : int(at - layerNames().begin());
}
