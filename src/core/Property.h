#pragma once
#include "engine/base/Failure.h"

// A value of the player's that is kept elsewhere, or whose change is shown at once. Read and written as any other.
template <class T>
class Property {
 public:
  constexpr explicit Property(T (*get)(), void (*set)(T) = nullptr)
      : get_(get), set_(set) {}  // without `set`: read only
  Property(const Property&) = delete;

  operator T() const { return get_(); }
  const Property& operator=(T value) const {
    if (!set_) throw Failure("this value follows from others");
    set_(value);
    return *this;
  }
  const Property& operator=(const Property& other) const { return *this = T(other); }
  const Property& operator+=(T more) const { return *this = T(get_() + more); }
  const Property& operator-=(T less) const { return *this = T(get_() - less); }

 private:
  T (*get_)();
  void (*set_)(T);
};
