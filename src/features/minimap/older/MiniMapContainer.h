#pragma once
#include "engine/ui/View.h"
#include "world/map/MapPicture.h"

struct InnerMapInfo;

// The older minimap: the map moves under a fixed frame, which slides away where the map allows none. It answers what
// may be done where the player stands, and leads to the older world map.
class MiniMapContainer : public View {
 public:
  WIDGETS(InnerContainer, Frame, Image_MiniMap, Button_Hide, Text_MapName, Text_MapType, DungeonUICon,
          SpcialMapOutUICon, Text_RemainT)
  Widgets Image_PartyMemberPoint{this, "Image_PartyMemberPoint", 4},
      Text_PartMemberName{this, "Text_PartMemberName", 4};
  CLICKS(ClickHide, WorldMapOpen, ClickTimeDungeonOut, ClickSpcialMapOut)

  void onFrame() override;
  void MiniMapUpdate(Cell tile, bool bQuestWarp);  // where he is; he may have been brought there for a quest
  void MapTypeCheck();                             // some maps have a way out
  void MiniMapOnOff(bool open);
  void Tutorial() { MiniMapOnOff(true); }
  bool open() const { return bOpen; }

  void ClickHide();
  void WorldMapOpen();
  void ClickTimeDungeonOut();
  void TimeDungeonOutResult();  // he has left: what was asked is over
  void ClickSpcialMapOut();

  static bool WarpAbleCheck(bool bMainQuest);
  static bool ClickRideableCheck();  // tells the player why not
  static bool CheckSafeZone();
  static bool WithinSameMap(int mapindex, int myx, int myy, int x, int y);  // the same part of it
  static std::string remainText(uint32_t seconds);
  Vec2 ownSize() const override { return {250, 200}; }

 private:
  void showMap();
  void showPart(const InnerMapInfo& part);
  void MiniMapSet(const InnerMapInfo& part);
  void ResetPartyMemberPos();
  void RideableCheck();
  void DungeonTimeProcess();

  bool bOpen = true, bOpen2 = true;  // now; where the map allows it
  int CurMapIndex = -1, CurMapNum = -1;
  MapPicture picture_;
  bool forQuest_ = false;
};
