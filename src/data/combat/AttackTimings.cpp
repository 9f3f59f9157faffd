// When hits land in play, and which characters lack a timing.
#include "core/GameOption.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/combat/TextData_AttackTime.h"
#include "data/npcs/TextData_NPCInfo.h"

float TextData_AttackTime::GetAttackTiming(int index, int characterType, int animNum, AttackDir Dir) const {
  enum { Npc = 0, Pc = 1, You = 2 };
  constexpr float usual = 0.5f, soonest = 0.0001f;
  const bool npc = characterType == Npc;
  float timing = usual;
  if (npc || characterType == Pc || characterType == You) {
    const auto* row = (npc ? m_dicTextData_AttackTime_NPC : m_dicTextData_AttackTime_PC).find(index);
    const auto* directions = row ? row->Dic_AnimNum_Dir_Timing.find(animNum) : nullptr;
    if (const float* known = directions ? directions->find(Dir) : nullptr)
      timing = *known;
    else
      Log::log("{}공격타이밍 오류 : {} / {} / {}", npc ? "NPC" : "PC", index, animNum, nameOrNumber(Dir));
  }
  timing += GameMain::gameOption.fAttackTimingValue;
  return timing > 0 ? timing : soonest;
}

void TextData_AttackTime::Editor_Check_PCInfo() const {
  const auto report = [](std::string_view kind, const auto& characters, const auto& timings) {
    std::string missing;
    for (const auto& [index, character] : characters)
      if (!timings.contains(index)) missing += fmt::format("{} / ", index);
    Log::log("{}Info 에는 있으나 공격 속도 작성 안된 {}Index : ", kind, kind);
    Log::log("{}", missing);
  };
  report("NPC", TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New, m_dicTextData_AttackTime_NPC);
  report("PC", TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo, m_dicTextData_AttackTime_PC);
}
