#include "features/relics/Tributes.h"

#include "core/Growth.h"
#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/relics/UICon_Relics.h"
#include "net/Handler.h"
#include "net/packets/Relics.h"

State<std::vector<int>> relics::newTributes = fresh;
Listeners<int64_t> relics::offeredUp;

const relics::Tribute* relics::tribute(int index) {
  return TextDataHolder::GetTextData_RelicTributeInfo().m_dicTextData_RelicTributeInfo.find(index);
}
int relics::rank(const Tribute& tribute) {
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(tribute.iItem_Index);
  return item ? item->iItem_ItemRank : -1;
}
int relics::heldOf(int tribute) { return GameMain::dicRelicTribute_HoldData.get(tribute).iRelicTribute_Cnt; }

namespace {
State<relics::Offerings> asked = fresh;  // and isn't answered yet

void hold(int tribute, int count) {
  if (count < 1) {
    GameMain::dicRelicTribute_HoldData.erase(tribute);
    std::erase(relics::newTributes, tribute);
    return;
  }
  const bool entered = player::level() != 0;  // before that he hears what he has had all along
  if (entered && !GameMain::dicRelicTribute_HoldData.contains(tribute)) relics::newTributes.push_back(tribute);
  GameMain::dicRelicTribute_HoldData.set(tribute, {tribute, count});
}

void ReceiveHunnap(const SP_HUNNAP& one) {
  hold(one.iHunnapIndex, one.iHunnapCount);
  relics::changed.tell();
}
void ReceiveRelicHunnap(const SP_RELIC_HUNNAP& reply) {
  const relics::Offerings given = std::exchange(asked, {});
  if (failed(reply.iResult)) return;
  int64_t energy = 0;
  for (const auto& [index, count] : given)
    if (const relics::Tribute* its = relics::tribute(index)) {
      hold(index, relics::heldOf(index) - count);
      energy += int64_t(count) * its->iRelicTribute_Energy;
    }
  relics::offeredUp.tell(energy);
  relics::changed.tell();
}
const net::Handler onTribute(ReceiveHunnap);
const net::Reply onOffered(ReceiveRelicHunnap);
}  // namespace

void NetworkMain::SendRelicHunnap(const relics::Offerings& list) {
  Log::log("CM_RELIC_HUNNAP : ");
  asked = list;
  CP_RELIC_HUNNAP offer;
  for (size_t i = 0; i < list.size(); ++i) {
    offer.iMaterialIndex[i] = list[i].tribute;
    offer.iMaterialCount[i] = list[i].count;
  }
  request(UILock::Relic_Hunnap, offer);
}
