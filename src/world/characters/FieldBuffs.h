#pragma once
#include "core/Beasts.h"
#include "data/PlayerEnums.h"

// What happens to somebody on the field, named by his number: buffs, transformations, beasts at his side.
namespace FieldObjectManage {
void AddApplyBuff(int buff, uint32_t target, uint32_t remaining);  // milliseconds; 0: as long as the table says
void RemeveApplyBuff(int buff, uint32_t target);
void CheckRemeveApplyBuff();  // what is over ends; once a frame

void AddApply_SinSu(int beast, int skin, uint32_t target, int slot, SinsuType type);
void CharTransform(int sid, int skin, uint32_t target, int newPcIndex, PCGrade_4725K grade);
void RevertCharTransform(uint32_t target, int pcIndex);
}  // namespace FieldObjectManage

namespace GameMain {
void AddApplyItemBuff(int item, uint32_t remaining);  // on the player, for so many milliseconds
}
