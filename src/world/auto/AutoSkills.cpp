// The skills that the player's character uses by itself.
#include "core/Castles.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Log.h"
#include "world/auto/AutoPlay.h"
#include "world/combat/Combat.h"
#include "world/control/PlayerControl.h"

int AutoPlay::SkillCheck() {
  constexpr int withEachBlow = 1503;  // a buff, but used like an attack
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  if (!player::isHere()) return 0;
  for (const auto& [place, slot] : GameMain::quickSlotItem) {
    constexpr int skill = 2;
    const int index = slot.iIndex;
    const SkillData* held = GameMain::holdSkill.find(index);
    if (slot.iType != skill || slot.iAutoUse == 0 || !held || index == GameMain::i32_ToBeUsedAtkSID) continue;
    const int level = held->iSkillLevel + held->iSkillAddLevel;
    const auto* row = skills.GetBasicSkillData(index, level);
    if (!row) {
      Log::error("AutoManager - QuickSlotAuto Error - SkillLevelOver - SkillIndex :  {} / SkillLevel : {}", index,
                 level);
      continue;
    }
    if ((row->iSkill_Target == 0 && index != withEachBlow) || !GameMain::SkillCoolCheck(index)) continue;
    if ((row->IsBuffTypeSkill() && index != withEachBlow) || player::mp() < row->NeedMP()) continue;
    if (skills.GetSkillTarget_New(PlayerControl::targetclickable.get(), *row, false) &&
        NetworkProcess::CheckCanUseSkill(false, index, false, 1))
      return index;
  }
  return 0;
}
