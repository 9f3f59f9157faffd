#include "core/Friends.h"
#include "core/Party.h"
#include "devtools/Finger.h"
#include "engine/services/Preferences.h"
#include "features/chat/UICon_Chat.h"
#include "net/packets/Social.h"
#include "support/Field.h"

namespace {
struct ChatSettings : Field {
  ChatSettings() {
    for (int i = 0; i < 3; ++i) own(i).Clear();
    open<UICon_Chat>();
    click("ClickOption");
  }
  static CustumChatSetting& own(int i) { return *chat::customTab(enum_ChatSetting(102 + i)); }
  void name(const char* text) {
    write("_inputField_TapName", text);
    click("ClickNameChange");
  }
  Scope tabs() { return in<ChatCon_Setting_Add_ChatType>(); }
};

TEST_F(ChatSettings, ThePlayerMakesNamesAndTearsDownHisOwnTabs) {
  EXPECT_FALSE(shows("_obj_CustumSetting"));
  click("ClickMainTap", 0, tabs());
  name("사냥");
  tap("Lst_CheckMark1");  // no lines of the whole server
  click("ClickMainTap", 1, tabs());
  name("장터");
  EXPECT_NE(Preferences::text("ChatTypeCheck_2").find("장터"), std::string::npos) << "the game may end here";
  name("");
  EXPECT_TRUE(own(1)._bIsOn);
  EXPECT_EQ(text("Text_SettingName1"), "장터");

  click("ClickMainTap", 0, tabs());
  click("ClickDelete");
  EXPECT_EQ(own(0)._strName, "장터");
  EXPECT_TRUE(own(0).Dic_ChatType_Onoff.at(enum_ChatType::Server));
  EXPECT_FALSE(own(1)._bIsOn);
  EXPECT_NE(own(1)._strName, own(2)._strName);  // a new one has a name of its own
  EXPECT_NE(Preferences::text("ChatTypeCheck_1").find("장터"), std::string::npos);

  click("ClickSettingCon");
  frames(2);
  EXPECT_EQ(text("Text_Tab9"), "장터");
  EXPECT_FALSE(shows("Text_Tab10"));
}

TEST_F(ChatSettings, OnlyTheGamesNameGivesWayToTheFirstLetter) {
  const auto afterTyping = [&] {
    advance(0.5);
    tap("_inputField_TapName");
    Input::feed({.kind = InputKind::Text, .text = "장"});
    frame();
    return text("_inputField_TapName").size();
  };
  const size_t letter = std::strlen("장");
  click("ClickMainTap", 0, tabs());
  EXPECT_EQ(afterTyping(), letter);
  name("장터");
  click("ClickMainTap", 1, tabs());
  click("ClickMainTap", 0, tabs());
  EXPECT_EQ(afterTyping(), 3 * letter);
}

TEST_F(ChatSettings, WhatHeIsNotInKeepsItsMark) {
  click("ClickMainTap", 0, tabs());
  EXPECT_FALSE(control("Lst_CheckMark3")->interactable);
  EXPECT_TRUE(own(0).Dic_ChatType_Onoff.at(enum_ChatType::Party));
  party::PartyState = PartyState::PartyMember;
  click("ClickMainTap", 0, tabs());
  EXPECT_TRUE(control("Lst_CheckMark3")->interactable);
}

TEST_F(ChatSettings, HeSeesWhomHeDoesNotHear) {
  GameMain::dic_BlockUser_New["돌쇠"] = {};
  click("ClickMainTap", 1, in<ChatCon_SettingCon>());
  EXPECT_EQ(text("Text_BlockCnt"), "차단 ( 1 / 20 )");
  click("ClickButton_BlockPlayer");
  back();  // to the list
  EXPECT_FALSE(shows("_obj_AddBlockList"));
  click("ClickButton_BlockPlayer");
  write("_InputField_AddBlockList", "갑순이");
  click("ClickBlockPlayerConfirm", 1);
  EXPECT_EQ(sent<CP_UserBlock>().m_wszName, "갑순이");
  receive(SP_UserBlock{.m_iResult = 9, .m_iType = 1});
  EXPECT_TRUE(shows("_obj_AddBlockList"));
  click("ClickBlockPlayerConfirm", 1);
  receive(SP_UserBlock{.m_iType = 1, .m_UserBlock = {.uCUnique = 5, .m_wszName = "갑순이"}});
  EXPECT_FALSE(shows("_obj_AddBlockList"));
  EXPECT_EQ(text("Text_BlockCnt"), "차단 ( 2 / 20 )");
  click("ClickBlockRelease", row(0));
  EXPECT_EQ(sent<CP_UserBlock>().m_iType, 2);
  receive(SP_UserBlock{.m_iType = 2, .m_UserBlock = {.m_wszName = "돌쇠"}});
  EXPECT_EQ(text("Text_BlockCnt"), "차단 ( 1 / 20 )");
}

// The next one comes under the finger.
TEST_F(ChatSettings, TwoQuickTapsTakeOneAway) {
  for (uint32_t one = 1; one <= 3; ++one)
    GameMain::dic_BlockUser_New["장사꾼" + std::to_string(one)] = {.uCUnique = CharId(one)};
  click("ClickMainTap", 1, in<ChatCon_SettingCon>());
  advance(0.5);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 release = finger.find("ClickBlockRelease")->screenRect().center();
  finger.tapAt(release);
  receive(SP_UserBlock{.m_iType = 2, .m_UserBlock = {.m_wszName = sent<CP_UserBlock>().m_wszName}});
  finger.tapAt(release);
  EXPECT_EQ(sentCount<CP_UserBlock>(), 1);
  advance(0.5);
  finger.tapAt(release);
  EXPECT_EQ(sentCount<CP_UserBlock>(), 2);
  receive(SP_UserBlock{.m_iType = 2, .m_UserBlock = {.m_wszName = sent<CP_UserBlock>().m_wszName}});

  click("ClickMainTap", 0, in<ChatCon_SettingCon>());
  for (const int tab : {0, 1}) click("ClickMainTap", tab, tabs()), name(tab ? "장터" : "사냥");
  click("ClickMainTap", 0, tabs());
  advance(0.5);
  const Vec2 remove = finger.find("ClickDelete")->screenRect().center();
  finger.tapAt(remove);
  finger.tapAt(remove);
  EXPECT_TRUE(own(0)._bIsOn);
  EXPECT_FALSE(own(1)._bIsOn);
}

TEST_F(ChatSettings, LookWell) {
  const char* folder = std::getenv("PICTURES");
  if (!folder) GTEST_SKIP() << "draws into $PICTURES";
  click("ClickMainTap", 0, tabs());
  advance(0.5);
  snapshot(std::string(folder) + "/chat-tabs.png");
  GameMain::dic_BlockUser_New["돌쇠"] = {};
  click("ClickMainTap", 1, in<ChatCon_SettingCon>());
  advance(0.5);
  snapshot(std::string(folder) + "/chat-blocked.png");
}
}  // namespace
