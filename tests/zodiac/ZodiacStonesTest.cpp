#include "core/Wallet.h"
#include "features/zodiac/UICon_ZodiacStone.h"
#include "net/packets/Draws.h"
#include "net/packets/Transforms.h"
#include "support/Field.h"

namespace {
constexpr int rat = 1, ox = 2, dragon = 5, goldenRat = 13, goldenOx = 14;

struct ZodiacStones : Field {
  UICon_ZodiacStone& visit() {
    auto& screen = open<UICon_ZodiacStone>();
    receive(SP_REDRAWLIST{.iType = 3});
    receive(SP_SYNTHESIS_FULLSTACK_COUNT{.i32Type = 2});
    frames(3);
    return screen;
  }
  void have(std::initializer_list<std::pair<int, int>> stones) {
    for (const auto& [stone, copies] : stones) receive(SP_ZODIACSTONE{.i32Index = stone, .i32Count = copies});
  }
  Scope stoneInList(int stone) {
    for (int line = 0; line < 15; ++line)
      if (row(line).object->get<ListItem>()->DataKey == stone) return row(line);
    ADD_FAILURE() << stone << " is not in the list";
    return {};
  }
  void pick(int stone) { click("ClickIcon", stoneInList(stone)); }
  static SP_EQUIP_ZODIACSTONE set(std::initializer_list<int> stones, int blessing = 0) {
    SP_EQUIP_ZODIACSTONE answer{.i32BonusZodiacStone = blessing};
    std::copy(stones.begin(), stones.end(), answer.i32EquipZodiacStone.begin());
    return answer;
  }
};

TEST_F(ZodiacStones, ASecondTapSetsTheStoneThatWasComparedWithTheOneInItsPlace) {
  have({{rat, 1}, {goldenRat, 3}});
  receive(set({rat}));
  visit();
  EXPECT_TRUE(shows("Filter", stoneInList(rat)));
  EXPECT_EQ(text("Text_StoneCount", stoneInList(goldenRat)), "2");
  EXPECT_TRUE(shows("Img_None", stoneInList(goldenOx)));
  pick(goldenRat);
  EXPECT_TRUE(shows("ChangeCon"));
  EXPECT_EQ(text("Text_BtnText"), "장착");
  pick(rat);  // another one between the two taps
  EXPECT_FALSE(shows("ChangeCon"));
  EXPECT_EQ(text("Text_BtnText"), "장착 해제");
  EXPECT_EQ(sentCount<CP_EQUIP_ZODIACSTONE>(), 0);
  pick(goldenRat);
  pick(goldenRat);
  EXPECT_EQ(sent<CP_EQUIP_ZODIACSTONE>().i32EquipType, 0);
  EXPECT_EQ(sent<CP_EQUIP_ZODIACSTONE>().i32EquipZodiacStone, goldenRat);

  receive(SP_EQUIP_ZODIACSTONE{.i32Result = 1});
  EXPECT_EQ(zodiac::setIn(0), rat);
  receive(set({goldenRat}));
  EXPECT_EQ(in<ZodiacEffectCon>().object->get<ZodiacEffectCon>()->List_Zodiac[0].iIndex, goldenRat);
  pick(goldenOx);  // he doesn't have it
  pick(goldenOx);
  EXPECT_EQ(sentCount<CP_EQUIP_ZODIACSTONE>(), 1);
}

TEST_F(ZodiacStones, NewOnesAreMarkedInTheListThatShowsThemFirst) {
  have({{rat, 1}});
  UICon_ZodiacStone& screen = visit();
  EXPECT_FALSE(shows("_obj_BadgeParent_MainTab_Info"));
  EXPECT_TRUE(shows("_obj_Badge_Parent_ListItem_ZodiacStone", stoneInList(rat)));
  screen.ClickSubTab(6);
  frames(2);
  EXPECT_FALSE(shows("_obj_Badge_Parent_ListItem_ZodiacStone", stoneInList(rat)));
}

TEST_F(ZodiacStones, TheRarestSetBlessesByOneOfItsLowestGrade) {
  receive(set({goldenRat, ox, 3, 4, dragon, 6, 7, 8, 9, 10, 11}));
  UICon_ZodiacStone& screen = visit();
  EXPECT_TRUE(shows("Text_CurrentGaho_None"));
  EXPECT_FALSE(control("Button_ChangeGaho")->touchable);  // one place is empty
  EXPECT_FALSE(control("Button_DequipAll")->dimmed);
  receive(set({}));
  EXPECT_TRUE(control("Button_DequipAll")->dimmed);
  receive(set({goldenRat, ox, 3, 4, dragon, 6, 7, 8, 9, 10, 11, 12}, goldenRat));
  EXPECT_TRUE(shows("Text_CurrentGaho_None"));  // not of the lowest grade
  EXPECT_EQ(screen.InfoCon->blessings().keys(), (std::vector{dragon, 9}));
  tap("Button_ChangeGaho");
  tap("List_Gaho0");
  tap("Button_Select");
  EXPECT_EQ(sent<CP_EQUIP_ZODIACSTONE>().i32EquipType, 12);
  EXPECT_EQ(sent<CP_EQUIP_ZODIACSTONE>().i32EquipZodiacStone, dragon);
  receive(set({goldenRat, ox, 3, 4, dragon, 6, 7, 8, 9, 10, 11, 12}, dragon));
  EXPECT_EQ(text("Text_CurrentGaho"), "용의 가호");
}

TEST_F(ZodiacStones, TheRarestOfEachSignAreSetOneAfterAnother) {
  have({{rat, 1}, {goldenRat, 1}, {ox, 1}});
  receive(set({rat}, rat));
  UICon_ZodiacStone& screen = visit();
  click("ClickAutoSet");
  screen.ClickMainTab(UICon_ZodiacStone::Synthesis);
  click<UICon_ZodiacStone>("Close");
  EXPECT_TRUE(screen.activeSelf());
  EXPECT_TRUE(screen.InfoCon->activeSelf());
  advance(0.5);
  EXPECT_EQ(sent<CP_EQUIP_ZODIACSTONE>().i32EquipType, 12);
  EXPECT_EQ(sent<CP_ALL_EQUIP_ZODIACSTONE>().i32EquipZodiacStone[0], goldenRat);
  EXPECT_EQ(sent<CP_ALL_EQUIP_ZODIACSTONE>().i32EquipZodiacStone[1], ox);
  EXPECT_EQ(sent<CP_ALL_EQUIP_ZODIACSTONE>().i32EquipZodiacStone[2], 0);
  receive(set({rat}));
  receive(SP_ALL_EQUIP_ZODIACSTONE{.i32EquipZodiacStone = {{goldenRat, ox}}});
  EXPECT_TRUE(zodiac::isSet(ox));
  advance(1);
  EXPECT_TRUE(shows("Filter", stoneInList(goldenRat)));
  screen.Close();
  EXPECT_FALSE(screen.activeSelf());

  visit();
  click("ClickAutoSet");
  advance(15);  // nobody answers
  click<UICon_ZodiacStone>("Close");
  EXPECT_FALSE(screen.activeSelf());

  visit();
  click("ClickAutoSet");
  UIManager::AllUIClose(true);  // on another map
  EXPECT_FALSE(screen.activeSelf());
}

TEST_F(ZodiacStones, FourCopiesAreCombinedOnceThePlayerHasConfirmed) {
  GameMain::money = 0;  // the server refuses who can't pay
  have({{rat, 4}, {dragon, 3}, {ox, 1}});
  UICon_ZodiacStone& screen = visit();
  screen.ClickMainTab(UICon_ZodiacStone::Synthesis);
  receive(SP_SYNTHESIS_FULLSTACK_COUNT{.i32Type = 2});
  for (const int stone : {rat, dragon, dragon}) pick(stone);
  EXPECT_EQ(screen.infinitScroll->DataCnt, 1) << "no copy of the dragon is left to combine";
  screen.ClickSubTab(6);
  screen.ClickSubTab(0);  // what is to be combined stays
  pick(rat);
  tap("Button_SynthesisTry");
  frames(4);
  EXPECT_EQ(sentCount<CP_ZODIACSTONE_COMBINE>(), 0);
  tap("RightBtn");
  const auto order = sent<CP_ZODIACSTONE_COMBINE>().i32CombineIndex;
  EXPECT_EQ(std::vector(order.begin(), order.begin() + 5), (std::vector{rat, dragon, dragon, rat, 0}));
  EXPECT_EQ(zodiac::held(rat), 2);
  receive(SP_ZODIACSTONE_COMBINE{.i32Result = 1});
  EXPECT_EQ(zodiac::held(rat), 4);

  click("ClickSkipBtn");
  click("AutoAddPageData");
  click("ClickSynthesis");
  receive(SP_ZODIACSTONE_COMBINE{.i32CombineIndex = {{ox}}});
  EXPECT_EQ(zodiac::held(ox), 2);
}
}  // namespace
