#pragma once
#include "net/packets/Dungeons.h"
#include "ui/Helpers.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/widgets/MapScroll.h"
#include "world/map/MapPicture.h"

struct _TextData_BossArea;

// Where a boss stands, or how long it takes until the next one comes.
class BossArea_BossIcon : public View {
 public:
  WIDGETS(Boss, _Image_GradeBg, _Image_Text_BossName_BackGround, _Text_BossName, _Container_Killer, _Text_KillUser,
          _Text_RespawnTime, _Text_Next_BossName)
  CLICKS(OnClick)
  bool SetAsBossArea(int group, int local);  // false: nothing is known of it
  void OnClick();
  Vec2 ownSize() const override { return {190, 130}; }

 private:
  void shineAs(int grade);
  int local_ = 0;
};

// One of them: who it is, where it comes from, what it leaves.
class BossAreaCon_BossData : public UICon {
 public:
  WIDGETS(_Text_Name, _Image_TextName_Background, _Image_BossImage, _Text_RespawnTime, _Text_Difficulty, _Text_From)
  Rows<ListItem_Item_S> _infinitScroll{this, "_infinitScroll", {.perLine = 4, .row = {115, 115}}};
  CLICKS(OnClick_Close)
  void onBuilt() override;
  void SetBossData(int group, int local);
  void refresh();  // what it shows may have changed
  void OnClick_Close() { Close(); }

 private:
  bool SetNpcData(int npc, bool dead);
  std::vector<int> drops_;
  int group_ = 0, local_ = 0;
};

// The map of a boss area: the player, his party, the bosses, and the button that leads there.
class BossArea_BossMap : public View {
 public:
  WIDGETS(Map, _Image_WorldMap, _Rect_Area_Town, _Rect_MyPc_Heart, _Loading_BossData, Hint)
  WIDGETS(_Obj_WarpButton, _Image_WarpButton, _Text_WarpButton, _Text_WarpButton_Help, _Image_WarpButton_Block)
  Widgets _Image_ZomeBtn{this, "_Image_ZomeBtn", 3}, _Rect_Party_Heart{this, "_Rect_Party_Heart", 4};
  Children<BossArea_BossIcon> _BossArea_BossIcon{this, "_BossArea_BossIcon", 8, {190, 130}};
  Child<BossAreaCon_BossData> _bossAreaCon_BossData{this, "_bossAreaCon_BossData"};
  CLICKS(OnClick_Warp, OnClickStartPoint, OnClick_ZoomIn, OnClickZoomOut, OnClickTutorial)

  void onBuilt() override;
  void onFrame() override;
  void Open();
  void showTicket();
  void bossChanged(const BossAreaInfo& boss);
  void showBosses();
  void askAgain();  // a boss should have come: in a moment the server knows
  void TicketStateTest();
  void RandomBossData();

  void OnClick_Warp();
  void OnClickStartPoint();
  void OnClick_ZoomIn() { zoomTo(level_ + 1); }
  void OnClickZoomOut() { zoomTo(level_ - 1); }
  void OnClickTutorial();

 private:
  void request();
  void choose(int level);
  void zoomTo(int level);
  MapPicture picture_;
  int level_ = 1;
  MapScroll zoom_{Map, _Image_WorldMap};
};

class UICon_BossArea : public UICon {
 public:
  Child<BossArea_BossMap> _BossArea_BossMap{this, "_BossArea_BossMap"};
  void fill() override { _BossArea_BossMap->Open(); }
};
