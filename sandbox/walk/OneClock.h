#pragma once
#include "sandbox/game/GameServer.h"

// Client and game server in one program, in one time that passes as fast as the machine allows: whatever one of them
// has asked for is there before the next frame, and never within one. So a busy machine plays the same game as a free
// one.
class OneClock {
 public:
  static constexpr double frameLength = 1 / 30.0;
  explicit OneClock(GameServer& server);  // from now on time passes only in frame()
  void frame(double seconds = frameLength);
  void settle();  // the server has heard all that the client has said, so whatever is done to it now comes after that
  void breakLine();   // both know it before the next frame
  bool hears = true;  // false while the server is silent or late: no frame waits for its answer

 private:
  void passServersTime(double seconds);
  GameServer& server_;
  bool heard_ = false;
};
