#pragma once
#include <functional>
#include <optional>

#include "engine/scene/Component.h"

// Any answer frees the player, another request's too. So one that still lacks is lost only a while later.
class LostAnswer {
 public:
  void begin();   // the request has left
  bool isLost();  // asked in each frame

 private:
  double freeSince_ = 0;
};

// Asks the server once, or again and again, each time after the player has seen the answer. It stands on a screen's
// object and ends with it:
//   tries_ = object().need<Attempts>();
//   tries_->send = [this] { return canPay() && (NetworkMain::MapaeGrowUp(0, tablet_, station_), true); };
//   tries_->heard = [this](int result) { show(result); return mayGoOn(result); };
//   … and the reply's handler, once the state has changed: tries_->answer(reply.iResult);
class Attempts : public Component {
 public:
  std::function<bool()> send;             // false: nothing to try, and the player knows why
  std::function<bool(int result)> heard;  // shows what came; false: that was the last
  std::function<void()> over = [] {};     // not when its screen closes
  double pause = 1;                       // what a result takes to be seen

  void begin(bool onAndOn);
  void stop() { again_ = false; }  // after the answer that is due
  void answer(int result) { result_ = result; }
  bool running() const { return run_.running(); }
  bool goesOn() const { return running() && again_; }

 private:
  Routine run();
  RoutineHandle run_;
  std::optional<int> result_;
  LostAnswer answer_;
  bool again_ = false;
};
