#include "features/meridians/Meridians.h"

#include "data/growth/TextData_GyeongMaekInfo.h"
#include "features/meridians/UICon_CS_GyeongMaek.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

namespace {
const net::Reply onList(&NetworkProcess::ReceiveGyeongmaekList);
}

void NetworkMain::SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup) {
  Log::log("CM_GYEONGMAEK :   Type{} HighGroup : {}LowGroup : {}", iType, iGroup, iSubGroup);
  request(UILock::Relic_Open, CP_GYEONGMAEK{._i32Type = iType, ._i32Group = iGroup, ._i32SubGroup = iSubGroup});
}

void NetworkProcess::ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& list) {
  constexpr uint32_t nodes = 0xFFFFF, attempts = 31;
  GameMain::dic_GyeongMaek.clear();
  for (size_t page = 0; page < list._i32GyeongMaekList.size(); ++page) {
    const uint32_t word = list._i32GyeongMaekList[page];
    GameMain::dic_GyeongMaek.add(int(page), {.iGyeongMaek_ReinCount = int(word >> 20 & attempts),
                                             .iGyeongMaek_OpenCount = std::popcount(word & nodes)});
  }
  GameMain::UpdateGyeongMaekAttain();
  if (auto* window = shown<UICon_CS_GyeongMaek>()) window->fill();
}

void GameMain::UpdateGyeongMaekAttain() {
  auto& table = TextDataHolder::GetTextData_GyeongMaekInfo();
  table.FindGyeongmaekAttain_Test(int(dic_GyeongMaek.size()));
  listGyeongMaekAttain.clear();
  for (const auto& [position, page] : dic_GyeongMaek) {
    if (page.iGyeongMaek_ReinCount == 0) continue;
    for (const auto& [index, node] : table.m_dicTextData_GyeongMaekInfo)
      if (table.iRewardValue(node.GyMk_HighGroup, node.GyMk_LowGroup) == table.FindGyeongMaekAttain(position) &&
          node.GyMk_Step <= page.iGyeongMaek_OpenCount)
        listGyeongMaekAttain.push_back(index);
  }
}
