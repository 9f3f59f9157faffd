#pragma once
#include "ui/Helpers.h"
#include "ui/widgets/MapScroll.h"
#include "world/map/MapPicture.h"

// A castle's field from above. What the tables place there has its marker, which grows with the map, though less.
class SiegeMap : public View {
 public:
  WIDGETS(MapScrollRect, LocalContainer, Image_CastleMap, rect_MyPoint, Text_MyPoint)
  Widgets rect_Sinmul{this, "rect_Sinmul", 4}, Image_ZomeBtn{this, "Image_ZomeBtn", 3};
  CLICKS(ClickZoom)
  void onBuilt() override;
  virtual void ClickZoom(int zoom);  // 1, 3 or 6 times

 protected:
  void begin(int map);
  void pin(Widget& marker, int npc);  // where it stands; the layout's place, when the tables don't know it
  void pin(Widget& marker, Cell tile) { picture_.pin(marker.object(), tile); }
  bool showMe();  // where the player is, if he is there
  MapPicture picture_;
  int times_ = 1;      // as it was chosen last
  float markers_ = 1;  // how large they are now

 private:
  void size(float markers);
  Tween growing_;
  MapScroll zoom_{MapScrollRect, LocalContainer};
};

// The battle: gates, sacred beasts, who carries their blessings, and where the player's side can go.
class Castle_WorldMap : public SiegeMap {
 public:
  WIDGETS(rect_SubInnerGate, rect_Signboard, Defence_Respown, go_InWarpPoint, go_OutWarpPoint, rect_Select, Image_Warp,
          Text_Warp_RemainTime)
  Widgets slider_SinmulHP{this, "slider_SinmulHP", 4}, slider_CastleGateHP{this, "slider_CastleGateHP", 3};
  Widgets rect_CastleGate{this, "rect_CastleGate", 3}, rect_SinmulBuff{this, "rect_SinmulBuff", 4},
      text_SinmulBuff_Name{this, "text_SinmulBuff_Name", 4};
  Widgets rect_Defencer_WarpPoint{this, "rect_Defencer_WarpPoint", 4},
      rect_Attacker_WarpPoint{this, "rect_Attacker_WarpPoint", 2};
  CLICKS(OnClickWarp, OnClickWarp_Request)
  void onBuilt() override;
  void Open();
  void Receive_CastleWorldMapInfo();  // it has changed
  void OnClickWarp(int point);
  void OnClickWarp_Request();

 private:
  void draw();
  void findHolders();  // they move
  void drawHolders();
  void drawWarp();
  int chosen_ = 0;
  bool mayWarp_ = false;
};

// The field of a castle in peace, with its ways out.
class Confirm_CastaleManegeMent_WorldMap : public SiegeMap {
 public:
  Widgets rect_ExitPotal{this, "rect_ExitPotal", 4};
  void ClickZoom(int zoom) override;  // the ways out grow from nothing
  void SetPointPos_New(int mapID);
};
