#include "core/GameOption.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using net::Handler;
const Handler onMove(&NetworkProcess::ReceiveMove), onNpcMove(&NetworkProcess::ReceiveNPCMove),
    onRide(&NetworkProcess::ReceiveRide), onFlagAppear(&NetworkProcess::ReceiveHorseFlagAppear);
const net::Reply onMyRide(&NetworkProcess::ReceiveMyRide), onFlag(&NetworkProcess::ReceiveHorseFlagAvailable);

enum class Way { Walk, Pushed, Dash, Unknown };

// What the server says of the player's own walk only confirms it: it runs already.
void moveMe(PC& me, Cell tile, Way way) {
  PlayerControl::lastMoveT = float(Clock::realTime());
  PlayerControl::networkLock = false;
  me.SetServerPosition(tile);
  FieldObjectManage::FOVProcess();
  if (way != Way::Walk) PlayerControl::RequestedTile = tile;
  if (way == Way::Dash) me.SkillMove(tile);
  if (way == Way::Pushed) me.PushMove(tile);
  FieldObjectManage::Reserch_DistanceCheck();
  if (!PlayerControl::targetclickable) PlayerControl::LifeActionCancel();
  PlayerControl::myTileChanged.tell(tile);
}

void moveOther(Character& who, Cell tile, Cell goal, Way way) {
  const PC* me = FieldObjectManage::GetMyPC();
  const auto inSight = [&] {
    return !me ||
           FieldObjectManage::CheckIsometricFOV(GameMain::gameOption.fieldOfViewX, me->finaltilexy, who.finaltilexy);
  };
  OccupiedManage& tiles = FieldObjectManage::_OccupiedManage;
  if (inSight())
    tiles.RemoveOccupiedBlocks(who.unique, who.finaltilexy, who.tileSize);
  else
    Log::error("Out of FOV moved :{}", who.unique);
  const FieldId unique = who.unique;
  if (auto* player = dynamic_cast<PC*>(&who); player && player->bLifeAction)
    PlayerControl::Unit_LifeActionAnimChange(*player, 100);
  if (way == Way::Dash)
    who.SkillMove(tile);
  else if (way == Way::Pushed)
    who.PushMove(tile);
  else
    who.Move(tile, goal, true);
  if (!inSight()) return FieldObjectManage::RemoveFieldObject(unique);
  tiles.AddOccupiedBlocks(unique, who.finaltilexy, 0, who.tileSize);
  FieldObjectManage::Reserch_DistanceCheck();
}

void move(FieldId unique, Cell tile, Cell goal, Way way) {
  auto* who = FieldObjectManage::as<Character>(unique);
  if (!who) return Log::error("Unknown move character:{}", unique);
  if (who->IsCanMove() != 0) return Log::error("Character Can Not Move:{} / {}", unique, who->IsCanMove());
  if (who->deadOrAlive == DeadOrAlive::DEAD) return Log::error("Dead NPC or PC moved:{}", unique);
  if (!NetworkProcess::CheckTile(unique, tile)) return;
  if (way == Way::Walk && !who->isMine() && who->finaltilexy == tile) return;  // told twice
  if (PC* me = who->isMine() ? dynamic_cast<PC*>(who) : nullptr)
    moveMe(*me, tile, way);
  else
    moveOther(*who, tile, goal, way);
}

void setPace(NPC& npc, uint32_t pace) {
  const auto* row = npc.row();
  if (!row || !npc.npcInfo) return;
  const int speed = pace == 1 || pace == 2 ? row->iNPC_FastMoveSpeed : row->iNPC_MoveSpeed;
  if (speed <= 0) return;
  const float timing = npc.npcInfo->Move_Timing, live = 100 / float(speed), fastest = pace == 2 ? 3 * timing : 1;
  npc.liveSpeed = live * fastest;
  npc.liveMoveAniSpeed = live * (pace == 1 ? timing : fastest);
}
}  // namespace

void NetworkProcess::SendMove(Cell dest, Cell goal) {
  PlayerControl::RequestedTile = dest;
  Log::log("CM_MOVE : {} , {}", dest.x, dest.y);
  if (PC* me = FieldObjectManage::myPC.get()) me->count(&Character::Counts::askedMoves, 1);
  NetworkMain::SendPacket(CP_Move{._position = NetworkMain::CombineXY(dest.x, dest.y),
                                  ._TargetPoition = NetworkMain::CombineXY(goal.x, goal.y)});
  if (auto* npc = dynamic_cast<NPC*>(std::exchange(PlayerControl::ClickNpc, nullptr).get())) npc->OldLookAt();
}

void NetworkProcess::ReceiveMove(const SP_Move& message) {
  const Cell tile = tileOf(message._poition);
  const FieldId unique = message.dwFieldUnique;
  if (const int result = message._result & 0xFF) return FieldObjectManage::MoveFailPC(unique, tile, result);
  const int type = message._i32Type;
  const Way way = type == 0 ? Way::Walk : type <= 2 ? Way::Pushed : type <= 4 ? Way::Dash : Way::Unknown;
  if (type < 0 || way == Way::Unknown) return Log::error("Unknown Type : {}", type);
  const PC* const walker = way == Way::Walk ? FieldObjectManage::as<PC>(unique) : nullptr;
  if (walker && !walker->isMine() && GameMain::gameOption.b_MoveTest_Log_On_Chat) {
    constexpr int systemLine = 7;
    hud::systemChat(fmt::format("{} 이동요청옴 : {} / {} / {}", walker->userName, walker->finaltilexy.x,
                                walker->finaltilexy.y, GameMain::GetTImestampNowRealTime()),
                    systemLine);
  }
  move(unique, tile, tileOf(message._TargetPoition), way);
  if (auto* who = FieldObjectManage::as<Character>(unique); who && way == Way::Walk)
    who->count(&Character::Counts::toldMoves, 1);
}
void NetworkProcess::ReceiveNPCMove(const SP_NPCMove& message) {
  const int type = message._i32Type;
  const Way way = type == 0 ? Way::Walk : type == 1 ? Way::Pushed : type == 3 || type == 4 ? Way::Dash : Way::Unknown;
  if (way == Way::Unknown) return Log::error("Unknown Type : {}", type);
  if (NPC* npc = way == Way::Walk ? FieldObjectManage::as<NPC>(message.dwFieldUnique) : nullptr)
    setPace(*npc, message._NpcState & 3);
  const Cell tile = tileOf(message._position);
  move(message.dwFieldUnique, tile, tile, way);
}

void NetworkProcess::moveTypeChange(FieldId unique, int type, int skill, int skillLevel) {
  auto* who = FieldObjectManage::as<Character>(unique);
  if (!who) return;
  who->setCurMovementType(type == -1 ? MovementType::Walking : MovementType(type));
  if (PC* pc = dynamic_cast<PC*>(who)) pc->moveSkillIndex = skill, pc->moveSkillLevel = skillLevel;
}
void NetworkProcess::SendMoveTypeChange(int type) { request(UILock::HorseRide, CP_Ride{.iType = type}); }

// --- riding

void NetworkProcess::SendRide(int type) {
  Log::log("CM_RIDE {}", type);
  request(UILock::HorseRide, CP_Ride{.iType = type});
}

void NetworkProcess::ReceiveMyRide(const SP_MyRide& ride) {
  PC* me = FieldObjectManage::GetMyPC();
  if (ride.iResult != 0) TextDataHolder::GetTextData_ErrorMsg().UseMsg(ride.iResult);
  if (ride.iResult != 0 || !me) return;
  if (ride.iType != 0 || me->IsHorse()) {
    hud::ClickAuto(false);
    PlayerControl::SetActButton(false);
    Ridef(me->unique, ride.iType, 0, TextData_MapaeInfo::ridden(), me->isFlagOn);
  }
  const auto* tablet = TextDataHolder::GetTextData_MapaeInfo().find(TextData_MapaeInfo::ridden());
  const int usual = tablet ? tablet->iRide_CoolTime : 0;
  const float rest = float(ride.iCoolTime >= 1 ? ride.iCoolTime : usual) / 1000;
  if (rest > 0) PlayData::_RideButtonCool = float(Clock::realTime()) + rest;
}
void NetworkProcess::ReceiveRide(const SP_Ride& ride) {
  Ridef(ride.uFieldUnique, ride.iIndex, ride.iSkinIndex, ride.i32HorseIndex, ride.i32HorseFlag == 1);
}
void NetworkProcess::Ridef(FieldId unique, int type, int horseSkinIndex, int ridedHorseIndex, bool horseFlag) {
  auto* who = FieldObjectManage::as<Character>(unique);
  if (!who) return;
  if (PC* pc = dynamic_cast<PC*>(who)) pc->isFlagOn = horseFlag, pc->horseSkinIndex = horseSkinIndex;
  who->SetHorse(type, horseSkinIndex, ridedHorseIndex, horseSkinIndex);
}

void NetworkMain::SendHorseFlagAvailable(int type) { request(UILock::None, CP_HORSE_FLAG{._i32Type = type}); }
void NetworkProcess::ReceiveHorseFlagAvailable(const SP_HORSE_FLAG& flag) {
  if (flag._i32Result != 0) TextDataHolder::GetTextData_ErrorMsg().UseMsg(flag._i32Result);
  PC* me = FieldObjectManage::GetMyPC();
  if (flag._i32Result != 0 || !me) return;
  me->isFlagOn = flag._i32Type == 1;
  me->FlagAppear();
  FieldObjectManage::changed.tell(*me);
}
void NetworkProcess::ReceiveHorseFlagAppear(const SP_HORSE_FLAG_APPEAR& flag) {
  PC* who = FieldObjectManage::as<PC>(flag._dwFieldUnique);
  if (!who) return;
  who->isFlagOn = flag._i32Type == 1;
  who->FlagAppear();
}
