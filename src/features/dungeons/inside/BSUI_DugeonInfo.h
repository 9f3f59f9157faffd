#pragma once
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/inside/DungeonOnMap.h"
#include "ui/Helpers.h"
#include "ui/hud/HudPanel.h"

class Listitem_BSUI_BossRaidRank : public View {
 public:
  WIDGETS(Text_Rank, Text_NickName, Text_Percent, Image_Gage)
  void Set(int rank, const std::string& nickName, float perCent);
  Vec2 ownSize() const override { return {330, 34}; }
};

// What the main screen shows inside a dungeon: its clocks, how it goes, and the way out. It is drawn anew each second
// from what the server said last, so nothing crosses a map.
class BSUI_DugeonInfo : public HudPanel {
 public:
  WIDGETS(DungeonCon, BasicTimeCon, Text_BasicTimeT, Text_BasicTime, ChargeTimeCon, Text_ChargeTime, ExitButton,
          NextButtonCon)
  WIDGETS(CooperateDungeonCon, CooperateGageCon, CooperateBossCon, Image_CooperateGage, Text_CooperateBossCount,
          Text_CooperateComment)
  WIDGETS(LawnesslessDungeonCon, Text_LawnesslessCurrentScore, Text_LawnesslessCurrentRank)
  WIDGETS(RankingDungeonCon, Text_RankingDungeonRound, Text_RankinDungeonRemainNPC)
  WIDGETS(MunpaRaidCon, Text_MunpaRaidGoal, BossRaidDungeonCon, Text_BossRaidHeadCount, DPSDungeonCon, Text_Score)
  WIDGETS(_CastleCon, _CastlePointCon, _Text_CastleDefenseT, _Text_CastleDefense, _Text_CastlePointT, _Text_CastlePoint,
          _Text_CastleRankingT, _Text_CastleRanking)
  Children<Listitem_BSUI_BossRaidRank> _ListItem_Rank{this, "_ListItem_Rank", 4, {330, 34}};
  CLICKS(ClickTimeDungeonOut, ClickNextInfinityDungeon, Click_DPSDungeon_RankingList, ClickLawlessRanking,
         ClickCastleRanking)

  void onBuilt() override;
  void OnMapEntered() override;
  void draw();
  void TimeDungeonOutResult();  // he is on his way out

  void ClickTimeDungeonOut();
  void ClickNextInfinityDungeon();
  void Click_DPSDungeon_RankingList();
  void ClickLawlessRanking();
  void ClickCastleRanking();

 private:
  void drawTime(Enum_DungeonType kind, const std::vector<dungeons::Clock>& clocks);
  void drawCooperation();
  void drawRaid();
  void drawSiege(uint32_t left);
  void leaveInTime(uint32_t left);
  bool leaves_ = false;  // his time was over, or he has asked for it
  uint32_t warned_ = 0;  // of the siege, when so many seconds were left
};

// The same for open fields that one leaves by a button: boss areas and the battles between the guilds of all servers.
class BSUI_TimeOut : public HudPanel {
 public:
  WIDGETS(_Obj_ExitButon, _Text_ExitButton)
  Widgets _Obj_Parent{this, "_Obj_Parent", 2}, _Text_Left{this, "_Text_Left", 2}, _Text_Right{this, "_Text_Right", 2};
  CLICKS(OnClickEscape)
  void onBuilt() override;
  void OnMapEntered() override { draw(); }
  void OnClickEscape();

 private:
  void draw();
};
