#include "engine/base/Random.h"

#include <random>

namespace {
std::mt19937_64& source() {
  static std::mt19937_64 one{std::random_device{}()};
  return one;
}
}  // namespace

void Random::seed(uint64_t value) { source().seed(value); }
int Random::below(int end) { return between(0, end); }
int Random::between(int first, int end) {
  return end <= first ? first : int(first + int64_t(source()() % uint64_t(int64_t(end) - first)));
}
float Random::between(float first, float last) {
  return first + (last - first) * float(double(source()() >> 11) / double((uint64_t(1) << 53) - 1));
}
