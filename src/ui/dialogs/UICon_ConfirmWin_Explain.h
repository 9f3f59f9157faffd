#pragma once
#include "ui/framework/UICon.h"

// A title and a long text, in the middle or exactly over a place that the caller names.
class UICon_ConfirmWin_Explain : public UICon {
 public:
  WIDGETS(MainCon, Text_Title, Text_Explain)
  using UICon::Open;
  void Open(const std::string& _String_Explain, const std::string& _String_Title);
  void SetMainConRectBase();
  void SetMainConRectCopy(const SceneObject& Data);
  void OpenSound() override;
};
