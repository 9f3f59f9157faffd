// Resident memory of the client in a window: at the title screen, and in the town that the player enters first, with 100
// others around him; there it should stay below 250 MB. Each in a process of its own, on a display that nobody sees, with
// the operator outside of it.
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <iostream>
#include <thread>

#include "engine/Engine.h"
#include "engine/scene/Scenes.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "sandbox/game/GameServer.h"
#include "sandbox/game/party/Companions.h"
#include "sandbox/walk/Walk.h"
#include "sandbox/web/WebOperator.h"
#include "startup/SceneProcess.h"
#include "world/look/WorldView.h"

namespace {
namespace fs = std::filesystem;

void tellMemory(const std::string& where) {
  std::ifstream status("/proc/self/smaps_rollup");
  std::map<std::string, long> kilobytes;
  std::string name, line;
  std::getline(status, line);
  while (std::getline(status, line)) {
    std::istringstream fields(line);
    fields >> name >> kilobytes[name];
  }
  std::cout << fmt::format("{}: {} MB resident, {} MB of it its own alone\n", where, kilobytes["Rss:"] / 1024,
                           kilobytes["Anonymous:"] / 1024)
            << std::flush;
}

// Frames are as long as the finger takes them for: on a busy machine, too, it finds what shows for a moment.
constexpr double frameLength = 1 / 60.0;
void play(double seconds) {
  for (double passed = 0; passed < seconds; passed += frameLength) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(frameLength);
    Engine::frame(frameLength);
    std::this_thread::sleep_until(end);
  }
}

int client(const std::string& folder, bool town) {
  Log::echo(false);
  BuildSettings::read(folder + "/settings");
  Preferences::open(folder);
  PackageCache::open(folder + "/packages");
  auto window = Painter::window("memory", 1600, 900);
  if (!window) return 1;
  Engine::start(std::move(window));
  Engine::drawBehindCanvases(drawWorld);
  Scenes::loadNow("Vovadu_Update");
  if (town) {
    if (Walk([] { play(frameLength); }, frameLength, {.inWindow = true}).play({&Walk::arrive}) != 0) return 1;
  } else {
    const auto there = [] {
      return Scenes::active() == "Vovadu_Login" && !GameMain::sceneProcess->loadingUI->activeInScene();
    };
    for (int i = 0; i < 600 && !there(); ++i) play(0.1);
    if (!there()) return 1;
  }
  play(10);
  tellMemory(town ? "town" : "title");
  if (const char* picture = std::getenv("PICTURES")) Engine::snapshot(fmt::format("{}/{}.png", picture, town));
  std::_Exit(0);
}

void crowdTheTown(GameServer& server) {
  server.with([](GameServer::World& world) {
    sandbox::Field& town = world.field(11, 1001);
    // Those who live there ride and lead beasts: each run is to see as much of them.
    for (sandbox::Person* const one : town.people()) one->restsAt = std::numeric_limits<double>::infinity();
    for (int i = 0; i < 100; ++i) {
      auto one = std::make_shared<sandbox::Companion>();
      one->home = {60 + i % 13, 55 + i / 13};
      one->map = town.map;
      one->who = {.unique = world.nextUnique(), .name = fmt::format("길손{}", i), .job = 1 + i % 5, .gender = i % 2};
      one->who.model = one->who.job * 2 - 1 + one->who.gender;
      one->who.hp = 100;
      auto body = std::make_unique<sandbox::Person>(one->who.unique);
      body->at = town.free(one->home);
      world.companions.push_back(std::move(one));
      town.add(std::move(body));
    }
    return 0;
  });
}

// Gives the display's name; the server ends with this process's end of the pipe.
std::string startDisplay(pid_t& server) {
  int number[2];
  if (pipe(number) != 0) return {};
  server = fork();
  if (server == 0) {
    execlp("Xvfb", "Xvfb", "-displayfd", std::to_string(number[1]).c_str(), "-screen", "0", "1600x900x24", "-nolisten",
           "tcp", nullptr);
    _exit(1);
  }
  close(number[1]);
  std::string name;
  for (char digit; read(number[0], &digit, 1) == 1 && digit != '\n';) name += digit;
  close(number[0]);
  return name.empty() ? name : ":" + name;
}
}  // namespace

int main(int argc, char** argv) {
  if (argc == 3) return client(argv[2], argv[1] == std::string_view("--town"));
  pid_t display = 0;
  if (!std::getenv("DISPLAY")) {
    const std::string name = startDisplay(display);
    if (name.empty()) {
      std::cout << "no display, and no Xvfb to make one: nothing is measured\n";
      return 0;
    }
    setenv("DISPLAY", name.c_str(), 1);
  }
  const fs::path folder = fs::temp_directory_path() / fmt::format("memory-bench-{}", getpid());
  fs::create_directories(folder);
  int failed = 0;
  {
    GameServer game;
    crowdTheTown(game);
    WebOperator web;
    web.gameServer("127.0.0.1", game.port());
    web.settings().write(folder / "settings");
    for (const char* where : {"--title", "--title", "--town"}) {  // the first one fetches the content
      const pid_t child = fork();
      if (child == 0) {
        execl("/proc/self/exe", "bench_memory", where, folder.c_str(), nullptr);
        _exit(1);
      }
      int status = 0;
      waitpid(child, &status, 0);
      if (status != 0) std::cout << where << " wasn't reached\n", failed = 1;
    }
  }
  fs::remove_all(folder);
  if (display) kill(display, SIGTERM);
  return failed;
}
