#pragma once
#include <functional>
#include <memory>

#include "engine/base/Clock.h"
#include "engine/draw/Picture.h"
#include "engine/draw/RecentCache.h"
#include "engine/draw/ShortMemory.h"
#include "engine/services/Background.h"

class WorldView;
uint64_t formerDrawings(const WorldView& view);  // the number of those that were made for the window's last size

// What is drawn beside the frames, once it is asked for, and ready for the next one. What nobody asks for any more
// goes; `bytes` of each drawing say how much room it takes.
template <class Drawing>
class Drawings {
 public:
  explicit Drawings(size_t mostBytes) : known_(std::make_shared<Known>(mostBytes)) {}

  // None until it is drawn.
  const Drawing* find(uint64_t key, const std::function<Drawing()>& draw) {
    const Kept* const known = known_->find(key);
    if (known && Clock::realTime() < known->again) return known->drawing.get();
    known_->add(key, {}, 0);  // which leaves all that this frame has found already
    auto made = std::make_shared<std::unique_ptr<Drawing>>();
    Background::run(
        [made, draw] {
          *made = std::make_unique<Drawing>(draw());
          if ((*made)->picture) (*made)->picture->pack();
        },
        [made, key, known = std::weak_ptr(known_)] {
          const auto kept = known.lock();
          if (!kept) return;
          if (!*made) return void(kept->add(key, {nullptr, Clock::realTime() + untilMemoryReturns}));
          if ((*made)->picture) Picture::restSoon((*made)->picture);
          const size_t bytes = (*made)->bytes;
          kept->add(key, {std::move(*made)}, bytes);
        });
    return nullptr;
  }
  const Drawing* find(uint64_t key, uint64_t meanwhile, const std::function<Drawing()>& draw) {  // that one stands in
    const Drawing* const its = find(key, draw);
    return its ? its : ready(meanwhile);
  }
  const Drawing* ready(uint64_t key) {  // asks for nothing
    const Kept* const known = known_->find(key);
    return known ? known->drawing.get() : nullptr;
  }

 private:
  struct Kept {
    std::unique_ptr<Drawing> drawing;
    double again = std::numeric_limits<double>::infinity();  // when it is drawn anew: it failed
  };
  using Known = RecentCache<uint64_t, Kept>;
  std::shared_ptr<Known> known_;
};
