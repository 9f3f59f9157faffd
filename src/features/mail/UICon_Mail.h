#pragma once
#include "features/mail/Letters.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_Mail : public ListItem {
 public:
  WIDGETS(Badge, Text_Title, Text_Content, Text_Time)
  Children<ItemIcon_New> ItemIcon{this, "ItemIcon", 4};
  CLICKS(MailGain)
  void show(const MailData& mail);
  void MailGain();
};

class ListItem_Note : public ListItem {
 public:
  WIDGETS(Badge, Text_Title, Text_Content, Text_Sender, Text_Time, Button_Read)
  CLICKS(NoteRead)
  void show(const NoteData& note);
  void NoteRead();
};

// Mail with gifts; notes from other players, one of them to be read; a note to be written.
class UICon_Mail : public UICon {
 public:
  enum MailTab { Mail, Note, NoteWriting, Tabs_ };
  WIDGETS(MailContainer, NoteContainer, NoteReadContainer, NoteWritingContainer)
  WIDGETS(Button_Type1_AllGain, _Obj_NoneMail, Button_Type1_AllRead, Button_Type1_AllDel, _Obj_NoneNote)
  WIDGETS(Text_From, Text_Title, Input_OnlyRead, Text_SendTime, Button_Type1_Block)
  WIDGETS(InputContainer_Receiver, InputContainer_Title, InputContainer_Content, Text_ReceiverName, Text_CostCoin)
  Widgets Text_MainTab{this, "Text_MainTab", Tabs_}, Obj_MainTabSelected{this, "Obj_MainTabSelected", Tabs_},
      Badge_Tab{this, "Badge_Tab", Tabs_}, Image_FromType{this, "Image_FromType", 3},
      Image_Receiver{this, "Image_Receiver", 3};
  Rows<ListItem_Mail> InfinitScroll_Mail{this, "InfinitScroll_Mail"};
  Rows<ListItem_Note> InfinitScroll_Note{this, "InfinitScroll_Note"};
  CLICKS(ClickAllMailGain, ClickAllNoteRead, ClickAllNoteDel, ClickBack, ClickReply, ClickBlock, ClickDel, ClickSend)
  CLICKS_EACH(Tabs_, ClickTab, ClickNoteReceiverType)

  void onBuilt() override;
  void fill() override { MainTab(Mail, ""); }
  void Close() override;
  void OnBadges() override;
  void refresh();           // the lists have changed
  void UpdateUI(int type);  // the server says that there is something new: 1 notes, 2 mail

  void ClickTab(int tab) { MainTab(tab, ""); }
  void MainTab(int tab, const std::string& receiver);

  void ClickAllMailGain() { NetworkMain::GetAllMail(); }

  // --- notes
  void ClickAllNoteRead();
  void ClickAllNoteDel();
  void NoteReadResult(uint32_t unique, const std::string& text);
  void NoteDelResult() { ClickTab(Note); }
  void ClickBack();
  void ClickReply();
  void ClickBlock();
  void showBlock();  // can its writer be blocked?
  void ClickDel() { NetworkMain::NoteDel(reading_); }

  // --- writing one
  void ClickNoteReceiverType(int kind);
  void ClickSend();
  void NoteSendResult();

 private:
  void showMail();
  void showNotes();
  void NoteWritingOpen(const std::string& receiver);
  void showNotePrice();
  Tabs tabs_{Text_MainTab, Obj_MainTabSelected, {&MailContainer, &NoteContainer, &NoteWritingContainer}};
  std::vector<uint32_t> mails_, notes_;  // as they are listed
  uint32_t reading_ = 0;                 // the open note
  int receiverKind_ = 0;
};
