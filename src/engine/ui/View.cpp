#include "engine/ui/View.h"

#include <set>

#include "engine/ui/Layouts.h"

std::string View::layoutName() const { return readableTypeName(typeid(*this)); }

View::Operations::Operations(View* owner, int count, std::vector<Operation> operations) {
  for (Operation& operation : operations) {
    operation.count = count;
    owner->operations_.push_back(std::move(operation));
  }
}

namespace {
SceneObject& standIn(const std::string& view, const View::Declared& widget, SceneObject& root) {
  static auto* told = new std::set<std::string>;
  if (!widget.optional && told->insert(view + "/" + widget.name).second)
    Log::log("the layout of {} has no {}", view, widget.name);
  SceneObject& node = SceneObject::create(widget.name, &root);
  node.hide();
  return node;
}
}  // namespace

void View::onAttached() {
  SceneObject& root = object();
  root.onCanvas = true;
  const bool placed = !root.children().empty() || Layouts::build(layoutName(), root);
  if (!placed) Layouts::automatic(*this);
  // All are found before the first is bound: the views inside bring widgets of their own that may have the same names.
  std::vector<Ref<SceneObject>> nodes;
  for (const Declared& declared : declared_) nodes.push_back(root.descendant(declared.name));
  for (size_t i = 0; i < declared_.size(); ++i)
    declared_[i].bind(nodes[i] ? *nodes[i] : standIn(layoutName(), declared_[i], root), placed && nodes[i]);
  declared_ = std::vector<Declared>();  // the next view's take their room
  onBuilt();
}

bool View::hasOperation(std::string_view operation) const {
  return std::any_of(operations_.begin(), operations_.end(),
                     [&](const Operation& one) { return one.name == operation; });
}

bool View::call(std::string_view operation, ClickArg argument) {
  // A class's own operation stands after that of its base.
  const auto one =
      std::find_if(operations_.rbegin(), operations_.rend(), [&](const Operation& o) { return o.name == operation; });
  if (one == operations_.rend()) return false;
  const auto call = one->call;
  call(argument);
  return true;
}
