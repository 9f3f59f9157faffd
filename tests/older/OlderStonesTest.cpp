// The older screen of the eight stones, tab by tab.
#include "OlderScreens.h"
#include "core/Growth.h"
#include "core/HudHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/draws/Draws.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/draws/older/RandomResultUIContainer.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/status/older/OlderBuffs.h"
#include "net/packets/Draws.h"
#include "net/packets/Fortune.h"
#include "world/characters/PC.h"

namespace {
constexpr int plain = 1, other = 6, better = 17, white = 9, rare = 20;  // the first and the third belong to one place

struct OlderStones : OlderScreens {
  EightStoneUIContainer& screen = older::window<EightStoneUIContainer>();
  EightStoneRegistCon& worn = *screen.RegistCon;
  EightStoneCombineCon& panel = *screen.CombineCon;
  OlderStones() {
    GameMain::money = 1'000'000;
    Log::forget();
  }
  void hold(int stone, int count) { receive(SP_EightStone{.id = stone, .cnt = count}); }
  void openAt(EightStoneUIContainer::EightStoneUIType tab) {
    screen.Open();
    screen.ClickTab(tab);
    frames(3);
  }
  std::vector<int> listed() const {
    std::vector<int> all;
    for (int i = 0; i < screen.ListItem_ESHold->GetDataCnt(); ++i)
      all.push_back(int(screen.ListItem_ESHold.row(i)->DataKey));
    return all;
  }
  void put(int stone, int copies) {
    for (int i = 0; i < copies; ++i) panel.AddCombineList(stone);
  }
};

TEST_F(OlderStones, ASecondTapPutsAStoneOnOrTakesItOff) {
  hold(better, 1);
  hold(plain, 2);
  hold(white, 1);
  openAt(EightStoneUIContainer::Regist);
  EXPECT_EQ(listed(), (std::vector{plain, white, better}));
  screen.SetEightStoneList(2);
  EXPECT_EQ(listed(), std::vector{better}) << "of the second grade";
  frames(4);
  tap("ListItem_ESHold0");
  EXPECT_EQ(sentCount<CP_EightStone_Regist>(), 0);
  EXPECT_TRUE(worn.ListItem_ESRegist[0].Image_Selected_RegistLoc.shown()) << "there it would go";
  frames(4);
  tap("Button_Type1_Detail");
  EXPECT_EQ(sent<CP_EightStone_Regist>().type, 1);
  EXPECT_EQ(sent<CP_EightStone_Regist>().id[0], better);
  receive(SP_EightStone_Regist{});
  EXPECT_TRUE(listed().empty()) << "he wears the only one";
  EXPECT_EQ(worn.ListItem_ESRegist[0].EightStoneIcon->stone, better);
  EXPECT_TRUE(worn.ListItem_ESLine[0].shown());
  EXPECT_NE(worn.Text_Effect_Explain.text(), "");

  worn.ListItem_ESRegist[0].ClickListItem();
  EXPECT_EQ(worn.Text_RegistOrRemove.text(), "해제");
  worn.ListItem_ESRegist[0].ClickListItem();
  EXPECT_EQ(sent<CP_EightStone_Regist>().type, 2);
  receive(SP_EightStone_Regist{});
  EXPECT_EQ(listed(), std::vector{better});
  EXPECT_EQ(worn.Text_Effect_Explain.text(), "-");

  screen.SetEightStoneList(1);
  screen.HoldListItemClick(white);
  screen.HoldListItemClick(white);
  EXPECT_EQ(sent<CP_EightStone_Regist>().id[8], white);
  receive(SP_EightStone_Regist{});
}

TEST_F(OlderStones, AllPlacesAreFilledAtOnceWithBetterStones) {
  constexpr int second = 2;
  for (const int stone : {plain, better, second}) hold(stone, 5);
  openAt(EightStoneUIContainer::Regist);
  click("ClickAutoRegist");
  const auto wish = sent<CP_EightStone_Regist>();
  EXPECT_EQ(wish.id[0], better);
  EXPECT_EQ(wish.id[1], second);
  receive(SP_EightStone_Regist{});
  forgetSent();
  worn.ClickAutoRegist();
  EXPECT_EQ(sentCount<CP_EightStone_Regist>(), 0);
}

TEST_F(OlderStones, TheOlderListOfEffectsNamesWhatSkillsAndStonesDo) {
  constexpr int ofNoSkill = 1, bleeding = 3, soup = 802;
  me().DicAddApplyBuff(ofNoSkill, ofNoSkill, 1, 0, 100);
  me().DicAddApplyBuff(bleeding, bleeding, 1, 0, 100);
  me().DicAddApplyBuJeog(soup);
  hold(better, 1);
  openAt(EightStoneUIContainer::Regist);
  worn.ClickAutoRegist();
  receive(SP_EightStone_Regist{});
  BuffListUIContainer& list = opened<BuffListUIContainer>();
  const auto names = [&] {
    std::string all;
    for (int i = 0; i < list.List_Buff->GetDataCnt(); ++i) all += list.List_Buff.row(i)->Text_Name.text() + " ";
    return all;
  };
  EXPECT_EQ(names(), "출혈 국밥 ");
  list.BuffTab(1);
  frames(2);
  EXPECT_NE(names().find("팔괘석"), std::string::npos);
}

TEST_F(OlderStones, NewOnesStayMarkedUntilHeLeavesHimself) {
  hold(better, 1);
  openAt(EightStoneUIContainer::Regist);
  EXPECT_TRUE(screen.ListItem_ESHold.row(0)->Image_Badge.shown());
  screen.Close();
  openAt(EightStoneUIContainer::Regist);
  EXPECT_TRUE(screen.Image_Badge_RegistTab.shown()) << "another window came in between";
  back();
  openAt(EightStoneUIContainer::Regist);
  EXPECT_FALSE(screen.Image_Badge_RegistTab.shown());
}

TEST_F(OlderStones, FourOfAGradeBecomeAStone) {
  hold(plain, 40);
  hold(other, 8);
  hold(better, 4);
  hold(white, 4);
  openAt(EightStoneUIContainer::Confirmation);
  receive(SP_REDRAWLIST{.iType = 3});
  screen.ClickTab(EightStoneUIContainer::Combine);
  put(plain, 3);
  EXPECT_EQ(panel.Text_ResultCnt.text(), "0개");
  EXPECT_FALSE(panel.Button_CombineTry.touchable());
  put(better, 1);
  EXPECT_EQ(logged("같은 등급의 팔괘석만 올릴수 있습니다."), 1);
  put(white, 1);
  EXPECT_EQ(panel.dicCombineMaterials.size(), 1u) << "the server combines one colour";
  panel.CombineListItemClick(panel.ListItem_ESCombine[0]);
  put(plain, 39);
  EXPECT_EQ(logged("더이상 올릴수 없습니다."), 1);
  put(other, 8);
  EXPECT_EQ(panel.Text_ResultCnt.text(), "12개");
  EXPECT_EQ(panel.Text_Cost.text(), "24,000") << "as this server takes it";

  const Color payable = panel.Text_Cost.textColor();
  GameMain::money = 1;
  hud::SetCoin();
  EXPECT_NE(panel.Text_Cost.textColor(), payable);
  panel.ClickCombine();
  EXPECT_EQ(sentCount<CP_EightStone_Combine>(), 0);
  GameMain::money = 1'000'000;
  panel.ClickCombine();
  panel.ClickCombine();
  EXPECT_EQ(sentCount<CP_EightStone_Combine>(), 1);
  EXPECT_EQ(sent<CP_EightStone_Combine>().EightStone_Info[39], plain);
  EXPECT_EQ(panel.dicCombineMaterials.at(other).iCnt, 8) << "they wait for the next order";
  SP_EightStone_Combine made;
  made.iResultStone[0] = better;
  made.iResultStone[1] = rare;
  receive(made);
  EXPECT_EQ(eightstones::held(plain), 0);
  EXPECT_EQ(eightstones::held(better), 5);
  EXPECT_EQ(eightstones::held(rare), 0) << "the server tells of rare ones";
  EXPECT_TRUE(screen.m_ConfirmBadge.shown());
  auto& cards = older::window<RandomResultUIContainer>();
  cards.Confirm();
  frames(3);
  EXPECT_EQ(sentCount<CP_EightStone_Combine>(), 2);
  EXPECT_TRUE(cards.activeSelf()) << "the next ones are on their way";
  receive(SP_EightStone_Combine{.iResult = 130});
  frames(3);
  EXPECT_FALSE(cards.activeSelf());
  EXPECT_EQ(eightstones::held(other), 8) << "it was refused";
  EXPECT_TRUE(panel.dicCombineMaterials.empty());
}

TEST_F(OlderStones, OfferingsBoundWhatIsCombined) {
  constexpr int rice = 14002;
  hold(plain, 20);
  hold(better, 3);
  give(rice, 1, 2);
  openAt(EightStoneUIContainer::Combine);
  panel.ClickProspectResult();
  EXPECT_FALSE(older::shown<ItemMakeAcquireInfo>()) << "nothing is in";
  panel.ClickJemulItemCheckBox(1);
  EXPECT_FALSE(panel.JemulCheckMark[1].shown()) << "he has none";
  panel.ClickJemulItemCheckBox(0);
  put(plain, 9);
  EXPECT_EQ(logged("제물이 부족합니다."), 1);
  EXPECT_EQ(panel.Text_JemulNeedCnt[0].text(), "필요개수 2");
  panel.CombineMaterialAutoRegist();
  EXPECT_EQ(panel.Text_ResultCnt.text(), "2개");
  panel.ClickJemulItemCheckBox(0);
  panel.CombineMaterialAutoRegist();
  EXPECT_EQ(panel.Text_ResultCnt.text(), "5개") << "to the last one";
  EXPECT_EQ(panel.Text_JemulNeedCnt[0].text(), "필요개수 <color=#ff0000>5</color>");
  EXPECT_TRUE(listed() == std::vector{better});
  panel.ClickProspectResult();
  EXPECT_TRUE(older::shown<ItemMakeAcquireInfo>());
}

TEST_F(OlderStones, ARareOneIsKeptOrChangedWhileItWaits) {
  constexpr int all = 100, block = 48, first = 1, second = 2;
  const auto tell = [&](int from) {
    SP_REDRAWLIST list{.iType = 3, .iCount = all};
    for (int i = 0; i < block && from + i < all; ++i)
      list.stRedrawList[size_t(i)] = {
          .iIndex = from + i + 1, .iItemIndex = first, .iTimestamp = int(now) + 26 * 3600 + 330, .iNew = 1};
    receive(list);
    frames(3);
  };
  GameMain::rubies = 10'000;
  openAt(EightStoneUIContainer::Confirmation);
  tell(0);
  forgetSent();
  auto& tab = *screen.ConfirmationCon;
  auto& list = tab.m_EightStoneInfinityScroll;
  EXPECT_TRUE(list.row(0)->m_Image_Badge.shown());
  EXPECT_EQ(list.row(0)->m_Text_RemainTime.text(), "1일 남음");
  for (const int known : {block, 2 * block}) {
    EXPECT_EQ(sentCount<CP_REDRAWLIST>(), 0) << "nobody looks at them yet";
    list->Go_ScrollView_Align_For_WantDataCount(known - 1);
    frames(3);
    EXPECT_EQ(sent<CP_REDRAWLIST>().iStartIndex, known);
    tell(known);
    forgetSent();
  }
  EXPECT_EQ(list->GetDataCnt(), all);

  tab.ClickConfirm();
  EXPECT_FALSE(tab.m_Button_Change.touchable()) << "none is chosen";
  list->Go_ScrollView_Align_For_WantDataCount(0);
  frames(4);
  tap("ListItem_ESRedraw2");
  EXPECT_EQ(tab.m_Text_ESRemainTime.text(), "변경 남은 시간 : 1일2시5분");
  EXPECT_EQ(tab.m_Text_ESRemainCount.text(), "변경 가능 횟수 : 5회");
  frames(4);
  tap("m_Button_Change");
  tab.ClickRedrawConfirmation(false);
  EXPECT_EQ(sentCount<CP_REDRAW>(), 0);
  tab.ClickChange();
  tab.ClickRedrawConfirmation(true);
  EXPECT_EQ(sent<CP_REDRAW>().iActionType, 1);
  EXPECT_EQ(sent<CP_REDRAW>().iRedrawUnique, 3);
  receive(SP_REDRAW{.iActionType = 1, .iType = 3, .iRedrawIndex = 3, .iItemIndex = second});
  EXPECT_EQ(tab.m_Text_ESRemainCount.text(), "변경 가능 횟수 : 4회");
  EXPECT_EQ(tab.m_Detail_EightStoneIcon->piece, second);
}
}  // namespace
