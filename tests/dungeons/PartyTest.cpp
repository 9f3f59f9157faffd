#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "devtools/Finger.h"
#include "dungeons/InDungeons.h"
#include "features/dungeons/party/PartyDungeonConfirm.h"
#include "features/dungeons/party/PartyMessages.h"
#include "features/dungeons/party/PartyWindows.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/saving/SaveModeCon.h"
#include "net/packets/Session.h"
#include "net/packets/Social.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"

namespace {
struct PartyDungeon : InDungeons {
  PartyDungeon() { hud::UIInit_FirstTimeOnly(); }
  void ask() {
    receive(
        SP_PARTY_DUNGEON_CONFIRM{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 2, .dwCharName = "갑순이"});
    frames(4);
  }
};

TEST_F(PartyDungeon, ItsLeaderSeesWhoIsReadyAndStarts) {
  open<UICon_Dungeon>();
  receive(SP_Dungeon_Info{});
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Party));
  frames(3);
  EXPECT_EQ(text("text_BossName", row(0)), "도깨비 대장");
  click<Control_BossInfo>("ClickDifficulty", 2);
  tap("Btn_Start");
  EXPECT_EQ(sent<CP_PARTY_DUNGEON_SETTING>().i32PartyDungeonDifficulty, 2);
  receive(SP_PARTY_DUNGEON_SETTING{.result = 1});
  EXPECT_EQ(lastToast(), "지금은 할 수 없습니다.");
  SP_PARTY_DUNGEON_SETTING ready{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 2};
  ready.sPartyDungeonMemberInfo[0] = {.dwCharunique = 7, .charName = "홍길동"};
  ready.sPartyDungeonMemberInfo[1] = {
      .dwCharunique = 8, .charName = "갑순이", .munpaName = "백호문", .imunpaIconIDX = 7};
  receive(ready);
  frames(2);
  const Scope friends{&control("list_PartyPlayer1")->object()};
  EXPECT_EQ(control("image_BanPaIcon", friends)->spriteName, "MunpaMark_In_007");
  EXPECT_EQ(text("text_PlayerState", friends), tr("UI.PartyDungeon.Waiting"));
  receive(SP_PARTY_DUNGEON_CONFIRM_RESULT{.i32Charunique = 8});
  EXPECT_EQ(text("text_PlayerState", friends), tr("UI.PartyDungeon.Reday"));
  EXPECT_FALSE(shows("list_PartyPlayer2"));
  click<Control_CreatePartyDungeon>("StartPartyDungeon");
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_START>(), 1);
  receive(SP_PARTY_DUNGEON_START{});
  arrive(OfParty);
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_CANCLE>(), 0) << "they are on their way";
}

TEST_F(PartyDungeon, ItsLeaderCallsItOffByLeavingTheScreen) {
  open<UICon_Dungeon>();
  receive(SP_Dungeon_Info{});
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Party));
  receive(SP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  constexpr int letter = 2;
  receive(SP_New_Sync{.iType = letter});
  frames(2);
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_CANCLE>(), 0) << "he is still at it";
  click<UICon_Dungeon>("Close");
  EXPECT_FALSE(shown<UICon_Dungeon>());
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_CANCLE>(), 1) << "the others would wait";
}

TEST_F(PartyDungeon, WhoIsAskedAnswersOnce) {
  GameMain::enteredDungeon = {Enum_DungeonType::Dungeon, Cave, 1};  // he is somewhere else meanwhile
  ask();
  ask();
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_CONFIRM_RESULT>(), 0) << "he is asked anew";
  EXPECT_EQ(text("text_BossName_Difficulty"), "도깨비 대장 : 보통");
  tap("Button_Accept");
  EXPECT_EQ(sent<CP_PARTY_DUNGEON_CONFIRM_RESULT>().result, 0);
  EXPECT_TRUE(NetworkMain::bDungeonReady);
  receive(SP_PARTY_DUNGEON_CONFIRM_RESULT{});
  advance(11);
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_CONFIRM_RESULT>(), 1);
  EXPECT_TRUE(NetworkMain::bDungeonReady);
  receive(SP_PARTY_DUNGEON_OUT{});  // the server has ended it
  EXPECT_EQ(GameMain::enteredDungeon.index, Cave);
  EXPECT_FALSE(NetworkMain::bDungeonReady);

  ask();
  advance(11);
  EXPECT_EQ(sent<CP_PARTY_DUNGEON_CONFIRM_RESULT>().result, 1) << "he has let the time pass";
  EXPECT_FALSE(shown<UICon_Confirm_ReadyMessage>());

  forgetSent();
  UIManager::SetSaveMode(true);
  ask();
  EXPECT_EQ(sent<CP_PARTY_DUNGEON_CONFIRM_RESULT>().result, 1) << "he sleeps";
  UIManager::SetSaveMode(false);
}

TEST_F(PartyDungeon, WhatBeginsByItselfDoesntAnswerForHim) {
  party::PartyState = PartyState::PartyMember;
  ask();
  forgetSent();
  UIManager::AllUIClose(true);  // a talk, or his fall
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_CONFIRM_RESULT>(), 0);
  tap("Button_Accept");
  EXPECT_EQ(sent<CP_PARTY_DUNGEON_CONFIRM_RESULT>().result, 0);
}

TEST_F(PartyDungeon, ItIsCalledOff) {
  party::PartyState = PartyState::PartyMember;
  ask();
  receive(SP_PARTY_DUNGEON_CANCLE{});
  EXPECT_EQ(lastToast(), tr("SYSTEM.ERROR.PartyDungeon.CancleReady"));
  EXPECT_FALSE(shown<UICon_Confirm_ReadyMessage>());
}

TEST_F(PartyDungeon, WhoIsExiledOrLeavesGetsReadyNoLonger) {
  constexpr int leaves = 5, isExiled = 6;
  for (const int why : {isExiled, leaves}) {
    party::PartyState = PartyState::PartyMember;
    ask();
    tap("Button_Accept");  // the question shows until they start
    receive(SP_PARTY_DUNGEON_CONFIRM_RESULT{});
    if (why == leaves)
      receive(SP_Party{.uUnique = PlayData::_CharUnique.value, .iType = why});
    else
      receive(SP_Party_Process{.iType = why, .strName = "갑순이"});
    frames(2);
    EXPECT_FALSE(shown<UICon_Confirm_ReadyMessage>()) << why;
    EXPECT_FALSE(NetworkMain::bDungeonReady) << "or every other dungeon would refuse him";
  }
}

TEST_F(PartyDungeon, WhatWasWonIsChosenForTickets) {
  ItemInfo_New tickets = ItemInfo_New::bare(5002, 7);
  tickets.i64unique = 77;
  GameMain::InvenItemUpdate_New(std::span(&tickets, 1));
  dungeons::proposed = {1, 1};
  arrive(OfParty);
  EXPECT_EQ(GameMain::enteredDungeon.of(Enum_DungeonType::Party), 1);
  receive(SP_PARTY_DUNGEON_TALK{.i32PartyDungeonIndex = 9, .type = 6});  // nobody has words for it
  frames(2);
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_OUT>(), 1);
  GameMain::enteredDungeon = {Enum_DungeonType::Party, 1, 1};
  receive(SP_PARTY_DUNGEON_OUT{});
  EXPECT_TRUE(TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck);
  UIManager::Confirm_PartyDungeonResultCount();
  frames(4);
  for (int i = 0; i < 5; ++i) click<UICon_Confirm_PartyDungeon_ResultCount>("ClickPlus");
  EXPECT_EQ(text("_Text_TicketCount"), "X     3");
  EXPECT_EQ(text("_Text_Count0"), "X     3");
  advance(0.5);
  tap("_Arr_ItemIcon0");
  frames(4);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail));
  Finger([this] { frame(); }, 0.02).tap("ClickApply");
  EXPECT_EQ(sent<CP_PARTY_DUNGEON_REWARD>().i32Count, 3);
  SP_PARTY_DUNGEON_REWARD reward;
  reward.i32RewardIndex[0] = 301;
  reward.i32RewardCount[0] = 15;
  receive(reward);
  frames(4);
  EXPECT_FALSE(shown<UICon_Confirm_PartyDungeon_ResultCount>());
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) << "nothing lies below it any more";
  EXPECT_EQ(text("Text_Title"), tr("UI.PartyDungeon.JeongBeolSuccess"));
  EXPECT_EQ(text("Text_Cnts0"), "X     15");
  EXPECT_FALSE(TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck);
}

TEST_F(PartyDungeon, WhoWonWithoutATicketIsntToldThatHeLost) {
  TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck = true;
  dungeons::rewarded = {1, 1};
  UIManager::Confirm_PartyDungeonResultCount();
  frames(4);
  click<UICon_Confirm_PartyDungeon_ResultCount>("ClickApply");
  EXPECT_EQ(lastToast(), "추첨권이 부족합니다.");
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_REWARD>(), 0);
  EXPECT_FALSE(TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck) << "nor asked on every map";
}

TEST_F(PartyDungeon, WhatWasWonBeforeIsntOfferedForOneThatIsLost) {
  enum { Begins = 1, Won = 6 };
  for (const int last : {Won, Begins}) {
    receive(SP_PARTY_DUNGEON_TALK{.i32PartyDungeonIndex = 9, .type = last});
    receive(SP_PARTY_DUNGEON_OUT{});
    EXPECT_EQ(GameMain::bpartyDungeon_Clear, last == Won);
  }
}

TEST_F(PartyDungeon, WhoHasFallenKeepsTheWindowThatLetsHimRise) {
  arrive(OfParty);
  receive(SP_Die{.dwFieldUnique_die = mine});
  advance(5);
  ASSERT_TRUE(shown<UIcon_Death_PartyDungeon>());
  back();
  frames(2);
  EXPECT_TRUE(shown<UIcon_Death_PartyDungeon>());
}

TEST_F(PartyDungeon, WhoFallsAsHisLineIsLostIsStillAskedWhetherToSeekTheServer) {
  arrive(OfParty);
  receive(SP_Die{.dwFieldUnique_die = mine});
  tellOfConnection("the line is lost", {});
  advance(5);
  EXPECT_TRUE(shown<UIcon_Death_PartyDungeon>());
  EXPECT_TRUE(shown<UICon_ConfirmWin_ConnectType>());
}

TEST_F(PartyDungeon, ItsResultIsForWhoWasThere) {
  receive(SP_PARTY_DUNGEON_OUT{});
  const CharId who = PlayData::_CharUnique;
  PlayData::_CharUnique = CharId{99};  // he signs out, and plays another of his characters
  flow::PartyDungeon_Reward(0);
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_REWARD>(), 0);
  PlayData::_CharUnique = who;
  flow::PartyDungeon_Reward(0);
  EXPECT_EQ(sentCount<CP_PARTY_DUNGEON_REWARD>(), 1);
}

// Servers of the older kind.
TEST_F(PartyDungeon, TheLeaderGoesWhenAllAreReady) {
  party::PartyState = PartyState::PartyLeader;
  SP_PARTYDUNGEON state{.iType = 3, .iPartyDungeonIndex = 1};
  state.stMemberInfo[0] = {.dwCharunique = PlayData::_CharUnique, .iReady = 1, .iLevel = 10};
  state.stMemberInfo[1] = {.dwCharunique = 8, .iLevel = 12};
  receive(state);
  EXPECT_FALSE(control("ReadyButton")->touchable);
  state.stMemberInfo[1].iReady = 1;
  receive(state);
  click<PartyDungeonConfirm>("Close");
  EXPECT_FALSE(shows("ReadyButton"));
  tap("PartyDungeonInfoButton");
  tap("ReadyButton");
  EXPECT_EQ(sent<CP_PARTYDUNGEON>().iType, 0);
  EXPECT_EQ(sent<CP_PARTYDUNGEON>().iPartyDungeonIndex, 1);
  party::PartyNone();
  EXPECT_FALSE(shows("ReadyButton")) << "there is no party to go with";
}

TEST_F(InDungeons, ADailyDungeonIsEnteredOnce) {
  GameMain::money = 1000;
  open<UICon_Dungeon>();
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Daily));
  SP_DAILY_DUNGEON_INFO info;
  info.i32Index[0] = 1, info.i32Count[0] = 1;
  info.i32Index[1] = 2;
  receive(info);
  frames(3);
  EXPECT_EQ(text("Text_EntranceCnt", row(0)), "1/ 1");
  EXPECT_TRUE(shows("Block", row(1)));
  click("ClickListItem", row(0));
  frames(2);
  click<Control_Dungeon_Daily_Info>("OnClickFloor", 2);
  EXPECT_EQ(text("Text_ConsumeGoods"), "300");
  info.i32Count[0] = 0;
  receive(info);
  EXPECT_FALSE(control("Image_Join")->touchable);
  forgetSent();
  receive(SP_New_Sync{});  // a new day
  EXPECT_EQ(sentCount<CP_DAILY_DUNGEON_INFO>(), 1);
  info.i32Count[0] = 1;
  receive(info);
  tap("Image_Join");
  EXPECT_EQ(sent<CP_DAILY_DUNGEON_START>().i32DailyDungeonFloor, 2);
  receive(SP_DAILY_DUNGEON_START{});
  EXPECT_FALSE(shown<UICon_Dungeon>());
  EXPECT_EQ(GameMain::enteredDungeon.level, 2);
  receive(SP_DAILY_CLEAR{.i32Result = 1});
  EXPECT_EQ(sentCount<CP_DAILY_DUNGEON_OUT>(), 1);
  receive(SP_DAILY_DUNGEON_OUT{});
  EXPECT_TRUE(TextDataHolder::GetTextData_DailyDungeon().bDungeonClearCheck);
}
}  // namespace
