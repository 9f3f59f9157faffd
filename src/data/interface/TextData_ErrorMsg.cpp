#include "data/interface/TextData_ErrorMsg.h"

#include "core/AppHooks.h"
#include "data/TableRegistry.h"
#include "ui/Toasts.h"

TABLE("Vovadu_ErrorMsg", TextData_ErrorMsg, GetTextData_ErrorMsg)

bool TextData_ErrorMsg::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_ErrorMsg x;
    r >> x._iErrorIndex >> translated(x._Str_msg) >> x._i32Type;
    r.add(m_dicTextData_ErrorMsg, x._iErrorIndex, std::move(x));
  });
}

std::string TextData_ErrorMsg::GetErrorMsg(int i32MsgNum) const {
  const _TextData_ErrorMsg* row = m_dicTextData_ErrorMsg.find(i32MsgNum);
  return row ? translation(row->_Str_msg) : fmt::format("Error Message({})", i32MsgNum);
}

bool TextData_ErrorMsg::UseMsg(int i32MsgNum) {
  const _TextData_ErrorMsg* row = m_dicTextData_ErrorMsg.find(i32MsgNum);
  const std::string text = GetErrorMsg(i32MsgNum);
  if (!row) return app::tell(text, {}), false;
  switch (row->_i32Type) {
    case 0: toast(text); break;
    case 1: app::tell(text, {}); break;
    case 2: toastGood(text); break;
    default: Log::log("Error Type - {}, Index - {}", row->_i32Type, i32MsgNum);
  }
  return true;
}
