#include "data/interface/TextData_ErrorMsg.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ErrorMsg", TextData_ErrorMsg, GetTextData_ErrorMsg)

bool TextData_ErrorMsg::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_ErrorMsg x;
    r >> x._iErrorIndex >> translated(x._Str_msg) >> x._i32Type;
    r.add(m_dicTextData_ErrorMsg, x._iErrorIndex, x);
  });
}

std::string TextData_ErrorMsg::GetErrorMsg(int i32MsgNum) const {
  const _TextData_ErrorMsg* row = m_dicTextData_ErrorMsg.find(i32MsgNum);
  return row ? translation(row->_Str_msg) : fmt::format("Error Message({})", i32MsgNum);
}
