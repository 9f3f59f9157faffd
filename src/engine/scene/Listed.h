#pragma once
#include <cstddef>
#include <vector>

// Base of what is looked at as a whole, often in every frame: `for (Camera* camera : Listed<Camera>::all())`, in the
// order of their making. Whoever calls game code on the way walks a copy.
template <class T>
class Listed {
 public:
  static const std::vector<T*>& all() {
    List& list = known();
    if (list.gaps) list.close();
    return list.ones;
  }
  Listed(const Listed&) = delete;
  Listed& operator=(const Listed&) = delete;

 protected:
  // The checker minds the cast of what is still in the making; only its address is taken.
  __attribute__((no_sanitize("vptr"))) Listed() : place_(known().ones.size()) {
    known().ones.push_back(static_cast<T*>(this));
  }
  ~Listed() {
    known().ones[place_] = nullptr;
    known().gaps = true;
  }

 private:
  struct List {
    std::vector<T*> ones;
    bool gaps = false;

    void close() {
      std::erase(ones, nullptr);
      for (size_t i = 0; i < ones.size(); ++i) static_cast<Listed*>(ones[i])->place_ = i;
      gaps = false;
    }
  };
  static List& known() {
    static auto* one = new List;
    return *one;
  }
  size_t place_;
};
