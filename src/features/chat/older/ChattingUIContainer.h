#pragma once
#include "features/chat/UICon_Chat.h"
#include "features/chat/older/BlockUIContainer.h"

class ListItem_Chatting : public ListItem_Chat {
 public:
  void ClickListItem() override;  // its speaker's menu
  std::string layoutName() const override { return "ListItem_Chat"; }
};

// The older chat: the lines of the channels that the player wants to read, and on a second page those whom he doesn't
// hear. He picks the channel that he speaks on; whoever says much at once is silent for a while.
class ChattingUIContainer : public UICon {
 public:
  static constexpr int channels = 6, filters = 7, pages = 2;
  WIDGETS(ChatContainer, ChatNameClickedCon, Text_ClickedName, ChatOptionCon, SendSelectContainer, Text_SendSelect,
          InputBg, ChatLimitBg, Text_InputBtn)
  Widgets TabBtn{this, "TabBtn", pages}, Image_Tab{this, "Image_Tab", pages},
      SendSelectBtn{this, "SendSelectBtn", channels}, FilterBtn{this, "FilterBtn", filters};
  Child<InfinitScroll_Chat> RectTransform_Chat{this, "RectTransform_Chat"};
  Child<class BlockUIContainer> BlockUIContainer{this, "BlockUIContainer"};
  CLICKS(SendSelectOpen, OptionOpen, OptionClose, OptionConfirm, SendChat, ClickFriend, ClickParty, ClickBlock,
         ClickWhisper, ChatNameClickedConClose, ComingSoon)
  CLICKS_EACH(pages, ClickTab)
  CLICKS_EACH(channels, ClickSendSelect)
  CLICKS_EACH(filters, FilterBtnClick)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ClickTab(int tab);
  void ComingSoon();

  // --- what he reads
  void ChatProcess(int key);  // a line has come
  void OptionOpen();
  void OptionClose() { ChatOptionCon.hide(); }
  void FilterBtnClick(int place);
  void OptionConfirm();

  // --- who said it
  void ClickChatName(int key);
  void ChatNameClickedConClose();
  void ClickFriend();
  void ClickParty();
  void ClickBlock();
  void ClickWhisper();
  void BlockResult();

  // --- what he says (Speaking.cpp)
  void SendSelectOpen();
  void ClickSendSelect(int place);
  void GetWhisperUniqueResult(int result, CharId unique, const std::string& name);
  void SendChat();

 private:
  using Channel = enum_ChatType;
  void SetChatList();
  void openMenu(Widget& menu);
  Routine closeWithNextTap();
  std::string clickedName() const;  // empty: its line is gone
  void markClicked(ListItem& row);  // while its speaker's menu is open
  void SendSelect(Channel type);
  void NoneWhisperUser();
  void SetInputBtn();
  void blockInput();
  void ChatLimitRelease();

  std::vector<int> lines_;  // the newest first
  RoutineHandle closing_;   // of the menu that is open
  int ClickedChatKey = -1;  // whose it is
  Channel ChatType = Channel::Normal;
  CharId uWhisperCharUnique;  // 0: nobody
  std::string strWhisperName;
  int iPapering_LimitCnt = 6, iPapering_LimitSec = 60;  // so many lines at once close the field for so long
  double fPapering_ReleaseTime = 5;                     // then a line no longer counts
  int iPapering_ChatCnt = 0, iPapering_LimitRemainSec = 0;
};
