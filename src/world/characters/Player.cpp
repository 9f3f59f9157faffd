#include "core/Player.h"

#include "core/FieldHooks.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
template <class T, class Of>
const T& mine(T Of::*what) {  // before he has come, that of nobody
  static const T none{};
  const PC* me = FieldObjectManage::myPC.get();
  return me ? me->*what : none;
}
}  // namespace

// Asked of whom the hub knows: its tests bring characters of their own.
bool player::isHere() { return field::GetMyPC(); }
int player::level() { return isHere() ? field::GetMyPC()->level() : 0; }
bool player::isDead() { return isHere() && field::GetMyPC()->isDead(); }
bool player::isAlive() { return isHere() && !isDead(); }

const std::string& player::name() { return mine(&Persona::userName); }
JOB_TYPE player::job() { return mine(&Persona::_Job); }
int player::jobBit() { return FieldObjectManage::myPC ? FieldObjectManage::myPC->jobBit() : 0; }
size_t player::jobColumn() { return size_t(std::max(int(job()) - 1, 0)); }
bool player::isWoman() { return mine(&Persona::_Gender) == GENDER_TYPE::FEMALE; }
int player::title() { return mine(&Persona::myunghoindex); }
PCPartisan_4725K player::camp() { return mine(&Persona::partisan_4725K); }
const MunpaInfo& player::guild() { return mine(&Persona::munpaInfo); }
int player::siegeSide() { return mine(&Persona::castleteam); }
bool player::hasSiegeBuff() { return FieldObjectManage::myPC && FieldObjectManage::myPC->CastleBuff_Check(); }
int player::beast() { return mine(&Persona::Arr_summonSinSu)[0].iSinSuID; }
int player::otherBody() { return mine(&Persona::transformInfo).iTransformID; }

bool player::rides() { return mine(&PC::_HorseIndex) != 0; }
int64_t player::hp() { return mine(&PC::currentHP); }
int64_t player::shield() { return mine(&PC::currentShield); }
int64_t player::mp() { return mine(&PC::currentMP); }
