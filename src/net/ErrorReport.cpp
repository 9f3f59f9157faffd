#include "data/settings/TextData_AllowedErrorList.h"
#include "data/settings/TextData_Define.h"
#include "net/NetworkMain.h"
#include "net/packets/Settings.h"

namespace {
State<std::set<std::string>> list_ErrorLog = freshPerRun;  // what the operator knows already
}

void NetworkMain::ServerLog(std::string_view condition, std::string_view stackTrace, LogType type) {
  if (type == LogType::Warning || type == LogType::Log) return;
  if (TextDataHolder::GetTextData_AllowedErrorList().AllowedErrorCheck(condition))
    return Log::log("에러로그 보내지 않음{}", condition);
  if (!canSend()) return;  // reported when it happens again
  const bool once = TextDataHolder::GetTextData_Define().has("SameErrorLog_OneTime");
  if (once && !list_ErrorLog.insert(std::string(condition)).second) return;
  const char* const name = type == LogType::Error ? "Error" : type == LogType::Assert ? "Assert" : "Exception";
  SendPacket(CP_ErrorLog{.osType = 1, .strCondition = condition, .strStackTrace = stackTrace, .strType = name});
}
