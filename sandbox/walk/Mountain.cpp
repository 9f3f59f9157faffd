// Out of the town: to fight, and to grow by it.
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "sandbox/walk/Walk.h"
#include "ui/hud/QuickSlots.h"
#include "world/auto/AutoPlay.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldObjectManage.h"

void Walk::mountain() {
  constexpr int field = 1002, guard = 60, dog = 1001;
  Finger& f = finger_;

  step("the fourth quest", [&] { takeQuest(4); });
  followGuide("to the mountain", [] { return GameMain::MyMapIndex == field; });
  arriveAt(field);
  step("the guide's farewell", [&] {
    f.waitFor("Button_Click");
    f.rest(3);
  });
  f.tap("Button_Click");
  f.rest(0.5);
  tapOn(person(guard));
  claimQuest("a talk at the guard post");
  step("the hunting ground", [&] {
    takeQuest(5);
    followQuest(field);
  });

  // On such ground he hunts by himself. First the player has a go.
  f.wait("the hunt", [&] { return AutoPlay::autoPlaytoggle && f.free("ClickAuto"); });  // it begins before he sees it
  f.tap("ClickAuto");
  int fallen = 0;
  const int listener = FieldObjectManage::died.add([&](const Clickable& who) { fallen += !who.isMine(); });
  step("a fight", [&] {
    attack(dog);
    f.rest(0.3);
  });
  step("a skill", [&] {
    const auto used = [&] { return GameMain::holdSkill.at(settings_.job).fEndTime_OwnCool > 0; };
    attack(dog);
    if (!used())  // or it has gone off by itself
      f.tap(row<QuickSlotBtn>("the skill's place", [](const QuickSlotBtn& one) { return one.SlotNum == 1; }).object());
    f.wait("its effect", used);
    f.rest(0.4);
  });
  step("won", [&] {
    f.wait("the end of the fight", [&] { return fallen > 0; });
    f.rest(0.5);
  });
  step("a potion", [&] {
    constexpr int potion = 301;
    const int before = GameMain::GetInvenItemCount(potion);
    f.tap(row<QuickSlotBtn>("the potion's place", [](const QuickSlotBtn& one) { return one.SlotNum == 0; }).object());
    f.wait("the gulp", [&] { return GameMain::GetInvenItemCount(potion) < before; });
  });
  step("what it left", [&] {
    Ref<FieldItem> left;
    const auto look = [&] { FieldObjectManage::each<FieldItem>([&](FieldItem& one) { left = one; }); };
    const auto thanked = [] { return bool(GameMain::mainQuest.IsClear); };  // that covers the field
    for (look(); !left && !thanked(); look()) {                             // not each of them carries something
      attack(dog);
      f.rest(1);
    }
    if (thanked()) return;
    const int item = left->itemIndex, held = GameMain::GetInvenItemCount(item);
    f.wait("what lay there", [&] {  // a dog may stand before it
      for (int taps = 0; taps < 2 && left && inReach(*left); ++taps) tapOn(*left);
      f.rest(1.5);
      return !left;
    });
    f.rest(0.5);
    if (GameMain::GetInvenItemCount(item) <= held) throw Finger::Stuck("it isn't in the bag");
  });
  step("hunting", [&] {
    if (GameMain::mainQuest.IsClear) return;  // all dogs had fallen before one carried something
    f.tap("ClickAuto");
    f.wait("some more", [&] { return fallen > 3; });
  });
  step("the quest is done", [&] {
    f.patience = 300;
    f.wait("the end of the hunt", [] { return GameMain::mainQuest.IsClear; });
    f.patience = 60;
  });
  FieldObjectManage::died.stop(listener);
  claimQuest("a book for it");

  step("the sixth quest", [&] { takeQuest(6); });
  step("points placed", [&] {
    f.tap("UIOpen:7");
    f.waitFor("ClickMaxButton");
    f.rest(0.5);
    f.tap("ClickMaxButton");
    f.tap("ClickApplyButton");
    answerYes();
    f.wait("the points", [] { return PlayData::_Stat.BonusStatPoint == 0; });
    f.rest(0.5);
  });
  f.back();
  step("a skill learnt", [&] {
    const int book = 410 + settings_.job;
    useFromBag(book);
    answerYes();
    f.wait("the skill", [&] { return GameMain::holdSkill.contains(book - 400); });
    f.rest(0.5);
  });
  claimQuest("potions for it");
  step("the seventh quest", [&] {
    takeQuest(7);
    f.rest(1);
    if (f.free("Button_Cancle")) f.tap("Button_Cancle");  // later
  });
}
