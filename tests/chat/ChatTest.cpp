#include "core/Friends.h"
#include "core/HudHooks.h"
#include "core/Party.h"
#include "devtools/Finger.h"
#include "engine/draw/Input.h"
#include "engine/draw/Painter.h"
#include "features/chat/MiniChattingUIContainer.h"
#include "features/chat/UICon_Chat.h"
#include "net/packets/Player.h"
#include "net/packets/Social.h"
#include "startup/EndpointUrls.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "ui/dialogs/ScreenOpeners.h"

namespace {
using C = enum_ChatType;

struct Chat : Field {
  Chat() {
    BaseScreenUI::build();
    UIManager::dic_ChatData.clear();  // what the game says when one enters
    chat::chooseTab(enum_ChatSetting::All);
  }
  void say(C channel, const char* text, const char* name = "임꺽정", uint32_t more = 0) {
    receive(SP_Chat{.uDetail = uint32_t(channel) | more, .Name = name, .Msg = text});
  }
  void press(Key key) {
    Input::feed({.kind = InputKind::Key, .phase = InputPhase::Began, .key = key});
    frame();
  }
  void type(const char* text) {
    write("Chatting_InputField", text);
    control("Chatting_InputField")->focus();
  }
  std::string newest() const { return UIManager::dic_ChatData.rbegin()->second.strChat; }
};

TEST_F(Chat, EachChannelKeepsItsNewestLinesAndTheTabShowsItsOwn) {
  say(C::Whisper, "먼저");
  for (int i = 0; i < 201; ++i) say(C::Server, std::to_string(i).c_str());
  EXPECT_EQ(UIManager::dic_ChatData.size(), 201u);
  EXPECT_EQ(UIManager::dic_ChatData.begin()->second.strChat, "먼저");
  EXPECT_EQ(std::next(UIManager::dic_ChatData.begin())->second.strChat, "1");

  open<UICon_Chat>();
  click("ClickChatType", int(enum_ChatSetting::Whisper));
  frames(2);
  EXPECT_EQ(UIManager::list_ChatID.size(), 1u);
  EXPECT_EQ(text("Text_CharName", row(0)), ">>임꺽정");
  say(C::Server, "딴 이야기");
  EXPECT_EQ(UIManager::list_ChatID.size(), 1u);
  say(C::Whisper, "들리오?", "임꺽정", 1 << 16);
  EXPECT_EQ(text("Text_CharName", row(0)), "<<임꺽정");

  click("ClickChatType", int(enum_ChatSetting::Party));  // he is in none
  EXPECT_EQ(chat::chosenTab(), enum_ChatSetting::Whisper);
  open<UICon_Chat>();
  EXPECT_FALSE(shown<UICon_Chat>()) << "what opens it closes it";
}

TEST_F(Chat, ItsTabIsInSightTheFirstTimeToo) {
  chat::chooseTab(enum_ChatSetting::World);  // as the device has kept it
  const Rect strip = open<UICon_Chat>().Scroll_Tabs.object().screenRect();
  EXPECT_TRUE(strip.contains(control("Text_Tab7")->object().screenRect().center()));
}

TEST_F(Chat, WhoIsNoLongerInAPartyReadsAllLinesUnderTheirOwnTitle) {
  party::PartyState = PartyState::PartyMember;
  open<UICon_Chat>();
  click("ClickChatType", int(enum_ChatSetting::Party));
  party::PartyNone();
  say(C::Server, "다들 어디 있소?");
  EXPECT_EQ(text("Text_MainTab"), chat::titleOf(enum_ChatSetting::All));
}

TEST_F(Chat, OthersWordsAreOnlyWords) {
  const std::pair<const char*, const char*> cases[] = {
      {"<a href=1>금</a>", "href=1>금</a>"},
      {"<<a a href=1>금", "href=1>금"},
      {"<<a size=90>큰", "=90>큰"},
      {"<b>굵게</b>", "굵게"},
      {"한 줄\n[공지] 둘", "한 줄 [공지] 둘"},
      {"1 < 2 > 0", "1 < 2 > 0"},
  };
  for (const auto& [said, shown] : cases) {
    say(C::Server, said);
    EXPECT_EQ(newest(), shown);
  }
  hud::systemChat("<color=#FF0000>붉게</color>", 7);
  EXPECT_EQ(newest(), "<color=#FF0000>붉게</color>");
}

TEST_F(Chat, WhoIsBlockedOrNotThereIsntHeard) {
  player(20, "황진이", {11, 10});
  receive(SP_Chat{.uFieldUnique = 20, .Name = "황진이", .Msg = "안녕"});
  EXPECT_EQ(newest(), "안녕");
  receive(SP_Chat{.uFieldUnique = 21, .Name = "유령", .Msg = "우우"});
  GameMain::dic_BlockUser_New["황진이"] = {};
  receive(SP_Chat{.uFieldUnique = 20, .Name = "황진이", .Msg = "여보세요"});
  say(C::Server, "여보세요", "황진이");
  EXPECT_EQ(UIManager::dic_ChatData.size(), 1u);
  say(C::Monkey, "공연", "황진이");
  EXPECT_EQ(UIManager::dic_ChatData.rbegin()->second.iType, C::Normal);
  EXPECT_EQ(UIManager::dic_ChatData.size(), 2u);
  say(C::Whisper, "거기 있소?", "임꺽정", 1 << 20);
  EXPECT_EQ(UIManager::dic_ChatData.rbegin()->second.iType, C::System);
  EXPECT_EQ(lastToast(), "");
  chat::chooseTab(enum_ChatSetting::Whisper);  // where that line doesn't stand
  say(C::Whisper, "거기 있소?", "임꺽정", 1 << 20);
  EXPECT_EQ(lastToast(), tr("UI.CHAT.ERROR.MSG.9"));
}

TEST_F(Chat, ATapMeansWhoStoodThereWhenTheFingerCameDown) {
  say(C::Server, "누구 없소?", "임꺽정");
  open<UICon_Chat>();
  const Vec2 place = row(0).object->screenRect().center();
  Pointer::down(1, place);
  say(C::Server, "나 여기 있소", "장길산");
  Pointer::up(1, place);
  frames(4);
  EXPECT_EQ(text("Text_SeletedUser"), "임꺽정");
}

TEST_F(Chat, ASecondTapOnALineDoesNothingToItsSpeaker) {
  say(C::Server, "누구 없소?", "임꺽정");
  open<UICon_Chat>();
  Finger finger([this] { frame(); }, 0.02);
  advance(1);
  finger.tapAt(row(0).object->screenRect().center());
  frames(4);
  ASSERT_TRUE(control("Text_Party"));
  const Vec2 invitation = control("Text_Party")->object().screenRect().center();  // the list is open where he tapped
  finger.tapAt(invitation);
  EXPECT_EQ(text("Text_SeletedUser"), "임꺽정");
  advance(0.5);
  finger.tapAt(invitation);
  EXPECT_FALSE(control("Text_SeletedUser")) << "then he has seen it";
}

TEST_F(Chat, ALineGoesOutOnceAndOnlyByEnterOrTheButton) {
  open<UICon_Chat>();
  type("반갑소");
  control("Chatting_InputField")->unfocus();  // he taps elsewhere
  advance(1);
  EXPECT_EQ(sentCount<CP_Chat>(), 0);
  EXPECT_EQ(text("Chatting_InputField"), "반갑소");

  control("Chatting_InputField")->focus();
  press(Key::Return);
  click("SendChat");
  advance(1);
  EXPECT_EQ(sentCount<CP_Chat>(), 1);
  EXPECT_EQ(sent<CP_Chat>().Msg, "반갑소");
  EXPECT_EQ(text("Chatting_InputField"), "");

  type("또 보오");
  press(Key::Return);
  advance(1);
  EXPECT_EQ(sentCount<CP_Chat>(), 2);
}

TEST_F(Chat, TheEnterKeyTalksWhereDevelopersPlay) {
  press(Key::Return);
  frames(4);
  EXPECT_FALSE(shown<UICon_Chat>());
  DEFINE_URL::select_server = 1;
  press(Key::Return);
  frames(4);
  ASSERT_TRUE(shown<UICon_Chat>());
  press(Key::Return);
  EXPECT_TRUE(control("Chatting_InputField")->focused());
}

TEST_F(Chat, OperatorsOrdersAreNeverSaidAloud) {
  open<UICon_Chat>();
  const std::string notice(60, 'a');
  type("/GM 공지 ");
  control("Chatting_InputField")->type(notice);
  click("SendChat");
  EXPECT_EQ(sent<CP_Chat_Notice>().Msg, notice);
  type("/gm 아이템 3");
  click("SendChat");
  EXPECT_EQ(sentCount<CP_Chat>(), 0);
}

TEST_F(Chat, WhoSendsTooMuchWaitsAMinute) {
  open<UICon_Chat>();
  for (int i = 0; i < 7; ++i) {
    type("사시오");
    click("SendChat");
  }
  EXPECT_EQ(sentCount<CP_Chat>(), 6);
  EXPECT_TRUE(shows("ChatLimitBg"));
  advance(58);
  EXPECT_TRUE(shows("ChatLimitBg"));
  advance(3);
  EXPECT_FALSE(shows("ChatLimitBg"));
  type("이제 되오?");
  click("SendChat");
  EXPECT_EQ(sentCount<CP_Chat>(), 7);
}

TEST_F(Chat, AWhisperFirstLooksForItsPartner) {
  auto& window = open<UICon_Chat>();
  window.ClickSendChatType(C::Whisper);
  type("임꺽정");
  click("SendChat");
  EXPECT_EQ(sent<CP_Chat_Whisper>().name, "임꺽정");
  receive(SP_Chat_Whisper{.charUnique = 77});
  frames(4);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_EQ(control("Chatting_InputField")->placeholder, "임꺽정 : 내용을 입력하세요.");
  receive(SP_ChangeUserAppear{.m_dwCharUnique = 77, .m_strChangeName = "임거정"});
  EXPECT_EQ(control("Chatting_InputField")->placeholder, "임거정 : 내용을 입력하세요.");
  type("어디요?");
  click("SendChat");
  EXPECT_EQ(sent<CP_Chat>().iType, int(C::Whisper));
  EXPECT_EQ(sent<CP_Chat>().Msg, "어디요?");
}

TEST_F(Chat, TheFieldNamesNobodyWhenAllHearIt) {
  auto& window = open<UICon_Chat>();
  window.OpenAsWisper(0, 77, "임꺽정");
  for (int i = 0; i < 7; ++i) {
    type("사시오");
    click("SendChat");
  }
  window.ClickSendChatType(C::Normal);  // while he has to wait
  advance(61);
  EXPECT_EQ(control("Chatting_InputField")->placeholder, tr("SYSTEM.BASIC.INPUT.CHAT"));
}

TEST_F(Chat, ALinkToAPlaceTravelsWithItsLineAndTakesOthersThere) {
  open<UICon_Chat>();
  click("RegistHrfCurPosTP");
  control("Chatting_InputField")->focus();
  frame();
  press(Key::Backspace);
  EXPECT_FALSE(shows("TextPic_HyperRink_Obj")) << "there was nothing else to take back";
  click("ClickOption");
  UIManager::UIOpen_Chat_HrefLink(chat::linkToMyPlace());  // as the map does
  frames(4);
  EXPECT_TRUE(shows("TextPic_HyperRink_Obj")) << "the settings give way";
  type("이리 오시오");
  press(Key::Return);
  advance(1);
  EXPECT_EQ(sentCount<CP_Chat>(), 0);  // the link might still change
  click("SendChat");
  const CP_Chat sentLine = sent<CP_Chat>();
  EXPECT_EQ(sentLine._ui32Position, NetworkMain::CombineXY(10, 10));
  EXPECT_FALSE(shows("TextPic_HyperRink_Obj"));

  receive(SP_Silver{.iSilver = 500});
  receive(SP_Chat{.uDetail = 1,
                  ._ui32Position = sentLine._ui32Position,
                  ._ui32MapIndex = sentLine._ui32MapIndex,
                  .Name = "임꺽정",
                  .Msg = "이리 오시오"});
  frames(2);
  static_cast<ListItem_Chat&>(*row(0).object->get<ListItem>()).ClickHrf("");
  frames(4);
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_CHAT_WARP>()._ui32Position, sentLine._ui32Position);
  receive(SP_CHAT_WARP{});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  receive(SP_Chat{.uDetail = 1, ._ui32Position = 0xA000A, ._ui32MapIndex = 77, .Name = "임꺽정", .Msg = "어디게?"});
  EXPECT_EQ(newest(), "이리 오시오") << "there is no such place";
}

TEST_F(Chat, AnItemThatSomebodyShowsOpensUnderTheFinger) {
  open<UICon_Chat>();
  receive(SP_CHAT_ITEM{
      .uDetail = 1, .Name = "임꺽정", .Msg = "얼마요?", .stLinkedItem = {.iIndex = 101, .dwDetailTwo = 7 << 13}});
  advance(1);
  const Control& line = *control("Text_Chat", row(0));
  const Rect box = line.object().rect(), seen = line.object().screenRect();
  const std::vector<TextAnchor> links = textAnchors(line.text, line.style, box.width, box.height);
  ASSERT_EQ(links.size(), 1u);
  EXPECT_NE(line.text.find("+7 청동검"), std::string::npos) << line.text;
  const Vec2 middle = links[0].area.center() * (seen.width / box.width);
  Finger finger([this] { frame(); }, 0.02);
  finger.tapAt({seen.x + middle.x, seen.y + seen.height - middle.y});
  frames(4);
  EXPECT_NE(text("Text_ItemName").find("청동검"), std::string::npos);
  EXPECT_FALSE(shows("Text_SeletedUser")) << "the menu of who has shown it stays away";
}

TEST_F(Chat, TheMainScreenShowsTheNewestForAWhile) {
  auto* strip = BaseScreenUI::panel<MiniChattingUIContainer>();
  ASSERT_TRUE(strip);
  advance(10);
  EXPECT_FALSE(strip->activeInScene());
  for (const char* line : {"하나", "둘", "셋", "넷"}) say(C::Server, line);
  EXPECT_TRUE(strip->activeInScene());
  EXPECT_NE(strip->ListItem[2].Text_Chatting.text().find("넷"), std::string::npos);
  EXPECT_NE(strip->ListItem[0].Text_Chatting.text().find("둘"), std::string::npos);
  std::string longest;
  for (int i = 0; i < 50; ++i) longest += "말";
  say(C::Server, longest.c_str(), "가나다라마바사아자차");
  const SceneObject& newest = strip->ListItem[2].object();
  EXPECT_LE(newest.height(), newest.parent()->height()) << "its speaker would be cut off";
  advance(4);
  say(C::Server, "다섯");
  advance(4);
  EXPECT_TRUE(strip->activeInScene());
  advance(3);
  EXPECT_FALSE(strip->activeInScene());
}

TEST_F(Chat, LooksWell) {
  const char* folder = std::getenv("PICTURES");
  if (!folder) GTEST_SKIP() << "draws into $PICTURES";
  say(C::Server, "북문 앞에서 늑대 잡으실 분 구합니다. 스무 명만 채우면 바로 떠나겠습니다. 늦지 마시오!");
  say(C::Whisper, "검은 언제 돌려주오?", "임꺽정", 1 << 16 | 1 << 22);
  receive(
      SP_Chat{.uDetail = 1, ._ui32Position = 0xA000A, ._ui32MapIndex = 1002, .Name = "황진이", .Msg = "이리 오시오"});
  hud::systemChat("철검을 얻었습니다.", 7);
  say(C::Server, "북문 앞에서 늑대 잡으실 분 구합니다. 스무 명만 채우면 바로 떠나겠습니다.");
  advance(0.5);
  snapshot(std::string(folder) + "/minichat.png");
  open<UICon_Chat>();
  click("RegistHrfCurPosTP");
  advance(1);
  snapshot(std::string(folder) + "/chat.png");
}
}  // namespace
