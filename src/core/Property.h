#pragma once

// A value of the player's that is kept elsewhere, or whose change is shown at once. Read and written as any other.
template <class T>
class Property {
 public:
  constexpr Property(T (*get)(), void (*set)(T)) : get_(get), set_(set) {}
  Property(const Property&) = delete;

  operator T() const { return get_(); }
  const Property& operator=(T value) const {
    set_(value);
    return *this;
  }
  const Property& operator=(const Property& other) const { return *this = T(other); }

 private:
  T (*get_)();
  void (*set_)(T);
};
