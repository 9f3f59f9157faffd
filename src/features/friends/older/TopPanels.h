#pragma once
#include "ui/Helpers.h"

class PC;

// Who was picked on the field, and what can be done with him, as the older main screen had it.
class TopQuickMenuCon : public UICon {
 public:
  WIDGETS(Text_NickName, Text_MunpaName, Image_MunpaIcon, Image_MunpaBg)
  WIDGETS(Button_Alliance, Button_Friend, Button_Party, Text_Block, Button_Whisper, Button_Info)
  CLICKS(ClickAlliance, ClickFriend, ClickParty, ClickBlock, ClickWhisper, ClickInfo)

  void SetTopQuickMenu(PC& target);
  void onFrame() override { clickable ? SetBlockUser() : hide(); }
  void ClickAlliance();
  void ClickFriend();
  void ClickParty();
  void ClickBlock();
  void ClickWhisper();
  void ClickInfo();

 private:
  void SetBlockUser();  // whether he is heard
  Ref<PC> clickable;
  double fRefreshTime = 0;  // when the next alliance can be asked for
};

// The player's name among the people, and how he fights.
class TopSimpleInfoContainer : public UICon {
 public:
  static constexpr bool staysOpen = true;
  WIDGETS(Text_Explain, Image_Icon_Att)
  Widgets Text_Stat{this, "Text_Stat", 5};
  CLICKS(ClickExplain)

  void onBuilt() override;
  void fill() override;
  void onFrame() override;
  void SetSimpleInfo_Tendency();
  void SetSimpleInfo_Stat();
  void ClickExplain();  // what the numbers are
  static Color GetTendencyColor(int tendency);

 private:
  Routine explains();
  int tendency_ = 0;
};
