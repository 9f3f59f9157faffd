#include "engine/services/Background.h"

#include <SDL_thread.h>

#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/base/MainThread.h"

namespace {
class Worker {
 public:
  ~Worker() {
    {
      std::lock_guard lock(mutex_);
      ending_ = true;
    }
    changed_.notify_all();
    thread_.join();
  }
  void add(std::function<void()> work) {
    {
      std::lock_guard lock(mutex_);
      work_.push_back(std::move(work));
    }
    changed_.notify_all();
  }
  void finish() {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [&] { return work_.empty(); });
  }

 private:
  void work() {
    std::unique_lock lock(mutex_);
    while (true) {
      changed_.wait(lock, [&] { return ending_ || !work_.empty(); });
      if (work_.empty()) return SDL_TLSCleanup();  // what the library kept for this thread, such as its last error
      lock.unlock();
      guarded("work in the background", work_.front());
      lock.lock();
      work_.pop_front();
      changed_.notify_all();
    }
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<std::function<void()>> work_;  // the first is being done
  bool ending_ = false;
  std::thread thread_{[this] { work(); }};
};
Worker& worker() {
  static Worker one;
  return one;
}
Worker& quickWorker() {
  static Worker one;
  return one;
}

void runOn(Worker& worker, std::function<void()> work, std::function<void()> then) {
  worker.add([work = std::move(work), then = std::move(then)]() mutable {
    guarded("work in the background", work);
    work = nullptr;  // whoever hears of its end finds nothing of it left
    if (then) MainThread::post(std::move(then));
  });
}
}  // namespace

void Background::run(std::function<void()> work, std::function<void()> then) {
  runOn(worker(), std::move(work), std::move(then));
}
void Background::runSoon(std::function<void()> work, std::function<void()> then) {
  runOn(quickWorker(), std::move(work), std::move(then));
}
void Background::finish() {
  worker().finish();
  quickWorker().finish();
}
