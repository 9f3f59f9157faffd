#include "devtools/ingame/LogViews.h"

#include "core/GameOption.h"
#include "core/Hub.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/ScrollView.h"
#include "net/LocalTime.h"

namespace {
constexpr size_t kept = 200;
const char* kindOf(const Log::Line& line) {
  static const char* const kinds[] = {"Error", "Assert", "Warning", "Log", "Exception"};
  return kinds[int(line.type)];
}
}  // namespace

void DebugToScreen::onEnabled() {
  Text_Log.style().rich = false;  // what others wrote is no mark-up here
  listener_ = Log::listen([this](const Log::Line& line) {
    myLogQueue.push_back(fmt::format("\n [{}] : {}", kindOf(line), line.text));
    if (line.type == LogType::Exception) myLogQueue.push_back("\n" + line.stack);
    while (myLogQueue.size() > kept) myLogQueue.pop_front();
    fresh_ = true;
  });
}
// The newest line shows, unless somebody reads further up.
void DebugToScreen::onFrame() {
  if (std::exchange(fresh_, false)) {
    std::string myLog;
    for (const std::string& entry : myLogQueue) myLog += entry;
    Text_Log = myLog;
  }
  ScrollView& lines = *object().getBelow<ScrollView>();
  if (lines.offset() != scrollPos) atEnd_ = lines.normalizedPosition().y < 0.01f;
  if (atEnd_) lines.setNormalizedPosition({});
  scrollPos = lines.offset();
}

void LogHandler::onAttached() {
  Scenes::keep(object());
  _writer.open(file, std::ios::app);
  _writer << "\n\n=============== Game started ================\n\n" << std::flush;
  listener_ = Log::listen([this](const Log::Line& line) {
    _writer << fmt::format("\n {} {} \n {}\n {}", localTime(), kindOf(line), line.text, line.stack) << std::flush;
  });
}

void FPSPrint::onEnabled() {
  _PlayTime = 0, _Frame = 0;
  _FPSText = GameMain::gameOption.OnViewDebug ? "FPS : 0" : "";
}
void FPSPrint::onFrame() {
  if (!GameMain::gameOption.OnViewDebug) return void(_FPSText = "");
  _PlayTime += Clock::realFrameTime();
  ++_Frame;
  if (_PlayTime < 1) return;
  _FPSText = fmt::format("FPS : {}", std::exchange(_Frame, 0));
  _PlayTime = 0;
}
