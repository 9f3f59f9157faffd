#pragma once
#include <cstddef>
#include <string>
#include <typeinfo>
#include <utility>

#include "engine/base/Failure.h"

std::string readableTypeName(const std::type_info& type);

// Base of everything that a Ref may outlive.
class Tracked {
 public:
  Tracked() = default;
  Tracked(const Tracked&) = delete;
  Tracked& operator=(const Tracked&) = delete;

 protected:
  ~Tracked() {
    if (!life_) return;
    life_->alive = false;
    release(life_);
  }

 private:
  template <class>
  friend class Ref;
  struct Life {
    bool alive = true;
    int holders = 1;
  };
  static void release(Life* life) {
    if (--life->holders == 0) delete life;
  }
  Life* life() const { return life_ ? life_ : life_ = new Life; }
  mutable Life* life_ = nullptr;
};

// A reference to a scene object, a component or a widget that may be gone: then it reads as none, and using it
// throws, which costs the running call and not the program. Main thread only.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : target_(target), life_(target ? static_cast<const Tracked*>(target)->life() : nullptr) { hold(); }
  Ref(T& target) : Ref(&target) {}
  Ref(const Ref& other) : target_(other.target_), life_(other.life_) { hold(); }
  Ref(Ref&& other) noexcept
      : target_(std::exchange(other.target_, nullptr)), life_(std::exchange(other.life_, nullptr)) {}
  template <class Derived>
  requires(!std::is_same_v<Derived, T> && std::is_convertible_v<Derived*, T*>) Ref(const Ref<Derived>& other)
      : Ref(static_cast<T*>(other.get())) {}
  ~Ref() {
    if (life_) Tracked::release(life_);
  }
  Ref& operator=(Ref other) noexcept {
    std::swap(target_, other.target_);
    std::swap(life_, other.life_);
    return *this;
  }

  T* get() const { return life_ && life_->alive ? target_ : nullptr; }
  explicit operator bool() const { return get() != nullptr; }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (T* target = get()) return *target;
    throw Failure("nothing there: a reference to " + readableTypeName(typeid(T)) + " is empty");
  }
  bool operator==(const Ref& other) const { return get() == other.get(); }
  bool operator==(const T* other) const { return get() == other; }
  bool operator==(std::nullptr_t) const { return !get(); }

 private:
  void hold() {
    if (life_) ++life_->holders;
  }
  T* target_ = nullptr;
  Tracked::Life* life_ = nullptr;
};
