#include "core/Items.h"
#include "core/PlayData.h"
#include "data/growth/TextData_ExpInfo.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "features/status/UICon_Charinfo.h"
#include "net/packets/Character.h"
#include "support/Field.h"

namespace {
using P = BALANCE_POWER_PARTS32;

class Charinfo : public Field {
 protected:
  void SetUp() override {
    enter({10, 10});
    balance(5);
  }
  void balance(int freePoints) {
    SP_CharStat stat;
    stat.balanceInfo._i64PartsArray[0] = 100;
    stat.balanceInfo._i32PartsArray[size_t(P::STR)] = 10;
    stat.balanceInfo._i32PartsArray[size_t(P::BONUS_STAT_POINT)] = freePoints;
    receive(stat);
  }
  ListItem_Stat& stat(CHARACTER_STAT which) { return known<UICon_Charinfo>()->_StatList[size_t(which)]; }
};

TEST_F(Charinfo, PlacedPointsAreAskedForOnceTheyAreDecided) {
  open<UICon_Charinfo>();
  stat(CHARACTER_STAT::STR).ClickMaxButton();
  stat(CHARACTER_STAT::DEX).ClickMaxButton();  // none left
  EXPECT_EQ(text("Text_BonusStat"), "0");
  stat(CHARACTER_STAT::STR).ClickMinusButton();
  stat(CHARACTER_STAT::CHA).ClickPlusButton();
  click("ClickApplyButton");
  frames(4);
  EXPECT_EQ(sentCount<CP_CharStatUp>(), 0);
  tap("RightBtn");
  const auto asked = sent<CP_CharStatUp>();
  EXPECT_EQ(asked._iSTR, 14);
  EXPECT_EQ(asked._iCHA, 1);
  EXPECT_EQ(asked._iAddStat, 5);
}

TEST_F(Charinfo, PlacedPointsThatAreNoLongerFreeAreTakenBack) {
  open<UICon_Charinfo>();
  stat(CHARACTER_STAT::STR).ClickMaxButton();
  balance(2);
  EXPECT_EQ(text("Text_BonusStat"), "2");
}

TEST_F(Charinfo, AShieldSharesTheBarWithTheHealth) {
  setHp(80, 40);
  auto& screen = open<UICon_Charinfo>();
  EXPECT_FLOAT_EQ(screen.Image_Hp.fill(), 0.8f / 1.2f);
  EXPECT_EQ(screen.Image_Shield.fill(), 1);
  EXPECT_EQ(text("Text_Hp"), "80 / 100");
  UIManager::UIOpen(keyOf<UICon_Charinfo>);
  frames(4);
  EXPECT_FALSE(screen.activeSelf()) << "the same button closes it";
}

TEST_F(Charinfo, TheWayToTheNextLevelIsTold) {
  setLevel(2);
  open<UICon_Charinfo>();
  const auto& levels = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo;
  receive(SP_Exp{.iCurExp = int64_t(levels.at(2).iExp_NeedExp / 4)});
  EXPECT_EQ(text("Text_Stat"), "2");
  EXPECT_EQ(text("Text_StatExp"), "25%");
}

TEST_F(Charinfo, AWornItemIsMarkedAsLongAsItsDetailShows) {
  GameMain::inventoryItems_New.add(1, ItemLiveData_New::from({.iIndex = 101, ._ui32Count = 1, .i64unique = 1}));
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  UICon_EquipMent& worn = *open<UICon_Charinfo>()._Rect_EquipMent;
  ListItem_Item_S& weapon = worn.ArrayIcon[size_t(ItemEquipPos_New::ITEM_POS_WEAPON)];
  worn.ClickListItem(weapon.object());
  frames(4);
  EXPECT_TRUE(weapon.Image_Selected.shown());
  shown<UICon_Item_Detail>()->Close();
  EXPECT_FALSE(weapon.Image_Selected.shown());
}
}  // namespace
