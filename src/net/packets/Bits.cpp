/*
 * Decodes packed words of the player and attack packets into single values. A shared helper shifts
 * the wanted field down to bit 0 and masks off what lies above it. The two readers pick word,
 * start and width by enumerator, so those numbers must agree with whatever fills the words.
 */
#include "net/packets/Combat.h"
#include "net/packets/Exchange.h"
#include "net/packets/Shared.h"

namespace {
// The width must stay below 32, since 1u << 32 is undefined. With word 0x2C, first 2 and width 8,
// the shift gives 11 and the mask 255 keeps it.
uint32_t bits(uint32_t word, int first, int width) { return word >> first & ((1u << width) - 1); }
}  // namespace

uint32_t PC_Info_New::GetValue_Bit(Bit_Value bit_Value) const {
  switch (bit_Value) {
    case PCSex: return bits(dwDetail, 0, 1);
    case PCIndex: return bits(dwDetail2, 0, 16);
    case TransformIndex: return bits(dwDetail3, 16, 16);
    case NoShowTransform: return bits(dwDetail, 28, 1);
    case NoShowPet: return bits(dwDetail, 29, 1);
    case AwakeTransIndex: return bits(dwDetail4, 2, 8);
    case HideAwakeTrans: return bits(dwDetail4, 0, 1);
    case AwakeTransAble_NodeOpen: return bits(dwDetail4, 1, 1);
    case AwakeTransPageAll_Open: return bits(dwDetail4, 10, 1);
  }
  // Reached by an enumerator without a case, which then reads as 0, the same as an empty field.
  return 0;
}

// The three fields fill all 32 bits of _result: 0x00120641 gives IsMiss 1, HpPer 0x064 = 100 and
// AnimNum 0x12 = 18.
uint32_t SP_Attack::GetValue_Bit(Bit_Value bit_Value) const {
  switch (bit_Value) {
    case IsMiss: return bits(_result, 0, 4);
    case HpPer: return bits(_result, 4, 12);
    case AnimNum: return bits(_result, 16, 16);
    default: return 0;
  }
}

// The new value is built before the assignment, so the old _i32TradeType is still there to be
// copied; the other members return to their defaults.
void Trade_Item_New::Clear() { *this = {._i32TradeType = _i32TradeType}; }
