#include "talks/Talks.h"

#include "devtools/Finger.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Taps.h"
#include "engine/world/Camera.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/talk/UICon_Confirm_MiniChat.h"
#include "net/packets/Combat.h"
#include "startup/DataHolder.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/RoomHooks.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/look/FlatSprites.h"

namespace {
struct TalksTest : Talks {
  int ends = 0;
  std::function<void()> end() {
    return [this] { ++ends; };
  }
};

TEST_F(TalksTest, SomebodyTellsWhatHeHasToSay) {
  Clickable& who = person(child);
  tapOn(who);
  frames(4);
  EXPECT_EQ(PlayerControl::ClickNpc, &who) << "he turns to the player";
  EXPECT_FALSE(mainScreenShows());
  EXPECT_EQ(text("Text_NpcName"), "돌이");
  tap("_Button_Next_Talk");  // completes the line that is being typed
  EXPECT_EQ(text("Text_Content"), "나도 크면 검객이 될 거야!");
  EXPECT_FALSE(shows("_Button_Before_Talk"));
  tap("_Button_Next_Talk");
  EXPECT_FALSE(shows("_Button_Next_Talk")) << "the last line";
  advance(3);
  EXPECT_EQ(text("Text_Content"), "그런데 밤에 오줌 누러 못 가겠어. 산에서 자꾸 둥둥 소리가 나.");
  tap("_Button_Before_Talk");
  advance(2);
  EXPECT_EQ(text("Text_Content"), "나도 크면 검객이 될 거야!");
  readToTheEnd();
  EXPECT_FALSE(shown<NpcTalkUIContainer>());
  EXPECT_TRUE(mainScreenShows());
}

TEST_F(TalksTest, ASecondTapOnSomebodyDoesNotEndTheTalk) {
  const auto& host = dynamic_cast<const NPC&>(person(innkeeper));
  const Vec3 at = Camera::main()->toScreen(host.centerPos->position());
  Finger finger([this] { frame(); }, 0.02);
  finger.tapAt({at.x, at.y});
  frames(5);
  finger.tapAt({at.x, at.y});
  frames(40);
  EXPECT_TRUE(shown<NpcTalkUIContainer>());
  finger.tapAt({at.x, at.y});
  frames(40);
  EXPECT_FALSE(shown<NpcTalkUIContainer>());
}

TEST_F(TalksTest, ATapThatMeantWhatLayThereBeforeLeavesItsFirstWords) {
  const Vec2 place = Screen::size() / 4;
  Taps::touchedSomebody(place, false);  // he strikes at him
  playTalks({301}, {});
  frames(5);
  ASSERT_TRUE(shown<NpcTalkUIContainer>());
  EXPECT_TRUE(Taps::isUnseen(place));
  EXPECT_FALSE(Taps::isUnseen(Screen::size() / 2)) << "elsewhere he reads on at once";
  const Vec2 skip = control("_Button_Skip")->object().screenRect().center();
  EXPECT_TRUE(Taps::isUnseen(skip)) << "he would lose all of it unread";
  advance(0.5);
  EXPECT_FALSE(Taps::isUnseen(place) || Taps::isUnseen(skip));
}

TEST_F(TalksTest, WhoeverStartedATalkHearsOnceThatItIsOver) {
  talkThen({}, end());
  talkThen({4711}, end());  // nobody wrote it
  frames(4);
  EXPECT_EQ(ends, 2);
  EXPECT_FALSE(shown<NpcTalkUIContainer>());

  talkThen({9, 4711, 32}, end());
  frames(2);
  shown<NpcTalkUIContainer>()->ClickSkip();
  shown<NpcTalkUIContainer>()->ClickSkip();
  shown<NpcTalkUIContainer>()->hide();  // by somebody else, while it fades
  frames(10);
  EXPECT_EQ(ends, 3);
  EXPECT_TRUE(mainScreenShows());
}

TEST_F(TalksTest, TalksFollowOneAnother) {
  std::string order;
  talkThen({9}, [&] {
    order += "a";
    talkThen({32}, [&] { order += "b"; });
  });
  talkThen({4}, [&] { order += "c"; });
  frames(4);
  EXPECT_EQ(text("Text_NpcName"), "돌이");
  click<NpcTalkUIContainer>("ClickSkip");
  advance(0.2);
  EXPECT_EQ(order, "a");
  for (int i = 0; i < 2; ++i) {
    back();
    advance(0.2);
  }
  EXPECT_EQ(order.size(), 3u) << order;
  EXPECT_FALSE(shown<NpcTalkUIContainer>());
}

TEST_F(TalksTest, WhatOfflinePlayHasBroughtIsReadWhenTheTalkIsOver) {
  const auto isShown = [] { return UIManager::CheckUIActive(enum_UICon::UICon_Confirm_OfflineMode_Result); };
  talkThen({9}, end());
  frames(4);
  receive(SP_Auto_Info{._i32Notice = 1, ._i32PlaySec = 60});
  frames(6);
  EXPECT_FALSE(isShown());
  back();
  advance(0.5);
  EXPECT_TRUE(isShown());
}

TEST_F(TalksTest, TheServerHearsOfEachEntryOnce) {
  const auto told = [this] { return sentCount<CP_Quest_Process>(); };
  talkThen({701, 751}, end());
  frames(4);
  EXPECT_EQ(told(), 1);
  while (told() < 2) tap("_Button_Next_Talk");
  for (const char* way : {"ClickBefore", "ClickBefore", "ClickNext", "ClickNext", "ClickBefore", "ClickBefore"})
    click<NpcTalkUIContainer>(way);
  EXPECT_EQ(told(), 2) << "he has only gone back";
  click<NpcTalkUIContainer>("ClickSkip");
  advance(0.2);
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_TALK_ORDER);
  EXPECT_EQ(told(), 3);
}

TEST_F(TalksTest, ATalkOutlastsALoadingScreenButNotItsCharacter) {
  talkThen({9}, end());
  frames(4);
  UIManager::instance->hide();
  frames(4);
  UIManager::instance->show();
  advance(2);
  EXPECT_EQ(text("Text_Content"), "나도 크면 검객이 될 거야!");
  resetStates(Life::Character);
  advance(1);
  EXPECT_FALSE(shown<NpcTalkUIContainer>());
  EXPECT_EQ(ends, 0);
}

// --- whom a tap means what

struct People : Talks {
  void begin(int quest, bool runs) { receive(SP_MyQuestInfo{.quest_Main = {.iQIDX = quest, .bProgress = runs}}); }
  void answer(int result) {
    const CP_Quest_Process asked = sent<CP_Quest_Process>();
    receive(SP_Quest_Process{.iResult = result, .iQIDX = asked.iQIDX, .iType = asked.iType, .bAnswer = true});
  }
  void tapPerson(int index) {
    tapOn(person(index));
    frames(4);
  }
};

TEST_F(People, AQuestGoesOnWithWhomItWants) {
  begin(1, true);
  tapPerson(innkeeper);
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_GOAL);
  EXPECT_EQ(sent<CP_Quest_Process>().iQIDX, 1);
  EXPECT_EQ(sent<CP_Quest_Process>().uUnique, FieldId(unique));
  answer(0);
  receive(SP_Quest_Process{.iQIDX = 1, .iType = QUEST_MSG_GOAL, .iGoalNum = 1, .iVar = 1});
  receive(SP_Quest_Process{.iQIDX = 1, .iType = QUEST_MSG_MAIN_COMPLETE});
  advance(2);
  EXPECT_EQ(text("Text_NpcName"), "주모");
  readToTheEnd();
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_MAIN_REWARD);
}

TEST_F(People, TheCameraComesBackWhenThereIsNothingToSay) {
  DataHolder::Instance().AssetBundle_CameraActionInfo = ContentPackage::open(ContentPackage::pack(
      {{"CameraActionInfo_3", "record",
        R"({"type": "CameraActionInfo", "fZoom_Speed": 1, "fZoom_Move": 10, "fCamera_Speed": -1, "fNPCTalk_Time": 0.5,
            "bShadow": true})"}}));
  begin(1, true);
  const float view = Camera::main()->fieldOfView;
  tapPerson(innkeeper);
  EXPECT_FALSE(mainScreenShows());
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0) << "it is still on its way";
  EXPECT_TRUE(shows("CameraActionLock"));
  advance(0.6);
  EXPECT_LT(Camera::main()->fieldOfView, view);
  EXPECT_LT(flat::dark, 0.9f);
  answer(5);
  frames(2);
  EXPECT_EQ(Camera::main()->fieldOfView, view);
  EXPECT_EQ(flat::dark, 1);
  EXPECT_TRUE(mainScreenShows());
  EXPECT_FALSE(shows("CameraActionLock"));

  UIManager::UILock_Off();
  tapOn(*FieldObjectManage::find(unique));
  advance(14);
  EXPECT_FALSE(mainScreenShows()) << "no answer yet";
  advance(3);
  EXPECT_TRUE(mainScreenShows());

  UIManager::UILock_Off();
  forgetSent();
  tapOn(*FieldObjectManage::find(unique));
  receive(SP_DisAppear{.dwFieldUnique = unique});
  frames(3);
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 1) << "the quest goes on though he has left";
  answer(0);
  advance(4);
  EXPECT_TRUE(mainScreenShows());
}

TEST_F(People, WhoeverHasMuchToOfferLetsThePlayerChoose) {
  begin(2, false);
  tapPerson(innkeeper);
  EXPECT_EQ(text("Text_Select0"), "빈 가방으로는 못 오르는 산 시작");
  EXPECT_NE(text("Text_Select1").find("주막 일손 시작"), std::string::npos);
  EXPECT_EQ(text("Text_Select3"), "상점");
  EXPECT_FALSE(shows("_Button_Skip"));
  const auto lights = Scenes::all<EffectEndEvent>(false);
  EXPECT_TRUE(std::ranges::any_of(lights, [](const EffectEndEvent* light) {
    return light->object().name.starts_with("EFF_Quest_icon") && light->object().onCanvas;
  })) << "the light of her sign goes aside with it";
  for (const char* nothing : {"Button_SelectEnd", "_Button_Next_Talk"}) {
    tap(nothing);
    advance(0.2);
    EXPECT_FALSE(shown<NpcTalkUIContainer>()) << nothing;
    tapOn(*FieldObjectManage::find(unique));
    frames(4);
  }
  tap("Button_Select1");
  advance(1);
  EXPECT_EQ(text("Text_Content"), "들개 때문에 손님이 끊겼소. 다섯 마리만 쫓아 주시오.");
  readToTheEnd();
  frames(4);
  EXPECT_EQ(text("Text_Title"), "주막 일손");
  tap("RightBtn");
  EXPECT_EQ(sent<CP_Quest_Process>().iQIDX, 101);
}

TEST_F(People, WhatAQuestHasToSayTakesThePlaceOfChoices) {
  begin(2, false);
  TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.at(innkeeper).iNPCTalkSelect_NpcIndex = 0;  // silent
  tapPerson(innkeeper);
  ASSERT_TRUE(shows("Button_Select0"));
  bool rewarded = false;
  talkThen({9}, [&] { rewarded = true; });
  frames(4);
  EXPECT_FALSE(shows("Button_Select0")) << "a tap on it would cost the reward";
  readToTheEnd();
  EXPECT_TRUE(rewarded);
}

TEST_F(People, WhoIsCalledToAnotherMapLeavesTheirOffersBehind) {
  begin(2, false);
  tapPerson(innkeeper);
  ASSERT_TRUE(shows("Button_Select0"));
  enter({20, 20});
  EXPECT_FALSE(shown<NpcTalkUIContainer>());
}

TEST_F(People, ABlessingFollowsTheWordsIfSheIsStillThere) {
  constexpr int shaman = 66;
  begin(2, false);
  setLevel(1);  // too young for what she asks others
  tapPerson(shaman);
  readToTheEnd();
  EXPECT_EQ(sent<CP_Npc_Buff>().dwFieldUnique, FieldId(unique));
  forgetSent();
  UIManager::UILock_Off();
  tapOn(*FieldObjectManage::find(unique));
  frames(4);
  FieldObjectManage::RemoveFieldObject(unique);
  readToTheEnd();
  EXPECT_EQ(sentCount<CP_Npc_Buff>(), 0);
}

TEST_F(People, TurnToThePlayerWhenHeIsNear) {
  NPC &near = monster(60, child, {12, 10}), &other = monster(61, 6, {10, 12}), &far = monster(62, 3, {16, 10});
  const float before = near._ModelSocket->yaw();
  for (const auto& [who, turned] : {std::pair{&near, &near}, {&other, &other}, {&far, static_cast<NPC*>(nullptr)}}) {
    world::talk(who->Index(), who->unique);
    EXPECT_EQ(PlayerControl::ClickNpc, turned) << who->GetName();
    advance(1);
  }
  EXPECT_NEAR(near._ModelSocket->yaw(), before, 1) << "she has turned back";
}

// --- small windows

TEST_F(Talks, AFewWordsComeAndGoByThemselves) {
  UIManager::Confirm_MiniChat("NPC_Idle_0038", "#북소리^가 들리는가?", TalkPosType::우측중단, 2, 0.5f, "");
  advance(0.3);
  EXPECT_FALSE(shown<UICon_Confirm_MiniChat>());
  advance(1);
  EXPECT_EQ(text("Text_Info"), "<color=#ffff00>북소리</color>가 들리는가?");
  EXPECT_TRUE(mainScreenShows());
  advance(2);
  EXPECT_FALSE(shown<UICon_Confirm_MiniChat>());
  UIManager::Confirm_MiniChat("", "다시", TalkPosType::좌측중단, 0, 1, "");
  frames(4);
  known<UICon_Confirm_MiniChat>()->Close();
  advance(2);
  EXPECT_FALSE(shown<UICon_Confirm_MiniChat>()) << "it was closed before it came";
}

TEST_F(Talks, ResultsAreReadAndConfirmed) {
  int read = 0;
  const auto hear = [&] { ++read; };
  olderDialog<ConfirmManager_RewardItem2>().SetConfirm_QuestReward2("환영 선물", 0, 125000, 9999, {0, 301, 4711, 101},
                                                                    {0, 15000, 1, 1}, hear);
  EXPECT_EQ(text("Text_RewardCoin") + " " + text("Text_RewardDia"), "12만 9,999");
  EXPECT_FALSE(shows("Text_Exp", in<ConfirmManager_RewardItem2>()));
  EXPECT_TRUE(shows("Image_IconBg1"));
  EXPECT_FALSE(shows("Image_IconBg0") || shows("Image_IconBg2"));
  const auto number = [&](const char* part, const char* icon) { return text(part, {&control(icon)->object()}); };
  EXPECT_EQ(number("Text_Up", "ItemIcon1"), "15000");
  EXPECT_EQ(number("Text_Upgrade", "ItemIcon3"), "") << "one sword is no +1";
  click<ConfirmManager_RewardItem2>("ClickConfirm");
  EXPECT_EQ(read, 1);
  EXPECT_FALSE(shows("Text_RewardCoin"));

  olderDialog<ConfirmManager_RewardItem2>().SetConfirm_QuestReward2("", 0, 0, 0, {1, 2, 3, 4, 5}, {1}, hear);
  EXPECT_EQ(read, 2) << "damaged: the caller goes on";

  for (const auto& [lines, height] : {std::pair{1, 100}, {4, 220}, {9, 300}}) {
    auto& dialog = olderDialog<ConfirmManager_StatResult>();
    dialog.SetConfirm_QuestReward(hear, "수집 완성", std::vector<std::string>(size_t(lines), "생명 +10"), "");
    EXPECT_EQ(dialog.RectTransform.object().height(), float(height));
  }
  EXPECT_FALSE(shows("Text_StatExplain"));
}
}  // namespace
