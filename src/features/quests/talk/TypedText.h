#pragma once
#include "engine/scene/Routine.h"
#include "engine/ui/Widget.h"

// A text that types itself on a label, its colours marked as authors do (see UIManager::StringFormat).
class TypedText {
 public:
  TypedText(Widget& label, int marks) : label_(label), marks_(marks) {}
  void type(const std::string& text);  // from its first letter; at once where the label doesn't show
  bool complete();                     // the rest at once; false: it stood there already
  bool typing() const { return run_.running(); }
  void clear();

 private:
  Widget& label_;
  const int marks_;
  std::string text_;
  RoutineHandle run_;
};
