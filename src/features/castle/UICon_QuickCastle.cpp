#include "features/castle/UICon_QuickCastle.h"

#include "core/Countdown.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/castle/TextData_CastleNpcInfo.h"
#include "data/castle/TextData_CastleWarpInfo.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleCycle.h"

SCREEN(UICon_QuickCastle, UICon_QuickCastle, Small, UIMiddle, 0)

namespace {
enum Tab { Castles, Towers };
bool isMain(int tower) {
  constexpr int leads = 3;
  const auto* npc = TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcInfo.find(tower);
  return npc && npc->iCastleNpc_Type == leads;
}
}  // namespace

void ListItem_CastlAdmission::ClickAdmission() { NetworkMain::SendCastleBattleMap(int(DataKey), BattleWay::Enter); }

void ListItem_CastleTop::SetListItem(const _TextData_CastleWarpInfo& tower, int health) {
  DataKey = tower.iCastleWarp_Index;
  _Image_TopIcon.sprite(tower.strCastleWarp_Icon);
  _Text_TopName = tower.strCastleWarp_Name;
  const uint32_t rests = secondsUntil(NetworkProcess::_uCastleWarpDelayTime),
                 whole = NetworkProcess::_uOriginCastleWarpDelayTime;
  _Image_CoolTime.shown(rests > 0);
  _Image_CoolTime.fill(float(rests) / float(std::max(whole, 1u)));
  _Text_CoolTime = rests ? std::to_string(rests) : "";
  const uint32_t rebuilt = isMain(tower.iCastleWarp_Index) ? secondsUntil(NetworkProcess::_uCastleTopDestroyTime) : 0;
  _Image_Regen.shown(rebuilt > 0);
  _Text_RegenTime = tr("UI.CASTLE_TOP.REGEN_TIME", {{"<SS>", std::to_string(rebuilt)}});
  _Text_TopHP = rebuilt ? "" : fmt::format("{:.2f}%", float(health) / 100);
  _Image_Hp.fill(float(health) / 10000);
}
void ListItem_CastleTop::ClickTopWarp() {
  // The server counts the rest in milliseconds: its last second is still under way.
  if (NetworkProcess::_uCastleWarpDelayTime >= GameMain::GetTImestampNowRealTime())
    return toast(tr("UI.CASTLE_QUICK.WARP_COOLTIME"));
  NetworkMain::SendCastleBattleMap(GameMain::iNowCastleIndex, BattleWay::Tower, int(DataKey));
}

void UICon_QuickCastle::onBuilt() {
  _ListItem_CastlAdmissions.fill([this](ListItem_CastlAdmission& row, int i) {
    const auto& castle =
        TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.at(castles_.at(size_t(i)));
    row.DataKey = castle.iCastle_Index;
    row._Image_CastleBg.sprite(castle.strCastle_Image);
    row._Text_CastleName = castle.strCastle_Name;
  });
  _ScrollTopList.fill([this](ListItem_CastleTop& row, int i) {
    const int tower = towers_.at(size_t(i));
    row.SetListItem(TextDataHolder::GetTextData_CastleWarpInfo().m_dicTextData_CastleWarpInfo.at(tower),
                    NetworkProcess::_iTopHp.at(size_t(tower) - 1));
  });
  callEvery("draw", 1, 1, [this] {
    if (activeSelf()) draw();
  });
}
void UICon_QuickCastle::fill() {
  constexpr int world = 2;
  castles_.clear(), towers_.clear();
  for (const auto& [index, castle] : TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New)
    if (castle.iCastle_Type != world) castles_.push_back(index);
  for (const auto& [index, tower] : TextDataHolder::GetTextData_CastleWarpInfo().m_dicTextData_CastleWarpInfo)
    if (tower.iCastleWarp_WarpOnOff && index > 0 && size_t(index) <= NetworkProcess::_iTopHp.size())
      towers_.push_back(index);
  for (size_t i = 0; i < _Text_MainTab.size(); ++i)
    _Text_MainTab[i] = tr("UI.CASTLE_QUICK.MAIN_TAB_" + std::to_string(i));
  _ListItem_CastlAdmissions.count(castles_.size());
  _ScrollTopList.count(towers_.size());
  draw();
}
void UICon_QuickCastle::ClickMainTab(int iTab) {
  if (iTab != tabs_.picked()) toast(tr(fmt::format("UI.CASTLE_QUICK.MAIN_TAB_{}_ERROR", iTab == Castles ? 0 : 1)));
}
void UICon_QuickCastle::draw() {
  tabs_.pick(GameMain::iNowCastleIndex != 0 ? Towers : Castles);
  const uint32_t begins = secondsUntil(NetworkProcess::_uBattleStartTime);
  const uint32_t left = begins ? begins : secondsUntil(NetworkProcess::_uBattleEndTime);
  _Text_Time = left == 0 ? "-"
                         : tr(begins ? "UI.CASTLE_QUICK_BROADCAST.READY_TIME" : "UI.CASTLE_QUICK_BROADCAST.TIME",
                              {{"<HH>", left >= 3600 ? fmt::format("{}시간 ", left / 3600) : ""},
                               {"<MM>", std::to_string(left / 60 % 60)},
                               {"<SS>", std::to_string(left % 60)}});
  _ScrollTopList.refresh();
}
