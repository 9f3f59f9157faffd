#include "features/guild/raids/older/Control_MunpaRaid_Detail.h"

#include "core/Countdown.h"
#include "core/Dungeons.h"
#include "core/TimeTexts.h"
#include "data/guild/TextData_BangpaRaid.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "features/dungeons/screen/Control_DropItem.h"
#include "features/guild/raids/Raids.h"
#include "features/warps/Warps.h"
#include "ui/items/Reward.h"

namespace {
enum State { CanSummon = 1, CanJoin = 2, Impossible = 3 };
const TextData_BangpaRaid& table() { return TextDataHolder::GetTextData_BangpaRaid(); }
}  // namespace

void Control_MunpaRaid_Detail::Open(int boss) {
  const auto* const row = table().Return_RaidInfo(boss);
  if (!row) return hide();
  boss_ = boss;
  state_ = Impossible;
  UICon::Open();
  Text_BossName = row->strBossName;
  Text_TargetExplain = row->strTargetExpain;
  Text_ConsumeCoin = grouped(row->i32ConsumeCoin);
  Text_ConsumeGold = grouped(row->i32ConsumeGold);
  const auto& drops = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping;
  Button_DropList.shown(drops.contains(row->i32DropIndex));  // else a tap would open nothing
  auto reward = row->dic_RewardItem.begin();
  for (const auto& icon : itemIcon_Reward) {
    icon->object().setActive(reward != row->dic_RewardItem.end());
    if (reward == row->dic_RewardItem.end()) continue;
    ui::showReward(*icon, Reward::item(reward->first, reward->second));
    ++reward;
  }
  Init_Time();
  Button_Process.hide();  // the server tells what he can do
  NetworkMain::BangPa_BossInfo_Request(boss, 1);
  RaidProcess_Update();
}

void Control_MunpaRaid_Detail::Setting(const SP_MUNPA_RAID_INFO& now) {
  if (now._i32BossIndex != boss_) return;
  Text_RemainSummonCnt =
      fmt::format("{}{} / {}", tr("UI.MUNPA.RAID.SUMMONCNT"), now._i32SummonCnt, GameMain::MyMunpa.lv);
  state_ = now._i32State == CanSummon && !table().ClassCheck(boss_) ? Impossible : now._i32State;
  Button_Process = state_ == CanSummon ? "소환" : state_ == CanJoin ? "입장" : "불가능";
  Button_Process.show();
  usable(Button_Process, state_ == CanSummon || state_ == CanJoin);
}
void Control_MunpaRaid_Detail::Init_Time() {
  const uint32_t end = GameMain::bangpaRaidEndTimeStamp;
  stopCountdown(Text_RemainTime);
  Text_RemainTime = UIManager::GetTimeStr_Remain_RaidRemain(table().Return_RaidInfo(boss_)->ui32LimitTime);
  if (secondsUntil(end) == 0) return;
  countdown(
      Text_RemainTime, end, [this] { RaidProcess_Update(); },
      [](uint32_t left) { return left > 0 ? UIManager::GetTimeStr_Remain_RaidRemain(left) : "-"; });
}

void Control_MunpaRaid_Detail::Request_RaidProcess(int type) const {
  NetworkMain::BangPa_BossProcess_Request(boss_, type);
}
void Control_MunpaRaid_Detail::RaidProcess_Update() { Request_RaidProcess(int(RaidProcess_Type::Summon_Check)); }
void Control_MunpaRaid_Detail::ClickProcess() {
  if (state_ == CanSummon) return Request_RaidProcess(int(RaidProcess_Type::Summon));
  if (state_ != CanJoin) return;
  if (const int refusal = GameMain::TryWarp(-1)) return GameMain::TryWarpErrorMsg(refusal);
  Request_RaidProcess(int(RaidProcess_Type::Join));
}
void Control_MunpaRaid_Detail::Click_DropList() {
  withScreen<Control_DropItem>(
      [drops = table().Return_RaidInfo(boss_)->i32DropIndex](auto& window) { window.Open_GachaRateInfo(drops); });
}
