#pragma once
#include "features/guild/UICon_Munpa.h"
#include "features/guild/marks/ReadyMarks.h"

// Where a player founds his guild: its name, its words, its mark, and who may join.
class MunpaFoundationCon : public GuildPanel {
 public:
  WIDGETS(Image_SelectedMark, Image_SelectedMarkBg, InputField_Name, InputField_Notice, Back, Text_FoundationCoin,
          Button_Foundation)
  Widgets JoinSetting_Button{this, "JoinSetting_Button", 3}, JoinSetting_Image{this, "JoinSetting_Image", 3};
  ReadyMarks list_ListItem_Munpa_Mark{this, "list_ListItem_Munpa_Mark"};
  CLICKS(ClickFoundation)
  CLICKS_EACH(2, BackImgActive)

  void onBuilt() override;
  void fill() override;  // an empty form
  void refresh() override;
  void MarkSelect(int preset);
  void BackImgActive(int active);  // 0: the player is about to type
  void ClickFoundation();

 private:
  void setJoin(int setting);
  int iMunpaMark = 0, iJoin = 0;
};
