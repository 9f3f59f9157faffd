#include "features/rankings/UICon_AnarchyRanking.h"

#include "core/Dungeons.h"
#include "engine/base/Clock.h"
#include "net/Handler.h"
#include "net/packets/Dungeons.h"

SCREEN(UICon_AnarchyRanking, UICon_AnarchyRanking, Small, UIMiddle, 0)

namespace {
constexpr double fCoolTime = 1.5;
const net::After onRanking(+[](const SP_ANARCHY_RANKING&) {
  if (auto* screen = shown<UICon_AnarchyRanking>()) screen->RefreshRanking();
});
void SendRefreshAnarchyRank() {
  Log::log("CP_ANARCHY_RANKING");
  request(UILock::None, CP_ANARCHY_RANKING{});
}
}  // namespace

void ListItem_AnarchyRanking::Set(int rank, const std::string& name, int score) {
  Text_Rank = rank;
  Text_Name = name;
  Text_Score = grouped(score);
}

void UICon_AnarchyRanking::onBuilt() {
  _InfinitScroll.fill([](ListItem_AnarchyRanking& row, int i) {
    const auto& [rank, one] = *std::next(GameMain::dic_AnarchyRanking.begin(), i);
    row.Set(rank, one.wcName, one.i32Score);
  });
}
void UICon_AnarchyRanking::fill() {
  RefreshRanking();
  Obj_None.hide();  // until the answer says so
  SendRefreshAnarchyRank();
}
void UICon_AnarchyRanking::RefreshRanking() {
  Obj_None.shown(GameMain::dic_AnarchyRanking.empty());
  _InfinitScroll.count(GameMain::dic_AnarchyRanking.size());
}
void UICon_AnarchyRanking::ClickRefresh() {
  if (!due(fRefreshCoolTime, fCoolTime)) return toast("쿨타임 중에는 누를 수 없습니다.");
  SendRefreshAnarchyRank();
}
void UICon_AnarchyRanking::Close() {
  fRefreshCoolTime = 0;
  UICon::Close();
}
void UICon_AnarchyRanking::onFrame() {
  const double left = fRefreshCoolTime - Clock::realTime();
  _AutoEquipBtnCool.shown(left > 0);
  _AutoEquipBtnCool.fill(float(left / fCoolTime));
}
