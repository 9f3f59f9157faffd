#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Each.h"
#include "engine/ui/Widget.h"

// What a layout, a button or a test hands to an operation.
struct ClickArg {
  int number = 0;
  std::string text;
  operator int() const { return number; }
  operator const std::string&() const { return text; }
  template <class Enum>
  requires std::is_enum_v<Enum>
  operator Enum() const { return Enum(number); }
};

// A component that owns a piece of the canvas. It names its widgets and its operations:
//   class UICon_Friend : public UICon {
//    public:
//     WIDGETS(Text_Count, Button_Guides)
//     CLICKS(ClickAdd, Close)  CLICKS_EACH(3, ClickMainTab)   // one button for each of 0, 1, 2
// The file assets/layouts/UICon_Friend.json places them. Without one they are laid out by themselves, each operation
// with a labelled button, so that every view can be opened, read and clicked.
class View : public Component {
 public:
  void onAttached() override;
  virtual void onBuilt() {}                             // all widgets are there; before the view was ever shown
  virtual std::string layoutName() const;               // the class's name, unless it has another
  virtual Vec2 ownSize() const { return {1200, 760}; }  // without a layout; zero: all of its parent

  // Calls an operation by its name; false when there is none.
  bool call(std::string_view operation, ClickArg argument = {});
  bool hasOperation(std::string_view operation) const;

  struct Operation {
    std::string name;
    std::function<void(ClickArg)> call;
    int count = 0;  // of buttons in a layout of its own; 0: one, without a number
  };
  struct Operations {
    Operations(View* owner, int count, std::vector<Operation> operations);
  };
  template <class Me, class F>
  static std::function<void(ClickArg)> bind(Me* me, F f) {
    if constexpr (std::is_invocable_v<F, Me*, ClickArg>)
      return [me, f](ClickArg argument) { f(me, std::move(argument)); };
    else
      return [me, f](ClickArg) { f(me); };
  }

  // For Widget, Child and Children: who wants a node, and what to do with it.
  struct Declared {
    std::string name;
    std::function<void(SceneObject& node, bool inLayout)> bind;
    bool isView = false;
    Vec2 size{};  // without a layout; zero: by the name's prefix
    // Without a layout and a size: lists share the room that is left, panels take all of it, as only one shows at a
    // time.
    enum Fill { No, Shares, Takes } fill = No;
    bool optional = false;  // layouts may leave it out
  };
  void declare(Declared declared) { declared_.push_back(std::move(declared)); }
  const std::vector<Declared>& declared() const { return declared_; }  // until it is built
  const std::vector<Operation>& operations() const { return operations_; }

 private:
  std::vector<Declared> declared_;
  std::vector<Operation> operations_;
};

// A view inside a view, on the node of its name: `Child<Control_Ring> Control_Ring{this, "Control_Ring"};`
template <class T>
class Child {
 public:
  Child(View* owner, const char* name, Vec2 size = {}) {
    constexpr bool panel = requires { T::fillsItsPlace; };
    owner->declare({name, [this](SceneObject& node, bool) { view_ = node.need<T>(); }, true, size,
                    panel ? View::Declared::Takes : View::Declared::No});
  }
  Child(const Child&) = delete;
  T* operator->() const { return &*view_; }
  T& operator*() const { return *view_; }
  T* get() const { return view_.get(); }

 private:
  Ref<T> view_;
};

// Several alike, on the nodes name0, name1, …
template <class T>
class Children {
 public:
  Children(View* owner, const char* name, int count, Vec2 size = {}) : views_(count) {
    for (int i = 0; i < count; ++i)
      owner->declare(
          {name + std::to_string(i), [this, i](SceneObject& node, bool) { views_[i] = node.need<T>(); }, true, size});
  }
  Children(const Children&) = delete;
  T& operator[](size_t i) const {
    if (i >= views_.size()) throw Failure("there is no such row");
    return *views_[i];
  }
  size_t size() const { return views_.size(); }
  auto begin() const { return views_.begin(); }
  auto end() const { return views_.end(); }

 private:
  std::vector<Ref<T>> views_;
};

#define VIEW_JOIN2(a, b) a##b
#define VIEW_JOIN(a, b) VIEW_JOIN2(a, b)

#define WIDGET_ONE(name) ::Widget name{this, #name};
#define WIDGETS(...) EACH(WIDGET_ONE, __VA_ARGS__)

#define CLICK_ONE(f) {#f, ::View::bind(this, [](auto* me, auto... a) -> decltype(me->f(a...)) { return me->f(a...); })},
#define CLICKS_EACH(count, ...) \
  ::View::Operations VIEW_JOIN(operations, __COUNTER__){this, count, {EACH(CLICK_ONE, __VA_ARGS__)}};
#define CLICKS(...) CLICKS_EACH(0, __VA_ARGS__)
