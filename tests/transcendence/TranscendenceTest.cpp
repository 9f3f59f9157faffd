// Three pieces of equipment become a higher one.
#include "core/Wallet.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "features/transcendence/UICon_TranscendenceItem.h"
#include "items/Bag.h"
#include "net/packets/Social.h"
#include "net/packets/ItemUpgrade.h"
#include "sandbox/Visitor.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
struct Transcendence : Bag {
  enum Recipe { HeroSword = 1, SteelSword = 3, SteelBow = 4 };
  static constexpr int blade = 121, bow = 122, iron = 601, steelSword = 131, jade = 604;
  Transcendence() {
    GameMain::money = 10'000;
    give(iron, 90, 10);
  }
  static void give(int index, uint64_t unique, int count = 1, int reinforcement = 0) {
    Bag::give(index, unique, count, uint32_t(reinforcement) << 13);
  }
  static const transcendence::Recipe& recipe(int key) { return *transcendence::recipe(key); }
  Scope place(size_t number) {
    return {&shown<UICon_TranscendenceItem>()->_TranscendenceItemCon->_TranscendenceMaterialItemCon[number].object()};
  }
  std::vector<std::string> names() {
    std::vector<std::string> all;
    for (int i = 0; i < shown<UICon_TranscendenceItem>()->infinitScroll->GetDataCnt(); ++i)
      all.push_back(text("Text_Name", row(i)) + (shows("_Image_Filter", row(i)) ? " -" : ""));
    return all;
  }
  void fill(size_t number) {  // with the first that is offered
    click("SelectItem", place(number));
    frames(4);
    click("ClickListItem", row(0, {&control("_infinitScroll")->object()}));
    tap("_Button_Confirm");
    frames(2);
  }
  void fillAll() {
    for (size_t i = 0; i < 3; ++i) fill(i);
  }
};

TEST_F(Transcendence, ASwordRisesWithItsReinforcement) {
  give(blade, 1, 1, 4);
  give(bow, 2);
  give(blade, 3);
  open<UICon_TranscendenceItem>();
  ASSERT_FALSE(names().empty());
  EXPECT_FALSE(shows("_Image_Filter", row(0)));
  EXPECT_FALSE(control("_TranscendenceButton")->touchable);
  fill(0);
  EXPECT_EQ(text("_TranscendenceMaterialCount", place(0)), "1/1");
  fill(1);
  fill(2);
  tap("_TranscendenceButton");
  advance(2.9);
  EXPECT_EQ(sentCount<CP_UPGRADE_ITEM>(), 0);
  EXPECT_TRUE(shows("_MakeCancelButton"));
  advance(0.2);
  EXPECT_FALSE(shows("_MakeCancelButton")) << "it can't be taken back any more";
  const auto asked = sent<CP_UPGRADE_ITEM>();
  EXPECT_EQ(asked._i32SuccessIndex, SteelSword);
  std::set<int64_t> pieces{asked._i64MainItemUnique, asked._i64SubItemUnique[0], asked._i64SubItemUnique[1]};
  EXPECT_EQ(pieces, (std::set<int64_t>{1, 2, 3}));

  for (uint64_t unique : {1, 2, 3}) receive(SP_Item_Del{.u64ItemUnique = unique});
  receive(SP_Item{.item = wire(steelSword, 1ull << 32 | 9, 1, 4u << 13)});
  receive(SP_UPGRADE_ITEM{._i64MainItemUnique = 1, ._i64ResultItemUnique = 1ll << 32 | 9});
  EXPECT_TRUE(shows("_MakeSuccessEff"));
  EXPECT_FALSE(shows("_Text_NewStep"));
  advance(1.5);
  EXPECT_EQ(text("_Text_Title"), tr("UI.TRANSCENDENCE.SUCCESS"));
  EXPECT_EQ(text("_Text_NewStep").substr(0, 3), "+4 ");
  click("ClickConfirm");
  EXPECT_FALSE(shows("_MakeDelayLock"));
  EXPECT_EQ(text("_TranscendenceMaterialCount", place(0)), "0/1");
}

TEST_F(Transcendence, WhoCancelsOrLeavesSendsNothing) {
  for (uint64_t unique : {1, 2, 3}) give(blade, unique);
  for (const bool leaves : {false, true}) {
    open<UICon_TranscendenceItem>();
    fillAll();
    tap("_TranscendenceButton");
    advance(2);
    if (leaves)
      click<UICon_TranscendenceItem>("Close");
    else
      click("ClickTranscendenceCancel");
    advance(3);
    EXPECT_EQ(sentCount<CP_UPGRADE_ITEM>(), 0);
  }
}

TEST_F(Transcendence, WhoHasLeftIsShownNoResult) {
  for (uint64_t unique : {1, 2, 3}) give(blade, unique);
  open<UICon_TranscendenceItem>();
  fillAll();
  tap("_TranscendenceButton");
  advance(3.2);
  UIManager::UIClose(enum_UICon::UICon_TranscendenceItem);
  receive(SP_UPGRADE_ITEM{._i32Result = -1, ._i64MainItemUnique = 1});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  advance(1.5);
  EXPECT_FALSE(shows("_Text_Distroy"));
}

TEST_F(Transcendence, AfterAFailureTheFirstPieceStays) {
  for (uint64_t unique : {1, 2, 3, 4, 5}) give(blade, unique);
  open<UICon_TranscendenceItem>();
  fillAll();
  tap("_TranscendenceButton");
  advance(3.2);
  receive(SP_UPGRADE_ITEM{._i32Result = 3});  // refused: the words of its code, no window
  advance(1.5);
  EXPECT_FALSE(shows("_Text_Distroy"));
  EXPECT_FALSE(shows("_MakeDelayLock"));
  EXPECT_EQ(text("_TranscendenceMaterialCount", place(0)), "1/1");
  EXPECT_EQ(text("_TranscendenceMaterialCount", place(1)), "0/1");
}

TEST_F(Transcendence, WhatIsRareIsAnnounced) {
  for (uint64_t unique : {1, 2, 3}) give(steelSword, unique, 1, 2);
  give(jade, 91, 5);
  open<UICon_TranscendenceItem>();
  click("SelectItem", place(0));
  frames(4);
  ASSERT_TRUE(shown<UICon_MiniInven>());
  row(1).object->control->click();
  EXPECT_FALSE(shown<UICon_MiniInven>()) << "it offers what the last recipe takes";
  EXPECT_EQ(text("_TranscendenceItemName"), text("Text_Name", row(1)));
  row(0).object->control->click();
  fillAll();
  tap("_TranscendenceButton");
  advance(3.2);
  give(111, 1ull << 32 | 9, 1, 2);
  receive(SP_UPGRADE_ITEM{._i64MainItemUnique = 1, ._i64ResultItemUnique = 1ll << 32 | 9});
  advance(1.5);
  const auto told = sent<CP_Chat_System>();
  EXPECT_EQ(std::tuple(told.iSystemType, told.iIndex, told.iUp), std::tuple(17, 9, 2));
}

TEST_F(Transcendence, WhatCanBeMadeNow) {
  struct Case {
    std::vector<int> reinforcements;
    bool makes;
    const char* why;
  };
  give(jade, 91, 5);
  for (const Case& one :
       {Case{{1, 1, 1}, true, "three high ones"}, Case{{1, 1}, false, "none is left for the third"},
        Case{{0, 1, 1}, true, "the low one rises"}, Case{{0, 0, 1}, false, "low ones aren't taken"}}) {
    for (uint64_t unique = 1; unique < 9; ++unique) GameMain::inventoryItems_New.erase(unique);
    for (size_t i = 0; i < one.reinforcements.size(); ++i) give(steelSword, i + 1, 1, one.reinforcements[i]);
    EXPECT_EQ(transcendence::canMake(recipe(HeroSword)), one.makes) << one.why;
  }
  for (uint64_t unique : {1, 2, 3}) give(blade, unique);
  EXPECT_TRUE(transcendence::canMake(recipe(SteelSword)));
  item(1);
  Bag::give(blade, 1, 1, 1);
  EXPECT_FALSE(transcendence::canMake(recipe(SteelSword))) << "a locked piece isn't taken";
  give(blade, 1);
  GameMain::money = 1;
  EXPECT_FALSE(transcendence::canMake(recipe(SteelSword)));
}

TEST_F(Transcendence, TabsAndJobsChooseWhatIsListed) {
  auto& screen = open<UICon_TranscendenceItem>();
  const size_t swords = names().size();
  EXPECT_EQ(swords, 2u);
  click("ClickMainTab", 1);
  EXPECT_FALSE(screen._SubTabObject[1].activeSelf());
  EXPECT_TRUE(screen._SubTabObject[6].activeSelf());
  EXPECT_FALSE(screen._SubTabObject[10].activeSelf()) << "there is no recipe for a shield";
  click("ClickMainTab", 0);
  screen._JobDropBox.value(2);
  EXPECT_TRUE(names().empty()) << "swords aren't for archers";
  click("ClickSubTab", 2);
  EXPECT_EQ(names().size(), 1u);
}

TEST(GameServerTranscendence, WorksForANewcomer) {
  GameServer server;
  Visitor me(server, "갑돌이");
  std::vector<int64_t> blades;
  for (const ItemInfo_New& one : me.heard<SP_MyCharacterInfo_New>().ItemLiveData)
    if (one.iIndex == 121) blades.push_back(int64_t(one.i64unique));
  ASSERT_EQ(blades.size(), 3u);
  CP_UPGRADE_ITEM order{._i32SuccessIndex = 3, ._i64MainItemUnique = blades[0]};
  order._i64SubItemUnique = {{blades[1], blades[1]}};
  me.ask(order);
  EXPECT_GT(me.heard<SP_UPGRADE_ITEM>()._i32Result, 0) << "one piece can't be given twice";
  order._i64SubItemUnique[1] = blades[2];
  me.ask(order);
  const auto answer = me.heard<SP_UPGRADE_ITEM>();
  EXPECT_LE(answer._i32Result, 0);
  EXPECT_EQ(answer._i64ResultItemUnique != 0, answer._i32Result == 0);
  me.ask(order);
  EXPECT_GT(me.heard<SP_UPGRADE_ITEM>()._i32Result, 0) << "they are gone";
}
}  // namespace
