// A boss area without a server: who comes, and a ticket, for developers (GameOption::_b_BossArea_ClientTest).
#include "core/ServerTime.h"
#include "data/dungeons/TextData_BossArea.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/base/Random.h"
#include "features/dungeons/bossarea/BossAreaMessages.h"
#include "features/dungeons/bossarea/UICon_BossArea.h"

void BossArea_BossMap::TicketStateTest() {
  constexpr uint32_t wait = 10'000;  // milliseconds
  NetworkProcess::ReceiveBossArea(
      {._i32Type = CP_BossArea::UserState_Request, ._i32Data1 = 1, ._ui32Remaintime = wait});
}

// Half of them have just fallen. Whose time has come is followed by the next one.
void BossArea_BossMap::RandomBossData() {
  const TextData_BossArea& table = TextDataHolder::GetTextData_BossArea();
  const auto& kinds = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
  for (const auto& [group, locals] : table.m_dicTextData_EachGroup_EachLocal_BossAreaIndex)
    for (const auto& [local, bosses] : locals) {
      BossAreaInfo boss;
      if (table.TryGetLiveBossAreaInfo(group, local, boss)) {
        if (boss.i32RegenTime == 0 || boss.i32RegenTime > GameMain::GetTImestampNowRealTime()) continue;
        boss.ToNextBoss();
      } else {
        const auto anyone = [&] { return bosses.size() > 1 ? Random::below(int(bosses.size()) - 1) : 0; };
        boss = {group, local, anyone(), anyone()};
        const _TextData_BossArea& row = table.m_dicTextData_BossArea.at(boss.i32StateIndex());
        const Vec2 point = picture_ ? picture_.place({row._Vec2BossPos.x, row._Vec2BossPos.y}) : Vec2{};
        Log::log("GetRectTranssform_Pos - {:.3f} / {:.3f}", point.x, point.y);  // on the map's picture
        if (Random::below(2) == 0) {
          boss.i32RegenTime = 1 + uint32_t(Random::below(int(row._i32ResponeTimeTic)));
          boss.charName = "현제 보스 : " + kinds.at(row._i32BossIndex).strNPC_Name;
        }
      }
      NetworkProcess::ReceiveBossAreaBossData({.bossAreaInfo = boss});
    }
}
