#include "ui/services/Attempts.h"

#include "engine/base/Clock.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"

void LostAnswer::begin() { freeSince_ = Clock::realTime(); }
bool LostAnswer::isLost() {
  constexpr double patience = 3;
  if (UIManager::busyOverlayShown()) begin();  // not while his character only drinks
  return Clock::realTime() > freeSince_ + patience;
}

void Attempts::begin(bool onAndOn) {
  if (running()) return;
  again_ = onAndOn;
  run_ = start(run());
  if (running()) UIManager::closeAsides();
}
Routine Attempts::run() {
  const auto answered = [this] { return result_ || answer_.isLost(); };
  do {
    result_.reset();
    if (!send()) break;
    answer_.begin();
    co_await until(answered);
    if (!result_) break;
    if (!heard(*result_)) again_ = false;
    co_await seconds(pause);
  } while (again_ && NetworkMain::canSend());  // else nobody hears the next one
  again_ = false;
  run_.reset();
  over();
}
