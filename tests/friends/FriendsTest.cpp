// Friends, those to beware of, those not to hear, and the windows beside a player.
#include "core/Party.h"
#include "core/ScreenHooks.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/TimeTexts.h"
#include "devtools/Finger.h"
#include "features/chat/UICon_Chat.h"
#include "features/friends/UICon_Friend.h"
#include "net/packets/Player.h"
#include "net/packets/Social.h"
#include "support/Field.h"
#include "ui/Reach.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
using Ask = NetworkMain::enum_FriendOrAlert;
using Type = enum_FriendType;

struct Friends : Field {
  void news(int type, CharId unique, const char* name, int result = 0) {
    receive(SP_Friend{.m_iResult = result, .m_iType = type, .m_FriendInfo = {.uCUnique = unique, .m_wszName = name}});
  }
  void blocks(CharId unique, const char* name, int type = 1, int result = 0) {
    receive(SP_UserBlock{.m_iResult = result, .m_iType = type, .m_UserBlock = {.uCUnique = unique, .m_wszName = name}});
  }
  static std::string toasted() {
    return SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm")->child("Text")->control->text;
  }
  static friends::People people(int count, uint32_t first = 100) {
    friends::People all;
    for (uint32_t i = 0; i < uint32_t(count); ++i)
      all[CharId(first + i)].strName = "무예인" + std::to_string(first + i);
    return all;
  }
};

TEST_F(Friends, ARequestIsAcceptedRefusedOrWithdrawn) {
  news(101, 5, "임꺽정");
  news(101, 6, "황진이");
  news(101, 7, "홍경래");
  EXPECT_TRUE(BadgeManager_New::isOn(enum_MenuIcon_New::Friend));
  open<UICon_Friend>();
  EXPECT_TRUE(shows("_obj_Badge_Parent_MainTab"));
  click("ClickTextTab", int(Type::Accept_Friend));
  frames(2);

  click("ClickAceept", 1, row(0));
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_Friend>().m_iType, int(Ask::AcceptFriend));
  EXPECT_EQ(sent<CP_Friend>().uCUnique, CharId(5));
  news(101, 8, "전우치");  // somebody else's request is no answer
  EXPECT_TRUE(PlayerControl::IsUILocked());
  news(3, 5, "임꺽정");
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_EQ(text("Text_Name", row(0)), "황진이");

  click("ClickAceept", 0, row(0));
  EXPECT_EQ(sent<CP_Friend>().m_iType, int(Ask::Reject_Friend));
  news(7, 6, "황진이");
  news(102, 7, "홍경래");
  news(102, 8, "전우치");
  EXPECT_TRUE(shows("__Obj_NoneList"));
  EXPECT_FALSE(BadgeManager_New::isOn(enum_MenuIcon_New::Friend));
  click("ClickTextTab", int(Type::CurFriend));
  EXPECT_EQ(text("Text_CurLoginUserNum"), "접속 중 1 / 1");
}

TEST_F(Friends, ComeGoAndAreToldOfByTheirPresentNames) {
  news(1, 5, "임꺽정");
  news(100, 5, "임꺽정");
  EXPECT_TRUE(GameMain::dic_FriendRequest_New.empty());
  GameMain::SetServerTime(1'800'000'000);
  open<UICon_Friend>();
  news(104, 5, "임꺽정");
  EXPECT_EQ(text("Text_CurFriend_State", row(0)), tr("UI.ListItem.Friend.Before"));
  GameMain::dic_Friend_New.at(5).uLogoutTime = GameMain::GetTImestampNowRealTime() - 5 * 3600;
  shown<UICon_Friend>()->UiUpdate();
  EXPECT_EQ(text("Text_CurFriend_State", row(0)), "5시간 전");
  GameMain::dic_Friend_New.at(5).uLogoutTime = GameMain::GetTImestampNowRealTime() + 9;  // clocks differ
  shown<UICon_Friend>()->UiUpdate();
  EXPECT_EQ(text("Text_CurFriend_State", row(0)), tr("UI.ListItem.Friend.Before"));

  receive(SP_ChangeUserAppear{.m_dwCharUnique = 5, .m_strChangeName = "임거정"});
  EXPECT_EQ(text("Text_Name", row(0)), "임거정");
  Setting::AlarmFriend.set(1);
  news(105, 5, "임꺽정");
  EXPECT_NE(toasted().find("임거정"), std::string::npos);
  EXPECT_EQ(text("Text_CurFriend_State", row(0)), tr("UI.ListItem.Friend.Online"));
  click("ClickListItem", row(0));
  EXPECT_EQ(text("Text_SeletedUser"), "임거정");
  news(103, 5, "임거정");
  EXPECT_FALSE(shows("Text_SeletedUser")) << "its button would make him a friend, not remove him";
  EXPECT_TRUE(shows("__Obj_NoneList"));
}

TEST_F(Friends, WhoAskEachOtherAskNoLongerOnceOneAccepts) {
  for (const int accepted : {3, 100}) {
    news(1, 5, "임꺽정");
    news(101, 5, "임꺽정");
    news(accepted, 5, "임꺽정");
    EXPECT_TRUE(GameMain::dic_Friend_New.contains(5));
    EXPECT_TRUE(GameMain::dic_FriendRequest_New.empty() && GameMain::dic_FriendAccept_New.empty()) << accepted;
    news(103, 5, "임꺽정");
  }
}

TEST_F(Friends, WhoIsBlockedIsSilentWhateverHisNameIs) {
  const auto heard = [&](const char* name) {
    const size_t before = UIManager::dic_ChatData.size();
    receive(SP_Chat{.uDetail = 1, .Name = name, .Msg = "사시오"});
    return UIManager::dic_ChatData.size() > before;
  };
  EXPECT_TRUE(heard("장사꾼"));
  NetworkMain::UserBlock("장사꾼", NetworkMain::Block::On);
  EXPECT_EQ(sent<CP_UserBlock>().uCUnique, CharId(0));
  blocks(9, "장사꾼");
  EXPECT_FALSE(heard("장사꾼"));

  for (int told = 0; told < 2; ++told) {
    receive(SP_ChangeUserAppear{.m_dwCharUnique = 9, .m_strChangeName = "큰손"});
    EXPECT_FALSE(heard("큰손")) << told;
  }
  open<UICon_Friend>();
  click("ClickTextTab", int(Type::Block));
  frames(2);
  EXPECT_EQ(text("Text_CurLoginUserNum"), "차단 1 / 20");
  click("ClickBlockRelease", row(0));
  EXPECT_EQ(sent<CP_UserBlock>().m_wszName, "큰손");
  EXPECT_EQ(sent<CP_UserBlock>().uCUnique, CharId(9));
  blocks(9, "큰손", 2, 302);  // the server knows of no such block: so much the better
  EXPECT_TRUE(heard("큰손"));
  EXPECT_TRUE(shows("__Obj_NoneList"));
}

TEST_F(Friends, WhatCantBeAskedIsntSent) {
  GameMain::dic_Friend_New = people(50);
  GameMain::dic_Friend_New[1].strName = "Robin";
  GameMain::dic_FriendRequest_New = people(20, 200);
  GameMain::dic_FriendAccept_New = people(1, 300);
  GameMain::dic_Alert_New = people(20, 400);
  for (int i = 0; i < 20; ++i) GameMain::dic_BlockUser_New["장사꾼" + std::to_string(i)] = {};
  const struct {
    const char* name;
    Ask type;
    const char* answer;
  } refused[] = {{"", Ask::RequestFriend, "UI.Mail.System.InputName"},
                 {"홍길동", Ask::AddAlert, "UI.USER.FRIEND.ERROR.MSG.1"},
                 {"장사꾼3", Ask::RequestFriend, "UI.USER.FRIEND.ERROR.MSG.2"},
                 {"ROBIN", Ask::RequestFriend, "이미 추가된 사용자입니다."},
                 {"황진이", Ask::RequestFriend, "UI.USER.FRIEND.ERROR.MSG.6"},
                 {"황진이", Ask::Revelse_RequestFirend, "UI.USER.FRIEND.ERROR.MSG.4"},
                 {"무예인300", Ask::AcceptFriend, "UI.USER.FRIEND.ERROR.MSG.7"},
                 {"황진이", Ask::AddAlert, "UI.ALERT.ERROR.MSG.1"}};
  for (const auto& [name, type, answer] : refused) {
    NetworkMain::FriendOrAlert_New(name, type);
    EXPECT_EQ(toasted(), tr(answer));
  }
  const std::pair<const char*, const char*> notBlocked[] = {{"[GM]도깨비", "UI.USER.BLOCK.ERROR.MSG.1"},
                                                            {"홍길동", "UI.USER.BLOCK.ERROR.MSG.1"},
                                                            {"장사꾼3", "UI.USER.BLOCK.ERROR.MSG.2"}};
  for (const auto& [name, answer] : notBlocked) {
    NetworkMain::UserBlock(name, NetworkMain::Block::On);
    EXPECT_EQ(toasted(), tr(answer));
  }
  EXPECT_EQ(sentInAll(), 0u);

  NetworkMain::FriendOrAlert_New("무예인300", Ask::Reject_Friend);  // a full list keeps nobody from refusing
  EXPECT_EQ(sent<CP_Friend>().uCUnique, CharId(300));
}

TEST_F(Friends, ListsMayBeLongerThanTheirMessages) {
  SP_Friend_List list;
  for (size_t i = 0; i < list.m_FriendInfo.size(); ++i)
    list.m_FriendInfo[i] = {.uCUnique = CharId(100 + i), .m_wszName = "벗"};
  list.m_RequestInfo[0] = {.uCUnique = 1, .m_wszName = "하나", .m_byType = 1};
  list.m_RequestInfo[1] = {.uCUnique = 2, .m_wszName = "둘", .m_byType = 2};
  list.m_RequestInfo[2] = {.uCUnique = 3, .m_wszName = "셋", .m_byType = 3};
  open<UICon_Friend>();
  receive(list);
  EXPECT_EQ(GameMain::dic_FriendRequest_New.size(), 1u);
  EXPECT_EQ(GameMain::dic_FriendAccept_New.size(), 1u);
  news(100, 1, "하나");
  news(100, 1, "하나");
  EXPECT_EQ(text("Text_CurLoginUserNum"), "접속 중 51 / 51");
  receive(SP_Friend_List{});
  EXPECT_EQ(text("Text_CurLoginUserNum"), "접속 중 0 / 0");
}

TEST_F(Friends, ANameIsAddedToTheListThatShows) {
  open<UICon_Friend>();
  const auto add = [&](Type list, const char* name) {
    click("ClickTextTab", int(list));
    tap("ButtonSet_AddList");
    back();  // to the list
    tap("ButtonSet_AddList");
    write("InputField_AddList", name);
    click("AddFriendResult", 1);
  };
  add(Type::Request_Friend, " 황진이 ");
  EXPECT_EQ(sent<CP_Friend>().m_iType, int(Ask::RequestFriend));
  EXPECT_EQ(sent<CP_Friend>().m_wszName, "황진이");
  news(1, 5, "황진이");
  add(Type::Alert, "황진이");
  EXPECT_EQ(sent<CP_Friend>().m_iType, int(Ask::AddAlert));
  news(4, 5, "황진이");
  add(Type::Block, "황진이");
  EXPECT_EQ(sent<CP_UserBlock>().m_iType, 1);
}

TEST_F(Friends, ARowOpensWhatCanBeDoneWithHim) {
  GameMain::dic_Friend_New = people(1);
  open<UICon_Friend>();
  row(0).object->control->click();
  EXPECT_EQ(text("Text_SeletedUser"), "무예인100");
  EXPECT_EQ(text("Text_Friend"), tr("UI.CHAT.FRIEND.LIST.DEL"));
  click("ClickAlert");
  EXPECT_EQ(sent<CP_Friend>().m_iType, int(Ask::AddAlert));
  EXPECT_FALSE(shows("Text_SeletedUser"));
  news(4, 100, "무예인100");
  row(0).object->control->click();
  EXPECT_EQ(text("Text_Alter"), tr("UI.CHAT.BOUNDARY.CANCEL"));
  UIManager::UIOpen(enum_UICon::UICon_Friend);  // again: it closes
  frames(4);
  open<UICon_Friend>();
  EXPECT_FALSE(shows("Text_SeletedUser"));
}

TEST_F(Friends, ASecondTapOnARowDoesNothingToHim) {
  GameMain::dic_Friend_New = people(6);
  open<UICon_Friend>();
  row(0).object->control->click();
  const Vec2 invitation = control("Text_Party")->object().screenRect().center();  // a row lies under it, too
  click("Close", in<UICon_UserCommunication>());
  Finger finger([this] { frame(); }, 0.02);
  finger.tapAt(invitation);
  ASSERT_TRUE(shows("Text_SeletedUser"));
  finger.tapAt(invitation);
  EXPECT_TRUE(shows("Text_SeletedUser"));
  advance(0.5);
  finger.tapAt(invitation);
  EXPECT_FALSE(shows("Text_SeletedUser")) << "then he has seen it";
}

TEST_F(Friends, ASecondTapRefusesNobodyElse) {
  GameMain::dic_FriendAccept_New = people(2);
  open<UICon_Friend>();
  click("ClickTextTab", int(Type::Accept_Friend));
  advance(0.5);
  Finger finger([this] { frame(); }, 0.02);
  const auto refuse = [&] {  // the first in the list
    for (const Control* one : row(0).object->allBelow<Control>())
      if (ui::isCalled(*one, "ClickAceept:0")) finger.tapAt(one->object().screenRect().center());
    return sentCount<CP_Friend>();
  };
  const int before = sentCount<CP_Friend>();
  EXPECT_EQ(refuse(), before + 1);
  news(7, 100, "무예인100");
  EXPECT_EQ(refuse(), before + 1);
  advance(0.5);
  EXPECT_EQ(refuse(), before + 2);
}

TEST_F(Friends, ALineOfTheChatOpensWhatCanBeDoneWithItsSpeaker) {
  open<UICon_Chat>();
  receive(SP_Chat{.uDetail = 1, .uFieldUnique = mine, .Name = "홍길동", .Msg = "나요"});
  frames(2);
  row(0).object->control->click();
  EXPECT_FALSE(shows("Text_SeletedUser"));
  receive(SP_Chat{.uDetail = 1, .uFieldUnique = 60, .Name = "임꺽정", .Msg = "나도 있소"});
  frames(2);
  row(0).object->control->click();
  EXPECT_EQ(text("Text_SeletedUser"), "임꺽정");
  party::PartyState = PartyState::PartyMember;
  click("ClickParty");  // only who leads invites
  EXPECT_TRUE(shows("Text_SeletedUser"));
  click("ClickWhisper");
  EXPECT_EQ(sent<CP_Chat_Whisper>().name, "임꺽정");
  EXPECT_FALSE(shows("Text_SeletedUser"));
}

TEST_F(Friends, OfTwoQuickTapsTheSecondDoesntUndoTheFirst) {
  player(60, "갑순이", {12, 10});
  FieldObjectManage::find(60)->ShowOutLine();
  frames(4);
  Finger finger([this] { frame(); }, 0.02);
  const std::tuple<const char*, Ask, Ask> buttons[] = {
      {"ButtonSet_Watch", Ask::AddAlert, Ask::RemoveAlert},
      {"ButtonSet_Friend", Ask::RequestFriend, Ask::Revelse_RequestFirend}};
  for (const auto& [button, first, other] : buttons) {
    const Vec2 place = control(button)->object().screenRect().center();
    forgetSent();
    finger.tapAt(place);
    finger.tapAt(place);  // he waits for the answer
    news(int(first), 4711, "갑순이");
    finger.tapAt(place);
    EXPECT_EQ(sentCount<CP_Friend>(), 1) << button;
    EXPECT_EQ(sent<CP_Friend>().m_iType, int(first));
    advance(0.5);
    finger.tapAt(place);
    EXPECT_EQ(sent<CP_Friend>().m_iType, int(other)) << "he has read what it does now";
    news(int(other), 4711, "갑순이");
    advance(0.5);
  }
}

TEST_F(Friends, WhoIsPickedOnTheFieldShowsHisGuildAndWhatHeIsToThePlayer) {
  info._PC_Info._Munpa_Info.munpaUnique = 3;
  info._PC_Info._Munpa_Info.munpaName = "청룡문";
  info._PC_Info._Munpa_Info._stMunpaSYMBOLInfo._i32SymbolIndex = 7;
  player(60, "갑순이", {12, 10});
  UIManager::UIOpen(enum_UICon::UICon_Inven);  // his card lies over what is open beside him
  frames(4);
  FieldObjectManage::find(60)->ShowOutLine();
  frames(4);
  EXPECT_EQ(text("Text_CharName"), "갑순이");
  EXPECT_EQ(text("Text_MunPaName"), "청룡문");
  EXPECT_EQ(control("Image_MunPaImage")->spriteName, "MunpaMark_In_007");
  tap("ButtonSet_Watch");
  news(4, 4711, "갑순이");  // known by another number there
  EXPECT_EQ(text("Text_Watch"), tr("SYSTEM.BASIC.COMMUNICATION.TYPE.5"));
  tap("ButtonSet_Block");
  blocks(4711, "갑순이");
  EXPECT_EQ(text("Text_Block"), tr("UI.CHAT.BLOCK.CANCEL"));
  FieldObjectManage::find(60)->HideOutLine();
  EXPECT_FALSE(shows("Text_CharName"));
}

TEST(TimeSpanText, FillsEachMarkWithItsPart) {
  constexpr uint32_t span = ((2 * 24 + 5) * 60 + 7) * 60 + 9;
  const std::pair<const char*, const char*> cases[] = {{"{0:%d}일 전", "2일 전"},
                                                       {"{0:%h}시간 {0:%m}분", "5시간 7분"},
                                                       {"{0:hh\\:mm\\:ss}", "05:07:09"},
                                                       {"{0}, {0:%d", "{0}, {0:%d"}};
  for (const auto& [text, filled] : cases) EXPECT_EQ(timeSpanText(text, span), filled);
}
}  // namespace
