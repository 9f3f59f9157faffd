#include <SDL_main.h>  // a phone starts it by another name

#include <cstdio>
#include <cstring>

#include "devtools/Tools.h"
#include "engine/Engine.h"
#include "engine/media/Sound.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Background.h"
#include "engine/services/Folders.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "features/cashshop/TrialStore.h"
#include "features/settings/Display.h"
#include "startup/BuildSettings.h"
#include "world/look/WorldView.h"
#include "world/render/PostProcessManage.h"

namespace {
struct Options {
  std::string settings;  // the operator's, as a file
  std::string home;      // a folder for all that the client keeps; the system's places when empty
  std::string scene;     // a developers' tool
  int width = 1600, height = 900;
  bool sized = false;
};

bool read(int argc, char** argv, Options& options) {
  for (int i = 1; i < argc; ++i) {
    const bool more = i + 1 < argc;
    if (!std::strcmp(argv[i], "--settings") && more)
      options.settings = argv[++i];
    else if (!std::strcmp(argv[i], "--home") && more)
      options.home = argv[++i];
    else if (!std::strcmp(argv[i], "--scene") && more)
      options.scene = argv[++i];
    else if (!std::strcmp(argv[i], "--size") && more &&
             std::sscanf(argv[++i], "%dx%d", &options.width, &options.height) == 2)
      options.sized = true;
    else
      return false;
  }
  return true;
}
}  // namespace

int main(int argc, char** argv) {
  Options options;
  if (!read(argc, argv, options)) {
    std::fputs("client [--settings FILE] [--home FOLDER] [--size WIDTHxHEIGHT] [--scene TOOL]\n", stderr);
    return 2;
  }
  if (!options.settings.empty() && !BuildSettings::read(options.settings)) return 1;
  Folders::useSystems("vovadu");
  if (!options.home.empty()) Folders::data = Folders::cache = options.home;
  if (!BuildSettings::current().trialStore.empty()) Services::use<Payments>(std::make_unique<TrialStore>());
  Preferences::open(Folders::data);
  PackageCache::open(Folders::cache + "/packages");

  auto painter = Painter::window("Vovadu", options.width, options.height);
  if (!painter) {
    std::fputs("there is no display to open a window on\n", stderr);
    return 1;
  }
  Engine::start(std::move(painter));
  if (!options.sized) display::restore();
  Engine::drawBehindCanvases(drawWorld);
  Engine::drawBehindCanvases(PostProcessManage::draw);
  devtools::install();
  Sounds::open();
  Scenes::loadNow(!options.scene.empty() && devtools::allowed() ? options.scene : "Vovadu_Update");
  Engine::run();
  Engine::stop();
  Background::finish();
  return 0;
}
