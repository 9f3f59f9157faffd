// The main road, as the client plays it by itself.
#include "Login.h"
#include "devtools/Road.h"
#include "engine/world/Figure.h"

TEST_F(Login, TheRoadLeadsFromTheFirstScreenToTheMap) {
  const char* pictures = std::getenv("ROAD_PICTURES");  // a folder: then one can look at it
  int width = 1920, height = 1080;
  if (const char* size = std::getenv("ROAD_SIZE")) std::sscanf(size, "%dx%d", &width, &height);
  if (pictures) {
    Engine::stop();
    resetStates(Life::Run);
    BuildSettings::use(settings);
    Engine::start(Painter::memory(width, height));
    Engine::drawBehindCanvases(drawWorld);
    Scenes::loadNow("Vovadu_Update");
  }
  EXPECT_EQ(playRoad({.pictures = pictures ? pictures : "", .patience = 60}), 0);
}
