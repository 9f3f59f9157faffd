#include "data/guild/TextData_MunpaMission.h"

#include "core/Quests.h"
#include "data/TableRegistry.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Guild.h"

TABLE("Vovadu_MunpaQuestInfo", TextData_MunpaMission, GetTextData_MunpaMission)

bool TextData_MunpaMission::ReadTextData(const Asset& asset) {
  bool whole = true;
  eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    if (!whole) return;
    _TextData_MunpaMission x;
    r >> x._i32Index;
    if (x._i32Index < 1) {
      Log::error("TextData_MunpaMission Index가 0보다 작거나 같음StrArray : {}", r.text());
      whole = false;
      return;
    }
    r >> x._i32MinLv >> x._i32MaxLv >> x._i32MissionList;
    if (!dic_TextData_Mission.add(x._i32Index, x))
      Log::error("TextData_MunpaMission Index가 이미 키 값에 존재합니다.StrArray : {}", r.text());
  });
  return whole;
}

bool TextData_MunpaMission::MissionEmpty_Check(int _i32FindKey) const {
  return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.contains(_i32FindKey);
}

TextData_MunpaMission::MissionState TextData_MunpaMission::Get_MissionState(int _i32FindKey) const {
  if (!MissionEmpty_Check(_i32FindKey)) return MissionState::Lock;
  const MunpaMission_Data mission = dic_Week_MissionData.get(_i32FindKey);
  if (mission._bClear) return mission._bReward ? MissionState::Success : MissionState::Success_Wait;
  return mission._bAccepted ? MissionState::UnSuccess : MissionState::UnAccepted;
}

void TextData_MunpaMission::Set_MissionData(std::span<const MunpaMissionInfo> bangpaMissionInfos) {
  dic_Week_MissionData.clear();
  GameMain::dicQuest_Munpa_New.clear();
  for (const MunpaMissionInfo& info : bangpaMissionInfos) {
    if (info._i32Index <= 0) continue;
    const MunpaMission_Data mission{info._i32Index, bool(info._bClear), info._i32Value[0], bool(info._bReward),
                                    bool(info._bAccept)};
    dic_Week_MissionData.set(mission._iQIndex, mission);
    if (!mission._bAccepted) continue;
    count(mission._iQIndex, mission._i32CurValue);
    GameMain::dicQuest_Munpa_New.add(mission._iQIndex, dic_Week_MissionData.at(mission._iQIndex));
  }
}
void TextData_MunpaMission::count(int quest, int done) {
  const auto* row = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(quest);
  MunpaMission_Data* mission = dic_Week_MissionData.find(quest);
  if (!row || !mission || !mission->_bAccepted) return;
  mission->_i32CurValue = done;
  mission->_bClear |= done >= row->List_QuestTarget.at(0).iQuest_Goal_Var;  // the server doesn't always say so
}

void TextData_MunpaMission::forgetPlayer() {
  dic_Week_MissionData.clear();
  allowance = -1;
}
