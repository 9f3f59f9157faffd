#pragma once
#include "../core/SomeCharacter.h"
#include "core/FieldHooks.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/TableHooks.h"
#include "core/Texts.h"
#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"
#include "net/packets/Inventory.h"
#include "sandbox/content/SampleContent.h"
#include "support/Client.h"
#include "support/Toasts.h"

// A swordsman of level 50 who owns what the test gives him. Items are those of the sample content.
class Bag : public Client {
 protected:
  Bag() {
    SampleContent::load();
    me = {};
    me.level_ = 50;
    Log::forget();
  }
  ~Bag() override { tables::clearAll(); }

  // As the server tells of it. `detail` as in ItemInfo_New::dwDetailTwo: 1 locks it.
  static ItemInfo_New wire(int index, uint64_t unique, int count = 1, uint32_t detail = 0) {
    return {.iIndex = index, ._ui32Count = count, .dwDetailTwo = detail, .i64unique = unique};
  }
  static void give(int index, uint64_t unique, int count = 1, uint32_t detail = 0) {
    GameMain::inventoryItems_New.set(unique, ItemLiveData_New::from(wire(index, unique, count, detail)));
  }
  static std::vector<uint64_t> held() { return GameMain::inventoryItems_New.keys(); }
  static const ItemLiveData_New* item(uint64_t unique) { return GameMain::inventoryItems_New.find(unique); }

  enum Index {
    Sword = 101,
    HeroSword = 111,
    Hat = 201,
    Ring = 213,
    Potion = 301,
    LargePotion = 302,
    Gainer = 311,
    Book = 402,
    Stone = 501
  };
  inline static SomeCharacter me;

 private:
  const Attach<FieldCharacter*()> character_{field::GetMyPC, []() -> FieldCharacter* { return &me; }};
  const Attach<std::optional<MyCharacter>()> forTables_{
      field::MyCharacterNow, [] { return std::optional(MyCharacter{.job = JOB_TYPE::SWORDMAN, .level = me.level_}); }};
};
