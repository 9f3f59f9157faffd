#pragma once
#include "data/TableRow.h"

struct _TextData_WorldBangPaMarkInfo {
  int _i32Index = 0;
  std::string _strGradeName;
};

// The grades of the contest between the guilds of all servers.
struct TextData_WorldBangPaMarkInfo {
  OrderedMap<int, _TextData_WorldBangPaMarkInfo> m_dic_WorldBangPaMarkInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_WorldBangPaMarkInfo& GetTextData_WorldBangPaMarkInfo();
}
