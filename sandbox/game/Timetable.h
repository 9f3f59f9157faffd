#pragma once
#include <cstdint>
#include <ctime>
#include <functional>
#include <map>

namespace sandbox {

// The time that the game server lives in, in seconds since its start. It passes only in advance().
class Timetable {
 public:
  double now() const { return now_; }
  uint32_t stamp(double in = 0) const { return uint32_t(start_ + std::time_t(now_ + in)); }  // as messages tell it
  void after(double seconds, std::function<void()> call) { calls_.emplace(now_ + seconds, std::move(call)); }
  void advance(double seconds);  // each call finds the time for which it was made
  void sleep(double seconds);    // nothing happens meanwhile: all calls come as much later
  void beginInTheMorning(std::time_t day = std::time(nullptr));  // before anybody comes: no day ends while he plays

 private:
  std::time_t start_ = std::time(nullptr);
  double now_ = 0;
  std::multimap<double, std::function<void()>> calls_;
};

}  // namespace sandbox
