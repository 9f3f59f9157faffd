#include "core/AddedEffects.h"
#include "core/Wallet.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "features/mapae/UICon_Mapae.h"
#include "net/packets/Awakening.h"
#include "net/packets/Draws.h"
#include "net/packets/Guild.h"
#include "support/Field.h"
#include "support/Toasts.h"

namespace {
using namespace NetworkProcess;
// Of the first grade 1 and 4 to 7, all but the first fully grown; a fourth and a sixth.
constexpr int pony = 1, spotted = 4, white = 3, attack = 1;
constexpr int city = 1, farAway = 2, resets = 3;

struct Tablets : Field {
  Tablets() {
    info.level = 12;
    receive(info);
    enter({10, 10});
    SP_MAPAE_LIST list;
    int place = 0;
    const auto has = [&](int tablet, int count, int level) {
      MapaeInfo& one = list._mapaeInven[size_t(place++)];
      one = {._i32Index = tablet, ._i32Count = count, ._i32Level = level};
      one._i32option = {{attack, 61}};
      one._i32optionValue = {{7 + tablet, 30}};
    };
    has(pony, 4, 1);
    for (int grown = spotted; grown < spotted + 4; ++grown) has(grown, 2, 5);
    has(white, 1, 5);
    list._equipSlot = {{pony}};
    receive(list);
    receive(SP_MAPAE_COLLECTION{._i32CollectionIndex = {{pony, white}}, ._i32CollectionCount = {{4, 1}}});
    receive(SP_MAPAE_PIECE{._i32MapaePiece = 1000});
    GameMain::money = 100'000;
    GameMain::rubies = 5000;
    forgetSent();
  }
  void visit(int tab = UICon_Mapae::Info) {
    open<UICon_Mapae>();
    receive(SP_REDRAWLIST{.iType = 1});
    if (tab == UICon_Mapae::Info) return;
    click<UICon_Mapae>("ClickMainTab", tab);
    if (tab != UICon_Mapae::GrowUp) return frames(3);
    SP_STATION_LIST stations;
    for (const int one : {city, farAway, resets})
      stations._stStationInfoList[size_t(one - 1)] = {
          ._i32StationIndex = one, ._wMunpaName = " ", ._i32StationGrade = 1};
    receive(stations);
    receive(SP_SYNTHESIS_FULLSTACK_COUNT{.i32Type = 7});
    frames(3);
  }
  int key(int line) const { return int(row(line, list()).object->get<ListItem_Mapae>()->DataKey); }
  void pick(int tablet) {
    for (int line = 0; line < 26; ++line)
      if (key(line) == tablet) return click("ClickMapaeIcon", row(line, list()));
    FAIL() << tablet << " is not in the list";
  }
  Scope list() const { return {&shown<UICon_Mapae>()->infiniteScroll->object()}; }
  void slot(int which) { shown<UICon_Mapae>()->InfoCon->ClickSlot(which); }
  void answers(int type, int tablet, int place, int result = 0) {
    receive(SP_MAPAE{.i32Result = result, .i32RequestType = type, .i32MapaeIndex = tablet, .i32MapaeSlotIndex = place});
  }
};

TEST_F(Tablets, WhatIsWornCountsAtOnceHalfInTheLaterSlots) {
  visit();
  EXPECT_EQ(tabletStats().get(attack), 8);
  pick(spotted);
  EXPECT_EQ(text("Text_StatTitle"), "점박이말 +4");
  pick(spotted);  // once more: into the first free slot
  EXPECT_EQ(sent<CP_MAPAE>().i32MapaeSlotIndex, 1);
  EXPECT_EQ(sent<CP_MAPAE>().i32MapaeIndex, spotted);
  answers(ENUM_MAPAE_EQUIP, spotted, 1, 453);  // refused: all as before
  EXPECT_EQ(text("Text_StatTitle"), "마패 장착 효과");
  EXPECT_EQ(tabletStats().get(attack), 8);
  answers(ENUM_MAPAE_EQUIP, spotted, 1);
  EXPECT_EQ(tabletStats().get(attack), 8 + 11);
  answers(ENUM_MAPAE_EQUIP, spotted, 3);
  EXPECT_EQ(tabletStats().get(attack), 8 + 11 + 5);
  EXPECT_NE(growthText(enum_AddEffectType::MapaeBuff).find("24"), std::string::npos);
  EXPECT_EQ(tablets::freeCopies(spotted), 0);
  answers(ENUM_MAPAE_EQUIP, spotted, 99);  // no such slot
  EXPECT_EQ(GameMain::listMapae_RegistData.size(), 8u);
}

TEST_F(Tablets, SlotsFillInTheirOrderAndGiveTheirTabletBack) {
  visit();
  pick(spotted);
  slot(2);
  EXPECT_EQ(sentCount<CP_MAPAE>(), 0);  // the one before it is empty
  slot(3);
  EXPECT_TRUE(shows("Obj_AssistanceSlotNotice"));
  click("ClickSubTab", 0);  // nothing is chosen any more
  EXPECT_FALSE(shows("Obj_AssistanceSlotNotice"));
  pick(spotted);
  slot(0);  // takes the place of another
  EXPECT_EQ(sentCount<CP_MAPAE>(), 2);
  EXPECT_EQ(sent<CP_MAPAE>().i32RequestType, ENUM_MAPAE_EQUIP);
  answers(ENUM_MAPAE_UNEQUIP, pony, 0);
  answers(ENUM_MAPAE_EQUIP, spotted, 0);
  forgetSent();
  slot(0);
  EXPECT_EQ(text("Text_StatTitle"), "점박이말 +4");
  slot(0);
  EXPECT_EQ(sent<CP_MAPAE>().i32RequestType, ENUM_MAPAE_UNEQUIP);
}

TEST_F(Tablets, TheBestOnesAreWornOneAfterAnother) {
  const int ownJobs = spotted + 2;
  EXPECT_EQ(tablets::best(4), (std::vector{ownJobs, ownJobs, white, spotted + 3}));
  visit();
  pick(spotted);
  click("ClickAllAutoEquip");
  EXPECT_FALSE(shows("Button_Lock")) << "none is chosen any more";
  EXPECT_EQ(sent<CP_MAPAE>().i32RequestType, ENUM_MAPAE_UNEQUIP);
  click<UICon_Mapae>("Close");
  EXPECT_TRUE(shows("Text_StatTitle"));  // it waits
  click<UICon_Mapae>("ClickMainTab", UICon_Mapae::Collect);
  EXPECT_FALSE(shows("Text_StatTitle")) << "the other tabs don't";
  UIManager::AllUIClose(true);
  EXPECT_FALSE(shown<UICon_Mapae>()) << "another map doesn't";
  answers(ENUM_MAPAE_UNEQUIP, pony, 0);
  for (int place = 0; place < 3; ++place) {
    advance(0.3);
    EXPECT_EQ(sent<CP_MAPAE>().i32MapaeSlotIndex, place);
    answers(ENUM_MAPAE_EQUIP, sent<CP_MAPAE>().i32MapaeIndex, place);
  }
  advance(0.3);
  EXPECT_EQ(sentCount<CP_MAPAE>(), 4);
  EXPECT_EQ(tablets::inSlot(0), ownJobs);
  visit();
  click<UICon_Mapae>("Close");
  EXPECT_FALSE(shown<UICon_Mapae>());
}

TEST_F(Tablets, WhoRidesKeepsHisHorseAndLosesNoOtherTablet) {
  const int best = spotted + 2;  // both copies behind the horse, which ought to be the last
  GameMain::listMapae_RegistData = {white, best, best, 0, 0, 0, 0, 0};
  visit();
  click("ClickAllAutoEquip");
  answers(ENUM_MAPAE_UNEQUIP, white, 0, 456);
  advance(0.3);
  answers(ENUM_MAPAE_UNEQUIP, best, 2);
  advance(0.3);
  EXPECT_EQ(sent<CP_MAPAE>().i32RequestType, ENUM_MAPAE_EQUIP);
  EXPECT_EQ(sent<CP_MAPAE>().i32MapaeIndex, best) << "the horse has no second copy";
  EXPECT_EQ(sent<CP_MAPAE>().i32MapaeSlotIndex, 2);
}

TEST_F(Tablets, OnlySpareCopiesAreScrappedAndNoLockedOnes) {
  visit();
  answers(ENUM_MAPAE_LOCK, spotted, 0);
  receive(SP_MAPAE{.i32RequestType = ENUM_MAPAE_LOCK, .i32MapaeIndex = spotted, .bLock = true});
  click("ClickScrap_Auto");
  EXPECT_TRUE(shows("Text_MapaeScrapPartResult"));
  click("ClickScrap_Confirm");
  const auto asked = sent<CP_MAPAE_AUTO>();
  EXPECT_EQ(asked.i32ScrapCount, 4);
  EXPECT_EQ(asked.i32MapaeDecompositionIndex[0], pony);
  SP_MAPAE_AUTO answer{.i32PieceCount = 10, .i32ScrapCount = 500};
  answer.i32MapaeDecompositionIndex = {{pony}};
  answer.i32MapaeDecompositionCount = {{2}};
  receive(answer);
  EXPECT_EQ(tablets::freeCopies(pony), 1);
  EXPECT_EQ(tablets::freeCopies(spotted), 2);
  pick(spotted);
  EXPECT_TRUE(control("Button_Scrap")->dimmed);
  pick(spotted + 1);
  EXPECT_FALSE(control("Button_Scrap")->dimmed);
  answers(ENUM_MAPAE_DECOMPOSITION, spotted + 1, 0);
  EXPECT_EQ(text("Text_StatTitle"), "마패 장착 효과") << "nothing is chosen any more";
}

TEST_F(Tablets, ATabletIsRaisedAfterThreeSecondsUnlessThePlayerThinksBetterOfIt) {
  visit(UICon_Mapae::GrowUp);
  pick(pony);
  click<UICon_Mapae>("ClickMainTab", UICon_Mapae::GrowUp);  // shows already
  click<MapaeGrowUpCon>("ClickMapaeListTab", 0);
  EXPECT_EQ(text("Text_AfterName", in<MapaeGrowUpCon>()), "조랑말 +1");
  EXPECT_EQ(text("Text_MapaeEffList").find('+'), std::string::npos) << "its value brings the sign";
  tap("Obj_BtnGrowUp");
  frames(3);
  click<Confirm_MapaeGrowUp>("ClickUpgrade");
  advance(2);
  click<Confirm_MapaeGrowUp>("Close");
  advance(3);
  EXPECT_EQ(sentCount<CP_MAPAE_UPGRADE>(), 0);
  tap("Obj_BtnGrowUp");
  frames(3);
  click<Confirm_MapaeGrowUp>("ClickUpgrade");
  click<Confirm_MapaeGrowUp>("ClickUpgrade");
  advance(3.2);
  EXPECT_EQ(sentCount<CP_MAPAE_UPGRADE>(), 1);
  EXPECT_EQ(sent<CP_MAPAE_UPGRADE>().i32StationIndex, city);
  SP_MAPAE_UPGRADE done{.i32MapaeIndex = pony, .NewMapae = {._i32Index = pony, ._i32Count = 4, ._i32Level = 2}};
  done.NewMapae._i32option = {{attack}};
  done.NewMapae._i32optionValue = {{20}};
  receive(done);
  advance(1);
  EXPECT_EQ(tabletStats().get(attack), 20);
  EXPECT_EQ(text("Text_PrevName", in<MapaeGrowUpCon>()), "조랑말 +1");
}

TEST_F(Tablets, WhoAsksNoMoreIsHeardAllTheSame) {
  visit(UICon_Mapae::GrowUp);
  shown<UICon_Mapae>()->GrowUpCon->confirm_MapaeEvolution->bSkip = true;
  pick(pony);
  tap("Obj_BtnGrowUp");
  advance(2);
  pick(white);  // the hammer falls: he waits
  advance(1.2);
  EXPECT_EQ(sent<CP_MAPAE_UPGRADE>().i32MapaeIndex, pony);
  receive(SP_MAPAE_UPGRADE{.i32Result = 443});
  advance(1);
  tap("Obj_BtnGrowUp");
  advance(1);
  click<UICon_Mapae>("ClickMainTab", UICon_Mapae::Info);
  advance(4);
  EXPECT_EQ(sentCount<CP_MAPAE_UPGRADE>(), 1);
}

TEST_F(Tablets, RaisingOnAndOnEndsWithTheLastLevel) {
  visit(UICon_Mapae::GrowUp);
  pick(pony);
  tap("Obj_BtnAuto");
  frames(3);
  click("ClickAutoUpgrade", in<Control_MapaeAutoGrowUp>());
  for (int level = 2; level <= 5; ++level) {
    EXPECT_EQ(sentCount<CP_MAPAE_UPGRADE>(), level - 1);
    receive(SP_MAPAE_UPGRADE{.i32MapaeIndex = pony, .NewMapae = {._i32Index = pony, ._i32Level = level}});
    advance(2);
  }
  advance(5);
  EXPECT_EQ(sentCount<CP_MAPAE_UPGRADE>(), 4);
  EXPECT_FALSE(shown<UICon_Mapae>()->GrowUpCon->isUpgrade());
}

TEST_F(Tablets, FiveThatAreFullyGrownBecomeARarerOne) {
  GameMain::dicMapae_HoldData[pony].iMapae_Level = 5;
  visit(UICon_Mapae::GrowUp);
  shown<UICon_Mapae>()->ClickSubTab(1);
  click("ClickMapaeListTab", 1);  // of all grades again
  frames(2);
  pick(pony);
  pick(white);  // of another grade
  for (int other = spotted; other < spotted + 3; ++other) pick(other);
  click("ClickUpgrade", in<MapaeGrowUpCon>());
  frames(3);
  EXPECT_FALSE(shown<UICon_Mapae>()->GrowUpCon->confirm_MapaeEvolution->activeSelf());
  pick(spotted + 3);
  click("ClickUpgrade", in<MapaeGrowUpCon>());
  frames(3);
  click("ClickConfirmEvolution");
  advance(3.2);
  EXPECT_EQ(sent<CP_MAPAE_EVOLUTION>()._i32MaterialIndex[3], spotted + 3);
  SP_MAPAE_EVOLUTION done{._i32NewMapaeIndex = 8};
  done._bEvlolution = true;
  done._stMapaeinfo[0] = {._i32Index = pony};
  receive(done);
  EXPECT_FALSE(GameMain::dicMapae_HoldData.contains(pony));
  EXPECT_EQ(tablets::freeCopies(8), 1);
  advance(1);
  EXPECT_TRUE(shows("Text_Result"));
}

TEST_F(Tablets, WhatMayNotEvolveSaysWhyAndBadLuckDoesnt) {
  constexpr int missed = 1, allAreWorn = 450;
  receive(SP_MAPAE_EVOLUTION{._i32Result = missed});
  EXPECT_EQ(lastToast(), "마패 합성에 실패했습니다.");
  receive(SP_MAPAE_EVOLUTION{._i32Result = allAreWorn});
  EXPECT_EQ(lastToast(), TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(allAreWorn));
}

TEST_F(Tablets, AFullyGrownRareOneCanOnlyBeSetBack) {
  visit(UICon_Mapae::GrowUp);
  pick(white);
  EXPECT_FALSE(shows("Obj_BtnGrowUp"));
  shown<UICon_Mapae>()->GrowUpCon->SetSelectedStation(city);
  EXPECT_FALSE(shows("Obj_BtnGrowUp"));
  pick(pony);
  tap("Obj_BtnGrowUp");  // at which station, only the player knows
  frames(3);
  EXPECT_FALSE(shown<UICon_Mapae>()->GrowUpCon->confirm_MapaeGrowUp->activeSelf());
  pick(white);
  tap("Obj_BtnReset");
  frames(4);
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_MAPAE_UPGRADE>().i32RequestType, 2);
  receive(SP_MAPAE_UPGRADE{.i32MapaeIndex = white, .i32RequestType = 2});
  EXPECT_EQ(GameMain::dicMapae_HoldData.at(white).iMapae_Level, 1);
  EXPECT_EQ(GameMain::dicMapae_HoldData.at(white).iMapae_Cnt, 1);
}

TEST_F(Tablets, TheLastStepOfARareOneEndsItsChoice) {
  GameMain::dicMapae_HoldData[white].iMapae_Level = 4;
  visit(UICon_Mapae::GrowUp);
  pick(white);
  EXPECT_TRUE(shows("Obj_BtnGrowUp"));
  receive(SP_MAPAE_UPGRADE{.i32MapaeIndex = white, .NewMapae = {._i32Index = white, ._i32Level = 5}});
  advance(1.5);
  EXPECT_EQ(shown<UICon_Mapae>()->GrowUpCon->picked(), 0);
  pick(pony);
  EXPECT_TRUE(shows("Obj_BtnGrowUp"));
}

TEST_F(Tablets, CollectedOnesGiveTheirLooksToTheHorse) {
  receive(SP_MyRide{.iType = 1});
  advance(3);
  EXPECT_EQ(FieldObjectManage::me()->_ModelSocket->_Model->horse, "Horse_01");
  visit(UICon_Mapae::Appearance);
  EXPECT_EQ(key(0), white);
  pick(white);
  tap("Btn_Equip");
  EXPECT_EQ(sent<CP_MAPAE>().i32RequestType, ENUM_MAPAE_EQUIP_SKIN);
  answers(ENUM_MAPAE_EQUIP_SKIN, white, 0);
  advance(3);
  EXPECT_EQ(FieldObjectManage::me()->_ModelSocket->_Model->horse, "Horse_03");
  tap("Btn_Dequip");
  answers(ENUM_MAPAE_UNEQUIP_SKIN, 0, 0);
  EXPECT_EQ(text("Text_CurrentMapaeSkinName"), "조랑말");
  EXPECT_TRUE(shows("Btn_Equip"));
  advance(3);
  EXPECT_EQ(FieldObjectManage::me()->_ModelSocket->_Model->horse, "Horse_01");
}

TEST_F(Tablets, TheCollectionAddsUpTheStepsThatAreReached) {
  visit(UICon_Mapae::Collect);
  EXPECT_EQ(tabletCollectionStats().get(attack), 1);  // two steps of the pony; the first of each gives health
  receive(SP_MAPAE_GET{
      ._i32MapaeDataIndex = pony, ._i32MapaeCount = 6, ._i32MapaeLevel = 1, ._i32MapaeCollectionCount = 6});
  EXPECT_EQ(tabletCollectionStats().get(attack), 1 + 2);
  EXPECT_NE(text("Text_AllEffectValue").find("+ 3"), std::string::npos);
  receive(SP_MAPAE_GET{._i32MapaeDataIndex = 999, ._i32MapaeCount = 5});
  EXPECT_FALSE(GameMain::dicMapae_CollectionData.contains(999));
}
}  // namespace
