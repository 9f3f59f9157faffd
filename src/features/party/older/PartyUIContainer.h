#pragma once
#include "features/party/UICon_ConfirmWin_Party.h"

// The older window about parties: it opens and closes in silence, and a question that nobody answers just goes.
class PartyUIContainer : public UICon_ConfirmWin_Party {
 public:
  using QuestionWindow::Open;
  void Open(PartyUIState state, const std::string& name, FieldId unique);
  void OpenSound() override {}
  std::string layoutName() const override { return "UICon_ConfirmWin_Party"; }

 private:
  void timeIsUp() override;
  void answerSound(const char*) override {}
};
