#include "sandbox/walk/Walk.h"

#include <filesystem>
#include <iostream>

#include "core/Texts.h"
#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/base/Log.h"
#include "ui/framework/UIManager.h"

namespace {
// The season's book rewards whoever fights, over whatever he does.
void putSeasonRewardsAway() {
  for (const enum_UICon key : {enum_UICon::UICon_Confirm_Reward, enum_UICon::UICon_Confirm_StatReward}) {
    if (!UIManager::CheckUIActive(key)) continue;
    const std::string title = tr("UI.SeasonMonsterDogamList.Regist.Success");
    const std::vector<Control*> texts = UIManager::dic_UICon.at(key)->object().allBelow<Control>(false);
    if (std::any_of(texts.begin(), texts.end(), [&](const Control* one) { return one->text == title; }))
      UIManager::UIClose(key);
  }
}
}  // namespace

Walk::Walk(std::function<void()> frame, double frameLength, Settings settings)
    : settings_(std::move(settings)),
      finger_(
          [frame = std::move(frame)] {
            frame();
            putSeasonRewardsAway();
          },
          frameLength) {
  if (const Painter* painter = Engine::painter(); painter && !settings_.inWindow) {
    const Vec2 size = painter->size();
    Engine::start(std::make_unique<AskedPainter>(int(size.x), int(size.y)));
  }
  listener_ = Log::listen([this](const Log::Line& line) {
    if (line.type == LogType::Exception) failures_.push_back(line.text);
  });
}
Walk::~Walk() { Log::stopListening(listener_); }

const std::vector<Walk::Part> Walk::wholeWay{
    &Walk::arrive,  &Walk::begin, &Walk::village, &Walk::mountain, &Walk::windows, &Walk::company, &Walk::smith,
    &Walk::dungeon, &Walk::guild, &Walk::market,  &Walk::duel,     &Walk::siege,   &Walk::season,  &Walk::comeBack};

int Walk::play(const std::vector<Part>& parts) {
  try {
    for (const Part part : parts) (this->*part)();
    std::cout << "The walk is done: " << step_ << " steps.\n" << std::flush;
    return 0;
  } catch (const std::exception& failure) {
    std::cout << "FAILED at step " << step_ << ", " << doing_ << ": " << failure.what() << "\n";
    for (const std::string& one : failures_) std::cout << "  " << one << "\n";
    std::cout << std::flush;
    picture("failed");
    return 1;
  }
}

void Walk::step(const std::string& name, const std::function<void()>& call) {
  doing_ = name;
  std::cout << fmt::format("{:2}. {}", ++step_, name) << std::endl;
  call();
  if (!failures_.empty()) throw Finger::Stuck("something in the game has failed");
  picture(fmt::format("{:03} {}", step_, name));
  putSeasonRewardsAway();  // the picture takes a frame of its own
}

void Walk::picture(const std::string& name) const {
  if (settings_.pictures.empty()) return;
  std::filesystem::create_directories(settings_.pictures);
  const std::string path = settings_.pictures + "/" + name + ".png";
  if (!AskedPainter::save(path, 0.001)) std::cout << "the picture " << path << " can't be saved\n";
}
