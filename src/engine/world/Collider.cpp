#include "engine/world/Collider.h"

#include "engine/base/Lists.h"

namespace {
bool counts(const Component& one, uint32_t layers) {
  return one.enabledInScene() && Layers::contains(layers, one.object().layer);
}

// Where the ray enters the capsule; below 0: nowhere.
float enters(const Ray& ray, Vec3 low, Vec3 high, float radius) {
  // Against a sphere at each of some places along the axis: bodies are short, and taps are coarser than the error.
  float nearest = -1;
  const int steps = std::max(1, int(std::ceil((high.y - low.y) / (radius * 0.5f))));
  for (int i = 0; i <= steps; ++i) {
    const Vec3 to = lerp(low, high, float(i) / float(steps)) - ray.from;
    const float along = dot(to, ray.direction), off = dot(to, to) - along * along;
    if (off > radius * radius) continue;
    const float at = along - std::sqrt(radius * radius - off);
    if (at >= 0 && (nearest < 0 || at < nearest)) nearest = at;
  }
  return nearest;
}

float meets(const Ray& ray, const Ground& ground, float farthest) {
  auto above = [&](float at) {
    const Vec3 p = ray.at(at);
    return p.y - ground.height(p.x, p.z);
  };
  if (above(0) < 0) return -1;
  constexpr int strides = 256;
  for (int i = 1; i <= strides; ++i) {
    float from = farthest * float(i - 1) / strides, to = farthest * float(i) / strides;
    if (above(to) > 0) continue;
    for (int halves = 0; halves < 24; ++halves) {
      const float middle = (from + to) / 2;
      (above(middle) > 0 ? from : to) = middle;
    }
    return to;
  }
  return -1;
}
}  // namespace

std::vector<RayHit> castRay(const Ray& ray, float farthest, uint32_t layers) {
  std::vector<RayHit> hits;
  for (Collider* body : Listed<Collider>::all()) {
    if (!counts(*body, layers)) continue;
    const Vec3 middle = body->object().toWorld(body->center);
    const float half = std::max(body->height / 2 - body->radius, 0.0f);
    const float at = enters(ray, middle - Vec3{0, half, 0}, middle + Vec3{0, half, 0}, body->radius);
    if (at >= 0 && at <= farthest) hits.push_back({body->object(), ray.at(at), (ray.at(at) - middle).normalized(), at});
  }
  for (Ground* ground : Listed<Ground>::all()) {
    if (!counts(*ground, layers)) continue;
    const float at = meets(ray, *ground, farthest);
    if (at >= 0) hits.push_back({ground->object(), ray.at(at), {0, 1, 0}, at});
  }
  std::stable_sort(hits.begin(), hits.end(), [](const RayHit& a, const RayHit& b) { return a.distance < b.distance; });
  return hits;
}

float groundHeight(float x, float z, float otherwise) {
  for (Ground* ground : Listed<Ground>::all())
    if (counts(*ground, ~0u)) return ground->height(x, z);
  return otherwise;
}

Rect Area2D::bounds() const {
  const Vec3 scale = object().scale();
  const Vec3 at = object().toWorld(onGround ? Vec3{center.x, 0, center.y} : Vec3(center));
  const Vec2 whole{size.x * std::fabs(scale.x), size.y * std::fabs(onGround ? scale.z : scale.y)};
  return {at.x - whole.x / 2, (onGround ? at.z : at.y) - whole.y / 2, whole.x, whole.y};
}
void Area2D::onFixedStep() {
  if (!entered && !left) return;
  const Rect own = bounds();
  auto touches = [&](Area2D& other) {
    return other.enabledInScene() && other.onGround == onGround && own.overlaps(other.bounds());
  };
  const auto before = inside_;
  for (auto& other : before) {
    if (other && touches(*other)) continue;
    std::erase(inside_, other);
    if (other && left) left(*other);
  }
  const auto others = Listed<Area2D>::all();
  for (Area2D* other : others) {
    if (other == this || !touches(*other) || holds(inside_, Ref<Area2D>(other))) continue;
    inside_.push_back(other);
    if (entered) entered(*other);
  }
}
void Area2D::onDisabled() { inside_.clear(); }

void Collider::onCopied(const Component& original) {
  const auto& other = static_cast<const Collider&>(original);
  center = other.center;
  radius = other.radius;
  height = other.height;
}
void Ground::onCopied(const Component& original) { height = static_cast<const Ground&>(original).height; }
void Area2D::onCopied(const Component& original) {
  const auto& other = static_cast<const Area2D&>(original);
  center = other.center;
  size = other.size;
  onGround = other.onGround;
}
