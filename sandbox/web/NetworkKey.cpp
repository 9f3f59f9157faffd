#include "sandbox/web/NetworkKey.h"

#include <random>

#include "engine/Precompiled.h"
#include "startup/NetworkKeyLayout.h"

namespace {
constexpr char digits[] = "0123456789abcdef";

std::string rotated(const std::string& text, int places) {
  const int length = int(text.size());
  std::string out = text;
  for (int j = 0; j < length; ++j) out[size_t(j)] = text[size_t(((j - places) % length + length) % length)];
  return out;
}

class Scrambler {
 public:
  explicit Scrambler(uint32_t seed) : random_(seed) {}

  std::string noise(size_t length) {
    std::string text(length, '0');
    for (char& c : text) c = digits[random_() % 16];
    return text;
  }

  std::string carrier(const std::array<int32_t, 3>& key) {
    const int turns[] = {number(), number(), number()};
    std::string mixed = noise(networkkey::mixedLength);
    std::string parts[3];
    for (size_t k = 0; k < 3; ++k) {
      mixed[k] = '8';
      mixed[networkkey::mixedLength - 3 + k] = digits[turns[k]];
      parts[k] = rotated(fmt::format("{:08x}", uint32_t(key[k])), k == 1 ? turns[k] : -turns[k]);
    }
    // A part is put together from two groups: the later one stands before or behind the earlier one.
    const networkkey::Group* earlier[3] = {};
    for (const networkkey::Group& group : networkkey::groups) {
      const std::string& part = parts[group.part];
      if (const networkkey::Group* first = std::exchange(earlier[group.part], &group)) {
        mixed.replace(first->place, 4, part.substr(group.infront ? 4 : 0, 4));
        mixed.replace(group.place, 4, part.substr(group.infront ? 0 : 4, 4));
      }
    }
    std::string even, odd;
    for (size_t i = 0; i < mixed.size(); i += 2) {
      even += mixed[i];
      odd += mixed[i + 1];
    }
    const int first = number(), last = number();
    even = rotated(even, -first);
    odd = rotated(odd, last);
    std::string text(1, digits[first]);
    for (size_t i = 0; i < even.size(); ++i) (text += even[i]) += odd[i];
    return text + digits[last];
  }

 private:
  int number() { return int(random_() % 16); }
  std::mt19937 random_;
};

int sumOf(const std::string& text) {
  int sum = 0;
  for (char c : text) sum += int(std::string_view(digits).find(c));
  return sum;
}
}  // namespace

std::array<std::string, 3> scrambleNetworkKey(const std::array<int32_t, 3>& key, uint32_t seed) {
  Scrambler scrambler(seed);
  std::array<std::string, 3> texts;
  for (std::string& text : texts) text = scrambler.noise(networkkey::shortestCarrier);
  const size_t place = size_t(sumOf(texts[0]) % 3);
  if (place != 0) {
    texts[place] = scrambler.carrier(key);
    return texts;
  }
  do texts[0] = scrambler.carrier(key);
  while (sumOf(texts[0]) % 3 != 0);
  return texts;
}
