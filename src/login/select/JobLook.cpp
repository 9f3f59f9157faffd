#include "login/select/JobLook.h"

#include <iterator>

namespace {
constexpr JobLook looks[] = {
    {"Job_Sword", "SYSTEM.BASIC.JOB.SWORD", "SYSTEM.BASIC.JOB.SWORD_EN", "SYSTEM.BASIC.JOB.SWORD_EXPALN",
     "BG_Swordsman", "Swordman", "EFF_Sword_GoOut_02", "EFF_Sword_GoOut_02"},
    {"Job_Archer", "SYSTEM.BASIC.JOB.ARCHER", "SYSTEM.BASIC.JOB.ARCHER_EN", "SYSTEM.BASIC.JOB.ARCHER_EXPALN",
     "BG_Archer", "Archer", "EFF_Archer_GoOut_01", "EFF_Archer_GoOut_01"},
    {"Job_Sorcerer", "SYSTEM.BASIC.JOB.MAGICIAN", "SYSTEM.BASIC.JOB.MAGICIAN_EN", "SYSTEM.BASIC.JOB.MAGICIAN_EXPALN",
     "BG_Magician", "Sorcerer", "EFF_Magician_GoOut_01", "EFF_Magician_GoOut_02"},
    {"Job_Monk", "SYSTEM.BASIC.JOB.MONK", "SYSTEM.BASIC.JOB.MONK_EN", "SYSTEM.BASIC.JOB.MONK_EXPALN", "BG_Monk", "Monk",
     "EFF_Monk_GoOut_01", "EFF_Monk_GoOut_01"},
    {"Job_Doctor", "SYSTEM.BASIC.JOB.DOCTOR", "SYSTEM.BASIC.JOB.DOCTOR_EN", "SYSTEM.BASIC.JOB.DOCTOR_EXPALN",
     "BG_Doctor", "Doctor", "EFF_Doctor_GoOut_01", "EFF_Doctor_GoOut_01"}};
}  // namespace

const JobLook* JobLook::of(int job) { return job >= 1 && job <= int(std::size(looks)) ? &looks[job - 1] : nullptr; }
const JobLook& JobLook::orSwordsman(int job) {
  const JobLook* look = of(job);
  return look ? *look : looks[0];
}
std::string JobLook::effect(const char* kind, bool woman) const {
  return std::string("UI_EFF_Screen_") + kind + "_" + effects + (woman ? "_W" : "_M");
}
int JobLook::previewOf(int job, int gender) { return (of(job) ? 2 * job - 1 : 1) + (gender == 1 ? 1 : 0); }
