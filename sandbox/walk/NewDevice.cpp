#include "sandbox/walk/NewDevice.h"

#include <unistd.h>

#include <filesystem>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/base/State.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Folders.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "sandbox/web/GuildMarks.h"
#include "startup/BuildSettings.h"
#include "world/look/WorldView.h"
#include "world/render/PostProcessManage.h"

NewDevice::NewDevice(std::unique_ptr<Painter> painter, unsigned luck, std::time_t day, double hours)
    : folder_(std::filesystem::temp_directory_path() / fmt::format("walk-{}", getpid())) {
  std::filesystem::remove_all(folder_);  // another process of that number may have left its own
  std::filesystem::create_directories(folder_);
  Random::seed(luck);
  Folders::data = Folders::cache = folder_;
  Preferences::open(Folders::data);
  PackageCache::open(Folders::cache + "/packages");
  game_.advance(0);  // time stands still until the first frame
  const uint32_t morning = game_.with([&](GameServer::World& world) {
    world.time.beginInTheMorning(day);
    world.time.sleep(hours * 3600);
    world.chance.seed(luck);
    return world.time.stamp();
  });
  web_.gameServer("127.0.0.1", game_.port());
  shareGuildMarks(web_, game_);
  BuildSettings::use(web_.settingsWithFilms());
  clock_.emplace(game_);
  Clock::setWall(std::chrono::system_clock::from_time_t(morning));
  start(std::move(painter));
}

void NewDevice::start(std::unique_ptr<Painter> painter) {
  Engine::start(std::move(painter));
  Engine::drawBehindCanvases(drawWorld);
  Engine::drawBehindCanvases(PostProcessManage::draw);
  Scenes::loadNow("Vovadu_Update");
}
void NewDevice::startAgain(std::unique_ptr<Painter> painter) {
  clock_->breakLine();
  Engine::stop();
  resetStates(Life::Run);
  start(std::move(painter));
}

NewDevice::~NewDevice() {
  Engine::stop();
  std::filesystem::remove_all(folder_);
}
