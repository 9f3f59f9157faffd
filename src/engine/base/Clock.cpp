#include "engine/base/Clock.h"

#include <ctime>

namespace {
using Wall = std::chrono::system_clock;
constexpr float stepLength = 0.02f;

bool virtualTime = false;
bool inFixedStep = false;

// It has to go on while the device sleeps. On some the library's steady clock stands still.
#ifdef CLOCK_BOOTTIME
constexpr clockid_t steady = CLOCK_BOOTTIME;
#else
constexpr clockid_t steady = CLOCK_MONOTONIC;
#endif
double sinceBoot() {
  timespec now{};
  clock_gettime(steady, &now);
  return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}
double startedAt = sinceBoot();
Wall::time_point virtualWall;
double game = 0, virtualReal = 0;
float frameLength = 0, realFrameLength = 0;
uint64_t frames = 0;
}  // namespace

float Clock::timeScale = 1;

double Clock::gameTime() { return game; }
float Clock::frameTime() { return inFixedStep ? stepLength : frameLength; }
float Clock::realFrameTime() { return realFrameLength; }
float Clock::fixedStep() { return stepLength; }
double Clock::realTime() { return virtualTime ? virtualReal : sinceBoot() - startedAt; }
uint32_t Clock::tick() { return uint32_t(uint64_t(realTime() * 1000)); }
uint64_t Clock::frame() { return frames; }
Wall::time_point Clock::now() { return virtualTime ? virtualWall : Wall::now(); }

int Clock::utcOffset() {
  const std::time_t at = Wall::to_time_t(now());
  std::tm local{};
  tzset();  // alone, the next call may keep the zone that it saw first
  localtime_r(&at, &local);
  return int(local.tm_gmtoff);
}

void Clock::beginFrame(double seconds) {
  realFrameLength = float(seconds);
  frameLength = float(seconds * timeScale);
  game += seconds * timeScale;
  virtualReal += seconds;
  virtualWall += std::chrono::duration_cast<Wall::duration>(std::chrono::duration<double>(seconds));
  ++frames;
}
void Clock::insideFixedStep(bool inside) { inFixedStep = inside; }
void Clock::useVirtual(Wall::time_point start) {
  virtualTime = true;
  virtualWall = start;
}
void Clock::setWall(Wall::time_point now) { virtualWall = now; }
void Clock::useReal() { virtualTime = false; }
bool Clock::isVirtual() { return virtualTime; }
void Clock::restart() {
  startedAt = sinceBoot();
  game = virtualReal = 0;
  frameLength = realFrameLength = 0;
  frames = 0;
  timeScale = 1;
}
