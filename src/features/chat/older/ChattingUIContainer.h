#pragma once
#include "features/chat/UICon_Chat.h"
#include "features/chat/older/BlockUIContainer.h"
#include "features/friends/UserPanels.h"

class ListItem_Chatting : public ListItem_Chat {
 public:
  void ClickListItem() override;
  std::string layoutName() const override { return "ListItem_Chat"; }
};

class ChatPages : public View {
 public:
  Widgets Text_Page{this, "Text_Tab", 2};
  Tabs tabs{Text_Page};
  CLICKS_EACH(2, ClickTab)
  void ClickTab(int tab);
  Vec2 ownSize() const override { return {460, 84}; }
};

// The older chat window: the lines on one page, those who aren't heard on the other.
class ChattingUIContainer : public UICon_Chat {
 public:
  Child<ChatPages> TabBtn{this, "TabBtn"};
  Child<ChatCon_InteractUser> ChatNameClickedCon{this, "ChatCon_InteractUser"};
  Child<::BlockUIContainer> BlockUIContainer{this, "BlockUIContainer"};

  void onBuilt() override;
  void fill() override;
  void onFrame() override;
  void ClickTab(int tab);
  void ClickSendChatType(enum_ChatType type) override;
  void ClickChatName(int key) { ChatNameClickedCon->Open(key); }
  void SendChat() override;
  std::string layoutName() const override { return "UICon_Chat"; }

 private:
  int newest_ = 0;
};
