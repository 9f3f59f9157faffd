#include "engine/scene/SceneObject.h"

#include <algorithm>

#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"

SceneObject& SceneObject::create(std::string name, SceneObject* parent) {
  std::unique_ptr<SceneObject> made(new SceneObject(std::move(name)));
  SceneObject& object = *made;
  if (!parent) {
    Scenes::enter(std::move(made));
    return object;
  }
  object.parent_ = parent;
  object.onCanvas = parent->onCanvas;
  object.layer = parent->layer;
  parent->children_.push_back(std::move(made));
  object.activeInScene_ = parent->activeInScene_;
  return object;
}

SceneObject::~SceneObject() {
  Routines::stopAll(*this);
  for (auto& component : components_) FrameCalls::remove(*component);
}

void SceneObject::attach(std::unique_ptr<Component> component) {
  component->object_ = this;
  components_.push_back(std::move(component));
}

void SceneObject::introduce(Component& component) {
  guarded([&] { return "adding to " + name; }, [&] { component.onAttached(); });
  settle(component);
}

void SceneObject::settle(Component& component) {
  if (activeInScene_ && !component.created_) {
    component.created_ = true;
    guarded([&] { return "created " + name; }, [&] { component.onCreated(); });
  }
  const bool running = activeInScene_ && component.enabled_ && component.created_;
  if (component.running_ == running) return;
  component.running_ = running;
  if (running && !component.started_) FrameCalls::willStart(component);
  guarded([&] { return (running ? "showing " : "hiding ") + name; },
          [&] { running ? component.onEnabled() : component.onDisabled(); });
}

void SceneObject::setActive(bool active) {
  if (activeSelf_ == active) return;
  activeSelf_ = active;
  setInScene(active && (!parent_ || parent_->activeInScene_));
}

void SceneObject::setInScene(bool inScene) {
  if (activeInScene_ == inScene) return;
  // All are marked before the first is called: a call finds the others as they will be. It may change them again, and
  // each is settled as it then stands.
  std::vector<SceneObject*> changed;
  mark(inScene, changed);
  for (SceneObject* object : changed)
    for (size_t i = 0; i < object->components_.size(); ++i) object->settle(*object->components_[i]);
}

void SceneObject::mark(bool inScene, std::vector<SceneObject*>& changed) {
  activeInScene_ = inScene;
  changed.push_back(this);
  if (!inScene && !routines_.empty()) Routines::stopAll(*this);
  for (auto& child : children_)
    if (child->activeInScene_ != (inScene && child->activeSelf_)) child->mark(inScene, changed);
}

void SceneObject::remove(Component& component) {
  component.setEnabled(false);
  FrameCalls::remove(component);
  auto at = std::find_if(components_.begin(), components_.end(), [&](auto& c) { return c.get() == &component; });
  if (at == components_.end()) return;
  Scenes::removeLater(*this, std::move(*at));  // it may be the one whose call is running
  components_.erase(at);
}

SceneObject& SceneObject::copy(SceneObject* parent) const {
  const size_t below = children_.size();  // the copy may become one of them
  SceneObject& made = create(name, parent);
  made.hide();  // until it is whole
  made.tag = tag;
  made.layer = layer;
  made.onCanvas = onCanvas;
  made.placement = placement;
  made.localPosition_ = localPosition_;
  made.localRotation = localRotation;
  made.localScale = localScale;
  for (size_t i = 0; i < below; ++i)
    if (!children_[i]->dying_) children_[i]->copy(&made);
  for (size_t i = 0; i < components_.size(); ++i) {
    const Component& original = *components_[i];
    if (!original.addAnother_) continue;
    Component& fresh = original.addAnother_(made);
    fresh.setEnabled(original.enabled());
    guarded([&] { return "copying " + name; }, [&] { fresh.onCopied(original); });
  }
  made.setActive(activeSelf_);
  return made;
}

// --- family

std::vector<std::unique_ptr<SceneObject>>& SceneObject::siblings() const {
  return parent_ ? parent_->children_ : Scenes::ownRoots();
}

std::unique_ptr<SceneObject> SceneObject::leaveParent() {
  auto& all = siblings();
  const int index = siblingIndex();
  if (index < 0) throw Failure("scene object \"" + name + "\" is not in the scene");
  std::unique_ptr<SceneObject> self = std::move(all[size_t(index)]);
  all.erase(all.begin() + index);
  parent_ = nullptr;
  return self;
}

namespace {
void enterCanvas(SceneObject& object) {
  if (object.onCanvas) return;
  const Vec2 place = object.localPosition().xy();
  object.onCanvas = true;
  object.placement.position = place;
  for (auto& child : object.children()) enterCanvas(*child);
}

bool belongsOnCanvas(const SceneObject& object) {
  return object.control || object.get<Canvas>() ||
         std::any_of(object.children().begin(), object.children().end(),
                     [](auto& one) { return belongsOnCanvas(*one); });
}
void leaveCanvas(SceneObject& object) {
  const Vec3 place = object.localPosition();
  for (auto& child : object.children()) leaveCanvas(*child);
  object.onCanvas = false;
  object.setLocalPosition(place);
}
}  // namespace

void SceneObject::setParent(SceneObject* parent, bool keepPlace) {
  for (SceneObject* o = parent; o; o = o->parent_)
    if (o == this) throw Failure("\"" + name + "\" can't hang below itself");
  if (parent == parent_) return;
  if (parent && parent->onCanvas) enterCanvas(*this);
  const Vec3 oldPosition = position(), oldScale = scale();
  const Quat oldRotation = rotation();
  // An effect that was shown in a window is seen in the world again. Controls only wait there for the next canvas.
  if (onCanvas && !(parent && parent->onCanvas) && !belongsOnCanvas(*this)) leaveCanvas(*this);
  std::unique_ptr<SceneObject> self = leaveParent();
  if (!parent) {
    Scenes::enter(std::move(self));
  } else {
    parent_ = parent;
    parent->children_.push_back(std::move(self));
  }
  if (keepPlace) {
    const Vec3 above = parent ? parent->scale() : Vec3{1, 1, 1};
    auto part = [](float whole, float by) { return by == 0 ? 0 : whole / by; };
    localScale = {part(oldScale.x, above.x), part(oldScale.y, above.y), part(oldScale.z, above.z)};
    setRotation(oldRotation);
    setPosition(oldPosition);
  }
  setInScene(activeSelf_ && (!parent_ || parent_->activeInScene_));
  if (parent && parent->toldDestroyed_) tellDestroyed();  // it goes with it
}

int SceneObject::siblingIndex() const {
  const auto& all = siblings();
  const auto at = std::find_if(all.begin(), all.end(), [&](auto& one) { return one.get() == this; });
  return at == all.end() ? -1 : int(at - all.begin());
}

void SceneObject::setSiblingIndex(int index) {
  auto& all = siblings();
  const int now = siblingIndex(), then = std::clamp(index, 0, int(all.size()) - 1);
  if (now < then) std::rotate(all.begin() + now, all.begin() + now + 1, all.begin() + then + 1);
  if (now > then) std::rotate(all.begin() + then, all.begin() + now, all.begin() + now + 1);
}
void SceneObject::setLastSibling() { setSiblingIndex(INT32_MAX); }

Ref<SceneObject> SceneObject::child(std::string_view path) const {
  const size_t slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  for (auto& one : children_) {
    if (one->name != first) continue;
    return slash == std::string_view::npos ? Ref<SceneObject>(one.get()) : one->child(path.substr(slash + 1));
  }
  return {};
}

SceneObject& SceneObject::needChild(std::string_view path) {
  const size_t slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  Ref<SceneObject> found = child(first);
  if (!found) {
    Log::log("{} has no {}", name, first);
    found = create(std::string(first), this);
    found->hide();
  }
  return slash == std::string_view::npos ? *found : found->needChild(path.substr(slash + 1));
}

Ref<SceneObject> SceneObject::descendant(std::string_view wanted) const {
  for (auto& one : children_)
    if (one->name == wanted) return one.get();
  for (auto& one : children_)
    if (auto found = one->descendant(wanted)) return found;
  return {};
}

// --- place

// Most stand upright, and the places of many are asked for in each frame.
static inline Vec3 turned(const Quat& by, Vec3 point) { return by == Quat{} ? point : by * point; }

Vec3 SceneObject::position() const { return parent_ ? parent_->toWorld(localPosition()) : localPosition(); }
void SceneObject::setPosition(Vec3 position) { setLocalPosition(parent_ ? parent_->toLocal(position) : position); }
Quat SceneObject::rotation() const { return parent_ ? parent_->rotation() * localRotation : localRotation; }
void SceneObject::setRotation(Quat rotation) {
  localRotation = parent_ ? parent_->rotation().inverse() * rotation : rotation;
}
Vec3 SceneObject::scale() const { return parent_ ? parent_->scale() * localScale : localScale; }
Vec3 SceneObject::toWorld(Vec3 local) const {
  const Vec3 here = turned(localRotation, local * localScale) + localPosition();
  return parent_ ? parent_->toWorld(here) : here;
}
Vec3 SceneObject::toLocal(Vec3 world) const {
  const Vec3 away = (parent_ ? parent_->toLocal(world) : world) - localPosition();
  const Vec3 upright = turned(localRotation.inverse(), away);
  auto part = [](float whole, float by) { return by == 0 ? 0 : whole / by; };
  return {part(upright.x, localScale.x), part(upright.y, localScale.y), part(upright.z, localScale.z)};
}

// --- rectangle

Vec2 SceneObject::anchorPoint() const {
  if (!parent_ || !parent_->onCanvas) return {};
  const Rect above = parent_->rect();
  const Vec2 between{lerp(placement.anchorMin.x, placement.anchorMax.x, placement.pivot.x),
                     lerp(placement.anchorMin.y, placement.anchorMax.y, placement.pivot.y)};
  return Vec2{above.x, above.y} + between * Vec2{above.width, above.height};
}
Vec3 SceneObject::localPosition() const {
  if (!onCanvas) return localPosition_;
  const Vec2 at = anchorPoint() + placement.position;
  return {at.x, at.y, localPosition_.z};
}
void SceneObject::setLocalPosition(Vec3 position) {
  localPosition_ = position;
  if (onCanvas) placement.position = position.xy() - anchorPoint();
}

Vec2 SceneObject::size() const {
  const Vec2 anchors = placement.anchorMax - placement.anchorMin;
  if (anchors == Vec2{} || !parent_ || !parent_->onCanvas) return placement.size;
  return placement.size + anchors * parent_->size();
}
void SceneObject::setSize(Vec2 size) { placement.size += size - this->size(); }
Rect SceneObject::rect() const {
  const Vec2 s = size();
  return {-s.x * placement.pivot.x, -s.y * placement.pivot.y, s.x, s.y};
}
Rect SceneObject::screenRect() const {
  const Rect r = rect();
  Vec3 corners[] = {Vec2{r.x, r.y}, Vec2{r.x + r.width, r.y}, Vec2{r.x, r.y + r.height},
                    Vec2{r.x + r.width, r.y + r.height}};
  for (const SceneObject* one = this; one; one = one->parent_) {
    const Vec3 at = one->localPosition();
    for (Vec3& corner : corners) corner = turned(one->localRotation, corner * one->localScale) + at;
  }
  Vec2 low{INFINITY, INFINITY}, high{-INFINITY, -INFINITY};
  for (const Vec3 p : corners) {
    low = {std::min(low.x, p.x), std::min(low.y, p.y)};
    high = {std::max(high.x, p.x), std::max(high.y, p.y)};
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}
Vec2 SceneObject::offsetMin() const { return placement.position - placement.size * placement.pivot; }
Vec2 SceneObject::offsetMax() const { return placement.position + placement.size * (Vec2{1, 1} - placement.pivot); }
void SceneObject::setOffsets(Vec2 min, Vec2 max) {
  placement.size = max - min;
  placement.position = min + placement.size * placement.pivot;
}
void SceneObject::stretch(float margin) {
  placement.anchorMin = {0, 0};
  placement.anchorMax = {1, 1};
  setOffsets({margin, margin}, {-margin, -margin});
}
