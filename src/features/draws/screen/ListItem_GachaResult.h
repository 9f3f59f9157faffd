#pragma once
#include "engine/media/AnimationPlayer.h"
#include "engine/ui/View.h"
#include "features/draws/Kinds.h"

// A drawn card. It lies face down until it is turned over; a rare one stirs.
class ListItem_GachaResult : public View {
 public:
  enum class STATE { CLOSE = 0, OPENING = 1, OPEN = 2 };
  WIDGETS(_Card, _CloseImage, _CloseLight, _ContentsObject, _GradeEffect, _IconImage, _NameImageBasic, _NameText)
  Widgets _GradeObjects{this, "_GradeObjects", 6};
  CLICKS(Click)
  bool IsOpen() const { return _State == STATE::OPEN; }
  bool IsClose() const { return _State == STATE::CLOSE; }
  int GetGrade() const { return grade_; }
  void SetInfo(const CardKind& kind, int piece);
  void Open(bool AllOpen);
  void Click();

  void onBuilt() override;
  void onFrame() override;
  Vec2 ownSize() const override { return {276, 326}; }

 private:
  void SetGrade();
  void placePicture(bool portrait);
  STATE _State = STATE::CLOSE;
  int grade_ = 0;
  double stirsAt_ = 0;
  Ref<AnimationPlayer> _Animation;
};
