#include "core/FieldHooks.h"
#include "core/GameOption.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/TextUnits.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "net/packets/Guild.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/UIManager.h"
#include "ui/services/CanvasManager.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/render/PostProcessManage.h"

using NetworkMain::ApartDetail;

namespace {
const net::Handler onMe(&NetworkProcess::ReceiveMyAppear), onPlayer(&NetworkProcess::ReceiveAppear),
    onNpc(&NetworkProcess::ReceiveNPCAppear), onChange(&NetworkProcess::ReceiveNPCChange),
    onSelfDefence(&NetworkProcess::ReceiveSelfDefenceAppear), onUpdate(&NetworkProcess::ReceiveUpdateAppear),
    onGuild(&NetworkProcess::ReceiveMunpaAppear), onMark(&NetworkProcess::ReceiveMunpaSymbolAppear);

// Somebody may come again while he still fades out: he is taken over, or goes at once when the number is now another
// kind's. A live one is refused.
template <class T>
T* whoFadesAs(FieldId unique, const char* kind, bool& taken) {
  auto* who = FieldObjectManage::as<Character>(unique);
  taken = FieldObjectManage::find(unique) && !(who && who->IsFading() && !who->isMine());
  if (taken || !who) return nullptr;
  T* const same = dynamic_cast<T*>(who);
  if (same)
    Log::warning("Fading {} re-appeared (not a problem) : {}", kind, unique);
  else
    FieldObjectManage::RemoveFieldObject(unique);
  return same;
}

const InnerMapInfo* innerMap(Cell tile) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map ? map->innerMap(map->innerMapNumber(tile.x, tile.y)) : nullptr;
}

State<bool> warned = freshPerRun;  // not to play for too long

// A player may enter on horseback, where his tablet is good enough for the map.
void rideIn(PC& me, const InnerMapInfo* map) {
  const auto* tablet = TextDataHolder::GetTextData_MapaeInfo().find(TextData_MapaeInfo::ridden());
  if (tablet && map) me.SetRide(tablet->iMapae_Rank >= int(map->Rideable) ? 1 : 0, 0);
}
}  // namespace

bool NetworkProcess::CheckFieldUnique(FieldId unique) {
  if (FieldObjectManage::find(unique)) return true;
  Log::error("Not found field unique :{}", unique);
  return false;
}
bool NetworkProcess::CheckMyUnique(FieldId unique) { return FieldObjectManage::isMe(unique); }
Cell NetworkProcess::tileOf(uint32_t position) {
  return {int(NetworkMain::UncombineX(position)), int(NetworkMain::UncombineY(position))};
}
bool NetworkProcess::CheckTile(FieldId unique, Cell tile) {
  const MapObject* map = MapObject::now();
  if (!map || map->plan().holds(tile.x, tile.y)) return true;
  Log::error("{} would stand outside the map: {} {}", unique, tile.x, tile.y);
  return false;
}

// --- the player enters the map

void NetworkProcess::ReceiveMyAppear(const SP_MyAppear& message) {
  PC* const me = FieldObjectManage::GetMyPC();
  if (!me) return Log::error("Error SetMyAppear");
  const Cell tile = tileOf(message._position);
  const InnerMapInfo* const map = innerMap(tile);
  world::stopCameraAct();
  PlayerControl::Lock(false, "unLock from MyAppear");
  PlayerControl::bujeogLock = PlayerControl::sinsuLock = false;
  me->object().show();
  PlayerControl::SetMyPC();
  PlayData::ExConvictCnt = message.exConvictCnt;
  GameMain::MyPosition = message._position;
  if (const MapInfo* record = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex))
    GameMain::MyMapNum = record->innerMapNumber(tile.x, tile.y);
  GameMain::WorldTeam = message._worldTeam;
  me->SetWorldTeam(message._worldTeam);

  FieldObjectManage::RemoveAllFieldObject();
  PlayerControl::Init();
  PlayerControl::ClearAllAction();
  PostProcessManage::SetDie(false);
  if (!me->isAlive()) me->TakeBodyAgain();
  me->Init(tile, me->unique, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
  me->SetPlayer(true);
  me->DoFadeIn();
  me->PetMoveMyAround(true);
  me->ForceDirection(4);
  PlayerControl::RequestedTile = me->finaltilexy;
  UIManager::AllUIClose(true);
  UIManager::UIClose(enum_UICon::UICon_Boss_Hp);  // it gives way to no window
  me->SetMunpaMark();
  me->SetPartyMark();
  me->ShowSinsuAppear();
  FieldObjectManage::RefreshOccupiedBlocks();
  me->HandleAniLayers();
  me->SetNameColor();
  me->Castle_TeamCheck();
  me->SetWorldBangPa_RankTitle();
  me->SetHp(), me->SetMp();
  if (message._i32Detail3 != 0) rideIn(*me, map);
  CanvasManager::CanvasIn(me->unique);

  FieldObjectManage::entered.tell(*me);  // the main screen, the camera, the minimap, automatic hunting
  FieldObjectManage::came.tell(*me);
  AutoPlay::comeToMap();
  if (std::exchange(warned, true)) return;
  constexpr int systemLine = 7;
  const std::string warning = tr("SYSTEM.PLAY_WANNING.MSG");
  for (const std::string_view line : split(warning, "\n")) hud::systemChat(std::string(line), systemLine);
}

// --- other players

void NetworkProcess::ReceiveAppear(const SP_Appear& message) {
  const FieldId unique = message.dwFieldUnique;
  const uint32_t detail = message._detail;
  const Cell tile = tileOf(message._position);
  const auto state = DeadOrAlive(ApartDetail(detail, detailApart::deadOrAlive));
  for (const char* line : {"SM_APPEAR", "My_BitCompu SM_APPEAR"})
    Log::log("{} (type:{}) : {} ( {},{} , {}) direction : {}[team:{}", line,
             ApartDetail(detail, detailApart::appearType), unique, state == DeadOrAlive::DEAD ? "DEAD" : "ALIVE",
             tile.x, tile.y, ApartDetail(detail, detailApart::dir), detail & 0xF0000);
  bool taken = false;
  PC* known = whoFadesAs<PC>(unique, "PC", taken);
  if (taken) return Log::error("Exist PC Unique :{}", unique);
  if (!CheckTile(unique, tile)) return;
  PC& who = known ? *known : FieldObjectManage::makePC();
  const PC_Info_New& info = message._PC_Info;
  who.InitLiveData();
  who.unique = unique;
  who.transformInfo.iSkinID = 0;  // he may have left in another body
  who.pcInfo = nullptr;           // in this one he comes: nobody sees him change
  who.PetRemove();                // nor is a beast still there that he hides now
  FieldObjectManage::add(who);

  // What fails costs that step alone: a player without his guild's mark is better than none.
  const auto step = [](const char* name, auto what) { guarded(fmt::format("SetPCInfo - {} - Error ", name), what); };
  step("SetPCInfoFrom_", [&] { who.SetPCInfo(info, unique); });
  who.SetKWANGSALIcon(info._bVillain);
  who.castleTeamUnique = GameMain::GetTImestampNowRealTime() + info._uCastleWarpDelayTime;
  who.SetCharacteInfo(JOB_TYPE(GameMain::BitSplitter_Right(info.dwDetail, 5, 4)), GENDER_TYPE(info.dwDetail & 1));
  who.Init(tile, unique, CharacterType::PC, state, 0, false);
  who.ForceDirection(int(ApartDetail(detail, detailApart::dir)));
  who.SetPlayer(false);
  who.isOurSide = ApartDetail(detail, detailApart::ourside) == 1;
  who.isCastleOutSide = ApartDetail(detail, detailApart::CastleOutSide) == 1;
  who.SetNameColor();  // in a siege it tells his side
  const int way = int(ApartDetail(detail, detailApart::appearType));
  if (state == DeadOrAlive::ALIVE)
    step("AddOccupiedBlocks",
         [&] { FieldObjectManage::_OccupiedManage.AddOccupiedBlocks(unique, tile, way, who.tileSize); });
  const auto note = [&](const char* when, float speed) {
    Log::log("{} : AtkSpeed / {} / detail / {}  / objName /{}  PcName / {}", when, speed, detail, who.object().name,
             who.userName);
  };
  note("pcClassBefore", float(message._AttakSpeed));
  who.setAtkSpeed(GameMain::GetAdjustedAtkSpeed(float(message._AttakSpeed)));
  note("pcClassAfter", who.AtkSpeed());
  who.horseSkinIndex = int(info.dwDetail3 & 0xFFFF);
  who.setCurMovementType(MovementType(GameMain::BitSplitter_Right(info.dwDetail2, 16, 2)));
  step("SetPlayerController", [&] { who.SetPlayerController(); });
  step("SetMunpaMark", [&] { who.SetMunpaMark(); });
  step("SetPartyMark", [&] { who.SetPartyMark(); });
  step("Sinsu_Occupy_Icon", [&] { who.Sinsu_Occupy_Icon(0, false); });
  step("SetWorldBangPa_RankTitle", [&] { who.SetWorldBangPa_RankTitle(); });
  step("CanvasIn", [&] { CanvasManager::CanvasIn(unique); });
  step("Appear_Summon", [&] { who.ShowSinsuAppear(); });

  who._fMoveSpeedPer = float(message._detail3 & 0xFFFF);
  who.isFlagOn = info.dwDetail4 != 0;
  if (info._iDetail5 != 0) step("SetRide", [&] { who.SetRide(info._iDetail5, who.horseSkinIndex); });
  who.Castle_TeamCheck();
  if (way == 1 || way == 3 || way == 7) step("DoFadeIn", [&] { who.DoFadeIn(); });
  FieldObjectManage::came.tell(who);
  step("iLifeActionType", [&] { PlayerControl::Unit_LifeActionAnimChange(who, int(message._detail2 & 15)); });
}

// --- people and monsters

void NetworkProcess::ReceiveNPCAppear(const SP_NPCAppear& message) {
  const FieldId unique = message.dwFieldUnique;
  const uint32_t detail = message._detail;
  bool taken = false;
  NPC* known = whoFadesAs<NPC>(unique, "NPC", taken);
  if (taken) return Log::error("NPC Unique is already exist!!!! : {}, {}", message._NpcIndex, unique);
  const Cell tile = tileOf(message._position);
  if (!CheckTile(unique, tile)) return;
  auto info = GameMain::npcManage.GetNpcInfo(message._NpcIndex);
  if (!info) return Log::error("Unknown NPC index : {}", message._NpcIndex);
  NPC& npc = known ? *known : FieldObjectManage::makeNPC();
  const auto state = DeadOrAlive(ApartDetail(detail, detailApart::deadOrAlive));
  npc.unique = unique;
  FieldObjectManage::add(npc);
  npc.NPCInfoSet(std::move(info));
  if (state == DeadOrAlive::DEAD && npc.special().vanishes) return FieldObjectManage::RemoveFieldObject(unique);
  npc.Init(tile, unique, CharacterType::NPC, state, ApartDetail(detail, detailApart::disappearTime), false);
  npc.ForceDirection(int(ApartDetail(detail, detailApart::dir)));
  npc.ownerUnique = message._uOwner;
  npc.atkFirst = ApartDetail(detail, detailApart::atkFirst) == 1;
  npc.isOurSide = ApartDetail(detail, detailApart::ourside) == 1;
  npc.isCastleOutSide = ApartDetail(detail, detailApart::CastleOutSide) == 1;
  npc.setAtkSpeed(GameMain::GetAdjustedAtkSpeed(float(message._AttackSpeed)));
  if (npc.isOurSide) Log::log("우리편 : {} / {}", npc.row() ? npc.row()->strNPC_Name : "", unique);
  if (state != DeadOrAlive::DEAD) FieldObjectManage::_OccupiedManage.AddOccupiedBlocks(unique, tile, 0, npc.tileSize);
  npc.showNames();
  npc.SetNPCHp(int(message._uHPPer), 0);
  npc.ResetHPProcess();
  if (state == DeadOrAlive::DEAD)
    npc.plate->GridLayoutGroup.hide();
  else if (npc.row() && npc.row()->CheckType_ShowNPC_HPAnyWay())
    npc.plate->HpMpContainer.show();
  constexpr uint32_t withEffect = 4;
  if (ApartDetail(detail, detailApart::appearType) == withEffect || npc.Index() == 1) npc.AppearEff();
  if (npc.special().signboard) npc.CastleSignBoardEff();
  npc.SetNpcQuestUI_New();
  npc.OldRotate = npc._ModelSocket->object().rotation();
  CanvasManager::CanvasIn(unique);
  FieldObjectManage::came.tell(npc);
}

void NetworkProcess::ReceiveNPCChange(const SP_NPC_CHANGE& message) {
  auto info = GameMain::npcManage.GetNpcInfo(message._NpcIndex);
  if (!info) return Log::error("ChangeNpc Error - npcInfo is null / index : {}", message._NpcIndex);
  NPC* npc = FieldObjectManage::as<NPC>(message.dwFieldUnique);
  if (!npc)
    return Log::error("ChangeNpc Error - liveFieldDic is Not Contain Unique / unique : {}", message.dwFieldUnique);
  const bool inTheWay = npc->isAlive() && !npc->IsFading();
  OccupiedManage& tiles = FieldObjectManage::_OccupiedManage;
  if (inTheWay) tiles.RemoveOccupiedBlocks(npc->unique, npc->finaltilexy, npc->tileSize);
  npc->NPCInfoSet(std::move(info));
  if (inTheWay) tiles.AddOccupiedBlocks(npc->unique, npc->finaltilexy, 0, npc->tileSize);  // it may be larger now
  npc->SetLook();
  npc->_ModelSocket->SetRun(npc->IsMoving());
  if (npc->deadOrAlive == DeadOrAlive::DEAD) npc->AlreadyDead(0);
  npc->showNames();
  npc->SetNpcQuestUI_New();
  if (PlayerControl::targetclickable == npc) npc->ShowOutLine();
  npc->AppearEff();
  FieldObjectManage::changed.tell(*npc);
}

void NetworkProcess::ReceiveSelfDefenceAppear(const SP_Self_Defence_Appear& message) {
  const FieldId unique = message._uin32FieldUnique;
  const uint32_t remain = message._uin32ResetSecond / 1000;
  PC* who = FieldObjectManage::as<PC>(unique);
  if (who) {
    FieldObjectManage::dic_SelfDefense[unique] = float(Clock::realTime()) + float(remain);
    who->SetSelfDefenseICon();
  } else if (FieldObjectManage::find(unique)) {
    Log::error("PC IS Null");
  }
  Log::log(
      "SP_Self_Defence_Appear : NickName : {} / _uin32FieldUnique : {} / _uin32ResetSecond : {} /  remainSecond : {}",
      who ? who->userName : "", unique, message._uin32ResetSecond, remain);
}
// He has joined a guild or left it, or it has another mark.
void NetworkProcess::ReceiveMunpaAppear(const SP_Munpa_Appear& guild) {
  PC* who = FieldObjectManage::as<PC>(guild.uUnique);
  if (!who) return Log::error("Error PC Unique :{}", guild.uUnique);
  who->setGuild(guild._Munpa_Info);
  if (who->isMine()) FieldObjectManage::PCMunpaIconUpdate();  // those of his guild are his friends
}
void NetworkProcess::ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR& news) {
  PC* who = FieldObjectManage::as<PC>(news._dwFieldUnique);
  if (!who || who->munpaInfo.MunpaUnique == 0) return;
  who->munpaInfo.MunpaSymbolInfo = news._stSymbolInfo;
  who->SetMunpaMark();
}
void NetworkProcess::ReceiveUpdateAppear(const SP_UPDATE_APPEAR&) {}  // says nothing that is shown

void FieldObjectManage::showSummons(PC& owner, int beast) {
  const int skin = owner.isMine() ? GameMain::_iSinsu_SkinIndex : 0;
  const auto* row =
      beast != 0 ? TextDataHolder::GetTextData_SinSuInfo().GetTextdata(skin != 0 ? skin : beast, 0) : nullptr;
  const size_t models = row ? row->strSinSu_Model.size() : 0;
  for (int slot = 0; slot < 3; ++slot)
    if (size_t(slot) < models)
      owner.SetSummonSinSu_New(beast, skin, slot, SinsuType::ShowType);
    else
      owner.SetSummonSinSu_New(0, 0, slot, SinsuType::ShowType);
}
