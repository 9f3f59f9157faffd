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

void LayoutGroup::rebuild() {
  std::vector<SceneObject*> shown;
  for (auto& child : object().children())
    if (child->activeSelf() && child->onCanvas && !child->dying() && child->tag != overlay) shown.push_back(child.get());
  const Vec2 own = object().size(), room{own.x - left - right, own.y - top - bottom};

  // Lines from the top, each with its children from the left.
  struct Line {
    std::vector<SceneObject*> children;
    float width = 0, height = 0;
  };
  std::vector<Line> lines;
  const int perLine = kind != Kind::Grid ? 0 : columns > 0 ? columns : std::max(1, int((room.x + spacing.x + 0.5f) / (cell.x + spacing.x)));
  for (SceneObject* child : shown) {
    if (kind == Kind::Grid) child->setSize(cell);
    if (stretchAcross && kind == Kind::Vertical) child->setSize({room.x, child->height()});
    if (stretchAcross && kind == Kind::Horizontal) child->setSize({child->width(), room.y});
    const Vec2 size = child->size() * child->localScale.xy();
    // In a flow, what is broader than this has a line of its own.
    const float broad = room.x * 0.6f;
    const bool alone = !lines.empty() && (size.x > broad || (lines.back().children.size() == 1 && lines.back().width > broad));
    const bool full = !lines.empty() && (kind == Kind::Vertical || (kind == Kind::Grid && int(lines.back().children.size()) >= perLine) ||
                                         (kind == Kind::Flow && (alone || lines.back().width + spacing.x + size.x > room.x + 0.5f)));
    if (lines.empty() || full) lines.emplace_back();
    Line& line = lines.back();
    line.width += size.x + (line.children.empty() ? 0 : spacing.x);
    line.height = std::max(line.height, size.y);
    line.children.push_back(child);
  }
  Vec2 needed;
  for (const Line& line : lines) {
    needed.x = std::max(needed.x, line.width);
    needed.y += line.height + (&line == &lines.front() ? 0 : spacing.y);
  }
  if (fitWidth || fitHeight)
    object().setSize({fitWidth ? needed.x + left + right : own.x, fitHeight ? needed.y + top + bottom : own.y});

  const Vec2 size = object().size();
  float y = top + (size.y - top - bottom - needed.y) * (1 - align.y);
  for (const Line& line : lines) {
    float x = left + (size.x - left - right - line.width) * align.x;
    for (SceneObject* child : line.children) {
      const Vec2 taken = child->size() * child->localScale.xy();
      Placement& p = child->placement;
      const Vec2 childSize = child->size();
      p.anchorMin = p.anchorMax = {0, 1};
      p.size = childSize;
      p.position = {x + taken.x * p.pivot.x, -(y + (line.height - taken.y) * (kind == Kind::Flow ? 0.5f : 1 - align.y)) - taken.y * (1 - p.pivot.y)};
      x += taken.x + spacing.x;
    }
    y += line.height + spacing.y;
  }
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
