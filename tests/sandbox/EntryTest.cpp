// What a client hears when it enters, moves and leaves.
#include "net/DetailWords.h"
#include "net/packets/Field.h"
#include "net/packets/Quests.h"
#include "net/packets/Settings.h"
#include "sandbox/Visitor.h"

namespace {
constexpr auto at = NetworkMain::CombineXY;

TEST(GameServerEntry, ANewcomerGetsAllThatHisClientTakesOver) {
  GameServer server;
  const Visitor me(server, "갑돌이");
  const auto info = me.heard<SP_MyCharacterInfo_New>();
  EXPECT_EQ(info._PC_Info.name, "갑돌이");
  EXPECT_EQ(info.balanceInfo._i64PartsArray[0], info._PC_Info._Character_Info.currentHP);
  EXPECT_GT(info.balanceInfo._i32PartsArray[54], 0);  // his power
  EXPECT_EQ(info.InvenCnt, 120);
  EXPECT_EQ(info.Skills[0].iSkillDetail, 1u | 1u << 16);
  EXPECT_EQ(info.iPosionQuick[0], 301);
  std::set<uint64_t> bag;
  for (const ItemInfo_New& item : info.ItemLiveData)
    if (item.iIndex) EXPECT_TRUE(bag.insert(item.i64unique).second) << item.iIndex;
  EXPECT_TRUE(bag.count(info.u64ItemUnique[4])) << "the weapon that he wears";
  EXPECT_EQ(me.heard<SP_Setting>().dwSettings[0], 0x38400000u);
  EXPECT_FALSE(me.heard<SP_MyQuestInfo>().quest_Main.bProgress);
  EXPECT_FALSE(me.all<SP_NPCAppear>().empty());
}
}  // namespace
