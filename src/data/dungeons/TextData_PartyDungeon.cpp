#include "data/dungeons/TextData_PartyDungeon.h"

#include "core/Settings.h"
#include "data/TableRegistry.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"

TABLE("Vovadu_PartyDungeonInfo", TextData_PartyDungeon, GetTextData_PartyDungeon)

bool TextData_PartyDungeon::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_PartyDungeon x;
    uint32_t days;
    r >> x.iDungeon_Index >> x.iMap_Index >> translated(x.strBoss_Name) >> x.strBoss_BG >> x.strBoss_Image >>
        x.strBoss_Edge >> x.iNeed_TicketCount >> days >> x.iLeastMyungHo >> x.iDifficulty >> x.iNeed_MyungHo >>
        x.iStage_Time >> x.iStage_Count >> x.strStage_Name >> x.strStage_Goal >> x.iClear_Reward_ID >>
        x.iClear_Reward_Count >> x.iRewardGroupID;
    x.list_PartyDungeon_dow = openDays(days);
    for (std::string_view stage : split(r.take(), "/")) {
      const auto talks = split(stage, ",");
      x.iAfterWarp_NPCTalkID.emplace_back(talks.begin(), talks.end());
    }
    r >> list(x.iBossKill_NPCTalkID, ",") >> x.iStage_Clear_Type >> x.iStage_Clear_Target >> x.iStage_Clear_Count >>
        x.iWarp_DelayTime;
    if (!dic_PartyDungeon[x.iDungeon_Index].add(x.iDifficulty, x)) Log::log("에러");
  });
}

uint32_t TextData_PartyDungeon::GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift) {
  return GameMain::GetOut_InBits(targetVar, initVar, shift);
}
