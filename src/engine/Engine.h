#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Painter.h"

// The frame loop. One frame: input, fixed steps, per-frame calls (messages first), due named calls, due routines,
// animations and tweens, late calls, layout and scrolling, drawing, end-of-frame routines, and what was destroyed goes.
namespace Engine {
void start(std::unique_ptr<Painter> painter);  // none: nothing is drawn
void frame(double seconds);
void run();   // in real time, until quit()
void quit();  // returns to the caller; the frame runs to its end
bool quitting();
void stop();  // everything goes, scenes first

Painter* painter();
bool snapshot(const std::string& path);  // what is on the screen, as PNG
extern int frameRate;                    // wanted frames a second

// Before all components of a frame: received messages.
void beforeComponents(std::function<void()> call);
// Between the world and the canvases: who draws what lies behind them.
void drawBehindCanvases(std::function<void(Painter&)> draw);
void keepPicture();  // this frame shows what the last one did
void onFocus(std::function<void(bool focused)> call);  // components have onPaused
void onQuit(std::function<void()> call);
void tellFocus(bool focused);  // the window or the device says so
}  // namespace Engine
