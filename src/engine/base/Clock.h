#pragma once
#include <chrono>
#include <cstdint>

// All the clocks that the game reads, run by one source: the real one in play, the test's own in tests.
namespace Clock {
double gameTime();      // seconds of play, scaled by timeScale
float frameTime();      // length of this frame, scaled; inside a fixed step the length of that step
float realFrameTime();  // length of this frame, unscaled
float fixedStep();      // length of a fixed step
double realTime();      // seconds since the program started, never scaled or stopped
uint32_t tick();        // milliseconds since the program started; wraps after 49 days
uint64_t frame();       // number of this frame
std::chrono::system_clock::time_point now();  // the device's wall clock
int utcOffset();                              // seconds that the device's local time is ahead of UTC, at this moment

extern float timeScale;

// For the frame loop and for tests.
void beginFrame(double seconds);  // all clocks move on by this much
void insideFixedStep(bool inside);
void useVirtual(std::chrono::system_clock::time_point start);  // from now on only beginFrame moves time
void setWall(std::chrono::system_clock::time_point now);       // virtual only: the player turns the clock
void useReal();
bool isVirtual();
void restart();  // all since-start clocks at 0
}  // namespace Clock
