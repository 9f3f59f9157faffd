#include "features/status/older/CelebrationResult.h"

void CelebrationResult::Open(int level) {
  constexpr int bringsSkillPoints = 20, seconds = 5;
  UICon::Open();
  Text_New =
      level % bringsSkillPoints == 0 ? "분배 가능한 스탯과 스킬포인트가 존재합니다." : "분배 가능한 스탯이 존재합니다.";
  cancelCalls("end");
  callLater("end", seconds, [this] { Close(); });
}
