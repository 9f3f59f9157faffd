#pragma once
#include "data/ENUM_ALL_ERROR.h"
#include "data/TableRow.h"

// What the player reads when the server refuses something.
struct _TextData_ErrorMsg {
  int _iErrorIndex = 0;
  std::string _Str_msg;
  int _i32Type = 0;  // 0 toast, 1 notice window, 2 toast of the other colour, without a sound
};

struct TextData_ErrorMsg {
  OrderedMap<int, _TextData_ErrorMsg> m_dicTextData_ErrorMsg;
  bool ReadTextData(const Asset& asset);

  // Shows the message of a result code; false when the table lacks the code and a general notice is shown.
  bool UseMsg(int i32MsgNum);
  void UseMsg(ENUM_ALL_ERROR enum_TextdataErrorMsg) { UseMsg(int(enum_TextdataErrorMsg)); }
  std::string GetErrorMsg(int i32MsgNum) const;
};

namespace TextDataHolder {
TextData_ErrorMsg& GetTextData_ErrorMsg();
}
