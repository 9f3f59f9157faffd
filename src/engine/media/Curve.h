#pragma once
#include <algorithm>
#include <cmath>
#include <vector>

// A value over time, through its keys; before the first and after the last it stays as it is there.
class Curve {
 public:
  struct Key {
    float time = 0, value = 0;
    float in = 0, out = 0;  // slopes of the curve before and behind the key
  };

  Curve() = default;
  explicit Curve(std::vector<Key> keys) : keys_(std::move(keys)) {
    std::stable_sort(keys_.begin(), keys_.end(), [](const Key& a, const Key& b) { return a.time < b.time; });
  }
  static Curve linear(float fromTime, float fromValue, float toTime, float toValue) {
    const float slope = toTime > fromTime ? (toValue - fromValue) / (toTime - fromTime) : 0;
    return Curve({{fromTime, fromValue, slope, slope}, {toTime, toValue, slope, slope}});
  }
  static Curve smooth(float fromTime, float fromValue, float toTime, float toValue) {  // slow at both ends
    return Curve({{fromTime, fromValue}, {toTime, toValue}});
  }

  float at(float time) const {
    if (keys_.empty()) return 0;
    const auto after =
        std::upper_bound(keys_.begin(), keys_.end(), time, [](float t, const Key& k) { return t < k.time; });
    if (after == keys_.begin()) return keys_.front().value;
    if (after == keys_.end()) return keys_.back().value;
    const Key &a = after[-1], &b = *after;
    const float span = b.time - a.time, t = (time - a.time) / span, t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.out + (3 * t2 - 2 * t3) * b.value +
           (t3 - t2) * span * b.in;
  }
  float length() const { return keys_.empty() ? 0 : keys_.back().time; }
  const std::vector<Key>& keys() const { return keys_; }

 private:
  std::vector<Key> keys_;
};
