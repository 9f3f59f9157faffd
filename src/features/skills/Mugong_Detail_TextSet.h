#pragma once
#include "engine/ui/View.h"

enum class enum_MugongDetail_Text { Explain, Kind, Job, Duration, CoolTime, NeedMana, Effect, UpgradeEff };

// A line of what a skill is and does. It hides where it doesn't apply.
class Mugong_Detail_TextSet : public View {
 public:
  WIDGETS(Text_Key, TextValue)
  // With points that the player adds, also what they would make of it.
  void Set(int SkillIndex, int SkillLevel, enum_MugongDetail_Text kind, int plusStat);
  Vec2 ownSize() const override { return {392, 70}; }
};
