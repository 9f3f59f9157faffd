#pragma once
#include <time.h>

#include <thread>

#include "engine/draw/SdlPainter.h"

inline double worked() {  // milliseconds of the processor that this thread has taken so far
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// Prepares all that a graphics card needs to draw, and leaves out what the card does by itself: for measuring.
class UnseenPainter : public SdlPainter {
 public:
  UnseenPainter(int width, int height) {
    resize(width, height);
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");  // all is drawn at the end of the frame
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    window_ = SDL_CreateWindow("", 0, 0, 1, 1, SDL_WINDOW_HIDDEN);
    SDL_Renderer* renderer = window_ ? SDL_CreateRenderer(window_, -1, SDL_RENDERER_SOFTWARE) : nullptr;
    if (!renderer) throw Failure(fmt::format("nothing to draw into: {}", SDL_GetError()));
    useRenderer(renderer, true);
  }
  ~UnseenPainter() override {
    closeRenderer();
    SDL_DestroyWindow(window_);
  }
  Vec2 size() const override { return size_; }
  void resize(int width, int height) override { size_ = {float(width), float(height)}; }
  void begin(Color background) override { clear(background); }
  void end() override {
    const double before = worked();
    std::thread(SDL_RenderFlush, renderer_).join();  // the card's own work isn't this thread's
    card += worked() - before;
    textures_->endFrame();
  }
  std::shared_ptr<Picture> frame() override { return nullptr; }
  double card = 0;  // milliseconds that it took this thread to start and to end the card's: no client has any of it

 protected:
  // Stretching takes a card no time, and would make the measuring twice as long.
  void copy(SDL_Texture* texture, SDL_Rect from, SDL_Rect to) override {
    SdlPainter::copy(texture, from, {to.x, to.y, from.w, from.h});
  }
  SDL_Texture* soFar(int, bool) override { return nullptr; }

 private:
  SDL_Window* window_ = nullptr;
  Vec2 size_;
};
