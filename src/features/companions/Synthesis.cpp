#include "features/companions/Synthesis.h"

#include "data/companions/TextData_TransformInfo.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuCombineCon.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "ui/Helpers.h"

using companions::ofBeasts, companions::ofTransformations;

namespace {
const net::Reply onCombine(+[](const SP_SinSu_Combine& reply) {
  const GachaType type = reply.iType == ofBeasts ? GachaType::SUHO : GachaType::TRANSFORM;
  failed(reply.iResult);
  if (reply.iType == ofBeasts && older::combinedBeasts(reply.iResult, reply.iResultSinSu)) return;
  if (reply.iType == ofBeasts || reply.iType == ofTransformations)
    draws::combined(type, reply.iResult, reply.iResultSinSu);
});
}  // namespace

void SuhoSynthesisCon::send(std::span<const int> order) { NetworkMain::SinSu_Combine(order, ofBeasts); }
bool SuhoSynthesisCon::takes(int beast) const { return cardKind(GachaType::SUHO).grade(beast) != 0; }

void TransformSynthesisCon::send(std::span<const int> order) { NetworkMain::SinSu_Combine(order, ofTransformations); }
bool TransformSynthesisCon::takes(int form) const {
  return form != ownBody && cardKind(GachaType::TRANSFORM).grade(form) != 0;
}
