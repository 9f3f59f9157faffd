#include "ui/hud/Siege.h"

#include "core/Castles.h"
#include "core/Countdown.h"
#include "core/Guild.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Tween.h"
#include "engine/world/Camera.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/SiegeMessages.h"
#include "features/quests/QuestTapCon.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/hud/Menu.h"
#include "ui/services/DirectionArrows.h"
#include "ui/widgets/GuildMark.h"
#include "world/RoomHooks.h"
#include "world/characters/NpcKind.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

HUD_PANEL(SiegePanel, "", 75)

State<Siege_State> BaseScreenUI::Base_SiegeState = fresh;

namespace {
using S = Siege_State;
using Eff = CastleMsg_EffType;
using Img = CastleMsg_ImgType;

// What the server said last; times are its own.
struct Progress {
  uint32_t ends = 0, gates = 0, beasts = 0;  // per cent, a byte for each
};
struct Occupation {
  uint32_t ends = 0, lasts = 1;
  std::string guild, mark;
};
State<S> announced = fresh;
State<uint32_t> phaseEnds = fresh, freeForAll = fresh;
State<Progress> progress = fresh;
State<Occupation> occupation = fresh;

uint32_t now() { return GameMain::GetTImestampNowRealTime(); }
int percent(uint32_t packed, size_t which) { return int(packed >> (8 * which) & 0xFF); }
void redraw() {
  if (auto* panel = BaseScreenUI::panel<SiegePanel>()) panel->draw();
}
// In the castle it says what the time beside it runs to.
std::string phaseTitle() {
  const S phase = BaseScreenUI::Base_SiegeState;
  const bool here = castle::onCastleMap();
  if (here) return tr(phase >= S::Ing ? "UI.MAIN.SIEGE.ENDREMAINTIME" : "UI.MAIN.SIEGE.STARTREMAINTIME");
  if (phase == S::Ing) return tr("UI.SIEGESTATE.ING");
  return tr(phase == S::Ready ? "UI.SIEGESTATE.WAIT" : "UI.SIEGESTATE.EVE");
}

// --- announcements

enum After { Nothing, Tiles, Outside, AllFight, Ends, Draws, Taken };
struct News {
  S state;
  const char* text;
  bool byTeam = false;
  const char *attackers = "", *defenders = "";  // what they hear
  After after = Nothing;
  Img image = Img::None;
};
constexpr const char* breaks = "f_voice_yuwol_30_2";
constexpr News news[] = {
    {S::Eve, "UI.SIEGE.STATE.MSG.2"},
    {S::Ing, "UI.SIEGE.STATE.MSG.3", false, "f_voice_yuwol_27_1", "f_voice_yuwol_28_1"},
    {S::Msg, "UI.SIEGE.STATE.MSG.1"},
    {S::CastleGate_Broken_OutSide, "UI.SIEGE.STATE.MSG.4", true, breaks, breaks, Tiles},
    {S::CastleGate_Broken_InSide, "UI.SIEGE.STATE.MSG.5", true, breaks, breaks, Tiles},
    {S::Create_CastleTower, "UI.SIEGE.STATE.MSG.6", true, "f_voice_yuwol_31", "f_voice_yuwol_32", Outside},
    {S::CastleGate_SouthBroken, "UI.SIEGE.STATE.MSG.13", true, breaks, breaks, Tiles, Img::CastleGate_South},
    {S::CastleGate_NorthBroken, "UI.SIEGE.STATE.MSG.15", true, breaks, breaks, Tiles},
    {S::CastleGate_EastBroken, "UI.SIEGE.STATE.MSG.14", true, breaks, breaks, Tiles, Img::CastleGaate_Eest},
    {S::CastleGate_AllBroken, "", false, "", "", Tiles},
    {S::Castle_FreeForAll, "UI.SIEGE.FREE.FOR.ALL", false, "", "", AllFight},
    {S::Castle_FreeForAll_NoMsg, "", false, "", "", AllFight},
    {S::CastleTower_Broken, "UI.SIEGE.STATE.MSG.7", false, "", "", Ends},
    {S::CastleDefence_Win, "UI.SIEGE.STATE.MSG.8", false, "", "", Ends},
    {S::CastleDraw, "UI.SIEGE.STATE.MSG.10", false, "", "", Draws},
    {S::CastleStolen, "UI.SIEGE.STATE.MSG.11", false, "", "", Taken}};

void act(After what) {
  if (what == Tiles) FieldObjectManage::RefreshOccupiedBlocks();
  if (what == AllFight) freeForAll = 0;
  if (what != Outside && what != AllFight) return;
  NetworkProcess::Siege_BroadCast();
  NetworkProcess::CastleTeamCheck();
}

enum Verdict { Won, Lost, Drawn };
// The castle belongs to the winner now. Who fought beside a holder has won with him.
Verdict verdictFor(After how, const std::string& holder) {
  if (how == Draws) return Drawn;
  if (!player::isHere() || holder.empty()) return how == Taken ? Lost : Won;
  constexpr int defends = 2;
  return player::guild().MunpaName == holder || (how == Ends && player::siegeSide() == defends) ? Won : Lost;
}
void tellEnd(Verdict kind, const std::string& text) {
  UIManager::Confirm_CastleEndMsg(kind, text);
  if (auto* panel = BaseScreenUI::panel<SiegePanel>())
    panel->callLater("leave", 3,
                     [] { UIManager::Confirm_CastleMsg(tr("UI.SIEGE.ENDWARP.MSG.1"), true, Eff::None, Img::None); });
}

// There is one arrow: it leads to who carries this beast's blessing.
constexpr int nobody = -1;
void follow(int beast) {
  for (int one = 0; one < 4; ++one) GameMain::dic_SinmulBuff_OnOff[one] = one == beast;
  UIManager::ClearDirectionArrow();
}

void announcePhase() {
  if (std::exchange(announced, S(BaseScreenUI::Base_SiegeState)) != BaseScreenUI::Base_SiegeState)
    BaseScreenUI::SiegeMap_Msg(BaseScreenUI::Base_SiegeState, "");
}
}  // namespace

void BaseScreenUI::SiegeMap_Msg(Siege_State State, const std::string& strName) {
  const News* one = std::find_if(std::begin(news), std::end(news), [&](const News& one) { return one.state == State; });
  if (one == std::end(news)) return;
  const std::string text = *one->text ? tr(one->text, {{"<BANGPA_NAME>", strName}}) : "";
  if (one->after >= Ends && castle::onCastleMap()) return tellEnd(verdictFor(one->after, strName), text);

  const int team = player::siegeSide();
  const bool alwaysShown = one->after != AllFight && one->after != Taken;
  if (!text.empty())
    UIManager::Confirm_CastleMsg(text, alwaysShown,
                                 one->byTeam && team == 1   ? Eff::Win
                                 : one->byTeam && team == 2 ? Eff::Lose
                                                            : Eff::Draw,
                                 one->image);
  const bool forAll = one->attackers == one->defenders;
  if (const char* voice = forAll || team == 1 ? one->attackers : team == 2 ? one->defenders : ""; *voice)
    GameMain::SoundEffect(voice, false, false);
  act(one->after);
  redraw();
}

// --- what the world asks

bool ground::gatesAreShut() { return BaseScreenUI::Base_SiegeState == S::Eve; }

bool BaseScreenUI::siegeTimeShows() { return castle::onCastleMap() && secondsUntil(progress.ends) > 0; }

// --- what the server says

void BaseScreenUI::SiegeIcon_Setting(Siege_State phase, uint32_t seconds) {
  Base_SiegeState = phase;
  phaseEnds = now() + seconds;
  if (phase == S::Ing) freeForAll = phaseEnds;
  if (!castle::switchedOff() && (phase == S::Eve || phase == S::Ing)) announcePhase();
  if (phase == S::Eve && UIManager::CheckUIActive(enum_UICon::UICon_Siege))
    UIManager::dic_UICon.get(enum_UICon::UICon_Siege)->call("TabClick", {0, {}});
  redraw();
}
void BaseScreenUI::Receive_SiegeTab_ProgressInfo(const SP_CASTLE_LIVE& live) {
  progress = {live._i32RemainSec > 0 ? now() + uint32_t(live._i32RemainSec) : 0, live._ui32GateAndTowerHpPer,
              live._ui32SinmulHpPer};
  const std::string holders[] = {live._wcSinmulCharacterName_1, live._wcSinmulCharacterName_2,
                                 live._wcSinmulCharacterName_3, live._wcSinmulCharacterName_4};
  for (int i = 0; i < 4; ++i) {
    if (std::exchange(GameMain::dic_SinmulBuff[i].name, holders[i]) != holders[i]) SinmulHolderChanged(i);
  }
  redraw();
}
void BaseScreenUI::Castle_OccupyState(const SP_CASTLE_TIMER& timer) {
  constexpr uint32_t unknown = 0xFFFFFFFF;
  const uint32_t left = timer.ui32_EndTime == unknown ? 60 : timer.ui32_EndTime;
  occupation = {left == 0 ? 0 : now() + left - 1, std::max(timer.ui32_MaxEndTime, 1u), timer.strGuildName,
                fmt::format("MunpaMark_In_{:03}", castleMark(timer.i32Symbols)._i32SymbolIndex)};
  redraw();
}

// --- the carriers of the blessings

void BaseScreenUI::Castle_SinmulBuffPosSet(const SP_CASTLE_WORLDMAP_POS& where) {
  SinmulBuff_Char* holder = GameMain::dic_SinmulBuff.find(int(where.Unique));
  if (!holder) return;
  holder->PosX = int(where._poition & 0x3FF);
  holder->PosY = int(where._poition >> 10 & 0x3FF);
  holder->MapID = int(where._mapIndex);
  if (GameMain::dic_SinmulBuff_OnOff.get(int(where.Unique)))
    UIManager::SetFindPosArrow_Only_Transform({holder->PosX, holder->PosY}, true);
}
// Who follows the beast's blessing now follows the new one.
void BaseScreenUI::SinmulHolderChanged(int beast) {
  const std::string& name = GameMain::dic_SinmulBuff[beast].name;
  if (GameMain::dic_SinmulBuff_OnOff.get(beast) && (name.empty() || name == player::name())) follow(nobody);
  if (!name.empty()) NetworkMain::Request_CastleWorldMapInfo_Pos(beast);
  redraw();
}

// --- what is shown

void SiegePanel::onBuilt() {
  SiegeTarget.object().placement = {{0, 0}, {0, 0}, {0.5f, 0}, {}, {300, 44}};
  callEvery("draw", 0, 1, [this] { draw(); });
  callEvery("follow", 3, 3, [] {  // he moves on
    for (const auto& [beast, follows] : GameMain::dic_SinmulBuff_OnOff)
      if (follows) NetworkMain::Request_CastleWorldMapInfo_Pos(beast);
  });
}
void SiegePanel::OnMapEntered() {
  castle::layDownArms();
  if (std::ranges::any_of(GameMain::dic_SinmulBuff_OnOff, [](const auto& beast) { return beast.second; })) {
    follow(nobody);
    UIManager::DirectionArrowCheck();
  }
  if (!castle::onCastleMap()) {
    occupation = {};
    GameMain::signBoardCheck = false;
  }
  draw();
}
void SiegePanel::draw() {
  drawButton();
  drawProgress();
  drawOccupation();
}

void SiegePanel::drawButton() {
  const S phase = BaseScreenUI::Base_SiegeState;
  const bool goesOn = phase == S::Ready || phase == S::Eve || phase == S::Ing;
  Btn_CastleEscape.shown(castle::onCastleMap() && GameMain::iNowCastleIndex == 0);  // a battle has its own way out
  Btn_Siege.shown(goesOn && !castle::onCastleMap() && !castle::switchedOff());
  if (!Btn_Siege.shown()) return;
  const uint32_t left = phase == S::Ing ? 0 : secondsUntil(phaseEnds);
  Img_Siege.sprite(phase == S::Ready ? "Siege_SiegeWaiting"
                   : phase == S::Eve ? "Siege_SiegeAlmost"
                                     : "Siege_SiegeStart");
  Text_SiegePhase = phaseTitle();
  Text_Siege = left ? fmt::format("{:02}:{:02}:{:02}", left / 3600, left / 60 % 60, left % 60) : "";
  Text_Siege.shown(left > 0);
}

void SiegePanel::drawProgress() {
  const bool here = castle::onCastleMap();
  const bool was = questTanCon_Child_Castle0.shown();
  questTanCon_Child_Castle0.shown(here);
  if (here != was) questTapCon.object().placement.size = {}, CurCastleWar_State(tab_);
  if (!here) return;
  Text_SiegeTab = phaseTitle();
  const uint32_t left = secondsUntil(progress.ends);
  Text_SiegeTab_RemainTime = left ? UIManager::GetTimeStr_Remain_SiegeTab(left) : "-";

  Text_CastleGateName = tr("UI.SIEGE.LIVE.CASTLEGATE.MSG.3");
  Widget* const gates[] = {&Image_SouthCastleGate, &Image_EastCastleGate, &Image_NorthCastleGate};
  Widget* const bars[] = {&Slider_SouthCastleGateHp, &Slider_EastCastleGateHp, &Slider_NorthCastleGateHp};
  for (size_t i = 0; i < 3; ++i) {
    const int health = percent(progress.gates, i);
    gates[i]->color(health < 1 ? Color{0.5f, 0.5f, 0.5f, 1} : colors::white);
    bars[i]->fill(float(health) / 100);
  }

  Widget* const beasts[] = {&Slider_SinmulHp_1, &Slider_SinmulHp_2, &Slider_SinmulHp_3, &Slider_SinmulHp_4};
  Widget* const names[] = {&Text_SinmulBuff_Char_1, &Text_SinmulBuff_Char_2, &Text_SinmulBuff_Char_3,
                           &Text_SinmulBuff_Char_4};
  Widget* const marks[] = {&Image_SinmulBuff_Char_1, &Image_SinmulBuff_Char_2, &Image_SinmulBuff_Char_3,
                           &Image_SinmulBuff_Char_4};
  for (size_t i = 0; i < 4; ++i) {
    const int health = percent(progress.beasts, i);
    Widget& bar = *beasts[i];
    bar.fill(float(health) / 100);
    if (std::exchange(beasts_[i], health) != health && health != 100 && bar.shownInScene())  // it was hit
      tween(bar.object(), 1, 0, 0.33, [&bar](float light) {
        bar.color({1, light, light, 1});
      }).then([&bar] { bar.color(colors::white); });
    const SinmulBuff_Char* holder = GameMain::dic_SinmulBuff.find(int(i));
    *names[i] = holder ? holder->name : "";
    const bool held = !names[i]->text().empty();
    marks[i]->shown(held);
    Effect_SinmulKill[i].shown(held);
    Effect_Sinmul[i].shown(GameMain::dic_SinmulBuff_OnOff.get(int(i)));
  }
}

void SiegePanel::drawOccupation() {
  const uint32_t left = secondsUntil(occupation.ends), freeLeft = secondsUntil(freeForAll);
  OccupyCon.shown(left > 0);
  if (left > 0) {
    Text_CastleOccupy = occupation.guild;
    Image_MunpaMark.sprite(occupation.mark);
    image_SiegeTarget.sprite(occupation.mark);
    Text_SiegeTarget = occupation.guild + tr("UI.SIEGE.UI.9");
    Slider_CastleOccupy.fill(float(left) / float(occupation.lasts));
    Text_SiegeTimer = left;
  }
  const bool comes = freeLeft > 0 && castle::onCastleMap() && BaseScreenUI::Base_SiegeState == S::Ing;
  Go_Free_For_All_RemainCon.shown(comes);
  if (comes) Text_FreeForAll_RemainTime = UIManager::GetTimeStr_Remain_SiegeTab(freeLeft);
}

// Who occupies the castle stands over its signboard.
void SiegePanel::onLateFrame() {
  Clickable* board = nullptr;
  if (OccupyCon.shown())
    for (const auto& [unique, one] : FieldObjectManage::liveFieldDic)
      if (const auto* npc = dynamic_cast<const NpcKind*>(one.get()); npc && npc->special().signboard && one->isAlive())
        board = one.get();
  const Camera* camera = Camera::main();
  SiegeTarget.shown(board && camera);
  if (SiegeTarget.shown())
    SiegeTarget.object().placement.position =
        camera->toViewport(board->GetObjChildEffect(SKILL_EFFECT_POS::TOP).position()) * object().size() + Vec2{0, 30};
}

// --- what the player does

void SiegePanel::CastleOpen(int iType) {
  const std::string& on = TextDataHolder::GetTextData_Define().text("CastleOnOff");
  if (!on.empty() && on != "0") return BaseScreenUI::UIOpen(enum_UICon{iType});
  NetworkMain::Castle_Tax_UI();
}

void SiegePanel::OnClickCastle_Escape() {
  static constexpr auto lies = [] {
    const bool dead = player::isDead();
    if (dead) toast(tr("UI.SIEGE.WARP.ERROR.MSG.1"));
    return dead;
  };
  if (lies()) return;
  ask(*this, tr("UI.SIEGE.WARP.MSG.1"), [] {
    constexpr int leave = 21;
    if (!lies())
      request(UILock::CP_CastleProcess,
              CP_CastleProcess{._i32Type = leave, ._i32CastleIndex = GameMain::curCastleIndex});
  });
}

void SiegePanel::CurCastleWar_State(int iType) {
  if (iType < 1 || iType > 3) return;
  tab_ = iType;
  const bool siege = questTanCon_Child_Castle0.shown(), near = tab_ == 3;
  Castle_GateTab.shown(tab_ == 1);
  Castle_SinmulTab.shown(tab_ == 2);
  Widget* const names[] = {&Text_CastleGateTab, &Text_CastleSinmulTab, &Text_CastleReserchTab};
  for (int i = 0; i < 3; ++i)
    UIManager::SetTextColor(i + 1 == tab_ ? enum_TextColor::Yellow : enum_TextColor::Gray, *names[i]);
  questTapCon.shown(!siege || near);
  questTapCon.object().setOffsets({0, 0}, {0, siege ? -122.0f : 0.0f});  // below the siege's own tabs
  if (siege && near) QuestTapCon::Click_QuestPartyCon(2, false, false);
}

void SiegePanel::OnClickFindPath(int beast) {
  const SinmulBuff_Char* holder = GameMain::dic_SinmulBuff.find(beast);
  if (!holder || holder->name.empty() || holder->name == player::name()) return;
  const bool follows = !GameMain::dic_SinmulBuff_OnOff.get(beast);
  follow(follows ? beast : nobody);
  if (follows) NetworkMain::Request_CastleWorldMapInfo_Pos(beast);
  draw();
}

void SiegePanel::OnClickFree_For_All_Expain() {
  if (Obj_Free_For_All_Expain.shown()) return;
  Obj_Free_For_All_Expain.show();
  callLater("explained", 4, [this] { Obj_Free_For_All_Expain.hide(); });
}
