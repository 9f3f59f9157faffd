#include "sandbox/art/film/Letters.h"

#include <SDL.h>

#include "engine/draw/Fonts.h"
#include "sandbox/art/film/Scenery.h"

Letters::Letters(const std::string& text, float tall, Vec2 middle) {
  const auto draw = [&](const std::string& part) { return Fonts::draw(part, {Typeface::Title}, tall * film::height); };
  SDL_Surface* const drawn = draw(text);
  if (!drawn) throw Failure("no font for the title");
  width = drawn->w, height = drawn->h;
  left = int(middle.x * film::height) - width / 2, top = int(middle.y * film::height) - height / 2;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      covers_.push_back(uint8_t(
          reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(drawn->pixels) + y * drawn->pitch)[x] >> 24));
  SDL_FreeSurface(drawn);
  for (size_t i = 0; i <= text.size(); ++i) {
    SDL_Surface* const until = draw(text.substr(0, i));
    letter.push_back(float(until->w) / float(width));
    SDL_FreeSurface(until);
  }
}

float Letters::cover(int x, int y) const {
  x -= left, y -= top;
  return x < 0 || y < 0 || x >= width || y >= height ? 0 : float(covers_[size_t(y) * size_t(width) + size_t(x)]) / 255;
}
