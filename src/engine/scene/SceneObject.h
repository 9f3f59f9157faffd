#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/scene/Component.h"

class Control;

// How a rectangle hangs in its parent's. Anchors are fractions of the parent; equal anchors keep the size, others
// stretch with the parent. y grows upwards.
struct Placement {
  Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
  Vec2 position;  // of the pivot, from its place between the anchors
  Vec2 size;      // beyond the distance of the anchors
};

// A thing of the scene: a place, children, and components that make it do something.
class SceneObject : public Tracked {
 public:
  // Without a parent it stands at the root of the scene. Shown at once.
  static SceneObject& create(std::string name, SceneObject* parent = nullptr);
  ~SceneObject();

  std::string name, tag;
  int layer = 0;
  bool onCanvas = false;       // has a rectangle; children inherit it
  Control* control = nullptr;  // what is seen of it there

  // --- shown and hidden
  bool activeSelf() const { return activeSelf_; }
  bool activeInScene() const { return activeInScene_; }  // it and all its parents
  void setActive(bool active);
  void show() { setActive(true); }
  void hide() { setActive(false); }
  void destroy();  // at the end of this frame; until then all goes on as before
  bool dying() const { return dying_; }

  // --- family
  SceneObject* parent() const { return parent_; }
  const std::vector<std::unique_ptr<SceneObject>>& children() const { return children_; }
  void setParent(SceneObject* parent, bool keepPlace = true);
  // The same once more, with all below. What its components make of it is theirs (see Component::onCopied); listeners
  // that code has added stay behind.
  SceneObject& copy(SceneObject* parent) const;
  SceneObject& copy() const { return copy(parent_); }
  int siblingIndex() const;  // drawing and layout order
  void setSiblingIndex(int index);
  void setFirstSibling() { setSiblingIndex(0); }
  void setLastSibling();
  Ref<SceneObject> child(std::string_view path) const;       // "HudCanvas/Text_Name": names step by step
  SceneObject& needChild(std::string_view path);             // steps that are missing are made, and hidden
  Ref<SceneObject> descendant(std::string_view name) const;  // anywhere below, nearest to the front first

  // --- components
  template <class T, class... Args>
  T& add(Args&&... args) {
    auto made = std::make_unique<T>(std::forward<Args>(args)...);
    T& component = *made;
    if constexpr (std::is_default_constructible_v<T>)
      component.addAnother_ = [](SceneObject& object) -> Component& { return object.add<T>(); };
    attach(std::move(made));
    FrameCalls::add(component);
    introduce(component);
    return component;
  }
  void remove(Component& component);  // at the end of this frame
  template <class T>
  Ref<T> get() const {
    if constexpr (std::is_same_v<T, Control>) return control;
    for (auto& component : components_)
      if (T* found = dynamic_cast<T*>(component.get())) return found;
    return {};
  }
  template <class T>
  T& need() {
    Ref<T> found = get<T>();
    return found ? *found : add<T>();
  }
  template <class T>
  Ref<T> getAbove() const {  // on it or the nearest parent that has one
    for (const SceneObject* o = this; o; o = o->parent_)
      if (Ref<T> found = o->get<T>()) return found;
    return {};
  }
  template <class T>
  std::vector<T*> allBelow(bool hiddenToo = true) const {  // on it and its descendants, in drawing order
    std::vector<T*> found;
    collect(found, hiddenToo);
    return found;
  }
  template <class T>
  Ref<T> getBelow(bool hiddenToo = true) const {
    auto found = allBelow<T>(hiddenToo);
    return found.empty() ? nullptr : found.front();
  }
  const std::vector<std::unique_ptr<Component>>& components() const { return components_; }

  // --- place in the world; on a canvas in pixels of the screen, from its lower left corner
  Vec3 localPosition() const;
  void setLocalPosition(Vec3 position);
  Quat localRotation;
  Vec3 localScale{1, 1, 1};
  Vec3 position() const;
  void setPosition(Vec3 position);
  Quat rotation() const;
  void setRotation(Quat rotation);
  Vec3 scale() const;  // of all parents together
  Vec3 toWorld(Vec3 local) const;
  Vec3 toLocal(Vec3 world) const;
  Vec3 forward() const { return rotation() * Vec3{0, 0, 1}; }
  Vec3 right() const { return rotation() * Vec3{1, 0, 0}; }
  void lookAt(Vec3 point) { setRotation(Quat::looking(point - position())); }

  // --- rectangle, for what hangs on a canvas; right at any time, also while hidden
  Placement placement;
  Vec2 size() const;
  void setSize(Vec2 size);  // whatever the anchors are
  float width() const { return size().x; }
  float height() const { return size().y; }
  Rect rect() const;        // about the pivot
  Rect screenRect() const;  // in pixels, from the lower left corner; a turned one's bounds
  Vec2 offsetMin() const;   // of the lower left corner from the lower left anchor
  Vec2 offsetMax() const;
  void setOffsets(Vec2 min, Vec2 max);
  void stretch(float margin = 0);  // over the whole parent

 private:
  friend class Component;
  friend class Scenes;

  explicit SceneObject(std::string name) : name(std::move(name)) {}
  void attach(std::unique_ptr<Component> component);
  void introduce(Component& component);
  void settle(Component& component);  // its running state follows the object's and its own flag
  void setInScene(bool inScene);
  void mark(bool inScene, std::vector<SceneObject*>& changed);
  std::vector<std::unique_ptr<SceneObject>>& siblings() const;  // itself among them
  std::unique_ptr<SceneObject> leaveParent();
  void tellDestroyed();
  Vec2 anchorPoint() const;  // where the pivot lies at position 0, from the parent's pivot
  template <class T>
  void collect(std::vector<T*>& found, bool hiddenToo) const {
    if (!hiddenToo && !activeInScene_) return;
    if constexpr (std::is_same_v<T, Control>) {
      if (control) found.push_back(control);
    } else {
      for (auto& component : components_)
        if (T* one = dynamic_cast<T*>(component.get())) found.push_back(one);
    }
    for (auto& child : children_) child->collect(found, hiddenToo);
  }

 public:  // for Routines
  void keepRoutine(RoutineRun& run) { routines_.push_back(&run); }
  void forgetRoutine(RoutineRun& run) { std::erase(routines_, &run); }
  RoutineRun* anyRoutine() const { return routines_.empty() ? nullptr : routines_.front(); }

 private:
  SceneObject* parent_ = nullptr;
  std::vector<std::unique_ptr<SceneObject>> children_;
  std::vector<std::unique_ptr<Component>> components_;
  std::vector<RoutineRun*> routines_;
  Vec3 localPosition_;
  bool activeSelf_ = true, activeInScene_ = false, dying_ = false, toldDestroyed_ = false;
};

template <class T>
Ref<T> Component::get() const {
  return object_->get<T>();
}
