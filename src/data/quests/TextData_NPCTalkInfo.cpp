#include "data/quests/TextData_NPCTalkInfo.h"

#include "data/DamagedIndex.h"
#include "data/TableRegistry.h"
#include "data/quests/TextData_Tutorial.h"

TABLE("Vovadu_NPCTalkInfo", TextData_NPCTalkInfo, GetTextData_NPCTalkInfo)
EMPTY_TABLE(TextData_Tutorial, GetTextData_Tutorial)

bool TextData_NPCTalkInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_NPCTalkInfo x;
    if (const auto index = readNumber<int>(r.take())) {
      x.iNPCTalk_Index = *index;
    } else {
      Log::error("_TextData_NPCTalkInfo_오류 줄 : {}", r.number());
      Log::error("{}", cellsText(r));
    }
    r >> x.iNPCTalk_NpcIndex >> x.iNPCTalk_Type >> x.strNPCTalk_FileName >> translated(x.strNPCTalk_Name) >>
        translated(x.strNPCTalk_Talk) >> x.strNPCTalk_VoiceClip >> x.StartType >> x.StartValue >> x.EndType >>
        trimmedText(x.EndValue) >> x.iCameraAction_Index >> x.strEpisode_Name >> x.strEpisode_Sound;
    if (m_dicTextData_NPCTalkInfo.add(x.iNPCTalk_Index, x))
      m_dicTextData_NPC_Spine_Or_Sprite.add(x.iNPCTalk_NpcIndex, m_dicTextData_NPCTalkInfo.find(x.iNPCTalk_Index));
    else
      Log::log("TextData_NPCTalkInfo 인덱스 중복 :{}", x.iNPCTalk_Index);
  });
}
