// Beasts, bodies and their looks, as the operator answers.
#include "net/packets/Beasts.h"
#include "net/packets/Character.h"
#include "net/packets/Inventory.h"
#include "net/packets/Social.h"
#include "net/packets/Transforms.h"
#include "sandbox/Visitor.h"

namespace {
TEST(GameServerCompanions, ABeastWalksWithTheLooksThatItsOwnerChoseForIt) {
  constexpr int wolf = 5, boar = 6, nobodys = 7;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_SINSUSELECT{.i32Type = 1, .i32SinsuIndex = wolf});
  me.ask(CP_SKIN_EQUIP{.i32Type = 1, .i32Index = boar});
  EXPECT_EQ(me.heard<SP_SKIN_EQUIP>().i32Index, boar);
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iRealIndex, wolf);
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iSkinIndex, boar);
  me.ask(CP_SKIN_EQUIP{.i32Type = 1, .i32Index = nobodys});
  EXPECT_NE(me.heard<SP_SKIN_EQUIP>().i32Result, 0);
  EXPECT_EQ(me.heard<SP_SKIN_EQUIP>().i32Index, boar);
}

TEST(GameServerCompanions, WhoEntersHearsWhichBeastsStandOnHisQuickSlots) {
  constexpr int wolf = 5;
  GameServer server;
  {
    Visitor me(server, "갑돌이");
    EXPECT_EQ(me.heard<SP_SinSu_QuickSlot>().iQuickSinsuList[0], 0);
    me.ask(CP_SinSu_QuickSlot{.iType = 1, .iSlotIndex = 1, .iSinsuIndex = wolf});
  }
  Visitor again(server, "갑돌이");
  EXPECT_EQ(again.heard<SP_SinSu_QuickSlot>().iQuickSinsuList[0], wolf);
}

TEST(GameServerCompanions, CopiesAreGivenUpForExperienceButTheLastOne) {
  constexpr int wolf = 5, tortoise = 4;  // grades 1 and 2, nine copies and six
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_SINSUSCRAP{._i32ArrSinsu_Id = {{wolf, tortoise}}, ._i32ArrSinsu_Count = {{8, 6}}});
  EXPECT_EQ(me.heard<SP_SINSUSCRAP>()._i32RewardPetExp, 800);
  EXPECT_EQ(me.heard<SP_SINSUSCRAP>()._i32Arr_ItemCount[0], 1);
  const auto& left = me.heard<SP_SINSULIST>()._ArrSinsuId;
  for (const SinsuInfo& one : left) {
    const int expected = one.iIndex == wolf ? 1 : one.iIndex == tortoise ? 6 : one.iCount;
    EXPECT_EQ(one.iCount, expected) << one.iIndex;
  }
}

TEST(GameServerCompanions, ACharmCallsABeastOnce) {
  constexpr int wolf = 5, charm = 4019, call = 1, sendAway = 2;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = charm, .iCnt = 1});
  me.ask(CP_SinSu_Summon{.iType = call, .iSinsuIndex = wolf});
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iRealIndex, wolf);
  me.ask(CP_SinSu_Summon{.iType = sendAway});
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iRealIndex, 0);
  me.ask(CP_SinSu_Summon{.iType = call, .iSinsuIndex = wolf});
  EXPECT_NE(me.heard<SP_SinSu_Summon>().iResult, 0);
}

TEST(GameServerCompanions, WhoGivesNewTraitsUpHasTheFormerOnesAgain) {
  constexpr int wolf = 5, traitStone = 509, takes = 1, givesUp = 3, items = 1, coins = 10;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_GM_Msg{.iType = coins, .iIndex = 10'000});
  me.ask(CP_GM_Msg{.iType = items, .iIndex = traitStone, .iCnt = 5});
  const auto stones = uint64_t(me.heard<SP_Item>().item.i64unique);
  const auto rolled = [&] {
    me.ask(CP_SinSung_Buyeo{.iType = 1, .iSinsuIndex = wolf, .u64ItemUnique = stones});
    EXPECT_EQ(me.heard<SP_SinSung_Buyeo>().iResult, 0);
    return me.heard<SP_SinSung_Buyeo>().dwSinsungInfo[0];
  };
  const auto chosen = [&](int answer) {
    me.ask(CP_Apply_SinSung_Buyeo{.iConfirm = answer, .iType = 1});
    return me.heard<SP_Apply_SinSung_Buyeo>().dwSinsungInfo[0];
  };
  const uint32_t first = rolled();
  EXPECT_NE(first, 0u);
  EXPECT_EQ(chosen(takes), first);
  EXPECT_NE(rolled(), first);
  EXPECT_EQ(chosen(givesUp), first);
}

TEST(GameServerCompanions, OthersSeeWhoWalksBesideAPlayerAndHisBody) {
  constexpr int wolf = 5, boar = 6, general = 1;
  GameServer server;
  Visitor me(server, "갑돌이"), witness(server, "을순이");
  me.ask(CP_SINSUSELECT{.i32Type = 1, .i32SinsuIndex = wolf});
  me.ask(CP_SinSu_Summon{.iType = 3, .iSinsuIndex = general});
  witness.pass(0.1);
  EXPECT_EQ(witness.heard<SP_SinSu_Appear_New>().iRealIndex, wolf);
  EXPECT_EQ(witness.heard<SP_SinSu_Appear>().iSinSuID, general);

  me.ask(CP_SKIN_EQUIP{.i32Type = 1, .i32Index = boar});
  Visitor late(server, "병덕이");
  bool seen = false;
  for (const SP_Appear& one : late.all<SP_Appear>()) {
    if (one.dwFieldUnique != me.unique) continue;
    seen = true;
    EXPECT_EQ(one._PC_Info._iDetail6, uint32_t(wolf));
    EXPECT_EQ(one._PC_Info.GetValue_Bit(PC_Info_New::TransformIndex), uint32_t(general));
  }
  EXPECT_TRUE(seen);
  EXPECT_EQ(late.heard<SP_SinSu_Appear_New>().iSkinIndex, boar);

  me.pass(30 * 60);  // each stays for half an hour
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iRealIndex, 0);
  EXPECT_EQ(me.heard<SP_SinSu_DisAppear>().iType, 2);
}

TEST(GameServerCompanions, WhatIsInUseEngravedAndCollectedMakesStronger) {
  constexpr int health = 0, wolf = 5, general = 1, scales = 515;
  GameServer server;
  Visitor me(server, "갑돌이");
  const auto life = [&] { return me.heard<SP_CharStat>().balanceInfo._i64PartsArray[health]; };
  const int64_t before = me.heard<SP_MyCharacterInfo_New>().balanceInfo._i64PartsArray[health];
  me.ask(CP_SINSUSELECT{.i32Type = 1, .i32SinsuIndex = wolf});
  EXPECT_EQ(life(), before + 100);
  me.ask(CP_SINSUSELECT{.i32Type = 2});
  EXPECT_EQ(life(), before);

  uint64_t stones = 0;
  for (const ItemInfo_New& item : me.heard<SP_MyCharacterInfo_New>().ItemLiveData)
    if (item.iIndex == scales) stones = item.i64unique;
  me.ask(CP_AVATAR_ENGRAVE{._i32AvatarIndex = 3, ._i32MaterialUnique = stones});  // not his
  EXPECT_NE(me.heard<SP_AVATAR_ENGRAVE>()._i32Result, 0);
  me.ask(CP_AVATAR_ENGRAVE{._i32AvatarIndex = general, ._i32MaterialUnique = stones});
  EXPECT_EQ(me.heard<SP_AVATAR_ENGRAVE>()._i32Result, 0);
  EXPECT_GE(me.heard<SP_AVATAR_ENGRAVE>()._i32EngraveOption, 8);                        // its group's
  for (const auto& [beast, result] : {std::pair(-wolf, false), std::pair(-3, true)}) {  // the second isn't his
    me.ask(CP_AVATAR_ENGRAVE{._i32AvatarIndex = beast, ._i32MaterialUnique = stones});
    EXPECT_EQ(me.heard<SP_AVATAR_ENGRAVE>()._i32Result != 0, result);
  }
}

TEST(GameServerCompanions, StonesAreSetBySignAndTheLowestGradeBlesses) {
  constexpr int rat = 1, dragon = 5;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_EQUIP_ZODIACSTONE{.i32EquipType = 1, .i32EquipZodiacStone = rat});  // the ox's place
  EXPECT_NE(me.heard<SP_EQUIP_ZODIACSTONE>().i32Result, 0);
  CP_ALL_EQUIP_ZODIACSTONE all;
  for (int sign = 0; sign < 12; ++sign) all.i32EquipZodiacStone[size_t(sign)] = sign + 1;
  me.ask(all);
  EXPECT_EQ(me.heard<SP_ALL_EQUIP_ZODIACSTONE>().i32EquipZodiacStone[11], 12);
  for (const auto& [stone, blesses] : {std::pair(4, 0), std::pair(dragon, dragon)}) {
    me.ask(CP_EQUIP_ZODIACSTONE{.i32EquipType = 12, .i32EquipZodiacStone = stone});
    EXPECT_EQ(me.heard<SP_EQUIP_ZODIACSTONE>().i32BonusZodiacStone, blesses);
  }
  me.ask(CP_EQUIP_ZODIACSTONE{.i32EquipType = 2});  // with an empty place there is no blessing
  EXPECT_EQ(me.heard<SP_EQUIP_ZODIACSTONE>().i32BonusZodiacStone, 0);
}
}  // namespace
