#include "features/camps/CampRulesCheck.h"

#include "core/Castles.h"
#include "core/Party.h"
#include "core/PlayerState.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Camp = PCPartisan_4725K;
bool disputed() { return GameMain::CurMapInfo_Zone == enum_PVP::DisputeGround; }

// Only other players on disputed ground have a camp that counts.
const Persona* rival(const Clickable* target) {
  return disputed() && target && target->myType == CharacterType::PC ? dynamic_cast<const Persona*>(target) : nullptr;
}
bool mayJoin(const Persona& me, Camp camp) {
  return camp == me.partisan_4725K && GameMain::dicPartyMember.empty() && GameMain::bCampTimeRemain &&
         me.campgrade_4725K != PCCampGrade_4725K::Lord && !disputed() && me.partisan_4725K == Camp::Neutrality;
}
}  // namespace

bool CampRulesCheck::DisputeZoneSameCampPK(Camp camp, const Clickable* target) {
  const Persona* const other = rival(target);
  return !other || other->partisan_4725K != camp;
}
bool CampRulesCheck::DisputeZoneCampParty(Camp camp, const Clickable* target) {
  const Persona* const other = rival(target);
  return !other || other->partisan_4725K == camp;
}
bool CampRulesCheck::RulesCheck(CampRules ruleType, DisputeZoneType DisputeType, Camp camp, const Clickable* target) {
  const auto* const me = FieldObjectManage::me<Persona>();
  if (!me) return false;
  switch (ruleType) {
    case CampRules::CampJoinAndChange: return mayJoin(*me, camp);
    case CampRules::DisputeZone: return DisputeType == DisputeZoneType::Party || DisputeZoneSameCampPK(camp, target);
    case CampRules::Calculate: return GameMain::bCampTimeRemain && me->partisan_4725K != Camp::Neutrality;
    case CampRules::Contribution:
    case CampRules::Contents: return true;
  }
  return false;
}
