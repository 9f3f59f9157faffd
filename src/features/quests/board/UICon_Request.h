#pragma once
#include "features/quests/board/RequestBoard.h"

// The request board as a screen of its own.
class UICon_Request : public RequestBoard {
 public:
  void fill() override;

 protected:
  int rank() const override;
  bool stillRuns(const RequestData&) const override { return true; }
};
