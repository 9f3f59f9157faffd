#pragma once
#include "net/packets/Inventory.h"

// Putting equipment on and off, and changing whole sets of it.
namespace NetworkProcess {
void SendEquip(uint64_t unique);
void SendDequip_New(uint64_t unique);
void RecieveMyEquip(const SP_myEquip& MyEquip);
void ReceiveMyDequip(const SP_myDequip& MyDequip);

void SendEquipSetChange(int iset);  // the equipment alone
void ReceiveEquipSet(const SP_Equip_Set& EquipSet);
void ReceivePreset(const SP_USER_PRESET& Preset);  // with its quick slots and zodiac stones
void ReceivePresetOpen(const SP_USER_PRESET_OPEN& PresetOpen);

// Of others.
void ReceiveEquip(const SP_Equip&);
void ReceiveDequip(const SP_Dequip&);
void ReceiveAllEquip(const SP_AllEquip&);
}  // namespace NetworkProcess
