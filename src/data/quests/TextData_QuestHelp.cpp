#include "data/quests/TextData_QuestHelp.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_Quest_Help", TextData_QuestHelp, GetTextData_QuestHelp)

bool TextData_QuestHelp::ReadTextData(const Asset& asset) {
  const auto damaged = [](const TableRow& r, const std::exception&) {
    Log::error("TextData_QuestHelp ReadTextdata Error -  : LineNumber : {}", r.number());
  };
  return eachRow(
      asset, LfRowsNoEnd,
      [&](TableRow& r) {
        _TextData_QuestHelp x;
        r >> translated(x._Str_Head) >> x._i32MapIndex >> x._i32InnerMapNum >> x._i32QuestIndex >> x._str_SpineName >>
            x._i32_DurationTic >> x._str_VoiceFileName >> x._i32_Dleay >> translated(x._str_Explain);
        const int key = MakeKey(x._i32MapIndex, x._i32InnerMapNum, x._i32QuestIndex);
        if (!Dic_QuestHelp.add(key, x))
          Log::error("TextData_QuestHelp ReadTextdata Error - Dic_QuestHelp Key Conflict : {} / {} / {}", key,
                     x._Str_Head, Dic_QuestHelp.at(key)._Str_Head);
      },
      damaged);
}

int TextData_QuestHelp::MakeKey(int i32Mapindex, int i32MapNum, int i32QuestIndex) {
  return int(uint32_t(i32MapNum) + uint32_t(i32Mapindex) * 100u + uint32_t(i32QuestIndex) * 100000u);
}
