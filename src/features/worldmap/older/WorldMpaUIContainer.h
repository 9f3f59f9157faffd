#pragma once
#include "ui/Helpers.h"
#include "ui/widgets/MapScroll.h"
#include "world/map/MapPicture.h"

struct _TextData_WarpInfo;

// A place on the older map's picture to which the player can be brought.
class LocalMapAreaWarp : public View {
 public:
  WIDGETS(Image_Icon, Image_Chosen, Text_Name)
  CLICKS(ClickAreaWarp)
  int WarpIndex = 0;
  void Set(const _TextData_WarpInfo& warp, const MapPicture& picture);
  void ClickAreaWarp();
  Vec2 ownSize() const override { return {96, 96}; }
};

// The older world map: the maps of the world on one tab, and on the other a map with its places, near or as a whole.
class WorldMpaUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum MapType { World, Local };
  WIDGETS(WorldMapContainer, LocalMapContainer, Button_Castle, Button_2001, Button_5001)
  WIDGETS(MapScrollRect, LocalContainer, Image_Local, Image_MyPoint, Button_Zoom)
  WIDGETS(Text_Name, Text_ShortcutName, Image_Cost, Text_CostCoin, Button_Warp)
  Widgets Text_Tab{this, "Text_Tab", 2}, Checkmark{this, "Checkmark", 2};
  Widgets Image_PartyMemberPoint{this, "Image_PartyMemberPoint", 4},
      Text_PartMemberName{this, "Text_PartMemberName", 4};
  CLICKS_EACH(2, ClickTab)
  CLICKS(ClickLocalIcon, ClickGoVillige, ClickZoom, ClickWarp, ClickFavoritesList)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void onFrame() override { showNames(); }

  void ClickTab(int tab);
  void ClickLocalIcon(int map);
  void ClickGoVillige(int map);  // to the part where people live
  void ClickZoom() { SetZoomInOut(!bZoom); }
  void SetZoomInOut(bool zoom);
  void ClickAreaWarp(int warp);
  void ClickWarp();
  void ClickFavoritesList();
  void WarpResult();  // the journey has begun

  int OpenMapIndex() const { return picture_.map ? OpenMapIndex_ : 0; }
  // What the worn equipment takes off the price; an overloaded traveller pays twice.
  static int GetWarpDiscountOrExtraCost(int cost);
  static int priceWith(int cost, int discount, float load);

 private:
  void SetMap(int part);
  void OpenLocalMap(int map, int part);
  void showPlaces();
  void SetWarpCostAndBtn();
  void showNames();

  MapType MapType_ = World;
  int OpenMapIndex_ = 0, WarpIndex = 0;  // 0: his own map; no place
  bool bZoom = true;                     // it is near
  MapPicture picture_;
  std::vector<Ref<LocalMapAreaWarp>> places_;
  Tabs tabs_{Text_Tab, Checkmark, {&WorldMapContainer, &LocalMapContainer}};
  MapScroll scroll_{MapScrollRect, LocalContainer};
};
