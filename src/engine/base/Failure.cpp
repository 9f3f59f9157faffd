#include "engine/base/Failure.h"

#include <backtrace.h>
#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>

#include <cstdlib>
#include <cstring>

#include "engine/base/Log.h"

namespace {
constexpr int deepest = 16;
thread_local void* thrownAt[deepest];
thread_local int thrownDepth = 0;

std::string readable(const char* symbol) {
  if (!symbol) return "?";
  int status = 0;
  char* plain = abi::__cxa_demangle(symbol, nullptr, nullptr, &status);
  std::string name = plain ? plain : symbol;
  std::free(plain);
  return name.substr(0, name.find('('));
}

int addPlace(void* out, uintptr_t, const char* file, int line, const char* function) {
  if (!file) return 0;
  if (const char* inProject = std::strstr(file, "/src/")) file = inProject + 1;
  if (std::strstr(file, "engine/base/Failure.cpp") || std::strstr(file, "/usr/") || std::strstr(file, "libsanitizer"))
    return 0;
  static_cast<std::string*>(out)->append(fmt::format("{}:{} {}\n", file, line, readable(function)));
  return 0;
}
void ignoreError(void*, const char*, int) {}
}  // namespace

// Every throw passes here first, the standard library's too: afterwards the stack that explains it is gone.
extern "C" [[noreturn]] void noteThrow(void*, void*, void (*)(void*)) asm("__cxa_throw");
void noteThrow(void* object, void* type, void (*destroy)(void*)) {
  static const auto really = reinterpret_cast<void (*)(void*, void*, void (*)(void*))>(dlsym(RTLD_NEXT, "__cxa_throw"));
  thrownDepth = backtrace(thrownAt, deepest);
  really(object, type, destroy);
  __builtin_unreachable();
}

std::string placeOfLastThrow() {
  static backtrace_state* state = backtrace_create_state(nullptr, 1, ignoreError, nullptr);
  std::string places;
  for (int i = 0; state && i < thrownDepth; ++i)
    backtrace_pcinfo(state, reinterpret_cast<uintptr_t>(thrownAt[i]) - 1, addPlace, ignoreError, &places);
  return places;
}

void logCurrentException(std::string_view doing) {
  std::string what = "an unknown exception";
  try {
    throw;
  } catch (const std::exception& e) {
    what = e.what();
  } catch (...) {
  }
  Log::write(LogType::Exception, fmt::format("{}: {}", doing, what), placeOfLastThrow());
}
