#pragma once
#include "engine/base/Log.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "ui/framework/OlderWindows.h"

// Before the older screens, wherever the player stands. Nothing may fail in them, and no tap go unheard.
template <class Place>
class OlderWindows : public Place {
 protected:
  ~OlderWindows() override {
    for (const Control* one : Scenes::all<Control>())
      for (const ClickEvent::Listener& tap : one->clicks.fixed) {
        const std::string call = tap.operation.substr(0, tap.operation.find(':'));
        EXPECT_TRUE(call.empty() || viewAbove(one->object(), call))
            << "nobody knows what a tap on " << one->object().name << " calls: " << call;
      }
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
