#pragma once
#include "core/Friends.h"
#include "ui/Helpers.h"

class ListItem_BlockUser : public ListItem {
 public:
  WIDGETS(Image_JobIcon, Text_Name)
  void SetListItem(const std::string& name);
  void ClickListItem() override;
};

// Whom the player doesn't hear. The one that he picks he can hear again, until he touches anything else.
class BlockUIContainer : public UICon {
 public:
  WIDGETS(Text_BlockCnt, BlockNameClickedCon, _Obj_NoneList)
  Rows<ListItem_BlockUser> RectTransform_Block{this, "RectTransform_Block"};
  CLICKS(ClickBlockRelease, BlockNameClickedConClose)
  void onBuilt() override;
  void onFrame() override;
  void OpenBlockUserList();
  void SelectedBlockUser(int place);
  void BlockNameClickedConClose();
  void ClickBlockRelease();

 private:
  Routine closeWithNextTap();
  size_t listed_ = 0;
  RoutineHandle closing_;
  std::string ClickedBlockUserName;
};
