#include "engine/base/MainThread.h"

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <vector>

#include "engine/base/Failure.h"

namespace {
struct Queue {
  std::mutex mutex;
  std::condition_variable filled;
  std::vector<std::function<void()>> work;
};
Queue& queue() {
  static auto* one = new Queue;  // threads may outlive the program's statics
  return *one;
}
}  // namespace

void MainThread::post(std::function<void()> work) {
  {
    std::lock_guard lock(queue().mutex);
    queue().work.push_back(std::move(work));
  }
  queue().filled.notify_all();
}

void MainThread::run() {
  std::vector<std::function<void()>> work;
  {
    std::lock_guard lock(queue().mutex);
    work.swap(queue().work);
  }
  for (auto& one : work) guarded("work from another thread", one);
}

bool MainThread::wait(int milliseconds) {
  std::unique_lock lock(queue().mutex);
  return queue().filled.wait_for(lock, std::chrono::milliseconds(milliseconds), [] { return !queue().work.empty(); });
}
