#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Painter.h"

struct SDL_Surface;

struct PixelRows {
  uint8_t* first;     // red, green, blue, alpha
  int width, height;  // in pixels
  int pitch;          // bytes from row to row
};

// Pixels in memory, four bytes each: red, green, blue, alpha.
struct Picture {
  explicit Picture(SDL_Surface* surface);  // takes it over
  ~Picture();
  Picture(const Picture&) = delete;
  Picture& operator=(const Picture&) = delete;

  const int width, height;
  const uint64_t number;        // never given twice: painters keep their copy under it
  SDL_Surface* pixels() const;  // unpacked when they rest; stay until the end of the frame

  // Gives them from the top, some rows at a time, for a copy elsewhere. Resting ones rest on: their rows are unpacked
  // into memory that the next ones take again.
  void eachRows(const std::function<void(int top, const PixelRows&)>& copy) const;

  std::shared_ptr<Picture> part(const Rect& area) const;  // with pixels of its own; none where this one ends before

  // Stretching mixes neighbours: each clear pixel takes the colour next to it, so that no dark rim shows. Once is
  // enough; for a large one best beside the frames, before others have it.
  void mendRims();

  // A painter has its own copy of these, so what nobody has read since the last call is packed, beside the frames. They
  // come back when somebody asks for them.
  static void rest(std::vector<std::shared_ptr<Picture>> pictures);
  static void restSoon(const std::shared_ptr<Picture>& picture);  // at the next of these calls
  bool resting() const { return !surface_; }
  static void wake(const std::shared_ptr<Picture>& picture);  // beside the frames, for one of the next

  // Beside the frames, before others have it:
  void waitPacked();  // until somebody shows it
  void pack();        // it is shown at once and keeps its pixels, too

 private:
  static std::string packed(const SDL_Surface& pixels);
  static void packSome();
  SDL_Surface* unpacked() const;
  void letGo();
  mutable SDL_Surface* surface_;
  mutable bool read_ = true;
  std::string packed_;
  bool packing_ = false, waking_ = false, mended_ = false;
};

// Draws it beside the frames and hands it over between two of them, with its rims mended.
void drawBeside(std::function<std::shared_ptr<Picture>()> draw,
                std::function<void(const std::shared_ptr<Picture>&)> then);
