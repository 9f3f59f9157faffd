#include "features/companions/Synthesis.h"

#include "data/companions/TextData_TransformInfo.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuCombineCon.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "ui/Helpers.h"

namespace {
constexpr int beasts = 1, transformations = 2;

const net::Reply onCombine(+[](const SP_SinSu_Combine& reply) {
  const GachaType type = reply.iType == beasts ? GachaType::SUHO : GachaType::TRANSFORM;
  failed(reply.iResult);
  if (reply.iType == beasts && older::combinedBeasts(reply.iResult, reply.iResultSinSu)) return;
  if (reply.iType == beasts || reply.iType == transformations) draws::combined(type, reply.iResult, reply.iResultSinSu);
});
}  // namespace

void SuhoSynthesisCon::send(std::span<const int> order) { NetworkMain::SinSu_Combine(order, beasts); }
bool SuhoSynthesisCon::takes(int beast) const { return cardKind(GachaType::SUHO).grade(beast) != 0; }

void TransformSynthesisCon::send(std::span<const int> order) { NetworkMain::SinSu_Combine(order, transformations); }
bool TransformSynthesisCon::takes(int form) const {
  return form != ownBody && cardKind(GachaType::TRANSFORM).grade(form) != 0;
}
