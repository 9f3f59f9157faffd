#pragma once
#include <cstdint>
#include "net/Unique.h"

// Developers try other characters on: the server changes job, grade and sex of the player's own.
namespace NetworkProcess {
void SendTestChangeCharctor(int group_job, int job, int grade, int sex);
}
namespace FieldObjectManage {
void Test_ChgCharactor(FieldId unique, int groupJob, int job, int grade, int sex, int pcIndex);
// Has he another body than this transformation gives him? `pcIndex`: that of the transformation, without one his own.
bool PC_NeedTransform(int index, FieldId unique, int& pcIndex);
}  // namespace FieldObjectManage
