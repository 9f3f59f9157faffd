#include "features/rankings/UICon_CastleRanking.h"

#include "features/castle/CastleCycle.h"
#include "net/Handler.h"

SCREEN(UICon_CastleRanking, UICon_CastleRanking, Small, UIMiddle, 0)

namespace {
const auto& ranked() { return NetworkProcess::_Dic_CastlePointRanking; }  // some places may be empty
const net::After onPoints(+[](const SP_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST&) {
  if (auto* screen = shown<UICon_CastleRanking>()) screen->RefreshRanking();
});
}  // namespace

void UICon_CastleRanking::onBuilt() {
  _InfinitScroll.fill([](ListItem_AnarchyRanking& row, int i) {
    const auto& [rank, guild] = *std::next(ranked().begin(), i);
    row.Set(rank, guild.strClanName, guild.i32Point);
  });
}
void UICon_CastleRanking::fill() {
  RefreshRanking();
  _Text_Explan = tr("UI.CASTLE_RANKING.EXPLAN");
}
void UICon_CastleRanking::RefreshRanking() {
  Obj_None.shown(ranked().empty());
  _InfinitScroll.count(ranked().size());
}
