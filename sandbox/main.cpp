#include <chrono>
#include <filesystem>
#include <iostream>
#include <random>

#include "engine/services/Folders.h"
#include "sandbox/game/GameServer.h"
#include "sandbox/game/World.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/web/GuildMarks.h"
#include "sandbox/web/TrialStore.h"
#include "sandbox/web/WebOperator.h"

namespace {
// Devices keep packages by their versions, those of earlier builds too: a later build counts on. In minutes.
int versionOfContent() {
  namespace fs = std::filesystem;
  fs::file_time_type newest = fs::file_time_type::min();
  const auto see = [&](const fs::path& file) {
    std::error_code missing;
    if (const auto time = fs::last_write_time(file, missing); !missing) newest = std::max(newest, time);
  };
  std::error_code ignored;
  const fs::path programs = fs::read_symlink("/proc/self/exe", ignored).parent_path();
  see(programs / "libsandbox_operator.so");
  for (const fs::path& folder : {programs.parent_path() / "content", fs::path(Folders::project()) / "sandbox/content"})
    for (const auto& one : fs::recursive_directory_iterator(folder, ignored)) see(one.path());
  if (newest == fs::file_time_type::min()) return 1;
  const std::chrono::sys_days first = std::chrono::year{2024} / 1 / 1;
  const auto since = std::chrono::file_clock::to_sys(newest) - first;
  return std::max(1, int(std::chrono::duration_cast<std::chrono::minutes>(since).count()));
}
}  // namespace

// Plays the whole operator on this machine until its input ends: web service, content and game server.
// Writes the settings of a client that plays here, with the content beside them. A war for the castle takes a day, or
// so many minutes.
int main(int argc, char** argv) {
  const double siege = argc == 3 ? std::atof(argv[2]) : 0;
  if (argc < 2 || argc > 3 || (argc == 3 && siege <= 0)) {
    std::cerr << "sandbox SETTINGS_FILE [MINUTES_OF_A_SIEGE]\n";
    return 2;
  }
  GameServer game;
  game.with([](GameServer::World& world) {  // no two alike: devices remember characters by their numbers
    world.chance.seed(std::random_device{}());
    world.lastUnique += 1000 * (std::random_device{}() % 1'000'000);
    return 0;
  });
  if (siege > 0) game.with([siege](GameServer::World& world) { return sandbox::hastenSiege(world, siege), 0; });
  WebOperator web;
  web.beginAt(versionOfContent());
  web.gameServer("127.0.0.1", game.port());
  shareGuildMarks(web, game);
  openTrialStore(web, game);
  if (!web.settings(std::string(argv[1]) + ".content").write(argv[1])) return 1;
  std::cin.ignore(std::numeric_limits<std::streamsize>::max());
}
