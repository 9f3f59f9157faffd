#include "data/skills/TextData_StatWeight.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_StatWeight", TextData_StatWeight, GetTextData_StatWeight)

bool TextData_StatWeight::ReadTextData(const Asset& asset) {
  using enum CHARACTER_STAT;
  return eachRow(asset, LfRows, [&](TableRow& r) {
    int job;
    r.skip(2) >> job;
    OrderedMap<CHARACTER_STAT, float> weights;
    for (CHARACTER_STAT stat : {STR, DEX, WIS, INT, CON, CHA}) {
      int thousandths;
      r >> thousandths;
      weights.add(stat, float(thousandths) / 1000);
    }
    r.add(m_dicTextData_StatWeight, job, weights);
  });
}

float TextData_StatWeight::GetStatWeight(CHARACTER_STAT Stat) const {
  const auto me = field::MyCharacterNow();
  const auto* weights = me ? m_dicTextData_StatWeight.find(int(me->job)) : nullptr;
  return weights ? weights->get(Stat) : 0;
}
