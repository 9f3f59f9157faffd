#pragma once
#include "engine/draw/Painter.h"

// Painters that needn't make all pictures ready at once when they show for the first time. In memory, where there may
// be no next frame, all are there at once.
class InTurn {
 public:
  using Pictures = std::vector<std::shared_ptr<Picture>>;
  virtual ~InTurn() = default;
  virtual void inTurn(size_t bytes) = 0;
  virtual void makeReady(const Pictures& pictures) = 0;
};

// From here on this frame makes only so many bytes of them ready; the others are unpacked beside it and show with the
// next one.
inline void inTurn(Painter& painter, size_t bytes) {
  if (auto* can = dynamic_cast<InTurn*>(&painter)) can->inTurn(bytes);
}
// These may show soon. Each call makes one of them ready, and unpacks the others beside the frames. The world calls it
// with each of its frames: what the last one showed stays ready while a window covers it.
inline void makeReady(Painter& painter, const InTurn::Pictures& pictures) {
  if (auto* can = dynamic_cast<InTurn*>(&painter)) can->makeReady(pictures);
}
