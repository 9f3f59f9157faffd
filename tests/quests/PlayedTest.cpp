// The sample story from its first talk to its last reward, played with the client's own screens against the local
// operator.
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "data/npcs/TextData_NPCPosInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/death/UICon_Death.h"
#include "features/inventory/Equipment.h"
#include "features/inventory/UseItem.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestRules.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Requests.h"
#include "features/quests/flow/UICon_ConfirmWin_QuestAccept.h"
#include "features/shop/UICon_Store.h"
#include "features/skills/UICon_Mugong_New.h"
#include "login/Played.h"
#include "ui/framework/Gates.h"
#include "ui/hud/HudPanel.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/Character.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class PlayedStory : public Together {
 protected:
  enum Order { Give = 1, GoTo = 2, Begin = 11, Level = 12, Fulfil = 26, Summon = 61, Unhurt = 70 };
  const QuestData_Main& main = GameMain::mainQuest;

  void order(int type, int index, int count = 0, int more = 0) {
    NetworkMain::SendPacket(CP_GM_Msg{.iType = type, .iIndex = index, .iCnt = count, .iCnt2 = more});
    live(0.3);
  }
  void goTo(int map, Cell place) {
    order(GoTo, map, place.x, place.y);
    EXPECT_TRUE(until([&] {
      return GameMain::MyMapIndex == map && NetworkMain::currentOrder == ProcessOrder::regen &&
             !PlayerControl::IsLock();
    })) << map;
    live(2);
  }
  void goTo(int kind) {
    for (const auto& [index, stands] : TextDataHolder::GetTextData_NPCPosInfo().m_dicTextData_NPCPosInfo)
      if (stands.iNpcIndex == kind)
        return goTo(stands.iLocalMapIndex, {int(stands.vecPos.x), int(stands.vecPos.y) - 2});
    FAIL() << "nobody knows where " << kind << " lives";
  }

  // Whatever waits for the player: he listens, accepts, and takes what he gets.
  bool answerWhatIsAsked() {
    for (const char* button : {"_Button_Next_Talk_BackGround", "RightBtn", "Button_Confirm", "Button_Click"})
      for (Control* one : Scenes::all<Control>(false)) {
        if (one->object().name != button) continue;
        const Vec2 at = one->object().screenRect().center();
        const Ref<SceneObject> hit = Pointer::under(at);
        for (SceneObject* o = hit.get(); o; o = o->parent()) {
          if (o != &one->object()) continue;
          Pointer::down(0, at);
          Pointer::up(0, at);
          return true;
        }
      }
    return false;
  }
  template <class Met>
  bool goOnUntil(Met met) {
    return until([&] { return met() || (answerWhatIsAsked(), live(0.2), met()); }, 120);
  }

  void talkTo(int kind) {
    goTo(kind);
    speakTo(kind);
  }
  void raiseAndPlace(int skill, int slot) {
    ASSERT_TRUE(goOnUntil([&] { return GameMain::holdSkill.contains(skill); }));
    UIManager::AllUIClose(false);
    auto& screen = open<UICon_Mugong_New>();
    screen.choose(skill);
    live(0.2);
    tap("_Button_Plus");
    tap("_Button_GrowUp");
    EXPECT_TRUE(until([&] { return GameMain::holdSkill.at(skill).iSkillLevel == 2; }));
    screen.choose(skill);
    live(0.2);
    tap("Slot" + std::to_string(slot), {&*BaseScreenUI::screen});
    EXPECT_TRUE(until([&] { return GameMain::quickSlotItem.at(slot).iIndex == skill; }));
    UIManager::AllUIClose(false);
    skillSlot_ = slot;
    QuestTapCon::ClickMainQuest(false);  // he has turned down the next one meanwhile
  }
  void hunt(int prey, const std::function<bool()>& enough) {
    goTo(prey);
    AutoPlay::StartAutoPlay();
    if (skillSlot_ && until([] { return FieldObjectManage::me<Character>()->IsActing(); }))
      tap("Slot" + std::to_string(skillSlot_), {&*BaseScreenUI::screen});
    for (int more = 0; more < 10 && !enough(); ++more) {  // nobody waits for them to come back
      order(Summon, prey, 4);
      until(enough, 60);
    }
    EXPECT_TRUE(enough()) << prey;
    AutoPlay::StopAutoPlay();
  }
  uint64_t owned(int item) {
    for (const auto& [unique, one] : GameMain::inventoryItems_New)
      if (one.index == item) return unique;
    order(Give, item, 1);
    for (const auto& [unique, one] : GameMain::inventoryItems_New)
      if (one.index == item) return unique;
    ADD_FAILURE() << "has no " << item;
    return 0;
  }
  void work(const _TextData_QuestInfo_New::QuestTargetInfo& goal, size_t part) {
    const int target = goal.iQuest_Goal_Target.at(0);
    const auto reached = [&] { return main.counts()[part] >= goal.iQuest_Goal_Var; };
    if (reached()) return;
    switch (GoalType(goal.iQuest_Goal_Type)) {
      case GoalType::Move: return goTo(target, {20, 20});
      case GoalType::Talk: return talkTo(target);
      case GoalType::Kill: return hunt(target, reached);
      case GoalType::Wear: return NetworkProcess::SendEquip(owned(target));
      case GoalType::Buy: {
        talkTo(2);
        if (auto* talk = shown<NpcTalkUIContainer>())
          talk->SelectFuntion(NpcTalkUIContainer::enum_Select_Type::Funtion);
        live(1);
        EXPECT_TRUE(shown<UICon_Store>());
        if (auto* store = shown<UICon_Store>()) store->ClickBuy(1, 3);
        return;
      }
      case GoalType::SkillBookUse: return NetworkProcess::SendItemUse_New({.unique = owned(400 + target)});
      case GoalType::Get:
        if (goal.iQuest_InnerGoal_Target) return hunt(goal.iQuest_InnerGoal_Target, reached);
        NetworkProcess::RequestProcessf(REQUEST_MSG_ACCEPT, dogs, true);
        live(1);
        hunt(1001, [] { return GameMain::dic_RegistRequestData.at(dogs)._bClear; });
        return NetworkProcess::RequestProcessf(REQUEST_MSG_REWARD, dogs, true);
      default: FAIL() << "nobody knows how to do " << goal.iQuest_Goal_Type;
    }
  }

 private:
  static constexpr int dogs = 3;  // their request
  int skillSlot_ = 0;             // the skill that he has learnt
};
}  // namespace

TEST_F(PlayedStory, TheStoryFromItsFirstTalkToTheStolenDrum) {
  constexpr int last = 10, teaches = 6, learnt = 11;
  createFirstCharacter("홍길동");
  ASSERT_TRUE(onMap());
  order(Level, 45);
  order(Unhurt, 0);
  NetworkProcess::SendEquip(owned(131));
  for (int quest = 1; quest <= last; ++quest) {
    SCOPED_TRACE(quest);
    ASSERT_TRUE(goOnUntil([&] { return main.iQuestIndex == quest && main.bProgress; }));
    const auto goals = quests::row(quest)->List_QuestTarget;
    for (size_t part = 0; part < goals.size(); ++part)
      if (goals[part].iQuest_Goal_Type != 0) work(goals[part], part);
    ASSERT_TRUE(goOnUntil([&] { return main.iQuestIndex != quest; })) << "its reward isn't claimed";
    if (quest == teaches) raiseAndPlace(learnt, 1);
  }
  EXPECT_EQ(main.iQuestIndex, last + 1);
  EXPECT_GT(GameMain::holdSkill.at(learnt).fEndTime_OwnCool, 0) << "nobody has fought with it";
}

TEST_F(PlayedStory, WhatTheStoryHasOpenedStaysOpenWhenItIsTold) {
  constexpr int last = 14;
  createFirstCharacter("홍길동");
  ASSERT_TRUE(onMap());
  order(Level, 45);
  order(Begin, last);
  GameMain::mainQuest.iQuestIndex = last;
  QuestTapCon::ClickMainQuest(false);
  ASSERT_TRUE(goOnUntil([&] { return main.bProgress; }));
  order(Fulfil, 0);
  ASSERT_TRUE(goOnUntil([&] { return main.iQuestIndex != last; })) << "its reward isn't claimed";
  EXPECT_EQ(quests::GetQuestState(last), QuestState::Done) << "the book has forgotten it";
  EXPECT_TRUE(UIManager::bExchangeCheck) << "the market is shut again";
}

TEST_F(PlayedStory, ATalkThatALostLineHasEndedIsHeardAgain) {
  createFirstCharacter("홍길동");
  ASSERT_TRUE(onMap());
  const auto talks = [] { return shown<NpcTalkUIContainer>() != nullptr; };
  ASSERT_TRUE(until(talks));
  server.cut();
  ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_ConnectType>(); }));
  live(1);
  back();
  live(0.5);
  EXPECT_FALSE(shown<UICon_ConfirmWin_ConnectType>()) << "no offer came up behind the question";
  EXPECT_TRUE(until(talks));
}

TEST_F(Played, ALostLineKeepsNobodyFromHisNextQuest) {
  constexpr int fulfil = 26, mountain = 1002;
  const auto talks = [] { return shown<NpcTalkUIContainer>() != nullptr; };
  const auto isAsked = [this] {
    if (control("_Button_Next_Talk_BackGround")) tap("_Button_Next_Talk_BackGround");
    return shown<UICon_ConfirmWin_QuestAccept>() != nullptr;
  };
  order(fulfil, 0);
  ASSERT_TRUE(until([this] { return talkOn(), shows("Text_Countdown"); })) << "there is no reward";
  for (const char* where : {"over his reward", "in the talk about the next one"}) {
    losesHisLine(GameMain::MyMapIndex);
    EXPECT_TRUE(until(talks, 10)) << where;
  }
  ASSERT_TRUE(until(isAsked));
  losesHisLine(GameMain::MyMapIndex);
  ASSERT_TRUE(until(isAsked, 10)) << "he hasn't answered yet";
  losesHisLine(GameMain::MyMapIndex, [this] { tap("RightBtn"); });
  ASSERT_TRUE(until(isAsked, 10)) << "his yes has gone nowhere";
  tap("LeftBtn");
  losesHisLine(GameMain::MyMapIndex);
  EXPECT_FALSE(until(talks, 10)) << "he has said no";
  goTo(mountain, {20, 20});
  EXPECT_TRUE(until(talks, 10)) << "the next map tells of it once more";
}

TEST_F(Played, WhoFallsOverHisRewardHearsOfTheNextQuestWhenHeHasRisen) {
  constexpr int fulfil = 26, die = 89;
  order(fulfil, 0);
  ASSERT_TRUE(until([this] { return talkOn(), shows("Text_Countdown"); })) << "there is no reward";
  order(die, 0);
  ASSERT_TRUE(until([] { return shown<UICon_Death>(); }));
  live(10);  // it has closed the reward
  EXPECT_FALSE(shown<NpcTalkUIContainer>()) << "it lies over his way back";
  click<UICon_Death>("ClickResurrection");
  EXPECT_TRUE(until([] { return shown<NpcTalkUIContainer>(); }, 20)) << "he isn't told";
}
