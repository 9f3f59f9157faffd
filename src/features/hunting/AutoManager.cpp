#include "features/hunting/AutoManager.h"

#include "core/Hub.h"
#include "core/HudHooks.h"
#include "core/ItemChecks.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "core/TableHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/base/Log.h"
#include "features/inventory/QuickSlots.h"
#include "features/inventory/UseItem.h"
#include "net/packets/Beasts.h"
#include "net/packets/Inventory.h"
#include "net/session/LoginScene.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/hud/QuickSlots.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/Condition.h"
#include "world/combat/Combat.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

namespace {
enum SlotType { Item = 1, Skill = 2 };
constexpr int healthPotion = 31, transformation = 39, beast = 47;  // kinds of items

const _TextData_ItemInfo_New* rowOf(int item) {
  return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(item);
}
const MapInfo* here() { return GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex); }
bool inVillage() {
  const MapInfo* map = here();
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  return part && part->bVillage;
}
// Else he would be told, again and again, of something that he hasn't done.
bool canUse(int item) {
  const auto* row = rowOf(item);
  if (!row || PlayerControl::IsStun() || player::level() < row->iItem_UseLimitLevel) return false;
  return row->iItem_DetailType != healthPotion || FieldObjectManage::me<Condition>()->IsCanUsePotion() == 0;
}
bool mayDrink(int potion) {
  return canUse(potion) && GameMain::ItemCoolCheck(potion) && here() && here()->CheckCanUsePotion() &&
         TextDataHolder::GetTextData_ItemInfo().IsCanCastlePotion(potion);
}

// One at a time; the player isn't held up by what he didn't do.
template <class P>
void wish(UILock reason, const P& packet) {
  if (PlayerControl::UILockSet.count(reason) != 0) return;
  NetworkMain::SendPacket(packet);
  UIManager::UILock_Hold(reason);
}
// What the answer will bring isn't asked for again: on a slow line he would drink several.
bool itemsWait() { return PlayerControl::UILockSet.count(UILock::ItemUse) != 0; }

// `wanted`: the per cent below which he drinks.
void drink(int potion, int64_t now, int64_t most, bool on, int wanted) {
  wanted = std::min(wanted, 100);
  if (!on || potion == 0 || most <= 0 || double(now) / double(most) * 100 >= wanted || !mayDrink(potion)) return;
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (item.index == potion && item.qtx > 0)
      return NetworkProcess::SendItemUse_New({.unique = unique, .byItself = true});
}

void useItem(const Condition& me, const ItemLiveData_New& item) {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  const auto* row = rowOf(item.index);
  if (!row || item.qtx < 1 || items.OverLapGroupNumCheck(item.index) || items.OverLapBuffGroupNumCheck(item.index))
    return;
  if (me.dicApplyShort.contains(item.index) || me.dicApplyBuff.contains(row->iSpecialIndex)) return;
  if (!GameMain::ItemCoolCheck(item.index) || !GameMain::ItemAutoUse_VillageCheck(item.index)) return;
  if (PlayerControl::IsLock() || !items.IsCanCastlePotion(item.index)) return;
  constexpr int theLastOne = 100;
  if (row->iItem_DetailType == beast) {
    if (player::beast() == 0 && PlayData::_LastSuho != 0)
      wish(UILock::SinSuSelect, CP_SINSUSELECT{.i32Type = theLastOne});
  } else if (row->iItem_DetailType == transformation) {
    if (player::otherBody() == 0 && PlayData::_LastTransform != 0 && !player::rides())
      wish(UILock::SinSu_Summon, CP_SinSu_Summon{.iType = theLastOne});
  } else if (canUse(item.index)) {
    NetworkProcess::SendItemUse_New({.unique = item.unique, .byItself = true});
  }
}

bool maySkill() {
  return here() && !inVillage() && (here()->MapType != enum_MapType::CastleMap || world::siegeIsFought());
}

State<OrderedMap<int, double>> nextTry = fresh;  // of each skill, in real time
void useSkill(const Condition& me, int index) {
  const SkillData* held = GameMain::holdSkill.find(index);
  if (!held || index == GameMain::i32_ToBeUsedAtkSID) return;
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  const int level = held->iSkillLevel + held->iSkillAddLevel;
  const auto* row = skills.GetBasicSkillData(index, level);
  if (!row)
    return Log::error("AutoManager - QuickSlotAuto Error - SkillLevelOver - SkillIndex :  {} / SkillLevel : {}", index,
                      level);
  if (row->iSkill_Target == 0 || !GameMain::SkillCoolCheck(index) || me.currentMP < row->NeedMP()) return;
  Clickable* target = PlayerControl::targetclickable.get();
  const bool grows = PlayerControl::GetTargetType() == PlayerControl::Order::LifeAction;
  if (target && row->IsAttackTypeSkill() && (grows || PlayerControl::isPeaceful(*target))) return;
  if (row->IsBuffTypeSkill()) {
    if ((inVillage() && !GameMain::bVillageBuff) || me.dicApplyBuff.contains(row->BuffInfo_Index)) return;
    target = FieldObjectManage::me();
  } else if (!maySkill() && (row->iSkill_Target == 2 || row->iSkill_Target == 4)) {
    return;
  }
  if (!skills.GetSkillTarget_New(target, *row, false) ||
      !NetworkProcess::CheckCanUseSkill(false, index, false, row->iSkill_Level))
    return;
  constexpr double answerComes = 1;  // and with it the skill's rest
  double& next = nextTry[index];
  if (Clock::realTime() < next) return;
  next = Clock::realTime() + answerComes;
  BaseScreenUI::castFromSlot(index, false);
}

// He has let it go. Off at once: it would be called back before the server has switched its slot.
void releaseAll(int kind) {
  for (auto& [number, slot] : GameMain::quickSlotItem) {
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(slot.dwItem_Unique);
    const auto* row = item ? rowOf(item->index) : nullptr;
    if (slot.iAutoUse == 0 || slot.iType != Item || !row || row->iItem_DetailType != kind) continue;
    slot.iAutoUse = 0;
    NetworkMain::QuickSlotAuto(0, number);
  }
}

Routine watch() {
  for (;;) {
    co_await seconds(0.25);
    const auto* me = FieldObjectManage::me<Condition>();
    if (!me || !player::isAlive() || !FieldObjectManage::me()->activeInScene() || !NetworkMain::canSend()) continue;
    if (login::shown()) continue;  // he has left: what he asks for on the next line is never answered
    if (NetworkMain::currentOrder == ProcessOrder::mapLoad) continue;  // it has forgotten what he waits for
    if (!itemsWait()) {
      drink(GameMain::mainHpIndex, me->currentHP, PlayData::_Stat.MaxHp, Setting::HpPotion, Setting::HpPotionPercent);
      drink(GameMain::mainMpIndex, me->currentMP, PlayData::_Stat.MaxMp, Setting::MpPotion, Setting::MpPotionPercent);
    }
    AutoManager::QuickSlotAuto();
  }
}
State<RoutineHandle> CoAutoStart = freshPerRun;  // the next character stops the last one's
}  // namespace

void AutoManager::AutoStart() {
  CoAutoStart.stop();
  CoAutoStart = GameMain::instance->start(watch());
  SetAutoPlay();
}
void AutoManager::SetAutoPlay() {
  AutoPlay::manner = Setting::MannerMode != 0;
  AutoPlay::pickUpItem = true;
  Npc_Reserch::AutoReserch();
}

void AutoManager::QuickSlotAuto() {
  const auto* me = FieldObjectManage::me<Condition>();
  if (!me) return;
  std::vector<QuickSlot_Info> slots;  // copies: what is used may leave its slot
  for (const auto& [number, slot] : GameMain::quickSlotItem)
    if (slot.iAutoUse != 0) slots.push_back(slot);
  const bool wait = itemsWait();
  for (const QuickSlot_Info& slot : slots) {
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(slot.dwItem_Unique);
    if (!wait && slot.iType == Item && item) useItem(*me, ItemLiveData_New(*item));
  }
  for (const QuickSlot_Info& slot : slots)
    if (slot.iType == Skill && slot.iIndex != 0) useSkill(*me, slot.iIndex);
}
void AutoManager::SuhoAutoRelease() { releaseAll(beast); }
void AutoManager::TransformAutoRelease() { releaseAll(transformation); }

void NetworkMain::MainPotionRegist(int id) {
  const auto* row = rowOf(id);
  if (!row || !row->CheckCanPotionRegist()) return;
  if (holds(GameMain::registeredPotions, id)) {  // it is there: the item's window has done its work
    UIManager::UIClose(enum_UICon::UICon_Item_Detail);
    return;
  }
  if (!GameMain::CheckItemRegistLevel(id)) return;
  Log::log("CM_POTION_REGIST : {}", id);
  request(UILock::MainPotionRegist, CP_Posion_Regist{.iItemIndex = id});
}
void NetworkMain::BujeogAutoUse(int iAuto) {
  Log::log("CM_BUJEOG_AUTO : {}", iAuto);
  request(UILock::BujeouAutoUse, CP_BujeogAuto{.iOnOff = iAuto});
}
