#pragma once
#include "core/Hook.h"
#include "data/characters/TextData_WarpInfo.h"
#include "features/warps/VillageQuickWarp.h"
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"
#include "ui/widgets/MapScroll.h"
#include "world/map/MapPicture.h"

// A place to go to, in the list beside the map or among the favourites. DataKey is its warp.
class WarpListItem : public ListItem {
 public:
  WIDGETS(Image_Icon, Text_Name, Text_Level, Image_FavoritesOn, Image_Selected)
  CLICKS(ClickListItem, ClickFavorites, ClickHrf)
  bool bFavorites = false;
  void show(const _TextData_WarpInfo& warp);
  void ClickListItem() override;
  void ClickFavorites();
  void ClickHrf();  // into the chat
};

// The player's favourites, as the device remembers them: at most ten, for all his characters.
class FavoritesWarpListCon : public UICon {
 public:
  WIDGETS(Obj_NoFavorites)
  Rows<WarpListItem> _InfinitScroll{this, "_InfinitScroll"};
  void onBuilt() override;
  void fill() override { UpdateFavoritesWarpList(); }
  void UpdateFavoritesWarpList();

  static std::vector<int> favorites();
  static void toggle(int warp);  // tells the player when there are too many
};

// A place on the picture.
class LocalMapShortcutIcon : public View {
 public:
  WIDGETS(_Image, _Text_Name)
  CLICKS(ClickShortcut)
  int WarpInfoID = 0;
  void SetPos(const _TextData_WarpInfo& warp, const MapPicture& picture);
  void NotUse();
  void ClickShortcut();

 private:
  void fade(bool in);
};

// Somebody who kills other players, where he stands.
class ChaosPoint : public View {
 public:
  WIDGETS(_Text_Name)
  CLICKS(ClickChaosPoiont)
  void SetPos(const stHaksalPlayerInfo& killer, Cell tile, const MapPicture& picture);
  void ClickChaosPoiont();

 private:
  CharId unique_;
};

// The map of the world, and of each of its parts with all places to which the player can warp.
class UICon_WorldMap : public UICon {
 public:
  WIDGETS(WorldMapContainer, _ScrollRect_WorldMap, LocalMapContainer, _TransParentOF_Button_Area, WarpListCon,
          LeftUICon, MapScrollRect, LocalContainer, _Image_Local, Image_MyPoint, Icon_Select, _Icon_Select_Name,
          Text_MapName, _Button_Favorites, Button_Warp, Image_Cost, Text_CostCoin, inputField_FindName, Obj_NoPlaces)
  Widgets Text_MainTab{this, "Text_MainTab", 2}, Obj_MainTabSelected{this, "Obj_MainTabSelected", 2};
  Widgets Image_PartyMemberPoint{this, "Image_PartyMemberPoint", 4},
      Text_PartMemberName{this, "Text_PartMemberName", 4}, Image_ZomeBtn{this, "Image_ZomeBtn", 3};
  Rows<WarpListItem> _Parent_WarpList{this, "_Parent_WarpList"};
  Child<::FavoritesWarpListCon> FavoritesWarpListCon{this, "FavoritesWarpListCon"};
  Child<::VillageQuickWarp> VillageQuickWarp{this, "VillageQuickWarp"};
  CLICKS(ClickWorldMap, ClickMyPoint, ClickLocalIcon, showWarp, ClickZoom, ClickWarp, ClickFavoritesList)

  void onBuilt() override;
  void Open() override;
  void fill() override;
  void onFrame() override;

  void ClickWorldMap();
  void ClickMyPoint();
  void ClickLocalIcon(int map);  // 0: an area that isn't open yet
  void ClickZoom(int zoom);      // 1, 3 or 6 times
  void step(int by);             // one level in or out
  void ClickWarp();
  void ClickFavoritesList();

  int chosenWarp() const { return WarpIndex; }  // 0: none
  void showWarp(int warp);                      // opens its map there
  void choose(int warp, bool fromPicture);      // from there the picture doesn't move and an area stays open
  void refreshFavorites();
  void SetChaosPos(const SP_MAP_HAKSALLIST& page);  // the killers on the shown map; nobody asks for them by now

 private:
  struct Place {
    const _TextData_WarpInfo* warp;
    int area;  // the warp that heads its group; its own: it does
    bool heads() const { return warp->iWarp_Index == area; }
  };
  void SetMap(const MapPicture& picture);
  void forgetKillers();
  void readPlaces();
  void fillList();
  void showIcons();
  void SetWarpCostAndBtn();
  void bringForward(SceneObject& marker);  // of a place or the player
  void center(Cell tile, float seconds);
  bool IsCanZoom() const;

  Tabs tabs_{Text_MainTab, Obj_MainTabSelected};
  MapPicture picture_;
  std::vector<Place> places_;  // each group's head first
  std::vector<const Place*> listed_;
  std::vector<Ref<LocalMapShortcutIcon>> icons_;
  std::vector<Ref<ChaosPoint>> killers_;
  size_t i32ChaosArr = 0;            // so many of them show
  int openArea_ = 0, WarpIndex = 0;  // 0: none
  int ZoomType = 6;
  MapScroll zoom_{MapScrollRect, LocalContainer};
};

void openWorldMapAt(int warp);
