#pragma once
#include "data/TableRow.h"
#include "data/TilePoint.h"

// The moving portrait of a shopkeeper, and what it says when the player comes and goes.
struct NPC_SpineData {
  int iNpc_Index = 0;
  std::string str_Spine;
  TilePoint vecInt_Pos;  // on the screen
  std::vector<std::string> List_strNpc_EnterVoice, List_strNpc_QuitVoice;
};

struct TextData_NPCSpine {
  OrderedMap<int, NPC_SpineData> dic_Spine;
  bool ReadTextData(const Asset& asset);
  bool SerchData(int _i32Index) const { return dic_Spine.contains(_i32Index); }
};

namespace TextDataHolder {
TextData_NPCSpine& GetTextData_NPCSpine();
}
