#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "sandbox/Visitor.h"

namespace {
constexpr int fish = 616;

TEST(Gathering, ARodAtTheWaterBringsFishForAsLongAsHeStays) {
  GameServer server;
  Visitor me{server, "강태공"};
  me.walkTo({72, 49});
  ASSERT_EQ(me.at, (Cell{72, 49}));
  me.ask(CP_LIFE_ACTION{._i32Type = 5});
  me.pass(11);
  EXPECT_EQ(me.heard<SP_LIFE_ACTION_PROCESS>().i32Type, 100) << "with bare hands";
  uint64_t rod = 0, hat = 0;
  for (const ItemInfo_New& item : me.heard<SP_MyCharacterInfo_New>().ItemLiveData) {
    if (item.iIndex == 251) rod = item.i64unique;
    if (item.iIndex == 201) hat = item.i64unique;
  }
  me.ask(CP_Equip{.u64ItemUnique = rod});
  EXPECT_EQ(me.heard<SP_myEquip>().iEquipPos, 34);
  me.ask(CP_LIFE_ACTION{._i32Type = 5});
  me.pass(21);
  EXPECT_EQ(me.heard<SP_LIFE_ACTION_PROCESS>().i32ResultItemIndex, fish);
  EXPECT_EQ(me.heard<SP_Item>().item.iIndex, fish);
  const size_t caught = me.all<SP_LIFE_ACTION_PROCESS>().size();
  EXPECT_EQ(caught, 3u);
  me.walkTo({74, 48});
  me.pass(30);
  EXPECT_EQ(me.all<SP_LIFE_ACTION_PROCESS>().size(), caught);
  me.walkTo({72, 49});
  me.ask(CP_LIFE_ACTION{._i32Type = 5});
  me.ask(CP_Dequip{.u64ItemUnique = hat});
  me.pass(30);
  EXPECT_EQ(me.all<SP_LIFE_ACTION_PROCESS>().size(), caught) << "his game has ended it, too";
}
}  // namespace
