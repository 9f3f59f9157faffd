#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "devtools/Finger.h"
#include "engine/ui/Taps.h"
#include "features/party/PartyTabUIContainer.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Talks.h"
#include "net/packets/Social.h"
#include "net/session/WorldHooks.h"
#include "support/Field.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

namespace {
using Kind = PartyRequestKind;
constexpr uint32_t myself = 100, friendly = 200;

struct Parties : Field {
  Parties() {
    PlayData::_CharUnique = myself;
    BaseScreenUI::build();
    forgetSent();
  }
  PartyMemberInfo seat(CharId unique, const char* name, FieldId onField, int hp = 100) {
    return {.charunique = unique, .fieldunique = onField, .charJob = 2, .name = name, .fHp = hp, .fMp = 100};
  }
  void members(std::initializer_list<PartyMemberInfo> all) {
    SP_Party_MemberInfo list;
    std::copy(all.begin(), all.end(), list.PartyMemberInfo.begin());
    receive(list);
  }
  void lead() { members({seat(myself, "홍길동", mine), seat(friendly, "갑순이", 20)}); }
  void showPage() {
    QuestTapCon::Click_QuestPartyCon(1, false, true);
    advance(0.5);
  }
  void notice(Kind kind, const char* name) {
    receive(SP_Party_Process{.iType = int(kind), .strName = name});
    frames(4);
  }
  Kind lastAsked() { return Kind(sent<CP_Party>().iType); }
  static ListItem_PartyList& row(size_t i) { return BaseScreenUI::panel<PartyTabUIContainer>()->ListItem[i]; }
};

TEST_F(Parties, OneIsFoundedAndItsLeaderInvites) {
  showPage();
  EXPECT_EQ(party::offerTo("갑순이"), party::Offer::Join);
  tap("Button_PartyControl");
  frames(4);
  click("ClickMemberCnt", 3);
  click("ClickShareMethod", 1);
  tap("Button_Type1_Confirm");
  const CP_Party founded = sent<CP_Party>();
  EXPECT_EQ(std::tuple(Kind(founded.iType), founded.uUnique, founded.iVar1, founded.iVar2),
            std::tuple(Kind::PartyCreate, myself, 3, 1));
  receive(SP_Party{.uUnique = myself, .iType = 0, .iVar1 = 3, .iVar2 = 1});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  members({seat(myself, "홍길동", mine)});
  EXPECT_EQ(party::LimitMemberCnt, 3);

  EXPECT_EQ(party::take("갑순이"), party::Offer::Invite);
  receive(SP_Party{.strName = "갑순이", .iType = int(Kind::Invite), .iVar1 = 2});
  EXPECT_TRUE(shows("InviteControl"));
  EXPECT_FALSE(shows("Button_PartyControl"));
  advance(5);
  receive(SP_Party{.strName = "돌쇠", .iType = int(Kind::Invite), .iVar1 = 4});
  forgetSent();
  advance(9);
  EXPECT_EQ(sentCount<CP_Party>(), 0);
  advance(2);
  EXPECT_EQ(sentCount<CP_Party>(), 1);
  EXPECT_EQ(lastAsked(), Kind::InviteWithdraw);
  EXPECT_EQ(sent<CP_Party>().strName, "돌쇠");
  EXPECT_FALSE(shows("InviteControl"));
}

TEST_F(Parties, WhoIsAskedHasTenSecondsAndLeavingTheQuestionOpenIsANo) {
  struct Case {
    Kind asked;
    const char* click;  // none: he only looks at it
    Kind answer;
    bool leads;
  };
  for (const Case& one :
       {Case{Kind::Invite, "ClickConfirm", Kind::InviteAccept, false},
        Case{Kind::Invite, "ClickCancel", Kind::InviteRefuse, false},
        Case{Kind::Invite, "Close", Kind::InviteRefuse, false}, Case{Kind::Invite, nullptr, Kind::InviteRefuse, false},
        Case{Kind::JoinRequest, "ClickConfirm", Kind::JoinAccept, true},
        Case{Kind::JoinRequest, nullptr, Kind::JoinRefuse, true}}) {
    party::PartyState = one.leads ? PartyState::PartyLeader : PartyState::None;
    notice(one.asked, "갑순이");
    ASSERT_TRUE(shown<UICon_ConfirmWin_Party>());
    forgetSent();
    if (one.click)
      click<UICon_ConfirmWin_Party>(one.click);
    else
      advance(11);
    EXPECT_EQ(sentCount<CP_Party>(), 1);
    EXPECT_EQ(lastAsked(), one.answer);
    EXPECT_EQ(sent<CP_Party>().strName, "갑순이");
    EXPECT_FALSE(shown<UICon_ConfirmWin_Party>());
    UIManager::UILock_Off();
  }
}

TEST_F(Parties, WhoIsInATalkCanAnswer) {
  talkThen({301, 302}, [] {});
  advance(1);
  notice(Kind::Invite, "갑순이");
  advance(1);
  tap("Button_Type1_Confirm");
  EXPECT_EQ(lastAsked(), Kind::InviteAccept);
}

TEST_F(Parties, WhatBeginsByItselfDoesntAnswerForHim) {
  const std::pair<const char*, std::function<void()>> others[] = {
      {"the talk that he has walked to",
       [] {
         talkThen({301, 302}, [] {});
       }},
      {"his fall", [] { UIManager::UIOpen(enum_UICon::UICon_Death); }},
      {"a look at his friends", [] { UIManager::UIOpen(enum_UICon::UICon_Friend); }},
      {"another map", [] { UIManager::AllUIClose(true); }}};
  for (const auto& [what, begins] : others) {
    notice(Kind::Invite, "갑순이");
    advance(1);
    forgetSent();
    begins();
    advance(1);
    EXPECT_EQ(sentCount<CP_Party>(), 0) << what;
    ASSERT_TRUE(shown<UICon_ConfirmWin_Party>()) << what;
    tap("Button_Type1_Confirm");
    EXPECT_EQ(lastAsked(), Kind::InviteAccept) << what;
    UIManager::UILock_Off();
  }
}

TEST_F(Parties, WhoeverIsRefusedKeepsNobodyFromPlaying) {
  const auto takesTaps = [] { return !UIManager::busyOverlayShown(); };
  notice(Kind::Invite, "갑순이");
  advance(11);
  EXPECT_EQ(lastAsked(), Kind::InviteRefuse);
  EXPECT_TRUE(takesTaps()) << "he didn't even answer";
  receive(SP_Party{.iType = int(Kind::InviteRefuse)});
  Setting::PartyInvite_Reject.set(2);
  forgetSent();
  notice(Kind::Invite, "돌쇠");
  EXPECT_EQ(lastAsked(), Kind::InviteRefuse);
  EXPECT_TRUE(takesTaps()) << "he wants to hear of nobody";
}

TEST_F(Parties, WhoAnswersAsTheTimeRunsOutDoesntAnswerTheQuestionBeneath) {
  UIManager::ConfirmWin_Cost("비용", 5, "보유", 9, {}, "알림", enum_CostType::Coin, enum_CostType::Coin);
  frames(4);
  notice(Kind::Invite, "갑순이");
  while (shown<UICon_ConfirmWin_Party>()) frame();
  const Vec2 yes = control("Button_Confirm", in<UICon_ConfirmWin_Cost>())->object().screenRect().center();
  EXPECT_TRUE(Taps::isUnseen(yes));
  advance(0.5);
  EXPECT_FALSE(Taps::isUnseen(yes));
}

TEST_F(Parties, ASecondQuestionRefusesTheFirstAndOnlyItsOwnEndClosesIt) {
  notice(Kind::Invite, "갑순이");
  notice(Kind::Invite, "돌쇠");
  EXPECT_EQ(lastAsked(), Kind::InviteRefuse);
  EXPECT_EQ(sent<CP_Party>().strName, "갑순이");
  notice(Kind::Invite, "돌쇠");
  EXPECT_EQ(sentCount<CP_Party>(), 1) << "a no would mean what he is asked now";
  notice(Kind::InviteWithdraw, "갑순이");
  EXPECT_TRUE(shown<UICon_ConfirmWin_Party>());
  forgetSent();
  notice(Kind::InviteWithdraw, "돌쇠");
  EXPECT_FALSE(shown<UICon_ConfirmWin_Party>());
  party::PartyProcess(int(Kind::Invite), "갑순이");
  party::PartyProcess(int(Kind::InviteWithdraw), "갑순이");  // both at once, after a slow moment
  frames(4);
  EXPECT_FALSE(shown<UICon_ConfirmWin_Party>());
  EXPECT_EQ(sentCount<CP_Party>(), 0);
}

TEST_F(Parties, MembersShowHowAndWhereTheyAre) {
  PC& body = player(20, "갑순이", {12, 10});
  showPage();
  lead();
  EXPECT_EQ(party::PartyState, PartyState::PartyLeader);
  EXPECT_TRUE(body.plate->PartyMark.shown());
  EXPECT_EQ(party::offerTo("갑순이"), party::Offer::Together);
  receive(SP_Party_Info{.dwMemberUnique = friendly, .iType = 5, .iValue = 40, .fValue = 70});
  EXPECT_FLOAT_EQ(GameMain::dicPartyMember.at(friendly).HP, 0.4f);
  EXPECT_FLOAT_EQ(row(1).Bar_HP.fill(), 0.4f);
  EXPECT_FLOAT_EQ(row(1).Bar_MP.fill(), 0.7f);
  receive(SP_PartyPos{.dwMemberUnique = friendly, ._poition = 30u | 40u << 10, ._mapIndex = 1002});
  EXPECT_EQ(GameMain::dicPartyMember.at(friendly).PosY, 40);
  EXPECT_NE(row(1).Text_Name.text(), "갑순이");
  receive(SP_ChangeUserAppear{.m_dwFieldUnique = 20, .m_dwCharUnique = friendly, .m_strChangeName = "을순이"});
  EXPECT_EQ(row(1).Text_Name.text().find("을순이"), 0u);
  members({seat(myself, "홍길동", mine), {}, seat(friendly, "갑순이", 20)});
  EXPECT_EQ(GameMain::dicPartyMember.at(friendly).PosY, 40) << "he is still there";
  EXPECT_EQ(GameMain::dicPartyMember.at(friendly).MemberNum, 3);
  EXPECT_EQ(row(1)._Image_Order.spriteName(), "Icon_Party_02");

  members({seat(friendly, "갑순이", 20), seat(myself, "홍길동", mine)});
  EXPECT_EQ(party::PartyState, PartyState::PartyMember);
  members({});
  EXPECT_EQ(party::PartyState, PartyState::None);
  EXPECT_FALSE(body.plate->PartyMark.shown());
}

TEST_F(Parties, ItsMembersAndRulesShowAtOnceOnALongPhone) {
  Screen::resize(2400, 1080);
  showPage();
  members({seat(myself, "홍길동", mine), seat(friendly, "갑순이", 20), seat(201, "돌쇠", 21), seat(202, "연이", 22)});
  frames(2);
  const Rect window = BaseScreenUI::panel<PartyTabUIContainer>()->object().screenRect();
  for (const SceneObject* part : {&row(3).object(), &control("Text_Party_ShareMethod")->object()}) {
    const Rect its = part->screenRect();
    EXPECT_GE(its.y, window.y - 1) << part->name;
    EXPECT_LE(its.y + its.height, window.y + window.height + 1) << part->name;
  }
}

TEST_F(Parties, WhoAsksToJoinWaitsForTheLeadersAnswer) {
  const auto asks = [&] {
    receive(SP_Party{.strName = "갑순이", .iType = int(Kind::JoinRequest)});
    frames(4);
    return shown<UICon_ConfirmWin_Party>() != nullptr;
  };
  for (const Kind answer : {Kind::JoinRefuse, Kind::JoinAccept}) {
    ASSERT_TRUE(asks());
    notice(answer, "갑순이");
    EXPECT_FALSE(shown<UICon_ConfirmWin_Party>());
  }
  EXPECT_EQ(sentCount<CP_Party>(), 0);
  ASSERT_TRUE(asks());
  advance(11);
  EXPECT_EQ(lastAsked(), Kind::JoinRequestCancel);
  EXPECT_EQ(sent<CP_Party>().strName, "갑순이");
}

TEST_F(Parties, MembersShowWhatStrengthensAndWeakensThem) {
  enum { Begins = 3, Ends = 4 };
  constexpr int ironBody = 34, frost = 13, blow = 1;
  const auto hears = [&](int type, int skill) {
    receive(SP_Party_Info{.dwMemberUnique = friendly, .iType = type, .iValue = skill});
  };
  const auto seen = [](Widgets& icons) {
    std::vector<std::string> all;
    for (Widget& icon : icons)
      if (icon.shown()) all.push_back(icon.spriteName());
    return all;
  };
  using Icons = std::vector<std::string>;
  showPage();
  lead();
  for (const int skill : {ironBody, frost, blow, ironBody}) hears(Begins, skill);
  lead();  // the list comes anew
  EXPECT_EQ(seen(row(1).Image_BuffIcon), Icons{"Skill_0034"});
  EXPECT_EQ(seen(row(1).Image_DeBuffIcon), Icons{"Skill_0013"});
  EXPECT_EQ(seen(row(0).Image_BuffIcon), Icons{});
  hears(Ends, ironBody);
  EXPECT_EQ(seen(row(1).Image_BuffIcon), Icons{});
  EXPECT_EQ(seen(row(1).Image_DeBuffIcon), Icons{"Skill_0013"});
}

TEST_F(Parties, MembersLeaveAndTheLeaderSendsThemAway) {
  showPage();
  lead();
  row(1).Click();
  row(1).ClickLeave();
  EXPECT_EQ(lastAsked(), Kind::Kick);
  EXPECT_EQ(sent<CP_Party>().uUnique, friendly);
  row(0).Click();
  row(0).ClickLeave();
  EXPECT_EQ(lastAsked(), Kind::Leave);
  receive(SP_Party{.uUnique = myself, .iType = int(Kind::Leave)});
  EXPECT_TRUE(GameMain::dicPartyMember.empty());
  EXPECT_TRUE(shows("Button_PartyControl"));
  lead();
  EXPECT_FALSE(row(0).BtnContainer.shown()) << "he has only just come";

  members({seat(friendly, "갑순이", 20), seat(myself, "홍길동", mine)});
  forgetSent();
  row(0).Click();  // he doesn't lead
  EXPECT_FALSE(row(0).BtnContainer.shown());
  row(0).ClickLeave();
  EXPECT_EQ(sentCount<CP_Party>(), 0);
  notice(Kind::Kick, "갑순이");
  EXPECT_EQ(party::PartyState, PartyState::None);
}

TEST_F(Parties, TheButtonThatPartsThemStandsBesideTheMemberAndASecondTapOnHimHidesIt) {
  showPage();
  lead();
  advance(1);
  forgetSent();
  Finger finger([this] { frame(); }, 0.02);
  const auto tapAt = [&](const Widget& part) {
    finger.tapAt(part.object().screenRect().center());
    advance(1);
  };
  tapAt(row(0).Text_Name);
  EXPECT_TRUE(row(0).BtnContainer.shown());
  tapAt(row(0).Text_Name);
  EXPECT_FALSE(row(0).BtnContainer.shown());
  EXPECT_EQ(sentCount<CP_Party>(), 0);
  tapAt(row(0).Text_Name);
  tapAt(row(0).Text_LeaveOrBen);  // over his neighbour
  EXPECT_EQ(lastAsked(), Kind::Leave);
}

TEST_F(Parties, AllSeeWhomTheLeaderWantsToBeAttacked) {
  lead();
  showPage();
  NPC& dog = monster(50, 1001, {12, 10});
  PlayerControl::targetclickable = dog;
  tap("Button_Type2_PartyTarget");
  EXPECT_EQ(sent<CP_Party_Target>().uUnique, FieldId(50));
  receive(SP_Party_Target{.uUnique = 50, .bAnswer = true});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(dog.plate->PartyTarget.shown());
  receive(SP_DisAppear{.dwFieldUnique = 50, ._detail = 0x10});
  advance(3);
  NPC& again = monster(50, 1001, {12, 10});
  EXPECT_TRUE(again.plate->PartyTarget.shown());
  PlayerControl::targetclickable = again;
  tap("Button_Type2_PartyTarget");
  EXPECT_EQ(sent<CP_Party_Target>().uUnique, FieldId(0));
  receive(SP_Party_Target{.uUnique = 0, .bAnswer = true});
  EXPECT_FALSE(again.plate->PartyTarget.shown());
  receive(SP_Party_Target{.uUnique = mine});
  EXPECT_EQ(party::uPartyTargetUnique, FieldId(0));
  const PC& stranger = player(20, "갑순이", {12, 11});
  members({seat(myself, "홍길동", mine)});
  receive(SP_Party_Target{.uUnique = 20});
  EXPECT_TRUE(stranger.plate->PartyTarget.shown());
  lead();
  EXPECT_FALSE(stranger.plate->PartyTarget.shown()) << "he has joined them";
}

TEST_F(Parties, LooksWell) {
  const char* folder = std::getenv("PICTURES");
  if (!folder) GTEST_SKIP() << "draws into $PICTURES";
  PC& body = player(20, "갑순이", {12, 10});
  (void)body;
  lead();
  receive(SP_PartyPos{.dwMemberUnique = friendly, ._poition = 12u | 10u << 10, ._mapIndex = 1002});
  receive(SP_Party{.strName = "돌쇠", .iType = int(Kind::Invite), .iVar1 = 4});
  for (int skill : {34, 25, 51, 13}) receive(SP_Party_Info{.dwMemberUnique = friendly, .iType = 3, .iValue = skill});
  showPage();
  snapshot(std::string(folder) + "/party.png");
  row(1).Click();
  advance(6);
  notice(Kind::InviteAccept, "돌쇠");
  notice(Kind::JoinRequest, "돌쇠");
  advance(1);
  snapshot(std::string(folder) + "/party-asked.png");
}
}  // namespace
