#include "features/inventory/Equipment.h"

#include "core/Counts.h"
#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/Growth.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Taps.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/framework/Markers.h"
#include "ui/framework/Refresh.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

namespace {
const net::Handler onOthersEquip(&NetworkProcess::ReceiveEquip), onOthersDequip(&NetworkProcess::ReceiveDequip),
    onOthers(&NetworkProcess::ReceiveAllEquip);
const net::Reply onEquip(&NetworkProcess::RecieveMyEquip), onDequip(&NetworkProcess::ReceiveMyDequip),
    onSet(&NetworkProcess::ReceiveEquipSet), onPreset(&NetworkProcess::ReceivePreset),
    onPresetOpen(&NetworkProcess::ReceivePresetOpen);

State<Ref<SceneObject>> button = fresh;  // that he has asked with

template <class Packet>
void send(UILock reason, const char* name, uint64_t unique) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return;
  button = Taps::lastButton();
  Log::log("{} : {} / {}", name, item->index, unique);
  request(reason, Packet{.iIndex = item->index, .u64ItemUnique = unique});
}

void refresh(const char* sound, uint64_t changed = 0) {
  PlayerControl::LifeActionCancel();              // his tool may be gone
  if (button && changed) Taps::changes(*button);  // a second tap would undo it
  if (auto* detail = shown<UICon_Item_Detail>(); detail && changed) detail->Close_If_ThisUnique(changed);
  UIManager::UpdateItem();
  BadgeManager_New::ClearList_InvenBadgeUnique(true, false);  // the bag's mark
  if (sound) GameMain::SoundEffect(sound, false, true);
}
}  // namespace

void NetworkProcess::SendEquip(uint64_t unique) { send<CP_Equip>(UILock::Equip, "CM_EQUIP", unique); }
void NetworkProcess::SendDequip_New(uint64_t unique) { send<CP_Dequip>(UILock::Dequip, "CM_DEQUIP", unique); }

void NetworkProcess::RecieveMyEquip(const SP_myEquip& MyEquip) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(MyEquip.u64ItemUnique);
  if (!item) return Log::log("myEquipResult Error : 없는 아이템을 입었다..");
  if (GameMain::equipedItem.contains(item->unique)) return Log::log("myEquipResult Error : 입고있는 아이템을 입었다..");
  GameMain::wear(item->unique, ItemEquipPos_New(MyEquip.iEquipPos));
  BadgeManager_New::Item_Equip(*item, false);
  StatUpdate_New(MyEquip.balanceInfo);
  refresh("Sound_Item_Equip", MyEquip.u64ItemUnique);
}
void NetworkProcess::ReceiveMyDequip(const SP_myDequip& MyDequip) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(MyDequip.u64ItemUnique);
  if (!item) return Log::log("myDequipResult Error : 없는 아이템을 벗었다..");
  if (!GameMain::equipedItem.contains(item->unique))
    return Log::log("myDequipResult Error : 안입고 있는 아이템을 벗었다..");
  GameMain::takeOff(item->unique);
  BadgeManager_New::Item_Equip(*item, true);
  StatUpdate_New(MyDequip.balanceInfo);
  refresh("Sound_Item_Unequip", MyDequip.u64ItemUnique);
}

void NetworkProcess::SendEquipSetChange(int iset) {
  const FieldCharacter* me = field::GetMyPC();
  if (me && me->isStunned()) return toast(tr("UI.EQUIPMENT.MSG.1"));
  if (me && me->isDead()) return toast(tr("UI.EQUIPMENT.MSG.2"));
  Log::log("CM_EQUIP_SET : {}", iset);
  request(UILock::EquipSetChange, CP_Equip_Set{.iSetNum = iset});
}
void NetworkProcess::ReceiveEquipSet(const SP_Equip_Set& EquipSet) {
  if (!GameMain::equipedSet_New.contains(EquipSet.iSetNum)) return;
  GameMain::wearSet(EquipSet.iSetNum);
  StatUpdate_New(EquipSet.balanceInfo);
  refresh(nullptr);
}

void NetworkProcess::SendPreset(int PresetNumber) {
  Log::log("CM_USER_PRESET : {}", PresetNumber);
  request(UILock::PreSetChange, CP_USER_PRESET{.i32PresetNumber = PresetNumber});
}
void NetworkProcess::ReceivePreset(const SP_USER_PRESET& Preset) {
  GameMain::fillQuickSlots(Preset.myQuickSlot);

  std::vector<int>& stones = GameMain::_list_Zodiac_RegistData;
  stones.clear();
  for (int stone : Preset.EquipZodiacStone)
    stones.push_back(TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.contains(stone) ? stone
                                                                                                                 : 0);
  stones.push_back(Preset.BonusZodiacStone);

  PlayData::_iPresetNumber = countOf(Preset.i32PresetNumber);
  if (GameMain::equipedSet_New.contains(Preset.i32PresetNumber)) GameMain::wearSet(Preset.i32PresetNumber);
  refresh(nullptr);
}

void NetworkProcess::SendPresetOpen() {
  Log::log("CM_USER_PRESET_OPEN : ");
  request(UILock::PreSetOpen, CP_USER_PRESET_OPEN{});
}
void NetworkProcess::ReceivePresetOpen(const SP_USER_PRESET_OPEN& PresetOpen) {
  if (failed(PresetOpen.i32Reset)) return Log::error("Preset Open Error : {}", PresetOpen.i32Reset);
  PlayData::_iPresetCount = PresetOpen.i32PresetCount;
  UIManager::UpdateItem();
}

// How others look comes with their appearance.
void NetworkProcess::ReceiveEquip(const SP_Equip&) {}
void NetworkProcess::ReceiveDequip(const SP_Dequip&) {}
void NetworkProcess::ReceiveAllEquip(const SP_AllEquip& AllEquip) {
  const Clickable* who = FieldObjectManage::find(AllEquip.uFieldUnique);
  if (who && !who->Equipable()) Log::error("not equipable chracter :{}", who->unique);
}
