// Plays a newcomer's way through the game, without a window, against an operator in the same program. Chance is the
// same each time, so that what stops him does so again; another number lets him have other luck.
#include <unistd.h>

#include <filesystem>
#include <iostream>
#include <random>

#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/base/Random.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Folders.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "sandbox/web/GuildMarks.h"
#include "sandbox/web/WebOperator.h"
#include "startup/BuildSettings.h"
#include "world/look/WorldView.h"
#include "world/render/PostProcessManage.h"

int main(int argc, char** argv) {
  int width = 1600, height = 900;
  if (argc < 2 || argc > 4 || (argc > 2 && std::sscanf(argv[2], "%dx%d", &width, &height) != 2)) {
    std::cerr << "walk PICTURES [WIDTHxHEIGHT [LUCK]]\n";
    return 2;
  }
  const unsigned luck = argc > 3 ? unsigned(std::atoi(argv[3])) : 1;
  Random::seed(luck);
  namespace fs = std::filesystem;
  const fs::path device = fs::temp_directory_path() / fmt::format("walk-{}", getpid());  // a new one
  fs::create_directories(device);
  Folders::data = Folders::cache = device;
  Preferences::open(Folders::data);
  PackageCache::open(Folders::cache + "/packages");

  int result = 0;
  {
    GameServer game;
    game.with([luck](GameServer::World& world) {
      world.time.beginInTheMorning();
      world.chance.seed(luck);
    });
    WebOperator web;
    web.gameServer("127.0.0.1", game.port());
    shareGuildMarks(web, game);
    BuildSettings::use(web.settings());
    OneClock clock(game);
    Engine::start(std::make_unique<AskedPainter>(width, height));
    Engine::drawBehindCanvases(drawWorld);
    Engine::drawBehindCanvases(PostProcessManage::draw);
    Scenes::loadNow("Vovadu_Update");
    Walk walk([&] { clock.frame(); }, OneClock::frameLength, {.pictures = argv[1]});
    result = walk.play({&Walk::arrive, &Walk::begin, &Walk::village, &Walk::mountain, &Walk::windows, &Walk::company,
                        &Walk::smith, &Walk::dungeon, &Walk::guild, &Walk::market, &Walk::duel, &Walk::siege,
                        &Walk::season, &Walk::comeBack});
    Engine::stop();
  }
  fs::remove_all(device);
  return result;
}
