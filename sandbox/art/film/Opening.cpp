#include <future>

#include "sandbox/art/film/Films.h"
#include "sandbox/art/film/Scenes.h"
#include "sandbox/art/film/Score.h"

Film opening() {
  constexpr float duelAt = 4.8f, titleAt = 8.4f, seconds = titleAt + Title::seconds;
  auto score = std::async(std::launch::async, openingScore, seconds);
  auto fight = std::async(std::launch::async, [] { return std::make_shared<const Duel>(); });
  const auto dawn = std::make_shared<const Dawn>();
  const auto title = std::make_shared<const Title>(dawn);
  const auto duel = fight.get();
  return {seconds,
          [=](InkSheet& picture, float at) {
            if (at < duelAt) return dawn->paint(picture, at);
            if (at < titleAt) return duel->paint(picture, at - duelAt);
            title->paint(picture, at - titleAt);
          },
          score.get()};
}
