#pragma once
#include <ctime>
#include <memory>

#include "sandbox/walk/OneClock.h"
#include "sandbox/web/WebOperator.h"

class Painter;

// A device that was never played on, shows the first screen, and has both operators in the same program and time.
// Chance is the same each time, so that what stops a player does so again; another number gives him other luck.
class NewDevice {
 public:
  NewDevice(std::unique_ptr<Painter> painter, unsigned luck, std::time_t day = std::time(nullptr),
            double hours = 0);  // after that day's morning
  ~NewDevice();
  void startAgain(std::unique_ptr<Painter> painter);  // the system has ended the game; the device keeps what it kept
  void frame(double seconds = OneClock::frameLength) { clock_->frame(seconds); }
  GameServer& game() { return clock_->settle(), game_; }
  WebOperator& web() { return web_; }
  OneClock& clock() { return *clock_; }

 private:
  void start(std::unique_ptr<Painter> painter);
  std::string folder_;
  GameServer game_;
  WebOperator web_;
  std::optional<OneClock> clock_;
};
