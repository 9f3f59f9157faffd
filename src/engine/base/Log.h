#pragma once
#include <fmt/format.h>

#include <functional>
#include <string>
#include <string_view>
#include <vector>

enum class LogType { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 };

// The program's diary. Lines may come from any thread; listeners hear them on the main thread, in order.
// No token, password or key belongs here.
namespace Log {
struct Line {
  LogType type;
  std::string text, stack;
};
void write(LogType type, std::string text, std::string stack = {});  // a repeated exception only every ten seconds

template <class... Args>
void log(fmt::format_string<Args...> form, Args&&... args) {
  write(LogType::Log, fmt::format(form, std::forward<Args>(args)...));
}
template <class... Args>
void warning(fmt::format_string<Args...> form, Args&&... args) {
  write(LogType::Warning, fmt::format(form, std::forward<Args>(args)...));
}
template <class... Args>
void error(fmt::format_string<Args...> form, Args&&... args) {
  write(LogType::Error, fmt::format(form, std::forward<Args>(args)...));
}

using Listener = std::function<void(const Line&)>;
int listen(Listener listener);  // gives the number to stop it with
void stopListening(int number);

// The newest lines, oldest first: for the log panel and for tests.
std::vector<Line> recent();
bool has(std::string_view part);  // does a recent line contain this?
void forget();                    // all lines, and which failures were written
void echo(bool toStandardError);  // on unless a test turns it off

void deliver();  // hands lines from other threads to the listeners; the frame loop calls it
}  // namespace Log
