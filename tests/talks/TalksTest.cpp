#include "talks/Talks.h"

#include "core/PlayerState.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "world/control/PlayerControl.h"

namespace {
struct TalksTest : Talks {
  int ends = 0;
  std::function<void()> end() {
    return [this] { ++ends; };
  }
};

TEST_F(TalksTest, SomebodyTellsWhatHeHasToSay) {
  NPC& who = person(child);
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
    click<NpcTalkUIContainer>("ClickSkip");
    advance(0.2);
  }
  EXPECT_EQ(order.size(), 3u) << order;
  EXPECT_FALSE(shown<NpcTalkUIContainer>());
}
}  // namespace
