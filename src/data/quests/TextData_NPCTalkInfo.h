#pragma once
#include "data/TableRow.h"

// One line that somebody says.
struct _TextData_NPCTalkInfo {
  int iNPCTalk_Index = 0, iNPCTalk_NpcIndex = 0, iNPCTalk_Type = 0;
  std::string strNPCTalk_FileName;  // the portrait
  std::string strNPCTalk_Name, strNPCTalk_Talk, strNPCTalk_VoiceClip;
  std::string StartType, StartValue, EndType, EndValue;  // what the server is told then; "0": nothing
  int iCameraAction_Index = 0;
  std::string strEpisode_Name, strEpisode_Sound;
  int iEpisode_SoundType = 0;
  bool CanSkip = true, CanRewind = true;

  bool HasTalkStartValue() const { return StartType != "0" || StartValue != "0"; }
  bool HasTalkEndValue() const { return EndType != "0" || EndValue != "0"; }
};

struct TextData_NPCTalkInfo {
  OrderedMap<int, _TextData_NPCTalkInfo> m_dicTextData_NPCTalkInfo;
  OrderedMap<int, const _TextData_NPCTalkInfo*> m_dicTextData_NPC_Spine_Or_Sprite;  // who, to the first line's portrait
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_NPCTalkInfo& GetTextData_NPCTalkInfo();
}
