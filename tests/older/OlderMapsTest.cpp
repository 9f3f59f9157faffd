// The older minimap and world map.
#include "OlderWindows.h"
#include "core/Dungeons.h"
#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/worldmap/older/WorldMpaUIContainer.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Travel.h"
#include "startup/definitions/MapManage.h"
#include "support/Field.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/map/MyPlace.h"

namespace {
struct OlderMaps : OlderWindows<Field> {
  OlderMaps() {
    GameMain::MyMapIndex = 1002;
    enter({20, 20});
  }
};

TEST_F(OlderMaps, TheMinimapSlidesAwayAndLeadsToTheWorldMap) {
  MiniMapContainer& map = *opened<MainUIContainer>().MiniMapContainer;
  EXPECT_EQ(map.Text_MapName.text(), GameMain::myMapPart()->MapName);
  map.ClickHide();
  EXPECT_FALSE(map.open());
  map.Tutorial();
  EXPECT_TRUE(map.open());
  EXPECT_TRUE(MiniMapContainer::WithinSameMap(1002, 20, 20, 21, 22));
  EXPECT_FALSE(MiniMapContainer::WithinSameMap(1001, 20, 20, 21, 22));
  EXPECT_FALSE(MiniMapContainer::ClickRideableCheck()) << "he has no tablet";
  map.WorldMapOpen();
  frames(4);
  WorldMpaUIContainer* world = older::shown<WorldMpaUIContainer>();
  ASSERT_TRUE(world);
  EXPECT_TRUE(world->Image_MyPoint.shown()) << "it opens where he is";
  world->ClickTab(WorldMpaUIContainer::World);
  EXPECT_FALSE(world->LocalMapContainer.shown());
  world->ClickLocalIcon(9999);
  EXPECT_TRUE(world->WorldMapContainer.shown()) << "there is no such map yet";
  olderDialog<ConfirmManager>().ClickConfirm();
  world->ClickGoVillige(1001);
  EXPECT_EQ(world->Text_Name.text(), "한양");
  frames(1);
  EXPECT_FALSE(world->Image_MyPoint.shown());
}

TEST_F(OlderMaps, TheMainScreenNamesTheNextMapThoughItsMenuIsUnfolded) {
  MainUIContainer& screen = opened<MainUIContainer>();
  screen.MenuClick();
  GameMain::MyMapIndex = 1001;
  enter({20, 20});
  frames(2);
  EXPECT_EQ(screen.Text_MapName.text(), GameMain::myMapPart()->MapName);
}

TEST_F(OlderMaps, APlaceOfTheOlderWorldMapIsTravelledToForItsPrice) {
  const _TextData_WarpInfo& place =
      *TextDataHolder::GetTextData_WarpInfo().GetTextDatas(1001, {enum_WarpType::Local}).at(0);
  GameMain::money = 1'000'000;
  WorldMpaUIContainer& world = opened<WorldMpaUIContainer>();
  world.ClickLocalIcon(1001);
  world.ClickWarp();
  EXPECT_EQ(sentCount<CP_Warp>(), 0) << "nowhere is chosen";
  world.ClickAreaWarp(place.iWarp_Index);
  EXPECT_EQ(world.Text_ShortcutName.text(), place.strWarp_Name);
  EXPECT_EQ(world.Text_CostCoin.text(), std::to_string(place.GetCost()));
  world.ClickWarp();
  EXPECT_EQ(sent<CP_Warp>().iWarpIndex, place.iWarp_Index);
  FieldObjectManage::me()->deadOrAlive = DeadOrAlive::DEAD;
  world.ClickWarp();
  EXPECT_FALSE(world.activeSelf()) << "the dead don't travel";
}

struct OlderMapsOfDungeons : OlderMaps {
  OlderMapsOfDungeons() { hud::UIInit_FirstTimeOnly(); }
  static uint32_t now() { return GameMain::GetTImestampNowRealTime(); }
  static MiniMapContainer& map() { return *older::window<MainUIContainer>().MiniMapContainer; }
  void go(int map, EnteredDungeon dungeon, uint32_t end, uint32_t paidEnd) {
    GameMain::enteredDungeon = dungeon;
    GameMain::bCurDungeon = dungeon.kind == Enum_DungeonType::Dungeon;
    GameMain::dungeonEndTimeStamp = end;
    GameMain::dungeonEndTimeStamp_Charge = paidEnd;
    GameMain::MyMapIndex = map;
    enter({17, 16});
    older::window<MainUIContainer>().Open();
    frames(2);
  }
};

TEST_F(OlderMapsOfDungeons, ADungeonIsLeftOnceWhenThePaidTimeIsOverToo) {
  go(1011, {Enum_DungeonType::Dungeon, 1, 1}, now() + 60, now() + 125);
  EXPECT_EQ(map().Text_RemainT.text(), "남은시간\n02분05초");
  map().ClickTimeDungeonOut();
  olderDialog<ConfirmManager>().ClickCancel();
  advance(70);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  advance(65);
  EXPECT_NE(map().Text_RemainT.text().find("특수지역 종료"), std::string::npos);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 1);
}

TEST_F(OlderMapsOfDungeons, TheEndOfAnEarlierDungeonSendsNobodyOutOfADailyOne) {
  go(1018, {Enum_DungeonType::Daily, 1, 1}, now() - 100, 0);
  advance(5);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  EXPECT_TRUE(map().Text_RemainT.text().starts_with("남은시간"));
  GameMain::dungeonEndTimeStamp = 0;
  GameMain::uDungeon_Limit_TimeStamp = now() - 1;
  frames(2);
  EXPECT_NE(map().Text_RemainT.text().find("특수지역 종료"), std::string::npos);
  map().ClickTimeDungeonOut();
  olderDialog<ConfirmManager>().ClickConfirm();
  frames(4);
  tap("RightBtn");  // its own question
  EXPECT_EQ(sentCount<CP_DAILY_DUNGEON_OUT>(), 1);
}

TEST_F(OlderMaps, TimeRunsOutAndTheLoadIsPaidFor) {
  EXPECT_EQ(MiniMapContainer::remainText(3725), "남은시간\n01시02분");
  EXPECT_EQ(MiniMapContainer::remainText(125), "남은시간\n02분05초");
  EXPECT_EQ(MiniMapContainer::remainText(9), "<color=#ff0000>남은시간\n09초</color>");
  EXPECT_EQ(WorldMpaUIContainer::priceWith(1000, 15, 0.5f), 850);
  EXPECT_EQ(WorldMpaUIContainer::priceWith(1000, 15, 0.7f), 1700);
  EXPECT_EQ(WorldMpaUIContainer::priceWith(1000, 120, 0.7f), 0);
}
}  // namespace
