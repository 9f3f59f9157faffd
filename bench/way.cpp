// The newcomer's way, with the time that each frame takes of the main thread: what a player feels are the single long
// ones, when something shows for the first time. The operators work on threads of their own.   bench_way [luck]
#include <iostream>
#include <sstream>

#include "bench/UnseenPainter.h"
#include "engine/scene/Scenes.h"
#include "sandbox/walk/NewDevice.h"
#include "sandbox/walk/Walk.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"

namespace {
struct Frame {
  double milliseconds = 0;
  bool loading = false;
  int number = 0;  // within its step
  std::string step;
};

bool loads() {
  if (Scenes::active() == "Vovadu_Update") return true;
  const Ref<SceneProcess>& process = GameMain::sceneProcess;
  return !process || !process->_LoadingUIManager || process->_LoadingUIManager->covers();
}

std::string told(const Frame& frame) { return fmt::format("{:.1f} ms ({})", frame.milliseconds, frame.step); }
}  // namespace

int main(int count, char** words) {
  const int luck = count > 1 && !std::string_view(words[1]).starts_with("--") ? std::atoi(words[1]) : 1;
  Log::echo(false);
  std::vector<Frame> frames;
  {
    auto painter = std::make_unique<UnseenPainter>(1600, 900);
    const double& card = painter->card;
    NewDevice device(std::move(painter), unsigned(luck));
    Walk* walk = nullptr;
    Walk newcomer(
        [&] {
          Frame frame{.loading = loads()};
          const double before = worked() - card;
          device.frame();
          frame.milliseconds = worked() - card - before;
          frame.loading |= loads();
          frame.step = walk->doing();
          frame.number = !frames.empty() && frames.back().step == frame.step ? frames.back().number + 1 : 1;
          frames.push_back(std::move(frame));
        },
        OneClock::frameLength, {.inWindow = true});
    walk = &newcomer;
    std::ostringstream steps;  // they stand beside the frames
    std::streambuf* const output = std::cout.rdbuf(steps.rdbuf());
    const int failed = newcomer.play(Walk::wholeWay);
    std::cout.rdbuf(output);
    if (failed) return std::cout << steps.str(), failed;
  }

  std::ranges::stable_sort(frames, std::greater{}, &Frame::milliseconds);
  for (const bool loading : {true, false})
    for (int left = loading ? 5 : 20; const Frame& one : frames)
      if (one.loading == loading && left-- > 0)
        std::cout << fmt::format("{}, frame {}{}\n", told(one), one.number, loading ? ", loading" : "");
  const auto longest = [&](bool loading) {
    const auto one = std::ranges::find(frames, loading, &Frame::loading);
    return one == frames.end() ? Frame{} : *one;
  };
  const auto above = [&](double milliseconds) {
    return std::ranges::count_if(frames,
                                 [&](const Frame& one) { return !one.loading && one.milliseconds > milliseconds; });
  };
  double all = 0;
  for (const Frame& one : frames) all += one.milliseconds;
  std::cout << fmt::format(
      "longest outside loading: {}; {} of {} frames above 16 ms; {} above 5 ms; mean: {:.2f} ms; in loading: {}\n",
      told(longest(false)), above(16), frames.size(), above(5), all / double(frames.size()), told(longest(true)));
}
