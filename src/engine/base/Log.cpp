#include "engine/base/Log.h"

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <deque>
#include <map>
#include <mutex>
#include <thread>

#include "engine/base/Failure.h"

namespace {
constexpr size_t kept = 2000, longest = 16 * 1024;  // an answer from outside may have any length
constexpr auto repeatedAfter = std::chrono::seconds(10);
struct Diary {
  std::mutex mutex;
  std::deque<Log::Line> lines;
  std::vector<Log::Line> fromOtherThreads;
  std::map<std::string, std::chrono::steady_clock::time_point> failures;  // when each was written last
  std::map<int, Log::Listener> listeners;
  int nextListener = 1;
  std::atomic<bool> echo = true;
  const std::thread::id mainThread = std::this_thread::get_id();
};
Diary& diary() {
  static auto* one = new Diary;
  return *one;
}
const Diary& startedOnTheMainThread = diary();

// What fails in every frame would fill the log and cost more than the frame.
bool isRepeated(const std::string& failure) {
  std::lock_guard lock(diary().mutex);
  const auto now = std::chrono::steady_clock::now();
  auto [last, isNew] = diary().failures.try_emplace(failure, now);
  if (!isNew && now - last->second < repeatedAfter) return true;
  last->second = now;
  if (diary().failures.size() > kept) diary().failures.clear();
  return false;
}

void tell(const Log::Line& line) {
  static int depth = 0;  // a listener that logs would hear itself for ever
  if (depth) return;
  ++depth;
  std::vector<Log::Listener> listeners;
  for (auto& [number, listener] : diary().listeners) listeners.push_back(listener);
  for (auto& listener : listeners) guarded("log listener", [&] { listener(line); });
  --depth;
}
}  // namespace

void Log::write(LogType type, std::string text, std::string stack) {
  static const char* const names[] = {"error", "assert", "warning", "log", "exception"};
  Diary& d = diary();
  if (type == LogType::Exception && isRepeated(text + stack)) return;
  if (text.size() > longest) text = text.substr(0, longest) + " …";
  if (d.echo) std::fprintf(stderr, "[%s] %s\n%s", names[int(type)], text.c_str(), stack.c_str());
  Line line{type, std::move(text), std::move(stack)};
  const bool onMain = std::this_thread::get_id() == d.mainThread;
  {
    std::lock_guard lock(d.mutex);
    d.lines.push_back(line);
    if (d.lines.size() > kept) d.lines.pop_front();
    if (!onMain) d.fromOtherThreads.push_back(line);
  }
  if (onMain) tell(line);
}

void Log::deliver() {
  std::vector<Line> lines;
  {
    std::lock_guard lock(diary().mutex);
    lines.swap(diary().fromOtherThreads);
  }
  for (const Line& line : lines) tell(line);
}

int Log::listen(Listener listener) {
  diary().listeners[diary().nextListener] = std::move(listener);
  return diary().nextListener++;
}
void Log::stopListening(int number) { diary().listeners.erase(number); }

std::vector<Log::Line> Log::recent() {
  std::lock_guard lock(diary().mutex);
  return {diary().lines.begin(), diary().lines.end()};
}
bool Log::has(std::string_view part) {
  std::lock_guard lock(diary().mutex);
  return std::any_of(diary().lines.begin(), diary().lines.end(),
                     [&](const Line& line) { return line.text.find(part) != std::string::npos; });
}
void Log::forget() {
  std::lock_guard lock(diary().mutex);
  diary().lines.clear();
  diary().failures.clear();
}
void Log::echo(bool toStandardError) { diary().echo = toStandardError; }
