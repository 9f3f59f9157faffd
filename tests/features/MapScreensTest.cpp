#include "core/Dungeons.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Scenes.h"
#include "devtools/Finger.h"
#include "engine/ui/Canvas.h"
#include "features/minimap/UICon_Minimap.h"
#include "features/warps/SavedPositions.h"
#include "features/warps/UICon_MapSave.h"
#include "features/warps/Warps.h"
#include "features/worldmap/UICon_WorldMap.h"
#include "net/packets/Rivals.h"
#include "net/packets/Settings.h"
#include "net/packets/Travel.h"
#include "support/Field.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"
#include "world/characters/Persona.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"

namespace {
// The player stands on a map of the sample world.
struct MapScreens : Field {
  MapScreens() {
    GameMain::money = 500;
    stand(1002, {20, 20});
  }
  void stand(int map, Cell tile) {
    GameMain::MyMapIndex = map;
    enter(tile);
  }
  UICon_Minimap& minimap() {
    SceneObject& place = SceneObject::create("_UICon_Minimap", &Canvas::create("Canvas", 5).object());
    place.setSize({250, 178});
    UICon_Minimap& map = place.add<UICon_Minimap>();
    stand(1002, {20, 20});
    frames(3);
    return map;
  }
};

TEST_F(MapScreens, OneReasonIsToldWhyNobodyMayWarp) {
  EXPECT_EQ(GameMain::TryWarp(2), 0);
  EXPECT_EQ(GameMain::TryWarp(999), 1 << 2);
  GameMain::bCurDungeon = true;
  FieldObjectManage::me()->deadOrAlive = DeadOrAlive::DEAD;
  EXPECT_EQ(GameMain::TryWarp(2), 1 << 0 | 1 << 6);
  EXPECT_EQ(GameMain::TryWarp(2, {enum_TryWarpBit::OnDungeon}), 1);
}

TEST_F(MapScreens, TheMapShowsWhereToGoAndWhatItCosts) {
  open<UICon_WorldMap>();
  EXPECT_EQ(text("Text_MapName"), "북한산");
  EXPECT_TRUE(shows("Image_MyPoint"));
  EXPECT_EQ(text("Text_CostCoin"), "-");
  click<UICon_WorldMap>("ClickWorldMap");
  EXPECT_FALSE(shows("_Image_Local"));
  click<UICon_WorldMap>("ClickLocalIcon", 1001);
  EXPECT_EQ(text("Text_MapName"), "한양");
  EXPECT_FALSE(shows("Image_MyPoint"));
  EXPECT_EQ(text("Text_Name", row(1)), "주모") << "the area is open";
  tap("WarpListItem1");
  EXPECT_EQ(text("Text_CostCoin"), "10");
  click("ClickZoom", 1);
  advance(1);
  EXPECT_TRUE(shows("_Icon_Select_Name"));
  EXPECT_FALSE(shows("_Text_Name")) << "from afar the area's name would lie under it";
  GameMain::money = 9;
  click("ClickListItem", row(2));
  EXPECT_FALSE(control("Button_Warp")->touchable) << "too poor";
  GameMain::money = 10;
  click("ClickListItem", row(1));
  tap("Button_Warp");
  EXPECT_EQ(sent<CP_Warp>().iWarpIndex, 12);
  receive(SP_Warp{.iResult = 0});
  EXPECT_FALSE(shown<UICon_WorldMap>());
}

TEST_F(MapScreens, CompanionsStandBeforeVillagesAndBehindThePlayer) {
  UICon_WorldMap& map = open<UICon_WorldMap>();
  const auto companion = [&] { return map.Image_PartyMemberPoint[0].object().siblingIndex(); };
  const auto covered = [&] {
    return std::ranges::any_of(Scenes::all<LocalMapShortcutIcon>(false), [&](const LocalMapShortcutIcon* icon) {
      return icon->object().siblingIndex() > companion();
    });
  };
  EXPECT_FALSE(covered());
  tap("WarpListItem0");
  EXPECT_LT(companion(), map.Image_MyPoint.object().siblingIndex());
  click<UICon_WorldMap>("ClickLocalIcon", 1001);  // its village is chosen at once
  EXPECT_FALSE(covered());
}

TEST_F(MapScreens, WhoAsksWhereHeIsStandsBeforeTheChosenVillage) {
  UICon_WorldMap& map = open<UICon_WorldMap>();
  tap("WarpListItem0");
  click<UICon_WorldMap>("ClickMyPoint");
  GameMain::purseChanged.tell();  // he goes on hunting meanwhile
  for (const LocalMapShortcutIcon* icon : Scenes::all<LocalMapShortcutIcon>(false))
    EXPECT_LT(icon->object().siblingIndex(), map.Image_MyPoint.object().siblingIndex());
}

TEST_F(MapScreens, KillersStandOnTheMapButForThePlayerHimself) {
  constexpr CharId his{3}, another{7};
  constexpr uint32_t tile = 20 << 16 | 20;
  PlayData::_CharUnique = his;
  SP_MAP_HAKSALLIST killers{._32Page = 1};
  killers._stHaksalPlayerInfo[0] = {his, tile};
  killers._stHaksalPlayerInfo[1] = {another, tile};
  open<UICon_WorldMap>().SetChaosPos(killers);
  EXPECT_EQ(Scenes::all<ChaosPoint>(false).size(), 1u);
}

TEST_F(MapScreens, FavoritesOutliveTheMapHoweverItCloses) {
  open<UICon_WorldMap>();
  click<UICon_WorldMap>("ClickLocalIcon", 1001);
  click("ClickFavorites", row(0));
  EXPECT_TRUE(shows("Image_FavoritesOn", row(0)));
  UIManager::AllUIClose(true);
  EXPECT_EQ(FavoritesWarpListCon::favorites(), std::vector<int>{1});
}

TEST_F(MapScreens, WhoChoosesAPlaceOnThePictureSeesTheWayThereNotHisFavorites) {
  UICon_WorldMap& map = open<UICon_WorldMap>();
  click<UICon_WorldMap>("ClickLocalIcon", 1001);
  click<UICon_WorldMap>("ClickFavoritesList");
  click("ClickShortcut", in<LocalMapShortcutIcon>());
  EXPECT_FALSE(map.FavoritesWarpListCon->activeSelf());
}

TEST_F(MapScreens, TheMinimapFollowsThePlayerAndMarksBosses) {
  UICon_Minimap& map = minimap();
  EXPECT_EQ(text("Text_MapName"), "산기슭");
  const Vec3 before = map.Image_MiniMap.object().position();
  stand(1002, {30, 20});
  frames(2);
  EXPECT_LT(map.Image_MiniMap.object().position().x, before.x) << "he went to the right";
  EXPECT_LT(map.Image_MiniMap.object().position().y, before.y);

  const int children = int(map.Image_MiniMap.object().children().size());
  monster(50, 1001, {21, 20});  // a dog like many
  monster(51, 1010, {22, 20});
  frames(2);
  EXPECT_EQ(int(map.Image_MiniMap.object().children().size()), children + 1) << "the boss alone has a mark";
  const SceneObject& mark = *map.Image_MiniMap.object().children().front();  // below the party
  EXPECT_TRUE(mark.activeSelf());
  receive(SP_Die{.dwFieldUnique_die = 51});
  advance(2);
  EXPECT_FALSE(mark.activeSelf()) << "it has fallen";

  click("Click_RegistHrfCurPosTP");
  frames(6);
  EXPECT_TRUE(shows("TextPic_HyperRink_Obj")) << "his place goes into the chat";

  auto& settings = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
  settings.set("Macro_AutoClick", "3");
  for (int press = 0; press < 3; ++press) click("ClickHide");
  settings.erase("Macro_AutoClick");
  EXPECT_EQ(sent<CP_ErrorLog>().strCondition, "Click Position duplicates");
}

TEST_F(MapScreens, TheMinimapIsOpenAgainAfterTwoQuickTaps) {
  const UICon_Minimap& map = minimap();
  click("ClickHide");
  click("ClickHide");
  advance(0.5);
  EXPECT_TRUE(map.open() && map.miniMapCon.shown());
  click("ClickHide");
  advance(0.5);
  EXPECT_FALSE(map.open() || map.miniMapCon.shown());
}

TEST_F(MapScreens, TheMinimapShowsTheWaysOutAsNearAsThePlayerLikes) {
  SceneObject& picture = minimap().Image_MiniMap.object();
  const size_t marks = picture.children().size();
  MapObject::now()->lay(MapPlan::read(R"({"ground": ["...", "..."], "areas": [["OutWarp_1001", 0, 0, 2, 2]]})"));
  frames(2);
  EXPECT_EQ(picture.children().size(), marks + 1);
  const float before = picture.width();
  click("ClickUpScale");
  EXPECT_GT(picture.width(), before);
  for (int i = 0; i < 5; ++i) click("ClickDownScale");
  EXPECT_LT(picture.width(), before);
}

TEST_F(MapScreens, WhoComesBackIntoADungeonSeesHowLongHeMayStay) {
  const UICon_Minimap& map = minimap();
  GameMain::bCurDungeon = true;
  frames(2);
  EXPECT_FALSE(map.Text_RemainT.shown()) << "nobody has said it yet";
  GameMain::dungeonEndTimeStamp = GameMain::GetTImestampNowRealTime() + 90;
  frames(2);
  EXPECT_TRUE(map.Text_RemainT.shown());
}

TEST_F(MapScreens, PeopleNearbyStayListedUntilHeSetsOutToOne) {
  minimap();
  click("ClickNpcList");
  click("OnClick", in<MiniMap_DirectNpcWarp>());
  frames(4);
  EXPECT_EQ(text("Text_Title", in<UICon_ConfirmWin_Cost>()), "알림");
  EXPECT_TRUE(shows("_Obj_NpcList"));
  tap("Button_Confirm");
  EXPECT_FALSE(shows("_Obj_NpcList")) << "it would hide what that one offers";
}

TEST_F(MapScreens, WhoSearchesInVainSeesAllAreasClosed) {
  open<UICon_WorldMap>();
  click<UICon_WorldMap>("ClickLocalIcon", 1001);
  EXPECT_GT(Scenes::all<WarpListItem>(false).size(), 1u);
  write("inputField_FindName", "없는 곳");
  EXPECT_EQ(Scenes::all<WarpListItem>(false).size(), 1u);
}

TEST_F(MapScreens, WhoLooksForHimselfKeepsHisChoice) {
  open<UICon_WorldMap>();
  tap("WarpListItem0");
  const int chosen = shown<UICon_WorldMap>()->chosenWarp();
  ASSERT_NE(chosen, 0);
  click<UICon_WorldMap>("ClickMyPoint");
  EXPECT_EQ(shown<UICon_WorldMap>()->chosenWarp(), chosen);
}

TEST_F(MapScreens, OnlyAStoredPlaceCanBeRenamed) {
  open<UICon_MapSave>();
  EXPECT_TRUE(control("Button_Delete")->dimmed);
  EXPECT_FALSE(control("Button_Rename")->touchable);
  tap("Button_Save");
  receive(SP_CASH_ITEM_WARP{._i32Type = CP_CASH_ITEM_WARP::Regist_CurPos});
  EXPECT_FALSE(control("Button_Delete")->dimmed);
  tap("Button_Rename");
  frames(4);
  EXPECT_TRUE(shown<UICon_Confirm_MapNameEdit>());
}

TEST_F(MapScreens, StoredPlacesKeepTheirSlots) {
  SP_CASH_ITEM_WARP_LIST list;
  list._i32Type = 0;
  list._st_WarpList[0] = {1001, 5u << 16 | 6, "저잣거리"};
  list._st_WarpList[2] = {1002, 7u << 16 | 8, "폭포"};
  receive(list);
  open<UICon_MapSave>();
  EXPECT_EQ(text("_Text_CurruntSavedPos"), "2 / 10");
  click<UICon_MapSave>("Click_SaveCurruntPos");
  EXPECT_EQ(sent<CP_CASH_ITEM_WARP>()._i32Index, 2);
  EXPECT_EQ(sent<CP_CASH_ITEM_WARP>().m_wszName, "산기슭");
  receive(SP_CASH_ITEM_WARP{._i32Type = CP_CASH_ITEM_WARP::Regist_CurPos});
  EXPECT_EQ(GameMain::List_PersonalWarpInfo[1]._ui32Position, 20u << 16 | 20);
  EXPECT_EQ(text("_Text_CurruntSavedPos"), "3 / 10");

  // Without gaps the others move up, as on the server.
  click<UICon_MapSave>("Click_Delete");
  receive(SP_CASH_ITEM_WARP{._i32Type = CP_CASH_ITEM_WARP::Delete});
  EXPECT_EQ(GameMain::List_PersonalWarpInfo[1].m_wszName.str(), "폭포");
  click<UICon_MapSave>("Click_SaveCurruntPos");
  EXPECT_EQ(sent<CP_CASH_ITEM_WARP>()._i32Index, 3);
  receive(SP_CASH_ITEM_WARP{._i32Type = CP_CASH_ITEM_WARP::Regist_CurPos});

  Finger finger([this] { frame(); }, 0.02);
  const Vec2 remove = finger.find("Click_Delete")->screenRect().center();
  forgetSent();
  finger.tapAt(remove);
  receive(SP_CASH_ITEM_WARP{._i32Type = CP_CASH_ITEM_WARP::Delete});
  finger.tapAt(remove);
  EXPECT_EQ(sentCount<CP_CASH_ITEM_WARP>(), 1) << "a second tap meant the same place, not the next";
}
}  // namespace
