// From the start of the process to the title screen: with everything cached, and with nothing, from a web service on
// this machine. Each in real time, as a player waits, and without the pauses that are meant to be (the rating, the
// fades).
#include <benchmark/benchmark.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/MainThread.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Files.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "sandbox/web/WebOperator.h"
#include "startup/SceneProcess.h"

namespace {
namespace fs = std::filesystem;

int startClient(const std::string& folder, bool hurry) {
  Log::echo(false);
  Preferences::open(folder + "/preferences");
  PackageCache::open(folder + "/packages");
  BuildSettings::read(folder + "/settings.json");
  if (hurry) Clock::useVirtual(std::chrono::system_clock::now());
  Engine::start(hurry ? nullptr : Painter::memory(1920, 1080));
  Scenes::loadNow("Vovadu_Update");
  const auto there = [] {
    return Scenes::active() == "Vovadu_Login" && !GameMain::sceneProcess->loadingUI->activeInScene();
  };
  const auto rating = [] { return GameMain::sceneProcess && GameMain::sceneProcess->GameRatingScreen.shown(); };
  auto last = std::chrono::steady_clock::now();
  while (!there()) {
    if (hurry) {
      if (!rating()) MainThread::wait(1);  // what runs beside the frames gets its time
      Engine::frame(0.05);
      continue;
    }
    const auto now = std::chrono::steady_clock::now();
    Engine::frame(std::chrono::duration<double>(now - std::exchange(last, now)).count());
    std::this_thread::sleep_until(now + std::chrono::milliseconds(16));
  }
  _exit(0);
}

void startUp(benchmark::State& state, bool cached, bool hurry) {
  static WebOperator web;
  static const std::string folder = fs::temp_directory_path() / ("startup-bench-" + std::to_string(getpid()));
  fs::create_directories(folder);
  Files::replace(folder + "/settings.json", Json().set("versionAddress", web.server.address("/api/version")).write());
  const auto run = [&] {
    const pid_t child = fork();
    if (child == 0) {
      execl("/proc/self/exe", "bench_startup", "--start", folder.c_str(), hurry ? "hurry" : "wait", nullptr);
      _exit(1);
    }
    int status = 0;
    waitpid(child, &status, 0);
    if (status != 0) state.SkipWithError("the client didn't reach the title screen");
  };
  if (cached) run();
  for (auto _ : state) {
    if (!cached) {
      state.PauseTiming();
      fs::remove_all(folder + "/packages");
      fs::remove_all(folder + "/preferences");
      state.ResumeTiming();
    }
    run();
  }
  fs::remove_all(folder);
}
}  // namespace

BENCHMARK_CAPTURE(startUp, cached, true, false)->Unit(benchmark::kMillisecond)->Iterations(2)->UseRealTime();
BENCHMARK_CAPTURE(startUp, empty_cache, false, false)->Unit(benchmark::kMillisecond)->Iterations(2)->UseRealTime();
BENCHMARK_CAPTURE(startUp, cached_without_pauses, true, true)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(5)
    ->UseRealTime();
BENCHMARK_CAPTURE(startUp, empty_cache_without_pauses, false, true)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(5)
    ->UseRealTime();

int main(int argc, char** argv) {
  if (argc == 4 && std::string_view(argv[1]) == "--start")
    return startClient(argv[2], std::string_view(argv[3]) == "hurry");
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
