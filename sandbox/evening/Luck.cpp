// What befalls him.
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/ui/Canvas.h"
#include "features/saving/SaveModeCon.h"
#include "sandbox/evening/Display.h"
#include "sandbox/evening/Evening.h"
#include "sandbox/evening/Machine.h"

namespace {
constexpr double longestFrame = 0.25;  // that the game is told of

void lineBreaks(Evening& his) { his.breakLine(); }
void serverIsAway(Evening& his) {
  const double seconds = his.between(10, 120);
  his.did(fmt::format("--- the server is away for {:.0f} s", seconds));
  for (const double end = his.time + seconds; his.time < end; his.quiet = 0) his.device.clock().breakLine(), his.act();
  his.did("--- and is back");
}
// He is told, lets the game look for the server, and meanwhile the screen falls asleep or he thinks of leaving.
void serverIsSought(Evening& his) {
  his.did("--- the server is away, and he lets the game look for it");
  const auto pass = [&](double seconds) {
    for (const double end = his.time + seconds; his.time < end;) his.device.clock().breakLine(), his.finger.frame();
  };
  const auto answer = [&](const char* button) {
    if (!his.finger.free(button)) return;
    his.did(fmt::format("taps {}", button));
    his.press(his.finger.find(button)->screenRect().center());
  };
  pass(2);
  if (his.happens(50)) UIManager::SetSaveMode(true), his.did("the screen falls asleep"), pass(3);
  answer("Button_Type1_Connect");
  pass(2);
  for (int times = 0; times < 2; ++times) {
    his.did("goes back");
    his.finger.back();
    pass(4);
    answer("CancelButton");
    pass(1);
  }
}
void allComesLate(Evening& his) {
  const double seconds = his.happens(30) ? his.between(6, 70) : his.between(0.2f, 6);
  his.did(fmt::format("--- all comes late for {:.1f} s", seconds));
  his.device.game().be(GameServer::Mood::Late);
  his.device.clock().hears = false;
  his.late = seconds;
  for (const double end = his.time + seconds; his.time < end;) his.act(), his.quiet = 0;
  his.late = 0;
  his.device.game().be(GameServer::Mood::Open);
  his.device.clock().hears = true;
  his.did("--- and is back");
}
void slowLine(Evening& his) {
  his.late = his.between(0.3f, 4);
  his.did(fmt::format("--- each answer takes {:.1f} s", his.late));
  his.device.game().lag(his.late);
  for (const double end = his.time + 40; his.time < end;) his.act(), his.quiet = 0;
  his.device.game().lag(0);
  his.late = 0;
  his.did("--- and none any more");
}
void putAway(Evening& his) {
  const double seconds = his.happens(30) ? 3600 : his.between(1, 100);
  const bool losesLine = his.happens(50);
  his.did(fmt::format("--- another app is in front for {:.0f} s{}", seconds, losesLine ? ", the line breaks" : ""));
  if (losesLine) his.device.clock().breakLine();
  InputState::forget();
  Engine::tellFocus(false);
  Clock::timeScale = 0;  // no frame comes meanwhile
  Clock::beginFrame(seconds);
  Clock::timeScale = 1;
  his.device.game().advance(seconds);
  his.time += seconds;
  his.away += seconds;
  Engine::tellFocus(true);
  his.quiet = 0;
  his.pass(longestFrame);
}
void folded(Evening& his) { display::change(his), his.rest(0.1); }  // he sees where all lies now
void falls(Evening& his) {
  his.did("--- he falls");
  his.order("사망");
}
void gameEnds(Evening& his) {
  his.did("--- the system ends the game, and he starts it again");
  his.startGameAgain();
}
void longFrame(Evening& his) {
  his.did("--- one long frame");
  his.pass(longestFrame);
}
}  // namespace

void Evening::breakLine() {
  did("--- the line breaks");
  device.clock().breakLine();
}
void Evening::startGameAgain() {
  wasHeard = true;
  device.startAgain(machine::window(int(Screen::size().x), int(Screen::size().y)));
}
void Evening::badLuck() {
  static constexpr void (*all[])(Evening&) = {lineBreaks, serverIsAway, allComesLate, slowLine,  putAway,
                                              folded,     falls,        gameEnds,     longFrame, serverIsSought};
  oneOf(all)(*this);
  quiet = 0;
}
