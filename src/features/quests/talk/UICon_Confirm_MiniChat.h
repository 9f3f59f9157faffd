#pragma once
#include "features/quests/talk/TypedText.h"
#include "ui/framework/PopUp.h"

enum class TalkPosType : int { 좌측중단 = 0, 우측중단 = 1 };  // at the left, at the right

// Somebody says a few words at the edge of the screen while the game goes on.
class UICon_Confirm_MiniChat : public PopUp {
 public:
  WIDGETS(Rect_InnerContainer, Image_NPC, FigureCon, Text_Info)
  // `lifeTime` 0: until somebody closes it.
  void Confirm_MiniChat(const std::string& sprite, const std::string& Info, TalkPosType talkPos, float lifeTime,
                        float delay, const std::string& audioClip);
  void SetFigure(const std::string& name);  // a moving portrait in the picture's place; empty: none
  void complete() { text_.complete(); }     // all of its words at once
  // It is said or still to come, and only somebody else ends it.
  bool stays() const { return !words_.empty() && LifeTime <= 0; }
  bool covers(Rect place) const;  // on the screen, in pixels
  void keepClear(Rect place);     // it goes to the other side if that helps
  void onBuilt() override { left_ = Rect_InnerContainer.object().placement; }
  void fill() override;
  void Close() override;
  void onFrame() override;

 private:
  void stand(TalkPosType side);
  std::string words_, AudioClip;
  TalkPosType talkPosType{}, side_{};
  float LifeTime = 0;
  Placement left_;
  TypedText text_{Text_Info, 1};
};
