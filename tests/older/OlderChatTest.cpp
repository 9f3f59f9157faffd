// The older chat: what is read, what is said where, and what can be done with a speaker.
#include "OlderScreens.h"
#include "core/Friends.h"
#include "devtools/Finger.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "net/packets/Social.h"

namespace {
class OlderChat : public OlderScreens {
 protected:
  enum Place { Normal, Server, Local, Guild, Party, Whisper };
  void hear(enum_ChatType channel, const std::string& name, const std::string& text) {
    NetworkProcess::OnChat({.iType = channel, .strName = name, .strChat = text});
    frames(2);
  }
  void say(const std::string& line) {
    write("InputBg", line);
    click("SendChat");
  }
};

TEST_F(OlderChat, OnlyTheChosenChannelsAreReadAndWhispersAlways) {
  ChattingUIContainer& chat = opened<ChattingUIContainer>();
  hear(enum_ChatType::Server, "박씨", "안녕하세요");
  EXPECT_EQ(row(0).object->need<ListItem_Chatting>().Text_Chat.text(), "[전체] 안녕하세요") << "as he picks it";
  chat.OptionOpen();
  for (Widget& filter : chat.FilterBtn) filter.on(false);
  chat.OptionConfirm();
  frames(2);
  EXPECT_EQ(chat.RectTransform_Chat->DataCnt, 0);
  hear(enum_ChatType::Server, "박씨", "아무도 없나요");
  EXPECT_EQ(chat.RectTransform_Chat->DataCnt, 0);
  hear(enum_ChatType::Whisper, "임꺽정", "여기 있소");
  EXPECT_EQ(chat.RectTransform_Chat->DataCnt, 1);
  chat.Close();
  chat.Open();
  EXPECT_EQ(chat.RectTransform_Chat->DataCnt, 1) << "the device remembers it";
}

TEST_F(OlderChat, ALineGoesOutOnItsChannelAndAWhisperNamesItsPartnerFirst) {
  ChattingUIContainer& chat = opened<ChattingUIContainer>();
  chat.ClickSendSelect(Party);
  answer(true);
  say("반갑습니다");
  EXPECT_EQ(sent<CP_Chat>().iType, int(enum_ChatType::Normal)) << "he has no party";
  chat.ClickSendSelect(Whisper);
  forgetSent();
  say("임꺽정");
  EXPECT_EQ(sentCount<CP_Chat>(), 0);
  EXPECT_EQ(std::string(sent<CP_Chat_Whisper>().name), "임꺽정");
  receive(SP_Chat_Whisper{.iResult = 0, .charUnique = 8});
  EXPECT_EQ(chat.Text_InputBtn.text(), tr("UI.ConFirm.Cancel"));
  say("거기 있소?");
  EXPECT_EQ(sent<CP_Chat>().iType, int(enum_ChatType::Whisper));
  click("SendChat");  // nothing is written: the next one is meant for somebody else
  forgetSent();
  say("박씨");
  EXPECT_EQ(sentCount<CP_Chat>(), 0);

  GameMain::MyMapIndex = 103;
  chat.ClickSendSelect(Local);
  say("누구 없소");
  EXPECT_EQ(sentCount<CP_Chat>(), 0) << "who is exiled isn't heard far away";
}

TEST_F(OlderChat, AWhisperReachesHimWhoseNameStandsThere) {
  ChattingUIContainer& chat = opened<ChattingUIContainer>();
  const auto find = [this](const char* name, CharId unique) {
    NetworkProcess::SendGetWhisperUnique(name);
    receive(SP_Chat_Whisper{.charUnique = unique});
    frames(2);
  };
  chat.ClickSendSelect(Whisper);
  find("임꺽정", 8);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 button = chat.Text_InputBtn.object().screenRect().center();
  write("InputBg", "거기 있소?");
  for (int tap = 0; tap < 2; ++tap) finger.tapAt(button);
  EXPECT_EQ(chat.Text_InputBtn.text(), tr("UI.ConFirm.Cancel")) << "two quick taps send his line, not him away";
  finger.rest(0.5);
  finger.tapAt(button);
  EXPECT_EQ(chat.Text_InputBtn.text(), tr("SYSTEM.INPUT"));

  chat.ClickSendSelect(Normal);
  find("임꺽정", 8);  // from his menu on the field
  say("우리끼리 하는 말이오");
  EXPECT_EQ(sent<CP_Chat>().iType, int(enum_ChatType::Whisper)) << "nobody else hears it";
  chat.Close();
  find("박씨", 9);  // from the list of friends
  UIManager::AllUIClose(false);
  chat.Open();
  forgetSent();
  say("우리끼리 하는 말이오");
  EXPECT_EQ(sentCount<CP_Chat>(), 0) << "the server would pass it on to another";
}

TEST_F(OlderChat, WhoSaysMuchAtOnceIsSilentForAWhile) {
  ChattingUIContainer& chat = opened<ChattingUIContainer>();
  int lines = 0;
  while (!chat.ChatLimitBg.shown() && ++lines < 20) say("반갑습니다");
  EXPECT_EQ(sentCount<CP_Chat>(), lines - 1);
  say("반갑습니다");
  EXPECT_EQ(sentCount<CP_Chat>(), lines - 1);
  advance(62);
  EXPECT_FALSE(chat.ChatLimitBg.shown());
  say("반갑습니다");
  EXPECT_EQ(sentCount<CP_Chat>(), lines);
}

TEST_F(OlderChat, ASpeakersMenuActsOnHimAndClosesWithTheNextTouch) {
  ChattingUIContainer& chat = opened<ChattingUIContainer>();
  for (int i = 0; i < 9; ++i) hear(enum_ChatType::Whisper, "임꺽정", "안녕하세요");
  const auto open = [&] {
    chat.ClickChatName(UIManager::dic_ChatData.rbegin()->first);
    frames(1);
    return chat.ChatNameClickedCon.shown();
  };
  EXPECT_TRUE(open());
  const Rect menu = chat.ChatNameClickedCon.object().screenRect();
  chat.ChatNameClickedConClose();
  Finger finger([this] { frame(); }, 0.02);
  for (int tap = 0; tap < 2; ++tap) finger.tapAt(menu.center() - Vec2{menu.width / 4, 0});  // "befriend" comes up there
  finger.rest(0.3);
  EXPECT_TRUE(chat.ChatNameClickedCon.shown());
  EXPECT_EQ(sentInAll(), 0u) << "he only tapped the name twice";
  open();
  finger.tapAt({menu.center().x, Screen::size().y - 40});  // the window's title
  finger.rest(0.1);
  EXPECT_FALSE(chat.ChatNameClickedCon.shown());

  open();
  chat.ClickBlock();
  EXPECT_EQ(std::string(sent<CP_UserBlock>().m_wszName), "임꺽정");
  EXPECT_FALSE(chat.ChatNameClickedCon.shown());
  open();
  chat.SendSelectOpen();
  EXPECT_FALSE(chat.ChatNameClickedCon.shown()) << "it would cover the channels";
  open();
  EXPECT_FALSE(chat.SendSelectContainer.shown());
  chat.ClickParty();
  EXPECT_EQ(std::string(sent<CP_Party>().strName), "임꺽정");
  open();
  UIManager::dic_ChatData.clear();
  forgetSent();
  chat.ClickFriend();
  EXPECT_EQ(sentInAll(), 0u) << "his line is gone";
}

TEST_F(OlderChat, WhoIsntHeardStandsOnAPageOfHisOwn) {
  GameMain::dic_BlockUser_New.set("임꺽정", {.uCUnique = 5});
  ChattingUIContainer& chat = opened<ChattingUIContainer>();
  chat.ClickTab(1);
  frames(2);
  EXPECT_NE(chat.BlockUIContainer->Text_BlockCnt.text().find("(1/20)"), std::string::npos);
  chat.BlockUIContainer->ClickBlockRelease();
  EXPECT_EQ(sentCount<CP_UserBlock>(), 0) << "nobody is picked";
  Finger([this] { frame(); }, 0.02)
      .tapAt(chat.BlockUIContainer->RectTransform_Block.row(0)->object().screenRect().center());
  frames(3);
  EXPECT_TRUE(chat.BlockUIContainer->BlockNameClickedCon.shown()) << "the end of that tap doesn't close it";
  chat.BlockUIContainer->ClickBlockRelease();
  EXPECT_EQ(std::string(sent<CP_UserBlock>().m_wszName), "임꺽정");
}
}  // namespace
