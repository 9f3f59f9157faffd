// A traveller with his maps, on the local operator's server.
#include "features/warps/UICon_MapSave.h"
#include "features/worldmap/UICon_WorldMap.h"
#include "login/Played.h"
#include "ui/hud/Menu.h"
#include "world/map/MyPlace.h"

namespace {
class Traveller : public Played {
 protected:
  enum Map { Town = 1001, Mountain = 1002 };
  enum Order { Coins = 10 };
  void openPlaces() {
    BaseScreenUI::panel<MenuCon>()->show();
    live(0.2);
    tap("Button_MapSave");
    ASSERT_TRUE(until([] { return shown<UICon_MapSave>(); }));
    live(0.5);
  }
};

TEST_F(Traveller, ACharmBringsHimBackToAPlaceHeStored) {
  constexpr int charm = 406;
  give(charm);
  const Cell home = GameMain::myTile();
  openPlaces();
  click<UICon_MapSave>("Click_SaveCurruntPos");
  live(0.5);
  look("places");
  EXPECT_EQ(text("_Text_CurruntSavedPos"), "1 / 10");
  click<UICon_MapSave>("ClickNameChange");
  live(0.5);
  look("places-name");
  write("_InputField", "고향");
  tap("_Text_Confirm");
  live(0.5);
  EXPECT_EQ(text("_Text_Name", in<ListItem_MapSave>()), "고향");
  shown<UICon_MapSave>()->Close();

  goTo(Mountain, {20, 20});
  openPlaces();
  click("Click_Warp", in<ListItem_MapSave>());
  ASSERT_TRUE(comesTo(Town));
  EXPECT_EQ(GameMain::myTile(), home);
  openPlaces();
  EXPECT_EQ(text("_Text_MoveItemNum"), "0");
}

TEST_F(Traveller, ANewcomerMayGoWhereItIsDangerous) {
  constexpr int cave = 1003;
  order(Coins, 1000);
  UIManager::UIOpen(enum_UICon::UICon_WorldMap);
  live(1);
  look("map-here");
  click<UICon_WorldMap>("ClickFavoritesList");
  live(0.5);
  look("map-favorites");
  click<UICon_WorldMap>("ClickWorldMap");
  live(0.5);
  look("map-world");
  constexpr int valley = 4;
  click<UICon_WorldMap>("showWarp", valley);
  live(1);
  look("map-valley");
  EXPECT_EQ(text("Text_Name", row(1)), "구름여우") << "it lies on the mountain's map, on a picture of its own";
  click<UICon_WorldMap>("ClickLocalIcon", cave);
  live(1);
  look("map-cave");
  tap("Button_Warp");
  ASSERT_TRUE(comesTo(cave));
  live(2);
  look("cave");
}
}  // namespace
