#include "core/AppHooks.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"

void app::writeLog(std::string_view line) { Log::log("{} / RSSTime : {:.3f}", line, Clock::realTime()); }
void app::quit() {
  Log::error("강제 종료 호출됨");
  Log::log("강제 종료 호출됨");
  Engine::quit();
}
