// The first quests: to talk, to buy and to wear.
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "features/shop/UICon_Store.h"
#include "features/inventory/UICon_Inven.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

void Walk::begin() {
  step("the story begins", [&] { takeQuest(1); });
}

void Walk::village() {
  constexpr int town = 1001, innkeeper = 2, potion = 301;
  Finger& f = finger_;

  step("a walk", [&] { walkOn(); });
  step("the way to the innkeeper", [&] { followQuest(town); });
  tapOn(person(innkeeper));
  claimQuest("a talk with her");
  step("the second quest", [&] { takeQuest(2); });
  step("a shop", [&] {
    tapOn(person(innkeeper));
    f.wait("the shop", [&] {
      if (f.free("Button_Select3")) f.tap("Button_Select3");  // she may offer more
      return shown<UICon_Store>();
    });
    f.rest(0.5);
  });
  step("potions bought", [&] {
    const int before = GameMain::GetInvenItemCount(potion);
    f.tap("ClickShotListItem");
    f.waitFor("ClickAdd:5");
    f.tap("ClickAdd:5");
    answerYes();
    f.tap("BuyOrSell");
    answerYes();
    f.wait("the potions", [&] { return GameMain::GetInvenItemCount(potion) > before; });
    f.back();
  });
  claimQuest("a weapon for it");
  step("the third quest", [&] { takeQuest(3); });
  step("the bag", [&] {
    f.tap("Button_Inven");
    f.wait("the bag", [] { return shown<UICon_Inven>(); });
    f.rest(0.5);
  });
  step("the weapon in hand", [&] {
    constexpr int fan = 103;
    useFromBag(fan);
    f.wait("the weapon in his hand", [] { return GameMain::CheckEquipItemCurPreset(fan); });
    f.rest(0.5);
  });
  claimQuest("clothes for it");
}
