#pragma once
#include "core/Hook.h"
#include "features/chat/Lines.h"
#include "features/chat/Settings.h"
#include "features/chat/Tabs.h"
#include "ui/Helpers.h"
#include "ui/lists/InfinitScroll_Chat.h"

class ListItem_Chat : public ListItem, public PointerTarget {
 public:
  WIDGETS(Text_CharName, _VillainMake, Text_Time, Text_Chat)
  CLICKS(ClickListItem)
  void onBuilt() override;
  void ClickListItem() override;  // the speaker's panel
  void ClickHrf(const std::string& key);
  void show(int key, chat::Tags tags = chat::tagOf);
  bool onPointerDown(PointerEvent&) override { return touched_ = DataKey, false; }

 private:
  int meant();  // the line that stood here when the finger came down: another may have come since
  int64_t touched_ = 0;
};

// The chat's window: what was said, by tabs, and the field for what the player says.
class UICon_Chat : public UICon {
 public:
  WIDGETS(Text_MainTab, Scroll_Tabs, TextPic_HyperRink_Obj, DropDown_ChatType, Chatting_InputField, ChatLimitBg,
          ChatCon)
  Widgets Text_Tab{this, "Text_Tab", chat::tabCount}, Image_Tab{this, "Image_Tab", chat::tabCount},
      Badge_Tab{this, "Badge_Tab", chat::tabCount};
  Child<::InfinitScroll_Chat> InfinitScroll_Chat{this, "InfinitScroll_Chat"};
  Child<ChatCon_SettingCon> _ChatCon_SettingCon{this, "ChatCon_SettingCon"};
  CLICKS(ClickOption, ClickSettingCon, SendChat, RegistHrfCurPosTP, RemoveHrefEvent)
  CLICKS_EACH(chat::tabCount, ClickChatType)

  void onBuilt() override;
  void Open() override;  // or closes it
  void fill() override;
  void Close() override;
  void OnBadges() override;
  void AddChatList();  // a line has come

  void ClickChatType(enum_ChatSetting tab, float slides = 0.2f);  // so many seconds into the middle
  void ClickSendChatType(enum_ChatType channel);
  void ClickOption();           // the settings take the place of the lines
  void ClickSettingCon();       // and give it back
  void CustumSettingChanged();  // the player's own tabs

  // --- whispers
  void OpenAsWisper(int result, CharId unique, const std::string& name);
  void partnerRenamed(CharId unique, const std::string& name);

  // --- the link that goes with the next line
  void Open_HrefLink(chat::Link link);
  void RegistHrfCurPosTP();  // the player's own place
  void RemoveHrefEvent();

  void PocusOn();  // the player types
  void SendChat();

 private:
  void showChannel();      // the chosen one, whatever the player has tapped
  void NoneWhisperUser();  // the next line names another partner
  enum_ChatType CurChatType = enum_ChatType::Normal;
  int iPapering_LimitCnt = 6, iPapering_LimitSec = 60;  // so many lines at once close the field for so long
  double fPapering_ReleaseTime = 5;                     // then a line no longer counts

  void openLines();  // not the settings, if these show
  void SetInputBtn();
  void showHint();
  void showLink(bool on);
  void Set_After_ChatSend();
  void lockInput();
  void ChatLimitRelease();

  enum_ChatSetting tab_ = enum_ChatSetting::All;  // whose lines it shows
  CharId uWhisperCharUnique;                      // 0: he isn't known yet, and what is typed is his name
  std::string strWhisperName;
  chat::Link CurHrf;
  int iPapering_ChatCnt = 0, iPapering_LimitRemainSec = 0;
};

namespace chat {
void openSpeaker(int line);  // what can be done with who said it
float heightOf(int line, float listWidth, Tags tags = tagOf);
bool isOperators(std::string_view line);      // begins as their orders do
int longest(std::string_view line);           // so many letters travel
bool sendOperators(const std::string& line);  // false: it isn't understood, and doesn't go out
bool operatorCommand(const std::string& line);
std::vector<std::string> operatorCommands();  // their words: "/GM 레벨 30" is one of them
void film(size_t without);                    // a Film: without it, or with it again; beyond them: without all
}  // namespace chat
