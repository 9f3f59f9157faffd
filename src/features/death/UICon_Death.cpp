#include "features/death/UICon_Death.h"

#include "core/Growth.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Portraits.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/castle/CastleNotices.h"
#include "features/death/Losses.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Hooks.h"
#include "ui/hud/Shortcuts.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "world/RoomHooks.h"
#include "world/characters/NpcKind.h"
#include "world/characters/Persona.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Death, UICon_Death, Full, UIMiddle, 0)

State<DeathReport> NetworkProcess::Temp_DeadInfo = fresh;

namespace {
using K = enum_UICon;

std::string nameOf(FieldId killer) {
  if (FieldObjectManage::isMe(killer)) return "UnknownPower";
  if (const auto* somebody = FieldObjectManage::as<Persona>(killer)) return somebody->userName;
  const NpcKind* const beast = FieldObjectManage::as<NpcKind>(killer);
  if (!beast) return {};
  return beast->row() ? beast->row()->strNPC_Name : "Unkown";
}

// In a siege those who attack choose where they come back.
bool choosesPlace() {
  constexpr int attacks = 1;
  return castle::onCastleMap() && player::siegeSide() == attacks && UIManager::isDefined(K::UICon_Siege);
}

bool mayRiseHere() {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* const part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  return part && part->_b_CanResurrect_On_Tile;
}

// It is taken over now: who killed him may be gone when he has fallen.
void ReceiveDeadInfos(const SP_DeadInfos& dead) {
  Log::log("SP_DeadInfos : Unique : {} / {} / {}", dead.uKillUnique.value, dead.iLossExpType, dead.iLossExp);
  DeathReport& report = NetworkProcess::Temp_DeadInfo;
  report = {.killer = nameOf(dead.uKillUnique),
            .strKillMsg = dead.strKillMsg,
            .iLossExp = dead.iLossExp,
            .uDeadTime = dead.uDeadTime,
            .iPkPoint = dead.iPkPoint,
            .iLossPkPoint = dead.iLossPkPoint};
  for (const RestoreItem& one : dead.restoreItem) {
    if (one.ItemInfo.iIndex)
      Log::log("SP_DeadInfos LoseItem  index : {} / {}", one.ItemInfo.iIndex, one.ItemInfo.i64unique);
    if (TextDataHolder::GetTextData_ItemInfo().find(one.ItemInfo.iIndex))
      report.lost.push_back(ItemLiveData_New::from(one.ItemInfo));
  }
  GameMain::str_AwakeRemainTime::fRealTimeStamp_AwakeCool = 0;
  const auto* const killer = FieldObjectManage::as<Persona>(dead.uKillUnique);
  if (killer && killer->munpaInfo.MunpaUnique) {
    report.guild = killer->munpaInfo.MunpaName;
    report.guildMark = killer->munpaInfo.MunpaSymbolInfo._i32SymbolIndex;
  }
  const Cell here = PlayerControl::RequestedTile;
  if (killer && !FieldObjectManage::isMe(dead.uKillUnique) && GameMain::MapType_ActionLimit() &&
      !GameMain::PVPTileCheck(here.x, here.y))
    BadgeManager_New::Update_PVPRecord(false, dead.uDeadTime);
}
const net::Handler onDead(ReceiveDeadInfos);
const net::Reply onRisen(+[](const SP_Resurrection&) {});  // his appearance follows
}  // namespace

static void rise(int type) {
  NetworkMain::Resurrection(type);
  UIManager::UIClose(K::UICon_Item_Detail);  // of what he has lost
}
void NetworkMain::Resurrection(int type) {
  Log::log("CM_RESURRECTION : {}", type);
  request(UILock::Resurrection, CP_Resurrection{.iType = type});
}
void ui::resurrect() { NetworkMain::Resurrection(NetworkMain::AtHome); }

void world::openDeathScreen() {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const bool party = map && map->MapType == enum_MapType::PartyDungeon;
  const K screen = party && UIManager::isDefined(K::UICon_Death_PartyDungeon) ? K::UICon_Death_PartyDungeon
                                                                              : K::UICon_Death;
  UIManager::UIOpen(screen, [](K opened) {
    if (player::isAlive()) UIManager::UIClose(opened);  // he has come to another map in that very moment
  });
}

void UICon_Death::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { showPrice(Text_TileCost, priceHere, GameMain::rubies); });
}
void UICon_Death::fill() {
  cancelOlderQuestions();
  const DeathReport& report = NetworkProcess::Temp_DeadInfo;
  Text_Name = report.killer.empty() ? "" : replaced(tr("UI.PVP.Die_FormWho"), "#", report.killer);
  Text_Message = report.strKillMsg;
  Text_Resurrection = choosesPlace() ? "부활 지점 설정" : "부활하기";
  showPrice(Text_TileCost, priceHere, GameMain::rubies);

  if (report.iLossExp == 0)
    Text_LevelDown = tr("UI.NOT.LOSS");
  else if (const double part = partOfLevel(report.iLossExp); part != 0)
    Text_LevelDown = fmt::format("경험치 손실 {}% ({})", withDecimals(part * 100, 2), report.iLossExp);
  else
    Text_LevelDown = fmt::format("경험치 손실 {}", report.iLossExp);

  for (size_t i = 0; i < Arr_listItem_Item_s.size(); ++i) {
    ListItem_Item_S& cell = Arr_listItem_Item_s[i];
    cell.object().setActive(i < report.lost.size());
    if (i < report.lost.size()) cell.SetItem(&report.lost[i], enum_ItemIcon_Type::Basic);
  }
  LostItemListCon.shown(!report.lost.empty());
  if (report.iLossExp != 0 || !report.lost.empty()) {
    GameMain::restore = true;
    BaseScreenUI::SetRestoreBtn();
  }
  constexpr double stillFights = 1;  // his thumbs do, where one button costs rubies
  Taps::comesUp(object(), stillFights);
  UIManager::GetSpine("NPC_Reaper", _NpcSpineCon.object(), 0, false, {});
  GameMain::BGMProcess("BGM_Vovadu_Dead", false);
}
void UICon_Death::OpenSound() { Play_Sound("Sound_UI_Dead"); }
// Whoever was spoken to as he fell hears the rest when he stands again: a talk would lie over his way back.
static void showTalks(bool shown) {
  const size_t talks = size_t(enum_SortingLayer::UITalk);
  if (UIManager::UIParent.size() <= talks || !UIManager::UIParent[talks]) return;
  Control& layer = UIManager::UIParent[talks]->need<Control>();
  layer.groupAlpha = shown ? 1 : 0;
  layer.groupTouchable = shown;
}
void UICon_Death::onEnabled() { showTalks(false); }
void UICon_Death::onDisabled() {
  showTalks(true);
  if (auto* talk = shown<NpcTalkUIContainer>()) talk->takeBars();
  GameMain::playMapMusic();
}
void UICon_Death::onFrame() {  // he who fetches the dead hovers
  const float high = 12 + 12 * std::sin(float(std::fmod(Clock::gameTime() * 1.8, double(fullTurn))));
  UIManager::breathe(_NpcSpineCon.object(), high, false);
}

void UICon_Death::ClickResurrection() {
  if (!choosesPlace()) return rise(NetworkMain::AtHome);
  constexpr int places = 2;
  UIManager::UIOpen(K::UICon_Siege, [](K) {
    if (const Ref<UICon> siege = UIManager::dic_UICon.get(K::UICon_Siege)) siege->call("TabClick", {places, {}});
  });
}
void UICon_Death::ClickResurrection_On_Currunt_Tile() {
  if (GameMain::rubies < priceHere) return toast(tr("UI.DEATH.NEED.GOLD"));
  if (!mayRiseHere()) return toast(tr("UI.DEATH.NOT.REVIVE"));
  rise(NetworkMain::Here);
}
void UICon_Death::ClickListItem(SceneObject& row) {
  if (const ItemIcon_New& icon = *row.need<ListItem_Item_S>().itemIcon; icon.LiveData)
    UIManager::UIOpen_DetailItem(*icon.LiveData, enum_UICon_Item_DetailOpenType::BaseInfo);
}
