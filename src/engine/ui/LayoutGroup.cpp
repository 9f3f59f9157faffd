#include "engine/ui/LayoutGroup.h"

#include "engine/ui/Control.h"

namespace {
int depth(const SceneObject& object) {
  int steps = 0;
  for (const SceneObject* o = object.parent(); o; o = o->parent()) ++steps;
  return steps;
}
}  // namespace

void LayoutGroup::onCopied(const Component& original) {
  static_cast<LayoutRules&>(*this) = static_cast<const LayoutGroup&>(original);
}
void TextFitter::onCopied(const Component& original) {
  const auto& other = static_cast<const TextFitter&>(original);
  width = other.width;
  height = other.height;
  widest = other.widest;
}

void TextFitter::fit() {
  const Control* control = object().control;
  if (!control) return;
  const float room = widest > 0 ? widest : width ? 0 : object().width();
  const TextSize needed = measureText(control->text, control->style, room);
  const Vec2 size = object().size();
  object().setSize({width ? std::ceil(needed.width) : size.x, height ? std::ceil(needed.height) : size.y});
}

namespace {
struct Line {
  std::vector<SceneObject*> children;  // from the left
  float width = 0, height = 0;
};

class Arrangement {
 public:
  Arrangement(SceneObject& object, const LayoutRules& rules) : object_(object), rules_(rules) {
    room_ = object.size() - Vec2{rules.left + rules.right, rules.top + rules.bottom};
    for (auto& child : object.children())
      if (child->activeSelf() && child->onCanvas && !child->dying() && child->tag != LayoutGroup::overlay) add(*child);
  }

  Vec2 needed() const {
    Vec2 size;
    for (const Line& line : lines_) size = {std::max(size.x, line.width), size.y + line.height};
    if (!lines_.empty()) size.y += rules_.spacing.y * float(lines_.size() - 1);
    return size;
  }

  void place() const {
    const Vec2 spare = object_.size() - Vec2{rules_.left + rules_.right, rules_.top + rules_.bottom};
    float y = rules_.top + (spare.y - needed().y) * (1 - rules_.align.y);
    for (const Line& line : lines_) {
      float x = rules_.left + (spare.x - line.width) * rules_.align.x;
      for (SceneObject* child : line.children) {
        const Vec2 size = child->size(), taken = size * child->localScale.xy();
        const float lower = (line.height - taken.y) * (rules_.kind == Kind::Flow ? 0.5f : 1 - rules_.align.y);
        Placement& p = child->placement;
        p.anchorMin = p.anchorMax = {0, 1};
        p.size = size;
        p.position = {x + taken.x * p.pivot.x, -(y + lower) - taken.y * (1 - p.pivot.y)};
        x += taken.x + rules_.spacing.x;
      }
      y += line.height + rules_.spacing.y;
    }
  }

 private:
  using Kind = LayoutRules::Kind;

  void add(SceneObject& child) {
    if (rules_.kind == Kind::Grid) child.setSize(rules_.cell);
    if (rules_.stretchAcross && rules_.kind == Kind::Vertical) child.setSize({room_.x, child.height()});
    if (rules_.stretchAcross && rules_.kind == Kind::Horizontal) child.setSize({child.width(), room_.y});
    const Vec2 size = child.size() * child.localScale.xy();
    if (lines_.empty() || beginsLine(size.x)) lines_.emplace_back();
    Line& line = lines_.back();
    line.width += size.x + (line.children.empty() ? 0 : rules_.spacing.x);
    line.height = std::max(line.height, size.y);
    line.children.push_back(&child);
  }

  bool beginsLine(float width) const {
    const Line& last = lines_.back();
    switch (rules_.kind) {
      case Kind::Vertical: return true;
      case Kind::Horizontal: return false;
      case Kind::Grid: return int(last.children.size()) >= columns();
      case Kind::Flow: break;
    }
    const float broad = room_.x * 0.6f;  // what is broader has a line of its own
    const bool alone = width > broad || (last.children.size() == 1 && last.width > broad);
    return alone || last.width + rules_.spacing.x + width > room_.x + 0.5f;
  }
  int columns() const {
    if (rules_.columns > 0) return rules_.columns;
    return std::max(1, int((room_.x + rules_.spacing.x + 0.5f) / (rules_.cell.x + rules_.spacing.x)));
  }

  SceneObject& object_;
  const LayoutRules& rules_;
  Vec2 room_;
  std::vector<Line> lines_;  // from the top
};
}  // namespace

void LayoutGroup::rebuild() {
  const Arrangement arrangement(object(), *this);
  const Vec2 own = object().size(), needed = arrangement.needed();
  if (fitWidth || fitHeight)
    object().setSize({fitWidth ? needed.x + left + right : own.x, fitHeight ? needed.y + top + bottom : own.y});
  arrangement.place();
}

void LayoutGroup::settleAll() {
  for (TextFitter* fitter : Listed<TextFitter>::all())
    if (fitter->enabledInScene()) fitter->fit();
  std::vector<std::pair<int, LayoutGroup*>> groups;
  for (LayoutGroup* group : Listed<LayoutGroup>::all())
    if (group->enabledInScene()) groups.emplace_back(-depth(group->object()), group);
  std::stable_sort(groups.begin(), groups.end(), [](auto& a, auto& b) { return a.first < b.first; });
  for (auto& [order, group] : groups) group->rebuild();
}

void rebuildLayout(SceneObject& object) {
  for (auto& child : object.children()) rebuildLayout(*child);
  if (auto fitter = object.get<TextFitter>()) fitter->fit();
  if (auto group = object.get<LayoutGroup>()) group->rebuild();
}
