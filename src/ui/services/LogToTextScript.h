#pragma once
#include <deque>

#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// The newest lines of the log on the screen, for testers.
class LogToTextScript : public View {
 public:
  WIDGETS(Content, logText)
  CLICKS(Open, Close, Change)
  void Open();
  void Close() { Content.hide(); }
  void Change();  // all lines, or only what went wrong
  void HandleLog(const Log::Line& line);
  void SetText(bool bCheck);  // true: all

  void onBuilt() override;
  void onDestroyed() override { Log::stopListening(listener); }

 private:
  std::deque<std::string> List_Log, List_Exception;
  bool _bException = true;  // shows all lines
  int listener = 0;
};
