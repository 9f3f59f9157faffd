// A player's skills on the local operator's server.
#include "core/Items.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "features/inventory/BagMessages.h"
#include "features/skills/SkillMessages.h"
#include "login/Played.h"
#include "world/combat/Combat.h"

namespace {
TEST_F(Played, WhatServesHisSkillsIsThereAtOnceAndWhenHeComesBack) {
  enum { Book = 411, Training = 101, Place = 3, Set = 1, Learn = 18 };
  give(Book, 3);
  order(Learn, Training, 10);
  const int experience = GameMain::skillExp;
  const NetworkProcess::ItemLeft books{GameMain::GetItemUnique(Book), 3};
  NetworkProcess::SendItemScrapBundle({&books, 1});
  skills::placePassive(Place, Training);
  NetworkProcess::SendSelectSkillPreSet(Set, skills::passiveSet);
  live(1);
  EXPECT_EQ(GameMain::skillExp, experience + 3 * 30);  // as the window that asks how many has told
  losesHisLine(GameMain::MyMapIndex);
  EXPECT_EQ(GameMain::quickSlotPassiveSkill.get(Place), int(Training));
  EXPECT_EQ(GameMain::selectedQuickSlot_PassiveSkill, int(Set));
}

TEST_F(Played, ASkillServesAgainAtOnceAfterALostLine) {
  enum { Steps = 41, Learn = 18 };
  order(Learn, Steps, 1);
  const auto used = [&] {
    NetworkProcess::SendSkill(FieldObjectManage::me(), Steps, -1);
    live(1);
    return GameMain::holdSkill.at(Steps).fEndTime_OwnCool > Clock::realTime();
  };
  EXPECT_TRUE(used());
  losesHisLine(GameMain::MyMapIndex);
  EXPECT_TRUE(used()) << "its button shows no time to wait";
}
}  // namespace
