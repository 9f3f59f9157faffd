#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Math.h"
#include "engine/scene/Component.h"
#include "net/Unique.h"

class Character;
struct _TextData_AttackInfo;

// Shows blows when they land: the one who is hit flinches, and the damage rises above him.
class SimpleShaker : public Component {
 public:
  struct Blow {
    float wait = 0;  // seconds until it lands
    std::string hitSound;
    int DamageReport = 1;  // 1 the number, 2 "Miss", else nothing
    uint32_t damage = 0;
    int nHP = -1;  // of a monster, in percent; -1: as the damage says
    FieldId attacker;
    bool critical = false;
    std::vector<uint32_t> AddDamage;  // the further hits of the blow, so far apart
    float AddDamageWaitTime = 0;
    int EffNum = 0;
    const _TextData_AttackInfo* AttackInfo = nullptr;
  };
  void ShakeMe(const Blow& blow);
  void ShakeMe_On_Miss_NotPlayer(const Blow& blow);                          // only its sound and effect
  void WriteMessage(const std::vector<std::string>& texts, float EachTime);  // above him, one after the other
  void onDisabled() override { StopAllAct(); }
  void StopAllAct();            // he stands where he belongs
  void rest(float x, float y);  // there, by his body's definition

 private:
  Character& myChar() const;
  Routine nudge(float wait);
  Routine land(Blow blow);  // with its sound, its effect and what it takes
  Routine tellDamage(Blow blow);
  Routine write(RoutineHandle last, std::vector<std::string> texts, float each);
  Vec3 rest_;  // of the model, within the character
  RoutineHandle nudge_, written_;
};
