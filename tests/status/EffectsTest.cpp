#include "core/AddedEffects.h"
#include "core/Fortune.h"
#include "core/Growth.h"
#include "core/Guild.h"
#include "core/Items.h"
#include "core/MainProcess.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/combat/TextData_AddEffectInfo.h"
#include "data/combat/TextData_BuffInfo.h"
#include "data/growth/TextData_FortuneDestinyInfo.h"
#include "data/growth/TextData_MapaeCollectionInfo.h"
#include "data/guild/TextData_MunpaSpecialBuffInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/status/UICon_Buff.h"
#include "net/packets/Beasts.h"
#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "net/packets/Rivals.h"
#include "support/Field.h"
#include "ui/hud/BuffInfoManager.h"
#include "world/characters/Character.h"

namespace {
class Effects : public Field {
 protected:
  static Character& me() { return *FieldObjectManage::me<Character>(); }
  void SetUp() override {
    auto& buffs = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo;
    buffs.clear();
    for (int index : {1, 2, 3})
      buffs[index] = {
          .iBuff_Index = index, .iBuff_RealIndex = index, .iBuff_Buff = index == 3, .strBuff_Name = names[index]};
    buffs[1].iBuff_Time = 90000;
    TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo.clear();
  }
  void listed(enum_AddEffectType kind) {
    TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo[int(kind)].str_EffectName = "way";
  }
  void buff(int index, uint32_t milliseconds = 0, FieldId who = mine) {
    receive(SP_BUFF_APPEAR{.uFieldUnique = who, .iBuffIndex = index, .uRemainTime = milliseconds});
  }
  // What the strip shows of them once he has used them in this order.
  std::vector<int> takes(std::initializer_list<int> items) {
    for (const int item : items) {
      const ItemInfo_New two{.iIndex = item, ._ui32Count = 2, .i64unique = uint64_t(item)};
      GameMain::inventoryItems_New.set(two.i64unique, ItemLiveData_New::from(two));
      receive(SP_ItemUse{.itemInfo = two});
    }
    std::vector<int> shown;
    for (const SharedBuff& buff : PlayData::smallBuffs()) shown.push_back(buff->i32Index());
    me().ClearApplyShort();
    return shown;
  }
  static constexpr const char* names[] = {"", "strength", "haste", "poison"};
};

TEST_F(Effects, ABuffLastsAsTheServerOrElseTheTableSays) {
  enter({10, 10});
  buff(1);
  buff(2, 26 * 3600 * 1000u + 500);
  buff(1, 0, 99);  // nobody there
  const auto mineNow = PlayData::appliedBuffs();
  ASSERT_EQ(mineNow.size(), 2u);
  EXPECT_EQ(mineNow[0]->GetText_Time(), "00:01:29");
  EXPECT_EQ(mineNow[1]->GetText_Time(), "26:00:00");
  const auto first = me().dicApplyBuff[1];
  buff(1, 5000);
  EXPECT_EQ(me().dicApplyBuff[1], first) << "the icons go on showing it";
  EXPECT_EQ(first->GetText_Time(), "00:00:04");
}

TEST_F(Effects, TheScreenFollowsWhatComesAndGoes) {
  enter({10, 10});
  buff(1), buff(3);
  open<UICon_Buff>();
  EXPECT_EQ(text("Text_Name", row(0)), "strength");
  buff(2);
  EXPECT_EQ(row(1).object->position().x, row(0).object->position().x);
  EXPECT_EQ(text("Text_Name", row(1)), "haste");
  click("ClickListItem", row(1));
  EXPECT_TRUE(shows("_Icon"));
  receive(SP_BUFF_OFF{.uFieldUnique = mine, .iBuffIndex = 2});
  advance(1.1);
  EXPECT_FALSE(shows("_Icon")) << "its details close with it";
  click("ClickMainTab", 3);
  EXPECT_EQ(text("Text_Name", row(0)), "poison");
  receive(SP_BUFF_OFF{.uFieldUnique = mine, .iBuffIndex = 3});
  EXPECT_TRUE(shows("__Obj_NoneList"));
  receive(SP_VILLAIN_DEBUFF_INFO{._i32VillainDeBuffIndex = 2});
  EXPECT_EQ(text("Text_Name", row(0)), tr("UI.VILLAIN.DEBUFF.NAME.RANK2"));
}

TEST_F(Effects, WhatIsReadOfOneFollowsIt) {
  listed(enum_AddEffectType::MunpaBuff);
  auto& levels = TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo[1];
  for (const int level : {1, 2}) levels[level].iMunpaBuff_Effect = 3, levels[level].iMunpaBuff_Var = 10 * level;
  GameMain::dicMunpaBuff = {{1, {.iIndex = 1, .i32BuffLevel = 1}}};
  enter({10, 10});
  open<UICon_Buff>();
  click("ClickMainTab", 1);
  click("ClickListItem", row(0));
  EXPECT_NE(text("_Contents").find("10"), std::string::npos);
  GameMain::dicMunpaBuff = {{1, {.iIndex = 1, .i32BuffLevel = 2}}};
  PlayData::buffsChanged.tell();
  advance(1.1);
  EXPECT_NE(text("_Contents").find("20"), std::string::npos);
}

TEST_F(Effects, WhoseBeastAndFormWentWhileHisLineWasLostSeesNeitherAnyMore) {
  enter({10, 10});
  for (const int kind : {1, 2}) receive(SP_UI_TIME_SETTING{._i32Type = kind, ._i32Index = 5, ._dwTime = 60000});
  open<UICon_Buff>();
  EXPECT_FALSE(shows("__Obj_NoneList"));
  receive(info);  // the new line tells of what he still has
  EXPECT_TRUE(shows("__Obj_NoneList"));
}

TEST_F(Effects, TheStripShowsEachOnceAndRemembersThatItIsFolded) {
  enter({10, 10});
  SceneObject& place = SceneObject::create("Strip", &UIManager::mainCanvas()->object());
  place.setSize({470, 64});
  auto& strip = place.add<BuffInfoManager>();
  const auto icons = [&] {
    int shown = 0;
    for (const auto* icon : strip.IconGrid.object().allBelow<BuffInfoSmallIcon>()) shown += icon->activeSelf();
    return shown;
  };
  buff(1), buff(2), buff(1);
  EXPECT_EQ(icons(), 2);
  receive(SP_BUFF_OFF{.uFieldUnique = mine, .iBuffIndex = 1});
  EXPECT_EQ(icons(), 1);
  buff(3);
  frames(2);
  const auto xOf = [&](int buff) {
    float x = -1;
    for (const auto* icon : strip.IconGrid.object().allBelow<BuffInfoSmallIcon>())
      if (icon->activeSelf() && icon->ID == buff) x = icon->object().screenRect().x;
    return x;
  };
  EXPECT_LT(xOf(3), xOf(2)) << "it takes the place that is free";
  me().ClearApplyBuff();
  advance(1.1);
  EXPECT_EQ(icons(), 0) << "after a death nobody names them one by one";
  receive(SP_UI_TIME_SETTING{._i32Type = 1, ._i32Index = 5, ._dwTime = 60000});
  EXPECT_TRUE(strip.BuffInfoSmallIcon_Transform->activeSelf());
  const Rect button = strip.Button_Buffs.object().screenRect();
  EXPECT_TRUE(button.contains(strip.BuffInfoSmallIcon_Transform->object().screenRect().center()));
  EXPECT_LT(button.width, 60) << "beside the only one a tap means the ground";
  strip.ClickHide();
  advance(0.5);
  EXPECT_FALSE(strip.IconGrid.shown());
  EXPECT_FALSE(strip.Button_Buffs.shown());
  EXPECT_TRUE(place.screenRect().contains(strip.Image_Hide.object().screenRect().center()))
      << "the arrow turns in place";
  strip.ClickHide();
  advance(0.5);
  EXPECT_TRUE(strip.IconGrid.shown());
}

TEST_F(Effects, OfManyNoneIsCutOff) {
  enter({10, 10});
  SceneObject& place = SceneObject::create("Strip", &UIManager::mainCanvas()->object());
  place.setSize({470, 64});
  place.add<BuffInfoManager>();
  auto& buffs = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo;
  for (int index = 1; index <= 20; ++index) {
    buffs[index].iBuff_Index = buffs[index].iBuff_RealIndex = index;
    buff(index, 60000);
  }
  frames(2);
  const Rect strip = place.screenRect();
  std::vector<Rect> icons;
  for (const auto* icon : place.allBelow<BuffInfoSmallIcon>()) {
    if (!icon->activeSelf()) continue;
    const Rect its = icon->object().screenRect();
    EXPECT_TRUE(strip.contains(its.center()) && its.width > 25) << its.width;
    for (const Rect& other : icons) EXPECT_FALSE(other.contains(its.center()));
    icons.push_back(its);
  }
  EXPECT_EQ(icons.size(), 20u);
}

TEST_F(Effects, AnItemsBuffEndsWithItsTime) {
  enter({10, 10});
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[40].iItem_DurationTime = 2000;
  me().DicAddApplyItemBuff(40, 9000);
  advance(1.5);
  GameMain::GameMainLoop();
  EXPECT_TRUE(me().dicApplyItemBuff.contains(40));
  advance(1);
  GameMain::GameMainLoop();
  EXPECT_FALSE(me().dicApplyItemBuff.contains(40));
}

TEST_F(Effects, WhatHeTookShowsUntilItIsOverOrItsLikeTakesItsPlace) {
  constexpr int soup = 802, banner = 321, strong = 312, weak = 311;
  enter({10, 10});
  EXPECT_EQ(takes({soup, banner}), (std::vector{soup, banner})) << "else one flies after the other by itself";
  EXPECT_EQ(takes({soup, strong, weak}), (std::vector{soup, weak}));
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(strong).iSpecialIndex = 1;
  EXPECT_EQ(takes({soup, weak, strong}), std::vector{soup}) << "the server tells of the strong one";
}

TEST_F(Effects, WaysOfGrowingTellTheirSums) {
  const auto only = [] {
    const auto all = addedEffects();
    return all.size() == 1 ? all[0]->Get_BuffEffect() : fmt::format("{} effects", all.size());
  };
  const auto line = [](int stat, int value) {
    return TextDataHolder::GetTextData_ItemInfo().GetStatData(stat, value) + "\n";
  };
  EXPECT_FALSE(hasAddedEffects());

  MapaeData tablet;
  tablet.iMapae_OptionStat[0] = 1;
  tablet.iMapae_OptionStatValue[0] = 7;
  for (int i = 1; i <= 4; ++i) GameMain::dicMapae_HoldData[i] = tablet;
  GameMain::listMapae_RegistData = {1, 2, 3, 4};
  EXPECT_EQ(only(), "0 effects") << "the table doesn't name it";
  listed(enum_AddEffectType::MapaeBuff);
  EXPECT_EQ(only(), line(1, 24)) << "the fourth counts by half";
  GameMain::dicMapae_HoldData.clear();

  listed(enum_AddEffectType::MapaeCollectionBuff);
  auto& collection = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo[99];
  collection.iMapaeCollection_Condition = {1, 3, 5, 7};
  for (int step = 0; step < 4; ++step) {
    collection.iMapaeCollection_Ability[size_t(step)][0] = 2;
    collection.iMapaeCollection_AbilityValue[size_t(step)][0] = step + 1;
  }
  GameMain::dicMapae_CollectionData[99] = 4;
  EXPECT_EQ(only(), line(2, 3)) << "both steps that are reached";
  GameMain::dicMapae_CollectionData.clear();

  listed(enum_AddEffectType::MunpaBuff);
  auto& guild = TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo;
  for (int buff : {1, 2}) guild[buff][1].iMunpaBuff_Effect = 3, guild[buff][1].iMunpaBuff_Var = 10 * buff;
  GameMain::dicMunpaBuff = {{1, {.iIndex = 1, .i32BuffLevel = 1}}, {2, {.iIndex = 2, .i32BuffLevel = 1}}};
  GameMain::_Dic_MunpaBuffActive = {{2, 0}};
  EXPECT_EQ(only(), line(3, 10)) << "the second is switched off";
  GameMain::dicMunpaBuff.clear();

  listed(enum_AddEffectType::FortuneBuff);
  GameMain::_bFortuneConfirm = true;
  TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo.clear();
  FortuneInfo card{.iType = 3, .bConfirmed = true};
  card.DataInfo.iStat_index = 4, card.DataInfo.iStat_Value = 1;
  for (int step = 0; step < 4; ++step) GameMain::Dic_FortuneInfo[1][step] = {card};
  for (int step : {2, 3, 4, 5})
    TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo[step] = {
        .iFortune_Type = 1, .iFortune_Step = step, .iSet_Type = 3, .List_SetInfo = {{4, 100}}};
  EXPECT_EQ(only(), line(4, 304)) << "four cards bring the sets of two, three and four";
}
}  // namespace
