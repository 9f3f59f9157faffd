// The first quests: to talk, to buy and to wear. The guide shows how.
#include "core/Items.h"
#include "sandbox/walk/Walk.h"

void Walk::begin() {
  step("the story begins", [&] { takeQuest(1); });
}

void Walk::village() {
  const auto talks = [this] { return finger_.free("_Button_Next_Talk_BackGround"); };  // somebody thanks him
  followGuide("to the innkeeper", talks);
  claimQuest("a talk with her");
  step("the second quest", [&] { takeQuest(2); });
  followGuide("to buy potions", talks);
  claimQuest("a weapon for it");
  step("the third quest", [&] { takeQuest(3); });
  followGuide("to the weapon", talks);
  step("the weapon in hand", [&] {
    constexpr int weapons[] = {101, 102, 103, 104, 107};
    if (!GameMain::CheckEquipItemCurPreset(weapons[settings_.job - 1])) throw Finger::Stuck("his hand is empty");
  });
  claimQuest("clothes for it");
}
