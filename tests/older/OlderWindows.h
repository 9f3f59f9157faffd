#pragma once
#include "engine/base/Log.h"
#include "ui/framework/OlderWindows.h"

// Before the older screens, wherever the player stands. Nothing may fail in them.
template <class Place>
class OlderWindows : public Place {
 protected:
  ~OlderWindows() override {
    for (const Log::Line& line : Log::recent()) EXPECT_NE(line.type, LogType::Exception) << line.text << line.stack;
  }
  template <class Window>
  Window& opened() {
    Window& window = older::window<Window>();
    window.Open();
    this->frames(4);
    return window;
  }
  void answer(bool yes) {
    this->frames(4);
    this->tap(yes ? "RightBtn" : "LeftBtn");
    this->frames(3);
  }
};
