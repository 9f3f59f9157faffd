#pragma once
#include "ui/lists/Rows.h"
#include "world/map/MapPicture.h"

class Clickable;

// Somebody on the map to whom the player may warp.
class MiniMap_DirectNpcWarp : public ListItem {
 public:
  WIDGETS(_Image_Icon, _Text_Name)
  CLICKS(OnClick)
  void OnClick();
};

// How somebody shows on the minimap; no sprite: not at all.
struct MapMark {
  std::string sprite;
  Color tint = colors::white;
  float size = 1;
};
MapMark markOf(const Clickable& who);

// The main screen's minimap: the player in the middle, his party, people and bosses around him.
class UICon_Minimap : public View {
 public:
  WIDGETS(InnerContainer, miniMapCon, Image_MiniMap, MiniMap_ButtonCon, VillageWarpObj, Button_Hide, Img_MapNameDeco,
          Text_MapName, Text_MapType, Text_DestPos, DungeonUICon, SpcialMapOutUICon, Text_RemainT,
          _Obj_ShowNpcListButton, _Obj_NpcList, _MiniMapScaleControlCon)
  Widgets Image_PartyMemberPoint{this, "Image_PartyMemberPoint", 4},
      Text_PartMemberName{this, "Text_PartMemberName", 4};
  Rows<MiniMap_DirectNpcWarp> _Rect_NpcList{this, "_Rect_NpcList"};
  CLICKS(ClickHide, WorldMapOpen, ClickWarpVillage, ClickNpcList, ClickTimeDungeonOut, ClickSpcialMapOut,
         Click_RegistHrfCurPosTP, ClickUpScale, ClickDownScale)

  void onBuilt() override;
  void onEnabled() override;
  void onFrame() override;

  // How much of the map he sees: one of the operator's ranges, by its number. The device remembers it.
  static int range();
  static void chooseRange(int range);
  void UpdateScale();   // he has chosen another
  void ClickUpScale();  // nearer
  void ClickDownScale();

  void ClickHide();
  void WorldMapOpen();
  void ClickWarpVillage();
  void ClickNpcList();
  void Click_RegistHrfCurPosTP();  // the player's own place, into the chat
  void ClickTimeDungeonOut();
  void ClickSpcialMapOut();

  bool open() const { return open_; }

 protected:
  virtual void showButtons(int mapType);
  void openMap(bool open);

 private:
  void fold();
  void showPart();
  void showParty();
  void showMarks();
  Widget& marker(size_t number);
  void showMapButton();  // the way to the world map
  void watchForMacros();

  MapPicture picture_;
  Cell shownPlace_;
  uint32_t shownEnd_ = 0;  // of his time in a dungeon
  int zone_ = 0;           // how dangerous it is here
  std::vector<Widget> markers_;
  bool open_ = true;    // or on its way there
  bool wanted_ = true;  // open, where the map allows it
  Vec2 pressedAt_;
  int presses_ = 0;  // in a row, at one place
  std::vector<const struct _TextData_WarpInfo*> people_;
};
