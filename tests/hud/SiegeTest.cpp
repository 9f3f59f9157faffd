#include "core/Castles.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "data/settings/TextData_Define.h"
#include "engine/content/ContentPackage.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/SiegeMessages.h"
#include "net/packets/Session.h"
#include "startup/DataHolder.h"
#include "support/Field.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Shortcuts.h"
#include "ui/hud/Siege.h"
#include "ui/services/DirectionArrows.h"
#include "world/characters/Persona.h"

namespace {
class Siege : public Field {
 public:
  Siege() {
    BaseScreenUI::build();
    frames(2);
  }
  void enterCastle() {
    const Asset castle{.name = "MapInfo_0007", .kind = "record", .bytes = R"({"type":"MapInfo","MapType":3})"};
    DataHolder::Instance().AssetBundle_MapInfo = ContentPackage::open(ContentPackage::pack({castle}));
    GameMain::MyMapIndex = 7;
    enter({10, 10});
    frames(2);
  }
  void phase(Siege_State state, uint32_t seconds) {
    receive(SP_CASTLE_UICON{.iCastleType = int(state), .ui32_StateRemainInSec = seconds});
  }
  std::string announced() {
    frames(4);  // its window comes in a later frame
    const auto* banner = shown<UICon_Confirm_CastleMsg>();
    return banner ? banner->text.text() : "";
  }
};

TEST_F(Siege, OutsideTheCastleAButtonCountsDownToIt) {
  EXPECT_FALSE(shows("Btn_Siege"));
  phase(Siege_State::Ready, 90'000);
  EXPECT_EQ(text("Text_Siege"), "25:00:00");
  EXPECT_EQ(text("Text_SiegePhase"), tr("UI.SIEGESTATE.WAIT"));
  advance(61);
  EXPECT_EQ(text("Text_Siege"), "24:58:59");

  phase(Siege_State::Eve, 60);
  EXPECT_EQ(announced(), tr("UI.SIEGE.STATE.MSG.2"));
  advance(3);
  phase(Siege_State::Eve, 57);
  EXPECT_EQ(announced(), "");  // each phase once
  phase(Siege_State::Ing, 1800);
  EXPECT_EQ(announced(), tr("UI.SIEGE.STATE.MSG.3"));
  EXPECT_TRUE(shows("Btn_Siege"));
  EXPECT_FALSE(shows("Text_Siege"));
  phase(Siege_State::End, 0);
  EXPECT_FALSE(shows("Btn_Siege"));
}

TEST_F(Siege, TheMenuLeadsToTheCastleInPeaceAndTellsWhenSiegesBegin) {
  BaseScreenUI::panel<MenuCon>()->show();
  frame();
  tap("Button_MunpaCastle");
  EXPECT_EQ(sent<CP_UI_OPEN>().i32UINumber, int(enum_UICon::UICon_Siege));
  UIManager::UILock_Off();

  auto& settings = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
  const auto before = settings;
  settings["CastleOnOff"] = "0";
  settings["CastleDday"] = std::to_string(GameMain::GetTImestampNowRealTime() + 3 * 86400 + 43200);
  tap("Button_MunpaCastle");
  EXPECT_EQ(sentCount<CP_Castle_Tax_UI>(), 1);
  receive(SP_Castle_Tax_UI{._i32UsableGoldTax = 1000});
  frames(4);
  EXPECT_EQ(text("Text_ConfirmTitle"), "D-3");
  EXPECT_EQ(text("Text_OccupyRewardCoin"), "1,000");
  settings = before;
}

TEST_F(Siege, InTheCastleThePlayerSeesHowItStands) {
  enterCastle();
  phase(Siege_State::Ing, 125);
  EXPECT_EQ(text("Text_FreeForAll_RemainTime"), "2 : 5");
  EXPECT_FALSE(shows("Btn_Siege"));
  SP_CASTLE_LIVE live{._i32RemainSec = 3725, ._ui32GateAndTowerHpPer = 50u << 8 | 100u << 16};
  live._ui32SinmulHpPer = 100u | 80u << 8;
  live._wcSinmulCharacterName_2 = "임꺽정";
  receive(live);
  EXPECT_EQ(text("Text_SiegeTab_RemainTime"), "1 : 2");
  EXPECT_EQ(control("Image_SouthCastleGate")->color.r, 0.5f);
  EXPECT_FLOAT_EQ(control("Slider_EastCastleGateHp")->fill, 0.5f);
  live._ui32GateAndTowerHpPer |= 10;
  receive(live);
  EXPECT_EQ(control("Image_SouthCastleGate")->color.r, 1);  // mended

  click("CurCastleWar_State", 2);
  EXPECT_EQ(text("Text_SinmulBuff_Char_2"), "임꺽정");
  EXPECT_FALSE(shows("Image_SinmulBuff_Char_1"));

  receive(SP_CASTLE_TIMER{.ui32_EndTime = 0xFFFFFFFF, .strGuildName = "활빈당", .ui32_MaxEndTime = 60});
  EXPECT_EQ(text("Text_SiegeTimer") + text("Text_CastleOccupy"), "59활빈당");
  advance(60);
  EXPECT_FALSE(shows("OccupyCon"));
}

TEST_F(Siege, WhoseGuildHoldsTheCastleHasWon) {
  enterCastle();
  joinGuild(5, "새벽문", 0);
  const auto verdict = [&](Siege_State end, const char* holder) {
    receive(SP_CASTLE_UICON{.iCastleType = int(end), ._strGuildName = holder});
    frames(4);
    return shows("WinEffect") ? "won" : shows("LoseEffect") ? "lost" : "drawn";
  };
  EXPECT_STREQ(verdict(Siege_State::CastleDefence_Win, "청룡문"), "lost");
  EXPECT_STREQ(verdict(Siege_State::CastleStolen, "새벽문"), "won");
  EXPECT_STREQ(verdict(Siege_State::CastleDefence_Win, "새벽문"), "won");
  EXPECT_STREQ(verdict(Siege_State::CastleDraw, ""), "drawn");
  FieldObjectManage::me<Persona>()->castleteam = 2;
  EXPECT_STREQ(verdict(Siege_State::CastleDefence_Win, "청룡문"), "won") << "he has fought at its side";
}

TEST_F(Siege, ABlessingIsFollowedFromOneToTheNext) {
  enterCastle();
  constexpr uint32_t taken = 1, lost = 3, tiger = 1u << 16;
  receive(SP_CASTLE_SINMUL_BROADCAST{._ui32Type = tiger | taken, ._strCharName_1 = "임꺽정"});
  EXPECT_NE(announced().find("임꺽정"), std::string::npos);
  click("OnClickFindPath", 0);
  EXPECT_EQ(sent<CP_CASTLE_WORLDMAPINFO_POS>().i32_Unique, 0);
  forgetSent();
  receive(SP_CASTLE_SINMUL_BROADCAST{._ui32Type = tiger | taken, ._strCharName_1 = "장길산"});
  EXPECT_EQ(sentCount<CP_CASTLE_WORLDMAPINFO_POS>(), 1);
  receive(SP_CASTLE_WORLDMAP_POS{._poition = 12u | 34u << 10, ._mapIndex = 7});
  EXPECT_EQ(GameMain::dic_SinmulBuff[0].PosY, 34);
  EXPECT_TRUE(field::directionArrow()->activeSelf());
  forgetSent();
  advance(3);
  EXPECT_EQ(sentCount<CP_CASTLE_WORLDMAPINFO_POS>(), 1) << "he moves";
  receive(SP_CASTLE_SINMUL_BROADCAST{._ui32Type = 2u << 16 | taken, ._strCharName_1 = "임꺽정"});
  click("OnClickFindPath", 1);
  EXPECT_FALSE(GameMain::dic_SinmulBuff_OnOff[0]) << "one arrow leads to one";
  click("OnClickFindPath", 0);
  receive(SP_CASTLE_SINMUL_BROADCAST{._ui32Type = tiger | lost});
  EXPECT_FALSE(GameMain::dic_SinmulBuff_OnOff[0]);

  receive(SP_CASTLE_SINMUL_BROADCAST{._ui32Type = tiger | taken, ._strCharName_1 = "임꺽정"});
  click("OnClickFindPath", 0);
  enter({10, 10});
  EXPECT_FALSE(GameMain::dic_SinmulBuff_OnOff[0]) << "a journey on the castle's map ends it, too";
  click("OnClickFindPath", 0);
  receive(SP_CASTLE_WORLDMAP_POS{._poition = 12u | 34u << 10, ._mapIndex = 7});
  GameMain::MyMapIndex = 8;
  enter({10, 10});
  EXPECT_FALSE(field::directionArrow()->activeSelf()) << "he has left";
}

TEST_F(Siege, OnlyTheLivingLeave) {
  enterCastle();
  GameMain::curCastleIndex = 3;
  FieldObjectManage::me()->deadOrAlive = DeadOrAlive::DEAD;
  click("OnClickCastle_Escape");
  frames(4);
  EXPECT_FALSE(shows("RightBtn"));
  FieldObjectManage::me()->deadOrAlive = DeadOrAlive::ALIVE;
  click("OnClickCastle_Escape");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_CastleProcess>()._i32Type, 21);
  EXPECT_EQ(sent<CP_CastleProcess>()._i32CastleIndex, 3);
}

TEST_F(Siege, TheCastlesButtonLeadsWhereItsPhaseAllows) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  SP_VOVADU_CASTLE_INFO castle{.ui32BattleStartTimeStmap = now + 9000, .ui32DeclareEndTimeStmap = now + 3700};
  castle.stSaveData._i32CastleIndex = 1;
  castle.stSaveData._eState = int(CASTLE_TIME_STATE::CTS_DECLARE_START);
  receive(castle);
  EXPECT_NE(text("_TextCastleQuickTime").find("01:01:40"), std::string::npos);
  click("ClickCastleOpen");
  EXPECT_EQ(sent<CP_UI_OPEN>().i32UINumber, 70);
  UIManager::UILock_Off();
  castle.stSaveData._eState = int(CASTLE_TIME_STATE::CTS_BATTLE);
  receive(castle);
  click("ClickCastleOpen");
  EXPECT_EQ(sent<CP_UI_OPEN>().i32UINumber, 148);
  castle.i32CastleBattleType = 1;  // others fight
  receive(castle);
  EXPECT_FALSE(shows("Button_Castle"));
}
}  // namespace
