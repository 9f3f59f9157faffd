#include "ui/services/LogToTextScript.h"

#include "net/LocalTime.h"

namespace {
constexpr size_t kept = 29;
void keep(std::deque<std::string>& lines, const std::string& line) {
  lines.push_back(line);
  if (lines.size() > kept) lines.pop_front();
}
}  // namespace

void LogToTextScript::onBuilt() {
  logText.control().style.rich = false;  // what others wrote is no mark-up here
  Close();
  listener = Log::listen([this](const Log::Line& line) { HandleLog(line); });
}
void LogToTextScript::HandleLog(const Log::Line& line) {
  if (line.type == LogType::Warning) return;
  static const char* const kinds[] = {"Error", "Assert", "Warning", "Log", "Exception"};
  std::string text = fmt::format("{} [{}] {}\n", localTime(), kinds[int(line.type)], line.text);
  if (!line.stack.empty()) text += line.stack + "\n";
  keep(List_Log, text);
  if (line.type != LogType::Log) keep(List_Exception, text);
  if (Content.shown()) SetText(_bException);
}
void LogToTextScript::Open() {
  Content.show();
  SetText(_bException);
}
void LogToTextScript::Change() {
  _bException = !_bException;
  SetText(_bException);
}
void LogToTextScript::SetText(bool bCheck) {
  std::string lines;
  for (const std::string& line : bCheck ? List_Log : List_Exception) lines += line;
  logText = lines;
}
