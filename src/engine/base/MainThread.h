#pragma once
#include <functional>

// The way back for everything that happens elsewhere: sockets, downloads, the device's answers.
// Other threads and C libraries' callbacks only queue; the frame loop runs what they queued, in order.
namespace MainThread {
void post(std::function<void()> work);  // from any thread
void run();                             // the frame loop calls it first thing in each frame
bool wait(int milliseconds);            // until something is queued; for tests in virtual time. False when nothing came
}  // namespace MainThread
