#pragma once
#include "data/TableRow.h"

// Help that pops up for a quest in one inner map: a moving portrait, a voice and a text.
struct _TextData_QuestHelp {
  std::string _Str_Head;
  int _i32MapIndex = 0, _i32InnerMapNum = 0, _i32QuestIndex = 0;
  std::string _str_SpineName;
  int _i32_DurationTic = 0;
  std::string _str_VoiceFileName;
  int _i32_Dleay = 0;
  std::string _str_Explain;
};

struct TextData_QuestHelp {
  OrderedMap<int, _TextData_QuestHelp> Dic_QuestHelp;  // by MakeKey
  bool ReadTextData(const Asset& asset);
  static int MakeKey(int i32Mapindex, int i32MapNum, int i32QuestIndex);
  const _TextData_QuestHelp* GetData(int i32Mapindex, int i32MapNum, int i32QuestIndex) const {
    return Dic_QuestHelp.find(MakeKey(i32Mapindex, i32MapNum, i32QuestIndex));
  }
};

namespace TextDataHolder {
TextData_QuestHelp& GetTextData_QuestHelp();
}
