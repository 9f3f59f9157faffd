#include "net/Once.h"

#include "engine/base/Clock.h"

namespace {
struct Asked {
  uint16_t kind = 0;
  std::string bytes;
  double until = 0;
};
State<std::vector<Asked>> underway = fresh;
constexpr double patience = 15;  // seconds: he may ask again for what is never answered
}  // namespace

State<double> net::lineSince = freshPerRun;

bool net::isUnderway(const SIOCPPacket& request, size_t size) {
  std::erase_if(underway, [](const Asked& one) { return Clock::realTime() >= one.until; });
  Asked asked{request.m_Header.wID[0], {reinterpret_cast<const char*>(&request), size}, Clock::realTime() + patience};
  if (std::ranges::any_of(underway, [&](const Asked& one) { return one.bytes == asked.bytes; })) return true;
  underway.push_back(std::move(asked));
  return false;
}
void net::heard(uint16_t message) {
  if (message == PROTOCOL::SM_CONNECTED) return lineSince = Clock::realTime(), underway.clear();
  const auto first = std::ranges::find(underway, message - 1, &Asked::kind);
  if (first != underway.end()) underway.erase(first);
}
