#pragma once
#include "ui/framework/UICon.h"

// A notice from outside that comes while the game runs; a tap shows all of it.
class UICon_Confirm_Push : public UICon {
 public:
  WIDGETS(Text_Title, Text_Content)
  CLICKS(ClickConfirm)
  void PushOpen(const std::string& strTitle, const std::string& strContent, const std::string& strBody);
  void ClickConfirm();
  Vec2 ownSize() const override { return {900, 160}; }

 private:
  std::string _strContetnt, _strBody;
};
