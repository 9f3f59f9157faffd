// The other ways to better an item: each from the choice of an item and a stone to the result.
#include "Smith.h"
#include "engine/ui/Taps.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/upgrade/UpgradeCon_Single.h"

namespace {
struct UpgradeTabs : Smith {
  enum More { Armband = 216, RareGem = 533 };
  UpgradeCon_Single& tab() { return *screen().tabAs<UpgradeCon_Single>(); }
  void choose(uint64_t unique) {
    screen().ClickListItem(*item(unique));
    frames(1);
  }
  static constexpr uint32_t forged(int count) { return uint32_t(count) << 17; }
  static ItemInfo_New withSockets(int index, uint64_t unique, int sockets, uint32_t gems = 0) {
    ItemInfo_New info = wire(index, unique);
    info._ui32Identity = uint32_t(sockets) << 24;
    info._ui32DetailThree = gems;
    return info;
  }
};

TEST_F(UpgradeTabs, ReforgesAsFarAsTheItemIsEnchanted) {
  own(Sword, 1, 2, forged(1));
  own(Sword, 2, 1, forged(1));
  give(ReforgeStone, 3, 9);
  UIManager::upgradeOn(UIManager::UpgradeTab::Reforge, 2);
  frames(5);
  EXPECT_TRUE(told("UI.UICon.Item.Detail.Reforge.Max"));
  EXPECT_FALSE(shows("BlurObject", row(0)));
  EXPECT_TRUE(shows("BlurObject", row(1))) << "it is in the list, but has to be enchanted first";
  choose(1);
  EXPECT_EQ(screen().source(), 1) << "the stones are next";
  choose(3);
  EXPECT_EQ(text("_Text_CurReinfore"), "+1");
  EXPECT_EQ(text("Text_Coin_Need"), "200");
  EXPECT_NE(text("_Text_MaterialName").find("9 / 2"), std::string::npos);
  press();
  EXPECT_EQ(sent<CP_ITEM_REFORGE>().i64EquipmentUnique, 1);
  receive(SP_ITEM_REFORGE{.i32Result = 46});
  EXPECT_EQ(item(1)->_ForgeValue, 1);
  EXPECT_FALSE(shows("BlockPanel"));
  press();
  receive(SP_ITEM_REFORGE{.i32Detail = 2});
  EXPECT_EQ(item(1)->_ForgeValue, 2) << "at once, though the effect still plays";
  EXPECT_EQ(text("_Text_CurReinfore"), "+1");
  EXPECT_EQ(text("Text_Coin_Need"), "200");
  advance(3);
  EXPECT_TRUE(told("UI.UICon.Item.Detail.Reforge.Success"));
  EXPECT_EQ(text("_Text_CurReinfore"), "+2");
  EXPECT_EQ(text("Text_Coin_Need"), "0");
  press();
  EXPECT_EQ(lastToast(), tr("UI.UICon.Item.Detail.Reforge.Max")) << "not that he has to choose: he has";
  receive(SP_ITEM_REFORGE{.i32Result = 575});
  EXPECT_FALSE(shown<UICon_Upgrade>());
}

TEST_F(UpgradeTabs, AStoneEngravesAnArmband) {
  give(Armband, 1);
  give(RingStone, 2);
  UIManager::upgradeOn(UIManager::UpgradeTab::Ring_Enchant, 1);
  frames(5);
  choose(2);
  EXPECT_EQ(text("Text_Coin_Need"), "100");
  EXPECT_EQ(text("Text_Materialvalues0"), "+ 1 ~ 5");
  press();
  receive(SP_RING_ENCHANT{._i32Result = 807});
  EXPECT_TRUE(told("UI.UpgradeCon.FiveSotrn.ERROR.MSG.3"));
  EXPECT_TRUE(item(2));
  press();
  EXPECT_EQ(sent<CP_RING_ENCHANT>().i64ConsumptionUnique, 2);
  ItemInfo_New engraved = wire(Armband, 1);
  engraved._ui32DetailThree = 1 | 3 << 8;
  receive(SP_RING_ENCHANT{._stSaveInfo = engraved});
  EXPECT_FALSE(item(2)) << "it was the last one";
  EXPECT_EQ(item(1)->GemElement_Force[0], 3);
  advance(3);
  EXPECT_EQ(text("_Text_CurSeletedStornStat"), "+ 3");
  EXPECT_TRUE(told("UI.UpgradeCon.Ring.Success"));
}

TEST_F(UpgradeTabs, AGemGoesIntoTheChosenSocket) {
  GameMain::inventoryItems_New.set(1, ItemLiveData_New::from(withSockets(Sword, 1, 2)));
  own(Sword, 2);
  give(Gem, 3, 2);
  visit(3);
  EXPECT_EQ(tab().material, 3u) << "a gem opens its own tab";
  choose(2);
  EXPECT_TRUE(told("UI.UpgradeCon.FiveSotrn.None.Spare"));
  choose(1);
  EXPECT_FALSE(shows("fiveGemSlot2"));
  click("ClickCurSlot", 1, in<UpgradeCon_Base>());
  press();
  EXPECT_EQ(sent<CP_FIVE_ELEMENT_ENCHANT>()._i32TargetPlace, 2);
  UIManager::UIClose(enum_UICon::UICon_Upgrade);
  receive(SP_FIVE_ELEMENT_ENCHANT{._stSaveInfo = withSockets(Sword, 1, 2, (1u | 3u << 5) << 10)});
  EXPECT_EQ(item(1)->GemElement[1], 1u) << "wherever the player is by then";
  EXPECT_EQ(item(3)->qtx, 1);
  EXPECT_TRUE(told("UI.UpgradeCon.Success"));
}

TEST_F(UpgradeTabs, TwoQuickTapsSetOneGem) {
  GameMain::inventoryItems_New.set(1, ItemLiveData_New::from(withSockets(Sword, 1, 1)));
  give(Gem, 3, 2);
  visit(3);
  choose(1);
  const Vec2 button = control("_Image_UpgradeBtn")->object().screenRect().center();
  tap("_Image_UpgradeBtn");
  receive(SP_FIVE_ELEMENT_ENCHANT{._stSaveInfo = withSockets(Sword, 1, 1, 1u | 3u << 5)});
  EXPECT_TRUE(Taps::isUnseen(button)) << "the next would take its place";
  advance(0.4);
  EXPECT_FALSE(Taps::isUnseen(button)) << "who wants that gets it";
}

TEST_F(UpgradeTabs, ThreeGemsBecomeOne) {
  give(Gem, 1, 4);
  give(Gem, 2, 3);
  give(RareGem, 3, 3);
  give(Gem, 4, 3, 1);
  visit();
  screen().ClickMainTap(int(UpgradeTab::FiveGemUpgrade));
  click<UICon_Upgrade>("ClickButtonInInven");  // to where they are combined
  for (const uint64_t gem : {1, 1, 1, 1, 1, 2}) choose(gem);
  EXPECT_TRUE(shows("BlurObject", row(0))) << "none is left of it";
  choose(3);
  EXPECT_TRUE(told("UI.UpgradeCon.GemCombine.Compose.Able"));
  choose(4);
  EXPECT_TRUE(told("UI.UpgradeCon.EnchantMaterial.Lock"));
  click("ClickArr_ItemIcon", 0, in<UpgradeCon_Base>());
  EXPECT_EQ(text("Text_Up", row(0)), "1") << "it is free again";
  press();
  const auto order = sent<CP_FIVE_ELEMENTAL_COMBINE>();
  EXPECT_EQ(order._i64Materialunique[0], 1);
  EXPECT_EQ(order._i32MaterialCount[0], 3);
  EXPECT_EQ(order._i64Materialunique[1], 0) << "only whole rows go";
  receive(SP_FIVE_ELEMENTAL_COMBINE{._i32Result = 7});
  EXPECT_EQ(item(1)->qtx, 4);
  press();
  receive(SP_FIVE_ELEMENTAL_COMBINE{._i32ResultIndex = {{RareGem}}, ._i64ResultUnique = {{3}}});
  EXPECT_EQ(item(1)->qtx, 1);
  EXPECT_EQ(item(3)->qtx, 4);

  click("ClickWantSequence", 1, in<UpgradeCon_Base>());
  press();
  EXPECT_EQ(sent<CP_FIVE_ELEMENTAL_COMBINE>()._i32MaterialCount[1], 2) << "one and two of the lowest grade";
}

TEST_F(UpgradeTabs, AnElementIsGivenToWhatTheStoneIsFor) {
  own(Sword, 1);
  own(Ring, 2);
  give(ReforgeStone, 3);
  visit();
  screen().ClickMainTap(int(UpgradeTab::Element));
  choose(3);
  choose(1);
  EXPECT_EQ(tab().material, 3u);
  press();
  receive(SP_ELEMENT_ENCHANT{._i32Result = 1, ._stSaveInfo = {}});
  EXPECT_EQ(item(1)->index, int(Sword)) << "a refusal changes nothing";
  press();
  receive(SP_ELEMENT_ENCHANT{._stSaveInfo = wire(Sword, 1, 1, 5u << 13)});
  EXPECT_EQ(item(1)->reinforcement, 5);
  advance(3);
  choose(2);
  EXPECT_EQ(tab().material, 0u) << "another stone is for rings";
  choose(3);
  EXPECT_EQ(tab().target, 0u) << "and rings aren't for this one";
}
}  // namespace
