#include "engine/scene/Scenes.h"

#include <algorithm>
#include <set>

namespace {
struct World {
  std::vector<std::unique_ptr<SceneObject>> roots;
  std::map<std::string, Scenes::Build, std::less<>> definitions;
  std::set<const SceneObject*> kept;
  std::vector<Ref<SceneObject>> dying;
  std::vector<std::pair<Ref<SceneObject>, std::unique_ptr<Component>>> removed;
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

std::vector<std::unique_ptr<SceneObject>>& Scenes::ownRoots() { return world().roots; }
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

namespace {
SceneObject* findShown(const std::vector<std::unique_ptr<SceneObject>>& objects, std::string_view name) {
  for (auto& object : objects) {
    if (!object->activeInScene()) continue;
    if (object->name == name) return object.get();
    if (SceneObject* found = findShown(object->children(), name)) return found;
  }
  return nullptr;
}
}  // namespace
Ref<SceneObject> Scenes::find(std::string_view name) { return findShown(roots(), name); }

void SceneObject::destroy() {
  if (std::exchange(dying_, true)) return;
  world().dying.emplace_back(this);
}

void SceneObject::tellDestroyed() {
  if (std::exchange(toldDestroyed_, true)) return;
  // A farewell may bring others here, move them or take them away: all who are left are told.
  const auto told = [](auto& child) { return child->toldDestroyed_; };
  while (!std::ranges::all_of(children_, told))
    for (size_t i = 0; i < children_.size(); ++i) children_[i]->tellDestroyed();
  for (size_t i = 0; i < components_.size(); ++i)
    guarded([&] { return "destroying " + name; }, [&] { components_[i]->onDestroyed(); });
}

void Scenes::removeLater(SceneObject& owner, std::unique_ptr<Component> component) {
  world().removed.emplace_back(owner, std::move(component));
}

void Scenes::destroyDying() {
  // What the farewells destroy goes in the same sweep.
  while (!world().dying.empty() || !world().removed.empty()) {
    const auto removed = std::exchange(world().removed, {});
    for (auto& [owner, component] : removed)
      if (owner) guarded("removing from " + owner->name, [&, &component = component] { component->onDestroyed(); });
    std::vector<std::unique_ptr<SceneObject>> last;
    for (auto& object : std::exchange(world().dying, {})) {
      if (!object || object->toldDestroyed_) continue;  // goes with its parent
      object->setInScene(false);
      object->tellDestroyed();
      world().kept.erase(object.get());
      last.push_back(object->leaveParent());
    }
    last.clear();
    FrameCalls::tidy();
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
uint32_t Layers::mask(std::initializer_list<std::string_view> names) {
  uint32_t bits = 0;
  for (std::string_view name : names)
    if (const int layer = number(name); layer >= 0 && layer < 32) bits |= 1u << layer;
  return bits;
}
