#pragma once
#include "engine/base/NamedEnum.h"
#include "net/packets/Castles.h"
#include "ui/hud/HudPanel.h"

class NPC;

// The phases of a siege, and what happens in it.
NAMED_ENUM(Siege_State, int, None = 0, Ready = 1, Eve = 2, Ing = 3, End = 4, Msg = 5, CastleGate_Broken_OutSide = 99,
           CastleGate_Broken_InSide = 100, Create_CastleTower = 101, CastleGate_SouthBroken = 102,
           CastleGate_NorthBroken = 103, CastleGate_EastBroken = 104, CastleGate_AllBroken = 105,
           Castle_FreeForAll = 106, Castle_FreeForAll_NoMsg = 107, CastleTower_Broken = 200, CastleDefence_Win = 201,
           CastleDraw = 202, CastleStolen = 203)

// On a castle's map gates, sacred beasts and what is occupied, in place of the quests; elsewhere a button that counts
// down to the next siege. All of it is drawn anew each second from what the server said last.
class SiegePanel : public HudPanel {
 public:
  WIDGETS(Btn_Siege, Img_Siege, Text_Siege, Text_SiegePhase, Btn_CastleEscape, questTapCon, questTanCon_Child_Castle0)
  WIDGETS(Text_SiegeTab, Text_SiegeTab_RemainTime, Castle_GateTab, Castle_SinmulTab, Text_CastleGateTab,
          Text_CastleSinmulTab, Text_CastleReserchTab, Text_CastleGateName)
  WIDGETS(Image_SouthCastleGate, Image_EastCastleGate, Image_NorthCastleGate, Slider_SouthCastleGateHp,
          Slider_EastCastleGateHp, Slider_NorthCastleGateHp)
  WIDGETS(Slider_SinmulHp_1, Slider_SinmulHp_2, Slider_SinmulHp_3, Slider_SinmulHp_4)
  WIDGETS(Text_SinmulBuff_Char_1, Text_SinmulBuff_Char_2, Text_SinmulBuff_Char_3, Text_SinmulBuff_Char_4)
  WIDGETS(Image_SinmulBuff_Char_1, Image_SinmulBuff_Char_2, Image_SinmulBuff_Char_3, Image_SinmulBuff_Char_4)
  Widgets Effect_SinmulKill{this, "Effect_SinmulKill", 4}, Effect_Sinmul{this, "Effect_Sinmul", 4};
  WIDGETS(OccupyCon, Image_MunpaMark, Text_CastleOccupy, Slider_CastleOccupy, Text_SiegeTimer, SiegeTarget,
          image_SiegeTarget, Text_SiegeTarget)
  WIDGETS(Go_Free_For_All_RemainCon, Text_FreeForAll_RemainTime, Obj_Free_For_All_Expain)
  CLICKS(CastleOpen, OnClickCastle_Escape, CurCastleWar_State, OnClickFindPath, OnClickFree_For_All_Expain)

  void onBuilt() override;
  void onLateFrame() override;  // the badge over the signboard
  void OnMapEntered() override;
  void draw();

  void CastleOpen(int iType);
  void OnClickCastle_Escape();
  void CurCastleWar_State(int iType);  // 1 gates, 2 sacred beasts, 3 who is near
  void OnClickFindPath(int beast);     // the arrow leads to who carries its blessing, or no longer
  void OnClickFree_For_All_Expain();

 private:
  void drawButton();
  void drawProgress();
  void drawOccupation();
  int tab_ = 1;
  std::array<int, 4> beasts_{100, 100, 100, 100};  // their health, as shown
};

namespace BaseScreenUI {
extern State<Siege_State> Base_SiegeState;
void SiegeIcon_Setting(Siege_State phase, uint32_t seconds);  // it lasts so long
void SiegeMap_Msg(Siege_State State, const std::string& strName);
void Receive_SiegeTab_ProgressInfo(const SP_CASTLE_LIVE& live);
void Castle_OccupyState(const SP_CASTLE_TIMER& timer);
void Castle_SinmulBuffPosSet(const SP_CASTLE_WORLDMAP_POS& where);
void SinmulHolderChanged(int beast);
bool siegeTimeShows();  // over the gates: no other clock is needed there
}  // namespace BaseScreenUI
