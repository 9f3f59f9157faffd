#include "engine/base/Failure.h"

#include <backtrace.h>
#include <cxxabi.h>
#include <dlfcn.h>
#ifdef __linux__
#include <link.h>
#include <sys/mman.h>
#endif

#include <cstdlib>
#include <cstring>
#include <fstream>
#include <mutex>

#include "engine/base/Log.h"

namespace {
constexpr int deepest = 16;
thread_local uintptr_t thrownAt[deepest];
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

backtrace_state* codePlaces() {
  static backtrace_state* const state = backtrace_create_state(nullptr, 1, ignoreError, nullptr);
  return state;
}
int noteCaller(void*, uintptr_t place) {
  thrownAt[thrownDepth++] = place;
  return thrownDepth == deepest;
}

#ifdef __linux__
struct Module {
  std::string file;
  uintptr_t begin, end;
};
int addModule(dl_phdr_info* info, size_t, void* out) {
  Module module{info->dlpi_name, UINTPTR_MAX, 0};
  for (int i = 0; i < info->dlpi_phnum; ++i) {
    const auto& part = info->dlpi_phdr[i];
    if (part.p_type != PT_LOAD) continue;
    module.begin = std::min(module.begin, uintptr_t(info->dlpi_addr + part.p_vaddr));
    module.end = std::max(module.end, uintptr_t(info->dlpi_addr + part.p_vaddr + part.p_memsz));
  }
  static_cast<std::vector<Module>*>(out)->push_back(std::move(module));
  return 0;
}

// The places of code are read out of the program's files. What was read of these stays in memory unless the system
// hears that it isn't needed; it comes back by itself.
void letGoOfFiles() {
  std::vector<Module> modules;
  dl_iterate_phdr(addModule, &modules);
  std::ifstream all("/proc/self/maps");
  for (std::string line; std::getline(all, line);) {
    unsigned long begin = 0, end = 0;
    int path = 0;
    if (std::sscanf(line.c_str(), "%lx-%lx r--p %*s %*s %*s %n", &begin, &end, &path) != 2 || path == 0) continue;
    const std::string_view file = std::string_view(line).substr(size_t(path));
    const bool known = std::any_of(modules.begin(), modules.end(), [&](const Module& m) { return m.file == file; });
    const bool loaded =  // it may have been written to
        std::any_of(modules.begin(), modules.end(), [&](const Module& m) { return begin < m.end && end > m.begin; });
    if (known && !loaded) madvise(reinterpret_cast<void*>(begin), end - begin, MADV_DONTNEED);
  }
}
#else
void letGoOfFiles() {}
#endif
}  // namespace

// Every throw passes here first, the standard library's too: afterwards the stack that explains it is gone.
extern "C" [[noreturn]] void noteThrow(void*, void*, void (*)(void*)) asm("__cxa_throw");
void noteThrow(void* object, void* type, void (*destroy)(void*)) {
  static const auto really = reinterpret_cast<void (*)(void*, void*, void (*)(void*))>(dlsym(RTLD_NEXT, "__cxa_throw"));
  thrownDepth = 0;
  if (codePlaces()) backtrace_simple(codePlaces(), 0, noteCaller, ignoreError, nullptr);
  really(object, type, destroy);
  __builtin_unreachable();
}

std::string placeOfLastThrow() {
  // One after the other: the first reading maps files for a moment, whose place may at once be somebody's memory.
  static std::mutex reading;
  const std::lock_guard lock(reading);
  std::string places;
  for (int i = 0; i < thrownDepth; ++i) backtrace_pcinfo(codePlaces(), thrownAt[i], addPlace, ignoreError, &places);
  letGoOfFiles();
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
