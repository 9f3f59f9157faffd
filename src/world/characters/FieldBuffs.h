#pragma once
#include "core/Beasts.h"
#include "data/PlayerEnums.h"
#include "net/Unique.h"

// What happens to somebody on the field, named by his number: buffs, transformations, beasts at his side.
namespace FieldObjectManage {
void AddApplyBuff(int buff, FieldId target, uint32_t remaining);  // milliseconds; 0: as long as the table says
void RemeveApplyBuff(int buff, FieldId target);
void CheckRemeveApplyBuff();  // what is over ends; once a frame

void AddApply_SinSu(int beast, int skin, FieldId target, int slot, SinsuType type);
void CharTransform(int sid, int skin, FieldId target, int newPcIndex, PCGrade_4725K grade);
void RevertCharTransform(FieldId target, int pcIndex);
}  // namespace FieldObjectManage

namespace GameMain {
void AddApplyItemBuff(int item, uint32_t remaining);  // on the player, for so many milliseconds
}
