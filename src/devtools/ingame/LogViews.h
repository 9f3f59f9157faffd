#pragma once
#include <deque>
#include <fstream>

#include "engine/ui/View.h"

// All lines of the log over the game, to be scrolled.
class DebugToScreen : public View {
 public:
  WIDGETS(Text_Log)
  void onEnabled() override;
  void onFrame() override;
  void onDisabled() override { Log::stopListening(listener_); }

 private:
  std::deque<std::string> myLogQueue;
  int listener_ = 0;
  bool fresh_ = false, atEnd_ = true;
  Vec2 scrollPos;
};

// The same in a file, for as long as the program runs.
class LogHandler : public Component {
 public:
  static inline const char* const file = "log.txt";  // where the program was started
  void onAttached() override;
  void onDestroyed() override { Log::stopListening(listener_); }

 private:
  std::ofstream _writer;
  int listener_ = 0;
};

// Frames in each second, while GameOption::OnViewDebug is on.
class FPSPrint : public View {
 public:
  WIDGETS(_FPSText)
  void onEnabled() override;
  void onFrame() override;

 private:
  float _PlayTime = 0;
  int _Frame = 0;
};
