#pragma once
#include "core/Quests.h"
#include "features/quests/board/RequestBoard.h"

// The request board as a page of the quest book.
class RegionQuestCon : public RequestBoard {
 public:
  WIDGETS(_Button_RewardAll)
  CLICKS(Click_RewardAll)
  void Click_RewardAll();
  void OpenSound() override {}  // its tab has sounded already

 protected:
  void drawState() override;
  int rank() const override;
  bool stillRuns(const RequestData& accepted) const override { return !accepted._bClear; }
  std::string goalOf(const _TextData_Request& row) const override;
};
