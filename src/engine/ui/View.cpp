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

void View::onAttached() {
  SceneObject& root = object();
  root.onCanvas = true;
  bool placed = !root.children().empty() || Layouts::build(layoutName(), root);
  if (!placed) Layouts::automatic(*this);
  for (const Declared& declared : declared_) {
    Ref<SceneObject> node = root.descendant(declared.name);
    const bool found = placed && node;
    if (!node) {
      static auto* told = new std::set<std::string>;
      if (told->insert(layoutName() + "/" + declared.name).second) Log::log("the layout of {} has no {}", layoutName(), declared.name);
      node = SceneObject::create(declared.name, &root);
      node->hide();
    }
    declared.bind(*node, found);
  }
  onBuilt();
}

bool View::hasOperation(std::string_view operation) const {
  return std::any_of(operations_.begin(), operations_.end(), [&](const Operation& one) { return one.name == operation; });
}

bool View::call(std::string_view operation, ClickArg argument) {
  // A class's own operation stands after that of its base.
  const auto one = std::find_if(operations_.rbegin(), operations_.rend(), [&](const Operation& o) { return o.name == operation; });
  if (one == operations_.rend()) return false;
  const auto call = one->call;
  call(argument);
  return true;
}
