// The key of the packets never lies in the program: the version reply brings it scrambled.
#include <charconv>

#include "startup/EndpointUrls.h"
#include "startup/NetworkKeyLayout.h"
#include "startup/SceneProcess.h"

namespace {
int digit(char c) {
  int value = 0;
  const auto [end, error] = std::from_chars(&c, &c + 1, value, 16);
  if (error != std::errc()) throw Failure("the network key holds a character that is no hexadecimal digit");
  return value;
}

std::string rotated(const std::string& text, int places) {
  const int length = int(text.size());
  std::string out(text.size(), '0');
  for (int j = 0; j < length; ++j) out[size_t(j)] = text[size_t(((j - places) % length + length) % length)];
  return out;
}
}  // namespace

void SceneProcess::GetNetKey(const std::string& Value1, const std::string& Value2, const std::string& Value3) {
  int sum = 0;
  for (char c : Value1) sum += digit(c);
  ComputeNetKey(sum % 3 == 0 ? Value1 : sum % 3 == 1 ? Value2 : Value3);
}

void SceneProcess::ComputeNetKey(std::string_view Value) {
  if (Value.size() < networkkey::shortestCarrier) throw Failure("the network key is too short");
  const std::string_view body = Value.substr(1, Value.size() - 2);
  std::string halves[2];
  for (size_t i = 0; i < body.size(); ++i) halves[i % 2] += body[i];

  const std::string even = rotated(halves[0], digit(Value.front())), odd = rotated(halves[1], -digit(Value.back()));
  std::string mixed;
  for (size_t i = 0; i < odd.size(); ++i) (mixed += even[i]) += odd[i];

  std::string parts[3];
  for (const networkkey::Group& group : networkkey::groups) {
    const std::string cut = mixed.substr(group.place, 4);
    std::string& part = parts[group.part];
    part = group.infront ? cut + part : part + cut;
  }
  const size_t end = mixed.size();
  parts[0] = rotated(parts[0], digit(mixed[end - 3]));
  parts[1] = rotated(parts[1], -digit(mixed[end - 2]));
  parts[2] = rotated(parts[2], digit(mixed[end - 1]));

  std::array<int32_t, 3> key{};
  for (size_t k = 0; k < key.size(); ++k) {
    const size_t length = size_t(digit(mixed[k]));
    uint32_t number = 0;
    if (length > parts[k].size()) throw Failure("a number of the network key is too long");
    for (char c : parts[k].substr(0, length)) number = number << 4 | uint32_t(digit(c));
    key[k] = int32_t(number);
  }
  DEFINE_URL::netKey = key;
}
