#pragma once
#include <gtest/gtest.h>

#include "engine/base/MainThread.h"

// Runs what other threads bring to the main thread until `done` holds.
template <class Done>
void runUntil(Done done) {
  for (int i = 0; i < 12000 && !done(); ++i) {
    MainThread::wait(5);
    MainThread::run();
  }
  ASSERT_TRUE(done()) << "nothing came in a minute";
}
template <class Result>
auto& waitFor(const Result& later) {
  runUntil([&] { return later.done(); });
  return later.get();
}
