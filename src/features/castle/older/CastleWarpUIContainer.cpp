#include "features/castle/older/CastleWarpUIContainer.h"

#include "core/Countdown.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "core/Wallet.h"
#include "engine/base/Lists.h"
#include "features/guild/GuildMessages.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/Toggles.h"
#include "world/control/PlayerControl.h"

using namespace castle;

void Button_CastleWarp::TimeProgress() {
  constexpr int anyOther = 0;
  const auto castles = GameMain::dic_Castle.keys();  // before they are known, each may concern him
  if (!castles.empty() && std::all_of(castles.begin(), castles.end(),
                                      [](int castle) { return CastleWarpUIContainer::waysTo(castle).empty(); }))
    return object().hide();
  for (const int castle : {mainCastle, worldCastle, anyOther}) {
    if (phaseOf(castle) < enum_CastleState::MercenaryRecruit) continue;
    const uint32_t left = secondsUntil(processOf(castle).uCastleWarEnd_TimeStamp);
    const auto [key, from] = left >= recruitingEnds ? std::pair("UI.CASTLE.WARP.STATE.MSG.3", recruitingEnds)
                             : left >= warBegins    ? std::pair("UI.CASTLE.WARP.STATE.MSG.2", warBegins)
                                                    : std::pair("UI.CASTLE.WARP.STATE.MSG.1", 0u);
    Text_CastleWarp = tr(key) + timeSpanText(tr("SYSTEM.TIME.Minute.Second"), left - from);
    return object().show();
  }
  object().hide();
}
void Button_CastleWarp::CastleWarpOpen() { PlayUIManager::CastleWarpOpen(); }

std::string ListItem_CastleWarp::phaseText(uint32_t left) {
  const auto text = [](const char* key, uint32_t seconds) {
    return tr(key) + " : " + timeSpanText(tr("SYSTEM.TIME.Minute.Second"), seconds);
  };
  return left >= recruitingEnds ? text("SYSTEM.CASTLE.WAR_RECRUITING_MERCENARIES", left - recruitingEnds)
         : left >= warBegins    ? text("SYSTEM.CASTLE.WAR_START", left - warBegins)
                                : text("SYSTEM.CASTLE.WAR_END", left);
}
void ListItem_CastleWarp::show(int castle) {
  DataKey = castle;
  introduce(castle, Image_Castle_Tab, Text_CastleName, Image_MunpaMark, Text_MunpaName);
  Text_CostCoin = "비용 " + grouped(known(castle).row().iCastle_WarpCost);
  const auto ways = CastleWarpUIContainer::waysTo(castle);
  for (int i = 0; i < 3; ++i) {
    const auto way = Order(int(Order::Warp30) + i);
    Button_Type1_Warp[size_t(i)].shown(holds(ways, way));
  }
  const ::CastleProcess& process = processOf(castle);
  stopCountdown(Text_ProgressTime);
  Text_ProgressTime = "-";
  if (process.uCastleWarEnd_TimeStamp > GameMain::GetTImestampNowRealTime())
    countdown(Text_ProgressTime, process.uCastleWarEnd_TimeStamp, {}, phaseText);
}
void ListItem_CastleWarp::ClickWarp(int way) {
  above<CastleWarpUIContainer>(*this).CastleWarp(int(DataKey), Order(int(Order::Warp30) + way));
}

void CastleWarpUIContainer::onBuilt() {
  Button_Type1_CastleWarp.fill([this](ListItem_CastleWarp& row, int i) { row.show(listed_[size_t(i)]); });
}
void CastleWarpUIContainer::fill() {
  if (GameMain::dic_Castle.empty()) {
    Log::error("CastleWarpUIContainer Open Error");
    return Close();
  }
  listed_.clear();
  for (const auto& [castle, its] : GameMain::dic_Castle)
    if (!waysTo(castle).empty()) listed_.push_back(castle);
  Button_Type1_CastleWarp.count(listed_.size());
  Obj_NoneList.shown(listed_.empty());
}

// Without an owner all attack. The main castle has two ways for its defenders.
std::vector<Order> CastleWarpUIContainer::waysTo(int castle) {
  const Known one = known(castle);
  const Side side = one && phaseOf(castle) >= enum_CastleState::MercenaryRecruit ? mySide(castle) : Side::None;
  if (side == Side::None) return {};
  if (side == Side::Attacks || !hasOwner(one.castle())) return {Order::Warp32};
  return castle == mainCastle ? std::vector{Order::Warp30, Order::Warp31} : std::vector{Order::Warp30};
}
void CastleWarpUIContainer::CastleWarp(int castleID, Order warpType) {
  static constexpr auto rests = [] {
    const bool cools = BaseScreenUI::IsPKCool();
    if (cools) toast("PK 쿨타임 동안은 워프를 사용할 수 없습니다.");
    return cools;
  };
  if (!known(castleID) || rests() || !holds(waysTo(castleID), warpType)) return;
  olderDialog<ConfirmManager>().SetConfirm_Cost(
      1, "점령전 이동 비용", known(castleID).row().iCastle_WarpCost, GameMain::money,
      [=](bool yes) {
        if (!yes) return;
        if (!player::isAlive()) return toast("죽은상태에서는 워프할수 없습니다.");
        if (rests()) return;
        PlayerControl::ClearAllAction();
        NetworkMain::CastleProcess(warpType, castleID);
      },
      "점령지로 이동하시겠습니까?", "보유 엽전", CostType::Coin);
}
