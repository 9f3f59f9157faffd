#include "ui/widgets/MapScroll.h"

ScrollView& MapScroll::scroll() const {
  ScrollView& scroll = *window_.object().get<ScrollView>();
  scroll.horizontal = scroll.vertical = true;
  return scroll;
}
void MapScroll::set(float zoom) {
  zooming_.stop();
  grow(zoom);
}
void MapScroll::grow(float zoom) {
  ScrollView& scroll = this->scroll();
  const Vec2 window = window_.object().size(), before = scroll.content().size();
  if (fitted_ == Vec2{}) {
    fitted_ = window;
    scroll.scrolled.push_back([this](Vec2) {
      if (window_.object().size() != fitted_) grow(zoom_);
    });
  }
  const Vec2 seen = scroll.offset() + std::exchange(fitted_, window) / 2,
             middle{seen.x / std::max(before.x, 1.0f), seen.y / std::max(before.y, 1.0f)};
  const float width = std::min(window.x, 2 * window.y) * zoom;  // pictures are twice as wide as high
  zoom_ = zoom;
  picture_.object().setSize({width, width / 2});
  const Vec2 room{std::max(width, window.x), std::max(width / 2, window.y)};
  scroll.setContentSize(room);
  scroll.setOffset(middle * room - window / 2);
}
void MapScroll::glideTo(float zoom, double seconds) {
  zooming_.stop();
  zooming_ = tween(picture_.object(), zoom_, zoom, seconds, [this](float now) { grow(now); });
}
void MapScroll::center(Vec2 place, float seconds) {
  ScrollView& scroll = this->scroll();
  const Vec2 window = window_.object().size(), room = scroll.content().size(), size = picture_.object().size();
  const Vec2 offset = (room - size) / 2 + Vec2{place.x, 1 - place.y} * size - window / 2;
  seconds > 0 ? scroll.glideTo(offset, seconds) : scroll.setOffset(offset);
}

void markZoom(Widgets& buttons, int zoom) {
  constexpr int levels[] = {6, 3, 1};
  for (size_t i = 0; i < std::size(levels); ++i) buttons[i].color(levels[i] == zoom ? colors::yellow : colors::white);
}
