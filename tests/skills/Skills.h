#pragma once
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "net/packets/Inventory.h"
#include "net/packets/Skills.h"
#include "startup/FlowHooks.h"
#include "support/Field.h"
#include "ui/hud/HudPanel.h"

// A swordsman who has learnt his first blow and has five points to spend.
class Skills : public Field {
 public:
  static constexpr int thrust = 1, training = 101;  // the blow, a skill that works by itself
  Skills() {
    hud::UIInit_FirstTimeOnly();
    frames(2);
    receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 1});
    PlayData::_Stat.BonusSkillPoint = 5;
    forgetSent();
  }
  static SkillData& held(int skill) { return GameMain::holdSkill.at(skill); }
  static int points() { return PlayData::_Stat.BonusSkillPoint; }
  void tapSlot(int slot) { click("ClickSlot", {&*BaseScreenUI::screen->descendant("Slot" + std::to_string(slot))}); }
  void placeAt(int slot, int skill) {
    receive(SP_QuickSlot{.type = CP_QuickSlot::Regist_ActiveSkill, .Index = skill, .SlotNum = slot});
  }
};
