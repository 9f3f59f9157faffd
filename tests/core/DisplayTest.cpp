#include "core/Costs.h"
#include "core/Icons.h"
#include "core/Items.h"
#include "core/Names.h"
#include "core/Numbers.h"
#include "core/ScreenFit.h"
#include "core/ServerTime.h"
#include "core/TextColors.h"
#include "core/TimeTexts.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/content/Localization.h"
#include "engine/draw/Sprites.h"

namespace {
class DisplayTest : public testing::Test {
 protected:
  void SetUp() override {
    resetStates(Life::Run);
    Localization::clear();
  }
  void TearDown() override {
    TextDataHolder::GetTextData_ItemInfo() = {};
    TextDataHolder::GetTextData_Define() = {};
    Sprites::removeAtlas("BundleIconAtlas");
    Localization::clear();
  }
  static void makeItem(int index, std::string name, std::string sprite = {}) {
    _TextData_ItemInfo_New item;
    item.iItem_Index = index;
    item.strItem_Name = std::move(name);
    item.strItem_Sprite = std::move(sprite);
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.set(index, item);
  }
};

TEST_F(DisplayTest, AuthorsMarksBecomeColours) {
  using UIManager::StringFormat;
  EXPECT_EQ(StringFormat("/힘/10^", 0), "<color=#FF3C37>10</color>");
  EXPECT_EQ(StringFormat("@힘@5@", 1), "<color=#FF5537>5<color=#ffffff>");
  EXPECT_EQ(StringFormat("#a^|b/", 0), "<color=#ffff00>a</color>\nb<color=#ffffff>");
  EXPECT_EQ(StringFormat("#a^", 2), "#a^");
  EXPECT_EQ(UIManager::RichTextColor(enum_TextColor::Level, "7"), "<color=#FFF019>7</color>");
  EXPECT_EQ(UIManager::Get_enum_TextColor(enum_TextColor::Rank_6), "#D08E0F");
  EXPECT_EQ(UIManager::Get_enum_TextColor(enum_TextColor::Null), "#FFFFFF");
  EXPECT_EQ(UIManager::Get_enum_TextColor_Rank(7), enum_TextColor::Null);
  EXPECT_EQ(UIManager::Get_enum_TextColor_PkGrade(PK_GRADE::PK_GRADE_KWANGSAL), enum_TextColor::PK_GRADE_KWANGSAL);
  EXPECT_EQ(UIManager::Get_enum_TextColor_PkGrade(PK_GRADE(8)), enum_TextColor::White);
}

TEST_F(DisplayTest, Numbers) {
  EXPECT_EQ(grouped(12345), "12,345");
  EXPECT_EQ(grouped(-100), "-100");
  EXPECT_EQ(grouped(std::numeric_limits<int64_t>::min()), "-9,223,372,036,854,775,808");
  EXPECT_EQ(formatNumber(1234567.891), "1,234,567.891");
  EXPECT_EQ(formatNumber(1000), "1,000");
  EXPECT_EQ(formatNumber(-0.0001), "0");
  EXPECT_EQ(formatNumber(-0.0625), "-0.063");
  EXPECT_EQ(withDecimals(0.125, 2), "0.13");
  EXPECT_EQ(withDecimals(1.005, 2), "1.01");
  EXPECT_EQ(withDecimals(1234.5, 4), "1,234.5000");
}

TEST_F(DisplayTest, TimesInWordsAndDigits) {
  Localization::import(
      "Key,Type,Desc,Korean\nSYSTEM.TIME.DateTime_Days,,,<Dates=%d일>\nSYSTEM.TIME.DateTime_Hour,,,<Hours=%d시간>\n"
      "SYSTEM.TIME.DateTime_Second,,,<Seconds=%d초>\n");
  EXPECT_EQ(UIManager::GetTimeStr_Remain(90000, true), "1일");
  EXPECT_EQ(UIManager::GetTimeStr_Remain(90000, false), "25시간");
  EXPECT_EQ(UIManager::GetTimeStr_Remain(0, true), "0초");
  EXPECT_EQ(UIManager::GetTimeStr_Remain_SiegeTab(3725), "1 : 2");
  EXPECT_EQ(UIManager::GetTimeStr_Remain_RaidRemain(3725), "01 : 02");
  EXPECT_EQ(UIManager::GetTimeStr_Remain_RaidRemain(125), "02 : 05");
  EXPECT_EQ(UIManager::GetTimeStr_Remain_SiegeTab(42), "42");
  EXPECT_EQ(UIManager::GetTimeStr_RemainTime_DoubleUnit(3700), "61:40");
}

TEST_F(DisplayTest, WhenSomebodyWasHereLast) {
  Clock::useVirtual(std::chrono::system_clock::time_point(std::chrono::seconds(1'700'000'000)));
  Clock::restart();
  GameMain::SetServerTime(1'700'000'000);
  constexpr int hour = 3600, day = 24 * hour;
  for (auto [ago, text] : {std::pair{3599, "(1시간이내)"},
                           {hour, "(1시간전)"},
                           {day, "(1일전)"},
                           {14 * day, "(오래됨)"},
                           {-5, "<color=#00FF00>(접속중)</color>"}})
    EXPECT_EQ(UIManager::GetTimeStr(uint32_t(1'700'000'000 - ago)), text);
  Clock::useReal();
}

TEST_F(DisplayTest, NamesOfGradesJobsAndOptions) {
  EXPECT_EQ(UIManager::GetGrade(PCGrade_4725K(18)), "SYSTEM.BASIC.CHAR.GRADE.18");
  EXPECT_EQ(UIManager::GetGrade(PCGrade_4725K(19)), "");
  EXPECT_EQ(UIManager::GetGradeName(0), "SYSTE.BASIC.GRADE.2");
  EXPECT_EQ(UIManager::GetGradeName(7), "SYSTE.BASIC.GRADE.1");
  EXPECT_EQ(UIManager::GetJobStr(JOB_TYPE::DOCTOR), "SYSTEM.BASIC.JOB.CLAW");
  EXPECT_EQ(UIManager::GetMunpaClassStr(4), "");
  EXPECT_EQ(UIManager::HyulgaekGrade(PK_GRADE(9)), "일반");
  EXPECT_EQ(UIManager::GetBasePkGradeICon(PK_GRADE::PK_GRADE_NONE), "");
  EXPECT_EQ(UIManager::GetBasePkGradeICon(PK_GRADE::PK_GRADE_KWANGSAL), "Icon_PK_debuff");
  EXPECT_EQ(UIManager::GetItem_Option_Translate(1), "Data.Item.ItemOption.MELEE_ATTACK+");
  EXPECT_EQ(UIManager::GetItem_Option_Translate(60000), "Data.Item.ItemOption.60000+");
  makeItem(9, "힘 맷집 비급");
  EXPECT_EQ(UIManager::TypeSetting(9), "Color.AddHim 맷집 비급");
}

TEST_F(DisplayTest, APictureWithoutItsAtlasKeepsItsName) {
  EXPECT_EQ(UIManager::GetJobIcon(PCJob_4725K::job_monk, 0).name, "Claw_02");
  EXPECT_EQ(UIManager::GetJobIcon(PCJob_4725K::Common, 1).name, "");
  EXPECT_EQ(UIManager::GetSprite("x", AtlasType::SprietAtlas).name, "");

  Sprites::add("BundleIconAtlas", {"Sword_03", makePicture(1, 1, {0xFF0000FF}), {}, 0});
  const Sprite icon = UIManager::GetJobIcon(PCJob_4725K::job_geom, 3);
  EXPECT_TRUE(icon.picture);
  EXPECT_EQ(UIManager::GetSprite("Sword_03", AtlasType::BundleSkill).picture, icon.picture) << "a name is one picture";
}

TEST_F(DisplayTest, SizesForKnownScreens) {
  EXPECT_FLOAT_EQ(UIManager::GetDisplayResolution(2160, 1080, 0), 0.8f);
  EXPECT_FLOAT_EQ(UIManager::GetDisplayResolution(2160, 1440, 1), 80);
}

TEST_F(DisplayTest, WhatAPriceIsPaidIn) {
  makeItem(5001, "공적", "ITEM05001");
  GameMain::inventoryItems_New[1] = {.index = 5001, .qtx = 3};
  GameMain::inventoryItems_New[2] = {.index = 5001, .qtx = 4, .itemLock = ItemLock::Lock};
  GameMain::money = 10;
  EXPECT_TRUE(UIManager::CheckCost(enum_CostType::Coin, 10));
  EXPECT_FALSE(UIManager::CheckCost(enum_CostType::Coin, 11));
  EXPECT_FALSE(UIManager::CheckCost(enum_CostType::Coin_TrainingCenter, 0));
  EXPECT_EQ(UIManager::GetValueOfPriceType(enum_CostType::Merits), 7);
  EXPECT_FALSE(UIManager::CheckCost(enum_CostType::Merits, 4)) << "only the first stack pays";
  EXPECT_EQ(GameMain::GetItemInvenCnt(5001, true), 3);

  EXPECT_EQ(UIManager::GetName_Goods(enum_CostType::Merits), "공적");
  EXPECT_EQ(UIManager::GetName_Goods(enum_CostType::Mileage), "Mileage");
  EXPECT_EQ(UIManager::GetCostIconStr(enum_CostType::Merits), "ITEM05001");
  EXPECT_EQ(UIManager::GetCostIconStr(enum_CostType::Null), "Goods_00");
  EXPECT_EQ(UIManager::GetCostIconStr(enum_CostType::Silver), "Goods_02") << "the sign of diamonds too";
  EXPECT_EQ(UIManager::GetCostIconStr(enum_CoinType::Item, 7), "ITEM00007");

  TextDataHolder::GetTextData_Define().List_EventCost_Value = {601, 602, 603};
  EXPECT_EQ(UIManager::GetPriceTypeItemindex(enum_CostType::EventCoin_2), 602);
  EXPECT_EQ(UIManager::GetPriceTypeItemindex(enum_CostType::EventCoin_3), 0);
  EXPECT_TRUE(UIManager::IsCoinType(603));
  EXPECT_TRUE(UIManager::IsCoinType(5010));
  EXPECT_FALSE(UIManager::IsCoinType(5002));
}
}  // namespace
