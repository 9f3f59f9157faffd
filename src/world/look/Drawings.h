#pragma once
#include <functional>
#include <memory>

#include "engine/draw/Picture.h"
#include "engine/draw/RecentCache.h"
#include "engine/services/Background.h"

// What is drawn beside the frames, once it is asked for, and ready for the next one. What nobody asks for any more
// goes; `bytes` of each drawing say how much room it takes.
template <class Drawing>
class Drawings {
 public:
  explicit Drawings(size_t mostBytes) : known_(std::make_shared<Known>(mostBytes)) {}

  // None until it is drawn.
  const Drawing* find(uint64_t key, const std::function<Drawing()>& draw) {
    if (const std::unique_ptr<Drawing>* known = known_->find(key)) return known->get();
    known_->add(key, nullptr);
    auto made = std::make_shared<std::unique_ptr<Drawing>>();
    Background::run(
        [made, draw] {
          *made = std::make_unique<Drawing>(draw());
          if ((*made)->picture) (*made)->picture->pack();
        },
        [made, key, known = std::weak_ptr(known_)] {
          const auto kept = known.lock();
          if (!kept || !*made) return;
          if ((*made)->picture) Picture::restUnlessShown((*made)->picture);
          const size_t bytes = (*made)->bytes;
          kept->add(key, std::move(*made), bytes);
        });
    return nullptr;
  }
  const Drawing* ready(uint64_t key) {  // asks for nothing
    const std::unique_ptr<Drawing>* known = known_->find(key);
    return known ? known->get() : nullptr;
  }

 private:
  using Known = RecentCache<uint64_t, std::unique_ptr<Drawing>>;
  std::shared_ptr<Known> known_;
};
