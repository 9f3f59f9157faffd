#pragma once
#include "core/Friends.h"
#include "features/chat/UICon_Chat.h"
#include "features/friends/UserPanels.h"

class ListItem_Chatting : public ListItem_Chat {
 public:
  void ClickListItem() override;
  std::string layoutName() const override { return "ListItem_Chat"; }
};

class ListItem_BlockUser : public ListItem {
 public:
  WIDGETS(Image_JobIcon, Text_Name)
  void ClickListItem() override;
};
// Whom the player doesn't hear. The one that he picks he can hear again.
class BlockUIContainer : public UICon {
 public:
  WIDGETS(Text_BlockCnt, BlockNameClickedCon)
  Rows<ListItem_BlockUser> RectTransform_Block{this, "RectTransform_Block"};
  CLICKS(ClickBlockRelease, BlockNameClickedConClose)
  void onBuilt() override;
  void onFrame() override;
  void OpenBlockUserList();
  void SelectedBlockUser(const std::string& name);
  void BlockNameClickedConClose() { SelectedBlockUser(""); }
  void ClickBlockRelease();

 private:
  size_t listed_ = 0;
  std::string ClickedBlockUserName;
};

// The older chat window: the lines on one page, those who aren't heard on the other.
class ChattingUIContainer : public UICon_Chat {
 public:
  Widgets Text_Page{this, "Text_Page", 2};
  Child<ChatCon_InteractUser> ChatNameClickedCon{this, "ChatNameClickedCon"};
  Child<::BlockUIContainer> BlockUIContainer{this, "BlockUIContainer"};
  CLICKS(ClickSendSelect)
  CLICKS_EACH(2, ClickTab)

  void onBuilt() override;
  void fill() override;
  void onFrame() override;
  void ClickTab(int tab);
  void ClickSendSelect(enum_ChatType type);
  void ClickChatName(int key) { ChatNameClickedCon->Open(key); }
  void SendChat() override;

 private:
  Tabs tabs_{Text_Page};
  int newest_ = 0;
};
