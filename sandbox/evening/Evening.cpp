#include "sandbox/evening/Evening.h"

#include <iostream>

#include "core/Player.h"
#include "core/PlayerState.h"
#include "devtools/AskedPainter.h"
#include "engine/base/Log.h"
#include "features/chat/UICon_Chat.h"
#include "features/tutorial/TutorialEditor.h"
#include "net/NetworkMain.h"
#include "sandbox/evening/Ledger.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"
#include "startup/LoadingUIManager.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

Evening::Evening(NewDevice& device, unsigned luck, std::string pictures)
    : finger([this] { pass(OneClock::frameLength); }, OneClock::frameLength),
      device(device),
      pictures_(std::move(pictures)),
      chance_(luck),
      ledger_(std::make_unique<Ledger>(device.game())),
      eyes_(openEyes(*this)) {}
Evening::~Evening() = default;

void Evening::did(std::string what) {
  acts_.push_back(fmt::format("{:.1f} {}", time, what));
  if (acts_.size() > 500) acts_.pop_front();
}
void Evening::fault(const std::string& what) {
  if (faults_[what]++ > 0) return;
  std::cout << fmt::format("FAULT {} at {:.1f}: {}\n", faults_.size(), time, what);
  for (const std::string& one : acts_) std::cout << "    " << one << "\n";
  std::cout << std::flush;
  if (!pictures_.empty()) AskedPainter::save(fmt::format("{}, fault {}.png", pictures_, faults_.size()), 0.001);
}

void Evening::pass(double seconds) {
  device.frame(seconds);
  time += seconds;
  quiet += seconds;
  if (others_) others_->frame();
  for (const auto& eye : eyes_) eye->frame();
  for (const Asked& one : ledger_->news())
    for (const auto& eye : eyes_) eye->asks(one);
}
void Evening::look() {
  AskedPainter::watch(true);
  finger.frame();
  AskedPainter::watch(false);
}
void Evening::rest(double seconds) {
  for (double passed = 0; passed < seconds; passed += OneClock::frameLength) finger.frame();
}

bool Evening::onMap() {
  return Scenes::active() == "Map_Scene_Game" && NetworkMain::currentOrder == ProcessOrder::regen &&
         !GameMain::_LoadingUI->covers();
}
bool Evening::atHome() const {
  return onMap() && hud::mayAct() && !web::IsOpen() && FieldObjectManage::myPC->isAlive() &&
         finger.free("Click_MainMenu");
}
void Evening::order(const std::string& words) {
  if (onMap()) chat::operatorCommand("/GM " + words);
}

// Somebody new or far, poor or rich, with a bag of whatever there is.
void Evening::begin() {
  rest(1);
  if (happens(80) && shown<TutorialEditor>()) shown<TutorialEditor>()->ClickLater();  // he knows his way
  static constexpr int levels[] = {1, 12, 45, 100};
  order(fmt::format("레벨 {}", oneOf(levels)));
  if (happens(80)) order(fmt::format("메인퀘스트 {}", 5 + below(12)));  // so far the market is open to him
  if (happens(50)) order(fmt::format("모든무공 {}", 1 + below(5)));
  if (happens(70)) order("돈 5000000"), order("다이아 50000"), order("은화 5000");
  const std::vector<SampleRow>& items = sandbox::rowsOf("ItemInfo");
  for (int left = below(60); left > 0; --left) {
    const int item = oneOf(items).number("index");
    order(fmt::format("아이템 {} {}", item, 1 + below(30)));
  }
  device.game().with([&, me = player::name()](GameServer::World& world) {  // he has other characters, too
    auto& all = world.playerOf(world.named(me)->unique)->characters();
    for (const char* name : {"꺽정이", "길동이"})
      all.push_back({.unique = world.nextUnique(), .name = name, .job = 1 + below(5), .level = 1 + below(60)});
    for (auto& one : all) one.model = one.job * 2 - 1 + one.gender;
  });
  rest(2);
}

int Evening::play(double minutes, const std::string& way) {
  only_ = way;
  try {
    begin();
    others_ = std::make_unique<Others>(*this);
    while (time - away < minutes * 60) {
      for (const double end = time + 40; time < end;) act();
      if (happens(70)) badLuck();
      for (const double end = time + 10; time < end;) act();
      goHome();
      rest(1);
      for (const auto& eye : eyes_) eye->rests();
      if (happens(70) && atHome()) goSomewhere();
    }
  } catch (const std::exception& stuck) {
    fault(stuck.what());
  }
  // The last number tells whether two evenings were the same.
  std::cout << fmt::format("{:.0f} minutes, {} faults, {:08x}\n", time / 60, faults_.size(), chance_());
  return faults_.empty() ? 0 : 1;
}
