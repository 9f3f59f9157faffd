#pragma once
#include <deque>
#include <map>
#include <memory>
#include <random>
#include <string>

#include "devtools/Finger.h"
#include "sandbox/evening/Others.h"
#include "sandbox/walk/NewDevice.h"

class Control;
class Evening;
enum class enum_UICon;

// What the operator has got from the client, and what became of it there.
struct Asked {
  uint16_t request = 0;
  std::string name, content;
  int64_t coins = 0, diamonds = 0, silver = 0;  // that he has paid
  bool changed = false;                         // he owns, wears or can something else now
  bool grows = false;                           // or is stronger or weaker by it
};

// Something that must hold whatever he does. It tells what doesn't by `evening.fault("…")`, in words that are the same
// for the same fault: each is told once. All of them stand in Eyes.cpp.
class Eye {
 public:
  explicit Eye(Evening& evening) : evening(evening) {}
  virtual ~Eye() = default;
  virtual void frame() {}        // has passed
  virtual void sees(Vec2) {}     // what lies there, and reaches for it
  virtual void touches(Vec2) {}  // his finger comes down there
  virtual void lifts() {}        // it goes up again
  virtual void asks(const Asked&) {}
  virtual void rests() {}  // he is at home, and nobody owes anybody an answer

 protected:
  Evening& evening;
};

// An evening of somebody restless with a trembling thumb and a bad line. He taps whatever takes taps, twice and again,
// opens and leaves (Habits.cpp); answers get lost, the line breaks, another app comes to the front, the display is
// folded (Luck.cpp). Now and then he goes home and rests. The same number plays the same evening again.
class Evening {
 public:
  Evening(NewDevice& device, unsigned luck, std::string pictures);
  ~Evening();
  int play(double minutes, const std::string& way = "");  // only that one; gives the program's exit code

  // --- chance
  int below(int end) { return int(chance_() % unsigned(end)); }
  bool happens(int percent) { return below(100) < percent; }
  float between(float first, float last) { return first + (last - first) * float(below(10001)) / 10000; }
  template <class List>
  auto& oneOf(List& all) {
    return all[size_t(below(int(std::size(all))))];
  }

  // --- time
  double time = 0;       // seconds since it began
  double quiet = 0;      // since his last bad luck
  double away = 0;       // of that time, when he didn't play
  double late = 0;       // so long he waits for each answer
  bool wasHeard = true;  // each time; or the game has asked in vain for something that it shows when he looks
  void pass(double seconds);
  void rest(double seconds);
  void look();  // else nothing is drawn: that takes as long as seconds of play

  // --- what is told of it
  void did(std::string what);  // comes before the next fault
  void fault(const std::string& what);

  // --- his thumb
  Finger finger;
  static std::string called(const Control& one);
  void press(Vec2 place);  // a tap that rolls
  void press(Control& one);
  void tapSomething();
  void act();          // one of his habits
  void goSomewhere();  // where tapping at random seldom leads (ways/)

  // --- his keyboard (Typing.cpp)
  void write();  // whatever
  void write(const std::string& words);
  void pressKey();
  void putCaret();  // by a second tap: what stands in the field is his now

  // --- where he is
  static bool onMap();
  bool atHome() const;                       // on the main screen, alive and free to do anything
  static std::vector<enum_UICon> windows();  // that the menu offers
  void goHome();  // as somebody would who knows the game; when nothing of that helps, he tries whatever there is

  void badLuck();
  void breakLine();
  void startGameAgain();                 // on the same display
  void order(const std::string& words);  // of the operator
  Others& others() { return *others_; }
  NewDevice& device;

 private:
  void begin();

  std::string pictures_, only_;
  std::mt19937 chance_;
  std::unique_ptr<class Ledger> ledger_;
  std::vector<std::unique_ptr<Eye>> eyes_;
  std::unique_ptr<Others> others_;  // once he is there
  std::deque<std::string> acts_;    // the last ones
  std::map<std::string, int> faults_, tapped_;
};

std::vector<std::unique_ptr<Eye>> openEyes(Evening& evening);
