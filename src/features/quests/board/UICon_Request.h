#pragma once
#include "core/Quests.h"
#include "features/quests/board/RequestBoard.h"

// The request board as a screen of its own.
class UICon_Request : public RequestBoard {
 public:
  void fill() override;

 protected:
  int rank() const override;
  bool stillRuns(const RequestData& accepted) const override { return !accepted._bReward; }
  enum_TextColor otherTabs() const override { return enum_TextColor::White; }
};
