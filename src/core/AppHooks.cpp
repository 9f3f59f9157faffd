#include "core/AppHooks.h"

#include "engine/Engine.h"

void app::ForceQuit() {
  Log::error("강제 종료 호출됨");
  Log::log("강제 종료 호출됨");
  Engine::quit();
}
