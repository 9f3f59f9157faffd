#include "ui/services/Attempts.h"

#include "ui/framework/UILock.h"

void Attempts::begin(bool onAndOn) {
  if (running()) return;
  again_ = onAndOn;
  run_ = start(run());
}
Routine Attempts::run() {
  const auto answered = [this] { return result_ || !PlayerControl::IsUILocked(); };
  do {
    result_.reset();
    if (!send()) break;
    co_await until(answered);
    if (!result_ || !heard(*result_)) again_ = false;
    co_await seconds(pause);
  } while (again_);
  again_ = false;
  run_.reset();
  over();
}
