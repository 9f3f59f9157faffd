// The sample story can be played to its end.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "net/packets/Player.h"
#include "net/packets/Quests.h"
#include "net/packets/Shops.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/World.h"
#include "sandbox/game/quests/Quests.h"

namespace {
class Story : public testing::Test {
 protected:
  enum { accept = 1, reward = 3, talk = 100 };

  int ask(int type, int quest, sandbox::Number person = 0) {
    me.forget();
    me.ask(CP_Quest_Process{.iType = type, .iQIDX = quest, .uUnique = person});
    for (const SP_Quest_Process& told : me.all<SP_Quest_Process>())
      if (told.bAnswer) return me.pass(0.1), told.iResult;
    return -1;
  }
  sandbox::Quest now() {
    return server.with([&](GameServer::World& world) { return sandbox::questsOf(*world.character(me.unique)).main; });
  }
  void order(int type, int index, int count = 0, int more = 0) {
    me.ask(CP_GM_Msg{.iType = type, .iIndex = index, .iCnt = count, .iCnt2 = more});
  }
  void appearAt(int map, Cell place) {
    order(2, map, place.x, place.y);
    me.arrive();
  }
  void appearBeside(int kind) {
    for (const auto& [number, stands] : sandbox::rows("NPCPosInfo"))
      if (stands.number("npc") == kind)
        return appearAt(stands.number("map"), {stands.number("x"), stands.number("y") - 2});
  }
  void hunt(int kind) {
    if (!me.nearest(kind)) appearBeside(kind);
    const sandbox::Number prey = me.nearest(kind);
    if (!prey) return me.pass(30);  // until it is back
    for (int blow = 0; blow < 400 && me.kinds.count(prey); ++blow) {
      server.with([&](GameServer::World& world) { return world.character(me.unique)->hp = 900; });
      me.walkTo(me.places[prey], 1);
      me.ask(CP_Attack{.dwFieldUnique = prey});
      me.pass(1);
    }
    const std::vector<SP_FieldItem_Create> drops = me.all<SP_FieldItem_Create>();
    for (const SP_FieldItem_Create& drop : drops) {
      me.walkTo(sandbox::unpacked(drop._position), 1);
      me.ask(CP_FieldItem_Pickup{.uFieldUnique = drop.uFieldUnique});
    }
    me.forget();
  }

  GameServer server;
  Visitor me{server, "갑돌이"};
};
}  // namespace

TEST_F(Story, LeadsFromTheFirstTalkToTheStolenDrum) {
  constexpr int level = 12, item = 1, last = 14, dogs = 3;
  const auto get = [&](int what) {
    me.forget();
    order(item, what, 1);
    return me.heard<SP_Item>().item.i64unique;
  };
  order(level, 45);
  me.ask(CP_Equip{.iIndex = 131, .u64ItemUnique = get(131)});

  const auto work = [&](int goal, int target, int from) {
    switch (GoalType(goal)) {
      case GoalType::Move: return appearAt(target, {20, 20});
      case GoalType::Talk: return appearBeside(target), void(ask(talk, now().index, me.nearest(target)));
      case GoalType::Kill: return hunt(target);
      case GoalType::Wear: return me.ask(CP_Equip{.iIndex = target, .u64ItemUnique = get(target)});
      case GoalType::Buy: return me.ask(CP_ShopBuy{.iNpcIndex = 2, .ItemShopBuy = {1, 3}});
      case GoalType::SkillBookUse: return me.ask(CP_ItemUse{.u64ItemUnique = get(400 + target), .ItemCount = 1});
      case GoalType::Get:
        if (from) return hunt(from);
        me.ask(CP_Request_Process{._i32Type = 2, ._i32QIDX = dogs});  // the board wants ten dogs, and pays with it
        for (int dog = 0; dog < 10; ++dog) hunt(1001);
        me.ask(CP_Request_Process{._i32Type = 6, ._i32QIDX = dogs});
        return me.pass(0.1);
      default: FAIL() << "nobody knows how to do " << goal;
    }
  };
  for (int quest = 1; quest <= last; ++quest) {
    SCOPED_TRACE(quest);
    ASSERT_EQ(now().index, quest);
    ASSERT_EQ(ask(accept, quest), 0);
    const SampleRow& its = *sandbox::row("QuestInfo", quest);
    for (size_t part = 0; part < 2; ++part) {
      const auto cell = [&](const char* name) { return fmt::format("{}{}", name, part + 1); };
      for (int tries = 0; now().counts[part] < its.number(cell("count")) && tries < 80; ++tries)
        work(its.number(cell("goal")), sandbox::numbers(its, cell("targets")).at(0), its.number(cell("inner")));
    }
    ASSERT_TRUE(now().done);
    ASSERT_EQ(ask(reward, quest), 0);
  }
  EXPECT_EQ(now().index, last + 1);
}

TEST_F(Story, WhatAQuestAsksForCountsWhenItComesOutOfTheStorage) {
  constexpr int level = 12, board = 8, plaque = 608;
  order(level, 45);
  const uint64_t stored = server.with([&](GameServer::World& world) {
    sandbox::Character& who = *world.character(me.unique);
    who.mainQuest = board;
    sandbox::questsOf(who).finished.insert(board - 1);
    return who.storage.emplace_back(sandbox::Item{.unique = world.nextUnique(), .index = plaque}).unique;
  });
  EXPECT_EQ(ask(accept, board), 0);
  EXPECT_FALSE(now().done);
  me.ask(CP_Storage_Trade{.iType = 1, .ItemStorageSlot = {plaque, 1, stored}});
  EXPECT_TRUE(now().done);
}
